import PDFDocument from "pdfkit";

/** A paper to be made. Its typeface has English, Hindi, ₹ and the signs of units, but no emoji. */
export interface Paper {
  title: string;
  /** Written smaller where it takes that to fit. */
  onePage?: boolean;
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

const inkOfLines = "#C5CCD3";

/** Draws it with all sizes multiplied; gives the file and how many pages it has. */
async function draw({ title, parts }: Paper, scale: number) {
  const pdf = new PDFDocument({ size: "A4", margin: 48, info: { Title: title }, bufferPages: true });
  const pieces: Buffer[] = [];
  const done = new Promise<Buffer>((resolve, reject) => {
    pdf.on("data", (piece: Buffer) => pieces.push(piece));
    pdf.on("end", () => resolve(Buffer.concat(pieces)));
    pdf.on("error", reject);
  });
  const plain = () => pdf.font("plain").fontSize(11 * scale);
  pdf.registerFont("plain", font("400Regular")).registerFont("bold", font("700Bold"));
  pdf.font("bold").fontSize(20).text(printable(title));
  for (const { heading, lines = [], rows = [] } of parts) {
    plain().moveDown(0.8);
    if (heading) pdf.font("bold").fontSize(14).text(printable(heading)).moveDown(0.2);
    plain();
    for (const line of lines) pdf.text(printable(line));
    // The first column says what a row is about.
    const share = (pdf.page.width - 96) / ((rows[0]?.length ?? 0) + 1);
    if (rows.length)
      pdf.table({
        data: rows.map((row, i) =>
          row.map((text) => ({ text: printable(text), font: { src: i ? "plain" : "bold" } })),
        ),
        columnStyles: (column) => ({ width: column ? share : 2 * share }),
        defaultStyle: { border: [0, 0, 0.5, 0], borderColor: inkOfLines, padding: "0.3em" },
      });
  }
  const { count } = pdf.bufferedPageRange();
  pdf.end();
  return { count, file: await done };
}

export async function write(paper: Paper): Promise<Buffer> {
  for (const scale of paper.onePage ? [1, 0.8, 0.6] : []) {
    const { count, file } = await draw(paper, scale);
    if (count === 1) return file;
  }
  return (await draw(paper, 1)).file;
}
