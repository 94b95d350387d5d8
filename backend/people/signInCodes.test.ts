import { createClock } from "../clock";
import { createCodes } from "./signInCodes";

const phone = "9876543210";

/** Codes that the owner types until they are in, after so many wrong guesses by others on the same day. */
const codesAfter = (guesses: number) => {
  const sent: string[] = [];
  const codes = createCodes(createClock(), (_, text) => void sent.push(text.slice(0, 6)));
  codes.ask(phone);
  for (let guess = 0; guess < guesses; guess++)
    try {
      codes.check(phone, "wrong");
    } catch {}
  let step: string | undefined;
  do step = codes.check(phone, sent.at(-1)!, step);
  while (step);
  return sent.length;
};

test.each([
  [9, 1],
  [10, 2],
  [100_000, 3],
])("after %i wrong guesses a number wants %i codes in a row", (guesses, codes) => {
  expect(codesAfter(guesses)).toBe(codes);
});
