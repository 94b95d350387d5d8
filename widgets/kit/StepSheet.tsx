import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Sheet, type SheetProps } from "./Sheet";
import { Text } from "./Text";

interface Props extends Omit<SheetProps, "title" | "onBack" | "step" | "footer" | "children"> {
  steps: readonly { title: string; content: ReactNode; footer?: ReactNode }[];
  /** Which of them is shown, counted from 0. */
  step: number;
  /** Leads to an earlier step. Without it there is no way back but to close the sheet. */
  onStep?: (step: number) => void;
  /** What all the steps are about, with its price; stays in sight on each of them. */
  about?: { text: string; price?: string; accent?: string };
}

/**
 * A sheet that asks one thing at a time: "✕" on the first step, "←" on the later ones.
 * A tap beside it does not close it, as that would lose what was typed.
 */
export function StepSheet({ steps, step, onStep, about, ...rest }: Props) {
  const { title, content, footer } = steps[step]!;
  return (
    <Sheet
      firm
      {...rest}
      title={title}
      step={title}
      onBack={onStep && step > 0 ? () => onStep(step - 1) : undefined}
      footer={footer}
    >
      <View role="img" aria-label={`Step ${step + 1} of ${steps.length}`} style={styles.dots}>
        {steps.map(({ title }, i) => (
          <View key={title} style={[styles.dot, i <= step && styles.reached]} />
        ))}
      </View>
      {about ? (
        <View style={[styles.about, { borderColor: about.accent ?? color.line }]}>
          <Text kind="label" style={styles.words}>
            {about.text}
          </Text>
          {about.price ? <Text kind="strong">{about.price}</Text> : null}
        </View>
      ) : null}
      {content}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row", gap: space.xs + 2 },
  dot: { flex: 1, height: 4, borderRadius: radius.round, backgroundColor: color.line },
  reached: { backgroundColor: color.action },
  about: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderWidth: 1.5,
    borderRadius: radius.small,
  },
  words: { flex: 1 },
});
