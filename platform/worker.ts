/** A phone has all screens in the app itself. */
export {};
