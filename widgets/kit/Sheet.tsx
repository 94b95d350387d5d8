import { type ReactNode, useEffect, useRef } from "react";
import {
  Animated,
  KeyboardAvoidingView,
  Modal,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useReducedMotion } from "@/platform/motion";
import { color, columnWidth, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

export interface SheetProps {
  visible: boolean;
  title: string;
  /** The close control, a tap beside the sheet, Escape and the back button all end here. */
  onClose: () => void;
  /** On a later step: shows "←" in place of "✕", and the back button goes there too. */
  onBack?: () => void;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  /** False while something is running that must not be left. */
  closable?: boolean;
  children?: ReactNode;
}

/** A page that slides over the screen from below. */
export function Sheet({ visible, title, onClose, onBack, footer, closable = true, children }: SheetProps) {
  const insets = useSafeAreaInsets();
  const reduced = useReducedMotion();
  const rise = useRef(new Animated.Value(0)).current;
  const leave = closable ? onClose : undefined;

  useEffect(() => {
    if (!visible) return rise.setValue(0);
    Animated.timing(rise, {
      toValue: 1,
      duration: reduced ? 0 : 220,
      useNativeDriver: Platform.OS !== "web",
    }).start();
  }, [visible, reduced, rise]);

  return (
    <Modal
      visible={visible}
      transparent
      animationType={reduced ? "none" : "fade"}
      onRequestClose={() => closable && (onBack ?? onClose)()}
    >
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={leave} />
        <Animated.View
          role="dialog"
          aria-label={title}
          style={[
            styles.sheet,
            { paddingBottom: Math.max(insets.bottom, space.l) },
            { transform: [{ translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [80, 0] }) }] },
          ]}
        >
          <View style={styles.top}>
            {onBack ? (
              <Press label="Back" onPress={onBack} disabled={!closable} style={styles.control}>
                <Text kind="title">←</Text>
              </Press>
            ) : null}
            <Text kind="heading" style={styles.title}>
              {title}
            </Text>
            {onBack ? null : (
              <Press label="Close" onPress={leave} disabled={!closable} style={styles.control}>
                <Text kind="heading" tone="dim">
                  ✕
                </Text>
              </Press>
            )}
          </View>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            {children}
          </ScrollView>
          {footer ? <View style={styles.footer}>{footer}</View> : null}
        </Animated.View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: "flex-end", alignItems: "center", backgroundColor: color.backdrop },
  sheet: {
    width: "100%",
    maxWidth: columnWidth,
    maxHeight: "90%",
    backgroundColor: color.card,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  top: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    paddingHorizontal: space.l,
    paddingTop: space.s,
  },
  title: { flex: 1 },
  control: { alignItems: "center" },
  content: { gap: space.l, paddingHorizontal: space.l, paddingTop: space.s, paddingBottom: space.l },
  footer: {
    gap: space.s,
    paddingHorizontal: space.l,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderColor: color.line,
  },
});
