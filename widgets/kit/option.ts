export interface NamedOption<T extends string = string> {
  id: T;
  label: string;
  icon?: string;
  /** What a screen reader says where the label is only a letter. */
  spoken?: string;
}

/** One of the things to choose from: a text that says itself, or an id with what is shown for it. */
export type Option<T extends string, Named extends NamedOption<T> = NamedOption<T>> = T | Named;

export const named = <T extends string, Named extends NamedOption<T>>(options: readonly Option<T, Named>[]) =>
  options.map((option) =>
    typeof option === "string" ? ({ id: option, label: option } as unknown as Named) : option,
  );
