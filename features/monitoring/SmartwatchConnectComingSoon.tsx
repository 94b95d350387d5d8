/*
 * Lays out a fixed page about a feature that is still to come. It loads nothing, keeps no state of
 * its own and connects to no device; its lists come from the three tables below, and the form for
 * being notified is left entirely to `LaunchNotice`. Changing what the page says means editing
 * these tables or the texts in the markup.
 */
import { StyleSheet, View } from "react-native";
import { Badge } from "@/widgets/kit/Badge";
import { Benefits } from "@/widgets/kit/Benefits";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Timeline } from "@/widgets/kit/Timeline";
import { LaunchNotice } from "@/widgets/LaunchNotice";
import { Pulse } from "@/widgets/wearables/AnimatedDevice";
import { SupportedDevices } from "@/widgets/wearables/SupportedDevices";

/**
 * Promises for later, written as plain text: no entry is tied to a setting or switches anything
 * on.
 */
const BENEFITS = [
  { icon: "📊", title: "Auto Sync", text: "Data syncs automatically" },
  { icon: "🔔", title: "Alerts", text: "Get health notifications" },
  { icon: "👨‍⚕️", title: "Share", text: "Send data to doctors" },
  { icon: "📈", title: "Trends", text: "Track your progress" },
];

/**
 * Words and colours for display only. Adding a device here puts it in the list that is handed on,
 * but makes nothing connect to it. The colours are written out because they belong to the entries
 * and not to the app's theme.
 */
const DEVICES = [
  {
    icon: "⌚",
    name: "Apple Watch",
    brand: "Apple",
    color: "#FF2D55",
    features: ["Heart Rate", "ECG", "Blood Oxygen", "Sleep", "Activity"],
  },
  {
    icon: "⌚",
    name: "Galaxy Watch",
    brand: "Samsung",
    color: "#1428A0",
    features: ["Heart Rate", "Blood Pressure", "ECG", "Body Composition"],
  },
  {
    icon: "📱",
    name: "Fitbit",
    brand: "Google",
    color: "#00B0B9",
    features: ["Heart Rate", "Sleep", "Steps", "SpO2", "Stress"],
  },
  {
    icon: "⌚",
    name: "Garmin",
    brand: "Garmin",
    color: "#007CC3",
    features: ["GPS", "Heart Rate", "Training", "Recovery", "Sleep"],
  },
  {
    icon: "💪",
    name: "Mi Band",
    brand: "Xiaomi",
    color: "#FF6900",
    features: ["Steps", "Heart Rate", "Sleep", "SpO2"],
  },
  {
    icon: "💓",
    name: "Oura Ring",
    brand: "Oura",
    color: "#8B5CF6",
    features: ["Sleep", "Readiness", "Activity", "Temperature"],
  },
];

/**
 * Both the quarter and the stage are set by hand, and neither is worked out from the clock. When a
 * phase ends, its `stage` and that of the next one have to be changed together. `as const` keeps
 * each `stage` a literal instead of widening it to any string.
 */
const STAGES = [
  { note: "Q1 2026", title: "Development", text: "Building secure APIs", stage: "completed" },
  { note: "Q2 2026", title: "Beta", text: "Testing with users", stage: "in_progress" },
  { note: "Q3 2026", title: "Launch", text: "Public release", stage: "upcoming" },
] as const;

/** Announces that a watch can be connected one day. */
export const SmartwatchConnectComingSoon = () => (
  <Screen title="Connect Smartwatch">
    <Pulse icon="⌚" floats />
    <View style={styles.pill}>
      <Badge text="✨ COMING SOON ✨" tone="company" />
    </View>
    <Hero
      title="Smartwatch Integration"
      text="Connect your smartwatch to automatically sync health data, get real-time alerts, and share insights with your doctors."
    />
    <Section title="Why Connect?">
      <Benefits benefits={BENEFITS} />
    </Section>
    <SupportedDevices subtitle="We're working on these integrations" devices={DEVICES} most={3} />
    <LaunchNotice
      title="Get Notified"
      text="Be first to know when we launch"
      placeholder="Your email"
      thanks="You're on the list!"
    />
    <Section title="Timeline">
      <Card>
        <Timeline entries={STAGES} />
      </Card>
    </Section>
  </Screen>
);

/**
 * Children of a column stretch to its full width by default; centring lets the badge keep the
 * width of its text.
 */
const styles = StyleSheet.create({ pill: { alignItems: "center" } });
