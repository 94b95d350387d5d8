import { type ReactNode, useEffect, useRef } from "react";
import {
  Animated,
  KeyboardAvoidingView,
  type Text as NativeText,
  Pressable,
  StyleSheet,
  View,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useEntrance, useReducedMotion } from "@/platform/motion";
import { useRoom } from "@/platform/room";
import { say } from "@/platform/speech";
import { color, column, radius, space } from "@/platform/theme";
import { IconButton } from "./IconButton";
import { Overlay } from "./Overlay";
import { Scroller } from "./Scroller";
import { Text } from "./Text";
import { useArmed } from "./useArmed";

export interface SheetProps {
  /** For a sheet that keeps what it was told while it is closed; others are drawn only while they are open. */
  visible?: boolean;
  /** A screen reader says it when the sheet opens and whenever it changes. */
  title: string;
  /** Stands before the title. */
  mark?: ReactNode;
  /** Stands at the end of the title, before "✕". */
  right?: ReactNode;
  /** The close control, a tap beside the sheet, Escape and the back button all end here. */
  onClose: () => void;
  /** On a later step: shows "←" in place of "✕", and the back button goes there too. */
  onBack?: () => void;
  /** Which step is shown, where there are several: the later taps of a hasty finger choose nothing on the next. */
  step?: string;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  /** False while something is running that must not be left. */
  closable?: boolean;
  /** A tap beside the sheet does not close it, where a stray touch would cost too much. */
  firm?: boolean;
  children?: ReactNode;
}

/** A page that slides over the screen from below. */
export function Sheet({
  visible = true,
  title,
  mark,
  right,
  onClose,
  onBack,
  step = "",
  footer,
  closable = true,
  firm,
  children,
}: SheetProps) {
  const insets = useSafeAreaInsets();
  const wide = useRoom() >= 700;
  const reduced = useReducedMotion();
  const rise = useEntrance(visible, 220);
  const heading = useRef<NativeText>(null);
  const asleep = useArmed(step);
  // The second of two quick taps falls beside it.
  const opening = useArmed(visible ? "open" : "");

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new title is said
  useEffect(() => {
    if (visible) return say(heading.current);
  }, [visible, title]);

  return (
    <Overlay
      label={title}
      visible={visible}
      transparent
      animationType={reduced ? "none" : "fade"}
      onRequestClose={() => closable && (onBack ?? onClose)()}
    >
      <KeyboardAvoidingView behavior="padding" style={[styles.backdrop, wide && styles.middle]}>
        <Pressable
          aria-hidden
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, opening]}
          onPress={closable && !firm ? onClose : undefined}
        />
        <Animated.View
          style={[
            styles.sheet,
            wide && styles.card,
            { paddingBottom: Math.max(insets.bottom, space.l) },
            { transform: [{ translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [80, 0] }) }] },
          ]}
        >
          <View style={styles.top}>
            {onBack ? (
              <IconButton icon="←" label="Back" onPress={onBack} disabled={!closable} flush="left" />
            ) : null}
            {mark}
            <Text ref={heading} kind="heading" style={styles.title}>
              {title}
            </Text>
            {right}
            {onBack ? null : (
              <IconButton quiet icon="✕" label="Close" onPress={onClose} disabled={!closable} flush="right" />
            )}
          </View>
          <Scroller part={title} contentContainerStyle={[styles.content, asleep]}>
            {children}
          </Scroller>
          {footer ? <View style={[styles.footer, asleep]}>{footer}</View> : null}
        </Animated.View>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: "flex-end", alignItems: "center", backgroundColor: color.backdrop },
  sheet: {
    ...column,
    maxHeight: "90%",
    backgroundColor: color.card,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  middle: { justifyContent: "center" },
  card: { maxWidth: 520, borderRadius: radius.sheet },
  top: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    paddingHorizontal: space.l,
    paddingTop: space.s,
  },
  title: { flex: 1, paddingVertical: space.s },
  content: { gap: space.l, paddingHorizontal: space.l, paddingTop: space.s, paddingBottom: space.l },
  footer: {
    gap: space.s,
    paddingHorizontal: space.l,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderColor: color.line,
  },
});
