import { useEffect, useState } from "react";
import { runMemory } from "@/platform/thisRun";

/** What somebody had begun when the phone dropped the page, as it does while they read a code in another app. */
export const useUnfinished = <Begun extends object>(name: string): Partial<Begun> =>
  useState(() => JSON.parse(runMemory(name).read() ?? "{}"))[0];

/** Keeps it for `useUnfinished` for as long as the screen stands. */
export function useKeepUnfinished(name: string, begun: object) {
  const text = JSON.stringify(begun);
  useEffect(() => runMemory(name).keep(text), [name, text]);
  useEffect(() => runMemory(name).forget, [name]);
}
