import { dayText } from "@/domain/date";
import { fullNameOf } from "@/domain/profile";
import { listed } from "@/domain/symptoms/topics";
import { isAboutOthers } from "../answers/answer";
import { openComplaint, SAVE } from "../answers/complaints";
import { reportInWords } from "../answers/reports";
import { dayInIndia } from "../clock";
import { immediateOf } from "../health/analysis";
import { dayOfRecord } from "../health/facts";
import { verdictOf } from "../health/verdict";
import { scanIn } from "../knowledge/papers/reports";
import { isSameName } from "../people/names";
import { homeOf, hospitalsNear, shownKm } from "../places/localities";
import { type Action, MY_BOOKINGS, type Tools } from "./action";

const HEALTH = { icon: "📊", label: "See What It Rests On", route: "/main/health-command-center" };
const QUESTIONNAIRE = { icon: "📋", label: "Answer the Questions", route: "/main/health-questionnaire" };
const RECORDS = { icon: "📁", label: "My Records", route: "/main/health-records" };
const MEDICINES = { icon: "💊", label: "My Medicines", route: "/main/medications" };
const TRACKER = { icon: "📈", label: "Daily Tracker", route: "/main/daily-tracker" };
const HOSPITALS = { icon: "🏥", label: "Find a Hospital", route: "/main/find-hospitals" };

/** All that is still to come, the earliest first. */
function comingUp({ bookings, people, user }: Tools) {
  const own = fullNameOf(people.profile(user._id));
  return bookings.comingUp(user._id).map(({ what, whom, day, time }) => {
    const forWhom = whom && !isSameName(whom, own) ? ` for ${whom}` : "";
    return [what + forWhom, dayText(day), time].filter(Boolean).join(", ");
  });
}

const isMine =
  /\b(when|what time|kab|show|do i have)\b.*\b((my|mer[aei]) (\w+ ){0,3}|(an?|any) (next )?)(appointments?|bookings?|visits?)\b|\b(when|what time) (does|do|will|is|are) (the|my) (nurse|paramedic|physio\w*|doctor|lab\w*|technician)\b.*\b(com(e|ing)|arriv\w+|here)\b|\bwhen (is|are) my (\w+ ){0,3}(surgery|operation|retreat|sessions?|consultation|vaccination|(blood|lab) tests?)\b|\bwhat (is|have i|do i have) booked\b|\bwhat did i book\b|\bmer[aei] (\w+ )?(ap+o\w+|booking|visit)\b.*\bkab\b/i;
/** "Do I have to fast before my lab visit?" */
const isPreparation = /\b(before|after|fast(ing)?|prepare)\b/i;
const isChange = /\b(cancel|change|move|reschedul\w*|postpone)\b.*\b(appointment|booking|visit|test)\b/i;

/** "When is my appointment?" */
export const tellBookings: Action = (text, tools) => {
  const changes = isChange.test(text);
  if (!changes && (!isMine.test(text) || isPreparation.test(text))) return undefined;
  const next = comingUp(tools);
  return {
    text: next.length
      ? `You have booked:\n${listed(next)}${changes ? "\n\nCare at home you can change in its list. For the others, call the hospital or the laboratory." : ""}`
      : "You have no open booking.",
    urgency: "normal",
    topic: "doctor",
    replies: next.length ? undefined : ["Find a doctor", "Book a blood test"],
    ways: [MY_BOOKINGS],
  };
};

