/** What government laboratories print in Hindi. Longer names stand before those that they hold. */
const WORDS: readonly (readonly [hindi: string, english: string])[] = [
  ["(?:हीमो|हिमो)ग्लोबिन", "Haemoglobin"],
  ["प्लेटलेट(?:्स)?(?: काउ(?:ं|न्)ट)?", "Platelets"],
  ["(?:ब्लड )?शुगर \\(? ?खाली पेट ?\\)?|खाली पेट (?:ब्लड )?शुगर", "Fasting Sugar"],
  ["(?:ब्लड )?शुगर \\(? ?(?:खाने|भोजन) के बाद ?\\)?", "PP Sugar"],
  ["(?:ब्लड )?शुगर \\(? ?रै(?:ं|न्)डम ?\\)?|रै(?:ं|न्)डम (?:ब्लड )?शुगर", "Random Sugar"],
  ["शुगर", "Sugar"],
  ["क्रि(?:ए|ये)टिन[िी]न", "Creatinine"],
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

const written = WORDS.map(
  ([hindi, english]) =>
    [new RegExp(`(?<![\\p{L}\\p{M}])(?:${hindi})(?![\\p{L}\\p{M}])( *)`, "gu"), english] as const,
);

/** "शुल्क 50", "कुल राशि 250" */
const ofMoney = /(?:कुल|जमा|शुल्क|फीस|मूल्य|राशि|₹)[ :\p{L}\p{M}.]*\d[\d,.]*/gu;

/** A report with the names, results and ranges that it has in Hindi in English, each where it stood. */
export const inEnglish = (report: string) =>
  /\p{Script=Devanagari}/u.test(report)
    ? written
        .reduce(
          (text, [hindi, english]) =>
            text.replace(hindi, (all, gap: string) =>
              gap.length > 1 ? `${english}  `.padEnd(all.length) : english + gap,
            ),
          report
            .replace(/[०-९]/g, (figure) => String(figure.charCodeAt(0) - 0x966))
            .replace(ofMoney, (sum) => " ".repeat(sum.length)),
        )
        .replace(/(\d[\d.,]*) से कम/g, "< $1")
        .replace(/(\d[\d.,]*) से (?=\d)/g, "$1 - ")
    : report;
