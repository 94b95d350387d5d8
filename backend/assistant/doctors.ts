/*
 * Turns chat messages into a list of doctors near home, the free half hours of one doctor, or a
 * booking. Each action returns undefined for a text that is not for it, so that the next one can
 * try. Replies keep the ids of the doctors they show in `offered`, and a later message that gives
 * just a name is matched against these before a search. Free times are worked out anew for each
 * request, so a booking rests on what is free then and not on what an older card showed.
 */
import type { ActionData, SuggestedDoctor } from "@/domain/assistant";
import { dateOf, timeText } from "@/domain/date";
import { feeOf, isThereOn } from "@/domain/doctor";
import { FALLBACK_POINT } from "@/domain/geo";
import { fullNameOf } from "@/domain/profile";
import { openComplaint, withArticle } from "../answers/complaints";
import type { Reply } from "../answers/conversations";
import { BOOKED_ALREADY } from "../care/bookings";
import { visitHours } from "../care/visitHours";
import { day, dayInIndia } from "../clock";
import { doctorAppointments } from "../endpoints/appointments";
import { Refusal } from "../http/requests";
import { fieldIn } from "../places/doctorSearch";
import { doctorById, doctorsAround, findDoctors, specialtyNamed } from "../places/doctors";
import { homeOf } from "../places/localities";
import type { DoctorEntry } from "../seeds/doctors";
import { specialties } from "../seeds/specialties";
import { pick } from "../seeds/table";
import { type Action, MY_BOOKINGS, type Tools } from "./action";

/** Doctors that one card holds. */
const shown = 5;
/** Kilometres that people go to one. */
const reach = 25;
/** Minutes. */
const visit = 20;

const FIND_DOCTOR = { icon: "👨‍⚕️", label: "Find a Doctor", route: "/main/find-doctors" };
const FIND_HOSPITAL = { icon: "🏥", label: "Find a Hospital", route: "/main/find-hospitals" };

/** The cards write "Dr." themselves. */
const bareName = ({ name }: { name: string }) => name.replace(/^Dr\.? /, "");

const asCard = (doctor: DoctorEntry): SuggestedDoctor => ({
  name: bareName(doctor),
  specialization: doctor.department,
  is_verified: true,
  institution: doctor.practice.name,
  experience_years: doctor.experienceYears,
  rating: doctor.rating,
  consultation_fee: feeOf(doctor),
});

/** The field that a text names, by its doctors or its patients: "an ENT Specialist", "skin doctor". */
function specialtyIn(text: string) {
  // A full title anywhere in the text wins, the first in the order of the table. fieldIn is asked
  // only when there is none.
  const lower = text.toLowerCase();
  const titled = specialties.find(({ title }) => lower.includes(title.toLowerCase()));
  return titled ?? fieldIn(text);
}

const isWanted =
  /^(?!.*\bwhen (should|do|to|must)\b).*\b(find|need|see|book|show|want|suggest|recommend|looking for|which|any|near\w*|kaun\w*|chahiye|batao|dikhao)\b.*\b(doctors?|specialists?|physicians?|surgeons?|dentists?|appointment|consultation|\w+(ologist|iatrist|atrician))s?\b|^appointment book\b|\b(doctor|specialist|\w+(ologist|iatrist|atrician)) (near|chahiye|dikhao|batao|(se|ko|ke paas) (\w+ )?(mil|dikha|ja)n\w*)/i;

/** "Kidney specialist", "ENT": asked for by what they are called alone. */
const isNamedAlone = (text: string) =>
  /^(?:an? )?(?:\w+ ){1,2}(?:doctor|specialist|surgeon|physician)\W*$/i.test(text) ||
  !!specialtyNamed(text.trim());

/**
 * These become replies such as "Find a Cardiologist", so each needs a word that isWanted knows as
 * a doctor: physician, surgeon, or an ending like -ologist or -atrician.
 */
const KINDS = [
  "General Physician",
  "Cardiologist",
  "Dermatologist",
  "Gynecologist",
  "Pediatrician",
  "Orthopedic Surgeon",
];

