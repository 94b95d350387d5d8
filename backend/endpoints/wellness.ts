import { z } from "zod";
import { HELPLINES } from "@/domain/helplines";
import {
  MOOD_ACTIVITIES,
  MOOD_FACTORS,
  MOOD_SCALE,
  type MoodEntry,
  type MoodStats,
  type NewMoodEntry,
} from "@/domain/wellness";
import { day, dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { id, sendingKey } from "../http/requests";
import { exercises, resources } from "../knowledge/wellness";

const newEntry = z.object({
  mood_score: z.literal(MOOD_SCALE.map(({ score }) => score)),
  mood_label: z.enum(MOOD_SCALE.map(({ label }) => label)),
  mood_emoji: z.string().max(16),
  factors: z.array(z.enum(MOOD_FACTORS)).max(MOOD_FACTORS.length),
  activities: z.array(z.enum(MOOD_ACTIVITIES)).max(MOOD_ACTIVITIES.length),
  journal_text: z.string().max(5000),
  sleep_hours: z.number().min(0).max(24).nullable(),
});

/** Those of one category, or all. */
const ofCategory = { query: z.object({ category: z.string().max(50).optional() }) };
const chosenFrom = <T extends { category: string }>(
  all: readonly T[],
  { category }: { category?: string },
) => (category ? all.filter((one) => one.category === category) : all);

const average = (entries: readonly MoodEntry[]) =>
  entries.reduce((sum, { mood_score }) => sum + mood_score, 0) / entries.length;

/** A trend is a difference that can be felt between the older half of the entries and the newer one. */
const trendOf = (newestFirst: readonly MoodEntry[]): MoodStats["mood_trend"] => {
  const half = Math.floor(newestFirst.length / 2);
  const change = half && average(newestFirst.slice(0, half)) - average(newestFirst.slice(-half));
  if (Math.abs(change) < 0.3) return "stable";
  return change > 0 ? "improving" : "declining";
};

/** What helps in hard weeks. Who needs it may have no account. */
export const wellness: EndpointFamily = (answer, { records, clock }) => {
  /** Diaries: only their writers ever read them. */
  const moods = records.table<NewMoodEntry>("moods");

  answer("GET /api/wellness/helplines", { plain: true, open: true }, async () => ({ helplines: HELPLINES }));

  answer("GET /api/wellness/exercises", { plain: true, open: true, ...ofCategory }, async ({ query }) => ({
    exercises: chosenFrom(exercises, query),
  }));

  answer("GET /api/wellness/resources", { plain: true, open: true, ...ofCategory }, async ({ query }) => ({
    resources: chosenFrom(resources, query),
  }));

  answer(
    "GET /api/wellness/mood/:userId",
    { plain: true, query: z.object({ days: z.coerce.number().int().min(1).max(366) }) },
    async ({ user, query }) => {
      const entries = moods
        .of(user._id, { since: clock.now() - query.days * day, limit: 1000 })
        .map(({ id, at, data: { activities: _, sleep_hours: __, ...entry } }) => ({
          ...entry,
          id,
          entry_date: dayInIndia(at),
        }));
      if (!entries.length) return { entries };
      const stats = {
        total_entries: entries.length,
        avg_mood: average(entries),
        mood_trend: trendOf(entries),
      };
      return { entries, stats };
    },
  );

  answer(
    "POST /api/wellness/mood",
    { plain: true, query: z.object({ user_id: id }), body: newEntry },
    async (request) => {
      moods.once(request.user._id, sendingKey(request), () => request.body);
    },
  );
};
