import { dayText } from "@/domain/date";
import { plainly } from "@/domain/symptoms/person";
import { dangersOf, listed, TOPICS } from "@/domain/symptoms/topics";
import { capital } from "@/domain/text";
import { immediateOf } from "../health/analysis";
import { TOO_LITTLE } from "../health/verdict";
import { CONDITIONS } from "../knowledge/medicines/conditions";
import { findConditions, findMedicines } from "../knowledge/medicines/find";
import { needsOf } from "../knowledge/person/assess";
import { checksOf } from "../knowledge/person/checks";
import { unsure } from "../knowledge/person/know";
import { healthyWeight, type TestValue } from "../knowledge/person/signs";
import type { Answer, Listener } from "./answer";
import { asksFood } from "./food";
import { explain, valuesNamed } from "./reports";
import { type Whom, whose, withoutWhom } from "./whom";

const RECORDS = { icon: "📁", label: "My Records", route: "/main/health-records" };
const MEDICINES = { icon: "💊", label: "My Medicines", route: "/main/medications" };
const TRACKER = { icon: "📈", label: "Daily Tracker", route: "/main/daily-tracker" };
const HEALTH = { icon: "📊", label: "See What It Rests On", route: "/main/health-command-center" };
const QUESTIONNAIRE = { icon: "📋", label: "Answer the Questions", route: "/main/health-questionnaire" };

const isOwn = /\b(my|mine|mer[aei]|mujhe|i|we|our|hamar[aei])\b/i;

/** "How is my mother?", "papa kaise hain", "how am I doing?": these words and no other. */
const HOW = /^(hows?|kais[aei]|haal|ok|okay|fine|well|alright|thi?ee?k)$/;
const IS = new Set(
  "hi hello so and aur is are am i my mera meri mere our doing feeling health sehat tabiyat kya hai hain h ki ka ke today now the overall aaj abhi ok okay fine well alright theek thik".split(
    " ",
  ),
);
function asksHow(text: string, { whom }: Listener) {
  const words = withoutWhom(text, whom);
  if (whom.name && /\b(does|should|need\w*) .*\bsee a doctor\b/i.test(text)) return true;
  const isAsked =
    words.some((word) => HOW.test(word)) && words.every((word) => HOW.test(word) || IS.has(word));
  return isAsked && (!!whom.name || isOwn.test(text));
}

const isScore = /\b(zidezu|health|risk|sehat) (ka )?score\b|\b(my|mer[aei]) score\b/i;

