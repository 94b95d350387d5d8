import { useEffect, useState } from "react";
import type { NotificationPayload } from "@/domain/notification";
import { config } from "@/platform/config";
import {
  type Arrived,
  askToNotify,
  type Channel,
  cancelAll,
  createChannel,
  deviceFacts,
  getBadge,
  mayNotify,
  notify,
  onArrival,
  pushToken,
  setBadge,
  takesPushes,
} from "@/platform/notifications";
import { call } from "@/platform/request";

const strong = [0, 250, 250, 250];

/** Whoever sends a push names one of these. */
const CHANNELS: Channel[] = [
  {
    id: "default",
    name: "Default Notifications",
    importance: "high",
    vibration: strong,
    light: "#1976d2",
  },
  {
    id: "critical_health",
    name: "Critical Zidezu Alerts",
    description: "Urgent health notifications that require immediate attention",
    importance: "max",
    vibration: [0, 500, 250, 500, 250, 500],
    light: "#f44336",
    urgent: true,
  },
  {
    id: "health_warnings",
    name: "Zidezu Warnings",
    description: "Important health notifications",
    importance: "high",
    vibration: strong,
    light: "#ff9800",
  },
  {
    id: "health_info",
    name: "Zidezu Information",
    description: "General health updates and reminders",
    importance: "default",
  },
];

/** Obtains the phone's token, where pushes arrive and the person wants them. */
async function obtainToken() {
  try {
    if (!(await askToNotify())) return void console.log("[PushNotifications] Permission denied");
    const token = await pushToken(config.pushProjectId);
    console.log("[PushNotifications] Token obtained");
    return token;
  } catch (error) {
    console.error("[PushNotifications] Error getting token:", error);
  }
}

let currentUser = "";

/** Tells the backend where whoever is signed in by now can be reached. The token is written nowhere else. */
async function registerTokenWithBackend(expoPushToken: string) {
  if (!currentUser) return console.warn("[PushNotifications] No userId set, skipping backend registration");
  try {
    const body = { expoPushToken, userId: currentUser, deviceInfo: deviceFacts() };
    await call("POST /api/notifications/register-token", { body });
    console.log("[PushNotifications] Token registered with backend");
  } catch (error) {
    console.error("[PushNotifications] Error registering token:", error);
  }
}

/** Makes this phone reachable for the backend. Failures are lines on the console, and the app goes on without pushes. */
export const pushNotificationService = {
  /** Gives the phone's token, or nothing. */
  async initialize(userId: string): Promise<string | undefined> {
    currentUser = userId;
    if (!takesPushes) {
      console.log("[PushNotifications] Push notifications only work on physical devices");
      return undefined;
    }
    try {
      for (const channel of CHANNELS) await createChannel(channel);
      console.log("[PushNotifications] Android channels configured");
      const token = await obtainToken();
      if (token) await registerTokenWithBackend(token);
      return token;
    } catch (error) {
      console.error("[PushNotifications] Initialization error:", error);
    }
  },
  areNotificationsEnabled: mayNotify,
  requestPermissions: askToNotify,
  scheduleLocalNotification: (title: string, body: string, data: NotificationPayload = {}, seconds = 1) =>
    notify({ title, body, data }, { seconds }),
  cancelAllNotifications: cancelAll,
  getBadgeCount: getBadge,
  setBadgeCount: setBadge,
  clearBadge: () => setBadge(0),
};

/** Registers the phone for the signed-in user, and tells of each notification that arrives while the app is open. */
export function usePushNotifications(userId: string) {
  const [token, setToken] = useState<string>();
  const [notification, setNotification] = useState<Arrived>();
  const [isEnabled, setEnabled] = useState(false);
  const [isInitialized, setInitialized] = useState(false);

  useEffect(() => {
    if (!userId) return;
    let gone = false;
    const listener = onArrival((arrived) => {
      console.log("[PushNotifications] Notification received:", arrived.notice.data?.type);
      setNotification(arrived);
    });
    pushNotificationService.initialize(userId).then(async (obtained) => {
      const enabled = await mayNotify().catch(() => false);
      if (gone) return;
      setToken(obtained);
      setEnabled(enabled);
      setInitialized(true);
    });
    return () => {
      gone = true;
      listener.remove();
    };
  }, [userId]);

  const requestPermissions = async () => {
    const enabled = await askToNotify().catch(() => false);
    setEnabled(enabled);
    return enabled;
  };
  const sendTestNotification = async () => {
    if (!isEnabled) return;
    const notice = { title: "🔔 Test Notification", body: "Push notifications are working!" };
    await notify({ ...notice, data: { type: "test" } }, { seconds: 1 });
  };

  return { token, notification, isEnabled, isInitialized, requestPermissions, sendTestNotification };
}
