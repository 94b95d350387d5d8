/*
 * Reads the tests with `findTests` from the same text that `testsByDay` gets, and checks on which
 * days they fall due.
 */
import { findTests } from "../labTests/find";
import { testsByDay } from "./askedTests";

test.each([
  ["OGTT at 24-28 weeks", ["2027-05-10"]],
  ["OGTT in the 24th week", ["2027-05-10"]],
  ["CBC, TSH after 6 weeks", [undefined, "2027-04-12"]],
  ["CBC\nRepeat CBC at 28 wks", [undefined, "2027-06-07"]],
  ["Adv: CBC, TSH now. OGTT at 24 weeks.", [undefined, "2027-05-10"]],
  ["TSH today and OGTT at 24 weeks & CBC at 28 weeks", [undefined, "2027-05-10", "2027-06-07"]],
  ["S. Ferritin and Vit. D at 24 weeks", ["2027-05-10"]],
  // How far she is
  ["CBC, 14 weeks", [undefined]],
  ["CBC at 14 weeks", [undefined]],
])("what a prescription of the 14th week asks for with %j is due on its day", (text, days) => {
  // Counted from 2026-11-23, the paper of 2027-03-01 is at day 98, which is 14 weeks; 24 weeks
  // give 2027-05-10.
  const names = findTests(text).map(({ name }) => name);
  expect(testsByDay(names, [text], "2027-03-01", "2026-11-23").map(({ day }) => day)).toEqual(days);
});
