import type { ReactNode } from "react";
import { type Text as NativeText, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useOneStop } from "@/platform/oneStop";
import { space } from "@/platform/theme";
import { Hint } from "./Hint";
import { Label } from "./Label";

export interface ChoiceProps {
  /** What is being chosen; stands above it. */
  label: string;
  /** A label that is only spoken, where a heading says it. */
  hideLabel?: boolean;
  required?: boolean;
  error?: string;
  /** Where it begins: see `useCheck`. */
  ref?: (part: View | NativeText | null) => void;
}

interface Props extends ChoiceProps {
  /** Any number of them may be chosen. */
  several?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Things to choose from: what Chips, Radios, Tiles and their like have around them. */
export function Choice({ label, hideLabel, required, error, ref, several, style, children }: Props) {
  const oneStop = useOneStop();
  return (
    <View ref={hideLabel ? ref : undefined} style={styles.field}>
      {hideLabel ? null : <Label ref={ref} text={label} required={required} />}
      <View {...oneStop} role={several ? "group" : "radiogroup"} aria-label={label} style={style}>
        {children}
      </View>
      <Hint error={error} />
    </View>
  );
}

const styles = StyleSheet.create({ field: { gap: space.s } });
