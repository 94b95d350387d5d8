import { isOffer, ofAccidentsAlone } from "./facts";
import { refused } from "./headings";
import { inEnglish, linesInEnglish } from "./hindi";
import type { PolicyReading } from "./policy";
import { type Asked, askedIn, butAccidents, spelled } from "./question";
import { endedOn } from "./recommend";
import { answersIn, type Entry, ofEachIllness, saidBy } from "./search";
import { servedOn } from "./served";
import { called, price, TOPICS } from "./topics";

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
const ofEvery =
  /\b(?:all|any|every) (?:other )?(?:illness|disease|sickness|ailment)(?:e?s)?\W*$|^(?:not (?:covered ?: |for )(?:[^.]*, )?)?(?:illness|disease|sickness|ailment)(?:e?s)?(?: (?:is|are) not \w+)?(?=\W*$|,|\.)/i;

/** What holds for an illness that the policy does not name: "Hospital stays for any sickness" */
const ofAny =
  /^(?!.*\b(?:had|before joining|existing|existed|known|ped)\b|(?:\w+ ){0,2}(?:ambulance|donor)\b|(?:pre|post|\d+ days)\b).*(?:\b(?:any|all|every|each|other|new) (?:other |new )?(?:illness|sickness|disease|ailment|hospitali[sz]ation|stay)(?:e?s)?\b|(?:^|: )(?:illness|sickness)\b|\b(?:illness|sickness)(?:es)? (?:and|or|&) (?:accident|injur)|\b(?:accidents?|injur(?:y|ies)) (?:and|or|&) (?:illness|sickness)|\bin-?patient|\bhospitali[sz]ation\b(?! for (?:tests|observation))|\bhospital (?:stays?|treatment|bills|expenses|care)\b|\bstays? in (?:an? |the )?hospital|\badmi(?:ssion|tted)\b|\bfree (?:\w+ )?treatment\b|\bmedical care\b|(?:^|: )hospital(?:i[sz]ation)?(?=[,;]|$)|\bsurgical benefit\b|\bdaily (?:\w+ )?benefit\b|(?:^|: )(?:all )?(?:operations|surger(?:y|ies))\b(?! (?:for|of)\b))/i;

const ofStays = /\b(?:stay(?:s|ed|ing)?|hospitali[sz]\w+|admitted|in hospital|ill|sick|unwell)\b/i;

