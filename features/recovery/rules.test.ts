import { isLocked, progressOf, stagesOf } from "./rules";

test.each([
  ["between two", [3, 7, 14], 7, "reached reached current"],
  ["before the first", [3, 7, 14], 2, "current upcoming upcoming"],
  ["at the end", [3, 7, 14], 30, "reached reached reached"],
  ["with one that has no day", [3, 0, 14], 5, "reached current current"],
])("milestones are reached one after the other: %s", (_, days, today, expected) => {
  expect(
    stagesOf(
      days.map((day) => ({ day })),
      today,
    ).join(" "),
  ).toBe(expected);
});

test("an exercise opens on its day, and progress never passes the end", () => {
  expect([9, 10].map((today) => isLocked({ start_day: 10 }, today))).toEqual([true, false]);
  expect(isLocked({ start_day: 0 }, 1)).toBe(false);
  expect([undefined, 42.6, 130].map(progressOf)).toEqual([0, 43, 100]);
});
