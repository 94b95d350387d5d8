import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Meter } from "@/widgets/kit/Meter";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Section } from "@/widgets/kit/Section";
import { Empty } from "@/widgets/kit/States";
import { toneOfScore } from "@/widgets/score/scoreColor";
import { type FamilyHealthMember, getAllFamilyRisks, getCommonConditions } from "./rules";

/** The family side by side: who is how, and what they have in common. */
export function Comparison({ members }: { members: readonly FamilyHealthMember[] }) {
  const risks = getAllFamilyRisks(members).slice(0, 5);
  const conditions = getCommonConditions(members).slice(0, 5);
  return (
    <Section title="Comparative Analysis">
      <Card title="📊 Zidezu Scores">
        {members.map(({ id, name, healthSummary }) => {
          const score = healthSummary?.overallHealthScore?.score || undefined;
          return (
            <Meter
              key={id}
              label={name}
              value={`${score ?? "--"}`}
              share={(score ?? 0) / 100}
              fill={color[toneOfScore(score) ?? "dim"]}
            />
          );
        })}
      </Card>
      {risks.length ? (
        <Card title="⚠️ Shared Zidezu Risks" subtitle="Risks that affect multiple family members">
          <Rows>
            {risks.map(({ text, names }) => (
              <Row key={text} title={text} subtitle={`${names.length} members\n${names.join(", ")}`} />
            ))}
          </Rows>
        </Card>
      ) : null}
      {conditions.length ? (
        <Card
          title="🏥 Common Conditions"
          subtitle="Conditions found in multiple family members (may indicate genetic factors)"
        >
          <Rows>
            {conditions.map(({ text, names }) => (
              <Row key={text} title={text} subtitle={`Affects: ${names.join(", ")}`} />
            ))}
          </Rows>
        </Card>
      ) : null}
      {risks.length || conditions.length ? null : (
        <Empty
          icon="📋"
          title="Nothing to compare yet"
          text="Upload more health records for each family member to see comparative analysis"
        />
      )}
    </Section>
  );
}
