import { router } from "expo-router";
import type { DrugInteractionResult } from "@/domain/drugCheck";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { useOnlyOne } from "@/widgets/kit/Fold";
import { legible } from "@/widgets/kit/legible";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { InteractionCard } from "./InteractionCard";
import { getRiskStyle } from "./risks";

const isGrave = ({ severity }: { severity: string }) => severity === "severe" || severity === "critical";

interface Props {
  result: DrugInteractionResult | { error: string };
  /** Asks the assistant about the list. */
  onDiscuss: () => void;
  onAgain: () => void;
}

export function ResultView({ result, onDiscuss, onAgain }: Props) {
  const only = useOnlyOne<number>();
  if ("error" in result)
    return (
      <Empty
        icon="😕"
        title="Could Not Check"
        text={result.error}
        action={{ title: "Try Again", onPress: onAgain }}
      />
    );

  const { overall_risk, medications = [], interactions = [], general_advice = [] } = result;
  const { label, icon, hue } = getRiskStyle(overall_risk);
  return (
    <>
      <Card style={{ borderColor: hue, borderWidth: 2 }}>
        <Row icon={icon} tint={`${hue}15`} title="Overall Risk Level">
          <Text kind="large" style={{ color: legible(hue) }}>
            {label}
          </Text>
        </Row>
        <Figures
          figures={[
            { label: "Drugs", value: result.medication_count },
            {
              label: "Interactions",
              value: result.interaction_count ?? 0,
              tone: interactions.some(isGrave) ? "emergency" : "ink",
            },
          ]}
        />
        <Text>{result.overall_summary}</Text>
      </Card>

      {result.consult_doctor ? (
        <Card edge={hue} title="⚠️ Consult Your Doctor">
          {result.consult_reason ? <Text>{result.consult_reason}</Text> : null}
          <Button title="Find Doctor" onPress={() => router.push("/main/find-doctors")} />
        </Card>
      ) : null}

      {medications.length ? (
        <Section title="💊 Your Medications">
          {medications.map(({ name, generic_name, drug_class, common_uses }, at) => (
            <Card
              key={at}
              title={name || generic_name}
              subtitle={[
                generic_name && generic_name !== name ? `(${generic_name})` : "",
                drug_class,
                common_uses && `Used for: ${common_uses}`,
              ]
                .filter(Boolean)
                .join("\n")}
            />
          ))}
        </Section>
      ) : null}

      {interactions.length ? (
        <Section title="⚡ Interactions Found">
          {interactions.map((interaction, at) => (
            <InteractionCard key={at} interaction={interaction} {...only(at)} />
          ))}
        </Section>
      ) : // Nothing is known to be safe beside a medicine that nobody knows, or that this person must not take.
      overall_risk && !result.consult_doctor ? (
        <Notice
          tone="good"
          icon="✅"
          title="No Significant Interactions Found"
          text="Based on our analysis, no major interactions were detected between your medications."
        />
      ) : null}

      {general_advice.length ? (
        <Section title="📝 General Advice">
          <Notice lines={general_advice} />
        </Section>
      ) : null}

      <Button title="🩺 Discuss with Dr. Zivanta" onPress={onDiscuss} />
      <Button kind="outline" title="Check Different Medications" onPress={onAgain} />
      <Text kind="small" tone="dim">
        ⚕️ This check is for informational purposes only. Never stop or change medications without consulting
        your doctor or pharmacist.
      </Text>
    </>
  );
}
