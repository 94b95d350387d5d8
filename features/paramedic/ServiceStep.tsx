import { PARAMEDIC_SERVICES, type ParamedicService } from "@/domain/paramedic";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";

export const ServiceStep = ({ onSelect }: { onSelect: (service: ParamedicService) => void }) => (
  <>
    <Text>What type of paramedic care do you need?</Text>
    {PARAMEDIC_SERVICES.map((service) => (
      <Card
        key={service.id}
        icon={service.icon}
        tint={service.color}
        edge={service.borderColor}
        title={service.name}
        subtitle={service.description}
        onPress={() => onSelect(service)}
      />
    ))}
  </>
);
