import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { whyNoPacket } from "../health/noPacket";
import { Refusal } from "../http/requests";
import { upload } from "../http/uploads";
import { checkMedicines } from "../knowledge/medicines/check";
import { namesWith } from "../knowledge/medicines/find";
import { NOT_KNOWN } from "../knowledge/medicines/printed";
import { judge } from "../knowledge/medicines/secondOpinion";
import { understand } from "../knowledge/understand";
import { readPaper } from "../papers";

const search = z.object({ query: z.string().max(200), limit: z.coerce.number().int().min(1).max(50) });

const list = z.object({
  medications: z
    .array(z.string().trim().min(1).max(200))
    .min(2, "Please add at least 2 medications to check interactions.")
    .max(15, "You can check up to 15 medications at once."),
});

const photo = z.object({ image_base64: upload("picture") });

/** Which medicines go together, and what a packet holds. */
export const drugCheck: EndpointFamily = (answer, { clock, answers, medicines }) => {
  answer("GET /api/drug-interaction/search", { query: search }, async ({ query: { query, limit } }) => ({
    medications: namesWith(query).slice(0, limit),
  }));

  answer("POST /api/drug-interaction/check", { body: list }, async ({ user, body }) => {
    const patient = { ...answers.patient(user._id), medicines: medicines.named(user._id) };
    return { result: checkMedicines(body.medications, judge(body.medications, patient).own) };
  });

  answer(
    "POST /api/drug-interaction/analyze-medicine-image",
    { body: photo, megabytes: 15 },
    async ({ user, body }) => {
      const pages = await readPaper(body.image_base64.bytes, user._id);
      const words = pages.join("\n").replace(/ +/g, " ");
      const other = await whyNoPacket(user._id, words, clock.now());
      if (other) throw new Refusal(422, other);
      const result = await understand(user._id, "readPacket", words, clock.now());
      if (!result) throw new Refusal(422, NOT_KNOWN);
      return { result };
    },
  );
};
