let sound: HTMLAudioElement | undefined;

/** The same promises as on phones. */
export const stopSound = () => {
  sound?.pause();
  sound = undefined;
};

export async function playSound(address: string) {
  stopSound();
  sound = new Audio(address);
  await sound.play();
}
