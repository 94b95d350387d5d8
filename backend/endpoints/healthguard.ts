import { z } from "zod";
import { airQualityAt } from "../airQuality";
import type { Family } from "../server";
import { latitude, longitude } from "../wire";

/** How healthy a place is. */
export const healthguard: Family = (app, { clock }) => {
  app.get(
    "/api/healthguard/aqi",
    { schema: { querystring: z.object({ lat: latitude, lng: longitude }) } },
    async ({ query }) => airQualityAt({ latitude: query.lat, longitude: query.lng }, clock.now()),
  );
};
