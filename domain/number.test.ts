import { wholeNumberIn } from "./number";

test.each([
  ["7", 7],
  [" 12 days", 12],
  ["-3", -3],
  ["", null],
  ["soon", null],
])("the whole number in %j is %s", (text, number) => {
  expect(wholeNumberIn(text)).toBe(number);
});
