/*
 * Shows one body figure with its category and message above a strip of bands, marking the band the
 * result falls in.
 */
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { legible } from "@/widgets/kit/legible";
import { Text } from "@/widgets/kit/Text";
import type { BodyMetricResult } from "./bodyMetrics";

interface Props {
  title: string;
  result: BodyMetricResult;
  unit?: string;
  /**
   * A band is matched by background colour and not by label, so its `bgColor` must equal the
   * result's exactly and differ from that of the other bands.
   */
  scale: readonly { label: string; bgColor: string }[];
}

/** A figure of the body, and the band that it lies in. */
export const MetricCard = ({ title, result, unit = "", scale }: Props) => {
  const { icon, value, category, message, color, bgColor } = result;
  // Text gets the hue from `legible`; the card's border and the badge keep the raw colour.
  const hue = legible(color);
  return (
    <Card style={{ backgroundColor: bgColor, borderColor: color }}>
      <Text kind="strong">{`${icon} ${title}`}</Text>
      <View style={styles.value}>
        <Text kind="huge" style={{ color: hue }}>
          {`${value}${unit}`}
        </Text>
        <Badge fill={color} text={category} />
      </View>
      <Text kind="small" style={{ color: hue }}>
        {message}
      </Text>
      <View aria-hidden style={styles.scale}>
        {scale.map((band) => (
          <View
            key={band.label}
            style={[
              styles.band,
              {
                backgroundColor: band.bgColor,
                borderColor: band.bgColor === bgColor ? color : "transparent",
              },
            ]}
          >
            <Text kind="tiny" center maxFontSizeMultiplier={1.2}>
              {band.label}
            </Text>
          </View>
        ))}
      </View>
    </Card>
  );
};

/**
 * Unmarked bands have the border too, merely transparent, so marking one doesn't change its size.
 */
const styles = StyleSheet.create({
  value: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.m },
  scale: { flexDirection: "row", gap: space.xs },
  band: { flex: 1, paddingVertical: space.xs, borderRadius: radius.small, borderWidth: 1 },
});
