import { UNREAD } from "./layout";
import type { Box } from "./unread";

/** Tells where ink is in a part of a grey picture: what is darker than a share of the way from the darkest to the paper. */
function inkIn(grey: Uint8Array, width: number, { x0, y0, x1, y1 }: Box, share = 0.5) {
  let [darkest, paper] = [255, 0];
  for (let y = y0; y < y1; y++)
    for (let x = x0; x < x1; x++) {
      const bright = grey[y * width + x]!;
      darkest = Math.min(darkest, bright);
      paper = Math.max(paper, bright);
    }
  return (x: number, y: number) => grey[y * width + x]! < darkest + (paper - darkest) * share;
}

type Ink = ReturnType<typeof inkIn>;

/** The signs in a part of a picture, as far as there is paper between them. */
function signsIn(isInk: Ink, { x0, y0, x1, y1 }: Box) {
  const signs: Box[] = [];
  for (let x = x0; x < x1; x++) {
    let [top, foot] = [y1, y0];
    for (let y = y0; y < y1; y++)
      if (isInk(x, y)) {
        top = Math.min(top, y);
        foot = y + 1;
      }
    if (top >= foot) continue;
    const last = signs.at(-1);
    if (last?.x1 === x) {
      last.x1 = x + 1;
      last.y0 = Math.min(last.y0, top);
      last.y1 = Math.max(last.y1, foot);
    } else signs.push({ x0: x, x1: x + 1, y0: top, y1: foot });
  }
  return signs;
}

/** How much of a part of a sign is ink; its sides are shares of the sign. */
const partsOf =
  (isInk: Ink, { x0, y0, x1, y1 }: Box) =>
  (left: number, top: number, right: number, foot: number) => {
    const [wide, high] = [x1 - x0, y1 - y0];
    let [ink, all] = [0, 0];
    for (let y = Math.round(y0 + top * high); y < Math.round(y0 + foot * high); y++)
      for (let x = Math.round(x0 + left * wide); x < Math.round(x0 + right * wide); x++) {
        all++;
        ink += Number(isInk(x, y));
      }
    return ink / Math.max(1, all);
  };

/**
 * "½" has a stroke from its foot to its right shoulder, empty corners beside it, and the broad foot of a 2. Any other fraction
 * counts as unread: a "¼" would be a 4, or a 14.
 */
function fractionIn(isInk: Ink, { x0, y0, x1, y1 }: Box) {
  const [wide, high] = [x1 - x0, y1 - y0];
  const inked = partsOf(isInk, { x0, x1, y0, y1 });
  const most = (...tops: number[]) => Math.max(...tops.map((top) => inked(0.62, top, 1, top + 0.06)));
  const isStroke = (foot: number, head: number) => {
    let ink = 0;
    // It can end above the foot of the 2, and below the head of the 1.
    for (let step = 3; step < 18; step++)
      ink += Number(
        isInk(
          Math.round(x0 + wide * (foot + ((head - foot) * step) / 20)),
          Math.round(y1 - 1 - (high * step) / 20),
        ),
      );
    return ink > 13;
  };
  const shares = Array.from({ length: 14 }, (_, at) => at * 0.04);
  // The 1 stands beside the stroke; a 2 has only one there, and "%" three.
  const hasOne = [0.18, 0.24, 0.3, 0.38].every((share) => {
    const y = Math.round(y0 + high * share);
    return signsIn(isInk, { x0, x1, y0: y, y1: y + 1 }).length === 2;
  });
  const isFraction =
    wide > high * 0.75 &&
    wide < high * 1.3 &&
    (hasOne || inked(0, 0.7, 0.2, 1) < 0.28) &&
    inked(0.82, 0, 1, 0.3) < 0.28 &&
    shares.some((foot) => shares.some((head) => isStroke(foot, 0.5 + head)));
  if (!isFraction) return undefined;
  // The 1 of a "1½" that touches it goes down to its foot.
  if (inked(0, 0.05, 0.12, 0.95) > 0.75) return UNREAD;
  const foot = most(0.88, 0.91, 0.94);
  // A 4 has its bar higher, and "%" a ring.
  const isHalf =
    foot > 0.6 &&
    foot > most(0.7, 0.74, 0.78, 0.82) + (hasOne ? 0.08 : 0.2) &&
    inked(0.56, 0.66, 0.72, 0.82) < (hasOne ? 0.3 : 0.12);
  return isHalf ? "½" : hasOne && wide > high * 0.8 ? UNREAD : undefined;
}

