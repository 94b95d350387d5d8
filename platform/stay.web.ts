import { useEffect } from "react";

const ask = (event: BeforeUnloadEvent) => event.preventDefault();

/** While something is under way that a reload would lose, the browser asks before it leaves the page. */
export function useAskToStay(isNeeded: boolean) {
  useEffect(() => {
    if (!isNeeded) return;
    addEventListener("beforeunload", ask);
    return () => removeEventListener("beforeunload", ask);
  }, [isNeeded]);
}
