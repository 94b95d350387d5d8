import { GAP, layOut } from "./layout";

/** Letters are ten wide; each text stands at its place from the left and the top. */
const page = (...texts: (readonly [left: number, middle: number, text: string])[]) =>
  texts.flatMap(([from, middle, text]) =>
    [...text.matchAll(/\S+/g)].map(({ 0: word, index }) => {
      const left = from + index * 10;
      return { text: word, left, right: left + word.length * 10, middle, height: 16 };
    }),
  );

test("the columns of a table stay below each other, in whatever order they were printed", () => {
  const table = page([0, 0, "Urea"], [0, 20, "Uric Acid"], [200, 1, "92"], [200, 21, "5.1"]);
  const [first = "", second = ""] = layOut(table).split("\n");
  expect(first).toMatch(/^Urea {3,}92$/);
  expect(first.indexOf("92")).toBe(second.indexOf("5.1"));
});

test("a cell that nearly reaches the next column does not swallow it", () => {
  const rows = [0, 40, 80].flatMap((top) => page([0, top, "Cap"], [110, top, "Once a"]));
  const long = page([0, 20, "Capsules"], [95, 20, "day"]).map((word) =>
    word.text === "day" ? { ...word, left: 110 } : { ...word, right: 93 },
  );
  expect(layOut([...rows, ...long]).split("\n")[1]).toMatch(/^Capsules {3,}day/);
});

test("text in two columns is read one after the other", () => {
  const columns = ["what we pay for at home", "what we do not pay for"];
  const words = columns.flatMap((text, at) =>
    page(...[0, 20, 40, 60, 80].map((top) => [at * 400, top, text] as const)),
  );
  expect(layOut(words).split(/\s*\n\s*/)).toEqual(columns.flatMap((line) => Array(5).fill(line)));
});

test("a table of medicines is no text in two columns", () => {
  const rows = ["1) Tab. Telma 40 mg", "2) Tab. Pan 40 mg", "3) Tab. Atorva 20 mg", "4) Cap. Evion 400 mg"];
  const all = [...rows, "5) Tab. Folvite 5 mg"];
  const words = all.flatMap((name, at) => page([0, at * 20, name], [400, at * 20, "1 - 0 - 1 after food"]));
  expect(layOut(words).split("\n")).toEqual(
    all.map((name) =>
      expect.stringMatching(new RegExp(`^${name.replace(")", "\\)")} {3,}1 - 0 - 1 after food\\s*$`)),
    ),
  );
});

test("the results of a laboratory are no second column, though their names are long", () => {
  const names = ["Copper (Colorimetric, Serum, Fasting) Level", "Zinc (Colorimetric, Serum, Fasting) Level"];
  const all = [...names, ...names, ...names];
  const words = all.flatMap((name, at) => page([0, at * 20, name], [500, at * 20, "81 ug/dL 60 - 120"]));
  expect(layOut(words).split("\n")).toEqual(
    all.map((name) => expect.stringMatching(new RegExp(`^${name.slice(0, 4)}.* {3,}81 ug/dL`))),
  );
});

test("what stands in a narrow column at the side is not mixed into the list beside it", () => {
  const side = ["City Clinic", "Pune 411001", "Mon to Fri", "10 to 1", "6 to 9", "Sunday closed"];
  const list = ["1. Telma 40", "1-0-0", "2. Pan 40", "0-0-1", "3. Ecosprin 75"];
  const words = [
    ...page(...side.map((text, at) => [0, at * 20, text] as const)),
    ...page(...list.map((text, at) => [300, at * 26 + 6, text] as const)),
  ];
  expect(layOut(words).split(/\s*\n\s*/)).toEqual([...side, ...list]);
});

