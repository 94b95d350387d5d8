import { dayText } from "@/domain/date";
import { rupees } from "@/domain/money";
import type { RetreatSession } from "@/domain/provider";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";

/** One dated retreat of a centre. */
export const SessionCard = ({ session }: { session: RetreatSession }) => (
  <Card
    title={session.title}
    subtitle={[
      session.program_type,
      `📅 ${dayText(session.start_date)} - ${dayText(session.end_date)}`,
      `👥 ${session.spots_booked ?? 0}/${session.capacity} booked`,
    ]
      .filter(Boolean)
      .join("\n")}
    right={session.is_active ? <Badge text="Active" tone="good" /> : <Badge text="Inactive" />}
  >
    <Text kind="strong">{rupees(session.price)}</Text>
  </Card>
);
