/*
 * Shows a dashboard of the user's risk score and health figures, behind a gate that asks for a
 * score of 60. Two requests, one for the risk score and one for the averages, are joined into a
 * single load that drives both the loading states and the refresh of the screen. The cards inside
 * Loaded depend on that data, while the urgent part above and the shortcuts to the data sources
 * below stand outside it and do not wait for it.
 */
import { router } from "expo-router";
import { allOf, useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Empty, Loaded } from "@/widgets/kit/States";
import { CapabilityGate } from "@/widgets/score/CapabilityGate";
import { Urgent } from "@/widgets/sos/Urgent";
import { SHORTCUTS } from "./centerTables";
import { EmergencyRiskCard, QuickStatsCard, RecommendationsCard, ScoreCard, TrendsCard } from "./RiskCards";
import { ScoreComponents } from "./ScoreComponents";

/** How somebody is doing by all that is known, for those of whom enough is known. */
export const AdvancedHealthCenterScreen = () => (
  <CapabilityGate requiredScore={60} featureName="Predictive Risk Scoring">
    <RiskDashboard />
  </CapabilityGate>
);

/**
 * A component of its own, so that its two requests start only when the gate renders its children.
 */
function RiskDashboard() {
  const userId = useUserId();
  // Shared by both requests. It has no take, so each answer comes whole and the wanted field is
  // picked out further down, as riskScore and analytics.
  const options = { doing: "loading health data" };
  // The answer may come without a riskScore. Then an empty card takes the place of the score, and
  // the emergency, component, trend and recommendation cards are left out, while the assessment,
  // vaccination and quick stats cards remain.
  const risk = useAnswer("GET /api/health/risk-score/:userId", { userId }, options);
  // The summary is read from analytics without a check, so unlike riskScore it has to be there
  // once the load succeeds.
  const averages = useAnswer("GET /api/health/analytics/:userId", { userId }, options);
  // The names given here are the ones under which Loaded hands the two answers to its children, so
  // renaming one means changing the destructuring below as well.
  const load = allOf({ risk, averages });
  // Trends and recommendations are checked separately from the score itself, because a score can
  // come without them; an empty list of recommendations gets no card either. For the shortcuts,
  // badge and route are taken out first, since Row gets a drawn badge and a press handler in their
  // place.
  return (
    <Screen
      title="Zidezu Center"
      right={
        <IconButton
          icon="🤖"
          label="AI Zidezu Companion"
          flush="right"
          onPress={() => router.push("/main/health-companion")}
        />
      }
      refresh={load}
    >
      <Urgent />
      <Loaded
        load={load}
        loading={"Analyzing Your Zidezu\nCalculating personalized risk score..."}
        failed="Unable to load health data."
      >
        {({ risk: { riskScore }, averages: { analytics } }) => (
          <>
            {riskScore ? (
              <ScoreCard {...riskScore} />
            ) : (
              <Card>
                <Empty
                  icon="📋"
                  title="Not enough is known yet"
                  text="Take the assessment or fill in your daily log, and your risk score stands here."
                />
              </Card>
            )}
            <Card
              icon="📋"
              title="Take Zidezu Assessment"
              subtitle="Get personalized health insights"
              onPress={() => router.push("/main/health-assessment")}
            />
            <Card
              icon="💉"
              title="Vaccination Services"
              subtitle="Track & schedule for you & family"
              badge={<Badge tone="action" text="NEW" />}
              onPress={() => router.push("/main/vaccination")}
            />
            {riskScore ? (
              <>
                <EmergencyRiskCard {...riskScore} />
                <ScoreComponents components={riskScore.components} />
              </>
            ) : null}
            <QuickStatsCard {...analytics.summary} />
            {riskScore?.trends ? <TrendsCard trends={riskScore.trends} /> : null}
            {riskScore?.recommendations?.length ? (
              <RecommendationsCard recommendations={riskScore.recommendations} />
            ) : null}
          </>
        )}
      </Loaded>
      <Section title="🏥 Zidezu Data Sources">
        <Card>
          <Rows>
            {SHORTCUTS.map(({ badge, route, ...shortcut }) => (
              <Row
                key={shortcut.title}
                {...shortcut}
                badge={badge ? <Badge tone="action" text={badge} /> : null}
                onPress={() => router.push(route)}
              />
            ))}
          </Rows>
        </Card>
      </Section>
    </Screen>
  );
}
