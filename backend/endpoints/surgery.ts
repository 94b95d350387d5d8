import { z } from "zod";
import { dayText } from "@/domain/date";
import { type NewElectiveSurgeryBooking, surgeryJourney } from "@/domain/surgery";
import { type BookingOf, bookingKind } from "../care/bookings";
import { day, dayInIndia, momentOf } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { id, notFound, phone, text } from "../http/requests";
import { hospitalStays } from "../knowledge/hospitalStays";
import { asSurgeon, doctorById, findDoctors } from "../places/doctors";
import { homeOf } from "../places/localities";
import { hospitals } from "../seeds/hospitals";

type Surgery = Omit<NewElectiveSurgeryBooking, "user_id" | "booking_for_self"> & {
  doctor_name: string;
  hospital_name: string;
};

/** A week leaves time for the tests and for the insurer. */
const admissionDay = (booked: number) => dayInIndia(booked + 7 * day);
const admission = (booked: number) => momentOf(admissionDay(booked), "08:00");

export const surgeries = bookingKind({
  name: "surgery",
  letters: "SUR",
  when: "soon",
  steps: (_: Surgery, booked: number) => [
    { status: "booked", lasts: day },
    { status: "tests", until: admission(booked) },
    ...hospitalStays.elective_surgery,
  ],
  notice: ({ surgery_name, doctor_name, hospital_name }, id) => ({
    title: "Surgery consultation booked",
    message: `${surgery_name}: ${doctor_name}, ${hospital_name}. A coordinator calls you within 24 hours.`,
    screen: `/main/surgery-booking-success?bookingId=${id}`,
  }),
  line: ({ surgery_name, hospital_name, patient_name }, booked) => ({
    what: `${surgery_name}, ${hospital_name}`,
    whom: patient_name,
    next: admission(booked),
  }),
});

type SurgeryBooking = BookingOf<typeof surgeries>;

export const surgeryView = ({ id, at, details }: SurgeryBooking) => ({
  id,
  surgery_type: details.surgery_type,
  surgery_name: details.surgery_name,
  doctor_name: details.doctor_name,
  hospital_name: details.hospital_name,
  hospital_phone: hospitals.find(({ name }) => name === details.hospital_name)?.phone,
  preferred_date: dayText(admissionDay(at)),
});

/** The states that begin a step of the journey. */
const beginnings = ["booked", "tests", "registered", "in_treatment", "discharge_pending"];

const journeyOf = ({ at, details, status, reached }: SurgeryBooking) =>
  surgeryJourney({
    surgery: details.surgery_name,
    booked: dayText(dayInIndia(at))!,
    admission: dayText(admissionDay(at)),
    begun: beginnings.filter((beginning) => reached.some((step) => step.status === beginning)).length,
    isOver: status === "discharged",
  });

/** Whoever wants the names of surgeons near them is not asked who they are. */
const search = z.object({
  specialty: z.string().max(100).optional(),
  limit: z.coerce.number().int().min(1).max(50),
});

const request = z.object({
  doctor_id: id,
  surgery_type: text,
  surgery_name: text,
  patient_name: text,
  patient_phone: phone,
  patient_city: z.string().trim().max(200),
});

/** Finding a surgeon, and the way from the first consultation to the hospital. */
export const surgery: EndpointFamily = (answer, { admissions, bookings, people, practices }) => {
  admissions.beginWith((userId) =>
    bookings.of(userId, surgeries).flatMap(({ id, details, reached }) => {
      const arrival = reached.find(({ status }) => status === "registered");
      if (!arrival) return [];
      const { doctor_id, hospital_name: hospital, surgery_name: reason } = details;
      const doctor = doctorById(doctor_id);
      return { id, at: arrival.time, kind: "elective_surgery" as const, hospital, reason, doctor };
    }),
  );

  answer(
    "GET /api/doctors/search",
    { plain: true, open: true, query: search },
    async ({ user, query: { specialty, limit } }) => {
      const found = findDoctors({ specialty, near: user && homeOf(people.profile(user._id)) });
      const surgeons = specialty ? found : found.filter(({ surgeriesPerformed }) => surgeriesPerformed);
      return { doctors: surgeons.slice(0, limit).map((doctor) => asSurgeon(practices.asSet(doctor))) };
    },
  );

  answer("POST /api/elective-surgery/book", { open: true, body: request }, async (request) => {
    const { body } = request;
    const surgeon = doctorById(body.doctor_id);
    if (!surgeon) throw notFound("This surgeon");
    const details = { ...body, doctor_name: surgeon.name, hospital_name: surgeon.practice.name };
    return { booking_id: bookings.book(surgeries, request, details).id };
  });

  answer("GET /api/elective-surgery/booking/:bookingId", { open: true }, async ({ user, params }) => {
    const booking = bookings.own(surgeries, user?._id, params.bookingId);
    return { booking: surgeryView(booking), timeline: journeyOf(booking) };
  });
};
