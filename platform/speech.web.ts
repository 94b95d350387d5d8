import { useEffect } from "react";

/** The same promise as on phones; a field that takes the typing keeps it. */
export const say = (target: unknown) => {
  if (target instanceof HTMLElement && !document.activeElement?.matches("input, textarea")) {
    target.tabIndex = -1;
    target.style.outline = "none";
    target.focus({ preventScroll: true });
  }
  return () => {};
};

const control = "input, textarea, select, button, [tabindex='0']";

/** To the field itself, or to the first control that a label or a group has. */
export const leadTo = (part: unknown) => {
  if (!(part instanceof HTMLElement)) return;
  const found = part.matches(control)
    ? part
    : (part.querySelector(control) ?? part.parentElement?.querySelector(control));
  (found as HTMLElement | null)?.focus({ preventScroll: true });
};

const EVERY = 100;
const TRIES = 50;

/** What the person used last on each page. */
const used = new Map<string, Element | null>();

const isSeen = (element?: Element | null): element is HTMLElement =>
  element instanceof HTMLElement && element.getClientRects().length > 0;

/**
 * A new page takes the focus away with the one that it covers, and a screen reader would be silent. It goes to the
 * page's title, or back to what was used on a page that is returned to.
 */
export function useSpokenPages(path: string) {
  useEffect(() => {
    let tries = 0;
    const take = () => {
      // Something on the page has it already, as a field or a sheet does.
      if (document.activeElement !== document.body && isSeen(document.activeElement)) return stop();
      const before = used.get(path);
      const isLate = ++tries > 10;
      // A page that only says what is missing may have no title.
      const titles = document.querySelectorAll(`:not(button) > ${isLate ? "h2" : "h1"}`);
      const title = [...titles].find(isSeen);
      if (isSeen(before)) before.focus({ preventScroll: true });
      else if (title) say(title);
      else if (tries < TRIES) return;
      stop();
    };
    const timer = setInterval(take, EVERY);
    const stop = () => clearInterval(timer);
    const note = ({ target }: FocusEvent) => used.set(path, target as Element);
    document.addEventListener("focusin", note);
    return () => {
      stop();
      document.removeEventListener("focusin", note);
    };
  }, [path]);
}
