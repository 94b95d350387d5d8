import { StyleSheet, type TextStyle } from "react-native";
import { type Kind, styles } from "./Text";

/** Letters by their width, as a share of their size; the system's typefaces differ little. */
const WIDTHS = [
  [/[fijlrtI.,:;'()/\s]/, 0.28],
  [/[mwMW%]/, 0.83],
  [/[A-Z]/, 0.69],
  [/[ckszvxy]/, 0.5],
] as const;
const USUAL = 0.555;
const BOLD = 1.07;

/** Where a line may end: not within a time, a date or a number. */
const BREAKS = /\s+(?![AP]M\b)|[-/](?=\p{L})/u;

/** About how wide a text is in one line. */
export function textWidth(kind: Kind, text: string) {
  const { fontSize = 0, fontWeight } = StyleSheet.flatten<TextStyle>(styles[kind]);
  const widths = [...text].map((letter) => WIDTHS.find(([like]) => like.test(letter))?.[1] ?? USUAL);
  return widths.reduce((sum, width) => sum + width, 0) * fontSize * (fontWeight ? BOLD : 1);
}

/**
 * About how wide the longest word of some texts is. What holds them gets no narrower where it can: a broken word, or a
 * broken number, is read wrong.
 */
export const wordWidth = (kind: Kind, ...texts: (string | undefined)[]) =>
  Math.max(0, ...texts.flatMap((text = "") => text.split(BREAKS)).map((word) => textWidth(kind, word)));
