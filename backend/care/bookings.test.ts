/*
 * Checks how bookings are made, found again, moved, cancelled, listed and paid with points, using
 * two small kinds declared here. One has a day, a slot, a queue and a limit; the other leaves the
 * time open and has none of these. Each test calls setUp for its own in-memory records and its own
 * time, which starts at nine in the morning in India on 1 January 2027 and moves on with pass.
 * Inbox, points and bookings share those records, so what a booking does to the others can be read
 * back.
 */
import type { FastifyRequest } from "fastify";
import { createClock, day, hour, minute } from "../clock";
import { createInbox } from "../people/inbox";
import { createPoints } from "../people/points";
import { openRecords } from "../store/records";
import { bookingKind, createBookings } from "./bookings";
import { visitHours } from "./visitHours";

interface Visit {
  doctor: string;
  day: string;
  slot: string;
}

const visits = bookingKind({
  name: "visit",
  letters: "VIS",
  when: ({ day, slot }) => [day, slot],
  steps: ({ day, slot }: Visit) => [
    { status: "pending", lasts: minute },
    { status: "confirmed", until: visitHours(day, slot).ends },
    { status: "completed" },
  ],
  notice: ({ doctor }) => ({
    title: "Visit booked",
    message: `With ${doctor}.`,
    screen: "/main/my-bookings",
  }),
  line: ({ doctor }) => ({ what: doctor }),
  // The slot is left out, so tokens and the limit of four count over a doctor's whole day.
  queue: ({ doctor, day }) => `${doctor} ${day}`,
  most: 4,
  changeable: { while: ["pending", "confirmed"], cancelled: "cancelled" },
});
/**
 * Without changeable, a call can be neither moved nor cancelled, however new it is.
 */
const calls = bookingKind({
  name: "call",
  letters: "CAL",
  when: "soon",
  // The type of the unused parameter is what tells bookingKind which details a call has.
  steps: (_: { phone: string }) => [{ status: "REQUESTED" }],
  notice: () => ({ title: "Call booked", message: "We call you.", screen: "/main/home" }),
  // A call has no day of its own, so comingUp takes the day from next, here the moment of booking.
  line: (_, booked) => ({ what: "A call", next: booked }),
});

const setUp = () => {
  let now = Date.parse("2027-01-01T09:00+05:30");
  // Each call of this function moves time on by a millisecond.
  const clock = createClock(1, () => now++);
  const records = openRecords(":memory:", clock.now);
  const inbox = createInbox(records, clock.now);
  const points = createPoints(records);
  const bookings = createBookings(records, clock, inbox, points);
  points.earnedBy("visit", bookings.worth(visits));
  // The id is the same each time, unlike a visit's, which is the id of the booking.
  points.earnedBy("assessment", () => ({ id: "first", points: 500 }));
  const request = (user?: string, key?: string) =>
    ({ user: user && { _id: user }, headers: { "idempotency-key": key } }) as unknown as FastifyRequest;
  return {
    inbox,
    points,
    bookings,
    request,
    pass: (ms: number) => {
      now += ms;
    },
  };
};
const visit = { doctor: "Dr. Rao", day: "2027-01-02", slot: "10:00 AM" };

test("a booking comes once, goes on by itself, and stands in its owner's list alone", () => {
  const { bookings, inbox, request, pass } = setUp();
  const first = bookings.book(visits, request("asha", "k1"), visit, { price: 800 });
  // The repeat names no price, yet 800 comes back: the key finds the stored booking and nothing
  // new is opened.
  expect(bookings.book(visits, request("asha", "k1"), visit)).toMatchObject({ id: first.id, price: 800 });
  // One message for two requests shows that the repeat did not tell the inbox again.
  expect(inbox.of("asha")).toMatchObject([
    { message: "With Dr. Rao. Your token number is 1.", data: { screen: "/main/my-bookings" } },
  ]);
  // The same key of another person, or for another kind, is another request.
  expect(bookings.book(visits, request("vikram", "k1"), visit).token).toBe(2);
  bookings.book(calls, request("asha", "k1"), { phone: "9820012345" });
  // Another day is another queue, so the token starts from 1 again.
  const later = bookings.book(visits, request("asha"), { ...visit, day: "2027-01-03" });
  expect([first.token, later.token]).toEqual([1, 1]);

  const states = () =>
    bookings
      .of("asha", visits, calls)
      .map((one) => (one.kind === "visit" ? one.details.doctor : one.details.phone) + one.status);
  expect(states()).toEqual(["Dr. Raopending", "9820012345REQUESTED", "Dr. Raopending"]);
  // It is now noon on 2 January: the visit at ten is over, while the one on the 3rd is still
  // ahead.
  pass(day + 3 * hour);
  expect(states()).toEqual(["Dr. Raoconfirmed", "9820012345REQUESTED", "Dr. Raocompleted"]);
  expect(bookings.of("asha", visits)).toHaveLength(2);
  expect(() => bookings.own(visits, "vikram", first.id)).toThrow("was not found");
  // Owner and id are right here; the kind alone does not match.
  expect(() => bookings.own(calls, "asha", first.id)).toThrow("was not found");
});

