/*
 * Shows a card for adding somebody and then a card for each family member, or an empty state where
 * there is nobody yet. memberProgress turns the shared records and one member into counts, an age
 * category and the preview rows, so nothing is counted or stored here. A press on Book hands the
 * vaccine and the member's id to the parent.
 */
import { memberProgress, type VaccinationFamilyMember, type VaccinationRecord } from "@/domain/vaccination";
import type { VaccineCatalogueEntry } from "@/domain/vaccines";
import { Avatar } from "@/widgets/kit/Avatar";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Rows } from "@/widgets/kit/Rows";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { VaccineRow } from "./VaccineRow";

interface Props {
  records: readonly VaccinationRecord[];
  family: readonly VaccinationFamilyMember[];
  onAdd: () => void;
  /**
   * The member is required here, unlike in the catalogue: without it VaccinationScreen would fall
   * back to its default person.
   */
  onSchedule: (vaccine: VaccineCatalogueEntry, member: string) => void;
}

export const FamilyTab = ({ records, family, onAdd, onSchedule }: Props) => (
  <>
    <Card icon="➕" title="Add Family Member" subtitle="Track vaccinations for your family" onPress={onAdd} />
    {family.length ? (
      family.map((member) => {
        // Worked out anew on each render, so counts and rows change together. The subtitle below
        // drops missing parts before it joins them: a relation of Child, an age of 0 and no gender
        // give "Child • 0 yrs", since "0 yrs" is text and not falsy.
        const { category, taken, pending, preview } = memberProgress(records, member);
        return (
          <Card
            key={member._id}
            icon={<Avatar name={member.memberName} />}
            title={member.memberName}
            subtitle={[member.relation, `${member.age} yrs`, member.gender].filter(Boolean).join(" • ")}
          >
            <Figures
              figures={[
                { label: "Taken", value: taken, tone: "good" },
                { label: "Pending", value: pending, tone: "care" },
              ]}
            />
            <Text kind="small" tone="dim">
              {`${category.icon} ${category.title} (${category.ageRange})`}
            </Text>
            <Rows>
              {preview.map(({ vaccine, status }) => (
                <VaccineRow
                  key={vaccine.id}
                  name={`${vaccine.name} for ${member.memberName}`}
                  status={status}
                  onBook={() => onSchedule(vaccine, member._id)}
                >
                  <Text>{vaccine.name}</Text>
                </VaccineRow>
              ))}
            </Rows>
          </Card>
        );
      })
    ) : (
      <Card>
        <Empty
          icon="👨‍👩‍👧‍👦"
          title="No family members added"
          text="Add family members to track their vaccinations"
        />
      </Card>
    )}
  </>
);
