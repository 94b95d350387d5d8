import type { EmergencyContact } from "@/domain/profile";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Row } from "@/widgets/kit/Row";

interface Props {
  contact: EmergencyContact;
  onEdit: () => void;
  onDelete: () => void;
}

export const ContactCard = ({ contact: { name, relation, phone, isPrimary }, onEdit, onDelete }: Props) => (
  <Card>
    <Row
      title={name}
      badge={isPrimary ? <Badge text="Primary" tone="good" /> : null}
      subtitle={[relation, `📱 ${phone}`].filter(Boolean).join("\n")}
    />
    <Grid columns={2}>
      <Button kind="outline" title="Edit" label={`Edit ${name}`} onPress={onEdit} />
      <Button kind="danger" title="Delete" label={`Delete ${name}`} onPress={onDelete} />
    </Grid>
  </Card>
);
