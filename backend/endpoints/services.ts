import { z } from "zod";
import type { ServiceAvailability } from "@/domain/services";
import type { EndpointFamily } from "../endpoint";
import { guest, pincode, text } from "../http/requests";
import { cityOf } from "../places/localities";

/** Where services are offered, by the first three digits of a pincode: the large cities with their suburbs. */
const served = {
  fully: [
    "110",
    "121",
    "122",
    "160",
    "201",
    "226",
    "302",
    "380",
    "400",
    "411",
    "500",
    "560",
    "600",
    "682",
    "700",
  ],
  withoutNursing: ["390", "395", "440", "452", "462", "530", "641", "695", "751", "800"],
};

const servicesAt = (area: string): ServiceAvailability["services"] | undefined => {
  if (served.fully.includes(area)) return { pathology: true, nursing: true, telemedicine: true };
  if (served.withoutNursing.includes(area)) return { pathology: true, nursing: false, telemedicine: true };
};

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
      const offered = servicesAt(params.pincode.slice(0, 3));
      return { available: !!offered, services: offered ?? {}, city: cityOf(params.pincode) };
    },
  );

  // Whoever is not signed in counts too; only a session says whose wish it is.
  answer("POST /api/service-interest", { open: true, body: interest }, async ({ user, body }) => {
    const wish = user && [user._id, body.pincode, body.serviceType].join(" ");
    interests.once(user?._id ?? guest, wish, () => body);
    return {};
  });
};
