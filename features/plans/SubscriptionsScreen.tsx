import { useState } from "react";
import { View } from "react-native";
import type { BillingCycle, SubscriptionPlan } from "@/domain/subscription";
import { showAlert } from "@/platform/alert";
import { allOf, useAnswer } from "@/services/load";
import { useSubscription } from "@/services/subscription";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Failed, Loading } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Text } from "@/widgets/kit/Text";
import { changePlan, type Wish } from "./calls";
import { getPlanOrder, whatIsLeft } from "./labels";
import { PlanCard } from "./PlanCard";
import { PurchaseSheet } from "./PurchaseSheet";

const CYCLES = [
  { id: "monthly", label: "Monthly" },
  { id: "yearly", label: "Yearly · Save 17%" },
] as const;

const QUESTIONS = [
  [
    "Can I change my plan anytime?",
    "Yes! You can upgrade or downgrade your plan at any time. When upgrading, you'll be charged the prorated difference.",
  ],
  [
    "Is there a free trial?",
    "Start with our Free plan to explore basic features. Upgrade anytime to unlock premium features.",
  ],
  [
    "How do I cancel my subscription?",
    "You can cancel anytime from your profile settings. You'll continue to have access until your billing period ends.",
  ],
];

/** The plans on offer, the one that the person holds, and the way from one to another. */
export function SubscriptionsScreen() {
  const userId = useUserId();
  const plans = useAnswer("GET /api/subscriptions/plans", {}, { take: "plans", doing: "fetching data" });
  const subscription = useSubscription(userId);
  const [cycle, setCycle] = useState<BillingCycle>("monthly");
  const [wish, setWish] = useState<Wish>();
  const { busy, send } = useWork();
  const held = subscription.data;

  const handleChangePlan = (plan: SubscriptionPlan) => {
    if (!userId || !held) return;
    const upgrade = getPlanOrder(plan.tier) > getPlanOrder(held.planTier);
    const confirm = async () => {
      await send(async () => {
        const { message } = await changePlan({ plan, cycle }, userId);
        showAlert("Success", message);
      }, "Failed to change plan");
      subscription.reload();
    };
    showAlert(
      upgrade ? "Upgrade Plan" : "Downgrade Plan",
      [
        `Are you sure you want to ${upgrade ? "upgrade" : "downgrade"} to ${plan.name}?`,
        whatIsLeft(held, { plan, cycle }),
      ]
        .filter(Boolean)
        .join("\n\n"),
      [
        { text: "Cancel", style: "cancel" },
        { text: "Confirm", onPress: confirm },
      ],
    );
  };

  // Without knowing the plan held, every card would offer to buy one.
  const loads = allOf(userId ? { plans, subscription } : { plans });
  const waiting = loads.loading || (subscription.refreshing && !loads.failed);

  return (
    <Screen wide title="Choose Your Plan" part={waiting ? "loading" : "plans"}>
      {waiting ? (
        <Loading text="Loading plans..." />
      ) : (
        <>
          <Hero
            title="Unlock Premium Healthcare"
            text="Choose the plan that fits your needs and get access to exclusive healthcare features"
          />
          <Tabs label="Billing" options={CYCLES} value={cycle} onChange={setCycle} />
          {held ? (
            <Notice
              icon="ℹ️"
              text={`You're on the ${held.planName} plan (expires ${new Date(held.endDate).toLocaleDateString()})`}
            />
          ) : null}
          {loads.failed ? (
            <Failed load={loads} text="The plans could not be loaded." />
          ) : (
            <Grid columns={3} least={340}>
              {plans.data?.map((plan) => (
                <PlanCard
                  key={plan.id}
                  plan={plan}
                  cycle={cycle}
                  held={held}
                  busy={busy}
                  onSelect={() => setWish({ plan, cycle })}
                  onChange={() => handleChangePlan(plan)}
                />
              ))}
            </Grid>
          )}
          <Section title="Frequently Asked Questions">
            {QUESTIONS.map(([question, answer]) => (
              <View key={question}>
                <Text kind="strong">{question}</Text>
                <Text kind="small" tone="dim">
                  {answer}
                </Text>
              </View>
            ))}
          </Section>
        </>
      )}
      {wish ? (
        <PurchaseSheet
          wish={wish}
          onClose={() => setWish(undefined)}
          onSubscribed={() => {
            setWish(undefined);
            subscription.reload();
          }}
          onRefused={subscription.reload}
        />
      ) : null}
    </Screen>
  );
}
