import type { EmergencyCase, TrackedProvider } from "@/domain/emergency";
import { sentPoint } from "@/domain/geo";
import { isAbout, moved } from "./caseMessages";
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
    ["then to what the hospital expects", emergency({ estimatedResponseTime: 3 }), undefined, undefined, 3],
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

test("a booked transport is not said to be an SOS", () => {
  const timeline = [{ description: "Booking received", timestamp: "" }];
  const booked = emergency({ type: "wheelchair_transport", status: "PENDING", timeline });
  expect(sentenceOf(booked)?.text).toBe("Booking received");
  expect(arrivalOf(booked).text).toBe("Vehicle Arrival");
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
  const written = { ...sentPoint(null), address: "12 MG Road" };
  expect(getShareMessage(emergency({ location: written }))).toContain("\n12 MG Road\n");
  expect(getShareMessage(emergency({ location: sentPoint(null) }))).toBe("");
});

test("an access message keeps an empty line where there is no direct link", () => {
  const lines = accessMessage({ code: "AB12", name: "Meera" }, undefined).split("\n");
  expect(lines[4]).toContain("your family member is currently at *the hospital*");
  expect(lines.slice(7, 10)).toEqual(["• Access Code: *AB12*", "", ""]);
});

test("a responder who moves keeps the name and vehicle that are known", () => {
  const location = { lat: 28.6, lng: 77.2 };
  const move = {
    provider_type: "ambulance",
    provider_id: "a1",
    location,
    eta_minutes: 4,
    distance_km: 2,
  } as const;
  const place = { id: "a1", location, eta_minutes: 4, distance_km: 2 };
  expect(moved({ ambulance: { vehicle_number: "DL 1A 4521", eta_minutes: 9 } }, move)).toEqual({
    ambulance: { ...place, vehicle_number: "DL 1A 4521" },
  });
  expect(moved(undefined, move)).toEqual({ ambulance: place });
  const held = { paramedic: { name: "Ravi Nair" } };
  expect(moved(held, { ...move, provider_type: "helicopter" as never })).toBe(held);
});

test("messages about other cases are told apart, by either id of a case", () => {
  const update = { type: "CASE_UPDATE", case: emergency({ id: "short" }) } as const;
  expect(["short", "65f000000000000000a1b2c3", "other"].map((id) => isAbout(update, id))).toEqual([
    true,
    true,
    false,
  ]);
  expect(isAbout({ type: "case_update", case_id: "other" }, "short")).toBe(false);
});
