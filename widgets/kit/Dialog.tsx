import { type ReactNode, useEffect, useRef } from "react";
import { type Text as NativeText, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { useReducedMotion } from "@/platform/motion";
import { say } from "@/platform/speech";
import { color, radius, space } from "@/platform/theme";
import { Overlay } from "./Overlay";
import { Text } from "./Text";
import { useArmed } from "./useArmed";

interface Props {
  visible: boolean;
  icon: string;
  title: string;
  /** Escape and the back button end here, and a tap beside a card that is neither urgent nor firm. */
  onClose: () => void;
  /** Interrupts: something is wrong and must be known. */
  urgent?: boolean;
  /** A stray touch must not take it away. */
  firm?: boolean;
  children: ReactNode;
}

/** A card in the middle of the dimmed screen, for what comes before everything else. */
export function Dialog({ visible, icon, title, onClose, urgent, firm, children }: Props) {
  const reduced = useReducedMotion();
  const heading = useRef<NativeText>(null);
  // The second of two quick taps falls beside it, or on what comes uncalled for.
  const opening = useArmed(visible ? title : "");
  useEffect(() => {
    if (visible) return say(heading.current);
  }, [visible]);
  return (
    <Overlay
      label={title}
      visible={visible}
      transparent
      animationType={reduced ? "none" : "fade"}
      onRequestClose={onClose}
    >
      <View style={styles.backdrop}>
        <Pressable
          aria-hidden
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, opening]}
          onPress={urgent || firm ? undefined : onClose}
        />
        <ScrollView
          role={urgent ? "alertdialog" : undefined}
          aria-label={urgent ? title : undefined}
          style={[styles.card, firm && opening]}
          contentContainerStyle={styles.content}
        >
          <Text aria-hidden allowFontScaling={false} style={styles.icon}>
            {icon}
          </Text>
          <Text ref={heading} kind="heading" tone={urgent ? "care" : "ink"} center>
            {title}
          </Text>
          {children}
        </ScrollView>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: space.l,
    backgroundColor: color.backdrop,
  },
  card: {
    flexGrow: 0,
    width: "100%",
    maxWidth: 400,
    borderRadius: radius.sheet,
    backgroundColor: color.card,
  },
  content: { gap: space.m, padding: space.l, paddingTop: space.xxl },
  icon: { fontSize: 40, lineHeight: 52, textAlign: "center" },
});
