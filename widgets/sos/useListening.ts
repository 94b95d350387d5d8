import { useEffect, useState } from "react";
import { isListening, listen } from "@/domain/symptoms/danger";

/** Whether the phone knows by now what an emergency sounds like: what shows one is drawn again then. */
export function useListening() {
  const [ready, setReady] = useState(isListening);
  useEffect(() => {
    listen()
      .then(() => setReady(true))
      .catch((error) => console.error("Cannot listen for emergencies:", error));
  }, []);
  return ready;
}
