import type { FastifyRequest } from "fastify";
import { readDay, timeText } from "@/domain/date";
import { type Clock, day, dayInIndia, momentOf } from "../clock";
import { guest, notFound, Refusal, sendingKey } from "../http/requests";
import type { Inbox } from "../people/inbox";
import { type Points, pointsFor } from "../people/points";
import { progressOf, type Step } from "../progress";
import { newCode, type Records, type Row } from "../store/records";
import { stillToCome, visitHours } from "./visitHours";

/** What "When is my appointment?" says of a booking, before the day and the time. */
interface Line {
  what: string;
  whom?: string | null;
  /** The moment of the next visit, where whoever comes finds the time. */
  next?: number;
  /** It comes again and again from its day on. */
  isRegular?: boolean;
}

/** How one kind of booking differs from the others. `Details` are the fields that only this kind has. */
interface Kind<Name extends string, Details extends object, Status extends string> {
  /** As it is stored. */
  name: Name;
  /** Begins the id, which people are shown: "LAB" for LAB-7K2M9QXA. */
  letters: string;
  /** The day and the slot of the visit, which must be still to come; "soon" where whoever comes finds the time. */
  when: "soon" | ((details: Details) => readonly [day: string, slot: string]);
  /** What happens to it by itself from the moment when it was booked, or moved to another time. */
  steps: (details: Details, booked: number) => readonly Step<Status>[];
  /** What the inbox says of a new one, and the screen that a tap opens. */
  notice: (details: Details, id: string) => { title: string; message: string; screen: string };
  line: (details: Details, booked: number, clock: Clock) => Line;
  /** Where people are seen in turn: bookings with the same text stand in one queue and get the tokens 1, 2, 3. */
  queue?: (details: Details) => string;
  /** False where each of them has a time or a place of their own. */
  tokens?: false;
  /**
   * Two bookings with the same text here are one booking made twice. The second is refused, whether it comes from the
   * same person or from somebody else in the same queue.
   */
  once?: (details: Details) => string;
  /** How many that are still to come one person may have in a queue, so that times are left for others. */
  most?: number;
  /** Where people may cancel and move it: in which states, and what a cancelled one is called. */
  changeable?: { while: readonly NoInfer<Status>[]; cancelled: Status };
}

const kinds = new Map<string, AnyKind>();

/** Declares a kind of booking; its types follow from what is written. */
export function bookingKind<const Name extends string, Details extends object, Status extends string>(
  kind: Kind<Name, Details, Status>,
) {
  kinds.set(kind.name, kind);
  return kind;
}

/** A booking as it stands now. */
interface Booking<Name, Details, Status extends string> {
  kind: Name;
  id: string;
  /** When it was made. */
  at: number;
  status: Status;
  /** The steps that it has come to, with the moments when they began. */
  reached: (Step<Status> & { time: number })[];
  details: Details;
  token?: number;
  /** Rupees. */
  price: number;
  /** What points have left of the price. */
  amount: number;
}

type AnyKind = Kind<string, never, string>;
type DetailsOf<K> = K extends Kind<string, infer Details, string> ? Details : never;
export type BookingOf<K> =
  K extends Kind<infer Name, infer Details, infer Status> ? Booking<Name, Details, Status> : never;

interface Terms {
  price?: number;
  points?: number;
  /** Throws what speaks against a new booking. */
  check?: () => void;
  /** What else a new one brings about. */
  then?: () => void;
}

interface Stored extends Omit<Booking<string, object, string>, "id" | "at" | "status" | "reached"> {
  queue?: string;
  /** Since when its steps go on. */
  booked: number;
  cancelledAt?: number;
  /** Why it was cancelled. */
  reason?: string;
}

export const BOOKED_ALREADY = "You have booked this already. It stands among your bookings.";

