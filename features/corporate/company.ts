import type { AnswerOf, Endpoint } from "@/domain/api";
import type { CorporateCompany } from "@/domain/corporate";
import { call, type Given, RequestError, read } from "@/platform/request";
import { logged, useLoad } from "@/services/load";
import { useAuthStore } from "@/stores/auth";

/** The company that the signed-in person acts for, if any. `found` hears its name where it had to be looked up. */
export async function resolveCompanyId(
  found?: (company: CorporateCompany) => void,
): Promise<string | undefined> {
  const { user } = useAuthStore.getState();
  if (user?.company_id || !user?.phone) return user?.company_id;
  const { phone } = user;
  const answer = await call("GET /api/corporate/check-admin/:phone", { phone });
  const { is_corporate_admin, company_id: id, company_name: name } = answer;
  if (!is_corporate_admin || !id) return undefined;
  if (name) found?.({ id, name, subscription_plan: "trial" });
  return id;
}

/** The same for what is sent in the company's name, which fails without one. */
export async function ownCompanyId(): Promise<string> {
  const companyId = await resolveCompanyId();
  if (companyId) return companyId;
  throw new RequestError("missing", "No company", undefined, { detail: "Company not found" });
}

/** The same for a screen: `null` where there is none, nothing while that is not known. */
export const useCompanyId = () => useLoad(["company"], () => logged("fetching company", resolveCompanyId()));

type CompanyQuestion = Extract<Endpoint, `GET /api/corporate/company/:companyId/${string}`>;

/**
 * One of the lists that a company keeps, as `useAnswer`; empty where the person has no company:
 *
 *     const employees = useOfCompany("GET /api/corporate/company/:companyId/employees", "employees");
 */
export const useOfCompany = <Name extends CompanyQuestion, Part extends keyof AnswerOf<Name>>(
  name: Name,
  part: Part,
) =>
  useLoad([name, part], () => {
    const load = async () => {
      const companyId = await resolveCompanyId();
      const answer = companyId ? await read(name, { companyId } as Given<Name>) : undefined;
      return answer?.[part] ?? ([] as never);
    };
    return logged(`loading ${name}`, load());
  });
