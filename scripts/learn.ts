import { execFile } from "node:child_process";
import { writeFileSync } from "node:fs";
import { promisify } from "node:util";
import { type Learnt, NO_DANGER, PLACES, SIGNS, signsOf, THOUGHTS, weigh } from "../domain/symptoms/danger";
import { EMERGENCIES } from "../domain/symptoms/emergencies";
import { sentences, versionOf } from "./sentences";

/*
 * Learns from the sentences what an emergency sounds like. With "check" it learns from all writers but one, and says
 * how much it then hears in what that one wrote; "check fields.tsv" does so for one writer only, which is faster.
 */

const harmless = new Set<string>(NO_DANGER);
const all = sentences();
const strange = all.find(({ kind, text }) => !text || !(harmless.has(kind) || kind in EMERGENCIES));
if (strange) throw new Error(`${strange.writer} has a line that begins with no known kind: ${strange.kind}`);
const kinds = [...new Set(all.map(({ kind }) => kind))].sort();
const examples = all
  .map(({ writer, kind, text }) => {
    const words = signsOf(text);
    const first = new Map(
      words.flatMap((signs, word) => signs.map((sign) => [sign, word] as const)).reverse(),
    );
    const signs = [...first].map(([sign, word]) => ({ sign, word }));
    return { writer, kind: kinds.indexOf(kind), isDanger: !harmless.has(kind), signs, words: words.length };
  })
  .filter(({ signs }) => signs.length);
type Example = (typeof examples)[number];

const ROUNDS = 4;
/** Most messages are short, and few of these sentences are: the fewer signs one has, the oftener it is read. */
const SIGNS_A_ROUND = 220;
const PACE = 0.2;
/** So many words, and so many signs of the others, are overlooked each time, so that none is relied on. */
const OVERLOOKED = { words: 0.2, signs: 0.15 };
/** So many sentences are read together with another, as people write of several things at once. */
const TOGETHER = 0.2;
/** What came less often is a name, or a slip of the pen. */
const OFTEN = 4;

