import { StyleSheet, View } from "react-native";
import { Text } from "./Text";

interface Props {
  amount: string;
  /** What it cost before, struck through. */
  was?: string;
  /** What the price is for, such as "per consult". */
  note?: string;
}

/** A price at the right end of something. */
export const Price = ({ amount, was, note }: Props) => (
  <View style={styles.price}>
    {was ? (
      <Text kind="tiny" tone="dim" aria-label={`Before, ${was}`} style={styles.was}>
        {was}
      </Text>
    ) : null}
    <Text kind="lead">{amount}</Text>
    {note ? (
      <Text kind="tiny" tone="dim">
        {note}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  price: { marginLeft: "auto", alignItems: "flex-end" },
  was: { textDecorationLine: "line-through" },
});
