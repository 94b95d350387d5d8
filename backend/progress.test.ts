import { createClock, hour, minute } from "./clock";
import { progressOf } from "./progress";

const booked = Date.parse("2027-01-01T09:00+05:30");
const at = (time: string) => Date.parse(`2027-01-01T${time}+05:30`);

/** A booking that is confirmed after a minute and holds for an hour of the day. */
const steps = (begins: number) =>
  [
    { status: "pending", lasts: minute },
    { status: "confirmed", until: begins },
    { status: "in_progress", until: begins + hour },
    { status: "completed" },
  ] as const;

test.each([
  ["09:00", "pending", "09:01"],
  ["09:01", "confirmed", "11:00"],
  ["11:30", "in_progress", "12:00"],
  ["23:00", "completed", undefined],
])("for eleven o'clock, at %s: %s", (now, status, next) => {
  const story = progressOf(
    createClock(1, () => at(now)),
    booked,
    steps(at("11:00")),
  );
  expect(story.status).toBe(status);
  expect(story.next?.time).toBe(next && at(next));
});

test("a moment that had passed is no step back, a faster clock comes to it sooner, and what was stopped stays", () => {
  const now = (time: string, pace = 1) => createClock(pace, () => at(time));
  expect(progressOf(now("09:01"), booked, steps(at("08:30"))).status).toBe("in_progress");
  expect(progressOf(now("09:12", 10), booked, steps(at("11:00"))).status).toBe("in_progress");
  const stopped = progressOf(now("23:00"), booked, steps(at("11:00")), at("10:00"));
  expect(stopped).toMatchObject({ status: "confirmed", next: undefined });
  expect(stopped.since("in_progress")).toBe(-hour);
  expect(stopped.since("confirmed")).toBe(59 * minute);
});
