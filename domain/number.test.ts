/*
 * Tables of typed texts fix which number is read from each, and that null means none was found.
 */
import { amountIn, wholeNumberIn } from "./number";

// In "7,5 hours" no three digits follow the comma, so reading stops at 7.
test.each([
  ["7", 7],
  [" 12 days", 12],
  ["-3", -3],
  ["1,20,000 guests", 120000],
  ["7,5 hours", 7],
  ["", null],
  ["soon", null],
])("the whole number in %j is %s", (text, number) => {
  expect(wholeNumberIn(text)).toBe(number);
});

test.each([
  ["₹25,000", 25000],
  ["Rs. 1,20,000.50", 120000.5],
  ["₹ 25 000/-", 25000],
  ["INR 700", 700],
  ["1.5k", 1500],
  ["-5", -5],
  ["free", null],
])("the amount in %j is %s", (text, amount) => {
  expect(amountIn(text)).toBe(amount);
});
