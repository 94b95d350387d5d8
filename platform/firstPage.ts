/** A phone has the app itself from the start. */
export const isPainted = () => false;
export const takePlace = (): { typed: string; pressed: boolean } | undefined => undefined;
