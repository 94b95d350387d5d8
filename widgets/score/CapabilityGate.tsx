import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CAPABILITIES } from "@/domain/healthScore";
import { useHealthScoreStore } from "@/services/healthScore";
import { goBack, openFromOutside, openTab } from "@/services/navigation";
import { useNudges } from "@/services/nudges";
import { useUserId } from "@/stores/auth";
import { Badge } from "../kit/Badge";
import { Button } from "../kit/Button";
import { Card } from "../kit/Card";
import { Hero } from "../kit/Hero";
import { Progress } from "../kit/Progress";
import { Row } from "../kit/Row";
import { Rows } from "../kit/Rows";
import { Screen } from "../kit/Screen";
import { Section } from "../kit/Section";
import { Spinner } from "../kit/Spinner";
import { Loading } from "../kit/States";
import { Text } from "../kit/Text";

/** Who goes from one gate to the next is not looked up each time. */
const REUSE_FOR = 120_000;

interface Props {
  requiredScore: number;
  /** What the lock screen calls the feature. */
  featureName?: string;
  children: ReactNode;
}

/** Shows a feature to people whose health score is high enough, and to others the fastest way there. */
export function CapabilityGate({ requiredScore, featureName, children }: Props) {
  const userId = useUserId();
  const { data: health, loading } = useHealthScoreStore({ reuse: REUSE_FOR });

  if (userId && loading)
    return (
      <Screen scroll={false}>
        <Loading />
      </Screen>
    );
  // Nobody is kept out because the score could not be had.
  if (!health || health.score >= requiredScore) return children;
  return (
    <LockScreen
      userId={userId}
      score={health.score}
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
  const percent = Math.round((score / requiredScore) * 100);
  // Asked for on every return: whoever comes back from earning the points finds the feature open.
  useHealthScoreStore();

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
            <Rows>
              {nudges.data.nudges
                .filter(({ points }) => points > 0)
                .slice(0, 3)
                .map(({ id, icon, title, message, points, action }) => (
                  <Row
                    key={id}
                    icon={icon}
                    title={title}
                    subtitle={message}
                    right={<Badge tone="good" text={`+${points}`} />}
                    onPress={action && action !== "checkin" ? () => openFromOutside(action) : undefined}
                  />
                ))}
            </Rows>
          </Card>
        </Section>
      ) : null}
      {nudges.loading ? <Spinner /> : null}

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
