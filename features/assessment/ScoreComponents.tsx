/*
 * Draws the breakdown of a risk score, one foldable entry for each row of COMPONENTS and in that
 * table's order. The looks from the table and the data found under the same id are spread into one
 * set of props, the data last. Each entry carries a meter with its weight and score, and holds its
 * factors, whose status is turned into words and a tone through STATUSES.
 */
import type { RiskComponent, RiskFactor, RiskScore } from "@/domain/assessment";
import { color as colors } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Fold } from "@/widgets/kit/Fold";
import { Meter } from "@/widgets/kit/Meter";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Section } from "@/widgets/kit/Section";
import { COMPONENTS, STATUSES } from "./centerTables";

/** What the risk score is made of. */
export const ScoreComponents = ({ components }: Pick<RiskScore, "components">) => (
  <Section title="📊 Risk Score Breakdown" subtitle="What is weakest counts most: nothing better hides it.">
    {COMPONENTS.map(({ id, ...looks }) => (
      <ScoreComponent key={id} {...looks} {...components[id]} />
    ))}
  </Section>
);

/** Shown where nothing is known. */
const UNKNOWN = 50;

interface Props extends RiskComponent {
  icon: string;
  title: string;
  color: string;
}

/**
 * Spreading an undefined component adds no props, so the defaults here and UNKNOWN also cover one
 * that is absent. A score of 0 stays 0, because ?? replaces only null and undefined. A weight of
 * 0.2 reads "20% weight".
 */
const ScoreComponent = ({ icon, title, color, score, weight = 0.2, factors = [] }: Props) => (
  <Fold
    title={`${icon} ${title}`}
    brief={
      <Meter
        label={`${Math.round(weight * 100)}% weight`}
        value={`${score ?? UNKNOWN}/100`}
        share={(score ?? UNKNOWN) / 100}
        fill={score === undefined ? colors.muted : color}
        subtitle={score === undefined ? `Not known yet: ${UNKNOWN} only stands in for it.` : undefined}
      />
    }
  >
    {factors.length ? (
      <Rows>
        {factors.map((factor) => (
          <Factor key={factor.name} {...factor} />
        ))}
      </Rows>
    ) : null}
  </Fold>
);

/**
 * An impact of 0 or none gets no badge. A positive one has its plus sign added, so 5 reads "+5",
 * while -5 brings its own sign. A value of 0 is still shown, as only undefined is left out.
 */
function Factor({ name, value, status, impact }: RiskFactor) {
  const { mark, says, tone } = STATUSES[status];
  return (
    <Row
      kind="body"
      title={name}
      subtitle={value === undefined ? undefined : `${value}`}
      badge={
        impact ? (
          <Badge tone={impact > 0 ? "good" : "emergency"} text={impact > 0 ? `+${impact}` : `${impact}`} />
        ) : null
      }
      right={<Badge tone={tone} text={`${mark} ${says}`} />}
    />
  );
}
