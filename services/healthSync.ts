import type { HealthAnomaly } from "@/domain/monitoring/anomalies";
import type { DailyHealthStats } from "@/domain/monitoring/dailyStats";
import { recordOf } from "@/domain/monitoring/deviceData";
import type { RiskForecast } from "@/domain/monitoring/forecasts";
import { newId } from "@/platform/id";
import { call, read } from "@/platform/request";
import { MAX_TRIES, storedList, type Waiting } from "./network/storedList";

interface HealthSyncQueueItem extends Waiting {
  data: DailyHealthStats;
  /** "mock" for simulated readings. */
  dataSource: string;
}

const queue = storedList<HealthSyncQueueItem>("healthSyncQueue");
const EVERY = 15 * 60_000;

const upload = async ({ userId, dataSource, data, retryCount }: HealthSyncQueueItem) => {
  try {
    await call("POST /api/health/device-data/sync", { body: recordOf(userId, dataSource, data) });
  } catch (error) {
    console.warn(`[HealthSyncService] Sync failed (attempt ${retryCount + 1}/${MAX_TRIES})`);
    if (retryCount + 1 >= MAX_TRIES) console.log("[HealthSyncService] Max retries reached, dropping item");
    throw error;
  }
};

/** Brings days of readings to the backend, each in the session of the person whose they are, and what it found back. */
export const healthSyncService = {
  /** Sends what the signed-in user has waiting. */
  syncHealthData: () =>
    queue.flush(upload).catch((error) => console.error("[HealthSyncService] Error loading queue:", error)),

  /** Keeps a day until it is sent, and begins to send without being waited for. */
  async addToSyncQueue(userId: string, data: DailyHealthStats, dataSource: string) {
    const item = { id: newId(), userId, data, dataSource, timestamp: Date.now(), retryCount: 0 };
    await queue.put(item).catch((error) => console.error("[HealthSyncService] Error saving queue:", error));
    healthSyncService.syncHealthData();
  },

  /** Sends every 15 minutes until the function that it gives is called. */
  startPeriodicSync() {
    const timer = setInterval(healthSyncService.syncHealthData, EVERY);
    return () => clearInterval(timer);
  },

  /** What the backend found in the last days' readings. */
  async fetchAnomalies(userId: string, days = 7) {
    const { anomalies } = await read("GET /api/health/anomalies/:userId", { userId, query: { days } });
    return anomalies.map(
      ({ _id: id, anomalyType: type, createdAt: timestamp, ...anomaly }): HealthAnomaly => ({
        ...anomaly,
        id,
        type,
        timestamp,
      }),
    );
  },

  /** Has the backend look ahead, and reads what it sees. */
  async fetchRiskForecasts(userId: string) {
    await call("POST /api/health/risk-forecast/:userId", { userId });
    const { forecasts } = await read("GET /api/health/risk-forecast/:userId", { userId });
    return forecasts.map(({ _id: id, ...forecast }): RiskForecast => ({ ...forecast, id }));
  },

  /** Gives whether the backend has noted that a finding was seen. */
  acknowledgeAnomaly: (anomalyId: string) =>
    call("PUT /api/health/anomalies/:anomalyId/acknowledge", { anomalyId }).then(
      () => true,
      (error) => {
        console.error("[HealthSyncService] Error acknowledging anomaly:", error);
        return false;
      },
    ),

  getHealthSummary: async (userId: string) =>
    (await read("GET /api/health/summary/:userId", { userId })).summary,
};
