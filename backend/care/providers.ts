import { dayText, isDay } from "@/domain/date";
import {
  CONSULTATION_MODES,
  type ConsultantOffer,
  type ConsultationBooking,
  type KycStatus,
  modesOf,
  type NewConsultant,
  type NewRetreatCenter,
  type NewRetreatSession,
  type RetreatBooking,
  type RetreatCenter,
  type RetreatSession,
  type WellnessConsultant,
} from "@/domain/provider";
import type { ConsultantProfile, Retreat } from "@/domain/wellness";
import { type Clock, day, dayInIndia, minute, momentOf } from "../clock";
import { notFound, Refusal } from "../http/requests";
import type { Outbox } from "../people/outbox";
import { progressOf } from "../progress";
import { consultants as inventedConsultants, retreatsAfter } from "../seeds/wellness";
import type { Records, Row } from "../store/records";
import type { Bookings } from "./bookings";
import { TYPED_DAY } from "./visitHours";
import { byTime, consultationOf, consultations, stayOf, stays } from "./wellnessBookings";

/** How long somebody's papers are under review. */
export const REVIEW = 2 * minute;

/** Where the check of somebody's papers stands. */
interface Check {
  license_number?: string;
  /** When the papers were handed in. */
  submitted?: number;
  /** Whether the papers will be approved when the review is over. */
  passes?: boolean;
}

type Kept<New> = New & Check;

/** What both kinds of provider have in common. Their owner is the account that signs in to the portal. */
function createKind<New extends object, Shown extends { id: string }>(
  records: Records,
  clock: Clock,
  name: string,
  describe: (data: Kept<New>) => object,
) {
  const table = records.table<Kept<New>>(name);

  const reviewStatusOf = ({ submitted, passes }: Check): KycStatus =>
    submitted === undefined
      ? "pending"
      : progressOf(clock, submitted, [
          { status: "under_review", lasts: REVIEW },
          { status: passes ? "approved" : "rejected" },
        ]).status;
  const shown = ({ id, owner, data }: Row<Kept<New>>) => {
    const { submitted, passes, ...record } = data;
    return {
      ...record,
      ...describe(data),
      id,
      user_id: owner,
      kyc_status: reviewStatusOf(data),
    } as unknown as Shown;
  };

  const kind = {
    /** The record of an account, if it has one of this kind. */
    of(userId: string) {
      const row = table.byKey(userId);
      return row && shown(row);
    },
    /** By the record's own id, which others cannot use. */
    own(userId: string, id: string) {
      const provider = kind.of(userId);
      if (provider?.id !== id) throw notFound("This provider");
      return provider;
    },
    /** One for each account; whoever sends the same again, because an answer was lost, has it already. */
    signUp(userId: string, provider: New) {
      const row = table.once(userId, userId, () => provider);
      if (Object.entries(provider).some(([field, value]) => row.data[field as keyof New] !== value))
        throw new Refusal(409, "This number is registered already. Please sign in.");
      return shown(row);
    },
    change(userId: string, changes: Partial<Kept<New>>) {
      const row = table.byKey(userId);
      if (!row) throw notFound("This provider");
      table.put(row.id, { ...row.data, ...changes });
    },
    /** When the papers were handed in that were rejected; others are asked for since then. */
    rejectedAt(userId: string) {
      const row = table.byKey(userId);
      return row && reviewStatusOf(row.data) === "rejected" ? row.data.submitted : undefined;
    },
    /** Hands in the papers. They are under review for two minutes; then the provider is approved, or rejected. */
    submit: (userId: string, license_number: string, passes = true) =>
      kind.change(userId, { license_number, passes, submitted: clock.now() } as Partial<Kept<New>>),
    /** Whom patients may find. */
    approved: () =>
      table
        .all()
        .filter(({ data }) => reviewStatusOf(data) === "approved")
        .map(shown),
  };
  return kind;
}

/** What has a fee is offered. */
const offersOf = (offer: Partial<ConsultantOffer>) =>
  Object.fromEntries(CONSULTATION_MODES.map(({ id, fee }) => [`offers_${id}`, !!offer[fee]]));

const profileOf = ({
  user_id,
  phone,
  email,
  license_number,
  session_duration = 45,
  ...profile
}: WellnessConsultant): ConsultantProfile => ({ ...profile, session_duration });

/** The first and the last one count. */
const daysOf = ({ start_date, end_date }: Pick<RetreatSession, "start_date" | "end_date">) =>
  (momentOf(end_date) - momentOf(start_date)) / day + 1;

