import { inEnglish as inPlainEnglish } from "../medicines/languages";

/** What government laboratories print in Hindi. Longer names stand before those that they hold. */
const WORDS: readonly (readonly [hindi: string, english: string])[] = [
  // "एच.बी.", and neither HBsAg nor HbA1c
  ["(?:हीमो|हिमो)ग्लोबिन|एच\\.? ?बी(?!\\.? ?ए)\\.?", "Haemoglobin"],
  ["प्लेटलेट(?:्स)?(?: काउ(?:ं|न्)ट)?", "Platelets"],
  ["(?:ब्लड )?शुगर \\(? ?खाली पेट ?\\)?|खाली पेट (?:ब्लड )?शुगर", "Fasting Sugar"],
  ["(?:ब्लड )?शुगर \\(? ?(?:खाने|भोजन) के बाद ?\\)?", "PP Sugar"],
  ["(?:ब्लड )?शुगर \\(? ?रै(?:ं|न्)डम ?\\)?|रै(?:ं|न्)डम (?:ब्लड )?शुगर", "Random Sugar"],
  ["(?:रक्त(?:ातील)? )?(?:शुगर|साखर|शर्करा)", "Sugar"],
  ["क्रि(?:ए|ये)टिन[िी]न", "Creatinine"],
  ["पोट[ैे]शियम", "Potassium"],
  ["सोडियम", "Sodium"],
  ["यूरिक एसिड", "Uric Acid"],
  ["यूरिया", "Urea"],
  ["कोलेस्ट्र[ॉो]ल", "Cholesterol"],
  ["बिल[िी]र[ुू]बिन", "Bilirubin"],
  ["एल्ब्यूमिन", "Albumin"],
  ["पस सेल(?:्स)?", "Pus cells"],
  ["मलेरिया", "Malaria"],
  ["डे(?:ं|न्)गू", "Dengue"],
  ["टी\\.? ?एस\\.? ?एच\\.?", "TSH"],
  ["एच\\.? ?आई\\.? ?वी\\.?", "HIV"],
  ["एच\\.? ?बी\\.? ?एस\\.? ?ए\\.? ?जी\\.?", "HBsAg"],
  ["वी\\.? ?डी\\.? ?आर\\.? ?एल\\.?", "VDRL"],
  ["(?:मूत्र|पेशाब)(?: की)? जा(?:ँ|ं)च", "Urine examination"],
  ["ई\\.? ?एस\\.? ?आर\\.?", "ESR"],
  ["ब्लड ग्रुप", "Blood group"],
  ["नॉन[ -]?रि(?:ए|य)क्टिव", "Non reactive"],
  ["रि(?:ए|य)क्टिव", "Reactive"],
  ["पॉज़?[िी]टिव", "Positive"],
  ["(?:ने|नि)गेटिव", "Negative"],
  ["नहीं|शून्य", "Nil"],
  ["मि\\.? ?ग्रा\\.?(?:म)?", "mg/dL"],
  ["ग्राम", "g/dL"],
  ["लाख", "lakh"],
  // "शुगर की दवा 500 मि.ग्रा." is no result.
  ["दवा(?:ई|इयाँ|इयां)?|गोली|गोलियाँ|गोलियां", "medicine"],
];

const WRITTEN = WORDS.map(
  ([hindi, english]) =>
    [new RegExp(`(?<![\\p{L}\\p{M}])(?:${hindi})(?![\\p{L}\\p{M}])( *)`, "gu"), english] as const,
);

/** "शुल्क 50", "कुल राशि 250", and not "कुल बिलीरुबिन 12.4" */
const ofMoney =
  /(?:कुल(?=[ :]*(?:[\d₹]|राशि|रकम|शुल्क|योग|देय|बिल(?![\p{L}\p{M}])))|जमा|शुल्क|फीस|(?<!सामान्य )मूल्य|राशि|₹)[ :\p{L}\p{M}.]*\d[\d,.]*/gu;

/** "30 दिन बाद आएं", "30 நாள்": a time is no result, whatever script it is written in. */
const withTimes = (report: string) =>
  report.replace(/(?<=\d ?)[\u0900-\u0d7f]+/g, (word) => {
    const said = inPlainEnglish(word).trim();
    return /^(?:hours|days|weeks|months)$/.test(said) ? said : word;
  });

/** A report with the names, results and ranges that it has in Hindi in English, each where it stood. */
export const inEnglish = (written: string) => translated(withTimes(inLatin(written)));

/** "Khali pet sugar 112", "khane ke baad 180", "khoon 9.1 gm" */
const inLatin = (report: string) =>
  report
    // "180 se kam" is a goal, and "20,000 se kam hai" none.
    .replace(
      /\d[\d.,]* se (?:kam|upar|[zj]h?yada|niche|neeche)\b(?! (?:hai|tha|thi|ho gay\w+|aay[ai])\b)/gi,
      (goal) => " ".repeat(goal.length),
    )
    .replace(/\bkhaa?li pet\b/gi, "Fasting")
    .replace(/\b(?:khaa?ne|bhojan|nashte) ke baad\b/gi, "PP")
    .replace(/\bkhoo?n(?=\W{1,4}\d{1,2}(?:\.\d)? ?g)/gi, "Haemoglobin");

const translated = (report: string) =>
  /\p{Script=Devanagari}/u.test(report)
    ? WRITTEN.reduce(
        (text, [hindi, english]) =>
          text.replace(hindi, (all, gap: string) =>
            gap.length > 1 ? `${english}  `.padEnd(all.length) : english + gap,
          ),
        report
          .replace(/[०-९]/g, (figure) => String(figure.charCodeAt(0) - 0x966))
          .replace(ofMoney, (sum) => " ".repeat(sum.length)),
      )
        .replace(/(\d[\d.,]*) से कम/g, "< $1")
        .replace(/(\d[\d.,]*) (?:से|ते) (?=\d)/g, "$1 - ")
    : report;
