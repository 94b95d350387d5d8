/*
 * Shows one health camp with its type, status, date, venue and how many places are taken.
 */
import { HEALTH_CAMP_TYPES, type HealthCamp } from "@/domain/corporate";
import { dayText } from "@/domain/date";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Progress } from "@/widgets/kit/Progress";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

/**
 * A type that HEALTH_CAMP_TYPES does not list still gets an icon, the hospital.
 */
const getCampIcon = (type: string) => HEALTH_CAMP_TYPES.find(({ id }) => id === type)?.icon ?? "🏥";

/**
 * Needs an entry for every status a camp can have, as the badge looks its tone up here by
 * camp.status. The const assertion keeps the values as literal tone names instead of plain
 * strings.
 */
const TONES = { scheduled: "action", completed: "good", cancelled: "emergency" } as const;

export const CampCard = ({ camp }: { camp: HealthCamp }) => (
  <Card>
    <Row
      icon={getCampIcon(camp.camp_type)}
      title={camp.title}
      badge={<Badge text={camp.status.toUpperCase()} tone={TONES[camp.status]} />}
      subtitle={`📅 ${dayText(camp.scheduled_date, { weekday: "short" }) ?? camp.scheduled_date}\n📍 ${camp.venue}`}
    />
    <Progress label="Places taken" value={camp.registered_count / camp.max_capacity} />
    <Text kind="small" tone="dim">
      {`${camp.registered_count}/${camp.max_capacity} registered`}
    </Text>
  </Card>
);
