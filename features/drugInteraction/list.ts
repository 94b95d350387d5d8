import type { AnalysedMedication, HealthRecord } from "@/domain/healthRecord";

export const MOST = 15;

export const PRESETS = [
  {
    icon: "❤️",
    title: "Heart Patient Combo",
    subtitle: "Aspirin + Clopidogrel + Omeprazole",
    names: ["Aspirin", "Clopidogrel", "Omeprazole"],
  },
  {
    icon: "🩺",
    title: "Diabetes + BP Combo",
    subtitle: "Metformin + Atorvastatin + Amlodipine + Aspirin",
    names: ["Metformin", "Atorvastatin", "Amlodipine", "Aspirin"],
  },
  {
    icon: "💪",
    title: "Pain + Supplements",
    subtitle: "Ibuprofen + Paracetamol + Vitamin D3 + Calcium",
    names: ["Ibuprofen", "Paracetamol (Acetaminophen)", "Vitamin D3", "Calcium"],
  },
] as const;

const medicineNameOf = ({ name, medicine_name, drug_name }: AnalysedMedication) =>
  name || medicine_name || drug_name;

/** The medicines that were read from a paper, as they are listed and imported. */
export const namesIn = ({ aiAnalysis }: HealthRecord) =>
  (aiAnalysis?.medications ?? []).flatMap((medicine) => medicineNameOf(medicine) ?? []);

const byDoctor = /prescription|consultation/i;

/** Papers on which medicines are to be expected, too. */
export const isOffered = (record: HealthRecord) =>
  !!record.aiAnalysis?.medications?.length ||
  byDoctor.test(record.aiAnalysis?.documentCategory ?? "") ||
  byDoctor.test(record.documentTypeName ?? "");

/** What a paper adds to a list, and how many of its medicines find no room in it. */
export function newNames(list: readonly string[], record: HealthRecord) {
  const names = [...new Set(namesIn(record))].filter((name) => !list.includes(name));
  const room = MOST - list.length;
  return { found: names.length, taken: names.slice(0, room), room };
}
