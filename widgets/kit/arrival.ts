import { createContext, useContext, useLayoutEffect } from "react";

/** A screen calls this as soon as it is drawn; what stood in its place while its file was loading then goes. */
export const Arrival = createContext(() => {});

/** For what a screen begins with. */
export const useArrival = () => {
  const arrive = useContext(Arrival);
  useLayoutEffect(arrive, [arrive]);
};
