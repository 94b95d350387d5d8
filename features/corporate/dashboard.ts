import type { CorporateCompany, CorporateDashboard } from "@/domain/corporate";
import { read } from "@/platform/request";
import { signedInId } from "@/stores/auth";
import { resolveCompanyId } from "./company";

const DASHBOARD = "GET /api/corporate/company/:companyId/dashboard";

/** How the company stands; nothing where the person has none. `found` hears of one before its figures are here. */
export async function loadDashboard(
  found: (company: CorporateCompany) => void,
): Promise<CorporateDashboard | undefined> {
  const companyId = await resolveCompanyId(found);
  if (companyId) return read(DASHBOARD, { companyId });
  const userId = signedInId();
  const { company } = userId ? await read("GET /api/corporate/company/:userId", { userId }) : {};
  return company && { ...(await read(DASHBOARD, { companyId: company.id })), company };
}
