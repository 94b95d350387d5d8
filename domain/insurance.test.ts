import { hasEnded } from "./insurance";

test.each([
  ["31 Oct 2026", true],
  ["30 Sept 2026", true],
  ["2 Jan 2027", false],
  ["31 Mar 2027", false],
  [undefined, false],
])("a policy until %s has ended on 2 January 2027: %p", (validTo, ended) => {
  expect(hasEnded({ validTo }, new Date(2027, 0, 2, 10))).toBe(ended);
});
