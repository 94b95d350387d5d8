import type { Family } from "../family";

/** Whether the backend answers. */
export const live: Family = (answer) => {
  answer("GET /api/health", { plain: true, open: true }, async () => ({ ok: true }));
};
