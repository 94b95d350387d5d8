import { type SentPoint, sentPoint } from "@/domain/geo";
import { startTestBackend } from "../testing";
import { areaHealthAt } from "./areaHealth";

const delhi = { latitude: 28.6315, longitude: 77.2167 };
const kochi = { latitude: 9.9816, longitude: 76.2999 };

test("every place has something to say in every month, and none of it passes for a count", () => {
  for (let month = 1; month <= 12; month++)
    for (const point of [delhi, kochi]) {
      const moment = Date.parse(`2027-${String(month).padStart(2, "0")}-10T06:00:00Z`);
      const { healthScore, recommendations, estimated, activeAnomalies } = areaHealthAt(point, moment);
      expect([healthScore.top_diagnoses.length, recommendations.length].includes(0)).toBe(false);
      expect({ estimated, activeAnomalies }).toEqual({ estimated: true, activeAnomalies: [] });
    }
});

test("only who is in a place is warned of it, and only for a day", async () => {
  // A morning of November in New Delhi.
  let now = Date.parse("2026-11-10T02:30:00Z");
  const backend = await startTestBackend({ now: () => now });
  const person = await backend.signIn("9811122255");
  const warnedAt = async (point: SentPoint) => {
    await person.post("/api/healthguard/zone-by-location", point);
    return (await person.get(`/api/healthguard/alerts/user/${person.id}`)).body.alerts.length;
  };
  const unknown = sentPoint(null);
  expect(await warnedAt(unknown)).toBe(0);
  expect(await warnedAt({ ...unknown, known: true })).toBe(1);
  expect(await warnedAt(delhi)).toBe(1);
  now += 25 * 3_600_000;
  expect((await person.get(`/api/healthguard/alerts/user/${person.id}`)).body.alerts).toEqual([]);
  expect(await warnedAt(kochi)).toBe(0);
});
