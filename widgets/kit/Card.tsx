import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Arrow, Row, type RowProps } from "./Row";

interface Props extends Partial<RowProps> {
  /** The colour of a thick left edge, for what needs an eye. */
  edge?: string;
  /** Names it to tools that drive the app. */
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Between the side of a card and its words. */
export const CARD_EDGE = space.l + 1;

/** What belongs together, in a white box. */
export function Card({
  edge,
  testID,
  style,
  onPress,
  children,
  title,
  right = onPress && <Arrow />,
  ...head
}: Props) {
  const look = [styles.card, edge ? { borderLeftWidth: 5, borderLeftColor: edge } : null, style];
  const content = (
    <>
      {title ? <Row {...head} title={title} kind={onPress ? "strong" : "heading"} right={right} /> : null}
      {children}
    </>
  );
  return onPress ? (
    <Press testID={testID} onPress={onPress} style={look}>
      {content}
    </Press>
  ) : (
    <View testID={testID} style={look}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: space.m,
    padding: space.l,
    backgroundColor: color.card,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: color.line,
  },
});
