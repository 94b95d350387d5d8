import type { FamilyLinkRequest, IncomingLink, OutgoingLink } from "../family";

export interface LinksApi {
  "POST /api/mom-baby/link-patient": {
    query: { user_id: string };
    body: FamilyLinkRequest;
  };
  "GET /api/mom-baby/link-requests/:userId": {
    /** `followers` were approved; rejecting one ends that. */
    answer: { incoming: IncomingLink[]; outgoing: OutgoingLink[]; followers: IncomingLink[] };
  };
  "POST /api/mom-baby/link-requests/:linkId/approve": { query: { user_id: string } };
  "POST /api/mom-baby/link-requests/:linkId/reject": { query: { user_id: string } };
}
