import { useRef, useState } from "react";
import type { Text, TextInput, View } from "react-native";
import { showAlert } from "@/platform/alert";
import { leadTo } from "@/platform/speech";
import { reveal } from "./Scroller";

/** What is wrong with a part of a form: the sentence that says so, or a title with it. Nothing where it is fine. */
export type Fault = string | readonly [title: string, sentence: string] | false | null | undefined;

type Place = View | Text | TextInput | null;

const sentenceOf = (fault: Fault) => (Array.isArray(fault) ? fault[1] : fault) || undefined;

/**
 * Keeps a form from being sent while something in it is missing or wrong: says the first thing, then leads there, and
 * marks all of them until they are mended. The parts are named in the order of the page.
 *
 *     const check = useCheck({ day: !day && "Please choose a day", phone: !isWhole(phone) && "…" });
 *     const book = () => check.passes() && send(…);
 *     <DateField {...check.at("day")} label="Day" value={day} onChange={setDay} />
 */
export function useCheck<Part extends string>(faults: Partial<Record<Part, Fault>>) {
  const [refused, setRefused] = useState(false);
  const places = useRef<Partial<Record<Part, Place>>>({});

  return {
    /** Goes into the control that a part is. */
    at: (part: Part) => ({
      ref: (place: Place) => {
        places.current[part] = place;
      },
      error: refused ? sentenceOf(faults[part]) : undefined,
    }),
    /** `sentence` is said in place of the first fault's own, where one speaks of them all. */
    passes(title = "Required", sentence?: string) {
      const wrong = (Object.keys(faults) as Part[]).find((part) => faults[part]);
      if (!wrong) {
        setRefused(false);
        return true;
      }
      const fault = faults[wrong];
      const lead = () => {
        setRefused(true);
        // The marks take room.
        requestAnimationFrame(() => {
          const place = places.current[wrong] ?? null;
          reveal(place);
          leadTo(place);
        });
      };
      showAlert(Array.isArray(fault) ? fault[0] : title, sentence ?? sentenceOf(fault)!, [
        { text: "OK", onPress: lead },
      ]);
      return false;
    },
  };
}

/** What `useCheck` gives, for the part of a form that draws these controls. */
export interface Check<Part extends string> {
  at(part: Part): { ref: (place: Place) => void; error?: string };
}
