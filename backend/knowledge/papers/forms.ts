import { GAP } from "../../papers/layout";
import { type Cell, cellsOf } from "../labReports/table";
import { begins, namesMedicine } from "../medicines/entries";
import { findMedicines } from "../medicines/find";
import { withoutOffers } from "./offers";
import { withPersonApart } from "./personColumn";
import { headingIn } from "./sections";
import { withoutHeadedColumn, withoutSideColumn, withSmallHeads } from "./sideColumn";
import { withWholeRows } from "./wholeRows";

const ofPapers =
  /diagnos|illness|disease|problem|condition|medicines|medicat|drug|treat|presc|advi[cs]e|histor|course|investigat|complain|finding|procedure|operation|follow|diet/i;

interface Row {
  lines: readonly string[];
  label?: string;
  said: readonly string[];
  /** Where the column of what is said begins. */
  from: number;
}

/** A row of a form: its label can take several lines, or stand in the middle of what it names. */
function rowOf(lines: readonly string[]): Row {
  const cells = lines.map((line) => cellsOf(line.replace(GAP, "")));
  const from = Math.max(...cells.map((line) => line.at(-1)?.from ?? 0));
  const [first, ...more] = cells.flatMap((line) => line.filter((cell) => cell.from < from - 2));
  const said = cells.flatMap((line) => line.filter((cell) => cell.from >= from - 2));
  const label = [first, ...more].map((cell) => cell?.text).join(" ");
  const isForm =
    cells.every((line) => line.length < 3) &&
    more.every((cell) => /^[a-z]/.test(cell.text)) &&
    /^[^\d:]{3,40}$/.test(label) &&
    !begins(label) &&
    !findMedicines(label).length;
  return { lines, from, label: first && isForm ? label : undefined, said: said.map((cell) => cell.text) };
}

/** What heads the parts of a paper in Hindi, by a word in it. */
const HINDI: readonly (readonly [words: RegExp, label: string])[] = [
  // It holds the word for an illness.
  [/^(?:रोगी|मरीज़?|रुग्ण)(?: ?का नाम|ाचे नाव)? *$/, "Patient name"],
  [/^(?:नाम|नाव) *$/, "Name"],
  // "तुरंत अस्पताल" tells where to go.
  [/^(?!.*(?:तुर|तत्काल|लगेच|सीधे|नज़?दीकी|जाएँ|जायें|ले जा)).*(?:अस्पताल|वार्ड)/, "Given in hospital"],
  // "बंद दवाएँ", "ये दवाएँ बंद करें"; "ये दवाएँ न लें" stays as it is.
  [
    /(?:बंद|बन्द) (?:की गई |की हुई )?(?:दवा|गोलि)|(?:दवा|गोलि).*(?:बंद|बन्द)(?: (?:करें|कर दें|की गई|की गईं|रखें|हैं))? *$/,
    "Stopped medicines",
  ],
  [/^(?!.*(?:खाली पेट|बिना)).*(?:दवा|गोली|गोलि).* (?:न|ना|मत|नहीं) (?:ले|दें)/, ""],
  [/घर/, "Medicines for home"],
  [/रोग(?!ी)|बीमारी|निदान/, "Diagnosis"],
  [/दवा|इलाज/, "Treatment"],
];

/** In capitals, a camera loses the blanks between words: "DISCHARGEADVICE". Longer words come first. */
const HEADS =
  "investigations?|instructions?|prescription|medications?|medicines?|treatment|discharge|diagnos[ie]s|procedure|condition|hospital|summary|advised|advice|course|follow|final|given|drugs|tests?|home|ward|stay|done|take|icu|ccu|for|and|at|on|in|of|to|up";

const gluedHead = new RegExp(`^( *)((?:${HEADS}){2,})(?=\\W*$)`, "gim");

const withBlanks = (page: string) =>
  page.replace(
    gluedHead,
    (_, blanks: string, head: string) => blanks + head.match(new RegExp(HEADS, "gi"))!.join(" "),
  );

const inEnglish = (page: string) =>
  page
    // The sign that doctors write for a diagnosis
    .replace(/^( *)[Δ△](?=:? {1,}\S) ?/gm, "$1Dx")
    .replace(/भर्ती(?=[ :]*\d)/g, "Admitted")
    .replace(/छुट्टी(?=[ :]*\d)/g, "Discharged")
    .replace(
      /डिस्चार्ज ?(?:कार्ड|समरी|सारांश|पर्ची|पर्चा|टिकट)|छुट्टी (?:का )?(?:कार्ड|पर्ची|पर्चा|टिकट)/g,
      "Discharge card",
    )
    .replace(/^( *)([\p{Script=Devanagari}\p{M} ]{2,40})(?=:)/gmu, (all, blanks: string, label: string) => {
      const [, english] = HINDI.find(([words]) => words.test(label)) ?? [];
      return english ? blanks + english : all;
    });

