import { capital } from "@/domain/text";
import { firstIn, goesOn, namesMedicine, ROW, SIDES, withProduct } from "./entries";

/** Where something is put, but for what has a left and a right one that is told */
const SKIN =
  "scalp|hair|face|beard|forehead|cheeks?|chin|lips?|gums?|neck|shoulders?|arm ?pits?|underarms?|(?:fore)?arms?|elbows?|wrists?|hands?|palms?|fingers?|(?:finger|toe)?nails?|chest|trunk|abdomen|navel|buttocks?|groins?|thighs?|knees?|cal(?:f|ves)|legs?|shins?|ankles?|feet|foot|heels?|soles?|toes?|body|(?:skin )?folds?";

const SIDE = "(?:right|left|both|rt|lt|each|affected|operated|other)";

/** "On the elbows", and not "knee pain" */
export const onSkin = new RegExp(`\\b(?:${SKIN})\\b(?! (?:pains?|aches?|swelling|wash)\\b)`, "i");

const part = `(?:${SIDE} (?:${SKIN}|eyes?|ears?|nostrils?|sides?)|${SKIN})`;

const onlyPlace = new RegExp(`^(?:[RLB]/?E|${part}(?: (?:and )?${part})*)$`, "i");

/** What a heading says besides: "Rx - for", "Treatment (... only)" */
const ofHeading =
  /\b(?:rx|treatment|medicines?|medications?|drugs?|(?:eye|ear)?(?: ?drops| ointments?)|creams?|lotions?|advice|adv|apply|use|put|instil|all|these|the|above|below|following|to be|used|applied|put|for|in|into|on|over|only|strictly|your|areas?|region)\b|℞/gi;

/** The place that a line names, where it says nothing else: "Treatment (left eye only)", "Rx (RE)", "Apply on the scalp:" */
function placeIn(line: string) {
  const said = line
    .replace(ofHeading, " ")
    .replace(/[^\p{L}/]+/gu, " ")
    .trim();
  if (!onlyPlace.test(said)) return "";
  return /^[RLB]\/?E$/i.test(said) ? SIDES[said[0]!.toLowerCase() as "r"] : said.toLowerCase();
}

const organIn = (text: string) =>
  /\b(?:eyes?|e\/d)\b/i.test(text)
    ? "eye"
    : /\bears?\b/i.test(text)
      ? "ear"
      : /\b(?:nasal|nose|nostrils?)\b/i.test(text)
        ? "nose"
        : "";

/** Whether a line is one of the medicines below a heading. */
const isItem = (line = "") =>
  line.startsWith(ROW) || namesMedicine(line) || withProduct.test(line) || firstIn(line).length > 0;

interface PutOn {
  name: string;
  form?: string;
  instructions?: string;
}

/** Headings that say where what they head is put, and the medicines with that. */
export function placesOn(lines: readonly string[]) {
  const heads = new Set<string>();
  let place = "";
  let ofAll = "";
  const all: { line: string; place: string }[] = [];
  // Behind the first medicine, "right eye" may go on about it.
  const isLead = !lines.slice(0, lines.findIndex(placeIn)).some(isItem);
  for (const [at, line] of lines.entries()) {
    const named = placeIn(line);
    if (named && (isLead || !/[a-z]/.test(line) || /:\s*$|^\W*(?:for|all|use|apply|only)\b/i.test(line))) {
      // "All drops in the right eye" below them
      const isHead = lines.slice(at + 1, at + 3).some(isItem);
      const isOfAll = !isHead && /\b(?:all|these|above)\b/i.test(line);
      if (isHead) place = named;
      if (isOfAll) ofAll = named;
      if (isHead || isOfAll) heads.add(line);
      continue;
    }
    if (!isItem(line) && !goesOn(line) && (/:\s*$/.test(line) || !/[a-z]/.test(line))) place = "";
    all.push({ line: line.toLowerCase(), place });
  }
  const withPlace = <T extends PutOn>(medicine: T): T => {
    const { name, form, instructions = "" } = medicine;
    const own = all.filter(({ line }) => line.includes(name.toLowerCase().split(" ")[0]!));
    const text = own.map(({ line }) => line).join("\n");
    const where = own[0]?.place || ofAll;
    const [organ, ofLine] = [organIn(where), organIn(text)];
    const isPutOn = form ? /drops|cream/.test(form) : organ === "eye" || withProduct.test(text);
    const isOther =
      !isPutOn ||
      (organ && ofLine && organ !== ofLine) ||
      (!organ && /\bdrops?\b/i.test(text)) ||
      own.some((one) => one.place !== own[0]!.place);
    const isTold = [new RegExp(`\\b${SIDE}\\b|\\b[RLB]/?E\\b`, "i"), onSkin].some((words) =>
      words.test(`${instructions} ${own[0]?.line}`),
    );
    return where && !isOther && !isTold
      ? { ...medicine, instructions: [instructions || [], capital(where)].flat().join(", ") }
      : medicine;
  };
  return { heads, withPlace };
}
