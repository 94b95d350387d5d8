/*
 * Draws a purely informative page: the tiles, promises, devices and stages are constants below,
 * handed to widgets that do the drawing. Nothing here loads data, keeps state or talks to a
 * device. Changing what is announced therefore means editing these lists, while the order of the
 * page is set in the component.
 */
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Benefits } from "@/widgets/kit/Benefits";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Timeline } from "@/widgets/kit/Timeline";
import { LaunchNotice } from "@/widgets/LaunchNotice";
import { AnimatedDevice, Pulse } from "@/widgets/wearables/AnimatedDevice";
import { SupportedDevices } from "@/widgets/wearables/SupportedDevices";

/**
 * Each entry is spread into `AnimatedDevice`, so its field names have to match that widget's
 * props. The icon is also the key and must differ from tile to tile. The delays rise in steps of
 * 200, so the three do not start together.
 */
const TILES = [
  { icon: "⌚", delay: 0, tint: "#E8F5E9" },
  { icon: "💓", delay: 200, tint: "#FCE4EC" },
  { icon: "🏃", delay: 400, tint: "#E3F2FD" },
];

/**
 * Wording for things to come; no entry here switches anything on.
 */
const FEATURES = [
  { icon: "💓", title: "Real-time Sync", text: "Auto-sync heart rate, steps & more" },
  { icon: "📊", title: "Zidezu Dashboard", text: "Unified view of all your data" },
  { icon: "🔔", title: "Smart Alerts", text: "Get notified of anomalies" },
  { icon: "👨‍⚕️", title: "Doctor Access", text: "Share data with your doctor" },
];

/**
 * Display text only: listing a device or a feature does not make it connect. Two entries share the
 * watch icon, so the name, not the icon, tells the entries apart.
 */
const DEVICES = [
  {
    icon: "⌚",
    name: "Apple Watch",
    brand: "Apple",
    features: ["Heart Rate", "ECG", "Blood Oxygen", "Sleep"],
  },
  {
    icon: "⌚",
    name: "Galaxy Watch",
    brand: "Samsung",
    features: ["Heart Rate", "Blood Pressure", "Body Composition"],
  },
  { icon: "📱", name: "Fitbit", brand: "Google", features: ["Activity", "Sleep", "Heart Rate", "Stress"] },
  { icon: "💪", name: "Mi Band", brand: "Xiaomi", features: ["Steps", "Heart Rate", "Sleep", "SpO2"] },
  { icon: "🏃", name: "Garmin", brand: "Garmin", features: ["GPS", "Heart Rate", "Training", "Recovery"] },
  {
    icon: "💓",
    name: "Oura Ring",
    brand: "Oura",
    features: ["Sleep", "Readiness", "Activity", "Heart Rate"],
  },
];

/**
 * Given to the timeline in this order, earliest first. `stage` is set by hand: nothing compares
 * `note` with today's date, so a stage moves on only by an edit here. `as const` keeps the values
 * as literals such as "completed"; without it they would widen to plain strings and no longer fit
 * a prop that takes only certain stages.
 */
const STAGES = [
  {
    note: "Q1 2026",
    title: "API Development",
    text: "Building secure APIs for device connections",
    stage: "completed",
  },
  {
    note: "Q2 2026",
    title: "Beta Testing",
    text: "Testing with Apple Watch & Fitbit users",
    stage: "in_progress",
  },
  { note: "Q3 2026", title: "Public Launch", text: "Full release with all major devices", stage: "upcoming" },
] as const;

/** Announces that watches and trackers can be connected one day. */
export const WearableDevicesComingSoon = () => (
  <Screen title="Wearable Devices">
    <View style={styles.tiles}>
      {TILES.map((tile) => (
        <AnimatedDevice key={tile.icon} {...tile} />
      ))}
    </View>
    <Pulse icon="⌚" />
    <View style={styles.pill}>
      <Badge text="✨ COMING SOON ✨" tone="company" />
    </View>
    <Hero
      title="Connect Your Wearables"
      text="Sync your smartwatch and fitness trackers to get real-time health insights, personalized recommendations, and seamless health monitoring."
    />
    <Section title="What's Coming">
      <Benefits benefits={FEATURES} />
    </Section>
    <SupportedDevices subtitle="We're working on integrations with popular wearables" devices={DEVICES} />
    <LaunchNotice
      title="Be the First to Know"
      text="Get notified when wearable integration launches"
      placeholder="Enter your email"
      thanks="You're on the list! We'll notify you soon."
    />
    <Section title="Development Timeline">
      <Card>
        <Timeline entries={STAGES} />
      </Card>
    </Section>
  </Screen>
);

const styles = StyleSheet.create({
  pill: { alignItems: "center" },
  tiles: { flexDirection: "row", justifyContent: "center", gap: space.xl, paddingTop: space.s },
});