/** How somebody is by all that is known of them. */
function aboutHealthOf(text: string, listener: Listener): Answer | undefined {
  if (!isScore.test(text) && !asksHow(text, listener)) return undefined;
  const { whom, health } = listener;
  const all = health();
  if (!all?.summary)
    return {
      text: whom.name
        ? `Of ${whose(whom)} health I know nothing yet. Is something wrong today? Tell me what, and since when.\n\n${dangersOf(TOPICS.other)}`
        : TOO_LITTLE,
      urgency: "normal",
      ways: [whom.name ? RECORDS : QUESTIONNAIRE],
    };
  const { known, verdict } = all;
  const { score, label, interpretation, open } = verdict;
  const immediate = immediateOf(all);
  const needs = isScore.test(text) ? immediate : needsOf(known).slice(0, 3);
  return {
    text: [
      whom.name && `What I know of ${whom.name}:`,
      interpretation,
      listed(needs.map(({ issue, action = "" }) => `${issue}. ${action}`.trim())),
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: immediate.length || open.length ? "urgent" : "normal",
    ways: [whom.name ? RECORDS : HEALTH],
    cards: score
      ? [
          {
            type: "risk_score_updated",
            data: {
              success: true,
              risk_score: score,
              risk_level: label,
              risk_color: score < 70 ? "#C62828" : undefined,
              active_symptoms: [],
            },
          },
        ]
      : undefined,
  };
}

/** "Which medicines do I take?", "what does papa take in the morning", "mummy kaunsi dawa leti hain" */
const isTaken = new RegExp(
  [
    "\\b(what|which|list|show|tell)\\b.*\\b(my (medic\\w+|tablets)|(medicines|tablets) (do i take|(am i|i am|i'm) (on|taking)))( now| daily| every day| at the moment)?\\W*$",
    "\\bwhat (did|has) .*\\b(doctor|dr)\\b.*\\bprescribed?\\b",
    "\\bwhat (does|did) my (last |latest |newest )?prescription say\\b",
    "^(what|which)( medicines?| tablets?)? (does|is) ([\\w'’]+ ){1,3}(take|taking|on)\\b(?! for)",
    "\\b(kaun\\w*|kya|kitni)\\b.*\\b(dawa\\w*|goli\\w*|medicines?)\\b.*\\b(let[aei]|le rah[aei])\\b",
  ].join("|"),
  "i",
);

/** "My father's sugar medicine", "maa ko bp ki kaun si dawa chal rahi hai", and nothing else. */
const LIST = new Set(
  "show me tell the list nam naam any taking takes does he she all my our mere meri ki ka ke ko what whats which is are name names batao dikhao kya kaun kaunsi si konsi hai hain chal rahi leni khani time timing kab aaj daily roz current sugar bp diabetes thyroid heart".split(
    " ",
  ),
);
const isList = (text: string, whom: Whom) => {
  const words = withoutWhom(text, whom).filter((word) => !LIST.has(word));
  return !!whom.name && words.length === 1 && /^(medicin\w*|tablets?|da[vw]a\w*|goli\w*)$/.test(words[0]!);
};

function aboutTaken(text: string, { medicines, whom }: Listener): Answer | undefined {
  if (!isTaken.test(text) && !isList(text, whom)) return undefined;
  const taken = medicines();
  return {
    text: taken.length
      ? `${whom.name ? `${capital(whom.name)} takes` : "You take"}:\n${listed(taken)}`
      : `${capital(whose(whom))} list of medicines is still empty.`,
    urgency: "normal",
    topic: "medicines",
    replies: taken.length > 1 && !whom.name ? ["Check my medication interactions"] : undefined,
    ways: [MEDICINES],
  };
}

/** "Explain my last report"; "analyze my report" means a new one. */
const isReport =
  /\b(explain|show|summary|understand|mean|what does|how (is|are|was|were)|last|latest|newest)\b.*\b(reports?|results?|blood test)\b|\b(which|what|kaun\w*) (of )?my (values|results)\b|\bwhat (is|are|was|were) (my|(my )?\w+['’]?s)\b.*\b(results?|reports?)\b|\breport analy[sz]ed\b|\breport (me|mein|men) kya\b|\breport (\w+ )?(samjha|padh|dikha|kais[aei])\w*/i;

const isPressureTest = /^blood pressure$/i;
const isPressure = /\b(bp|blood pressure)\b/i;
const isSugar = /\b(sugar|glucose)\b/i;
const ASKS =
  /\b(what|whats|how|why|kyu\w*|show|tell|was|is|know|kitn[aei]|kya|last(?! (month|week|year|night|few|\d))|latest|newest|bata\w*|dikha\w*|kais[aei]|should)\b|\?\s*$/i;
const isState =
  /^(?!.*\b(pain\w*|hurts?|dard|jalan|swell\w*|sujan)\b).*\b(ok|okay|fine|healthy|alright|all right|theek|thik|sahi|kharab|weak|damaged|function\w*|normal|condition|reports?|tests?|kais[aei]|kitn[aei]|worr\w*)\b/i;
/** "Is papa's kidney all right?" is told by its values. */
const ORGANS: readonly [said: RegExp, name: string, values: RegExp][] = [
  [/\b(kidneys?|gurd[ae])\b/i, "kidney values", /creatinine|egfr|^urea/i],
  [/\b(liver|jigar)\b/i, "liver values", /sgpt|sgot|bilirubin/i],
  [/\bthyroid\b/i, "thyroid values", /tsh/i],
];
/** "When was papa last tested?" */
const isLastTest =
  /\b(when|kab)\b.*\b(last|pichh?l[aei]|a+khri)\b.*\b(test\w*|reports?|check\w*|ja+n?ch)\b|\blast\b.*\b(test\w*|reports?|check ?up|ja+n?ch)\b.*\b(when|kab)\b/i;

/** What else is asked about a value than how it was. */
const OTHERWISE =
  /\b(how (to|do|can|should|often)|kaise|reduce|lower|increase|raise|improve|bring|badhan\w*|badhay\w*|ghatan\w*|kam kar\w*|eat|foods?|diet|drink|kh(ana|ane|aye|au|aun|ao|il\w*)|medicines?|tablets?|goli\w*|dawa\w*|take|taking|len[ai]|book|get|need an?|have to|test kar\w*|cost|price|charges?|kharcha?|kitn[aei] (ka|ke|ki|me|mein)|rup\w+|paisa|symptoms?|means?|normal (range|value)|hona chahiye|should be|risk|check|safe|good for|with (high|low)|years?|old)\b/i;

/** Numbers that belong to a name, as in B12, say no value. */
const hasNumber = (text: string) => /\d/.test(text.replace(/\b(hba1c|(b|d|t|ft|ca) ?\d{1,3})\b/gi, ""));

/** "What was my haemoglobin?", "papa ka potassium kitna hai" */
function aboutStored(text: string, listener: Listener): Answer | undefined {
  const tests = listener.tests();
  // What a doctor noted on a prescription is no report: it must not stand for the potassium of the day before.
  const measured = tests.filter(({ name }) => !isPressureTest.test(name));
  const reported = [measured.filter(({ isSeen }) => !isSeen), measured].find(({ length }) => length) ?? tests;
  const newest = reported
    .map(({ on = "" }) => on)
    .sort()
    .at(-1);
  const [, organ, values] = (isState.test(text) && ORGANS.find(([said]) => said.test(text))) || [];
  if (!organ && (isReport.test(text) || isLastTest.test(text)))
    return explainStored(
      reported.filter(({ on = "" }) => on === newest),
      text,
      listener,
    );
  // "Can mom stop amlodipine if her bp is normal?" asks about the tablet.
  const isOfTablet = findMedicines(text).some(({ class: kind }) => kind !== "vitamin" && kind !== "mineral");
  if (isOfTablet || hasNumber(text) || asksFood(text) || OTHERWISE.test(text) || !ASKS.test(text))
    return undefined;
  if (!listener.whom.name && !isOwn.test(text)) return undefined;
  const named = valuesNamed(text);
  const [name] = [
    isPressure.test(text) ? "blood pressure" : [],
    isSugar.test(text) ? "sugar" : [],
    named.map((value) => value.name.replace(/ \(.*/, "")),
    organ ?? [],
  ].flat();
  if (!name) return undefined;
  const found = tests.filter(
    (test) =>
      (isPressure.test(text) && isPressureTest.test(test.name)) ||
      (isSugar.test(text) && /sugar|HbA1c/i.test(test.name)) ||
      named.some((value) => value.name === test.name) ||
      (!named.length && values?.test(test.name)),
  );
  // A value that may be grave was read unsurely, and stands nowhere else yet.
  const open = listener.health()?.verdict.open.filter((question) => question.includes(name)) ?? [];
  if (open.length) return { text: open.join("\n\n"), urgency: "urgent", topic: "reports", ways: [RECORDS] };
  return (
    explainStored(found, text, listener) ?? {
      text: `No paper or log shows ${whose(listener.whom)} ${name} yet. Write the value here, or add the paper to the records.`,
      urgency: "normal",
      topic: "reports",
      ways: [RECORDS],
    }
  );
}

function explainStored(tests: readonly TestValue[], text: string, listener: Listener): Answer | undefined {
  const [first] = tests;
  if (!first) return undefined;
  const { known, whom } = listener;
  if (isPressureTest.test(first.name)) {
    const need = known().issues.find(({ issue }) => issue.startsWith("Blood pressure:"));
    return {
      text: [`${capital(whose(whom))} newest one, of ${dayText(first.on)}: ${first.value}.`, need?.action]
        .filter(Boolean)
        .join(" "),
      urgency: need?.critical ? "urgent" : "normal",
      topic: "reports",
      ways: [TRACKER],
    };
  }
  const results = tests.map(({ name, value }) => `${name}: ${value}`).join("\n");
  const on = first.on ? `, of ${dayText(first.on)}` : "";
  return explain(results, text, listener, `${capital(whose(whom))} newest results${on}:`);
}

/** "What is my mother allergic to?" */
function aboutAllergies(text: string, { whom, allergies }: Listener): Answer | undefined {
  const asks =
    /\b(what|which|kaun\w*|kis|kya|list|any|have|has|koi)\b.*\ballerg\w+\b|\ballerg\w+ (kya|kis)\b/i;
  if (!asks.test(text) || findMedicines(text).length || !(whom.name || isOwn.test(text))) return undefined;
  // "What helps against my allergy?" wants advice.
  if (/\b(help\w*|tablets?|medicines?|da[vw]a\w*|do|kar\w*|cream|causes?)\b/i.test(text)) return undefined;
  const known = allergies();
  return {
    text: known.length
      ? `${capital(whose(whom))} profile names: ${known.join(", ")}.`
      : `No profile names an allergy of ${whom.name ?? "yours"}.`,
    urgency: "normal",
    topic: "medicines",
  };
}

/** "Am I diabetic?", "do I have thyroid?" */
export const withIllness = (text: string) =>
  text
    .replace(/\bdiabetic\b/gi, "diabetes")
    .replace(/\bthyroid\b/gi, "hypothyroid")
    .replace(/\banemic\b/gi, "anaemia");

/** What tells of an illness that no paper names yet */
const SHOWN_BY: readonly (readonly [illness: RegExp, value: string])[] = [
  [/diabetes/i, "sugar"],
  [/thyroid/i, "tsh"],
  [/an(?:a)?emia/i, "haemoglobin"],
  [/kidney/i, "creatinine"],
  [/cholesterol/i, "cholesterol"],
  [/high blood pressure/i, "bp"],
];

const HAS = new Set(
  "is are does do have has having got am i my our me mujhe kya ko hai hain ki ka a an the any patient problem disease bimari or not ya nahi".split(
    " ",
  ),
);

/** "Is my mom diabetic?", "kya papa ko thyroid hai", and nothing else. */
function aboutDiagnosis(text: string, listener: Listener): Answer | undefined {
  const { whom, conditions, health } = listener;
  const [asked] = findConditions(withIllness(text));
  if (!asked || !whom.id || !/^\W*(is|does|do|am|has|have)\b|\bkya\b|\?\s*$/i.test(text)) return undefined;
  const names = new Set(plainly(`diabetic anemic ${asked.name} ${asked.also}`).split(" "));
  if (!withoutWhom(text, whom).every((word) => HAS.has(word) || names.has(word))) return undefined;
  const name = asked.name.toLowerCase();
  const told = health()?.known.issues.filter(({ issue }) => findConditions(issue).includes(asked)) ?? [];
  if (told.length && told.every(({ issue }) => unsure.test(issue)))
    return {
      text: `That is not sure yet. ${capital(whose(whom))} records say: ${told[0]!.issue}. ${told[0]!.action ?? ""}`.trim(),
      urgency: "attention",
      ways: [RECORDS],
    };
  const isNamed = told.length > 0 || conditions().includes(asked);
  const [, value] = SHOWN_BY.find(([illness]) => illness.test(asked.name)) ?? [];
  const measured = isNamed || !value ? undefined : aboutStored(`what is my ${value}`, listener);
  if (measured)
    return {
      ...measured,
      text: `${capital(whose(whom))} records do not name it: ${name}.\n\n${measured.text}`,
    };
  return {
    text: isNamed
      ? `Yes, ${whose(whom)} records speak of it: ${name}.`
      : `${capital(whose(whom))} records say nothing of it (${name}). A doctor can test for it.`,
    urgency: "normal",
    ways: [RECORDS],
  };
}

const isIllnesses =
  /\b(what|which|kaun\w*|kya)\b.*\b(illness\w*|diseases?|conditions?|diagnos\w*|bima+ri\w*)\b/i;

/** "What illnesses does my father have?" */
function aboutDiagnoses(text: string, { whom, conditions }: Listener): Answer | undefined {
  if (!isIllnesses.test(text) || !whom.id || !(whom.name || isOwn.test(text))) return undefined;
  const names = conditions().flatMap((one) => (CONDITIONS.includes(one) ? one.name : []));
  return {
    text: names.length
      ? `${capital(whose(whom))} records speak of:\n${listed(names)}`
      : `${capital(whose(whom))} records name no illness.`,
    urgency: "normal",
    ways: [RECORDS],
  };
}

/** "Mera blood group kya hai?" */
function aboutBloodGroup(text: string, { whom, bloodGroup }: Listener): Answer | undefined {
  if (!/\bblood group\b/i.test(text) || OTHERWISE.test(text) || !(whom.name || isOwn.test(text)))
    return undefined;
  const group = bloodGroup();
  return {
    text: group
      ? `${capital(whose(whom))} blood group is ${group}, as the profile says. A hospital tests it again before it gives blood.`
      : `No profile names ${whose(whom)} blood group. A cheap blood test tells it.`,
    urgency: "normal",
    topic: "reports",
  };
}

/** "Mummy ko kaunse test karwane chahiye", "when is my next check-up?" */
const isDue =
  /\b(which|what|kaun\w*|kya|when|kab|next|agl[ai]|due)\b.*\b(tests?|check ?ups?|ja+n?ch|screenings?)\b/i;
/** A test that is named, or was done, is asked about for itself. */
const isOneTest = /\b(report|result|show\w*|mean\w*|before|pehle|cost|price|for|fast\w*|covid|pregnan\w*)\b/i;

function aboutChecks(text: string, { whom, known }: Listener): Answer | undefined {
  if (!isDue.test(text) || isOneTest.test(text) || valuesNamed(text).length) return undefined;
  if (!whom.name && !isOwn.test(text)) return undefined;
  if (!whom.id) return undefined;
  const due = checksOf(known()).filter(({ status }) => status !== "completed");
  return {
    text: due.length
      ? `Due for ${whom.name ?? "you"}, as far as the records show:\n${listed(due.slice(0, 5).map(({ item }) => item))}`
      : `Nothing that I know of is due for ${whom.name ?? "you"}.`,
    urgency: "normal",
    topic: "reports",
    ways: [RECORDS],
  };
}

const isWeight =
  /\b(bmi|over ?weight|under ?weight|ideal weight)\b|\b(how much|what|kitna)\b.*\b(should|hona)\b.*\bweigh\w*|\b(weight|[vw]a[jz]an) (\w+ )?kitna hona|\bmy weight\b.*\b(ok|okay|normal|fine|healthy)\b/i;

/** "Am I overweight?", "how much should I weigh?" */
function aboutWeight(text: string, { whom, health }: Listener): Answer | undefined {
  if (!isWeight.test(text) || !(whom.name || isOwn.test(text))) return undefined;
  const { known, person } = health() ?? {};
  const { height, weight } = person?.answers ?? {};
  // Children grow by other tables, and with a pregnancy the weight says nothing.
  if (!known || known.age < 18 || known.has("pregnant") || !height || !weight) return undefined;
  const metres = height / 100;
  const index = weight / metres ** 2;
  const [, least, most] = healthyWeight[0];
  const level =
    index < least ? "low" : index < most ? "healthy" : index < most + 5 ? "a little high" : "high";
  const [from, to] = [least, most].map((limit) => Math.round(limit * metres ** 2));
  return {
    text: `${capital(whose(whom))} BMI is ${index.toFixed(1)}, which is ${level}. At ${height} cm, ${from} to ${to} kg are healthy.`,
    urgency: "normal",
    topic: "food",
  };
}

/** "For how many months do I take iron?" is another question. */
const isWeek =
  /\bhow many (weeks|months) ((along|far|gone) )?(pregnan\w*|(am i|i am)( now| along| gone| pregnan\w*)?\W*$)|\bkitn[ae] (haft\w*|mahin\w*) (k[aei] )?(pregnan\w*|garbh\w*|(hu\w*|hoo?n|hai|chal rah\w*|ho ga\w*)( hai| hain)?\W*$)/i;

/** "How many weeks pregnant am I?", "meri due date kya hai" */
function aboutPregnancy(text: string, { whom, pregnancy }: Listener): Answer | undefined {
  if (whom.name || !(/\b(due|delivery) date\b|\bdelivery kab\b/i.test(text) || isWeek.test(text)))
    return undefined;
  const { week, due } = pregnancy() ?? {};
  return week && due
    ? {
        text: `You are in week ${week}. Your baby is due on ${dayText(due)}.`,
        urgency: "normal",
        topic: "dueDate",
      }
    : undefined;
}

/** What stands in the records of whoever is asked about: their values, their medicines, their score, and how they are. */
export function aboutRecords(text: string, listener: Listener): Answer | undefined {
  const among = listener.whom.among?.map(({ name = "" }) => name);
  const answer = fromRecords(text, listener);
  return answer && among
    ? { text: `Whom do you mean: ${among.join(" or ")}?`, urgency: "normal", replies: among }
    : answer;
}

const fromRecords = (text: string, listener: Listener): Answer | undefined =>
  aboutHealthOf(text, listener) ??
  aboutTaken(text, listener) ??
  aboutBloodGroup(text, listener) ??
  aboutAllergies(text, listener) ??
  aboutPregnancy(text, listener) ??
  aboutWeight(text, listener) ??
  aboutChecks(text, listener) ??
  aboutDiagnosis(text, listener) ??
  aboutDiagnoses(text, listener) ??
  aboutStored(text, listener);
