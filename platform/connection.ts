import { addEventListener, configure } from "@react-native-community/netinfo";

/** What the device knows of its network: that there is some, not where it leads. */
export interface Connection {
  isConnected: boolean;
  type: string;
  isSlow: boolean;
}

let latest: Connection = { isConnected: false, type: "unknown", isSlow: false };

export const connectionNow = () => latest;

/** Calls soon, and again at every change. Gives the way to end that. */
export function watchConnection(changed: () => void) {
  // By itself the library asks a server on the internet, and passes on what Android thinks of it.
  configure({ reachabilityShouldRun: () => false });
  return addEventListener((state) => {
    latest = {
      isConnected: state.isConnected ?? false,
      type: state.type,
      isSlow: state.type === "cellular" && state.details.cellularGeneration === "2g",
    };
    changed();
  });
}
