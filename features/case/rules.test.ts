import type { EmergencyCase, TrackedProvider } from "@/domain/emergency";
import { arrivalEstimate, estimateText, responseTimeText } from "./estimate";
import { arrivalOf, sentenceOf } from "./progressWords";
import { accessMessage, getShareMessage } from "./shareTexts";

const emergency = (changes: Partial<EmergencyCase> = {}): EmergencyCase => ({
  _id: "65f000000000000000a1b2c3",
  status: "CREATED",
  ...changes,
});
const at = (eta_minutes?: number): TrackedProvider => ({ eta_minutes });

describe("the arrival estimate", () => {
  test.each<
    [string, EmergencyCase, TrackedProvider | undefined, TrackedProvider | undefined, number | undefined]
  >([
    [
      "takes the dispatcher's word over the live position",
      emergency({ dispatch: { accepted_ambulance: { eta_minutes: 12 } } }),
      at(3),
      at(7),
      12,
    ],
    [
      "puts the ambulance before the paramedic",
      emergency({
        dispatch: { accepted_ambulance: { eta_minutes: 9 }, accepted_paramedic: { eta_minutes: 4 } },
      }),
      undefined,
      undefined,
      9,
    ],
    [
      "keeps a dispatcher's zero",
      emergency({ dispatch: { accepted_paramedic: { eta_minutes: 0 } } }),
      at(5),
      undefined,
      0,
    ],
    ["falls back to the live ambulance", emergency(), at(5), at(8), 8],
    ["then to the live paramedic", emergency(), at(5), undefined, 5],
    ["then to what is usual", emergency({ status: "ON_THE_WAY" }), undefined, undefined, 10],
    ["and says nothing where nothing is known", emergency(), undefined, undefined, undefined],
  ])("%s", (_, record, paramedic, ambulance, minutes) => {
    expect(arrivalEstimate(record, paramedic, ambulance)).toBe(minutes);
  });

  test("reads well at its edges", () => {
    expect([undefined, 0, 7].map(estimateText)).toEqual(["Calculating...", "Arriving now...", "7 min"]);
    expect([0.5, 45, 59.8, 90].map(responseTimeText)).toEqual([
      "Less than 1 min",
      "45 min",
      "1h 0m",
      "1h 30m",
    ]);
  });
});

test.each<[string, string, string, boolean]>([
  // status, label, value, whether somebody is coming
  ["CREATED", "Alerting nearby hospitals...", "0 hospitals notified", false],
  ["HOSPITAL_ACCEPTED", "Hospital accepted — Assigning paramedic...", "7 min", true],
  ["PARAMEDIC_EN_ROUTE", "Paramedic Arrival", "7 min", true],
  ["PARAMEDIC_ON_SCENE", "Paramedic is with you!", "Medical help is at your location", false],
  ["AMBULANCE_EN_ROUTE", "Ambulance dispatched!", "7 min", true],
  ["LOCATION_REACHED", "Ambulance is with you!", "Medical help is at your location", false],
  ["HOSPITAL_ARRIVED", "You are at the hospital", "City Hospital", false],
  ["ADMIN_ESCALATED", "No Registered Hospital Nearby", "Admin notified for manual assistance", false],
  ["A_NEW_STATUS", "Paramedic Arrival", "7 min", true],
])("while the status is %s, the arrival reads %s: %s", (status, text, value, coming) => {
  const dispatch = status === "CREATED" ? {} : { accepted_hospital: { name: "City Hospital" } };
  expect(arrivalOf(emergency({ status, dispatch }), 7)).toMatchObject({ text, value, coming });
});

test("sentences name who is coming, and read well before anybody is known", () => {
  const dispatch = {
    accepted_hospital: { name: "City Hospital" },
    accepted_paramedic: { name: "Ravi Nair" },
  };
  const say = (status: string, known = {}) => sentenceOf(emergency({ status, dispatch: known }))?.text;
  expect(say("PARAMEDIC_ASSIGNED", dispatch)).toBe("Ravi Nair assigned by City Hospital");
  expect(say("PARAMEDIC_ASSIGNED")).toBe("Paramedic assigned by hospital");
  expect(say("HOSPITALS_ALERTED")).toBe("5 nearby hospitals have been alerted");
  expect(say("HOSPITALS_ALERTED", { hospitals_alerted_count: 3 })).toBe(
    "3 nearby hospitals have been alerted",
  );
  expect(say("constructor")).toBeUndefined();
});

test("the message to family carries place, case and status, and is empty without a place", () => {
  const location = { latitude: 28.6139, longitude: 77.209 };
  const text = getShareMessage(emergency({ status: "PARAMEDIC_EN_ROUTE", location }));
  expect(text.split("\n").slice(4)).toEqual([
    "📍 *My Location:*",
    expect.stringMatching(/^https:.*q=28\.6139,77\.209$/),
    "",
    "Case ID: 65f000000000000000a1b2c3",
    "Status: PARAMEDIC_EN_ROUTE",
    "",
    "Please stay in touch!",
  ]);
  expect(getShareMessage(emergency())).toBe("");
});

test("an access message keeps an empty line where there is no direct link", () => {
  const lines = accessMessage({ code: "AB12", name: "Meera" }, undefined).split("\n");
  expect(lines[4]).toContain("your family member is currently at *the hospital*");
  expect(lines.slice(7, 10)).toEqual(["• Access Code: *AB12*", "", ""]);
});
