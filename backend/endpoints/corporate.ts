import { z } from "zod";
import { type CorporateCompany, isLow, WORKPLACE_EMERGENCIES } from "@/domain/corporate";
import { contactPhone } from "@/domain/phone";
import { mostADay } from "../care/cases";
import { day, dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { ownPhone, phone, Refusal, sendingKey, textUpTo } from "../http/requests";
import type { StoredEmergency } from "../people/companies";
import { plainWords } from "../people/outbox";
import type { User } from "../people/people";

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

const emergency = z.object({
  emergency_type: z.enum(WORKPLACE_EMERGENCIES.map(({ id }) => id)),
  severity: z.enum(["low", "medium", "high"]).catch("high"),
  location: textUpTo(500).refine((place) => place, "Please enter the location"),
  description: textUpTo(2000),
  affected_count: z
    .number()
    .catch(1)
    .transform((count) => Math.max(1, Math.floor(count))),
});

/** Emergencies of one day that a company's staff get a message about. */
const mostToStaff = 5;

/** Companies and their administrators. */
export const corporate: EndpointFamily = (answer, { people, companies, records, outbox, clock }) => {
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
      low_stock_items: companies.firstAidOf(user._id).filter(isLow),
    };
  });

  /** Today's messages to the staff of each administrator's number: who deletes the account and comes back has no more. */
  const today = { date: "", told: new Map<string, number>() };
  const mayTellStaff = ({ phone }: User) => {
    const date = dayInIndia(clock.now());
    if (date !== today.date) Object.assign(today, { date, told: new Map() });
    const times = today.told.get(phone) ?? 0;
    today.told.set(phone, times + 1);
    return times < mostToStaff;
  };

  /**
   * Tells the emergency number all. Anybody can call themselves a company and strangers their staff: these hear where
   * it is, and nothing else that was typed.
   */
  const spread = (user: User, id: string, report: StoredEmergency) => {
    const { admin_name, company_name } = people.companyOf(user._id);
    const { label, advice } = WORKPLACE_EMERGENCIES.find((kind) => kind.id === report.emergency_type)!;
    const what = `${label}, severity ${report.severity.toUpperCase()}\n📍 Location:`;
    const city = people.companyPlace(user._id);
    const details = [
      ...(city ? [`🏙️ ${city}`] : []),
      `👥 People affected: ${report.affected_count}`,
      ...(report.description ? [`📝 ${report.description}`] : []),
      `Reported by ${admin_name}, ${user.phone}`,
      `Emergency ID: ${id}`,
    ];
    const toRescue = [`🆘 EMERGENCY AT ${company_name}!\n`, `${what} ${report.location}`, ...details];
    outbox.send("112", toRescue.join("\n"), user._id);
    if (!report.staff_told) return;
    const phones = new Set(companies.employeesOf(user._id).map(({ phone }) => contactPhone(phone)));
    const reachable = [...phones].filter((phone) => phone.length === 10);
    const toStaff = `🆘 EMERGENCY AT YOUR WORKPLACE!\n\n${what} ${plainWords(report.location)}\n\n${advice}`;
    if (reachable.length) outbox.send(reachable.join(", "), toStaff, user._id);
  };

  const reporting = { plain: true, urgent: true, body: emergency } as const;
  answer("POST /api/corporate/company/:companyId/emergency", reporting, async (request) => {
    const { user, body } = request;
    const key = sendingKey(request);
    return records.together(() => {
      const known = key && companies.emergencies.byKey(key);
      if (known) return { emergency_id: known.id, staff_told: known.data.staff_told };
      const today = companies.emergencies.of(user._id, { since: clock.now() - day, limit: mostADay });
      if (today.length === mostADay) throw new Refusal(429, "Please call 112.");
      const report = { ...body, staff_told: mayTellStaff(user) };
      const { id } = companies.emergencies.add(user._id, report, { key });
      spread(user, id, report);
      return { emergency_id: id, staff_told: report.staff_told };
    });
  });
};
