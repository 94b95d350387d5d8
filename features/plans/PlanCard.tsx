import { StyleSheet, View } from "react-native";
import { getCyclePrice, getPrice, type UserSubscription } from "@/domain/subscription";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Glyph";
import { legible } from "@/widgets/kit/legible";
import { Text } from "@/widgets/kit/Text";
import type { Wish } from "./calls";
import { featureLabel, getPlanOrder, planIcon } from "./labels";

interface Props extends Wish {
  /** The plan that the person holds. */
  held?: UserSubscription | null;
  /** A change of plan is under way. */
  busy: boolean;
  onSelect: () => void;
  onChange: () => void;
}

const shownFeatures = 5;

export function PlanCard({ plan, cycle, held, busy, onSelect, onChange }: Props) {
  const { name, tier, tagline, icon, monthlyPrice, yearlyPrice, isPopular, features } = plan;
  const discount = plan.discountPercentage ?? 0;
  const current = held?.planTier === tier;
  const steps = held ? getPlanOrder(tier) - getPlanOrder(held.planTier) : 0;
  const more = features.length - shownFeatures;

  return (
    <Card style={[styles.card, { borderColor: plan.color }]}>
      {isPopular || current ? (
        <View style={styles.row}>
          {isPopular ? <Badge text="Most Popular" fill={plan.color} /> : null}
          {current ? <Badge text="Current Plan" tone="good" /> : null}
        </View>
      ) : null}
      <View style={styles.row}>
        <Glyph icon={planIcon(icon)} tint={`${plan.color}20`} />
        <View style={styles.words}>
          <Text kind="heading" style={{ color: legible(plan.color) }}>
            {name}
          </Text>
          <Text kind="small" tone="dim">
            {tagline}
          </Text>
        </View>
      </View>
      <View>
        <View style={styles.row}>
          {discount > 0 ? (
            <Text tone="dim" style={styles.former}>
              ₹{getCyclePrice(plan, cycle)}
            </Text>
          ) : null}
          <Text kind="huge">
            ₹{Math.round(getPrice(plan, cycle))}
            <Text tone="dim" style={styles.plain}>
              /{cycle === "yearly" ? "yr" : "mo"}
            </Text>
          </Text>
          {discount > 0 ? <Badge text={`${discount}% OFF`} tone="good" /> : null}
        </View>
        {cycle === "yearly" && monthlyPrice > 0 ? (
          <Text kind="label" tone="good">
            Save ₹{Math.round(monthlyPrice * 12 - yearlyPrice)}/year
          </Text>
        ) : null}
      </View>
      <View style={styles.features}>
        {features.slice(0, shownFeatures).map((feature) => (
          <Text key={feature} kind="small">
            <Text kind="small" tone="good">
              ✓{"  "}
            </Text>
            {featureLabel(feature)}
          </Text>
        ))}
        {more > 0 ? (
          <Text kind="small" tone="dim">
            +{more} more features
          </Text>
        ) : null}
      </View>
      {current ? (
        <View style={styles.current}>
          <Text kind="strong" tone="dim" center>
            Your Current Plan
          </Text>
        </View>
      ) : steps ? (
        <Button
          kind={steps > 0 ? "primary" : "outline"}
          title={steps > 0 ? "Upgrade ↑" : "Downgrade ↓"}
          label={`${steps > 0 ? "Upgrade" : "Downgrade"} to ${name}`}
          disabled={busy}
          onPress={onChange}
          fill={steps > 0 ? plan.color : undefined}
        />
      ) : (
        <Button
          title={tier === "free" ? "Get Started Free" : "Subscribe Now"}
          label={tier === "free" ? undefined : `Subscribe Now to ${name}`}
          onPress={onSelect}
          fill={plan.color}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, borderWidth: 1.5 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  words: { flex: 1 },
  plain: { fontWeight: "400" },
  former: { textDecorationLine: "line-through" },
  features: { flexGrow: 1, gap: 2 },
  current: {
    minHeight: 54,
    justifyContent: "center",
    borderRadius: 14,
    backgroundColor: color.page,
  },
});
