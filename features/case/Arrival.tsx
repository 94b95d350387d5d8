/*
 * Three cards about an emergency case: the first estimate, the arrival and the current status.
 * They only draw the record they are given; the wording and the choice of tone come from
 * progressWords, words and caseStatus. The first two vanish once the case is no longer active,
 * while the status card stays.
 */
import { StyleSheet, View } from "react-native";
import { isActiveCase, statusTone } from "@/domain/caseStatus";
import type { EmergencyCase } from "@/domain/emergency";
import { color, radius, tintOf } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Glyph } from "@/widgets/kit/Glyph";
import { Text } from "@/widgets/kit/Text";
import { responseTimeText } from "./estimate";
import { Pulse } from "./Pulse";
import { arrivalOf, sentenceOf } from "./progressWords";
import { labelOf, wordsFor } from "./words";

/** What the dispatcher expected before anybody was on the way. */
export const FirstEstimate = ({ record }: { record: EmergencyCase }) => {
  const { status, estimatedResponseTime, distance } = record;
  // A missing estimate or one of 0 draws no card at all. The distance is optional in the same way
  // and is rounded to one decimal, so 3.456 reads "3.5 km".
  if (!isActiveCase(status) || !estimatedResponseTime) return null;
  return (
    <Card>
      <Fact label="Estimated Arrival" value={responseTimeText(estimatedResponseTime)} strong />
      {distance ? <Fact label="Distance" value={`${distance.toFixed(1)} km`} /> : null}
    </Card>
  );
};

/**
 * The minutes may be missing; arrivalOf then has to find its words from the record alone.
 */
export const ArrivalCard = ({ record, minutes }: { record: EmergencyCase; minutes?: number }) => {
  if (!isActiveCase(record.status)) return null;
  const { icon, text, value, coming, alone } = arrivalOf(record, minutes);
  // Short values such as "12 min" are set large. From 18 characters on, the smaller strong kind is
  // used, so that a sentence fits beside the icon.
  const short = value.length < 18;
  // When alone is set, the care tone takes the place of the case's own and colours edge, icon and
  // small text; the value itself then stays in ink.
  const tone = alone ? "care" : wordsFor(record).tone;
  return (
    <Card edge={color[tone]} style={[styles.arrival, alone && styles.alone]}>
      <Glyph icon={icon} size={52} tint={tintOf(tone)} />
      <View style={styles.words}>
        <Text kind="small" tone={alone ? "care" : "dim"}>
          {text}
        </Text>
        <Text kind={short ? "large" : "strong"} tone={alone ? "ink" : tone}>
          {value}
        </Text>
      </View>
      {coming ? (
        <Pulse>
          <View
            style={[styles.dot, { backgroundColor: color[tone], boxShadow: `0 0 0 6px ${tintOf(tone)}` }]}
          />
        </Pulse>
      ) : null}
    </Card>
  );
};

export const CurrentStatus = ({ record }: { record: EmergencyCase }) => {
  // There may be no sentence for a case; the card then shows only its title and the badge.
  const sentence = sentenceOf(record);
  return (
    <Card title="Current Status" right={<Badge text={labelOf(record)} tone={statusTone(record.status)} />}>
      {sentence ? <Text>{`${sentence.icon} ${sentence.text}`}</Text> : null}
    </Card>
  );
};

/**
 * The dot's margin of 6 matches the 6px ring that its shadow draws, so the ring has room. The
 * words keep a width of at least 120, and the row wraps when that does not fit.
 */
const styles = StyleSheet.create({
  arrival: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  alone: { backgroundColor: color.careTint, borderColor: color.care },
  words: { flex: 1, minWidth: 120 },
  dot: {
    width: 16,
    height: 16,
    margin: 6,
    borderRadius: radius.round,
  },
});
