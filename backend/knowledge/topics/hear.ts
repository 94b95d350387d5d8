import { spellingOf } from "@/domain/symptoms/danger";
import { withoutAge } from "@/domain/symptoms/person";
import type { TopicId } from "@/domain/symptoms/topics";
import { type Kind, messages } from "./messages";

const kinds = [...new Set(messages.map(([kind]) => kind))];

/** How often each sign stands in the messages of each kind. */
const counts = new Map<number, Float32Array>();
const totals = new Float32Array(kinds.length);
for (const [kind, text] of messages) {
  const at = kinds.indexOf(kind);
  for (const sign of new Set(spellingOf(withoutAge(text)).flat())) {
    if (!counts.has(sign)) counts.set(sign, new Float32Array(kinds.length));
    counts.get(sign)![at]!++;
    totals[at]!++;
  }
}
const all = totals.reduce((sum, total) => sum + total, 0);
/** So many signs of a kind are taken for usual ones, as few messages prove little. */
const DOUBT = 1000;

/** By how much less a kind is heard that is not expected of whoever writes. */
const UNEXPECTED = 1.5;

/** What speaks for each kind, the most first: signs that stand oftener in its messages than in others, and the words of its topic. */
export function kindsOf(text: string, named: readonly TopicId[], unexpected: readonly string[] = []) {
  const signs = [...new Set(spellingOf(withoutAge(text)).flat())];
  const sums = new Float64Array(kinds.length);
  for (const sign of signs) {
    const count = counts.get(sign);
    if (!count) continue;
    const usual = count.reduce((sum, one) => sum + one, 0) / all;
    for (const at of kinds.keys())
      sums[at]! += Math.log(1 + (count[at]! + DOUBT * usual) / (totals[at]! + DOUBT) / usual);
  }
  const byName = (kind: Kind) =>
    kind === named[0] ? 2.5 : (named as readonly Kind[]).includes(kind) ? 1 : 0;
  return kinds
    .map((kind, at) => ({
      kind,
      score:
        sums[at]! / Math.sqrt(signs.length || 1) +
        byName(kind) -
        (unexpected.includes(kind) ? UNEXPECTED : 0),
    }))
    .sort((a, b) => b.score - a.score);
}
