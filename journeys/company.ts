/*
 * Sets up a company through the backend's own addresses, so that a test can open its pages without
 * filling in forms. foundCompany signs the company up and returns its address, and runCompany
 * appends its paths to that address to add people, supplies, camps and an emergency. The signup
 * therefore has to succeed before anything else can be sent.
 */
import type { Page } from "@playwright/test";
import type { Backend } from "./backend";
import { post } from "./people";
import { dayIn } from "./phone";

type Patient = { phone: string };

/** Makes somebody the administrator of a company that has nothing yet. Gives the company's address. */
export async function foundCompany(page: Page, { url }: Backend, { phone }: Patient) {
  const company = { phone, name: "Asha Rao", company_name: "Amaltara Textiles", employee_count: 40 };
  const nothing = { company_email: null, company_gstin: null, city: null, state: null, industry: null };
  const { company_id } = await post(page, `${url}/api/corporate/signup`, { ...company, ...nothing });
  return `${url}/api/corporate/company/${company_id}`;
}

/** The same with people, a first-aid kit, camps and an emergency. */
export async function runCompany(page: Page, backend: Backend, patient: Patient) {
  const company = await foundCompany(page, backend, patient);
  // The rows lose more fields toward the end: the third person has no designation, the fourth
  // neither employee number nor department. Pages are thus shown with gaps as well as with full
  // entries.
  const employees = [
    ["Asha Rao", "9811122201", "EMP001", "Design", "Manager"],
    ["आशीष वर्मा", "9811122202", "EMP002", "Weaving", "Supervisor"],
    ["Farida Sheikh", "9811122203", "EMP003", "Weaving", null],
    ["Joseph Fernandes", "9811122204", null, null, null],
  ].map(([name, phone, employee_id, department, designation]) => ({
    name,
    phone,
    email: null,
    employee_id,
    department,
    designation,
  }));
  await post(page, `${company}/employees/bulk`, { employees });

  // The sachets are the one item below its minimum, 4 against 10. The gauze has 30 against 12 and
  // the saline 4 against 2.
  for (const [item_name, category, quantity, min_quantity, unit] of [
    ["Sterile Gauze Pads", "bandages", 30, 12, "pcs"],
    ["ORS Sachets", "medications", 4, 10, "sachets"],
    ["Sterile Saline for Washing Wounds and Eyes, 500 ml", "antiseptics", 4, 2, "bottles"],
  ])
    await post(page, `${company}/first-aid`, {
      item_name,
      category,
      quantity,
      min_quantity,
      unit,
      expiry_date: dayIn(400),
      location: "Floor 2, Cabinet A",
    });

  // Days count from today, which gives one camp ahead, one today and one in the past. The const
  // assertion keeps each row a tuple, so that days is a number for dayIn and not a mix of text and
  // number.
  for (const [title, camp_type, days] of [
    ["Annual Zidezu Checkup", "general", 20],
    ["Eye Checkup for the Weavers", "eye", 0],
    ["Blood Donation", "blood_donation", -30],
  ] as const)
    await post(page, `${company}/health-camps`, {
      title,
      camp_type,
      scheduled_date: dayIn(days),
      venue: "Conference Hall, Building A",
      max_capacity: 50,
      description: null,
    });

  await post(page, `${company}/emergency`, {
    emergency_type: "accident",
    severity: "medium",
    location: "Hall 2, loom 14",
    description: "",
    affected_count: 1,
  });
}
