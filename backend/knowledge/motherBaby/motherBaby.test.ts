/*
 * Checks three things: how a task's state moves with the date, that the milestones name danger
 * signs, and that the lab catalogue offers the tests the tasks ask for. The state checks pass in
 * their own dates and count from one fixed last period, so the day of the run does not change
 * them.
 */
import type { JourneyType } from "@/domain/motherBaby";
import { pricedPackages, singles } from "../labTests/catalogue";
import { milestoneFor } from "./milestones";
import { TASKS, taskState } from "./tasks";

const lastPeriod = "2026-10-01";
const stateOf = (id: string, started: string, today: string) =>
  taskState(TASKS.pregnancy.find((task) => task.id === id)!, lastPeriod, started, today);

test("a task is due in its weeks, then overdue as long as it still helps", () => {
  const scan = (today: string) => stateOf("anc-screening-scan", "2026-10-10", today);
  // These dates lie 61, 80 and 101 days after the last period, so 8, 11 and 14 full weeks against
  // a span of 11 to 13 without a third value.
  expect([scan("2026-12-01"), scan("2026-12-20"), scan("2027-01-10")]).toEqual([
    "upcoming",
    "due",
    undefined,
  ]);
  expect(stateOf("anc-first-tests", "2026-10-10", "2027-02-20")).toBe("overdue");
  // Who begins late has missed nothing yet.
  expect(stateOf("anc-first-tests", "2027-02-10", "2027-02-20")).toBe("due");
});

test("every week and month has a milestone that says which signs are dangerous", () => {
  const stages: [JourneyType, number][] = [
    ["pregnancy", 43],
    ["baby_tracking", 131],
    ["postpartum", 24],
    ["pre_pregnancy", 12],
  ];
  for (const [type, last] of stages)
    for (let at = 0; at <= last; at++) {
      const { title, warning_signs } = milestoneFor(type, at);
      expect(title).toBeTruthy();
      expect(warning_signs.join(" ")).toMatch(/112|hospital|doctor/);
    }
});

test("every test that a task asks for can be booked under its name", () => {
  const offered = [...singles, ...pricedPackages].map(({ name }) => name);
  // One test_name may list several tests, so a single name must not contain a comma followed by a
  // space.
  const wanted = Object.values(TASKS).flatMap((tasks) =>
    tasks.flatMap(({ test_name }) => test_name?.split(", ") ?? []),
  );
  expect(wanted.filter((name) => !offered.includes(name))).toEqual([]);
});
