import { createContext, useContext } from "react";
import { useWindowDimensions } from "react-native";
import { textScale } from "./textScale";
import { column } from "./theme";

/** The size of the window, and how much larger than usual its texts are. */
export function useWindow() {
  const { width, height, fontScale } = useWindowDimensions();
  return { width, height, fontScale: fontScale * textScale };
}

/** The width of the window, less where the device's text is large: how many words fit on a line. */
export function useRoom() {
  const { width, fontScale } = useWindow();
  return width / fontScale;
}

/** Whether a line holds only a few words, in a small window or with large text: then things stand below each other. */
export const useNarrow = () => useRoom() < 300;

/** How wide the column of a page or sheet may become. */
export const ColumnWidth = createContext<number>(column.maxWidth);

/** As `useRoom`, within the column. */
export function useColumnRoom() {
  const { width, fontScale } = useWindow();
  return Math.min(width, useContext(ColumnWidth)) / fontScale;
}
