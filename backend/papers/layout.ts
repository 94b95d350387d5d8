/** A word, and where it stands on its page. */
export interface Word {
  text: string;
  left: number;
  right: number;
  /** How far down the middle of its line is, and how high the line. */
  middle: number;
  height: number;
  /** Whether more in its row is darker than the paper, and was not read. */
  isMissed?: boolean;
}

/** Stands for a word that the camera did not get. */
export const UNREAD = "…";

/** Begins a photographed page: any of its words can be misread. */
export const PHOTO = "\u2003";

/**
 * Ends a line where more in it is darker than the paper, and follows the sign of a photo where that can be anywhere: an empty
 * cell may not be one.
 */
export const MISSED = "\u2002";

export const median = (numbers: readonly number[]) =>
  [...numbers].sort((a, b) => a - b)[numbers.length >> 1] ?? 0;

/** The words of each line of a page, from left to right. */
function rowsOf(words: readonly Word[]) {
  const rows: Word[][] = [];
  for (const word of [...words].sort((a, b) => a.middle - b.middle)) {
    const [first] = rows.at(-1) ?? [];
    if (first && word.middle - first.middle < Math.min(first.height, word.height) / 2)
      rows.at(-1)!.push(word);
    else rows.push([word]);
  }
  return rows.map((row) => row.sort((a, b) => a.left - b.left));
}

/** "B e a s" is one word whose letters were set apart: the gaps within it are smaller than those around it. */
function withoutSpacing(row: readonly Word[]) {
  const isLetter = ({ text }: Word) => /^\p{L}$/u.test(text);
  const gaps = row
    .slice(1)
    .flatMap((word, at) => (isLetter(word) && isLetter(row[at]!) ? word.left - row[at]!.right : []));
  // "M   A   E   N" heads four columns.
  if (gaps.length < 3 || median(gaps) > row[0]!.height * 0.8) return [...row];
  const most = Math.min(median(gaps) * 1.4, row[0]!.height);
  const read: Word[] = [];
  for (const [at, word] of row.entries()) {
    const before = read.at(-1);
    const gap = at > 0 && isLetter(word) && isLetter(row[at - 1]!) ? word.left - before!.right : undefined;
    // Between two such words is as much more.
    if (gap !== undefined && gap < most * 3.5)
      read[read.length - 1] = {
        ...before!,
        text: `${before!.text}${gap > most ? " " : ""}${word.text}`,
        right: word.right,
      };
    else read.push(word);
  }
  return read;
}

/** "1 - 0 - 1", "BD after food", "10 ml at night": how to take what stands left of it */
const isDose = (words: readonly Word[]) =>
  /^(?:[\dxX½] ?[-–—] ?[\dxX½]\b|(?:[obt]ds?|hs|sos|once|twice|thrice|morning|night) |(?:\d+|½|one|half) ?(?:tab|cap|ml|drops?|puffs?|units?|tsp)\w*\b)/i.test(
    words
      .slice(0, 3)
      .map(({ text }) => text)
      .join(" "),
  );

/** Where the second of two columns of running text begins, if there are two. */
function secondColumn(rows: readonly Word[][], gap: number) {
  const all = rows.flatMap((row) => {
    const at = row.findIndex(({ left }, i) => i > 0 && left - row[i - 1]!.right > gap);
    return at > 0 ? [{ words: row.slice(at), isLong: at > 4 && row.length - at > 4 }] : [];
  });
  const second = median(all.flatMap(({ words, isLong }) => (isLong ? words[0]!.left : [])));
  // What stands elsewhere, as the address beside a doctor's name, is of no such column.
  const column = all.filter(({ words }) => Math.abs(words[0]!.left - second) < gap * 3);
  // "Zinc (Colorimetric, Serum, Fasting)   81   ug/dL   60 - 120"
  const results = column.filter(({ words }) => /^[<>]?\d+(?:[.,]\d+)*$/.test(words[0]!.text));
  const isTable =
    results.length * 2 > column.length || column.filter(({ words }) => isDose(words)).length > 1;
  return isTable || column.filter(({ isLong }) => isLong).length < 5 ? undefined : second - gap / 2;
}

const pitchesOf = (lines: readonly Word[][]) =>
  lines.slice(1).map(([first], at) => first!.middle - lines[at]![0]!.middle);

