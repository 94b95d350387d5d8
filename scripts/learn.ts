import { execFile } from "node:child_process";
import { writeFileSync } from "node:fs";
import { promisify } from "node:util";
import {
  factsBy,
  type Learnt,
  NO_DANGER,
  placesOf,
  SIGNS,
  signsOf,
  THOUGHTS,
  weigh,
} from "../domain/symptoms/danger";
import { EMERGENCIES } from "../domain/symptoms/emergencies";
import { FACT_IDS, FACTS } from "../domain/symptoms/facts";
import { dice, inLetters, inSteps, learning, lettersOf, percent, short } from "./learning";
import { sentences, versionOf } from "./sentences";

/*
 * Learns from the sentences what an emergency sounds like, and what else it tells. With "check" it learns from some
 * writers, and says how much it then hears in what the others wrote; "check fields.tsv" leaves out that one alone.
 */

const harmless = new Set<string>(NO_DANGER);
const all = sentences();
const isKind = (kind: string) => harmless.has(kind) || kind in EMERGENCIES;
const isFact = (fact: string) => fact in FACTS || (fact[0] === "+" && isKind(fact.slice(1)));
const strange = all.find(({ kind, text, told = [] }) => !text || !isKind(kind) || !told.every(isFact));
if (strange) throw new Error(`${strange.writer} has a line of no known kind or fact: ${strange.text}`);
const kinds = [...new Set(all.map(({ kind }) => kind))].sort();
const examples = all
  .map(({ writer, kind, text, told }) => {
    const words = signsOf(text);
    const first = new Map(
      words.flatMap((signs, word) => signs.map((sign) => [sign, word] as const)).reverse(),
    );
    // The first two signs of each word are the word itself.
    const whole = new Set(words.flatMap((signs) => signs.slice(0, 2)));
    const signs = [...first].map(([sign, word]) => ({ sign, word, isWhole: whole.has(sign) }));
    const others = (told ?? []).flatMap((fact) => (fact[0] === "+" ? kinds.indexOf(fact.slice(1)) : []));
    return {
      writer,
      kind: kinds.indexOf(kind),
      others: others.filter((kind) => kind >= 0),
      facts: told && FACT_IDS.map((fact) => Number(told.includes(fact))),
      isDanger: !harmless.has(kind),
      signs,
      words: words.length,
    };
  })
  .filter(({ signs }) => signs.length);
type Example = (typeof examples)[number];

const ROUNDS = 4;
/** Most messages are short, and few of these sentences are: the fewer signs one has, the oftener it is read. */
const SIGNS_A_ROUND = 220;
const PACE = 0.2;
/** Nothing is learnt as quite certain: else strange words are judged as surely as known ones. */
const DOUBT = 0.05;
/** So many words, and so many signs of the others, are overlooked each time, so that none is relied on. */
const OVERLOOKED = { words: 0.2, signs: 0.15 };
/** So many sentences are read together with another, as people write of several things at once. */
const TOGETHER = 0.2;
/** So much of a sentence is about its second emergency. */
const SECOND = 0.35;
/** What came less often is a name, or a slip of the pen. A whole word says more than its parts, and counts so often. */
const OFTEN = 20;
const WHOLE = 5;
/** What came seldom is learnt in small steps, as if it had been corrected by so much before. */
const CAREFUL = 0.01;

/** What was misheard once is read more often, so that nothing new drowns it. */
const timesOf = ({ writer, signs }: Example) =>
  ((writer === "mended.tsv" ? 3 : 1) * SIGNS_A_ROUND) / signs.length;

/** Who tells of danger writes longer here than others. That says nothing of a message, so each length has its own share. */
const lengthOf = (signs: readonly unknown[]) => Math.min(7, Math.floor(Math.log2(signs.length)));

/** The signs that came often enough, six in a letter. */
function knownFrom(given: readonly Example[]) {
  const times = new Uint32Array(SIGNS);
  for (const { signs } of given) for (const { sign, isWhole } of signs) times[sign]! += isWhole ? WHOLE : 1;
  return inLetters((sign) => times[sign]! >= OFTEN, SIGNS);
}

