import { begins } from "../medicines/entries";
import { isOfMedicine } from "../medicines/prescribed";

/** How papers head their parts. The words are parts of patterns; the first row that fits counts. */
const HEADINGS = {
  /** What somebody took before. Some of it harms them now. */
  before:
    "(?:previous|past|last(?: visit)?|old|earlier|home|pre-?admission) (?:medicines?|medications?|drugs?|treatment)|(?:medicines?|medications?|drug|treatment) history",
  medicines:
    "rx|℞|(?:discharge )?(?:medicines?|medications?|drugs?|prescription|treatment)(?: advised)?(?: (?:on|at) discharge)?|(?:medicine|drug) name.*",
  tests:
    "(?:tests?|lab tests?|investigations?)(?: (?:advised|required|to be done|needed))?|(?:advised|recommended) (?:lab )?(?:tests?|investigations?)|(?:adv(?:ised)? )?inv|ix",
  diagnosis:
    "(?:(?:final|provisional|clinical|primary|working|discharge|principal) )?diagnos[ie]s(?: at discharge)?|dx|k\\/?c\\/?o|known case of",
  impression:
    "(?:final |overall |radiological |sonographic )?(?:impression|conclusion|opinion|interpretation|imp)|radiological diagnosis|comments?|summary",
  followUp:
    "follow[- ]?up(?: (?:advice|date|on))?|next (?:visit|review|appointment)|review(?: (?:on|after|date))?",
  advice:
    "(?:general |diet(?:ary)? |discharge |lifestyle )?(?:advice|instructions?|recommendations?)(?: (?:on|at) discharge)?|adv(?:ised?)?|plan|diet",
  /** Allergies, former illnesses and those of the family: nothing that was found this time. */
  background: "(?:past |family |medical |personal )+history|h\\/?o|(?:known |drug )?allerg(?:y|ies)",
  complaints:
    "(?:chief |presenting )?complaints?(?: of)?|c\\/?o|reason for (?:visit|admission)|(?:clinical )?history(?: of(?: present illness)?)?",
  findings:
    "(?:on )?(?:physical |general |clinical |systemic )?examination|o\\/?e|findings?|observations?|(?:hospital )?course(?: in (?:the )?hospital)?|vitals?|technique|procedure|condition (?:at|on) discharge|report",
} as const;

type Part = keyof typeof HEADINGS;

/** The lines of a paper under the heading that they stand under; those before the first heading are its `head`. */
export type Sections = Record<Part | "head", string[]>;

const headings = (Object.entries(HEADINGS) as [Part, string][]).map(
  // Followed by a colon, or alone in its line: "advice" within a sentence heads nothing. "C/o fever" needs neither.
  ([part, words]) =>
    [
      part,
      new RegExp(`^[\\W\\d]{0,4}(?:${words})(?:\\s*(?:[:=]|[-–](?=\\s)|$)|(?<=/[oe]|\\b[dr]x)\\s)\\s*`, "i"),
    ] as const,
);

export function sectionsOf(lines: readonly string[]): Sections {
  const sections = Object.fromEntries(
    ["head", ...Object.keys(HEADINGS)].map((part) => [part, []]),
  ) as unknown as Sections;
  let part: keyof Sections = "head";
  for (const line of lines) {
    const found = headings.find(([, heading]) => heading.test(line));
    if (found) part = found[0];
    // "Penicillin" alone would be no allergy, and the mother's cancer one's own.
    const content = found && part !== "background" ? line.replace(found[1], "") : line;
    if (content.trim()) sections[part].push(content.trim());
  }
  return sections;
}

const drugs = /medicin|medicat|drug|treat|presc|\brx\b|℞|\badv|instruct|follow|continue|\bplan\b|\btake\b/i;

const ofTheStay =
  /given|received|administered|during|stay|operati|emergency|casualty|\bicu\b|course|ward|hospital|admission|prior|before|previous|past|history|done|chart|(?<!\b(?:at|for|going|take)[ -])home/i;

const forHome = /discharge|home|\badv|presc|\brx\b|℞|continue|to take/i;

const tableHead =
  /\S {3,}\S|\b(?:dose|dosage|route|frequency|days)\b.*\b(?:dose|route|frequency|duration|days|timing)\b/i;

const byStaff = /\b(?:i\.?v|neb\w*|stat|infusion|amp)\b/i;

/** Where a medicine is taken of which a part of the summary speaks. */
type Place = "home" | "hospital" | "unknown" | "other";

/**
 * What a hospital's summary asks for at home. All else in it was taken before, or given there: where the paper does not
 * say, `isSure` is false.
 */
export function afterDischarge(lines: readonly string[]) {
  let place: Place = "other";
  // Whoever has told how the patient left goes on with what they take along.
  let hasLeft = false;
  const parts: { place: Place; lines: string[] }[] = [{ place, lines: [] }];
  for (const line of lines) {
    const [whole, heading = ""] = /^([^:\d]{2,50})(?::|$)/.exec(line.replace(/\([^)]*\)/g, "")) ?? [];
    const isOfStay = !/discharge/i.test(heading) && ofTheStay.test(heading.trim());
    const isOfDrugs = drugs.test(heading) || forHome.test(heading);
    // Whatever is set in capitals, or has a colon, heads something: "Treatment given: ...", "COURSE IN WARD". The head
    // of a table does not.
    const isHeading =
      heading && (isOfDrugs || line.includes(":") || !/[a-z]/.test(line)) && !tableHead.test(heading);
    if (isHeading && !isOfMedicine(heading)) {
      hasLeft ||= /\b(?:condition|status|state)\b.*\bdischarge/i.test(heading);
      const isForHome = forHome.test(heading) || (hasLeft && isOfDrugs);
      place = isOfStay ? "hospital" : !isOfDrugs ? "other" : isForHome ? "home" : "unknown";
      parts.push({ place, lines: [] });
    }
    const said = isHeading && whole?.endsWith(":") ? line.slice(line.indexOf(":") + 1).trim() : line;
    if (said) parts.at(-1)!.lines.push(said);
  }
  const at = (wanted: Place) => parts.filter((part) => part.place === wanted).flatMap((part) => part.lines);
  const home = at("home");
  if (home.some(isOfMedicine)) return { lines: home, isSure: true };
  // A list may stand below anything, with no heading of its own.
  const unknown = [...at("unknown"), ...at("other").filter(begins)];
  return { lines: unknown.some((line) => byStaff.test(line)) ? [] : unknown, isSure: false };
}
