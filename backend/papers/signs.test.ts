import sharp from "sharp";
import { patternIn } from "./signs";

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
  const grey = await draw(`${strokes}<ellipse cx="142" cy="30" rx="16" ry="19"/>`);
  expect(patternIn(grey, 300, { x0: 124, x1: 160, y0: 9, y1: 51 })?.text).toBe(text);
});
