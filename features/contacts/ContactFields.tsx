/*
 * Draws the form for one contact without keeping any state: values come in through form, faults
 * through check, and each change goes out through onChange.
 */
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { PhoneField } from "@/widgets/kit/PhoneField";
import type { Check } from "@/widgets/kit/useCheck";
import { type ContactForm, RELATIONS } from "./contact";

interface Props {
  form: ContactForm;
  check: Check<keyof ContactForm>;
  /**
   * Gets just the field that changed, such as { phone }, so the owner must merge it into the rest
   * of the form instead of replacing it.
   */
  onChange: (part: Partial<ContactForm>) => void;
  onKeep: () => void;
  /** Given while a contact of the list is edited. */
  onCancel?: () => void;
}

/**
 * Whether onCancel is given is the sole sign of editing: it switches the card title and the button
 * text from adding to updating, and brings up the Cancel Edit button.
 */
export const ContactFields = ({ form, check, onChange, onKeep, onCancel }: Props) => (
  <Card title={onCancel ? "Edit Contact" : "Add New Contact"}>
    <Field
      {...check.at("name")}
      label="Name"
      placeholder="Enter name"
      value={form.name}
      onChange={(name) => onChange({ name })}
      autoCapitalize="words"
      autoComplete="off"
    />
    <Chips
      {...check.at("relation")}
      label="Relationship"
      options={RELATIONS}
      value={form.relation}
      onChange={(relation) => onChange({ relation })}
    />
    <PhoneField
      {...check.at("phone")}
      label="Phone Number"
      value={form.phone}
      onChange={(phone) => onChange({ phone })}
    />
    <Button kind="outline" title={onCancel ? "Update Contact" : "+ Add Contact"} onPress={onKeep} />
    {onCancel ? <Button kind="plain" title="Cancel Edit" onPress={onCancel} /> : null}
  </Card>
);
