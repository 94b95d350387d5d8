import { createContext, type RefObject, useContext, useEffect, useRef } from "react";
import { type Spoken, say } from "@/platform/speech";

type Said = RefObject<string | undefined>;

/** What a page has said last, for as long as it is open: its steps may be screens of their own. */
export const PageSaid = createContext<Said | undefined>(undefined);

/**
 * For what takes the place of something else on the same page, such as the next step of a form: a screen reader is led
 * to what has the ref, and says it. The first is said with the page.
 */
export function useStep<Target extends Spoken>(name: string, said?: Said) {
  const target = useRef<Target>(null);
  const own = useRef<string>(undefined);
  const last = said ?? own;
  useEffect(() => {
    const before = last.current;
    last.current = name;
    if (before !== undefined && before !== name) return say(target.current);
  }, [name, last]);
  return target;
}

/** The same for the title of a page whose content is replaced as a whole. */
export const useTitleStep = <Target extends Spoken>(name: string) =>
  useStep<Target>(name, useContext(PageSaid));
