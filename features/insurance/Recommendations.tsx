import type { CoverageRecommendation } from "@/domain/insurance";
import type { Load } from "@/services/load";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

/** Gaps in the cover, and what closes them. */
export const Recommendations = ({ load }: { load: Load<CoverageRecommendation[]> }) => (
  <Section title="💡 AI Recommendations" subtitle="How to improve your coverage">
    <Loaded
      load={load}
      failed="The recommendations could not be loaded."
      empty={{ title: "Upload your policy document to get personalized recommendations" }}
    >
      {(list) =>
        list.map(({ icon = "📌", title, description, additionalPremium, benefits = [] }) => (
          <Card key={title} icon={icon} title={title}>
            <Text>{description}</Text>
            {additionalPremium ? <Fact label="Additional Premium:" value={additionalPremium} /> : null}
            {benefits.map((benefit) => (
              <Text key={benefit} kind="small">
                ✓ {benefit}
              </Text>
            ))}
          </Card>
        ))
      }
    </Loaded>
  </Section>
);
