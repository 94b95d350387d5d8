import { addEventListener, configure, type NetInfoState } from "@react-native-community/netinfo";
import { config } from "./config";

export interface Reachability {
  isConnected: boolean;
  /** Whether our own backend answers; `null` while that is being found out. */
  isInternetReachable: boolean | null;
  connectionType: string;
  isSlowConnection: boolean;
}

/** Reports soon after the call, and again at every change. */
export function watchReachability(report: (now: Reachability) => void) {
  configure({
    reachabilityUrl: `${config.backendUrl}/api/health`,
    reachabilityMethod: "GET",
    // The sign-in page of a hotel's network also answers, but not like this.
    reachabilityTest: async (reply) => (await reply.json()).ok === true,
    useNativeReachability: false,
  });
  return addEventListener((state) => report(reachabilityOf(state)));
}

const reachabilityOf = (state: NetInfoState): Reachability => ({
  isConnected: state.isConnected ?? false,
  isInternetReachable: state.isInternetReachable ?? null,
  connectionType: state.type,
  isSlowConnection: state.type === "cellular" && state.details.cellularGeneration === "2g",
});
