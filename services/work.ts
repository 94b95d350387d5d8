import { useEffect, useRef, useState } from "react";
import { type AlertButton, showAlert } from "@/platform/alert";
import { newId } from "@/platform/id";
import { detailOf, withReason } from "@/platform/request";

/**
 * Sends what a person has confirmed, once: a second tap while the first is under way is ignored.
 *
 *     const { busy, send, isShown } = useWork();
 *     const confirm = () =>
 *       send(async () => {
 *         await ask("POST /api/dependents/add", { body });
 *         if (isShown()) onClose();
 *       }, "Failed to add dependent");
 */
export function useWork() {
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  const shown = useRef(true);
  const keyed = useRef({ content: "", key: "" });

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

  /**
   * The same for a request; gives whether it succeeded. A failure is told in the backend's words, else in those of
   * `trouble`, which may name a title and buttons of its own, below the `title`; the console has it under `line`.
   */
  const send = async (
    work: () => Promise<unknown>,
    trouble:
      | string
      | ((error: unknown) => string | readonly [title: string, sentence: string, buttons?: AlertButton[]]),
    line = "Error sending:",
    title = "Error",
  ) => {
    let sent = false;
    await run(async () => {
      try {
        await work();
        sent = true;
        keyed.current = { content: "", key: "" };
      } catch (error) {
        console.error(line, error);
        const told =
          typeof trouble === "string" ? detailOf(error, withReason(trouble, error)) : trouble(error);
        if (typeof told === "string") showAlert(title, told);
        else showAlert(...told);
      }
    });
    return sent;
  };

  /** The same for the same content until it is sent: after a lost answer, nothing is booked twice. */
  const keyFor = (content: object) => {
    const text = JSON.stringify(content);
    if (keyed.current.content !== text) keyed.current = { content: text, key: newId() };
    return keyed.current.key;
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
