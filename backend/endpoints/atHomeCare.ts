import { z } from "zod";
import { type AtHomeBooking, type AtHomeServiceType, TO_BE_SCHEDULED } from "@/domain/atHome";
import { dayText, readDay } from "@/domain/date";
import { type BookingOf, bookingKind } from "../care/bookings";
import { stillToCome, visitDay, visitHours, visitSlot } from "../care/visitHours";
import { minute } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { brief, text } from "../http/requests";

/** What each kind of care is called in a sentence. */
export const services: Record<AtHomeServiceType, string> = {
  "lab-tests": "Lab test at home",
  teleconsultation: "Video consultation",
  nursing: "Nursing at home",
  physiotherapy: "Physiotherapy at home",
  "advanced-care": "Advanced care at home",
  therapy: "Therapy",
};

type Item = Pick<AtHomeBooking, "careLevel" | "conditionType" | "testPackage" | "consultationType">;

/** The chosen service by its name; each kind of care has a field of its own for it. */
export const itemOf = ({ careLevel, conditionType, testPackage, consultationType }: Item) =>
  careLevel ?? conditionType ?? testPackage ?? consultationType;

const time = brief.refine(
  (text) => text === TO_BE_SCHEDULED || visitSlot.safeParse(text).success,
  "Please choose a time.",
);
const schedule = { preferredDate: visitDay, preferredTime: time };

const request = z
  .object({
    serviceType: z.enum(Object.keys(services) as AtHomeServiceType[]),
    careLevel: text.optional(),
    conditionType: text.optional(),
    testPackage: text.optional(),
    consultationType: text.optional(),
    patientName: z.string().trim().min(1, "Please enter the patient's name.").max(200),
    patientPhone: z.string().trim().min(1, "Please enter a phone number.").max(30),
    patientAge: z.int().min(0).max(130).nullable(),
    patientGender: z.enum(["Male", "Female", "Other", ""]),
    address: z.string().trim().min(1, "Please enter the address.").max(1000),
    ...schedule,
    isRecurring: z.boolean(),
    recurringFrequency: z.string().max(100).nullable(),
    recurringEndDate: z.string().max(100).nullish(),
    notes: z.string().max(10_000),
  })
  .refine((care) => itemOf(care), "Please choose a service.");

type Care = z.output<typeof request>;

/** Care at home; also a doctor or therapist who is seen by video. */
export const careAtHome = bookingKind({
  name: "at-home-care",
  letters: "AHC",
  steps: ({ preferredDate, preferredTime, isRecurring }: Care, booked: number) => {
    // What comes again and again is never over by itself, nor is what has no hour.
    const { begins, ends } = visitHours(preferredDate, isRecurring ? TO_BE_SCHEDULED : preferredTime, booked);
    return [
      { status: "PENDING", lasts: minute },
      { status: "CONFIRMED", until: begins },
      { status: "IN_PROGRESS", until: ends },
      { status: "COMPLETED" },
    ];
  },
  notice: (care) => ({
    title: `${services[care.serviceType]} booked`,
    message: `${itemOf(care)} for ${care.patientName}, ${dayText(readDay(care.preferredDate))}. ${care.preferredTime}.`,
    screen: "/main/at-home-care/my-bookings",
  }),
  changeable: { while: ["PENDING", "CONFIRMED"], cancelled: "CANCELLED" },
});

const viewOf = ({ id, status, details }: BookingOf<typeof careAtHome>): AtHomeBooking => {
  const { patientPhone, patientAge, patientGender, recurringEndDate, notes, ...shown } = details;
  return { ...shown, _id: id, bookingId: id, status };
};

/** Nurses, therapists and others who come to the patient. */
export const atHomeCare: EndpointFamily = (answer, { bookings, clock }) => {
  answer("POST /api/at-home-care/book", { body: request }, async (request) => {
    stillToCome(request.body.preferredDate, request.body.preferredTime, clock.now());
    return { booking: { bookingId: bookings.book(careAtHome, request, request.body).id } };
  });

  answer("GET /api/at-home-care/bookings/:userId", { plain: true }, async ({ user }) => ({
    bookings: bookings.of(user._id, careAtHome).map(viewOf),
  }));

  answer(
    "PUT /api/at-home-care/booking/:bookingId/reschedule",
    { plain: true, body: z.object(schedule) },
    async ({ user, params, body }) => {
      stillToCome(body.preferredDate, body.preferredTime, clock.now());
      bookings.move(careAtHome, user._id, params.bookingId, body);
    },
  );

  answer(
    "PUT /api/at-home-care/booking/:bookingId/cancel",
    { plain: true, body: z.object({ reason: z.string().max(2000) }) },
    async ({ user, params, body }) => bookings.cancel(careAtHome, user._id, params.bookingId, body.reason),
  );
};
