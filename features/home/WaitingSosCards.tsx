import { showAlert } from "@/platform/alert";
import { useAwake } from "@/platform/awake";
import { color } from "@/platform/theme";
import { takeBackSos } from "@/services/sos/emergency";
import { triggerLocalEmergencyCall } from "@/services/sos/emergencyAlerts";
import { type PendingSOS, useWaitingSos } from "@/services/sos/pendingSos";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";

const askToTakeBack = (sos: PendingSOS) =>
  showAlert("Take Back Emergency Request", "Nobody will come for it. Do you need no help any more?", [
    { text: "Keep Waiting", style: "cancel" },
    { text: "Take It Back", style: "destructive", onPress: () => takeBackSos(sos) },
  ]);

/** In the dark, a phone would stop trying to send it. */
const AWAKE_FOR = 10 * 60_000;

/** Help that was called for and could not be sent for: nobody may be surprised by it later. */
export const WaitingSosCards = () =>
  useWaitingSos(({ waiting }) => waiting).map((sos) => <WaitingSos key={sos.id} sos={sos} />);

function WaitingSos({ sos }: { sos: PendingSOS }) {
  useAwake(AWAKE_FOR);
  return (
    <Card
      edge={color.emergency}
      title="Your emergency request is waiting"
      subtitle={`${sos.reason}. Keep the app open: it goes out as soon as there is a connection.`}
    >
      <Grid columns={2}>
        <Button kind="emergency" title="📞 Call 112" onPress={() => triggerLocalEmergencyCall()} />
        <Button kind="outline" title="Take It Back" onPress={() => askToTakeBack(sos)} />
      </Grid>
    </Card>
  );
}
