import { familyText, formatTime } from "./stay";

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
