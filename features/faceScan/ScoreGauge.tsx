/*
 * Draws a score from 0 to 10 as a half ring that sweeps open on entrance, with the number in its
 * middle and the band's name below. The ring is made of plain views: a coloured half disk turns
 * behind a window that shows only the upper half, and a smaller half disk covers the centre.
 */
import { Animated, StyleSheet, View } from "react-native";
import { useEntrance } from "@/platform/motion";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Text } from "@/widgets/kit/Text";
import { bandOf } from "./looks";

/** A half circle that fills from the left, as far as a score reaches. */
export function ScoreGauge({ score }: { score: number }) {
  const { label, fill } = bandOf(score);
  // Ten points span 180 degrees, so each is worth 18: a score of 7.5 stops at 135deg. Clamping
  // holds 12 at 180deg and -1 at 0deg, while the printed number stays as given.
  const turn = useEntrance(true, 1500).interpolate({
    inputRange: [0, 1],
    outputRange: ["0deg", `${Math.min(10, Math.max(0, score)) * 18}deg`],
  });
  return (
    <View accessible role="img" aria-label={`Wellness score ${score} of 10, ${label}`} style={styles.gauge}>
      <View style={styles.dial}>
        <View style={[styles.disk, styles.track]} />
        {/* The lower half of the disk turns up into sight. */}
        <Animated.View style={[styles.disk, { transform: [{ rotate: turn }] }]}>
          <View style={[styles.half, { backgroundColor: fill }]} />
        </Animated.View>
        <View style={styles.middle}>
          <Text allowFontScaling={false}>
            <Text kind="large" allowFontScaling={false}>
              {score}
            </Text>
            /10
          </Text>
        </View>
      </View>
      <Badge text={label} fill={fill} />
    </View>
  );
}

/**
 * The two diameters leave a ring (160 - 120) / 2 = 20 wide.
 */
const SIZE = 160;
const INNER = 120;

/**
 * The coloured half starts below the dial's edge, where it is clipped, so a turn of 0 shows only
 * the track.
 */
const styles = StyleSheet.create({
  gauge: { alignItems: "center", gap: space.m },
  dial: { width: SIZE, height: SIZE / 2, overflow: "hidden" },
  disk: { position: "absolute", width: SIZE, height: SIZE, borderRadius: radius.round, overflow: "hidden" },
  track: { backgroundColor: color.line },
  half: { marginTop: SIZE / 2, height: SIZE / 2 },
  middle: {
    position: "absolute",
    left: (SIZE - INNER) / 2,
    bottom: 0,
    width: INNER,
    height: INNER / 2,
    alignItems: "center",
    justifyContent: "flex-end",
    borderTopLeftRadius: INNER / 2,
    borderTopRightRadius: INNER / 2,
    backgroundColor: color.card,
  },
});
