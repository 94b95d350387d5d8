import { useEffect } from "react";
import { healthStatusOf } from "@/domain/monitoring/summary";
import { read } from "@/platform/request";
import { healthSyncService } from "@/services/healthSync";
import { keyOf, logged, useLoad } from "@/services/load";
import { generateMockDashboard } from "./exampleDay";
import { HealthDataService } from "./healthDataService";
import { alertsOf, convertToHealthMonitorFormat, isLive } from "./readings";

async function loadDay(userId: string) {
  const [{ dashboard }, anomalies, forecasts] = await Promise.all([
    read("GET /api/smartwatch/dashboard/:userId", { userId }),
    healthSyncService.fetchAnomalies(userId),
    healthSyncService.fetchRiskForecasts(userId),
  ]);
  const live = dashboard && isLive(dashboard) ? dashboard : undefined;
  if (live || anomalies.length || forecasts.length)
    return {
      isExample: false,
      device: live?.connected_devices[0]?.device_name,
      readings: live ? convertToHealthMonitorFormat(live) : {},
      alerts: live ? alertsOf(live) : [],
      anomalies,
      forecasts,
    };

  // All of it or nothing: what is real and what is simulated never stand side by side.
  const days = HealthDataService.getHistoricalData(7);
  const today = days.at(-1)!;
  const watch = generateMockDashboard();
  await healthSyncService.addToSyncQueue(userId, today, "mock");
  return {
    isExample: true,
    device: watch.connected_devices[0]?.device_name,
    // The night is that of the day, as the findings are.
    readings: { ...today, ...convertToHealthMonitorFormat(watch), sleepAnalysis: today.sleepAnalysis },
    alerts: alertsOf(watch),
    anomalies: HealthDataService.detectAnomalies(today),
    forecasts: HealthDataService.generateRiskForecasts(days),
  };
}

export type HealthDay = Awaited<ReturnType<typeof loadDay>>;

/** How the day went, by the readings and by what the watch warns of. */
export const getSummary = ({ readings, anomalies, alerts, forecasts }: HealthDay) =>
  healthStatusOf(readings, [...anomalies, ...alerts], forecasts);

/** Today's readings with what follows from them, while the monitor is open. */
export function useHealthData(userId: string | undefined) {
  useEffect(() => (userId ? healthSyncService.startPeriodicSync() : undefined), [userId]);
  const load = useLoad(
    keyOf("GET /api/smartwatch/dashboard/:userId", { userId }, "day"),
    () => logged("fetching health data", loadDay(userId!)),
    { reuse: 5 * 60_000 },
  );
  const { data, set, reload } = load;
  return {
    ...load,
    requestPermissions: HealthDataService.requestPermissions,
    getSummary: () => data && getSummary(data),
    /** Sends what waits on the device, then asks what follows from it. */
    syncToBackend: async () => {
      await healthSyncService.syncHealthData();
      await reload();
    },
    /** Only what the backend found can be noted as seen. */
    acknowledgeAnomaly: async (anomalyId: string) => {
      if (!(await healthSyncService.acknowledgeAnomaly(anomalyId))) return;
      set(
        (day) =>
          day && {
            ...day,
            anomalies: day.anomalies.map((anomaly) =>
              anomaly.id === anomalyId ? { ...anomaly, acknowledged: true } : anomaly,
            ),
          },
      );
    },
  };
}
