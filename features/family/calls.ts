import type { FamilyLinkRequest, IncomingLink, OutgoingLink } from "@/domain/family";
import { get, path, post, type Reply } from "@/platform/request";
import { logged } from "@/services/load";

type LinkRequests = Reply<{ incoming: IncomingLink[]; outgoing: OutgoingLink[] }>;

export const loadRequests = (userId: string) =>
  logged("fetching data", get<LinkRequests>(path`/api/mom-baby/link-requests/${userId}`));

export const sendRequest = (user_id: string, request: FamilyLinkRequest) =>
  post<Reply>("/api/mom-baby/link-patient", request, { query: { user_id } });

export const answerRequest = (user_id: string, linkId: string, decision: "approve" | "reject") =>
  post<Reply>(path`/api/mom-baby/link-requests/${linkId}/${decision}`, undefined, { query: { user_id } });
