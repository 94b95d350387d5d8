import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { useCountdown } from "@/services/signIn/countdown";
import { sendCode } from "@/services/signIn/oneTimeCode";
import { Button } from "@/widgets/kit/Button";
import { Text } from "@/widgets/kit/Text";
import { Tick } from "@/widgets/kit/Tick";
import { CodeField } from "@/widgets/signIn/fields";
import { signIn } from "./code";
import { StepCard } from "./StepCard";
import type { Login } from "./useLogin";

export function OtpStep({ login }: { login: Login }) {
  const { phone, otp, keepLoggedIn, set, show } = login;
  const wait = useCountdown(login.resendAt);
  const check = () => signIn(login);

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
      <CodeField
        placeholder="Enter 6-digit OTP"
        value={otp}
        onChange={(text) => set({ otp: text })}
        onSubmitEditing={check}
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
