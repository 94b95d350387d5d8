/** Why a person deletes their account, in the order in which they are asked. */
export const DELETION_REASONS = [
  { id: "not_using", label: "I no longer use this app" },
  { id: "privacy", label: "Privacy concerns" },
  { id: "switching", label: "Switching to another service" },
  { id: "too_many_notifications", label: "Too many notifications" },
  { id: "difficult_to_use", label: "App is difficult to use" },
  { id: "other", label: "Other reason" },
] as const;

export type DeletionReason = (typeof DELETION_REASONS)[number]["id"];

export interface AccountDeletionRequest {
  userId: string;
  reason: DeletionReason;
  confirmation: string;
}
