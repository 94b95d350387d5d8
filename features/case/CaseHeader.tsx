import { StyleSheet, View } from "react-native";
import { isActiveCase } from "@/domain/caseStatus";
import { clockTime } from "@/domain/date";
import { type EmergencyCase, isNotFound, mustSayWhere } from "@/domain/emergency";
import { useNarrow } from "@/platform/room";
import { color, column, radius, space } from "@/platform/theme";
import { goBack, goHome } from "@/services/navigation";
import { IconButton } from "@/widgets/kit/IconButton";
import { Text } from "@/widgets/kit/Text";
import { CallAndSayWhere } from "@/widgets/sos/CallAndSayWhere";
import { arrivalOf, sentenceOf } from "./progressWords";
import { Critical } from "./Urgent";
import type { LiveCase } from "./useLiveCase";
import { wordsFor } from "./words";

interface Props {
  record: EmergencyCase;
  minutes?: number;
  live: LiveCase;
}

/** Stays in view while the page scrolls: who is coming, and when, is never more than a glance away. */
export function CaseHeader({ record, minutes, live: { live, lostSince, refreshing, reload } }: Props) {
  const arrival = arrivalOf(record, minutes);
  const sentence = sentenceOf(record) ?? { icon: arrival.icon, text: arrival.text };
  const soon = isActiveCase(record.status) && arrival.coming;

  const words = wordsFor(record);
  const narrow = useNarrow();
  const titles = (
    <View style={styles.titles}>
      <Text kind="heading" aria-level={1} tone="onColor" maxFontSizeMultiplier={1.4}>
        {words.screen}
      </Text>
      <View style={styles.state}>
        <View style={styles.badge}>
          <Text kind="tiny" tone="onColor" maxFontSizeMultiplier={1.4} style={styles.bold}>
            ● {live ? "LIVE" : "POLLING"}
          </Text>
        </View>
        <Text kind="small" tone="onColor" maxFontSizeMultiplier={1.4}>
          #{(record._id ?? "").slice(-6)}
        </Text>
      </View>
    </View>
  );

  return (
    <View style={{ backgroundColor: color[words.tone] }}>
      <View style={styles.column}>
        <View style={styles.row}>
          <IconButton icon="←" label="Back" onPress={goBack} tone="onColor" style={styles.control} />
          {narrow ? <View style={styles.titles} /> : titles}
          <IconButton
            icon="↻"
            label="Refresh"
            onPress={reload}
            busy={refreshing}
            tone="onColor"
            style={styles.control}
          />
          <IconButton icon="🏠" label="Home" onPress={goHome} style={styles.control} />
        </View>
        {narrow ? titles : null}

        <View style={styles.glance}>
          <View aria-live="polite" style={styles.sentence}>
            <Text kind="strong" tone="onColor" maxFontSizeMultiplier={1.6}>
              {sentence.text}
            </Text>
          </View>
          {soon ? (
            <View
              accessible
              role="img"
              aria-label={`Arriving in about ${minutes} ${minutes === 1 ? "minute" : "minutes"}`}
            >
              <Text kind="large" tone="onColor" maxFontSizeMultiplier={1.6}>
                {arrival.value}
              </Text>
            </View>
          ) : null}
        </View>
        {!narrow && mustSayWhere(record) ? (
          <CallAndSayWhere what={isNotFound(record) ? "the address" : undefined} />
        ) : null}
        {lostSince ? (
          <Text role="alert" kind="small" tone="onColor">
            No connection. This is how it stood at {clockTime(lostSince)}.
          </Text>
        ) : null}
      </View>
      {narrow ? null : <Critical record={record} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    ...column,
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  row: { flexDirection: "row", alignItems: "center", gap: space.xs },
  control: { borderRadius: radius.round, backgroundColor: "rgba(255, 255, 255, 0.16)" },
  titles: { flex: 1, paddingHorizontal: space.xs },
  state: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  badge: { paddingHorizontal: space.s, borderRadius: radius.round, backgroundColor: "rgba(22, 32, 42, 0.3)" },
  bold: { fontWeight: "700" },
  glance: { flexDirection: "row", alignItems: "center", gap: space.m, paddingHorizontal: space.xs },
  sentence: { flex: 1 },
});