/** A sign of a word; the text of those whose shape tells it. */
export interface Sign extends Box {
  text?: string;
  /** From which shade on it was ink. */
  shade?: number;
}

/** The 1 of a "½" that stands apart from its stroke belongs to it. */
function withUpper(signs: readonly Box[], { y0, y1 }: Box) {
  const joined: Box[] = [];
  for (const sign of signs) {
    const last = joined.at(-1);
    const isUpper = last && last.y0 < y0 + (y1 - y0) * 0.25 && last.y1 < y0 + (y1 - y0) * 0.75;
    if (isUpper)
      Object.assign(last, {
        x1: sign.x1,
        y0: Math.min(last.y0, sign.y0),
        y1: Math.max(last.y1, sign.y1),
      });
    else joined.push({ ...sign });
  }
  return joined;
}

/**
 * Whether a word begins with the sign of a rupee, which the reader does not know: it has two bars, the foot of a bow below
 * them, and then only a stroke. On a soft photo, one of the bars can be lost.
 */
export function isRupee(grey: Uint8Array, width: number, word: Box) {
  const isInk = inkIn(grey, width, word);
  const [sign] = signsIn(isInk, word);
  if (!sign) return false;
  const [wide, high] = [sign.x1 - sign.x0, sign.y1 - sign.y0];
  // A 1, or a dash
  if (wide < high * 0.5 || wide > high) return false;
  const rows = Array.from({ length: high }, (_, at) => {
    const inked = signsIn(isInk, { ...sign, y0: sign.y0 + at, y1: sign.y0 + at + 1 });
    const share = inked.reduce((sum, { x0, x1 }) => sum + x1 - x0, 0) / wide;
    return { share, strokes: inked.length };
  });
  const bars = rows.flatMap(({ share }, at) =>
    share > 0.75 && !((rows[at - 1]?.share ?? 0) > 0.75) ? at / high : [],
  );
  const hasBow = rows
    .slice(Math.floor(high * 0.36), Math.ceil(high * 0.62))
    .some(({ share }) => share >= 0.5);
  return (
    (bars.length === 2 || (bars.length === 1 && hasBow)) &&
    bars.at(-1)! < 0.45 &&
    rows.slice(Math.ceil(high * 0.62)).every(({ share }) => share < 0.5) &&
    // A 9 has two sides.
    rows.filter(({ strokes }) => strokes > 1).length < high * 0.12
  );
}

/** From which shade on a stroke is ink: thin ones are hardly darker than the paper. */
const shades = [0.5, 0.6, 0.7];

/**
 * The signs of a word that has a fraction among them: cameras take it for letters or for another figure. The thin stroke of a soft
 * photo is only looked for in what can be a dose.
 */
export function halvesIn(grey: Uint8Array, width: number, word: Box, isDose: boolean): Sign[] {
  const high = word.y1 - word.y0;
  // One can be taken for two words.
  const around = {
    x0: Math.max(0, Math.round(word.x0 - high * 0.6)),
    x1: Math.min(width, Math.round(word.x1 + high * 0.6)),
    y0: Math.max(0, word.y0 - 2),
    y1: Math.min(grey.length / width, word.y1 + 2),
  };
  const [most] = (high > 15 ? shades.slice(0, isDose ? 3 : 1) : [])
    .map((shade) => {
      const isInk = inkIn(grey, width, around, shade);
      const isFlat = ({ y0, y1 }: Box) => y1 - y0 < high / 4;
      const signs = withUpper(signsIn(isInk, around), word)
        .filter((sign) => sign.x0 < word.x1 && sign.x1 > word.x0)
        // No point, and no comma
        .filter((sign) => (isFlat(sign) ? sign.x1 - sign.x0 > high / 6 : sign.y0 < (word.y0 + word.y1) / 2))
        .map((sign): Sign => ({ ...sign, shade, text: isFlat(sign) ? "-" : fractionIn(isInk, sign) }));
      const count = (sought: string) => signs.filter(({ text }) => text === sought).length;
      return { signs, found: count("½") * 2 + count(UNREAD) };
    })
    .sort((a, b) => b.found - a.found);
  return most?.found ? most.signs : [];
}

