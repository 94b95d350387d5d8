import type { NewDependent } from "@/domain/dependent";
import { ask, call } from "@/platform/request";

/** The same key never adds a second person. */
export const addDependent = (userId: string, person: NewDependent, key: string) =>
  ask("POST /api/dependents/add", { body: { userId, ...person }, key });

export const removeDependent = (id: string) => call("DELETE /api/dependents/:id", { id });
