import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  title: string;
  /** Beside the title. */
  badge?: ReactNode;
  subtitle?: string;
  /** Short texts side by side: where, how long, how much. */
  facts?: readonly string[];
  /** What a tap does. */
  hint: string;
  onPress: () => void;
}

/** Something to choose within a message: a doctor, a laboratory. */
export const Offer = ({ title, badge, subtitle, facts, hint, onPress }: Props) => (
  <Press onPress={onPress} style={styles.offer}>
    <View style={styles.line}>
      <Text kind="strong">{title}</Text>
      {badge}
    </View>
    {subtitle ? (
      <Text kind="small" tone="dim">
        {subtitle}
      </Text>
    ) : null}
    {facts?.length ? (
      <View style={styles.line}>
        {facts.map((fact) => (
          <Text key={fact} kind="tiny">
            {fact}
          </Text>
        ))}
      </View>
    ) : null}
    <Text kind="label" tone="action">
      {hint}
    </Text>
  </Press>
);

const styles = StyleSheet.create({
  offer: { gap: space.xs, padding: space.m, borderRadius: radius.small, backgroundColor: color.page },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: space.s, rowGap: 2 },
});
