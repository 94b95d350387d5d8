import type { AirQuality } from "../airQuality";
import type { HealthGuardAlert, HealthGuardZone } from "../commandCenter";
import type { SentPoint } from "../geo";

export interface HealthguardApi {
  "GET /api/healthguard/aqi": { query: { lat: number; lng: number }; answer: AirQuality; plain: true };
  "POST /api/healthguard/zone-by-location": { body: SentPoint; plain: true; answer: HealthGuardZone };
  "GET /api/healthguard/alerts/user/:userId": { plain: true; answer: { alerts: HealthGuardAlert[] } };
}
