import { execFile } from "node:child_process";
import { writeFileSync } from "node:fs";
import { promisify } from "node:util";
import { readAlong } from "../backend/knowledge/lines/along";
import { signsOf, signsOfDose, signsOfWords } from "../backend/knowledge/lines/signs";
import { packed, SHARE, WANTS, weighAll } from "../backend/knowledge/lines/subjects";
import { placesOf, SIGNS } from "../domain/symptoms/danger";
import { dice, inLetters, inSteps, learning, lettersOf, percent, short } from "./learning";
import { type Asked, versionOf, type WrittenPaper, writtenPapers, writtenQuestions } from "./papers";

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
const SUBJECT_ROUNDS = 10;
const PLAIN = 6;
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

const questions = writtenQuestions();

/** Which subjects a question or a line speaks of, and what a question wants. */
function learnSubjects(asked: readonly Asked[]) {
  const subjects = [...new Set(questions.flatMap(({ subjects }) => subjects))].sort();
  const names = [...subjects, ...WANTS];
  const signed = asked.map(({ writer, text, subjects, want }) => ({
    // What nearly everybody asks
    times: writer === "plain.tsv" ? PLAIN : 1,
    signs: signsOfWords(text),
    right: [...subjects, want].map((name) => names.indexOf(name!)),
    // A line wants nothing.
    told: want ? names.length : names.length - WANTS.length,
  }));
  const times = new Uint32Array(SIGNS);
  for (const { signs } of signed) for (const sign of signs) times[sign]!++;
  const known = inLetters((sign) => times[sign]! >= 3, SIGNS);
  const places = placesOf(known);
  const last = places.reduce((most, place) => Math.max(most, place), 0);
  const { values, move } = learning(new Float32Array((last + 1) * names.length), CAREFUL);
  const calm = new Float32Array(names.length).fill(-3);

  const read = signed.flatMap((one) => Array.from({ length: one.times }, () => one));
  const roll = dice();
  for (let round = 0; round < SUBJECT_ROUNDS; round++) {
    const pace = 1 - round / SUBJECT_ROUNDS;
    const mixed = read.map((one) => [roll(), one] as const).sort(([a], [b]) => a - b);
    for (const [, { signs, right, told }] of mixed) {
      const seen = signs.flatMap((sign) => (places[sign] && roll() > 0.4 ? places[sign]! : []));
      const chances = weighAll(seen, { names, weights: values, step: 1, calm });
      for (let name = 0; name < told; name++) {
        const wrong = chances[name]! - Number(right.includes(name));
        calm[name]! -= 0.02 * pace * wrong;
        if (Math.abs(wrong) > 0.003)
          for (const place of seen) move(place * names.length + name, wrong * SHARE, pace);
      }
    }
  }
  const { step, weights } = inSteps(values);
  // What hardly speaks for anything is left out.
  return {
    names,
    known,
    calm: short(calm),
    step,
    weights: weights.map((weight) => (Math.abs(weight) > 1 ? weight : 0)),
  };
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

/** How often the likeliest subject of what some writers asked or wrote is right to who learnt from all others. */
function checkSubjects() {
  const writers = [...new Set(questions.map(({ writer }) => writer))];
  for (const left of writers) {
    const { known, ...mind } = learnSubjects(questions.filter(({ writer }) => writer !== left));
    const places = placesOf(known);
    const judged = questions.flatMap(({ writer, text, subjects }) => {
      if (writer !== left || !subjects.length) return [];
      const heard = signsOfWords(text).flatMap((sign) => places[sign] || []);
      const chances = weighAll(heard, mind).slice(0, -WANTS.length);
      return subjects.includes(mind.names[chances.indexOf(Math.max(...chances))]!);
    });
    console.log(left.padEnd(16), percent(judged.filter(Boolean).length / judged.length));
  }
}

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

function learnQuestions() {
  const { weights, ...mind } = learnSubjects(questions);
  const learnt = { from: versionOf(questions), ...mind, weights: packed(lettersOf(weights)) };
  writeFileSync("backend/knowledge/lines/asked/learnt.json", `${JSON.stringify(learnt)}\n`);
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
  learnQuestions();
  console.log(`Learnt from ${all.length} papers, and ${questions.length} questions and lines.`);
}

const [, , task, isPolicy, ...writers] = process.argv;
if (task === "judge") console.log(JSON.stringify(judgedOf(writers, isPolicy === "true")));
else if (task === "subjects") isPolicy === "check" ? checkSubjects() : learnQuestions();
else if (task === "check") void check(false).then(() => check(true));
else learn();
