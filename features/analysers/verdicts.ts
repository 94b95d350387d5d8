/*
 * Maps a verdict to its icon, label and tone, in a table whose type demands an entry for each
 * known verdict.
 */
import type { SecondOpinionAnalysis } from "@/domain/secondOpinion";
import type { Tone } from "@/platform/theme";

interface VerdictLook {
  icon: string;
  label: string;
  /** Grey without it. */
  tone?: Tone;
}

const VERDICTS: Record<NonNullable<SecondOpinionAnalysis["verdict"]>, VerdictLook> = {
  standard_practice: { icon: "✅", label: "Standard Practice", tone: "good" },
  worth_discussing: { icon: "⚠️", label: "Worth Discussing", tone: "care" },
  flagged_for_review: { icon: "🔴", label: "Flagged for Review", tone: "emergency" },
};

/**
 * An undefined or unlisted verdict gets the toneless "Needs More Info".
 */
export const getVerdictStyle = (verdict: SecondOpinionAnalysis["verdict"]): VerdictLook =>
  (verdict && VERDICTS[verdict]) ?? { icon: "❓", label: "Needs More Info" };
