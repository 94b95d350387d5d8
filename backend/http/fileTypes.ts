/** What people hand in, as the app's texts call it. */
export type FileKind = "picture" | "PDF" | "spreadsheet" | "recording";

interface FileType {
  /** As browsers and phones name it. */
  type: string;
  kind: FileKind;
  ending: string;
  is: (bytes: Buffer) => boolean;
}

const says = (words: string, at = 0) => {
  const expected = Buffer.from(words, "latin1");
  return (bytes: Buffer) => bytes.subarray(at, at + expected.length).equals(expected);
};
/** Photos of newer phones and sound recordings share a container. Its first brand tells them apart. */
const brand = (names: RegExp) => (bytes: Buffer) =>
  says("ftyp", 4)(bytes) && names.test(bytes.toString("latin1", 8, 12));
const isMp3 = (bytes: Buffer) =>
  says("ID3")(bytes) || (bytes[0] === 0xff && [0xfa, 0xfb, 0xf2, 0xf3, 0xe2, 0xe3].includes(bytes[1]!));
const isText = (bytes: Buffer) =>
  // biome-ignore lint/suspicious/noControlCharactersInRegex: a text has none of them
  bytes.length > 0 && !/[\x00-\x08\x0e-\x1a\x1c-\x1f]/.test(bytes.toString("latin1", 0, 10_000));

/** Every type of file that is kept; the first that fits counts. */
const types: FileType[] = [
  { type: "image/jpeg", kind: "picture", ending: "jpg", is: says("\xff\xd8\xff") },
  { type: "image/png", kind: "picture", ending: "png", is: says("\x89PNG\r\n\x1a\n") },
  {
    type: "image/webp",
    kind: "picture",
    ending: "webp",
    is: (bytes) => says("RIFF")(bytes) && says("WEBP", 8)(bytes),
  },
  { type: "image/gif", kind: "picture", ending: "gif", is: says("GIF8") },
  { type: "image/heic", kind: "picture", ending: "heic", is: brand(/hei[cxms]|hev[cx]|mif1|msf1/) },
  {
    type: "application/pdf",
    kind: "PDF",
    ending: "pdf",
    is: (bytes) => bytes.subarray(0, 1024).includes("%PDF-"),
  },
  {
    type: "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet",
    kind: "spreadsheet",
    ending: "xlsx",
    is: (bytes) => says("PK\x03\x04")(bytes) && bytes.includes("xl/workbook"),
  },
  {
    type: "application/vnd.ms-excel",
    kind: "spreadsheet",
    ending: "xls",
    is: says("\xd0\xcf\x11\xe0\xa1\xb1\x1a\xe1"),
  },
  { type: "audio/mp4", kind: "recording", ending: "m4a", is: brand(/M4A |M4B |mp4[12]|iso[m2-9]|dash|3gp./) },
  { type: "audio/webm", kind: "recording", ending: "webm", is: says("\x1aE\xdf\xa3") },
  { type: "audio/ogg", kind: "recording", ending: "ogg", is: says("OggS") },
  {
    type: "audio/wav",
    kind: "recording",
    ending: "wav",
    is: (bytes) => says("RIFF")(bytes) && says("WAVE", 8)(bytes),
  },
  { type: "audio/mpeg", kind: "recording", ending: "mp3", is: isMp3 },
  { type: "text/csv", kind: "spreadsheet", ending: "csv", is: isText },
];

/** What a file is, by its content: names and types that a sender gives decide nothing. */
export const typeOf = (bytes: Buffer) => types.find(({ is }) => is(bytes));

/** The end of a name for a file of this type. */
export const endingOf = (type: string) => types.find((known) => known.type === type)?.ending ?? "bin";
