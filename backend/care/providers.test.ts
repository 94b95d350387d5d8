/*
 * Checks how consultants and retreat centres go from sign-up through the review of their papers to
 * being found by patients. Each test gets its own in-memory records and a clock moved by hand, so
 * reviews end and sessions expire without waiting. The steps within a test build on each other,
 * and their order matters.
 */
import { createClock, day, minute } from "../clock";
import { createInbox } from "../people/inbox";
import { createPoints } from "../people/points";
import { openRecords } from "../store/records";
import { createBookings } from "./bookings";
import { createProviders } from "./providers";

const setUp = () => {
  let now = Date.parse("2027-01-01T09:00+05:30");
  const clock = createClock(1, () => now);
  const records = openRecords(":memory:", clock.now);
  const bookings = createBookings(records, clock, createInbox(records, clock.now), createPoints(records));
  const providers = createProviders(records, clock, bookings, { send() {} });
  // The clock reads now through its closure, so raising it here ages all that was stored before.
  const pass = (ms: number) => {
    now += ms;
  };
  return { ...providers, pass };
};

const asha = {
  phone: "9820012345",
  full_name: "Asha Vaidehi",
  title: "Counsellor",
  bio: "I listen.",
  city: "Pune",
  state: "Maharashtra",
  email: "asha@calm.in",
  license_number: "MH-77",
  experience_years: 6,
};
const house = {
  phone: "9820012345",
  name: "Calm House",
  description: "",
  address: "",
  city: "Pune",
  state: "Maharashtra",
  pincode: "",
  email: "",
  website: "",
};
/**
 * Crosses the end of a month on purpose of counting: the 30th, the 31st, the 1st and the 2nd make
 * 4 days.
 */
const week = {
  title: "A Calm Week",
  description: "",
  program_type: "Yoga",
  start_date: "2027-01-30",
  end_date: "2027-02-02",
  capacity: 12,
  price: 9000,
};

test("patients find a consultant with approved papers and a fee, and nothing private of them", () => {
  const { consultant, consultants, pass } = setUp();
  const { id } = consultant.signUp("asha", asha);
  expect(consultant.signUp("asha", asha).id).toBe(id);
  expect(() => consultant.signUp("asha", { ...asha, full_name: "Usha" })).toThrow(/registered already/);
  expect(() => consultant.own("vikram", id)).toThrow(/not found/);
  const status = () => consultant.of("asha")?.kyc_status;
  const found = () => consultants().find((one) => one.id === id);

  // A fee of 0 counts as not offered, so only video shows up later.
  consultant.change("asha", { video_session_fee: 900, chat_session_fee: 0 });
  expect([status(), found()]).toEqual(["pending", undefined]);
  // The last argument decides the outcome in advance: these papers are rejected once the review
  // time is over.
  consultant.submit("asha", "MH-78", false);
  expect([status(), found()]).toEqual(["under_review", undefined]);
  pass(2 * minute);
  expect([status(), found()]).toEqual(["rejected", undefined]);
  // Handing in again starts a new review, and this time approval is the default.
  consultant.submit("asha", "MH-79");
  pass(2 * minute);
  expect(status()).toBe("approved");
  expect(found()).toMatchObject({ full_name: "Asha Vaidehi", offers_video: true, offers_chat: false });
  // "MH-7" is the shared start of all three licence numbers used above, so none of them can slip
  // through.
  for (const hidden of ["9820012345", "asha@calm.in", "MH-7", '"asha"'])
    expect(JSON.stringify(found())).not.toContain(hidden);
});

test("an approved centre's sessions can be joined until the day on which they begin", () => {
  const { retreat_center, addSession, sessionsOf, retreats, pass } = setUp();
  retreat_center.signUp("asha", house);
  expect(() => addSession("asha", week)).toThrow(/approved/);
  retreat_center.submit("asha", "MH-78");
  pass(2 * minute);
  // In turn: not a calendar day, an end before the start, a start today instead of tomorrow, and
  // no price.
  for (const wrong of [
    { start_date: "30 January" },
    { end_date: "2027-01-29" },
    { start_date: "2027-01-01" },
    { price: null },
  ])
    expect(() => addSession("asha", { ...week, ...wrong })).toThrow();

  // Sending the same key again must return the first session, not add another.
  const { id } = addSession("asha", week, "k1");
  expect(addSession("asha", week, "k1").id).toBe(id);
  const found = () => retreats().find((one) => one.id === id);
  expect(found()).toMatchObject({ duration_days: 4, spots_available: 12, center: { name: "Calm House" } });
  expect(JSON.stringify(found())).not.toContain("9820012345");
  // Now it is the session's first day: patients no longer find it, but it stays active for its
  // centre until the last day is over.
  pass(29 * day);
  expect([found(), sessionsOf("asha")[0]?.is_active]).toEqual([undefined, true]);
  // One day past the end, on the 3rd, the session is no longer active.
  pass(4 * day);
  expect(sessionsOf("asha")[0]?.is_active).toBe(false);
});
