import type { CustomerProfile } from "@/domain/profile";
import { showAlert } from "@/platform/alert";
import { RequestError, reasonOf } from "@/platform/request";
import { companyOf, verifyCode } from "./calls";
import { userTypeOf } from "./signedInUser";
import type { Login } from "./useLogin";

/** Signs in, or shows the step that a number without a full profile or with a company needs. */
export function checkCode(login: Login) {
  const { phone, otp, keepLoggedIn, run, set, show, enter } = login;
  if (login.busy) return;
  if (otp.length < 4) return showAlert("Invalid OTP", "Please enter a valid OTP");
  run(
    async (signal) => {
      const { user, userId, profile } = await verifyCode(phone, otp, keepLoggedIn, signal);
      set({ userId });
      if (profile?.fullName) login.setPatient(whatIsKnownOf(profile));
      const userType = userTypeOf(user, profile);
      if (!profile?.fullName || !userType) return show("userType");

      const company = userType === "corporate_admin" && (await companyOf(phone, signal));
      if (!company) return enter({ by: "code", user, profile }, userId);
      set({ company: { ...company, admin_name: company.admin_name || profile.fullName } });
      show("corporateRoleSelect");
    },
    (error) => {
      console.error("Login error:", error);
      // The code can be spent although its answer was lost: a new one is to be had at once.
      if (error instanceof RequestError && !error.status) set({ resendAt: 0 });
      showAlert("Error", reasonOf(error, "Invalid OTP"));
    },
  );
}

/** Fills the sign-up form, in case it is needed. */
const whatIsKnownOf = ({ fullName = "", basicInfo }: CustomerProfile) => ({
  fullName,
  gender: basicInfo?.gender ?? "",
  dateOfBirth: basicInfo?.dateOfBirth ?? "",
  bloodGroup: basicInfo?.bloodGroup ?? "",
});
