import type { HealthRecord, PatientAssignmentRequest, PatientFilter } from "@/domain/healthRecord";
import { ask } from "@/platform/request";

/** Somebody whom a record can be given to: known, or new by their relation. */
export type Person = Pick<PatientFilter, "name" | "type" | "relation"> & { id?: string };

export const assign = (userId: string, recordId: string, body: PatientAssignmentRequest) =>
  ask("PUT /api/health/records/:recordId/patient", { recordId, query: { user_id: userId }, body });

export const assignmentTo = ({ id, name, type, relation }: Person): PatientAssignmentRequest => ({
  patientName: name,
  patientType: type === "self" ? "self" : "dependent",
  dependentId: (type === "dependent" && id) || null,
  relation: relation || (type === "self" ? "self" : null),
});

/** Tells what became of an assignment, besides that it was done. */
export function assignedText(
  person: Person,
  { familyHealthUpdate, dependentCreated }: Awaited<ReturnType<typeof assign>>,
) {
  const name = person.name === "Unknown" ? (person.relation ?? person.name) : person.name;
  const found = familyHealthUpdate?.conditions_found ?? [];
  return [
    `Record assigned to ${name}`,
    found.length &&
      `Family health history updated with ${found.length} condition(s):\n${found.slice(0, 3).join(", ")}${found.length > 3 ? "..." : ""}`,
    dependentCreated && `${name} added to your dependents list.`,
  ]
    .filter(Boolean)
    .join("\n\n");
}

/** The name that a paper bears, where that is one: without a name, somebody's mother is called "Mother". */
export const nameOn = ({ patientName = "", patientRelation }: HealthRecord) =>
  ["Unknown", "Unidentified", patientRelation].includes(patientName) ? "" : patientName;
