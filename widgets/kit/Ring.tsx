import { useId } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle, Defs, LinearGradient, Stop } from "react-native-svg";
import { color } from "@/platform/theme";
import { legible } from "./legible";
import { Text } from "./Text";

interface Props {
  /** What is measured, for a screen reader. */
  label: string;
  /** From 0 to 100. */
  value: number;
  fill: string;
  /** A lighter colour that the other runs into. */
  fade?: string;
  /** An emoji above the number. */
  icon?: string;
  /** A word or two below it, in place of what it is out of. */
  text?: string;
  /** Stands behind the number. */
  unit?: "%";
}

const SIZE = 168;
const MIDDLE = SIZE / 2;
const THICKNESS = 12;
const RADIUS = MIDDLE - THICKNESS / 2;
const ROUND = 2 * Math.PI * RADIUS;
const circle = { cx: MIDDLE, cy: MIDDLE, r: RADIUS, strokeWidth: THICKNESS };

/** A number in a ring that is filled as far as it reaches, clockwise from the top. */
export function Ring({ label, value, fill, fade = fill, icon, text, unit }: Props) {
  const id = useId();
  const share = Math.min(100, Math.max(0, value)) / 100;
  return (
    <View
      accessible
      role="img"
      aria-label={[label, unit ? `${value}${unit}` : `${value} of 100`, text].filter(Boolean).join(", ")}
      style={styles.ring}
    >
      <Svg viewBox={`0 0 ${SIZE} ${SIZE}`} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={id}>
            <Stop offset="0" stopColor={fill} />
            <Stop offset="1" stopColor={fade} />
          </LinearGradient>
        </Defs>
        <Circle {...circle} stroke={color.line} fill={fill} fillOpacity={0.07} />
        {share ? (
          <Circle
            {...circle}
            fill="none"
            stroke={`url(#${id})`}
            strokeLinecap="round"
            strokeDasharray={[ROUND, ROUND]}
            strokeDashoffset={ROUND * (1 - share)}
            transform={`rotate(-90 ${MIDDLE} ${MIDDLE})`}
          />
        ) : null}
      </Svg>
      {icon ? (
        <Text aria-hidden allowFontScaling={false} style={styles.icon}>
          {icon}
        </Text>
      ) : null}
      <Text aria-hidden allowFontScaling={false} style={[styles.number, { color: legible(fill) }]}>
        {value}
        {unit}
      </Text>
      <Text
        aria-hidden
        kind={text ? "label" : "tiny"}
        tone={text ? "ink" : "dim"}
        center
        maxFontSizeMultiplier={1.2}
        style={styles.text}
      >
        {text ?? "/ 100"}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: SIZE, maxWidth: "100%", aspectRatio: 1, alignItems: "center", justifyContent: "center" },
  icon: { fontSize: 22, lineHeight: 30 },
  number: { fontSize: 44, lineHeight: 48, fontWeight: "800" },
  text: { maxWidth: "64%" },
});
