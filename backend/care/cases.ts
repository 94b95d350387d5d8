import { type CaseSocketMessage, type EmergencyCase, isEmergencyType } from "@/domain/emergency";
import { knownPoint, type SentPoint } from "@/domain/geo";
import { transportOf } from "@/domain/transport";
import { type Clock, day } from "../clock";
import { notFound, ownKey, Refusal } from "../http/requests";
import type { Sockets } from "../http/sockets";
import type { Inbox } from "../people/inbox";
import { hospitalsNear, placeAt } from "../places/localities";
import { newId, type Records, type Row } from "../store/records";
import { arrivalOf, lifeOf, type StoredCase } from "./caseSteps";
import { respondersOf, viewOf } from "./caseView";

type CaseRow = Row<StoredCase>;

/** Real milliseconds between two positions of a responder. */
const positionsEvery = 3000;
/** Nobody has more cases open at a time. */
const recent = 20;
/** Nobody calls help so often in a day; without end, it would fill the disk for all others. */
export const mostADay = 100;
/** Partner hospitals are asked within this many kilometres, and at most this many of them. */
const reachKm = 10;
const asked = 5;

const addressAt = (location: SentPoint) => {
  const point = knownPoint(location);
  const place = point && placeAt(point);
  return place && `Near ${place.name}, ${place.city}`;
};

/** The way back to a case from the inbox, for one that home does not show or no longer shows. */
const noticeOf = ({ id, data: { type, location, forSomeoneElse, patient } }: CaseRow) => {
  const service = transportOf(type);
  const whom = forSomeoneElse && patient.name ? `For ${patient.name}. ` : "";
  const place = location.address ? `${service ? "From: " : ""}${location.address}. ` : "";
  return {
    title: service ? `${service.name} booked` : "Emergency help called",
    message: `${whom}${place}Open this to see how it stands.`,
    notification_type: "info",
    data: { screen: `/main/case-status/${id}` },
  };
};

