import { watchReachability } from "@/platform/reachability";
import { onUserChange } from "@/stores/auth";
import { patientSession, portalSession } from "@/stores/sessionEnd";
import { pendingSos } from "../sos/pendingSos";
import { useNetworkState } from "./networkState";
import { processOfflineQueue } from "./offlineQueue";

/** The code for it is no part of what is downloaded before the login. */
const sendKeptSos = async () => {
  if ((await pendingSos.own()).length) await (await import("../sos/emergency")).processPendingSOS();
};

let started = false;

/** Follows the network for the whole run. At each change, and when somebody signs in, what waits is sent. */
export function initNetworkMonitoring() {
  if (started) return;
  started = true;

  let reachable = false;
  const sendWaiting = () => {
    // Without a network too: one that has become too old is told of.
    sendKeptSos().catch(() => {});
    if (!reachable) return;
    for (const session of [patientSession, portalSession]) session.endLeft().catch(() => {});
    processOfflineQueue();
  };
  watchReachability((state) => {
    useNetworkState.setState(state, true);
    reachable = state.isConnected && state.isInternetReachable === true;
    sendWaiting();
  });
  // A kept sign-in is restored after the first report; only then is it known whose requests may go.
  onUserChange((userId) => userId && sendWaiting());
}
