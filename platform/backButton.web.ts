import { useIsFocused } from "expo-router";
import { type RefObject, useEffect, useRef } from "react";

type StepBack = RefObject<(() => void) | undefined>;

/** The newest lies on top and goes first. Those of a screen that is covered are empty. */
const steps: StepBack[] = [];
const topStep = () => steps.findLast(({ current }) => current)?.current;

/** A page that lies below itself. */
let covered: string | undefined;

/** The way out of the app cannot be held up. A page that was opened by its address gets itself beneath, so that Back stays. */
const stay = () => {
  const { currentEntry } = window.navigation ?? {};
  if (!currentEntry || navigation.entries()[currentEntry.index - 1]?.sameDocument) return;
  covered = currentEntry.key;
  history.pushState(history.state, "", location.href);
};

// The browser's own button and gesture
window.navigation?.addEventListener("navigate", (event) => {
  const { navigationType, userInitiated, cancelable, destination } = event;
  const isBack = navigationType === "traverse" && destination.index < (navigation.currentEntry?.index ?? 0);
  if (!isBack || !userInitiated) return;
  const step = topStep();
  const goBack = () => {
    const alert = document.querySelector("dialog[open]");
    if (alert) alert.dispatchEvent(new Event("cancel", { cancelable: true }));
    // Nobody sees a way from a page to itself.
    else (step ?? (() => history.back()))();
  };
  if (step && cancelable) {
    event.preventDefault();
    // Until the browser has given up its own way back, it counts another one from there: a step that leaves the page
    // would leave two.
    setTimeout(goBack);
  } else if (destination.key === covered) addEventListener("popstate", goBack, { once: true });
});

/** Android's back button asks a watcher before it leaves a page. Elsewhere that is Escape, which sheets know already. */
const watch = () => {
  if (!/Android/.test(navigator.userAgent) || !("CloseWatcher" in window)) return stay();
  let watcher: CloseWatcher;
  const begin = () => {
    watcher = new CloseWatcher();
    watcher.onclose = () => {
      begin();
      topStep()?.();
    };
  };
  begin();
  return () => watcher.destroy();
};

/** While a step back is given and its screen is in front, the back button takes it instead of leaving the page. */
export function useBackButton(stepBack: (() => void) | undefined) {
  const latest = useRef(stepBack);
  const isInFront = useIsFocused();
  latest.current = isInFront ? stepBack : undefined;
  const wanted = !!stepBack;
  useEffect(() => {
    if (!wanted) return;
    steps.push(latest);
    return () => void steps.splice(steps.indexOf(latest), 1);
  }, [wanted]);
  useEffect(() => {
    if (wanted && isInFront) return watch();
  }, [wanted, isInFront]);
}
