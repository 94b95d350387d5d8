import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color } from "@/platform/theme";

/** What a stack shows while a screen's file is on its way: the page with an empty header. The screen then covers it. */
export const ComingScreen = ({ children }: { children: ReactNode }) => (
  <View style={styles.page}>
    <View aria-hidden style={styles.header} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.page },
  header: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: 65,
    backgroundColor: color.card,
    borderBottomWidth: 1,
    borderColor: color.line,
  },
});