/** Who offers what in the wellness area: consultants, and retreat centres with their sessions. */
export function createProviders(
  records: Records,
  clock: Clock,
  bookings: Bookings,
  outbox: Pick<Outbox, "send">,
) {
  const consultant = createKind<NewConsultant & Partial<ConsultantOffer>, WellnessConsultant>(
    records,
    clock,
    "wellness_consultants",
    offersOf,
  );
  const retreat_center = createKind<NewRetreatCenter, RetreatCenter>(
    records,
    clock,
    "retreat_centers",
    () => ({}),
  );
  const sessions = records.table<NewRetreatSession & { price: number }>("retreat_sessions");

  const today = () => dayInIndia(clock.now());
  const staysAt = (retreatId: string) => bookings.queued(stays, { retreatId });
  const guestsAt = (retreatId: string) =>
    staysAt(retreatId).reduce((sum, { details }) => sum + details.guests_count, 0);
  const sessionOf = ({ id, data }: Row<NewRetreatSession & { price: number }>): RetreatSession => ({
    ...data,
    id,
    spots_booked: guestsAt(id),
    is_active: data.end_date >= today(),
  });

  return {
    /** By the names that the papers' endpoints give the two kinds. */
    consultant: {
      ...consultant,
      /** What patients booked: the next session first, and those that are over at the end. */
      bookingsOf(userId: string): ConsultationBooking[] {
        const booked = bookings
          .queued(consultations, { consultantId: consultant.of(userId)?.id })
          .sort(byTime);
        const isOver = ({ status }: (typeof booked)[number]) => status === "completed";
        return [...booked.filter((one) => !isOver(one)), ...booked.filter(isOver).reverse()].map(
          consultationOf,
        );
      },
    },
    retreat_center: {
      ...retreat_center,
      /** What patients booked, the newest first. */
      bookingsOf: (userId: string): RetreatBooking[] =>
        sessions
          .of(userId)
          .flatMap(({ id }) => staysAt(id))
          .sort((a, b) => b.at - a.at)
          .map(stayOf),
    },

    /** A centre's sessions, the newest first. */
    sessionsOf: (userId: string) => sessions.of(userId).map(sessionOf),
    /** Refused until the centre is approved. The same key adds it once. */
    addSession(userId: string, session: NewRetreatSession, key?: string) {
      const { price, start_date, end_date } = session;
      if (retreat_center.of(userId)?.kyc_status !== "approved")
        throw new Refusal(409, "You can create sessions once your documents are approved.");
      if (!isDay(start_date) || !isDay(end_date)) throw new Refusal(400, TYPED_DAY);
      if (end_date < start_date) throw new Refusal(400, "The last day cannot be before the first.");
      if (daysOf(session) > 365) throw new Refusal(400, "A retreat cannot take longer than a year.");
      if (!price || price < 0) throw new Refusal(400, "Please enter a price above ₹0.");
      const add = () => {
        if (start_date <= today()) throw new Refusal(400, "A retreat can begin tomorrow at the earliest.");
        return { ...session, price };
      };
      return sessionOf(sessions.once(userId, key, add));
    },

    /** Sends a message to whoever offers a consultation or a retreat; the invented ones have no phone. */
    tell(offerId: string, text: string) {
      const owner = sessions.get(offerId)?.owner;
      const provider = owner
        ? retreat_center.of(owner)
        : consultant.approved().find(({ id }) => id === offerId);
      if (provider) outbox.send(provider.phone, text, provider.user_id);
    },

    /** Before the account goes: nobody waits for who is not there any more. */
    leave(userId: string) {
      const title = "Booking cancelled";
      const consultantId = consultant.of(userId)?.id;
      if (consultantId)
        bookings.callOff(consultations, { consultantId }, (session) => ({
          title,
          message: `${session.consultant} has left. Your session on ${dayText(session.scheduled_date)} will not take place.`,
        }));
      for (const { id: retreatId } of sessions.of(userId))
        bookings.callOff(stays, { retreatId }, ({ retreat, center, start_date }) => ({
          title,
          message: `${center} has left. ${retreat} on ${dayText(start_date)} will not take place.`,
        }));
    },

    /** Patients find who is approved and has set a fee, before the invented ones. */
    consultants: (): ConsultantProfile[] => [
      ...consultant
        .approved()
        .filter((one) => modesOf(one).length)
        .map(profileOf),
      ...inventedConsultants,
    ],
    /** What patients can still join, the next one first. */
    retreats(): Retreat[] {
      const offered = retreat_center
        .approved()
        .flatMap(({ user_id, name, city, state, description, cover_photo }) =>
          sessions.of(user_id).map((row): Retreat => {
            const { spots_booked, is_active, ...session } = sessionOf(row);
            return {
              ...session,
              center: { name, city, state, description, cover_photo },
              duration_days: daysOf(session),
              spots_available: session.capacity - spots_booked,
            };
          }),
        );
      const invented = retreatsAfter(today()).map((retreat) => ({
        ...retreat,
        spots_available: retreat.spots_available - guestsAt(retreat.id),
      }));
      return [...offered.filter(({ start_date }) => start_date > today()), ...invented].sort((a, b) =>
        a.start_date.localeCompare(b.start_date),
      );
    },
  };
}

export type Providers = ReturnType<typeof createProviders>;