/** Everybody's bookings of every kind. */
export function createBookings(records: Records, clock: Clock, inbox: Inbox, points: Points) {
  const table = records.table<Stored>("bookings").foundBy("queue");

  const viewOf = <K extends AnyKind>(kind: K, { id, at, data }: Row<Stored>) => {
    const { queue, booked, cancelledAt, reason, ...rest } = data;
    const details = data.details as never;
    const { status, reached } = progressOf(clock, booked, kind.steps(details, booked), cancelledAt);
    const now = cancelledAt ? kind.changeable?.cancelled : status;
    return { ...rest, id, at, details, status: now, reached } as unknown as BookingOf<K>;
  };

  /** Whoever knows the id of a guest's booking may see it: the guest may have signed in since. */
  const rowOf = ({ name }: AnyKind, user: string | undefined, id: string) => {
    const row = table.get(id);
    const isTheirs = row?.owner === user || row?.owner === guest;
    if (!row || !isTheirs || row.data.kind !== name) throw notFound("This booking");
    return row;
  };

  /** What is stored of a booking that may still be changed. */
  const openOne = (kind: AnyKind, user: string, id: string) => {
    const row = rowOf(kind, user, id);
    if (!kind.changeable?.while.includes(viewOf(kind, row).status))
      throw new Refusal(409, "This booking can no longer be changed.");
    return row.data;
  };

  /** A place at the end of the queue. */
  const placeIn = (kind: AnyKind, details: object): Pick<Stored, "queue" | "token"> => {
    const queue = kind.queue?.(details as never);
    if (!queue || kind.tokens === false) return { queue };
    const tokens = table.find("queue", queue).map(({ data }) => data.token ?? 0);
    return { queue, token: Math.max(0, ...tokens) + 1 };
  };

  const refusePast = ({ when }: AnyKind, details: object) => {
    if (when !== "soon") stillToCome(...when(details as never), clock.now());
  };

  const refuseSecond = (kind: AnyKind, details: object, user: string, queue?: string) => {
    const { once } = kind;
    if (!once) return;
    const isSame = ({ data }: Row<Stored>) =>
      data.kind === kind.name && !data.cancelledAt && once(data.details as never) === once(details as never);
    if (table.of(user).some(isSame)) throw new Refusal(409, BOOKED_ALREADY);
    if (queue && table.find("queue", queue).some(isSame))
      throw new Refusal(409, "This time is taken by now. Please choose another.");
  };

  /** What is said of a booking for which somebody is still expected. */
  const aheadOf = ({ data }: Row<Stored>) => {
    const kind = kinds.get(data.kind);
    if (!kind || data.cancelledAt) return undefined;
    const details = data.details as never;
    const { next, isRegular, ...line } = kind.line(details, data.booked, clock);
    const [written, slot] = kind.when === "soon" ? [next && dayInIndia(next), ""] : kind.when(details);
    const date = readDay(written || "");
    if (!date) return undefined;
    const midnight = momentOf(date);
    const hours = visitHours(date, slot);
    // Without an hour it may come all day.
    const { begins, ends } = Number.isFinite(hours.ends) ? hours : { begins: midnight, ends: midnight + day };
    const isAhead = isRegular || ends > clock.now();
    return isAhead ? { ...line, day: date, time: timeText(slot), begins: next ?? begins } : undefined;
  };

  const refuseTooMany = ({ most }: AnyKind, user: string, queue = "") => {
    if (!most) return;
    const own = table.find("queue", queue).filter((row) => row.owner === user && aheadOf(row));
    if (own.length >= most)
      throw new Refusal(409, `You have ${most} bookings there already. Please leave some times for others.`);
  };

  return {
    /**
     * Makes a booking, once: a request that comes again after its answer was lost gets the first one. The price is
     * the backend's own, never the request's. `points` is how many the person wants to spend: they are taken with
     * the booking or not at all, and no more than the price allows.
     */
    book<K extends AnyKind>(
      kind: K,
      request: FastifyRequest,
      details: DetailsOf<K>,
      { price = 0, points: wanted = 0, check, then }: Terms = {},
    ) {
      const sent = sendingKey(request);
      // A phone that gives two kinds the same key still means two bookings.
      const key = sent && `${kind.name} ${sent}`;
      const user: string | undefined = request.user?._id;
      const open = () => {
        refusePast(kind, details);
        const place = placeIn(kind, details);
        refuseSecond(kind, details, user ?? guest, place.queue);
        refuseTooMany(kind, user ?? guest, place.queue);
        check?.();
        // The id alone opens a guest's booking, so it is too long to be guessed.
        const id = `${kind.letters}-${newCode(user ? 8 : 16)}`;
        const discount = user && wanted ? points.redeem(user, wanted, id, price).discountAmount : 0;
        if (user) {
          const { title, message, screen } = kind.notice(details as never, id);
          // Where people wait, it is asked for once more.
          const told = place.token ? `${message} Your token number is ${place.token}.` : message;
          inbox.tell(user, { title, message: told, notification_type: "info", data: { screen } });
        }
        const stored = {
          kind: kind.name,
          details,
          price,
          amount: price - discount,
          booked: clock.now(),
          ...place,
        };
        const row = table.add(user ?? guest, stored, { id, key });
        then?.();
        return row;
      };
      return viewOf(kind, (key && table.byKey(key)) || records.together(open));
    },

    /** A person's bookings of these kinds, newest first. */
    of: <Kinds extends AnyKind[]>(user: string, ...kinds: Kinds) =>
      table.of(user).flatMap((row) => {
        const kind: Kinds[number] | undefined = kinds.find(({ name }) => name === row.data.kind);
        return kind ? [viewOf(kind, row)] : [];
      }),

    /** What a person has before them, of all kinds, the earliest first. */
    comingUp: (user: string) =>
      table
        .of(user)
        .flatMap((row) => aheadOf(row) ?? [])
        .sort((a, b) => a.begins - b.begins),

    /** All in the queue that one with these details would join, whoever's they are. */
    queued: <K extends AnyKind>(kind: K, details: Partial<DetailsOf<K>>) =>
      table.find("queue", kind.queue?.(details as never) ?? "").map((row) => viewOf(kind, row)),

    /** One booking. Nobody finds another person's. */
    own: <K extends AnyKind>(kind: K, user: string | undefined, id: string) =>
      viewOf(kind, rowOf(kind, user, id)),

    /** Changes some of its details, such as the day. Its steps begin anew. */
    move<K extends AnyKind>(kind: K, user: string, id: string, changes: Partial<DetailsOf<K>>) {
      const data = openOne(kind, user, id);
      const details = { ...data.details, ...changes };
      refusePast(kind, details);
      table.put(id, { ...data, details, booked: clock.now(), ...placeIn(kind, details) });
    },

    /** Cancelling twice is no error: the first answer may have been lost. */
    cancel(kind: AnyKind, user: string, id: string, reason?: string) {
      if (rowOf(kind, user, id).data.cancelledAt) return;
      table.put(id, { ...openOne(kind, user, id), cancelledAt: clock.now(), reason });
    },

    /** Cancels what is still to come in a queue, because whoever offered it has left, and tells everybody why. */
    callOff<K extends AnyKind>(
      kind: K,
      details: Partial<DetailsOf<K>>,
      notice: (details: DetailsOf<K>) => { title: string; message: string },
    ) {
      for (const row of table.find("queue", kind.queue?.(details as never) ?? "")) {
        const { status, details } = viewOf(kind, row);
        if (!kind.changeable?.while.includes(status)) continue;
        const { screen } = kind.notice(details as never, row.id);
        table.put(row.id, { ...row.data, cancelledAt: clock.now() });
        inbox.tell(row.owner, { ...notice(details), notification_type: "warning", data: { screen } });
      }
    },

    /** How many points a booking of this kind earns: `points.earnedBy("doctor", bookings.worth(doctorVisit))`. */
    worth:
      (kind: AnyKind) =>
      (user: string, id = "") => {
        const { cancelledAt, amount } = rowOf(kind, user, id).data;
        return cancelledAt ? undefined : { id, points: pointsFor(amount) };
      },
  };
}

export type Bookings = ReturnType<typeof createBookings>;
