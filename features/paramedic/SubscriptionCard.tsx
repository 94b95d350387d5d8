import { StyleSheet, View } from "react-native";
import type { ParamedicSubscription } from "@/domain/paramedic";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Progress } from "@/widgets/kit/Progress";
import { Glyph } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { statusOf } from "./plan";

/** One plan of visits, and how far it has come. */
export function SubscriptionCard({ subscription }: { subscription: ParamedicSubscription }) {
  const { service_icon, service_name, hospital_name, frequency_label } = subscription;
  const { completed_visits, total_visits, assigned_paramedic, next_visit } = subscription;
  const { label, tone, color } = statusOf(subscription);
  const progress = `${completed_visits}/${total_visits} visits`;
  return (
    <Card>
      <View style={styles.row}>
        <Glyph icon={service_icon} />
        <View style={styles.words}>
          <Text kind="strong">{service_name}</Text>
          <Text kind="small" tone="dim">
            {hospital_name}
          </Text>
        </View>
      </View>
      <Badge text={label} tone={tone} />
      <View style={styles.tiles}>
        <Tile name="Frequency" value={frequency_label} />
        <Tile name="Progress" value={progress} />
        <Tile name="Paramedic" value={assigned_paramedic} />
        <Tile name="Next Visit" value={next_visit && new Date(next_visit).toLocaleDateString()} />
      </View>
      <Progress label={progress} value={completed_visits / Math.max(1, total_visits)} tint={color} />
    </Card>
  );
}

const Tile = ({ name, value }: { name: string; value?: string }) =>
  value ? (
    <View style={styles.tile}>
      <Text kind="tiny" tone="dim" style={styles.caption}>
        {name}
      </Text>
      <Text kind="label">{value}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m },
  words: { flex: 1 },
  tiles: { flexDirection: "row", flexWrap: "wrap", rowGap: space.m },
  tile: { width: "50%", paddingRight: space.s },
  caption: { textTransform: "uppercase" },
});
