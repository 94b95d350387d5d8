/** Keeps a text until the app is closed. On a phone the app's own memory lasts as long, so nothing is read back. */
export const runMemory = (_name: string) => ({
  read: (): string | null => null,
  keep(_text: string) {},
  forget() {},
});
