import { AccessibilityInfo } from "react-native";

/** The drawn thing behind a ref; its own kind on phones and in a browser. */
export type Spoken = Parameters<typeof AccessibilityInfo.sendAccessibilityEvent>[0];

/** Moves a screen reader to this text, which it then says. What comes back calls that off. */
export const say = (target: Spoken | null) => {
  // A sheet that is still arriving takes the reader's attention back.
  const timer = setTimeout(() => target && AccessibilityInfo.sendAccessibilityEvent(target, "focus"), 250);
  return () => clearTimeout(timer);
};

/** Phones say by themselves which page has opened. */
export const useSpokenPages = (_path: string) => {};