/** "I need a heart doctor": those near the person's home. */
export const listDoctors: Action = (text, { before, user, people, practices }) => {
  const named = specialtyIn(text);
  // A bare name counts only if a field was recognised in it as well: "Kidney specialist" passes
  // without a verb, while two words before "doctor" that name no field do not.
  if (!isWanted.test(text) && !(named && isNamedAlone(text))) return undefined;
  // "Find me a doctor" names no field, so the department of the complaint still open in the
  // conversation decides. A field named in the message goes first.
  const complaint = openComplaint(before.map(({ said }) => said));
  const specialty = named ?? (complaint && specialtyNamed(complaint.topic.department));
  // Stands before the search, because a dentist asked for during an open complaint would otherwise
  // bring the doctors of that complaint's department.
  if (/\b(dentist|dental)\b/i.test(text))
    return {
      text: "No dentist takes bookings here yet. Many hospitals have a dental department: call before you go.",
      urgency: "normal",
      topic: "doctor",
      ways: [FIND_HOSPITAL],
    };
  if (!specialty)
    return {
      text: "Which kind of doctor? If you are not sure, a general physician is always a good start, or tell me what bothers you.",
      urgency: "normal",
      topic: "doctor",
      replies: KINDS.map((kind) => `Find ${withArticle(kind)}`),
      ways: [FIND_DOCTOR],
    };
  const home = homeOf(people.profile(user._id));
  // Field and distance are checked first, then practices.asSet is applied, since takesVisits is
  // read from its result. Only an outright false excludes a doctor; an unset value counts as
  // taking visits.
  const found = doctorsAround(home ?? FALLBACK_POINT)
    .filter(({ title, distanceKm }) => title === specialty.title && distanceKm <= reach)
    .map((doctor) => practices.asSet(doctor))
    // A tap sends nothing but the name.
    .filter(
      ({ name, takesVisits }, at, all) =>
        takesVisits !== false && all.findIndex((one) => one.name === name) === at,
    );
  const doctors = found.slice(0, shown);
  const where = home ? `near ${home.name}` : "in New Delhi, as your profile names no address yet";
  // With eight found, the total says 8 while the card and `offered` hold the same five. With none
  // found, the card still goes out with a total of 0 and an empty list.
  return {
    text: doctors.length
      ? `These see patients ${where}. Tap one for free times.`
      : `I know no ${specialty.title} ${where}.`,
    urgency: "normal",
    topic: "doctor",
    ways: [FIND_DOCTOR],
    offered: doctors.map(({ id }) => id),
    cards: [
      {
        type: "doctor_list",
        specialty: specialty.department,
        data: { total: found.length, doctors: doctors.map(asCard) },
      },
    ],
  };
};

/** A doctor whom a message names: of the cards last shown, else the nearest one of that name. */
function doctorNamed(name: string, { before, user, people, practices }: Tools) {
  // The whole name has to agree, apart from "Dr." and capitals; part of a name is left to the
  // search below.
  const isMeant = (doctor: DoctorEntry | undefined) =>
    doctor && bareName(doctor).toLowerCase() === name.toLowerCase();
  // The newest reply comes first, so a name shown twice means the doctor of the latest card. The
  // copy is needed because reverse would otherwise turn the shared conversation around. Laboratory
  // replies fill `offered` too, which is why isMeant puts up with undefined.
  const offered = [...before].reverse().flatMap(({ reply }) => reply.offered ?? []);
  const doctor =
    offered.map(doctorById).find(isMeant) ??
    findDoctors({ search: name, near: homeOf(people.profile(user._id)) ?? FALLBACK_POINT })[0];
  // Both ways to a doctor end in practices.asSet, as in listDoctors, so that times, fee and
  // booking build on the same view of the doctor.
  return doctor && practices.asSet(doctor);
}

const dateInWords = (stored: string, part: Intl.DateTimeFormatOptions) =>
  dateOf(stored).toLocaleDateString("en-IN", part);
/**
 * Gives "2 Jan". bookDoctor compares a message's date with this very text, so a change of format
 * here also changes which messages can book.
 */
const dateText = (stored: string) => dateInWords(stored, { day: "numeric", month: "short" });

/** The half hours of a doctor's next days that nobody has booked; some are kept for those who come without. */
function freeTimes(doctor: DoctorEntry, { bookings, clock }: Tools) {
  const now = clock.now();
  // Fourteen days counting today: `ahead` runs from 0 to 13.
  return Array.from({ length: 14 }, (_, ahead) => dayInIndia(now + ahead * day))
    .filter((date) => isThereOn(date, doctor))
    .map((date) => {
      const queue = bookings.queued(doctorAppointments, { doctorId: doctor.id, date });
      // These are texts as they were booked, so the half hours below go through timeText before
      // they are compared.
      const taken = queue.map(({ details }) => details.timeSlot);
      // Eighteen half hours from 09:00 to 17:30: half 7 gives 9 + 3 = 12 and is odd, so 12:30.
      // pick has to answer the same for the same doctor, date and time, or a time shown on a card
      // would be gone when it is tapped. Times that have begun drop out.
      const slots = Array.from(
        { length: 18 },
        (_, half) => `${`${9 + (half >> 1)}`.padStart(2, "0")}:${half % 2 ? "30" : "00"}`,
      )
        .filter((time) => pick(`${doctor.id} ${date} ${time}`, 10) > 2 && visitHours(date, time).begins > now)
        .map(timeText)
        .filter((slot) => !taken.includes(slot));
      // Days without a free slot are dropped before the cut to four, so a full day does not use up
      // one of the four places.
      return { date, slots };
    })
    .filter(({ slots }) => slots.length)
    .slice(0, 4);
}

