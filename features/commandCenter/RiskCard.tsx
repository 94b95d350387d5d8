/*
 * Shows a single risk in a fold: level, percentage and trend stay in view, the contributing
 * factors open on a tap. The badge follows the backend's level and the bar the score, so the two
 * are independent.
 */
import type { RiskPrediction } from "@/domain/commandCenter";
import { Badge } from "@/widgets/kit/Badge";
import { Fold } from "@/widgets/kit/Fold";
import { Progress } from "@/widgets/kit/Progress";
import { Text } from "@/widgets/kit/Text";
import { Trend } from "@/widgets/kit/Trend";
import { levelBand } from "./bands";

/**
 * All of the prediction may be missing: the card then shows 0%, "Unknown", a stable trend and the
 * line for no factors.
 */
interface Props extends Partial<RiskPrediction> {
  icon: string;
  title: string;
}

/**
 * A trend without an entry here gets the look of `stable` but keeps its own word as text.
 */
const ways = {
  // A risk that falls is good news.
  improving: { way: "up", tone: "good" },
  worsening: { way: "down", tone: "emergency" },
  stable: { way: "level", tone: "dim" },
} as const;

/** One risk; a tap tells what it comes from. */
export function RiskCard({ icon, title, score = 0, level, factors = [], trend = "stable" }: Props) {
  const { label, hue } = levelBand(level);
  return (
    <Fold
      icon={icon}
      title={title}
      badge={<Badge text={label} hue={hue} />}
      right={<Text kind="large">{`${Math.round(score)}%`}</Text>}
      hint={["Tap for details", "Show less"]}
      brief={
        <>
          <Trend {...(ways[trend] ?? ways.stable)} text={trend} />
          <Progress label={title} value={score / 100} fill={hue} />
        </>
      }
    >
      {factors.length ? <Text kind="label">Contributing Factors:</Text> : null}
      {factors.map((factor) => (
        <Text key={factor}>{`• ${factor}`}</Text>
      ))}
      {factors.length ? null : <Text tone="dim">Nothing that we know of raises this risk.</Text>}
    </Fold>
  );
}
