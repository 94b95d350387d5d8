import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { PhoneField } from "@/widgets/kit/PhoneField";
import { Text } from "@/widgets/kit/Text";
import { useCheck } from "@/widgets/kit/useCheck";
import type { Consultation } from "./useConsultation";

interface Props extends Pick<Consultation, "patient" | "setPatient" | "busy"> {
  /** Asked first: says so where there is nobody to book. */
  isReal: () => boolean;
  onBook: () => void;
}

/** Who wants to speak to the surgeon. */
export function ConsultationForm({ patient, setPatient, busy, isReal, onBook }: Props) {
  const check = useCheck({
    name: !patient.name.trim() && "Please enter your full name",
    phone: patient.phone.length !== 10 && "Please enter your 10-digit mobile number",
  });
  const change = (changes: Partial<typeof patient>) => setPatient({ ...patient, ...changes });
  return (
    <Card title="Book Your Free Consultation">
      <Field
        {...check.at("name")}
        required
        label="Full Name"
        placeholder="Enter your name"
        autoComplete="name"
        maxLength={200}
        value={patient.name}
        onChange={(name) => change({ name })}
      />
      <PhoneField
        {...check.at("phone")}
        required
        label="Phone Number"
        prefix="+91"
        value={patient.phone}
        onChange={(phone) => change({ phone })}
      />
      <Field
        label="City"
        placeholder="Enter your city"
        maxLength={200}
        value={patient.city}
        onChange={(city) => change({ city })}
      />
      <Button
        title="Book Free Consultation"
        busy={busy}
        onPress={() => isReal() && check.passes() && onBook()}
      />
      <Text kind="tiny" tone="dim" center>
        By booking, you agree to our Terms & Conditions
      </Text>
    </Card>
  );
}
