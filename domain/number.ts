/** The digits of a Hindi keyboard are numbers, too. */
export const latinDigits = (text: string) =>
  text.replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - "०".charCodeAt(0)));

/** The whole number that a typed text begins with, as an age or a count of days; "1,200" is twelve hundred. */
export const wholeNumberIn = (text: string): number | null => {
  const number = Number.parseInt(latinDigits(text).replace(/(?<=\d),(?=(\d\d,)*\d{3}(?!\d))/g, ""), 10);
  return Number.isNaN(number) ? null : number;
};

/** The amount that a typed text begins with: "₹25,000" and "25k" are twenty-five thousand. */
export const amountIn = (text: string): number | null => {
  const plain = latinDigits(text).replace(/₹|rs\.?|inr|,|\s/gi, "");
  const number = Number.parseFloat(plain) * (/^-?[\d.]+k/i.test(plain) ? 1000 : 1);
  return Number.isNaN(number) ? null : number;
};

/** A number as people read it, with so many decimals; a half goes up. */
export const decimals = (value: number, count = 0) =>
  (Math.round(value * 10 ** count) / 10 ** count).toFixed(count);

/** "1 record", "2 records". */
export const counted = (count: number, thing: string) => `${count} ${thing}${count === 1 ? "" : "s"}`;
