import { AccessibilityInfo, type TextInput } from "react-native";

/** The drawn thing behind a ref; its own kind on phones and in a browser. */
export type Spoken = Parameters<typeof AccessibilityInfo.sendAccessibilityEvent>[0];

/** Moves a screen reader to this text, which it then says. What comes back calls that off. */
export const say = (target: Spoken | null) => {
  // A sheet that is still arriving takes the reader's attention back.
  const timer = setTimeout(() => target && AccessibilityInfo.sendAccessibilityEvent(target, "focus"), 250);
  return () => clearTimeout(timer);
};

/** Takes whoever uses the page to a part of it: a field that opens the keyboard, or a text that is then said. */
export const leadTo = (part: Spoken | TextInput | null) => {
  // An alert that is still closing would take both away again.
  if (part && "isFocused" in part) setTimeout(() => part.focus(), 250);
  else say(part);
};

/** Phones say by themselves which page has opened. */
export const useSpokenPages = (_path: string) => {};
