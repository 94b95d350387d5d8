import { execFile } from "node:child_process";
import { writeFileSync } from "node:fs";
import { promisify } from "node:util";
import { readAlong } from "../backend/knowledge/lines/along";
import { signsOf, signsOfDose, signsOfWords } from "../backend/knowledge/lines/signs";
import { packed, SHARE, WANTS, weighAll } from "../backend/knowledge/lines/subjects";
import { numberOf, placesOf, SIGNS } from "../domain/symptoms/danger";
import { dice, inLetters, inSteps, learning, lettersOf, percent, short } from "./learning";
import { type Asked, versionOf, type WrittenPaper, writtenPapers, writtenQuestions } from "./papers";

/*
 * Learns from written papers what each of their lines is. With "check" it learns from some writers, and says how much of
 * what the others wrote it then tells rightly.
 */

const ROUNDS = 16;
/** Chance has a say in what is learnt: it is learnt so many times, and what all have in common stays. */
const TIMES = 3;
const PACE = 0.5;
/** So many signs are overlooked each time, so that none is relied on. */
const OVERLOOKED = 0.5;
/** So many parts of each paper are read besides. */
const PARTS = 3;
/** What stands on fewer papers is a name, or a slip of the pen. */
const OFTEN = 3;
/** So many signs can be known. */
const MOST = 60_000;
const SUBJECT_ROUNDS = 10;
const PLAIN = 6;
/** What came seldom is learnt in small steps, as if it had been corrected by so much before. */
const CAREFUL = 0.05;

const all = writtenPapers();

/** What is learnt several times, with what all have in common. */
function inCommon(learnOnce: (time: number) => readonly Float32Array[]) {
  const all = Array.from({ length: TIMES }, (_, time) => learnOnce(time));
  return all[0]!.map((values, part) =>
    values.map((_, at) => all.reduce((sum, learnt) => sum + learnt[part]![at]!, 0) / TIMES),
  );
}

/** Lines that stand below each other, by their signs, and what each is. */
interface Signed {
  /** Chance is by what is written, so that a new paper or name leaves all else as it was learnt before. */
  id: string;
  signs: number[][];
  right: string[];
}

const diceOf = (...ids: readonly (string | number)[]) => dice(1 + numberOf(ids.join(" ")));

/** In another order each round */
const mixed = <One extends { id: string }>(all: readonly One[], time: number, round: number) =>
  all
    .map((one) => [diceOf(time, round, one.id)(), one] as const)
    .sort(([a], [b]) => a - b)
    .map(([, one]) => one);

const signed = ({ lines }: WrittenPaper): Signed => {
  const texts = lines.map(({ text }) => text);
  return {
    id: String(numberOf(texts.join("\n"))),
    signs: signsOf(texts),
    right: lines.map(({ role }) => role),
  };
};

/** Many photograph only the lines that matter. Each time other parts are read. */
const partsOf = (papers: readonly WrittenPaper[]) =>
  Array.from({ length: TIMES * PARTS }, (_, part) =>
    papers.map((paper) => {
      const { lines } = paper;
      const roll = diceOf(part, ...lines.map(({ text }) => text));
      const from = Math.floor(roll() * lines.length);
      return signed({ ...paper, lines: lines.slice(from, from + 2 + Math.floor(roll() * 8)) });
    }),
  );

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
      const written = [text, ...below].join("; ");
      return { id: written, signs: [signsOfDose(written, name.join(" "))], right: [often] };
    }),
  );

