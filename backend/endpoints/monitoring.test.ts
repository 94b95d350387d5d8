import { type Person, startTestBackend } from "../testing";

let asha: Person;
let ravi: Person;
beforeEach(async () => {
  const backend = await startTestBackend();
  asha = await backend.signIn("9811122233");
  ravi = await backend.signIn("9811122234");
});

const sync = (dataSource: string, heartRate: number, daysAgo = 0) =>
  asha.post("/api/health/device-data/sync", {
    userId: asha.id,
    heartRate,
    steps: 9000,
    dataSource,
    timestamp: new Date(Date.now() - daysAgo * 24 * 3_600_000).toISOString(),
  });
const anomalies = async () => (await asha.get(`/api/health/anomalies/${asha.id}?days=7`)).body.anomalies;
const forecasts = async () => {
  await asha.post(`/api/health/risk-forecast/${asha.id}`, {});
  return (await asha.get(`/api/health/risk-forecast/${asha.id}`)).body.forecasts;
};
const summary = async () => (await asha.get(`/api/health/summary/${asha.id}`)).body.summary;

test("nothing is concluded from simulated readings", async () => {
  for (const daysAgo of [2, 1, 0]) expect((await sync("mock", 130, daysAgo)).status).toBe(204);
  expect(await anomalies()).toEqual([]);
  expect(await forecasts()).toEqual([]);
  expect(await summary()).toMatchObject({ statusMessage: "No health data available", lastHeartRate: 0 });
});

test("a device's readings are judged once a day, and what was read stays read until it gets worse", async () => {
  for (const daysAgo of [2, 1, 0]) await sync("watch", 105, daysAgo);
  await sync("watch", 106);
  const [latest, ...others] = await anomalies();
  expect(others).toHaveLength(2);
  expect(latest).toMatchObject({ anomalyType: "heart_rate_high", value: 106, acknowledged: false });
  expect(await forecasts()).toMatchObject([{ riskType: "Cardiovascular Stress", basedOnDays: 3 }]);

  const acknowledge = (person: Person) => person.put(`/api/health/anomalies/${latest._id}/acknowledge`, {});
  expect((await acknowledge(ravi)).status).toBe(404);
  await acknowledge(asha);
  await sync("watch", 107);
  expect((await anomalies())[0]).toMatchObject({ value: 107, acknowledged: true });
  await sync("watch", 125);
  expect((await anomalies())[0]).toMatchObject({ severity: "critical", acknowledged: false });
  expect(await summary()).toMatchObject({
    overallStatus: "critical",
    criticalAnomalies: 1,
    todaySteps: 9000,
  });
});
