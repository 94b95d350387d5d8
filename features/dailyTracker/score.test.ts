/*
 * Checks dayScore at and around the limits of its steps, each case laid over the start values.
 */
import { dayScore, startValues } from "./score";

// The unchanged start values give 25 + 15 + 0 + 13, as 12.5 mood points round up.
test.each([
  [{}, 53],
  [{ sleepHours: 0, waterGlasses: 0, moodRating: 1 }, 13],
  [{ sleepHours: 6, waterGlasses: 7, exerciseMinutes: 29, moodRating: 10 }, 75],
  [{ sleepHours: 8, waterGlasses: 8, exerciseMinutes: 15, moodRating: 6 }, 80],
  [{ sleepHours: 9, waterGlasses: 20, exerciseMinutes: 30, moodRating: 10 }, 100],
  [{ sleepHours: 10, waterGlasses: 6, exerciseMinutes: 1, moodRating: 5 }, 53],
])("a day with %j is worth %i points", (changes, points) => {
  expect(dayScore({ ...startValues, ...changes })).toBe(points);
});
