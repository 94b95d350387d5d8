import { execFileSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { join } from "node:path";
import sharp from "sharp";
import { unreadOn } from "../knowledge/papers/besides";
import { startTestBackend } from "../testing";
import { makePdf, readPaper } from "./index";
import { PHOTO } from "./layout";
import { photoOf } from "./photoOf";

/** Drawn in a Node of its own: Jest cannot load the library. */
const pdfWith = (options: PDFKit.PDFDocumentOptions, draw: string, input = Buffer.alloc(0)) => {
  const script = `const pdf = new (require("pdfkit"))(${JSON.stringify(options)});
    pdf.pipe(process.stdout); ${draw}; pdf.end();`;
  return execFileSync(process.execPath, ["-e", script], { input });
};

const report = ["Haemoglobin 11.2 g/dL", "Creatinine 0.9 mg/dL"];

test("photos, scanned pages and a PDF of our own are read line by line", async () => {
  const photo = await photoOf(report);
  const read = [PHOTO + report.join("\n")];
  expect(await readPaper(photo, "asha")).toEqual(read);

  const scan = pdfWith({}, 'pdf.image(require("fs").readFileSync(0), 40, 40, { width: 500 })', photo);
  expect(await readPaper(scan, "asha")).toEqual(read);

  const rows = [
    ["Test", "Price"],
    ["Platelets ≥ 2 /µL", "₹1,250"],
  ];
  const made = await makePdf(
    { title: "Bill 🧾", parts: [{ heading: "नमस्ते", lines: ["Paid"], rows }] },
    "asha",
  );
  expect(await readPaper(made, "asha")).toEqual([
    expect.stringMatching(/^Bill\s+नमस्ते\s+Paid\s+Test {3,}Price\s+Platelets >= 2 \/µL {3,}₹1,250$/),
  ]);
});

test("words with hardly any space between them stay apart", async () => {
  const draw = 'pdf.text("What is not covered", { characterSpacing: -1.2 })';
  expect(await readPaper(pdfWith({}, draw), "asha")).toEqual(["What is not covered"]);
});

test("a long PDF is read whole, and an empty page at its end is no trouble", async () => {
  const draw = 'for (let page = 1; page < 20; page++) pdf.text("Page " + page).addPage()';
  const texts = await readPaper(pdfWith({}, draw), "asha");
  expect([texts.length, texts[18], unreadOn(texts)]).toEqual([20, "Page 19", ""]);
});

test("letters that lean are read, and a watermark across the page is not", async () => {
  const draw = `pdf.text("1 tablet in the morning").text("for 4 days, then stop", { oblique: true });
    pdf.rotate(-40).fontSize(50).text("COPY", 0, 300)`;
  expect(await readPaper(pdfWith({}, draw), "asha")).toEqual([
    "1 tablet in the morning\nfor 4 days, then stop",
  ]);
});

test.each([
  ["figure", "1", "", "1"],
  ["dash", "–", "", "-"],
  // As some fonts draw a 1.
  ["stroke", "", '<path d="M1000 96v31m0 59v31m0 59v31m0 59v31" stroke="#000" stroke-width="6"/>', "1"],
])(
  "a lone %s in a wide cell is read, in its own row, also where the page was held askew",
  async (_, figure, drawn, cell) => {
    const table = ["Tab. Telma 40", "Tab. Rosuvas 10", "Tab. Ecosprin 75", "Tab. Pan 40"];
    const strokes = Buffer.from(`<svg width="1200" height="500">${drawn}</svg>`);
    const page = await sharp(await photoOf(table.map((name) => `${name.padEnd(60)}${figure}`)))
      .composite([{ input: strokes }])
      .toBuffer();
    const photo = await sharp(page).rotate(1.5, { background: "#aaa" }).jpeg().toBuffer();
    const [text = ""] = await readPaper(photo, "asha");
    expect(text.split(/\s*\n/).map((line) => line.trim().split(/ {3,}/))).toEqual(
      table.map((name) => [name, cell]),
    );
  },
);

test.each([
  [
    "doses on bent paper",
    [
      ["Medicine", "Night"],
      ["Tab. Telma 40", "0"],
      ["Tab. Rosuvas 10", "1"],
      ["Tab. Ecosprin 75", "0"],
      ["Tab. Pan 40", "1"],
    ],
  ],
  [
    "results, as if filled in by hand",
    [
      ["Sugar (F)", "168"],
      ["Sugar (R)", "242"],
      ["Sugar (P)", "301"],
      ["Protein", "9.2"],
    ],
  ],
])("a column that hangs half a row lower stays in its rows: %s", async (_, table) => {
  const page = await photoOf(table.map(([name = "", night = ""]) => name.padEnd(50) + night));
  const { width = 0, height = 0 } = await sharp(page).metadata();
  const column = { left: 700, width: width - 700, height: height - 45 };
  const right = await sharp(page)
    .extract({ ...column, top: 0 })
    .toBuffer();
  const bent = await sharp(page)
    .composite([{ input: right, left: 700, top: 45 }])
    .jpeg()
    .toBuffer();
  const [text = ""] = await readPaper(bent, "asha");
  expect(text.split(/\s*\n/).map((line) => line.trim().split(/ {3,}/))).toEqual(table);
});

test("the rows of a page whose lines run apart stay whole", async () => {
  const table = [
    "Insurer",
    "Product",
    "Period",
    "Premium",
    "Sum insured",
    "Room",
    "Own share",
    "Nominee",
  ].map((name, at) => [`${name} of the family`, `value ${at + 1}`]);
  const { data, info } = await sharp(
    await photoOf(table.map(([name = "", value]) => name.padEnd(50) + value)),
  )
    .greyscale()
    .raw()
    .toBuffer({ resolveWithObject: true });
  const { width, height } = info;
  const page = Buffer.alloc(width * height, 200);
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      // The left side is nearer.
      const far = 1 + 0.16 * (x / width - 0.5);
      const [from, down] = [(x / width - 0.5) / far + 0.5, (y / height - 0.5) / far + 0.5];
      if (from < 1 && down < 1)
        page[y * width + x] = data[Math.floor(down * height) * width + Math.floor(from * width)]!;
    }
  const photo = await sharp(page, { raw: { width, height, channels: 1 } })
    .jpeg()
    .toBuffer();
  const [text = ""] = await readPaper(photo, "asha");
  expect(text.split(/\s*\n/).map((line) => line.trim().split(/ {3,}/))).toEqual(table);
});

