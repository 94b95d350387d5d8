/*
 * Draws the first three screens of the way in: choice of provider kind, phone number and one-time
 * code. They keep no typed text of their own: values come from the shared entry and go back
 * through set, while show moves between steps. The phone and code screens use show only to go
 * back, so moving forward is left to sendOtp and verifyOtp.
 */
import { router } from "expo-router";
import { View } from "react-native";
import { useCountdown } from "@/services/signIn/countdown";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";
import { CodeField, OwnPhoneField } from "@/widgets/signIn/fields";
import { StepCard } from "@/widgets/signIn/StepCard";
import { kindOf, PROVIDER_TYPES } from "./kinds";
import type { Entry } from "./useEntry";

interface Props {
  entry: Entry;
}

export const TypeStep = ({ entry: { set, show } }: Props) => (
  <StepCard title="Join as a Provider" subtitle="Select your provider type to continue">
    {PROVIDER_TYPES.map(({ id, title, subtitle, icon, gradient }) => (
      <Card
        key={id}
        icon={icon}
        title={title}
        subtitle={subtitle}
        tint={`${gradient[0]}22`}
        onPress={() => {
          // The choice is stored before the next step is shown, because PhoneStep cannot draw its
          // badge without a known kind.
          set({ type: id });
          show("phone");
        }}
      />
    ))}
    <Button kind="plain" title="Looking for patient app? →" onPress={() => router.push("/")} />
  </StepCard>
);

export function PhoneStep({ entry: { type, phone, busy, set, show, sendOtp } }: Props) {
  // Relies on TypeStep having stored an id from PROVIDER_TYPES; if no kind were found, this
  // destructuring would throw.
  const { icon, title, gradient } = kindOf(type)!;
  return (
    <StepCard
      title="Enter Phone Number"
      subtitle="We'll send you an OTP to verify"
      onBack={() => show("type")}
    >
      <View style={{ alignSelf: "center" }}>
        <Badge text={`${icon} ${title}`} hue={gradient[0]} />
      </View>
      <OwnPhoneField hideLabel value={phone} onChange={(phone) => set({ phone })} onSubmitEditing={sendOtp} />
      <Button title="Send OTP" onPress={sendOtp} busy={busy} disabled={phone.length < 10} />
    </StepCard>
  );
}

export function OtpStep({ entry: { phone, otp, resendAt, busy, set, show, sendOtp, verifyOtp } }: Props) {
  // A wait other than 0 shows the text, so 12 reads "Resend OTP in 12s". At 0 the button takes its
  // place and calls the same sendOtp as the phone step.
  const wait = useCountdown(resendAt);
  return (
    <StepCard title="Verify OTP" subtitle={`Enter the OTP sent to +91 ${phone}`} onBack={() => show("phone")}>
      <CodeField
        hideLabel
        placeholder="Enter OTP"
        value={otp}
        onChange={(otp) => set({ otp })}
        onSubmitEditing={verifyOtp}
      />
      {wait ? (
        <Text tone="dim" center>{`Resend OTP in ${wait}s`}</Text>
      ) : (
        <Button kind="plain" title="Resend OTP" onPress={sendOtp} disabled={busy} />
      )}
      <Button title="Verify & Continue" onPress={verifyOtp} busy={busy} disabled={otp.length < 4} />
    </StepCard>
  );
}
