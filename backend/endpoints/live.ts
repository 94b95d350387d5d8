import type { EndpointFamily } from "../endpoint";

/** Whether the backend answers. */
export const live: EndpointFamily = (answer) => {
  answer("GET /api/health", { plain: true, open: true }, async () => ({ ok: true }));
};
