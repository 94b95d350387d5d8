import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from "expo-audio";

let player: AudioPlayer | undefined;

/** Releases what was played last. */
export const stopSound = () => {
  player?.remove();
  player = undefined;
};

/** Plays a file or a data address, in place of what was played before. */
export async function playSound(address: string) {
  stopSound();
  // After a recording a phone would speak into the ear only.
  await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
  player = createAudioPlayer({ uri: address });
  player.play();
}
