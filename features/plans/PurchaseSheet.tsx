import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { type CouponValidation, getCyclePrice, getPrice } from "@/domain/subscription";
import { showAlert } from "@/platform/alert";
import { color, space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Fact } from "@/widgets/kit/Fact";
import { Field } from "@/widgets/kit/Field";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { subscribe, validateCoupon, type Wish } from "./calls";
import { planIcon } from "./labels";

interface Props {
  wish: Wish;
  onClose: () => void;
  onSubscribed: () => void;
  /** Another device may have taken a plan meanwhile. */
  onRefused: () => void;
}

/** One plan, its price, and a coupon for it. Closing it forgets the coupon. */
export function PurchaseSheet({ wish, onClose, onSubscribed, onRefused }: Props) {
  const { plan, cycle } = wish;
  const userId = useUserId();
  const [code, setCode] = useState("");
  const [coupon, setCoupon] = useState<CouponValidation>();
  const checking = useWork();
  const paying = useWork();

  const getFinalPrice = () => Math.round(coupon ? coupon.finalPrice : getPrice(plan, cycle));
  const planDiscount = plan.discountPercentage ?? 0;
  const free = plan.tier === "free";

  const applyCoupon = () => {
    if (!code.trim()) return;
    checking.run(async () => {
      const answer = await validateCoupon(wish, code, userId).catch(() => undefined);
      // It was asked for this plan, which the person has left.
      if (!checking.isShown()) return;
      if (!answer) return showAlert("Error", "Failed to apply coupon");
      if (!answer.valid) return showAlert("Invalid Coupon", answer.message);
      setCoupon(answer);
      showAlert("Success", `Coupon applied! You save ₹${answer.discount}`);
    });
  };
  const removeCoupon = () => {
    setCode("");
    setCoupon(undefined);
  };

  const handleSubscribe = async () => {
    if (!userId) return showAlert("Error", "Please login to subscribe");
    const subscribed = await paying.send(async () => {
      await subscribe(wish, coupon ? code : null, userId);
      showAlert("Subscription Activated!", `Welcome to ${plan.name}! Your subscription is now active.`, [
        { text: "OK", onPress: onSubscribed },
      ]);
    }, "Failed to subscribe");
    if (!subscribed) onRefused();
  };

  return (
    <Sheet
      title="Complete Your Purchase"
      onClose={onClose}
      closable={!paying.busy}
      footer={
        <>
          <Button
            title={free ? "🔒 Activate Free Plan" : `🔒 Pay ₹${getFinalPrice()}`}
            label={free ? "Activate Free Plan" : `Pay ₹${getFinalPrice()}`}
            busy={paying.busy}
            disabled={checking.busy}
            onPress={handleSubscribe}
            fill={plan.color}
          />
          <Text kind="tiny" tone="dim" center>
            🛡️ Secure payment
          </Text>
        </>
      }
    >
      <Row
        kind="heading"
        icon={planIcon(plan.icon)}
        tint={`${plan.color}20`}
        title={plan.name}
        subtitle={`${cycle === "yearly" ? "Yearly" : "Monthly"} Billing`}
      />
      <View style={styles.coupon}>
        <View style={styles.words}>
          <Field
            label="Have a coupon code?"
            placeholder="Enter code"
            value={code}
            onChange={setCode}
            onSubmitEditing={applyCoupon}
            autoCapitalize="characters"
            autoCorrect={false}
            autoComplete="off"
            editable={!coupon && !checking.busy}
            busy={checking.busy}
          />
        </View>
        <Button
          kind="soft"
          title={coupon ? "Remove" : "Apply"}
          label={coupon ? "Remove coupon" : "Apply coupon"}
          onPress={coupon ? removeCoupon : applyCoupon}
        />
      </View>
      {coupon ? (
        <Text kind="label" tone="good">
          ✓ {coupon.coupon?.name} - You save ₹{coupon.discount}
        </Text>
      ) : null}
      <View style={styles.summary}>
        <Fact label="Subtotal" value={`₹${getCyclePrice(plan, cycle)}`} />
        {planDiscount > 0 ? (
          <Fact
            label={`Plan Discount (${planDiscount}%)`}
            value={`-₹${Math.round((getCyclePrice(plan, cycle) * planDiscount) / 100)}`}
          />
        ) : null}
        {coupon ? <Fact label="Coupon Discount" value={`-₹${coupon.discount}`} /> : null}
        <Fact label="Total" value={`₹${getFinalPrice()}`} strong />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  words: { flex: 1 },
  coupon: { flexDirection: "row", alignItems: "flex-end", gap: space.s },
  summary: { gap: space.xs, paddingTop: space.m, borderTopWidth: 1, borderColor: color.line },
});
