import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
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
  <Card edge={service.borderColor} onPress={onPress}>
    <Row
      kind="lead"
      icon={service.icon}
      tint={service.color}
      title={service.name}
      badge={service.priority === "CRITICAL" ? <Badge solid text="CRITICAL" tone="emergency" /> : null}
      subtitle={service.description}
    />
    <Tags words={service.equipment} />
    <View style={styles.foot}>
      <Fact below strong label="⏱ Est. Response" value={arrives} />
      <Text kind="strong" tone="emergency">
        🚨 Dispatch
      </Text>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  foot: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingTop: space.m,
    borderTopWidth: 1,
    borderColor: color.line,
  },
});
