import { z } from "zod";
import { RELATIONSHIPS } from "@/domain/family";
import type { EndpointFamily } from "../endpoint";

const relationship = z.enum(RELATIONSHIPS.map(({ id }) => id));
const request = z.object({ target_patient_id: z.string().max(100), relationship });

/** Links between the accounts of a family. */
export const links: EndpointFamily = (answer, { links }) => {
  answer("POST /api/mom-baby/link-patient", { body: request }, async ({ user, body }) => {
    links.ask(user, body.target_patient_id, body.relationship);
  });

  answer("GET /api/mom-baby/link-requests/:userId", {}, async ({ user }) => ({
    incoming: links.incoming(user._id),
    outgoing: links.outgoing(user._id),
    followers: links.followers(user._id),
  }));

  answer("POST /api/mom-baby/link-requests/:linkId/approve", {}, async ({ user, params }) => {
    links.approve(user, params.linkId);
  });

  answer("POST /api/mom-baby/link-requests/:linkId/reject", {}, async ({ user, params }) => {
    links.reject(user, params.linkId);
  });
};
