import { useState } from "react";
import { View } from "react-native";
import { CALL_112_FIRST } from "@/domain/emergency";
import type { ServiceInterestRequest } from "@/domain/services";
import { ask } from "@/platform/request";
import { goBack } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { EmergencyNumberCard } from "./EmergencyNumberCard";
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

      <InterestBox serviceType={serviceType} pincode={pincode} />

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

function InterestBox({ serviceType, pincode = "unknown" }: Pick<Props, "pincode"> & { serviceType: string }) {
  const user = useAuthStore((state) => state.user);
  const { busy, run } = useWork();
  const [failed, setFailed] = useState(false);
  const [thanks, setThanks] = useState("");

  const register = () =>
    run(async () => {
      setFailed(false);
      const body: ServiceInterestRequest = {
        phone: user?.phone ?? "",
        userId: user?._id,
        pincode,
        serviceType,
      };
      try {
        const { message } = await ask("POST /api/service-interest", { body });
        setThanks(message || "We'll notify you when this service is available!");
      } catch (error) {
        console.error("Error submitting interest:", error);
        setFailed(true);
      }
    });

  if (thanks) return <Notice icon="✅" tone="good" text={thanks} />;
  return (
    <Card>
      <Text kind="strong" center>
        Want us to prioritize your area?
      </Text>
      <Button title="🙋 I'm Interested" onPress={register} busy={busy} />
      <Text kind="small" tone={failed ? "emergency" : "dim"} role={failed ? "alert" : undefined} center>
        {failed
          ? "Failed to register interest. Please try again."
          : "Let us know you're interested and we'll notify you when services launch in your area"}
      </Text>
    </Card>
  );
}
