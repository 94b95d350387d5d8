import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { timeText } from "@/domain/date";
import { type Medication, NOT_READ } from "@/domain/medication";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { color, radius, space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { AddSheet } from "./AddSheet";
import { frequencyText, iconOf, notesOf, titleOf } from "./tables";

/** Pills. */
const LOW = 5;

interface Props {
  medicine: Medication;
  onChanged: () => void;
}

export function MedicineCard({ medicine, onChanged }: Props) {
  const { id, name, generic_name, dosage, form, frequency, source } = medicine;
  const notes = notesOf(medicine);
  const { time_slots, quantity_remaining: left } = medicine;
  const { busy, send } = useWork();
  const [isTyping, setTyping] = useState(false);

  const remove = () =>
    send(async () => {
      await ask("DELETE /api/medications/:medicationId", { medicationId: id });
      onChanged();
    }, "This medicine could not be removed. Please try again.");

  const askToRemove = () =>
    showAlert("Remove Medication", `Stop tracking "${name}"?`, [
      { text: "Cancel", style: "cancel" },
      { text: "Remove", style: "destructive", onPress: remove },
    ]);

  return (
    <Card
      icon={iconOf(form)}
      title={titleOf(medicine)}
      subtitle={generic_name === name ? undefined : generic_name}
      badge={
        source === "manual" ? null : source === "prescription_scan" ? (
          <Badge tone="good" text="Rx Scan" />
        ) : (
          <Badge tone="care" text="AI Scan" />
        )
      }
      right={
        <IconButton quiet icon="✕" label={`Remove ${name}`} busy={busy} onPress={askToRemove} flush="right" />
      }
    >
      <Tags tone="action" words={[dosage, frequencyText(frequency)].filter(Boolean)} />
      {time_slots.length ? <Tags words={time_slots.map((time) => `⏰ ${timeText(time)}`)} /> : null}
      {notes ? <Text kind="small">📝 {notes}</Text> : null}
      {frequency === NOT_READ ? (
        <Button small kind="outline" title="Set Times" onPress={() => setTyping(true)} />
      ) : null}
      {isTyping ? <AddSheet known={medicine} onClose={() => setTyping(false)} onAdded={onChanged} /> : null}
      {left === null ? null : left > LOW ? (
        <Text kind="small" tone="dim">
          💊 {left} pills remaining
        </Text>
      ) : (
        <View style={styles.low}>
          <Text kind="label" tone="emergency">
            ⚠️ Low stock: {left} pills remaining
          </Text>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  low: { padding: space.s, borderRadius: radius.small, backgroundColor: color.emergencyTint },
});
