import { router } from "expo-router";
import type { SymptomDiagnosis } from "@/domain/assistant";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Text } from "@/widgets/kit/Text";

const ROUTINE = { text: "📅 Routine", tone: undefined };
const URGENCIES: Partial<Record<string, { text: string; tone?: "emergency" | "care" | "good" }>> = {
  high: { text: "⚠️ Consider Soon", tone: "emergency" },
  medium: { text: "⏰ When Convenient", tone: "care" },
  low: { ...ROUTINE, tone: "good" },
};

/** What to talk about with which doctor, and the way to one. */
export function DiagnosisCard({ diagnosis }: { diagnosis: SymptomDiagnosis }) {
  const { condition, specialist, urgency, recommendations = [] } = diagnosis;
  const book = () =>
    router.push({
      pathname: "/main/find-doctors",
      params: {
        specialty: specialist || "General",
        fromSymptomChecker: "true",
        diagnosedCondition: condition || "",
      },
    });
  return (
    <Card title="💡 AI Wellness Insights">
      <Badge {...(URGENCIES[urgency] ?? ROUTINE)} />
      <Fact below label="Topics to Discuss with Your Doctor:" value={condition} />
      <Fact below label="Suggested Specialist Type:" value={specialist} />
      {recommendations.length ? (
        <>
          <Text kind="small" tone="dim">
            General Information:
          </Text>
          {recommendations.map((line) => (
            <Text key={line}>
              <Text tone="good">✓ </Text>
              {line}
            </Text>
          ))}
        </>
      ) : null}
      <Notice
        icon="ℹ️"
        text="This is general wellness information only, NOT medical advice. Always consult a qualified healthcare professional for diagnosis and treatment."
      />
      <Button title={`📅 Book ${specialist} Consultation`} onPress={book} />
    </Card>
  );
}
