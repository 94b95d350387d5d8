import { type ComponentProps, type CSSProperties, useEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import type { DayInput as PhoneInput } from "./DayInput";
import { browserFont, color, fontSize } from "./theme";

/** The day that a field holds, if it is whole: the year 2 is a 2027 on its way. */
const dayIn = ({ value }: HTMLInputElement) => (value >= "1000" ? value : "");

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

  const tell = () => {
    const field = input.current!;
    const day = dayIn(field);
    told.current = field.validity.valid ? day : "";
    onChange(told.current, told.current !== day);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: another range may allow what stands there, or no longer
  useEffect(() => {
    const day = dayIn(input.current!);
    if (day && input.current!.validity.valid !== !!told.current) tell();
  }, [min, max]);

  return (
    <input
      ref={input}
      type="date"
      aria-label={label}
      aria-describedby={describedBy}
      min={min}
      max={max ?? "9999-12-31"}
      onChange={tell}
      style={{
        fontFamily: browserFont,
        fontSize: `${fontSize.body / 16}rem`,
        color: color.ink,
        ...(StyleSheet.flatten(style) as CSSProperties),
      }}
    />
  );
}
