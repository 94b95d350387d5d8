import { useRef, useState } from "react";
import { ask } from "@/platform/request";

const FROM = 2;

/** What is typed, and the known names that hold it; those that are `listed` are left out. */
export function useNameSearch(listed: readonly string[]) {
  const [text, setText] = useState("");
  const [suggestions, setSuggestions] = useState<string[]>([]);
  const [isOpen, setOpen] = useState(false);
  const latest = useRef("");

  const type = async (typed: string) => {
    latest.current = typed;
    setText(typed);
    setOpen(true);
    if (typed.length < FROM) return setSuggestions([]);
    try {
      const { medications } = await ask("GET /api/drug-interaction/search", {
        query: { query: typed, limit: 8 },
      });
      // An answer for what was typed before is late.
      if (latest.current === typed) setSuggestions(medications.filter((name) => !listed.includes(name)));
    } catch (error) {
      console.error("Search error:", error);
    }
  };

  return {
    text,
    suggestions: isOpen ? suggestions : [],
    type,
    open: () => setOpen(true),
    clear() {
      latest.current = "";
      setText("");
      setSuggestions([]);
      setOpen(false);
    },
  };
}

export type NameSearch = ReturnType<typeof useNameSearch>;
