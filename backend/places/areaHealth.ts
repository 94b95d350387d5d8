import type { HealthGuardZone, RiskLevel } from "@/domain/commandCenter";
import { distanceKm, type GeoPoint } from "@/domain/geo";
import { dayInIndia } from "../clock";
import { seasonalIllnesses } from "../knowledge/areaHealth";
import { airQualityAt } from "./airQuality";
import { placeAt } from "./localities";

const levelOf = (score: number): RiskLevel =>
  score >= 75 ? "CRITICAL" : score >= 50 ? "HIGH" : score >= 25 ? "MODERATE" : "LOW";

/** What the air adds to the risk of a place, by the highest index of each band. */
const airRisks: readonly { upTo: number; level: RiskLevel; score: number; tip?: string }[] = [
  { upTo: 50, level: "LOW", score: 3 },
  { upTo: 100, level: "MODERATE", score: 10 },
  {
    upTo: 200,
    level: "MODERATE",
    score: 25,
    tip: "With asthma, a heart illness or a small child, stay away from busy roads today.",
  },
  {
    upTo: 300,
    level: "HIGH",
    score: 40,
    tip: "The air is bad. Move sports indoors, and wear an N95 mask outside.",
  },
  {
    upTo: Number.POSITIVE_INFINITY,
    level: "CRITICAL",
    score: 60,
    tip: "The air is dangerous. Stay inside with the windows shut, and wear an N95 mask outside.",
  },
];

/** Which zone a position belongs to: within a locality, in reach of a city, or far from all that we know. */
function zoneAt(point: GeoPoint): Pick<HealthGuardZone, "zone" | "matchType"> {
  const place = placeAt(point, Number.POSITIVE_INFINITY)!;
  const { name, city, state } = place;
  const away = distanceKm(point, place);
  if (away <= 5) return { zone: { name, city, state }, matchType: "polygon" };
  return { zone: { name: `Around ${city}`, city, state }, matchType: away <= 60 ? "nearest" : "default" };
}

/** How healthy a place usually is in this month, with its air. Nobody counts the ill here. */
export function areaHealthAt(point: GeoPoint, moment: number): HealthGuardZone {
  const month = Number(dayInIndia(moment).slice(5, 7));
  const side = point.latitude > 22 ? "north" : "south";
  const ill = seasonalIllnesses.filter(
    ({ months, where = side }) => months.includes(month) && where === side,
  );
  const symptoms = new Map<string, number>();
  for (const { symptoms: names, cases } of ill)
    for (const name of names) symptoms.set(name, (symptoms.get(name) ?? 0) + cases);
  const total = ill.reduce((sum, { cases }) => sum + cases, 0);
  const score = Math.min(100, total);

  const aqi = airQualityAt(point, moment);
  const air = airRisks.find(({ upTo }) => aqi.aqi <= upTo)!;
  const share = Math.round(score * 0.4);
  const combined = Math.min(100, share + air.score);
  return {
    ...zoneAt(point),
    healthScore: {
      risk_level: levelOf(score),
      risk_score: score,
      top_symptoms: [...symptoms]
        .sort(([, one], [, other]) => other - one)
        .map(([symptom, count]) => ({ symptom, count })),
      top_diagnoses: ill.map(({ diagnosis }) => ({ diagnosis })),
      total_events: total,
    },
    estimated: true,
    combinedRiskLevel: levelOf(combined),
    combinedRiskScore: combined,
    aqi,
    userLocation: point,
    riskFactors: [
      {
        type: "ZONE_HEALTH",
        level: levelOf(score),
        description: `Usual now: ${ill
          .slice(0, 2)
          .map(({ diagnosis }) => diagnosis.toLowerCase())
          .join(", ")}`,
        score: share,
      },
      { type: "AIR_QUALITY", level: air.level, description: `Index ${aqi.aqi}`, score: air.score },
    ],
    recommendations: [air.tip, ...ill.slice(0, 3).map(({ tip }) => tip)].flatMap((tip) => tip ?? []),
    activeAnomalies: [],
  };
}
