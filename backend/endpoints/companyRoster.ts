import { z } from "zod";
import { FIRST_AID_CATEGORIES, HEALTH_CAMP_TYPES, type NewCorporateEmployee } from "@/domain/corporate";
import { isDay } from "@/domain/date";
import { contactPhone } from "@/domain/phone";
import { TYPED_DAY } from "../care/visitHours";
import type { EndpointFamily } from "../endpoint";
import { brief, notFound, Refusal, sendingKey } from "../http/requests";

const short = z.string().trim().max(200);
const employee = z
  .object({
    name: short,
    phone: short,
    email: short.nullable(),
    employee_id: short.nullable(),
    department: short.nullable(),
    designation: short.nullable(),
  })
  .refine(({ name, phone }) => name || phone, "Please enter a name or a phone number.");

const day = brief.refine(isDay, TYPED_DAY);
const amount = z
  .int("Please enter quantity")
  .min(0, "A quantity cannot be below zero.")
  .max(1e6, "A quantity cannot be above 1,000,000.");
const item = z.object({
  item_name: short.min(1, "Please enter item name"),
  category: z.enum(FIRST_AID_CATEGORIES.map(({ id }) => id)),
  quantity: amount,
  min_quantity: amount,
  unit: short,
  expiry_date: day.nullable(),
  location: short.nullable(),
});

const camp = z.object({
  title: short.min(1, "Please enter camp title"),
  camp_type: z.enum(HEALTH_CAMP_TYPES.map(({ id }) => id)),
  scheduled_date: day,
  venue: short.min(1, "Please enter venue"),
  max_capacity: z.int().min(1, "A camp needs room for at least one person.").max(1e6),
  description: z.string().trim().max(2000).nullable(),
});

/** Of one company: more would take long to read for whoever waits behind it. */
const mostEmployees = 5000;

/**
 * Knows who is on a list already. Their phone tells people apart. Where one of the two has none, it is their number in
 * the company, and where they have neither, all that is said of them.
 */
function createRoll() {
  const phones = new Set<string>();
  /** Each with whether somebody without a phone has it. */
  const numbers = new Map<string, boolean>();
  const others = new Set<string>();
  const read = (employee: NewCorporateEmployee) => ({
    phone: contactPhone(employee.phone),
    number: employee.employee_id?.toLowerCase(),
    all: JSON.stringify(employee),
  });
  return {
    has(employee: NewCorporateEmployee) {
      const { phone, number, all } = read(employee);
      if (phone) return phones.has(phone) || (!!number && !!numbers.get(number));
      return number ? numbers.has(number) : others.has(all);
    },
    add(employee: NewCorporateEmployee) {
      const { phone, number, all } = read(employee);
      if (phone) phones.add(phone);
      if (number) numbers.set(number, !phone || !!numbers.get(number));
      if (!phone && !number) others.add(all);
    },
  };
}

/** Whom a company employs, what lies in its first-aid kit, and its health camps. */
export const companyRoster: EndpointFamily = (answer, { companies, records }) => {
  const { employees, firstAid, camps } = companies;

  /** Adds whom the company does not have yet, and gives how many those are. The same request adds nobody twice. */
  const employ = (admin: string, list: NewCorporateEmployee[], key = "") =>
    records.together(() => {
      const roll = createRoll();
      for (const { data } of employees.of(admin)) roll.add(data);
      const added = list.filter((employee, i) => {
        const rowKey = key && `${key} ${i}`;
        if (rowKey && employees.byKey(rowKey)) return true;
        if (roll.has(employee)) return false;
        roll.add(employee);
        return employees.add(admin, employee, { key: rowKey || undefined });
      }).length;
      if (employees.count(admin) > mostEmployees)
        throw new Refusal(409, `A company's list has room for ${mostEmployees} people.`);
      return added;
    });

  answer("GET /api/corporate/company/:companyId/employees", { plain: true }, async ({ user }) => ({
    employees: companies.employeesOf(user._id),
  }));

  answer("POST /api/corporate/company/:companyId/employees", { body: employee }, async (request) => {
    if (!employ(request.user._id, [request.body], sendingKey(request)))
      throw new Refusal(409, "Somebody with this phone number or employee ID is on your list already.");
  });

  answer(
    "POST /api/corporate/company/:companyId/employees/bulk",
    { body: z.object({ employees: z.array(employee).max(mostEmployees) }), bodyLimit: 5e6 },
    async (request) => {
      const list = request.body.employees;
      const added_count = employ(request.user._id, list, sendingKey(request));
      return { added_count, skipped_count: list.length - added_count };
    },
  );

  answer(
    "DELETE /api/corporate/company/:companyId/employees/:employeeRecordId",
    { plain: true },
    async ({ user, params }) => {
      const row = employees.get(params.employeeRecordId);
      // Somebody else may have removed them meanwhile.
      if (row?.owner === user._id) employees.remove(row.id);
    },
  );

  answer("GET /api/corporate/company/:companyId/first-aid", { plain: true }, async ({ user }) => ({
    items: companies.firstAidOf(user._id),
  }));

  answer(
    "POST /api/corporate/company/:companyId/first-aid",
    { plain: true, body: item },
    async (request) => ({
      item_id: firstAid.once(request.user._id, sendingKey(request), () => request.body).id,
    }),
  );

  answer(
    "PUT /api/corporate/first-aid/:itemId",
    { plain: true, body: z.object({ quantity: amount, previous_quantity: amount.optional() }) },
    async ({ user, params, body }) => {
      const row = firstAid.get(params.itemId);
      if (row?.owner !== user._id) throw notFound("This item");
      const { previous_quantity = row.data.quantity } = body;
      const quantity = Math.max(0, row.data.quantity + body.quantity - previous_quantity);
      firstAid.put(row.id, { ...row.data, quantity });
    },
  );

  answer("GET /api/corporate/company/:companyId/health-camps", { plain: true }, async ({ user }) => ({
    camps: companies.campsOf(user._id),
  }));

  answer(
    "POST /api/corporate/company/:companyId/health-camps",
    { plain: true, body: camp },
    async (request) => ({
      camp_id: camps.once(request.user._id, sendingKey(request), () => request.body).id,
    }),
  );
};
