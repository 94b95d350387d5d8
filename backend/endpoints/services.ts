import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { guest, pincode, text } from "../http/requests";
import { placeOf } from "../places/localities";
import { servicesAt } from "../places/served";

const interest = z.object({
  pincode: pincode.or(z.literal("unknown")),
  serviceType: text,
});

/** Which services a pincode has, and who waits for one. */
export const services: EndpointFamily = (answer, { records }) => {
  const interests = records.table<{ pincode: string; serviceType: string }>("service_interests");

  answer(
    "GET /api/service-availability/:pincode",
    { plain: true, open: true, params: z.object({ pincode }) },
    async ({ params }) => {
      const offered = servicesAt(params.pincode);
      return { available: !!offered, services: offered ?? {}, city: placeOf(params.pincode)?.city };
    },
  );

  // Whoever is not signed in counts too; only a session says whose wish it is.
  answer("POST /api/service-interest", { open: true, body: interest }, async ({ user, body }) => {
    const wish = user && [user._id, body.pincode, body.serviceType].join(" ");
    interests.once(user?._id ?? guest, wish, () => body);
    return {};
  });
};