/** Whether many lines stand anywhere between those of a text. The cells of a table are level with them, or half-way between two. */
function standFreely(lines: readonly Word[][], text: readonly Word[][]) {
  const pitches = pitchesOf(text);
  const pitch = median(pitches);
  // The labels of a table are not as regular.
  if (pitches.filter((one) => Math.abs(one - pitch) < pitch * 0.1).length < pitches.length * 0.85)
    return false;
  const offs = lines.flatMap(([word]) => {
    const all = text.map(([first]) => (word!.middle - first!.middle) / pitch);
    const [nearest = 1] = all.sort((a, b) => Math.abs(a) - Math.abs(b));
    return Math.abs(nearest) < 0.6 ? nearest : [];
  });
  const between = offs.filter((off) => Math.abs(off) > 0.12 && Math.abs(off) < 0.4);
  // Small letters beside large ones stand somewhat lower in every row.
  const isVaried = Math.max(...between) - Math.min(...between) > 0.3;
  return offs.length > 3 && between.length >= offs.length * 0.4 && isVaried;
}

/** Whether a line goes on over the place where a second column would begin. */
const isAcross = (row: readonly Word[], second: number, gap: number) =>
  row.some(
    ({ left, right }, at) =>
      right > second &&
      (left < second || (at > 0 && row[at - 1]!.right < second && left - row[at - 1]!.right < gap)),
  );

/** Where what stands beside a narrow column begins, if most of its lines are at other heights: no row of a table is. */
function besideColumn(rows: readonly Word[][], gap: number) {
  const height = median(rows.flat().map((word) => word.height));
  /** Whether lines of one cell follow each other as closely as in running text. */
  const isText = (lines: readonly Word[][]) => {
    const cells = lines.filter(
      (line) => !line.some(({ left }, i) => i > 0 && left - line[i - 1]!.right > gap),
    );
    return lines.length > 4 && cells.length > lines.length * 0.8 && median(pitchesOf(lines)) < height * 2;
  };
  const lefts = rows.map(([first]) => Math.round(first!.left - height / 2)).sort((a, b) => a - b);
  const found = lefts.filter((left, at) => left > lefts[0]! + height * 4 && left - lefts[at - 1]! > 2);
  return found.find((second) => {
    // A line across both belongs to neither.
    const parted = rows.filter((row) => !isAcross(row, second, gap));
    const [one, other] = [
      parted.map((row) => row.filter(({ left }) => left < second)).filter((line) => line.length),
      parted.map((row) => row.filter(({ left }) => left > second)).filter((line) => line.length),
    ] as const;
    const level = one.filter(([word]) =>
      other.some(([next]) => Math.abs(word!.middle - next!.middle) < height * 0.15),
    );
    return isText(one) && isText(other)
      ? level.length * 2 < Math.min(one.length, other.length) || standFreely(other, one)
      : (isText(one) && standFreely(other, one)) || (isText(other) && standFreely(one, other));
  });
}

/** Text in two columns is read one after the other; the rows of a table stay whole. */
function inTurn(rows: readonly Word[][], gap: number): (readonly Word[][])[] {
  const second = secondColumn(rows, gap) ?? besideColumn(rows, gap);
  if (second === undefined) return [rows];
  const read: Word[][][] = [[], []];
  for (const row of rows) {
    // A line across both columns ends them.
    if (isAcross(row, second, gap)) read.push([row], []);
    else {
      read.at(-2)!.push(row.filter(({ left }) => left < second));
      read.at(-1)!.push(row.filter(({ left }) => left > second));
    }
  }
  return read.map((part) => part.filter((row) => row.length));
}

/** The point of a list stands with its text, however far before it: it is no cell of a table above. */
function withPoint(row: Word[], gap: number): Word[] {
  const [point, first, ...more] = row;
  const isOneCell = more.every(
    ({ left, height }, at) => left - row[at + 1]!.right < Math.max(gap, height * 0.6),
  );
  if (!more.length || !isOneCell || !/^[-–—•●▪■◦·.*+»]$/.test(point!.text) || !/\p{L}{2}/u.test(first!.text))
    return row;
  const right = first!.left - gap / 2;
  return [{ ...point!, left: right - (point!.right - point!.left), right }, first!, ...more];
}

/** Ends a line with a wider gap below it, as between the rows of a table: lines without one go on in the same cells. */
export const GAP = "\f";

const isBelow = (one: readonly Word[], other: readonly Word[]) =>
  one.some(({ left, right }) => other.some((word) => word.left < right && word.right > left));

