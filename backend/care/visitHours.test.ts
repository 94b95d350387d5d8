import { stillToCome, visitDay, visitHours, visitSlot } from "./visitHours";

const inIndia = new Intl.DateTimeFormat("en-CA", {
  timeZone: "Asia/Kolkata",
  dateStyle: "short",
  timeStyle: "short",
  hourCycle: "h23",
});

test.each([
  ["2027-01-05", "17:30", "2027-01-05, 17:30", "2027-01-05, 18:30"],
  ["05/01/2027", "08:00-10:00", "2027-01-05, 08:00", "2027-01-05, 10:00"],
  [" 5/1/2027 ", "12:00 PM", "2027-01-05, 12:00", "2027-01-05, 13:00"],
  ["5-1-2027", "11:00 AM - 1:00 PM", "2027-01-05, 11:00", "2027-01-05, 13:00"],
  ["2027-01-05", "Morning (6 AM)", "2027-01-05, 06:00", "2027-01-05, 07:00"],
  ["2027-01-05", "Late Morning (10-12 PM)", "2027-01-05, 10:00", "2027-01-05, 12:00"],
  ["2027-01-05", "Afternoon (2-4 PM)", "2027-01-05, 14:00", "2027-01-05, 16:00"],
  ["2027-01-05", "4:30", "2027-01-05, 16:30", "2027-01-05, 17:30"],
  ["2027-01-05", "10 a.m.", "2027-01-05, 10:00", "2027-01-05, 11:00"],
  ["2027-01-05", "10 PM - 6 AM", "2027-01-05, 22:00", "2027-01-06, 06:00"],
  ["2027-01-05", "Evening", "2027-01-05, 16:00", "2027-01-05, 20:00"],
])("%s, %s", (day, slot, begins, ends) => {
  expect(visitDay.parse(day) + visitSlot.parse(slot)).toBe(day + slot);
  const hours = visitHours(day, slot);
  expect([inIndia.format(hours.begins), inIndia.format(hours.ends)]).toEqual([begins, ends]);
});

test.each(["", "tomorrow", "31/02/2027", "2027-13-01", "5/1/27", "2027-01-05 or later"])(
  "%j is no day",
  (text) => expect(visitDay.safeParse(text).success).toBe(false),
);

test.each(["soon", "25:00", "9:75", "13 PM", "To be scheduled", "somewhen (6 AM)"])("%j is no time", (text) =>
  expect(visitSlot.safeParse(text).success).toBe(false),
);

test("a visit that has no time yet never comes", () =>
  expect(visitHours("2027-01-05", "To be scheduled").begins).toBe(Number.POSITIVE_INFINITY));

test.each([
  ["10:00", "10:00"],
  ["08:00-10:00", "09:30"],
  ["Morning (6 AM)", "06:00"],
  ["Evening", "19:30"],
  ["To be scheduled", "24:00"],
])("today's %s can be booked until %s", (slot, end) => {
  const last = Date.parse(`2027-01-01T${end}+05:30`);
  expect(() => stillToCome("2027-01-01", slot, last - 1)).not.toThrow();
  expect(() => stillToCome("2027-01-01", slot, last)).toThrow("too late");
});
