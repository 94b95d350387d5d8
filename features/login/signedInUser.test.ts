import { type SignIn, signedInUser } from "./signedInUser";

const verified = { phone: "9876543210", userId: "verified" };
const profile = { userId: "owner", fullName: "Asha Rao", patientId: "YZ7", phone: "9000000000" };

test.each<[string, SignIn, object]>([
  [
    "a code and a full profile",
    { by: "code", user: { _id: "verified", name: "Asha", createdAt: "2026-01-01" }, profile },
    { ...profile, _id: "owner", name: "Asha", createdAt: "2026-01-01" },
  ],
  [
    "a user type that only the basic information tells",
    { by: "code", user: {}, profile: { fullName: "Asha Rao", basicInfo: { user_type: "individual" } } },
    { _id: "verified", user_type: "individual" },
  ],
  [
    "the account type of a known profile",
    { by: "accountType", profile: { ...profile, _id: "record", user_type: "corporate_admin" } as never },
    { ...profile, _id: "owner", user_type: "individual" },
  ],
  ["a patient's sign-up", { by: "signUp", profile }, { ...profile, _id: "owner" }],
  [
    "a sign-up whose record names the user otherwise",
    { by: "signUp", profile: { user_id: "created" } },
    { _id: "created" },
  ],
  ["a sign-up whose record names nobody", { by: "signUp", profile: {} }, { _id: "verified" }],
  [
    "an administrator who comes as a patient",
    { by: "patientRole", name: "Ravi" },
    { _id: "verified", name: "Ravi", user_type: "individual" },
  ],
  [
    "an administrator who comes to the company",
    { by: "company", name: "Ravi", company_id: "c1" },
    { _id: "verified", name: "Ravi", company_id: "c1", user_type: "corporate_admin" },
  ],
  [
    "a new company",
    { by: "company", name: "Ravi", company_id: "c1", user_id: "admin" },
    { _id: "admin", name: "Ravi", company_id: "c1", user_type: "corporate_admin" },
  ],
])("%s", (_, known, user) => {
  expect(signedInUser(known, verified)).toMatchObject({ ...user, phone: verified.phone });
});
