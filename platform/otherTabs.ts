/** A phone has one app and no tabs. */
export const onStoredElsewhere = (_key: string, _listener: (value: string | null) => void) => {};
export const loadStart = () => {};
export const isAtPortal = () => false;
