import { useEffect, useRef, useState } from "react";
import { showAlert } from "@/platform/alert";
import { newId } from "@/platform/id";
import { detailOf } from "@/platform/request";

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
  const sent = useRef({ content: "", key: "" });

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

  /** The same for a request: a failure is told in the backend's words, else in `trouble`. */
  const send = (work: () => Promise<void>, trouble: string) =>
    run(async () => {
      try {
        await work();
      } catch (error) {
        console.error(trouble, error);
        showAlert("Error", detailOf(error, trouble));
      }
    });

  /** The same for the same content: a request sent again after its answer was lost books nothing twice. */
  const keyFor = (content: object) => {
    const text = JSON.stringify(content);
    if (sent.current.content !== text) sent.current = { content: text, key: newId() };
    return sent.current.key;
  };

  return {
    busy,
    run,
    send,
    keyFor,
    /** False once the person has left: a late answer then closes nothing and opens nothing. */
    isShown: () => shown.current,
  };
}
