import { z } from "zod";
import type { Family } from "../server";
import { id, ownPhone, phone } from "../wire";

const consentBatch = z.object({
  phone,
  userId: id.optional(),
  consents: z
    .array(z.object({ consentType: z.string().max(100), consented: z.boolean() }))
    .min(1)
    .max(20),
  consentVersion: z.string().max(20),
  deviceInfo: z.record(z.string(), z.unknown()).optional(),
});

/** What a person has agreed to. */
export const account: Family = (app, { records, clock }) => {
  const consents = records.table<z.output<typeof consentBatch>>("consents");

  const batch = { schema: { body: consentBatch }, preHandler: ownPhone };
  app.post("/api/account/consent/record-bulk", batch, async (request) => {
    consents.add(request.user._id, request.body, { at: clock.now() });
    return { success: true };
  });
};
