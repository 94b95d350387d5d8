import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Press } from "./Press";
import { Arrow } from "./Row";
import { Text } from "./Text";
import { TickBox } from "./Tick";

interface Props {
  icon: string;
  title: string;
  subtitle?: string;
  done?: boolean;
  /** Below them: when, how urgent, whose advice it is. */
  children?: ReactNode;
  /** Opens what it is about; ticking it off is done there. */
  onPress: () => void;
}

/** One thing of a checklist. */
export const TaskRow = ({ icon, title, subtitle, done, children, onPress }: Props) => (
  <Press onPress={onPress} style={styles.row}>
    <View role="img" aria-label={done ? "Completed" : "To do"}>
      <TickBox ticked={done} tone="good" />
    </View>
    <View style={styles.words}>
      <Text kind="strong" tone={done ? "dim" : "ink"} numberOfLines={2}>
        {icon}{" "}
        <Text kind="strong" tone={done ? "dim" : "ink"} style={done && styles.done}>
          {title}
        </Text>
      </Text>
      {subtitle ? (
        <Text kind="small" tone="dim" numberOfLines={2}>
          {subtitle}
        </Text>
      ) : null}
      {children ? <View style={styles.facts}>{children}</View> : null}
    </View>
    <Arrow />
  </Press>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "flex-start",
    justifyContent: "flex-start",
    gap: space.m,
    paddingVertical: space.xs,
  },
  words: { flex: 1, gap: 2 },
  done: { textDecorationLine: "line-through" },
  facts: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: space.m,
    rowGap: space.xs,
    marginTop: space.xs,
  },
});
