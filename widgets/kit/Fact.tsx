import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Text, type Props as TextProps } from "./Text";

export interface FactProps {
  label: string;
  value?: string | number;
  strong?: boolean;
  tone?: TextProps["tone"];
  /** The value below its label, where several stand side by side. */
  below?: boolean;
  /** In place of a value that is a text. */
  children?: ReactNode;
}

/** What something is called, and what it is. */
export const Fact = ({ label, value, strong, tone, below, children }: FactProps) => (
  <View style={below ? styles.column : styles.row}>
    <Text kind={below ? "tiny" : "small"} tone="dim" style={styles.label}>
      {label}
    </Text>
    <View style={below ? null : styles.end}>
      {children ?? (
        <Text kind={strong ? "strong" : below ? "label" : "body"} tone={tone}>
          {value}
        </Text>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  // A word that is longer than the line breaks.
  label: { maxWidth: "100%" },
  column: { flexShrink: 1, gap: 2 },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: space.m,
    minHeight: 26,
  },
  end: { flexShrink: 1, marginLeft: "auto", alignItems: "flex-end" },
});
