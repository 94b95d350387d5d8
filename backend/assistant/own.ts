/*
 * Answers from what the person's account already holds: open bookings, the complaint being talked
 * about, papers and laboratory reports, and the hospitals near home. Each action checks the text
 * first and returns undefined if it is not meant, so that act goes on to the next. saveComplaint
 * alone writes something, a new health record; the others only read. tellPaper chooses by the kind
 * of paper and by whom the message is about, while explainReport recognises a report by the words
 * of its summary.
 */
import { dayText } from "@/domain/date";
import { fullNameOf } from "@/domain/profile";
import { extractRecommendedTests } from "@/domain/recommendedTests";
import { listed } from "@/domain/symptoms/topics";
import { capital } from "@/domain/text";
import { openComplaint, SAVE } from "../answers/complaints";
import { DISCHARGE_PAPER, reportInWords } from "../answers/reports";
import { whose } from "../answers/whom";
import { dayInIndia } from "../clock";
import { dayOfRecord } from "../health/facts";
import { scanIn } from "../knowledge/papers/reports";
import { isSameName } from "../people/names";
import { homeOf, hospitalsNear, shownKm } from "../places/localities";
import { type Action, MY_BOOKINGS, type Tools } from "./action";

const RECORDS = { icon: "📁", label: "My Records", route: "/main/health-records" };
const HOSPITALS = { icon: "🏥", label: "Find a Hospital", route: "/main/find-hospitals" };

/** All that is still to come, the earliest first. */
function comingUp({ bookings, people, user }: Tools) {
  // The holder's own bookings carry no name, and those for others do: "Blood test for Ramesh",
  // then day and time. A missing time leaves no stray comma. The order is that of
  // bookings.comingUp; nothing is sorted here.
  const own = fullNameOf(people.profile(user._id));
  return bookings.comingUp(user._id).map(({ what, whom, day, time }) => {
    const forWhom = whom && !isSameName(whom, own) ? ` for ${whom}` : "";
    return [what + forWhom, dayText(day), time].filter(Boolean).join(", ");
  });
}

/**
 * Covers questions for one's own appointment, for when a nurse, doctor or technician comes, for
 * when a surgery or test is, and for what is booked. The last form is Hindi, with "kab" at the
 * end.
 */
