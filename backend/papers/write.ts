import PDFDocument from "pdfkit";

/** A paper to be made. Letters are English, Hindi and ₹; there are no emoji in its typeface. */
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
  require.resolve(`@expo-google-fonts/noto-sans-devanagari/${weight}/NotoSansDevanagari_${weight}.ttf`);

const withoutEmoji = (text: string) => text.replace(/\p{Extended_Pictographic}\uFE0F?/gu, "").trim();

export function write({ title, parts }: Paper): Promise<Buffer> {
  const pdf = new PDFDocument({ size: "A4", margin: 48, info: { Title: title } });
  const pieces: Buffer[] = [];
  const done = new Promise<Buffer>((resolve, reject) => {
    pdf.on("data", (piece: Buffer) => pieces.push(piece));
    pdf.on("end", () => resolve(Buffer.concat(pieces)));
    pdf.on("error", reject);
  });
  pdf.registerFont("plain", font("400Regular")).registerFont("bold", font("700Bold"));
  pdf.font("bold").fontSize(20).text(withoutEmoji(title));
  for (const { heading, lines = [], rows } of parts) {
    pdf.moveDown(0.8);
    if (heading) pdf.font("bold").fontSize(14).text(withoutEmoji(heading)).moveDown(0.2);
    pdf.font("plain").fontSize(11);
    for (const line of lines) pdf.text(withoutEmoji(line));
    if (rows?.length) pdf.table({ data: rows.map((row) => row.map(withoutEmoji)) });
  }
  pdf.end();
  return done;
}
