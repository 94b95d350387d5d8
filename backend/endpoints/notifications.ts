import { z } from "zod";
import { day, dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { Refusal, text } from "../http/requests";

const fact = z.string().max(200).nullish();

const registration = z.object({
  expoPushToken: z.string().min(1).max(500),
  deviceInfo: z.object({ platform: fact, model: fact, osVersion: fact, deviceName: fact }).optional(),
});

const reminder = z.object({
  type: z.literal("lab_test_reminder"),
  title: text,
  message: z.string().trim().min(1).max(2000),
  scheduledFor: z.iso.datetime().max(100),
});

/** How far ahead somebody can be reminded. */
const farthest = 366 * day;

/** Which phones a person can be reached on, and the inbox that keeps what they were told. */
export const notifications: EndpointFamily = (answer, { records, inbox, clock }) => {
  const devices = records.table<z.output<typeof registration>>("push_devices", { secret: ["expoPushToken"] });

  answer("POST /api/notifications/register-token", { body: registration }, async ({ user, body }) => {
    // A phone belongs to whoever signed in on it last.
    devices.replace(user._id, body, { key: body.expoPushToken });
  });

  answer("GET /api/notifications/user/:userId", { plain: true }, async ({ user }) => ({
    notifications: inbox.of(user._id),
  }));

  answer("GET /api/notifications/user/:userId/unread-count", { plain: true }, async ({ user }) => ({
    unreadCount: inbox.unreadCount(user._id),
  }));

  answer("PUT /api/notifications/user/:userId/read-all", {}, async ({ user }) => {
    inbox.readAll(user._id);
  });

  answer("PUT /api/notifications/:id/read", {}, async ({ user, params }) => {
    inbox.read(user._id, params.id);
  });

  answer("DELETE /api/notifications/:id", {}, async ({ user, params }) => {
    inbox.remove(user._id, params.id);
  });

  answer("POST /api/notifications/schedule", { body: reminder }, async ({ user, body }) => {
    const { title, message, scheduledFor } = body;
    const at = Date.parse(scheduledFor);
    if (at > clock.now() + farthest) throw new Refusal(400, "Please choose a day within the next year.");
    const notice = { title, message, notification_type: "info", data: { screen: "/main/lab-tests" } };
    // Whoever got no answer asks once more, and is reminded once.
    inbox.tell(user._id, notice, { at, topic: `${dayInIndia(at)} ${message}` });
  });
};
