import { useEffect, useRef, useState } from "react";

/**
 * Sends what a person has confirmed, once: a second tap while the first is under way is ignored.
 *
 *     const { busy, run, isShown } = useWork();
 *     const confirm = () => run(async () => { … if (isShown()) close(); });
 */
export function useWork() {
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  const shown = useRef(true);

  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);

  const run = async (work: () => Promise<void>) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await work();
    } finally {
      running.current = false;
      setBusy(false);
    }
  };

  return {
    busy,
    run,
    /** False once the person has left: a late answer then closes nothing and opens nothing. */
    isShown: () => shown.current,
  };
}
