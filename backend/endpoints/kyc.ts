/*
 * Lets providers upload the papers that prove who they are and submit them with a license number.
 * Uploads are stored per user and provider kind, and `papersOf` splits them by the time of the
 * last rejection, which decides what still counts. A license document must be uploaded before
 * `submit` accepts the number. The outcome is settled at once from the number, while the message
 * about it is scheduled for later. Once approved, a provider can neither upload nor submit again.
 */
import type { FastifyRequest } from "fastify";
import { z } from "zod";
import type { KycDocumentType, KycProviderType } from "@/domain/provider";
import { REVIEW } from "../care/providers";
import type { EndpointFamily } from "../endpoint";
import { id, Refusal } from "../http/requests";
import { upload } from "../http/uploads";

/**
 * Used twice: as the route's request limit and as the limit on the bytes of the file itself.
 */
const megabytes = 5;
/**
 * Narrower than the `upload` check in the schema, which speaks only of pictures and PDFs. A
 * picture of another type is refused in the handler.
 */
const taken = ["application/pdf", "image/jpeg", "image/png"];
/** For who wants to see a rejection: every other number is approved. */
const REJECTED = "REJECT";

const approved = (kind: KycProviderType) => ({
  title: "Your documents are verified",
  message:
    kind === "consultant"
      ? "Patients find you as soon as your fees are set in the provider portal."
      : "Patients now see the sessions that you offer in the provider portal.",
});
const rejected = {
  title: "Your documents were not accepted",
  message: "Please open the provider portal and send them again.",
};

/**
 * One uploaded document. The bytes lie in `files`, and `file` holds the id under which they were
 * stored.
 */
interface Paper {
  provider: KycProviderType;
  type: KycDocumentType;
  /** Nobody opens it again, not even who sent it. */
  file: string;
}

/**
 * `satisfies` makes the compiler refuse a value that the domain type does not know. It does not
 * complain when the domain type gains one that is missing here.
 */
const kinds = ["retreat_center", "consultant"] as const satisfies KycProviderType[];
const types = ["license", "gst", "degree", "id_proof"] as const satisfies KycDocumentType[];
const paper = z.object({
  provider_id: id,
  provider_type: z.enum(kinds),
  document_type: z.enum(types),
  document_name: z.string().max(200),
  file_data: upload("picture", "PDF"),
  file_type: z.string().max(200),
});
/**
 * The document does not travel with the submission. The fixed text only says that it was uploaded
 * before, and `submit` checks that for itself. The pattern refuses a number made of blanks.
 */
const submission = z.object({
  license_number: z.string().max(200).regex(/\S/, "Please enter your license/registration number"),
  license_document: z.literal("document_already_uploaded"),
});

const session = "provider";

/** The papers with which providers show who they are. */
export const kyc: EndpointFamily = (answer, { records, files, providers, inbox, outbox, clock }) => {
  const papers = records.table<Paper>("kyc_papers");

  /** Rejected ones are asked for again: what was sent before does not count any more. */
  const papersOf = (user: string, kind: KycProviderType) => {
    // Without a rejection the limit is 0, so all papers count. After a rejection at time 150, a
    // paper sent at 100 is rejected and one sent at 200 is valid. A paper from exactly that moment
    // counts as rejected.
    const since = providers[kind].rejectedAt(user) ?? 0;
    const own = papers.of(user).filter(({ data }) => data.provider === kind);
    return { valid: own.filter(({ at }) => at > since), rejected: own.filter(({ at }) => at <= since) };
  };

  answer(
    "GET /api/wellness/kyc/documents/:providerType/:providerId",
    { session, plain: true, params: z.object({ providerType: z.enum(kinds), providerId: id }) },
    async ({ user, params }) => {
      const kind = params.providerType as KycProviderType;
      const { kyc_status, license_number } = providers[kind].own(user._id, params.providerId);
      // Everything short of approval is shown as pending. Rejected papers are not in the list at
      // all, which is how the provider sees that they are wanted again.
      const status = kyc_status === "approved" ? "verified" : "pending";
      const documents = papersOf(user._id, kind).valid.map(
        ({ data: { type } }) => ({ type, status }) as const,
      );
      return { documents, license_number };
    },
  );

  // Shared by upload and submission, and called first in both, so nothing changes once the
  // provider is approved.
  const open = (user: string, kind: KycProviderType, providerId: string) => {
    if (providers[kind].own(user, providerId).kyc_status === "approved")
      throw new Refusal(409, "Your documents are verified already.");
  };

  answer("POST /api/wellness/kyc/upload-document", { session, body: paper, megabytes }, async (request) => {
    const { user, body } = request;
    const { provider_type: provider, document_type: type, file_data } = body;
    open(user._id, provider, body.provider_id);
    if (!taken.includes(file_data.type))
      throw new Refusal(422, "This file cannot be used. Please choose a PDF, JPEG or PNG.");
    if (file_data.bytes.length > megabytes * 1024 * 1024)
      throw new Refusal(413, `This file is too large. Please choose one below ${megabytes} MB.`);
    // Stored before the old papers are removed: if this fails, the former ones are still there.
    const file = await files.add(user._id, file_data, { readers: "nobody" });
    const { valid, rejected } = papersOf(user._id, provider);
    // A new paper replaces the valid one of its own type and clears out all rejected ones. With a
    // valid license and degree on hand, a new license removes the old license and leaves the
    // degree.
    const former = [...rejected, ...valid.filter(({ data }) => data.type === type)];
    // Entries and files change together, so that no entry is left pointing to a removed file.
    records.together(() => {
      for (const { id } of former) papers.remove(id);
      papers.add(user._id, { provider, type, file });
      files.remove(...former.flatMap(({ data }) => data.file));
    });
    return { document_id: file };
  });

  const submit = (
    { _id: user, phone }: FastifyRequest["user"],
    kind: KycProviderType,
    providerId: string,
    license_number: string,
  ) => {
    open(user, kind, providerId);
    // Only valid papers count, so after a rejection the license must be uploaded again first.
    if (!papersOf(user, kind).valid.some(({ data }) => data.type === "license"))
      throw new Refusal(400, "Please upload your license document");
    // Blanks around the word do not matter, but capitals do: " REJECT " is rejected, "reject"
    // passes.
    const passes = license_number.trim() !== REJECTED;
    providers[kind].submit(user, license_number, passes);
    const notice = {
      ...(passes ? approved(kind) : rejected),
      notification_type: passes ? "info" : "warning",
      data: { screen: "/provider" },
    };
    // One time and one topic for both messages, counted from the submission. The topic names the
    // provider kind, which keeps the two kinds of one user apart.
    const later = { at: clock.after(clock.now(), REVIEW), topic: `kyc ${kind}` };
    inbox.tell(user, notice, later);
    // Few providers open the patients' app.
    outbox.sendLater(phone, `${notice.title}. ${notice.message}`, user, later);
  };
  // The kind comes from the route, never from the body. Both routes end in the same `submit`.
  answer(
    "POST /api/wellness/kyc/retreat-center/:providerId",
    { session, body: submission },
    async ({ user, params, body }) => submit(user, "retreat_center", params.providerId, body.license_number),
  );
  answer(
    "POST /api/wellness/kyc/consultant/:providerId",
    { session, body: submission },
    async ({ user, params, body }) => submit(user, "consultant", params.providerId, body.license_number),
  );
};
