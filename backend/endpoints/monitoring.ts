import { z } from "zod";
import { detectAnomalies, type HealthAnomaly } from "@/domain/monitoring/anomalies";
import { type DeviceDataSyncRecord, statsOf } from "@/domain/monitoring/deviceData";
import { generateRiskForecasts, type RiskForecast } from "@/domain/monitoring/forecasts";
import { healthStatusOf } from "@/domain/monitoring/summary";
import { day, dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { id, notFound, text } from "../http/requests";

const reading = z.number().min(0).max(1_000_000).optional();

const record = z.object({
  userId: id,
  steps: reading,
  distance: reading,
  floorsClimbed: reading,
  activeEnergyBurned: reading,
  basalEnergyBurned: reading,
  calories: reading,
  exerciseTime: reading,
  standHours: reading,
  vo2Max: reading,
  heartRate: reading,
  restingHeartRate: reading,
  walkingHeartRateAverage: reading,
  heartRateVariability: reading,
  bloodPressureSystolic: reading,
  bloodPressureDiastolic: reading,
  bloodOxygen: reading,
  respiratoryRate: reading,
  weight: reading,
  height: reading,
  bodyMassIndex: reading,
  bodyFatPercentage: reading,
  bodyTemperature: reading,
  bloodGlucose: reading,
  sleepTotalSeconds: reading,
  sleepDeepSeconds: reading,
  sleepLightSeconds: reading,
  sleepRemSeconds: reading,
  sleepQualityScore: reading,
  stressLevel: reading,
  mindfulnessMinutes: reading,
  dataSource: text,
  timestamp: z.iso.datetime().max(100),
});

const SIMULATED = "mock";

/** Readings of watches and other devices, and what follows from them. Simulated ones are only kept. */
export const monitoring: EndpointFamily = (answer, { records, clock }) => {
  /** One for each day and source: the latest of a day holds all of it. */
  const days = records.table<Omit<DeviceDataSyncRecord, "userId">>("device_days");
  const anomalies = records.table<HealthAnomaly>("health_anomalies");
  const forecasts = records.table<RiskForecast[]>("risk_forecasts");

  // No watch can be connected yet.
  answer("GET /api/smartwatch/dashboard/:userId", {}, async () => ({ dashboard: null }));
  answer(
    "GET /api/smartwatch/history/:userId/:metric",
    { query: z.object({ days: z.coerce.number().pipe(z.literal([7, 14, 30])) }) },
    async () => ({ data: [] }),
  );

  answer("POST /api/health/device-data/sync", { plain: true, body: record }, async ({ user, body }) => {
    const { userId: _, ...readings } = body;
    const date = dayInIndia(Date.parse(body.timestamp));
    const at = Math.min(Date.parse(body.timestamp), clock.now());
    days.replace(user._id, readings, { key: `${user._id} ${date} ${body.dataSource}`, at });
    if (body.dataSource === SIMULATED) return;

    for (const found of detectAnomalies(statsOf(readings), new Date(at))) {
      const key = `${user._id} ${date} ${found.type}`;
      const before = anomalies.byKey(key);
      const acknowledged = !!before?.data.acknowledged && before.data.severity === found.severity;
      anomalies.replace(user._id, { ...found, acknowledged }, { id: before?.id, key, at });
    }
  });

  answer(
    "GET /api/health/anomalies/:userId",
    { query: z.object({ days: z.coerce.number().int().min(1).max(366) }) },
    async ({ user, query }) => ({
      anomalies: anomalies
        .of(user._id, { since: clock.now() - query.days * day })
        .map(({ id, data: { type, timestamp, acknowledged = false, id: _, ...found } }) => ({
          ...found,
          _id: id,
          anomalyType: type,
          acknowledged,
          createdAt: timestamp,
        })),
    }),
  );

  answer("PUT /api/health/anomalies/:anomalyId/acknowledge", { plain: true }, async ({ user, params }) => {
    const anomaly = anomalies.get(params.anomalyId);
    if (anomaly?.owner !== user._id) throw notFound("This alert");
    anomalies.put(anomaly.id, { ...anomaly.data, acknowledged: true });
  });

  answer("POST /api/health/risk-forecast/:userId", { plain: true }, async ({ user }) => {
    const week = days
      .of(user._id, { since: clock.now() - 8 * day })
      .filter(({ data }) => data.dataSource !== SIMULATED)
      .map(({ data }) => statsOf(data))
      .reverse();
    forecasts.replace(user._id, generateRiskForecasts(week, new Date(clock.now())), { key: user._id });
  });

  answer("GET /api/health/risk-forecast/:userId", {}, async ({ user }) => ({
    forecasts: (forecasts.byKey(user._id)?.data ?? []).map(({ id: _, ...forecast }) => ({
      ...forecast,
      _id: `${user._id} ${forecast.riskType}`,
    })),
  }));

  answer("GET /api/health/summary/:userId", {}, async ({ user }) => {
    const today = days
      .of(user._id, { since: clock.now() - day })
      .find(
        ({ at, data }) => data.dataSource !== SIMULATED && dayInIndia(at) === dayInIndia(clock.now()),
      )?.data;
    const found = anomalies.of(user._id, { since: clock.now() - 7 * day }).map(({ data }) => data);
    return {
      summary: healthStatusOf(today ? statsOf(today) : {}, found, forecasts.byKey(user._id)?.data ?? []),
    };
  });
};
