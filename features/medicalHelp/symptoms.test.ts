import { helpRequest, isCritical, SYMPTOMS } from "./symptoms";

const chosen = (...labels: string[]) =>
  labels.map((label) => SYMPTOMS.find((symptom) => symptom.label === label)!);

test.each([
  [["High Fever", "Chest Pain"], true],
  [["High Fever", "BP Issue", "Minor Injury"], false],
])("%j is critical: %s", (labels, critical) => {
  expect(isCritical(chosen(...labels))).toBe(critical);
});

test("helpers read the symptoms in the order in which they were named", () => {
  const symptoms = chosen("High Fever", "Chest Pain");
  expect(helpRequest("emergency_ambulance", symptoms, { _id: "asha", phone: "9876543210" })).toMatchObject({
    customerId: "asha",
    customerPhone: "9876543210",
    type: "emergency_ambulance",
    priority: "CRITICAL",
    reason: "Symptoms: High Fever, Chest Pain",
  });
  expect(helpRequest("on_demand_paramedic", symptoms, null).priority).toBe("MEDIUM");
});
