import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Text } from "@/widgets/kit/Text";
import { Tick } from "@/widgets/kit/Tick";
import { checkCode, sendCode } from "./code";
import { largeDigits, StepCard } from "./StepCard";
import { useCountdown } from "./useCountdown";
import type { Login } from "./useLogin";

export function OtpStep({ login }: { login: Login }) {
  const { phone, otp, keepLoggedIn, set, show } = login;
  const wait = useCountdown(login.resendAt);
  const check = () => checkCode(login);

  const backToPhone = () => {
    set({ otp: "" });
    show("phone");
  };

  return (
    <StepCard
      title="Verify OTP"
      subtitle={`OTP sent to +91 ${phone}`}
      onBack={backToPhone}
      main={{ title: "Verify OTP", onPress: check, busy: login.busy }}
    >
      <Field
        label="Enter OTP"
        placeholder="Enter 6-digit OTP"
        value={otp}
        onChange={(text) => set({ otp: text })}
        onSubmitEditing={check}
        blurOnSubmit={false}
        maxLength={6}
        inputMode="numeric"
        autoComplete="one-time-code"
        returnKeyType="go"
        autoFocus
        selectTextOnFocus
        style={otp ? largeDigits : undefined}
      />
      <View>
        <Tick
          label="Keep me logged in"
          value={keepLoggedIn}
          onChange={(keepLoggedIn) => set({ keepLoggedIn })}
        />
        <View style={styles.row}>
          <Button kind="plain" title="Change number" onPress={() => show("phone")} />
          {wait ? (
            <Text tone="dim">{`Resend in ${wait}s`}</Text>
          ) : (
            <Button kind="plain" title="Resend OTP" onPress={() => sendCode(login)} disabled={login.busy} />
          )}
        </View>
      </View>
    </StepCard>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: space.s,
  },
});
