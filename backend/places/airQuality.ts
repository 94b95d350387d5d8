import { createHash } from "node:crypto";
import { type AirQuality, POLLUTANTS } from "@/domain/airQuality";
import type { GeoPoint } from "@/domain/geo";
import { hour } from "../clock";
import { placeAt } from "./localities";

/** India's clock runs 5 hours and 30 minutes ahead of UTC. */
const inIndia = (moment: number) => new Date(moment + 5.5 * hour);

/** January to December: winter smog, summer dust, and the rains that wash the air. */
const smog = [1.5, 1.3, 1, 0.9, 0.9, 0.7, 0.5, 0.5, 0.6, 1, 1.5, 1.6];
const dust = [0.8, 0.8, 1, 1.2, 1.3, 1.1, 0.8, 0.8, 0.8, 0.9, 0.8, 0.8];

/** Between 0.9 and 1.1, always the same for the same words. */
const variation = (...words: unknown[]) => 0.9 + createHash("sha1").update(words.join()).digest()[0]! / 1275;

/**
 * A figure that is typical for the place, the month and the hour, and steady within the hour: no instrument
 * measures here.
 */
export function airQualityAt(point: GeoPoint, moment: number): AirQuality {
  const place = placeAt(point);
  const hourBegan = Math.floor(moment / hour) * hour;
  const time = inIndia(hourBegan);
  const month = time.getUTCMonth();
  const hourOfDay = time.getUTCHours();
  const where = place?.city ?? `${point.latitude.toFixed(1)} ${point.longitude.toFixed(1)}`;
  // From the southern coast to the northern plains.
  const north = Math.min(1, Math.max(0, (point.latitude - 8) / 22));
  const morning = 1 + 0.2 * Math.cos(((hourOfDay - 7) / 12) * Math.PI);
  const afternoon = Math.max(0, Math.cos(((hourOfDay - 15) / 12) * Math.PI));

  const fine = (40 + 100 * north) * smog[month]! * morning * variation(where, hourBegan);
  const pollutants = {
    pm25: Math.round(fine),
    pm10: Math.round(fine * dust[month]! * variation(where, hourBegan, "pm10")),
    o3: Math.round(15 + 45 * afternoon * variation(where, hourBegan, "o3")),
    no2: Math.round(fine * 0.35 * variation(where, hourBegan, "no2")),
  };
  const aqi = Math.max(...Object.values(pollutants));
  const highest = (Object.keys(POLLUTANTS) as (keyof typeof POLLUTANTS)[]).find(
    (name) => pollutants[name] === aqi,
  )!;
  return {
    aqi,
    station: place?.name,
    city: place?.city,
    dominantPollutant: POLLUTANTS[highest],
    pollutants,
    lastUpdated: new Date(hourBegan).toISOString(),
    estimated: true,
  };
}
