/*
 * Feeds aboutFace made-up measurements and notes, with 8 glasses as the day's goal, and checks
 * which indicators appear, how levels and scores move, and what the prose puts first.
 */
import { aboutFace } from "./faceScan";

const calm = { shade: 10, redness: { flush: 0.02, spots: 0, eyes: 0.05 } };

test("what the light hides and nobody noted is left out, and nothing is called worse than mild", () => {
  // A shade of 60 lies far above the plain mark of 30, but the score stops at 50, which makes 5
  // overall.
  const { structured_data: lamp } = aboutFace({ shade: 60 }, undefined, 8);
  expect(Object.keys(lamp.indicators)).toEqual(["fatigue_level"]);
  expect(lamp).toMatchObject({ overall_score: 5, indicators: { fatigue_level: { status: "mild_concern" } } });
  const { structured_data: day } = aboutFace(calm, { date: "2027-01-01", waterGlasses: 4 }, 8);
  expect(day.indicators.hydration).toMatchObject({ score: 50, label: "4 of 8 glasses" });
  expect(day.concerns).toEqual([]);
});

test("a level grows with what it names, and the score above falls with it", () => {
  const [rested, worn] = [1, 9].map(
    (stressLevel) =>
      aboutFace({ shade: stressLevel * 5 }, { date: "2027-01-01", stressLevel }, 8).structured_data,
  );
  expect(rested!.indicators).toMatchObject({ stress_indicators: { score: 10, status: "normal" } });
  expect(worn!.indicators).toMatchObject({ stress_indicators: { score: 90, status: "mild_concern" } });
  // Levels rise while scores fall: stress 9 has level 90 but score 20, and with 50 for the shade
  // that makes 3.5, against 9.6 for the rested face.
  expect(worn!.indicators.fatigue_level!.score).toBeGreaterThan(rested!.indicators.fatigue_level!.score);
  expect(worn!.overall_score).toBeLessThan(rested!.overall_score);
});

test("the prose begins with the score, and danger in the day's notes comes before the picture", () => {
  const notes = { date: "2027-01-01", symptoms: ["Tired"], notes: "Chest pain since lunch" };
  const { structured_data, analysis } = aboutFace(calm, notes, 8);
  // The four scores 100, 94, 82 and 94 average 92.5, shown as 9.3.
  expect(analysis).toMatch(/^9\.\d\/10\. Chest pain: Call 112 now/);
  expect(structured_data.concerns[0]).toMatchObject({ severity: "high", title: "Chest pain" });
});
