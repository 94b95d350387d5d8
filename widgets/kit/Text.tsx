import type { Ref } from "react";
import { Text as NativeText, StyleSheet, type TextProps } from "react-native";
import { grown } from "@/platform/textScale";
import { fontSize, type Tone, textColor } from "@/platform/theme";

export type Kind = keyof typeof styles;

export interface Props extends TextProps {
  /**
   * What the text is on the page; it decides size and weight. `display`, `title` and `heading` are headings;
   * what is only as large, such as a price, is `huge`, `large` or `lead`.
   */
  kind?: Kind;
  tone?: "ink" | "dim" | "onColor" | Tone;
  center?: boolean;
  ref?: Ref<NativeText>;
}

/** A page has one title, and headings below it: screen readers leap from one to the next. */
const HEADINGS: Partial<Record<NonNullable<Props["kind"]>, object>> = {
  display: { role: "heading", "aria-level": 1 },
  title: { role: "heading", "aria-level": 2 },
  heading: { role: "heading", "aria-level": 2 },
};

/** Every text of the app. Grows with the device's text size. */
export function Text({ kind = "body", tone = "ink", center, style, ...rest }: Props) {
  // The largest texts are large already; twice as large, their words would break in the middle.
  const { maxFontSizeMultiplier = kind === "display" || kind === "huge" ? 1.4 : undefined } = rest;
  const look = [styles[kind], { color: textColor[tone] }, center && { textAlign: "center" as const }, style];
  return (
    <NativeText
      {...HEADINGS[kind]}
      {...rest}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={grown(look, rest.allowFontScaling === false ? 1 : maxFontSizeMultiplier)}
    />
  );
}

const huge = { fontSize: fontSize.display, fontWeight: "800", lineHeight: 38 } as const;
const large = { fontSize: fontSize.title, fontWeight: "700", lineHeight: 29 } as const;
const lead = { fontSize: fontSize.lead, fontWeight: "700", lineHeight: 25 } as const;

export const styles = StyleSheet.create({
  display: huge,
  huge,
  title: large,
  large,
  heading: lead,
  lead,
  strong: { fontSize: fontSize.body, fontWeight: "700", lineHeight: 23 },
  body: { fontSize: fontSize.body, lineHeight: 23 },
  small: { fontSize: fontSize.small, lineHeight: 21 },
  label: { fontSize: fontSize.small, fontWeight: "600", lineHeight: 21 },
  tiny: { fontSize: fontSize.tiny, lineHeight: 18 },
});
