/** As a sentence begins. */
export const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** As a heading is written. */
export const capitals = (text: string) => text.replace(/(^|\s)\S/g, (first) => first.toUpperCase());
