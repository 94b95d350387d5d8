import { useIsFocused } from "expo-router";
import { type ReactNode, useEffect, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { CAPABILITIES } from "@/domain/healthScore";
import { color } from "@/platform/theme";
import { goBack, openFromOutside, openTab } from "@/services/navigation";
import { useNudges } from "@/services/nudges";
import { useUserId } from "@/stores/auth";
import { useHealthScoreStore } from "@/stores/healthScore";
import { Badge } from "./kit/Badge";
import { Button } from "./kit/Button";
import { Card } from "./kit/Card";
import { Hero } from "./kit/Hero";
import { Progress } from "./kit/Progress";
import { Row } from "./kit/Row";
import { Screen } from "./kit/Screen";
import { Section } from "./kit/Section";
import { Loading } from "./kit/States";
import { Text } from "./kit/Text";

interface Props {
  requiredScore: number;
  /** What the lock screen calls the feature. */
  featureName?: string;
  children: ReactNode;
}

/** Shows a feature to people whose health score is high enough, and to others the fastest way there. */
export function CapabilityGate({ requiredScore, featureName, children }: Props) {
  const userId = useUserId();
  const { score, loading, fetchScore } = useHealthScoreStore();
  const [asked, setAsked] = useState(false);

  useEffect(() => {
    if (userId) fetchScore(userId);
    setAsked(true);
  }, [userId, fetchScore]);

  if (score === null && userId && (loading || !asked))
    return (
      <Screen scroll={false}>
        <Loading />
      </Screen>
    );
  if (score === null || score >= requiredScore) return children;
  return (
    <LockScreen
      userId={userId}
      score={score}
      requiredScore={requiredScore}
      name={
        featureName ??
        CAPABILITIES.find((entry) => entry.score === requiredScore)?.capability ??
        "This Feature"
      }
    />
  );
}

interface LockProps {
  userId: string | undefined;
  score: number;
  requiredScore: number;
  name: string;
}

function LockScreen({ userId, score, requiredScore, name }: LockProps) {
  const nudges = useNudges(userId);
  const inFront = useIsFocused();
  const fetchScore = useHealthScoreStore((state) => state.fetchScore);
  const percent = Math.round((score / requiredScore) * 100);

  // Whoever comes back from earning the points finds the feature open.
  useEffect(() => {
    if (inFront && userId) fetchScore(userId, true);
  }, [inFront, userId, fetchScore]);

  return (
    <Screen>
      <Hero icon="🔒" title="Feature Locked" text={`${name} requires a Zidezu Score of ${requiredScore}`} />

      <Card>
        <View style={styles.scores}>
          <Figure value={score} label="Your Score" />
          <Text kind="large" tone="dim" aria-hidden>
            →
          </Text>
          <Figure value={requiredScore} label="Required" />
        </View>
        <Progress label="Your way to the required score" value={percent / 100} />
        <Text kind="small" tone="dim" center>
          {requiredScore - score} more points needed ({percent}% there)
        </Text>
      </Card>

      {nudges.data?.nudges.length ? (
        <Section title="🚀 Fastest way to unlock">
          <Card>
            {nudges.data.nudges.slice(0, 3).map(({ id, icon, title, message, points, action }) => (
              <Row
                key={id}
                icon={icon}
                title={title}
                subtitle={message}
                right={<Badge tone="good" text={`+${points}`} />}
                onPress={action && action !== "checkin" ? () => openFromOutside(action) : undefined}
              />
            ))}
          </Card>
        </Section>
      ) : null}
      {nudges.loading ? <ActivityIndicator color={color.action} /> : null}

      <Button title="📊 View Full Zidezu Score" onPress={() => openTab("/main/profile")} />
      <Button kind="plain" title="← Go Back" onPress={goBack} />
    </Screen>
  );
}

const Figure = ({ value, label }: { value: number; label: string }) => (
  <View style={styles.figure}>
    <Text kind="huge">{value}</Text>
    <Text kind="small" tone="dim">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  scores: { flexDirection: "row", alignItems: "center", justifyContent: "space-evenly" },
  figure: { alignItems: "center" },
});
