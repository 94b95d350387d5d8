import type { DailyLog } from "@/domain/dailyLog";

/** What the form holds: all measures of a day. */
export type Measures = Required<Omit<DailyLog, "date" | "mood" | "emoji">>;

export const startValues: Measures = {
  sleepHours: 7,
  waterGlasses: 4,
  exerciseMinutes: 0,
  moodRating: 5,
  energyLevel: 5,
  stressLevel: 5,
  symptoms: [],
  notes: "",
};

/** The points of the first step that a value reaches; the greatest come first. */
const pointsOf = (value: number, steps: readonly (readonly [least: number, points: number])[]) =>
  steps.find(([least]) => value >= least)?.[1] ?? 0;

/** How good a day it was for the body, out of 100. */
export const dayScore = ({ sleepHours, waterGlasses, exerciseMinutes, moodRating }: Measures) =>
  pointsOf(sleepHours, [
    [10, 15],
    [7, 25],
    [6, 15],
    [0, 5],
  ]) +
  pointsOf(waterGlasses, [
    [8, 25],
    [6, 20],
    [4, 15],
    [0, 5],
  ]) +
  pointsOf(exerciseMinutes, [
    [30, 25],
    [15, 15],
    [1, 5],
  ]) +
  Math.round(moodRating * 2.5);

export const tipsFor = ({ sleepHours, waterGlasses, exerciseMinutes, stressLevel }: Measures) => [
  ...(sleepHours < 7 ? ["Try to get 7-9 hours of sleep for optimal health"] : []),
  ...(waterGlasses < 8 ? ["Aim for 8 glasses of water daily"] : []),
  ...(exerciseMinutes < 30 ? ["WHO recommends 30 min of activity daily"] : []),
  ...(stressLevel > 6 ? ["High stress? Try deep breathing or meditation"] : []),
];
