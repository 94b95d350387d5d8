/*
 * Reads the browser's network state afresh at each call, so a watcher is told only that something
 * changed.
 */
import type { Connection } from "./connection";

/** Known to some browsers, on phones above all. */
interface Line {
  type?: string;
  effectiveType?: string;
}

export function connectionNow(): Connection {
  // Without `navigator.connection` the type is "unknown" and the line never counts as slow;
  // "slow-2g" passes the test for "2g" too.
  const { type = "unknown", effectiveType = "" } = (navigator as { connection?: Line }).connection ?? {};
  return {
    isConnected: navigator.onLine,
    type,
    isSlow: type === "cellular" && effectiveType.endsWith("2g"),
  };
}

export function watchConnection(changed: () => void) {
  addEventListener("online", changed);
  addEventListener("offline", changed);
  changed();
  return () => {
    removeEventListener("online", changed);
    removeEventListener("offline", changed);
  };
}
