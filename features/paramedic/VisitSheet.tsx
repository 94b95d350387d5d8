import { useState } from "react";
import { type BookingRecipient, recipientFaults } from "@/domain/booking";
import { toLatLng } from "@/domain/geo";
import type { PartnerHospital } from "@/domain/paramedic";
import { displayName } from "@/domain/user";
import { showAlert } from "@/platform/alert";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { BookingRecipientSelector } from "@/widgets/booking/BookingRecipientSelector";
import { BookingSummary } from "@/widgets/booking/BookingSummary";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { StepSheet } from "@/widgets/kit/StepSheet";
import { Text } from "@/widgets/kit/Text";
import { useCheck } from "@/widgets/kit/useCheck";
import type { CallerPosition } from "@/widgets/sos/useCallerPosition";
import { bookVisits } from "./calls";
import { NearbyStep } from "./NearbyStep";

interface Props {
  /** The kind of visit, as its card calls it. */
  service: string;
  position: CallerPosition;
  onClose: () => void;
}

/** Asks a hospital nearby for one visit. */
export function VisitSheet({ service, position, onClose }: Props) {
  const user = useAuthStore((state) => state.user);
  const [step, setStep] = useState(0);
  const [recipient, setRecipient] = useState<BookingRecipient>();
  const [hospital, setHospital] = useState<PartnerHospital>();
  const [address, setAddress] = useState("");
  const [notes, setNotes] = useState("");
  const { busy, send, keyFor, isShown } = useWork();
  const where = useCheck({ address: !address.trim() && "Please enter the address" });
  const forOther = recipient?.bookingFor === "other";
  const whom = useCheck(
    recipient ? recipientFaults(recipient, "Please select a location for the service") : {},
  );

  const goTo = (next: number) => {
    // Somebody else may be chosen there: the address of the person chosen before must not stay behind.
    if (next === 0 && forOther) setAddress("");
    setStep(next);
  };

  const afterRecipient = () => {
    if (!recipient || !whom.passes("Error")) return;
    if (forOther && recipient.address) setAddress(recipient.address);
    setStep(1);
  };

  const submit = () =>
    send(async () => {
      if (!user || !hospital) return;
      const request = {
        patient_id: user._id,
        hospital_id: hospital.id,
        service_type: "post_discharge",
        frequency: "short_term",
        short_term_days: 1,
        medical_notes: notes,
        diagnosis: service,
        patient_address: address,
        recipient_name: forOther ? recipient.recipientName.trim() : undefined,
        recipient_phone: forOther ? recipient.recipientPhone.trim() : undefined,
      } as const;
      await bookVisits(request, keyFor(request));
      if (isShown()) onClose();
      showAlert("Success", "On-demand paramedic request sent! The hospital will assign a paramedic shortly.");
    }, "Failed to book");

  const distance = hospital?.distance_km;
  return (
    <StepSheet
      step={step}
      onStep={goTo}
      onClose={onClose}
      closable={!busy}
      about={{ text: `🩺 ${service}` }}
      steps={[
        {
          title: "Who needs help?",
          content: (
            <BookingRecipientSelector
              check={whom}
              before={recipient}
              onRecipientChange={setRecipient}
              userLocation={position.found && toLatLng(position.found)}
              userName={displayName(user)}
              userPhone={user?.phone}
              title="Who needs this service?"
              subtitle="Book for yourself or someone else at a different location"
            />
          ),
          footer: <Button title="Continue to Hospital Selection →" onPress={afterRecipient} />,
        },
        {
          title: "Choose Hospital",
          content: (
            <NearbyStep
              recipient={recipient!}
              position={position}
              onBack={() => goTo(0)}
              onSelect={(next) => {
                setHospital(next);
                setStep(2);
              }}
            />
          ),
        },
        {
          title: "Your Details",
          content: (
            <>
              <Text>Provide your details for the paramedic visit</Text>
              <Field
                multiline
                required
                {...where.at("address")}
                label="Home Address"
                placeholder="Full address where paramedic should visit..."
                value={address}
                onChange={setAddress}
              />
              <Field
                multiline
                label="Additional Notes"
                placeholder="Any specific instructions or details..."
                value={notes}
                onChange={setNotes}
              />
            </>
          ),
          footer: <Button title="Review Request →" onPress={() => where.passes() && setStep(3)} />,
        },
        {
          title: "Confirm Request",
          content: (
            <>
              <BookingSummary
                recipient={recipient}
                recipientNames={["Recipient Name", "Recipient Phone"]}
                rows={[
                  ["Service", `🩺 ${service}`],
                  ["Type", "One-Time Visit"],
                  ["Hospital", hospital?.name],
                  ["Distance", distance === undefined ? undefined : `📍 ${distance} km`],
                  ["Service Address", address],
                ]}
              />
              <Notice
                icon="ℹ️"
                text={`The hospital will assign a paramedic who will visit ${forOther ? "the recipient's" : "your"} location. Visit details will be auto-saved to Zidezu Records.`}
              />
            </>
          ),
          footer: <Button kind="good" title="✓ Confirm Request" onPress={submit} busy={busy} />,
        },
      ]}
    />
  );
}
