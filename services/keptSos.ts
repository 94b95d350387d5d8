import { storage } from "@/platform/storage";
import { PENDING_SOS } from "./storageKeys";

/** An SOS that waited when the app was closed goes out as soon as it is opened, whatever screen shows then. */
export const sendKeptSos = async () => {
  const kept = await storage.get(PENDING_SOS);
  // Its code is no part of what is downloaded before the login.
  if (kept && kept !== "[]") (await import("./emergency")).processPendingSOS();
};
