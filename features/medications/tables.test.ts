/*
 * Checks that `notesOf` drops the sentence about the taker wherever it stands, and leaves the rest
 * with its punctuation intact.
 */
import { notesOf } from "./tables";

test.each([
  ["For R. Gupta. After food", "After food"],
  ["In place of Telma 40 mg. For R. Gupta. After food", "In place of Telma 40 mg. After food"],
  ["In place of Telma 40 mg. For R. Gupta", "In place of Telma 40 mg"],
  ["For R. Gupta", ""],
])("the notes of a relative's medicine, '%s', leave out whose it is", (instructions, notes) => {
  expect(notesOf({ instructions, taker: "R. Gupta" })).toBe(notes);
});
