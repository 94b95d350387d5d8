import { router } from "expo-router";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";

const FEATURES = [
  {
    icon: "📷",
    title: "Face Zidezu Scan",
    subtitle: "AI-powered facial analysis for health indicators",
    path: "/main/ai-doctor/face-scan",
  },
  {
    icon: "💬",
    title: "AI Zidezu Assistant",
    subtitle: "Ask health questions to our AI doctor",
    path: "/main/ai-doctor/chat",
  },
  {
    icon: "📋",
    title: "Screening History",
    subtitle: "View your past health screenings",
    path: "/main/ai-doctor/history",
  },
] as const;

const ANALYSED = [
  { icon: "👁️", title: "Eye Zidezu", subtitle: "Sclera, redness, puffiness" },
  { icon: "🎨", title: "Skin Zidezu", subtitle: "Color, texture, conditions" },
  { icon: "😴", title: "Fatigue Signs", subtitle: "Dark circles, stress indicators" },
  { icon: "💧", title: "Hydration", subtitle: "Skin moisture levels" },
  { icon: "🩸", title: "Anemia Indicators", subtitle: "Pallor, lip color" },
  { icon: "⚖️", title: "General Wellness", subtitle: "Overall health assessment" },
];

/** The way to the face scan, to the AI doctor's chat and to earlier screenings. */
export function AIDoctorHomeScreen() {
  const recent = useAnswer(
    "GET /api/ai-doctor/history/:userId",
    { userId: useUserId(), query: { limit: 3 } },
    { take: "screenings", doing: "fetching screenings" },
  ).data;
  return (
    <Screen title="AI Doctor Yorva Zidezu" subtitle="Advanced Zidezu Screening">
      <Card>
        <Hero
          icon="🩺"
          title="AI-Powered Zidezu Screening"
          text="Use advanced AI technology to screen for potential health indicators through facial analysis. Get instant insights and recommendations."
        />
        <Button title="Start Face Scan" onPress={() => router.push("/main/ai-doctor/face-scan")} />
      </Card>
      <Notice
        tone="care"
        icon="⚠️"
        text="This AI screening is for informational purposes only and is not a substitute for professional medical advice, diagnosis, or treatment."
      />
      <Section title="Features">
        {FEATURES.map(({ path, ...card }) => (
          <Card key={path} {...card} onPress={() => router.push(path)} />
        ))}
      </Section>
      {recent?.length ? (
        <Section
          title="Recent Screenings"
          right={
            <Button
              kind="plain"
              small
              title="View All →"
              onPress={() => router.push("/main/ai-doctor/history")}
            />
          }
        >
          {recent.map(({ screening_id, analysis_type, created_at }) => (
            <Card
              key={screening_id}
              icon="📊"
              title={analysis_type === "comprehensive" ? "Full Screening" : "Quick Scan"}
              subtitle={new Date(created_at).toLocaleDateString()}
              right={<Badge tone="action" text="View" />}
              onPress={() =>
                router.push({ pathname: "/main/ai-doctor/results", params: { id: screening_id } })
              }
            />
          ))}
        </Section>
      ) : null}
      <Section title="What We Analyze">
        <Grid columns={2}>
          {ANALYSED.map((area) => (
            <Card key={area.title} {...area} />
          ))}
        </Grid>
      </Section>
    </Screen>
  );
}
