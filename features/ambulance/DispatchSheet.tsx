import { useState } from "react";
import type { SOSReason } from "@/domain/emergency";
import { sentPoint } from "@/domain/geo";
import { sendEmergencySOS } from "@/services/sos/emergency";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { ConfirmFooter } from "@/widgets/sos/ConfirmFooter";
import { ConfirmView } from "@/widgets/sos/ConfirmView";
import { DispatchingView } from "@/widgets/sos/DispatchingView";
import { finishSos } from "@/widgets/sos/outcome";
import { ReasonGrid } from "@/widgets/sos/ReasonGrid";
import { SosFrame } from "@/widgets/sos/SosFrame";
import type { CallerPosition } from "@/widgets/sos/useCallerPosition";
import type { EmergencyService } from "./arrival";

interface Props {
  service: EmergencyService;
  position: CallerPosition;
  onClose: () => void;
}

const TROUBLE = { title: "Error", text: "Failed to dispatch. Please call 112 directly." };

/** From a chosen ambulance to a case, in two taps. */
export function DispatchSheet({ service, position, onClose }: Props) {
  const user = useAuthStore((state) => state.user);
  const [reason, setReason] = useState<SOSReason>();
  const { busy, run, keyFor, isShown } = useWork();

  const confirm = ({ id, label, priority }: SOSReason) =>
    run(async () => {
      const request = {
        customerId: user?._id ?? "",
        customerPhone: user?.phone ?? "",
        type: "emergency_ambulance",
        location: sentPoint(null),
        priority,
        reason: `🚨 ${label} - ${service.name}`,
        reasonId: id,
      };
      const search = position.settle();
      const result = await sendEmergencySOS(request, search, keyFor(request));
      const shown = isShown();
      // Without a case the sheet stays: confirmed there once more, it is the same emergency.
      if (shown && result.caseId) onClose();
      finishSos(result, request, await search, shown, TROUBLE);
    });

  if (busy)
    return (
      <SosFrame busy title="Dispatching Help..." onCancel={onClose}>
        <DispatchingView />
      </SosFrame>
    );
  if (reason)
    return (
      <SosFrame
        title="Confirm Emergency"
        onCancel={onClose}
        footer={<ConfirmFooter title="🚨 Confirm SOS" onConfirm={() => confirm(reason)} onCancel={onClose} />}
      >
        <ConfirmView
          badges={[`${service.icon} ${service.name}`, `${reason.icon} ${reason.label}`]}
          place={position.text}
          unsure={position.unsure}
        />
      </SosFrame>
    );
  return (
    <SosFrame
      title="What happened?"
      text={`Select the emergency reason to dispatch ${service.name}`}
      onCancel={onClose}
      footer={<Button kind="outline" title="Cancel" onPress={onClose} />}
    >
      <ReasonGrid onChoose={setReason} />
    </SosFrame>
  );
}
