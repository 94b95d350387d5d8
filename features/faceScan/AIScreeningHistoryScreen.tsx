/*
 * Loads the user's latest face screenings and shows them as three summary figures followed by one
 * card each. A card opens the results route with the screening's id, where the same history is
 * searched for it. Loading, failure and an empty history are left to the shared loading widget,
 * which receives the whole load object, as does the screen's refresh.
 */
import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import type { ScreeningHistoryItem } from "@/domain/screening";
import { space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { MOST_SHOWN, screeningTimeText } from "./history";
import { badgeColor, getHealthScore } from "./looks";

/**
 * Stands outside the component because it depends on no state; the router object can be used
 * without a hook.
 */
const EMPTY = {
  icon: "📋",
  title: "No Screenings Yet",
  text: "Start your first AI health screening to see your history here.",
  action: { title: "Start First Scan", onPress: () => router.push("/main/ai-doctor/face-scan") },
};

/** All face scans so far, the newest first. */
export function AIScreeningHistoryScreen() {
  // The request asks for at most 50 records, so the figures below count what was loaded, which may
  // be fewer than the person has ever made.
  const history = useAnswer(
    "GET /api/ai-doctor/history/:userId",
    { userId: useUserId(), query: { limit: MOST_SHOWN } },
    { take: "screenings", doing: "fetching history" },
  );
  // The "Latest" figure reads the first screening unchecked, so it relies on Loaded showing EMPTY
  // for an empty list and on the answer's order. The subtitle counts 0 while data is absent, and
  // is dropped after a failure.
  return (
    <Screen
      title="Screening History"
      subtitle={history.failed ? undefined : `${history.data?.length ?? 0} records`}
      refresh={history}
    >
      <Loaded
        load={history}
        loading="Loading history..."
        failed="Your screenings could not be loaded."
        empty={EMPTY}
      >
        {(screenings) => (
          <>
            <Card>
              <Figures
                figures={[
                  { label: "Total Scans", value: screenings.length },
                  {
                    label: "Shared",
                    value: screenings.filter(({ shared_with_doctors: doctors }) => doctors.length).length,
                  },
                  { label: "Latest", value: new Date(screenings[0]!.created_at).toLocaleDateString() },
                ]}
              />
            </Card>
            {screenings.map((screening) => (
              <ScreeningCard key={screening.screening_id} screening={screening} />
            ))}
          </>
        )}
      </Loaded>
    </Screen>
  );
}

function ScreeningCard({ screening }: { screening: ScreeningHistoryItem }) {
  // The default lets the excerpt below be cut even when the text is absent; the card then shows
  // just the three dots.
  const { screening_id: id, created_at, analysis_type, analysis_result = "" } = screening;
  // A count of 0 must go through the ternary below: with && React Native would get a bare 0
  // outside a Text.
  const { length: doctors } = screening.shared_with_doctors;
  // Read out of the analysis text, so it can be missing. The badge tests for undefined, not for
  // falsiness, so that a score of 0 still shows as 0/10.
  const score = getHealthScore(screening);
  return (
    <Card
      title={id}
      subtitle={screeningTimeText(created_at)}
      right={score === undefined ? null : <Badge hue={badgeColor(score)} text={`${score}/10`} />}
      onPress={() => router.push({ pathname: "/main/ai-doctor/results", params: { id } })}
    >
      <Text kind="label">{analysis_type === "comprehensive" ? "🔍 Full Screening" : "⚡ Quick Scan"}</Text>
      <Text kind="small" numberOfLines={2}>{`${analysis_result.slice(0, 150)}...`}</Text>
      <View style={styles.foot}>
        {doctors ? <Badge tone="good" text={`Shared with ${doctors} doctor(s)`} /> : null}
        <Text kind="label" tone="action" style={styles.end}>
          View Details →
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  end: { marginLeft: "auto" },
});
