/** The same promise as on phones; a field that takes the typing keeps it. */
export const say = (target: unknown) => {
  if (target instanceof HTMLElement && !document.activeElement?.matches("input, textarea")) {
    target.tabIndex = -1;
    target.style.outline = "none";
    target.focus({ preventScroll: true });
  }
  return () => {};
};