function learnFrom(whole: readonly Signed[], parts: readonly Signed[][] = []) {
  const roles = [...new Set(whole.flatMap(({ right }) => right))].sort();
  const { length } = roles;
  const times = new Uint32Array(SIGNS);
  for (const { signs } of whole) for (const sign of new Set(signs.flat())) times[sign]!++;
  const most = [...times.keys()].filter((sign) => times[sign]! >= OFTEN);
  const often = new Set(most.sort((a, b) => times[b]! - times[a]!).slice(0, MOST));
  const known = inLetters((sign) => often.has(sign), SIGNS);
  const places = placesOf(known);
  const placed = (signed: readonly Signed[]) =>
    signed.map(({ id, signs, right }) => ({
      id,
      right: right.map((role) => roles.indexOf(role)),
      lines: signs.map((line) => line.flatMap((sign) => places[sign] || [])),
    }));
  const last = places.reduce((most, place) => Math.max(most, place), 0);
  const [weights, follows] = inCommon((time) => {
    const read = placed([...whole, ...parts.filter((_, at) => at % TIMES === time).flat()]);
    const weights = learning(new Float32Array((last + 1) * length), CAREFUL);
    const follows = learning(new Float32Array((length + 1) * length), 1);
    for (let round = 0; round < ROUNDS; round++) {
      const pace = PACE * (1 - round / ROUNDS);
      for (const { id, lines, right } of mixed(read, time, round)) {
        const seen = lines.map((line, at) => {
          const roll = diceOf(time, round, id, at);
          return line.filter(() => roll() > OVERLOOKED);
        });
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
    return [weights.values, follows.values];
  }) as [Float32Array, Float32Array];
  return { roles, known, follows: short(follows), ...inSteps(weights) };
}

const learnRoles = (papers: readonly WrittenPaper[]) => learnFrom(papers.map(signed), partsOf(papers));

const questions = writtenQuestions();

/** Which subjects a question or a line speaks of, and what a question wants. */
function learnSubjects(asked: readonly Asked[]) {
  const subjects = [...new Set(questions.flatMap(({ subjects }) => subjects))].sort();
  const names = [...subjects, ...WANTS];
  const signed = asked.map(({ writer, text, subjects, want }) => ({
    id: text,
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
  const read = signed.flatMap((one) =>
    Array.from({ length: one.times }, (_, copy) => ({ ...one, id: `${copy} ${one.id}` })),
  );
  const [values, calm] = inCommon((time) => {
    const { values, move } = learning(new Float32Array((last + 1) * names.length), CAREFUL);
    const calm = new Float32Array(names.length).fill(-3);
    for (let round = 0; round < SUBJECT_ROUNDS; round++) {
      const pace = 1 - round / SUBJECT_ROUNDS;
      for (const { id, signs, right, told } of mixed(read, time, round)) {
        const roll = diceOf(round, time, id);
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
    return [values, calm];
  }) as [Float32Array, Float32Array];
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

/** What this script prints when it is run once more, beside others. */
async function besides<Printed>(...task: readonly string[]): Promise<Printed> {
  const run = ["scripts/run.mjs", "scripts/learnPapers.ts", ...task];
  const { stdout } = await promisify(execFile)(process.execPath, run, { maxBuffer: 2 ** 27 });
  return JSON.parse(stdout);
}

/** How the lines of some writers are told by who learnt from all others: a letter for each, and how sure. */
function judgedOf(writers: readonly string[], isPolicy: boolean) {
  const papers = all.filter((paper) => paper.isPolicy === isPolicy);
  const mind = learnRoles(papers.filter(({ writer }) => !writers.includes(writer)));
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
    Array.from({ length: GROUPS }, (_, group) => {
      const held = writers.filter((_, at) => at % GROUPS === group);
      return besides<Judged>("judge", String(isPolicy), ...held);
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

const medical = all.filter(({ isPolicy }) => !isPolicy);
const MINDS = {
  medical: () => learnRoles(medical),
  policy: () => learnRoles(all.filter(({ isPolicy }) => isPolicy)),
  often: () => learnFrom(dosed(medical)),
};

function mindOf(name: keyof typeof MINDS) {
  const { weights, ...mind } = MINDS[name]();
  return { ...mind, weights: lettersOf(weights) };
}

async function learn() {
  const minds = Promise.all(Object.keys(MINDS).map(async (name) => [name, await besides("mind", name)]));
  learnQuestions();
  const learnt = { from: versionOf(all), ...Object.fromEntries(await minds) };
  writeFileSync("backend/knowledge/lines/learnt.json", `${JSON.stringify(learnt)}\n`);
  console.log(`Learnt from ${all.length} papers, and ${questions.length} questions and lines.`);
}

const [, , task, what = "", ...writers] = process.argv;
if (task === "judge") console.log(JSON.stringify(judgedOf(writers, what === "true")));
else if (task === "mind") console.log(JSON.stringify(mindOf(what as keyof typeof MINDS)));
else if (task === "subjects") what === "check" ? checkSubjects() : learnQuestions();
else if (task === "check") void check(false).then(() => check(true));
else void learn();
