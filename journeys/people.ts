import { expect, type Page } from "@playwright/test";
import { photoOf } from "@/backend/papers/photoOf";
import type { EmergencyRequest } from "@/domain/emergency";
import type { CustomerProfile } from "@/domain/profile";
import type { AuthUser } from "@/domain/user";
import type { Backend } from "./backend";

/** A patient who has filled in everything. */
export const asha = {
  fullName: "Asha Rao",
  dateOfBirth: "11/08/1992",
  gender: "Female",
  bloodGroup: "B+",
  emergencyContacts: [{ name: "Vikram Rao", phone: "9811122233", relation: "Spouse", isPrimary: true }],
  basicInfo: {
    address: "12 Connaught Place",
    city: "New Delhi",
    state: "Delhi",
    pincode: "110001",
    height: 162,
    weight: 58,
  },
  medicalInfo: { conditions: ["Asthma"], allergies: ["Penicillin"], medications: ["Salbutamol inhaler"] },
};

let people = 0;
/** A number that nobody has used in this run. */
export const newPhone = () =>
  `98${String(process.pid % 1e4).padStart(4, "0")}${String(people++).padStart(4, "0")}`;

export const post = async (page: Page, url: string, data: object) => {
  const reply = await page.request.post(url, { data });
  if (!reply.ok()) throw new Error(`${url} answered ${reply.status()}: ${await reply.text()}`);
  return reply.status() === 204 ? undefined : reply.json();
};

/**
 * Signs a new patient in without walking through the login: the browser gets the session's cookie and the
 * stored user, so that the next `page.goto` opens any screen as this person.
 */
export async function signIn(
  page: Page,
  backend: Backend,
  changes: Partial<typeof asha> = {},
  phone = newPhone(),
) {
  const { url } = backend;
  await post(page, `${url}/api/auth/send-otp`, { phone });
  const verified = await post(page, `${url}/api/auth/verify-otp`, { phone, otp: backend.codeFor(phone) });
  const userId: string = verified.user._id;
  const created = await post(page, `${url}/api/customer/create-profile`, {
    phone,
    userId,
    ...asha,
    ...changes,
  });
  const saved: CustomerProfile = created.profile;
  const user: AuthUser = { ...verified.user, ...saved, name: saved.fullName, _id: userId, phone };

  await page.goto(`${url}/api/health`);
  await page.evaluate((text) => {
    localStorage.setItem("user", text);
    localStorage.setItem("keepLoggedIn", "true");
    // Home's daily question would lie over whatever a journey is about to press.
    localStorage.setItem("last_daily_checkin", String(Date.now()));
  }, JSON.stringify(user));
  return { phone, userId, user };
}

/** An emergency of this patient, as the SOS button would open it. Gives its id. */
export async function openCase(
  page: Page,
  backend: Backend,
  { userId, phone }: { userId: string; phone: string },
  changes: Partial<EmergencyRequest> = {},
) {
  const request: EmergencyRequest = {
    customerId: userId,
    customerPhone: phone,
    type: "emergency_ambulance",
    location: { latitude: 28.6315, longitude: 77.2167 },
    priority: "CRITICAL",
    reason: "Accident",
    ...changes,
  };
  const { caseId } = await post(page, `${backend.url}/api/customer/emergency/create`, request);
  return caseId as string;
}

export const prescription = [
  "Amaltara Hospital, New Delhi",
  "Dr. Meera Krishnan",
  "Diagnosis: Type 2 diabetes",
  "Tab. Metformin 500 mg 1-0-1 x 30 days after food",
  "Tab. Azithromycin 500 mg OD x 3 days",
];

/** Some medicines, as a patient with diabetes has them, and one dose that was taken. */
export async function takeMedicines(page: Page, { url }: Backend, { userId }: { userId: string }) {
  const image_base64 = (await photoOf(prescription)).toString("base64");
  await post(page, `${url}/api/medications/scan`, { scan_type: "prescription", image_base64 });
  const typed = { dosage: "", form: "tablet", frequency: "once_daily", time_slots: ["09:00"] };
  await post(page, `${url}/api/medications/${userId}`, {
    ...typed,
    name: "Telma 40",
    instructions: "Before breakfast",
    condition: "",
    prescribed_by: "",
  });
  const { medications } = await (await page.request.get(`${url}/api/medications/${userId}`)).json();
  await post(page, `${url}/api/medications/log-dose`, {
    medication_id: medications[0].id,
    scheduled_time: "09:00",
    action: "taken",
  });
}

/** The login as a person walks through it. */
export const enterPhone = async (page: Page, phone: string) => {
  await page.goto("/");
  await page.getByLabel("Phone Number").fill(phone);
  await page.getByRole("button", { name: "Send OTP" }).click();
  await expect(page.getByText(`OTP sent to +91 ${phone}`)).toBeVisible();
};

export const enterCode = async (page: Page, code: string) => {
  await page.getByLabel("Enter OTP").fill(code);
  await page.keyboard.press("Enter");
};

export const verify = async (page: Page, backend: Backend, phone: string) => {
  await enterPhone(page, phone);
  await enterCode(page, backend.codeFor(phone));
};
