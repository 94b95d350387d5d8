/** What a new patient fills in. */
export const emptyPatient = {
  fullName: "",
  dateOfBirth: "",
  gender: "",
  bloodGroup: "",
  emergencyContactName: "",
  emergencyContactPhone: "",
  address: "",
  city: "",
  state: "",
  pincode: "",
  acceptsTerms: false,
  acceptsPrivacy: false,
};
export type PatientForm = typeof emptyPatient;

/** What the administrator of a new company fills in. */
export const emptyCompany = {
  adminName: "",
  companyName: "",
  companyEmail: "",
  gstin: "",
  city: "",
  state: "",
  industry: "",
  employeeCount: "",
};
export type CompanyForm = typeof emptyCompany;
