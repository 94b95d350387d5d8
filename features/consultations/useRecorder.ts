/*
 * Runs the microphone for one recording at a time and gives each finished one both to the callback
 * and to whoever called stop. A ref holds the promise of the running recording and decides what
 * start and stop may do; the state beside it only feeds the screen.
 */
import { useEffect, useRef, useState } from "react";
import { showAlert } from "@/platform/alert";
import { newId } from "@/platform/id";
import { askForMicrophone, type Running, startRecording } from "@/platform/recorder";

export interface Recording {
  id: string;
  /** The whole file. */
  base64: string;
  seconds: number;
}

/**
 * Taken from what the hook returns, so a member added there is part of the type at once.
 */
export type Recorder = ReturnType<typeof useRecorder>;

/**
 * Whole seconds, rounded down: 61,999 milliseconds give 61.
 */
const secondsSince = (start: number) => Math.floor((Date.now() - start) / 1000);

/** One recording at a time. It ends with the screen at the latest, so that no microphone listens on. */
export function useRecorder(onRecorded: (recording: Recording) => void) {
  const [allowed, setAllowed] = useState(false);
  const [start, setStart] = useState<number>();
  const [seconds, setSeconds] = useState(0);
  // A ref, because it has to change at once: a second press before the next render must already
  // see it.
  const running = useRef<Promise<Running>>(undefined);

  useEffect(() => {
    if (!start) return;
    // Each tick reckons from the start time instead of adding one, so late or missed ticks don't
    // make the clock fall behind.
    const timer = setInterval(() => setSeconds(secondsSince(start)), 1000);
    return () => clearInterval(timer);
  }, [start]);

  // Waits for the promise, so that a recording still starting when the screen goes is stopped too.
  useEffect(() => () => void running.current?.then((recording) => recording.stop()).catch(() => {}), []);

  return {
    allowed,
    recording: !!start,
    seconds,

    async ask() {
      setSeconds(0);
      try {
        const granted = await askForMicrophone();
        setAllowed(granted);
        if (!granted)
          showAlert("Permission Required", "Audio recording permission is needed to record consultations.");
      } catch (error) {
        console.error("Permission error:", error);
      }
    },

    async start() {
      if (running.current) return;
      const started = startRecording();
      // Set before the await, so a second start returns above.
      running.current = started;
      try {
        await started;
        // Stop was called during the start and has taken this recording over; going on would show
        // one as running that has ended.
        if (running.current !== started) return;
        setSeconds(0);
        setStart(Date.now());
      } catch (error) {
        running.current = undefined;
        console.error("Start recording error:", error);
        showAlert("Error", "Failed to start recording. Please try again.");
      }
    },

    /** Gives what was recorded; nothing where nothing was, or where it is lost. */
    async stop(): Promise<Recording | undefined> {
      const started = running.current;
      if (!started) return undefined;
      // Cleared before waiting, so a second stop finds nothing and can't deliver the same
      // recording twice.
      running.current = undefined;
      setStart(undefined);
      try {
        const base64 = await (await started).stop();
        // Without a start time, when stop came before the start was through, the length is 0.
        const recording = { id: newId(), base64, seconds: start ? secondsSince(start) : 0 };
        onRecorded(recording);
        return recording;
      } catch (error) {
        console.error("Stop recording error:", error);
        showAlert("Error", "Failed to stop recording. Please try again.");
        return undefined;
      }
    },
  };
}