function timesOf(doctor: DoctorEntry, tools: Tools, intro = ""): Reply {
  const times = freeTimes(doctor, tools);
  const card: ActionData = {
    type: "doctor_availability",
    data: {
      doctor_name: bareName(doctor),
      consultation_fee: feeOf(doctor),
      consultation_duration: visit,
      available_dates: times.map(({ date, slots }) => ({
        day: dateInWords(date, { weekday: "long" }),
        date: dateText(date),
        slots,
      })),
    },
  };
  // The one id in `offered` makes the next message with this name mean this doctor. Without free
  // times the card is left out and the text alone says so.
  return {
    text: `${intro}${times.length ? `${doctor.name} has time on these days. Tap a time to book it.` : `${doctor.name} has no free time in the next two weeks.`}`,
    urgency: "normal",
    topic: "doctor",
    offered: [doctor.id],
    cards: times.length ? [card] : [],
  };
}

/**
 * The name is taken as short as possible and ends before a word like "on" or "tomorrow", or at the
 * end: "book Dr. Meera Krishnan tomorrow" gives "Meera Krishnan". Letters of any script count.
 */
const isAboutTimes =
  /\b(?:slots?|times?|appointment|available|book|see|meet)\b.*?\bdr\.? (\p{L}[\p{L}.]*(?: \p{L}[\p{L}.]*)*?)(?= (?:on|for|at|tomorrow|today|next|this|kal|aaj|please)\b|\W*$)/iu;

/** "Show me available slots for Dr. Meera Krishnan" */
export const showTimes: Action = (text, tools) => {
  const [, name] = isAboutTimes.exec(text) ?? [];
  const doctor = name && doctorNamed(name.trim(), tools);
  return doctor ? timesOf(doctor, tools) : undefined;
};

/** "Book appointment with Dr. Meera Krishnan on 2 Jan at 10:00 AM" */
export const bookDoctor: Action = (text, tools) => {
  // The example above gives "Meera Krishnan", "2 Jan" and "10:00 AM"; closing punctuation is
  // dropped. showTimes would match this sentence too, so bookDoctor has to stand before it in
  // ACTIONS.
  const [, name, date, time] = /^book appointment with dr\.? (.+) on (.+) at (.+?)\W*$/i.exec(text) ?? [];
  const doctor = name && doctorNamed(name, tools);
  if (!doctor) return undefined;
  // Asked before the free times, because the person's own booking makes the slot taken, and they
  // would be told that somebody else was faster. The Refusal thrown here becomes a plain reply in
  // act.
  const isOwn = tools.bookings
    .of(tools.user._id, doctorAppointments)
    .some(
      ({ status, details }) =>
        status !== "completed" &&
        details.doctorId === doctor.id &&
        dateText(details.date) === date &&
        details.timeSlot === time,
    );
  if (isOwn) throw new Refusal(409, BOOKED_ALREADY);
  // The message holds only "2 Jan", so the stored date for the booking comes from the matching
  // free day.
  const free = freeTimes(doctor, tools).find((one) => dateText(one.date) === date);
  const timeSlot = free?.slots.find((slot) => slot === time);
  // Also catches a day or an hour that was never on a card; the answer is a fresh list of times.
  if (!free || !timeSlot) return timesOf(doctor, tools, "This time is taken by now. ");
  const { request, bookings, people, points, user, before } = tools;
  const price = feeOf(doctor);
  const complaint = openComplaint(before.map(({ said }) => said));
  const { id, token } = bookings.book(
    doctorAppointments,
    request,
    {
      doctorId: doctor.id,
      doctorName: doctor.name,
      specialty: doctor.department,
      hospitalName: doctor.practice.name,
      consultationType: "in-person",
      date: free.date,
      timeSlot,
      reason: complaint?.topic.name ?? "",
      notes: "",
      patientName: fullNameOf(people.profile(user._id)),
      patientPhone: user.phone,
    },
    { price },
  );
  // Who sees patients for nothing gives no points.
  const earned = price
    ? points.award(user._id, "doctor", id, `Doctor appointment with ${doctor.name}`).message
    : "";
  return {
    text: `Your visit is booked. Your token is ${token}. You pay ₹${price} there. Take your papers and medicines along. ${earned}`.trim(),
    urgency: "normal",
    topic: "doctor",
    ways: [MY_BOOKINGS],
    cards: [
      {
        type: "appointment_booked",
        data: {
          success: true,
          doctor_name: bareName(doctor),
          institution: doctor.practice.name,
          date: dateText(free.date),
          time: timeSlot,
          consultation_fee: price,
        },
      },
    ],
  };
};
