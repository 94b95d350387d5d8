import { create } from "zustand";

/** Since when the oldest answer stands that the screen in front shows. `services/load` keeps it. */
export const useShownSince = create(() => ({ moment: Number.POSITIVE_INFINITY }));
