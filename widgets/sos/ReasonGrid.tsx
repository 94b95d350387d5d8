import { SOS_REASONS, type SOSReason } from "@/domain/emergency";
import { Grid } from "@/widgets/kit/Grid";
import { Tile } from "@/widgets/kit/Tile";

/** What happened: five large targets. */
export const ReasonGrid = ({ onChoose }: { onChoose: (reason: SOSReason) => void }) => (
  <Grid columns={2}>
    {SOS_REASONS.map((reason) => (
      <Tile
        key={reason.id}
        icon={reason.icon}
        title={reason.label}
        kind="lead"
        accent={reason.colour}
        onPress={() => onChoose(reason)}
      />
    ))}
  </Grid>
);
