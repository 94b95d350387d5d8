import { z } from "zod";
import type { Family } from "../server";
import { id } from "../wire";

const fact = z.string().max(200).nullish();

const registration = z.object({
  expoPushToken: z.string().min(1).max(500),
  userId: id,
  deviceInfo: z.object({ platform: fact, model: fact, osVersion: fact, deviceName: fact }).optional(),
});

type Device = Omit<z.output<typeof registration>, "userId">;

/** Which phones a person can be reached on. */
export const notifications: Family = (app, { records, clock }) => {
  const devices = records.table<Device>("push_devices", { secret: true });

  app.post("/api/notifications/register-token", { schema: { body: registration } }, async (request) => {
    const { userId, ...device } = request.body;
    const key = device.expoPushToken;
    // A phone belongs to whoever signed in on it last.
    records.together(() => {
      const former = devices.byKey(key);
      if (former) devices.remove(former.id);
      devices.add(userId, device, { key, at: clock.now() });
    });
    return { success: true };
  });
};
