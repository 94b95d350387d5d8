/*
 * Renders the vaccine catalogue as one card per age group, with chips above that narrow it to a
 * single group. The chip choice is local state, seeded once from the group prop; with none chosen,
 * every group shows. Each row works out its status from the records handed in, for the child where
 * there is one, while booking and details go back to the parent through callbacks.
 */
import { useState } from "react";
import { type VaccinationFamilyMember, type VaccinationRecord, vaccineStatus } from "@/domain/vaccination";
import {
  getCriticalityInfo,
  VACCINE_CATALOGUE,
  type VaccineCatalogueEntry,
  type VaccineCategoryKey,
} from "@/domain/vaccines";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Notice } from "@/widgets/kit/Notice";
import { Press } from "@/widgets/kit/Press";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { HowOften } from "./VaccineFacts";
import { VaccineRow } from "./VaccineRow";

/**
 * Object.entries types its keys as plain strings; the cast gives back the key type, so that the
 * chips and the filter work with real group keys.
 */
const categories = Object.entries(VACCINE_CATALOGUE) as [
  VaccineCategoryKey,
  (typeof VACCINE_CATALOGUE)[VaccineCategoryKey],
][];

interface Props {
  records: readonly VaccinationRecord[];
  /** The group that is shown alone at first. */
  group?: string;
  /** Whose vaccines they are, where not the user's own. */
  child?: VaccinationFamilyMember;
  /**
   * Called without a member: VaccinationScreen then fills in the child, or "self" where there is
   * none.
   */
  onSchedule: (vaccine: VaccineCatalogueEntry) => void;
  onDetails: (vaccine: VaccineCatalogueEntry, category: string) => void;
}

/** Every vaccine, by the age that it is for. */
export function Catalogue({ records, group, child, onSchedule, onDetails }: Props) {
  // An unknown group finds no entry and leaves undefined, so all groups show instead of an empty
  // page. Only the first render uses this value; a later change of group does not move the chip.
  const [only, setOnly] = useState(categories.find(([key]) => key === group)?.[0]);
  return (
    <>
      <Chips
        strip
        label="Age group"
        options={categories.map(([id, { icon, title: label }]) => ({ id, icon, label }))}
        value={only}
        onChange={(id) => setOnly(id === only ? undefined : id)}
      />
      {child ? <Notice icon="👶" text={`These are the vaccines of ${child.memberName}.`} /> : null}
      {categories
        .filter(([key]) => !only || key === only)
        .map(([key, { icon, title, ageRange, color, vaccines }]) => (
          <Card key={key} icon={icon} tint={color} title={title} subtitle={ageRange}>
            <Rows>
              {vaccines.map((vaccine) => {
                const status = vaccineStatus(records, vaccine, child?._id);
                return (
                  <VaccineRow
                    key={vaccine.id}
                    name={vaccine.name}
                    status={status}
                    onBook={() => onSchedule(vaccine)}
                  >
                    <Press onPress={() => onDetails(vaccine, title)}>
                      <Row
                        title={`${vaccine.name} ${getCriticalityInfo(vaccine.criticality).icon}`}
                        subtitle={vaccine.protects}
                      >
                        <HowOften {...vaccine} />
                      </Row>
                    </Press>
                  </VaccineRow>
                );
              })}
            </Rows>
          </Card>
        ))}
    </>
  );
}
