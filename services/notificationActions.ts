import { dayOf } from "@/domain/date";
import type { NotificationPayload } from "@/domain/notification";
import {
  type Answered,
  cancelAll,
  dismiss,
  type Notice,
  type NoticeButton,
  notify,
  onAnswer,
  setButtons,
} from "@/platform/notifications";
import { ask, RequestError, requestOf, urlOf } from "@/platform/request";
import { storage } from "@/platform/storage";
import { markDailyCheckinShown } from "./dailyCheckin";
import { openFromOutside } from "./navigation";
import { addToOfflineQueue } from "./network/offlineQueue";
import { HOUR, quietly } from "./notifications";

const USER_KEY = "user_id";

const CATEGORIES: Record<string, NoticeButton[]> = {
  MORNING_CHECKIN: [
    { id: "MOOD_GREAT", title: "😊 Great" },
    { id: "MOOD_OKAY", title: "😐 Okay" },
    { id: "MOOD_NOT_GOOD", title: "😟 Not Good", opensApp: true },
  ],
  SMART_NUDGE: [
    { id: "NUDGE_ACT", title: "✅ Do it now", opensApp: true },
    { id: "NUDGE_LATER", title: "⏰ Remind later" },
  ],
  MEDICATION_REMINDER: [
    { id: "MED_TAKEN", title: "✅ Taken" },
    { id: "MED_SKIP", title: "⏭️ Skip" },
    { id: "MED_SNOOZE", title: "⏰ 30 min" },
  ],
};

export const registerNotificationCategories = () =>
  quietly("[Notifications] Error registering categories:", async () => {
    for (const [category, buttons] of Object.entries(CATEGORIES))
      if (!(await setButtons(category, buttons))) return;
    console.log(`[Notifications] Categories registered: ${Object.keys(CATEGORIES).join(", ")}`);
  });

/**
 * Whom the buttons on notifications speak for. Reminders name a person's medicines: on a phone that somebody
 * else signs in on they end.
 */
export const setNotificationUser = (userId: string) =>
  quietly("[Notifications] Error changing the user:", async () => {
    const former = await storage.get(USER_KEY);
    if (former === userId) return;
    await storage.set(USER_KEY, userId);
    if (former) await cancelAll();
  });

const checkIn = (mood: "great" | "okay" | "not_good", title?: string) => {
  const trouble = title
    ? "[Notifications] Quick check-in API error:"
    : "[Notifications] Quick check-in error:";
  return quietly(trouble, async () => {
    console.log("[Notifications] Quick check-in:", mood);
    const user_id = await storage.get(USER_KEY);
    if (!user_id) return false;
    const body = { user_id, mood, source: "notification" } as const;
    const { message } = await ask("POST /api/smart-nudges/quick-checkin", { body });
    if (title) await notify({ title, body: message || "Check-in logged. Have a great day!", silent: true });
    // Home need not ask the same again today.
    await markDailyCheckinShown();
    return true;
  });
};

/** The day of the dose that a reminder is about: it comes at the dose's time or later, and may stand until tomorrow. */
const dayOfDose = (time: string, arrived: number) => {
  const day = new Date(arrived);
  const [hour = 0, minute = 0] = time.split(":").map(Number);
  if (hour * 60 + minute > day.getHours() * 60 + day.getMinutes()) day.setDate(day.getDate() - 1);
  return dayOf(day);
};

const logDose = (action: "taken" | "skipped", title: string, data: NotificationPayload, arrived: number) =>
  quietly("[Notifications] Medication log error:", async () => {
    const { medication_id, medication_name = "Medication", scheduled_time = "" } = data;
    console.log(`[Notifications] Medication ${action}: ${medication_id}`);
    const user_id = await storage.get(USER_KEY);
    if (!medication_id || !user_id) return false;
    const date = dayOfDose(scheduled_time, arrived);
    const body = { user_id, medication_id, scheduled_time, action, date };
    const confirm = (message = `${medication_name} ${action}`) =>
      notify({ title, body: message, silent: true });
    try {
      const { message } = await ask("POST /api/medications/log-dose", { body, timeout: 15_000 });
      await confirm(message);
    } catch (error) {
      if (!(error instanceof RequestError) || error.isFinal) throw error;
      const { address, method = "POST" } = requestOf("POST /api/medications/log-dose", { body });
      await addToOfflineQueue({
        endpoint: urlOf(address),
        method,
        data: body,
        retryCount: 0,
        priority: "high",
        userId: user_id,
      });
      await confirm(`${medication_name} ${action}. It is saved on this phone until there is a network.`);
    }
    return true;
  });

const snooze = (notice: Notice, seconds: number, done: string, trouble: string) =>
  quietly(trouble, async () => {
    await notify(notice, { seconds });
    console.log(`[Notifications] ${done}`);
    return true;
  });

/** The app needs a moment to come to the front. */
const openSoon = (route?: string) => {
  if (route) setTimeout(() => openFromOutside(route), 500);
  return true;
};

/** Does what a tap or a button asks for, and tells whether it could be done. */
async function act({ button, notice, date }: Answered) {
  const data = notice.data ?? {};
  switch (button) {
    case "MOOD_GREAT":
      return checkIn("great", "😊 Awesome!");
    case "MOOD_OKAY":
      return checkIn("okay", "😐 Got it!");
    case "MOOD_NOT_GOOD":
      console.log("[Notifications] User not feeling good, opening Dr. Zivanta");
      checkIn("not_good");
      return openSoon("/main/dr-zivanta");
    case "NUDGE_LATER":
      return snooze(notice, 4 * HOUR, "Nudge snoozed for 4 hours", "[Notifications] Snooze error:");
    case "MED_TAKEN":
      return logDose("taken", "✅ Dose logged!", data, date);
    case "MED_SKIP":
      return logDose("skipped", "⏭️ Dose skipped", data, date);
    case "MED_SNOOZE":
      return snooze(notice, HOUR / 2, "Medication snoozed for 30 min", "[Notifications] Med snooze error:");
    default:
      return openSoon(data.route);
  }
}

const answered = new Set<string>();

/** Does once what a tap or a button asks for. */
export async function answer(pressed: Answered) {
  const { id, date, button } = pressed;
  // A second press before the notification is gone says nothing new.
  const press = `${id} ${date} ${button}`;
  if (answered.has(press)) return;
  answered.add(press);
  console.log("[PushNotifications] Notification response:", button ?? "tap");
  // An answer that did not arrive leaves the notification where it is, to be pressed again.
  if (!(await act(pressed))) answered.delete(press);
  else if (button) dismiss(id).catch(() => {});
}

const opensApp = (button?: string) =>
  Object.values(CATEGORIES).some((buttons) => buttons.some(({ id, opensApp }) => opensApp && id === button));

/** For a phone that starts the app without a screen. What also opens the app is done there, once home stands. */
export const answerWhileClosed = async (pressed: Answered) => {
  if (!opensApp(pressed.button)) await answer(pressed);
};

/** Acts on taps and buttons until the given subscription is removed. */
export const setupNotificationResponseListener = () => onAnswer(answer);
