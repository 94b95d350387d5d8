/*
 * Lists the company's employees with a search, two figures and two ways to add more: one by one in
 * a form, or many from a spreadsheet. The list comes from `useOfCompany`, and both the cards and
 * the import are given its `refresh` to call after a change. Searching narrows what is drawn and
 * asks the backend for nothing.
 */
import { useState } from "react";
import type { CorporateEmployee } from "@/domain/corporate";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { LongList } from "@/widgets/kit/LongList";
import { SearchField } from "@/widgets/kit/SearchField";
import { Empty } from "@/widgets/kit/States";
import { CompanyList } from "./CompanyList";
import { useOfCompany } from "./company";
import { EmployeeCard } from "./EmployeeCard";
import { EmployeeSheet } from "./EmployeeSheet";
import { ImportSheet } from "./ImportSheet";
import { useImport } from "./useImport";

/**
 * One matching part is enough. The phone is compared as typed, the others in small letters and
 * only where they are set: "ENG" finds the department "Engineering", "98765" the phone
 * "9876543210".
 */
const matching = (employees: CorporateEmployee[], search: string) => {
  const wanted = search.toLowerCase();
  return employees.filter(
    ({ name, employee_id, department, phone }) =>
      phone.includes(search) ||
      [name, employee_id, department].some((text) => text?.toLowerCase().includes(wanted)),
  );
};

/**
 * Employees without a department are dropped before the set is built, so "HR", "HR" and `null`
 * count as 1. Spelling matters: "HR" and "hr" count as 2.
 */
const departmentsOf = (employees: CorporateEmployee[]) =>
  new Set(employees.map(({ department }) => department).filter(Boolean)).size;

/** Everybody whom the company employs. */
export function EmployeesScreen() {
  const employees = useOfCompany("GET /api/corporate/company/:companyId/employees", "employees");
  const [search, setSearch] = useState("");
  // Shared by the Bulk button, which starts the picking, and `ImportSheet`, which shows what came
  // of it.
  const bulk = useImport(employees.refresh);

  return (
    <>
      <CompanyList
        title="Employees"
        list={employees}
        loading="Loading employees..."
        failed="Your employees could not be loaded."
        add="+ Add"
        right={
          <Button
            small
            kind="outline"
            title="📊 Bulk"
            busy={bulk.isReading}
            onPress={bulk.handlePickExcelFile}
          />
        }
        empty={{ icon: "👥", title: "No employees added yet", add: "Add First Employee" }}
        sheet={EmployeeSheet}
      >
        {(all, nothing) => {
          // An empty search matches everybody, so without one `found` is empty only if `all` is.
          // That is why `nothing` is drawn in that case, and "No employees found" after a search.
          // The figures count `all` and stay put while somebody types.
          const found = matching(all, search);
          return (
            <>
              <SearchField
                label="Search employees"
                placeholder="Search by name, phone, ID, or department..."
                value={search}
                onChange={setSearch}
              />
              <Card>
                <Figures
                  figures={[
                    { label: "Total", value: all.length },
                    { label: "Departments", value: departmentsOf(all) },
                  ]}
                />
              </Card>
              {found.length ? (
                <LongList items={found} keyOf={({ id }) => id}>
                  {(employee) => <EmployeeCard employee={employee} onRemoved={employees.refresh} />}
                </LongList>
              ) : search ? (
                <Empty icon="🔍" title="No employees found" />
              ) : (
                nothing
              )}
            </>
          );
        }}
      </CompanyList>
      <ImportSheet bulk={bulk} />
    </>
  );
}
