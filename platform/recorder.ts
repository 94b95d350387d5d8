import {
  AudioModule,
  RecordingPresets,
  requestNotificationPermissionsAsync,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from "expo-audio";
import { File } from "expo-file-system";
import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";

/** A recording, kept as a file until it is let go. */
export interface Recorded {
  /** For the player. */
  address: string;
  /** For a form. */
  file: Blob;
  base64(): Promise<string>;
  forget(): void;
}

/** What the microphone takes up, until it is stopped. */
export interface Running {
  /** Releases the microphone, and gives the whole recording. */
  stop(): Promise<Recorded>;
}

/** Speech needs one channel: half an hour is 15 MB. */
const { android, ...quality } = RecordingPresets.HIGH_QUALITY;
const options = { ...quality, ...android, numberOfChannels: 1, bitRate: 64_000 };

/** Asks the person; `false` when they refuse. */
export const askForMicrophone = async () => (await requestRecordingPermissionsAsync()).granted;

export async function startRecording(): Promise<Running> {
  // With a notice that says so, Android records on in a pocket, where it would otherwise pause unheard.
  const { granted } = await requestNotificationPermissionsAsync();
  await setAudioModeAsync({
    allowsRecording: true,
    playsInSilentMode: true,
    allowsBackgroundRecording: granted,
  });
  const recorder = new AudioModule.AudioRecorder(options);
  await recorder.prepareToRecordAsync();
  recorder.record();
  activateKeepAwakeAsync().catch(() => {});
  return {
    async stop() {
      deactivateKeepAwake().catch(() => {});
      try {
        await recorder.stop();
        const file = new File(recorder.uri!);
        return {
          address: file.uri,
          // The toolkit's forms take the place of a file for the file.
          file: { uri: file.uri, type: "audio/m4a", name: "voice-note.m4a" } as unknown as Blob,
          base64: () => file.base64(),
          // What was said to a doctor stays in no folder of the phone.
          forget: () => file.delete(),
        };
      } finally {
        recorder.release();
      }
    },
  };
}
