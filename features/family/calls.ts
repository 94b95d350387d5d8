import type { FamilyLinkRequest, IncomingLink, OutgoingLink } from "@/domain/family";
import { get, path, post } from "@/platform/request";
import { logged } from "@/services/load";

interface LinkRequests {
  success?: boolean;
  incoming?: IncomingLink[];
  outgoing?: OutgoingLink[];
}
type Reply = { success?: boolean } | undefined;

export const loadRequests = (userId: string) =>
  logged("fetching data", get<LinkRequests>(path`/api/mom-baby/link-requests/${userId}`));

export const sendRequest = (user_id: string, request: FamilyLinkRequest) =>
  post<Reply>("/api/mom-baby/link-patient", request, { query: { user_id } });

export const answerRequest = (user_id: string, linkId: string, decision: "approve" | "reject") =>
  post<Reply>(path`/api/mom-baby/link-requests/${linkId}/${decision}`, undefined, { query: { user_id } });
