/*
 * Checks which requests `loadDashboard` makes for different people, and in which order. For each
 * case the user is put into the auth store and `fetch` is replaced by one that notes the
 * addresses.
 */
import type { AuthUser } from "@/domain/user";
import { useAuthStore } from "@/stores/auth";
import { loadDashboard } from "./dashboard";

const person = { _id: "u1", phone: "9876543210" };
const admin = { is_corporate_admin: true, company_id: "c2", company_name: "Menon Textiles" };

test.each([
  ["whose record names the company", { ...person, company_id: "c1" }, {}, ["company/c1/dashboard"]],
  ["whose number manages one", person, admin, ["check-admin/9876543210", "company/c2/dashboard"]],
  [
    "who is no administrator any more",
    person,
    { ...admin, is_corporate_admin: false },
    ["check-admin/9876543210", "company/u1"],
  ],
  ["of whom only the id is known", { _id: "u1" }, {}, ["company/u1"]],
  ["who is not signed in", null, {}, []],
])("the dashboard of somebody %s asks for no more than it needs", async (_, user, status, asked) => {
  useAuthStore.setState({ user: user as AuthUser | null });
  const urls: string[] = [];
  jest.spyOn(global, "fetch").mockImplementation(async (url) => {
    // Notes what follows the common path, such as "company/c1/dashboard".
    urls.push(String(url).split("/api/corporate/")[1]!);
    // Answers other than the admin check are empty, so no company is found after "company/u1" and
    // no dashboard is asked for.
    return new Response(JSON.stringify(String(url).includes("check-admin") ? status : {}));
  });
  await loadDashboard(() => {});
  expect(urls).toEqual(asked);
});
