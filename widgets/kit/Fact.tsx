import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  name: string;
  value?: string | number;
  strong?: boolean;
  /** In place of a value that is a text. */
  children?: ReactNode;
}

/** What something is called at the left, what it is at the right. */
export const Fact = ({ name, value, strong, children }: Props) => (
  <View style={styles.fact}>
    <Text kind="small" tone="dim">
      {name}
    </Text>
    <View style={styles.value}>{children ?? <Text kind={strong ? "strong" : "body"}>{value}</Text>}</View>
  </View>
);

const styles = StyleSheet.create({
  fact: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: space.m,
    minHeight: 26,
  },
  value: { flexShrink: 1, marginLeft: "auto", alignItems: "flex-end" },
});
