import { z } from "zod";
import type { ScreeningHistoryItem } from "@/domain/screening";
import { dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { onceUnderWay } from "../http/onceUnderWay";
import { sendingKey } from "../http/requests";
import { type Upload, upload } from "../http/uploads";
import { aboutFace } from "../knowledge/faceScan";
import { goalsOf } from "../knowledge/person/assess";
import { lookAtFace } from "../papers";

const picture = z.object({
  image_base64: upload("picture"),
  analysis_type: z.literal("comprehensive"),
});

const page = z.object({ limit: z.coerce.number().int().min(1).max(100) });

/** Pictures of faces, measured. */
export const screening: EndpointFamily = (answer, { screenings, dailyLogs, facts, clock }) => {
  const once = onceUnderWay<ScreeningHistoryItem>();

  const screen = async (userId: string, { bytes }: Upload, key?: string) => {
    const look = await lookAtFace(bytes, userId);
    const today = dailyLogs.of(userId, 2).find(({ date }) => date === dayInIndia(clock.now()));
    const goals = goalsOf(facts.known(userId, "self"));
    return screenings.add(userId, aboutFace(look, today, goals?.waterGlasses ?? 6), key);
  };

  answer("POST /api/ai-doctor/analyze-face", { body: picture, megabytes: 15 }, async (request) => {
    const key = sendingKey(request);
    const known = key && screenings.sentWith(key);
    const found = known || (await once(key, () => screen(request.user._id, request.body.image_base64, key)));
    const { screening_id, created_at, structured_data, analysis_result = "", disclaimer } = found;
    return { screening_id, timestamp: created_at, structured_data, analysis: analysis_result, disclaimer };
  });

  answer("GET /api/ai-doctor/history/:userId", { query: page }, async ({ user, query }) => ({
    screenings: screenings.of(user._id, query.limit),
  }));
};
