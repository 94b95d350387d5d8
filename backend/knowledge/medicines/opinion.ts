import type { SecondOpinionAnalysis } from "@/domain/secondOpinion";
import { factsOf } from "./card";
import type { Medicine } from "./classes";
import { type Condition, FITS_ANYWHERE } from "./conditions";
import { isOne } from "./groups";

const NOT_IN_PREGNANCY = "It can harm an unborn baby. Stopping a daily medicine by yourself can harm too.";

export interface Opinion {
  standing: NonNullable<SecondOpinionAnalysis["verdict"]>;
  condition?: Condition;
  why: string;
}

/** How a prescribed medicine fits the diagnoses: the danger in one outweighs the use in another. */
export function opinionOn(medicine: Medicine, conditions: readonly Condition[]): Opinion | undefined {
  if (!conditions.length) return;
  const doubts = conditions.flatMap((condition) =>
    (condition.careful ?? [])
      .filter(({ what }) => isOne(medicine, what))
      .map((doubt) => ({ condition, ...doubt })),
  );
  const pregnant = conditions.find((condition) => condition.pregnant);
  if (pregnant && factsOf(medicine).harmsBaby) {
    doubts.push({ condition: pregnant, what: [], why: NOT_IN_PREGNANCY, danger: true });
  }
  const doubt = doubts.find(({ danger }) => danger) ?? doubts[0];
  if (doubt?.danger) {
    const why = `${doubt.why} Call your doctor before the next dose.`;
    return { standing: "flagged_for_review", condition: doubt.condition, why };
  }
  if (doubt) return { standing: "worth_discussing", condition: doubt.condition, why: doubt.why };
  const first = conditions.find((condition) => isOne(medicine, condition.first));
  if (first) return { standing: "standard_practice", condition: first, why: "One of the first choices." };
  const second = conditions.find((condition) => isOne(medicine, condition.second ?? []));
  if (second || isOne(medicine, FITS_ANYWHERE)) {
    const why = "Usual beside the first choices, or when they do not fit.";
    return { standing: "standard_practice", condition: second, why };
  }
  return {
    standing: "worth_discussing",
    why: "Not among the usual medicines for this. Ask your doctor what it is for.",
  };
}
