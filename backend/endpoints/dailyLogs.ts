import { z } from "zod";
import { createCache } from "@/domain/cache";
import { isDay } from "@/domain/date";
import { listenFor } from "@/domain/symptoms/understand";
import { day, dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { isMeasured, thisWeek, weekIn } from "../health/riskScore";
import { brief, id, Refusal } from "../http/requests";
import { readLabValues } from "../knowledge/labReports/read";
import type { TestValue } from "../knowledge/person/signs";

const countUpTo = (most: number) => z.int().min(0).max(most);
const rating = z.int().min(1).max(10);

const entry = z.object({
  userId: id,
  date: brief.refine(isDay, "Please check the date and try again."),
  sleepHours: countUpTo(24),
  waterGlasses: countUpTo(100),
  exerciseMinutes: countUpTo(24 * 60),
  moodRating: rating,
  energyLevel: rating,
  stressLevel: rating,
  symptoms: z.array(z.string().max(200)).max(100),
  notes: z.string().max(2000),
});

const mood = z.object({
  user_id: id,
  mood: z.enum(["great", "good"]),
  emoji: z.string().max(16),
  timestamp: brief,
});

/** Older notes say nothing of today. */
const daysRead = 60;

/** "Work pressure 10/10" is none, and what stands before it can say that it is a relative's. */
const pressure = /([^.,;\n]{0,40})\b(?:bp|pressure)\D{0,15}([6-9]\d|[12]\d\d) ?(?:\/|by|over) ?(\d{2,3})\b/i;

const relativesIn = listenFor({ relative: "person, child, husband" });

/** "BP 142/88, sugar 110": what somebody measured at home and wrote down. */
function measuredIn(notes: string, on: string): TestValue[] {
  const [, whose = "", upper, lower] = pressure.exec(notes) ?? [];
  const values = readLabValues(notes).filter(({ level }) => level !== "misread");
  return [
    ...(upper && !relativesIn(whose).length
      ? [{ name: "Blood pressure", value: `${upper}/${lower}`, on }]
      : []),
    ...values.map(({ test_name: name, value, unit }) => ({ name, value: `${value} ${unit}`.trim(), on })),
  ];
}

/** Every screen about somebody's health asks for the same notes. */
const known = createCache<TestValue[]>(5000);

/** How people observed their days: all of it in the tracker, or only a mood on home. */
export const dailyLogs: EndpointFamily = (answer, { dailyLogs, clock, facts }) => {
  facts.toldBy((userId, person) => {
    if (person !== "self") return {};
    const logs = dailyLogs.of(userId, daysRead);
    const week = weekIn(thisWeek(logs, clock.now()));
    return {
      tests: logs.flatMap(({ date, notes = "" }) => known(`${date} ${notes}`, () => measuredIn(notes, date))),
      week,
      // What was measured this week is truer than what was answered once.
      answers: week && {
        ...(week.sleepHours !== undefined && { sleepHours: week.sleepHours }),
        ...(week.waterGlasses !== undefined && { waterIntake: week.waterGlasses }),
      },
    };
  });

  answer(
    "GET /api/health/daily-logs/:userId",
    { plain: true, query: z.object({ days: z.coerce.number().int().min(1).max(366) }) },
    async ({ user, query }) => {
      const first = dayInIndia(clock.now() - query.days * day);
      return {
        logs: dailyLogs.of(user._id, query.days + 2).filter((log) => log.date >= first && isMeasured(log)),
      };
    },
  );

  answer(
    "POST /api/health/daily-log",
    { plain: true, body: z.union([entry, mood]) },
    async ({ user, body }) => {
      // Sent as soon as it is chosen; the phone's own clock may be years off, and would break the streak.
      if ("mood" in body) return dailyLogs.add(user._id, clock.now(), { mood: body.mood, emoji: body.emoji });

      const { userId: _, date, ...measures } = body;
      // Elsewhere in the world it is still yesterday, or tomorrow already.
      const moment = [0, -1, 1].map((days) => clock.now() + days * day).find((at) => dayInIndia(at) === date);
      if (!moment) throw new Refusal(400, "Please check the date of your phone and try again.");
      dailyLogs.add(user._id, moment, measures);
    },
  );
};
