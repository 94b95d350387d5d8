import { z } from "zod";
import {
  PARAMEDIC_SERVICES,
  type ParamedicSubscription,
  type PartnerHospital,
  VISIT_FREQUENCIES,
} from "@/domain/paramedic";
import { type Clock, day, minute } from "../clock";
import type { Family } from "../family";
import { hospitalsNear, placeIn } from "../places";
import { progressOf } from "../progress";
import type { Row } from "../records";
import { helperOf } from "../seeds/helpers";
import { type Hospital, hospitals } from "../seeds/hospitals";
import { id, latitude, longitude, phone, Refusal, sendingKey } from "../wire";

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
    patient_address: note,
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

/** How far the visits have come. */
function viewOf({ id, at, data }: Row<Visits>, clock: Clock): ParamedicSubscription {
  const service = PARAMEDIC_SERVICES.find((entry) => entry.id === data.service_type)!;
  const frequency = VISIT_FREQUENCIES.find((entry) => entry.id === data.frequency)!;
  const daily = data.short_term_days ?? 0;
  const once = daily === 1;
  // Asked for on the spot, by the kind of visit that stands in the diagnosis.
  const onDemand = once && service.id === "post_discharge";
  const total = daily || (frequency.id === "weekly" ? 12 : 6);
  const first = once ? 10 * minute : day;
  const between = frequency.days * day;

  const { status, now, since } = progressOf(clock, at, [
    { status: "pending", done: 0, lasts: assignedAfter },
    { status: "assigned", done: 0, lasts: first - assignedAfter },
    ...Array.from({ length: total }, (_, done) => ({
      status: "in_progress" as const,
      done,
      lasts: done ? between : visitLasts,
    })),
    { status: "completed", done: total },
  ]);
  return {
    id,
    service_icon: onDemand ? "🩺" : service.icon,
    service_name: (onDemand && data.diagnosis) || service.name,
    hospital_name: data.hospital_name,
    frequency_label: once ? "One-Time Visit" : daily ? `Daily for ${daily} days` : frequency.label,
    status,
    completed_visits: now.done,
    total_visits: total,
    assigned_paramedic: since("assigned") >= 0 ? helperOf(id).name : undefined,
    next_visit:
      now.done < total ? new Date(clock.after(at, first + now.done * between)).toISOString() : undefined,
  };
}

/** Visits by a paramedic at home: once, daily for a while, or regularly. */
export const paramedics: Family = (answer, { records, clock, people, inbox }) => {
  const visits = records.table<Visits>("paramedic_visits");

  /** Those near the patient's home come first, as a paramedic has to get there. */
  answer("GET /api/paramedic-subscription/hospitals", { plain: true }, async ({ user }) => {
    const { address, city, pincode } = people.profile(user._id)?.basicInfo ?? {};
    const home = placeIn([address, city, pincode].filter(Boolean).join(", "));
    return { hospitals: (home ? hospitalsNear(home) : hospitals).map(partner) };
  });

  answer(
    "GET /api/paramedic-subscription/hospitals/nearby",
    {
      plain: true,
      query: z.object({
        lat: latitude,
        lng: longitude,
        radius_km: z.coerce.number().positive().max(100).default(10),
      }),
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
    const { user, body } = request;
    if (body.patient_id !== user._id) throw new Refusal(403, "This belongs to another account.");
    const hospital = hospitals.find((entry) => entry.id === body.hospital_id);
    if (!hospital) throw new Refusal(400, "Please choose a verified hospital.");
    records.together(() =>
      visits.once(user._id, sendingKey(request), () => {
        inbox.tell(user._id, {
          title: "Paramedic visits booked",
          message: `${hospital.name} sends a paramedic. Open this to see your visits.`,
          notification_type: "info",
          data: { screen: "/main/on-demand-paramedic" },
        });
        return {
          ...body,
          short_term_days: body.frequency === "short_term" ? body.short_term_days : null,
          hospital_name: hospital.name,
        };
      }),
    );
  });

  answer("GET /api/paramedic-subscription/patient/:userId", { plain: true }, async ({ user }) => ({
    subscriptions: visits.of(user._id).map((row) => viewOf(row, clock)),
  }));
};
