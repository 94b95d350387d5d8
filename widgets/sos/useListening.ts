import { useEffect, useState } from "react";
import { isListening, listen } from "@/domain/symptoms/danger";

const TRY_AGAIN = 5000;

/** Whether the phone knows by now what an emergency sounds like: what shows one is drawn again then. */
export function useListening() {
  const [ready, setReady] = useState(isListening);
  useEffect(() => {
    let next: ReturnType<typeof setTimeout> | undefined;
    let isLeft = false;
    const load = () =>
      listen()
        .then(() => !isLeft && setReady(true))
        .catch((error) => {
          console.error("Cannot listen for emergencies yet:", error);
          // The network may be back by then.
          if (!isLeft) next = setTimeout(load, TRY_AGAIN);
        });
    void load();
    return () => {
      isLeft = true;
      clearTimeout(next);
    };
  }, []);
  return ready;
}
