/*
 * Runs typed and listed phone numbers through their two cleaners.
 */
import { contactPhone, typedPhone } from "./phone";

// "91234567891" keeps its 91, since only nine digits follow it, and is then cut to ten.
test.each([
  ["98765", "98765"],
  ["9123456789", "9123456789"],
  ["91234567891", "9123456789"],
  ["98765 43210", "9876543210"],
  ["+91 98765 43210", "9876543210"],
  ["+919876543210", "9876543210"],
  ["919876543210", "9876543210"],
  ["09876543210", "9876543210"],
])("a field for ten digits makes %j of it: %j", (text, kept) => {
  expect(typedPhone(text)).toBe(kept);
});

// "(011) 2345" keeps its 0 for the same reason.
test.each([
  ["+91 98765 43210", "9876543210"],
  ["098765 43210", "9876543210"],
  ["9123456789", "9123456789"],
  ["(011) 2345", "0112345"],
  ["", ""],
])("a contact's number %j becomes %j", (text, kept) => {
  expect(contactPhone(text)).toBe(kept);
});
