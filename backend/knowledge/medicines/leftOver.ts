import { packetsIn } from "./find";
import { couldTellHow, UNSURE, wordsIn } from "./words";

/** What holds more than one dose, or none yet: "OD except Sunday", "increase to 50 mg". */
const changes =
  /\b(?:(?:(?:re-?)?start|begin)(?:s|ing|ed)?[\s;]+(?:after|before|when|once|on|from|in)|there-?after|afterwards|later|during (?!(?:the )?(?:day|night|meals?|food|breakfast|lunch|dinner)\b)|half|double|extra|additional|once only|except|then(?! stop)|increas\w*|reduc\w*|decreas\w*|taper\w*|gradual\w*|not (?:on|in|when|if|during|before|after)|until|till|hold|skip|omit|scale|every (?!(?:day|night|morning|evening|meal|hour)\b)[a-z]+|followed|from|or|if|unless|when|(?<!then |and |not )stop|days?|weeks?|months?|hours?|hrly|times)\b/i;

/** How much of something, in words that are not known here. */
const amounts = /spoon|\b(?:cap ?ful|dropper|measure)/i;

/** A number behind one of these can be a dose; behind any other word it is that word's own: "counter 4". */
const takesNumber =
  "or|no|take|give|use|apply|put|add|dose|each|every|at|of|to|by|in|on|with|and|plus|max|only|x|tabs?|caps?|tablets?|capsules?|drops?|puffs?|sachets?|syrup|syp|inj|injection|gel|cream|inhaler|oral|food|meals?|breakfast|lunch|dinner|[ap][cf]|b\\/?f|morning|noon|evening|night|day|week|month|phase|step|cycle|then|till|until|from";

/** Figures that tell nothing of the dose. */
const OTHER_FIGURES: readonly RegExp[] = [
  // How many to buy, and what is in it: "(10)", "(240/5)"
  /\((?:[5-9]|\d\d+)(?: ?(?:tab|cap)\w*)?\)|\(\d+(?:\.\d+)?(?:\s*[/+]\s*\d+(?:\.\d+)?)+\)/gi,
  // "Colospa X 30 tablets"
  /\b(?:x ?)?\d\d+ ?(?:tab|cap)\w*/gi,
  // "1 RESP", whatever that is
  /\b1(?= ?[a-z]{2,10}\b)/gi,
  // "D00231"
  /\b[a-z]{1,4}-?\d{3,}\b/gi,
  new RegExp(`\\b(?!(?:${takesNumber})\\b)[a-z]{2,}[\\s.:-]{0,2}\\d+\\b(?![./]\\d)`, "gi"),
  // A length that was half read: "7/…"
  /\b\d{1,2}\/…/g,
  // Behind all that tells how, it is how many to buy, or for how long: nobody takes 15 at once.
  /(?<=;[^;\d]*)\b(?:[5-9]|\d\d\d?)\b(?!\s*[a-z½¼¾/])(?=[^;\d]*$)/gi,
  /(?<=;[^;\d]*)\bx ?\d+(?=\W*$)/gi,
  // So can be a speck, or a word that the camera did not get.
  /(?<=;[^;]*)…(?=[^;]*$)/g,
];

/** What a dose does not hold on without: the rest may be the name of a doctor. */
export const withoutOthers = (left: string) =>
  OTHER_FIGURES.reduce((text, figures) => text.replace(figures, " "), left);

/** Whether what is left of a line could change how much, how often, how long or when: then its dose is not sure. */
export const mayChange = (left: string, isPhoto?: boolean) =>
  /[\d½%¥…]/.test(left) ||
  left.includes(UNSURE) ||
  changes.test(left) ||
  amounts.test(left) ||
  // On a photo, a word that nobody knows can be "twice".
  (!!isPhoto &&
    wordsIn(left).some((word) => word.length > 2 && couldTellHow(word) && !packetsIn(word).length));
