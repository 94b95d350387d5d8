/*
 * Checks the order of past visits and the way back through the steps, both as pure functions
 * without any screen.
 */
import type { PastInteraction } from "@/domain/teleconsultation";
import { inOrder, stepBefore } from "./rules";

test("past visits stand newest first, those of one day by their kind", () => {
  // Only `id` and `date` matter to the sorting, so the cast spares the other fields.
  const visit = (id: string, date: string) => ({ id, date }) as PastInteraction;
  const visits = inOrder({
    atHomeCare: [visit("nurse", "2026-12-20")],
    opdVisits: [visit("old", "2025-01-02"), visit("doctor", "2026-12-20")],
    teleconsultations: [visit("video", "2026-12-20")],
    labTests: [visit("test", "2026-12-24")],
  });
  // Three visits share a day. Their kinds were given in another order, so the result shows that
  // `VISIT_KINDS` decides between them.
  expect(visits.map(({ id }) => id)).toEqual(["test", "video", "doctor", "nurse", "old"]);
});

test("the way back leads through every step, whatever road led there", () => {
  const wayFrom = (isFollowUp: boolean) => {
    const way = [];
    // Walks back until `stepBefore` gives undefined; a circle among the steps would never end.
    for (let step = stepBefore("booking", isFollowUp); step; step = stepBefore(step, isFollowUp))
      way.push(step);
    return way;
  };
  expect(wayFrom(false)).toEqual(["doctor-selection", "specialty-selection", "ai-chat", "triage"]);
  expect(wayFrom(true)).toContain("past-interactions");
});
