import { cancel, dismiss, notify } from "@/platform/notifications";
import { underWay, useWaitingSos } from "./pendingSos";

const AFTER = { seconds: 180 };
const NOTICE = {
  title: "🆘 Your emergency request may not have arrived",
  body: "Open the app to send it. If you need help now, call 112.",
};

const idOf = (sosId: string) => `reminder-${sosId}`;

const planned = new Map<string, Promise<unknown>>();

const quietly = (work: Promise<unknown>) =>
  work.catch((error) => console.log("[Emergency] No reminder of a waiting SOS:", error));

/**
 * For an SOS without a case: Android stops an app that nobody looks at, and the SOS with it. While the app runs it
 * tries again and again, and each time puts this off.
 */
export const remindOf = (sosId: string) => {
  planned.set(sosId, quietly(notify(NOTICE, AFTER, idOf(sosId))));
};

export const endReminder = async (sosId: string) => {
  // A fast answer comes before the phone has planned it.
  await planned.get(sosId);
  planned.delete(sosId);
  await quietly(Promise.all([cancel(idOf(sosId)), dismiss(idOf(sosId))]));
};

useWaitingSos.subscribe(({ waiting }, { waiting: before }) => {
  for (const { id } of waiting) remindOf(id);
  const isOver = (id: string) => !underWay.has(id) && !waiting.some((sos) => sos.id === id);
  for (const { id } of before) if (isOver(id)) endReminder(id);
});
