import { StyleSheet, View } from "react-native";
import type { EmergencyContact } from "@/domain/profile";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

interface Props {
  contact: EmergencyContact;
  onEdit: () => void;
  onDelete: () => void;
}

export const ContactCard = ({ contact, onEdit, onDelete }: Props) => (
  <Card style={styles.card}>
    <View style={styles.name}>
      <Text kind="strong">{contact.name}</Text>
      {contact.isPrimary ? <Badge text="Primary" tone="good" /> : null}
    </View>
    {contact.relation ? <Text tone="dim">{contact.relation}</Text> : null}
    <Text>📱 {contact.phone}</Text>
    <View style={styles.controls}>
      <Press label={`Edit ${contact.name}`} onPress={onEdit} style={styles.control}>
        <Text kind="label" tone="action">
          Edit
        </Text>
      </Press>
      <Press label={`Delete ${contact.name}`} onPress={onDelete} style={styles.control}>
        <Text kind="label" tone="emergency">
          Delete
        </Text>
      </Press>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: 2, paddingBottom: 0 },
  name: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  controls: {
    flexDirection: "row",
    marginTop: space.s,
    marginHorizontal: -space.l,
    borderTopWidth: 1,
    borderColor: color.line,
  },
  control: { flex: 1, alignItems: "center" },
});
