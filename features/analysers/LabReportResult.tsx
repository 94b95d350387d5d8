import { router } from "expo-router";
import type { LabReportAnalysis, LabReportValue } from "@/domain/labReport";
import { isOpenQuestion } from "@/domain/records";
import { color } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { askZivanta } from "@/services/navigation";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Fold, useOnlyOne } from "@/widgets/kit/Fold";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { PaperPicture } from "@/widgets/kit/PaperPicture";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Steps } from "@/widgets/kit/Steps";
import { Text } from "@/widgets/kit/Text";
import { HospitalNow } from "@/widgets/sos/HospitalNow";
import { LookAtPaper } from "@/widgets/sos/LookAtPaper";
import { getOverallStyle, getStatusStyle } from "./reportLooks";

interface PastProps {
  id: string;
  onAnother: () => void;
}

/** A report that was analysed before. */
export function PastLabReport({ id, onAnother }: PastProps) {
  const past = useAnswer("GET /api/lab-report/detail/:reportId", { reportId: id }, { take: "report" });
  return (
    <Loaded load={past} failed="This report could not be loaded.">
      {({ analysis }) => <LabReportResult analysis={analysis} onAnother={onAnother} />}
    </Loaded>
  );
}

interface Props {
  analysis: LabReportAnalysis;
  /** What was photographed just now. */
  picture?: string;
  onAnother: () => void;
}

/** What the values of a report mean. */
export function LabReportResult({ analysis, picture, onAnother }: Props) {
  const { summary = "", values = [], key_findings = [], recommendations = [] } = analysis;
  const { specialist_recommended: specialist } = analysis;
  const others = recommendations.filter((advice) => !isOpenQuestion(advice));
  const only = useOnlyOne<number>();
  const discussWithAI = () =>
    askZivanta(
      `I just got my lab report analyzed. Here's the summary: ${summary.replace(/\.$/, "") || "My lab report"}. Can you help me understand the results better?`,
    );
  return (
    <>
      {analysis.follow_up_in === "now" ? <HospitalNow /> : null}
      <LookAtPaper questions={recommendations.filter(isOpenQuestion)} />
      {picture ? <PaperPicture uri={picture} title="Your report" /> : null}
      <Overview {...analysis} values={values} />
      {values.length ? (
        <Section title="📊 Lab Values">
          {values.map((value, i) => (
            <Value key={i} value={value} {...only(i)} />
          ))}
        </Section>
      ) : null}
      {key_findings.length ? (
        <Card title="🔍 Key Findings">
          {key_findings.map((finding) => (
            <Text key={finding}>{`• ${finding}`}</Text>
          ))}
        </Card>
      ) : null}
      {others.length ? (
        <Card title="💡 Recommendations">
          <Steps steps={others.map((title) => ({ title }))} />
        </Card>
      ) : null}
      {specialist && specialist !== "None" ? (
        <Card
          icon="👨‍⚕️"
          title="Specialist Recommended"
          subtitle={specialist}
          right={<Button small title="Find Doctor" onPress={() => router.push("/main/find-doctors")} />}
        />
      ) : null}
      <Button title="🩺 Discuss with Dr. Zivanta" onPress={discussWithAI} />
      <Button kind="outline" title="Analyze Another Report" onPress={onAnother} />
      <Notice text="⚕️ This AI analysis is for informational purposes only. Always consult your doctor for medical decisions." />
    </>
  );
}

function Overview({
  overall_status,
  report_type,
  values,
  summary,
  urgency,
  follow_up_in,
}: LabReportAnalysis) {
  const { icon, label, tone } = getOverallStyle(overall_status);
  const normal = values.filter(({ status }) => status === "normal").length;
  const flagged = values.length - normal;
  const isUrgent = urgency === "urgent";
  const followUp = isUrgent ? "🔴 Urgent Review Needed" : "📅 Follow-up Recommended";
  return (
    <Card style={{ borderColor: tone ? color[tone] : color.edge }}>
      <Hero icon={icon} title={report_type}>
        <Badge tone={tone} text={label} />
      </Hero>
      <Figures
        figures={[
          { label: "Normal", value: normal, tone: "good" },
          ...(flagged ? [{ label: "Flagged", value: flagged, tone: "emergency" } as const] : []),
        ]}
      />
      <Text>{summary}</Text>
      {urgency && urgency !== "routine" ? (
        <Notice
          tone={isUrgent ? "emergency" : "care"}
          title={[followUp, follow_up_in].filter(Boolean).join(" • ")}
        />
      ) : null}
    </Card>
  );
}

interface ValueProps {
  value: LabReportValue;
  open: boolean;
  onToggle: () => void;
}

function Value({ value, ...fold }: ValueProps) {
  const { icon, label, tone } = getStatusStyle(value.status);
  return (
    <Fold
      {...fold}
      edge={tone ? color[tone] : color.edge}
      title={value.test_name}
      subtitle={`Range: ${value.normal_range}`}
      right={<Badge tone={tone} text={`${icon} ${label}`} />}
      badge={<Text kind="lead">{`${value.value} ${value.unit}`}</Text>}
      hint={["Tap for details", ""]}
    >
      <Text>{value.explanation}</Text>
    </Fold>
  );
}
