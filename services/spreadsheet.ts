import { read, utils } from "@e965/xlsx";

/** A file of 1 MB can unpack to hundreds: what is in it is added up before it is opened. */
function unpackedSize(bytes: Uint8Array) {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let total = 0;
  // Each file in the archive has an entry in its list, which begins with these four bytes.
  for (let at = 0; at + 46 <= bytes.length; at++)
    if (bytes[at] === 0x50 && view.getUint32(at) === 0x504b0102) total += view.getUint32(at + 24, true);
  return total;
}

/** The rows of the first sheet of an .xlsx, .xls or .csv file, as far as row 5000. Fails for any other file. */
export function rowsOf(bytes: Uint8Array): unknown[][] {
  const start = bytes.length > 1 ? (bytes[0]! << 8) | bytes[1]! : 0;
  const isSheet = start === 0x504b || start === 0xd0cf;
  if (bytes.length > 5e6 || unpackedSize(bytes) > 50e6 || (!isSheet && bytes.includes(0)))
    throw new Error("This is no spreadsheet that can be read.");
  // Without the last two, "0123456789" loses its first digit, and Hindi names their letters.
  const book = read(bytes, { type: "array", dense: true, sheetRows: 5001, raw: true, codepage: 65001 });
  return utils.sheet_to_json(book.Sheets[book.SheetNames[0]!]!, { header: 1, blankrows: false });
}
