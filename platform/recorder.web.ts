import { base64Of } from "./fileText";
import type { Running } from "./recorder";

const listen = () => navigator.mediaDevices.getUserMedia({ audio: true });
const release = (microphone: MediaStream) => {
  for (const track of microphone.getTracks()) track.stop();
};

/** The same promise as on phones. */
export const askForMicrophone = async () => {
  try {
    release(await listen());
    return true;
  } catch {
    return false;
  }
};

export async function startRecording(): Promise<Running> {
  const microphone = await listen();
  const recorder = new MediaRecorder(microphone, { audioBitsPerSecond: 64_000 });
  const pieces: Blob[] = [];
  recorder.ondataavailable = ({ data }) => pieces.push(data);
  // Also where the microphone is pulled out, and nobody has asked for an end.
  const ended = new Promise((resolve) => {
    recorder.onstop = resolve;
  });
  recorder.start(1000);
  const awake = navigator.wakeLock?.request("screen").catch(() => undefined);
  return {
    async stop() {
      awake?.then((lock) => lock?.release());
      if (recorder.state !== "inactive") recorder.stop();
      await ended;
      release(microphone);
      // Each browser has its own format.
      const type = recorder.mimeType.split(";")[0] || "audio/webm";
      const name = `voice-note.${type.endsWith("mp4") ? "m4a" : type.replace("audio/", "")}`;
      const file = new File(pieces, name, { type });
      const address = URL.createObjectURL(file);
      return {
        address,
        file,
        base64: () => base64Of(file),
        forget: () => URL.revokeObjectURL(address),
      };
    },
  };
}
