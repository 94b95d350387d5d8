import { StyleSheet, type TextStyle } from "react-native";

/** How much larger than usual the texts of this browser are set to be. */
export const textScale =
  typeof document === "undefined"
    ? 1
    : Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16;

/** The style of a text, in the size that the browser is set to; the toolkit leaves that to phones. */
export const grown = <Style>(style: Style, most?: number | null): Style => {
  const scale = Math.min(textScale, most || textScale);
  if (scale === 1) return style;
  const { fontSize = 16, lineHeight, ...rest } = StyleSheet.flatten<TextStyle>(style as TextStyle);
  return { ...rest, fontSize: fontSize * scale, lineHeight: lineHeight && lineHeight * scale } as Style;
};
