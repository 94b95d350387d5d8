import { StyleSheet, View } from "react-native";
import type { AIHealthDashboard } from "@/domain/healthRecord";
import { radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Progress } from "@/widgets/kit/Progress";
import { Ring } from "@/widgets/kit/Ring";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Text } from "@/widgets/kit/Text";
import { LookAtPaper } from "@/widgets/sos/LookAtPaper";
import { Urgent } from "@/widgets/sos/Urgent";
import { colorOfLevel, colorOfScore, colorOfStatus } from "./colors";

type Props = Pick<
  AIHealthDashboard,
  "healthScore" | "healthScoreLabel" | "dataCompleteness" | "overallSummary"
> &
  Partial<AIHealthDashboard>;

const Status = ({ status }: { status: string }) => <Badge text={status} hue={colorOfStatus(status)} />;

/** How things stand, and what to do. */
export const OverviewTab = ({
  healthScore,
  healthScoreLabel,
  questions = [],
  dataCompleteness,
  overallSummary,
  conditions = [],
  riskFactors = [],
  recommendations = [],
  preventiveCare = [],
  medications,
  labResults,
}: Props) => {
  const flagged = labResults?.flagged?.length ?? 0;
  // None is good news only where values were read, and none is in doubt.
  const isKnown = flagged > 0 || (healthScore !== undefined && !!labResults?.normal?.length);
  return (
    <>
      <Urgent />
      <LookAtPaper questions={questions} />
      <Card title="Zidezu Score">
        {healthScore === undefined ? null : (
          <View style={styles.ring}>
            <Ring
              label="Zidezu Score"
              value={healthScore}
              fill={colorOfScore(healthScore)}
              text={healthScoreLabel}
            />
          </View>
        )}
        <Progress label="Data completeness" value={dataCompleteness / 100} />
        <Text kind="small" tone="dim">{`${dataCompleteness}% data completeness`}</Text>
        <Text>{overallSummary}</Text>
      </Card>
      <Card>
        <Figures
          figures={[
            { label: "Active Medications", value: medications?.active?.length ?? 0 },
            { label: "Conditions", value: conditions.length },
            {
              label: "Flagged Results",
              value: isKnown ? flagged : "?",
              tone: flagged ? "emergency" : isKnown ? "good" : "care",
            },
          ]}
        />
      </Card>
      {conditions.length ? (
        <Card title="Zidezu Conditions">
          <Rows>
            {conditions.map(({ name, status, severity, since }) => (
              <Row
                key={name}
                title={name}
                badge={<Status status={status} />}
                subtitle={[`Severity: ${severity}`, since && `Since: ${since}`].filter(Boolean).join("\n")}
              />
            ))}
          </Rows>
        </Card>
      ) : null}
      {riskFactors.length ? (
        <Card title="Risk Factors">
          <Rows>
            {riskFactors.map(({ factor, action, level }) => (
              <Row
                key={factor}
                icon={<View style={[styles.bar, { backgroundColor: colorOfLevel(level) }]} />}
                title={factor}
                subtitle={action}
                right={<Badge text={level.toUpperCase()} hue={colorOfLevel(level)} />}
              />
            ))}
          </Rows>
        </Card>
      ) : null}
      {recommendations.length ? (
        <Card title="AI Recommendations">
          {recommendations.map((text) => (
            <View key={text} style={styles.advice}>
              <Text aria-hidden>💡</Text>
              <Text style={styles.words}>{text}</Text>
            </View>
          ))}
        </Card>
      ) : null}
      {preventiveCare.length ? (
        <Card title="Preventive Care">
          <Rows>
            {preventiveCare.map(({ item, dueDate, status }) => (
              <Row
                key={item}
                title={item}
                subtitle={dueDate && `${/^completed$/i.test(status) ? "Next" : "Due"}: ${dueDate}`}
                right={<Status status={status} />}
              />
            ))}
          </Rows>
        </Card>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  ring: { alignItems: "center" },
  bar: { width: 4, alignSelf: "stretch", minHeight: 32, borderRadius: radius.round },
  advice: { flexDirection: "row", gap: space.s },
  words: { flex: 1 },
});
