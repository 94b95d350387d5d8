import { calculateDueDate, dayZero, journeyDates } from "./journey";

test.each([
  ["2026-10-01", "2026-10-01", 0, "first_trimester"],
  ["2026-10-01", "2027-01-06", 13, "first_trimester"],
  ["2026-10-01", "2027-01-07", 14, "second_trimester"],
  ["2026-10-01", "2027-07-08", 40, "third_trimester"],
])("with the last period on %s, %s is in week %i", (lastPeriod, today, week, phase) => {
  expect(journeyDates("pregnancy", lastPeriod, today)).toMatchObject({
    current_week: week,
    current_phase: phase,
    due_date: "2027-07-08",
  });
});

test("a baby is a month older on its day of birth, not earlier", () => {
  const monthsOn = (today: string) => journeyDates("baby_tracking", "2026-12-20", today).current_month;
  expect([monthsOn("2027-01-19"), monthsOn("2027-01-20"), monthsOn("2027-12-20")]).toEqual([0, 1, 12]);
});

test("a due date, which mostly comes from a scan, counts before the last period", () => {
  const lastPeriod = dayZero({ due_date: "2027-07-08", lmp_date: "2026-09-20" }, "2027-01-01");
  expect(lastPeriod).toBe("2026-10-01");
  expect(calculateDueDate(lastPeriod)).toBe("2027-07-08");
});
