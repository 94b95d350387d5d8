import { StyleSheet, View } from "react-native";
import { dayText } from "@/domain/date";
import type { PointsBalance, PointsTransaction } from "@/domain/rewards";
import { color, radius, space } from "@/platform/theme";
import { allOf, useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { ReferralCard } from "./ReferralCard";
import { getTransactionIcon } from "./transactions";

const RULES = [
  ["💰", "₹1 spent = 1 point earned"],
  ["🎁", "10 points = ₹1 discount"],
  ["👥", "Refer a friend = 100 bonus points"],
] as const;

/** The points a person has, where they came from, and how more are earned. */
export function RewardsScreen() {
  const userId = useUserId();
  const doing = "fetching rewards data";
  const balance = useAnswer("GET /api/rewards/balance/:userId", { userId }, { take: "balance", doing });
  const transactions = useAnswer(
    "GET /api/rewards/transactions/:userId",
    { userId, query: { limit: 20 } },
    { take: "transactions", doing },
  );
  const rewards = allOf({ balance, transactions });

  return (
    <Screen title="Yorva Rewards" refresh={rewards}>
      <Loaded load={rewards} loading="Loading rewards..." failed="Your points could not be loaded.">
        {({ balance, transactions }) => (
          <>
            <BalanceCard balance={balance} />
            <Card title="How It Works">
              <Rows>
                {RULES.map(([icon, text]) => (
                  <Row key={text} kind="body" icon={icon} title={text} />
                ))}
              </Rows>
            </Card>
            <ReferralCard code={balance?.referralCode} />
            <Section title="Recent Activity">
              {transactions.length ? (
                <Card>
                  <Rows>
                    {transactions.map((transaction) => (
                      <Transaction key={transaction.id} {...transaction} />
                    ))}
                  </Rows>
                </Card>
              ) : (
                <Empty icon="📋" title="No transactions yet" text="Book a service to start earning points!" />
              )}
            </Section>
          </>
        )}
      </Loaded>
    </Screen>
  );
}

const BalanceCard = ({ balance }: { balance?: PointsBalance }) => (
  <View style={styles.balance}>
    <Text tone="onColor">Your Points</Text>
    <Text kind="huge" tone="onColor">
      🪙 {balance?.totalPoints ?? 0}
    </Text>
    <Text tone="onColor">= ₹{Math.round(balance?.pointsValue ?? 0)} discount value</Text>
    <View style={styles.figures}>
      <Figures
        onColor
        figures={[
          { label: "Lifetime Earned", value: balance?.lifetimeEarned ?? 0 },
          { label: "Total Redeemed", value: balance?.lifetimeRedeemed ?? 0 },
        ]}
      />
    </View>
  </View>
);

const Transaction = ({ type, description, createdAt, points }: PointsTransaction) => {
  const [icon, tint] = getTransactionIcon(type);
  return (
    <Row
      icon={icon}
      tint={tint}
      title={description}
      subtitle={dayText(createdAt)}
      right={
        <Text kind="strong" tone={points < 0 ? "emergency" : "good"}>
          {points < 0 ? points : `+${points}`}
        </Text>
      }
    />
  );
};

const styles = StyleSheet.create({
  balance: {
    alignItems: "center",
    gap: space.xs,
    padding: space.xl,
    borderRadius: radius.card,
    backgroundColor: color.company,
  },
  figures: {
    alignSelf: "stretch",
    marginTop: space.m,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderColor: "rgba(255, 255, 255, 0.3)",
  },
});
