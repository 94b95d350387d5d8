import type { CustomerProfile } from "@/domain/profile";
import { emptyDependent, newDependent } from "./dependentForm";
import {
  contactIn,
  type Edits,
  errorsOf,
  profileFormOf,
  refusalOf,
  type Shown,
  withEdits,
} from "./profileForm";

const mother = { name: "Mira Rao", relation: "Parent", phone: "9811100001", isPrimary: true };
const others = [
  { name: "Vikram Rao", relation: "Spouse", phone: "9811100002" },
  { name: "Dr. Sen", relation: "Other", phone: "9811100003" },
];
const stored = {
  fullName: "Asha Rao",
  basicInfo: {
    fullName: "Asha Rao",
    dateOfBirth: "11/08/1992",
    gender: "Female",
    address: null,
    city: "Pune",
    state: "Maharashtra",
    pincode: "411001",
    height: 162,
    weight: 58.5,
  },
  medicalInfo: {
    bloodGroup: "B+",
    conditions: ["Asthma, mild"],
    allergies: ["Penicillin"],
    medications: [],
    disability: null,
  },
  emergencyContacts: [mother, ...others],
  preferredHospital: "City Hospital",
  insuranceProvider: null,
  insurancePolicy: null,
  insuranceAnalysis: { provider: "Nilgagan Insurance" },
} satisfies CustomerProfile;
const { fullName: _, insuranceAnalysis: __, ...own } = stored;

const { basicInfo, medicalInfo } = stored;
const contact = contactIn(profileFormOf(stored));
/** The patient saw this record while they edited. */
const on = (record: CustomerProfile, edits: Edits): Shown =>
  Object.fromEntries(Object.keys(edits).map((name) => [name, record]));

test.each<[string, Edits, CustomerProfile]>([
  ["nothing touched, as after a failed load", {}, {}],
  ["a new city", { city: "Delhi" }, { basicInfo: { ...basicInfo, city: "Delhi" } }],
  ["a typed age", { age: "35" }, { basicInfo: { ...basicInfo, age: 35 } }],
  [
    "a list with gaps",
    { allergies: " Pollen, , Dust ," },
    { medicalInfo: { ...medicalInfo, allergies: ["Pollen", "Dust"] } },
  ],
  ["an emptied list", { allergies: "" }, { medicalInfo: { ...medicalInfo, allergies: [] } }],
  ["an emptied text", { preferredHospital: "" }, { preferredHospital: null }],
  [
    "the first contact's new number",
    { ...contact, contactPhone: "9000000000" },
    { emergencyContacts: [{ ...mother, phone: "9000000000" }, ...others] },
  ],
  ["an emptied contact", { ...contact, contactName: "", contactPhone: "" }, {}],
])("a save with %s changes that alone", (_name, edits, changed) =>
  expect(withEdits(edits, on(stored, edits))(stored)).toEqual({ ...own, ...changed }),
);

test("a save keeps what another device has added since the form was filled, and what the form never showed", () => {
  const edits = { ...contact, contactPhone: "9000000000", allergies: "Penicillin, Latex" };
  const now = {
    ...stored,
    medicalInfo: { ...medicalInfo, allergies: ["Penicillin", "Peanuts"] },
    emergencyContacts: others,
  };
  const saved = withEdits(edits, on(stored, edits))(now);
  expect(saved.medicalInfo?.allergies).toEqual(["Penicillin", "Peanuts", "Latex"]);
  expect(saved.emergencyContacts).toEqual([...others, { ...mother, phone: "9000000000" }]);

  const blind = withEdits({ allergies: "Latex", contactName: "Ravi", contactPhone: "9000000000" })(stored);
  expect(blind.medicalInfo?.allergies).toEqual(["Penicillin", "Latex"]);
  expect(blind.emergencyContacts).toEqual([
    ...stored.emergencyContacts,
    { name: "Ravi", relation: "", phone: "9000000000" },
  ]);
});

test("the blood group moves to where it belongs, and a first contact makes a list", () => {
  const early = { basicInfo: { bloodGroup: "O-" }, medicalInfo: { bloodGroup: "A+" } };
  expect(profileFormOf(early).bloodGroup).toBe("O-");
  const saved = withEdits({ contactName: "Mira", contactPhone: "98" })(early);
  expect(saved.basicInfo).not.toHaveProperty("bloodGroup");
  expect(saved.medicalInfo?.bloodGroup).toBe("O-");
  expect(saved.emergencyContacts).toEqual([{ name: "Mira", relation: "", phone: "98" }]);
});

test.each<[Edits, string | undefined]>([
  [{}, undefined],
  [{ age: "", city: "" }, "Please fill in required fields: Name, Age, Blood Group"],
  [{ city: "  ", pincode: "" }, "Please enter your city"],
  [{ pincode: "41100" }, "Please enter a valid 6-digit pincode"],
])("a form with %p is answered %p", (edits, refusal) =>
  expect(refusalOf(errorsOf({ ...profileFormOf(stored), ...edits }))).toBe(refusal),
);

test.each([
  [true, "Star Health", null],
  [false, "Own Cover", "P-1"],
  [null, null, null],
])("a dependent with the same insurance: %p is covered by %p", (sameInsurance, provider, policy) => {
  const form = { ...emptyDependent, sameInsurance, insuranceProvider: "Own Cover", insurancePolicy: "P-1" };
  const holder = { insuranceProvider: "Star Health", insurancePolicy: "" };
  const relation = { id: "son", label: "Son", icon: "👦" };
  expect(newDependent(relation, form, holder)).toMatchObject({
    insuranceProvider: provider,
    insurancePolicy: policy,
  });
});
