import type { HealthAnomaly } from "../monitoring/anomalies";
import type { DeviceDataSyncRecord } from "../monitoring/deviceData";
import type { RiskForecast } from "../monitoring/forecasts";
import type { HealthStatusSummary } from "../monitoring/summary";
import type { WearableDashboard, WearableHistoryPoint } from "../monitoring/wearable";

/** A `HealthAnomaly` as the backend spells it. */
export interface BackendAnomaly extends Omit<HealthAnomaly, "id" | "type" | "timestamp"> {
  _id: string;
  anomalyType: HealthAnomaly["type"];
  acknowledged: boolean;
  /** Date and time. */
  createdAt: string;
}

/** A `RiskForecast` as the backend spells it. */
export interface BackendForecast extends Omit<RiskForecast, "id"> {
  _id: string;
}

export interface MonitoringApi {
  /** Null without a watch. */
  "GET /api/smartwatch/dashboard/:userId": { answer: { dashboard: WearableDashboard | null } };
  /** The oldest first. Metrics: heart_rate, blood_oxygen, steps, sleep, workouts, ecg. */
  "GET /api/smartwatch/history/:userId/:metric": {
    query: { days: 7 | 14 | 30 };
    answer: { data: WearableHistoryPoint[] };
  };

  "POST /api/health/device-data/sync": { plain: true; body: DeviceDataSyncRecord };
  "GET /api/health/anomalies/:userId": { query: { days: number }; answer: { anomalies: BackendAnomaly[] } };
  "PUT /api/health/anomalies/:anomalyId/acknowledge": { plain: true };
  /** Makes the forecasts that are read next. */
  "POST /api/health/risk-forecast/:userId": { plain: true };
  "GET /api/health/risk-forecast/:userId": { answer: { forecasts: BackendForecast[] } };
  /** What the user's devices told today, and what was found in the last days. */
  "GET /api/health/summary/:userId": { answer: { summary: HealthStatusSummary } };
}
