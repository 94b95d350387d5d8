export const months = "jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec";

/** "28/12", "7 Apr" */
export const dayAlone = `\\d{1,2}(?:[-/]\\d{1,2}| (?:${months})[a-z]*)(?![-/\\d]| \\d)`;

/** "28/12/2026", "28.12.26" or "28th Dec, 2026", and neither the range "4.5 - 11.0", the dose "10-8-12 units" nor "15 Nov, 11 am" or "15 Nov, 16:10". */
const anyDate = new RegExp(
  `(?<![\\d./-])(\\d{1,2})(?:([-/.])(\\d{1,2})\\2|(?:st|nd|rd|th)?[-/. ]*(${months})[a-z]*[-/., '’]+(?!\\d{1,2}:\\d\\d|(?:0?\\d|1[0-2])(?:\\.\\d\\d)? ?[ap]\\.?m\\b))(\\d{4}|\\d{2})(?![\\d/-]| ?u(?:nits?)?\\b)`,
  "gi",
);

const misread = (day: string) => day.replaceAll("O", "0").replace(/[lI]/g, "1");

/** "Adm. 3 - 11 - 26", "40/M   8 - 9 - 26", and not "Mixtard 20 - 10 - 24" */
const beforeDay = /\b(?:dated?|dt|adm\w*|disch\w*|d\.?o\.?[ads]|dr|age|[mf])\b/i;

const spacedDay =
  /(?<![\w/-]|\d[ .]|\d ?[-/.] ?)((?=[lIO]?\d)[\dlIO]{1,2}) ([-/.]) ([\dlIO]{1,2}) \2 (2[\dlIO])(?!\w| ?[-/.]? ?\d| ?u)/g;

/** "9 / 7 / 26" as "9/7/26", with all behind it where it stood */
const asOne = (text: string) =>
  text.replace(spacedDay, (all, day: string, sign: string, month: string, year: string, at: number) => {
    const [date = "", number = "", end = ""] = [day, month, year].map(misread);
    const before = text.slice(text.lastIndexOf("\n", at) + 1, at);
    const isDay = Number(date) < 32 && Number(number) > 0 && Number(number) < 13;
    return isDay && (sign !== "-" || beforeDay.test(before))
      ? [date, number, end].join(sign).padEnd(all.length)
      : all;
  });

/** "31/12/2O26", "l4.6.26" and "l8 Aug 26" of a photo in figures, and "०७/११/२०२६" in ours */
export const inFigures = (text: string) =>
  asOne(text)
    .replace(/(?<!\p{Nd})\p{Nd}{1,2}([-/.])\p{Nd}{1,2}\1\p{Nd}{2,4}(?!\p{Nd})/gu, (day) =>
      // Each script of India has its figures at the same place.
      day.replace(/[\u0966-\u0d6f]/g, (figure) => String((figure.charCodeAt(0) - 0x966) % 0x80)),
    )
    .replace(/\b(?=\S*\d)[\dOlI]{1,2}([-/.])[\dOlI]{1,2}\1(?:2[\dOlI]{3}|[\dOlI]{2})\b/g, misread)
    .replace(
      new RegExp(`\\b(?=\\S*\\d)[\\dOlI]{2}(?=[ -](?:${months})[a-z]*[-, '’]+(?:20)?\\d\\d\\b)`, "gi"),
      misread,
    );

/** "2026-12-28" and "Dec 28, 2026" with the day first. */
const dayFirst = (text: string) =>
  inFigures(text)
    // "30 -11-2026" and "27-Nov-202605:10" on a photo
    .replace(/(20\d\d)(?=\d{1,2}[:.]\d\d)/g, "$1 ")
    .replace(/(?<![\d./-])(\d{1,2}) ?([-/.]) ?(\d{1,2}) ?\2 ?(20\d\d)(?!\d{3})/g, "$1$2$3$2$4 ")
    // "29. 12. 26", and "18/7/2025" at the end of a line, by a hand whose strokes look like a 1
    .replace(/(?<![\d./-])(\d{1,2})([-/.]) (0?[1-9]|1[0-2])\2 (2\d)(?![\d.])/g, "$1$2$3$2$4")
    .replace(/(?<=\s{3})([0-3]?\d)1(0?[1-9]|1[0-2])1(20[23]\d)(?=\s*$)/gm, "$1/$2/$3")
    // "Date: 2/1/27"
    .replace(/(?<=\b(?:date|dt)\b\W{0,6})(\d{1,2})1(0?[1-9]|1[0-2])1(2\d)(?=\s*$)/gim, "$1/$2/$3")
    // "11/0 3 12027"
    .replace(/(?<![\d./-])([0-3]?\d) ?\/ ?([01]) ?(\d) ?(?:1|\/| )(20[23]\d)(?!\d)/g, "$1/$2$3/$4")
    // "12-De…-2023": of these months, two letters are enough
    .replace(
      /\b([0-3]?\d[-/. ]*)(ja|fe|ap|au|se|oc|no|de)[a-z]{0,2}…[a-z]*[-/. ]*(?=20\d\d\b)/gi,
      (_, day: string, start: string) =>
        `${day}${months.split("|").find((month) => month.startsWith(start.toLowerCase()))} `,
    )
    .replace(/\b(\d{4})([-/.])(\d{1,2})\2(\d{1,2})\b/g, "$4/$3/$1")
    .replace(new RegExp(`\\b((?:${months})[a-z]*)\\.? (\\d{1,2}),? (?=\\d{4}\\b)`, "gi"), "$2 $1 ");

/** The days that a text names: YYYY-MM-DD. */
export const datesIn = (text: string) =>
  [...dayFirst(text).matchAll(anyDate)]
    .map(([, day, , month, word, year]) => {
      const number = month ?? months.split("|").indexOf(word!.toLowerCase()) + 1;
      // Some write the month first: "12/27/2026".
      const order = Number(number) > 12 ? [day, number] : [number, day];
      return [year!.length === 2 ? `20${year}` : year, ...order]
        .map((part) => String(part).padStart(2, "0"))
        .join("-");
    })
    .filter((day) => new Date(Date.parse(day) || 0).toISOString().startsWith(day));
