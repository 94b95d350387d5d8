import { useState } from "react";
import { useWork } from "@/services/work";

/**
 * A page on which something is typed and analysed, and where all that was analysed is found again. `Shown` is what
 * the result is drawn from.
 */
export function useAnalyser<Shown>() {
  const { busy, send, keyFor } = useWork();
  const [part, setPart] = useState<"input" | "result" | "history">("input");
  const [shown, setShown] = useState<Shown>();

  const show = (next: Shown) => {
    setShown(next);
    setPart("result");
  };
  return {
    /** While something is analysed, the way back leads there, and what was typed is kept for another try. */
    part: busy && part === "input" ? ("analysing" as const) : part,
    shown,
    show,
    openHistory: () => setPart("history"),
    toInput: () => setPart("input"),
    keyFor,
    /** What becomes of it comes into view, wherever the person looks meanwhile. */
    async analyse(...[load, ...trouble]: [load: () => Promise<Shown>, ...Tail<typeof send>]) {
      const isDone = await send(async () => show(await load()), ...trouble);
      if (!isDone) setPart("input");
    },
  };
}

type Tail<Call> = Call extends (first: never, ...others: infer Others) => unknown ? Others : never;

export type Analyser<Shown> = ReturnType<typeof useAnalyser<Shown>>;
