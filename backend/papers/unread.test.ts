/*
 * Checks which unread boxes linesIn joins, keeps or drops beside two lines already read.
 */
import { linesIn } from "./unread";

const box = (x0: number, x1: number, y0: number) => ({ x0, x1, y0, y1: y0 + 20 });

// The lone figure is 12 wide, not over two letters of 20; the signature's middle, 190, has no line
// below it.
test.each([
  [
    "words between two others",
    [box(300, 340, 60), box(355, 420, 62)],
    [{ x0: 300, x1: 420, y0: 60, y1: 82 }],
  ],
  ["a cell", [box(700, 790, 101)], [box(700, 790, 101)]],
  ["no lone figure", [box(700, 712, 101)], []],
  ["no signature below all", [box(300, 420, 180)], []],
])("lines are found in %s", (_, unread, expected) => {
  expect(linesIn(unread, [box(100, 500, 20), box(100, 500, 100)], 20)).toEqual(expected);
});
