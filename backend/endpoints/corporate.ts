import { z } from "zod";
import type { CorporateCompany } from "@/domain/corporate";
import type { Family } from "../family";
import type { User } from "../people";
import { ownPhone, phone, Refusal } from "../wire";

const optional = z
  .string()
  .trim()
  .max(200)
  .nullish()
  .transform((value) => value || null);

const signup = z.object({
  phone,
  name: z.string().trim().min(1, "Please enter your name").max(200),
  company_name: z.string().trim().min(1, "Please enter company name").max(200),
  company_email: optional,
  company_gstin: optional,
  city: optional,
  state: optional,
  industry: optional,
  employee_count: z.int().min(0, "The number of employees cannot be below zero.").nullish(),
});

/** Companies and their administrators. */
export const corporate: Family = (answer, { people, companies }) => {
  answer("GET /api/corporate/check-admin/:phone", { plain: true }, async ({ user }) =>
    people.companyOf(user._id),
  );

  const signingUp = { body: signup, preHandler: ownPhone };
  answer("POST /api/corporate/signup", signingUp, async ({ user, body }) => {
    const { phone, name, employee_count = null, ...company } = body;
    const own = people.companyOf(user._id);
    // Whoever sends the same again has lost the first answer.
    if (own.is_corporate_admin && own.company_name !== company.company_name)
      throw new Refusal(409, "This number already manages a company. Please sign in with it.");
    const company_id =
      own.company_id ?? people.addCompany(user._id, { ...company, admin_name: name, employee_count });
    return { user_id: user._id, company_id };
  });

  const companyOf = ({ _id }: User): CorporateCompany | undefined => {
    const { company_id, company_name = "" } = people.companyOf(_id);
    return company_id ? { id: company_id, name: company_name, subscription_plan: "trial" } : undefined;
  };
  answer("GET /api/corporate/company/:userId", { plain: true }, async ({ user }) => ({
    company: companyOf(user),
  }));

  answer("GET /api/corporate/company/:companyId/dashboard", { plain: true }, async ({ user }) => {
    const camps = companies.campsOf(user._id);
    const emergencies = companies.emergenciesOf(user._id);
    return {
      company: companyOf(user)!,
      stats: {
        total_employees: companies.employees.count(user._id),
        health_camps_completed: camps.filter(({ status }) => status === "completed").length,
        total_checkups: camps.reduce((sum, camp) => sum + camp.registered_count, 0),
        active_emergencies: emergencies.filter(({ status }) => status === "active").length,
      },
      upcoming_camps: camps.filter(({ status }) => status === "scheduled"),
      recent_emergencies: emergencies.slice(0, 5),
      low_stock_items: companies
        .firstAidOf(user._id)
        .filter(({ quantity, min_quantity }) => quantity <= min_quantity),
    };
  });
};
