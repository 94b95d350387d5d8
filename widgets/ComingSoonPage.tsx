import { View } from "react-native";
import { CALL_112_FIRST } from "@/domain/emergency";
import { goBack } from "@/services/navigation";
import { InterestBox } from "./InterestBox";
import { Badge } from "./kit/Badge";
import { Button } from "./kit/Button";
import { Card } from "./kit/Card";
import { Hero } from "./kit/Hero";
import { Notice } from "./kit/Notice";
import { Row } from "./kit/Row";
import { Rows } from "./kit/Rows";
import { Screen } from "./kit/Screen";
import { Section } from "./kit/Section";
import { Text } from "./kit/Text";
import { EmergencyNumberCard } from "./sos/EmergencyNumberCard";

const NUMBERS = [
  { name: "National Emergency", number: "112", description: "All emergencies", icon: "🆘" },
  { name: "Ambulance", number: "102", description: "Government ambulance", icon: "🚑" },
  { name: "Medical Helpline", number: "108", description: "Emergency medical services", icon: "🏥" },
  { name: "Women Helpline", number: "1091", description: "Women's emergency", icon: "👩" },
  { name: "Child Helpline", number: "1098", description: "Child emergency", icon: "👶" },
];

const PROMISED = [
  {
    name: "Emergency SOS",
    description: "One-tap emergency alert to nearby hospitals and ambulances with real-time tracking",
    icon: "🆘",
  },
  {
    name: "Ambulance Dispatch",
    description: "GPS-enabled ambulance booking with live ETA and driver tracking",
    icon: "🚑",
  },
  {
    name: "Paramedic Services",
    description: "On-demand paramedics for home visits, first aid, and medical assistance",
    icon: "👨‍⚕️",
  },
];

interface Props {
  serviceName?: string;
  /** What the user wants, as the backend counts it. */
  serviceType?: string;
  pincode?: string;
  onGoBack?: () => void;
}

/** Stands in for a service that is not yet offered where the user lives. */
export function ComingSoonPage({
  serviceName = "Services",
  serviceType = "emergency",
  pincode,
  onGoBack = goBack,
}: Props) {
  const where = pincode ? `in pincode ${pincode}` : "in your area";
  return (
    <Screen>
      <Hero
        icon="🏗️"
        title="Coming Soon to Your Area"
        text={`We sincerely apologize for the inconvenience. Our ${serviceName.toLowerCase()} are not yet available ${where}.`}
      >
        <Badge tone="action" text="🚀 We're working hard to expand!" />
      </Hero>

      <InterestBox
        serviceType={serviceType}
        pincode={pincode}
        prompt="Want us to prioritize your area?"
        note="Let us know you're interested and we'll notify you when services launch in your area"
        thanks="We'll notify you when this service is available!"
      />

      <Section
        title="☎️ Need Help Now?"
        subtitle="For immediate assistance, please contact these government emergency numbers:"
      >
        <Text kind="strong">{CALL_112_FIRST}</Text>
        {NUMBERS.map((helpline) => (
          <EmergencyNumberCard key={helpline.number} {...helpline} />
        ))}
      </Section>
      <Section
        title="What We'll Bring to Your Area"
        subtitle="Once we launch in your region, you'll have access to:"
      >
        <Card>
          <Rows>
            {PROMISED.map(({ name, description, icon }) => (
              <Row key={name} title={name} subtitle={description} icon={icon} />
            ))}
          </Rows>
        </Card>
      </Section>

      <Notice
        icon="🔔"
        title="Get Notified"
        text="We'll notify you as soon as our services become available in your area. Keep the app installed to stay updated!"
      />
      <Button kind="outline" title="← Go Back" onPress={onGoBack} />
      <View>
        <Text kind="small" tone="dim" center>
          Thank you for your patience and understanding.
        </Text>
        <Text kind="small" tone="dim" center>
          Yorva Zidezu - Healthcare at Your Fingertips
        </Text>
      </View>
    </Screen>
  );
}
