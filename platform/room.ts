import { useWindowDimensions } from "react-native";

/** The width of the window, less where the device's text is large: how many words fit on a line. */
export function useRoom() {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale;
}

/** Whether a line holds only a few words, in a small window or with large text: then things stand below each other. */
export const useNarrow = () => useRoom() < 300;
