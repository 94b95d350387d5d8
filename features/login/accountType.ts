import { showAlert } from "@/platform/alert";
import { call, NO_NETWORK } from "@/platform/request";
import { companyOf } from "./calls";
import type { Login } from "./useLogin";

/** Whoever has a profile already is in; everybody else fills one in. */
export const chooseIndividual = (login: Login) =>
  login.run(async (signal) => {
    const profile = await knownProfile(login, signal);
    if (profile) login.enter({ by: "accountType", profile });
    else await openForm("signup", login, signal);
  }, sayNoForm);

export const chooseCompany = (login: Login) =>
  login.run(async (signal) => {
    const company = await companyOf(login.phone, signal, "User not a corporate admin yet");
    if (!company) return openForm("corporateSignup", login, signal);
    const name = company.admin_name || login.patient.fullName;
    login.enter({ by: "company", company_id: company.company_id, name });
  }, sayNoForm);

const knownProfile = async ({ phone, userId, patient }: Login, signal: AbortSignal) => {
  if (!patient.fullName || !userId) return undefined;
  try {
    const body = { userId, phone, user_type: "individual" } as const;
    await call("POST /api/customer/update-user-type", { body, signal });
    return (await call("GET /api/customer/profile-by-phone/:phone", { phone, signal })).profile;
  } catch (error) {
    if (signal.aborted) throw error;
    console.log("Error updating user type:", error);
  }
};

const openForm = async (form: "signup" | "corporateSignup", { show }: Login, signal: AbortSignal) => {
  await import("./signUpSteps");
  if (!signal.aborted) show(form);
};

const sayNoForm = (error: unknown) => {
  console.error("Error opening the form:", error);
  showAlert("Error", NO_NETWORK);
};
