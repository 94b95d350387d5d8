import { StyleSheet, type TextStyle } from "react-native";
import { type Kind, styles } from "./Text";

/** Letters by their width, as a share of their size; the system's typefaces differ little. */
const WIDTHS = [
  [/[fijlrtI.,:;'()/\s]/, 0.3],
  [/[mwMW%]/, 0.85],
  [/[A-Z]/, 0.69],
  [/[ckszvxy]/, 0.5],
] as const;
const USUAL = 0.56;
const BOLD = 1.07;

/** Where a line may end: not within a time, a date or a number. */
const BREAKS = /\s+(?![AP]M\b)|[-/](?=\p{L})/u;

/**
 * About how wide the longest word of some texts is. What holds them gets no narrower where it can: a broken word, or a
 * broken number, is read wrong.
 */
export function wordWidth(kind: Kind, ...texts: (string | number | undefined)[]) {
  const { fontSize = 0, fontWeight } = StyleSheet.flatten<TextStyle>(styles[kind]);
  const widthOf = (word: string) =>
    [...word].reduce((sum, letter) => sum + (WIDTHS.find(([like]) => like.test(letter))?.[1] ?? USUAL), 0);
  const words = texts.flatMap((text = "") => `${text}`.split(BREAKS));
  return Math.max(0, ...words.map(widthOf)) * fontSize * (fontWeight ? BOLD : 1);
}
