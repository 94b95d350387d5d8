import { rupees } from "@/domain/money";

/** Below a field: what is taken from it, where that is not what was typed. */
export const takenFor = (typed: string, number: number | null, inWords = rupees) =>
  number === null || number < 0 || typed.replace(/[₹,\s]/g, "") === String(Math.round(number))
    ? undefined
    : `Counts as ${inWords(number)}`;