test("a day in May, a sum and a vitamin are no halves", async () => {
  const lines = ["Valid till 06-May-2027", "Sum insured ₹5,00,000", "Vitamin A, one a day"];
  expect(await readPaper(await photoOf(lines), "asha")).toEqual([PHOTO + lines.join("\n")]);
});

test("on bent paper, a short list beside another leans, and is read", async () => {
  const list = ["Telma 40 mg every morning", "Thyronorm 50 mcg at 6 am", "Shelcal 500 after lunch"];
  const page = await photoOf(list);
  const { height = 0 } = await sharp(page).metadata();
  const bent = await sharp(page)
    .extract({ left: 0, top: 0, width: 800, height })
    .affine([1, 0, -0.09, 1], { background: "#fbf8f0" })
    .toBuffer();
  const both = await sharp(page)
    .extend({ right: 800, bottom: 80, background: "#fbf8f0" })
    .composite([{ input: bent, left: 1000, top: 0 }])
    .jpeg()
    .toBuffer();
  const [text = ""] = await readPaper(both, "asha");
  for (const line of list) expect(text.split(line)).toHaveLength(3);
});

test("Hindi is read on photos too", async () => {
  const lines = ["Asha Clinic", "Tab. Telma 40 - सुबह खाने के बाद", "Tab. Pan 40 - रात को, 30 दिन"];
  const [text = ""] = await readPaper(await photoOf(lines), "asha");
  expect(text).toMatch(/Telma 40 \W+सुबह खाने के बाद\s+Tab. Pan 40 \W+रात को, 30 दिन/);
});

