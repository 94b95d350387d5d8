import { signList } from "../person/signs";
import { datesIn, dayAlone } from "./dates";

const ofBirth = /\b(?:deliver(?:ed|y)|ca?esar[ei]an|lscs|c[- ]?section|ft(?:n|v|nv)d|nvd)\b/i;

/** A birth that was another one, or that is still to come: whoever is pregnant has to stay so. */
const noBirth =
  /\b(?:previous\w*|prev|prior|past|last|earlier|history|h\/o|ago|back|since|old|post|after|before|scar|expect\w*|edd|edc|due|plan\w*|tentative\w*|probabl[ey]|threaten\w*|advi[sc]e\w*|refus\w*|counsel\w*|consent|fixed|schedul\w*|post(?:ed|pon\w*)|cancel\w*|if|may|will|should|need\w*|until|till|unless|to be|not?|for|risk|report|admi\w+|discharge\w*|review|visit|usg|scan)\b|\?/i;

/** "Baby boy 3.1 kg", and neither "Estimated baby weight 2.1 kg" nor "First baby 2.8 kg" */
const babyWeighs =
  /^(?!.*\b(?:efw|estimated|expected|f(?:o?e)tal|usg|scan|previous|prev|last|first|second|elder|g[1-5]|ago|(?:19|20)[01]\d|y(?:ea)?rs?)\b).*\b(?:baby|male|female|boy|girl|child|newborn)\b.{0,60}?\b(?:[1-4]\.\d+ ?kgs?|[1-4]\d{3} ?g(?:ra?ms?|ms?)?)\b/im;

/** "28 weeks": the baby that was weighed may be her first. */
const tooEarly = /\b(?:[12]\d|3[0-4])(?: ?\+ ?\d)? ?(?:weeks?|wks?)\b/i;

const days = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / 86_400_000;

/**
 * What tells of a birth during a stay: "LSCS done 28/12" below "First pregnancy, 39 weeks". It has its day, or the baby was
 * weighed.
 */
export function birthIn(text: string, left: string) {
  const [, { words }] = signList.find(([id]) => id === "birth")!;
  const named = (said: string) => (words!.test(said) ? said : `Delivery: ${said}`);
  const isWeighed = babyWeighs.test(text) && !tooEarly.test(text);
  const births = text.split("\n").flatMap((line) =>
    line
      .trim()
      .split(/\s{3,}|[,;.]\s+(?=\D)/)
      .filter((part) => ofBirth.test(part) && !noBirth.test(part) && words!.test(named(part)))
      .flatMap((part) => {
        const said = noBirth.test(line) ? part : line;
        const [alone] = new RegExp(`(?<![\\d./-])${dayAlone}`, "i").exec(said) ?? [];
        const year = Number(left.slice(0, 4));
        const all = datesIn(said).length
          ? datesIn(said)
          : alone
            ? [year, year - 1].flatMap((one) => datesIn(`${alone.replace(/\W/, "-")}-${one}`))
            : [];
        const isNow = all.some((day) => days(day, left) >= 0 && days(day, left) < 30);
        return isNow || (isWeighed && !all.length && !/\b(?:19|20)\d\d\b/.test(line)) ? { part, isNow } : [];
      }),
  );
  const { part = "" } = births.find(({ isNow }) => isNow) ?? births[0] ?? {};
  // "Procedure: Emergency LSCS"
  const [, told = part] = /^[^:]{2,30}:\s*(.+)$/.exec(part) ?? [];
  return part && named(ofBirth.test(told) ? told : part);
}
