import type { NotificationPayload } from "@/domain/notification";
import {
  askToNotify,
  cancel,
  type Notice,
  notify,
  scheduledIds,
  showWhileOpen,
  type When,
} from "@/platform/notifications";

const MORNING = "dr-zivanta-morning-checkin";
const MEDICATION = "med-reminder-";
/** In seconds, as the phone takes them. */
export const HOUR = 3600;

/** Nothing here ever fails for its caller: reminders are a help, and no screen waits for them. */
export async function quietly<T>(trouble: string, work: () => Promise<T>): Promise<T | undefined> {
  try {
    return await work();
  } catch (error) {
    console.error(trouble, error);
  }
}

export const initializeNotifications = showWhileOpen;

export const requestNotificationPermissions = async () =>
  (await quietly("Error requesting notification permissions:", askToNotify)) ?? false;

/** Schedules what the person allows; gives the notification's id. */
const schedule = async (trouble: string, notice: Notice, when: When, id: string) => {
  if (!(await requestNotificationPermissions())) return undefined;
  return quietly(trouble, async () => {
    await notify(notice, when, id);
    return id;
  });
};

export const cancelMorningCheckin = () => cancel(MORNING).catch(() => {});

/** One question a day, answered by a button. */
export async function scheduleMorningCheckin(name: string) {
  const notice: Notice = {
    title: `Good morning${name && `, ${name}`}! ☀️`,
    body: "How are you feeling today? Quick tap below — no need to open the app! 🩺",
    data: { route: "/main/daily-tracker", type: "morning_checkin" },
    category: "MORNING_CHECKIN",
  };
  const trouble = "Error scheduling morning notification:";
  const id = await schedule(trouble, notice, { hour: 9, minute: 0 }, MORNING);
  if (id) console.log("[Notifications] Morning check-in (interactive) scheduled for 9 AM daily");
}

export async function scheduleFollowUpNotification(
  title: string,
  body: string,
  hours = 4,
  more: NotificationPayload = {},
) {
  const data = { route: "/main/dr-zivanta", type: "follow_up", ...more };
  const id = await schedule(
    "Error scheduling follow-up notification:",
    { title, body, data },
    { seconds: hours * HOUR },
    `dr-zivanta-followup-${Date.now()}`,
  );
  if (id) console.log(`Follow-up notification scheduled in ${hours} hours`);
  return id;
}

const FOLLOW_UP_HOURS: Record<string, number> = { urgent: 2, attention: 4 };

/** The assistant asks how it went; the more urgent it was, the sooner. */
export const scheduleAIFollowUp = (userName: string, topic: string, urgency: string) =>
  scheduleFollowUpNotification(
    `Hey${userName && ` ${userName}`}! 🩺`,
    topic
      ? `How's your ${topic}? Feeling better? Tap to update Dr. Zivanta.`
      : "Just checking in! How are you feeling? Tap to chat with Dr. Zivanta.",
    FOLLOW_UP_HOURS[urgency] ?? 24,
  );

export async function scheduleNudgeNotification(
  nudgeId: string,
  title: string,
  body: string,
  route: string,
  hours = 2,
) {
  const data = { route, type: "smart_nudge", nudge_id: nudgeId };
  const id = await schedule(
    "[Notifications] Error scheduling nudge:",
    { title, body, data, category: "SMART_NUDGE" },
    { seconds: hours * HOUR },
    `smart-nudge-${nudgeId}-${Date.now()}`,
  );
  if (id) console.log(`[Notifications] Nudge ${nudgeId} scheduled in ${hours} hours`);
  return id;
}

/** What a reminder says of a medicine. */
export interface RemindedMedication {
  id: string;
  name: string;
  dosage?: string;
  instructions?: string;
  /** HH:MM */
  time_slots?: string[];
}

const medicationTrouble = "[Notifications] Error scheduling medication reminders:";

async function remindOf({ id, name, dosage, instructions }: RemindedMedication, slot: string) {
  const [hour, minute] = slot.split(":").map((part) => Number.parseInt(part, 10));
  if (!Number.isInteger(hour) || !Number.isInteger(minute)) return;
  const notice: Notice = {
    title: `💊 Time for ${name}`,
    body: `${dosage || ""} ${instructions ? `— ${instructions}` : ""}`.trim(),
    data: {
      route: "/main/medications",
      type: "medication_reminder",
      medication_id: id,
      medication_name: name,
      scheduled_time: slot,
    },
    category: "MEDICATION_REMINDER",
  };
  await notify(notice, { hour: hour!, minute: minute! }, `${MEDICATION}${id}-${slot.replace(":", "")}`);
}

async function rebuildReminders(medications: RemindedMedication[]) {
  if (!(await requestNotificationPermissions())) return;
  const old = (await quietly(medicationTrouble, scheduledIds)) ?? [];
  // One medicine's trouble must not cost another its reminder.
  for (const id of old.filter((id) => id.startsWith(MEDICATION)))
    await quietly(medicationTrouble, () => cancel(id));
  for (const medication of medications)
    for (const slot of medication.time_slots ?? [])
      await quietly(medicationTrouble, () => remindOf(medication, slot));
  console.log(`[Notifications] Scheduled reminders for ${medications.length} medications`);
}

let rebuilding = Promise.resolve();

/** Puts the reminders of these medicines in the place of all earlier ones. The last list asked for is the one that stands. */
export const scheduleMedicationReminders = (medications: RemindedMedication[]) => {
  rebuilding = rebuilding.then(() => rebuildReminders(medications));
  return rebuilding;
};
