import { useIsFocused } from "expo-router";
import { type RefObject, useEffect, useRef } from "react";

type StepBack = RefObject<(() => void) | undefined>;

/** The newest lies on top and goes first. Those of a screen that is covered are empty. */
const steps: StepBack[] = [];
const topStep = () => steps.findLast(({ current }) => current)?.current;

// The browser's own button and gesture. Where nothing of the app lies beneath, they cannot be held up.
window.navigation?.addEventListener("navigate", (event) => {
  const { navigationType, userInitiated, cancelable, destination } = event;
  const isBack = navigationType === "traverse" && destination.index < (navigation.currentEntry?.index ?? 0);
  const step = topStep();
  if (!step || !isBack || !userInitiated || !cancelable) return;
  event.preventDefault();
  // Until the browser has given up its own way back, it counts another one from there: a step that leaves the page
  // would leave two.
  setTimeout(() => {
    const alert = document.querySelector("dialog[open]");
    if (alert) alert.dispatchEvent(new Event("cancel", { cancelable: true }));
    else step();
  });
});

/** Android's back button asks a watcher before it leaves a page. Elsewhere that is Escape, which sheets know already. */
const watch = () => {
  if (!/Android/.test(navigator.userAgent) || !("CloseWatcher" in window)) return () => {};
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
