import { create } from "zustand";
import { type Reachability, watchReachability } from "@/platform/reachability";
import { endLeftSession, useAuthStore } from "@/stores/auth";
import { processOfflineQueue } from "./offlineQueue";

export type NetworkState = Reachability;

/** Until the first report the app counts as online, so that nothing waits for it. */
const useNetwork = create<NetworkState>(() => ({
  isConnected: true,
  isInternetReachable: true,
  connectionType: "unknown",
  isSlowConnection: false,
}));

export const getNetworkState = useNetwork.getState;

/** The listener is told the current state at once, then every change. Gives the way to remove it. */
export const subscribeToNetworkState = (listener: (state: NetworkState) => void) => {
  listener(getNetworkState());
  return useNetwork.subscribe((state) => listener(state));
};

/** Reachability that is still being found out counts as reachable. */
export const isOnline = ({ isConnected, isInternetReachable } = getNetworkState()) =>
  isConnected && isInternetReachable !== false;

let started = false;

/** Follows the network for the whole run, and sends what waits whenever the backend can be reached. */
export function initNetworkMonitoring() {
  if (started) return;
  started = true;

  let reachable = false;
  const sendWaiting = () => {
    if (!reachable) return;
    endLeftSession().catch(() => {});
    processOfflineQueue();
  };
  watchReachability((state) => {
    useNetwork.setState(state, true);
    reachable = state.isConnected && state.isInternetReachable === true;
    sendWaiting();
  });
  // A kept sign-in is restored after the first report; only then is it known whose requests may go.
  useAuthStore.subscribe(({ user }, { user: former }) => {
    if (user && user._id !== former?._id) sendWaiting();
  });
}
