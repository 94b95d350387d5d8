import { router } from "expo-router";
import { dayText } from "@/domain/date";
import type { HealthRecord } from "@/domain/healthRecord";
import { Card } from "@/widgets/kit/Card";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { namesIn } from "./list";

const SHOWN = 3;

interface Props {
  prescriptions: readonly HealthRecord[];
  onChoose: (record: HealthRecord) => void;
  onClose: () => void;
}

export const PrescriptionSheet = ({ prescriptions, onChoose, onClose }: Props) => (
  <Sheet title="📋 Select Prescription" onClose={onClose}>
    <Text tone="dim">Tap a prescription to import its medications for interaction check</Text>
    {prescriptions.map((record) => (
      <PrescriptionCard key={record._id} record={record} onChoose={onChoose} />
    ))}
    {prescriptions.length ? null : (
      <Empty
        icon="📄"
        title="No Prescriptions Found"
        text="Upload a doctor's prescription in Zidezu Records first. The AI will extract medications automatically."
        action={{
          title: "Go to Zidezu Records",
          onPress: () => {
            onClose();
            router.push("/main/health-records");
          },
        }}
      />
    )}
  </Sheet>
);

function PrescriptionCard({ record, onChoose }: { record: HealthRecord } & Pick<Props, "onChoose">) {
  const { documentName, documentTypeName, patient_name, patientInfo, uploadDate, createdAt } = record;
  const names = namesIn(record);
  const date = dayText(uploadDate || createdAt);
  return (
    <Card
      icon="💊"
      tone={names.length ? undefined : "dim"}
      title={documentName || documentTypeName || "Prescription"}
      subtitle={[
        `Patient: ${patient_name || patientInfo?.name || "Unknown"}`,
        ...(date ? [`📅 ${date}`] : []),
      ].join("\n")}
      onPress={names.length ? () => onChoose(record) : undefined}
    >
      {names.length ? (
        <>
          <Text kind="label" tone="good">
            {names.length} {names.length === 1 ? "medication" : "medications"}
          </Text>
          <Text kind="small">
            {[
              ...names.slice(0, SHOWN).map((name) => `• ${name}`),
              ...(names.length > SHOWN ? [`+${names.length - SHOWN} more...`] : []),
            ].join("\n")}
          </Text>
        </>
      ) : (
        <Text kind="small" tone="dim">
          No medications extracted
        </Text>
      )}
    </Card>
  );
}
