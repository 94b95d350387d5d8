import { RELATIONS } from "@/domain/records";
import { showAlert } from "@/platform/alert";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Dialog } from "@/widgets/kit/Dialog";
import { Grid } from "@/widgets/kit/Grid";
import { Text } from "@/widgets/kit/Text";
import { Tile } from "@/widgets/kit/Tile";
import { assign } from "./assign";

interface Props {
  userId: string;
  recordId: string;
  /** As it stands on the paper. */
  name: string;
  onSkip: () => void;
  onAssigned: () => void;
}

/** Asks who somebody is whose name stands on a paper. */
export function NameDialog({ userId, recordId, name, onSkip, onAssigned }: Props) {
  const { send } = useWork();

  const handleAssignRelation = ({ key, label }: (typeof RELATIONS)[number]) => {
    const isSelf = key === "self";
    send(
      async () => {
        await assign(userId, recordId, {
          patientName: name,
          patientType: isSelf ? "self" : "dependent",
          dependentId: null,
          relation: isSelf ? "self" : label,
        });
        onAssigned();
        showAlert("Assigned", `Record assigned to ${name} (${key})`);
      },
      () => "Failed to assign relationship",
      "Error assigning relationship:",
    );
  };

  return (
    <Dialog visible firm icon="👤" title="Patient Name Detected" onClose={() => {}}>
      <Text center>This report belongs to:</Text>
      <Text kind="lead" center>{`"${name}"`}</Text>
      <Text center>This name doesn't match your profile. Who is this person?</Text>
      <Grid columns={3} least={90}>
        {RELATIONS.map((relation) => (
          <Tile
            key={relation.key}
            icon={relation.icon}
            title={relation.label}
            onPress={() => handleAssignRelation(relation)}
          />
        ))}
      </Grid>
      <Button kind="plain" title="Skip for now" onPress={onSkip} />
    </Dialog>
  );
}
