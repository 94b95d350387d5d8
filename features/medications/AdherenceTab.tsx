import { StyleSheet, View } from "react-native";
import type { AdherenceStats } from "@/domain/medication";
import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { ListCard } from "@/widgets/kit/ListCard";
import { Ring } from "@/widgets/kit/Ring";
import { Row } from "@/widgets/kit/Row";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

/** How well the doses of the last days were taken, and what has to be bought. */
export function AdherenceTab({ stats: { adherence, refill_alerts } }: { stats: AdherenceStats }) {
  if (!adherence)
    return <Empty icon="📊" title="No data yet" text="Start logging doses to see adherence stats" />;
  const { percentage, taken, skipped, streak_days, period_days } = adherence;
  return (
    <>
      <Card>
        <View style={styles.ring}>
          <Ring label="Adherence" value={percentage} unit="%" text="Adherence" fill={color.good} />
        </View>
        <Figures
          figures={[
            { value: taken, label: "Taken", tone: "good" },
            { value: skipped, label: "Skipped", tone: "care" },
            { value: streak_days, label: "Streak 🔥", tone: "action" },
          ]}
        />
        <Text kind="small" tone="dim" center>
          Last {period_days} days
        </Text>
      </Card>
      {refill_alerts.length ? (
        <ListCard title="⚠️ Refill Needed" tone="emergency">
          {refill_alerts.map(({ medication_id, name, remaining }) => (
            <Row key={medication_id} title={name} right={`${remaining} pills left`} />
          ))}
        </ListCard>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: "center" } });
