import type { Family } from "../server";

/** Whether the backend answers, and the socket over which it speaks by itself. */
export const live: Family = (app, { sockets }) => {
  app.get("/api/health", { config: { open: true } }, async () => ({ ok: true }));

  app.get("/api/ws/:userId", { websocket: true }, (socket, request) =>
    sockets.join(request.user._id, socket),
  );
};
