import { factsOf } from "../medicines/card";
import { CONDITIONS, type Condition, FOR_CHILDREN, WHILE_BREASTFEEDING } from "../medicines/conditions";
import { findMedicines } from "../medicines/find";
import { judge } from "../medicines/secondOpinion";

interface Stage {
  /** What a medicine must go with. */
  condition?: Condition;
  /** What its other warnings say about it. */
  words: RegExp;
  /** Goes on after "safe". */
  safe: string;
}

/** For whom a prescription is. */
export const STAGES = {
  pregnancy: {
    condition: CONDITIONS.find(({ name }) => name === "Pregnancy"),
    words: /pregnan/i,
    safe: "in pregnancy",
  },
  breastfeeding: { condition: WHILE_BREASTFEEDING, words: /breastfe/i, safe: "while you breastfeed" },
  baby: { condition: FOR_CHILDREN, words: /\b(?:child|children|baby|babies)\b/i, safe: "for your baby" },
} satisfies Record<string, Stage>;

/**
 * What to know before these medicines are taken: `notes` cannot wait, `advice` is good to ask about. A name that the
 * tables lack is said to be unknown: silence would sound like safety.
 */
export function cautionsOn(
  medications: readonly string[],
  stage: keyof typeof STAGES | undefined,
  patient: Parameters<typeof judge>[1],
) {
  const { condition, words, safe }: Stage = stage ? STAGES[stage] : { words: /$^/, safe: "for this person" };
  const conditions = [...(patient.conditions ?? []), ...(condition ? [condition] : [])];
  const { judged, unknown, flags, doubts, hints } = judge(medications, { ...patient, conditions });
  const warnings = judged.flatMap(({ medication, opinion }) =>
    // Whoever calls their doctor before the next dose hears the rest.
    opinion?.standing === "flagged_for_review"
      ? []
      : findMedicines(medication)
          .flatMap((medicine) => factsOf(medicine).warnings ?? [])
          .filter((warning, at, all) => words.test(warning) && all.indexOf(warning) === at)
          .map((warning) => `${medication}: ${warning}`),
  );
  const notKnown = `We do not know ${unknown.join(", ")}. Ask your doctor or chemist whether it is safe ${safe}.`;
  return {
    notes: [...flags, ...warnings, ...(unknown.length ? [notKnown] : [])],
    advice: [...doubts, ...hints],
  };
}
