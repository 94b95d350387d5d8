import { inLatin, sound } from "@/domain/symptoms/latin";
import { LAB_VALUES } from "../knowledge/labReports/values";
import { allNames } from "../knowledge/medicines/find";
import { messages } from "../knowledge/topics/messages";
import { specialties } from "../seeds/specialties";

/*
 * Whoever speaks Hindi to the phone gets it written in Hindi script, English words and the names of medicines too:
 * "मेटफॉर्मिन". The tables look for them as people type them.
 */

/** Short words, which sound like too many others. */
const WORDS = new Map(
  `माँ maa, मां maa, मम्मी mummy, हूँ hu, हूं hu, लूँ lu, लूं lu, दूँ du, दूं du, करूँ karu, करूं karu, खाऊँ khau, खाऊं khau, खाएँ khaye, खाएं khaye, पिएँ piye, पिएं piye,
  चाहिए chahiye, दवा dawa, दवाई dawai, दवाइयाँ dawaiyan, दवाइयां dawaiyan, ठीक theek, गई gayi, गए gaye, ज्यादा zyada, खून khoon, दूध doodh,
  चाय chai, चावल chawal, पनीर paneer, आम aam, हेल्थ health, स्कोर score, हार्ट heart, किडनी kidney, लिवर liver, लीवर liver,
  स्टोन stone, बेबी baby, सेफ safe, डाइट diet, प्लान plan, फीस fees, फ्री free, ऐप app, एप app, क्लेम claim, कॉल call,
  वीडियो video, स्कैन scan, आयरन iron, एसिड acid, यूरिक uric, डोज dose, सिरप syrup, क्रीम cream, फ्लू flu, एलर्जी allergy, टीबी tb, एचबी hb,
  डोलो dolo, चेक check, चेकअप checkup, ग्रुप group, स्किन skin, रैश rash, लेट late, गैस gas, टाइफाइड typhoid, मलेरिया malaria, फैटी fatty,
  मशीन machine, जिम gym, अटैक attack, लैब lab, कोल्ड cold, ड्रिंक drink, कॉफी coffee, जूस juice, पेशेंट patient, नर्स nurse, नंबर number, थायराइड thyroid, थायरॉइड thyroid, थाइरॉइड thyroid, पीरियड period, डेंगू dengue, सोडियम sodium, माइग्रेन migraine,
  डायबिटीज diabetes, डायबिटीज़ diabetes, इंश्योरेंस insurance, एंबुलेंस ambulance, एम्बुलेंस ambulance, अंकल uncle, अंतर antar, संतरे santre,
  मुश्किल mushkil, अंगूठा angutha, करेंगे karenge, करूंगा karunga, कंपन kampan, कनपटी kanpati, पैंतीस paintis, इफ्तार iftar, अंधेरे andhere, सैंपल sample,
  ट्रेनिंग training, सीटी स्कैन ct scan, विटामिन डी vitamin d, विटामिन सी vitamin c, विटामिन ई vitamin e, मोतियाबिंद cataract, मोतियाबिन्द cataract,
  एक्स रे x-ray, एक्सरे x-ray`
    .split(/,\s+/)
    .map((pair) => /^([\u0900-\u097f ]+) (.+)$/.exec(pair)!.slice(1) as [string, string]),
);

const SEVERAL = new RegExp([...WORDS.keys()].filter((words) => words.includes(" ")).join("|"), "g");

/** "एमआरआई" */
const LETTERS = new Map(
  "डब्ल्यू w,एक्स x,क्यू q,वाई y,जेड z,एफ f,एच h,आई i,एल l,एम m,एन n,आर r,एस s,ए a,बी b,सी c,डी d,ई e,जी g,जे j,के k,ओ o,पी p,टी t,यू u,वी v"
    .split(",")
    .map((pair) => pair.split(" ") as [string, string]),
);
const letter = new RegExp([...LETTERS.keys()].join("|"), "g");
const isSpelt = new RegExp(`^(?:${letter.source}){3,}$`);

/** How an English word would be written by its sound. */
const spoken = (word: string) =>
  sound(
    word
      .replace(/tion/g, "shan")
      .replace(/tient/g, "shent")
      .replace(/e$/, "")
      .replace(/x/g, "ks")
      .replace(/ck/g, "k")
      .replace(/c(?=[eiy])/g, "s")
      .replace(/c(?!h)|q/g, "k")
      .replace(/g(?=[eiy])/g, "j")
      .replace(/[ao]e/g, "e")
      .replace(/y/g, "i")
      .replace(/m(?=[bp])/g, "n"),
  );
/** Its consonants, which everybody hears alike. */
const bonesOf = (heard: string) =>
  heard
    .replace(/(?<=.)h/g, "")
    .replace(/^[aeiou]+/, "A")
    .replace(/[aeiou]/g, "")
    .replace(/(.)\1+/g, "$1");

/** How many letters differ. */
function distance(a: string, b: string) {
  let row = Array.from({ length: b.length + 1 }, (_, at) => at);
  for (const [i, one] of [...a].entries()) {
    const next = [i + 1];
    for (const [j, other] of [...b].entries())
      next.push(Math.min(row[j + 1]! + 1, next[j]! + 1, row[j]! + (one === other ? 0 : 1)));
    row = next;
  }
  return row[b.length]!;
}

/** Fewer consonants fit too many words. */
const LEAST = 4;
/** A word that stands in fewer messages may be misspelt. */
const USUAL = 3;

const count = new Map<string, number>();
for (const [, text] of messages)
  for (const word of text.toLowerCase().match(/\b[a-z]{5,}\b/g) ?? [])
    count.set(word, (count.get(word) ?? 0) + 1);
const names = [
  ...allNames,
  ...LAB_VALUES.flatMap(({ name, also = "" }) => [name, also]),
  ...specialties.flatMap(({ department, title }) => [department, title]),
]
  .join(" ")
  .toLowerCase()
  .match(/\b[a-z]{5,}\b/g)!;
const byBones = new Map<string, { word: string; heard: string }[]>();
// The "ch" of cholesterol is a "k".
for (const word of new Set([...names, ...[...count.keys()].filter((one) => count.get(one)! >= USUAL)]))
  for (const heard of new Set([word, word.replace(/ch/g, "k")].map(spoken))) {
    const bones = bonesOf(heard);
    if (bones.length >= LEAST) byBones.set(bones, [...(byBones.get(bones) ?? []), { word, heard }]);
  }

function typed(written: string) {
  const known = WORDS.get(written);
  if (known) return known;
  const latin = inLatin(written);
  // No English word ends like these.
  if (/[ंँ]$/.test(written)) return latin;
  if (isSpelt.test(written)) return written.replace(letter, (one) => LETTERS.get(one)!);
  const said = spoken(latin);
  const [nearest] = (byBones.get(bonesOf(said)) ?? [])
    .map(({ word, heard }) => ({ word, apart: distance(said, heard) }))
    .sort((a, b) => a.apart - b.apart || (count.get(b.word) ?? 0) - (count.get(a.word) ?? 0));
  return nearest && nearest.apart <= latin.length / 3 ? nearest.word : latin;
}

/** Hindi script as people type it in Latin letters. */
export const asTyped = (text: string) =>
  inLatin(
    text
      .normalize("NFC")
      .replace(SEVERAL, (words) => WORDS.get(words)!)
      .replace(/[\u0900-\u0963\u0970-\u097f]+/g, typed),
  );
