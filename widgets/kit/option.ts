export interface NamedOption<T extends string> {
  id: T;
  label: string;
  icon?: string;
}

/** One of the things to choose from: a text that says itself, or an id with what is shown for it. */
export type Option<T extends string> = T | NamedOption<T>;

export const named = <T extends string>(option: Option<T>): NamedOption<T> =>
  typeof option === "string" ? { id: option, label: option } : option;
