import { dayText } from "@/domain/date";
import { listed } from "@/domain/symptoms/topics";
import { openComplaint, SAVE } from "../answers/complaints";
import { inWords } from "../answers/reports";
import type { BookingOf } from "../bookings";
import { dayInIndia } from "../clock";
import { doctorVisits } from "../endpoints/appointments";
import { labVisits } from "../endpoints/labBookings";
import { homeOf, hospitalsNear, shownKm } from "../places";
import { type Action, MY_BOOKINGS } from "./action";

const PROFILE = { icon: "📊", label: "See What Raises It", route: "/main/profile" };
const RECORDS = { icon: "📁", label: "My Records", route: "/main/health-records" };
const HOSPITALS = { icon: "🏥", label: "Find a Hospital", route: "/main/find-hospitals" };

const isOpen = ({ status }: { status: string }) => status === "pending" || status === "confirmed";

const isMine =
  /\b(when|what time|kab|show|do i have)\b.*\b(my|an?|mer[aei]|any) (next )?(appointments?|bookings?|visits?)\b/i;
const isChange = /\b(cancel|change|move|reschedul\w*|postpone)\b.*\b(appointment|booking|visit|test)\b/i;

/** "When is my appointment?" */
export const tellBookings: Action = (text, { bookings, user }) => {
  const changes = isChange.test(text);
  if (!changes && !isMine.test(text)) return undefined;
  const visits = bookings
    .of(user._id, ...doctorVisits)
    .filter(isOpen)
    .map(({ details: { doctorName, date, timeSlot } }) => ({
      date,
      text: `${doctorName}, ${dayText(date)}, ${timeSlot}`,
    }));
  const tests = bookings
    .of(user._id, labVisits)
    .filter(isOpen)
    .map(({ details: { labName, scheduledDate, scheduledTimeSlot } }: BookingOf<typeof labVisits>) => ({
      date: scheduledDate,
      text: `${labName}, ${dayText(scheduledDate)}, ${scheduledTimeSlot}`,
    }));
  const next = [...visits, ...tests].sort((a, b) => a.date.localeCompare(b.date));
  return {
    text: next.length
      ? `You have booked:\n${listed(next.map((one) => one.text))}${changes ? "\n\nTo change or cancel one, call the hospital or the laboratory." : ""}`
      : "You have no open booking.",
    urgency: "normal",
    topic: "doctor",
    replies: next.length ? undefined : ["Find a doctor", "Book a blood test"],
    ways: [MY_BOOKINGS],
  };
};

/** "What is my health score?" */
export const tellScore: Action = (text, { score, user }) => {
  if (!/\b(my|mera) (zidezu|health|risk) score\b/i.test(text)) return undefined;
  const { score: risk_score, tier } = score.of(user._id);
  return {
    text: `${tier.message} It tells how much we know of you, not how healthy you are.`,
    urgency: "normal",
    ways: [PROFILE],
    cards: [
      {
        type: "risk_score_updated",
        data: {
          success: true,
          risk_score,
          risk_level: tier.name,
          risk_color: tier.color,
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

/** The analysis of a report hands over its summary, which may be that of a former report, a relative's or an example. */
export const explainReport: Action = (text, { labReports, user }) => {
  const [, summary] =
    /^I just got my lab report analyzed\. Here's the summary: (.+)\. Can you/s.exec(text) ?? [];
  const report =
    summary && labReports.of(user._id).find(({ data }) => data.analysis.summary.startsWith(summary));
  return report
    ? inWords(report.data.analysis, `${report.data.name}, ${dayText(dayInIndia(report.at))}:`)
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
