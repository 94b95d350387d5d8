/*
 * Sets up notification handling once per mount and removes the response listener on unmount.
 * Separately, it watches the latest push notification and opens the screen named in a risk alert.
 */
import { useEffect } from "react";
import { openFromOutside } from "@/services/navigation";
import {
  registerNotificationCategories,
  setupNotificationResponseListener,
} from "@/services/notificationActions";
import { initializeNotifications } from "@/services/notifications";
import { usePushNotifications } from "@/services/push";

/** While home is there, notifications are answered, and a warning about the person's area opens by itself. */
export function useNotifications(userId: string | undefined) {
  const { notification } = usePushNotifications(userId ?? "");

  useEffect(() => {
    initializeNotifications();
    registerNotificationCategories();
    const listener = setupNotificationResponseListener();
    return () => listener.remove();
  }, []);

  useEffect(() => {
    // Before the first notification the empty object leaves both undefined, so nothing opens. An
    // alert without a screen is passed over too.
    const { type, screen } = notification?.notice.data ?? {};
    if (type === "zone_risk_alert" && screen) openFromOutside(screen);
  }, [notification]);
}
