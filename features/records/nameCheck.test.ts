/*
 * Checks which names on a paper lead to a question: undefined means that none is asked, otherwise
 * the name comes back as written.
 */
import type { PatientFilter } from "@/domain/healthRecord";
import { unknownName } from "./nameCheck";

const filters = ["Asha Rao", "Kavya Sharma"].map((name) => ({ id: name, name })) as PatientFilter[];

// "Mohan Rao" is asked about although the user is a Rao, since a shared last name proves nothing.
test.each([
  ["Vikram Singh", "Vikram Singh"],
  ["Mohan Rao", "Mohan Rao"],
  // The user by one word of their name, a dependent by a part of it.
  ["MRS.  ASHA   R", undefined],
  ["Kavya", undefined],
  ["N/A", undefined],
  ["X", undefined],
  [undefined, undefined],
])("of %p on a paper, %p is asked about", (name, asked) => {
  expect(unknownName({ name }, "Asha Rao", filters)).toBe(asked);
});

test("an initial before a name leaves the name", () => {
  // "K" is too short to count, which leaves "ramesh" as the word to look for.
  expect(unknownName({ name: "Mr. Ramesh K" }, "K Ramesh", [])).toBeUndefined();
});

test("a user with only short names is known by no part of them", () => {
  expect(unknownName({ patient_name: "Li Bo" }, "Li Bo", [])).toBe("Li Bo");
});
