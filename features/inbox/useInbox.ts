import type { ServerNotification } from "@/domain/notification";
import { showAlert } from "@/platform/alert";
import { call, detailOf } from "@/platform/request";
import { logged, useAnswer } from "@/services/load";

type Change = (items: ServerNotification[]) => ServerNotification[];

/** The person's notifications. A change shows once the backend has it; a failed one leaves the list as it was. */
export function useInbox(userId: string | undefined) {
  const inbox = useAnswer(
    "GET /api/notifications/user/:userId",
    { userId },
    { take: "notifications", doing: "loading notifications" },
  );

  /** `trouble` is what a failure tells the person: nothing where the change was not what they asked for. */
  const change = async (doing: string, answer: Promise<unknown>, then: Change, trouble?: string) => {
    try {
      await logged(doing, answer);
      inbox.set((items) => items && then(items));
    } catch (error) {
      // It stands on the console, and nothing has changed.
      if (trouble) showAlert("Error", detailOf(error, trouble));
    }
  };

  return {
    inbox,
    markAsRead: (id: string) =>
      change("marking notification as read", call("PUT /api/notifications/:id/read", { id }), (items) =>
        items.map((item) => (item.id === id ? { ...item, is_read: true } : item)),
      ),
    markAllAsRead: () =>
      change(
        "marking all as read",
        call("PUT /api/notifications/user/:userId/read-all", { userId: userId! }),
        (items) => items.map((item) => ({ ...item, is_read: true })),
        "Your notifications could not be marked as read. Please try again.",
      ),
    deleteNotification: (id: string) =>
      change(
        "deleting notification",
        call("DELETE /api/notifications/:id", { id }),
        (items) => items.filter((item) => item.id !== id),
        "This notification could not be deleted. Please try again.",
      ),
  };
}
