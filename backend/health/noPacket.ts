import { isRecent, SOON } from "@/domain/records";
import type { ReadPaper } from "../knowledge/papers/read";
import { understand, understandPaper } from "../knowledge/understand";

/** What a doctor has to see soon: results that cannot wait, and what a scan shows. */
export function pressingOn({ day, documentType, aiAnalysis }: ReadPaper, now: number) {
  if (!isRecent({ day, uploadDate: new Date(now).toISOString() }, now)) return [];
  const { summary = "" } = aiAnalysis;
  if (documentType === "imaging_report")
    return SOON.some((words) => summary.includes(words)) ? [summary] : [];
  return (aiAnalysis.flaggedValues ?? []).flatMap(({ name, value, status, interpretation }) =>
    status === "critical" ? [`${name} ${value}`, interpretation].filter(Boolean).join(": ") : [],
  );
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
