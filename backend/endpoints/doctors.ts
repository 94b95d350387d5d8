import { z } from "zod";
import { doctorsNear, interpretSearch } from "../doctors";
import type { Family } from "../family";
import { latitude, longitude } from "../wire";

/** Finding doctors. */
export const doctors: Family = (answer) => {
  // Who looks further than the next streets narrows the list by themselves: the radius asked for does not cut it.
  answer(
    "POST /api/places/nearby-doctors",
    { body: z.object({ latitude, longitude }) },
    async ({ body }) => ({ doctors: doctorsNear(body) }),
  );

  answer(
    "POST /api/places/smart-search-interpret",
    { body: z.object({ query: z.string().max(500) }) },
    async ({ body }) => interpretSearch(body.query),
  );
};
