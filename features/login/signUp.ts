import { wholeNumberIn } from "@/domain/number";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, RequestError, reasonOf } from "@/platform/request";
import type { Fault } from "@/widgets/kit/useCheck";
import { recordConsents } from "./consents";
import type { CompanyForm, PatientForm } from "./forms";
import { parseSmartDate } from "./smartDate";
import type { Login } from "./useLogin";

const unaccepted = (page: string): Fault => ["Consent Required", `Please accept the ${page} to continue`];

export const patientFaults = (form: PatientForm) => ({
  fullName: !form.fullName.trim() && "Please enter your full name",
  gender: !form.gender && "Please select your gender",
  terms: !form.acceptsTerms && unaccepted("Terms of Service"),
  privacy: !form.acceptsPrivacy && unaccepted("Privacy Policy"),
});

export function signUpPatient({ patient, phone, userId, run, enter }: Login) {
  const fullName = patient.fullName.trim();
  const body = {
    phone,
    userId,
    fullName,
    // Pressing the button need not have left the field, which reads the date when it is left.
    dateOfBirth: parseSmartDate(patient.dateOfBirth) || null,
    gender: patient.gender,
    bloodGroup: patient.bloodGroup || null,
    emergencyContacts: patient.emergencyContactPhone
      ? [
          {
            name: patient.emergencyContactName || "Emergency Contact",
            phone: patient.emergencyContactPhone,
            relation: "Emergency",
          },
        ]
      : [],
    basicInfo: {
      fullName,
      gender: patient.gender,
      address: patient.address || null,
      city: patient.city || null,
      state: patient.state || null,
      pincode: patient.pincode || null,
    },
  };

  run(
    async (signal) => {
      if (!(await recordConsents({ phone, userId }, signal))) return;
      const created = await ask("POST /api/customer/create-profile", { body, signal });
      enter({ by: "signUp", profile: created.profile ?? created });
    },
    (error) => {
      console.error("Signup error:", error);
      console.error("Error details:", error instanceof RequestError ? JSON.stringify(error.body) : error);
      showAlert("Error", reasonOf(error, "Failed to create profile. Please try again."));
    },
  );
}

export const companyFaults = (form: CompanyForm) => ({
  adminName: !form.adminName.trim() && "Please enter your name",
  companyName: !form.companyName.trim() && "Please enter company name",
});

export function signUpCompany({ newCompany: form, phone, userId, run, enter }: Login) {
  const name = form.adminName.trim();
  const body = {
    phone,
    name,
    company_name: form.companyName.trim(),
    company_email: form.companyEmail || null,
    company_gstin: form.gstin || null,
    city: form.city || null,
    state: form.state || null,
    industry: form.industry || null,
    employee_count: form.employeeCount ? wholeNumberIn(form.employeeCount) : 0,
  };

  run(
    async (signal) => {
      if (!(await recordConsents({ phone, userId }, signal, true))) return;
      const { user_id, company_id } = await ask("POST /api/corporate/signup", { body, signal });
      enter({ by: "company", company_id, user_id, name });
    },
    (error) => {
      console.error("Corporate signup error:", error);
      showAlert("Error", detailOf(error, "Failed to create corporate account. Please try again."));
    },
  );
}
