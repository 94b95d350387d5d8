import { emergenciesAsked } from "@/domain/insuranceQuestions";
import { danger, factsIn } from "@/domain/symptoms/danger";
import { FACTS } from "@/domain/symptoms/facts";
import { AID } from "@/domain/symptoms/firstAid";
import { personIn } from "@/domain/symptoms/person";
import { firstAidFor } from "@/domain/symptoms/plan";
import { isOf, SUBJECTS } from "../lines/subjects";
import { amountsIn, isOffer, ofAccidentsAlone, PERSON, rupees } from "./facts";
import { refused, shared } from "./headings";
import type { PolicyReading } from "./policy";
import { type Asked, askedIn, butAccidents, namesIllness, SINGLE } from "./question";
import { endedOn } from "./recommend";
import { answersIn, type Entry, saidBy } from "./search";
import { firstWait, servedOn } from "./served";
import { below, OF_TREATMENTS, TOPICS } from "./topics";
import { isSame, stemsOf } from "./words";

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

/** "Not covered: hospital expenses" */
const ofStays =
  /\b(?:hospital|medical) (?:bills?|expenses?|charges?)\b[^.,]* (?:is|are) not \w+\W*$|\bno (?:hospital|medical) (?:bills?|expenses?)\b|^(?:not covered: )?treatment (?:taken )?(?:in|within|inside) india\b|^(?:not covered: )?(?:all |any )?(?:hospital|in-?patient|hospitali[sz]ation) ?(?:bills?|expenses?|charges?|stays?|treatment)?(?: and medicines?)?(?: (?:inside|within|in) india)?(?: (?:is|are) not \w+)?\W*$/i;

/** "Never paid: all diseases" */
const ofEvery =
  /\b(?:all|any|every) (?:other )?(?:illness|disease|sickness|ailment)(?:e?s)?(?: (?:is|are) not \w+)?\W*$|\bno (?:claims?|cover|money|payment) (?:\w+ )?(?:for|in case of) (?:an? |any )?(?:illness|disease|sickness|ailment)(?:e?s)?(?: of any kind)?\W*$|^(?:not (?:covered ?: |for )(?:[^.]*, )?)?(?:illness|disease|sickness|ailment)(?:e?s)?(?: (?:is|are) not \w+)?(?=\W*$|,|\.)/i;

const ofOld = /\bexist|\b(?:old|earlier|past) (?:illness|disease)/i;

/** What takes a cover away or puts it off is told whatever else was found. */
function warnings(policy: PolicyReading, { treatments, isIllness }: Asked, isNamed: boolean): string[] {
  const { exclusions = [], waitingPeriods = [], coverageDetails = [] } = policy;
  const own = [
    ...exclusions.filter((line) => isOf(line.replace(butAccidents, " "), treatments)),
    ...waitingPeriods.filter((line) => isOf(line, treatments)),
  ];
  const general =
    isIllness && (/critical/i.test(policy.policyType ?? "") || !(isNamed && own.length))
      ? [
          // "Old illnesses: covered from day one" tells as much as "after 3 years".
          ...coverageDetails.filter((line) => ofOld.test(line)),
          // "Hernia: 12 months" keeps nobody with a weak heart waiting, and "listed illnesses" may.
          ...waitingPeriods.filter(
            (line) =>
              isOf(line, ["firstdays", "named", "existing"]) &&
              !isOf(line, ["selfharm"]) &&
              (!isOf(line, SINGLE) ||
                isOf(line, ["existing"]) ||
                /\b(?:other|listed|named|specified|such as|etc)\b/i.test(line)),
          ),
        ]
      : [];
  return [...new Set([...own, ...general])].slice(0, 4);
}

/** "In an emergency you may go to any hospital." */
const anyHospital =
  /^(?!.*\b(?:not|only|exclu\w*)\b).*\b(?:treat(?:ed|ment)|admitted)\b.*\b(?:anywhere|in any hospital)\b|^(?=.*\bhospital)(?=.*\bemergenc).*\b(?:any|nearest|other|outside|not (?:\w+ ){0,3}(?:list\w*|recogni[sz]ed|empanelled|network|panel))\b/i;

const hasAmount = /(?:₹|\b(?:rs|inr)\b\.?) ?\d|\d,\d{3}|\b\d{4,}\b|\blakh/i;
/** "Early cancer: 25%" */
const isPart = /(?<![\d.])\d{1,2}(?:\.\d+)? ?(?:%|per ?cent)/i;

