import { z } from "zod";
import { FALLBACK_POINT } from "@/domain/geo";
import { asDoctor, doctorById, doctorsAround } from "../doctors";
import type { Family } from "../family";
import { homeOf } from "../places";
import { id } from "../wire";

export const teleconsultation: Family = (answer, { people, practices }) => {
  answer(
    "GET /api/teleconsultation/doctors/available",
    { query: z.object({ doctorId: id.optional() }) },
    async ({ user, query }) => {
      const asked = doctorById(query.doctorId ?? "");
      const around = doctorsAround(homeOf(people.profile(user._id)) ?? FALLBACK_POINT);
      const others = around.filter((doctor) => doctor.id !== asked?.id);
      return {
        doctors: [...(asked ? [asked] : []), ...others].map((doctor) => asDoctor(practices.asSet(doctor))),
      };
    },
  );
};
