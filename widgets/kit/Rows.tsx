import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";

/** Things of one kind below each other, with a fine line between them. Stands in a Card. */
export const Rows = ({ children }: { children: ReactNode }) => (
  <View style={styles.rows}>
    {Children.toArray(children).map((child, i) => (
      <View key={i} style={[styles.row, i > 0 && styles.next]}>
        {child}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // The first and the last keep no more distance than other things in a card.
  rows: { marginVertical: -space.s },
  row: { paddingVertical: space.s },
  next: { borderTopWidth: 1, borderColor: color.line },
});
