import { median } from "./layout";
import type { Picture } from "./unread";

/** How large the parts of a picture are in which the paper is taken to be equally bright. */
const tile = 48;

/** How bright the paper is in each part: brighter than most of what is there or near, as a dark bar behind white letters is none. */
function paperIn(grey: Uint8Array, width: number, height: number) {
  const [wide, high] = [Math.ceil(width / tile), Math.ceil(height / tile)];
  const bright = new Float32Array(wide * high);
  const counts = new Uint32Array(256);
  for (let row = 0; row < high; row++)
    for (let column = 0; column < wide; column++) {
      counts.fill(0);
      let all = 0;
      for (let y = row * tile; y < Math.min(height, (row + 1) * tile); y += 2)
        for (let x = column * tile; x < Math.min(width, (column + 1) * tile); x += 2) {
          counts[grey[y * width + x]!]!++;
          all++;
        }
      let level = 255;
      for (let left = all * 0.2; left > counts[level]!; level--) left -= counts[level]!;
      bright[row * wide + column] = level;
    }
  const near = bright.map((_, at) => {
    let most = 0;
    for (let row = -2; row <= 2; row++)
      for (let column = Math.max(-2, -(at % wide)); column <= Math.min(2, wide - 1 - (at % wide)); column++)
        most = Math.max(most, bright[at + row * wide + column] ?? 0);
    return most;
  });
  return { bright: near, wide, high };
}

/** Whether neighbouring pixels differ as on photos in poor light: that looks like dots and dashes. */
export function isGrainy({ data, info: { width } }: Picture) {
  const off: number[] = [];
  for (let at = width; at < data.length - width - 1; at += 977) {
    const around = (data[at - 1]! + data[at + 1]! + data[at - width]! + data[at + width]!) / 4;
    off.push(Math.abs(data[at]! - around) / (around || 1));
  }
  return median(off) > 0.02;
}

/** Takes the shadows off a page. */
export function evenLight(grey: Uint8Array, width: number, height: number) {
  const { bright, wide, high } = paperIn(grey, width, height);
  for (let y = 0; y < height; y++) {
    const v = Math.min(high - 1, Math.max(0, (y - tile / 2) / tile));
    const [above, down] = [Math.floor(v), v % 1];
    const below = Math.min(high - 1, above + 1);
    for (let x = 0; x < width; x++) {
      const h = Math.min(wide - 1, Math.max(0, (x - tile / 2) / tile));
      const [left, across] = [Math.floor(h), h % 1];
      const right = Math.min(wide - 1, left + 1);
      const paper =
        (bright[above * wide + left]! * (1 - across) + bright[above * wide + right]! * across) * (1 - down) +
        (bright[below * wide + left]! * (1 - across) + bright[below * wide + right]! * across) * down;
      const at = y * width + x;
      grey[at] = Math.min(255, (grey[at]! / paper) * 255);
    }
  }
}