const isMyMedicines =
  /\b(what|which|list|show|tell)\b.*\b(my (medic\w+|tablets)|(medicines|tablets) (do i take|(am i|i am|i'm) (on|taking)))( now| daily| every day| at the moment)?\W*$/i;

/** "Which medicines do I take?" */
export const tellMedicines: Action = (text, { medicines, user }) => {
  if (!isMyMedicines.test(text)) return undefined;
  const taken = medicines.named(user._id);
  return {
    text: taken.length ? `You take:\n${listed(taken)}` : "Your list of medicines is still empty.",
    urgency: "normal",
    topic: "medicines",
    replies: taken.length > 1 ? ["Check my medication interactions"] : undefined,
    ways: [MEDICINES],
  };
};

/** "What is my health score?" The one that all pages show. */
export const tellScore: Action = (text, { health, user }) => {
  if (!/\b(my|mera) (zidezu|health|risk) score\b/i.test(text)) return undefined;
  const own = health.own(user._id);
  const score = own.summary?.overallHealthScore;
  if (!score)
    return {
      text: "We know too little of you for a score. The health questionnaire is a good start.",
      urgency: "normal",
      ways: [QUESTIONNAIRE],
    };
  const immediate = immediateOf(own);
  return {
    text: [score.interpretation, ...immediate.map(({ issue, action }) => `${issue}: ${action}`)].join("\n\n"),
    urgency: immediate.length ? "urgent" : "normal",
    ways: [HEALTH],
    cards: [
      {
        type: "risk_score_updated",
        data: {
          success: true,
          risk_score: score.score,
          risk_level: verdictOf(own.records, own.known, own.person).label,
          risk_color: score.score < 70 ? "#C62828" : undefined,
          active_symptoms: [],
        },
      },
    ],
  };
};

/** Puts a complaint, with what was answered to the questions about it, among the person's records. */
export const saveComplaint: Action = (text, { before, clock, healthRecords, user }) => {
  if (text !== SAVE) return undefined;
  const complaint = openComplaint(before.map(({ said }) => said));
  if (!complaint) return undefined;
  const { topic, said, since } = complaint;
  const day = dayInIndia(clock.now());
  const summary = `${topic.name}. In the patient's words: ${[said, ...since].join(". ")}.`;
  healthRecords.add(user._id, {
    ...healthRecords.holder(user._id),
    documentName: `What I told Dr. Zivanta, ${dayText(day)}`,
    documentType: "other",
    day,
    aiAnalysis: { summary, documentTypeName: "Own notes" },
  });
  return {
    text: "It stands in your records now. Show it to your doctor.",
    urgency: "normal",
    ways: [RECORDS],
    cards: [{ type: "health_record_updated", data: { success: true, summary } }],
  };
};

const isMyPressure =
  /^\W*(what('?s| was| is)|how (high|low) (was|is)|show( me)?|tell me) my ((last|latest|newest) )?(bp|blood pressure)( reading| today)?\W*$/i;

/** "What was my last blood pressure?" Laboratory values are explained elsewhere. */
export const tellPressure: Action = (text, { facts, user }) => {
  if (!isMyPressure.test(text)) return undefined;
  const [newest] = (facts.of(user._id, "self").tests ?? [])
    .filter(({ name, on }) => on && /^blood pressure$/i.test(name))
    .sort((a, b) => b.on!.localeCompare(a.on!));
  if (!newest) return undefined;
  const found = facts.known(user._id, "self").issues.find(({ issue }) => issue.startsWith("Blood pressure:"));
  return {
    text: [`Your newest one, of ${dayText(newest.on)}: ${newest.value}.`, found?.action]
      .filter(Boolean)
      .join(" "),
    urgency: found?.critical ? "urgent" : "normal",
    topic: "reports",
    ways: [TRACKER],
  };
};

/** "What did my ECG show?" Laboratory values are explained elsewhere. */
export const tellScan: Action = (text, { healthRecords, user }) => {
  const scan = /\bmy (last |latest |newest )?/i.test(text) && !isAboutOthers(text) ? scanIn(text) : undefined;
  if (!scan || /\b(book|need|get|have to|should|cost|price)\b/i.test(text)) return undefined;
  const [newest] = healthRecords
    .about(user._id, "self")
    .filter(({ aiAnalysis }) => aiAnalysis?.documentTypeName === scan)
    .sort((a, b) => dayOfRecord(b).localeCompare(dayOfRecord(a)));
  if (!newest) return undefined;
  const { summary, recommendations = [], flaggedValues } = newest.aiAnalysis!;
  return {
    text: `Your newest one is of ${dayText(dayOfRecord(newest))}. ${summary}\n\n${listed(recommendations)}`,
    urgency: flaggedValues ? "urgent" : "normal",
    topic: "reports",
    ways: [RECORDS],
  };
};

/** The analysis of a report hands over its summary, which may be that of a former report, a relative's or an example. */
export const explainReport: Action = (text, { labReports, user }) => {
  const [, summary] =
    /^I just got my lab report analyzed\. Here's the summary: (.+)\. Can you/s.exec(text) ?? [];
  const report =
    summary && labReports.of(user._id).find(({ data }) => data.analysis.summary.startsWith(summary));
  return report
    ? reportInWords(report.data.analysis, `${report.data.name}, ${dayText(dayInIndia(report.at))}:`)
    : undefined;
};

/** "Help me find a hospital nearby" */
export const tellHospitals: Action = (text, { people, user }) => {
  if (
    !/\b(find|near\w*|where|closest|which|kahan|paas)\b.*\b(hospitals?|aspatal)\b|\bhospitals? (near|paas)/i.test(
      text,
    )
  )
    return undefined;
  const home = homeOf(people.profile(user._id));
  const near = home ? hospitalsNear(home, 25).slice(0, 3) : [];
  return {
    text: [
      "Minutes count? Do not search: call 112 or press SOS.",
      near.length &&
        `The nearest to ${home!.name}:\n${near.map(({ name, phone, distanceKm }) => `• ${name}, ${shownKm(distanceKm)} km, ${phone}`).join("\n")}`,
      "The list shows all around you.",
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: "normal",
    topic: "hospital",
    ways: [HOSPITALS],
  };
};
