/*
 * Draws signs as SVG strokes, renders them to grey pixels and checks what each function of
 * signs.ts tells from them. A case goes through draw and then, with the width of 300 and a box set
 * by hand, to one function. The box has to fit the strokes, as the limits in signs.ts are mostly
 * shares of its size. Shapes that count stand beside others that nearly do, so a limit moved
 * either way can fail.
 */
import sharp from "sharp";
import { areSevens, arrowIn, figureIn, halvesIn, isDash, isRupee, isWhole, patternIn } from "./signs";

/**
 * Without flatten, the alpha channel would stay and raw would hold more than one byte for a pixel;
 * grey.length / width would then no longer be the height of 60.
 */
const draw = (strokes: string) =>
  sharp(
    Buffer.from(
      `<svg width="300" height="60"><rect width="300" height="60" fill="#eee"/><g fill="none" stroke="#336" stroke-width="4">${strokes}</g></svg>`,
    ),
  )
    .flatten()
    .greyscale()
    .raw()
    .toBuffer();

test.each([
  ["how often a medicine is taken", '<path d="M104 10v40M110 30h10M164 30h10M182 10v40"/>', "1-0-1"],
  ["a word with the same letters", '<path d="M104 10v40M182 10v40"/>', undefined],
])("the shapes of its signs tell %s, of which only an o was read", async (_, strokes, text) => {
  // The box is 42 high, so gaps under 12.6 are bridged. With the dashes no gap is over 6; without
  // them, 18 pixels part each stroke from the o, which stays alone and makes no pattern.
  const grey = await draw(`${strokes}<ellipse cx="142" cy="30" rx="16" ry="19"/>`);
  expect(patternIn(grey, 300, { x0: 124, x1: 160, y0: 9, y1: 51 })?.text).toBe(text);
});

const one = '<path d="M103 11v16"/>';
/**
 * It starts below the 1 and shares columns with it, so signsIn takes both for one sign.
 */
const stroke = '<path d="M102 49L128 11" stroke-width="3"/>';
test.each([
  ["a half", `${one}${stroke}<path d="M122 33q8-6 10 1q0 5-11 14h13"/>`, ["½"]],
  ["a quarter, which would be a 4,", `${one}${stroke}<path d="M129 50v-18l-8 11h14"/>`, ["…"]],
  ["a 2", '<path d="M104 20q10-16 18 0q0 8-18 28h20"/>', []],
])("%s is told by its shape", async (_, strokes, signs) => {
  const grey = await draw(strokes);
  const found = halvesIn(grey, 300, { x0: 100, x1: 136, y0: 9, y1: 51 }, true);
  expect(found.map(({ text }) => text)).toEqual(signs);
});

const two = '<path d="M104 20q10-16 18 0q0 8-18 28h20"/>';
test.each([
  ["a dash, which can be read as a 2,", '<path d="M106 30h14"/>', true],
  ["a 2", two, false],
])("%s in a cell of its own is told by the height of its ink", async (_, strokes, isOne) => {
  // The dash darkens about 4 of 48 rows, below the limit of 16.8.
  expect(isDash(await draw(strokes), 300, { x0: 98, x1: 132, y0: 6, y1: 54 })).toBe(isOne);
});

/**
 * Its parts overlap in their columns and make one sign over 30 high, a second part beside the
 * single figure read.
 */
const smallHalf = '<path d="M128 16v12M128 46l16-28M140 34q8-5 8 2q0 4-8 11h10"/>';
test.each([
  ["a 2", "2", two, true],
  ["a 2 with a small half that was passed over", "2", `${two}${smallHalf}`, false],
  ["a half that was taken for a 1", "1", `${one}${stroke}<path d="M122 33q8-6 10 1q0 5-11 14h13"/>`, false],
  [
    "a half as low as half a figure, taken for a 2,",
    "2",
    `<g transform="translate(50 12) scale(.5)">${two}</g>`,
    false,
  ],
])("as a dose, %s is told by its ink", async (_, text, strokes, expected) => {
  expect(isWhole(await draw(strokes), 300, { x0: 100, x1: 136, y0: 9, y1: 51 }, text, 40)).toBe(expected);
});

test.each([
  ["up", '<path d="M110 50v-38M102 22l8-10l8 10"/>', "↑"],
  ["down", '<path d="M110 10v38M102 38l8 10l8-10"/>', "↓"],
  ["nowhere: a 1", '<path d="M100 20l10-8v38"/>', undefined],
])("an arrow behind a result points %s", async (_, strokes, arrow) => {
  // The 1 fails because its shaft stands off the middle, where broadAt gives NaN.
  expect(arrowIn(await draw(strokes), 300, { x0: 100, x1: 120, y0: 9, y1: 51 })).toBe(arrow);
});

test.each([
  ["the sign of a rupee", '<path d="M100 12h26M100 22h26M104 12q18 2 16 8q-2 10-18 12l16 18" />', true],
  ["one whose upper bar was lost", '<path d="M102 14h26M106 16q16 2 16 8q-2 8-18 8l16 18" />', true],
  ["a 5", '<path d="M122 12h-18v14q18-4 18 10q-2 14-20 12"/>', false],
  ["a 9", '<path d="M120 22q-10 16-16 0q6-16 16 0q2 14-8 28"/>', false],
  ["a 7", '<path d="M100 12h22l-14 37"/>', false],
])("before a sum, %s is told by its shape", async (_, strokes, isSign) => {
  expect(isRupee(await draw(strokes), 300, { x0: 98, x1: 128, y0: 9, y1: 51 })).toBe(isSign);
});

test.each([
  ["a 7", '<path d="M102 13h22l-14 36"/>', true],
  ["a 1 with a flag", '<path d="M102 22l10-10l-6 38"/>', false],
])("by its bar, %s is told from what looks like one", async (_, strokes, expected) => {
  expect(areSevens(await draw(strokes), 300, { x0: 98, x1: 128, y0: 9, y1: 51 }, "7")).toBe(expected);
});

test.each([
  ["a 1", '<path d="M104 20l10-8v38M104 49h20"/>', "1"],
  ["the L beside a low value", '<path d="M106 10v39h20"/>', undefined],
])("a lone sign is told by its shape: %s", async (_, strokes, figure) => {
  // The foot of the 1 reaches 8 pixels past its stem, under the 10.5 that make an L; that of the L
  // reaches 18.
  expect(figureIn(await draw(strokes), 300, { x0: 100, x1: 128, y0: 9, y1: 51 })).toBe(figure);
});
