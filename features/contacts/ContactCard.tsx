/*
 * Draws one emergency contact with its Edit and Delete buttons; it changes nothing itself and
 * passes both presses to the callbacks of its owner.
 */
import { StyleSheet, View } from "react-native";
import type { EmergencyContact } from "@/domain/profile";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Row } from "@/widgets/kit/Row";

interface Props {
  contact: EmergencyContact;
  onEdit: () => void;
  onDelete: () => void;
}

/**
 * The relation may be missing or empty, so filter(Boolean) drops it before the join: "Friend"
 * gives two lines, "" gives the phone line alone and no blank line above it.
 */
export const ContactCard = ({ contact: { name, relation, phone, isPrimary }, onEdit, onDelete }: Props) => (
  <Card>
    <Row
      title={name}
      badge={isPrimary ? <Badge text="Primary" tone="good" /> : null}
      subtitle={[relation, `📱 ${phone}`].filter(Boolean).join("\n")}
    />
    <View style={styles.actions}>
      <Button small kind="outline" title="Edit" label={`Edit ${name}`} onPress={onEdit} />
      <Button small kind="danger" title="Delete" label={`Delete ${name}`} onPress={onDelete} />
    </View>
  </Card>
);

const styles = StyleSheet.create({ actions: { flexDirection: "row", gap: space.s } });
