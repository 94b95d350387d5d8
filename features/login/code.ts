import { showAlert } from "@/platform/alert";
import { detailOf, RequestError } from "@/platform/request";
import { companyOf, requestCode, verifyCode } from "./calls";
import { userTypeOf } from "./signedInUser";
import type { Login } from "./useLogin";

const RESEND_AFTER = 60_000;

export function sendCode({ phone, busy, run, set, show }: Login) {
  if (busy) return;
  if (phone.length < 10) return showAlert("Invalid Phone", "Please enter a valid 10-digit phone number");
  run(
    async (signal) => {
      await requestCode(phone, signal);
      set({ resendAt: Date.now() + RESEND_AFTER });
      show("otp");
    },
    (error) => showAlert("Error", detailOf(error, "Failed to send OTP")),
  );
}

/** Signs in, or shows the step that a number without a full profile or with a company needs. */
export function checkCode({ phone, otp, keepLoggedIn, busy, run, set, show, enter }: Login) {
  if (busy) return;
  if (otp.length < 4) return showAlert("Invalid OTP", "Please enter a valid OTP");
  run(
    async (signal) => {
      const { user, userId, profile } = await verifyCode(phone, otp, keepLoggedIn, signal);
      set({ userId });
      const userType = userTypeOf(user, profile);
      if (!profile?.fullName || !userType) return show("userType");

      const company = userType === "corporate_admin" && (await companyOf(phone, signal));
      if (!company) return enter({ by: "code", user, profile }, userId);
      set({ company: { ...company, admin_name: company.admin_name || profile.fullName } });
      show("corporateRoleSelect");
    },
    (error) => {
      console.error("Login error:", error);
      // Without an answer nobody has looked at the code, so it cannot be called wrong.
      const unheard = error instanceof RequestError && !error.status;
      showAlert("Error", unheard ? NO_NETWORK : detailOf(error, "Invalid OTP"));
    },
  );
}

export const NO_NETWORK = "Network error. Please check your internet connection and try again.";
