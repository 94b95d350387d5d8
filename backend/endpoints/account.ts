import { isIPv6, type Socket } from "node:net";
import { Readable } from "node:stream";
import { z } from "zod";
import { DELETION_REASONS, type DeletionReason } from "@/domain/account";
import type { EndpointFamily } from "../endpoint";
import { brief, id, oneOf, ownPhone, phone } from "../http/requests";
import { complete } from "../http/streamedTexts";

const consentBatch = z.object({
  phone,
  consents: z
    .array(z.object({ consentType: z.string().max(100), consented: z.boolean() }))
    .min(1)
    .max(20),
  consentVersion: z.string().max(20),
  deviceInfo: z.object({ platform: brief, userType: brief.optional(), timestamp: brief }).optional(),
});

const deletion = z.object({
  userId: id,
  reason: z.enum(DELETION_REASONS.map(({ id }) => id)),
  confirmation: oneOf(["DELETE"], "Please type DELETE to confirm."),
});

/** Where a request has arrived; what it says of that itself could be anybody's website. */
const addressOf = ({ localAddress = "::1", localPort }: Socket) => {
  const isHere = /^(::1$|(::ffff:)?127\.)/.test(localAddress);
  const name = isHere ? "localhost" : localAddress.replace(/^::ffff:/, "");
  return `http://${isIPv6(name) ? `[${name}]` : name}:${localPort}`;
};

/** What a person has agreed to, a copy of all that is stored about them, and its end. */
export const account: EndpointFamily = (
  answer,
  { records, outbox, inbox, sockets, files, providers, address },
) => {
  const consents = records.table<z.output<typeof consentBatch>>("consents");
  /** Why people leave; not who. */
  const farewells = records.table<{ reason: DeletionReason }>("farewells", { secret: true });

  const batch = { body: consentBatch, preHandler: ownPhone };
  answer("POST /api/account/consent/record-bulk", batch, async ({ user, body }) => {
    consents.add(user._id, body);
  });

  answer("POST /api/account/export-data", {}, async ({ user, socket }) => {
    const link = `${address ?? addressOf(socket)}/api/account/export-data`;
    outbox.send(user.phone, `Your data is ready. Download it in a browser where you are signed in: ${link}`);
    inbox.tell(user._id, {
      title: "Your data is ready",
      message: `We have sent the link for the download to ${user.phone}.`,
      notification_type: "info",
    });
  });

  answer("GET /api/account/export-data", { plain: true }, async ({ user }, reply) => {
    reply
      .header("Content-Disposition", 'attachment; filename="yorva-zidezu-data.json"')
      .type("application/json");
    // Without what was sent to the phone: a code among it may still open the account.
    return Readable.from(
      complete(records.everythingOf(user._id, { files: files.copiesOf(reply, user._id) }), reply),
    );
  });

  answer("POST /api/account/delete", { urgent: true, body: deletion }, async ({ user, body }) => {
    // The phone number owns the codes and messages that were sent to it.
    await files.forget(user._id);
    providers.leave(user._id);
    records.forget(user._id, user.phone);
    outbox.rewrite();
    sockets.drop(user._id);
    farewells.add("", { reason: body.reason });
  });
};
