import { z } from "zod";
import { dayText, readDay, timeText } from "@/domain/date";
import { VISIT_FEES } from "@/domain/hospital";
import { openFor, typedTime } from "@/domain/visitTime";
import { bookingKind } from "../care/bookings";
import { stillToCome, TYPED_DAY, TYPED_TIME, visitHours } from "../care/visitHours";
import { day, dayInIndia, minute, momentOf } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { id, notFound, oneOf, rupees, text } from "../http/requests";
import { departments, hospitalById } from "../places/hospitals";
import type { DoctorVisit } from "./appointments";

/** A visit to a department: whichever doctor is there sees the patient. */
export const opdVisits = bookingKind({
  name: "opd",
  letters: "OPD",
  when: ({ date, timeSlot }) => [date, timeSlot],
  steps: ({ date, timeSlot }: DoctorVisit) => [
    { status: "pending", lasts: 2 * minute },
    { status: "confirmed", until: visitHours(date, timeSlot || "0:00-24:00").ends },
    { status: "completed" },
  ],
  notice: ({ doctorName, specialty, date, timeSlot }) => ({
    title: "OPD visit booked",
    message: `${[doctorName, specialty, dayText(date), timeSlot].filter(Boolean).join(", ")}.`,
    screen: "/main/my-bookings",
  }),
  line: ({ doctorName, patientName }) => ({ what: doctorName, whom: patientName }),
  queue: ({ doctorName, specialty, date }) => `${doctorName} ${specialty} ${date}`,
});

interface EmergencyVisit {
  hospital: string;
  department: string;
  date: string;
  reason: string;
}

/** A patient whom a hospital expects at once. */
const emergencyVisits = bookingKind({
  name: "emergency_admission",
  letters: "ER",
  when: "soon",
  steps: (_: EmergencyVisit) => [{ status: "confirmed" }],
  notice: ({ hospital }) => ({
    title: "The hospital expects you",
    message: `Go to ${hospital} now. Is there danger to life, or no way to get there? Call 112.`,
    screen: "/main/care-hub",
  }),
  line: ({ hospital }, booked) => ({ what: `Emergency department of ${hospital}`, next: booked }),
  queue: ({ hospital, department, date }) => `${hospital} ${department} ${date}`,
});

const request = z
  .object({
    hospitalId: id,
    appointmentType: z.enum(["opd", "emergency"]),
    department: oneOf(
      departments.map(({ id }) => id),
      "Please choose a department.",
    ),
    reason: text,
    preferredDate: z.string().max(50),
    preferredTime: z.string().max(50),
    originalAmount: rupees,
    finalAmount: rupees,
  })
  .superRefine((body, { addIssue }) => {
    // An emergency is for now, whatever was typed before it was one.
    if (body.appointmentType === "emergency") return;
    const { preferredDate: date, preferredTime: time } = body;
    if (date && !readDay(date)) addIssue({ code: "custom", message: TYPED_DAY });
    if (time && !typedTime(time)) addIssue({ code: "custom", message: TYPED_TIME });
  });

/** From then on nobody is seen who only comes for a visit. */
const lastHour = "17:00-18:00";

/** The next day with this time, for who named no day. */
const nextDayWith = (time: string, now: number) => {
  const today = dayInIndia(now);
  return momentOf(today) + openFor(time || lastHour) <= now ? dayInIndia(now + day) : today;
};

/** Booking a visit to a hospital, or the way into one. */
export const hospitalAppointments: EndpointFamily = (
  answer,
  { admissions, bookings, clock, people, points },
) => {
  points.earnedBy("hospital", (user, id = "") =>
    bookings.worth(id.startsWith(emergencyVisits.letters) ? emergencyVisits : opdVisits)(user, id),
  );
  admissions.beginWith((userId) =>
    bookings.of(userId, emergencyVisits).map(({ id, at, details: { hospital, reason } }) => ({
      id,
      at,
      kind: "emergency",
      isExpected: true,
      hospital,
      reason,
    })),
  );

  answer("GET /api/appointments/departments", { plain: true, open: true }, async () => ({
    departments: [...departments],
  }));

  answer("POST /api/appointments/create", { body: request }, async (request) => {
    const { user, body } = request;
    const hospital = hospitalById(body.hospitalId);
    if (!hospital) throw notFound("This hospital");
    const departmentOf = (wanted: string) => departments.find(({ id }) => id === wanted)!;
    const department = departmentOf(body.department);
    const price = VISIT_FEES[body.appointmentType];
    const { reason } = body;
    const chosenDay = readDay(body.preferredDate);
    const time = typedTime(body.preferredTime) ?? "";
    const booked =
      body.appointmentType === "emergency"
        ? bookings.book(
            emergencyVisits,
            request,
            { hospital: hospital.name, department: department.name, date: dayInIndia(clock.now()), reason },
            { price },
          )
        : bookings.book(
            opdVisits,
            request,
            {
              doctorId: hospital.id,
              doctorName: `${hospital.name} OPD`,
              specialty: department.name,
              consultationType: "in-person",
              date: chosenDay ?? nextDayWith(time, clock.now()),
              timeSlot: timeText(time),
              reason,
              patientName: people.user(user._id)?.name ?? "",
            },
            { price, check: () => chosenDay && stillToCome(chosenDay, time || lastHour, clock.now()) },
          );
    return {
      tokenNumber: booked.token!,
      // An emergency is seen at the emergency desk first, whoever treats it then.
      estimatedWaitTime: departmentOf(body.appointmentType === "emergency" ? "emergency" : body.department)
        .waitTime,
      appointment: { id: booked.id, date: booked.details.date },
    };
  });
};
