import { z } from "zod";
import {
  PARAMEDIC_SERVICES,
  type ParamedicSubscription,
  type PartnerHospital,
  VISIT_FREQUENCIES,
} from "@/domain/paramedic";
import { type BookingOf, bookingKind } from "../care/bookings";
import { type Clock, day, minute } from "../clock";
import type { EndpointFamily } from "../endpoint";
import type { NewHealthRecord } from "../health/healthRecords";
import { around, id, maybeSomewhere, phone, pointIn, Refusal } from "../http/requests";
import { homeOf, hospitalsNear } from "../places/localities";
import { checkReach, kmOfVisits } from "../places/served";
import { helperOf } from "../seeds/helpers";
import { type Hospital, hospitals } from "../seeds/hospitals";

const assignedAfter = minute / 2;
const visitLasts = 30 * minute;

const idsOf = <T extends { id: string }>(table: readonly T[]) => table.map((entry) => entry.id) as T["id"][];
const note = z.string().max(2000, "Please keep each text below 2,000 characters.").default("");

const booking = z
  .object({
    patient_id: id,
    hospital_id: id,
    service_type: z.enum(idsOf(PARAMEDIC_SERVICES), "Please choose a service."),
    frequency: z.enum(idsOf(VISIT_FREQUENCIES), "Please choose how often the paramedic should come."),
    short_term_days: z.int("Please enter a whole number of days.").nullish(),
    medical_notes: note,
    diagnosis: note,
    patient_address: z.string().trim().min(1, "Please enter the address.").max(2000),
    recipient_name: z.string().trim().max(200).optional(),
    recipient_phone: phone.optional(),
  })
  .refine(
    ({ frequency, short_term_days: days }) => frequency !== "short_term" || (days && days > 0 && days <= 365),
    {
      message: "Please enter for how many days the paramedic should come, from 1 to 365.",
    },
  );

type Visits = z.output<typeof booking> & { hospital_name: string };

const partner = ({ id, name, address, city, pincode }: Hospital): PartnerHospital => ({
  id,
  name,
  address,
  city,
  pincode,
});

/** How many visits there are, when the first one begins, and what time lies between two of them. */
const rhythmOf = ({ frequency, short_term_days: daily }: Visits) => ({
  total: daily || (frequency === "weekly" ? 12 : 6),
  first: daily === 1 ? 10 * minute : day,
  between: VISIT_FREQUENCIES.find(({ id }) => id === frequency)!.days * day,
});

/** How many visits are over, and when the next one begins, if there is one. */
function visitsOf(plan: Visits, booked: number, clock: Clock) {
  const { total, first, between } = rhythmOf(plan);
  const over = Math.floor((clock.elapsed(booked) - first - visitLasts) / between) + 1;
  const done = Math.min(total, Math.max(0, over));
  return { total, done, next: done < total ? clock.after(booked, first + done * between) : undefined };
}

const paramedicVisits = bookingKind({
  name: "paramedic",
  letters: "PAR",
  when: "soon",
  steps: (plan: Visits) => {
    const { total, first, between } = rhythmOf(plan);
    return [
      { status: "pending", lasts: assignedAfter },
      { status: "assigned", lasts: first - assignedAfter },
      // One for each visit, from the end of the one before.
      ...Array.from({ length: total }, (_, before) => ({
        status: "in_progress" as const,
        lasts: before ? between : visitLasts,
      })),
      { status: "completed" },
    ];
  },
  notice: ({ hospital_name }) => ({
    title: "Paramedic visits booked",
    message: `${hospital_name} sends a paramedic. Open this to see your visits.`,
    screen: "/main/on-demand-paramedic?tab=subscription",
  }),
  line: (plan, booked, clock) => ({
    what: `Paramedic of ${plan.hospital_name}`,
    whom: plan.recipient_name,
    next: visitsOf(plan, booked, clock).next,
  }),
});

/** Each step after these begins when a visit is over. */
const beforeFirstEnd = ["pending", "assigned", "in_progress"].length;

