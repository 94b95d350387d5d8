/*
 * Draws the exercises of a plan, followed by the care of the wound if there is any. `isLocked`
 * compares each exercise with the current day of the plan. A locked one is still listed, but in
 * the color of the page and with the day on which it starts.
 */
import { StyleSheet } from "react-native";
import type { RecoveryExercise, RecoveryPlan, WoundCare } from "@/domain/recovery";
import { color } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Point } from "@/widgets/kit/Paragraphs";
import { Section } from "@/widgets/kit/Section";
import { Empty } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { isLocked } from "./rules";

const DIFFICULTIES = {
  easy: { mark: "🟢", tone: "good", label: "Easy" },
  medium: { mark: "🟡", tone: "care", label: "Medium" },
  hard: { mark: "🔴", tone: "emergency", label: "Hard" },
} as const;

/** What brings strength back, and how the wound is cared for. */
export const ExercisesTab = ({
  plan: { exercises = [], current_day, wound_care: wound },
}: {
  /**
   * Exercises may be absent, which shows the empty state. A `wound_care` object without keys
   * counts as none, so it does not leave a card with only a title.
   */
  plan: Pick<RecoveryPlan, "exercises" | "current_day" | "wound_care">;
}) => (
  <Section title="🏃 Exercise & Rehab Program">
    {exercises.length ? (
      exercises.map((exercise) => (
        <Exercise key={exercise.name} {...exercise} locked={isLocked(exercise, current_day)} />
      ))
    ) : (
      <Empty icon="🏃" title="No exercises in your plan yet" />
    )}
    {wound && Object.keys(wound).length ? <Wound {...wound} /> : null}
  </Section>
);

/**
 * A missing frequency or duration leaves an empty entry that the filter drops: with "Daily" and no
 * duration, the tags are just "🔁 Daily".
 */
const Exercise = ({
  name,
  description,
  difficulty,
  start_day,
  frequency,
  duration,
  locked,
}: RecoveryExercise & { locked: boolean }) => {
  // Can be undefined at run time if the plan brings another word than the three known ones. Such
  // an exercise gets the red mark of the hard ones and no badge.
  const known = DIFFICULTIES[difficulty];
  return (
    <Card
      icon={known?.mark ?? "🔴"}
      title={name}
      subtitle={locked ? `Starts Day ${start_day}` : undefined}
      right={known ? <Badge tone={known.tone} text={known.label} /> : null}
      style={locked && styles.locked}
    >
      {description ? <Text kind="small">{description}</Text> : null}
      <Tags words={[frequency && `🔁 ${frequency}`, duration && `⏱️ ${duration}`].filter(Boolean)} />
    </Card>
  );
};

/**
 * The heading "Watch for:" depends on the list having signs; the list itself needs no such test,
 * as mapping an empty one draws nothing.
 */
const Wound = ({ instructions, change_frequency, warning_signs = [] }: WoundCare) => (
  <Card title="🩹 Wound Care Instructions">
    {instructions ? <Text>{instructions}</Text> : null}
    {change_frequency ? <Point mark="🔄" text={change_frequency} /> : null}
    {warning_signs.length ? <Text kind="strong">Watch for:</Text> : null}
    {warning_signs.map((sign) => (
      <Point key={sign} mark="⚠️" text={sign} />
    ))}
  </Card>
);

const styles = StyleSheet.create({ locked: { backgroundColor: color.page } });
