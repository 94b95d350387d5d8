import { useWindowDimensions } from "react-native";

/** Whether a line holds only a few words, in a small window or with large text: then things stand below each other. */
export function useNarrow() {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 300;
}
