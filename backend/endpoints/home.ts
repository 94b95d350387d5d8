import { z } from "zod";
import type { HospitalAdmission } from "@/domain/admission";
import type { Family } from "../server";

const mood = z.object({
  mood: z.enum(["great", "good"]),
  emoji: z.string().max(16),
});

/** What the home screen asks for besides profile, case and score. */
export const home: Family = (app, { dailyLogs, clock }) => {
  app.post("/api/health/daily-log", { schema: { body: mood } }, async ({ user, body }) => {
    const { mood, emoji } = body;
    // Sent as soon as it is chosen; the phone's own clock may be years off, and would break the streak.
    dailyLogs.add(user._id, clock.now(), { mood, emoji });
    return { success: true };
  });

  app.get(
    "/api/hospital-mgmt/patient/:userId/active-admission",
    async (): Promise<HospitalAdmission> => ({ success: true, has_active_admission: false }),
  );
};
