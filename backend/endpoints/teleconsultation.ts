import { z } from "zod";
import { dayText, readDay } from "@/domain/date";
import { FALLBACK_POINT } from "@/domain/geo";
import type { TriageSummary } from "@/domain/teleconsultation";
import { bookingKind } from "../care/bookings";
import { visitDay, visitHours, visitSlot } from "../care/visitHours";
import { minute } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { id, maybeSomewhere, notFound, pointIn, Refusal, typedNumber } from "../http/requests";
import { searchDoctors } from "../places/doctorSearch";
import { asDoctor, doctorById, doctorsAround, videoSpecialties } from "../places/doctors";
import { homeOf } from "../places/localities";
import type { DoctorVisit } from "./appointments";

interface VideoVisit extends DoctorVisit {
  patientPhone: string;
  patientAge: number | null;
  patientGender: string;
  isUrgent: boolean;
  /** What the doctor reads before the call. */
  summary: TriageSummary | null;
}

export const videoVisits = bookingKind({
  name: "teleconsultation",
  letters: "TEL",
  when: ({ date, timeSlot }) => [date, timeSlot],
  steps: ({ date, timeSlot }: VideoVisit) => [
    { status: "pending", lasts: 2 * minute },
    { status: "confirmed", until: visitHours(date, timeSlot).ends },
    { status: "completed" },
  ],
  notice: ({ doctorName, date, timeSlot }) => ({
    title: "Video consultation booked",
    message: `${doctorName} calls you on ${dayText(date)} at ${timeSlot}.`,
    screen: "/main/my-bookings",
  }),
  line: ({ doctorName, patientName }) => ({ what: `${doctorName} by video`, whom: patientName }),
  once: ({ doctorId, date, timeSlot }) => `${doctorId} ${date} ${timeSlot}`,
});

const line = z.string().max(2000);
const summary = z.object({
  chiefComplaint: line.optional(),
  recommendedSpecialties: z.array(line).max(20).optional(),
  symptoms: z.array(line).max(100).optional(),
  urgencyLevel: z.enum(["low", "medium", "high"]).optional(),
});

const request = z.object({
  patientName: z.string().trim().max(200),
  patientAge: z.int().min(0).max(130).nullable(),
  patientGender: z.enum(["Male", "Female", ""]),
  patientPhone: typedNumber,
  patientType: z.literal("self"),
  doctorId: id,
  selectionMethod: z.literal("ai"),
  consultationType: z.literal("scheduled"),
  scheduledDate: visitDay,
  scheduledTime: visitSlot,
  isUrgentRequest: z.boolean(),
  chiefComplaint: line.optional(),
  preExaminationId: id,
  aiSummary: summary.nullable(),
});

/** Seeing a doctor by video: whom, and when. */
export const teleconsultation: EndpointFamily = (answer, { bookings, people, practices }) => {
  answer("GET /api/teleconsultation/specialties", {}, async () => ({ specialties: [...videoSpecialties] }));

  answer(
    "GET /api/teleconsultation/doctors/search",
    {
      query: maybeSomewhere.extend({
        specialty: z.string().max(100).optional(),
        search: z.string().max(200).optional(),
        limit: z.coerce.number().int().min(1).max(50),
        radius_km: z.coerce.number().positive().max(100),
      }),
    },
    async ({ user, query }) => {
      const near = pointIn(query) ?? homeOf(people.profile(user._id));
      const found = searchDoctors({ ...query, near })
        .map((doctor) => practices.asSet(doctor))
        .filter(({ videoFee }) => videoFee);
      const close = found.filter(({ distanceKm = 0 }) => distanceKm <= query.radius_km);
      // Nobody has to travel to a video call: where none is close, the nearest will do.
      const shown = close.length ? close : found;
      return { doctors: shown.slice(0, query.limit).map((doctor) => asDoctor(doctor, { video: true })) };
    },
  );

  answer(
    "GET /api/teleconsultation/doctors/available",
    { query: z.object({ doctorId: id.optional() }) },
    async ({ user, query }) => {
      const home = homeOf(people.profile(user._id));
      const found = query.doctorId
        ? [doctorById(query.doctorId) ?? []].flat()
        : doctorsAround(home ?? FALLBACK_POINT);
      const doctors = found.map((doctor) => asDoctor(practices.asSet(doctor)));
      // How far it is from a home that nobody has named, nobody knows.
      return { doctors: home ? doctors : doctors.map((doctor) => ({ ...doctor, distance: undefined })) };
    },
  );

  answer("POST /api/teleconsultation/booking/create", { body: request }, async (request) => {
    const { user, body } = request;
    const entry = doctorById(body.doctorId);
    if (!entry) throw notFound("This doctor");
    const { name, title, practice, videoFee } = practices.asSet(entry);
    if (!videoFee) throw new Refusal(409, `${name} sees nobody by video at the moment.`);
    const visit: VideoVisit = {
      doctorId: entry.id,
      doctorName: name,
      specialty: title,
      hospitalName: practice.name,
      consultationType: "online",
      date: readDay(body.scheduledDate)!,
      timeSlot: body.scheduledTime,
      reason: body.chiefComplaint ?? "",
      patientName: body.patientName || people.user(user._id)?.name || "",
      patientPhone: body.patientPhone || user.phone,
      patientAge: body.patientAge,
      patientGender: body.patientGender,
      isUrgent: body.isUrgentRequest,
      summary: body.aiSummary,
    };
    return {
      booking: { bookingNumber: bookings.book(videoVisits, request, visit, { price: videoFee }).id },
    };
  });
};
