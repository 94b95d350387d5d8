import { useState } from "react";
import { wholeNumberIn } from "@/domain/number";
import { GENDERS } from "@/domain/profile";
import type { VaccinationFamilyMember } from "@/domain/vaccination";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Sheet } from "@/widgets/kit/Sheet";
import { useCheck } from "@/widgets/kit/useCheck";

const nothing = { name: "", age: "", gender: undefined, relation: "" };

interface Form {
  name: string;
  age: string;
  gender: VaccinationFamilyMember["gender"] | undefined;
  relation: string;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  onAdded: () => void;
}

/** Adds somebody whose vaccinations are followed. What was typed is there again after it was closed. */
export function MemberSheet({ visible, onClose, onAdded }: Props) {
  const userId = useUserId();
  const [form, setForm] = useState<Form>(nothing);
  const change = (changes: Partial<Form>) => setForm((now) => ({ ...now, ...changes }));
  const { busy, send, keyFor, isShown } = useWork();
  const age = wholeNumberIn(form.age);
  const missing = {
    name: !form.name.trim() && "Please enter a name",
    age: !form.age && "Please enter the age",
    gender: !form.gender && "Please choose one",
    relation: !form.relation.trim() && "Please enter the relation",
  };
  const isWhole = !Object.values(missing).some(Boolean);
  const wrongAge = (age === null || age < 0 || age > 130) && "Please enter the age in whole years.";
  const check = useCheck({ ...missing, ...(isWhole && { age: wrongAge }) });

  const addFamilyMember = () => {
    if (!check.passes("Error", isWhole ? undefined : "Please fill all fields")) return;
    const { name: memberName, gender, relation } = form;
    const body = { userId: userId!, memberName, age: age!, gender: gender!, relation };
    return send(async () => {
      await ask("POST /api/vaccination/family/add", { body, key: keyFor(body) });
      if (!isShown()) return;
      showAlert("Success", "Family member added");
      setForm(nothing);
      onClose();
      onAdded();
    }, "Failed to add family member");
  };

  return (
    <Sheet
      visible={visible}
      title="Add Family Member"
      onClose={onClose}
      footer={<Button title="Add Member" onPress={addFamilyMember} busy={busy} />}
    >
      <Field
        {...check.at("name")}
        required
        label="Full Name"
        autoCapitalize="words"
        autoComplete="off"
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <Field
        {...check.at("age")}
        required
        label="Age"
        hint="In years; 0 for a baby"
        inputMode="numeric"
        value={form.age}
        onChange={(age) => change({ age })}
      />
      <Chips
        {...check.at("gender")}
        required
        label="Gender"
        options={GENDERS}
        value={form.gender}
        onChange={(gender) => change({ gender })}
      />
      <Field
        {...check.at("relation")}
        required
        label="Relation"
        placeholder="e.g., Spouse, Child, Parent"
        value={form.relation}
        onChange={(relation) => change({ relation })}
      />
    </Sheet>
  );
}