/** From 0 to 1, and the same numbers each time. */
function dice() {
  let state = 1;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

/** Who tells of danger writes longer here than others. That says nothing of a message, so each length has its own share. */
const lengthOf = (signs: readonly unknown[]) => Math.min(7, Math.floor(Math.log2(signs.length)));

/** Numbers that are learnt: steps get smaller where much was learnt already. */
function learning(values: Float32Array) {
  const moved = new Float32Array(values.length).fill(1e-6);
  const move = (at: number, slope: number, pace: number) => {
    moved[at]! += slope * slope;
    values[at]! -= (pace * slope) / Math.sqrt(moved[at]!);
  };
  return { values, move };
}

function learnFrom(given: readonly Example[]) {
  const times = new Uint32Array(SIGNS);
  for (const { signs } of given) for (const { sign } of signs) times[sign]!++;
  const known = times.map((count) => (count >= OFTEN ? 1 : 0));
  const from = given
    .map((one) => ({ ...one, signs: one.signs.filter(({ sign }) => known[sign]) }))
    .filter(({ signs }) => signs.length);

  const roll = dice();
  const weights = learning(new Float32Array(PLACES * THOUGHTS));
  const speaks = learning(Float32Array.from({ length: kinds.length * THOUGHTS }, () => (roll() - 0.5) * 0.6));
  const calm = learning(new Float32Array(THOUGHTS));
  const usual = new Float32Array(kinds.length);
  const byLength = Array.from({ length: 8 }, () => new Float32Array(kinds.length));

  const slopes = new Float64Array(THOUGHTS);
  for (let round = 0; round < ROUNDS; round++) {
    const read = from
      .flatMap((one) =>
        Array.from({ length: Math.max(1, Math.floor(SIGNS_A_ROUND / one.signs.length + roll())) }, () => one),
      )
      .map((one) => [roll(), one] as const)
      .sort(([a], [b]) => a - b);
    const seenOf = ({ signs, words }: Example) => {
      const isSeen = Array.from({ length: words }, () => roll() > OVERLOOKED.words);
      return signs.flatMap(({ sign, word }) => (isSeen[word] && roll() > OVERLOOKED.signs ? sign : []));
    };
    for (const [at, [, one]] of read.entries()) {
      const pace = PACE * (1 - (round + at / read.length) / ROUNDS);
      const other = roll() < TOGETHER ? read[Math.floor(roll() * read.length)]![1] : one;
      const seen = seenOf(one);
      if (!seen.length) continue;
      if (other !== one) seen.push(...seenOf(other));
      const length = byLength[lengthOf(seen)]!;
      const { chances: wrong, thoughts } = weigh(seen, {
        weights: weights.values,
        step: 1,
        calm: calm.values,
        speaks: speaks.values,
        usual: usual.map((share, kind) => share + length[kind]!),
      });
      // Of two sentences the dangerous one counts, and both where they are alike.
      const said = [one, other].filter(({ isDanger }) => isDanger === (one.isDanger || other.isDanger));
      for (const { kind } of said) wrong[kind]! -= 1 / said.length;

      slopes.fill(0);
      for (const [kind, by] of wrong.entries()) {
        usual[kind]! -= 0.02 * by;
        length[kind]! -= 0.05 * by;
        for (let thought = 0, at = kind * THOUGHTS; thought < THOUGHTS; thought++, at++) {
          slopes[thought]! += by * speaks.values[at]!;
          speaks.move(at, by * thoughts[thought]!, pace);
        }
      }
      const share = 1 / Math.sqrt(seen.length);
      for (let thought = 0; thought < THOUGHTS; thought++) {
        const slope = slopes[thought]! * (1 - thoughts[thought]! ** 2);
        calm.move(thought, slope, pace);
        slopes[thought] = slope * share;
      }
      for (const sign of seen)
        for (let thought = 0, at = (sign % PLACES) * THOUGHTS; thought < THOUGHTS; thought++, at++)
          weights.move(at, slopes[thought]!, pace);
    }
  }

  // Few whole steps need little room.
  const size = Math.sqrt(
    weights.values.reduce((sum, weight) => sum + weight * weight, 0) / weights.values.length,
  );
  const step = Number((1.5 * size).toPrecision(3));
  const short = (values: ArrayLike<number>) => Array.from(values, (value) => Number(value.toFixed(2)));
  return {
    known,
    weights: Int8Array.from(weights.values, (weight) =>
      Math.max(-40, Math.min(40, Math.round(weight / step))),
    ),
    step,
    calm: short(calm.values),
    speaks: short(speaks.values),
    usual: short(usual),
  };
}

interface Judged {
  isDanger: boolean;
  chance: number;
}

/** What a writer's sentences sound like to who learnt from all others. */
function judgedOf(writer: string): Judged[] {
  const mind = learnFrom(examples.filter((one) => one.writer !== writer));
  return examples
    .filter((one) => one.writer === writer)
    .map(({ kind, signs }) => {
      const { chances } = weigh(
        signs.flatMap(({ sign }) => (mind.known[sign] ? sign : [])),
        mind,
      );
      const calm = chances.reduce((sum, chance, at) => (harmless.has(kinds[at]!) ? sum + chance : sum), 0);
      return { isDanger: !harmless.has(kinds[kind]!), chance: 1 - calm };
    });
}

/** How many emergencies are heard where so many of a hundred harmless sentences are taken for one. */
function tell(name: string, judged: readonly Judged[]) {
  const calm = judged.filter(({ isDanger }) => !isDanger).map(({ chance }) => chance);
  const grave = judged.filter(({ isDanger }) => isDanger);
  calm.sort((a, b) => b - a);
  const heard = [3, 6, 10].map((percent) => {
    const limit = calm[Math.floor((calm.length * percent) / 100)] ?? 0;
    const share = grave.filter(({ chance }) => chance > limit).length / grave.length;
    return `${percent} %: ${(100 * share).toFixed(1)} % (from ${limit.toFixed(2)})`;
  });
  console.log(name.padEnd(14), grave.length ? heard.join("   ") : `false from 0.7: ${share(calm, 0.7)} %`);
}
const share = (chances: readonly number[], limit: number) =>
  ((100 * chances.filter((chance) => chance > limit).length) / chances.length).toFixed(1);

async function check(named: readonly string[]) {
  const writers = named.length ? [...named] : [...new Set(all.map(({ writer }) => writer))];
  const judged: Judged[] = [];
  const next = async (): Promise<void> => {
    const writer = writers.shift();
    if (!writer) return;
    const run = ["scripts/run.mjs", "scripts/learn.ts", "judge", writer];
    const { stdout } = await promisify(execFile)(process.execPath, run, { maxBuffer: 2 ** 26 });
    const found: Judged[] = JSON.parse(stdout);
    tell(writer, found);
    judged.push(...found);
    return next();
  };
  await Promise.all([next(), next(), next(), next()]);
  tell("all", judged);
}

function learn() {
  const { weights, known, ...mind } = learnFrom(examples);
  const sixes = Array.from({ length: Math.ceil(SIGNS / 6) }, (_, at) =>
    String.fromCharCode(
      48 + [0, 1, 2, 3, 4, 5].reduce((sum, bit) => sum + ((known[6 * at + bit] ?? 0) << bit), 0),
    ),
  );
  const letters = Array.from(weights, (weight) => String.fromCharCode(80 + weight));
  const learnt: Learnt = {
    from: versionOf(all),
    kinds,
    ...mind,
    weights: letters.join(""),
    known: sixes.join(""),
  };
  writeFileSync("domain/symptoms/learnt.json", `${JSON.stringify(learnt)}\n`);
  console.log(`Learnt from ${all.length} sentences.`);
}

const [, , task, ...writers] = process.argv;
if (task === "judge") console.log(JSON.stringify(judgedOf(writers[0]!)));
else if (task === "check") void check(writers);
else learn();
