/** What somebody who asks for a link is to the person they ask. */
export const RELATIONSHIPS = [
  { id: "spouse", label: "Spouse/Partner", icon: "💑" },
  { id: "parent", label: "Parent", icon: "👨‍👩‍👧" },
  { id: "child", label: "Child", icon: "👶" },
  { id: "sibling", label: "Sibling", icon: "👫" },
  { id: "caregiver", label: "Caregiver", icon: "🤝" },
] as const;

export type RelationshipId = (typeof RELATIONSHIPS)[number]["id"];

/** Asks the person with this Patient ID to let the sender follow their health journeys. */
export interface FamilyLinkRequest {
  target_patient_id: string;
  relationship: RelationshipId;
  link_as_dependent: true;
}

/** A request that nobody has decided yet. */
interface PendingLink {
  link_id: string;
  relationship: string;
}

export interface IncomingLink extends PendingLink {
  requester_name?: string;
}

export interface OutgoingLink extends PendingLink {
  target_name?: string;
}
