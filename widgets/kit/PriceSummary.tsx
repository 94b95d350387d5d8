import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Fact } from "./Fact";
import { Text } from "./Text";

interface Props {
  /** A discount is good. */
  lines: readonly { name: string; amount: string; good?: boolean }[];
  total: { name: string; amount: string };
}

/** What something costs, and what that is made of. */
export const PriceSummary = ({ lines, total }: Props) => (
  <View style={styles.summary}>
    {lines.map(({ name, amount, good }) => (
      <Fact key={name} name={name} value={amount} tone={good ? "good" : undefined} />
    ))}
    <View style={styles.total}>
      <Text kind="strong">{total.name}</Text>
      <Text kind="large">{total.amount}</Text>
    </View>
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
