import { cancel, dismiss, notify } from "@/platform/notifications";
import { useWaitingSos } from "./pendingSos";

const ID = "sos-waiting";
const AFTER = { seconds: 180 };
const NOTICE = {
  title: "🆘 Your emergency request has not been sent",
  body: "Open the app to send it. If you need help now, call 112.",
};

/**
 * Android stops an app that nobody looks at, and an SOS that waits for a network then waits in it. While the app runs
 * it tries again and again, and each time puts this off.
 */
useWaitingSos.subscribe(async ({ waiting }, { waiting: before }) => {
  try {
    if (waiting.length) await notify(NOTICE, AFTER, ID);
    else if (before.length) await Promise.all([cancel(ID), dismiss(ID)]);
  } catch (error) {
    console.log("[Emergency] No reminder of a waiting SOS:", error);
  }
});
