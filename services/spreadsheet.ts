import { read, utils, write } from "@e965/xlsx";

/** A file of 1 MB can unpack to hundreds: what is in it is added up before it is opened. */
function unpackedSize(bytes: Uint8Array) {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let total = 0;
  // Each file in the archive has an entry in its list, which begins with these four bytes.
  for (let at = 0; at + 46 <= bytes.length; at++)
    if (bytes[at] === 0x50 && view.getUint32(at) === 0x504b0102) total += view.getUint32(at + 24, true);
  return total;
}

export interface SheetRow {
  /** The number beside the row when the file is open in a spreadsheet program. */
  line: number;
  cells: unknown[];
}

/** What the first sheet of an .xlsx, .xls or .csv file holds among its first 20,000 rows. Fails for any other file. */
export function rowsOf(bytes: Uint8Array): SheetRow[] {
  const start = bytes.length > 1 ? (bytes[0]! << 8) | bytes[1]! : 0;
  const isSheet = start === 0x504b || start === 0xd0cf;
  if (bytes.length > 5e6 || unpackedSize(bytes) > 50e6 || (!isSheet && bytes.includes(0)))
    throw new Error("This is no spreadsheet that can be read.");
  // Without `raw`, the text "0123456789" would lose its first digit.
  const options = { dense: true, sheetRows: 20_000, raw: true };
  const book = isSheet
    ? read(bytes, { ...options, type: "array" })
    : read(new TextDecoder().decode(bytes), { ...options, type: "string" });
  const sheet = book.Sheets[book.SheetNames[0]!]!;
  const first = utils.decode_range(sheet["!ref"] ?? "A1").s.r + 1;
  return utils
    .sheet_to_json<unknown[]>(sheet, { header: 1, blankrows: true })
    .map((cells, i) => ({ line: first + i, cells }))
    .filter(({ cells }) => cells.some((cell) => String(cell ?? "").trim()));
}

/** An .xlsx file with these columns to fill in, as base64. */
export function templateWith(columns: readonly string[]): string {
  const sheet = utils.aoa_to_sheet([[...columns]]);
  sheet["!cols"] = columns.map(() => ({ wch: 24 }));
  const book = utils.book_new(sheet);
  return write(book, { type: "base64", bookType: "xlsx", compression: true });
}
