/** A text, and where it is set off from its line, the bold words before it or its colour. */
export type Line = string | { bold?: string; text: string; color?: string };

/** A document to be made. */
export interface Paper {
  title: string;
  /** An emoji above the title, where the typeface has one. */
  icon?: string;
  /** Below the title: what it is, from when, about whom. */
  about?: string[];
  /** Written smaller where it takes that to fit. */
  onePage?: boolean;
  parts: {
    heading?: string;
    lines?: Line[];
    /** The lines are things of a list. */
    listed?: boolean;
    /** A table; its first row says what stands in the others. */
    rows?: Line[][];
  }[];
  /** In small letters at its end. */
  foot?: string;
}

export const textOf = (line: Line) =>
  typeof line === "string" ? line : [line.bold, line.text].filter(Boolean).join(" ");
