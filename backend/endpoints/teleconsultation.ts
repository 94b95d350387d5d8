import { z } from "zod";
import { FALLBACK_POINT } from "@/domain/geo";
import { asDoctor, doctorById, doctorsAround } from "../doctors";
import type { Family } from "../family";
import { homeOf } from "../places";
import { id } from "../wire";

/** Seeing a doctor by video. */
export const teleconsultation: Family = (answer, { people, practices }) => {
  answer(
    "GET /api/teleconsultation/doctors/available",
    { query: z.object({ doctorId: id.optional() }) },
    async ({ user, query }) => {
      const found = query.doctorId
        ? [doctorById(query.doctorId) ?? []].flat()
        : doctorsAround(homeOf(people.profile(user._id)) ?? FALLBACK_POINT);
      return { doctors: found.map((doctor) => asDoctor(practices.asSet(doctor))) };
    },
  );
};
