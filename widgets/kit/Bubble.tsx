import { Children, type ReactNode, type Ref } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useNarrow } from "@/platform/room";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { Paragraphs } from "./Paragraphs";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  /** The person's own words stand at the right. */
  own?: boolean;
  /** An emoji or a letter for who says it. */
  icon?: string;
  /** Who says it, where there are several; each may have a tone. */
  name?: string;
  tone?: Tone;
  /** Above the text or in its place. */
  picture?: ReactNode;
  text?: string;
  time?: string;
  /** Cannot wait: a red frame. */
  urgent?: boolean;
  /** It was not sent: says so and offers to try again. */
  onRetry?: () => void;
  /** What an answer offers; each child stands under a line of its own. */
  children?: ReactNode;
  ref?: Ref<View>;
}

/** One message of a chat. */
export function Bubble({
  own,
  icon,
  name,
  tone = "action",
  picture,
  text,
  time,
  urgent,
  onRetry,
  children,
  ref,
}: Props) {
  const narrow = useNarrow();
  const maxWidth = useWindowDimensions().width * (narrow ? 1 : 0.75);
  return (
    <View ref={ref} style={[styles.message, own && styles.right]}>
      {icon && !narrow ? <Face icon={icon} tone={tone} /> : null}
      <View style={[styles.column, own && styles.right, { maxWidth }]}>
        <View
          style={[
            styles.bubble,
            own ? [styles.own, { borderColor: color[tone], backgroundColor: color[tone] }] : styles.other,
            urgent && styles.urgent,
          ]}
        >
          {name ? (
            <Text kind="tiny" tone={tone} style={styles.name}>
              {name}
            </Text>
          ) : null}
          {picture}
          {text ? <Paragraphs text={text} tone={own ? "onColor" : "ink"} /> : null}
          {time ? (
            <Text kind="tiny" tone={own ? "onColor" : "dim"} style={styles.time}>
              {time}
            </Text>
          ) : null}
          {Children.map(children, (part) => part && <View style={styles.part}>{part}</View>)}
        </View>
        {onRetry ? (
          <Press onPress={onRetry} style={styles.retry}>
            <Text kind="small" tone="emergency">
              Not sent
            </Text>
            <Text kind="label" tone="action">
              Try Again
            </Text>
          </Press>
        ) : null}
      </View>
    </View>
  );
}

interface TypingProps {
  icon: string;
  /** What a screen reader says of it. */
  label: string;
  /** Shows the label too. */
  shown?: boolean;
}

/** The other side is writing. */
export const Typing = ({ icon, label, shown }: TypingProps) => (
  <View role="status" aria-label={label} style={styles.message}>
    <Face icon={icon} />
    <View style={[styles.bubble, styles.other, styles.dots]}>
      {[0.35, 0.6, 1].map((opacity) => (
        <View key={opacity} style={[styles.dot, { opacity }]} />
      ))}
      {shown ? (
        <Text kind="small" tone="dim">
          {label}
        </Text>
      ) : null}
    </View>
  </View>
);

/** Between the messages of two days. */
export const Day = ({ text }: { text: string }) => (
  <Text kind="tiny" tone="dim" center>
    {text}
  </Text>
);

const Face = ({ icon, tone = "action" }: { icon: string; tone?: Tone }) => (
  <View aria-hidden style={[styles.face, { backgroundColor: tintOf(tone) }]}>
    <Text kind="strong" tone={tone} allowFontScaling={false}>
      {icon}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  message: { flexDirection: "row", alignItems: "flex-start", gap: space.s },
  right: { justifyContent: "flex-end", alignItems: "flex-end" },
  column: { flexShrink: 1 },
  face: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
  },
  bubble: {
    maxWidth: "100%",
    gap: 2,
    paddingVertical: space.s + 2,
    paddingHorizontal: space.l,
    borderRadius: radius.card,
    borderWidth: 1,
  },
  // The corner that points at who speaks.
  own: { borderBottomRightRadius: 4 },
  other: { borderColor: color.line, backgroundColor: color.card, borderTopLeftRadius: 4 },
  urgent: { borderWidth: 2, borderColor: color.emergency, backgroundColor: color.emergencyTint },
  name: { fontWeight: "700" },
  time: { textAlign: "right" },
  part: { marginTop: space.s, paddingTop: space.m, borderTopWidth: 1, borderColor: color.line },
  retry: { flexDirection: "row", alignItems: "center", gap: space.s },
  dots: { flexDirection: "row", alignItems: "center", gap: space.xs + 2, paddingVertical: space.m + 2 },
  dot: { width: 8, height: 8, borderRadius: radius.round, backgroundColor: color.dim },
});
