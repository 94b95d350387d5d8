import { isOpenQuestion, isRecent, SOON } from "@/domain/records";
import type { ReadPaper } from "../knowledge/papers/read";
import { understand, understandPaper } from "../knowledge/understand";

/** "Signs of a stroke. Go to a hospital now.", "Blood pressure: high: Show it to a doctor today" */
const sendsOn = /[:.] (?:Go to a hospital now|(?:See|Show it to) a doctor today)/;

/** What a doctor has to see soon: results that cannot wait, what a scan shows, and why another doctor sends somebody on. */
export function pressingOn({ day, documentType, aiAnalysis }: ReadPaper, now: number) {
  if (!isRecent({ day, uploadDate: new Date(now).toISOString() }, now)) return [];
  const { summary = "", flaggedValues = [], recommendations = [], keyFindings = [] } = aiAnalysis;
  if (documentType === "imaging_report")
    return SOON.some((words) => summary.includes(words)) ? [summary] : [];
  const critical = flaggedValues.filter(({ status }) => status === "critical");
  const said = [...recommendations, ...keyFindings].filter(
    (line) =>
      sendsOn.test(line) &&
      !isOpenQuestion(line) &&
      !critical.some(({ name }) => name && line.startsWith(name)),
  );
  return [
    ...said,
    ...critical.map(({ name, value, interpretation }) =>
      [`${name} ${value}`, interpretation].filter(Boolean).join(": "),
    ),
  ];
}

/** What a packet says; vitamins and minerals are also measured in blood. */
const ofPacket = /\b(?:each|contains|composition|tablets?|capsules?|syrup|batch|b\.? ?no|mfg|mfd|mrp|exp)\b/i;

/** Said of another paper that was photographed as a medicine: what it names first would be told as the medicine. */
export async function whyNoPacket(userId: string, text: string, now: number) {
  const { medicines } = await understand(userId, "prescribedOn", [text]);
  // On a packet stand nobody's times.
  const timed = medicines.filter(({ time_slots }) => time_slots?.length);
  if (timed.length > 1 || /\bdischarge summary\b/i.test(text))
    return 'This looks like a prescription. Scan it under "Medications", with "Rx Scan".';
  if (ofPacket.test(text)) return undefined;
  const paper = await understandPaper(userId, [text], now, () => ({}));
  const pressing = pressingOn(paper, now);
  const isReport = paper.documentType === "lab_report" && (paper.aiAnalysis.testResults ?? []).length > 1;
  return isReport || (paper.documentType === "imaging_report" && pressing.length)
    ? [...pressing, "This looks like a report, and no medicine."].join("\n\n")
    : undefined;
}
