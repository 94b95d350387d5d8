import { amountsIn } from "./facts";
import { linesInEnglish } from "./hindi";
import type { PolicyReading } from "./policy";
import type { Asked } from "./question";
import { isName } from "./rows";
import type { Topic } from "./topics";
import { isSame, likeness, linesWith, stemsOf } from "./words";

const listedBy = ({
  coverageDetails = [],
  limits = [],
  waitingPeriods = [],
  exclusions = [],
  claimSteps = [],
}: PolicyReading) => [coverageDetails, limits, waitingPeriods, exclusions, claimSteps].flat();

/** All sentences of the policy, whether they give or refuse. */
export function saidBy({ said = [], ...policy }: PolicyReading): string[] {
  const told = said.join("\n");
  return [...said, ...listedBy(policy).filter((sentence) => !told.includes(sentence))];
}

/** What a question wants to hear, and how that looks on paper. */
const KINDS: readonly (readonly [asked: RegExp, said: RegExp])[] = [
  [
    /\b(?:when|how (?:many (?:days|months|years)|long|soon|early|fast|quickly)|days|hours|deadline|until|from (?:the first|which)|first day|time limit)\b/i,
    /\b(?:days?|hours?|hrs|weeks?|months?|years?|immediately|right away|\d\d? \w{3,9}|\d{4})\b/i,
  ],
  [
    /\bhow much|\blimit|\bmaximum|\bamount|\bmoney|\bwhat do (?:i|we) get/i,
    /₹|…|\b(?:rs|inr)\b|\d{3}|%|\b(?:lakhs?|actuals?|no (?:cap|limit)|per ?cent)\b/i,
  ],
];

/** Whether a line tells what the question wants to hear, such as an amount. */
export const tells = (line: string, question: string) =>
  KINDS.every(([wanted, said]) => !wanted.test(question) || said.test(line));

export const isTold = ({ said, list }: Topic, policy: PolicyReading, line: string) =>
  said?.test(line) || list?.(policy)?.includes(line);

/** How many words a row's name has, where all of them were asked for: "Member ID" */
function labelled(line: string, question: string) {
  const [, name = ""] = /^(?!not covered)([^:]{2,40}): /i.exec(line) ?? [];
  const asked = stemsOf(question);
  const words = stemsOf(name);
  return words.every((word) => asked.some((other) => isSame(word, other))) ? words.length : 0;
}

/**
 * The policy's own lines that answer a question best: those with what it names, and of them those of its topic. With
 * `isWide`, lines that are only like it are enough.
 */
export function linesFor(
  policy: PolicyReading,
  question: string,
  asked: Asked,
  topic?: Topic,
  isWide = false,
) {
  const all = saidBy(policy);
  const told = linesInEnglish(all);
  const listed = listedBy(policy);
  const alike = likeness(question, told);
  const { details, persons } = asked;
  // "A nurse at home": where no line names the treatment, the other words may.
  const treatments = asked.treatments.filter((treatment) => told.some((line) => treatment.test(line)));
  const isOther = asked.treatments.length > treatments.length && !treatments.length;
  const words = asked.words
    .map((word) => linesWith(word, told))
    .filter(({ length }) => length <= Math.max(3, all.length / 4));
  // What the policy costs tells nothing of what it pays.
  const [price = 0] = topic?.said?.test("premium") ? [] : amountsIn(policy.premium ?? "");
  const sums = amountsIn(question).filter((sum) => sum >= 1000);
  const rated = all.map((line, at) => {
    const text = told[at]!;
    const count = (tests: readonly RegExp[]) => tests.filter((test) => test.test(text)).length;
    const isTelling = tells(text, question);
    const named = count(treatments);
    const own =
      named * 4 +
      (count(details) + words.filter((lines) => lines.includes(text)).length) * 3 +
      count(persons) * (named ? 0.5 : 4) +
      (!named && isTelling ? Math.min(2, labelled(text, question)) * 2 : 0) +
      (sums.length && amountsIn(text).some((sum) => sums.includes(sum)) ? 2 : 0);
    const ofTopic = topic && (isTold(topic, policy, line) || topic.said?.test(text)) ? 3 : 0;
    // A title names many things, and says nothing of them.
    const isBare = isName(line) && line.split(" ").length < 7 && !listed.includes(line);
    const isWord = words.some((lines) => lines.includes(text));
    const isPrice = price > 0 && amountsIn(text).includes(price);
    const isMeant = isPrice
      ? false
      : treatments.length
        ? named && !isBare
        : isOther
          ? isWord
          : own || ofTopic || (isWide && isTelling && alike[at]! >= 1.5);
    // "Intermediary" is told with who that is.
    const below = isBare && !line.includes(":") ? all[at + 1] : undefined;
    return {
      line: below ? `${line}: ${below}` : line,
      rate: isMeant ? own + ofTopic + Number(isTelling) + alike[at]! : 0,
    };
  });
  const best = Math.max(...rated.map(({ rate }) => rate));
  return rated
    .filter(({ rate }) => rate > 1 && rate >= best * 0.7)
    .sort((a, b) => b.rate - a.rate)
    .slice(0, 5)
    .map(({ line }) => line);
}
