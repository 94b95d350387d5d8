/*
 * Lets a person pick a spreadsheet, parses it on the device and sends its usable rows to the
 * company in one request. One state value holds either the parsed employees or the sentence that
 * says why there are none, so a view has to tell the two apart. Picking fills that value and opens
 * the list, drop takes single rows out, and a finished upload clears everything before it calls
 * onAdded.
 */
import { useState } from "react";
import { showAlert } from "@/platform/alert";
import { type PickedFile, pickSpreadsheet } from "@/platform/deviceFiles";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { ownCompanyId } from "./company";
import { type EmployeeList, employeesIn } from "./employeeList";

const MOST_MEGABYTES = 5;

async function listIn(file: PickedFile): Promise<EmployeeList | string> {
  // Checked before the bytes are read, so a huge file never fills the memory. A megabyte is a
  // million bytes here: 5,000,000 still passes, 5,000,001 does not.
  if (file.size > MOST_MEGABYTES * 1e6)
    return `This file is too large. Please choose one below ${MOST_MEGABYTES} MB.`;
  const bytes = await file.bytes();
  // The parser is loaded only once a file needs it. A failure here or in reading the bytes
  // rejects, while one inside the try becomes text for the list.
  const { rowsOf } = await import("@/services/spreadsheet");
  try {
    return employeesIn(rowsOf(bytes));
  } catch (error) {
    console.error("Parse error:", error);
    return /password/i.test(String(error))
      ? "This file is protected by a password. Please save a copy without one, and choose that."
      : "Failed to parse Excel file. Please check the format.";
  }
}

/** Brings the employees of a spreadsheet into the company, after the person has looked them over. */
export function useImport(onAdded: () => void) {
  const [isOpen, setOpen] = useState(false);
  /** The employees of the chosen file, or why it has none. */
  const [list, setList] = useState<EmployeeList | string>();
  const reading = useWork();
  const sending = useWork();

  const handlePickExcelFile = async () => {
    setList(undefined);
    try {
      const file = await pickSpreadsheet();
      // Nothing was picked: the former list is already cleared, and isOpen stays as it was.
      if (!file) return;
      await reading.run(async () => setList(await listIn(file)));
      setOpen(true);
    } catch (error) {
      console.error("File picker error:", error);
      showAlert("Error", "Failed to pick file. Please try again.");
    }
  };

  const close = () => {
    setOpen(false);
    setList(undefined);
  };

  const handleBulkUpload = ({ employees: listed }: EmployeeList) =>
    sending.send(async () => {
      // Rows with an error stay behind, and blank optional fields go out as null.
      const employees = listed
        .filter(({ error }) => !error)
        .map(({ name, phone, email, employee_id, department, designation }) => ({
          name,
          phone,
          email: email || null,
          employee_id: employee_id || null,
          department: department || null,
          designation: designation || null,
        }));
      const { added_count, skipped_count } = await ask(
        "POST /api/corporate/company/:companyId/employees/bulk",
        { companyId: await ownCompanyId(), key: sending.keyFor(employees), body: { employees } },
      );
      if (!sending.isShown()) return;
      const skipped = skipped_count ? `\n${skipped_count} duplicates skipped.` : "";
      // A count of 0 is shown as 0; only a missing one falls back to the number sent.
      showAlert("Success", `${added_count ?? employees.length} employees added successfully!${skipped}`);
      close();
      onAdded();
    }, "Failed to upload employees");

  return {
    isOpen,
    list,
    isReading: reading.busy,
    isSending: sending.busy,
    handlePickExcelFile,
    handleBulkUpload,
    /** Leaves one employee of the file out. */
    drop: (line: number) =>
      setList((now) =>
        now && typeof now === "object"
          ? { ...now, employees: now.employees.filter((employee) => employee.line !== line) }
          : now,
      ),
    close,
  };
}

export type Import = ReturnType<typeof useImport>;
