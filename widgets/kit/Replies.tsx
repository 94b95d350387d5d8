import { StyleSheet, View } from "react-native";
import { useRoom } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Strip } from "./Strip";
import { Text } from "./Text";

interface Props {
  /** Stands above them. */
  label: string;
  /** A label that is only spoken, where the page says it otherwise. */
  hideLabel?: boolean;
  options: readonly string[];
  /** Hears the text of the one that was tapped. */
  onPress: (text: string) => void;
  /** In one line, which scrolls sideways on a phone. */
  strip?: boolean;
  disabled?: boolean;
  /** At their end, with nothing to tap: how many more there are. */
  more?: string;
}

/** Short texts that are said, or done, as soon as they are tapped. */
export function Replies({ label, hideLabel, options, onPress, strip, disabled, more }: Props) {
  const sideways = useRoom() < 600 && strip;
  const all = options.map((text) => (
    <Press key={text} onPress={() => onPress(text)} disabled={disabled} style={styles.touch}>
      <View style={styles.reply}>
        <Text kind="label" tone="action">
          {text}
        </Text>
      </View>
    </Press>
  ));
  if (more)
    all.push(
      <Text key="more" kind="label" tone="dim" style={styles.more}>
        {more}
      </Text>,
    );
  return (
    <View role="group" aria-label={label}>
      {hideLabel ? null : (
        <Text kind="small" tone="dim">
          {label}
        </Text>
      )}
      {sideways ? <Strip>{all}</Strip> : <View style={styles.wrap}>{all}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  wrap: { flexDirection: "row", flexWrap: "wrap", columnGap: space.s },
  // 36 to see, 48 to touch.
  touch: { maxWidth: "100%", paddingVertical: 6 },
  reply: {
    minHeight: 36,
    justifyContent: "center",
    paddingHorizontal: space.m + 2,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: color.action,
    backgroundColor: color.card,
  },
  more: { marginVertical: "auto" },
});
