import { useEffect } from "react";
import type { useKeyScroll as PhoneHook } from "./keyScroll";

const stops = "a[href], button, input, textarea, [tabindex='0']";

/** The arrow keys scroll what holds the focus: without anything in it to stop at, the Tab key stops at the part itself. */
export const useKeyScroll: typeof PhoneHook = (scroller) =>
  useEffect(() => {
    const part = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (part?.querySelector(stops)) part.removeAttribute("tabindex");
    else part?.setAttribute("tabindex", "0");
  });
