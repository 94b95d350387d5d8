import { readFileSync } from "node:fs";
import PDFDocument from "pdfkit";
import { type Line, type Paper, textOf } from "@/domain/paper";

/** By its bytes: by its path, the library opens it again for each cell of a table. */
const font = (weight: "400Regular" | "700Bold") =>
  readFileSync(require.resolve(`@expo-google-fonts/noto-sans/${weight}/NotoSans_${weight}.ttf`));

const printable = (text: string) =>
  text
    .replace(/\p{Extended_Pictographic}\uFE0F?/gu, "")
    .replaceAll("≤", "<=")
    .replaceAll("≥", ">=")
    .trim();

const inkOfLines = "#C5CCD3";
const margin = 48;

const ink = "#1E293B";

/** The title on a green band, with what stands below it. */
function drawBand(pdf: PDFKit.PDFDocument, title: string, about: readonly string[]) {
  const width = pdf.page.width - 2 * margin;
  const inner = { width: width - 32 };
  const lines = [title, ...about].map(printable).filter(Boolean);
  const look = (line: number) => (line ? pdf.font("plain").fontSize(11) : pdf.font("bold").fontSize(20));
  const height = lines.reduce((sum, text, i) => sum + look(i).heightOfString(text, inner), 32);
  const green = pdf.linearGradient(margin, margin, margin + width, margin + height);
  green.stop(0, "#1B5E20").stop(1, "#43A047");
  pdf.roundedRect(margin, margin, width, height, 8).fill(green);
  pdf.fillColor("white").y = margin + 16;
  for (const [i, text] of lines.entries()) look(i).text(text, margin + 16, pdf.y, inner);
  pdf.fillColor(ink).x = margin;
  pdf.y = margin + height;
}

/** Draws it with all sizes multiplied; gives the file and how many pages it has. */
async function draw({ title, about, parts, foot }: Paper, scale: number) {
  const pdf = new PDFDocument({ size: "A4", margin, info: { Title: title }, bufferPages: true });
  const pieces: Buffer[] = [];
  const done = new Promise<Buffer>((resolve, reject) => {
    pdf.on("data", (piece: Buffer) => pieces.push(piece));
    pdf.on("end", () => resolve(Buffer.concat(pieces)));
    pdf.on("error", reject);
  });
  const plain = () => pdf.font("plain").fontSize(11 * scale);
  const write = (line: Line, listed?: boolean) => {
    const { bold, text, color = ink } = typeof line === "string" ? { text: line } : line;
    if (listed) pdf.text("•  ", { continued: true });
    if (bold)
      pdf
        .font("bold")
        .text(`${printable(bold)} `, { continued: true })
        .font("plain");
    pdf.fillColor(color).text(printable(text)).fillColor(ink);
  };
  pdf.registerFont("plain", font("400Regular")).registerFont("bold", font("700Bold"));
  if (about) drawBand(pdf, title, about);
  else pdf.font("bold").fontSize(20).text(printable(title));
  for (const { heading, lines = [], listed, rows = [] } of parts) {
    plain().moveDown(0.8);
    if (heading) pdf.font("bold").fontSize(14).text(printable(heading)).moveDown(0.2);
    plain();
    for (const line of lines) write(line, listed);
    // The first column says what a row is about.
    const share = (pdf.page.width - 2 * margin) / ((rows[0]?.length ?? 0) + 1);
    if (rows.length)
      pdf.table({
        data: rows.map((row, i) =>
          row.map((cell) => ({
            text: printable(textOf(cell)),
            textColor: typeof cell === "string" ? ink : (cell.color ?? ink),
            font: { src: i && (typeof cell === "string" || !cell.color) ? "plain" : "bold" },
          })),
        ),
        columnStyles: (column) => ({ width: column ? share : 2 * share }),
        defaultStyle: { border: [0, 0, 0.5, 0], borderColor: inkOfLines, padding: "0.3em" },
      });
  }
  if (foot) pdf.moveDown(1.5).fontSize(8).fillColor("#64748B").text(printable(foot), { align: "center" });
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
