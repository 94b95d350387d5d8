import { z } from "zod";
import { airQualityAt } from "../airQuality";
import type { Family } from "../family";
import { latitude, longitude } from "../wire";

/** How healthy a place is. */
export const healthguard: Family = (answer, { clock }) => {
  answer(
    "GET /api/healthguard/aqi",
    { plain: true, query: z.object({ lat: latitude, lng: longitude }) },
    async ({ query }) => airQualityAt({ latitude: query.lat, longitude: query.lng }, clock.now()),
  );
};
