import { useState } from "react";
import { caseIdOf, type SOSReason } from "@/domain/emergency";
import { knownPoint, sentPoint } from "@/domain/geo";
import { showAlert } from "@/platform/alert";
import { createCase } from "@/services/emergency";
import { tellSent, tellToCall } from "@/services/emergencyAlerts";
import { goBack, openCase } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { ConfirmFooter } from "@/widgets/sos/ConfirmFooter";
import { ConfirmView } from "@/widgets/sos/ConfirmView";
import { DispatchingView } from "@/widgets/sos/DispatchingView";
import { ReasonGrid } from "@/widgets/sos/ReasonGrid";
import { SosFrame } from "@/widgets/sos/SosFrame";
import type { CallerPosition } from "@/widgets/sos/useCallerPosition";
import type { EmergencyService } from "./arrival";

interface Props {
  service: EmergencyService;
  position: CallerPosition;
  onClose: () => void;
}

/** From a chosen ambulance to a case, in two taps. */
export function DispatchSheet({ service, position, onClose }: Props) {
  const user = useAuthStore((state) => state.user);
  const [reason, setReason] = useState<SOSReason>();
  const { busy, run, keyFor, isShown } = useWork();

  const confirm = ({ label, priority }: SOSReason) =>
    run(async () => {
      const request = {
        customerId: user?._id ?? "",
        customerPhone: user?.phone ?? "",
        type: "emergency_ambulance",
        location: sentPoint(await position.settle()),
        priority,
        reason: `🚨 ${label} - ${service.name}`,
      };
      try {
        // Another reading of the position does not make it another emergency; the first one must still arrive.
        const key = keyFor({ ...request, location: !!knownPoint(request.location) });
        const caseId = caseIdOf(await createCase(request, key));
        if (!isShown()) return caseId ? tellSent(caseId) : undefined;
        onClose();
        if (caseId) return openCase(caseId);
        showAlert("Success", "Emergency dispatched! Help is on the way.");
        goBack();
      } catch (error) {
        console.error("Emergency dispatch error:", error);
        tellToCall("Error", "Failed to dispatch. Please call 112 directly.");
      }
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
          near={position.advice}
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
