import { merge } from "./mergeLists";

test.each([
  ["nobody else", ["Dust", "Pollen"], ["Latex", "Dust"], ["Dust", "Pollen"], ["Latex", "Dust"]],
  ["somebody who added one", ["Dust"], ["Dust", "Latex"], ["Dust", "Pollen"], ["Dust", "Pollen", "Latex"]],
  ["somebody who removed one", ["Dust", "Pollen"], ["Dust", "Pollen", "Latex"], ["Dust"], ["Dust", "Latex"]],
  [
    "somebody whose entry is removed here",
    ["Dust", "Pollen"],
    ["Dust"],
    ["Dust", "Pollen", "Fish"],
    ["Dust", "Fish"],
  ],
  ["a list that was never seen", [], ["Latex"], ["Dust"], ["Dust", "Latex"]],
])("a list edited beside %s", (_, shown, edited, stored, merged) =>
  expect(merge(shown, edited, stored)).toEqual(merged),
);

test("a person is the same one under another name, and nobody else gets their new number", () => {
  const [mira, vikram, sen] = ["Mira", "Vikram", "Sen"].map((name, i) => ({ name, phone: `981110000${i}` }));
  const phone = (contact: typeof mira) => contact!.phone;
  const renamed = { ...mira!, name: "Mother" };
  expect(merge([mira, vikram], [renamed, vikram], [vikram, mira, sen], phone)).toEqual([
    vikram,
    renamed,
    sen,
  ]);
  const moved = { ...mira!, phone: "9000000000" };
  expect(merge([mira, vikram], [moved, vikram], [vikram, sen], phone)).toEqual([vikram, sen, moved]);
});
