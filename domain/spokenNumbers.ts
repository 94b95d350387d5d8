import { inLatin, sound } from "./symptoms/latin";

const ENGLISH = `one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen
  eighteen nineteen`;
const TENS = "twenty thirty forty fifty sixty seventy eighty ninety";
const HINDI = `एक दो तीन चार पांच छह सात आठ नौ दस ग्यारह बारह तेरह चौदह पंद्रह सोलह सत्रह अठारह उन्नीस बीस इक्कीस बाईस तेईस चौबीस
  पच्चीस छब्बीस सत्ताईस अट्ठाईस उनतीस तीस इकतीस बत्तीस तैंतीस चौंतीस पैंतीस छत्तीस सैंतीस अड़तीस उनतालीस चालीस इकतालीस बयालीस
  तैंतालीस चौवालीस पैंतालीस छियालीस सैंतालीस अड़तालीस उनचास पचास इक्यावन बावन तिरपन चौवन पचपन छप्पन सत्तावन अट्ठावन उनसठ साठ
  इकसठ बासठ तिरसठ चौंसठ पैंसठ छियासठ सड़सठ अड़सठ उनहत्तर सत्तर इकहत्तर बहत्तर तिहत्तर चौहत्तर पचहत्तर छिहत्तर सतहत्तर अठहत्तर
  उनासी अस्सी इक्यासी बयासी तिरासी चौरासी पचासी छियासी सत्तासी अट्ठासी नवासी नब्बे इक्यानवे बानवे तिरानवे चौरानवे पचानवे
  छियानवे सत्तानवे अट्ठानवे निन्यानवे`;

const list = (words: string) => words.trim().split(/\s+/);
const VALUES = new Map<string, number>([
  ...list(HINDI).map((word, at) => [sound(inLatin(word)), at + 1] as const),
  ...list(ENGLISH).map((word, at) => [sound(word), at + 1] as const),
  ...list(TENS).map((word, at) => [sound(word), 10 * (at + 2)] as const),
  [sound("dhai"), 2.5],
  [sound("dedh"), 1.5],
]);
const HUNDRED = new Set(["hundred", "sau", "sou"].map(sound));
/** "Saath" is also "with", and stands beside many a measure. */
const OTHERWISE = sound("saath");

/** "One ninety" is 190, as "one hundred and ninety" and "ek sau nabbe" are. */
function numberIn(words: readonly string[]): number {
  let value = 0;
  let half = 0;
  for (const word of words) {
    const said = VALUES.get(word);
    if (HUNDRED.has(word)) value = (value || 1) * 100;
    else if (!said) half = word === "sadhe" ? 0.5 : half;
    else {
      const isHundreds = value > 0 && value < 10 && said >= 10;
      value = (isHundreds ? value * 100 : value) + said + half;
      half = 0;
    }
  }
  return value;
}

const isNumber = (word: string) => VALUES.has(word) || HUNDRED.has(word) || word === "sadhe";

/** Writes numbers in figures, as in "sugar char sau assi". Those below 20 are everyday words. The text is in Latin letters. */
export const inFigures = (text: string) =>
  text.replace(/\b(hundred|sau) and /g, "$1 ").replace(/[a-z]+(?: [a-z]+)*/g, (phrase) => {
    const written: string[] = [];
    let number: string[] = [];
    for (const word of [...phrase.split(" "), ""]) {
      if (isNumber(sound(word))) number.push(word);
      else {
        const value = numberIn(number.map(sound));
        written.push(...(value >= 20 && sound(number.join()) !== OTHERWISE ? [String(value)] : number), word);
        number = [];
      }
    }
    return written.join(" ").trimEnd();
  });
