/*
 * Draws the diet part of a plan: hydration and meal plan as notices, foods to eat and to avoid as
 * marked lists. Whatever is missing or empty is left out.
 */
import type { RecoveryDiet } from "@/domain/recovery";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Point } from "@/widgets/kit/Paragraphs";
import { Section } from "@/widgets/kit/Section";

/** What to eat and drink while healing. */
export function DietTab({ diet = {} }: { diet?: Partial<RecoveryDiet> }) {
  // The defaults stand in for undefined only, so a list must be an array or absent, not null. Each
  // food is also the key of its line, so it should appear once per list.
  const { hydration, meal_plan, recommended = [], restrictions = [] } = diet;
  return (
    <Section title="🥗 Diet & Nutrition Plan">
      {hydration ? <Notice icon="💧" title="Hydration" text={hydration} /> : null}
      {meal_plan ? <Notice tone="care" icon="🍽️" title="Meal Plan" text={meal_plan} /> : null}
      {recommended.length ? (
        <Card title="✅ Recommended Foods">
          {recommended.map((food) => (
            <Point key={food} mark="🟢" text={food} />
          ))}
        </Card>
      ) : null}
      {restrictions.length ? (
        <Card title="❌ Foods to Avoid">
          {restrictions.map((food) => (
            <Point key={food} mark="🔴" text={food} />
          ))}
        </Card>
      ) : null}
    </Section>
  );
}