/** "(a) Tab. Pan 40" above "(b) Tab. ..." as "1. Tab. Pan 40"; "A. DIAGNOSIS" heads a part of the paper. */
function withNumbers(page: string) {
  const lettered = [...page.matchAll(/^ *\(?[a-h][.)] +(\S.*)$/gim)].map(([, said = ""]) => said);
  const named = lettered.filter((said) => namesMedicine(said) && !/:\s*$/.test(said));
  if (lettered.length < 2 || named.length < lettered.length * 0.7) return page;
  let count = 0;
  return page.replace(/^( *)\(?([a-h])[.)](?= )/gim, (sign, blanks: string, letter: string) => {
    const place = letter.toLowerCase().charCodeAt(0) - 96;
    // "C. Pan 40" alone is a capsule.
    if (place !== 1 && place !== count + 1) return sign;
    count = place;
    return `${blanks}${place}.`.padStart(sign.length);
  });
}

/** "Diagnosis / निदान: Gout" and "Diagnosis.......: Gout", with nothing but the label before its colon. */
const withPlainLabels = (page: string) =>
  inEnglish(withBlanks(withNumbers(page)))
    .replace(/ *\/ *[\p{Script=Devanagari}\p{M} ]+(?=:)/gu, "")
    .replace(/^( *)[\p{Script=Devanagari}\p{M} ]+\/ *(?=[a-z][^:\n]{2,40}:)/gimu, "$1")
    // "Lab:   27/12   29/12" heads a table.
    .replace(/^( *[a-z ]{2,30}):(?=(?: +\d{1,2}[/.-]\d{1,2}(?:[/.-]\d{2,4})?){2,} *$)/gim, "$1 ")
    // "Diagnosis · Gout · Asthma"
    .replace(
      /^( *[a-z ]{3,30}) · (.*)$/gim,
      (_, label, said: string) => `${label}: ${said.replaceAll(" · ", "; ")}`,
    )
    .replace(/\.{4,}/g, (dots) => " ".repeat(dots.length));

/** Heads a column of text: "Complaints", "Clinical findings" */
const headsText = (text: string) =>
  headingIn(text)?.content === "" || /^\W*(?:clinical|examination) findings\W*$/i.test(text);

/** "For mother   For baby" */
const headsPerson =
  /^\W*(?:(?:medicines?|advice|treatment|rx) )?(?:(?:for|to) )?(?:the )?(?:mother|baby|newborn)\W*$/i;

/** "Medicine   Instructions" and "Test   Finding" head tables: what stands level there is of one row. */
const headsRows = /^\W*(?:rx|℞|.*\b(?:medic\w*|drugs?|tests?|investigations?|treatment)\b.*)$/i;

const ofBefore = /\b(?:before|pre-?admission|previous|old|earlier|on admission)\b/i;
const ofNow = /\b(?:discharge|now|new|from today|at home|present|current)\b/i;

/**
 * Where the second of two lists begins whose headings stand in the middle of their columns: "Medicines before admission" and
 * "Medicines at discharge". Where a row says "same" or "stop", it is one row.
 */
function secondListOf([first, second]: readonly Cell[], below: readonly string[]) {
  if (!ofBefore.test(first!.text) || !ofNow.test(second!.text)) return undefined;
  const rows = below.map((row) => cellsOf(row.replace(GAP, "")));
  const end = rows.findIndex((cells) => cells.length !== 2 && !cells.some(({ text }) => namesMedicine(text)));
  const beside = (end < 0 ? rows : rows.slice(0, end)).flatMap(([, right]) => right ?? []);
  const start = Math.min(...beside.map(({ from }) => from));
  return beside.length > 1 &&
    start < second!.from - 3 &&
    beside.every(({ text, from }) => namesMedicine(text) && from < start + 3)
    ? start
    : undefined;
}

/** "Come at once if", "Danger signs" */
const headsDangers =
  /^\W*(?:(?:when to|please) )?(?:come|return|report|call|go|rush|contact)\b[^\d,.]*\b(?:if|for|when|at once|immediately)\W*$|^\W*(?:danger|warning|alarm|red) (?:signs?|symptoms?|flags?)\W*$/i;

/** Heads what is said of the same row: "Danger signs   What to do" */
const headsAnswer = /\b(?:do|action|why|meaning|advice|whom?|call|contact|phone|number)\b/i;

/** "At home   Come at once if" heads two lists: what is allowed is no danger. */
const headDangersBeside = ([one, other]: readonly string[]) =>
  headsDangers.test(one!) && /^\W*\p{Lu}[^\d,.]{2,30}$/u.test(other!) && !headsAnswer.test(other!);

