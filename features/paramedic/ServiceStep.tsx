import { PARAMEDIC_SERVICES, type ParamedicService } from "@/domain/paramedic";
import { Choice } from "@/widgets/kit/Choice";
import { Text } from "@/widgets/kit/Text";

export const ServiceStep = ({ onSelect }: { onSelect: (service: ParamedicService) => void }) => (
  <>
    <Text>What type of paramedic care do you need?</Text>
    {PARAMEDIC_SERVICES.map((service) => (
      <Choice
        key={service.id}
        icon={service.icon}
        tint={service.color}
        edge={service.borderColor}
        title={service.name}
        text={service.description}
        onPress={() => onSelect(service)}
      />
    ))}
  </>
);
