import type { LabReportAnalysis } from "@/domain/labReport";
import { listed } from "@/domain/symptoms/topics";
import { aboutReport } from "../knowledge/labReports/about";
import { fourWeeks } from "../knowledge/labReports/judge";
import { normalText } from "../knowledge/labReports/number";
import { valuesApart, withoutQuestions } from "../knowledge/labReports/rows";
import { LAB_VALUES } from "../knowledge/labReports/values";
import { fasting, metal, singles } from "../knowledge/labTests/catalogue";
import { findTests } from "../knowledge/labTests/find";
import { PROCEDURES } from "../knowledge/labTests/procedures";
import type { Answer, Listener } from "./answer";
import { complaintIn, withArticle } from "./complaints";
import { withoutWhom } from "./whom";

const URGENCIES = { routine: "normal", soon: "attention", urgent: "urgent" } as const;
const READ_MORE = { icon: "🔬", label: "Read My Report", route: "/main/lab-report-analyzer" };

const PER_YEAR = { day: 365, week: 52, month: 12, year: 1 };

/** "My 3 days old baby", in years. */
function ageIn(text: string) {
  const [, count, unit] = /\b(\d+)[ -](day|week|month|year)s?[ -]old\b/i.exec(text) ?? [];
  if (unit) return Number(count) / PER_YEAR[unit.toLowerCase() as "day"];
  return /\b(newborn|navjat)\b/i.test(text) ? 0 : undefined;
}

/** What these results say of whoever a text is about. */
export function explain(results: string, text: string, listener: Listener, intro = ""): Answer | undefined {
  const told = ageIn(text);
  const { age, gender, has } = told === undefined ? listener.known() : {};
  const person = {
    sex: gender === "Male" ? "male" : gender === "Female" ? "female" : undefined,
    pregnant: has?.("pregnant") || /\bpregnan|\bgarbh/i.test(text),
  } as const;
  const report = aboutReport(results, { ...person, age: told ?? age });
  // What is normal for a newborn is in no table: the error says whom to ask.
  if ("error" in report && told !== undefined && told < fourWeeks && !("error" in aboutReport(results)))
    return { text: report.error, urgency: "urgent", topic: "reports", ways: [READ_MORE] };
  if ("error" in report || report.values.every(({ level }) => level === "misread")) return undefined;
  return reportInWords(report, intro);
}

