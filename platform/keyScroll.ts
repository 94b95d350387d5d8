import type { RefObject } from "react";
import type { ScrollView } from "react-native";

/** What a scrolling part needs for the keys of a browser; phones need nothing. */
export const useKeyScroll = (_scroller: RefObject<ScrollView | null>) => {};
