import { dayText } from "@/domain/date";
import { isRecent } from "@/domain/records";
import { listed } from "@/domain/symptoms/topics";
import { capital } from "@/domain/text";
import { findMedicines } from "../medicines/find";

/** What is said of a paper besides what kind it is. */

/** "Page 3, 11 to 14 could not be read." Those pages are empty. */
export function unreadOn(texts: readonly string[]) {
  const pages = texts.flatMap((text, at) => {
    if (text || (at && !texts[at - 1])) return [];
    const next = texts.findIndex((other, i) => i > at && other);
    const last = next < 0 ? texts.length : next;
    return last > at + 1 ? `${at + 1} to ${last}` : `${last}`;
  });
  return pages.length ? `Page ${pages.join(", ")} could not be read.` : "";
}

/** "He is allergic to sulpha drugs", "Drug allergy - Penicillin", "ALLERGY   ** SULPHA ** (rash)" */
const tellsAllergy =
  /^(.*?)(?:(?:\ballerg(?:ic|y|ies)|\b(?:known (?:to be )?|hyper-?)sensitive) to|\b(?:drug|medicine|food|known) allerg(?:y|ies)\s*[:=–—-]|\ballerg(?:y|ies|ic)\s*:|^\W*(?:(?:drug|known) )?allerg(?:y|ies)(?:\s*[–—-]| {3}))[\s*?]*(\p{L}{3}.*)$/iu;

/** "Gets wheezing with Brufen", and neither "Gets pain after walking, with swelling" nor "Rash got better with Avil" */
const getsFrom =
  /^(?=.*\b(?:rash|swelling|wheez\w*|itch\w*|hives|breathless\w*)\b)(?!.*\b(?:relie\w+|better|less|reduced|improved)\b)(.*?)\b(?:gets?|got|reacts?)\b(?: [a-z]+){0,3}? (?:with|after|from|to) (.+)$/i;

/** "Sulfa allergy present", "ASV REACTION - write on card", "rash with Augmentin" */
const reactsTo =
  /^(.{0,60}?)\b(\p{L}{3,}(?: \p{L}+)?) (?:allergy|allergic reaction|reaction|anaphylaxis)\b(?!\W*(?:no|nil|none|not|neg\w*|absent|tests?|to)\b)|^(.{0,60}?)\b(?:rash|hives|urticaria|anaphylaxis|swelling of (?:the )?(?:lips|face|eyes)) (?:with|after|to|from|due to) (?:first |the )?(\p{L}{3,})/iu;

/** What many react to, and is no medicine that anybody takes at home */
const isInjected = /^(?:sul(?:f|ph)a\w*|iodine|(?:iodine |dye )?contrast|latex|asv|anti-?venom|tetanus)\b/i;

/** What somebody has reacted to. */
const causeIn = (said: string) => {
  const [, person = "", cause] = getsFrom.exec(said) ?? [];
  if (cause && (/\bpain ?killers?\b/i.test(cause) || findMedicines(cause).length))
    return isNoAllergy.test(person) ? undefined : cause;
  const [, first, one = "", second, other = one] = reactsTo.exec(said) ?? [];
  const before = first ?? second ?? "";
  return (isInjected.test(other) || findMedicines(other).length > 0) &&
    // "Levocet for allergy"
    !isNoAllergy.test(`${before} ${other}`)
    ? other
    : undefined;
};

/** Nobody's, somebody else's, or one that a medicine is for */
const isNoAllergy =
  /\b(?:not?|nil|never|denie[sd]|without|if|in case|whether|unless|who|people|persons?|patients|father|mother|brother|sister|son|daughter|wife|husband|family|for|test\w*)\b|n['’]t\b/i;

/** "He takes Glycomet 500 twice daily and is allergic to sulfa" tells two things. */
export const withAllergyApart = (line: string) =>
  line
    .split(/,? (?:and|but) (?:(?:he|she) )?is (?=allergic to\b)/i)
    .map((said, at) => (at ? capital(said) : said));

/** What a paper says that its patient must not have, whatever it is: a sentence can go on in the next line. */
export const allergiesOn = (lines: readonly string[]) =>
  lines
    .flatMap(withAllergyApart)
    .join("\n")
    .replace(/(?<=\ballerg(?:ic|y|ies) to)\s*\n\s*/gi, " ")
    // and neither behind "SULFA (rash)" nor with "o/e"
    .replace(/(?<=\b(?:[Aa]llerg|ALLERG)[^\n.;]{3,80})(?<!\))\n\s*(?=\p{Ll})(?!\S{1,3}\/)/gu, " ")
    // "Allergy: Tab. Metrogyl", "Drug allergy: sulfa   Weight: 70 kg"
    .split(
      /\n| {3,}(?=(?:\p{L}+ )?allerg(?:y|ies|ic)\b|[\p{L} .]{2,20}:)|(?<=[\p{L}\d)][.;])(?<!\b(?:tab|cap|inj|syp|dr)\.)\s+(?=\p{Lu})/iu,
    )
    .filter((said) => {
      const [, before = "", what] = tellsAllergy.exec(said.trim()) ?? [];
      if (!what) return said.length < 160 && !!causeIn(said.trim());
      return (
        said.length < 160 &&
        !isNoAllergy.test(before) &&
        !/^(?:none|nil|not?|any|unknown|nkda|nka|denie[sd]|absent|negative|yes\W+no|see|(?:asthma|sinus|chest|skin|immunology|clinic|tests?|panel|profile|status|reactions?)\b(?!.*\b(?:to|with|after|from|rash)\b))\b|[:<>]|\b(?:no|nil|none)\W*$/i.test(
          what,
        )
      );
    })
    .map((said) => capital(said.replace(/\s+/g, " ").trim()));

/** The same by name alone. "Allergic to penicillin, can take Azithral" names one. */
export const allergensOn = (lines: readonly string[]) =>
  allergiesOn(lines).flatMap(
    (said) =>
      (tellsAllergy.exec(said)?.[2] ?? causeIn(said))?.split(
        /\W+(?:can|may|give\w*|use|takes?|tolerat\w+|but|so|safe|ok)\b/i,
      )[0] || [],
  );

/** What a paper tells to stop or avoid, in its own words. That of an old one may have been begun again since. */
export function toldToStop(warnings: readonly string[], day: string | undefined, now: number) {
  if (!warnings.length) return "";
  const isOld = day && !isRecent({ day, uploadDate: day }, now);
  const said = warnings.length > 1 ? `\n${listed(warnings)}` : ` ${warnings[0]}`;
  return `Your paper${isOld ? ` of ${dayText(day)}` : ""} says:${said}`;
}
