/*
 * Shows a sheet that explains one permission and hands the person's choice back to the host. The
 * permission's key picks an entry from a fixed table, whose texts fill the title, the description
 * and two lists of points drawn by a shared helper. The component holds no state and asks the
 * system for nothing itself: accepting and declining just call the host, which has to clear
 * `visible`.
 */
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Button } from "./kit/Button";
import { Notice } from "./kit/Notice";
import { Sheet } from "./kit/Sheet";
import { Text } from "./kit/Text";

/**
 * The keys are also the permitted values of `permissionType`, so an entry added here is accepted
 * by the component at once. An entry needs all five fields, since they are taken out without a
 * check. `as const` makes the lists readonly, which is why `Points` takes `readonly string[]`.
 */
const PERMISSION_CONTENT = {
  location: {
    icon: "📍",
    title: "Location Access",
    description: "Yorva Zidezu collects location data to provide emergency and healthcare services.",
    dataUsage: [
      "Dispatch ambulances to your precise location during emergencies",
      "Find nearby hospitals, clinics, and pharmacies",
      "Enable real-time tracking during emergency response",
      "Locate healthcare providers in your area",
    ],
    benefits: [
      "Faster emergency response times",
      "Accurate directions for ambulance drivers",
      "Discover nearby healthcare services",
      "Location-based health alerts",
    ],
  },
  camera: {
    icon: "📷",
    title: "Camera Access",
    description: "Yorva Zidezu uses your camera for health-related features.",
    dataUsage: [
      "Scan medicine packaging to identify drugs and check details",
      "Upload photos of health documents and prescriptions",
      "AI-powered face health screening (optional)",
      "Profile photo for your account",
    ],
    benefits: [
      "Quick medicine identification",
      "Easy document digitization",
      "AI health assessments",
      "Personalized profile",
    ],
  },
  contacts: {
    icon: "👥",
    title: "Contacts Access",
    description: "Yorva Zidezu can access your contacts to help with emergency features.",
    dataUsage: [
      "Add emergency contacts from your phone book",
      "Quick selection for family member profiles",
      "Emergency notifications to your contacts",
    ],
    benefits: [
      "Faster emergency contact setup",
      "One-tap family notifications during emergencies",
      "Easy family member management",
    ],
  },
  notifications: {
    icon: "🔔",
    title: "Notification Access",
    description: "Yorva Zidezu sends notifications for important health and emergency updates.",
    dataUsage: [
      "Emergency alerts and ambulance tracking updates",
      "Appointment reminders and confirmations",
      "Medication reminders",
      "Zidezu insights and recommendations",
    ],
    benefits: [
      "Real-time emergency updates",
      "Never miss an appointment",
      "Better medication adherence",
      "Timely health insights",
    ],
  },
} as const;

interface Props {
  /** The sheet never hides itself. */
  visible: boolean;
  permissionType: keyof typeof PERMISSION_CONTENT;
  /**
   * The place for the host to start the system's own request; nothing here does it.
   */
  onAccept: () => void;
  /**
   * Called by "Not Now" and also when the sheet is closed, so a dismissal counts as a refusal.
   */
  onDecline: () => void;
}

/** Says what a permission is used for before the system asks for it. */
export function PermissionDisclosure({ visible, permissionType, onAccept, onDecline }: Props) {
  // `location` gives the title "Location Access", from which the button below becomes "Allow
  // Location Access".
  const { icon, title, description, dataUsage, benefits } = PERMISSION_CONTENT[permissionType];
  return (
    <Sheet
      visible={visible}
      title={title}
      onClose={onDecline}
      footer={
        <>
          <Button title={`Allow ${title}`} onPress={onAccept} />
          <Button kind="plain" title="Not Now" onPress={onDecline} />
        </>
      }
    >
      <Text aria-hidden center allowFontScaling={false} style={styles.icon}>
        {icon}
      </Text>
      <Text center>{description}</Text>
      <Points title="How we use this data:" mark="•" points={dataUsage} />
      <Points title="Benefits:" mark="✓" points={benefits} />
      <Notice
        icon="🔒"
        text="Your data is encrypted and stored securely. We never sell your personal information. You can revoke this permission anytime in your device settings."
      />
      <Text kind="small" tone="dim" center>
        Yorva Zidezu is not a medical device and does not diagnose, treat, cure, or prevent any medical
        condition.
      </Text>
    </Sheet>
  );
}

/**
 * Draws a heading and a marked row for each point. The mark also picks the colour: "✓" gets the
 * `good` tone, another mark the `dim` one. The text of a point is its key, so a list must not hold
 * the same text twice.
 */
const Points = ({ title, mark, points }: { title: string; mark: string; points: readonly string[] }) => (
  <View style={styles.points}>
    <Text kind="strong">{title}</Text>
    {points.map((point) => (
      <View key={point} style={styles.point}>
        <Text aria-hidden tone={mark === "✓" ? "good" : "dim"}>
          {mark}
        </Text>
        <Text kind="small" style={styles.words}>
          {point}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * `words` takes the width left beside the mark, so a long point wraps within its own column and
 * not under the mark.
 */
const styles = StyleSheet.create({
  icon: { fontSize: 44, lineHeight: 56 },
  points: { gap: space.xs },
  point: { flexDirection: "row", gap: space.s },
  words: { flex: 1 },
});
