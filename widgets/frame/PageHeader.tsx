import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { goBack } from "@/services/navigation";
import { Press } from "../kit/Press";
import { Text } from "../kit/Text";

interface Props {
  title?: string;
  subtitle?: string;
  showBack?: boolean;
  onBackPress?: () => void;
  rightComponent?: ReactNode;
  transparent?: boolean;
}

/** A header row with "← Back" and the title in the middle. */
export function PageHeader({
  title,
  subtitle,
  showBack = true,
  onBackPress,
  rightComponent,
  transparent,
}: Props) {
  return (
    <View style={[styles.header, !transparent && styles.solid]}>
      <View style={styles.slot}>
        {showBack ? (
          <Press label="Back" onPress={onBackPress ?? goBack}>
            <Text tone="action">← Back</Text>
          </Press>
        ) : null}
      </View>
      <View style={styles.titles}>
        <Text kind="heading" center numberOfLines={2}>
          {title}
        </Text>
        {subtitle ? (
          <Text kind="tiny" tone="dim" center numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {rightComponent ? <View style={[styles.slot, styles.right]}>{rightComponent}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 44,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  solid: { backgroundColor: color.card, borderBottomWidth: 1, borderColor: color.line },
  slot: { width: 80, alignItems: "flex-start" },
  right: { alignItems: "flex-end" },
  titles: { flex: 1 },
});
