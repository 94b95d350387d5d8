import type { CustomerProfile } from "@/domain/profile";
import { checkCode } from "@/services/signIn/oneTimeCode";
import { getPendingSOSCount } from "@/services/sos/pendingSos";
import { companyOf, verifyCode } from "./calls";
import { userTypeOf } from "./signedInUser";
import type { Login } from "./useLogin";

/** Signs in, or shows the step that a number without a full profile or with a company needs. */
export const signIn = (login: Login) =>
  checkCode(login, async (signal) => {
    const { phone, otp, keepLoggedIn, set, show, enter } = login;
    const { user, userId, profile } = await verifyCode(phone, otp, keepLoggedIn, signal);
    set({ userId });
    // Help that was called for goes out now, and the forms can wait.
    if (await getPendingSOSCount(userId)) return enter({ by: "code", user, profile: profile ?? {} }, userId);
    if (profile?.fullName) login.setPatient(whatIsKnownOf(profile));
    const userType = userTypeOf(user, profile);
    if (!profile?.fullName || !userType) return show("userType");

    const company = userType === "corporate_admin" && (await companyOf(phone, signal));
    if (!company) return enter({ by: "code", user, profile }, userId);
    set({ company: { ...company, admin_name: company.admin_name || profile.fullName } });
    show("corporateRoleSelect");
  });

/** Fills the sign-up form, in case it is needed. */
const whatIsKnownOf = ({ fullName = "", basicInfo }: CustomerProfile) => ({
  fullName,
  gender: basicInfo?.gender ?? "",
  dateOfBirth: basicInfo?.dateOfBirth ?? "",
  bloodGroup: basicInfo?.bloodGroup ?? "",
});
