import { isOffer } from "./facts";
import { inEnglish } from "./hindi";
import type { PolicyReading } from "./policy";
import { type Asked, askedIn, spelled } from "./question";
import { endedOn } from "./recommend";
import { isTold, linesFor, saidBy, tells } from "./search";
import { servedOn } from "./served";
import { TOPICS } from "./topics";
import { linesWith } from "./words";

const quoted = (sentences: readonly string[] = [], lead = "Your policy says:") =>
  sentences.length > 0
    ? [lead, ...new Set(sentences)].join("\n• ") +
      (sentences.some((sentence) => sentence.includes("…"))
        ? "\n“…” could not be read. Please look at your paper."
        : "")
    : undefined;

const joined = (...parts: readonly (string | false | undefined)[]) =>
  parts.filter(Boolean).join("\n") || undefined;

/** What is told where the paper does not name what was asked for. */
function notFound(policy: PolicyReading, isNamed: boolean): string {
  const { provider: _, policyNumber: __, ...pages } = policy;
  const { coverageDetails, waitingPeriods, helpline, policyType } = policy;
  const insurer = helpline ? `your insurer on ${helpline}` : "your insurer";
  if (!Object.keys(pages).length)
    return `I have not seen your policy yet. Upload its pages above, and I look there. Or ask ${insurer}.`;
  const fixed =
    isNamed &&
    /illness|accident/i.test(policyType ?? "") &&
    "A policy of this kind mostly pays a fixed sum for what it names, and no hospital bills.";
  if (!isNamed || !(coverageDetails || waitingPeriods))
    return joined(
      `I did not find this in the pages that you uploaded. Please look at your policy, or ask ${insurer}.`,
      fixed,
    )!;
  return joined(
    `I did not find this by name. Please ask ${insurer}.`,
    fixed,
    quoted(coverageDetails, "What your policy names as covered:"),
    quoted(waitingPeriods, "How long it makes you wait:"),
  )!;
}

/** Such a wait holds for an illness that it does not name. */
const ofAll =
  /\b(?:any|all|every|listed|specified|specific|planned|existing|old|known|declared) (?:\w+ )?(?:illness|disease|surger|operation|treatment|procedure|condition)|\bped\b/i;

/** "Never paid: all diseases" */
const ofEvery = /\b(?:all|any|every) (?:other )?(?:illness|disease|sickness|ailment)(?:e?s)?\W*$/i;

/** "Benefits that start later: Cataract", "Optional covers: Maternity" */
const limiting = /\b(?:later|only|option\w*|add-?ons?|extra|not|never|wait\w*|after|until)\b/i;

/** What takes a cover away or puts it off is told whatever else was found. */
function warnings(policy: PolicyReading, { treatments, words, isIllness }: Asked): string[] {
  const { exclusions = [], waitingPeriods = [] } = policy;
  const all = [...exclusions, ...waitingPeriods];
  const named = words.map((word) => linesWith(word, all)).filter(({ length }) => length < 4);
  const isMeant = (line: string) => treatments.some((one) => one.test(line));
  const doubts = saidBy(policy).filter((line) => isMeant(line) && limiting.test(line));
  const own = [...all.filter(isMeant), ...doubts, ...named.flat()];
  const general =
    own.length || !isIllness
      ? []
      : waitingPeriods.filter((line) => ofAll.test(line) || !askedIn(line).treatments.length);
  return [...new Set([...own, ...general])].slice(0, 4);
}

/** "Parents are not insured", "People who are not insured: sisters" */
const leftOut = (policy: PolicyReading, { persons }: Asked) =>
  saidBy(policy).filter((line) => {
    const [, before = "", behind = ""] =
      /^(.{3,}?)?\b(?:not|excluded|out|never)\b(?:[^:]{0,30}: (.*))?/i.exec(line) ?? [];
    // "Not covered: cosmetic surgery" tells nothing of a heart operation.
    return persons.some(
      (person) => person.test(before.slice(-50)) || (!person.test("surgery") && person.test(behind)),
    );
  });

/** Built only from what was read. What was not found may still stand in the policy, so the insurer is asked. */
export function answerInsuranceQuestion(written: string, policy: PolicyReading, now = Date.now()): string {
  const question = spelled(inEnglish(written));
  const asked = askedIn(question);
  const isOfTreatment = asked.treatments.length > 0;
  const isNamed = isOfTreatment || asked.details.length + asked.words.length > 0;
  const topic = TOPICS.find(({ words, isGeneral }) => words.test(question) && !(isGeneral && isOfTreatment));

  // "Parents are covered" tells neither what they pay themselves nor how long they wait.
  const telling = topic?.isForAll && {
    premium: policy.premium,
    waitingPeriods: saidBy(policy).filter((line) => isTold(topic, policy, line)),
  };
  const read = telling && !isNamed ? telling : policy;
  let found = linesFor(read, question, asked, topic?.isOpen && isNamed ? undefined : topic);
  const isUnknown = isOfTreatment || (topic?.isOpen && asked.words.length > 0);
  if (!found.length && !isUnknown && (!topic?.fact || topic.isPart || topic.isOpen))
    found = linesFor(read, question, asked, undefined, true);
  if (asked.isIllness) found.unshift(...(policy.exclusions ?? []).filter((line) => ofEvery.test(line)));
  const isMissed = isUnknown && !found.length;
  const more = [...(isMissed ? [] : warnings(policy, asked)), ...leftOut(policy, asked)];
  found.push(...more.filter((line) => !found.includes(line)));
  if (telling && isOfTreatment && !found.some((line) => isTold(topic, policy, line)))
    found.push(...linesFor(telling, question, { ...asked, treatments: [], details: [], words: [] }, topic));

  const isOwn = topic?.isOpen && isNamed && found.some((line) => tells(line, question));
  const fact = !isOwn && topic?.fact?.(policy, now);
  const isPersonal = found.some((line) => asked.persons.some((person) => person.test(line)));
  const isWhole = !isNamed && !isPersonal;
  const list = (isWhole && topic?.list?.(policy)) || [];
  const lines = list.length ? list : fact && isWhole && !topic?.isPart ? [] : found;

  const ended = endedOn(policy, now);
  const said = joined(fact, quoted(lines), !ended && servedOn(policy, lines, asked.treatments, now));
  const nothing = (isMissed || !said) && notFound(policy, isNamed);
  const { help, usual } = topic ?? {
    help: "You can ask me about the cover limit, maternity, claims, waiting periods, exclusions, the premium or the last day.",
  };
  const offer = isOffer(saidBy(policy)) && "Your paper is only an offer. It insures nobody yet.";
  return [offer, fact !== ended && ended, nothing, said, nothing && usual, help].filter(Boolean).join("\n\n");
}
