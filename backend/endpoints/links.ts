import { z } from "zod";
import { RELATIONSHIPS } from "@/domain/family";
import type { Family } from "../server";
import { id } from "../wire";

const relationship = z.enum(RELATIONSHIPS.map(({ id }) => id));
const request = z.object({ target_patient_id: z.string().max(100), relationship });

/** Links between the accounts of a family. */
export const links: Family = (app, { links }) => {
  app.post("/api/mom-baby/link-patient", { schema: { body: request } }, async ({ user, body }) => {
    links.ask(user, body.target_patient_id, body.relationship);
    return { success: true };
  });

  app.get("/api/mom-baby/link-requests/:userId", async ({ user }) => ({
    success: true,
    incoming: links.incoming(user._id),
    outgoing: links.outgoing(user._id),
  }));

  const answered = { schema: { params: z.object({ linkId: id }) } };

  app.post("/api/mom-baby/link-requests/:linkId/approve", answered, async ({ user, params }) => {
    links.approve(user, params.linkId);
    return { success: true };
  });

  app.post("/api/mom-baby/link-requests/:linkId/reject", answered, async ({ user, params }) => {
    links.reject(user, params.linkId);
    return { success: true };
  });
};
