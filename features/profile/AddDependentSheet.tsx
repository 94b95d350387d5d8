import { useState } from "react";
import { showAlert } from "@/platform/alert";
import { withReason } from "@/platform/request";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { StepSheet } from "@/widgets/kit/StepSheet";
import { useCheck } from "@/widgets/kit/useCheck";
import { addDependent } from "./calls";
import { DependentFields } from "./DependentFields";
import { type DependentForm, emptyDependent, missingIn, newDependent } from "./dependentForm";
import type { ProfileForm } from "./profileForm";
import { RelationGrid } from "./RelationGrid";
import { type Relation, relationsOf } from "./relations";

interface Props {
  userId: string;
  /** The profile form as it stands: their gender and insurance count, saved or not. */
  holder: ProfileForm;
  onClose: () => void;
  onAdded: () => void;
}

/** Asks who somebody is to the patient, then for the person's details. */
export function AddDependentSheet({ userId, holder, onClose, onAdded }: Props) {
  const [step, setStep] = useState(0);
  const [relation, setRelation] = useState<Relation>();
  const [form, setForm] = useState<DependentForm>(emptyDependent);
  const { busy, send, keyFor, isShown } = useWork();
  const check = useCheck(missingIn(form));
  const change = (changes: Partial<DependentForm>) => setForm((now) => ({ ...now, ...changes }));

  const handleSelectRelationship = (chosen: Relation) => {
    setRelation(chosen);
    if (chosen.gender) change({ gender: chosen.gender });
    setStep(1);
  };

  const handleSaveDependent = () => {
    if (!check.passes("Error", "Please fill required fields: Name, Age, Gender, Blood Group")) return;
    send(
      async () => {
        const person = newDependent(relation!, form, holder);
        await addDependent(userId, person, keyFor(person));
        showAlert("Success", "Dependent added successfully!");
        onAdded();
        if (isShown()) onClose();
      },
      (error) => withReason("Failed to add dependent", error),
      "Error saving dependent:",
    );
  };

  return (
    <StepSheet
      step={step}
      onStep={setStep}
      onClose={onClose}
      closable={!busy}
      steps={[
        {
          title: "Select Relationship",
          content: (
            <RelationGrid relations={relationsOf(holder.gender)} onChoose={handleSelectRelationship} />
          ),
        },
        {
          title: "Add Dependent Details",
          content: (
            <DependentFields
              relation={relation!}
              form={form}
              onChange={change}
              check={check}
              holder={holder}
            />
          ),
          footer: <Button title="Save Dependent" onPress={handleSaveDependent} busy={busy} />,
        },
      ]}
    />
  );
}
