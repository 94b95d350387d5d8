import type { NearbyHospital } from "@/domain/hospital";
import { fitting } from "@/widgets/nearby/directory";
import { hospitalDirectory, hospitalOf } from "./hospitalDirectory";
import { familyText, formatTime, loadAdmissionData } from "./stay";

const now = Date.parse("2027-01-03T12:00:00Z");

test.each([
  ["2027-01-03T11:59:40Z", "0m ago"],
  ["2027-01-03T11:00:01Z", "59m ago"],
  ["2027-01-03T07:00:00Z", "5h ago"],
  ["2027-01-01T12:00:00Z", expect.stringMatching(/^1 Jan,.*\d\d:\d\d [ap]m$/i)],
  // The phone's clock is behind.
  ["2027-01-03T12:05:00Z", "0m ago"],
  ["", ""],
])("something of %s was %s", (moment, text) => {
  expect(formatTime(moment, now)).toEqual(text);
});

test("the family reads where the patient is, also where not all is known yet", () => {
  const admission = { admission_number: "ADM-1", status: "registered", admitted_at: "" } as const;
  expect(familyText({ admission, hospital: { name: "Amaltara Hospital" } }).split("\n")).toEqual([
    "🏥 Hospital Update",
    "",
    "Patient is admitted at Amaltara Hospital",
    "Ward: General | Bed: Assigned",
    "Admission #: ADM-1",
    "Status: registered",
    "",
    "",
    "— Sent via Yorva Zidezu",
  ]);
});

const answers = (...bodies: object[]) => {
  const asked: string[] = [];
  jest.spyOn(globalThis, "fetch").mockImplementation(async (address) => {
    asked.push(String(address));
    return Response.json(bodies[asked.length - 1] ?? { detail: "" }, {
      status: bodies[asked.length - 1] ? 200 : 500,
    });
  });
  return asked;
};
const nowhere = { success: true, has_active_admission: false };
const surgery = { id: "SUR-1", status: "admitted", surgery_name: "Hernia" };

test("a surgery that has come to the hospital is a stay, unless the hospital knows of another", async () => {
  answers(nowhere, { has_active_admission: true, admitted_surgery: surgery });
  expect(await loadAdmissionData("u1")).toMatchObject({
    admission: { admission_number: "SUR-1", chief_complaint: "Hernia", bed_number: "Assigned" },
    hospital: { name: "Partner Hospital" },
    doctors: [{ name: "Specialist", role: "primary_doctor", specialization: "Surgery" }],
  });
  const asked = answers({ success: true, has_active_admission: true });
  expect(await loadAdmissionData("u1")).toMatchObject({ has_active_admission: true });
  expect(asked).toHaveLength(1);
});

test.each([[[]], [[nowhere]], [[{ success: false }]]])(
  "without all answers nobody is said to be well: %j",
  async (bodies) => {
    answers(...bodies);
    await expect(loadAdmissionData("u1")).rejects.toThrow();
  },
);

const found: NearbyHospital[] = [
  {
    id: "here",
    name: "A",
    latitude: 1,
    longitude: 1,
    distance_km: 0,
    is_zivanta_verified: true,
    total_beds: 25,
    specialties: ["General", "Orthopedics"],
  },
  { place_id: "somewhere", name: "B", latitude: 1, longitude: 1, is_zivanta_verified: false },
];

test("a hospital at the door is near, and one at an unknown distance is not", () => {
  const hospitals = found.map(hospitalOf);
  expect(hospitals.map(({ id, beds }) => [id, beds.icu])).toEqual([
    ["here", 2],
    ["somewhere", 0],
  ]);
  const wanted = { text: "", keywords: [], field: "All", on: ["near"] };
  expect(fitting(hospitals, hospitalDirectory, wanted).map(({ id }) => id)).toEqual(["here"]);
});

test("who searches for knee pain finds a hospital that has such a doctor, whatever its name", () => {
  const wanted = { text: "knee pain", keywords: ["ortho", "bone"], field: "All", on: [] };
  expect(fitting(found.map(hospitalOf), hospitalDirectory, wanted).map(({ id }) => id)).toEqual(["here"]);
});
