/** The beginning of a text that goes on elsewhere. */
export const begin = (text: string | undefined, length: number) =>
  `${(text ?? "").slice(0, length).replace(/[\s.]+$/, "")}...`;
