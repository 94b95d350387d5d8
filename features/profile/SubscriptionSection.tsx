import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { dayText } from "@/domain/date";
import { rupees } from "@/domain/money";
import { isPaid, tierIcon, type UserSubscription } from "@/domain/subscription";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Spinner } from "@/widgets/kit/Spinner";
import { Failed } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import type { Info } from "./useInfo";

const BENEFITS = [
  "✓ Unlimited Doctor Consultations",
  "✓ AI Doctor - 24/7 Zidezu Assistant",
  "✓ Priority Support & Home Visits",
  "✓ Family Zidezu Management",
];

const openPlans = () => router.push("/main/subscriptions");

/** The plan a person pays for, or what one would give them. */
export const SubscriptionSection = ({ subscription }: Pick<Info, "subscription">) => (
  <Section title="My Subscription">
    {subscription.loading ? (
      <Spinner />
    ) : isPaid(subscription.data) ? (
      <PlanCard plan={subscription.data} />
    ) : subscription.failed ? (
      <Card>
        <Failed load={subscription} text="Your plan could not be loaded." />
      </Card>
    ) : (
      <UpgradeCard title={subscription.data ? "Free Plan" : "No Subscription"} />
    )}
  </Section>
);

const PlanCard = ({ plan }: { plan: UserSubscription }) => (
  <Card>
    <Row
      icon={tierIcon(plan.planTier)}
      title={plan.planName}
      subtitle={`${plan.billingCycle === "monthly" ? "Monthly" : "Yearly"} Plan`}
      right={
        plan.status === "active" ? (
          <Badge tone="good" text="Active" />
        ) : (
          <Badge tone="care" text={plan.status} />
        )
      }
    />
    <View style={styles.facts}>
      <Fact below label="Started" value={dayText(plan.startDate) ?? "–"} />
      <Fact below label="Expires" value={dayText(plan.endDate) ?? "–"} />
      <Fact below label="Amount Paid" value={rupees(plan.amountPaid)} />
    </View>
    <Button kind="outline" title="Manage Subscription" onPress={openPlans} />
  </Card>
);

const UpgradeCard = ({ title }: { title: string }) => (
  <Card>
    <Row icon="✨" tint={color.companyTint} title={title} subtitle="Upgrade to unlock premium features" />
    <View>
      <Text kind="label">Premium benefits include:</Text>
      {BENEFITS.map((benefit) => (
        <Text key={benefit} kind="small">
          {benefit}
        </Text>
      ))}
    </View>
    <Button kind="outline" title="View Plans & Subscribe" onPress={openPlans} />
  </Card>
);

const styles = StyleSheet.create({
  facts: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", gap: space.m },
});
