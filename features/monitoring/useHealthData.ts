import { useEffect } from "react";
import { detectAnomalies, type HealthAnomaly } from "@/domain/monitoring/anomalies";
import { generateRiskForecasts, type RiskForecast } from "@/domain/monitoring/forecasts";
import { call, read } from "@/platform/request";
import { healthSyncService } from "@/services/healthSync";
import { keyOf, logged, useLoad } from "@/services/load";
import { generateMockDashboard, getHistoricalData } from "./exampleDay";
import { alertsOf, convertToHealthMonitorFormat, isLive } from "./readings";

/** What the backend concluded from a device's readings. */
async function fetchFindings(userId: string) {
  const [{ anomalies }, { forecasts }] = await Promise.all([
    read("GET /api/health/anomalies/:userId", { userId, query: { days: 7 } }),
    call("POST /api/health/risk-forecast/:userId", { userId }).then(() =>
      read("GET /api/health/risk-forecast/:userId", { userId }),
    ),
  ]);
  return {
    anomalies: anomalies.map(
      ({ _id: id, anomalyType: type, createdAt: timestamp, ...anomaly }): HealthAnomaly => ({
        ...anomaly,
        id,
        type,
        timestamp,
      }),
    ),
    forecasts: forecasts.map(({ _id: id, ...forecast }): RiskForecast => ({ ...forecast, id })),
  };
}

async function loadDay(userId: string) {
  const [{ dashboard }, found] = await Promise.all([
    read("GET /api/smartwatch/dashboard/:userId", { userId }),
    fetchFindings(userId),
  ]);
  const live = dashboard && isLive(dashboard) ? dashboard : undefined;
  if (live || found.anomalies.length || found.forecasts.length)
    return {
      isExample: false,
      device: live?.connected_devices[0]?.device_name,
      readings: live ? convertToHealthMonitorFormat(live) : {},
      alerts: live ? alertsOf(live) : [],
      ...found,
    };

  // All of it or nothing: what is real and what is simulated never stand side by side.
  const days = getHistoricalData(7);
  const today = days.at(-1)!;
  const watch = generateMockDashboard();
  await healthSyncService.addToSyncQueue(today, "mock");
  return {
    isExample: true,
    device: watch.connected_devices[0]?.device_name,
    readings: { ...today, ...convertToHealthMonitorFormat(watch) },
    alerts: alertsOf(watch),
    anomalies: detectAnomalies(today),
    forecasts: generateRiskForecasts(days),
  };
}

export type HealthDay = Awaited<ReturnType<typeof loadDay>>;

/** Today's readings with what follows from them, while the monitor is open. */
export function useHealthData(userId: string | undefined) {
  useEffect(() => (userId ? healthSyncService.startPeriodicSync() : undefined), [userId]);
  return useLoad(
    keyOf("GET /api/smartwatch/dashboard/:userId", { userId }, "day"),
    () => logged("fetching health data", loadDay(userId!)),
    { reuse: 5 * 60_000 },
  );
}
