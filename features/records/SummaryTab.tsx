import { StyleSheet } from "react-native";
import type { HealthRecord, RecordListReply } from "@/domain/healthRecord";
import { openQuestionsIn, unreadIn } from "@/domain/records";
import { color } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { ListCard } from "@/widgets/kit/ListCard";
import { Ring } from "@/widgets/kit/Ring";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { LookAtPaper } from "@/widgets/sos/LookAtPaper";
import { Urgent, UrgentFor } from "@/widgets/sos/Urgent";
import { ListPart } from "./Analysis";
import { insightsOf } from "./insights";
import { formatDate } from "./report";

const bands = [
  { from: 80, fill: color.good, text: "Looking good!" },
  { from: 60, fill: color.care, text: "Some concerns to address" },
  { from: 0, fill: color.emergency, text: "Needs attention" },
];

interface Props {
  records: readonly HealthRecord[];
  /** Whom else something cannot wait for. */
  urgent: RecordListReply["urgent"];
  onOverall: () => void;
}

/** What the records of the family say together. */
export function SummaryTab({ records, urgent, onOverall }: Props) {
  const insights = insightsOf(records);
  const questions = [...new Set(openQuestionsIn(records))];
  const noScore = questions.length
    ? "First check the value that we could not read. See below."
    : !insights.flaggedValues.length &&
      records.every(({ aiAnalysis }) => !aiAnalysis?.testResults?.length) &&
      "No test values in these papers yet.";
  const { activeMedications, flaggedValues, recentDiagnoses, healthScore, lastCheckup, upcomingActions } =
    insights;
  const { fill, text } = bands.find(({ from }) => healthScore >= from)!;
  const unread = unreadIn(records);
  return (
    <>
      {/* Another record can bring another danger. */}
      <Urgent key={records.length} />
      {urgent.map((person, i) => (
        <UrgentFor key={i} {...person} />
      ))}
      <Card
        icon="📊"
        title="View Overall Zidezu Summary"
        subtitle={
          records.length === 1
            ? "AI-powered analysis of your record"
            : `AI-powered analysis of all your ${records.length} records`
        }
        onPress={onOverall}
      />
      <Card style={styles.score}>
        {noScore ? null : <Ring label="Zidezu Score" value={healthScore} fill={fill} />}
        <Text kind="lead">Zidezu Score</Text>
        <Text center>{noScore || text}</Text>
        {unread ? <Text center>{unread}</Text> : null}
        {noScore ? null : (
          <Text kind="small" tone="dim">
            By the values in these papers alone
          </Text>
        )}
        {lastCheckup ? (
          <Text kind="small" tone="dim">{`Last checkup: ${formatDate(lastCheckup)}`}</Text>
        ) : null}
      </Card>
      <LookAtPaper questions={questions} />
      {activeMedications.length ? (
        <Section title={`💊 Active Medications (${activeMedications.length})`}>
          <Tags
            tint={color.card}
            words={activeMedications
              .slice(0, 5)
              .map(({ name, dosage }) => [name, dosage].filter(Boolean).join(" · "))
              .concat(activeMedications.length > 5 ? `+${activeMedications.length - 5} more` : [])}
          />
        </Section>
      ) : null}
      {flaggedValues.length ? (
        <ListCard tone="emergency" title="⚠️ Values Needing Attention">
          {flaggedValues.slice(0, 3).map(({ name = "", value, reference, status, about }, i) => (
            <Row
              key={i}
              title={name}
              subtitle={[value, reference && `(Normal: ${reference})`, about && `\n${about}`]
                .filter(Boolean)
                .join(" ")}
              right={
                status ? (
                  <Badge
                    text={status.toUpperCase()}
                    tone={status === "critical" ? "emergency" : "care"}
                    solid={status === "critical"}
                  />
                ) : null
              }
            />
          ))}
        </ListCard>
      ) : null}
      {recentDiagnoses.length ? (
        <Section title="🏥 Conditions Mentioned">
          <Tags tint={color.card} words={recentDiagnoses} />
        </Section>
      ) : null}
      <ListPart
        title="📋 Recommended Actions"
        items={upcomingActions.filter((action) => !questions.includes(action)).slice(0, 3)}
      />
    </>
  );
}

const styles = StyleSheet.create({ score: { alignItems: "center" } });
