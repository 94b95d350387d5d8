/*
 * Shows one catalogue entry in full, in a sheet whose footer button leads on to booking. It holds
 * no state and loads nothing: the texts come straight from the entry, apart from the criticality
 * words and the shared advice that is appended to the entry's own under Afterwards.
 */
import { AFTER_ANY_VACCINE, getCriticalityInfo, type VaccineCatalogueEntry } from "@/domain/vaccines";
import { Button } from "@/widgets/kit/Button";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Sheet } from "@/widgets/kit/Sheet";

interface Props {
  vaccine: VaccineCatalogueEntry;
  /** The title of its age group, where it was opened from there. */
  category?: string;
  onClose: () => void;
  /**
   * Takes no argument, as the parent knows which vaccine is open; in VaccinationScreen it closes
   * this sheet and opens the booking one.
   */
  onSchedule: () => void;
}

/** All that there is to know of one vaccine. */
export function VaccineSheet({ vaccine, category, onClose, onSchedule }: Props) {
  // Serves only the Criticality fact; the notice picks its tone by testing the criticality for
  // "emergency" itself.
  const { icon, label } = getCriticalityInfo(vaccine.criticality);
  return (
    <Sheet
      title="Vaccine Details"
      onClose={onClose}
      footer={<Button title="Schedule This Vaccine" onPress={onSchedule} />}
    >
      <Row kind="heading" title={vaccine.name} subtitle={category} />
      <Notice
        tone={vaccine.criticality === "emergency" ? "emergency" : "action"}
        title="What is this vaccine?"
        text={vaccine.description}
      />
      <Rows>
        <Fact label="Protects Against" value={vaccine.protects} />
        <Fact label="Recommended Age" value={vaccine.age} />
        <Fact label="Frequency" value={vaccine.frequency} />
        <Fact label="Doses Required" value={vaccine.doses} />
        <Fact label="Gender" value={vaccine.gender} />
        <Fact label="Criticality" value={`${icon} ${label}`} />
      </Rows>
      <Row title="When in India" subtitle={vaccine.schedule} />
      <Row title="Who asks a doctor first" subtitle={vaccine.askFirst} />
      <Row title="Afterwards" subtitle={`${vaccine.afterwards} ${AFTER_ANY_VACCINE}`} />
    </Sheet>
  );
}