test("nor is it mixed into a table beside it, where some of their lines are level", () => {
  const side = ["Findings", "BP 130/80", "Pulse 78", "Weight 71", "Chest clear", "Heart normal", "No fever"];
  const table = ["Telma 40", "Pan 40", "Ecosprin 75", "Rosuvas 10", "Shelcal 500"];
  const words = [
    ...page(...side.map((text, at) => [0, at * 20, text] as const)),
    ...table.flatMap((name, at) => page([300, at * 25, name], [500, at * 25, "1-0-0"])),
  ];
  const rows = table.map((name) => expect.stringMatching(new RegExp(`^\\s*${name} {3,}1-0-0\\s*$`)));
  expect(layOut(words).split("\n")).toEqual([...side.map((text) => expect.stringContaining(text)), ...rows]);
});

test("a gap tells where a row of a table ends, also where its cells have several lines", () => {
  const row = (top: number) =>
    page([0, top, "Tab. Telma H"], [200, top + 10, "1-0-0"], [0, top + 20, "(Telmisartan)"]);
  const lines = layOut([...row(0), ...row(50), ...row(100)]).split("\n");
  expect(lines.map((line) => line.endsWith(GAP))).toEqual([0, 0, 1, 0, 0, 1, 0, 0, 0].map(Boolean));
});

test("a label that stands somewhat lower than the line beside it parts no cell", () => {
  const said = [0, 20, 40, 60, 100].map((top) => [200, top, "Tab. Telma 40"] as const);
  const lines = layOut(page([0, 27, "Medicines"], ...said)).split("\n");
  expect(lines.map((line) => line.endsWith(GAP))).toEqual([0, 0, 0, 1, 0].map(Boolean));
});

test("on a photo, the lines of a text are not quite as far apart, and still go on", () => {
  const text = [0, 19, 40, 59, 80, 112].map((top) => [0, top, "which we pay"] as const);
  const lines = layOut(page(...text), true).split("\n");
  expect(lines.map((line) => line.endsWith(GAP))).toEqual([0, 0, 0, 0, 1, 0].map(Boolean));
});

test("the words of a large heading are one cell, also on a photo", () => {
  const heading = ["Konkan", "Assurance"].map((text, at) => {
    const left = at * 152;
    return { text, left, right: left + text.length * 22, middle: 0, height: 16 };
  });
  const text = page([0, 40, "which we pay for"], [0, 60, "at your home"]);
  expect(layOut([...heading, ...text], true).split(GAP)[0]).toBe("Konkan Assurance");
});

test("letters that head columns stay above them", () => {
  const heads = ["M", "A", "E", "N"].map((text, at) => [200 + at * 40, 0, text] as const);
  const cells = ["1", "0", "0", "1"].map((text, at) => [200 + at * 40, 40, text] as const);
  const [head = "", row = ""] = layOut(page([0, 0, "Drug"], ...heads, [0, 40, "Telma"], ...cells)).split(
    "\n",
  );
  expect(head.indexOf("N")).toBe(row.lastIndexOf("1"));
});

test("letters that are set apart are one word", () => {
  expect(layOut(page([0, 0, "P l a t e l e t   C o u n t"], [400, 0, "90000"]))).toMatch(
    /^Platelet Count {3,}90000/,
  );
});

test("the points of a list below a table stand with their texts, and a dash in a cell does not", () => {
  const table = page([0, 0, "1"], [60, 0, "Tab. Telma 40"], [300, 0, "1-0-0"]);
  const list = page([20, 40, "-"], [80, 40, "Stop Amlong 5"], [20, 60, "-"], [80, 60, "No Combiflam"]);
  const doses = page([0, 100, "-"], [60, 100, "after food"], [300, 100, "1"]);
  const lines = layOut([...table, ...list, ...doses], true).split(/\f?\n/);
  expect(lines.map((line) => line.trim().split(/ {3,}/))).toEqual([
    ["1", "Tab. Telma 40", "1-0-0"],
    ["- Stop Amlong 5"],
    ["- No Combiflam"],
    ["-", "after food", "1"],
  ]);
});

test("a rule of dashes is no text", () => {
  expect(layOut(page([0, 0, "- - - - - - - -"], [0, 20, "Urea"]))).toBe("Urea");
});
