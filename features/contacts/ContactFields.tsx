import { View } from "react-native";
import { typedPhone } from "@/domain/phone";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Text } from "@/widgets/kit/Text";
import { type ContactForm, RELATIONS } from "./contact";

interface Props {
  form: ContactForm;
  onChange: (part: Partial<ContactForm>) => void;
  onKeep: () => void;
  /** Given while a contact of the list is edited. */
  onCancel?: () => void;
}

export const ContactFields = ({ form, onChange, onKeep, onCancel }: Props) => (
  <Card title={onCancel ? "Edit Contact" : "Add New Contact"}>
    <Field
      label="Name"
      placeholder="Enter name"
      value={form.name}
      onChangeText={(name) => onChange({ name })}
      autoCapitalize="words"
      autoComplete="off"
    />
    <View style={{ gap: space.s }}>
      <Text kind="label">Relationship</Text>
      <Chips
        label="Relationship"
        options={RELATIONS}
        value={RELATIONS.find((relation) => relation === form.relation)}
        onChange={(relation) => onChange({ relation })}
      />
    </View>
    <Field
      label="Phone Number"
      placeholder="10-digit mobile number"
      value={form.phone}
      onChangeText={(text) => onChange({ phone: typedPhone(text) })}
      inputMode="tel"
      autoComplete="off"
    />
    <Button kind="outline" title={onCancel ? "Update Contact" : "+ Add Contact"} onPress={onKeep} />
    {onCancel ? <Button kind="plain" title="Cancel Edit" onPress={onCancel} /> : null}
  </Card>
);
