import { useEffect, useRef, useState } from "react";
import type { LatLng } from "@/domain/geo";
import type { Lab } from "@/domain/lab";
import { ask, isReplaced } from "@/platform/request";

/** Characters that it takes to search. */
const FROM = 2;

/** Labs by name while it is typed. What is found always belongs to the text in the field. */
export function useLabSearch(here?: LatLng | null) {
  const [text, setText] = useState("");
  const [found, setFound] = useState<readonly Lab[]>([]);
  /** What became of the search for the text; nothing while it runs, or where there is none. */
  const [outcome, setOutcome] = useState<"answered" | "failed">();
  const current = useRef<AbortController>(undefined);
  useEffect(() => () => current.current?.abort(), []);

  const type = async (next: string) => {
    setText(next);
    setOutcome(undefined);
    current.current?.abort();
    if (next.trim().length < FROM) return setFound([]);
    current.current = new AbortController();
    const { signal } = current.current;
    try {
      const query = { query: next, ...here };
      const { labs } = await ask("GET /api/labs/search/autocomplete", { query, signal });
      setFound(labs);
      setOutcome("answered");
    } catch (error) {
      if (isReplaced(error)) return;
      console.error("Error searching labs:", error);
      setFound([]);
      setOutcome("failed");
    }
  };

  return { text, type, found, outcome };
}
