/*
 * Draws one visit as a pressable card: a small calendar leaf with the day and month, the diagnosis
 * with doctor and facility beside it, and a foot with the number of medications and the follow-up.
 * It keeps no state and opens nothing itself; a press is handed to the caller through onPress.
 */
import { StyleSheet, View } from "react-native";
import type { PatientConsultation } from "@/domain/consultation";
import { dateOf, dayText } from "@/domain/date";
import { color, radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Arrow } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

interface Props {
  consultation: PatientConsultation;
  onPress: () => void;
}

/**
 * Shared with the details sheet, so that a visit without a diagnosis reads the same in the list
 * and when opened.
 */
export const NO_DIAGNOSIS = "No diagnosis noted";

/** A visit in the history: when, what was found, and with whom. */
export const ConsultationCard = ({ consultation, onPress }: Props) => {
  const { date, diagnosis, doctorName, facilityName, medications, followUpDate } = consultation;
  // Only the first ten characters, YYYY-MM-DD, go into the date, so a time of day after them plays
  // no part in which day is shown.
  const day = dateOf(date.slice(0, 10));
  // An empty diagnosis falls back to the shared text, and an empty facility takes no line at all.
  // The count is plural except for one: "0 medications", "1 medication", "2 medications". The list
  // itself has to be there, as its length is read without a check.
  return (
    <Card onPress={onPress}>
      <View style={styles.row}>
        <View style={styles.date}>
          <Text kind="lead">{day.getDate()}</Text>
          <Text kind="tiny">{day.toLocaleDateString("en-IN", { month: "short" }).toUpperCase()}</Text>
        </View>
        <View style={styles.words}>
          <Text kind="strong" numberOfLines={1}>
            {diagnosis || NO_DIAGNOSIS}
          </Text>
          <Text kind="small" tone="dim">
            👨‍⚕️ {doctorName}
          </Text>
          {facilityName ? (
            <Text kind="small" tone="dim">
              🏥 {facilityName}
            </Text>
          ) : null}
        </View>
        <Arrow />
      </View>
      <View style={styles.foot}>
        <Text kind="small">
          💊 {medications.length} medication{medications.length === 1 ? "" : "s"}
        </Text>
        {followUpDate ? <Text kind="small">📅 Follow-up: {dayText(followUpDate)}</Text> : null}
      </View>
    </Card>
  );
};

/**
 * The words take the width left between date and arrow, which is what makes a long diagnosis end
 * in one line. The minimum width of the date keeps cards with one-digit and two-digit days
 * aligned.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m },
  date: {
    alignItems: "center",
    minWidth: 52,
    paddingVertical: space.xs,
    borderRadius: radius.small,
    backgroundColor: color.actionTint,
  },
  words: { flex: 1, gap: 2 },
  foot: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: space.m,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderColor: color.line,
  },
});
