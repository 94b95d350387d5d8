/*
 * Prepares a provider through the backend's own calls instead of the portal's forms, for tests
 * that begin after the sign-up. It signs a new number in, registers a consultant and a retreat
 * centre under it, and hands in a licence for both. Last it stores the portal's session in the
 * browser, so the caller can go straight to a portal screen. Verification is not awaited here.
 */
import type { Page } from "@playwright/test";
import { photoOf } from "@/backend/papers/photoOf";
import type { Backend } from "./backend";
import { newPhone, post } from "./people";

/** Signs somebody in at the portal who is a consultant and has a retreat centre, with papers under review. */
export async function becomeProvider(page: Page, backend: Backend) {
  const phone = newPhone();
  const send = (path: string, data: object) => post(page, `${backend.url}/api/${path}`, data);
  await send("auth/send-otp", { phone });
  // The query asks for a provider's session. The calls below go out with whatever cookies this
  // reply sets on the page.
  await send("auth/verify-otp?session=provider", { phone, otp: backend.codeFor(phone) });
  const place = { phone, city: "Pune", state: "Maharashtra", email: "asha@example.com" };
  const { consultant_id } = await send("wellness/self-signup/consultant", {
    ...place,
    full_name: "Asha Vaidehi",
    title: "Counsellor",
    bio: "I listen.",
    license_number: "",
    experience_years: 6,
  });
  const house = { name: "Nirmalika Yoga Retreat", description: "", address: "", pincode: "", website: "" };
  const { center_id, user_id } = await send("wellness/self-signup/retreat-center", { ...place, ...house });
  const photo = (await photoOf(["Licence"])).toString("base64");
  // The paper goes up before the submission, which refers to it as already uploaded. The kind is
  // spelt with an underscore in the data and with a hyphen in the path, hence the third entry.
  for (const [provider_type, provider_id, path] of [
    ["consultant", consultant_id, "consultant"],
    ["retreat_center", center_id, "retreat-center"],
  ]) {
    const paper = { provider_id, provider_type, document_type: "license", document_name: "Licence" };
    await send("wellness/kyc/upload-document", { ...paper, file_data: photo, file_type: "image/jpeg" });
    const submission = { license_number: "RCI/1234", license_document: "document_already_uploaded" };
    await send(`wellness/kyc/${path}/${provider_id}`, submission);
  }
  // Local storage belongs to an origin, so a page of this backend must be open before anything is
  // written to it.
  await page.goto(`${backend.url}/api/health`);
  // Without a kind the portal's entry stays open: it has a picture too.
  const session = JSON.stringify({ phone, user_id });
  await page.evaluate((text) => localStorage.setItem("wellness_provider", text), session);
}
