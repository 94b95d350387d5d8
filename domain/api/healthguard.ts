import type { AirQuality } from "../airQuality";

export interface HealthguardApi {
  "GET /api/healthguard/aqi": { query: { lat: number; lng: number }; answer: AirQuality; plain: true };
}
