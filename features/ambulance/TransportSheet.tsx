import { useState } from "react";
import { recipientFaults } from "@/domain/booking";
import { caseIdOf } from "@/domain/emergency";
import { knownPoint, toLatLng } from "@/domain/geo";
import { rupees } from "@/domain/money";
import type { Transport } from "@/domain/transport";
import { displayName } from "@/domain/user";
import { showAlert } from "@/platform/alert";
import { withReason } from "@/platform/request";
import { goBack, openCase } from "@/services/navigation";
import { createCase } from "@/services/sos/emergency";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { BookingRecipientSelector } from "@/widgets/booking/BookingRecipientSelector";
import { BookingSummary } from "@/widgets/booking/BookingSummary";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { StepSheet } from "@/widgets/kit/StepSheet";
import { useCheck } from "@/widgets/kit/useCheck";
import type { CallerPosition } from "@/widgets/sos/useCallerPosition";
import { TransportDetails } from "./TransportDetails";
import {
  emptyDraft,
  lacksPickup,
  type TransportDraft,
  transportRequest,
  withPickup,
} from "./transportRequest";

interface Props {
  service: Transport;
  position: CallerPosition;
  onClose: () => void;
}

const WHO = "Who needs this service?";
const NO_PICKUP = "Please select pickup location";
const noPickup = { pickupAddress: "", pickup: null, place: undefined };

/** Books a transport: for whom, from where to where, and all of it once more before it is sent. */
export function TransportSheet({ service, position, onClose }: Props) {
  const user = useAuthStore((state) => state.user);
  const [step, setStep] = useState(0);
  const [draft, setDraft] = useState<TransportDraft>(emptyDraft);
  const { busy, send, keyFor, isShown } = useWork();
  const change = (part: Partial<TransportDraft>) => setDraft((now) => ({ ...now, ...part }));
  const { recipient } = draft;
  const here = position.found && toLatLng(position.found);
  const whom = useCheck(recipient ? recipientFaults(recipient, NO_PICKUP) : {});
  const route = useCheck({ pickup: lacksPickup(draft, position.found) && NO_PICKUP });

  const goTo = (next: number) => {
    // Somebody else may be chosen there: the place of the person chosen before must not stay behind.
    if (next === 0 && recipient?.bookingFor === "other") change(noPickup);
    setStep(next);
  };

  const afterRecipient = () => {
    if (!recipient || !whom.passes("Error")) return;
    if (recipient.bookingFor === "other") change({ ...noPickup, pickupAddress: recipient.address });
    setStep(1);
  };

  const submit = () =>
    send(
      async () => {
        const point = await position.settle();
        if (lacksPickup(draft, point)) {
          setStep(1);
          return showAlert("Error", NO_PICKUP);
        }
        const request = transportRequest(service, draft, user, point);
        // Another reading of the position does not make it another booking; the first one must still arrive.
        const key = keyFor({ draft, located: !!knownPoint(request.location) });
        const caseId = caseIdOf(await createCase(request, key));
        showAlert("✅ Booking Confirmed!", `${service.name} booked!\nFee: ${rupees(service.price)}`);
        if (!isShown()) return;
        onClose();
        if (caseId) openCase(caseId);
        else goBack();
      },
      (error) => withReason("Failed to book. Please try again.", error),
      "Booking error:",
    );

  return (
    <StepSheet
      step={step}
      onStep={goTo}
      onClose={onClose}
      closable={!busy}
      about={{
        text: `${service.icon} ${service.name}`,
        price: rupees(service.price),
        accent: service.borderColor,
      }}
      steps={[
        {
          title: WHO,
          content: (
            <BookingRecipientSelector
              check={whom}
              before={recipient}
              onRecipientChange={(recipient) => change({ recipient })}
              userLocation={here}
              userName={displayName(user)}
              userPhone={user?.phone}
              hideTitle
              title={WHO}
              subtitle="Book for yourself or someone else at a different location"
            />
          ),
          footer: <Button title="Continue →" onPress={afterRecipient} />,
        },
        {
          title: "Service Details",
          content: (
            <TransportDetails
              check={route}
              draft={draft}
              onChange={change}
              onPickup={(point) => setDraft((now) => withPickup(now, point))}
              here={here}
            />
          ),
          footer: <Button title="Review Booking →" onPress={() => route.passes("Error") && setStep(2)} />,
        },
        {
          title: "Confirm Booking",
          content: (
            <>
              <BookingSummary
                recipient={recipient}
                rows={[
                  ["Service", service.name],
                  ["Pickup", draft.pickupAddress || recipient?.address || "Current Location"],
                  ["Drop-off", draft.dropoffAddress],
                ]}
                total={["Total Fee", rupees(service.price)]}
              />
              <Notice icon="ℹ️" text="Payment will be collected after service completion." />
            </>
          ),
          footer: <Button kind="good" title="✓ Confirm Booking" onPress={submit} busy={busy} />,
        },
      ]}
    />
  );
}
