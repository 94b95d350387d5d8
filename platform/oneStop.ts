/** What a group of choices needs for the keys of a browser; phones need nothing. */
export const useOneStop = () => ({});
