import type { ReactNode } from "react";
import { View } from "react-native";
import type { FutureRisk, PatientHealthSummary, VaccineRecommendation } from "@/domain/healthRecord";
import type { Tone } from "@/platform/theme";
import { Badge } from "./kit/Badge";
import { Card } from "./kit/Card";
import { Row } from "./kit/Row";
import { Rows } from "./kit/Rows";
import { Text } from "./kit/Text";
import { HelpButtons } from "./sos/HelpButtons";
import { Helpline } from "./sos/Helpline";

/** The parts of what is known of a person, for all pages that show some of it. */

/** Who is told to go to a hospital now has 112 at hand, and who feels very low somebody to talk to. */
export const HelpFor = ({
  riskLevel,
  aiInsights = "",
}: Pick<PatientHealthSummary, "riskLevel" | "aiInsights">) => (
  <>
    {riskLevel === "critical" ? <HelpButtons /> : null}
    <Helpline texts={[aiInsights]} />
  </>
);

interface IssuesProps {
  title: string;
  /** What the two kinds are called. */
  names?: readonly [critical: string, generic: string];
  issues?: PatientHealthSummary["currentIssues"];
  /** They need somebody now. */
  urgent?: boolean;
}

export function Issues({ title, names, issues, urgent }: IssuesProps) {
  const { critical = [], generic = [] } = issues ?? {};
  if (!critical.length && !generic.length) return null;
  const part = (name: string | undefined, sign: string, lines: readonly string[], tone?: Tone) =>
    lines.length ? (
      <View>
        {name ? (
          <Text kind="strong" tone={tone}>
            {name}
          </Text>
        ) : null}
        {lines.map((line) => (
          <Text key={line} tone={tone}>{`${sign} ${line}`}</Text>
        ))}
      </View>
    ) : null;
  return (
    <Card title={title}>
      {part(names?.[0], "●", critical, urgent ? "emergency" : undefined)}
      {part(names?.[1], "○", generic)}
    </Card>
  );
}

const probabilities: Record<string, Tone> = { High: "emergency", Medium: "care", Low: "good" };

/** For a word that nobody knows there is no colour. */
export const toneOfProbability = (probability: string): Tone | undefined => probabilities[probability];

interface RiskProps extends FutureRisk {
  /** Stands above the tips. */
  tips?: string;
}

export const Risk = ({
  risk,
  probability,
  basedOn,
  preventionTips = [],
  tips = "Prevention:",
}: RiskProps) => (
  <Row title={risk} badge={<Badge text={probability} tone={toneOfProbability(probability)} />}>
    {basedOn ? <Text kind="small" tone="dim">{`Based on: ${basedOn}`}</Text> : null}
    {preventionTips.length ? <Text kind="label">{tips}</Text> : null}
    {preventionTips.map((tip) => (
      <Text key={tip} kind="small">{`• ${tip}`}</Text>
    ))}
  </Row>
);

interface RisksProps {
  risks?: readonly FutureRisk[];
  children?: ReactNode;
}

export const FutureRisks = ({ risks = [], children }: RisksProps) =>
  risks.length ? (
    <Card title="⚠️ Future Zidezu Risks">
      <Rows>
        {risks.map((risk) => (
          <Risk key={risk.risk} {...risk} />
        ))}
      </Rows>
      {children}
    </Card>
  ) : null;

const Vaccine = ({ vaccine, priority, reason, source }: VaccineRecommendation) => (
  <Row
    title={vaccine}
    badge={<Badge text={priority} tone={priority === "High" ? "emergency" : "care"} />}
    subtitle={reason}
  >
    {source ? <Text kind="tiny" tone="dim">{`Source: ${source}`}</Text> : null}
  </Row>
);

export const Vaccines = ({ vaccines = [] }: { vaccines?: readonly VaccineRecommendation[] }) =>
  vaccines.length ? (
    <Card title="💉 Vaccine Recommendations">
      <Rows>
        {vaccines.map((vaccine) => (
          <Vaccine key={vaccine.vaccine} {...vaccine} />
        ))}
      </Rows>
    </Card>
  ) : null;
