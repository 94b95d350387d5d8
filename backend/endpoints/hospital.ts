import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { latitude, longitude, notFound } from "../http/requests";
import { findHospitals, hospitalById, hospitalOptions, servicesOf, specialistsOf } from "../places/hospitals";
import { homeOf } from "../places/localities";

const partner = (id: string) => {
  const hospital = hospitalById(id);
  if (!hospital) throw notFound("This hospital");
  return hospital;
};

/** Finding a hospital, what it offers, and what it knows of its patients. */
export const hospital: EndpointFamily = (answer, { admissions, people }) => {
  answer("GET /api/hospital-mgmt/patient/:userId/active-admission", {}, async ({ user }) =>
    admissions.of(user._id),
  );

  // Who looks further than the next streets narrows the list by themselves: the radius asked for does not cut it.
  answer(
    "POST /api/places/nearby-hospitals",
    { open: true, body: z.object({ latitude, longitude }) },
    async ({ body }) => ({ hospitals: findHospitals(body) }),
  );

  answer(
    "GET /api/patient/hospitals/:hospitalId/services",
    { plain: true, open: true },
    async ({ params }) => ({ services_by_category: servicesOf(partner(params.hospitalId)) }),
  );
  answer(
    "GET /api/patient/hospitals/:hospitalId/specialists",
    { plain: true, open: true },
    async ({ params }) => ({ specialists_by_specialty: specialistsOf(partner(params.hospitalId).id) }),
  );

  answer("GET /api/hospital/all", { plain: true, open: true }, async ({ user }) =>
    hospitalOptions(user && homeOf(people.profile(user._id))),
  );
};
