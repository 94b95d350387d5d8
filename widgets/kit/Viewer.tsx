import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { column, space } from "@/platform/theme";
import { IconButton } from "./IconButton";
import { Overlay } from "./Overlay";
import { Text } from "./Text";

interface Props {
  title: string;
  onClose: () => void;
  /** "✕" stands where sheets have it. */
  asSheet?: boolean;
  /** At the right end of the title. */
  right?: ReactNode;
  /** Leads to other pages. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A paper on the whole screen, on black. */
export function Viewer({ title, onClose, asSheet, right, footer, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Overlay visible label={title} animationType="fade" onRequestClose={onClose}>
      <View style={[styles.viewer, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={[styles.bar, asSheet && styles.turned]}>
          <IconButton icon="✕" label="Close" tone="onColor" onPress={onClose} />
          <Text kind="lead" tone="onColor" center style={styles.title}>
            {title}
          </Text>
          {right ?? <View style={styles.noButton} />}
        </View>
        <View style={styles.content}>{children}</View>
        {footer ? <View style={[styles.bar, styles.footer]}>{footer}</View> : null}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: "black" },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.s,
    padding: space.s,
  },
  turned: { flexDirection: "row-reverse" },
  title: { flex: 1 },
  noButton: { width: 48 },
  content: { ...column, flex: 1, justifyContent: "center" },
  footer: { flexWrap: "wrap" },
});
