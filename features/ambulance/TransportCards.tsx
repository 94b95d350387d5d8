import { StyleSheet, View } from "react-native";
import { rupees } from "@/domain/money";
import {
  MORTUARY_SERVICES,
  PATIENT_TRANSFER_SERVICES,
  SPECIAL_TRANSPORT_SERVICES,
  type Transport,
} from "@/domain/transport";
import { space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

interface Props {
  onBook: (service: Transport) => void;
}

export const NonEmergencyTab = ({ onBook }: Props) => (
  <>
    <Section title="🏥 Patient Transfer" subtitle="Scheduled hospital & home transfers">
      <Cards services={PATIENT_TRANSFER_SERVICES} onBook={onBook} />
    </Section>
    <Section title="🚑 Other Special Transport" subtitle="Specialized medical transport services">
      <Cards services={SPECIAL_TRANSPORT_SERVICES} onBook={onBook} />
    </Section>
  </>
);

export const MortuaryTab = ({ onBook }: Props) => (
  <>
    <Notice
      icon="🕊️"
      text="Dignified and respectful mortuary transport services with temperature-controlled vehicles"
    />
    <Cards services={MORTUARY_SERVICES} onBook={onBook} />
  </>
);

const Cards = ({ services, onBook }: Props & { services: readonly Transport[] }) =>
  services.map((service) => (
    <Card
      key={service.id}
      edge={service.borderColor}
      onPress={() => onBook(service)}
      icon={service.icon}
      tint={service.color}
      title={service.name}
      subtitle={[service.description, service.capacity && `📏 ${service.capacity}`]
        .filter(Boolean)
        .join("\n")}
      right={
        <View style={styles.price}>
          <Text kind="strong">{rupees(service.price)}</Text>
          <Text kind="label" tone="action">
            Book →
          </Text>
        </View>
      }
    />
  ));

const styles = StyleSheet.create({
  price: { alignItems: "flex-end", gap: space.xs },
});
