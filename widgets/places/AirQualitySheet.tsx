import { StyleSheet, View } from "react-native";
import { type AirQuality, AQI_BANDS, getAQICategory, POLLUTANTS } from "@/domain/airQuality";
import { useNarrow } from "@/platform/room";
import { radius, space } from "@/platform/theme";
import { Button } from "../kit/Button";
import { Card } from "../kit/Card";
import { legible } from "../kit/legible";
import { Notice } from "../kit/Notice";
import { Sheet } from "../kit/Sheet";
import { Text } from "../kit/Text";

interface Props {
  visible: boolean;
  onClose: () => void;
  air: AirQuality;
  onRefresh: () => void;
  refreshing: boolean;
}

/** What the index means, what is in the air, and what to do. */
export function AirQualitySheet({ visible, onClose, air, onRefresh, refreshing }: Props) {
  const { aqi, city, dominantPollutant, pollutants, lastUpdated, estimated } = air;
  const narrow = useNarrow();
  const band = getAQICategory(aqi);
  const time = new Date(lastUpdated!).toLocaleTimeString([], { hour: "numeric", minute: "2-digit" });
  const measured = (Object.keys(POLLUTANTS) as (keyof typeof POLLUTANTS)[]).filter(
    (name) => typeof pollutants?.[name] === "number",
  );
  return (
    <Sheet visible={visible} title="Air Quality Index" onClose={onClose}>
      <View style={[styles.reading, { backgroundColor: `${band.color}20` }]}>
        <View style={[styles.circle, { backgroundColor: band.light ? band.color : legible(band.color) }]}>
          <Text kind="large" tone={band.light ? "ink" : "onColor"} allowFontScaling={false}>
            {aqi}
          </Text>
          <Text kind="tiny" tone={band.light ? "ink" : "onColor"} allowFontScaling={false}>
            AQI
          </Text>
        </View>
        <View style={styles.words}>
          <Text kind="heading">{band.label}</Text>
          <Text kind="small">📍 {city || "Your Location"}</Text>
          <Text kind="small">Primary Pollutant: {dominantPollutant || "PM2.5"}</Text>
        </View>
      </View>

      {estimated ? (
        <Notice
          icon="≈"
          text="This is an estimate for the place, the month and the hour. Nobody measured it."
        />
      ) : null}
      <Notice title="🏥 Zidezu Advisory" text={band.advice} />

      <Card title="📊 Pollutant Levels">
        <View style={styles.levels}>
          {measured.map((name) => (
            <View key={name} style={styles.level}>
              <Text kind="lead">{pollutants![name]!.toFixed(0)}</Text>
              <Text kind="tiny" tone="dim">
                {POLLUTANTS[name]}
              </Text>
            </View>
          ))}
        </View>
      </Card>

      <Card title="📈 AQI Scale">
        <View style={styles.scale}>
          {AQI_BANDS.map(({ scale, color }, i) => (
            <View key={scale} style={[styles.step, i % 2 ? styles.second : null, narrow && styles.whole]}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text kind="tiny">{scale}</Text>
            </View>
          ))}
        </View>
      </Card>

      <View>
        <Text kind="tiny" tone="dim" center>
          Data from National Public Zidezu System
        </Text>
        <Text kind="tiny" tone="dim" center>
          Last updated: {time}
        </Text>
      </View>
      <Button kind="outline" title="🔄 Refresh Data" onPress={onRefresh} busy={refreshing} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  reading: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.l,
    padding: space.l,
    borderRadius: radius.card,
  },
  circle: {
    width: 84,
    height: 84,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
  },
  words: { flex: 1, gap: 2 },
  levels: { flexDirection: "row" },
  level: { flex: 1, alignItems: "center" },
  scale: { flexDirection: "row", flexWrap: "wrap", rowGap: space.s },
  step: { width: "56%", flexDirection: "row", alignItems: "center", gap: space.s },
  second: { width: "44%" },
  whole: { width: "100%" },
  dot: { width: 12, height: 12, borderRadius: radius.round },
});
