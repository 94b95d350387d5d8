import { create } from "zustand";
import type { Reachability } from "@/platform/reachability";

export type NetworkState = Reachability;

/** Until the first report the app counts as online, so that nothing waits for it. */
export const useNetworkState = create<NetworkState>(() => ({
  isConnected: true,
  isInternetReachable: true,
  connectionType: "unknown",
  isSlowConnection: false,
}));

export const getNetworkState = useNetworkState.getState;

/** The listener is told the current state at once, then every change. Gives the way to remove it. */
export const subscribeToNetworkState = (listener: (state: NetworkState) => void) => {
  listener(getNetworkState());
  return useNetworkState.subscribe((state) => listener(state));
};

/** Reachability that is still being found out counts as reachable. */
export const isOnline = ({ isConnected, isInternetReachable } = getNetworkState()) =>
  isConnected && isInternetReachable !== false;

export const shouldCompressRequest = () => getNetworkState().isSlowConnection;
