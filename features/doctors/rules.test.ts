import type { NearbyDoctor } from "@/domain/doctor";
import { fitting, type Wanted } from "@/widgets/nearby/directory";
import { doctorDirectory, doctorOf } from "./directory";
import { isOpen } from "./slots";

const found: NearbyDoctor[] = [
  { id: "rao", name: "Dr. Anita Rao", specialty: "Cardiology", distance_km: 15, is_zivanta_verified: true },
  {
    id: "sen",
    name: "Dr. Amit Sen",
    specialty: "Orthopedics",
    qualification: "MS (Ortho)",
    distance_km: 15.1,
    is_available: false,
    is_zivanta_verified: true,
  },
  { place_id: "p1", name: "Asthi Joint Clinic", address: "5 Main Road, Saket", is_zivanta_verified: false },
];

test.each<[string, Partial<Wanted>, string[]]>([
  ["part of a name or field", { text: "CARD" }, ["rao"]],
  ["a whole word with the blank behind it", { text: "Cardiology " }, ["rao"]],
  ["no word that only holds what was typed", { text: "it" }, []],
  ["any of the keywords, in degrees and addresses too", { keywords: ["ortho", "Saket"] }, ["sen", "p1"]],
  ["keywords in place of the text", { text: "knee", keywords: ["joint"] }, ["p1"]],
  ["the field that a clinic without one has", { field: "General" }, ["p1"]],
  ["those who are there now", { on: ["online"] }, ["rao"]],
  ["up to 15 km, and no place whose distance is unknown", { on: ["near"] }, ["rao"]],
  ["all switches together", { on: ["registered", "near"], field: "Orthopedics" }, []],
])("the search finds %s", (_, wanted, ids) => {
  const all = { text: "", keywords: [], field: "All", on: [], ...wanted };
  expect(fitting(found.map(doctorOf), doctorDirectory, all).map(({ id }) => id)).toEqual(ids);
});

test("a time of today can be booked until it has come", () => {
  const now = new Date("2027-01-01T11:30");
  const at = (time: string, day = "2027-01-01") => isOpen({ time, available: true }, day, now);
  expect([at("11:30"), at("12:00"), at("09:00", "2027-01-02")]).toEqual([false, true, true]);
});
