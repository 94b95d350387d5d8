import { latinDigits } from "../number";

/** Hindi script in Latin letters. */
const LETTERS = new Map(
  `कk खkh गg घgh चch छchh जj झjh टt ठth डd ढdh णn तt थth दd धdh नn पp फph बb भbh मm यy रr लl वv शsh षsh सs हh अa आa
  इi ईi उu ऊu एe ऐai ओo औau ऑo ऍe ऋri ाa िi ीi ुu ूu ेe ैai ोo ौau ॉo ॅe ृri ंn ँn`
    .split(/\s+/)
    .map((pair) => [pair[0]!, pair.slice(1)]),
);

export const inLatin = (text: string) =>
  latinDigits(text)
    .normalize("NFD")
    // English words in Hindi script, which other tables look for
    .replace(/ड[ॉाो]क्टर/g, "doctor")
    .replace(/[शस]ुगर/g, "sugar")
    .replace(/ब्लड/g, "blood")
    .replace(/टेस्ट/g, "test")
    .replace(/रिपोर्ट/g, "report")
    .replace(/ह[ॉाो]स्पिटल|अस्पताल/g, "hospital")
    .replace(/बी\.? ?पी(?![\u0900-\u097f])/g, "bp")
    // "Work" would become the word for "less".
    .replace(/काम/g, "kaam")
    .replace(/\u093c/g, "")
    // An "a" is spoken but not written after the first consonant, and before another that has no vowel.
    .replace(/(?<![\u0900-\u097f])[क-ह](?=[क-ह])|[क-ह](?=[क-ह](?![ा-ौ])|[ंँ])/g, "$&a")
    .replace(/[\u0900-\u097f]/g, (letter) => LETTERS.get(letter) ?? "");

/** "Bukhaar" sounds like "bukhar", and "shugar" like "sugar". */
export const sound = (word: string) =>
  word
    .replace(/ee|ii/g, "i")
    .replace(/oo/g, "u")
    .replace(/ph/g, "f")
    .replace(/z/g, "j")
    .replace(/w/g, "v")
    .replace(/sh/g, "s")
    .replace(/chh/g, "ch")
    .replace(/(ch|.)\1+/g, "$1");