test("India's scripts are read in PDFs as they are spoken, whatever program has written them", async () => {
  // Printed by a browser, which writes "सु", "खा" and "र्ष" twice, and no text for the spaces.
  const [text = ""] = await readPaper(readFileSync(join(__dirname, "india.pdf")), "asha");
  expect(text.replace(/ {3,}/g, " | ")).toBe("सुबह 1, रात 1 | बुखार | 62 वर्ष\nসকালে ১, রাতে ১ | খাওয়ার পর");
  const lines = ["सुबह 1, रात 1, बाबा 62 वर्ष, 5 दिन"];
  const made = await makePdf({ title: "Asha Clinic", parts: [{ lines }] }, "asha");
  expect(await readPaper(made, "asha")).toEqual([`Asha Clinic\n${lines[0]}`]);
});

test("half a tablet is read as such", async () => {
  const [text = ""] = await readPaper(
    await photoOf(["City Heart Clinic", "Tab. Metolar 50 ½-0-½ after food", "Tab. Warf 5 take 1½ tab"]),
    "asha",
  );
  expect(text.match(/\S*½\S*/g)).toEqual(["½-0-½", "1½"]);
});

test("the large letters of a narrow slip are read", async () => {
  const slip = await sharp(await photoOf(report))
    .extract({ left: 40, top: 40, width: 560, height: 240 })
    .rotate(-3, { background: "#aaa" })
    .jpeg()
    .toBuffer();
  expect(await readPaper(slip, "asha")).toEqual([expect.stringMatching(report.join("\\s+"))]);
});

test("narrow letters are read as whole as others", async () => {
  const line = "Fever, chills, pus, belly pain, vomiting, fits: come";
  const lettersOf = (text = "") => text.replace(/\W/g, "");
  const page = await sharp(await photoOf([line, line]))
    .resize(560, 320, { fit: "fill" })
    .jpeg()
    .toBuffer();
  const [text] = await readPaper(page, "asha");
  expect(lettersOf(text)).toBe(lettersOf(line + line));
});

test("dashed rules between the lines do not make a page unreadable", async () => {
  const rules = [70, 160, 250, 262].map((y) => `M60 ${y}h1080`).join("");
  const dashes = `<path d="${rules}" stroke="#222" stroke-width="3" stroke-dasharray="11 8"/>`;
  const page = await sharp(await photoOf(report))
    .composite([{ input: Buffer.from(`<svg width="1200" height="320">${dashes}</svg>`) }])
    .jpeg()
    .toBuffer();
  expect(await readPaper(page, "asha")).toEqual([expect.stringMatching(report.join("\\s+"))]);
});

test.each([
  ["a locked PDF", "password", () => pdfWith({ userPassword: "1947" }, 'pdf.text("Secret")')],
  ["a broken PDF", "unreadable", () => Buffer.from("%PDF-1.7 and no more")],
  ["an empty page", "unreadable", () => pdfWith({}, "")],
  ["a letter", "noPaper", () => Buffer.from("Dear doctor")],
  ["nothing", "noPaper", () => Buffer.alloc(0)],
])("%s is told as %p", async (_, trouble, make) => {
  await expect(readPaper(make(), "asha")).rejects.toMatchObject({
    trouble,
    statusCode: 422,
  });
});

test("an SOS does not wait for somebody's picture", async () => {
  const backend = await startTestBackend();
  const patient = await backend.signIn("9876543210");
  // What holds no words is looked at longest.
  const noise = { type: "gaussian", mean: 128, sigma: 40 } as const;
  const lawn = sharp({ create: { width: 1500, height: 400, channels: 3, background: "#686", noise } });
  let isRead = false;
  const reading = readPaper(await lawn.jpeg().toBuffer(), "asha").finally(() => {
    isRead = true;
  });
  const body = {
    type: "emergency_ambulance",
    location: { latitude: 28.6, longitude: 77.2 },
    reason: "Accident",
  };
  const { status } = await patient.post("/api/customer/emergency/create", body);
  expect([status, isRead]).toEqual([200, false]);
  await expect(reading).rejects.toMatchObject({ trouble: "unreadable" });
});

test("whoever sends many papers keeps nobody else waiting for all of them", async () => {
  const letter = Buffer.from("Dear doctor");
  const read: string[] = [];
  const send = (person: string) => readPaper(letter, person).catch(() => read.push(person));
  await Promise.all(["ravi", "ravi", "ravi", "asha"].map(send));
  expect(read).toEqual(["ravi", "asha", "ravi", "ravi"]);
});
