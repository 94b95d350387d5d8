import { StyleSheet, View } from "react-native";
import { PARAMEDIC_SERVICES, type ParamedicSubscription } from "@/domain/paramedic";
import { space } from "@/platform/theme";
import type { useLoad } from "@/services/load";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Empty, Failed, Loading } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { Intro } from "./Intro";
import { SubscriptionCard } from "./SubscriptionCard";

interface Props {
  subscriptions: ReturnType<typeof useLoad<ParamedicSubscription[]>>;
  onBook: () => void;
}

export const SubscriptionTab = ({ subscriptions, onBook }: Props) => (
  <>
    <Intro
      icon="📋"
      title="Subscription-Based Care"
      text="Book regular paramedic visits for ongoing medical needs. A Yorva Zidezu verified hospital will assign a dedicated paramedic to your home."
    >
      <Button title="+ Book New Subscription" onPress={onBook} />
    </Intro>
    <Section title="Available Services">
      {PARAMEDIC_SERVICES.map(({ id, icon, name, description, examples, color, borderColor }) => (
        <Card key={id} edge={borderColor}>
          <View style={styles.row}>
            <Glyph icon={icon} tint={color} />
            <View style={styles.words}>
              <Text kind="strong">{name}</Text>
              <Text kind="small" tone="dim">
                {description}
              </Text>
            </View>
          </View>
          <Tags words={examples} tint={color} />
        </Card>
      ))}
    </Section>
    <Section title="My Subscriptions">
      <Subscriptions {...subscriptions} />
    </Section>
  </>
);

const Subscriptions = ({ data, loading, failed, refreshing, reload }: Props["subscriptions"]) => {
  if (loading) return <Loading />;
  if (failed) return <Failed onRetry={reload} busy={refreshing} />;
  if (!data?.length)
    return <Empty icon="📭" title="No subscriptions yet" text="Book your first subscription above" />;
  return data.map((subscription) => <SubscriptionCard key={subscription.id} subscription={subscription} />);
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m },
  words: { flex: 1, gap: 2 },
});
