import type { hideKeyboard as hidePhoneKeyboard } from "./keyboard";

/** Where the keyboard lies on a table, the field stays the one that is typed in: the toolkit leaves it a moment later. */
export const hideKeyboard: typeof hidePhoneKeyboard = () => {
  const field = document.activeElement;
  if (!(field instanceof HTMLTextAreaElement)) return;
  if (matchMedia("(pointer: coarse)").matches) field.blur();
  else setTimeout(() => field.focus(), 10);
};
