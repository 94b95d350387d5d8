import { dayInIndia } from "../clock";
import { healthyAnswers, type Person, startTestBackend } from "../testing";

let asha: Person;
beforeEach(async () => {
  const backend = await startTestBackend();
  asha = await backend.signIn("9811122233");
});

const answer = (changes = {}) =>
  asha.post("/api/health/assess", {
    dependentId: null,
    assessmentFor: "self",
    answers: { ...healthyAnswers, ...changes },
  });
const riskScore = async () => (await asha.get(`/api/health/risk-score/${asha.id}`)).body.riskScore;

test("nobody has a risk score of whom nothing is known", async () => {
  expect(await riskScore()).toBeNull();
  expect((await asha.get(`/api/health/progress/${asha.id}`)).body.progress).toEqual({ trackingDays: 0 });
});

test("the risk score is that of the report, whatever else is good, and says what it rests on", async () => {
  await answer({ exerciseFrequency: "none", sleepHours: 5 });
  const { assessment } = (await asha.get(`/api/health/assessment/${asha.id}`)).body;
  const { overallScore, components, dataCompleteness } = await riskScore();
  expect(overallScore).toBe(assessment.result.overallScore);
  const weights = Object.values(components as Record<string, { weight: number }>).map(({ weight }) => weight);
  expect(weights.reduce((sum, weight) => sum + weight)).toBeCloseTo(1);
  expect(components.device_health).toMatchObject({ weight: 0 });
  expect(dataCompleteness).toMatchObject({ assessment: true, dailyLogs: false, deviceData: false });
});

test.each([[[]], [["Heart disease"]]])(
  "with %j the parts come to the score, which one short night lowers and danger decides alone",
  async (conditions) => {
    await asha.put(`/api/customer/profile/${asha.id}`, { medicalInfo: { conditions } });
    await answer();
    const made = async () => {
      const { overallScore, riskLevel, components } = await riskScore();
      const parts = Object.values(components as Record<string, { score?: number; weight: number }>);
      expect(Math.round(parts.reduce((sum, { score = 0, weight }) => sum + score * weight, 0))).toBe(
        overallScore,
      );
      return { overallScore, riskLevel };
    };
    const before = await made();
    const day = {
      moodRating: 8,
      energyLevel: 8,
      stressLevel: 2,
      symptoms: [],
      waterGlasses: 9,
      exerciseMinutes: 40,
    };
    const log = (more: object) =>
      asha.post("/api/health/daily-log", {
        userId: asha.id,
        date: dayInIndia(Date.now()),
        ...day,
        notes: "",
        ...more,
      });
    await log({ sleepHours: 1 });
    const tired = await made();
    expect(tired.overallScore).toBeLessThan(before.overallScore);
    const { assessment } = (await asha.get(`/api/health/assessment/${asha.id}`)).body;
    expect(assessment.result.overallScore).toBe(tired.overallScore);
    expect(assessment.result.strengths).not.toContainEqual(expect.stringContaining("sleep long enough"));

    await log({ sleepHours: 8, notes: "BP 190/125" });
    expect(await made()).toEqual({ overallScore: 39, riskLevel: "high" });
  },
);
