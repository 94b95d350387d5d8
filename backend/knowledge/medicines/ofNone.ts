import { createCache } from "@/domain/cache";
import { foodsNamed } from "../diets";
import { COUNT, doseOf, inPlainWords, UNIT, WEEKDAY } from "./howOften";
import { inEnglish } from "./languages";
import { isOrdinary } from "./words";

/*
 * What stands among the medicines, has hours and amounts as they do, and is said of none of them: when a clinic is open, and
 * what to eat.
 */

const HOUR = "(1\\d|2[0-4]|0?[1-9])(?:[.:][0-5]\\d)?";
const HALF = " ?(?:[ap]\\.?m\\b\\.?|noon\\b)";
/** "10 से 2", "10 ते 1": all languages have one word for it. */
const TO = "(?: ?[-–—] ?| (?:to|till?|until) | [^\\P{L}a-z][\\p{L}\\p{M}]{0,6} )";
const alone = "(?<![\\d./-] ?|\\d:)";
const noDose = `(?![\\d./:]| ?[-–] ?\\d| ?(?:${UNIT}|m[cg]g?|g|%|min\\w*|days?|weeks?|months?|times|hours?|hrs?)\\b)`;

const fromTo = [
  // and not "7 am - 12 pm - 5 pm"
  `${alone}${HOUR}(?:${HALF})?${TO}${HOUR}${HALF}(?! ?[-–] ?\\d)`,
  `${alone}${HOUR}${HALF}${TO}${HOUR}(?!${HALF})${noDose}`,
  `${alone}${HOUR}(?<=[.:][0-5]\\d)${TO}${HOUR}(?<=[.:][0-5]\\d)${noDose}`,
  // "Morning 10-1", "Timing 9 to 1"
  `(?:\\b(?:morning|evening|night|timings?|hours|opd|clinic)|${WEEKDAY})\\W{1,3}(1[0-2]|[4-9])${TO}(1[0-2]|[1-9])${noDose}`,
].map((hours) => new RegExp(hours, "iu"));

/** Who takes something then is told so: "Keep the patch on, 8 am - 8 pm", "Every hour, 6 am to 10 pm Natamet 5%, one drop" */
const isUse = new RegExp(
  `\\b(?:apply|keep|put|wear|leave|take|use|patch|oxygen|mask|cpap|bipap|feeds?|stomach|food|if|with|hourly|every \\w* ?hour)\\b|%|\\b(?:${COUNT}|one|two|half) ?${UNIT}\\b`,
  "i",
);

const hours = createCache<boolean>(2000);
const foods = createCache<boolean>(2000);

/** "Mon - Sat 10 am to 1 pm", "शाम 6 से 9", "Sunday closed", "Morning OPD only"; whoever takes a tablet from 6 to 7 takes it then. */
export const tellsHours = (line: string) =>
  hours(line, () => {
    const said = inEnglish(line);
    return (
      !isUse.test(said) &&
      (new RegExp(
        `${WEEKDAY}.{0,20}\\bclosed\\b|\\bclosed (?:on )?${WEEKDAY}|\\b(?:morning|evening) (?:opd|clinic)\\b`,
        "i",
      ).test(said) ||
        fromTo.some((hours) => {
          const [, from, to] = hours.exec(said) ?? [];
          // "8 am - 8 pm" can be twice a day.
          return !!from && (Number(to) - Number(from) + 24) % 12 !== 1 && (from !== to || / to /i.test(said));
        }))
    );
  });

/** "With milk", "in curd", "before tea", "no juice": what is said of a medicine, or forbidden */
const beside =
  /\b(?:with|in|into|on|after|before|between|than|from|no|not|never|avoid|without|if|like|mixed|through)\b(?! (?:the |each |every )*(?:morning|(?:after)?noon|evening|night|bed|breakfast|lunch|dinner))[^;,.]*|\S+ (?:\S+ )?(?:ke saa?th|se pa?hle|ke ba+d|m(?:ein|e)\b|के साथ|से|के बाद|में|सोबत|बरोबर)(?![\p{L}\p{M}])/giu;

const drunk =
  /\b(?:water|fruits?|sprouts|soups?|dry ?fruits?|figs|anjeer|ragi|meals?|snacks?|feeds?)\b|(?:पानी|पाणी)/iu;

/** Nobody calls a medicine so: "Multigrain roti 2 at lunch" */
const cooked =
  /\b(?:roti|chapat[ht]?i|phulka|bhakri|rice|da+l|khich[dr]i|idli|dosa|upma|poha|sabzi|salad|bread|toast)s?\b/i;

/** "Dinner before 8 pm", "Breakfast 8 am, lunch 1 pm" */
const atTable =
  /^\W*(?:(?:early|light|late) )?(?:dinner|supper|lunch|breakfast) (?:(?:before|by|at|till) \d|\d\d?(?:[.:]\d\d)? ?[ap]\.?m\b)/i;

/** "1 glass of hot ..." */
const measure =
  /\b(?:one|two|half|an?|some|any|more|fresh|warm|luke ?warm|hot|cold|small|big|of|glass(?:es)?|cups?|bowls?|katori|plates?|pieces?|lit(?:re|er)s?|ml|(?:tea ?|table ?)?spoon(?:ful)?s?|tsp|tbsp|daily|morning|evening|night|noon)\b/gi;

/** "Sharbat Bazoori 20 ml", "Honey 1 tsp with Sitopaladi churna" */
const ofRemedy =
  /\bsharbat (?:e )?[a-z]+ (?:[1-4]?\d) ?ml\b|\b(?:churna|choorna|guggulu?|bhasma|vati|ghritam?|rasayana?|arishtam?|asava?m?)\b/i;

/** "1 glass milk at night", "5 almonds in the morning", and neither "1 spoon with milk" nor "Zyxorishta 20 ml + 60 ml water" */
export const tellsToEat = (line: string) =>
  foods(line, () => {
    const plain = inPlainWords(line);
    // "अभयारिष्ट 20 ml + 20 ml पानी" begins with a name, and "दूध 1 गिलास" with what it is about.
    const said =
      plain
        .replace(beside, " ")
        .replace(measure, " ")
        .split(/\d/)
        .find((part) => /[\p{L}\p{M}]{2}/u.test(part)) ?? "";
    const words = said.match(/[\p{L}\p{M}]{2,}/gu) ?? [];
    // "நிலவாகை Nilavaagai 1 tsp hot water" names a medicine.
    const isForeign = !/^[a-z]/i.test(words[0] ?? "") && !/[A-Z][a-z]{3}/.test(line);
    const first = words
      .slice(0, isForeign ? 5 : /^[a-z]/.test(words[0] ?? "") || isOrdinary(words[0] ?? "") ? 2 : 1)
      .join(" ");
    return (
      !ofRemedy.test(line) &&
      !new RegExp(`\\d ?(?!ml|.{0,7}spoon|ts|tb|each)${UNIT}\\b`, "i").test(plain) &&
      (atTable.test(line) || cooked.test(said) || drunk.test(first) || foodsNamed(first).length > 0) &&
      !!doseOf(line).rhythm.frequency
    );
  });
