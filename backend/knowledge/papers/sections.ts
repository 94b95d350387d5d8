import { goesOn } from "../medicines/entries";

/** "Test   Result" heads what was found, and not what is asked for. */
const OF_RESULTS = " {3,}(?:.* )?(?:results?|values?|observed|readings?|findings?)\\b";

/** How papers head their parts. The words are parts of patterns; the first row that fits counts. */
const HEADINGS = {
  /** What somebody took before. Some of it harms them now. */
  before:
    "(?:previous|past|last(?: visit)?|old|earlier|pre-?admission) (?:medicines?|medications?|drugs?|treatment)|home (?:medicines?|medications?|drugs?)|(?:medicines?|medications?|drug|treatment) history",
  medicines:
    "rx|℞|(?:medicines?|medications?|drugs?|tablets?|treatment) to (?:take|continue|be (?:taken|continued))(?: at home)?|(?:discharge )?(?:medicines?|medications?|drugs?|prescription|treatment)(?: advised)?(?: (?:on|at) discharge)?|(?:medicine|drug) name(?:(?! *:).*)?",
  tests: `(?!.*${OF_RESULTS})(?:(?:tests?|lab tests?|investigations?)(?: (?:advised|required|requested|to be done|needed))?|(?:please|kindly) (?:do|get|check)|(?:required|requested)(?= *:)|(?:advised|recommended) (?:lab )?(?:tests?|investigations?)|(?:adv(?:ised)? )?inv|ix|(?:lab\\w*|test|investigations?|pathology|radiology) (?:requisition|request)(?: (?:form|slip))?)`,
  diagnosis:
    "(?:(?!radio|no )[a-z'’-]+\\.? )?(?:diagnos[ie]s|diag(?=\\.? ?[:–-])|dx)(?: (?:at|on) (?:discharge|admission)| today| list| (?:and|&) [a-z]+)?|assessment(?: ?(?:\\/|&|and) ?plan)?|a(?= ?:(?! ?g\\b))|d\\/?d|differentials?(?: diagnos[ie]s)?(?: considered)?|(?:main |present )?(?:disease|illness)|problem list(?: (?:at|on) (?:discharge|admission))?|what you have|what was wrong|what (?:the doctors?|we) found|(?:final|provisional)(?= ?:)|why you (?:were here|came|were admitted|were in hospital)|co-?morbidit(?:y|ies)|(?:(?:known|medical|chronic|current|active|existing|principal|main|other) (?:conditions?|problems?)|conditions|problems?)(?: (?:discussed|treated|today|(?:on|at) admission))?|condition (?:discussed|treated)|k\\/?c\\/?o|(?:known )?case of",
  impression:
    "(?:final |overall |radiological |sonographic )?(?:impression(?: ?(?:\\/|&|and) ?plan)?|conclusion|opinion|interpretation|imp)|radiological diagnosis|comments?|summary",
  followUp:
    "follow[- ]?up(?: (?:advice|date|on))?|next (?:visit|review|appointment)|review(?: (?:on|after|date))?",
  advice:
    "(?:general |diet(?:ary)? |discharge |lifestyle )?(?:advice|instructions?|recommendations?)(?: (?:on|at) discharge)?|adv(?:ised?)?|plan|diet",
  /** Allergies, former illnesses and those of the family: nothing that was found this time. */
  background: "(?:past |family |medical |personal )+history|h\\/?o|(?:known |drug )?allerg(?:y|ies)",
  complaints:
    "(?:chief |presenting )?complaints?(?: of)?|c\\/?o|reason for (?:visit|admission)|(?:clinical )?history(?: of(?: present illness)?)?",
  findings: `(?:tests?|lab tests?|investigations?|parameters?)(?: names?)?(?=${OF_RESULTS})|(?:on )?(?:physical |general |clinical |systemic )?examination|o\\/?e|findings?|observations?|(?:hospital )?course(?: in (?:the )?hospital)?|vitals?|technique|procedure|(?:operations?|surgery|procedures?|treatment|medicines?|medications?|hospital|ward|icu)(?: (?:done|performed|details|notes?|findings|stay|summary|given|advised|changes|chart|(?:in|during|at|on|for) .{3,20}))+|operations?|surgery|surgeon|consultant|(?:summary|history) of .{3,20}|(?:what|why|when)(?! (?:needed|required|necessary)\\b)(?! (?:he|she|you|i) (?:wake|sleep|go)| .*\\b(?:start|gone|out|over|healed|removed|better)\\b) (?:(?! {3}).){3,30}|condition (?:at|on) discharge|report`,
} as const;

type Part = keyof typeof HEADINGS;

/** The lines of a paper under the heading that they stand under; those before the first heading are its `head`. */
export type Sections = Record<Part | "head", string[]>;

const headings = (Object.entries(HEADINGS) as [Part, string][]).map(
  // Followed by a colon, or alone in its line: "advice" within a sentence heads nothing. "C/o fever" needs neither.
  ([part, words]) =>
    [
      part,
      new RegExp(
        `^[\\W\\d]{0,4}(?:${words})(?:(?: *\\([^)]*\\))?\\s*(?:[:=][-–—]*| {3,}|[-–—](?=\\s|$)|$)|(?<=/[oe]|\\b[dr]x)\\.?\\s)\\s*`,
        "i",
      ),
    ] as const,
);

/** The part that a line heads, and what stands behind its heading. */
export function headingIn(line: string) {
  const [part, heading] = headings.find(([, heading]) => heading.test(line)) ?? [];
  const content = heading ? line.replace(heading, "") : "";
  // "Instruction: After breakfast" goes on about a medicine.
  // "When required" does so before one.
  const said = line.slice(0, line.length - content.length);
  return part && !goesOn(content || line) && !(/[a-z]{4}/i.test(said) && goesOn(said))
    ? { part, content }
    : undefined;
}

export const linesOf = (text: string) => text.split(/\r?\n/).flatMap((line) => line.trim() || []);

export function sectionsOf(lines: readonly string[]): Sections {
  const sections = Object.fromEntries(
    ["head", ...Object.keys(HEADINGS)].map((part) => [part, []]),
  ) as unknown as Sections;
  let part: keyof Sections = "head";
  for (const line of lines) {
    const found = headingIn(line);
    if (found) part = found.part;
    // "Penicillin" alone would be no allergy, and the mother's cancer one's own.
    const said = found && part !== "background" ? found.content : line;
    if (said.trim()) sections[part].push(said.trim());
  }
  return sections;
}
