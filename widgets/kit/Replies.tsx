import { StyleSheet, View } from "react-native";
import { useRoom } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Strip } from "./Strip";
import { Text } from "./Text";

interface Props {
  /** Stands above them. */
  label?: string;
  options: readonly string[];
  /** Hears the text of the one that was tapped. */
  onPress: (text: string) => void;
  /** What a screen reader says of one, where its text alone does not tell. */
  labelOf?: (text: string) => string;
  /** In one line, which scrolls sideways on a phone. */
  line?: boolean;
  /** At their end, with nothing to tap: how many more there are. */
  more?: string;
}

/** Short texts that are said, or done, as soon as they are tapped. */
export function Replies({ label, options, onPress, labelOf, line, more }: Props) {
  const scrolls = useRoom() < 600 && line;
  const all = (
    <>
      {options.map((text) => (
        <Press key={text} label={labelOf?.(text)} onPress={() => onPress(text)} style={styles.touch}>
          <View style={styles.reply}>
            <Text kind="label" tone="action">
              {text}
            </Text>
          </View>
        </Press>
      ))}
      {more ? (
        <Text kind="label" tone="dim" style={styles.more}>
          {more}
        </Text>
      ) : null}
    </>
  );
  return (
    <View>
      {label ? (
        <Text kind="small" tone="dim">
          {label}
        </Text>
      ) : null}
      {scrolls ? <Strip>{all}</Strip> : <View style={styles.wrap}>{all}</View>}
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
  more: { alignSelf: "center" },
});