function learnFrom(given: readonly Example[]) {
  const known = knownFrom(given);
  const places = placesOf(known);
  const from = given
    .map((one) => ({ ...one, signs: one.signs.filter(({ sign }) => places[sign]) }))
    .filter(({ signs }) => signs.length);

  const roll = dice();
  const last = places.reduce((most, place) => Math.max(most, place), 0);
  const weights = learning(new Float32Array((last + 1) * THOUGHTS), CAREFUL);
  const speaks = learning(Float32Array.from({ length: kinds.length * THOUGHTS }, () => (roll() - 0.5) * 0.6));
  const calm = learning(new Float32Array(THOUGHTS));
  const tells = learning(new Float32Array(FACT_IDS.length * THOUGHTS));
  const often = new Float32Array(FACT_IDS.length).fill(-2);
  const usual = new Float32Array(kinds.length);
  const byLength = Array.from({ length: 8 }, () => new Float32Array(kinds.length));

  const slopes = new Float64Array(THOUGHTS);
  for (let round = 0; round < ROUNDS; round++) {
    const read = from
      .flatMap((one) => Array.from({ length: Math.max(1, Math.floor(timesOf(one) + roll())) }, () => one))
      .map((one) => [roll(), one] as const)
      .sort(([a], [b]) => a - b);
    const seenOf = ({ signs, words }: Example) => {
      const isSeen = Array.from({ length: words }, () => roll() > OVERLOOKED.words);
      return signs.flatMap(({ sign, word }) =>
        isSeen[word] && roll() > OVERLOOKED.signs ? places[sign]! : [],
      );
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
      for (const [kind, chance] of wrong.entries())
        wrong[kind] = (chance - DOUBT / kinds.length) / (1 - DOUBT);
      // Of two sentences the dangerous one counts, and both where they are alike.
      const said = [one, other].filter(({ isDanger }) => isDanger === (one.isDanger || other.isDanger));
      for (const { kind, others } of said) {
        const second = others.length ? SECOND : 0;
        wrong[kind]! -= (1 - second) / said.length;
        for (const also of others) wrong[also]! -= second / others.length / said.length;
      }

      slopes.fill(0);
      for (const [kind, by] of wrong.entries()) {
        usual[kind]! -= 0.02 * by;
        length[kind]! -= 0.05 * by;
        for (let thought = 0, at = kind * THOUGHTS; thought < THOUGHTS; thought++, at++) {
          slopes[thought]! += by * speaks.values[at]!;
          speaks.move(at, by * thoughts[thought]!, pace);
        }
      }
      if (one.facts && other === one)
        for (const [fact, chance] of factsBy(thoughts, { tells: tells.values, often }).entries()) {
          const by = chance - one.facts[fact]!;
          often[fact]! -= 0.05 * by;
          for (let thought = 0, at = fact * THOUGHTS; thought < THOUGHTS; thought++, at++) {
            slopes[thought]! += by * tells.values[at]!;
            tells.move(at, by * thoughts[thought]!, pace);
          }
        }
      const share = 1 / Math.sqrt(seen.length);
      for (let thought = 0; thought < THOUGHTS; thought++) {
        const slope = slopes[thought]! * (1 - thoughts[thought]! ** 2);
        calm.move(thought, slope, pace);
        slopes[thought] = slope * share;
      }
      for (const place of seen)
        for (let thought = 0, at = place * THOUGHTS; thought < THOUGHTS; thought++, at++)
          weights.move(at, slopes[thought]!, pace);
    }
  }

  return {
    known,
    ...inSteps(weights.values),
    calm: short(calm.values),
    speaks: short(speaks.values),
    usual: short(usual),
    tells: short(tells.values),
    often: short(often),
  };
}

interface Judged {
  /** Its place in `examples`. */
  at: number;
  chances: number[];
  facts: number[];
}

