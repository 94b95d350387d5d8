/** A browser has its own type; 90 KB would only keep the login waiting. */
export const useAppFont = () => true;
