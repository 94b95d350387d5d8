import { z } from "zod";
import type { Family } from "../server";
import { id } from "../wire";

const fact = z.string().max(200).nullish();

const registration = z.object({
  expoPushToken: z.string().min(1).max(500),
  deviceInfo: z.object({ platform: fact, model: fact, osVersion: fact, deviceName: fact }).optional(),
});

/** Which phones a person can be reached on, and the inbox that keeps what they were told. */
export const notifications: Family = (app, { records, inbox }) => {
  const devices = records.table<z.output<typeof registration>>("push_devices", { secret: ["expoPushToken"] });

  app.post(
    "/api/notifications/register-token",
    { schema: { body: registration } },
    async ({ user, body }) => {
      // A phone belongs to whoever signed in on it last.
      devices.replace(user._id, body, { key: body.expoPushToken });
      return { success: true };
    },
  );

  const one = { schema: { params: z.object({ id }) } };

  app.get("/api/notifications/user/:userId", async ({ user }) => ({
    notifications: inbox.of(user._id),
  }));

  app.get("/api/notifications/user/:userId/unread-count", async ({ user }) => ({
    unreadCount: inbox.unreadCount(user._id),
  }));

  app.put("/api/notifications/user/:userId/read-all", async ({ user }) => {
    inbox.readAll(user._id);
    return { success: true };
  });

  app.put("/api/notifications/:id/read", one, async ({ user, params }) => {
    inbox.read(user._id, params.id);
    return { success: true };
  });

  app.delete("/api/notifications/:id", one, async ({ user, params }) => {
    inbox.remove(user._id, params.id);
    return { success: true };
  });
};
