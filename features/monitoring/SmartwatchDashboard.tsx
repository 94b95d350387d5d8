/*
 * Lays out a fixed page that presents the watch feature and leads on to two routes. It loads
 * nothing and keeps no state: the texts, icons and bar heights are constants above the components
 * that draw them. Control leaves the page only through its buttons, which push the connect or the
 * history route. The picture at the top is decoration and hidden from screen readers.
 */
import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Benefits } from "@/widgets/kit/Benefits";
import { Button } from "@/widgets/kit/Button";
import { Glyph } from "@/widgets/kit/Glyph";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

/**
 * Handed to the benefits list as it stands, so the order here is the order it is given in.
 */
const FEATURES = [
  { icon: "💓", title: "Heart Rate", text: "24/7 BPM monitoring" },
  { icon: "🩸", title: "SpO2", text: "Blood oxygen levels" },
  { icon: "🔥", title: "Calories", text: "Activity tracking" },
  { icon: "🚨", title: "Auto SOS", text: "Fall & anomaly detection" },
];

/**
 * Two buttons share this, the first of the grid and the one at the foot of the page, so another
 * route here moves both.
 */
const connect = () => router.push("/main/smartwatch-connect");

/** Announces what a connected watch will show. */
export const SmartwatchDashboard = () => (
  <Screen title="Smartwatch">
    <Watch />
    <View style={styles.center}>
      <Badge text="COMING SOON" tone="company" />
    </View>
    <Hero
      title={"Smartwatch\nZidezu Monitoring"}
      text="Real-time vital sign tracking from your wearable device — directly integrated with Yorva Zidezu for instant emergency response."
    />
    <Benefits benefits={FEATURES} />
    <Section title="Supported Devices">
      <Text tone="dim">Apple Watch • Samsung Galaxy Watch • Fitbit • Garmin</Text>
    </Section>
    <Grid columns={2}>
      <Button title="🔗 Connect Device" onPress={connect} />
      <Button
        kind="outline"
        title="📊 View History"
        onPress={() => router.push("/main/smartwatch-history")}
      />
    </Grid>
    <Button kind="soft" title="Notify Me When Available" onPress={connect} />
  </Screen>
);

/**
 * Heights of the three bars on the watch face. The middle one, at index 1, is also the highlighted
 * one, so a bar added in front would move the highlight to another height. The index can serve as
 * key because the list never changes.
 */
const BARS = [10, 18, 10];

/** A watch between what it will measure. */
const Watch = () => (
  <View aria-hidden style={styles.picture}>
    <View style={styles.side}>
      <Glyph icon="💓" tint="#FCE4EC" />
      <Glyph icon="🫁" tint="#E3F2FD" />
    </View>
    <View style={styles.face}>
      <Text style={styles.icon}>⌚</Text>
      <View style={styles.bars}>
        {BARS.map((height, i) => (
          <View key={i} style={[styles.bar, { height }, i === 1 && styles.highlighted]} />
        ))}
      </View>
    </View>
    <View style={styles.side}>
      <Glyph icon="🩸" tint="#FFEBEE" />
      <Glyph icon="🏃" tint="#E8F5E9" />
    </View>
  </View>
);

/**
 * The bar style has no height of its own, which comes from BARS, and aligning to flex-end lets the
 * bars grow from a common base line. The highlight stands last in the style array so that its
 * background wins over that of the plain bar. The face is 140 wide with its border of 6 counted
 * in, which leaves 128 inside.
 */
const styles = StyleSheet.create({
  center: { alignItems: "center" },
  picture: { flexDirection: "row", justifyContent: "center", alignItems: "center", gap: space.l },
  side: { gap: space.xxl * 2 },
  face: {
    width: 140,
    height: 140,
    alignItems: "center",
    justifyContent: "center",
    gap: space.s,
    borderRadius: radius.round,
    borderWidth: 6,
    borderColor: color.ink,
    backgroundColor: color.card,
  },
  icon: { fontSize: 44, lineHeight: 56 },
  bars: { flexDirection: "row", alignItems: "flex-end", gap: space.xs },
  bar: { width: 14, borderRadius: 4, backgroundColor: color.edge },
  highlighted: { backgroundColor: color.company },
});
