import { createContext, useContext, useLayoutEffect } from "react";

/** What stands in a screen's place until its file has come hears from it that it is there. */
export const Arrival = createContext(() => {});

/** For what a screen begins with. */
export const useArrival = () => {
  const arrive = useContext(Arrival);
  useLayoutEffect(arrive, [arrive]);
};
