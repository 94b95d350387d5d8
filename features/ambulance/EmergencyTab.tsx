import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Glyph } from "@/widgets/kit/Row";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { EMERGENCY_SERVICES, type EmergencyService } from "./arrival";
import { NearestHospital } from "./NearestHospital";
import type { Arrival } from "./useArrival";

interface Props {
  arrival: Arrival;
  /** Given while the phone's position cannot be had. */
  onLocate?: () => void;
  onDispatch: (service: EmergencyService) => void;
}

export const EmergencyTab = ({ arrival, onLocate, onDispatch }: Props) => (
  <>
    <Notice
      tone="emergency"
      icon="🚨"
      title="Emergency Dispatch"
      text="These services trigger an immediate SOS emergency response"
    />
    <NearestHospital arrival={arrival} onLocate={onLocate} />
    {EMERGENCY_SERVICES.map((service) => (
      <ServiceCard
        key={service.id}
        service={service}
        arrives={arrival.of(service)}
        onPress={() => onDispatch(service)}
      />
    ))}
  </>
);

interface ServiceProps {
  service: EmergencyService;
  arrives: string;
  onPress: () => void;
}

const ServiceCard = ({ service, arrives, onPress }: ServiceProps) => (
  <Card
    edge={service.borderColor}
    onPress={onPress}
    label={`Dispatch ${service.name}. ${service.description}. Estimated response ${arrives}`}
  >
    <View style={styles.row}>
      <Glyph icon={service.icon} tint={service.color} size={52} />
      <View style={styles.words}>
        <Text kind="heading" role="none">
          {service.name}
        </Text>
        {service.priority === "CRITICAL" ? <Badge text="CRITICAL" tone="solid" /> : null}
      </View>
    </View>
    <Text tone="dim">{service.description}</Text>
    <Tags words={service.equipment} />
    <View style={[styles.row, styles.foot]}>
      <View style={styles.words}>
        <Text kind="small" tone="dim">
          ⏱ Est. Response
        </Text>
        <Text kind="heading" role="none">
          {arrives}
        </Text>
      </View>
      <Text kind="strong" tone="emergency">
        🚨 Dispatch
      </Text>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m },
  words: { flex: 1, gap: 2 },
  foot: { paddingTop: space.m, borderTopWidth: 1, borderColor: color.line },
});
