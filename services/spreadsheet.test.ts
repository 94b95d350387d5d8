import { utils, write } from "@e965/xlsx";
import { rowsOf } from "./spreadsheet";

test.each(["xlsx", "xls", "csv"] as const)(
  "names and phone numbers come out of %s as they were typed, with the lines on which they stand",
  (bookType) => {
    const sheet = utils.aoa_to_sheet([["Name", "Phone"], [], ["आशा राव", "0123456789"]]);
    const bytes = new Uint8Array(write(utils.book_new(sheet), { type: "array", bookType }));
    expect(rowsOf(bytes)).toEqual([
      { line: 1, cells: ["Name", "Phone"] },
      { line: 3, cells: ["आशा राव", "0123456789"] },
    ]);
  },
);

test("a picture and a file that would unpack to more than memory holds are refused", () => {
  expect(() => rowsOf(new Uint8Array([0xff, 0xd8, 0xff, 0, 1, 2]))).toThrow("no spreadsheet");
  const bomb = new Uint8Array(200);
  bomb.set([0x50, 0x4b, 0x03, 0x04]);
  bomb.set([0x50, 0x4b, 0x01, 0x02], 60);
  new DataView(bomb.buffer).setUint32(84, 900e6, true);
  expect(() => rowsOf(bomb)).toThrow("no spreadsheet");
});
