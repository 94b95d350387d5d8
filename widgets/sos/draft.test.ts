/*
 * Checks how a draft becomes a request, and when a typed address may keep the position of a chosen
 * place. The first table lays a few answers over the empty draft and compares the reason text and
 * the patient details. Typed places are left in the draft on purpose, to show that they count only
 * with `elsewhere`.
 */
import { SOS_REASONS } from "@/domain/emergency";
import { emptyDraft, type SosDraft, sosRequest, typedPoint } from "./draft";

const user = { _id: "anna", phone: "9811122233" };
const fire = SOS_REASONS.find(({ label }) => label === "Fire");
const typed = { address: "12 MG Road", landmark: "Metro" };
const here = { latitude: 12.97, longitude: 77.59 };

test.each<[string, Partial<SosDraft>, string, object | null]>([
  ["oneself", {}, "Fire", null],
  // Typed on a way that was then left: it must not send help to the wrong place.
  ["oneself after all", { ...typed, patientName: "Mira" }, "Fire", null],
  [
    "someone beside the caller",
    { ...typed, forSomeoneElse: true },
    "Fire - for someone else",
    { forSomeoneElse: true, patientName: "Unknown", customAddress: null, landmark: null },
  ],
  [
    "someone elsewhere",
    { ...typed, forSomeoneElse: true, elsewhere: true, patientName: " Mira " },
    "Fire - for someone else (Mira) at 12 MG Road, near Metro",
    { forSomeoneElse: true, patientName: "Mira", customAddress: "12 MG Road", landmark: "Metro" },
  ],
])("an SOS for %s", (_who, answers, reason, patientInfo) => {
  // `answers` comes last so that each row overrides the empty draft; a row without answers is a
  // plain request for oneself.
  const request = sosRequest({ ...emptyDraft, reason: fire, ...answers }, user, here);
  expect(request).toMatchObject({ customerId: "anna", location: here, priority: "CRITICAL", reason });
  // Compared as a whole, unlike the request above, so an extra or missing patient detail fails
  // too.
  expect(request.patientInfo).toEqual(patientInfo);
});

test("without a position it says that none is known", () => {
  expect(sosRequest({ ...emptyDraft, reason: fire }, user, null).location.known).toBe(false);
});

test.each([
  ["Bandra West, Mumbai 400050, India", true],
  ["Flat 4, Bandra West, Mumbai", true],
  // Typed over the whole text at once, as a phone's keyboard does.
  ["Andheri East", false],
  ["", false],
])("a chosen place %j keeps its position: %s", (address, kept) => {
  const known = { address: "Bandra West, Mumbai 400050, India", point: here };
  // What must survive is the part before the first comma, "Bandra West": "Flat 4, Bandra West,
  // Mumbai" contains it, "Andheri East" does not.
  expect(typedPoint({ ...emptyDraft, address, known })).toEqual(kept ? here : null);
});
