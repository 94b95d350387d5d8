/*
 * Renders a notice for a feature that cannot be used yet, filled from the route's parameters:
 * which feature it is and, if given, which doctor it was wanted of. A fixed list of what to expect
 * and a button back complete it.
 */
import { useLocalSearchParams } from "expo-router";
import { goBack } from "@/services/navigation";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Row } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";

/**
 * The same four rows appear whatever feature was asked for. Titles serve as keys, so they have to
 * differ.
 */
const EXPECTED = [
  { icon: "📹", title: "HD Video & Audio Consultation" },
  { icon: "💊", title: "Digital Prescriptions" },
  { icon: "📋", title: "Consultation Notes & Follow-ups" },
  { icon: "🔒", title: "End-to-End Encrypted Sessions" },
];

/** Says that something is not available yet, to whoever wanted it of a doctor. */
export function ComingSoonScreen() {
  // Both parameters are optional; without a doctor's name the card for the doctor is left out.
  const { feature, doctorName } = useLocalSearchParams<{ feature?: string; doctorName?: string }>();
  // `||` also replaces an empty parameter, so the title and the sentence in the hero are never
  // blank.
  const name = feature || "Teleconsultation";
  return (
    <Screen title={name}>
      <Hero icon="🚀" title="Coming Soon!" text={`${name} is currently under development`}>
        <Text aria-hidden kind="large" style={{ opacity: 0.5 }}>
          📹 💬 🩺
        </Text>
      </Hero>
      {doctorName ? (
        <Card icon="👨‍⚕️" title={doctorName} subtitle="Teleconsult will be available soon" />
      ) : null}
      <Card title="What to expect:">
        {EXPECTED.map((row) => (
          <Row key={row.title} {...row} kind="body" />
        ))}
      </Card>
      <Button kind="outline" title="← Go Back" onPress={goBack} />
    </Screen>
  );
}
