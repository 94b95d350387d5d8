import type { CustomerProfile } from "@/domain/profile";
import { get, path, post } from "@/platform/request";
import { companyOf } from "./calls";
import type { Login } from "./useLogin";

/** Whoever has a profile already is in; everybody else fills one in. */
export const chooseIndividual = ({ phone, userId, patient, run, show, enter }: Login) =>
  run(
    async (signal) => {
      if (patient.fullName && userId) {
        await post("/api/customer/update-user-type", { userId, phone, user_type: "individual" }, { signal });
        const found = await get<{ profile?: CustomerProfile }>(
          path`/api/customer/profile-by-phone/${phone}`,
          { signal },
        );
        if (found.profile) return enter({ by: "accountType", profile: found.profile });
      }
      show("signup");
    },
    (error) => {
      console.log("Error updating user type:", error);
      show("signup");
    },
  );

export const chooseCompany = ({ phone, newCompany, run, show, enter }: Login) =>
  run(
    async (signal) => {
      const company = await companyOf(phone, signal, "User not a corporate admin yet");
      if (!company) return show("corporateSignup");
      const name = company.admin_name || newCompany.adminName;
      enter({ by: "company", company_id: company.company_id, name });
    },
    () => show("corporateSignup"),
  );
