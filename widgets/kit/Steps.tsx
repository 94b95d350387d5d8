import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Text } from "./Text";

export interface Step {
  title: string;
  text?: string;
}

/** How something is done, one thing after the other. */
export const Steps = ({ steps }: { steps: readonly Step[] }) => (
  <View role="list" style={styles.list}>
    {steps.map(({ title, text }, i) => (
      <View key={title} role="listitem" style={styles.step}>
        <View style={styles.number}>
          <Text kind="label" tone="onColor" allowFontScaling={false}>
            {i + 1}
          </Text>
        </View>
        <View style={styles.words}>
          <Text kind={text ? "strong" : "body"}>{title}</Text>
          {text ? (
            <Text kind="small" tone="dim">
              {text}
            </Text>
          ) : null}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: space.l },
  step: { flexDirection: "row", alignItems: "center", gap: space.m },
  number: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.good,
  },
  words: { flex: 1, gap: 2 },
});
