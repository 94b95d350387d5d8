/*
 * Walks through the instructions of one exercise in a sheet, a step at a time, next to a breathing
 * circle. The step index picks the text, the breath count and the wording of the footer button,
 * which moves on until the last step and then calls onClose. There is no timer here that advances
 * the steps; the person's tap does. The index lives as long as the mounted player, so a player
 * mounted anew begins at the first step.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { counted } from "@/domain/number";
import { BREATH_SECONDS, type MindfulnessExercise } from "@/domain/wellness";
import { useAwake } from "@/platform/awake";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Scroller } from "@/widgets/kit/Scroller";
import { Text } from "@/widgets/kit/Text";
import { Viewer } from "@/widgets/kit/Viewer";
import { BreathingCircle } from "./BreathingCircle";

interface Props {
  exercise: MindfulnessExercise;
  onClose: () => void;
}

/** One step after the other, as slowly as the person likes, beside a circle to breathe with. */
export function ExercisePlayer({ exercise, onClose }: Props) {
  // An exercise without instructions counts as an empty list and still plays: it shows "Step 1 of
  // 1", the stand-by text and a Finish button.
  const { title, duration_minutes, instructions = [] } = exercise;
  // Counted from zero, and shown plus one.
  const [step, setStep] = useState(0);
  // Somebody may fall asleep over it.
  useAwake(duration_minutes * 60_000);
  // The empty object keeps the destructuring from throwing when there is no instruction at this
  // index. A step without seconds, or with 0, shows no breath line.
  const { text = "Follow along...", seconds } = instructions[step] ?? {};
  // With three instructions, step 2 is the last. With none the comparison is 0 >= -1, so the first
  // view is already the last one and Next cannot run past the end.
  const isLast = step >= instructions.length - 1;

  return (
    <Viewer
      asSheet
      title={title}
      onClose={onClose}
      footer={
        <Button
          title={isLast ? "Finish" : "Next"}
          onPress={isLast ? onClose : () => setStep(step + 1)}
          style={styles.next}
        />
      }
    >
      <Scroller part={text} contentContainerStyle={styles.page}>
        <Text kind="small" tone="onColor" center>
          Step {step + 1} of {instructions.length || 1}
        </Text>
        <BreathingCircle />
        <View aria-live="polite" style={styles.words}>
          <Text kind="lead" tone="onColor" center>
            {text}
          </Text>
          {seconds ? (
            <Text kind="small" tone="onColor" center>
              About {counted(Math.round(seconds / BREATH_SECONDS), "breath")}
            </Text>
          ) : null}
        </View>
      </Scroller>
    </Viewer>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "center", gap: space.l, padding: space.l },
  // The circle stays where it is, however long the text.
  words: { gap: space.s, minHeight: 130 },
  next: { flex: 1, maxWidth: 400 },
});
