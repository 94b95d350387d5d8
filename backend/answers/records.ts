import { dayText } from "@/domain/date";
import { dangersOf, listed, TOPICS } from "@/domain/symptoms/topics";
import { capital } from "@/domain/text";
import { immediateOf } from "../health/analysis";
import { TOO_LITTLE } from "../health/verdict";
import { needsOf } from "../knowledge/person/assess";
import type { TestValue } from "../knowledge/person/signs";
import type { Answer, Listener } from "./answer";
import { explain, valuesNamed } from "./reports";
import { type Whom, whose, withoutWhom } from "./whom";

const RECORDS = { icon: "📁", label: "My Records", route: "/main/health-records" };
const MEDICINES = { icon: "💊", label: "My Medicines", route: "/main/medications" };
const TRACKER = { icon: "📈", label: "Daily Tracker", route: "/main/daily-tracker" };
const HEALTH = { icon: "📊", label: "See What It Rests On", route: "/main/health-command-center" };
const QUESTIONNAIRE = { icon: "📋", label: "Answer the Questions", route: "/main/health-questionnaire" };

const isOwn = /\b(my|mer[aei]|mujhe|i|we|our|hamar[aei])\b/i;

/** "How is my mother?", "papa kaise hain", "how am I doing?": these words and no other. */
const HOW = /^(hows?|kais[aei]|haal)$/;
const IS = new Set(
  "hi hello so and aur is are am i my mera meri mere our doing feeling health sehat tabiyat kya hai hain h ki ka ke today now the overall aaj abhi".split(
    " ",
  ),
);
function asksHow(text: string, { whom }: Listener) {
  const words = withoutWhom(text, whom);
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
    "^(what|which)( medicines?| tablets?)? (does|is) (\\w+ ){1,2}(take|taking)\\b(?! for)",
    "\\b(kaun\\w*|kya|kitni)\\b.*\\b(dawa\\w*|goli\\w*|medicines?)\\b.*\\b(let[aei]|le rah[aei])\\b",
  ].join("|"),
  "i",
);

/** "My father's medicines", and nothing else. */
const LIST = new Set(
  "show me tell the list all my our mere meri ki ka ke what which are batao dikhao".split(" "),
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
  /\b(explain|show|understand|mean|what does|how (is|are|was|were)|last|latest|newest)\b.*\b(reports?|results?|blood test)\b|\breport analy[sz]ed\b|\breport (\w+ )?(samjha|padh|dikha)\w*/i;

const isPressure = /\b(bp|blood pressure)\b/i;
const isSugar = /\b(sugar|glucose)\b/i;
const ASKS =
  /\b(what|whats|how|why|kyu\w*|show|tell|was|is|know|kitn[aei]|kya|last|latest|newest|bata\w*|dikha\w*)\b|\?\s*$/i;
/** What else is asked about a value than how it was. */
const OTHERWISE =
  /\b(how (to|do|can|should|often)|kaise|reduce|lower|increase|raise|improve|bring|badh\w*|ghat\w*|kam|eat|foods?|diet|drink|kh(a|il)\w*|medicines?|tablets?|goli\w*|dawa\w*|book|get|need an?|have to|test kar\w*|cost|price|charges?|kharcha|rup\w+|paisa|symptoms?|means?|normal (range|value)|risk|check|safe|good for|years?|old)\b/i;

/** Numbers that belong to a name, as in B12, say no value. */
const hasNumber = (text: string) => /(?<![a-z\d] ?)\d/i.test(text);

/** "What was my haemoglobin?", "papa ka potassium kitna hai" */
function aboutStored(text: string, listener: Listener): Answer | undefined {
  const tests = listener.tests();
  const newest = tests
    .map(({ on = "" }) => on)
    .sort()
    .at(-1);
  if (isReport.test(text))
    return explainStored(
      tests.filter(({ on = "" }) => on === newest),
      text,
      listener,
    );
  if (hasNumber(text) || OTHERWISE.test(text) || !ASKS.test(text)) return undefined;
  if (!listener.whom.name && !isOwn.test(text)) return undefined;
  const named = valuesNamed(text);
  const [name] = [
    isPressure.test(text) ? "blood pressure" : [],
    isSugar.test(text) ? "sugar" : [],
    named.map((value) => value.name.replace(/ \(.*/, "")),
  ].flat();
  if (!name) return undefined;
  const found = tests.filter(
    (test) =>
      (isPressure.test(text) && /^blood pressure$/i.test(test.name)) ||
      (isSugar.test(text) && /sugar|HbA1c/i.test(test.name)) ||
      named.some((value) => value.name === test.name),
  );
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
  if (/^blood pressure$/i.test(first.name)) {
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

/** What stands in the records of whoever is asked about: their values, their medicines, their score, and how they are. */
export const aboutRecords = (text: string, listener: Listener): Answer | undefined =>
  aboutHealthOf(text, listener) ??
  aboutTaken(text, listener) ??
  aboutBloodGroup(text, listener) ??
  aboutStored(text, listener);
