import { useEffect, useRef } from "react";

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** As with a browser's own choices: the Tab key stops once, at the chosen one, and arrows choose its neighbour. */
export function useOneStop() {
  const group = useRef<HTMLElement>(null);
  const choices = () => [
    ...group.current!.querySelectorAll<HTMLElement>(
      ":is([role=radio], [role=tab]):not([aria-disabled=true])",
    ),
  ];

  useEffect(() => {
    const all = choices();
    const stop = all.find((choice) => choice.matches("[aria-checked=true], [aria-selected=true]")) ?? all[0];
    for (const choice of all) choice.tabIndex = choice === stop ? 0 : -1;
  });

  return {
    ref: group,
    onKeyDown(event: KeyboardEvent) {
      const all = choices();
      const at = all.indexOf(event.target as HTMLElement);
      const step = steps[event.key];
      if (!step || at < 0) return;
      event.preventDefault();
      const next = all[(at + step + all.length) % all.length]!;
      next.focus();
      next.click();
    },
  };
}
