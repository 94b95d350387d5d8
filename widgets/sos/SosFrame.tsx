import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useNarrow } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { useArmed } from "@/widgets/kit/useArmed";

interface Props {
  title: string;
  text?: string;
  /** The close control and the back button end here too. */
  onCancel: () => void;
  /** While something runs, the sheet cannot be left. */
  busy?: boolean;
  /** The buttons, within reach of a thumb. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** The sheet that asks about an emergency, one thing at a time. */
export function SosFrame({ title, text, onCancel, busy, footer, children }: Props) {
  const style = [styles.part, useArmed(title)];
  const narrow = useNarrow();
  return (
    <Sheet
      visible
      firm
      title={title}
      mark={narrow ? null : <Mark />}
      closable={!busy}
      onClose={onCancel}
      footer={footer ? <View style={style}>{footer}</View> : null}
    >
      {text ? <Text tone="dim">{text}</Text> : null}
      <View style={style}>{children}</View>
    </Sheet>
  );
}

const Mark = () => (
  <View aria-hidden style={styles.mark}>
    <Text allowFontScaling={false} tone="onColor" style={styles.star}>
      ✱
    </Text>
  </View>
);

const styles = StyleSheet.create({
  part: { gap: space.m },
  mark: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    marginRight: space.s,
    borderRadius: radius.round,
    backgroundColor: color.emergency,
  },
  star: { fontSize: 28, lineHeight: 36, fontWeight: "800" },
});
