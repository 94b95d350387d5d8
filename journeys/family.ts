/*
 * Builds up a family through the backend: two dependents, a medical history of three relatives,
 * the patient's own answers and an analysis at the end. The data stands in constants, and
 * keepFamily sends it in a fixed order with keys that stay the same from call to call, so that a
 * repeated request can be recognised.
 */
import type { Page } from "@playwright/test";
import type { AssessmentRequest } from "@/domain/assessment";
import type { FamilyHistoryMember } from "@/domain/familyHistory";
import type { Backend } from "./backend";
import { uploadPapers } from "./papers";

type Patient = { userId: string };

/**
 * familyConditions is empty here, so what runs in the family comes from the relatives below.
 */
const answers: AssessmentRequest["answers"] = {
  age: 34,
  gender: "Female",
  height: 162,
  weight: 68,
  sleepHours: 6,
  exerciseFrequency: "rarely",
  dietQuality: "good",
  waterIntake: 6,
  smokingStatus: "never",
  alcoholConsumption: "never",
  existingConditions: ["Asthma"],
  medications: [],
  recentSymptoms: ["Fatigue"],
  painAreas: [],
  stressLevel: 7,
  moodRating: 6,
  anxietyLevel: 4,
  sleepQuality: "fair",
  familyConditions: [],
  healthGoals: [],
};

const condition = (id: string, name: string, icon: string, ageOfOnset = "") => ({
  id,
  name,
  icon,
  ageOfOnset,
});

/**
 * Father and mother share the id of type 2 diabetes, so one condition counts for two relatives. An
 * age of onset is left empty where none is known.
 */
const relatives: FamilyHistoryMember[] = [
  {
    id: "1",
    name: "Vikram Singh",
    dateOfBirth: "02/03/1965",
    relationship: "father",
    isAlive: true,
    causeOfDeath: "",
    conditions: [
      condition("diabetes_type2", "Type 2 Diabetes", "🍬", "52"),
      condition("hypertension", "Hypertension (High BP)", "🩸"),
    ],
  },
  {
    id: "2",
    name: "Meena Singh",
    dateOfBirth: "",
    relationship: "mother",
    isAlive: true,
    causeOfDeath: "",
    conditions: [condition("diabetes_type2", "Type 2 Diabetes", "🍬")],
  },
  {
    id: "3",
    name: "Harbans Singh",
    dateOfBirth: "",
    relationship: "paternal_grandfather",
    isAlive: false,
    causeOfDeath: "Heart Attack",
    conditions: [condition("heart_attack", "Heart Attack (MI)", "💔", "71")],
  },
];

/**
 * The father also stands among the relatives above, under the same name, with his illness in plain
 * words and not by id.
 */
const dependents = [
  {
    fullName: "Vikram Singh",
    relationship: "Father",
    age: 61,
    gender: "Male",
    conditions: ["Type 2 diabetes"],
  },
  { fullName: "Aarav Rao", relationship: "Son", age: 6, gender: "Male", conditions: ["Asthma"] },
];

/** A family of three, of whom something is known. However often it is asked for, there is one. */
export async function keepFamily(page: Page, backend: Backend, { userId }: Patient) {
  // The key defaults to the path, which is enough where a path is used once. A reply that is not
  // ok stops the setup with the path and the backend's text.
  const send = async (path: string, data: object, key = path) => {
    const headers = { "Idempotency-Key": key };
    const reply = await page.request.post(`${backend.url}${path}`, { data, headers });
    if (!reply.ok()) throw new Error(`${path}: ${await reply.text()}`);
  };
  for (const { fullName, relationship, ...rest } of dependents) {
    const relation = { relationship, relationshipId: relationship.toLowerCase() };
    const person = { userId, fullName, ...relation, ...rest, bloodGroup: "B+" };
    // Both people go to the same path, so the name serves as the key. With the default, the son's
    // request would carry the father's key.
    await send("/api/dependents/add", person, fullName);
  }
  await uploadPapers(page, backend, "report", "prescription");
  await send("/api/health/family-history", { userId, familyMembers: relatives });
  await send("/api/health/assess", { dependentId: null, assessmentFor: "self", answers });
  // Sent last, when papers, history and answers are already there for the analysis.
  await send(`/api/health/analyze-comprehensive/${userId}`, {});
}
