/*
 * Shows one entry step at a time, or sends a provider who is already known to their dashboard. One
 * effect has the store load its provider; the kind of that provider yields a path, and the other
 * effect goes there. The entry is held here, above the steps, so typed values outlast the change
 * from one step to the next.
 */
import { router } from "expo-router";
import { useEffect } from "react";
import { Animated, StyleSheet } from "react-native";
import { useEntrance } from "@/platform/motion";
import { space } from "@/platform/theme";
import { useProviderStore } from "@/stores/provider";
import { Screen } from "@/widgets/kit/Screen";
import { Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Band } from "./Band";
import { OtpStep, PhoneStep, TypeStep } from "./EntrySteps";
import { kindOf, PROVIDER_TYPES } from "./kinds";
import { SignupStep } from "./SignupStep";
import { useEntry } from "./useEntry";

/**
 * Looked up by entry.step. The references are fixed outside the component, so a new render keeps
 * the current step mounted.
 */
const STEPS = { type: TypeStep, phone: PhoneStep, otp: OtpStep, signup: SignupStep };

/** The way into the provider portal. Who is signed in there already goes straight on. */
export function ProviderAuth() {
  const { provider, load } = useProviderStore();
  const entry = useEntry();
  const opacity = useEntrance(true, 600);
  // Undefined when there is no provider or their kind has no dashboard; once the store has
  // answered, the steps are shown then.
  const dashboard = kindOf(provider?.type)?.dashboard;

  useEffect(() => {
    load("Session check error:");
  }, [load]);
  useEffect(() => {
    // Replaces the route instead of pushing one, so that going back does not return to the entry.
    if (dashboard) router.replace(dashboard);
  }, [dashboard]);

  const CurrentStep = STEPS[entry.step];
  return (
    <Screen
      part={entry.step}
      header={
        <Band gradient={PROVIDER_TYPES[0].gradient}>
          <Text kind="title" tone="onColor" center>
            🧘 Yorva Zidezu
          </Text>
          <Text tone="onColor" center>
            Mental Wellness Provider Portal
          </Text>
        </Band>
      }
    >
      {provider === undefined || dashboard ? (
        <Loading />
      ) : (
        <Animated.View style={[styles.content, { opacity }]}>
          <CurrentStep entry={entry} />
        </Animated.View>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { gap: space.l } });
