import type { z } from "zod";

/** What in a schema takes a text or a list of any length, by its names. */
export const endlessIn = (schema: z.core.$ZodType, name = "it"): string[] => {
  const { def } = schema._zod as z.core.$ZodTypes["_zod"];
  const ends = def.checks?.some((check) => check._zod.def.check === "max_length");
  switch (def.type) {
    case "string":
      return ends ? [] : [name];
    case "array":
      return [...(ends ? [] : [`the list ${name}`]), ...endlessIn(def.element, name)];
    case "unknown":
    case "any":
    case "record":
      return [name];
    case "object":
      return Object.entries(def.shape).flatMap(([field, part]) => endlessIn(part, field));
    case "union":
      return def.options.flatMap((option) => endlessIn(option, name));
    case "pipe": {
      // One of the two may be a function, and what it cuts short is checked behind it.
      const [first, last] = [def.in, def.out].filter((part) => part._zod.def.type !== "transform");
      const found = first ? endlessIn(first, name) : [];
      return found.length && last ? endlessIn(last, name) : found;
    }
    default:
      return "innerType" in def ? endlessIn(def.innerType, name) : [];
  }
};
