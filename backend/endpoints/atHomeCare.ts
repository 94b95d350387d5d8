import { z } from "zod";
import {
  type AtHomeBooking,
  type AtHomeServiceType,
  REMOTE,
  SERVICE_NEEDED,
  TO_BE_SCHEDULED,
} from "@/domain/atHome";
import { dayText, endDayFault, readDay } from "@/domain/date";
import { type BookingOf, bookingKind } from "../care/bookings";
import { visitDay, visitHours, visitSlot } from "../care/visitHours";
import { dayInIndia, minute, momentOf } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { brief, text, typedNumber } from "../http/requests";
import { checkServed } from "../places/served";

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
    patientPhone: typedNumber.refine(Boolean, "Please enter a phone number."),
    patientAge: z.int().min(0).max(130).nullable(),
    patientGender: z.enum(["Male", "Female", "Other", ""]),
    address: z.string().trim().min(1, "Please enter the address.").max(1000),
    ...schedule,
    isRecurring: z.boolean(),
    recurringFrequency: z.string().max(100).nullable(),
    recurringEndDate: z.string().max(100).nullish(),
    notes: z.string().max(10_000),
  })
  .refine((care) => itemOf(care), "Please choose a service.")
  .superRefine(({ serviceType, preferredDate, recurringEndDate }, { addIssue }) => {
    // Advanced care says there how long it may last: "1-3 Months".
    const fault = serviceType !== "advanced-care" && endDayFault(preferredDate, recurringEndDate ?? "");
    if (fault) addIssue({ code: "custom", message: fault });
  });

type Care = z.output<typeof request>;

/** Care at home; also a doctor or therapist who is seen by video. */
export const careAtHome = bookingKind({
  name: "at-home-care",
  letters: "AHC",
  when: ({ preferredDate, preferredTime }) => [preferredDate, preferredTime],
  steps: ({ preferredDate, preferredTime, isRecurring }: Care) => {
    // What comes again and again is never over by itself, nor is what has no hour.
    const { begins, ends } = visitHours(preferredDate, isRecurring ? TO_BE_SCHEDULED : preferredTime);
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
  line: ({ serviceType, patientName, isRecurring, recurringFrequency, recurringEndDate }, _, clock) => ({
    what: [services[serviceType], isRecurring && recurringFrequency].filter(Boolean).join(", "),
    whom: patientName,
    isRegular: isRecurring && (readDay(recurringEndDate ?? "") ?? "9") >= dayInIndia(clock.now()),
  }),
  changeable: { while: ["PENDING", "CONFIRMED"], cancelled: "CANCELLED" },
});

const viewOf = ({ id, status, details }: BookingOf<typeof careAtHome>): AtHomeBooking => {
  const { patientPhone, patientAge, patientGender, recurringEndDate, notes, ...shown } = details;
  return { ...shown, _id: id, bookingId: id, status };
};

/** What was to go on for so many days still does when it begins on another one. */
const movedEnd = ({ preferredDate, recurringEndDate }: Care, first: string) => {
  const end = readDay(recurringEndDate ?? "");
  if (!end) return recurringEndDate;
  return dayInIndia(momentOf(end) + momentOf(readDay(first)!) - momentOf(readDay(preferredDate)!));
};

const isRemote = (address: string) => Object.values<string>(REMOTE).includes(address);

/** Nurses, therapists and others who come to the patient. */
export const atHomeCare: EndpointFamily = (answer, { bookings, people }) => {
  answer("POST /api/at-home-care/book", { body: request }, async (request) => {
    const { user, body } = request;
    const { address, serviceType } = body;
    const check = () =>
      isRemote(address) || checkServed(SERVICE_NEEDED[serviceType], address, people.profile(user._id));
    return { booking: { bookingId: bookings.book(careAtHome, request, body, { check }).id } };
  });

  answer("GET /api/at-home-care/bookings/:userId", { plain: true }, async ({ user }) => ({
    bookings: bookings.of(user._id, careAtHome).map(viewOf),
  }));

  answer(
    "PUT /api/at-home-care/booking/:bookingId/reschedule",
    { plain: true, body: z.object(schedule) },
    async ({ user, params, body }) => {
      const { details } = bookings.own(careAtHome, user._id, params.bookingId);
      const recurringEndDate = movedEnd(details, body.preferredDate);
      bookings.move(careAtHome, user._id, params.bookingId, { ...body, recurringEndDate });
    },
  );

  answer(
    "PUT /api/at-home-care/booking/:bookingId/cancel",
    { plain: true, body: z.object({ reason: z.string().max(2000) }) },
    async ({ user, params, body }) => bookings.cancel(careAtHome, user._id, params.bookingId, body.reason),
  );
};
