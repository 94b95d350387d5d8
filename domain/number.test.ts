import { amountIn, wholeNumberIn } from "./number";

test.each([
  ["7", 7],
  [" 12 days", 12],
  ["-3", -3],
  ["", null],
  ["soon", null],
])("the whole number in %j is %s", (text, number) => {
  expect(wholeNumberIn(text)).toBe(number);
});

test.each([
  ["₹25,000", 25000],
  ["Rs. 1,20,000.50", 120000.5],
  ["₹ 25 000/-", 25000],
  ["-5", -5],
  ["free", null],
])("the amount in %j is %s", (text, amount) => {
  expect(amountIn(text)).toBe(amount);
});
