/*
 * Checks how rows of cells become employees, which faults they are given, when a whole file is
 * refused and how line numbers are put into words.
 */
import { employeesIn, linesText } from "./employeeList";

const sheet = (...rows: unknown[][]) => rows.map((cells, i) => ({ line: i + 1, cells }));

test("columns are known by their titles, the leftmost of two counts, and lines without anybody are named", () => {
  const rows = sheet(
    ["ID", " Mobile ", "Full Name", "Employee ID", "Title", "Designation", "Phone No"],
    ["7", "+91 98765 43210", "Asha", "E7", "Lead", "Engineer", "1"],
    ["8", null, null, "E8", "Lead"],
    ["9", "N/A", "Ravi"],
  );
  expect(employeesIn(rows)).toEqual({
    employees: [
      {
        line: 2,
        name: "Asha",
        phone: "919876543210",
        email: "",
        employee_id: "7",
        department: "",
        designation: "Lead",
        error: undefined,
      },
      expect.objectContaining({ line: 4, name: "Ravi", phone: "", error: undefined }),
    ],
    nameless: [3],
  });
});

test("a list is read from its titles on, whatever stands above them", () => {
  const rows = sheet(["Amaltara Textiles"], ["As of", "1 May"], ["Name", "Phone"], ["Asha", "9876543210"]);
  expect(employeesIn(rows)).toMatchObject({ employees: [{ line: 4, name: "Asha" }], nameless: [] });
});

// "9.876543210E+09" has nine decimals for a power of 9, so all ten digits are there; "9.19877E+11"
// has five for 11, so it stays as text and is a fault. A 0 counts as an empty cell.
test.each([
  [9876543210, "9876543210", undefined],
  ["9876543210.0", "9876543210", undefined],
  ["9.876543210E+09", "9876543210", undefined],
  ["9.19877E+11", "9.19877E+11", "The spreadsheet has cut the phone number short"],
  ["98765 4321", "987654321", "Invalid phone number"],
  [0, "", undefined],
])("the phone cell %j is %s", (cell, phone, error) => {
  expect(employeesIn(sheet(["Name", "Phone"], ["Asha", cell]))).toMatchObject({
    employees: [{ phone, error }],
  });
});

// 201 letters are one more than is taken.
test.each([
  ["??? ???", "letters"],
  ["A".repeat(201), "longer than 200"],
])("the name %s is not sent", (name, reason) => {
  expect(employeesIn(sheet(["Name"], [name]))).toMatchObject({
    employees: [{ error: expect.stringContaining(reason) }],
  });
});

// `%#` puts the number of the case into the title, which spares printing 5,001 rows.
test.each([
  [[["Name", "Phone"]], "no data rows"],
  [
    [
      ["Email", "Dept"],
      ["a@b.in", "HR"],
    ],
    '"Name" or "Phone"',
  ],
  [
    [
      ["Name", "Email"],
      [null, "a@b.in"],
    ],
    "No valid employee data",
  ],
  [[["Name"], ...Array(5001).fill(["Asha"])], "more than 5,000 rows"],
])("a list without employees, or with too many, is refused: %#", (rows, reason) => {
  expect(employeesIn(sheet(...rows))).toContain(reason);
});

// 5 does not follow 3, so 3 stands alone, while 5 to 7 and 9 to 10 become runs.
test.each([
  [[3], "Line 3"],
  [[3, 5, 6, 7, 9, 10], "Lines 3, 5–7, 9–10"],
])("lines %j are told as %s", (lines, text) => {
  expect(linesText(lines)).toBe(text);
});
