import type { ServerNotification } from "@/domain/notification";
import type { Records } from "./records";
import { missing } from "./wire";

type Notice = Pick<ServerNotification, "title" | "message" | "notification_type" | "data">;

interface Item extends Notice {
  /** The reader's id until the item is read, so that unread ones are found without reading the others. */
  unreadBy?: string;
  /** Whom the item is about, where that is somebody else: it goes when they delete their account. */
  about?: string;
}

/** The one inbox of each person, which every area writes to. */
export function createInbox(records: Records) {
  const items = records.table<Item>("inbox", { people: ["about"], secret: ["unreadBy"] }).foundBy("unreadBy");
  const own = (userId: string, id: string) => {
    const row = items.get(id);
    if (row?.owner !== userId) throw missing("This notification");
    return row;
  };
  const markRead = ({ id, data }: ReturnType<typeof own>) => items.put(id, { ...data, unreadBy: undefined });

  return {
    /** `about` is the id of another person whom the notice names. */
    tell: (userId: string, notice: Notice, about?: string) =>
      items.add(userId, { ...notice, unreadBy: userId, about }).id,
    unreadCount: (userId: string) => items.find("unreadBy", userId).length,
    /** Newest first. */
    of: (userId: string): ServerNotification[] =>
      items.of(userId).map(({ id, at, data: { unreadBy, about, ...notice } }) => ({
        id,
        created_at: new Date(at).toISOString(),
        is_read: !unreadBy,
        ...notice,
      })),
    read: (userId: string, id: string) => markRead(own(userId, id)),
    readAll: (userId: string) => records.together(() => items.find("unreadBy", userId).forEach(markRead)),
    remove: (userId: string, id: string) => items.remove(own(userId, id).id),
  };
}

export type Inbox = ReturnType<typeof createInbox>;