/** "All amounts are in euros" */
const abroad =
  /\b(?:amounts?|figures?|limits?|sums?|benefits?|values?)\b[^.\d]{0,30}\bin (?:usd|eur|gbp|(?:us )?dollars?|euros?|pounds?|dirhams?)\b(?!.*\d)/i;

const forAnyDeath =
  /^(?!.*\b(?:accident\w*|suicide|not|no|nominee|child\w*|certificate)\b).*\b(?:on|after|in case of) (?:the )?death\b.*\d{3}/i;
const forCritical = /^(?:\w+: )?critical illness(?:es)?\b[^.]*(?:₹|\brs\b)/i;

const ofSum =
  /(\d+(?:\.\d+)?) ?(?:%|per ?cent) of (?:the |your )?(?:(?:base|basic|annual|total) )?(?:sum insured\b|limit of indemnity\b|s\.?i\b)/gi;

/** "Room rent: 1% of the sum insured a day": nobody reckons that at a hospital's desk. */
function reckoned(lines: readonly string[], { sumInsured = "" }: PolicyReading) {
  const [sum, ...others] = amountsIn(sumInsured);
  const shares = [
    ...new Set(
      // "2% of the sum insured, at most Rs 5,000"
      lines.flatMap((line) =>
        hasAmount.test(line) ? [] : [...line.matchAll(ofSum)].map(([, share]) => Number(share)),
      ),
    ),
  ].filter((share) => share < 100);
  if (!sum || others.length || !shares.length || shares.length > 2 || sumInsured.endsWith("day")) return;
  return `Of ${sumInsured}, ${shares.map((share) => `${share}% is ${rupees((sum * share) / 100)}`).join(" and ")}.`;
}

/** "The bill is 3.5 lakh": how much of it a policy pays that pays only above its deductible. */
function aboveDeductible(question: string, { deductible = "", sumInsured = "" }: PolicyReading) {
  const [first] = amountsIn(deductible);
  const bills = question
    .split(/[,;?]\s|\. | (?:and|but|aur) /)
    .filter((part) => /\b(?:bills?|estimate\w*|costs?|charg\w+|expen\w+|package)\b/i.test(part))
    .flatMap(amountsIn)
    .map(Math.round);
  const [bill] = bills;
  if (!first || !bill || bills.length > 1 || bill < 1000) return;
  const [sum = Number.POSITIVE_INFINITY] = amountsIn(sumInsured);
  return bill > first
    ? `Of ${rupees(bill)}, that is at most ${rupees(Math.min(bill - first, sum))}.`
    : `${rupees(bill)} alone is not above that.`;
}

/** "Your family is not insured", "Not covered: family members" */
const ofFamily =
  /^(?:.*: )?(?:your |the |other )?(?:family|dependants|relatives)(?: members?)?(?: (?:is|are))?\W*$/i;

/** "Parents are not insured", "People who are not insured: sisters" */
const leftOut = (policy: PolicyReading, { persons }: Asked) =>
  saidBy(policy).filter((line) => {
    const [, before = "", behind = ""] =
      /^(.{3,}?)?\b(?:not|excluded|out|never)\b(?:[^:]{0,30}: (.*))?/i.exec(line) ?? [];
    return persons.some((person) =>
      [before.slice(-50), behind].some((who) => person.test(who) || ofFamily.test(who)),
    );
  });