/** Whether a dash is all that stands there, and not the foot of a faint figure. */
export function isDash(grey: Uint8Array, width: number, { x0, x1, y0, y1 }: Box) {
  const rows = Array.from({ length: y1 - y0 }, (_, at) =>
    Math.min(...grey.subarray((y0 + at) * width + x0, (y0 + at) * width + x1)),
  );
  const [darkest, paper] = [Math.min(...rows), Math.max(...rows)];
  return rows.filter((bright) => bright < paper - (paper - darkest) * 0.3).length < rows.length * 0.35;
}

/** The lone signs that their shape tells, whatever the font: a 1 is an upright stroke, and a 0 goes around paper. */
export function figureIn(grey: Uint8Array, width: number, sign: Box, share?: number) {
  // Of a sharp stroke, the paper stands only beside it.
  const around = { ...sign, x0: Math.max(0, sign.x0 - 2), x1: Math.min(width, sign.x1 + 2) };
  const isInk = inkIn(grey, width, around, share);
  const rows = Array.from({ length: sign.y1 - sign.y0 }, (_, at) => sign.y0 + at);
  const columns = Array.from({ length: Math.max(1, sign.x1 - sign.x0 - 2) }, (_, at) => sign.x0 + 1 + at);
  const strokesAt = (share: number) => {
    const y = rows[Math.floor(rows.length * share)]!;
    return signsIn(isInk, { ...sign, y0: y, y1: y + 1 });
  };
  // An E has an upright stroke too, and others beside it.
  const isNarrow = (share: number) => {
    const [stroke, ...others] = strokesAt(share);
    return !!stroke && !others.length && stroke.x1 - stroke.x0 < rows.length * 0.35;
  };
  const isUpright = (x: number) =>
    rows.filter((y) => isInk(x - 1, y) || isInk(x, y) || isInk(x + 1, y)).length > rows.length * 0.9;
  if ([0.4, 0.5, 0.6, 0.75].every(isNarrow) && columns.some(isUpright)) {
    const [[stem], [foot]] = [strokesAt(0.5), strokesAt(0.94)];
    // The L beside a low value has a foot on one side.
    const isL = !!foot && foot.x1 - stem!.x1 > rows.length * 0.25 && stem!.x0 - foot.x0 < rows.length * 0.1;
    return isL ? undefined : "1";
  }
  const inked = partsOf(isInk, sign);
  // Nothing stands above its short stroke, and nothing below its long one.
  const isTick =
    inked(0, 0, 0.4, 0.3) < 0.08 &&
    inked(0.65, 0.6, 1, 1) < 0.1 &&
    inked(0.7, 0, 1, 0.25) > 0.25 &&
    inked(0, 0.4, 0.3, 0.8) > 0.15 &&
    inked(0.15, 0.8, 0.6, 1) > 0.25;
  if (isTick) return "✓";
  const middle = columns[columns.length >> 1]!;
  const inside = rows.slice(Math.floor(rows.length * 0.25), Math.ceil(rows.length * 0.75));
  const areSides = (...shares: number[]) => shares.every((share) => strokesAt(share).length === 2);
  // Typed ones have a dot inside.
  const isDotted = areSides(0.28, 0.72) && [0.45, 0.5, 0.55].some((share) => strokesAt(share).length === 3);
  const isAround =
    (isDotted || (areSides(0.3, 0.5, 0.7) && !inside.some((y) => isInk(middle, y)))) &&
    [rows.slice(0, rows.length >> 2), rows.slice(-rows.length >> 2)].every((part) =>
      part.some((y) => isInk(middle, y)),
    );
  return isAround ? "0" : undefined;
}

