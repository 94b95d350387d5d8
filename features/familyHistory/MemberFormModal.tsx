/*
 * Edits one relative in local state and hands the fields over once name and relationship are
 * given. The condition selector opens on top and writes its result back into this form, so chosen
 * conditions too leave it only with the form's own save. Closing without saving discards
 * everything. The id is not handled here; the caller adds it.
 */
import { type ComponentProps, useState } from "react";
import { FAMILY_RELATIONSHIPS, type FamilyHistoryMember } from "@/domain/familyHistory";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Label } from "@/widgets/kit/Label";
import { Sheet } from "@/widgets/kit/Sheet";
import { Tags } from "@/widgets/kit/Tags";
import { Tiles } from "@/widgets/kit/Tiles";
import { useCheck } from "@/widgets/kit/useCheck";
import { ConditionSelectorModal } from "./ConditionSelectorModal";
import { maskDate } from "./maskDate";

export type MemberFields = Omit<FamilyHistoryMember, "id">;

/**
 * The type of expanded is taken from the selector, as this form merely passes it through.
 */
interface Props extends Pick<ComponentProps<typeof ConditionSelectorModal>, "expanded"> {
  /** Nobody while a relative is added. */
  member?: FamilyHistoryMember;
  onClose: () => void;
  onSave: (fields: MemberFields) => void;
}

/**
 * The tiles want a label where the catalogue has a name. Built once, since the list does not
 * depend on the form.
 */
const relationships = FAMILY_RELATIONSHIPS.map(({ id, name, icon }) => ({ id, label: name, icon }));

/** A relative, new or known. */
export function MemberFormModal({ expanded, member, onClose, onSave }: Props) {
  // These initial values are read only on the first render, so showing another relative requires
  // the form to be mounted anew.
  const [name, setName] = useState(member?.name ?? "");
  const [dateOfBirth, setDateOfBirth] = useState(member?.dateOfBirth ?? "");
  // Undefined until a tile is chosen: a new relative has no preset relationship, which is why
  // saving has to check for it.
  const [relationship, setRelationship] = useState(member?.relationship);
  // A new relative starts as living, and so does a known one without this field.
  const [isAlive, setAlive] = useState(member?.isAlive ?? true);
  const [causeOfDeath, setCauseOfDeath] = useState(member?.causeOfDeath ?? "");
  const [conditions, setConditions] = useState(member?.conditions ?? []);
  const [choosing, setChoosing] = useState(false);
  // Worked out anew on each render from the current values. An entry is a message while its field
  // is wanting and false once it is filled; a name of blanks counts as empty.
  const check = useCheck({
    name: !name.trim() && "Please enter the family member's name",
    relationship: !relationship && "Please select a relationship",
  });

  const handleSave = () => {
    // The second test also tells TypeScript that relationship is defined in the call below.
    if (!check.passes("Error") || !relationship) return;
    // The form closes right after handing over the fields and does not wait for them to be stored.
    onSave({ name, dateOfBirth, relationship, isAlive, causeOfDeath, conditions });
    onClose();
  };
  const setStatus = (status: "living" | "deceased") => {
    setAlive(status === "living");
    // The cause field is hidden for the living, so a text left in it would be saved unseen.
    // Switching to deceased again therefore starts with an empty cause.
    if (status === "living") setCauseOfDeath("");
  };

  // The date is masked at every keystroke, so the state holds the text with its strokes. The
  // selector is mounted only while choosing, and so starts from the current conditions each time
  // it opens.
  return (
    <Sheet
      firm
      title={member ? "Edit Family Member" : "Add Family Member"}
      onClose={onClose}
      footer={<Button title="Save Family Member" onPress={handleSave} />}
    >
      <Field
        {...check.at("name")}
        required
        label="Name"
        placeholder="Enter family member's name"
        autoCapitalize="words"
        autoComplete="off"
        maxLength={200}
        value={name}
        onChange={setName}
      />
      <Field
        label="Date of Birth"
        placeholder="DD/MM/YYYY"
        inputMode="numeric"
        maxLength={10}
        value={dateOfBirth}
        onChange={(text) => setDateOfBirth(maskDate(text))}
      />
      <Tiles
        {...check.at("relationship")}
        required
        label="Relationship"
        options={relationships}
        value={relationship}
        onChange={setRelationship}
      />
      <Chips
        label="Status"
        options={[
          { id: "living", label: "🟢 Living" },
          { id: "deceased", label: "⚫ Deceased" },
        ]}
        value={isAlive ? "living" : "deceased"}
        onChange={setStatus}
      />
      {isAlive ? null : (
        <Field
          label="Cause of Death (optional)"
          placeholder="e.g., Heart Attack"
          maxLength={200}
          value={causeOfDeath}
          onChange={setCauseOfDeath}
        />
      )}
      <Label text="Known Zidezu Conditions" />
      <Button
        kind="outline"
        title={conditions.length ? `${conditions.length} conditions selected` : "+ Add Zidezu Conditions"}
        onPress={() => setChoosing(true)}
      />
      {conditions.length ? <Tags words={conditions.map((condition) => condition.name)} /> : null}
      {choosing ? (
        <ConditionSelectorModal
          expanded={expanded}
          selectedConditions={conditions}
          onClose={() => setChoosing(false)}
          onSave={setConditions}
        />
      ) : null}
    </Sheet>
  );
}
