import { CALL_112_FIRST, type EmergencyCase } from "@/domain/emergency";
import { transportOf } from "@/domain/transport";
import { dial } from "@/platform/links";
import type { Tone } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Row } from "@/widgets/kit/Row";
import { dateAndTime } from "./times";
import { wordsFor } from "./words";

const types: Record<string, string> = {
  emergency_ambulance: "🚑 Emergency Ambulance",
  on_demand_paramedic: "⚕️ On-Demand Paramedic",
};

const tones: Record<string, Tone> = { CRITICAL: "emergency", MEDIUM: "care" };

export const CaseFacts = ({ record }: { record: EmergencyCase }) => {
  const { type = "", priority = "", reason } = record;
  return (
    <Card title={wordsFor(record).facts}>
      <Fact label="Type" value={types[type] ?? transportOf(type)?.name ?? type} />
      <Fact label="Priority">
        <Badge text={priority} tone={tones[priority] ?? "good"} solid={priority === "CRITICAL"} />
      </Fact>
      {reason ? <Fact label="Reason" value={reason} /> : null}
      <Fact label="Created" value={dateAndTime(record.created_at ?? record.createdAt)} />
    </Card>
  );
};

const states: Record<string, string> = { ON_THE_WAY: "🚑 On the way", REACHED: "📍 At your location" };

export const AssignedParamedic = ({ record: { paramedicId, status } }: { record: EmergencyCase }) =>
  paramedicId ? (
    <Card title="👨‍⚕️ Assigned Paramedic">
      <Row
        icon="👨‍⚕️"
        title={`Paramedic #${paramedicId.slice(-4)}`}
        subtitle={states[status] ?? "✓ Assigned"}
      />
    </Card>
  ) : null;

export const EmergencyNumbers = () => (
  <Card title="🆘 Emergency Contacts" subtitle={CALL_112_FIRST}>
    <Button kind="emergency" title="📞 Call 112" onPress={() => dial("112")} />
    <Button kind="outline" title="📞 Call Emergency (108)" onPress={() => dial("108")} />
    <Button kind="outline" title="🚑 Call Ambulance (102)" onPress={() => dial("102")} />
  </Card>
);
