/** Tells what another tab of this browser stores under a key; `null` when it removes that. */
export const onStoredElsewhere = (key: string, listener: (value: string | null) => void) =>
  addEventListener("storage", (event) => event.key === key && listener(event.newValue));

/** Begins this tab anew at the login, with nothing left in its memory. */
export const loadStart = () => location.replace("/");

export const isAtPortal = () => /^\/provider(\/|$)/.test(location.pathname);
