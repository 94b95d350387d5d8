import { rupees } from "@/domain/money";

/** Whole rupees. */
export const price = (amount: number | undefined) => rupees(Math.round(amount ?? 0));
