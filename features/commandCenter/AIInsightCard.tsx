import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";

const example =
  "Based on your activity patterns, consider adding a 15-minute evening walk to improve your cardiovascular health score.";

interface Props {
  summary?: string;
  onPress: () => void;
}

export const AIInsightCard = ({ summary, onPress }: Props) => (
  <Card
    icon="🤖"
    title="AI INSIGHT"
    badge={summary ? null : <Badge text="Example" />}
    subtitle={summary ? undefined : "Run the analysis below for your own."}
    onPress={onPress}
    right={null}
  >
    <Text>{summary || example}</Text>
    <Text kind="label" tone="action">
      View All Insights →
    </Text>
  </Card>
);
