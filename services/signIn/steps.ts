import { useEffect, useRef, useState } from "react";

/** The steps of a sign-in, one of which is shown, and the one task that may run for it. */
export function useSteps<Step extends string>(first: Step) {
  const [step, setStep] = useState(first);
  const [busy, setBusy] = useState(false);
  const work = useRef<AbortController>(undefined);

  useEffect(() => () => work.current?.abort(), []);

  return {
    step,
    /** What still runs for the step that is left changes nothing any more. */
    show(next: Step) {
      work.current?.abort();
      setBusy(false);
      setStep(next);
    },

    busy,
    /** Busy until the task is done; a new task takes the place of a running one. */
    async run(task: (signal: AbortSignal) => Promise<void>, failed: (error: unknown) => void) {
      work.current?.abort();
      const mine = new AbortController();
      work.current = mine;
      setBusy(true);
      try {
        await task(mine.signal);
      } catch (error) {
        if (!mine.signal.aborted) failed(error);
      }
      if (work.current === mine) setBusy(false);
    },
    /** For a task that leads to another screen: busy for as long as that takes to come. */
    leave() {
      work.current = undefined;
    },
  };
}
