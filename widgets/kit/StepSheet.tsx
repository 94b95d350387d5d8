import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Sheet, type SheetProps } from "./Sheet";

interface Props extends Omit<SheetProps, "title" | "onBack"> {
  /** The title of each step, in order. */
  titles: readonly string[];
  /** Counted from 0. */
  step: number;
  onStep: (step: number) => void;
}

/** A sheet that asks one thing at a time: "✕" on the first step, "←" on the later ones. */
export const StepSheet = ({ titles, step, onStep, children, ...rest }: Props) => (
  <Sheet {...rest} title={titles[step] ?? ""} onBack={step > 0 ? () => onStep(step - 1) : undefined}>
    {titles.length > 1 ? (
      <View role="img" aria-label={`Step ${step + 1} of ${titles.length}`} style={styles.dots}>
        {titles.map((title, i) => (
          <View key={title} style={[styles.dot, i <= step && styles.reached]} />
        ))}
      </View>
    ) : null}
    {children}
  </Sheet>
);

const styles = StyleSheet.create({
  dots: { flexDirection: "row", gap: space.xs + 2 },
  dot: { flex: 1, height: 4, borderRadius: radius.round, backgroundColor: color.line },
  reached: { backgroundColor: color.action },
});
