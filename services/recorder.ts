import { useEffect, useRef, useState } from "react";
import { showAlert } from "@/platform/alert";
import { askForMicrophone, type Recorded, type Running, startRecording } from "@/platform/recorder";

interface Options<Kept> {
  /** Said where the person allows no microphone, where it does not start, and where the recording is lost. */
  words: { refused: string; notStarted: string; lost: string };
  /** What becomes of a recording that was `seconds` long. */
  keep: (recorded: Recorded, seconds: number) => Promise<Kept>;
}

const secondsSince = (start: number) => Math.floor((Date.now() - start) / 1000);

/** One recording at a time. It ends with the screen at the latest, so that no microphone listens on. */
export function useRecorder<Kept>({ words, keep }: Options<Kept>) {
  const [allowed, setAllowed] = useState(false);
  const [start, setStart] = useState<number>();
  const [seconds, setSeconds] = useState(0);
  const running = useRef<Promise<Running>>(undefined);
  const gone = useRef(false);

  useEffect(() => {
    if (!start) return;
    const timer = setInterval(() => setSeconds(secondsSince(start)), 1000);
    return () => clearInterval(timer);
  }, [start]);

  useEffect(() => {
    gone.current = false;
    return () => {
      gone.current = true;
      running.current
        ?.then((recording) => recording.stop())
        .then((recorded) => recorded.forget())
        .catch(() => {});
    };
  }, []);

  return {
    allowed,
    recording: !!start,
    seconds,

    /** Whether the person allows it. */
    async ask() {
      setSeconds(0);
      try {
        const granted = await askForMicrophone();
        setAllowed(granted);
        if (!granted) showAlert("Permission Required", words.refused);
        return granted;
      } catch (error) {
        console.error("Permission error:", error);
        return false;
      }
    },

    async start() {
      // The question for the microphone may be answered after the person has left.
      if (running.current || gone.current) return;
      const started = startRecording();
      running.current = started;
      try {
        await started;
        if (running.current !== started) return;
        setSeconds(0);
        setStart(Date.now());
      } catch (error) {
        running.current = undefined;
        console.error("Error starting recording:", error);
        showAlert("Error", words.notStarted);
      }
    },

    /** Gives what was kept; nothing where nothing was recorded, or where it is lost. */
    async stop(): Promise<Kept | undefined> {
      const started = running.current;
      if (!started) return undefined;
      running.current = undefined;
      setStart(undefined);
      try {
        return await keep(await (await started).stop(), start ? secondsSince(start) : 0);
      } catch (error) {
        console.error("Error stopping recording:", error);
        showAlert("Error", words.lost);
        return undefined;
      }
    },
  };
}
