import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Text, type Props as TextProps } from "./Text";

interface PointProps extends Pick<TextProps, "kind" | "tone"> {
  text: string;
  /** In place of the dot. */
  mark?: string;
}

/** One of several things, behind a dot. */
export const Point = ({ text, mark = "•", ...words }: PointProps) => (
  <View style={styles.point}>
    <Text {...words} aria-hidden>
      {mark}
    </Text>
    <Text {...words} style={styles.words}>
      {text}
    </Text>
  </View>
);

/** A longer text as people read it: an empty line is a pause, and "• " begins a point. */
export const Paragraphs = ({ text, tone }: { text: string } & Pick<TextProps, "tone">) => (
  <View style={styles.text}>
    {text.split(/\n{2,}/).map((part, at) => (
      <View key={at} style={styles.part}>
        {part.split("\n").map((line, at) =>
          line.startsWith("• ") ? (
            <Point key={at} text={line.slice(2)} tone={tone} />
          ) : (
            <Text key={at} tone={tone}>
              {line}
            </Text>
          ),
        )}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  text: { gap: space.m },
  part: { gap: space.xs },
  point: { flexDirection: "row", gap: space.s },
  words: { flexShrink: 1 },
});
