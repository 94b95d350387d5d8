import { findMedicines } from "./medicines/find";

/** What a sentence of somebody's notes on a visit is about; the first that fits counts. */
const kinds = [
  { title: "Diagnosis", says: /\b(diagnos\w*|impression)\b/i },
  {
    title: "Next",
    says: /\bfollow.?up\b|\b(come|go|see)\b.{0,20}\b(back|again)\b|\bnext (visit|appointment|check)|\breview (in|on|after)\b/i,
  },
  {
    title: "Medicines",
    says: /\d ?(mg|mcg|ml|iu|units?|drops?|tablets?|puffs?)\b(?! ?\/)/i,
    holds: (sentence: string) => findMedicines(sentence).length > 0,
  },
  {
    title: "Measured",
    says: /\b\d{2,3} ?\/ ?\d{2,3}\b|\b(sugar|glucose|hba1c|pulse|temp\w*|weight|spo2|oxygen|creatinine|ha?emoglobin|cholesterol)\b.*\d/i,
  },
  { title: "Next", says: /\b(blood|urine) test|\bx-?ray|\bscan\b|\bultrasound|\becg\b/i },
] as const satisfies readonly { title: string; says: RegExp; holds?: (sentence: string) => boolean }[];

export type NoteKind = (typeof kinds)[number]["title"] | "Also noted";

/** "Dr. Rao" and "Tab. Metformin" are no ends. */
const sentencesOf = (text: string) =>
  text
    .split(/\n+|(?<!\b(?:dr|tab|cap|syr|inj|mr|mrs|ms|no)\.)(?<=[.!?;])\s+/i)
    .map((sentence) => sentence.trim())
    .filter(Boolean);

/** Sorts notes by what each sentence is about, in the very words of whoever wrote them: nothing is concluded. */
export function sortNotes(text: string) {
  const sorted: Partial<Record<NoteKind, string[]>> = {};
  for (const sentence of sentencesOf(text)) {
    const kind = kinds.find((one) => one.says.test(sentence) || ("holds" in one && one.holds(sentence)));
    const title = kind?.title ?? "Also noted";
    const words = sentence.replace(/^(diagnosis|impression|medicines?) ?[:-] ?/i, "");
    const known = sorted[title] ?? [];
    if (!known.includes(words)) sorted[title] = [...known, words];
  }
  return sorted;
}

const order: NoteKind[] = ["Diagnosis", "Medicines", "Measured", "Next", "Also noted"];
/** Of a long conversation, the rest stands in its transcription. */
const longest = 6;

/** Notes in the order in which they are needed later. */
export function visitSummaryOf(text: string) {
  const sorted = sortNotes(text);
  return order
    .flatMap((title) => {
      const lines = sorted[title]?.slice(0, longest);
      return lines ? [`${title}: ${lines.join(" ")}`] : [];
    })
    .join("\n");
}
