import { inLatin } from "@/domain/symptoms/latin";

/** Where the letters of India's scripts begin: all stand in the same order. */
const SCRIPTS = [0x980, 0xa00, 0xa80, 0xb00, 0xb80, 0xc00, 0xc80, 0xd00];

/** A text with all its Indian letters in those of Hindi. */
const inHindiLetters = (text: string) =>
  text.replace(/[\u0980-\u0d7f]/g, (letter) => {
    const code = letter.charCodeAt(0);
    return String.fromCharCode(code - SCRIPTS.findLast((start) => start <= code)! + 0x900);
  });

/** How a name sounds: its consonants, and the vowels between them. */
function soundOf(word: string) {
  const letters = word
    .toLowerCase()
    .replace(/ph/g, "f")
    .replace(/sh/g, "s")
    .replace(/(?<=[bdgkptjc])h/g, "")
    .replace(/e$|h|y(?=[aeiou])/g, "")
    .replace(/aii?/g, "a")
    .replace(/[uw]/g, (letter) => (letter === "w" ? "v" : "o"))
    .replace(/[ey]/g, "i")
    .replace(/z/g, "j")
    .replace(/i[oa]+/g, "i")
    .replace(/([a-z])\1+/g, "$1");
  return { consonants: letters.replace(/[aio]/g, ""), vowels: letters.replace(/[^io]+/g, " ").trim() };
}

/** As English writes it: "c" is "s" or "k". */
const inEnglishLetters = (name: string) =>
  name
    .toLowerCase()
    .replace(/ch/g, "k")
    .replace(/c(?=[eiy])/g, "s")
    .replace(/g(?=[eiy])/g, "j")
    .replace(/[cq]/g, "k")
    .replace(/x/g, "ks");

/** Short words that sound like others. */
const KNOWN = new Map(
  Object.entries({
    आयरन: "iron",
    एसिड: "acid",
    फोलिक: "folic",
    जिंक: "zinc",
    ईसबगोल: "isabgol",
    इसबगोल: "isabgol",
    डोलो: "dolo",
  }),
);

/** "Daily", "hours", "thirty-five", "after" in Telugu, and others that sound like a medicine */
const isOther = /^(?:प्रतिदिन|घंट|गूंथ|पैंतीस|कोलेस्ट्रॉल|महालक्ष्मी|तर(?:ु|्)?वात)/;

/** Reads the names of medicines in Indian letters: "अमलोडिपिन 5" as "amlodipine 5". */
export function namesInLatin(names: readonly string[]) {
  const bySound = new Map<string, { name: string; vowels: string }[]>();
  for (const name of new Set(names.flatMap((all) => all.toLowerCase().match(/[a-z]{4,}/g) ?? []))) {
    const { consonants, vowels } = soundOf(inEnglishLetters(name));
    if (consonants.length > 2)
      bySound.set(consonants, [...(bySound.get(consonants) ?? []), { name, vowels }]);
  }
  const read = (word: string, behind: string) => {
    const plain = inHindiLetters(word).normalize("NFC").replace(/[ॅॲ]/g, "");
    const known = KNOWN.get(plain);
    if (known) return known;
    if (isOther.test(plain)) return word;
    const { consonants, vowels } = soundOf(inLatin(plain));
    const alike = bySound.get(consonants) ?? [];
    const same = alike.find((one) => one.vowels === vowels);
    // "परीक्षा" sounds like a medicine too.
    const isSure = consonants.length > 3 || /^\s*\d/.test(behind);
    return (isSure && same?.name) || (consonants.length > 4 && alike.length === 1 ? alike[0]!.name : word);
  };
  return (text: string) =>
    /[\u0900-\u0d7f]/.test(text)
      ? text
          .replace(/ओ[.०0 ]*आर[.०0 ]*एस(?![\u0900-\u097f])/g, "ors")
          .replace(/[\u0900-\u0963\u0980-\u0d7f]+/g, (word, at: number, all: string) =>
            read(word, all.slice(at + word.length)),
          )
      : text;
}
