/*
 * Draws the overall score as a ring and the score of each category as a meter. Both take their
 * colour from bandOf, so the same number looks the same in either place.
 */
import { StyleSheet, View } from "react-native";
import { dayText } from "@/domain/date";
import { capital } from "@/domain/text";
import { space } from "@/platform/theme";
import { Meter } from "@/widgets/kit/Meter";
import { Ring } from "@/widgets/kit/Ring";
import { Text } from "@/widgets/kit/Text";

/**
 * Sorted from the highest floor down, as the first one reached wins: 79 is Good. These bands are
 * separate from GAUGE in centerTables, which splits off one more at 20, so a 10 is "Needs
 * Attention" here and "Critical" there.
 */
const BANDS = [
  { from: 80, label: "Excellent", color: "#4caf50" },
  { from: 60, label: "Good", color: "#ff9800" },
  { from: 40, label: "Fair", color: "#f57c00" },
  { from: -Infinity, label: "Needs Attention", color: "#f44336" },
];

/**
 * The row from -Infinity backs the `!` for any number but NaN.
 */
const bandOf = (score: number) => BANDS.find(({ from }) => score >= from)!;

/** The overall score with what it means, and when it was found. */
export function OverallScore({ score, createdAt, said }: { score: number; createdAt: string; said: string }) {
  const { label, color } = bandOf(score);
  return (
    <View style={styles.score}>
      <Ring label="Your Zidezu Score" value={score} fill={color} text={label} />
      <Text kind="small" tone="dim">{`${said} ${dayText(createdAt)}`}</Text>
    </View>
  );
}

/**
 * A category without an entry is still drawn: its icon is undefined and its label comes from the
 * key.
 */
const ICONS: Record<string, string> = {
  physical: "💪",
  mental: "🧠",
  lifestyle: "🏃",
  nutrition: "🥗",
  fitness: "🏋️",
};

/** What each part of somebody's health came to. */
export const CategoryScores = ({ scores = {} }: { scores?: Record<string, number> }) =>
  Object.entries(scores).map(([key, score]) => (
    <Meter
      key={key}
      icon={ICONS[key]}
      label={capital(key)}
      value={`${score}`}
      share={score / 100}
      fill={bandOf(score).color}
    />
  ));

const styles = StyleSheet.create({ score: { alignItems: "center", gap: space.s } });