/** What one's own share is, and who is insured, where the lines that answer do not tell it. */
function besides(
  policy: PolicyReading,
  { text, subjects, treatments, persons }: Asked,
  lines: readonly string[],
  { isSure, isOfShares }: { isSure: boolean; isOfShares: boolean },
): string[] {
  const shares = (policy.limits ?? []).filter((line) => shared.test(line));
  // "Must I pay for my cataract operation?", where its own line names no share; "they want money first"
  const asksToPay = (isOfShares || subjects.includes("deposit")) && !lines.some((line) => shared.test(line));
  // "Is my father's hernia operation covered?" He may have to pay a part.
  const ofParents = /\b(?:father|mother|parents?|in-?laws?)\b/i.test(text)
    ? shares.filter((line) =>
        /\b(?:ages?|aged|years|parents?|seniors?|elder\w*|(?:above|over) \d\d)\b/i.test(line),
      )
    : [];
  // "Can I use my card for my mother-in-law?", where others are insured
  const insured = TOPICS.insured!.list!(policy) ?? [];
  const named = insured.filter((line) => persons.some((one) => one.test(line)));
  const isTold = lines.some((line) => persons.some((one) => one.test(line)));
  const asksForWhom =
    persons.length > 0 &&
    (treatments.length
      ? // "My father needs a bypass", where only others are insured
        !isTold
      : subjects.some((one) => ["insured", "parents", "children", "join", "card"].includes(one)) &&
        !lines.some((line) => insured.includes(line) && (isSure || persons.some((one) => one.test(line)))));
  // "Parents: half of these amounts", "Parents' claims: 20% from your pocket"
  const ofThem = treatments.length
    ? saidBy(policy).filter((line) => {
        const [, who = ""] =
          /^([a-z-]+)['’]?(?: claims?)?: (?!.*\b(?:name|age|born|dob)\b)/i.exec(line) ?? [];
        return persons.some((one) => one.test(who)) && !insured.includes(line);
      })
    : [];
  return [
    ...(asksToPay ? shares.slice(0, 4) : []),
    ...ofThem.slice(0, 2),
    ...(asksForWhom ? (named.length ? named : insured).slice(0, 4) : []),
    ...ofParents,
  ].filter((line) => !lines.includes(line));
}

/** What is asked of a policy that pays a hospital's bills */
const OF_BILLS = new Set(["cashless", "deposit", "network", "outside", "room", "icu"]);

/** "Ramesh Gupta, husband, 64", "Self: born 12-03-1962" */
const ofParentsAge =
  /\b(?:self|spouse|wife|husband)\b.*(?:(?<![\d/.,-])(?:4[5-9]|[5-9]\d)(?![\d/.,-]*\d)|\b19[3-7]\d\b)|(?<![\d/.,-])(?:4[5-9]|[5-9]\d)(?![\d/.,-]*\d).*\b(?:self|spouse|wife|husband)\b/i;

/** "Is my father covered?", where a table names himself and his wife. Not where any line may speak of him. */
function unnamed(policy: PolicyReading, { persons, relative }: Asked) {
  const rows = saidBy(policy).filter((line) => PERSON.test(line) && !/\bnominee/i.test(line));
  const isTable = TOPICS.insured!.list!(policy)?.some((line) =>
    /\b(?:self|spouse|wife|husband)\b/i.test(line),
  );
  // Who asks for papa may be a child of these.
  const isOfChild =
    /^(?:father|mother|dad|daddy|mom|mum|parents)$/.test(relative ?? "") &&
    rows.some((row) => ofParentsAge.test(row));
  return relative && isTable && !isOfChild && !rows.some((line) => persons.some((one) => one.test(line)))
    ? `Nobody on your paper is insured as ${relative}. Look whether the name is there.`
    : undefined;
}

/** "There is no cashless facility under this plan" */
const withoutCashless =
  /\b(?:no|without) (?:\w+ )?cashless\b|\bcashless\b[^.:]*(?:: ?|\b(?:is|are) )(?:not?|nil|n\/?a)\b|\bcashless\b[^.]*\bnot (?:available|allowed|offered|provided|possible)\b/i;

/** "Inform us within 24 hours of an emergency admission" */
const ofAdmission =
  /^(?=.*\b(?:emergenc|unplanned|admi(?:t|ss)|hospitali))(?=.*\b(?:hours?|hrs|days?|immediately|at once)\b).*\b(?:inform|intimat|notif|tell|call|ring|phone)/i;

/** Who asks whether a heart attack is covered may be having one. */
const helpFirst =
  "Is this happening now? Call 112 or send an SOS first. A hospital treats an emergency before anybody asks about insurance.";

const listenTo = `Does somebody think of ending their life? ${AID.talk}`;

/** The insurer is told later. */
function afterAdmission({ helpline, claimSteps = [] }: PolicyReading, lines: readonly string[]) {
  const tell = `Tell your insurer after the admission${helpline ? `, on ${helpline}` : ""}`;
  const own = claimSteps.find((line) => ofAdmission.test(line) && !lines.includes(line));
  return own ? quoted([own], `${tell}:`) : `${tell}.`;
}

/** What an illness is not paid with */
const OF_OTHERS = [...SINGLE, "maternity", "newborn", "ambulance", "checkup", "death", "disability", "donor"];

/** What neither an accident policy pays nor one for critical illnesses */
const ofBills =
  /\bin-?patient|\bhospitali[sz]ation|\bday-? ?care|\broom rent|\bpre-?existing|\bmaternity|\b(?:any|all) (?:other )?illness/i;

const OF_DEATH =
  /\b(?:die[sd]?|dying|dead|death|kill\w*|suicid\w*|hang\w*|jump\w*|gone|burden|end (?:it|my|his|her)|jee?n[aei]|mar(?:n[aei]|u+|oon)?|mar ja\w*|khudkushi|a+tmahatya|phansi|fansi|zindagi)\b|आत्महत्या|ख़ुदकुशी|खुदकुशी|मर|जीना|फांसी|फाँसी/i;

/** Whether it is somebody's own wish, or a relative threatens it now. "No FIR was written, does it matter" may sound of it, too. */
const isThreat = (written: string) =>
  (danger(written).chance > 0.85 || OF_DEATH.test(written)) &&
  (personIn(written).isSelf !== false || (factsIn(written)?.threat ?? 1) > FACTS.threat);

/** Built only from what was read. What was not found may still stand in the policy, so the insurer is asked. */
export function answerInsuranceQuestion(written: string, policy: PolicyReading, now = Date.now()): string {
  const emergencies = emergenciesAsked([written]);
  // Who wants to die is told nothing of money.
  const isSuicide = emergencies.includes("suicide");
  if (isSuicide && isThreat(written)) return firstAidFor(emergencies, [written]);
  const asked = askedIn(written, emergencies);
  const { subjects, treatments, want, persons, isIllness, isHurt } = asked;
  const { coverageDetails = [], exclusions = [], waitingPeriods = [], policyType: type = "" } = policy;
  const topic = treatments.length
    ? (OF_TREATMENTS[want] ?? TOPICS.covers)
    : want === "share" && subjects.includes("copay")
      ? OF_TREATMENTS.share
      : TOPICS[subjects[0] ?? ""];
  const known = Object.entries(TOPICS).flatMap(([subject, { fact }]): Entry[] => {
    // Whoever joined later may be insured since another day, and a treatment has its own limit.
    const isOther =
      subject === "begin"
        ? persons.length + treatments.length > 0
        : subject === "number"
          ? // "Complaint number"
            subjects[0] === "complaint"
          : subject === "sum" && treatments.length > 0;
    const text = !isOther && fact?.(policy, now);
    return text ? [{ text, subject }] : [];
  });
  const list = (topic?.list?.(policy) ?? []).map((text): Entry => ({ text }));
  // "How do I claim?" may mean with and without cashless, and "waiting period?" every one.
  const isShort = asked.stems.length < 4 && (want === "how" || want === "wait");
  const isWhole = topic?.isWhole || (isShort && /^(?:claimback|firstdays|named)$/.test(subjects[0] ?? ""));
  const told =
    isWhole && asked.isClear && !treatments.length && list.length
      ? { found: list, isSure: true, isNamed: true }
      : answersIn(policy, asked, known);
  const { isSure, isNamed } = told;
  // "Is my father insured?", where others are
  const found = told.found.length || treatments.length ? told.found : list.slice(0, 4);
  const facts = [...new Set(found.flatMap(({ text, subject }) => (subject ? text : [])))];
  const lines = found.flatMap(({ text, subject }) => (subject ? [] : text));
  const share = topic === OF_TREATMENTS.share && lines.length ? topic : undefined;
  if (lines.length) lines.push(...besides(policy, asked, lines, { isSure, isOfShares: !!share }));
  const first = share && !treatments.length && share.fact?.(policy, now);
  if (first && !facts.includes(first)) facts.unshift(first);
  const above = aboveDeductible(asked.text, policy);
  if (above) {
    const kept = facts.filter((fact) => !fact.includes(below(policy)!));
    facts.splice(0, facts.length, `${below(policy)} ${above}`, ...kept);
  }
  // "Stroke" is paid with the whole sum, and does not say so.
  const meant = isHurt ? [...treatments, "death", "disability"] : treatments;
  const isOfSum = /critical|accident/i.test(type) && (want === "amount" || subjects.includes("sum"));
  // "Cancer" stands beside "Early cancer: 25%".
  const named = coverageDetails.filter((line) =>
    stemsOf(line).some((word) => asked.names.some((name) => isSame(name, word))),
  );
  if (isOfSum) lines.unshift(...named.filter((line) => !lines.includes(line)).slice(0, 3));
  const paid = lines.filter((line) => coverageDetails.includes(line) && isOf(line, meant));
  const isPriced = (line: string) => hasAmount.test(line) || isPart.test(line);
  const mostShared = (rows: readonly string[]) =>
    Math.max(
      0,
      ...rows.map(
        (row) => stemsOf(row).filter((word) => asked.stems.some((other) => isSame(word, other))).length,
      ),
    );
  const paysWhole =
    isOfSum &&
    // "Not covered: skin cancer" tells more of it than "Cancer".
    mostShared(exclusions) <= mostShared(coverageDetails) &&
    treatments.length > 0 &&
    paid.length > 0 &&
    // "Open heart surgery" beside "Angioplasty (10%)"
    (!paid.some(isPriced) || named.some((line) => !isPriced(line)));
  const whole = paysWhole && /\d/.test(policy.sumInsured ?? "") && TOPICS.sum?.fact?.(policy, now);
  if (whole) facts.unshift(whole);
  // "Notify us on the same day" names no telephone.
  const called = subjects[0] === "tell" && lines.length > 0 && TOPICS.contact?.fact?.(policy, now);
  if (called && !facts.includes(called) && !lines.some((line) => /\d{3}[ -]?\d{3}/.test(line)))
    facts.push(called);
  // Nobody names a weak heart who pays for all old illnesses.
  const isOld =
    isIllness && !treatments.includes("infection") && coverageDetails.some((line) => ofOld.test(line));
  const isCovered = lines.some((line) => coverageDetails.includes(line));
  // Who ran to the nearest hospital is told so first.
  if (subjects.some((one) => one === "outside" || one === "network"))
    lines.unshift(...saidBy(policy).filter((line) => anyHospital.test(line)));
  // "He died of a heart attack", where any death is paid, and "Critical illness: Rs 10,00,000" beside it
  const ofAnyDeath =
    !/accident/i.test(type) && /\b(?:die[sd]|death|dead|passed away|expired|no more)\b/i.test(asked.text)
      ? saidBy(policy).filter((line) => forAnyDeath.test(line))
      : [];
  const ofCritical =
    isIllness && !isCovered && /critical/i.test(type)
      ? saidBy(policy).filter((line) => forCritical.test(line))
      : [];
  lines.unshift(...(ofAnyDeath.length ? ofAnyDeath : ofCritical).filter((line) => !lines.includes(line)));
  // "Any other illness" is none that the policy names.
  if (isIllness)
    lines.unshift(
      ...exclusions.filter((line) => {
        // "Any illness other than cancer"
        const [, every = line, but = ""] = /^(.*?) (?:other than|except|but) (.*)$/i.exec(line) ?? [];
        return ofEvery.test(every) && !isOf(but, treatments) && !(isCovered && /\bother\b/i.test(every));
      }),
    );
  if (isIllness || isHurt)
    lines.push(...exclusions.filter((line) => ofStays.test(line) && !lines.includes(line)));
  // "My leg is broken": only what is lost for good has a sum.
  if (isHurt && /accident/i.test(type) && !lines.some((line) => coverageDetails.includes(line)))
    lines.unshift(...coverageDetails.filter((line) => isOf(line, ["disability"])).slice(0, 3));
  // Of "Dengue, malaria" alone, nobody learns how much it is.
  if (isIllness && want === "amount" && isCovered && !whole && !lines.some(isPriced))
    lines.push(
      ...coverageDetails.filter((line) => hasAmount.test(line) && !isOf(line, OF_OTHERS)).slice(0, 3),
    );
  // "Insured person: P K Raghavan, Exclusion Diabetes"
  lines.push(
    ...saidBy(policy).filter(
      (line) =>
        /, exclu(?:sions?|ded):? (?!nil|none|no\b|-)/i.test(line) &&
        isOf(line, treatments) &&
        !lines.includes(line),
    ),
  );
  // "Why was it rejected?"
  if (subjects[0] === "complaint" && /\bwhy\b/i.test(asked.text))
    lines.unshift(...(TOPICS.complaint!.list!(policy) ?? []));
  const isMissed = !lines.length && !facts.length && !isOld;
  const more = [
    ...(isMissed ? [] : warnings(policy, asked, isNamed)),
    ...leftOut(policy, asked),
    ...(lines.some((line) => /: .*\d{3}/.test(line))
      ? saidBy(policy).filter((line) => abroad.test(line))
      : []),
  ];
  lines.push(...more.filter((line) => !lines.includes(line)));
  // "Not covered: angioplasty" stands first where nothing else is said of stents, and "OPD: Not covered" of a doctor's visit.
  const sure = treatments.filter((one) => asked.speaks[SUBJECTS.indexOf(one)]! > 0.6);
  if (
    (!isIllness || /critical/i.test(type)) &&
    !lines.some((line) => coverageDetails.includes(line) && isOf(line, treatments))
  )
    lines.unshift(...lines.filter((line) => exclusions.includes(line) && isOf(line, sure)));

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
    : /accident/i.test(type) && !isHurt && (isIllness || asked.stems.some(namesIllness))
      ? "Your policy is for accidents. For an illness it mostly pays nothing."
      : /critical illness/i.test(type) &&
          !ofAnyDeath.length &&
          ((isIllness && !isCovered) || OF_BILLS.has(subjects[0]!))
        ? "Your policy pays a fixed sum for the illnesses that it names, and mostly no hospital bills."
        : undefined;
  // A fever waits only for the first days, and a hernia perhaps for as long as "listed illnesses".
  const isNew = treatments.every((one) => one === "infection");
  const waits = isNamed ? (sure.length ? sure : treatments) : isNew ? [...treatments, "firstdays"] : [];
  const mayWait = !ended && !other && !isHurt;
  // "My kidney failed in 2022"
  const [year = Infinity] =
    /(?<!\b(?:policy|bought|insured|joined|started) (?:since|in) )\b(?:19|20)\d\d\b/.exec(asked.text) ?? [];
  const isEarlier = asked.isEarlier || Number(year) < Number(policy.firstDay?.slice(-4));
  const own = mayWait ? servedOn(policy, lines, { treatments: waits, persons }, now) : undefined;
  // "Any illness in the first 90 days" holds for each.
  const isOfCover = treatments.length > 0 || lines.some((line) => coverageDetails.includes(line));
  const early = mayWait && isOfCover ? firstWait(policy, asked, now) : undefined;
  if (early?.until && !isEarlier) lines.unshift(...early.lines);
  if (isEarlier)
    lines.unshift(...[...exclusions, ...waitingPeriods].filter((line) => isOf(line, ["existing"])));
  const missing = emergencies.length ? undefined : unnamed(policy, asked);
  // Beside "Old illnesses: 36 months", nobody would know which wait is over.
  const waited = lines.filter((line) => waitingPeriods.includes(line));
  const said = joined(
    missing,
    early?.until &&
      !isEarlier &&
      `An illness is covered only from ${early.until} on, or earlier if you were insured before without a break.`,
    ...facts.filter((fact) => fact !== ended && !facts.some((one) => one !== fact && one.includes(fact))),
    quoted(
      lines.filter((line) => !isRepeated(line)),
      !isNamed && (isIllness || isHurt)
        ? "Your policy does not name this. It says:"
        : (isSure && isNamed) || (missing && !treatments.length)
          ? undefined
          : "I am not sure that this answers you. Your policy says:",
    ),
    (want === "amount" || want === "share" || subjects.includes("room")) && reckoned(lines, policy),
    own
      ? !(own.until && own.until === early?.until) && own.text
      : !early?.until &&
          !treatments.includes("existing") &&
          waited.length === 1 &&
          early?.lines.includes(waited[0]!) &&
          early.text,
  );
  const offer = isOffer(saidBy(policy)) && "Your paper is only an offer. It insures nobody yet.";
  const paragraphs = (...parts: readonly (string | false | undefined)[]) =>
    parts.filter(Boolean).join("\n\n");
  if (emergencies.length)
    return paragraphs(
      helpFirst,
      isSuicide && listenTo,
      offer,
      ended,
      begins,
      other,
      isMissed ? "I did not find this on your paper." : said,
      afterAdmission(policy, lines),
    );
  const nothing = isMissed && notFound(policy, treatments.length > 0);
  const { help, usual } = topic ?? {
    help: "You can ask me about the cover limit, maternity, claims, waiting periods, exclusions, the premium or the last day.",
  };
  const isOfOther = !!other && OF_BILLS.has(subjects[0]!);
  const isRefuted =
    help?.includes("network hospital") && saidBy(policy).some((line) => withoutCashless.test(line));
  return paragraphs(
    subjects.includes("selfharm") && listenTo,
    offer,
    ended,
    begins,
    other,
    nothing,
    said,
    nothing && usual,
    !isOfOther &&
      (isRefuted ? "You pay the hospital first. Keep every bill, report and the discharge paper." : help),
  );
}
