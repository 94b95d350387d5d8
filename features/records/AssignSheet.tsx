/*
 * Lets the person say whom a record belongs to: somebody who is already known from the patient
 * filters, or a new relative chosen by relation. Both ways end in one handler, which sends the
 * assignment, tells the result and informs the caller. The name that a new relative gets is worked
 * out before anything is pressed. If the request fails, the sheet stays open for another try.
 */
import type { HealthRecord, PatientFilter } from "@/domain/healthRecord";
import { getRelationIcon, RELATIONS } from "@/domain/records";
import { showAlert } from "@/platform/alert";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import { Tile } from "@/widgets/kit/Tile";
import { assign, assignedText, assignmentTo, nameOn, type Person } from "./assign";
import { personsIn } from "./nameCheck";
import { dateOf } from "./report";

interface Props {
  userId: string;
  record: HealthRecord;
  filters: readonly PatientFilter[];
  onClose: () => void;
  /**
   * Called once the assignment has gone through, whether or not the sheet is still open.
   */
  onAssigned: () => void;
}

/** Asks whom a record is about. */
export function AssignSheet({ userId, record, filters, onClose, onAssigned }: Props) {
  const { busy, send, isShown } = useWork();
  const known = personsIn(filters);
  const name = nameOn(record);
  // Given to another relative, a paper does not take the name of its former owner along, unless that is printed on it: then
  // only the relation was wrong.
  const isPrinted = record.patientType === "dependent" && record.aiAnalysis?.patientInfo?.name === name;
  // Say the record bears the name "A". If nobody known is called "A", the new relative gets it. If
  // "A" is known, the new relative becomes "Unknown", except where the record is a dependent's and
  // "A" is what was read from the paper itself. A record without a name gives "Unknown" too.
  const newName = name && (isPrinted || !known.some((person) => person.name === name)) ? name : "Unknown";

  // Known persons come as they are in the list; a new relative comes without an `id`, with only a
  // name, type and relation.
  const handleReassignRecord = (person: Person) =>
    send(
      async () => {
        // Awaited before the message, as its text is made from the answer.
        const answer = await assign(userId, record._id, assignmentTo(person));
        showAlert("Success", assignedText(person, answer));
        onAssigned();
        // The person may have closed the sheet while the request ran and opened another window.
        // `onClose` clears whatever window is open, so calling it then would shut the wrong one.
        if (isShown()) onClose();
      },
      () => "Failed to reassign record. Please try again.",
      "Error reassigning record:",
    );

  return (
    <Sheet
      title="Assign Patient"
      onClose={onClose}
      footer={<Button kind="plain" title="Cancel" onPress={onClose} />}
    >
      <Text tone="dim">Who does this record belong to?</Text>
      <Text kind="strong">{`${record.documentName} - ${dateOf(record)}`}</Text>
      {name ? <Notice tone="care" title="Patient name on report:" text={name} /> : null}
      {known.length ? (
        <Section title="Assign to known person">
          <Card>
            <Rows>
              {known.map((person) => (
                <Row
                  key={person.id}
                  icon={getRelationIcon(person.relation, person.type)}
                  title={person.name}
                  subtitle={person.type === "self" ? "Self" : person.relation || "Dependent"}
                  onPress={() => handleReassignRecord(person)}
                  right={busy ? <Spinner /> : undefined}
                />
              ))}
            </Rows>
          </Card>
        </Section>
      ) : null}
      <Section title="Add as new relationship">
        <Grid columns={4} least={76}>
          {RELATIONS.slice(1).map(({ key, icon, label }) => (
            <Tile
              key={key}
              icon={icon}
              title={label}
              onPress={() =>
                handleReassignRecord({
                  name: newName,
                  type: "dependent",
                  relation: label,
                })
              }
            />
          ))}
        </Grid>
      </Section>
    </Sheet>
  );
}
