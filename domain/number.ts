/** The whole number that a typed text begins with, as an age or a count of days. */
export const wholeNumberIn = (text: string): number | null => {
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? null : number;
};
