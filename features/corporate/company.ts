import type { AnswerOf, Endpoint } from "@/domain/api";
import { call, type Given, RequestError, read } from "@/platform/request";
import { logged, useLoad } from "@/services/load";
import { useAuthStore } from "@/stores/auth";

/** The company that the signed-in person acts for, if any. */
export async function resolveCompanyId(): Promise<string | undefined> {
  const { user } = useAuthStore.getState();
  if (user?.company_id || !user?.phone) return user?.company_id;
  const { phone } = user;
  const { is_corporate_admin, company_id } = await call("GET /api/corporate/check-admin/:phone", { phone });
  return (is_corporate_admin && company_id) || undefined;
}

/** The same for what is sent in the company's name, which fails without one. */
export async function ownCompanyId(): Promise<string> {
  const companyId = await resolveCompanyId();
  if (companyId) return companyId;
  throw new RequestError("missing", "No company", undefined, { detail: "Company not found" });
}

type CompanyQuestion = Extract<Endpoint, `GET /api/corporate/company/:companyId/${string}`>;

/**
 * A part of what an endpoint answers about the company, as `useAnswer`; nothing where the person has none:
 *
 *     const employees = useOfCompany("GET /api/corporate/company/:companyId/employees", "employees");
 */
export const useOfCompany = <Name extends CompanyQuestion, Part extends keyof AnswerOf<Name>>(
  name: Name,
  part: Part,
) =>
  useLoad([name, part], async () => {
    const load = async () => {
      const companyId = await resolveCompanyId();
      return companyId ? (await read(name, { companyId } as Given<Name>))[part] : undefined;
    };
    return logged(`loading ${name}`, load());
  });
