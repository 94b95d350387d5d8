import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { makePdf } from "../papers";

const text = z.string().max(20_000);
const color = z
  .string()
  .regex(/^#[0-9a-f]{6}$/i)
  .max(7);
const line = z.union([text, z.object({ bold: text.optional(), text, color: color.optional() })]);
const lines = z.array(line).max(2000).optional();
const paper = z.object({
  title: text,
  icon: text.optional(),
  about: z.array(text).max(10).optional(),
  onePage: z.boolean().optional(),
  parts: z
    .array(
      z.object({
        heading: text.optional(),
        lines,
        listed: z.boolean().optional(),
        rows: z.array(z.array(line).max(10)).max(2000).optional(),
      }),
    )
    .max(50),
  foot: text.optional(),
});

/** The files that people have uploaded, each for those who may see it, and PDFs of what they see. */
export const files: EndpointFamily = (answer, { files }) => {
  answer("GET /api/files/:fileId", { plain: true }, async ({ user, params }, reply) =>
    files.send(reply, user._id, params.fileId),
  );

  answer("POST /api/files/pdf", { body: paper, bodyLimit: 1e6 }, async ({ user, body }) => ({
    file_data: (await makePdf(body, user._id)).toString("base64"),
  }));
};
