import { useRef } from "react";
import type { TextInput, View } from "react-native";
import { showAlert } from "@/platform/alert";
import { say } from "@/platform/speech";
import { useReveal } from "@/widgets/kit/Scroller";

/** Why a form cannot be sent yet: the part that it is about, and how to say it. */
export type Missing<Part extends string> = [part: Part, title: string, message: string];

/** Says what is missing in a long form, and then leads there. */
export function useMissing<Form, Part extends string>(missingIn: (form: Form) => Missing<Part> | undefined) {
  const reveal = useReveal();
  const parts = useRef<Partial<Record<Part, TextInput | View | null>>>({});

  const leadTo = (name: Part) => {
    const part = parts.current[name] ?? null;
    if (part && "isFocused" in part) part.focus();
    else say(part);
    reveal(part);
  };

  return {
    /** Gives the `ref` of a part. */
    part: (name: Part) => (element: TextInput | View | null) => {
      parts.current[name] = element;
    },
    isComplete(form: Form) {
      const missing = missingIn(form);
      if (!missing) return true;
      const [part, title, message] = missing;
      showAlert(title, message, [{ text: "OK", onPress: () => leadTo(part) }]);
      return false;
    },
  };
}
