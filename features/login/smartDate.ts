import { latinDigits } from "@/domain/number";

const MONTHS = ["jan", "feb", "mar", "apr", "may", "jun", "jul", "aug", "sep", "oct", "nov", "dec"];

/** Reads a date of birth as people type it and writes DD/MM/YYYY; what is no date comes back as it was. */
export function parseSmartDate(text: string): string {
  const typed = latinDigits(text).trim().toLowerCase();
  if (!typed) return "";

  const digits = typed.replace(/\D/g, "");
  const separated = typed.match(/^(\d{1,2})[\s/.-](\d{1,2})[\s/.-](\d{2,4})$/);
  const month = MONTHS.findIndex((name) => typed.includes(name));

  let parts: (string | undefined)[] = [];
  if (month >= 0) parts = aroundMonth(typed, month);
  else if (separated) parts = separated.slice(1);
  // A day and a month are kept as the beginning of a date.
  else if (digits.length === 4) return `${digits.slice(0, 2)}/${digits.slice(2)}/`;
  else if (digits.length === 6 || digits.length === 8)
    parts = [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)];

  const [d = "", m = "", y = ""] = parts;
  const year = y.length === 2 ? `${Number(y) > 30 ? 19 : 20}${y}` : y;
  const isDate = within(d, 1, 31) && within(m, 1, 12) && within(year, 1900, 2100);
  return isDate ? `${d.padStart(2, "0")}/${m.padStart(2, "0")}/${year}` : text;
}

/** "11 aug 99", "aug 11 99" and "11aug99" alike: the first number is the day, the second the year. */
const aroundMonth = (typed: string, month: number) => {
  const [day, year] = typed
    .replace(new RegExp(`${MONTHS[month]}[a-z]*`), "|")
    .split(/[\s/|-]+/)
    .filter((piece) => /^\d+$/.test(piece));
  return [day, String(month + 1), year];
};

const within = (number: string, least: number, most: number) =>
  Number(number) >= least && Number(number) <= most;
