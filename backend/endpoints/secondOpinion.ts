import { z } from "zod";
import type { SecondOpinionAnalysis } from "@/domain/secondOpinion";
import type { EndpointFamily } from "../endpoint";
import { notFound, sendingKey, text } from "../http/requests";
import { secondOpinionOn } from "../knowledge/medicines/secondOpinion";
import type { Row } from "../store/records";

const told = z.string().trim().max(2000, "Please say it in fewer words.").optional();
const treatment = z.object({
  diagnosis: text,
  medications: z
    .array(z.string().trim().min(1).max(200))
    .min(1, "Please add at least one medicine.")
    .max(50, "Please check at most 50 medicines at a time."),
  doctor_instructions: told,
  symptoms: told,
  additional_notes: told,
});

interface Opinion extends z.output<typeof treatment> {
  analysis: SecondOpinionAnalysis;
}

const shown = ({ id, at, data }: Row<Opinion>) => ({
  id,
  verdict: data.analysis.verdict,
  created_at: new Date(at).toISOString(),
  diagnosis: data.diagnosis,
  medications: data.medications,
});

/** What is usual for a diagnosis, compared with what was prescribed. */
export const secondOpinion: EndpointFamily = (answer, { records, answers, medicines }) => {
  const opinions = records.table<Opinion>("second_opinions");

  answer("POST /api/second-opinion/analyze", { body: treatment }, async (request) => {
    const { user, body } = request;
    const patient = { ...answers.patient(user._id), medicines: medicines.named(user._id) };
    const describe = () => ({
      ...body,
      analysis: secondOpinionOn(body, patient),
    });
    return { analysis: opinions.once(user._id, sendingKey(request), describe).data.analysis };
  });

  answer("GET /api/second-opinion/history/:userId", {}, async ({ user }) => ({
    opinions: opinions.of(user._id).map(shown),
  }));

  answer("GET /api/second-opinion/detail/:opinionId", {}, async ({ user, params }) => {
    const row = opinions.get(params.opinionId);
    if (row?.owner !== user._id) throw notFound("This opinion");
    return { opinion: { ...shown(row), analysis: row.data.analysis } };
  });
};
