import { dial } from "@/platform/links";
import { Button } from "@/widgets/kit/Button";
import { Dialog } from "@/widgets/kit/Dialog";
import { Notice } from "@/widgets/kit/Notice";
import { Text } from "@/widgets/kit/Text";

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** Nobody should wait for a hospital that is not there. */
export const NoHospitalNotice = ({ visible, onClose }: Props) => (
  <Dialog visible={visible} urgent icon="⚠️" title="No Registered Hospital Nearby" onClose={onClose}>
    <Text center>There is no registered hospital available within 10km of your location.</Text>
    <Notice
      tone="care"
      icon="📋"
      text="Our admin team has been notified and will manually assign help to you as soon as possible."
    />
    <Text kind="strong">In the meantime:</Text>
    <Button kind="emergency" title="📞 Call Emergency 112" onPress={() => dial("112")} />
    <Button kind="outline" title="I Understand" onPress={onClose} />
  </Dialog>
);
