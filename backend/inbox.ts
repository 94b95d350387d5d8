import type { ServerNotification } from "@/domain/notification";
import type { Clock } from "./clock";
import type { Records } from "./records";

type Notice = Pick<ServerNotification, "title" | "message" | "notification_type" | "data">;

interface Item extends Notice {
  /** The reader's id until the item is read, so that unread ones are found without reading the others. */
  unreadBy?: string;
}

/** The one inbox of each person, which every area writes to. */
export function createInbox(records: Records, clock: Clock) {
  const items = records.table<Item>("inbox", { find: ["unreadBy"] });
  return {
    tell: (userId: string, notice: Notice) =>
      items.add(userId, { ...notice, unreadBy: userId }, { at: clock.now() }).id,
    unreadCount: (userId: string) => items.find("unreadBy", userId).length,
  };
}

export type Inbox = ReturnType<typeof createInbox>;