/** Whether more than the usual distance between two lines lies below each row. On a photo, it is never quite the same. */
function gapsBelow(rows: readonly Word[][], isPhoto: boolean) {
  const [least, most] = isPhoto ? [1.05, 1.22] : [0.62, 1.12];
  // Of words that stand below each other: a label can stand half a line lower than what is beside it.
  const distance = (from: number, to: number) => {
    const [first] = rows[from]!;
    const pairs = rows[to]!.flatMap((word) => {
      const above = rows[from]!.find(({ left, right }) => left < word.right && right > word.left);
      return above ? word.middle - above.middle : [];
    });
    return pairs.length ? Math.min(...pairs) : rows[to]![0]!.middle - first!.middle;
  };
  // In a cell of its own, a line can stand half a line lower than its neighbours.
  const pitches = rows.map((row, at) => {
    const next = rows.slice(at + 1, at + 4).findIndex((other) => isBelow(row, other));
    const pitch = next < 0 ? 0 : distance(at, at + 1 + next);
    return pitch > row[0]!.height * least ? pitch : Number.POSITIVE_INFINITY;
  });
  return rows.map((_, at) => {
    const next = at + 1 < rows.length ? distance(at, at + 1) : 0;
    return next < 0 || next > Math.min(...pitches.slice(Math.max(0, at - 8), at + 9)) * most;
  });
}

/** Cameras see some dozen words in a line of dashes. */
function isRule(row: readonly Word[]) {
  const text = row.map((word) => word.text).join("");
  return /^[-–—_=~.…]+$/.test(text) && text.replace(/[.…]/g, "").length > 5;
}

/**
 * A page as text in which every word stands where it stood: the cells of a row are at least three spaces apart, and
 * those of a column below each other.
 */
export function layOut(all: readonly Word[], isPhoto = false): string {
  const printed = rowsOf(all).filter((row) => !isRule(row));
  const words = printed.flat();
  const start = Math.min(...words.map(({ left }) => left));
  // Somewhat less than a letter is wide, so that no cell is pushed aside by the one before it.
  const wideOf = ({ left, right, text }: Word) => (right - left) / text.length;
  const space = median(words.map(wideOf)) * 0.85;
  const lines = printed.map(withoutSpacing);
  // Between two words of a cell is a space, which is wide only where all letters are.
  // On a photo, a number can be in parts.
  const isWord = ({ text }: Word) => !isPhoto || /\p{L}{2}/u.test(text);
  const spaces = lines.flatMap((row) =>
    row.slice(1).flatMap((word, at) => (isWord(word) && isWord(row[at]!) ? word.left - row[at]!.right : [])),
  );
  const usual = spaces.sort((a, b) => a - b)[spaces.length >> 2] ?? 0;
  const gap = Math.min(space * 2.2, Math.max(space * 1.2, usual * 2));
  const parts = inTurn(
    lines.map((row) => withPoint(row, gap)),
    gap,
  );
  const rows = parts.flat();
  const hasGap = parts.flatMap((part, at) =>
    gapsBelow(part, isPhoto).map((isGap, row) => isGap || (row === part.length - 1 && at < parts.length - 1)),
  );
  const isApart = (before: Word, word: Word) => {
    // Between large letters is as large a space.
    const letter = isWord(before) && isWord(word) ? Math.max(wideOf(before), wideOf(word)) : 0;
    return word.left - before.right >= Math.max(gap, word.height * 0.4, isPhoto ? letter * 1.15 : 0);
  };
  const starts = rows.map((row) => row.filter((word, at) => at > 0 && isApart(row[at - 1]!, word)));
  /** In a narrow table, a long cell ends just before the next one, which begins below others of its column. */
  const isBelowCells = (before: Word, { left, height }: Word, index: number) =>
    left - before.right > Math.max(usual * 1.25, height * 0.2) &&
    starts
      .slice(Math.max(0, index - 10), index + 11)
      .filter((cells) => cells.some((cell) => Math.abs(cell.left - left) < height * 0.25)).length > 2;
  return rows
    .map(
      (row, index) =>
        row.reduce((line, word, at) => {
          const { text, left } = word;
          const before = row[at - 1];
          if (before && !isApart(before, word) && !isBelowCells(before, word, index))
            return `${line} ${text}`;
          return (line && `${line}   `).padEnd(Math.min(300, Math.round((left - start) / space))) + text;
        }, "") +
        (row.some(({ isMissed }) => isMissed) ? MISSED : "") +
        (hasGap[index] ? GAP : ""),
    )
    .join("\n");
}
