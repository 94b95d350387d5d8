/** How bright red, green and blue are to the eye. */
const weights = [0.2126, 0.7152, 0.0722];

/** A colour that a table of data names, no brighter than this. */
function darkened(hex: string, most: number) {
  const parts = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16));
  const light = weights.reduce((sum, weight, i) => sum + weight * (parts[i]! / 255) ** 2.2, 0);
  const share = Math.min(1, (most / light) ** (1 / 2.2));
  return `rgb(${parts.map((part) => Math.round(part * share)).join(", ")})`;
}

/** As a text must be to be read on white or on a soft tint. */
export const legible = (hex: string) => darkened(hex, 0.135);

/** As a surface must be for white words on it. */
export const underWhite = (hex: string) => darkened(hex, 0.175);
