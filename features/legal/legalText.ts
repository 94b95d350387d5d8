/**
 * One subject of a legal page. In `content` an empty line parts the blocks, words between double asterisks are
 * bold, lines that begin with "•", "❌" or a number are a list, and "---" is a dividing line.
 */
export interface LegalSection {
  id: string;
  title: string;
  icon?: string;
  content: string;
  /** Set off below the content. */
  note?: string;
  /** The content is a warning: dark red on light red. */
  warning?: boolean;
}

interface IconLabel {
  icon: string;
  label: string;
}

/** A page of long texts, as `LegalPage` draws it. */
export interface LegalText {
  title: string;
  /** Small, below the title. */
  subtitle?: string;
  /** With a colour, a band with white text. */
  hero: { icon: string; title: string; text: string; fill?: string };
  /** Always in view above the sections. */
  notice?: { icon: string; text: string; color: string };
  glance?: { title: string; tiles: readonly IconLabel[] };
  /**
   * How many sections can be open at once; the first one is open on arrival. With "several" there are buttons to
   * open and close them all. Without it every section is shown in full, and its title begins with its number.
   */
  opens?: "several" | "one";
  sections: readonly LegalSection[];
  box?: {
    title: string;
    text: string;
    color: string;
    numbers?: readonly { number: string; label: string }[];
  };
  footer: string;
  badges?: readonly IconLabel[];
  /** Small, below the footer. */
  date?: string;
}
