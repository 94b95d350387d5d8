/*
 * Pins down the small rules behind the home screen with plain inputs and exact outputs. The hour
 * and the current moment are handed in as arguments, so results do not hang on the clock of the
 * machine. The first tables cover wording and the profile's percentage; the last two cover how a
 * live emergency case is held, replaced or dropped.
 */
import type { EmergencyCase } from "@/domain/emergency";
import { afterUpdate, isEmergency } from "./activeCase";
import { caseNumber, timeSince } from "./caseCard";
import { completeness } from "./completeness";
import { greeting } from "./greeting";
import { localityLines } from "./locality";

// The hours sit on both sides of each edge: noon opens the afternoon and 17 the evening. An empty
// name and an undefined one both become "there".
test.each([
  [11, "Asha", "Good morning, Asha!"],
  [12, "Asha", "Good afternoon, Asha!"],
  [16, "", "Good afternoon, there!"],
  [17, undefined, "Good evening, there!"],
])("at %p o'clock %p is greeted %p", (hour, name, expected) => expect(greeting(hour, name)).toBe(expected));

const now = Date.parse("2027-01-01T10:00:00Z");
// Less than a full minute, a future moment and an unreadable one all read "Just now". From an hour
// on the minutes are split: 07:55 is 125 minutes back, hence 2h 5m.
test.each([
  [undefined, "Just now"],
  ["not a date", "Just now"],
  ["2027-01-01T10:00:05Z", "Just now"],
  ["2027-01-01T09:59:01Z", "Just now"],
  ["2027-01-01T09:01:00Z", "59 min ago"],
  ["2027-01-01T09:00:00Z", "1h 0m ago"],
  ["2027-01-01T07:55:00Z", "2h 5m ago"],
])("a case of %p began %p", (moment, expected) => expect(timeSince(moment, now)).toBe(expected));

// The end of the id is read as hexadecimal: 2a is 42, padded to five digits, while fffff is
// 1048575, of which the last five digits stay.
test.each([
  ["64f00000000000000000002a", "EMG-2027-00042"],
  ["64f0000000000000000fffff", "EMG-2027-48575"],
  [undefined, "EMG-0000"],
])("the case %p is called %p", (id, expected) => expect(caseNumber(id, new Date(now))).toBe(expected));

// The figures fit twelve equal parts: six basic fields, the blood group and the conditions give 8
// of 12, rounded to 67, and the insurer makes it 9, or 75.
test("a profile's blood group counts wherever it is kept, and an empty list does not", () => {
  const basicInfo = {
    fullName: "Asha Rao",
    age: 34,
    gender: "Female",
    city: "Pune",
    state: "MH",
    pincode: "411001",
  };
  const medicalInfo = { bloodGroup: "B+", conditions: ["Asthma"], allergies: [], medications: [] };
  expect(completeness({})).toBe(0);
  expect(completeness({ basicInfo, medicalInfo })).toBe(67);
  expect(completeness({ basicInfo, medicalInfo, insuranceProvider: "Acme" })).toBe(75);
});

const found = { region: "Karol Bagh", city: "New Delhi", pincode: "110005" };
// Being switched off wins over a place already found. A pincode without a region still reads
// "Detecting...", even when no search is running.
test.each([
  [true, false, found, ["Karol Bagh", "New Delhi - 110005"]],
  [true, true, found, ["Karol Bagh", "New Delhi - 110005"]],
  [true, false, { pincode: "110005" }, ["Detecting...", "110005"]],
  [true, true, {}, ["Detecting..."]],
  [true, false, {}, ["Enable location"]],
  [true, false, { region: "Karol Bagh", city: "New Delhi" }, ["Karol Bagh", "New Delhi"]],
  [false, false, found, ["Location off"]],
])("location on %p, looking %p, found %p reads %p", (on, locating, locality, expected) =>
  expect(localityLines(on, locating, locality)).toEqual(expected),
);

const sos = (status: string, _id = "1") => ({ _id, status }) as EmergencyCase;
// Ids decide the last row: case 1 ending must not clear case 2, which is the one held.
test.each([
  ["a new case is held", null, sos("CREATED"), sos("CREATED")],
  ["its next status replaces it", sos("CREATED"), sos("HOSPITAL_ARRIVED"), sos("HOSPITAL_ARRIVED")],
  ["its end clears it", sos("HOSPITAL_ARRIVED"), sos("COMPLETED"), null],
  ["a cancelled one is cleared", sos("CREATED"), sos("CANCELLED"), null],
  ["the end of an earlier case leaves it", sos("CREATED", "2"), sos("CANCELLED", "1"), sos("CREATED", "2")],
])("%s", (_, held, sent, expected) => expect(afterUpdate(held, sent)).toEqual(expected));

test.each([
  ["emergency_ambulance", true],
  ["on_demand_paramedic", true],
  ["wheelchair_transport", false],
])("a case of the type %p may take the SOS button's place: %p", (type, expected) =>
  expect(isEmergency({ ...sos("CREATED"), type })).toBe(expected),
);
