/** A page's timers go on when it is left. */
export const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
