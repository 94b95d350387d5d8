import { NEVER } from "@/domain/symptoms/firstAid";
import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

/** What well-meaning people do, and what helps instead. */
export const NeverCard = () => (
  <Card icon="🚫" tint={color.careTint} title="What must not be done">
    {NEVER.map(({ icon, when, what }) => (
      <Row key={when} icon={icon} tint={color.careTint} title={when}>
        <Text>{what.join(" ")}</Text>
      </Row>
    ))}
  </Card>
);
