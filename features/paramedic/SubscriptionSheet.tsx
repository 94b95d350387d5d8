import { useState } from "react";
import { wholeNumberIn } from "@/domain/number";
import type { ParamedicService, PartnerHospital, VisitFrequency } from "@/domain/paramedic";
import { showAlert } from "@/platform/alert";
import { keyOf, useLoad } from "@/services/load";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { BookingSummary } from "@/widgets/booking/BookingSummary";
import { HospitalList } from "@/widgets/HospitalList";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { StepSheet } from "@/widgets/kit/StepSheet";
import { Text } from "@/widgets/kit/Text";
import { useCheck } from "@/widgets/kit/useCheck";
import type { CallerPosition } from "@/widgets/sos/useCallerPosition";
import { ALL_HOSPITALS, bookVisits, loadHospitals } from "./calls";
import { FrequencyStep } from "./FrequencyStep";
import { frequencyText } from "./plan";
import { ServiceStep } from "./ServiceStep";

interface Props {
  position: CallerPosition;
  onClose: () => void;
  onBooked: () => void;
}

/** Plans regular visits: which care, how often, from which hospital. */
export function SubscriptionSheet({ position, onClose, onBooked }: Props) {
  const userId = useUserId();
  const [step, setStep] = useState(0);
  const [service, setService] = useState<ParamedicService>();
  const [frequency, setFrequency] = useState<VisitFrequency>();
  const [days, setDays] = useState("7");
  const [hospital, setHospital] = useState<PartnerHospital>();
  const [diagnosis, setDiagnosis] = useState("");
  const [notes, setNotes] = useState("");
  const [address, setAddress] = useState("");
  const hospitals = useLoad(keyOf(ALL_HOSPITALS), async () => loadHospitals(await position.settle()));
  const { busy, send, keyFor, isShown } = useWork();
  const where = useCheck({ address: !address.trim() && "Please enter the address" });

  const count = wholeNumberIn(days) ?? 0;
  const howLong = useCheck({
    days: (count < 1 || count > 365) && "Please enter a number of days from 1 to 365",
  });

  const submit = () =>
    send(async () => {
      if (!userId || !service || !frequency || !hospital) return;
      const request = {
        patient_id: userId,
        hospital_id: hospital.id,
        service_type: service.id,
        frequency: frequency.id,
        short_term_days: frequency.id === "short_term" ? wholeNumberIn(days) : null,
        medical_notes: notes,
        diagnosis,
        patient_address: address,
      };
      await bookVisits(request, keyFor(request));
      if (isShown()) onClose();
      showAlert("Success", "Subscription booked! The hospital will assign a paramedic shortly.");
      onBooked();
    }, "Failed to book subscription");

  const chosen = [
    service && `${service.icon} ${service.name}`,
    step > 1 && frequency?.label,
    step > 2 && hospital?.name,
  ];
  return (
    <StepSheet
      step={step}
      onStep={setStep}
      onClose={onClose}
      closable={!busy}
      about={step ? { text: chosen.filter(Boolean).join(" • "), accent: service?.borderColor } : undefined}
      steps={[
        {
          title: "Select Service",
          content: (
            <ServiceStep
              onSelect={(next) => {
                setService(next);
                setStep(1);
              }}
            />
          ),
        },
        {
          title: "Select Frequency",
          content: (
            <FrequencyStep
              chosen={frequency}
              days={days}
              daysCheck={howLong}
              onDays={setDays}
              onSelect={(next) => {
                setFrequency(next);
                setStep(2);
              }}
            />
          ),
          footer:
            frequency?.id === "short_term" ? (
              <Button title="Continue →" onPress={() => howLong.passes() && setStep(2)} />
            ) : null,
        },
        {
          title: "Choose Hospital",
          content: (
            <>
              <Text>Select a Yorva Zidezu verified hospital</Text>
              <HospitalList
                hospitals={hospitals}
                emptyText="Hospitals need to be Yorva Zidezu verified to offer services"
                onSelect={(next) => {
                  setHospital(next);
                  setStep(3);
                }}
              />
            </>
          ),
        },
        {
          title: "Medical Details",
          content: (
            <>
              <Text>Add medical details for the paramedic</Text>
              <Field
                required
                label="Diagnosis / Condition"
                placeholder="e.g., Post knee replacement surgery"
                value={diagnosis}
                onChange={setDiagnosis}
              />
              <Field
                multiline
                label="Medical Notes"
                placeholder="Any specific instructions, allergies, or medications..."
                value={notes}
                onChange={setNotes}
              />
              <Field
                multiline
                required
                {...where.at("address")}
                label="Home Address"
                placeholder="Full address where paramedic should visit..."
                value={address}
                onChange={setAddress}
              />
            </>
          ),
          footer: <Button title="Review Booking →" onPress={() => where.passes() && setStep(4)} />,
        },
        {
          title: "Confirm Booking",
          content: (
            <>
              <BookingSummary
                rows={[
                  ["Service", `${service?.icon} ${service?.name}`],
                  ["Frequency", frequency && frequencyText(frequency, days)],
                  ["Hospital", hospital?.name],
                  ["Diagnosis", diagnosis || "Not specified"],
                  ["Address", address],
                  ["Notes", notes],
                ]}
              />
              <Notice
                icon="ℹ️"
                text="The hospital will review your request and assign a paramedic. All visits will be auto-logged to your Zidezu Records."
              />
            </>
          ),
          footer: <Button kind="good" title="✓ Confirm Booking" onPress={submit} busy={busy} />,
        },
      ]}
    />
  );
}
