import { begins } from "../medicines/entries";
import { isOfMedicine } from "../medicines/prescribed";

/** How papers head their parts. The words are parts of patterns; the first row that fits counts. */
const HEADINGS = {
  /** What somebody took before. Some of it harms them now. */
  before:
    "(?:previous|past|home|pre-?admission) (?:medicines?|medications?|drugs?|treatment)|(?:medicines?|medications?|drug|treatment) history",
  medicines:
    "rx|℞|(?:discharge )?(?:medicines?|medications?|drugs?|prescription|treatment)(?: advised)?(?: (?:on|at) discharge)?|(?:medicine|drug) name.*",
  tests:
    "(?:tests?|lab tests?|investigations?)(?: (?:advised|required|to be done|needed))?|(?:advised|recommended) (?:lab )?(?:tests?|investigations?)|(?:adv(?:ised)? )?inv|ix",
  diagnosis:
    "(?:(?:final|provisional|clinical|primary|working|discharge|principal) )?diagnos[ie]s(?: at discharge)?|dx|k\\/?c\\/?o|known case of",
  impression: "impression|conclusion|opinion",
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
    const content = found ? line.replace(found[1], "") : line;
    if (content.trim()) sections[part].push(content.trim());
  }
  return sections;
}

const drugs = /medicin|medicat|drug|treat|presc|\brx\b|℞|\badv|instruct|follow|continue|\bplan\b|\btake\b/i;

const ofTheStay =
  /given|received|administered|during|stay|operati|emergency|casualty|\bicu\b|course|ward|hospital|admission|prior|before|previous|past|history|(?<!at |take[ -])home|^treatment$/i;

const forHome = /discharge|home|advi[sc]e|continue|to take/i;

const tableHead =
  /\S {3,}\S|\b(?:dose|dosage|route|frequency|days)\b.*\b(?:dose|route|frequency|duration|days|timing)\b/i;

const byStaff = /\b(?:i\.?v|neb\w*|stat|infusion|amp)\b/i;

/** What a hospital's summary asks for at home. All else in it was taken before, or given there. */
export function afterDischarge(lines: readonly string[]) {
  const parts = [{ isSure: false, isAfter: false, isOfStay: false, lines: [] as string[] }];
  for (const line of lines) {
    const [, heading = ""] = /^([^:\d]{2,50})(?::|$)/.exec(line) ?? [];
    // Whatever is set in capitals, or has a colon, heads something: "Treatment given: ...", "COURSE IN WARD". The head
    // of a table does not.
    if (heading && !tableHead.test(heading) && !isOfMedicine(heading)) {
      const isAfter = drugs.test(heading) && (/discharge/i.test(heading) || !ofTheStay.test(heading.trim()));
      if (isAfter || line.includes(":") || !/[a-z]/.test(line))
        parts.push({
          isSure: forHome.test(heading),
          isAfter,
          isOfStay: ofTheStay.test(heading.trim()),
          lines: [],
        });
    }
    parts.at(-1)?.lines.push(line);
  }
  const after = parts.filter(({ isAfter }) => isAfter);
  // "Medicines" above "Medicines at discharge" are those of the stay.
  const sure = after.filter(({ isSure }) => isSure);
  const vague = after.filter(({ lines }) => !lines.some((line) => byStaff.test(line)));
  const headed = (sure.length ? sure : vague).flatMap((part) => part.lines);
  if (headed.some(begins)) return headed;
  // Some cards end with a list that nothing heads.
  const listed = parts
    .filter(({ isOfStay }) => !isOfStay)
    .map(({ lines }) => lines.slice(lines.findIndex(begins)));
  return (
    listed.filter((lines) => lines.some(begins) && !lines.some((line) => byStaff.test(line))).at(-1) ?? []
  );
}
