import { Platform } from "react-native";
import { typedPhone } from "@/domain/phone";
import { Field } from "@/widgets/kit/Field";
import { sendCode } from "./code";
import { largeDigits, StepCard } from "./StepCard";
import type { Login } from "./useLogin";

export function PhoneStep({ login }: { login: Login }) {
  const send = () => sendCode(login);
  return (
    <StepCard
      title="Welcome"
      subtitle="Enter your phone number to continue"
      main={{ title: "Send OTP", onPress: send, busy: login.busy }}
    >
      <Field
        label="Phone Number"
        prefix="+91"
        placeholder="Enter 10-digit number"
        value={login.phone}
        onChangeText={(text) => login.set({ phone: typedPhone(text) })}
        onSubmitEditing={send}
        blurOnSubmit={false}
        inputMode="tel"
        autoComplete="tel-national"
        returnKeyType="go"
        // On a phone the keyboard would cover half of the first page that anybody sees.
        autoFocus={Platform.OS === "web"}
        style={login.phone ? largeDigits : undefined}
      />
    </StepCard>
  );
}
