import { detectAnomalies } from "@/domain/monitoring/anomalies";
import { generateRiskForecasts } from "@/domain/monitoring/forecasts";
import { generateMockHealthData, getHistoricalData } from "./exampleDay";

/**
 * Where days of readings come from. No phone's health store is read yet: each day is simulated, for which there is
 * nothing to start and nobody to ask.
 */
export const HealthDataService = {
  initialize: async () => true,
  isAvailable: async () => true,
  requestPermissions: async () => true,
  getDailyStats: async (date = new Date()) => generateMockHealthData(date),
  getHistoricalData,
  detectAnomalies,
  generateRiskForecasts,
};
