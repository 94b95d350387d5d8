/*
 * Turns the sign-up form into a request to one of two endpoints and brings both answers into one
 * shape. The form has the fields of both kinds, so each branch picks its own and leaves the rest
 * behind.
 */
import { wholeNumberIn } from "@/domain/number";
import { ask } from "@/platform/request";
import type { ProviderType } from "@/stores/provider";

/** All that either kind is asked for; what was typed stays when somebody changes the kind. */
export const emptyForm = {
  name: "",
  email: "",
  city: "",
  state: "",
  description: "",
  address: "",
  pincode: "",
  website: "",
  title: "",
  bio: "",
  experienceYears: "",
  licenseNumber: "",
};

export type ProviderSignupForm = typeof emptyForm;

/** Gives the new record's ids, and what to tell the provider. */
export async function signUp(
  type: ProviderType,
  phone: string,
  { name, email, city, state, ...form }: ProviderSignupForm,
  signal: AbortSignal,
) {
  const common = { phone, email, city, state };
  if (type === "retreat_center") {
    const { description, address, pincode, website } = form;
    const body = { ...common, name, description, address, pincode, website };
    const { center_id, ...answer } = await ask("POST /api/wellness/self-signup/retreat-center", {
      body,
      signal,
    });
    // Each endpoint names the new id differently; callers find it under `id` either way.
    return { ...answer, id: center_id };
  }
  const { title, bio, experienceYears, licenseNumber } = form;
  // The shared `name` goes out as `full_name` here. Where no whole number can be read from the
  // years, 0 is sent.
  const { consultant_id, ...answer } = await ask("POST /api/wellness/self-signup/consultant", {
    body: {
      ...common,
      full_name: name,
      title,
      bio,
      experience_years: wholeNumberIn(experienceYears) ?? 0,
      license_number: licenseNumber,
    },
    signal,
  });
  return { ...answer, id: consultant_id };
}
