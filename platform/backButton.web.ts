import { type RefObject, useEffect, useRef } from "react";

type StepBack = RefObject<(() => void) | undefined>;

/** The newest lies on top and goes first. */
const steps: StepBack[] = [];

// The browser's own button and gesture. Where nothing of the app lies beneath, they cannot be held up.
window.navigation?.addEventListener("navigate", (event) => {
  const { navigationType, userInitiated, cancelable, destination } = event;
  const isBack = navigationType === "traverse" && destination.index < (navigation.currentEntry?.index ?? 0);
  const step = steps.at(-1);
  if (!step || !isBack || !userInitiated || !cancelable) return;
  event.preventDefault();
  const alert = document.querySelector("dialog[open]");
  if (alert) alert.dispatchEvent(new Event("cancel", { cancelable: true }));
  else step.current?.();
});

/** Android's back button asks a watcher before it leaves a page. Elsewhere that is Escape, which sheets know already. */
const watch = (step: StepBack) => {
  if (!/Android/.test(navigator.userAgent) || !("CloseWatcher" in window)) return () => {};
  let watcher: CloseWatcher;
  const begin = () => {
    watcher = new CloseWatcher();
    watcher.onclose = () => {
      begin();
      step.current?.();
    };
  };
  begin();
  return () => watcher.destroy();
};

/** While a step back is given, the back button takes it instead of leaving the page. */
export function useBackButton(stepBack: (() => void) | undefined) {
  const latest = useRef(stepBack);
  latest.current = stepBack;
  const wanted = !!stepBack;
  useEffect(() => {
    if (!wanted) return;
    steps.push(latest);
    const unwatch = watch(latest);
    return () => {
      unwatch();
      steps.splice(steps.indexOf(latest), 1);
    };
  }, [wanted]);
}
