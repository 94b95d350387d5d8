import type { Tone } from "@/platform/theme";

/** How the score of a person's health is shown, out of 100; grey where there is none. */
export const toneOfScore = (score: number | undefined): Tone | undefined =>
  !score ? undefined : score >= 70 ? "good" : score >= 50 ? "care" : "emergency";
