export const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** A page's timers go on when it is left. */
export const pause = wait;
