import { writeFileSync } from "node:fs";
import { chances, type Learnt, NO_DANGER, PLACES, signsOf } from "../domain/symptoms/danger";
import { EMERGENCIES } from "../domain/symptoms/emergencies";
import { sentences, versionOf } from "./sentences";

/*
 * Learns from the sentences what an emergency sounds like. With "check" it learns from all writers but one, and says
 * how much it then hears in what that one wrote.
 */

const known = new Set<string>([...Object.keys(EMERGENCIES), ...NO_DANGER]);
const all = sentences();
const strange = all.find(({ kind, text }) => !known.has(kind) || !text);
if (strange) throw new Error(`${strange.writer} has a line that begins with no known kind: ${strange.kind}`);
const kinds = [...new Set(all.map(({ kind }) => kind))].sort();
const examples = all
  .map(({ writer, kind, text }) => ({ writer, kind: kinds.indexOf(kind), signs: signsOf(text) }))
  .filter(({ signs }) => signs.length)
  // Most messages are short, and few of these sentences are: the shorter one is, the oftener it is read.
  .flatMap((one) => Array<typeof one>(Math.ceil(150 / one.signs.length)).fill(one));
type Example = (typeof examples)[number];

const ROUNDS = 6;
const PACE = 0.3;
/** Draws each weight back to nothing, so that what one writer says counts for little. */
const FORGET = 7e-4;

/** The same numbers each time. */
function shuffled<T>(list: readonly T[], seed: number) {
  let state = seed;
  const next = () => {
    state = (state * 48271) % 2147483647;
    return state;
  };
  return list
    .map((one) => [next(), one] as const)
    .sort(([a], [b]) => a - b)
    .map(([, one]) => one);
}

/** Who tells of danger writes longer here than others. That says nothing of a message, so each length has its own share. */
const lengthOf = (signs: readonly number[]) => Math.min(7, Math.floor(Math.log2(signs.length)));

function learnFrom(from: readonly Example[]) {
  const count = kinds.length;
  const weights = new Float32Array(PLACES * count);
  const moved = new Float32Array(PLACES * count).fill(1e-6);
  const usual = new Float32Array(count);
  const byLength = Array.from({ length: 8 }, () => new Float32Array(count));
  for (let round = 1; round <= ROUNDS; round++)
    for (const { kind: right, signs } of shuffled(from, round)) {
      const length = byLength[lengthOf(signs)]!;
      const wrong = chances(
        signs,
        usual.map((share, kind) => share + length[kind]!),
        (at) => weights[at]!,
      );
      wrong[right]! -= 1;
      const share = 1 / Math.sqrt(signs.length);
      for (let kind = 0; kind < count; kind++) {
        usual[kind]! -= 0.02 * wrong[kind]!;
        length[kind]! -= 0.05 * wrong[kind]!;
        for (const sign of signs) {
          const at = sign * count + kind;
          const slope = wrong[kind]! * share + FORGET * weights[at]!;
          moved[at]! += slope * slope;
          weights[at]! -= (PACE * slope) / Math.sqrt(moved[at]!);
        }
      }
    }
  return { weights, usual };
}

function check() {
  for (const writer of new Set(all.map((one) => one.writer))) {
    const { weights, usual } = learnFrom(examples.filter((one) => one.writer !== writer));
    const judged = examples
      .filter((one) => one.writer === writer)
      .map(({ kind, signs }) => {
        const each = chances(signs, usual, (at) => weights[at]!);
        const harmless = kinds.reduce(
          (sum, name, at) => ((NO_DANGER as readonly string[]).includes(name) ? sum + each[at]! : sum),
          0,
        );
        return { isDanger: !(NO_DANGER as readonly string[]).includes(kinds[kind]!), chance: 1 - harmless };
      });
    const heard = (isDanger: boolean, least: number) => {
      const those = judged.filter((one) => one.isDanger === isDanger);
      return `${Math.round((100 * those.filter(({ chance }) => chance > least).length) / those.length)} %`;
    };
    const limits = [0.5, 0.6, 0.7, 0.75, 0.8, 0.85];
    console.log(
      writer,
      limits.map((at) => `${at}: ${heard(true, at)}, false ${heard(false, at)}`).join("; "),
    );
  }
}

function learn() {
  const { weights, usual } = learnFrom(examples);
  const size = Math.sqrt(weights.reduce((sum, weight) => sum + weight * weight, 0) / weights.length);
  const step = Number((0.75 * size).toPrecision(3));
  const letters = Array.from(weights, (weight) =>
    String.fromCharCode(80 + Math.max(-40, Math.min(40, Math.round(weight / step)))),
  );
  const learnt: Learnt = {
    from: versionOf(all),
    kinds,
    usual: Array.from(usual, (value) => Number(value.toFixed(3))),
    step,
    weights: letters.join(""),
  };
  writeFileSync("domain/symptoms/learnt.json", `${JSON.stringify(learnt, null, 2)}\n`);
  console.log(`Learnt from ${all.length} sentences.`);
}

if (process.argv[2] === "check") check();
else learn();
