import { digitsOf } from "@/domain/phone";

/** Puts the strokes into a date while it is typed: "0102199" becomes "01/02/199". */
export const maskDate = (typed: string) =>
  [[0, 2] as const, [2, 4] as const, [4, 8] as const]
    .map(([from, to]) => digitsOf(typed).slice(from, to))
    .filter(Boolean)
    .join("/");