test("a booking is moved and cancelled until its time has come", () => {
  const { bookings, request, pass } = setUp();
  const { id } = bookings.book(visits, request("asha"), visit);
  pass(hour);
  bookings.move(visits, "asha", id, { day: "2027-01-05" });
  // After an hour the visit was confirmed; moving it sets a new booked time, so its steps start
  // over at pending.
  expect(bookings.own(visits, "asha", id)).toMatchObject({
    status: "pending",
    details: { day: "2027-01-05" },
  });
  // This goes past the first slot on the 2nd, so cancelling works only because the visit now
  // stands on the 5th.
  pass(2 * day);
  expect(() => bookings.cancel(visits, "vikram", id)).toThrow("was not found");
  bookings.cancel(visits, "asha", id, "I am well again");
  // The second call returns before the state is looked at; a cancelled visit would otherwise be
  // refused as no longer changeable.
  bookings.cancel(visits, "asha", id);
  pass(9 * day);
  expect(bookings.own(visits, "asha", id).status).toBe("cancelled");
  expect(() => bookings.move(visits, "asha", id, {})).toThrow("can no longer be changed");

  const past = bookings.book(visits, request("asha"), { ...visit, day: "2027-02-01" });
  pass(60 * day);
  expect(() => bookings.cancel(visits, "asha", past.id)).toThrow("can no longer be changed");
  const call = bookings.book(calls, request("asha"), { phone: "9820012345" });
  expect(() => bookings.cancel(calls, "asha", call.id)).toThrow("can no longer be changed");
});

test("what is still to come is told day by day, and leaves times for others", () => {
  const { bookings, request, pass } = setUp();
  const told = () => bookings.comingUp("asha").map(({ what, day, time }) => [what, day, time].join(" "));
  const slots = ["12:00 PM", "11:00 AM", "2:00 PM", "3:00 PM"];
  for (const slot of slots) bookings.book(visits, request("asha"), { ...visit, slot });
  expect(() => bookings.book(visits, request("asha"), visit)).toThrow("You have 4 bookings there already");
  // The full queue is that of the 2nd, so a visit on the 1st is still allowed.
  const { id } = bookings.book(visits, request("asha"), { ...visit, day: "2027-01-01" });
  bookings.book(calls, request("asha"), { phone: "9820012345" });
  bookings.book(visits, request("vikram"), visit);
  // The call counts from nine, when it was booked, and so precedes the visit at ten. Visits follow
  // by their hour, not in the order of booking.
  expect(told().slice(0, 3)).toEqual([
    "A call 2027-01-01 ",
    "Dr. Rao 2027-01-01 10:00 AM",
    "Dr. Rao 2027-01-02 11:00 AM",
  ]);
  bookings.cancel(visits, "asha", id);
  // Just past two on the 2nd, the two o'clock visit has begun but not ended, so it still counts.
  // The call went with the end of the 1st.
  pass(day + 5 * hour);
  expect(told()).toEqual(["Dr. Rao 2027-01-02 2:00 PM", "Dr. Rao 2027-01-02 3:00 PM"]);
  // Five visits now share this queue, but the two that are over no longer count towards the limit.
  bookings.book(visits, request("asha"), { ...visit, slot: "5:00 PM" });
});

test("points are taken with a booking or not at all, and earned on what was left to pay", () => {
  const { bookings, points, request } = setUp();
  const balance = () => points.balance("asha").totalPoints;
  points.award("asha", "assessment");
  const book = (wanted: number, key: string) =>
    bookings.book(visits, request("asha", key), visit, { price: 80, points: wanted });
  expect(() => book(501, "k1")).toThrow("You only have 500 points");
  expect(bookings.of("asha", visits)).toEqual([]);
  const { id, amount } = book(500, "k2");
  book(500, "k2");
  // Of 500 points, 400 were spent to take 40 rupees off the price of 80. The repeat with the same
  // key took nothing more.
  expect([amount, balance()]).toEqual([40, 100]);
  points.award("asha", "visit", id);
  points.award("asha", "visit", id);
  // The 40 rupees left to pay earned 40 points, and the second award for the same booking added
  // none.
  expect(balance()).toBe(140);
  bookings.cancel(visits, "asha", id);
});

test("who is not signed in finds a booking again by its id, also after signing in", () => {
  const { bookings, request } = setUp();
  // Without a user the wanted points are ignored, as there is no balance to take them from.
  const { id } = bookings.book(calls, request(undefined, "k1"), { phone: "9820012345" }, { points: 100 });
  expect(bookings.book(calls, request(undefined, "k1"), { phone: "9820012345" }).id).toBe(id);
  for (const user of [undefined, "asha"])
    expect(bookings.own(calls, user, id).details.phone).toBe("9820012345");
  const own = bookings.book(calls, request("asha"), { phone: "9820012345" });
  // A booking made while signed in belongs to that person, so its id alone does not open it.
  expect(() => bookings.own(calls, undefined, own.id)).toThrow("was not found");
});
