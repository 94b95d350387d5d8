/*
 * Checks the condition search, the date mask and the merging of changes into a family list.
 */
import type { FamilyHistoryMember } from "@/domain/familyHistory";
import { changedBy } from "./changes";
import { getFilteredConditions } from "./conditions";
import { maskDate } from "./maskDate";

// The counts depend on the catalogue and change with it.
test.each([
  ["heart", 3],
  ["cancer", 15],
  ["mental", 10],
  ["asthma ", 0],
])("searching %j finds %i conditions", (text, count) =>
  expect(getFilteredConditions(text)).toHaveLength(count),
);

// In "01/02/19901" the ninth digit falls outside the last slice and is dropped.
test.each([
  ["01", "01"],
  ["010", "01/0"],
  ["01/02/1", "01/02/1"],
  ["01/02/19901", "01/02/1990"],
  ["1a2b", "12"],
])("a date typed as %j is shown as %j", (typed, shown) => expect(maskDate(typed)).toBe(shown));

test("a change touches only its relative, whatever came to the list meanwhile", () => {
  const member = (id: string, name = id) => ({ id, name }) as FamilyHistoryMember;
  // The aunt is deleted but not in the list, so her null has no effect; the mother is in it and
  // disappears.
  const changes = { father: member("father", "Vikram"), aunt: null, new: member("new"), mother: null };
  const family = [member("mother"), member("father"), member("from another phone")];
  expect(changedBy(changes, family).map(({ name }) => name)).toEqual(["Vikram", "from another phone", "new"]);
});