/**
 * Whether the ink of a dose is that of the figures that were read: a small "½" is passed over, or taken for any other figure. `usual`
 * is how high the figures of its line are.
 */
export function isWhole(grey: Uint8Array, width: number, word: Box, text: string, usual: number) {
  const high = word.y1 - word.y0;
  const around = { ...word, x0: Math.max(0, word.x0 - high), x1: Math.min(width, word.x1 + high) };
  const figures = text.replace(/-/g, "");
  return shades.some((shade) => {
    const signs = signsIn(inkIn(grey, width, around, shade), around);
    let from = signs.findIndex(({ x1 }) => x1 > word.x0);
    let to = signs.findLastIndex(({ x0 }) => x0 < word.x1);
    while (from > 0 && signs[from]!.x0 - signs[from - 1]!.x1 < high * 0.15) from--;
    while (to >= 0 && to + 1 < signs.length && signs[to + 1]!.x0 - signs[to]!.x1 < high * 0.15) to++;
    const parts = signs.slice(from, to + 1).filter(({ y0, y1 }) => y1 - y0 > high * 0.5);
    // The 1 of "1½" can stand beside what was read.
    if (text.includes("½")) return parts.every(({ x0, x1 }) => x1 > word.x0 && x0 < word.x1);
    // Dashes can touch the figures between them.
    if (parts.length < figures.length) return text.includes("-");
    return (
      parts.length === figures.length &&
      parts.every((part, at) => {
        const [wide, tall] = [part.x1 - part.x0, part.y1 - part.y0];
        if (/[1Il|]/.test(figures[at]!))
          return wide < tall * 0.62 || figureIn(grey, width, part, shade) === "1";
        // A "¼" is as broad as it is high.
        return (
          wide < tall * (figures[at] === "4" ? 0.95 : 1.2) &&
          (/[0Oo]/.test(figures[at]!) || tall > usual * 0.68)
        );
      })
    );
  });
}

/** Whether each 7 of a number has its bar: many people write a 1 that looks like one without. */
export function areSevens(grey: Uint8Array, width: number, word: Box, text: string) {
  const isInk = inkIn(grey, width, word);
  const signs = signsIn(isInk, word).filter(({ y0, y1 }) => y1 - y0 > (word.y1 - word.y0) * 0.5);
  const figures = text.replace(/\D/g, "");
  if (signs.length !== figures.length) return true;
  return signs.every((sign, at) => {
    const high = sign.y1 - sign.y0;
    const rows = Array.from({ length: Math.ceil(high * 0.3) }, (_, row) => sign.y0 + row);
    const bars = rows.flatMap((y) =>
      signsIn(isInk, { ...sign, y0: y, y1: y + 1 }).map(({ x0, x1 }) => x1 - x0),
    );
    return figures[at] !== "7" || Math.max(...bars) > high * 0.43;
  });
}

/** The arrow that marks a result, which is taken for a 1: its head is broad, and neither its point nor its shaft. */
export function arrowIn(grey: Uint8Array, width: number, word: Box) {
  const margin = Math.round((word.y1 - word.y0) * 0.2);
  const around = {
    x0: Math.max(0, word.x0 - margin),
    x1: Math.min(width, word.x1 + margin),
    y0: Math.max(0, word.y0 - 2),
    y1: Math.min(grey.length / width, word.y1 + 2),
  };
  // Its shaft can be much fainter than its head.
  for (const shade of shades) {
    const arrow = arrowOf(inkIn(grey, width, around, shade), around);
    if (arrow) return arrow;
  }
  return undefined;
}

