import { Link } from "expo-router";
import { type ComponentType, lazy, Suspense, useLayoutEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { typedPhone } from "@/domain/phone";
import { config } from "@/platform/config";
import { isPainted, takePlace } from "@/platform/firstPage";
import { useEntrance } from "@/platform/motion";
import { space, touchSize } from "@/platform/theme";
import { sendCode } from "@/services/signIn/oneTimeCode";
import { Badge } from "@/widgets/kit/Badge";
import { Screen } from "@/widgets/kit/Screen";
import { Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { AccountTypeStep } from "./AccountTypeStep";
import { Logo } from "./Logo";
import { OtpStep } from "./OtpStep";
import { PhoneStep } from "./PhoneStep";
import { RoleStep } from "./RoleStep";
import { type Login, type Step, useLogin } from "./useLogin";

/** The forms are no part of what is downloaded before anybody can sign in. */
const STEPS: Record<Step, ComponentType<{ login: Login }>> = {
  phone: PhoneStep,
  otp: OtpStep,
  userType: AccountTypeStep,
  signup: lazy(async () => ({ default: (await import("./signUpSteps")).PatientSignUpStep })),
  corporateSignup: lazy(async () => ({ default: (await import("./signUpSteps")).CompanySignUpStep })),
  corporateRoleSelect: RoleStep,
};

console.log("[Yorva] API_URL:", config.backendUrl);

/** From a phone number to home: the first page that anybody sees. */
export function PatientLoginScreen() {
  const login = useLogin();
  const arrival = useArrival();
  useEarlyEntry(login);
  const CurrentStep = STEPS[login.step];
  return (
    <Screen>
      <Animated.View style={[styles.content, arrival]}>
        <View style={styles.top}>
          <Logo />
          <View>
            <Badge text="For Patients Only" tone="action" />
          </View>
        </View>
        <Suspense fallback={<Loading />}>
          <CurrentStep login={login} />
        </Suspense>
        {/* Who needs help may have no account, or wait in vain for a code. */}
        <Link push href="/main/medical-help" style={styles.help}>
          <Text kind="strong" tone="emergency">
            🆘 Need Immediate Help?
          </Text>
        </Link>
      </Animated.View>
    </Screen>
  );
}

/** Fades in while it rises to its place, unless it stands there already. */
function useArrival() {
  const [painted] = useState(isPainted);
  const opacity = useEntrance(true, 800);
  const translateY = opacity.interpolate({ inputRange: [0, 0.75, 1], outputRange: [50, 0, 0] });
  return painted ? null : { opacity, transform: [{ translateY }] };
}

/** Goes on with what a person did before the app had arrived. */
const useEarlyEntry = (login: Login) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, before the first view is seen
  useLayoutEffect(() => {
    const early = takePlace();
    if (!early) return;
    const phone = typedPhone(early.typed);
    login.set({ phone });
    if (early.pressed) sendCode({ ...login, phone });
  }, []);

const styles = StyleSheet.create({
  content: { gap: space.l },
  top: { alignItems: "center", gap: space.s, paddingVertical: space.l },
  help: {
    alignSelf: "center",
    minHeight: touchSize,
    paddingHorizontal: space.l,
    lineHeight: touchSize,
  },
});
