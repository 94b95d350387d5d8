/*
 * Lays out the answer of a prescription scan, with the warnings first, then the paper itself, then
 * what was made of it. It keeps no state: all it shows comes from `result` and `picture`. Summary,
 * medicines and follow-ups are left out when empty, while both lists of points go to `PointsCard`
 * as they are. `onClose` serves the Done button as well as the way to the medicines.
 */
import { router } from "expo-router";
import { View } from "react-native";
import type { PrescriptionParseResult } from "@/domain/motherBaby";
import { isEmergency } from "@/domain/records";
import { color } from "@/platform/theme";
import { CompareWithPaper } from "@/widgets/CompareWithPaper";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { PaperPicture } from "@/widgets/kit/PaperPicture";
import { Rows } from "@/widgets/kit/Rows";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { PdfPaper } from "@/widgets/PaperViewer";
import { HospitalNow } from "@/widgets/sos/HospitalNow";
import { PointsCard } from "./PointsCard";

interface Props {
  result: PrescriptionParseResult;
  /** What was photographed. */
  picture?: string;
  onClose: () => void;
}

/** What was read on a prescription, and what was made of it. */
export function ScanResult({ result, picture, onClose }: Props) {
  // The number in the medicines title is `medications_count`, not the length of the list, so the
  // answer has to keep the two in step. Medicines are keyed by position, which lets the same name
  // stand there twice. Follow-ups are keyed by title and date together, so one title may recur on
  // different dates.
  const { analysis_summary, medications_created, medications_count, follow_up_tasks_created } = result;
  // The flags are used three times: for the hospital notice, for the notes, and to mark single
  // medicines. A medicine is marked when a flag contains its name letter for letter, upper and
  // lower case included.
  const { risk_flags, recommendations } = result;
  const openMedications = () => {
    onClose();
    router.push("/main/medications");
  };
  // One flag that `isEmergency` accepts is enough for the hospital notice; an empty list gives
  // none. Without a picture, the paper is found by its record id. Dosage "5 mg" and frequency
  // "twice_daily" read "5 mg • twice daily", and an empty dosage drops out along with its dot.
  // `frequency` must be a string, since its underscores are replaced before empty parts are
  // filtered out.
  return (
    <Sheet title="📋 Scan Results" onClose={onClose} footer={<Button title="Done" onPress={onClose} />}>
      {risk_flags.some(isEmergency) ? <HospitalNow /> : null}
      <PointsCard edge={color.emergency} title="⚠️ Important Notes" points={risk_flags} />
      {picture ? (
        <PaperPicture uri={picture} title="Your prescription" />
      ) : (
        <PdfPaper recordId={result.record_id} title="Your prescription" />
      )}
      <Badge tone="good" text="✅ Saved to Zidezu Records" />
      {analysis_summary ? (
        <Card title="📝 Summary">
          <Text>{analysis_summary}</Text>
        </Card>
      ) : null}
      {medications_created.length ? (
        <Card title={`💊 Medications Added (${medications_count})`}>
          <Rows>
            {medications_created.map(({ name, dosage, frequency, time_slots }, at) => (
              <View key={at}>
                <Text kind="strong">{name}</Text>
                {risk_flags.some((flag) => flag.includes(name)) ? (
                  <Badge tone="emergency" text="⚠️ Read the note above" />
                ) : null}
                <Text kind="small">
                  {[dosage, frequency.replaceAll("_", " ")].filter(Boolean).join(" • ")}
                </Text>
                {time_slots.length ? (
                  <Text kind="small" tone="dim">{`Reminders: ${time_slots.join(", ")}`}</Text>
                ) : null}
              </View>
            ))}
          </Rows>
          <CompareWithPaper />
          <Button kind="plain" title="View All Medications →" onPress={openMedications} />
        </Card>
      ) : null}
      {follow_up_tasks_created.length ? (
        <Card title="📅 Follow-ups Added">
          {follow_up_tasks_created.map(({ title, scheduled_date }) => (
            <View key={title + scheduled_date}>
              <Text kind="strong">{title}</Text>
              <Text kind="small" tone="dim">{`Scheduled: ${scheduled_date}`}</Text>
            </View>
          ))}
        </Card>
      ) : null}
      <PointsCard title="💡 Recommendations" points={recommendations} />
    </Sheet>
  );
}
