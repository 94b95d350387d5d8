/*
 * Holds the choices of form and frequency, and turns stored values into the words and icons that
 * are shown. An unknown id gets the pill from `iconOf` and comes back unchanged from
 * `frequencyText`, while `slotsOf` takes known ids only. `titleOf` puts the taker in the title, so
 * `notesOf` cuts that sentence from the notes; it adds ". " before the search and takes it off
 * after, so that the sentence is also found at the very end.
 */
import type { Medication, MedicationForm, MedicationFrequency } from "@/domain/medication";

export const MEDICATION_FORMS: readonly { id: MedicationForm; label: string; icon: string }[] = [
  { id: "tablet", label: "Tablet", icon: "💊" },
  { id: "capsule", label: "Capsule", icon: "🔵" },
  { id: "syrup", label: "Syrup", icon: "🧴" },
  { id: "injection", label: "Injection", icon: "💉" },
  { id: "drops", label: "Drops", icon: "💧" },
  { id: "cream", label: "Cream", icon: "🧴" },
  { id: "inhaler", label: "Inhaler", icon: "🫁" },
];

interface Frequency {
  id: MedicationFrequency;
  label: string;
  /** On a card. */
  short: string;
  /** HH:MM */
  slots: readonly string[];
}

export const MEDICATION_FREQUENCIES: readonly Frequency[] = [
  { id: "once_daily", label: "Once daily", short: "Once daily", slots: ["09:00"] },
  { id: "twice_daily", label: "Twice daily", short: "Twice daily", slots: ["09:00", "21:00"] },
  { id: "thrice_daily", label: "Thrice daily", short: "3x daily", slots: ["08:00", "14:00", "20:00"] },
  { id: "four_times", label: "Four times", short: "4x daily", slots: ["08:00", "12:00", "16:00", "20:00"] },
  { id: "as_needed", label: "As needed", short: "As needed", slots: [] },
];

export const iconOf = (form?: string) => MEDICATION_FORMS.find(({ id }) => id === form)?.icon ?? "💊";

/** What was read from a paper may be any other words. */
export const frequencyText = (frequency: string) =>
  MEDICATION_FREQUENCIES.find(({ id }) => id === frequency)?.short ?? frequency;

/** Nobody takes what is for another one of the family. */
export const titleOf = ({ name, taker }: Pick<Medication, "name" | "taker">) =>
  taker ? `${name} (for ${taker})` : name;

/** Without what the title says. */
export const notesOf = ({ instructions, taker }: Pick<Medication, "instructions" | "taker">) =>
  taker ? `${instructions}. `.replace(`For ${taker}. `, "").slice(0, -2) : instructions;

/**
 * The spread gives each caller its own array, so changing the times of one medicine leaves the
 * table as it is. "as_needed" gives an empty array.
 */
export const slotsOf = (frequency: MedicationFrequency) => [
  ...MEDICATION_FREQUENCIES.find(({ id }) => id === frequency)!.slots,
];
