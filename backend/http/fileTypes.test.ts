import { typeOf } from "./fileTypes";

test.each([
  ["\x89PNG\r\n\x1a\n", "image/png"],
  ["\xff\xd8\xff\xe0", "image/jpeg"],
  ["RIFF\x01\x02\x03\x04WEBPVP8 ", "image/webp"],
  ["\0\0\0\x18ftypheic", "image/heic"],
  ["\0\0\0\x18ftypavif", undefined],
  ["\n%PDF-1.4", "application/pdf"],
  ["PK\x03\x04 xl/workbook.xml", "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet"],
  ["PK\x03\x04 word/document.xml", undefined],
  ["Name,Phone\r\nराम,9876543210", "text/csv"],
  ["\x1aE\xdf\xa3\x9fB\x86", "audio/webm"],
  ["OggS\0\x02", "audio/ogg"],
  ["\0\0\0\x1cftypM4A \0", "audio/mp4"],
  ["\0\0\0\x1cftypisom\0", "audio/mp4"],
  ["ID3\x04\0", "audio/mpeg"],
  ["\xff\xfb\x90\x44", "audio/mpeg"],
  ["RIFF\x01\x02\x03\x04WAVEfmt ", "audio/wav"],
  ["MZ\x90\0\x03\0", undefined],
  ["", undefined],
])("a file that begins with %j is %s", (begins, type) => {
  expect(typeOf(Buffer.from(begins, /[\u0100-\uffff]/.test(begins) ? "utf8" : "latin1"))?.type).toBe(type);
});
