import type { Reachability } from "./reachability";
import { get } from "./request";

/** Milliseconds until the next question, after an answer and after none. */
const PAUSE = { answered: 60_000, silent: 5000 };

/** Known to some browsers, on phones above all. */
interface Connection {
  type?: string;
  effectiveType?: string;
}

/**
 * The same promise as on phones. A browser only knows whether there is some network, which says little: the
 * backend may be silent behind it, or answer on this very machine without one. So its events only say when
 * to ask, and the backend's answer decides.
 */
export function watchReachability(report: (now: Reachability) => void) {
  let question = 0;
  let reported: string | undefined;
  let pause: ReturnType<typeof setTimeout> | undefined;

  const ask = async () => {
    clearTimeout(pause);
    const own = ++question;
    const answers = await get<{ ok?: boolean }>("/api/health", { timeout: 15_000 }).then(
      (reply) => reply?.ok === true,
      () => false,
    );
    if (own !== question) return;
    const { type = "unknown", effectiveType = "" } =
      (navigator as { connection?: Connection }).connection ?? {};
    const now: Reachability = {
      isConnected: answers || navigator.onLine,
      isInternetReachable: answers,
      connectionType: type,
      isSlowConnection: type === "cellular" && effectiveType.endsWith("2g"),
    };
    pause = setTimeout(ask, answers ? PAUSE.answered : PAUSE.silent);
    if (reported === JSON.stringify(now)) return;
    reported = JSON.stringify(now);
    report(now);
  };

  addEventListener("online", ask);
  addEventListener("offline", ask);
  ask();
  return () => {
    question++;
    clearTimeout(pause);
    removeEventListener("online", ask);
    removeEventListener("offline", ask);
  };
}