/** What a report says, as a chat says it. */
export function reportInWords(
  {
    values,
    summary,
    key_findings,
    recommendations,
    urgency,
    follow_up_in,
    specialist_recommended,
  }: LabReportAnalysis,
  intro: string,
): Answer {
  const few = values.length < 3;
  return {
    text: [
      intro,
      few
        ? values
            .map(
              ({ test_name, value, unit, normal_range, explanation }) =>
                `${test_name}: ${`${value} ${unit}`.trim()} (normal: ${normal_range}). ${explanation}`,
            )
            .join("\n\n")
        : [summary, listed(key_findings), listed(recommendations)].filter(Boolean).join("\n\n"),
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: follow_up_in === "now" ? "emergency" : URGENCIES[urgency],
    topic: "reports",
    replies: specialist_recommended === "None" ? undefined : [`Find ${withArticle(specialist_recommended)}`],
    ways: [READ_MORE],
  };
}

/** "Metformin 500 mg" is no result, "180 mg/dL" is. */
const isDose = /\d ?(mg|mcg|ml|units?|iu)\b(?! ?\/)/i;

/** "My report shows haemoglobin 8", "meri report me platelet 90000 hai" */
const isFound = /\b(report|result|test)s? (shows?|says?|me|mein)\b/i;

/** "Papa's creatinine is 1.6, is that ok?" */
const isToBeJudged =
  /\b(is|are|kya) .*\b(ok(ay)?|normal|fine|good|bad|low|high|serious|dangerous|safe|theek|thik|sahi|kam|zyada)\b|\b(ok(ay)?|normal|theek|thik|sahi)\W*$/i;

/** "My sugar is 110 fasting" and "sugar after lunch 150" name their test as reports do. */
const withSugarNamed = (text: string) =>
  text.replace(/\b(?:blood )?sugar\b(\D{0,30})(\d{2,3})\b(\D{0,30})/i, (said, before, number, after) =>
    /fasting|empty stomach|khali pet/i.test(before + after)
      ? `Fasting Blood Sugar: ${number}`
      : /after|ke baad|post|pp\b/i.test(before + after)
        ? `PPBS: ${number}`
        : said,
  );

/** "Is 7.2 hba1c bad?" */
const withNameFirst = (text: string) =>
  valuesNamed(text)
    .flatMap(({ name, also = "" }) => [name.replace(/ \(.*/, ""), ...also.split(", ")])
    .filter((name) => name.length > 1)
    .reduce(
      (so, name) =>
        so.replace(new RegExp(`\\b(\\d+(?:\\.\\d+)?) (${name})\\b(?!\\D{0,8}\\d)`, "i"), "$2: $1"),
      text,
    );

/** "Nana ji ko sugar 300 aayi hai" tells of nothing but a value. */
const withoutValues = (text: string) =>
  valuesNamed(text).reduce(
    (rest, { name, also = "" }) =>
      [name.replace(/ \(.*/, ""), ...also.split(", ")].reduce(
        (so, one) => (one ? so.replace(new RegExp(`\\b${one}\\b`, "gi"), " ") : so),
        rest,
      ),
    text,
  );

/** Of a hospital, and no complaint */
export const DISCHARGE_PAPER = /\bdischarge (?:summary|card|papers?|report)\b/i;

/** Explains the lab values in a message. */
export function aboutResults(text: string, listener: Listener): Answer | undefined {
  const value = withoutQuestions(
    withSugarNamed(text)
      .replace(/\b(?:my |our )?\w+['’]s /gi, "")
      .replace(/\bof (?:my |our |his |her )?\w+ (?=is |was |\d)/gi, "")
      .replace(/^\W*(?:(?:aaj|abhi) )?mer[aei] /i, ""),
  );
  const typed = /\d/.test(text) && !isDose.test(text) ? explain(value, text, listener) : undefined;
  if (typed) return typed;
  const turned = withNameFirst(text);
  const named = turned === text ? undefined : explain(withoutQuestions(turned), text, listener);
  if (named) return named;
  // Beside a complaint only a value counts that cannot wait: "I have dengue, platelets 15000". What a report shows is
  // asked about for itself.
  const within =
    /\d/.test(text) && !isDose.test(text) ? explain(valuesApart(value), text, listener) : undefined;
  const counts =
    within?.urgency === "urgent" ||
    within?.urgency === "emergency" ||
    isFound.test(text) ||
    isToBeJudged.test(text) ||
    !complaintIn(withoutValues(text));
  return counts ? within : undefined;
}

const ONLY = new Set(
  "my mera meri mere is was hai h tha the it its level value count report test result me in aaya aayi aya ayi came of today aaj now abhi mg dl ml g l miu uiu iu ng pg mmol meq percent thyroid blood ka ki ke k aur and".split(
    " ",
  ),
);

const besidesValues = (text: string, { whom }: Listener) =>
  withoutWhom(withoutValues(text), whom).filter((word) => !/^\d+$/.test(word) && !ONLY.has(word));

const ASKING = new Set(
  "what whats which how when show tell does takes taking about last latest newest kitna kitni kitne kya kaisa kaisi kaise kab hain batao dikhao and for i do take am on ok okay fine normal good high low theek thik sahi health score bp pressure sugar medicines medicine dawa tests reports results group that this should worry bad".split(
    " ",
  ),
);

/** Whether a message is a value and nothing else, and by its exact limits can wait. */
export function isHarmlessValue(text: string, listener: Listener) {
  const urgency = asksOnly(text, listener) ? aboutResults(text, listener)?.urgency : undefined;
  return urgency === "normal" || urgency === "attention";
}

/** Whether a message asks for what stands in the records and says nothing else, which could be an emergency. */
export const asksOnly = (text: string, listener: Listener) =>
  besidesValues(text, listener).every((word) => ASKING.has(word));

const isPreparation =
  /\b(before|pehle|pahle|fast(ing)?|khali pet|empty stomach|prepar\w*|stents?|pacemaker|implants?|metal)\b/i;
const isTest = /\b(tests?|ja+n?ch|scan|ultrasound|x-?ray|mri|ecg|profile|cbc)\b/i;

/** PHYSICIAN: how long. */
const isBeforeOperation =
  /^(?=.*\b(operation|surgery)\b)(?=.*\b(eat|food|drink|fast(ing)?|kha\w*|pi+na|pani|water)\b)(?!.*\b(after|baad|ke bad|hua|hui|was|had|done)\b).*\b(before|pehle|pahle|tomorrow|kal|today|aaj)\b/i;
const WITH_DYE =
  "CT: without dye you can eat as usual. With dye eat nothing for 4 hours before; water is allowed. Say so if your kidneys are weak, or if you take metformin.";

/** "Can I eat before a thyroid test?" */
export function aboutPreparation(text: string): Answer | undefined {
  if (isBeforeOperation.test(text))
    return {
      text: "The hospital says from when on to eat nothing: mostly 8 hours before, with sips of water until 2 hours before. Ask today which tablets to leave out, above all blood thinners and those for sugar.",
      urgency: "attention",
      topic: "surgery",
    };
  if (!isPreparation.test(text) || !isTest.test(text)) return undefined;
  const [kind = ""] = /\b(mri|ct|x-?ray|ultrasound)\b/i.exec(text) ?? [];
  const test =
    singles.find(({ id }) => id === findTests(text)[0]?.id) ??
    singles.find(({ name }) => kind && name.toLowerCase().includes(kind.toLowerCase()));
  return {
    text: /^ct$/i.test(kind)
      ? WITH_DYE
      : test
        ? [
            `${kind ? kind.toUpperCase() : test.name}: ${fasting(test.fastingHours) ?? "You can eat and drink as usual before."}`,
            test.before ?? (/mri/i.test(kind) && metal),
          ]
            .filter(Boolean)
            .join(" ")
        : "For sugar and cholesterol eat nothing for 8 to 10 hours before; water is allowed. For most other blood tests you can eat as usual. Which test is it?",
    urgency: "normal",
    topic: "reports",
  };
}

const isMeaning =
  /\b(what is|what are|what does|whats|explain|meaning|matlab|kya (hai|hota|hoti)|normal range|normal value|kitn[aei] hon[aei]|(good|normal|ideal|healthy)\b.*\bfor)\b/i;

/** "Papa k hb" names no potassium, and any sugar could be meant. */
const TOO_SHORT = /^(blood|sugar|glucose|protein|na|k|ca|ag)$/;

/** "What is a CBC test?", "endoscopy me dard hota hai?" */
export function aboutProcedure(text: string): Answer | undefined {
  if (
    !isMeaning.test(text) &&
    !/\b(what happens|painful|dard hot[aei]|how is .* done|kaise hot[aei])\b/i.test(text)
  )
    return undefined;
  const [, about] = PROCEDURES.find(([said]) => said.test(text)) ?? [];
  const test = singles.find(({ id }) => id === findTests(text)[0]?.id);
  const found = about ?? (test && `${test.name}: ${test.description}`);
  return found ? { text: found, urgency: "normal", topic: "reports" } : undefined;
}

const plainWords = (words: string) =>
  words
    .toLowerCase()
    .replace(/ae/g, "e")
    .replace(/[^a-z0-9]+/g, " ")
    .replace(/(?<=[a-z]{4})s\b/g, "")
    .trim();

const named = LAB_VALUES.map((value) => ({
  value,
  names: [value.name.replace(/ \(.*/, ""), ...(value.also ?? "").split(", ")]
    .map(plainWords)
    .filter((name) => name && !TOO_SHORT.test(name))
    .map((name) => ` ${name} `),
}));

/** The lab values that a text names. */
export function valuesNamed(text: string) {
  const words = ` ${plainWords(text)} `;
  return named.flatMap(({ value, names }) => (names.some((name) => words.includes(name)) ? value : []));
}

const isLow = /\b(low|less|kam|decreased|ghat\w*)\b/i;
const isHigh = /\b(high|more|zyada|raised|increased|badh\w*)\b/i;

/** "Meri report me RBC kam hai": what it means, where nobody says how low. */
export function aboutSide(text: string, listener: Listener): Answer | undefined {
  const [value] = valuesNamed(text);
  const rest = text.replace(isLow, " ").replace(isHigh, " ");
  if (!value || /\d{2}/.test(text) || !asksOnly(rest, listener)) return undefined;
  const side = isLow.test(text) ? value.low : isHigh.test(text) ? value.high : undefined;
  return side
    ? {
        text: `${value.name}: ${side[0]} Write me the value, and I tell you how soon a doctor should see it.`,
        urgency: "attention",
        topic: "reports",
        ways: [READ_MORE],
      }
    : undefined;
}

/** Iron and vitamins are tablets too. */
const isSwallowed = /\b(take|taking|drops?|dose|syrup|tablets?|capsules?|goli\w*|len[ai]|khan[ai]|kab)\b/i;

/** "What is HbA1c?" */
export function aboutTest(text: string, isMeant = isMeaning.test(text)): Answer | undefined {
  const [value] = isMeant && !isSwallowed.test(text) ? valuesNamed(text) : [];
  if (!value) return undefined;
  const { name, unit, normal, high, low } = value;
  return {
    text: [
      name,
      listed(
        [
          `Normal for adults: ${normalText(value, {})} ${normal === "absent" ? "" : unit}`.trim(),
          high && `Too high: ${high[0]}`,
          low && `Too low: ${low[0]}`,
        ].filter((line) => typeof line === "string"),
      ),
      "Write me your value, and I tell you more.",
    ].join("\n\n"),
    urgency: "normal",
    topic: "reports",
    ways: [READ_MORE],
  };
}
