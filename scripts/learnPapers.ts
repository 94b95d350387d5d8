import { execFile } from "node:child_process";
import { writeFileSync } from "node:fs";
import { promisify } from "node:util";
import { readAlong } from "../backend/knowledge/lines/along";
import { signsOf, signsOfDose } from "../backend/knowledge/lines/signs";
import { placesOf, SIGNS } from "../domain/symptoms/danger";
import { dice, inLetters, inSteps, learning, lettersOf, percent, short } from "./learning";
import { versionOf, type WrittenPaper, writtenPapers } from "./papers";

/*
 * Learns from written papers what each of their lines is. With "check" it learns from some writers, and says how much of
 * what the others wrote it then tells rightly.
 */

const ROUNDS = 16;
const PACE = 0.5;
/** So many signs are overlooked each time, so that none is relied on. */
const OVERLOOKED = 0.5;
/** So many parts of each paper are read besides. */
const PARTS = 3;
/** What came less often is a name, or a slip of the pen. */
const OFTEN = 4;
/** What came seldom is learnt in small steps, as if it had been corrected by so much before. */
const CAREFUL = 0.05;

const all = writtenPapers();

/** Lines that stand below each other, by their signs, and what each is. */
interface Signed {
  signs: number[][];
  right: string[];
}

/** Papers, and parts of them: many photograph only the lines that matter. */
function withParts(papers: readonly WrittenPaper[]) {
  const roll = dice();
  return papers.flatMap((paper) => [
    paper,
    ...Array.from({ length: PARTS }, () => {
      const from = Math.floor(roll() * paper.lines.length);
      return { ...paper, lines: paper.lines.slice(from, from + 2 + Math.floor(roll() * 8)) };
    }),
  ]);
}

const signed = (papers: readonly WrittenPaper[]): Signed[] =>
  withParts(papers).map(({ lines }) => ({
    signs: signsOf(lines.map(({ text }) => text)),
    right: lines.map(({ role }) => role),
  }));

/** What is written of each medicine, and how often it is taken. */
const dosed = (papers: readonly WrittenPaper[]): Signed[] =>
  papers.flatMap(({ lines }) =>
    lines.flatMap(({ role, told, text }, at) => {
      if (role !== "take" || told.includes(" + ")) return [];
      const more = lines.slice(at + 1);
      const end = more.findIndex((line) => line.role !== "how");
      const below = more.slice(0, end < 0 ? undefined : end).map((line) => line.text);
      const [times = "", ...name] = told.split(" ");
      const often = /^[01]-/.test(times)
        ? String(times.split("1").length - 1)
        : times === "sos"
          ? times
          : "other";
      return { signs: [signsOfDose([text, ...below].join("; "), name.join(" "))], right: [often] };
    }),
  );

function learnFrom(signed: readonly Signed[]) {
  const roles = [...new Set(signed.flatMap(({ right }) => right))].sort();
  const { length } = roles;
  const times = new Uint32Array(SIGNS);
  for (const { signs } of signed) for (const sign of signs.flat()) times[sign]!++;
  const known = inLetters((sign) => times[sign]! >= OFTEN, SIGNS);
  const places = placesOf(known);
  const read = signed.map(({ signs, right }) => ({
    right: right.map((role) => roles.indexOf(role)),
    lines: signs.map((line) => line.flatMap((sign) => places[sign] || [])),
  }));
  const last = places.reduce((most, place) => Math.max(most, place), 0);
  const weights = learning(new Float32Array((last + 1) * length), CAREFUL);
  const follows = learning(new Float32Array((length + 1) * length), 1);

  const roll = dice();
  for (let round = 0; round < ROUNDS; round++) {
    const pace = PACE * (1 - round / ROUNDS);
    const mixed = read.map((one) => [roll(), one] as const).sort(([a], [b]) => a - b);
    for (const [, { lines, right }] of mixed) {
      const seen = lines.map((line) => line.filter(() => roll() > OVERLOOKED));
      const { chances, beside } = readAlong(seen, {
        roles,
        weights: weights.values,
        step: 1,
        follows: follows.values,
      });
      // First all that is said of the neighbours, and then of the lines, as both change what is read.
      const slopes = seen.slice(1).map((_, line) => beside(line));
      for (const [line, pairs] of slopes.entries())
        for (const [at, chance] of pairs.entries())
          follows.move(at, chance - Number(at === right[line]! * length + right[line + 1]!), pace);
      for (const [line, places] of seen.entries()) {
        const share = 1 / Math.sqrt(places.length || 1);
        for (const [role, chance] of chances[line]!.entries()) {
          const wrong = chance - Number(role === right[line]);
          if (!line) follows.move(length * length + role, wrong, pace);
          if (Math.abs(wrong) > 1e-4)
            for (const place of places) weights.move(place * length + role, wrong * share, pace);
        }
      }
    }
  }
  return { roles, known, follows: short(follows.values), ...inSteps(weights.values) };
}