/** What the sentences of some writers sound like to who learnt from all others. */
function judgedOf(writers: readonly string[]): Judged[] {
  const mind = learnFrom(examples.filter(({ writer }) => !writers.includes(writer)));
  const places = placesOf(mind.known);
  const short = (values: Float64Array) => Array.from(values, (value) => Number(value.toFixed(3)));
  return examples.flatMap(({ writer, signs }, at) => {
    if (!writers.includes(writer)) return [];
    const heard = signs.flatMap(({ sign }) => places[sign] || []);
    const { chances, thoughts } = weigh(heard, mind);
    return { at, chances: short(chances), facts: short(factsBy(thoughts, mind)) };
  });
}

const shareOf = <T>(all: readonly T[], is: (one: T) => boolean) => all.filter(is).length / (all.length || 1);

/**
 * How many emergencies are heard where so many of a hundred harmless sentences are taken for one, and how often the
 * likeliest is there.
 */
function tell(name: string, judged: readonly Judged[]) {
  const each = judged.map(({ at, chances }) => {
    const dangers = chances.map((chance, kind) => (harmless.has(kinds[kind]!) ? 0 : chance));
    const { kind, others, isDanger } = examples[at]!;
    const first = dangers.indexOf(Math.max(...dangers));
    const chance = dangers.reduce((sum, one) => sum + one, 0);
    return { isDanger, chance, isRight: kind === first || others.includes(first) };
  });
  const calm = each.flatMap(({ isDanger, chance }) => (isDanger ? [] : chance)).sort((a, b) => b - a);
  const grave = each.filter(({ isDanger }) => isDanger);
  const heard = [0.03, 0.06, 0.1].map((share) => {
    const limit = calm[Math.floor(calm.length * share)] ?? 0;
    return `${percent(share)}: ${percent(shareOf(grave, ({ chance }) => chance > limit))} (from ${limit.toFixed(2)})`;
  });
  const right = `right: ${percent(shareOf(grave, ({ isRight }) => isRight))}`;
  const falsely = `false from 0.7: ${percent(shareOf(calm, (chance) => chance > 0.7))}`;
  console.log(name.padEnd(14), grave.length ? [...heard, right].join("   ") : falsely);
}

/** Of each fact, how often it is found where it is told, and told where it is found. */
function tellFacts(judged: readonly Judged[]) {
  const labelled = judged.filter(({ at }) => examples[at]!.facts);
  for (const [fact, name] of FACT_IDS.entries()) {
    const isTold = ({ at }: Judged) => !!examples[at]!.facts![fact];
    const isFound = ({ facts }: Judged) => facts[fact]! >= FACTS[name];
    const told = labelled.filter(isTold);
    const found = percent(shareOf(told, isFound));
    const right = percent(shareOf(labelled.filter(isFound), isTold));
    console.log(`${name.padEnd(14)} ${String(told.length).padStart(5)}   found: ${found}   right: ${right}`);
  }
}

/** So many groups of writers are left out in turn. */
const GROUPS = 6;

async function check(named: readonly string[]) {
  const writers = named.length ? named : [...new Set(all.map(({ writer }) => writer))];
  const groups = Array.from({ length: Math.min(GROUPS, writers.length) }, (_, group) =>
    writers.filter((_, at) => at % GROUPS === group),
  );
  const judged = await Promise.all(
    groups.map(async (group): Promise<Judged[]> => {
      const run = ["scripts/run.mjs", "scripts/learn.ts", "judge", ...group];
      const { stdout } = await promisify(execFile)(process.execPath, run, { maxBuffer: 2 ** 27 });
      return JSON.parse(stdout);
    }),
  );
  const each = judged.flat();
  for (const writer of writers) {
    const theirs = each.filter(({ at }) => examples[at]!.writer === writer);
    tell(writer, theirs);
  }
  tell("all", each);
  tellFacts(each);
}

function learn() {
  const { weights, ...mind } = learnFrom(examples);
  const learnt: Learnt = {
    from: versionOf(all),
    kinds,
    ...mind,
    weights: lettersOf(weights),
  };
  writeFileSync("domain/symptoms/learnt.json", `${JSON.stringify(learnt)}\n`);
  console.log(`Learnt from ${all.length} sentences.`);
}

const [, , task, ...writers] = process.argv;
if (task === "judge") console.log(JSON.stringify(judgedOf(writers)));
else if (task === "check") void check(writers);
else learn();
