import {
  defaultEta,
  getStatusIndex,
  isActiveCase,
  STATUS_TO_STEP,
  statusLabel,
  statusTone,
  statusWords,
} from "./caseStatus";

test.each([
  // status, step, label, tone, minutes, active
  ["CREATED", 0, "SOS Triggered", "care", undefined, true],
  ["PENDING", 0, "SOS Triggered", "action", undefined, true],
  ["NO_NEARBY_HOSPITALS", 0, "SOS Triggered", "action", undefined, true],
  ["ADMIN_ESCALATED", 0, "SOS Triggered", "action", undefined, true],
  ["HOSPITALS_ALERTED", 1, "Hospitals Alerted", "action", undefined, true],
  ["HOSPITAL_ACCEPTED", 2, "Hospital Accepted", "action", 15, true],
  ["PARAMEDIC_ASSIGNED", 3, "Paramedic Assigned", "action", 15, true],
  ["PARAMEDIC_EN_ROUTE", 4, "Paramedic En Route", "action", 10, true],
  ["ON_THE_WAY", 4, "Paramedic En Route", "action", 10, true],
  ["PARAMEDIC_ON_SCENE", 5, "Paramedic On Scene", "action", 0, true],
  ["AMBULANCE_EN_ROUTE", 5, "Paramedic On Scene", "action", 0, true],
  // At the hospital the last step is reached, but the case goes on.
  ["HOSPITAL_ARRIVED", 6, "Resolved", "action", 0, true],
  ["COMPLETED", 6, "Resolved", "good", 0, false],
  ["CANCELLED", 0, "CANCELLED", "emergency", undefined, false],
  // Statuses that this app does not know, one of them named like a member of every object.
  ["TRIAGE_IN_PROGRESS", 0, "TRIAGE IN PROGRESS", "action", undefined, true],
  ["completed", 0, "completed", "action", undefined, true],
  ["constructor", 0, "constructor", "action", undefined, true],
])("%s", (status, step, label, tone, minutes, active) => {
  expect({
    step: getStatusIndex(status),
    label: statusLabel(status),
    tone: statusTone(status),
    minutes: defaultEta(status),
    active: isActiveCase(status),
  }).toEqual({ step, label, tone, minutes, active });
});

test("every known status stands on a step, and every underscore becomes a blank", () => {
  expect(Object.keys(STATUS_TO_STEP)).toHaveLength(18);
  expect(statusWords("NO_NEARBY_HOSPITALS")).toBe("NO NEARBY HOSPITALS");
});
