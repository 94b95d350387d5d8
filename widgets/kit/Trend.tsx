import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { color, space } from "@/platform/theme";
import { Text, type Props as TextProps } from "./Text";

interface Props {
  way: "up" | "down" | "level";
  /** What the change is called. */
  text: string;
  /** Whether it is welcome; grey without it. */
  tone?: NonNullable<TextProps["tone"]>;
}

const turns = { up: -45, down: 45, level: 0 };

/** Where something is going. */
export const Trend = ({ way, text, tone = "dim" }: Props) => (
  <View style={styles.trend}>
    <Svg aria-hidden width={16} height={16} viewBox="0 0 16 16">
      <Path
        d="M2 8h12M9 3l5 5-5 5"
        transform={`rotate(${turns[way]} 8 8)`}
        stroke={color[tone]}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
    <Text kind="label" tone={tone}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  trend: { flexDirection: "row", alignItems: "center", gap: space.xs + 2 },
});
