import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Text } from "./Text";

export interface PriceProps {
  /** What is said before it, such as "From". */
  label?: string;
  value: string;
  /** What it cost before, struck through. */
  was?: string;
  /** What the price is for, such as "per consult". */
  note?: string;
}

interface Props extends PriceProps {
  /** All of it side by side, where there is only one line for it. */
  line?: boolean;
}

/** A price at the right end of something. */
export const Price = ({ label, value, was, note, line }: Props) => (
  <View style={[styles.price, line && styles.line]}>
    {label ? (
      <Text kind="tiny" tone="dim">
        {label}
      </Text>
    ) : null}
    {was ? (
      <Text kind="tiny" tone="dim" aria-label={`Before, ${was}`} style={styles.was}>
        {was}
      </Text>
    ) : null}
    <Text kind="lead">{value}</Text>
    {note ? (
      <Text kind="tiny" tone="dim">
        {note}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  price: { marginLeft: "auto", alignItems: "flex-end" },
  line: { flexDirection: "row", alignItems: "baseline", gap: space.xs },
  was: { textDecorationLine: "line-through" },
});
