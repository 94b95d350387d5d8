import type { FamilyLinkRequest } from "@/domain/family";
import { ask } from "@/platform/request";

export const sendRequest = (user_id: string, body: FamilyLinkRequest) =>
  ask("POST /api/mom-baby/link-patient", { query: { user_id }, body });

export const answerRequest = (user_id: string, linkId: string, decision: "approve" | "reject") =>
  ask(`POST /api/mom-baby/link-requests/:linkId/${decision}`, { linkId, query: { user_id } });
