import { z } from "zod";
import type { Family } from "../family";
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
export const corporate: Family = (answer, { people }) => {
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
};
