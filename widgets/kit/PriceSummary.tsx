import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Fact, type FactProps } from "./Fact";
import { Text } from "./Text";

interface Props {
  lines: readonly Pick<FactProps, "label" | "value" | "tone">[];
  /** None where it is not known yet. */
  total?: { label: string; value: string };
  /** Between the lines and the total, such as points to pay with. */
  children?: ReactNode;
}

/** What something costs, and what that is made of. */
export const PriceSummary = ({ lines, total, children }: Props) => (
  <View style={styles.summary}>
    {lines.map((line) => (
      <Fact key={line.label} {...line} />
    ))}
    {children}
    {total ? (
      <View style={styles.total}>
        <Text kind="strong">{total.label}</Text>
        <Text kind="large">{total.value}</Text>
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  summary: { gap: space.m },
  total: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: space.m,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderColor: color.line,
  },
});