function arrowOf(isInk: Ink, around: Box) {
  const [sign, ...others] = signsIn(isInk, around);
  if (!sign || others.length) return undefined;
  const [wide, high] = [sign.x1 - sign.x0, sign.y1 - sign.y0];
  /** How broad it is in some rows, and how far its middle is off the sign's. */
  const broadAt = (from: number, to: number) => {
    const [y0, y1] = [from, to].map((share) => Math.round(sign.y0 + share * high)) as [number, number];
    const parts = signsIn(isInk, { ...sign, y0, y1 });
    const [left, right] = [parts[0]?.x0 ?? 0, parts.at(-1)?.x1 ?? 0];
    const isMiddle = Math.abs(left + right - sign.x0 - sign.x1) < wide * 0.4;
    return isMiddle ? (right - left) / wide : Number.NaN;
  };
  const isArrow = (at: (share: number) => number) => {
    const broad = (from: number, to: number) => {
      const [one, other] = [at(from), at(to)];
      return broadAt(Math.min(one, other), Math.max(one, other));
    };
    return (
      broad(0, 0.08) < 0.55 && broad(0.1, 0.38) > 0.45 && broad(0.1, 0.5) > 0.7 && broad(0.65, 0.9) < 0.5
    );
  };
  if (wide < high * 0.25 || high < 10) return undefined;
  return isArrow((share) => share) ? "↑" : isArrow((share) => 1 - share) ? "↓" : undefined;
}

/**
 * A "1-0-1" by the shapes of its signs, and where it stands: in handwriting, its strokes are taken for letters, or for
 * parts of the dashes between them.
 */
export function patternIn(grey: Uint8Array, width: number, word: Box) {
  const high = word.y1 - word.y0;
  const around = {
    x0: Math.max(0, word.x0 - high * 3),
    x1: Math.min(width, word.x1 + high * 3),
    y0: Math.max(0, word.y0 - 2),
    y1: Math.min(grey.length / width, word.y1 + 2),
  };
  // Thin lines are only seen by their shade.
  for (const share of shades) {
    const signs = signsIn(inkIn(grey, width, around, share), around);
    let from = signs.findIndex(({ x1 }) => x1 > word.x0);
    let to = signs.findLastIndex(({ x0 }) => x0 < word.x1);
    while (from > 0 && signs[from]!.x0 - signs[from - 1]!.x1 < high * 0.3) from--;
    while (to >= 0 && to + 1 < signs.length && signs[to + 1]!.x0 - signs[to]!.x1 < high * 0.3) to++;
    const own = signs.slice(from, to + 1);
    const text = own
      .slice(0, 8)
      .map((sign) => (sign.y1 - sign.y0 < high / 4 ? "-" : (figureIn(grey, width, sign, share) ?? "?")))
      .join("");
    if (/^[01](?:-[01]){2,3}$/.test(text)) return { text, x0: own[0]!.x0, x1: own.at(-1)!.x1 };
  }
  return undefined;
}

/** A colon or a point that stands alone in its cell: typed ones are taken for an 8. */
export function pointsIn(grey: Uint8Array, width: number, { x0, x1, y0, y1 }: Box) {
  const isInk = inkIn(grey, width, { x0, x1, y0, y1 });
  const columns = Array.from({ length: x1 - x0 }, (_, at) => x0 + at);
  const dots: Box[] = [];
  for (let y = y0; y < y1; y++) {
    const inked = columns.filter((x) => isInk(x, y));
    if (!inked.length) continue;
    const last = dots.at(-1);
    if (last?.y1 === y) {
      last.x0 = Math.min(last.x0, inked[0]!);
      last.x1 = Math.max(last.x1, inked.at(-1)! + 1);
      last.y1 = y + 1;
    } else dots.push({ x0: inked[0]!, x1: inked.at(-1)! + 1, y0: y, y1: y + 1 });
  }
  const most = (y1 - y0) * 0.3;
  if (dots.some((dot) => dot.x1 - dot.x0 > most || dot.y1 - dot.y0 > most)) return undefined;
  return dots.length === 2 ? ":" : dots.length === 1 && dots[0]!.y0 > (y0 + y1) / 2 ? "." : undefined;
}
