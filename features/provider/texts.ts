import { rupees } from "@/domain/money";

/** Whole rupees. */
export const price = (amount: number | undefined) => rupees(Math.round(amount ?? 0));

/** Below a field: what is taken from it, where that is not what was typed. */
export const takenFor = (
  typed: string,
  number: number | null,
  inWords: (number: number) => string = price,
) =>
  number === null || number < 0 || typed.trim() === String(Math.round(number))
    ? undefined
    : `Counts as ${inWords(number)}`;
