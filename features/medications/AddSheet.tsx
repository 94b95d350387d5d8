import { useState } from "react";
import type { Medication, MedicationFrequency } from "@/domain/medication";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, withReason } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { useCheck } from "@/widgets/kit/useCheck";
import { askIfAllergic } from "./allergy";
import { MEDICATION_FORMS, MEDICATION_FREQUENCIES, slotsOf } from "./tables";

interface Props {
  /** In the list already, without its times. */
  known?: Medication;
  onClose: () => void;
  onAdded: () => void;
}

/** A medicine that somebody types in. */
export function AddSheet({ known, onClose, onAdded }: Props) {
  const userId = useUserId();
  const [name, setName] = useState(known?.name ?? "");
  const [dosage, setDosage] = useState(known?.dosage ?? "");
  const [form, setForm] = useState<Medication["form"]>(known?.form || "tablet");
  // What could not be read on a paper is not guessed.
  const [frequency, setFrequency] = useState<MedicationFrequency | undefined>(
    known ? undefined : "once_daily",
  );
  const [instructions, setInstructions] = useState("");
  const [condition, setCondition] = useState(known?.condition ?? "");
  const [doctor, setDoctor] = useState(known?.prescribed_by ?? "");
  const { busy, send, keyFor } = useWork();
  const check = useCheck({
    name: !name.trim() && "Please enter the medicine name",
    frequency: !frequency && "Please choose how often you take it",
  });

  const add = (is_wanted?: boolean) => {
    if (!check.passes() || !frequency) return;
    const save = async () => {
      const body = {
        user_id: userId!,
        name: name.trim(),
        dosage: dosage.trim(),
        form,
        frequency,
        time_slots: slotsOf(frequency),
        instructions: instructions.trim(),
        condition: condition.trim(),
        prescribed_by: doctor.trim(),
        medication_id: known?.id,
        is_wanted,
      };
      const { message, danger } = await ask("POST /api/medications/:userId", {
        userId: userId!,
        body,
        key: keyFor(body),
      });
      showAlert(danger ? "Added" : "Added! ✅", message || "Medication added with reminders");
      onClose();
      onAdded();
    };
    send(
      save,
      (error) =>
        askIfAllergic(error, () => add(true)) ??
        detailOf(error, withReason("Failed to add medication", error)),
    );
  };

  const field = { editable: !busy, maxLength: 200 };
  return (
    <Sheet
      firm
      title={known ? "Set Times" : "Add Medication"}
      onClose={onClose}
      closable={!busy}
      footer={<Button title="Add Medication & Set Reminders" busy={busy} onPress={() => add()} />}
    >
      {known?.instructions ? <Text>📝 {known.instructions}</Text> : null}
      <Field
        {...field}
        {...check.at("name")}
        required
        label="Medicine Name"
        placeholder="e.g., Paracetamol, Amoxicillin"
        autoCorrect={false}
        value={name}
        onChange={setName}
      />
      <Field {...field} label="Dosage" placeholder="e.g., 500mg, 10ml" value={dosage} onChange={setDosage} />
      <Chips label="Form" options={MEDICATION_FORMS} value={form} onChange={setForm} disabled={busy} />
      <Chips
        {...check.at("frequency")}
        label="Frequency"
        options={MEDICATION_FREQUENCIES}
        value={frequency}
        onChange={setFrequency}
        disabled={busy}
      />
      <Field
        {...field}
        label="Instructions"
        placeholder="e.g., Take after meals"
        value={instructions}
        onChange={setInstructions}
      />
      <Field
        {...field}
        label="Condition (what's it for?)"
        placeholder="e.g., Headache, Blood Pressure"
        value={condition}
        onChange={setCondition}
      />
      <Field
        {...field}
        label="Prescribed by"
        placeholder="e.g., Dr. Meera Krishnan"
        autoCorrect={false}
        value={doctor}
        onChange={setDoctor}
      />
    </Sheet>
  );
}
