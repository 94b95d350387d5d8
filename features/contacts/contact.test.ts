/*
 * Pins down the rules for contacts: which forms are refused and with what words, who becomes
 * primary, and how contacts added early join the stored ones.
 */
import type { EmergencyContact } from "@/domain/profile";
import { contactFaults, joined, refusalOf, withForm } from "./contact";

const mira = { name: "Mira Shah", relation: "Friend", phone: "9820012345" };

test.each([
  [mira, undefined],
  [{ ...mira, phone: " 9820012345 " }, undefined],
  [{ ...mira, name: "   " }, "Please fill all fields"],
  [{ ...mira, relation: "" }, "Please fill all fields"],
  [{ ...mira, phone: "982001234" }, "Please enter valid 10-digit phone number"],
  [{ ...mira, phone: "98200 1234" }, "Please enter valid 10-digit phone number"],
])("%j: %s", (form, trouble) => {
  // Faults come in the order name, relation, phone, and fields in order yield false, so this picks
  // the first real fault.
  const fault = Object.values(contactFaults(form)).find(Boolean);
  // A blank name has its own fault, yet refusalOf replaces it with the common sentence;
  // "982001234" is filled but has 9 digits, so its own fault shows.
  expect(fault && (refusalOf(form) ?? fault)).toBe(trouble);
});

test("the first contact is the primary one, and stays it when it is changed", () => {
  const first = withForm([], { ...mira, name: " Mira " });
  expect(first).toEqual([{ ...mira, name: "Mira", isPrimary: true }]);
  const second = withForm(first, { ...mira, name: "Vikram" });
  expect(second[1]!.isPrimary).toBe(false);
  expect(withForm(second, { ...mira, relation: "Spouse" }, second[0])[0]).toEqual({
    ...mira,
    relation: "Spouse",
    isPrimary: true,
  });
  // Being primary depends on an empty list, not on whether a primary exists: one contact is left
  // here, so the added one gets false.
  expect(withForm(second.slice(1), mira)[1]!.isPrimary).toBe(false);
});

test("what was added before the stored list was known wipes nothing of it", () => {
  const stored: EmergencyContact[] = [{ name: "Vikram", relation: "Emergency", phone: "9811122233" }];
  // Same phone as the stored entry, so it is dropped although relation and isPrimary differ.
  const again = { ...stored[0]!, relation: "Spouse", isPrimary: true };
  expect(joined(stored, [again, { ...mira, isPrimary: true }])).toEqual([
    ...stored,
    { ...mira, isPrimary: false },
  ]);
  expect(joined([], [again])).toEqual([again]);
});