/** "Complaints   Findings" above what was told and what was seen: one column after the other. */
function columnsInTurn(lines: readonly string[]): string[] {
  for (const [at, line] of lines.entries()) {
    const [first, second, ...more] = cellsOf(line.replace(GAP, ""));
    if (!second || more.length) continue;
    const secondList = secondListOf([first!, second], lines.slice(at + 1));
    if (secondList === undefined && headsRows.test(first!.text)) continue;
    const heads = [first!.text, second.text];
    const areOfTwo =
      secondList !== undefined ||
      heads.every((text) => headsPerson.test(text)) ||
      headDangersBeside(heads) ||
      headDangersBeside(heads.toReversed());
    if (!areOfTwo && !heads.every(headsText)) continue;
    // The line between them stands before the second.
    const start = secondList ?? Math.max(first!.to, line.lastIndexOf("|", second.from), second.from - 3) + 1;
    const below = lines.slice(at + 1);
    const isAcross = (other: string) =>
      cellsOf(other.replace(GAP, "")).some(({ from, to }) => from < start - 1 && to > start);
    const end = below.findIndex(isAcross);
    const whole = end < 0 ? below : below.slice(0, end);
    const last = whole.findLastIndex((other) => /[^\s|]/.test(other.slice(start)));
    // Below the shorter column, the page may go on in one.
    const gap = whole.findIndex(
      (_, i) => !whole.slice(i, i + 4).some((other) => /[^\s|]/.test(other.slice(start))),
    );
    const count = gap < 0 ? last + 1 : Math.min(last + 1, gap);
    // "Inderal 20, 1-0-1   stop" is of one row.
    // "Aspirin   CBC" below "Allergy   Tests" is none.
    const isOfAllergy = headingIn(first!.text)?.part === "background";
    const isOfRow = (row: string) =>
      !isOfAllergy && /[^\s|]/.test(row.slice(start)) && namesMedicine(row.slice(0, start));
    if (count < (isOfAllergy ? 1 : 2) || (!areOfTwo && whole.slice(0, count).some(isOfRow))) continue;
    const block = [line, ...whole.slice(0, count)];
    const sideOf = (text: string) => text.replace(/\|\s*$/, "").trimEnd();
    const left = block.map((row) => sideOf(row.slice(0, start).replace(GAP, ""))).filter(Boolean);
    const right = block.map((row) => row.slice(start)).filter((row) => /[^\s|]/.test(row));
    return [
      ...lines.slice(0, at),
      // A list of dangers goes on with what stands below it.
      ...(headDangersBeside(heads) ? [...right, ...left] : [...left, ...right]),
      ...columnsInTurn(below.slice(count)),
    ];
  }
  return [...lines];
}

const goesOnBelow =
  /^\s*(?:do not|don['’]t|never|stop|skip|hold|call|phone|come|go|take|see|report|tell|inform|rush)\b/;

/** "Fever, mouth ulcers, yellow eyes:" above "do not take the next tablet" tells when not to. */
const withSigns = (lines: readonly string[]) =>
  lines.reduce<string[]>((all, line) => {
    const above = all.at(-1) ?? "";
    if (/[a-z], .*[a-z]:\s*$/.test(above) && !above.endsWith(GAP) && goesOnBelow.test(line))
      all[all.length - 1] = `${above.trimEnd()} ${line.trimStart()}`;
    else all.push(line);
    return all;
  }, []);

const side = /^( *)\|(?= |$)|(?<= )\|(?=\s*$)/g;

/** The sides of a box are no text: "| Allergy : Egg   |" */
function withoutBox(lines: readonly string[]) {
  const isBoxed = lines.filter((line) => line.search(side) >= 0).length > 2;
  return isBoxed ? lines.map((line) => line.replace(side, "$1 ")) : lines;
}

/**
 * A page whose forms are written as "Label: what it names", a row after the other. Only rows with gaps between them are
 * known as such.
 */
export function formsInTurn(page: string): string {
  const groups: string[][] = [[]];
  const written = withPersonApart(withoutOffers(withoutBox(withPlainLabels(page).split("\n"))));
  const whole = withSmallHeads(withoutHeadedColumn(withoutSideColumn(withWholeRows(written))));
  for (const line of withSigns(columnsInTurn(whole))) {
    groups.at(-1)!.push(line);
    if (line.endsWith(GAP)) groups.push([]);
  }
  const forms: Row[][] = [];
  for (const row of groups.filter((lines) => lines.length).map(rowOf)) {
    const above = forms.at(-1)?.at(-1);
    const goesOn = above?.label && row.label && Math.abs(above.from - row.from) < 3;
    if (goesOn) forms.at(-1)!.push(row);
    else forms.push([row]);
  }
  return forms
    .flatMap((rows) => {
      // "Morning   Telma 40" is none.
      const isForm = rows.some(
        ({ label = "", said }) => ofPapers.test(label) && (said.length > 1 || rows.length > 2),
      );
      return rows.flatMap(({ lines, label, said }) =>
        isForm
          ? said.map((text, at) => `${at ? "" : `${label}: `}${text}${at + 1 < said.length ? "" : GAP}`)
          : lines,
      );
    })
    .join("\n");
}
