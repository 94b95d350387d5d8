import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Progress } from "./Progress";
import { Spinner } from "./Spinner";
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
    <Spinner large />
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