/** What takes a cover away or puts it off is told whatever else was found. */
function warnings(policy: PolicyReading, { treatments, isIllness }: Asked, isOfAny: boolean): string[] {
  const { exclusions = [], waitingPeriods = [] } = policy;
  const isOther = (line: string) =>
    isOfAny &&
    (exclusions.includes(line) ? !ofEachIllness.test(line) : !isIllness && !/accident/i.test(line));
  const all = [...exclusions, ...waitingPeriods].filter((line) => !isOther(line));
  const own = all.filter((line) => {
    const named = exclusions.includes(line) ? line.replace(butAccidents, " ") : line;
    return treatments.some((one) => one.test(named));
  });
  // "30 days, except accidents" names no illness.
  const isOfAll = (line: string) =>
    ofAll.test(line) || !askedIn(line.replace(/\baccident\w*/gi, " ")).treatments.length;
  const general = isIllness && (isOfAny || !own.length) ? waitingPeriods.filter(isOfAll) : [];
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

/** What neither an accident policy pays nor one for critical illnesses */
const ofBills =
  /\bin-?patient|\bhospitali[sz]ation|\bday-? ?care|\broom rent|\bpre-?existing|\bmaternity|\b(?:any|all) (?:other )?illness/i;

const ofIllness =
  /\b(?:illness|disease|sick|fever|dengue|malaria|typhoid|covid|cancer|heart|stroke|diabet\w*|sugar|kidney)\b/i;

const toPay =
  /^(?:how much|what) (?:do|must|should|will|shall) (?:i|we) (?:have to |need to )?pay(?: now)?\W*$/i;

const whomToCall = /\bwhom?\b.*\b(?:call|ring|phone|contact)\b/i;

/** Built only from what was read. What was not found may still stand in the policy, so the insurer is asked. */
export function answerInsuranceQuestion(written: string, policy: PolicyReading, now = Date.now()): string {
  const question = spelled(inEnglish(written));
  const named = askedIn(question);
  const isNamed = named.treatments.length + named.details.length + named.words.length > 0;
  const { coverageDetails = [], exclusions = [], waitingPeriods = [] } = policy;
  // "The first 30 days: only accidents" tells nothing of a broken leg, and neither does "Teeth, unless after an accident".
  const told = linesInEnglish(
    saidBy(policy).filter((line) => !(named.isHurt && waitingPeriods.includes(line))),
  );
  const isSaid = (treatments: readonly RegExp[]) =>
    told.some((line) => treatments.some((one) => one.test(line.replace(butAccidents, " "))));
  // "Jaundice" stands on no paper, but "Hospital stays for any sickness" does.
  const isOfAny =
    named.isOrdinary &&
    named.treatments.length > 0 &&
    !isSaid(named.treatments) &&
    linesInEnglish([...coverageDetails, ...waitingPeriods, ...exclusions]).some(
      (line) => ofEvery.test(line) || (ofAny.test(line) && !exclusions.includes(line)),
    );
  const asked = isOfAny
    ? {
        ...named,
        treatments: [ofAny, ...(named.isHurt ? named.treatments : [])],
        words: [],
        isIllness: !named.isHurt,
      }
    : named;
  const isOfTreatment = asked.treatments.length > 0;
  const topics = TOPICS.filter(
    ({ words, isGeneral }) => words.test(question) && !(isGeneral && isOfTreatment),
  );
  const [topic] = topics;

  const list = (!isNamed && !asked.persons.length && topic?.list?.(policy)) || [];
  const fact = topic?.fact?.(policy, now);
  const { found, isSure } = list.length
    ? {
        found: [...(fact ? [{ text: fact, isFact: true }] : []), ...list.map((text): Entry => ({ text }))],
        isSure: true,
      }
    : answersIn(policy, { text: question, asked, topics, isOfAny }, now);
  const facts = found.flatMap(({ text, isFact }) => (isFact ? text : []));
  // "Whom do I call for cashless?" asks for a number first.
  const { helpline = "" } = policy;
  if (helpline && whomToCall.test(question) && !found.some(({ text }) => text.includes(helpline)))
    facts.unshift(called(policy)!);
  const lines = found.flatMap(({ text, isFact }) => (isFact ? [] : text));
  // "Must I pay anything for the operation?", where all treatment is free
  // or "Is my son insured?", where others are
  if (!lines.length && (topic?.isGeneral ? asked.persons.length && !isOfTreatment : !topic?.isOpen))
    lines.push(...(topic?.list?.(policy) ?? []).slice(0, 4));
  // "Must I pay for my cataract operation?", where its own line names no share
  const share = topic?.isForAll && isOfTreatment ? topic.said : undefined;
  if (share && lines.length && !lines.some((line) => share.test(line)))
    lines.push(...(policy.limits ?? []).filter((line) => share.test(line)).slice(0, 4));
  const isCovered = lines.some((line) => coverageDetails.includes(line));
  // "Any other illness" is none that the policy names.
  if (asked.isIllness)
    lines.unshift(
      ...exclusions.filter((line) => ofEvery.test(line) && !(isCovered && /\bother\b/i.test(line))),
    );
  // "How much is paid if I stay six days?" is told by what holds for any stay.
  if (!lines.length && !facts.length && ofStays.test(question) && !topic?.roles?.includes("claim"))
    lines.push(...coverageDetails.filter((line) => ofAny.test(inEnglish(line))).slice(0, 3));
  // "How much do I have to pay?" asks for the premium where the paper names no share of one's own.
  const premium = !lines.length && !facts.length && toPay.test(question) && price(policy);
  if (premium) facts.push(premium);
  const isMissed = !lines.length && !facts.length;
  const more = [...(isMissed ? [] : warnings(policy, asked, isOfAny)), ...leftOut(policy, asked)];
  lines.push(...more.filter((line) => !lines.includes(line)));

  // "Premium: Rs 8,912" says nothing that "Your paper shows a premium of ₹8,912" did not.
  const factual = ` ${facts.join(" ").replace(/₹|[.,](?=\s|$)/g, " ")} `;
  const isRepeated = (line: string) => {
    const [, value] = /: (?:₹|rs\.? ?|inr ?)?([^:]*\d[^: ]*)$/i.exec(line) ?? [];
    return !!value && factual.includes(` ${value} `);
  };
  const ended = endedOn(policy, now);
  const begins =
    policy.firstDay &&
    Date.parse(`${policy.firstDay} 00:00 GMT+0530`) > now &&
    `The cover on your paper begins only on ${policy.firstDay}.`;
  const type = policy.policyType ?? "";
  // "Death: Rs 2,00,000" does not stand there for a heart attack, and a policy for cancer pays no bills for dengue.
  const isOfAccidents = saidBy(policy).some((line) => ofAccidentsAlone.test(line));
  const paysBills =
    !isOfAccidents &&
    saidBy(policy).some(
      (line) =>
        ofBills.test(line) &&
        !/accident|injur/i.test(line) &&
        !refused.test(line) &&
        !exclusions.includes(line) &&
        !waitingPeriods.includes(line),
    );
  const other = paysBills
    ? undefined
    : /accident/i.test(type) && ofIllness.test(question) && !/accident|injur/i.test(question)
      ? "Your policy is for accidents. For an illness it mostly pays nothing."
      : /critical illness/i.test(type) && asked.isIllness && !isCovered
        ? "Your policy pays a fixed sum for the illnesses that it names, and mostly no hospital bills."
        : undefined;
  // An accident waits for nothing, an old illness not only as long as a new one, and one of several waits tells nothing.
  const isUntold =
    isOfAny &&
    (named.isHurt ||
      named.treatments.some((one) => one.test("pre-existing")) ||
      lines.filter((line) => waitingPeriods.includes(line)).length > 1);
  const said = joined(
    ...facts.filter((fact) => fact !== ended),
    quoted(
      lines.filter((line) => !isRepeated(line)),
      isOfAny
        ? "Your policy does not name this. It says:"
        : isSure
          ? undefined
          : "I am not sure that this answers you. Your policy says:",
    ),
    !ended && !other && !isUntold && servedOn(policy, lines, asked.treatments, now),
  );
  const nothing =
    isMissed && joined(notFound(policy, isNamed), topic?.isOpen && !asked.details.length && fact);
  const { help, usual } = topic ?? {
    help: "You can ask me about the cover limit, maternity, claims, waiting periods, exclusions, the premium or the last day.",
  };
  const offer = isOffer(saidBy(policy)) && "Your paper is only an offer. It insures nobody yet.";
  return [offer, ended, begins, other, nothing, said, nothing && usual, help].filter(Boolean).join("\n\n");
}
