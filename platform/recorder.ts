import {
  AudioModule,
  RecordingPresets,
  requestNotificationPermissionsAsync,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from "expo-audio";
import { File } from "expo-file-system";
import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";

/** What the microphone takes up, until it is stopped. */
export interface Running {
  /** Releases the microphone, and gives the whole recording as Base64. */
  stop(): Promise<string>;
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
        const base64 = await file.base64();
        // What was said to a doctor stays in no folder of the phone.
        file.delete();
        return base64;
      } finally {
        recorder.release();
      }
    },
  };
}
