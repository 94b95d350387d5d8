import type { NewCorporateEmployee } from "@/domain/corporate";
import { digitsOf } from "@/domain/phone";
import type { SheetRow } from "@/services/spreadsheet";

type Part = keyof NewCorporateEmployee;

/** The columns of the template, and of most lists. */
export const COLUMNS = ["Name", "Phone", "Email", "Employee ID", "Department", "Designation"] as const;

/** What the column of each part may be called, in small letters. */
const HEADERS: Record<Part, readonly string[]> = {
  name: ["name", "full name", "employee name", "fullname"],
  phone: ["phone", "phone number", "mobile", "mobile number", "contact"],
  email: ["email", "email address"],
  employee_id: ["employee id", "emp id", "id", "employee_id"],
  department: ["department", "dept"],
  designation: ["designation", "role", "position", "title"],
};

const MOST_ROWS = 5000;

/** An employee of a spreadsheet before they are sent; what the file does not say is empty. */
export type ListedEmployee = Record<Part, string> & {
  line: number;
  /** Why they cannot be sent. */
  error?: string;
};

export interface EmployeeList {
  employees: ListedEmployee[];
  /** The lines that say of nobody who they are. */
  nameless: number[];
}

const textOf = (cell: unknown) => (cell ? String(cell).trim() : "");

/**
 * The digits of a phone number. Where a program has stored it as a number, it can stand there as "9876543210.0" or
 * "9.876543210E+09", or as "9.88E+09", whose other digits are lost: that stays as it is.
 */
function phoneIn(text: string) {
  const [, first, decimals = "", power] = text.match(/^(\d)(?:\.(\d*))?e\+?(\d+)$/i) ?? [];
  if (!power) return digitsOf(text.replace(/\.0+$/, ""));
  return decimals.length < Number(power) ? text : `${first}${decimals}`.slice(0, Number(power) + 1);
}

/** As much as the backend takes of each. */
const LONGEST = 200;

function faultIn(employee: Record<Part, string>) {
  const { name, phone } = employee;
  if (Object.values(employee).some((text) => text.length > LONGEST))
    return `One of the cells is longer than ${LONGEST} characters`;
  if (/\D/.test(phone)) return "The spreadsheet has cut the phone number short";
  if (phone && phone.length < 10) return "Invalid phone number";
  // Hindi and accents, lost when the file was saved.
  if (/\uFFFD|\?\?/.test(name)) return "The letters of the name are lost: please save the file as .xlsx";
  return undefined;
}

/** So many lines, or runs of them, are told one by one. */
const MOST_RUNS = 50;

/** The numbers of lines in few words, "Lines 3, 5–9". */
export function linesText(lines: readonly number[]) {
  const runs: [first: number, last: number][] = [];
  for (const line of lines) {
    const run = runs.at(-1);
    if (run?.[1] === line - 1) run[1] = line;
    else runs.push([line, line]);
  }
  const told = runs.slice(0, MOST_RUNS).map(([first, last]) => (first === last ? first : `${first}–${last}`));
  return `Line${lines.length === 1 ? "" : "s"} ${told.join(", ")}${runs.length > MOST_RUNS ? " and more" : ""}`;
}

/** A list often begins with the company's name and a date: so many lines may stand above the titles. */
const MOST_ABOVE = 10;

const titleIn = (cell: unknown) => textOf(cell).toLowerCase();
const tellsWho = (cell: unknown) => [...HEADERS.name, ...HEADERS.phone].includes(titleIn(cell));

/** The employees in the rows of a spreadsheet, or a sentence that says why there are none. */
export function employeesIn(lines: SheetRow[]): EmployeeList | string {
  const start = lines.slice(0, MOST_ABOVE + 1).findIndex(({ cells }) => cells.some(tellsWho));
  const [header, ...rows] = lines.slice(Math.max(start, 0));
  if (!header || !rows.length) return "Excel file is empty or has no data rows";
  if (start < 0) return 'Excel file must have at least "Name" or "Phone" column';
  if (rows.length > MOST_ROWS)
    return "This file has more than 5,000 rows. Please split it and upload one part after the other.";
  const titles = Array.from(header.cells, titleIn);
  const columns = (Object.keys(HEADERS) as Part[]).map(
    (part) => [part, titles.findIndex((title) => HEADERS[part].includes(title))] as const,
  );

  const all = rows.map(({ line, cells }): ListedEmployee => {
    const said = Object.fromEntries(columns.map(([part, column]) => [part, textOf(cells[column])]));
    const employee = { ...(said as Record<Part, string>), phone: phoneIn(said.phone!) };
    return { ...employee, line, error: faultIn(employee) };
  });
  const employees = all.filter(({ name, phone }) => name || phone);
  if (!employees.length) return "No valid employee data found in the file";
  return { employees, nameless: all.filter(({ name, phone }) => !name && !phone).map(({ line }) => line) };
}
