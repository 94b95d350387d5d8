import type { ServerNotification } from "@/domain/notification";
import { notFound } from "../http/requests";
import { newId, type Records, type Row } from "../store/records";

type Notice = Pick<ServerNotification, "title" | "message" | "notification_type" | "data">;

interface Item extends Notice {
  /** The reader's id until the item is read, so that unread ones are found without reading the others. */
  unreadBy?: string;
  /** Whom the item is about, where that is somebody else: it goes when they delete their account. */
  about?: string;
}

/** Nobody scrolls further back, and years of notices take long to read. */
const most = 1000;

/** The one inbox of each person, which every area writes to. */
export function createInbox(records: Records, now: () => number) {
  const items = records
    .table<Item>("inbox", {
      people: ["about"],
      secret: ["unreadBy"],
      // A booking or an SOS must not fail because of its notice.
      most: Number.POSITIVE_INFINITY,
    })
    .foundBy("unreadBy");
  const own = (userId: string, id: string) => {
    const row = items.get(id);
    if (row?.owner !== userId) throw notFound("This notification");
    return row;
  };
  /** Without what is only going to be told. */
  const arrived = (rows: Row<Item>[]) => rows.filter(({ at }) => at <= now());
  const unread = (userId: string) => arrived(items.find("unreadBy", userId, { limit: most }));
  const markRead = ({ id, data }: ReturnType<typeof own>) => items.put(id, { ...data, unreadBy: undefined });

  return {
    /**
     * `about` is the id of another person whom the notice names; `at` a later moment at which it arrives. Of one
     * `topic` a person has only the last notice.
     */
    tell(
      userId: string,
      notice: Notice,
      { about, at, topic }: { about?: string; at?: number; topic?: string } = {},
    ) {
      const item = { ...notice, unreadBy: userId, about };
      if (!topic) return items.add(userId, item, { at }).id;
      const id = newId();
      items.replace(userId, item, { id, at, key: `${userId} ${topic}` });
      return id;
    },
    unreadCount: (userId: string) => items.countBy("unreadBy", userId, now()),
    /** Newest first. */
    of: (userId: string): ServerNotification[] =>
      arrived(items.of(userId, { limit: most })).map(({ id, at, data: { unreadBy, about, ...notice } }) => ({
        id,
        created_at: new Date(at).toISOString(),
        is_read: !unreadBy,
        ...notice,
      })),
    read: (userId: string, id: string) => markRead(own(userId, id)),
    readAll: (userId: string) => records.together(() => unread(userId).forEach(markRead)),
    remove: (userId: string, id: string) => items.remove(own(userId, id).id),
  };
}

export type Inbox = ReturnType<typeof createInbox>;
