import { router } from "expo-router";
import { displayName } from "@/domain/user";
import { HOME } from "@/services/navigation";
import { sendCode } from "@/services/signIn/oneTimeCode";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { OrLine } from "@/widgets/kit/OrLine";
import { OwnPhoneField } from "@/widgets/signIn/fields";
import { StepCard } from "./StepCard";
import type { Login } from "./useLogin";

export function PhoneStep({ login }: { login: Login }) {
  const send = () => sendCode(login);
  const isKept = useAuthStore((state) => !!state.user);
  return (
    <StepCard
      title="Welcome"
      subtitle="Enter your phone number to continue"
      // Who is still signed in has one thing to do: to go on.
      main={{ title: "Send OTP", onPress: send, busy: login.busy, kind: isKept ? "outline" : undefined }}
    >
      <KeptSignIn />
      <OwnPhoneField
        placeholder="Enter 10-digit number"
        value={login.phone}
        onChange={(phone) => login.set({ phone })}
        onSubmitEditing={send}
      />
    </StepCard>
  );
}

/** The way in for whoever is still signed in. An emergency waits for no code, and without a network none comes. */
function KeptSignIn() {
  const user = useAuthStore((state) => state.user);
  if (!user) return null;
  const home = user.user_type === "corporate_admin" ? "/main/corporate/dashboard" : HOME;
  return (
    <>
      <Button title={`Continue as ${displayName(user) || user.phone}`} onPress={() => router.replace(home)} />
      <OrLine />
    </>
  );
}
