/*
 * Shows the kinds of care that can be had at home, but only once a service check has answered.
 * Control passes through three stages: the check itself while there is no answer, the coming-soon
 * page where the answer is no, and the full list where it is yes. The list is drawn from constant
 * tables, and a press on a card pushes that entry's path.
 */
import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { callSupport } from "@/services/callSupport";
import { goBack } from "@/services/navigation";
import { useServiceCheck } from "@/services/serviceAvailability";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Arrow } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import { ServiceCheck } from "@/widgets/ServiceCheck";
import { AtHomeComingSoonPage } from "./AtHomeComingSoonPage";
import { CardGrid } from "./CardGrid";

/**
 * Shared by the service check and the finished screen, so the heading stays the same when one
 * gives way to the other.
 */
const TITLE = "At-Home Care";

/**
 * Cards appear in this order. The path serves both as the React key and as the target of the
 * press, so it must differ between entries. Prices here are display text and take no part in any
 * sum. `as const` keeps each path as its literal type instead of widening it to string.
 */
const CARE = [
  {
    path: "/main/lab-booking",
    title: "Lab Tests at Home",
    icon: "🧪",
    description: "Get blood tests, health checkups, and diagnostic tests done at your doorstep",
    price: "Starting ₹199",
    tint: "#E3F2FD",
    border: "#90CAF9",
  },
  {
    path: "/main/at-home-care/ai-teleconsultation",
    title: "Virtual Doctor Consultation",
    icon: "📱",
    description: "Connect with verified doctors via video call from anywhere",
    price: "Starting ₹199",
    tint: "#E8F5E9",
    border: "#A5D6A7",
  },
  {
    path: "/main/at-home-care/nursing",
    title: "Nursing Care at Home",
    icon: "👩‍⚕️",
    description: "Professional nursing care for post-surgery recovery, elder care & chronic conditions",
    price: "Starting ₹500/visit",
    tint: "#FCE4EC",
    border: "#F48FB1",
  },
  {
    path: "/main/at-home-care/physiotherapy",
    title: "Physiotherapy at Home",
    icon: "💪",
    description: "Expert physiotherapists to help with mobility, pain relief & rehabilitation",
    price: "Starting ₹600/session",
    tint: "#FFF3E0",
    border: "#FFCC80",
  },
  {
    path: "/main/at-home-care/advanced-care",
    title: "Advanced Care at Home",
    icon: "🏥",
    description: "Hospital-level acute care including ICU setup at home for complex patients",
    price: "Custom packages",
    tint: "#E0F2F1",
    border: "#80CBC4",
  },
  {
    path: "/main/at-home-care/therapy",
    title: "Therapy & Mental Wellness",
    icon: "🧠",
    description: "Mental health therapy, counseling & wellness sessions at home",
    price: "Starting ₹800/session",
    tint: "#F3E5F5",
    border: "#CE93D8",
  },
] as const;

/**
 * Each text is its own React key, so two equal lines would clash.
 */
const PROMISES = [
  "Verified Professionals",
  "Hospital-Grade Equipment",
  "24/7 Support Available",
  "Insurance Accepted",
];

/** All care that comes to the patient, where it is offered. */
export function AtHomeCareIndex() {
  // One check stands for the whole page: the answer for "pathology" decides whether nursing,
  // therapy and the other cards are shown as well.
  const offer = useServiceCheck("pathology");
  // Without data there is no yes or no yet, so `ServiceCheck` gets the whole offer to present.
  // Past this line `offer.data` can be taken apart without further checks.
  if (!offer.data) return <ServiceCheck title={TITLE} offer={offer} />;
  const { available, pincode } = offer.data;
  // A null pincode is turned into undefined because the page's prop is optional but does not
  // accept null; the page then speaks of "your area" instead.
  if (!available) return <AtHomeComingSoonPage pincode={pincode ?? undefined} onGoBack={goBack} />;
  return (
    <Screen wide title={TITLE}>
      <Hero
        icon="🏠"
        title="Quality Healthcare at Your Doorstep"
        text="From lab tests to advanced ICU care, we bring comprehensive medical services to your home"
      />
      <CardGrid>
        {CARE.map(({ path, title, icon, description, price, tint, border }) => (
          <Card
            key={path}
            icon={icon}
            tint={tint}
            title={title}
            subtitle={description}
            lines={2}
            right={null}
            onPress={() => router.push(path)}
            style={[styles.card, { borderColor: border }]}
          >
            <View style={styles.foot}>
              <Text kind="label">{price}</Text>
              <Arrow />
            </View>
          </Card>
        ))}
      </CardGrid>
      <Card title="Why Choose Our At-Home Care?">
        <Grid columns={2}>
          {PROMISES.map((promise) => (
            <Text key={promise} kind="small">
              ✓ {promise}
            </Text>
          ))}
        </Grid>
      </Card>
      <Card
        icon="💬"
        title="Need Help Choosing?"
        subtitle="Our care coordinators can help you find the right service"
      >
        <Button kind="outline" title="Call Us" onPress={callSupport} />
      </Card>
    </Screen>
  );
}

/**
 * `card` lets a card grow into spare room along its container's main axis; the border colour is
 * added per entry, after this style. `foot` pushes the price and the arrow to opposite ends and
 * keeps a gap between them when the price is long.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1 },
  foot: { flexDirection: "row", justifyContent: "space-between", gap: space.m },
});
