import { z } from "zod";
import type { DoctorBooking } from "@/domain/appointment";
import { dayText, readDay, timeText } from "@/domain/date";
import { feeOf, isThereOn } from "@/domain/doctor";
import { type BookingOf, bookingKind } from "../care/bookings";
import { visitDay, visitHours, visitSlot } from "../care/visitHours";
import type { EndpointFamily } from "../endpoint";
import { id, notYours, Refusal, rupees, text, typedNumber } from "../http/requests";
import { doctorById } from "../places/doctors";
import { opdVisits } from "./hospitalAppointments";
import { videoVisits } from "./teleconsultation";

/** What every booked visit to a doctor keeps, whichever way it was booked. */
export interface DoctorVisit extends Pick<DoctorBooking, "doctorName" | "specialty" | "date" | "timeSlot"> {
  doctorId: string;
  consultationType: "in-person" | "online";
  hospitalName?: string;
  /** Why the patient comes, in their own words. */
  reason: string;
  patientName: string;
}

interface Appointment extends DoctorVisit {
  notes: string;
  patientPhone: string;
}

export const doctorAppointments = bookingKind({
  name: "doctor",
  letters: "APT",
  when: ({ date, timeSlot }) => [date, timeSlot],
  // The half hour is the patient's from the start, and they are told so.
  steps: ({ date, timeSlot }: Appointment) => [
    { status: "confirmed", until: visitHours(date, timeSlot).ends },
    { status: "completed" },
  ],
  notice: ({ doctorName, hospitalName, date, timeSlot }) => ({
    title: "Appointment booked",
    message: `${doctorName} sees you on ${dayText(date)} at ${timeSlot}${hospitalName ? `, ${hospitalName}` : ""}.`,
    screen: "/main/my-bookings",
  }),
  line: ({ doctorName, patientName }) => ({ what: doctorName, whom: patientName }),
  queue: ({ doctorId, date }) => `${doctorId} ${date}`,
  most: 4,
  once: ({ doctorId, date, timeSlot }) => `${doctorId} ${date} ${timeSlot}`,
});

/** The kinds of booking that are visits to a doctor. Their details are a `DoctorVisit`. */
export const doctorVisits = [doctorAppointments, opdVisits, videoVisits] as const;

const note = z.string().max(2000, "Please keep each text below 2,000 characters.");

const request = z.object({
  patientId: id,
  patientName: z.string().trim().max(200).optional(),
  patientPhone: typedNumber.optional(),
  doctorId: id,
  doctorName: text,
  specialty: text,
  hospitalName: z.string().trim().max(200).optional(),
  date: visitDay,
  time: visitSlot,
  reason: note,
  notes: note,
  consultationFee: rupees,
  amountPaid: rupees,
  discountApplied: rupees,
  pointsRedeemed: z.int().min(0),
});

const viewOf = ({ id, status, price, details }: BookingOf<(typeof doctorVisits)[number]>): DoctorBooking => {
  const { doctorName, specialty, consultationType, date } = details;
  const timeSlot = timeText(details.timeSlot);
  return { id, status, consultationFee: price, doctorName, specialty, consultationType, date, timeSlot };
};

/** Booking a visit to a doctor, and the list of all such visits. */
export const appointments: EndpointFamily = (answer, { bookings, points, people, practices, score }) => {
  points.earnedBy("doctor", bookings.worth(doctorAppointments));
  score.raisedBy("consultations", (userId) =>
    bookings.of(userId, ...doctorVisits).some(({ status }) => status === "completed"),
  );

  score.begunWhen("consultations", (userId) =>
    bookings.of(userId, ...doctorVisits).some(({ status }) => status === "pending" || status === "confirmed"),
  );

  answer("POST /api/appointments/doctor", { plain: true, body: request }, async (request) => {
    const { user, body } = request;
    if (body.patientId !== user._id) throw notYours();
    const entry = doctorById(body.doctorId);
    const doctor = entry && practices.asSet(entry);
    if (doctor?.takesVisits === false)
      throw new Refusal(409, `${doctor.name} sees nobody in person at the moment.`);
    const date = readDay(body.date)!;
    if (doctor && !isThereOn(date, doctor))
      throw new Refusal(409, `${doctor.name} sees patients on ${doctor.days.join(", ")}.`);
    const details = {
      doctorId: body.doctorId,
      doctorName: doctor?.name ?? body.doctorName,
      specialty: doctor?.department ?? body.specialty,
      hospitalName: doctor?.practice.name ?? body.hospitalName,
      consultationType: "in-person",
      date,
      timeSlot: timeText(body.time),
      reason: body.reason,
      notes: body.notes,
      patientName: body.patientName || people.user(user._id)?.name || "",
      patientPhone: body.patientPhone || user.phone,
    } as const;
    const price = feeOf(doctor);
    const { id, token } = bookings.book(doctorAppointments, request, details, {
      price,
      points: body.pointsRedeemed,
    });
    return { appointmentId: id, tokenNumber: token! };
  });

  answer("GET /api/patient/:userId/all-bookings", {}, async ({ user }) => ({
    doctorBookings: bookings.of(user._id, ...doctorVisits).map(viewOf),
  }));
};
