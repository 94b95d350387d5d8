import { useState } from "react";
import { dayOf } from "@/domain/date";
import type { MedicationFrequency, MedicationScanResult } from "@/domain/medication";
import { isEmergency } from "@/domain/records";
import { showAlert } from "@/platform/alert";
import { ask, withReason } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { DateField } from "@/widgets/kit/DateField";
import { Notice } from "@/widgets/kit/Notice";
import { PaperPicture } from "@/widgets/kit/PaperPicture";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loading } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { HospitalNow } from "@/widgets/sos/HospitalNow";
import { askIfAllergic } from "./allergy";
import { frequencyText, MEDICATION_FREQUENCIES, slotsOf } from "./tables";

export const ScanningSheet = () => (
  <Sheet title="🔍 Analyzing..." closable={false} onClose={() => {}}>
    <Loading text={"AI is analyzing your image...\nExtracting medication details"} />
  </Sheet>
);

interface Props {
  result: MedicationScanResult;
  /** What was photographed. */
  picture?: string;
  /** When a prescription was written whose date could not be read, as the person has told it. */
  written?: string;
  onDated?: (day: string) => void;
  onClose: () => void;
  onSaved: () => void;
}

/** What was read from a packet or a prescription. */
export function ScanSheet({ result, picture, written: told = "", onDated, onClose, onSaved }: Props) {
  const {
    medications,
    scan_type,
    saved_count,
    doctor_name,
    diagnosis,
    danger,
    unread,
    asides,
    is_moved,
    confidence = 0,
  } = result;
  const userId = useUserId();
  /** How often each is taken, where the packet does not say it. */
  const [chosen, setChosen] = useState<Record<number, MedicationFrequency>>({});
  const [saved, setSaved] = useState(0);
  const [written, setWritten] = useState(told);
  const { busy, send, keyFor } = useWork();
  const found = medications ?? [];
  const isPacket = scan_type === "medicine" && found.length > 0;
  const frequencyAt = (at: number) => chosen[at] ?? "once_daily";
  const slotsAt = (at: number) => found[at]!.time_slots ?? (isPacket ? slotsOf(frequencyAt(at)) : []);
  /** Those that nobody can be reminded of: their times could not be read for sure, or are none. */
  const unclear = found.flatMap(({ name }, at) => (slotsAt(at).length ? [] : (name ?? [])));

  const save = async (from = saved, isWanted = false, leftOut = 0) => {
    let next = from;
    await send(
      async () => {
        for (const [at, medicine] of found.entries()) {
          // Those that were saved before the network went.
          if (at < from) continue;
          const { name, generic_name, dosage, form, instructions, condition } = medicine;
          const body = {
            user_id: userId!,
            name: name || "Unknown",
            generic_name: generic_name || "",
            dosage: dosage || "",
            form: form || "tablet",
            frequency: medicine.frequency || frequencyAt(at),
            time_slots: slotsAt(at),
            instructions: instructions || "",
            condition: condition || "",
            is_wanted: isWanted && at === from,
          };
          await ask("POST /api/medications/:userId", { userId: userId!, body, key: keyFor(body) });
          next = at + 1;
          setSaved(next);
        }
        const added = `${found.length - leftOut} medication(s) added`;
        showAlert(
          danger ? "Saved" : "Saved! ✅",
          unclear.length ? `${added}. No reminders for ${unclear.join(", ")}.` : `${added} with reminders`,
        );
        onClose();
      },
      (error) =>
        askIfAllergic(
          error,
          () => save(next, true, leftOut),
          // The other packets in the picture
          next + 1 < found.length ? () => save(next + 1, false, leftOut + 1) : undefined,
        ) ?? withReason("Failed to save some medications", error),
    );
    // Also when some have failed: the others are to be taken from now on.
    onSaved();
  };

  return (
    <Sheet
      title={danger ? "Scan Results" : "✅ Scan Results"}
      firm={isPacket}
      closable={!busy}
      onClose={onClose}
      footer={isPacket ? <Button title="Add to My Medications" busy={busy} onPress={() => save()} /> : null}
    >
      {danger && isEmergency(danger) ? <HospitalNow /> : null}
      {danger ? <Notice tone="emergency" icon="⚠️" text={danger} /> : null}
      {picture ? (
        <PaperPicture uri={picture} title={isPacket ? "Your medicine" : "Your prescription"} />
      ) : null}
      {doctor_name ? <Text kind="strong">👨‍⚕️ Dr. {doctor_name}</Text> : null}
      {diagnosis ? <Text>🏥 {diagnosis}</Text> : null}
      <Text kind="heading">Found {found.length} medication(s)</Text>
      {unread?.length ? (
        <Notice
          tone="care"
          icon="❓"
          text={`We could not read: ${unread.join("; ")}. Look at your prescription, and add only what it asks you to take.`}
        />
      ) : null}
      {asides?.length ? <Notice icon="📝" text={`Your paper also says: ${asides.join("; ")}`} /> : null}
      {result.is_undated && onDated ? (
        <>
          <DateField
            label="When was it written?"
            max={dayOf(new Date())}
            value={written}
            onChange={setWritten}
          />
          {written && written !== told ? (
            <Button kind="outline" title="Count From This Day" onPress={() => onDated(written)} />
          ) : null}
        </>
      ) : null}
      {found.map(({ name, generic_name, dosage, form, frequency, instructions }, at) => (
        <Card key={at} title={name} subtitle={generic_name === name ? undefined : generic_name}>
          <Tags
            tone="action"
            words={[dosage, form, frequency && frequencyText(frequency)].filter((word) => !!word) as string[]}
          />
          {instructions ? <Text kind="small">📝 {instructions}</Text> : null}
          {isPacket && !frequency ? (
            <Chips
              label="How often do you take it?"
              options={MEDICATION_FREQUENCIES}
              value={frequencyAt(at)}
              onChange={(frequency) => setChosen({ ...chosen, [at]: frequency })}
              disabled={busy}
            />
          ) : null}
        </Card>
      ))}
      {scan_type === "prescription" && saved_count ? (
        <Notice
          tone="good"
          text={[
            unclear.length
              ? `✅ ${saved_count} medications auto-saved. No reminders for ${unclear.join(", ")}: look at them above.`
              : `✅ ${saved_count} medications auto-saved with reminders!`,
            is_moved ? "They are no longer in your own list." : "",
          ]
            .join(" ")
            .trim()}
        />
      ) : null}
      <Text kind="small">Compare names, strengths and times with the paper: a number can be misread.</Text>
      <Text kind="small" tone="dim">
        AI Confidence: {Math.round(confidence * 100)}%
      </Text>
    </Sheet>
  );
}
