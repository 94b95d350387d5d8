import { z } from "zod";
import type { Family } from "../server";
import { id } from "../wire";

/** Whether the backend answers, and the socket over which it speaks by itself. */
export const live: Family = (app, { sockets }) => {
  app.get("/api/health", { config: { open: true } }, async () => ({ ok: true }));

  app.get(
    "/api/ws/:userId",
    { websocket: true, schema: { params: z.object({ userId: id }) } },
    (socket, request) => sockets.join(request.user._id, socket),
  );
};