/** The cases of all patients, and what their open sockets are told of them. */
export function createCases(records: Records, clock: Clock, sockets: Sockets, inbox: Inbox) {
  const table = records.table<StoredCase>("cases", { most: Number.POSITIVE_INFINITY }).foundBy("supportId");
  /** Cases whose owner is listening: what they were last told, and the timer for what comes next. */
  const followed = new Map<string, { status: string; timer: NodeJS.Timeout }>();
  const positionsOf = (id: string) => `positions of ${id}`;

  const own = (user: string, row: CaseRow | undefined) => {
    if (row?.owner !== user) throw notFound("This case");
    return row;
  };

  /** The newest emergency that has not ended, and the newest of all. Booked transports are none. */
  const emergencyOf = (user: string) => {
    const rows = table.of(user, { limit: recent }).filter((row) => isEmergencyType(row.data.type));
    return { active: rows.find((row) => lifeOf(row, clock).open), newest: rows[0] };
  };

  const push = (row: CaseRow) => {
    const message = { type: "CASE_UPDATE", case: viewOf(row, clock) } satisfies CaseSocketMessage;
    if (isEmergencyType(row.data.type)) sockets.toUser(row.owner, message);
    else sockets.toSubscribers(row.owner, row.id, message);
  };

  const pushPositions = ({ id, owner, data }: CaseRow, life: ReturnType<typeof lifeOf>) => {
    for (const [provider_type, responder] of Object.entries(respondersOf(data, life))) {
      if (!responder?.location) continue;
      const { id: provider_id, location, eta_minutes, distance_km } = responder;
      sockets.toSubscribers(owner, positionsOf(id), {
        type: "case_location_update",
        case_id: id,
        data: { provider_type, provider_id, location, eta_minutes, distance_km },
      });
    }
  };

  const unfollow = (id: string) => {
    const last = followed.get(id);
    clearTimeout(last?.timer);
    followed.delete(id);
    return last;
  };

  /** Tells the owner what happens by itself, for as long as they listen; always from the stored times. */
  const follow = (id: string) => {
    const last = unfollow(id);
    const row = table.get(id);
    if (!row || !sockets.isOpen(row.owner)) return;
    const life = lifeOf(row, clock);
    if (last && last.status !== life.status) push(row);
    if (!life.next) return;
    const heard = sockets.isHeard(row.owner, positionsOf(id));
    if (heard) pushPositions(row, life);
    const wait = clock.until(row.data.calledAt, life.next.begins) + 1;
    // The app's toolkit declares the global function with another result than Node's.
    const timer = setTimeout(follow, heard ? Math.min(wait, positionsEvery) : wait, id) as unknown;
    followed.set(id, { status: life.status, timer: (timer as NodeJS.Timeout).unref() });
  };

  const tell = (row: CaseRow) => {
    unfollow(row.id);
    push(row);
    follow(row.id);
  };

  sockets.greet((user, socket) => {
    // The newest one also when it has ended: a socket that was cut may have missed that.
    const { active, newest } = emergencyOf(user);
    const row = active ?? newest;
    if (!row) return;
    sockets.send(socket, { type: "CASE_UPDATE", case: viewOf(row, clock) });
    follow(row.id);
  });
  for (const type of ["subscribe_case", "subscribe_case_locations"])
    sockets.on(type, (user, { case_id }, socket) => {
      const row = typeof case_id === "string" ? table.get(case_id) : undefined;
      if (row?.owner !== user) return;
      sockets.subscribe(socket, type === "subscribe_case" ? row.id : positionsOf(row.id));
      follow(row.id);
    });

  return {
    /** Whom to ask for help at a place, and since when. */
    callTo: (location: StoredCase["location"]) => ({
      location: { ...location, address: location.address || addressAt(location) },
      calledAt: clock.now(),
      hospitals: (knownPoint(location) ? hospitalsNear(location, reachKm) : [])
        .slice(0, asked)
        .map(({ name, phone, latitude, longitude, distanceKm }) => ({
          name,
          phone,
          latitude,
          longitude,
          distanceKm,
        })),
    }),

    /** By its id, or by the key it was sent with: a phone that lost the answer knows no other. */
    own: (user: string, id: string) => own(user, table.get(id) ?? table.byKey(ownKey(user, id))),
    /** The case that a hospital's support case belongs to. */
    ofSupport: (user: string, supportId: string) => own(user, table.find("supportId", supportId)[0]),
    life: (row: CaseRow) => lifeOf(row, clock),
    view: (row: CaseRow): EmergencyCase => viewOf(row, clock),

    responders: (row: CaseRow) => respondersOf(row.data, lifeOf(row, clock)),

    /** Opens a case; a key that is known gives the first case again, whatever became of it. */
    open(user: string, key: string | undefined, describe: (id: string) => StoredCase): CaseRow {
      const known = key && table.byKey(key);
      if (known) return known;
      if (table.of(user, { since: clock.now() - day, limit: mostADay }).length === mostADay)
        throw new Refusal(429, "You have asked for help very often today. Please call 112.");
      const row = records.together(() => {
        const id = newId();
        const added = table.add(user, describe(id), { id, key });
        inbox.tell(user, noticeOf(added));
        return added;
      });
      tell(row);
      return row;
    },
    active: (user: string) => emergencyOf(user).active,
    /** The emergencies that have ended, newest first. */
    ended: (user: string) =>
      table
        .of(user, { limit: recent })
        .filter((row) => isEmergencyType(row.data.type) && !lifeOf(row, clock).open),
    /** The emergencies that have brought somebody to a hospital themselves, and not a person whom they helped. */
    arrivals: (user: string) =>
      table.of(user, { limit: recent }).flatMap((row) => {
        const arrival = arrivalOf(lifeOf(row, clock));
        return arrival && !row.data.forSomeoneElse ? [{ row, at: arrival.time }] : [];
      }),

    change(row: CaseRow, changes: Partial<StoredCase>) {
      const changed = { ...row, data: { ...row.data, ...changes } };
      table.put(row.id, changed.data);
      tell(changed);
      return changed;
    },
    stop() {
      for (const id of followed.keys()) unfollow(id);
    },
  };
}
