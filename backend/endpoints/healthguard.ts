import { z } from "zod";
import type { HealthGuardAlert } from "@/domain/commandCenter";
import { knownPoint } from "@/domain/geo";
import { day } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { latitude, longitude } from "../http/requests";
import { airQualityAt } from "../places/airQuality";
import { areaHealthAt } from "../places/areaHealth";

const point = z.object({
  latitude: z.number().min(-90).max(90),
  longitude: z.number().min(-180).max(180),
  known: z.boolean().optional(),
});

/** How healthy a place is. */
export const healthguard: EndpointFamily = (answer, { clock, records }) => {
  /** What there is to say of where each person was last; a warning only where the risk is high. */
  const areas = records.table<Omit<HealthGuardAlert, "id">>("areas");

  answer(
    "GET /api/healthguard/aqi",
    { plain: true, query: z.object({ lat: latitude, lng: longitude }) },
    async ({ query }) => airQualityAt({ latitude: query.lat, longitude: query.lng }, clock.now()),
  );

  answer("POST /api/healthguard/zone-by-location", { plain: true, body: point }, async ({ user, body }) => {
    const area = areaHealthAt(body, clock.now());
    const { combinedRiskLevel: severity, zone, recommendations } = area;
    const warning = {
      severity,
      title: `High health risk in ${zone.city}`,
      message: recommendations[0]!,
    };
    // Who keeps their position to themselves is somewhere else.
    if (knownPoint(body)) areas.replace(user._id, warning, { key: user._id });
    return area;
  });

  answer("GET /api/healthguard/alerts/user/:userId", { plain: true }, async ({ user }) => ({
    alerts: areas
      .of(user._id, { since: clock.now() - day })
      .filter(({ data: { severity } }) => severity === "HIGH" || severity === "CRITICAL")
      .map(({ id, data }) => ({ id, ...data })),
  }));
};
