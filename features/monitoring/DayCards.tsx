/*
 * Draws the cards for a day's readings: single vitals, activity, sleep and further figures. The
 * components hold no state and load nothing; a value that is absent is replaced by a dash, counted
 * as zero or left out, depending on the card.
 */
import type { SleepAnalysis } from "@/domain/monitoring/dailyStats";
import { decimals } from "@/domain/number";
import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Grid } from "@/widgets/kit/Grid";
import { Meter } from "@/widgets/kit/Meter";
import { Text } from "@/widgets/kit/Text";
import type { moreMetricsOf, Readings, Vital } from "./readings";

/**
 * Without a `tone` the card has no coloured edge and its value is dimmed.
 */
export const VitalCard = ({ icon, title, value, unit, subtitle, tone }: Vital) => (
  <Card edge={tone && color[tone]} style={{ flexGrow: 1, gap: 2 }}>
    <Text kind="small">{`${icon} ${title}`}</Text>
    <Text kind="large" tone={tone ?? "dim"}>
      {value}
      <Text kind="small" tone="dim">{` ${unit}`}</Text>
    </Text>
    {subtitle ? (
      <Text kind="tiny" tone="dim">
        {subtitle}
      </Text>
    ) : null}
  </Card>
);

/** Steps; the same for everybody. */
const GOAL = 10_000;

/**
 * Absent steps count as 0, while the other figures show "--" when absent and keep a real 0.
 * Distance is divided by 1000 for km, so 4200 becomes 4.2. Above the goal the share passes 1:
 * 12,000 steps give 1.2.
 */
export const ActivityCard = ({ steps = 0, distance, calories, exerciseTime }: Readings) => (
  <Card>
    <Meter
      icon="👟"
      label="steps today"
      value={steps.toLocaleString()}
      share={steps / GOAL}
      fill={color.good}
      subtitle="Goal: 10,000 steps"
    />
    <Figures
      figures={[
        { value: distance === undefined ? "--" : decimals(distance / 1000, 1), label: "km" },
        { value: calories?.toLocaleString() ?? "--", label: "kcal" },
        { value: exerciseTime ?? "--", label: "min" },
      ]}
    />
  </Card>
);

/**
 * Each `id` is a field of the sleep analysis, and the meters follow this order.
 */
const PHASES = [
  { id: "deepSleep", label: "Deep", fill: "#3f51b5" },
  { id: "remSleep", label: "REM", fill: "#7c4dff" },
  { id: "lightSleep", label: "Light", fill: "#90caf9" },
] as const;

/**
 * 27,000 seconds make 7.5 hours in the title. A score that is absent or 0 leaves the subtitle out.
 */
export const SleepCard = ({ sleep }: { sleep: SleepAnalysis }) => (
  <Card
    title={`${decimals(sleep.totalSeconds / 3600, 1)} hours`}
    subtitle={sleep.sleepQualityScore ? `Quality Score: ${sleep.sleepQualityScore}/100` : undefined}
  >
    {PHASES.map(({ id, label, fill }) => {
      // 5,400 of 27,000 seconds give 0.2, shown as "20%". An absent phase gives 0 and no meter; 0
      // divided by a total of 0 is NaN, which is falsy and hides it too.
      const share = (sleep[id] ?? 0) / sleep.totalSeconds;
      return share ? (
        <Meter key={id} label={label} value={`${Math.round(100 * share)}%`} share={share} fill={fill} />
      ) : null;
    })}
  </Card>
);

/** Three in a line. */
export const MoreMetrics = ({ metrics }: { metrics: ReturnType<typeof moreMetricsOf> }) => (
  <Card>
    <Grid columns={3}>
      {metrics.map((metric) => (
        <Figures key={metric.label} figures={[metric]} />
      ))}
    </Grid>
  </Card>
);
