import { connectionNow, watchConnection } from "./connection";
import { call } from "./request";

export interface Reachability {
  isConnected: boolean;
  /** Whether our own backend answers; `null` while that is being found out. */
  isInternetReachable: boolean | null;
  connectionType: string;
  isSlowConnection: boolean;
}

/** Milliseconds until the next question, after an answer and after none. */
const PAUSE = { answered: 60_000, silent: 5000 };

/**
 * Reports soon after the call, and again at every change. That there is some network says little: the backend may
 * be silent behind it, or answer on this very machine without one. So a change of the network only says when to
 * ask, and the backend's answer decides.
 */
export function watchReachability(report: (now: Reachability) => void) {
  let question = 0;
  let reported: string | undefined;
  let pause: ReturnType<typeof setTimeout> | undefined;

  const ask = async () => {
    clearTimeout(pause);
    const own = ++question;
    // The sign-in page of a hotel's network also answers, but not like this.
    const answers = await call("GET /api/health", { timeout: 15_000 }).then(
      (reply) => reply?.ok === true,
      () => false,
    );
    if (own !== question) return;
    const { isConnected, type, isSlow } = connectionNow();
    const now: Reachability = {
      isConnected: answers || isConnected,
      isInternetReachable: answers,
      connectionType: type,
      isSlowConnection: isSlow,
    };
    pause = setTimeout(ask, answers ? PAUSE.answered : PAUSE.silent);
    if (reported === JSON.stringify(now)) return;
    reported = JSON.stringify(now);
    report(now);
  };

  const stop = watchConnection(ask);
  return () => {
    question++;
    clearTimeout(pause);
    stop();
  };
}
