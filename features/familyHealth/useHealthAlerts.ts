/*
 * Loads the user's health alerts and lets them be marked as read or dismissed. Both actions tell
 * the backend first and then adjust the held list and its unread count through one shared helper,
 * so no new load is needed.
 */
import type { FamilyHealthAlert } from "@/domain/familyHealth";
import { ask } from "@/platform/request";
import { logged, useLoad } from "@/services/load";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";

interface Alerts {
  alerts: FamilyHealthAlert[];
  unreadCount: number;
}

/** Changes the list; an unread alert that is read or gone counts no more. */
const settled = (
  { alerts, unreadCount }: Alerts,
  id: string,
  change: (alerts: FamilyHealthAlert[]) => FamilyHealthAlert[],
): Alerts => {
  // Looked up in the list before the change, since a dismissed alert is no longer in it
  // afterwards. With 3 unread, dismissing an unread alert gives 2, dismissing a read one leaves 3.
  const wasUnread = alerts.some((alert) => alert.id === id && !alert.isRead);
  return { alerts: change(alerts), unreadCount: Math.max(0, unreadCount - (wasUnread ? 1 : 0)) };
};

/** What the backend warns of; each look finds what is new. */
export function useHealthAlerts() {
  const userId = useUserId();
  const { send } = useWork();
  const load = async (): Promise<Alerts> => {
    // Must finish before the list is asked for, or the alerts it creates could be missing from
    // that answer.
    await ask("POST /api/health/alerts/generate/:userId", { userId: userId! });
    const { alerts, unreadCount } = await ask("GET /api/health/alerts/:userId", { userId: userId! });
    return { alerts, unreadCount };
  };
  const alerts = useLoad(["family health alerts", userId], () => logged("loading health alerts", load()));

  return {
    alerts,
    markAlertRead: (id: string) =>
      send(
        async () => {
          await ask("PUT /api/health/alerts/:alertId/read", { alertId: id, query: { user_id: userId! } });
          // Reached only if the request did not throw. The change starts from the list held at
          // that moment, and where none is held it stays that way.
          alerts.set(
            (held) =>
              held &&
              settled(held, id, (list) =>
                list.map((one) => (one.id === id ? { ...one, isRead: true } : one)),
              ),
          );
        },
        "The alert could not be marked as read. Please try again.",
        "Error marking alert read:",
      ),
    dismissAlert: (id: string) =>
      send(
        async () => {
          await ask("PUT /api/health/alerts/:alertId/dismiss", { alertId: id, query: { user_id: userId! } });
          // The same order as for reading, but the alert leaves the list altogether.
          alerts.set((held) => held && settled(held, id, (list) => list.filter((one) => one.id !== id)));
        },
        "The alert could not be dismissed. Please try again.",
        "Error dismissing alert:",
      ),
  };
}

/**
 * Derived from the hook, so it follows whatever the hook returns.
 */
export type HealthAlerts = ReturnType<typeof useHealthAlerts>;
