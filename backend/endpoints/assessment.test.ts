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

test("the risk score is the weighted mean of what is known", async () => {
  await answer();
  const { overallScore, components, riskLevel, dataCompleteness } = await riskScore();
  const known = Object.values(components as Record<string, { score?: number; weight: number }>);
  const sum = (of: (part: { score?: number; weight: number }) => number) =>
    known.reduce((total, part) => total + of(part), 0);
  expect(sum(({ weight }) => weight)).toBeCloseTo(1);
  expect(Math.round(sum(({ score = 0, weight }) => score * weight))).toBe(overallScore);
  expect(riskLevel).toBe("minimal");
  expect(components.device_health).toMatchObject({ weight: 0 });
  expect(dataCompleteness).toMatchObject({ assessment: true, dailyLogs: false, deviceData: false });
});
