import { isAnother, isFirstName, isSameName } from "./names";

test.each([
  ["सावित्री देवी", "Mrs. SAVITRI DEVI"],
  ["पूजा चौधरी", "Pooja Choudhary"],
  ["राम सिंह", "Ram Singh"],
  ["आशा राव", "Asha Rao"],
  ["लक्ष्मी यादव", "Laxmi Yadav"],
  ["कृष्ण मिश्र", "Krishna Mishra"],
  ["निर्मला गुप्ता", "Nirmala Gupta"],
  ["सुरेंद्र सिंह", "Surendra Singh"],
  ["आदित्य शर्मा", "Aditya Sharma"],
])("a paper of %s is printed for %s", (own, printed) => {
  expect(isSameName(own, printed)).toBe(true);
  expect(isAnother(own, printed)).toBe(false);
});

test.each([
  ["रानी देवी", "Renu Devi"],
  ["कमला शर्मा", "Kamal Sharma"],
  ["उषा राव", "Asha Rao"],
  ["सावित्री देवी", "Ramesh Kumar"],
])("%s is not %s", (own, printed) => {
  expect(isSameName(own, printed)).toBe(false);
  expect(isAnother(own, printed)).toBe(true);
});

test.each([
  ["Mrs. ASHA", true],
  ["आशा", true],
  ["Asha R.", true],
  ["Rao", false],
  ["Asha Kumar", false],
  ["Baby of Asha", false],
])("%s on a paper may be Asha Rao: %s", (printed, may) => {
  expect(isFirstName(printed, "Asha Rao")).toBe(may);
});
