import { ActivityIndicator, StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Progress } from "./Progress";
import { Text } from "./Text";

interface Props {
  /** What is being done just now. */
  text: string;
  /** From 0 to 1. */
  value: number;
}

/** Something that takes a while, and how far it has come. */
export const Working = ({ text, value }: Props) => (
  <View style={styles.view}>
    <ActivityIndicator size="large" color={color.action} />
    <Text kind="strong" center aria-live="polite">
      {text}
    </Text>
    <View style={styles.bar}>
      <Progress label={text} value={value} />
    </View>
    <Text kind="label" tone="dim">{`${Math.round(value * 100)}%`}</Text>
  </View>
);

const styles = StyleSheet.create({
  view: { alignItems: "center", justifyContent: "center", gap: space.m, minHeight: 240 },
  bar: { width: "100%", maxWidth: 320 },
});