/** How the lines of some writers are told by who learnt from all others: a letter for each, and how sure. */
function judgedOf(writers: readonly string[], isPolicy: boolean) {
  const papers = all.filter((paper) => paper.isPolicy === isPolicy);
  const mind = learnFrom(signed(papers.filter(({ writer }) => !writers.includes(writer))));
  const places = placesOf(mind.known);
  return papers.flatMap(({ writer, lines }) => {
    if (!writers.includes(writer)) return [];
    const signs = signsOf(lines.map(({ text }) => text));
    const { chances } = readAlong(
      signs.map((line) => line.flatMap((sign) => places[sign] || [])),
      mind,
    );
    return lines.map(({ role }, at) => {
      const chance = Math.max(...chances[at]!);
      return { writer, role, chance, told: mind.roles[chances[at]!.indexOf(chance)]! };
    });
  });
}
type Judged = ReturnType<typeof judgedOf>;

/** So many groups of writers are left out in turn. */
const GROUPS = 5;
const SURE = 0.95;

async function check(isPolicy: boolean) {
  const writers = [...new Set(all.flatMap((paper) => (paper.isPolicy === isPolicy ? paper.writer : [])))];
  const judged = await Promise.all(
    Array.from({ length: GROUPS }, async (_, group): Promise<Judged> => {
      const held = writers.filter((_, at) => at % GROUPS === group);
      const run = ["scripts/run.mjs", "scripts/learnPapers.ts", "judge", String(isPolicy), ...held];
      const { stdout } = await promisify(execFile)(process.execPath, run, { maxBuffer: 2 ** 27 });
      return JSON.parse(stdout);
    }),
  );
  const each = judged.flat();
  const tell = (name: string, lines: Judged) => {
    const isRight = ({ role, told }: Judged[number]) => role === told;
    const sure = lines.filter(({ chance }) => chance > SURE);
    const share = (some: Judged) => percent(some.filter(isRight).length / (some.length || 1));
    console.log(
      `${name.padEnd(16)} ${String(lines.length).padStart(6)}   right: ${share(lines)}   sure: ${percent(sure.length / lines.length)}, of them right: ${share(sure)}`,
    );
  };
  for (const writer of writers)
    tell(
      writer,
      each.filter((line) => line.writer === writer),
    );
  for (const role of new Set(each.map((line) => line.role)))
    tell(
      role,
      each.filter((line) => line.role === role),
    );
  tell("all", each);
}

function learn() {
  const asKept = ({ weights, ...mind }: ReturnType<typeof learnFrom>) => ({
    ...mind,
    weights: lettersOf(weights),
  });
  const medical = all.filter(({ isPolicy }) => !isPolicy);
  const learnt = {
    from: versionOf(all),
    medical: asKept(learnFrom(signed(medical))),
    policy: asKept(learnFrom(signed(all.filter(({ isPolicy }) => isPolicy)))),
    often: asKept(learnFrom(dosed(medical))),
  };
  writeFileSync("backend/knowledge/lines/learnt.json", `${JSON.stringify(learnt)}\n`);
  console.log(`Learnt from ${all.length} papers.`);
}

const [, , task, isPolicy, ...writers] = process.argv;
if (task === "judge") console.log(JSON.stringify(judgedOf(writers, isPolicy === "true")));
else if (task === "check") void check(false).then(() => check(true));
else learn();
