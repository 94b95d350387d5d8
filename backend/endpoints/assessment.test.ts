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
