/** Only a browser's page can be left by mistake. */
export function useAskToStay(_isNeeded: boolean) {}