const isMine =
  /\b(when|where|what time|kab|show|do i have)\b.*\b((my|mer[aei]) ([\w'’]+ ){0,3}|(an?|any) (next )?)(appointments?|bookings?|visits?)\b|\b(when|what time) (does|do|will|is|are) (the|my) (nurse|paramedic|physio\w*|doctor|lab\w*|technician)\b.*\b(com(e|ing)|arriv\w+|here)\b|\bwhen (is|are) my (\w+ ){0,3}(surgery|operation|retreat|sessions?|consultation|vaccination|(blood|lab) tests?)\b|\bwhat (is|have i|do i have) booked\b|\bwhat did i book\b|\b(mer[aei]|agl[ai]) (\w+ )?(ap+o\w+|booking|visit)\b.*\bkab\b/i;
/** "Do I have to fast before my lab visit?" */
const isPreparation = /\b(before|after|fast(ing)?|prepare)\b/i;
/**
 * The verb has to stand before the booking: "cancel my appointment".
 */
const isChange = /\b(cancel|change|move|reschedul\w*|postpone)\b.*\b(appointment|booking|visit|test)\b/i;

/** "When is my appointment?" */
export const tellBookings: Action = (text, tools) => {
  const changes = isChange.test(text);
  if (!changes && (!isMine.test(text) || isPreparation.test(text))) return undefined;
  const next = comingUp(tools);
  // Nothing is cancelled or moved here; a wish to change gets the list and where to turn. The
  // suggestions come only when nothing is booked.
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

/** Puts a complaint, with what was answered to the questions about it, among the person's records. */
export const saveComplaint: Action = (text, { before, clock, healthRecords, user }) => {
  // The text has to be exactly this one, because it leads to a new record and not merely to an
  // answer.
  if (text !== SAVE) return undefined;
  const complaint = openComplaint(before.map(({ said }) => said));
  if (!complaint) return undefined;
  const { topic, said, since } = complaint;
  const day = dayInIndia(clock.now());
  // First the complaint as it was told, then what was answered later: "my head hurts" and "for two
  // days" become "In the patient's words: my head hurts. for two days."
  const summary = `${topic.name}. In the patient's words: ${[said, ...since].join(". ")}.`;
  // The holder's fields come first, so the ones named here win over any of the same name. "Own
  // notes" is neither of the two names in PAPERS, so tellPaper does not take this for a
  // prescription or a discharge summary.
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

/** Papers of which people ask by their kind, and none is a scan. */
const PAPERS: readonly [said: RegExp, name: string][] = [
  [DISCHARGE_PAPER, "Discharge Summary"],
  // "What tests did the doctor ask for?", "why did the doctor stop Amaryl?"
  [
    /\bprescription\b|\bdid\b.*\b(?:doctor|dr)\b.*\b(?:say|tell|advise|write|stop|avoid|ask me to)\b|\btests? did\b.*\b(?:doctor|dr)\b/i,
    "Prescription",
  ],
];
const asksWhat = /\b(what|why|explain|show|tell|read|says?|kya|batao?|samjha\w*)\b/i;
/**
 * A scan is recognised without a question word, but the papers need one. "Why did the doctor stop
 * Amaryl?" has "why" and fits the second pattern, so it means the prescription.
 */
const paperIn = (text: string) =>
  scanIn(text) ?? (asksWhat.test(text) ? PAPERS.find(([said]) => said.test(text))?.[1] : undefined);

/** "What did my ECG show?", "what does my prescription say?" Laboratory values are explained elsewhere. */
export const tellPaper: Action = (text, { healthRecords, patient: { whom }, user }) => {
  // "Is the X-ray safe?" asks for no paper.
  const isOwn = !!whom.name || /\bmy\b|\bdid\b|\bthe\b.*\b(?:shows?|says?)\b/i.test(text);
  const kind = isOwn ? paperIn(text) : undefined;
  // Without an id there are no records to look in. Words of booking or price leave the message to
  // later actions: "What does my ECG cost?" is for listLabs.
  if (!kind || !whom.id || /\b(book|need|get|have to|should|cost|price)\b/i.test(text)) return undefined;
  // Many a scan names its patient where nobody finds it.
  const nameless = healthRecords.about(user._id, "unidentified").filter((record) => !record.patientName);
  // Papers without a name are added only when the person asks about themselves, never for a
  // relative. Comparing days as text puts the newest first as long as they are written with the
  // year in front. On the same day, a record filed under the person stays ahead of a nameless one.
  const [newest] = [...healthRecords.about(user._id, whom.id), ...(whom.name ? [] : nameless)]
    .filter(({ aiAnalysis }) => aiAnalysis?.documentTypeName === kind)
    .sort((a, b) => dayOfRecord(b).localeCompare(dayOfRecord(a)));
  // Only a question for the discharge summary is told that there is none; other questions go on to
  // be answered in general.
  if (!newest)
    return DISCHARGE_PAPER.test(text)
      ? {
          text: `${capital(whose(whom))} records have no discharge summary yet. Add it there, and I tell you what it says.`,
          urgency: "normal",
          topic: "reports",
          ways: [RECORDS],
        }
      : undefined;
  // The filter above let through only records whose analysis names this kind, so the analysis is
  // there. Its lists may be missing and then count as empty.
  const { summary, medications = [], recommendations = [], flaggedValues } = newest.aiAnalysis!;
  const { recommendedLabTests } = newest.aiAnalysis!;
  const tests = extractRecommendedTests({ recommendedLabTests }).map(({ name }) => name);
  const day = dayText(dayOfRecord(newest));
  // "Metformin", "500 mg" and "twice daily" become "Metformin 500 mg: twice daily"; without a
  // frequency the colon goes too.
  const taken = medications.map(({ name, dosage, frequency }) =>
    [[name, dosage].filter(Boolean).join(" "), frequency].filter(Boolean).join(": "),
  );
  // An empty list turns its part into 0, which the filter drops, so no heading stands without
  // content. A nameless paper is announced as such, because it may belong to somebody else.
  return {
    text: [
      `${nameless.includes(newest) ? `The newest one, of ${day}, names no patient.` : `${capital(whose(whom))} newest one is of ${day}.`} ${summary}`,
      // Below what the paper tells to stop, a bare list would go on with it.
      taken.length && `To take:\n${listed(taken)}`,
      tests.length && `Tests: ${tests.join(", ")}`,
      recommendations.length && `Advice:\n${listed(recommendations)}`,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: flaggedValues ? "urgent" : "normal",
    topic: "reports",
    ways: [RECORDS],
  };
};

/** The analysis of a report hands over its summary, which may be that of a former report, a relative's or an example. */
export const explainReport: Action = (text, { labReports, user }) => {
  // The summary may run over several lines, and its last full stop is left out: "Your iron is low.
  // Can you" gives "Your iron is low". That is why the stored summary only has to start with it.
  const [, summary] =
    /^I just got my lab report analyzed\. Here's the summary: (.+)\. Can you/s.exec(text) ?? [];
  const report =
    summary && labReports.of(user._id).find(({ data }) => data.analysis.summary.startsWith(summary));
  // The explanation comes from the stored analysis and not from the message. With no matching
  // report among the person's own, the text goes on to the next action.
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
  // Without a home in the profile nothing is listed, unlike for doctors and laboratories, where a
  // fallback place stands in. Otherwise it is at most three within 25 km.
  const near = home ? hospitalsNear(home, 25).slice(0, 3) : [];
  // The emergency line comes first, whether or not hospitals are found. home is certain where it
  // is read, since `near` has entries only with a home.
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
