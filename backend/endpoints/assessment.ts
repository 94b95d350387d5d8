import { z } from "zod";
import { isTooLight } from "@/domain/assessment";
import type { EndpointFamily } from "../endpoint";
import { analyticsOf, progressIn, riskScoreOf } from "../health/riskScore";
import { id, notFound, sendingKey } from "../http/requests";

const quality = z.enum(["poor", "fair", "good", "excellent"]);
const rating = z.number().min(1).max(10);
const list = z.array(z.string().max(200)).max(100);

const answered = z.object({
  age: z.int("An age is a whole number of years.").min(0).max(150, "Please check the age.").nullable(),
  gender: z.string().max(50),
  height: z.number().positive("Please check the height.").max(300, "Please check the height.").nullable(),
  weight: z.number().positive("Please check the weight.").max(500, "Please check the weight.").nullable(),
  sleepHours: z.number().min(0).max(24),
  exerciseFrequency: z.enum(["none", "rarely", "sometimes", "regularly", "daily"]),
  dietQuality: quality,
  waterIntake: z.number().min(0).max(100),
  smokingStatus: z.enum(["never", "former", "current"]),
  alcoholConsumption: z.enum(["never", "rarely", "moderate"]),
  existingConditions: list,
  medications: list,
  recentSymptoms: list,
  painAreas: list,
  stressLevel: rating,
  moodRating: rating,
  anxietyLevel: rating,
  sleepQuality: quality,
  familyConditions: list,
  healthGoals: list,
});

const answers = answered.refine(
  ({ weight, height }) => !weight || !height || !isTooLight(weight, height),
  "Please check the weight.",
);

const request = z.object({
  userId: id.optional(),
  dependentId: id.nullable(),
  assessmentFor: z.enum(["self", "dependent"]),
  answers,
});

/** Logs in which the last two weeks are, with the day that may have begun elsewhere. */
const recent = 15;

/** The health questionnaire, for oneself and for the family. */
export const assessment: EndpointFamily = (answer, context) => {
  const { assessments, clock, dailyLogs, dependents, health, score } = context;
  const isAnswered = (userId: string) => !!assessments.latest(userId, "self");
  score.raisedBy("lifestyle", isAnswered);
  // It asks for them, and "none" is an answer too.
  score.raisedBy("medicalConditions", isAnswered);

  answer("POST /api/health/assess", { body: request }, async (sent) => {
    const { dependentId, assessmentFor, answers } = sent.body;
    const userId = sent.user._id;
    const person = assessmentFor === "self" ? "self" : dependentId;
    if (!person || (person !== "self" && !dependents.get(userId, person)))
      throw notFound("This family member");
    assessments.add(userId, person, answers, sendingKey(sent));
  });

  answer("GET /api/health/assessment/:userId", {}, async ({ user }) => ({
    assessment: assessments.reportOf(user._id, "self") ?? null,
  }));

  answer("GET /api/health/progress/:userId", {}, async ({ user }) => ({
    progress: progressIn(dailyLogs.of(user._id)),
  }));

  answer("GET /api/health/risk-score/:userId", {}, async ({ user: { _id } }) => ({
    riskScore: riskScoreOf(health.own(_id), isAnswered(_id), dailyLogs.of(_id, recent), clock.now()),
  }));

  answer("GET /api/health/analytics/:userId", {}, async ({ user }) => ({
    analytics: analyticsOf(dailyLogs.of(user._id, recent), clock.now()),
  }));
};
