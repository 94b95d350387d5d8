import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { type AirQuality, getAQICategory } from "@/domain/airQuality";
import { FALLBACK_POINT } from "@/domain/geo";
import { call } from "@/platform/request";
import { useNarrow } from "@/platform/room";
import { color, radius, space, touchSize } from "@/platform/theme";
import { getFastLocation } from "@/services/fastLocation";
import { keyOf, useLoad } from "@/services/load";
import { legible } from "../kit/legible";
import { Press } from "../kit/Press";
import { Spinner } from "../kit/Spinner";
import { Text } from "../kit/Text";
import { AirQualitySheet } from "./AirQualitySheet";

const HALF_HOUR = 30 * 60_000;

async function readAir(): Promise<AirQuality> {
  const { latitude, longitude } = (await getFastLocation()) ?? FALLBACK_POINT;
  try {
    const reading = await call("GET /api/healthguard/aqi", { query: { lat: latitude, lng: longitude } });
    if (typeof reading?.aqi !== "number") throw new Error("The reading has no index");
    return { ...reading, lastUpdated: reading.lastUpdated ?? new Date().toISOString() };
  } catch (error) {
    console.log("AQI fetch error:", error);
    throw error;
  }
}

/** How the air is where the person stands: a badge, and a sheet with what it means. Nothing when it is unknown. */
export function AQIWidget() {
  const air = useLoad(keyOf("GET /api/healthguard/aqi"), readAir, { poll: HALF_HOUR, reuse: HALF_HOUR });
  const [open, setOpen] = useState(false);
  const narrow = useNarrow();

  // A figure of yesterday, or one after a failure, would pass for today's air.
  const isOld = Date.now() - air.answeredAt > 2 * HALF_HOUR;
  if (air.loading || (isOld && !air.error))
    return (
      <View style={styles.waiting}>
        <Spinner tone="dim" />
      </View>
    );
  if (!air.data || air.error) return null;

  const { aqi } = air.data;
  const band = getAQICategory(aqi);
  return (
    <>
      <Press onPress={() => setOpen(true)}>
        <View style={[styles.badge, { borderColor: band.color, backgroundColor: `${band.color}20` }]}>
          <View style={[styles.index, { backgroundColor: band.light ? band.color : legible(band.color) }]}>
            <Text kind="label" tone={band.light ? "ink" : "onColor"} allowFontScaling={false}>
              {aqi}
            </Text>
          </View>
          {narrow ? null : (
            <Text kind="tiny" allowFontScaling={false} style={styles.name}>
              AQI
            </Text>
          )}
        </View>
      </Press>
      <AirQualitySheet
        visible={open}
        onClose={() => setOpen(false)}
        air={air.data}
        onRefresh={air.reload}
        refreshing={air.refreshing}
      />
    </>
  );
}

const styles = StyleSheet.create({
  waiting: {
    width: touchSize,
    height: touchSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.small,
    backgroundColor: color.card,
  },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs + 1,
    height: 36,
    paddingLeft: 3,
    paddingRight: space.s,
    borderRadius: radius.round,
    borderWidth: 1,
  },
  index: {
    minWidth: 30,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: space.xs,
    borderRadius: radius.round,
  },
  name: { fontWeight: "700" },
});
