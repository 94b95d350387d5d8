/*
 * Loads the person's risk profile and lays it out by urgency. The screen handles loading, failure
 * and the empty answer; `Profile` then gets the fields spread as props and shows a section only
 * for what has content. Immediate issues come with help buttons and a helpline ahead of the other
 * risks, which `Risks` draws alike for the short and the long term.
 */
import { router } from "expo-router";
import type { RiskProfile } from "@/domain/commandCenter";
import { dayAndTimeText } from "@/domain/date";
import type { FutureRisk } from "@/domain/healthRecord";
import { color } from "@/platform/theme";
import { useRisks } from "@/services/risks";
import { Risk, toneOfProbability } from "@/widgets/HealthSummary";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Ring } from "@/widgets/kit/Ring";
import { Row } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Steps } from "@/widgets/kit/Steps";
import { Text } from "@/widgets/kit/Text";
import { toneOfScore } from "@/widgets/score/scoreColor";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { Helpline } from "@/widgets/sos/Helpline";

/**
 * Offered where a loaded profile holds no risks in any of the three categories.
 */
const upload = { title: "Upload Zidezu Records", onPress: () => router.push("/main/health-records") };

/** What the person's records warn of. */
export function RiskPredictionsScreen() {
  // The same answer drives both the loading states and the refresh, so pulling down reloads just
  // what is shown here.
  const risks = useRisks();
  return (
    <Screen title="Zidezu Awareness Insights" refresh={risks}>
      <Loaded
        load={risks}
        loading={"Reviewing your health information...\nThis may take a moment"}
        failed="Failed to load risk predictions. Please try again."
        empty={{
          icon: "📋",
          title: "No Data Available",
          text: "Upload your health records to see risk predictions.",
        }}
      >
        {(profile) => <Profile {...profile} />}
      </Loaded>
    </Screen>
  );
}

/**
 * Takes a partial profile, as older or sparse answers may lack fields. The `= []` defaults stand
 * in for undefined only, not for null.
 */
function Profile({
  patientName,
  lastAnalyzed,
  overallHealthScore: score,
  riskCategories,
  abnormalValues = [],
  vaccineAlerts = [],
  recommendations = [],
}: Partial<RiskProfile>) {
  // A missing or null `riskCategories` turns into three empty lists, so the lengths below can be
  // read without further checks.
  const { immediate = [], shortTerm = [], longTerm = [] } = riskCategories ?? {};
  // The score card needs a score above 0; a 0 is left out, not drawn as an empty ring. Of the
  // abnormal values the first ten are shown, keyed by position because names can repeat or fall
  // back to "Test". A status of "critical" or "abnormal" gets a tone, and others get the fixed
  // yellow. The closing hint looks at the three risk lists alone, so it can stand below values,
  // vaccines or recommendations.
  return (
    <>
      <Row
        icon="👤"
        kind="heading"
        title={patientName || "Patient"}
        subtitle={`Last analyzed: ${lastAnalyzed ? dayAndTimeText(lastAnalyzed) : "Unknown"}`}
      />
      {score && score.score > 0 ? (
        <Card title="Overall Zidezu Score" style={{ alignItems: "center" }}>
          <Ring label="Overall Zidezu Score" value={score.score} fill={color[toneOfScore(score.score)!]} />
          <Text center>{score.interpretation}</Text>
        </Card>
      ) : null}
      {immediate.length ? (
        <Section title="🚨 Immediate Attention Required">
          <HelpButtons />
          <Helpline texts={immediate.map(({ action }) => action)} />
          {immediate.map(({ issue, action }) => (
            <Card key={issue} edge={color.emergency} title={issue} tone="emergency">
              <Text>{action}</Text>
            </Card>
          ))}
        </Section>
      ) : null}
      <Risks title="⚠️ High Priority Risks" risks={shortTerm} />
      <Risks title="📊 Long-term Zidezu Risks" risks={longTerm} />
      {abnormalValues.length ? (
        <Section title="🔬 Values to Monitor">
          {abnormalValues.slice(0, 10).map(({ name = "Test", status = "", value, reference }, i) => (
            <Card
              key={i}
              title={name}
              badge={
                <Badge
                  text={status.toUpperCase()}
                  tone={status === "critical" ? "emergency" : status === "abnormal" ? "care" : undefined}
                  hue={status === "critical" || status === "abnormal" ? undefined : "#F9A825"}
                />
              }
            >
              <Text>{value}</Text>
              {reference ? <Text kind="small" tone="dim">{`Normal: ${reference}`}</Text> : null}
            </Card>
          ))}
        </Section>
      ) : null}
      {vaccineAlerts.length ? (
        <Section title="💉 Vaccination Alerts">
          {vaccineAlerts.map(({ vaccine, reason }) => (
            <Card key={vaccine} title={vaccine} subtitle={reason} />
          ))}
        </Section>
      ) : null}
      {recommendations.length ? (
        <Section title="💡 Recommendations">
          <Card>
            <Steps steps={recommendations.map((title) => ({ title }))} />
          </Card>
        </Section>
      ) : null}
      {immediate.length || shortTerm.length || longTerm.length ? null : (
        <Empty
          icon="📋"
          title="No Zidezu Awareness Insights Yet"
          text="Upload your health records to get AI-generated wellness insights and topics to discuss with your healthcare provider."
          action={upload}
        />
      )}
    </>
  );
}

/**
 * An empty list gives nothing at all, so no heading stands without cards. The risk's name is the
 * key and has to be unique within its list.
 */
const Risks = ({ title, risks }: { title: string; risks: readonly FutureRisk[] }) =>
  risks.length ? (
    <Section title={title}>
      {risks.map((risk) => {
        // A probability for which there is no tone gets the muted edge.
        const tone = toneOfProbability(risk.probability);
        return (
          <Card key={risk.risk} edge={tone ? color[tone] : color.muted}>
            <Risk {...risk} tips="Prevention Tips:" />
          </Card>
        );
      })}
    </Section>
  ) : null;
