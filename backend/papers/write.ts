import PDFDocument from "pdfkit";

/** A paper to be made. Its typeface has English, Hindi, ₹ and the signs of units, but no emoji. */
export interface Paper {
  title: string;
  parts: {
    heading?: string;
    lines?: string[];
    /** A table; its first row says what stands in the others. */
    rows?: string[][];
  }[];
}

const font = (weight: "400Regular" | "700Bold") =>
  require.resolve(`@expo-google-fonts/noto-sans/${weight}/NotoSans_${weight}.ttf`);

const printable = (text: string) =>
  text
    .replace(/\p{Extended_Pictographic}\uFE0F?/gu, "")
    .replaceAll("≤", "<=")
    .replaceAll("≥", ">=")
    .trim();

export function write({ title, parts }: Paper): Promise<Buffer> {
  const pdf = new PDFDocument({ size: "A4", margin: 48, info: { Title: title } });
  const pieces: Buffer[] = [];
  const done = new Promise<Buffer>((resolve, reject) => {
    pdf.on("data", (piece: Buffer) => pieces.push(piece));
    pdf.on("end", () => resolve(Buffer.concat(pieces)));
    pdf.on("error", reject);
  });
  pdf.registerFont("plain", font("400Regular")).registerFont("bold", font("700Bold"));
  pdf.font("bold").fontSize(20).text(printable(title));
  for (const { heading, lines = [], rows } of parts) {
    pdf.moveDown(0.8);
    if (heading) pdf.font("bold").fontSize(14).text(printable(heading)).moveDown(0.2);
    pdf.font("plain").fontSize(11);
    for (const line of lines) pdf.text(printable(line));
    if (rows?.length) pdf.table({ data: rows.map((row) => row.map(printable)) });
  }
  pdf.end();
  return done;
}
