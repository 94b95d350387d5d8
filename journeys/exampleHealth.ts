/*
 * Fills a patient's health record through the backend: a questionnaire, vaccinations, two daily
 * logs and two journal entries. The functions can be called separately, since each needs just the
 * page, the backend's address and the patient's id. Days are counted from today, so the examples
 * do not age.
 */
import type { Page } from "@playwright/test";
import type { AssessmentRequest } from "@/domain/assessment";
import type { Backend } from "./backend";
import { post } from "./people";
import { dayIn } from "./phone";

interface Patient {
  userId: string;
}

/** The questionnaire of somebody who sleeps badly and moves little. */
export async function answerQuestionnaire(
  page: Page,
  { url }: Backend,
  { userId }: Patient,
  changes: Partial<AssessmentRequest["answers"]> = {},
) {
  // The changes are spread last and win over the answers above them. With moodRating 1 and
  // stressLevel 10, for example, those two replace 7 and 6 and the rest stays as it is.
  const request: AssessmentRequest = {
    userId,
    dependentId: null,
    assessmentFor: "self",
    answers: {
      age: 34,
      gender: "Female",
      height: 162,
      weight: 58,
      sleepHours: 6,
      exerciseFrequency: "rarely",
      dietQuality: "good",
      waterIntake: 6,
      smokingStatus: "never",
      alcoholConsumption: "rarely",
      existingConditions: ["Asthma"],
      medications: [],
      recentSymptoms: ["Headaches"],
      painAreas: [],
      stressLevel: 6,
      moodRating: 7,
      anxietyLevel: 4,
      sleepQuality: "fair",
      familyConditions: ["Diabetes"],
      healthGoals: ["Better Sleep"],
      ...changes,
    },
  };
  await post(page, `${url}/api/health/assess`, request);
}

/** A flu vaccine that is booked, one that was given, and a daughter. */
export async function vaccinate(page: Page, { url }: Backend, { userId }: Patient) {
  const member = { memberName: "Anika Rao", age: 5, gender: "Female", relation: "Daughter" };
  await post(page, `${url}/api/vaccination/family/add`, { userId, ...member });
  // The booking names no family member, and the dose given below is entered under "self", so
  // neither is put down to the daughter.
  await post(page, `${url}/api/vaccination/schedule`, {
    userId,
    vaccineId: "influenza_adult",
    vaccineName: "Influenza",
    scheduleType: "home",
    scheduleDate: dayIn(3),
    scheduleTime: "10:00",
    address: "12 Connaught Place",
    forMemberId: null,
  });
  const taken = { vaccineId: "hep_b_adult", vaccineName: "Hepatitis B", memberId: "self" };
  // This is a full timestamp in UTC, while the booking above takes a plain day from dayIn.
  const takenDate = new Date().toISOString();
  await post(page, `${url}/api/vaccination/mark-taken`, { userId, ...taken, takenDate });
}

/** Yesterday and today as somebody logged them who sleeps too little. */
export async function logDays(page: Page, { url }: Backend, { userId }: Patient) {
  // What both days have in common. Each call to save adds the date, sleep, symptoms and notes, and
  // could override a value here, because its log is spread last.
  const usual = {
    userId,
    waterGlasses: 6,
    exerciseMinutes: 20,
    moodRating: 7,
    energyLevel: 5,
    stressLevel: 4,
  };
  const save = (log: object) => post(page, `${url}/api/health/daily-log`, { ...usual, ...log });
  // The days are saved one after the other, the older first. The sleep goes from 7 hours to 6.
  await save({ date: dayIn(-1), sleepHours: 7, symptoms: [], notes: "" });
  await save({
    date: dayIn(0),
    sleepHours: 6,
    symptoms: ["Headache"],
    notes: "Slept late, long day at work.",
  });
}

/** A bad day and a better one, as somebody wrote them down. */
export async function keepJournal(page: Page, { url }: Backend, { userId }: Patient) {
  // The patient goes into the address and not into the body. An entry without activities or hours
  // of sleep gets an empty list and null.
  const write = (entry: object) =>
    post(page, `${url}/api/wellness/mood?user_id=${userId}`, { activities: [], sleep_hours: null, ...entry });
  // Neither entry carries a date, so the order of the two calls is what puts the bad day before
  // the better one.
  await write({
    mood_score: 2,
    mood_label: "Bad",
    mood_emoji: "😔",
    factors: ["Work", "Sleep", "Stress", "Money"],
    journal_text: "Shouted at in front of everybody. I could not think of anything else all evening.",
  });
  await write({
    mood_score: 4,
    mood_label: "Good",
    mood_emoji: "🙂",
    factors: ["Friends"],
    journal_text: "Tea with Meera.",
  });
}
