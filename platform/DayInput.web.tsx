import { type ComponentProps, type CSSProperties, useEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import type { DayInput as PhoneInput } from "./DayInput";
import { browserFont, color, fontSize } from "./theme";

/** The browser's own field for a day: typed, or picked from its calendar. */
export function DayInput({
  label,
  describedBy,
  value,
  min,
  max,
  onChange,
  style,
}: ComponentProps<typeof PhoneInput>) {
  const input = useRef<HTMLInputElement>(null);
  const told = useRef("");

  // What is half typed counts as empty, and must not be emptied for it.
  useEffect(() => {
    if (value !== told.current) input.current!.value = value;
    told.current = value;
  }, [value]);

  return (
    <input
      ref={input}
      type="date"
      aria-label={label}
      aria-describedby={describedBy}
      min={min}
      max={max ?? "9999-12-31"}
      onChange={({ target }) => {
        // The year 2 is a 2027 on its way.
        const whole = target.value >= "1000";
        told.current = whole && target.validity.valid ? target.value : "";
        onChange(told.current, whole && !target.validity.valid);
      }}
      style={{
        fontFamily: browserFont,
        fontSize: `${fontSize.body / 16}rem`,
        color: color.ink,
        ...(StyleSheet.flatten(style) as CSSProperties),
      }}
    />
  );
}
