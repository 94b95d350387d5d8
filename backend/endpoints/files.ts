import type { Family } from "../family";

/** The files that people have uploaded, each for those who may see it. */
export const files: Family = (answer, { files }) => {
  answer("GET /api/files/:fileId", { plain: true }, async ({ user, params }, reply) =>
    files.send(reply, user._id, params.fileId),
  );
};