const viewOf = (
  { id, at, status, details }: BookingOf<typeof paramedicVisits>,
  clock: Clock,
): ParamedicSubscription => {
  const { total, done, next } = visitsOf(details, at, clock);
  const service = PARAMEDIC_SERVICES.find((entry) => entry.id === details.service_type)!;
  const frequency = VISIT_FREQUENCIES.find((entry) => entry.id === details.frequency)!;
  const daily = details.short_term_days;
  const once = daily === 1;
  // Asked for on the spot, by the kind of visit that stands in the diagnosis.
  const onDemand = once && service.id === "post_discharge";
  return {
    id,
    service_icon: onDemand ? "🩺" : service.icon,
    service_name: (onDemand && details.diagnosis) || service.name,
    hospital_name: details.hospital_name,
    frequency_label: once ? "One-Time Visit" : daily ? `Daily for ${daily} days` : frequency.label,
    status,
    completed_visits: done,
    total_visits: total,
    assigned_paramedic: status === "pending" ? undefined : helperOf(id).name,
    next_visit: next === undefined ? undefined : new Date(next).toISOString(),
  };
};

/** What is kept of a visit: who came, and what for. Nothing was measured that the app knows of. */
const recordOf = (visits: ParamedicSubscription, number: number): NewHealthRecord => ({
  documentName: `Paramedic Visit: ${visits.service_name}`,
  documentType: "consultation_notes",
  aiAnalysis: {
    documentCategory: "paramedic visit",
    documentTypeName: "Paramedic Visit",
    summary: `${visits.assigned_paramedic} of ${visits.hospital_name} came for ${visits.service_name}. This was visit ${number} of ${visits.total_visits}.`,
  },
});

/** Visits by a paramedic at home: once, daily for a while, or regularly. */
export const paramedics: EndpointFamily = (answer, { bookings, clock, people, healthRecords }) => {
  healthRecords.arriveFrom({
    name: "paramedic",
    finished: (userId) =>
      bookings.of(userId, paramedicVisits).flatMap((booking) =>
        booking.reached.slice(beforeFirstEnd).map(({ time }, i) => ({
          id: `${booking.id} ${i + 1}`,
          at: time,
          describe: () => {
            const { recipient_name: name } = booking.details;
            const patient = name ? healthRecords.patientNamed(userId, name) : healthRecords.holder(userId);
            return { ...recordOf(viewOf(booking, clock), i + 1), ...patient };
          },
        })),
      ),
  });

  answer(
    "GET /api/paramedic-subscription/hospitals",
    { plain: true, query: maybeSomewhere },
    async ({ user, query }) => {
      const place = homeOf(people.profile(user._id)) ?? pointIn(query);
      return { hospitals: (place ? hospitalsNear(place, kmOfVisits) : hospitals).map(partner) };
    },
  );

  answer(
    "GET /api/paramedic-subscription/hospitals/nearby",
    {
      plain: true,
      query: around,
    },
    async ({ query: { lat, lng, radius_km } }) => {
      const near = hospitalsNear({ latitude: lat, longitude: lng }, radius_km);
      return {
        hospitals: near.map((hospital) => ({
          ...partner(hospital),
          distance_km: Number(hospital.distanceKm.toFixed(1)),
        })),
        message: near.length ? undefined : `No verified hospital lies within ${radius_km} km of this place.`,
      };
    },
  );

  answer("POST /api/paramedic-subscription/create", { body: booking }, async (request) => {
    const { body } = request;
    const hospital = hospitals.find((entry) => entry.id === body.hospital_id);
    if (!hospital) throw new Refusal(400, "Please choose a verified hospital.");
    const plan = {
      ...body,
      short_term_days: body.frequency === "short_term" ? body.short_term_days : null,
      hospital_name: hospital.name,
    };
    const check = () => checkReach(hospital, body.patient_address, people.profile(request.user._id));
    bookings.book(paramedicVisits, request, plan, { check });
  });

  answer("GET /api/paramedic-subscription/patient/:userId", { plain: true }, async ({ user }) => ({
    subscriptions: bookings.of(user._id, paramedicVisits).map((booking) => viewOf(booking, clock)),
  }));
};
