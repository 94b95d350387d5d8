import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { dayText } from "@/domain/date";
import { isPaid, tierIcon, type UserSubscription } from "@/domain/subscription";
import { useNarrow } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

/** The plan a person holds, or the way to one; both take the same room. */
export function SubscriptionBanner({ subscription }: { subscription?: UserSubscription | null }) {
  const narrow = useNarrow();
  const paid = isPaid(subscription);
  const end = dayText(subscription?.endDate);
  const words = paid
    ? {
        icon: tierIcon(subscription.planTier),
        title: `${subscription.planName} Plan Active`,
        text: end && `Valid till ${end}`,
        link: "Manage →",
      }
    : {
        icon: "✨",
        title: "Upgrade to Premium",
        text: "Unlock AI Doctor, Unlimited Consultations & more",
        link: "View Plans →",
      };
  return (
    <Press
      label={[words.title, words.text].filter(Boolean).join(", ")}
      onPress={() => router.push("/main/subscriptions")}
      style={[styles.banner, narrow && styles.stacked, paid ? styles.paid : styles.free]}
    >
      <View style={[styles.badge, paid ? styles.solid : styles.glass]}>
        <Text allowFontScaling={false} style={styles.icon}>
          {words.icon}
        </Text>
      </View>
      <View style={!narrow && styles.words}>
        <Text kind="strong" tone={paid ? "ink" : "onColor"}>
          {words.title}
        </Text>
        {words.text ? (
          <Text kind="tiny" tone={paid ? "dim" : "onColor"}>
            {words.text}
          </Text>
        ) : null}
      </View>
      <Text kind="label" tone={paid ? "good" : "onColor"}>
        {words.link}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: 88,
    marginTop: space.s,
    padding: space.l,
    borderRadius: radius.card,
    borderWidth: 1,
  },
  stacked: { flexDirection: "column", alignItems: "flex-start" },
  paid: { backgroundColor: color.goodTint, borderColor: color.good },
  free: { backgroundColor: color.company, borderColor: color.company },
  badge: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
  },
  solid: { backgroundColor: color.card },
  glass: { backgroundColor: "rgba(255, 255, 255, 0.2)" },
  icon: { fontSize: 22, lineHeight: 30 },
  words: { flex: 1, gap: 2 },
});
