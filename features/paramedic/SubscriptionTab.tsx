import { PARAMEDIC_SERVICES, type ParamedicSubscription } from "@/domain/paramedic";
import { color } from "@/platform/theme";
import type { Load } from "@/services/load";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { SubscriptionCard } from "./SubscriptionCard";

interface Props {
  subscriptions: Load<ParamedicSubscription[]>;
  onBook: () => void;
}

export const SubscriptionTab = ({ subscriptions, onBook }: Props) => (
  <>
    <Card icon="📋" tint={color.actionTint} title="Subscription-Based Care">
      <Text tone="dim">
        Book regular paramedic visits for ongoing medical needs. A Yorva Zidezu verified hospital will assign
        a dedicated paramedic to your home.
      </Text>
      <Button title="+ Book New Subscription" onPress={onBook} />
    </Card>
    <Section title="Available Services">
      {PARAMEDIC_SERVICES.map(({ id, icon, name, description, examples, color: tint, borderColor }) => (
        <Card key={id} edge={borderColor}>
          <Row icon={icon} tint={tint} title={name} subtitle={description} />
          <Tags words={examples} tint={tint} />
        </Card>
      ))}
    </Section>
    <Section title="My Subscriptions">
      <Loaded
        load={subscriptions}
        empty={{ icon: "📭", title: "No subscriptions yet", text: "Book your first subscription above" }}
      >
        {(list) =>
          list.map((subscription) => <SubscriptionCard key={subscription.id} subscription={subscription} />)
        }
      </Loaded>
    </Section>
  </>
);
