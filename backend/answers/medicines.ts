import { listed } from "@/domain/symptoms/topics";
import { capital } from "@/domain/text";
import { allergiesIn, allergyTo } from "../knowledge/medicines/allergy";
import { medicineCard } from "../knowledge/medicines/card";
import { checkMedicines, dangerOf, effectOf } from "../knowledge/medicines/check";
import type { Medicine } from "../knowledge/medicines/classes";
import {
  CONDITIONS,
  type Condition,
  FOR_CHILDREN,
  isForChild,
  ON_BLOOD_THINNERS,
  WHILE_BREASTFEEDING,
} from "../knowledge/medicines/conditions";
import { findConditions, findMedicines, foodsIn, packetsIn } from "../knowledge/medicines/find";
import type { Thing } from "../knowledge/medicines/groups";
import { type Opinion, opinionOn } from "../knowledge/medicines/opinion";
import { judge, secondOpinionOn } from "../knowledge/medicines/secondOpinion";
import { type Answer, type Listener, medicineNames } from "./answer";
import { complaintIn, openComplaint } from "./complaints";
import { whose } from "./whom";

const DRUG_CHECK = { icon: "💊", label: "Drug Check", route: "/main/drug-interaction" };
const SECOND_OPINION = { icon: "🩺", label: "Second Opinion", route: "/main/second-opinion" };

const ASK_FIRST =
  "Do not stop or change a prescribed medicine by yourself: ask your doctor or chemist before the next dose.";

const isForTwo = /pregnan|breast ?feed|garbh|doodh pila/i;
const isPregnant = /pregnan|garbh/i;
const isBreastfeeding = /breast ?feed|doodh pila/i;

const isKidney =
  /\b(kidneys?|gurd[ae]|renal)\b.*\b(problem|issue|trouble|kharab|weak|kamzor|fail\w*|damage\w*|disease|patient|bima+ri)\b|\b(weak|bad|damaged|one|single) kidneys?\b|\bcreatinine\b.*\b(high|badh\w*|zyada|raised)\b|\bdialysis\b/i;

const PREGNANCY = CONDITIONS.filter(({ name }) => name === "Pregnancy");

/** The illnesses that a text names: "Can I take it with weak kidneys?" */
const toldIn = (text: string) => [
  ...(isForChild.test(text) ? [FOR_CHILDREN] : []),
  ...(/\bthinners?\b|khoo?n patla/i.test(text) ? [ON_BLOOD_THINNERS] : []),
  ...findConditions(isKidney.test(text) ? `${text}\nCKD` : text),
  ...(isPregnant.test(text) ? PREGNANCY : []),
  ...(isBreastfeeding.test(text) ? [WHILE_BREASTFEEDING] : []),
];

/** What one of these illnesses has against a medicine. */
function objection(
  holds: readonly Medicine[],
  conditions: readonly Condition[],
  standing: Opinion["standing"],
) {
  const found = holds
    .map((medicine) => opinionOn(medicine, conditions))
    .find((opinion) => opinion?.condition && opinion.standing === standing);
  return found && `${medicineNames(holds)}: ${found.why}`;
}

/** Taken when needed, beside what somebody takes every day. */
const isAgainstPain = (holds: readonly Medicine[]) =>
  holds.some(({ class: kind }) => ["paracetamol", "painkiller", "antiplatelet"].includes(kind));

/** What speaks against one of the medicines `asked` about, for whoever takes it, the gravest first. */
function dangersFor(holds: readonly Medicine[], text: string, listener: Listener, asked = holds) {
  const told = objection(holds, toldIn(text), "flagged_for_review");
  const name = medicineNames(holds);
  // "Can I take Disprin?" beside Ecosprin: the same twice.
  const same =
    isAgainstPain(holds) &&
    listener
      .medicines()
      .find(
        (taken) =>
          findMedicines(taken).some((one) => holds.includes(one)) &&
          !text.toLowerCase().includes(taken.toLowerCase().split(" ")[0]!),
      );
  const allergic = holds.flatMap((medicine) => allergyTo(medicine, listener.allergies()) ?? [])[0];
  const others = listener
    .medicines()
    .filter((taken) => !findMedicines(taken).some((one) => asked.includes(one)));
  return [
    allergic &&
      `${capital(whose(listener.whom))} profile names an allergy: ${allergic}. Do not take ${name}, and tell your doctor.`,
    told ?? objection(holds, listener.conditions(), "flagged_for_review"),
    same && `${capital(same)} is the same medicine already. Never take both: ask your doctor first.`,
    dangerOf([name], others),
  ].filter((line) => typeof line === "string");
}

/** Who asks for two wants to know this first: whether it goes with a pregnancy or with breast milk. */
function forTwo(holds: readonly Medicine[], text: string, listener: Listener) {
  const condition = [...toldIn(text), ...listener.conditions()].find(
    (one) => one === WHILE_BREASTFEEDING || PREGNANCY.includes(one),
  );
  if (!condition) return undefined;
  const when = condition === WHILE_BREASTFEEDING ? "while you breastfeed" : "in pregnancy";
  const isUsual = holds.every(
    (medicine) => opinionOn(medicine, [condition])?.standing === "standard_practice",
  );
  return isUsual
    ? `${medicineNames(holds)} is usual ${when}, in the dose that the packet or your doctor names.`
    : objection(holds, [condition], "worth_discussing");
}

const sentence = (text: string) => text.replace(/[^.!?]$/, "$&.").replaceAll("\n", " ");

/** Of many warnings those of the medicine itself, what was asked about, and the last, which holds for all of them. */
const first = (warnings: readonly string[] = [], text = "") =>
  warnings
    .filter(
      (line, at) =>
        at < 3 ||
        /unborn/.test(line) ||
        at === warnings.length - 1 ||
        (isForTwo.test(text) && isForTwo.test(line)),
    )
    .sort((a, b) => (isForTwo.test(text) ? Number(isForTwo.test(b)) - Number(isForTwo.test(a)) : 0));

/** For what one goes at once: it stands above everything else. */
const isSign = (line: string) => /\bcall 112\b|\bhospital (now|at once)\b/i.test(line);

/** "Should I take two?", "50 se 75 kar du?" */
const isChange =
  /\b(stop\w*|skip\w*|leave|extra|double|half|aadh[ai]|increase\w*|reduce\w*|change|more|band|chh?od\w*|zyada|badha\w*|kam kar\w*)\b|\b\d+ (se|to) \d+\b/i;

const isNamed = /\b(tablets?|medicines?|pills?|dose|da[vw]a\w*|goli\w*)\b/i;
/** "I missed my thyroid tablet", "kal dawa chhut gayi" */
export const isMissed = (text: string) =>
  /\b(miss(ed)?|forg[eo]t|skipped|bh(oo|u)l ga\w*|chh?(oo|u)t ga\w*)\b(?! (my |a )?period)/i.test(text) &&
  (isNamed.test(text) || findMedicines(text).length > 0);
/** PHYSICIAN: for how long it holds. */
const MISSED =
  "Missed one? Take it when you notice, but leave it out if the next is near. Never take two. Missed for several days? Call your doctor today.";
/** Of these one dose counts, and a late one can harm. */
const GRAVE: readonly Medicine["class"][] = [
  "insulin",
  "sulfonylurea",
  "vitaminKBlocker",
  "directAnticoagulant",
  "heparin",
  "antiepileptic",
  "contraceptive",
  "weeklyPill",
  "steroid",
  "lithium",
  "hiv",
  "tuberculosis",
  "opioid",
];
const isForGrave =
  /\b(fits?|mirgi|epilep\w*|sugar|diabetes|blood ?thin\w*|khoo?n patla|transplant|hiv|tb|birth control|contracept\w*)\b/i;
const missedOf = (text: string) =>
  isForGrave.test(text) || findMedicines(text).some(({ class: kind }) => GRAVE.includes(kind))
    ? "Missed one? Call your doctor or chemist now, and ask when to take the next. Never take two."
    : MISSED;

/** "Can I take mom's BP tablet?", "can papa take my Thyronorm?" */
const isBorrowed =
  /\bcan i (take|use|have) (his|her|(my )?(?!today)\w+['’]s)\b|\bcan (?!i\b)\w+( \w+)? (take|use|have) (my|(?!today)\w+['’]s)\b/i;
/** "I feel dizzy after the bp tablet" */
const isSideEffect = (text: string) =>
  isNamed.test(text) &&
  !!complaintIn(text) &&
  /\b(after|since|mak(es?|ing)|causes?|causing|due to|because of|(khane|lene) (ke baad|se))\b/i.test(text);
/** PHYSICIAN: how soon. */
const SIDE_EFFECT =
  "A medicine can cause that. Do not stop it by yourself: call the doctor who prescribed it today.";

const NOT_THEIRS =
  "Never take another person's medicine: the illness, the dose and the other tablets differ. Ask a doctor or chemist first.";

const warning = (dangers: readonly string[], { whom }: Listener) =>
  dangers.length > 0 && `⚠️ For ${whom.name ?? "you"}:\n${listed(dangers)}`;

/** One medicine: what it is for, how it is taken, and what speaks against it. */
function aboutOne(holds: readonly Medicine[], text: string, listener: Listener): Answer {
  const { medicine_name, purpose = "", how_to_take = "", side_effects, warnings } = medicineCard(holds);
  const dangers = dangersFor(holds, text, listener);
  const lines = first(warnings, text);
  return {
    text: [
      isBorrowed.test(text) && NOT_THEIRS,
      warning(dangers, listener) || forTwo(holds, text, listener),
      isMissed(text) ? missedOf(text) : isChange.test(text) && ASK_FIRST,
      `${medicine_name}\n${listed([
        ...lines.filter(isSign),
        `For: ${sentence(purpose)}`,
        sentence(how_to_take),
        `It can cause: ${side_effects?.slice(0, 4).join(", ")}.`,
        ...lines.filter((line) => !isSign(line)),
      ])}`,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: dangers.length ? "urgent" : "normal",
    topic: "medicines",
    ways: [DRUG_CHECK],
  };
}

/** Several medicines, and what they do to each other. */
function aboutSeveral(names: readonly string[], text: string, listener: Listener): Answer {
  const patient = { allergies: listener.allergies(), conditions: listener.conditions() };
  const { doubts } = judge(names, patient).own;
  const { overall_risk, overall_summary, interactions, general_advice } = checkMedicines(names, { doubts });
  const all = names.map(findMedicines);
  const dangers = all.flatMap((holds) => (holds.length ? dangersFor(holds, text, listener, all.flat()) : []));
  const grave = overall_risk === "critical" || overall_risk === "high" || dangers.length;
  return {
    text: [
      warning([...new Set(dangers)], listener),
      overall_summary,
      listed(
        interactions
          .slice(0, 4)
          .map(
            ({ drug_a, drug_b, description, recommendation }) =>
              `${drug_a} and ${drug_b}: ${description} ${recommendation}`,
          )
          .concat(doubts),
      ),
      listed(general_advice.slice(0, 2)),
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: grave ? "urgent" : interactions.length || doubts.length ? "attention" : "normal",
    topic: "medicines",
    ways: [DRUG_CHECK],
  };
}

/** A diagnosis and what was prescribed for it, judged as the second opinion does. */
function aboutPrescription(diagnosis: string, medications: readonly string[], listener: Listener): Answer {
  const opinion = secondOpinionOn(
    { diagnosis, medications: [...medications] },
    {
      allergies: listener.allergies(),
      conditions: listener.conditions(),
      medicines: listener.medicines(),
    },
  );
  const { diagnosis_review, prescription_review = [], overall_assessment, follow_up_guidance } = opinion;
  const flags = overall_assessment?.red_flags ?? [];
  return {
    text: [
      diagnosis_review
        ? `${diagnosis_review.condition}: ${diagnosis_review.typical_approach}`
        : opinion.verdict_explanation,
      listed(
        prescription_review.map(
          ({ medication, guideline_alignment, notes }) => `${medication}: ${guideline_alignment ?? notes}`,
        ),
      ),
      diagnosis_review && `Good to ask your doctor:\n${listed(opinion.questions_for_doctor!.slice(0, 3))}`,
      follow_up_guidance && `Next visit: ${follow_up_guidance}`,
      // A chat shows the end of a long answer first.
      flags.length && `⚠️ Careful:\n${listed(flags)}`,
      ASK_FIRST,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: flags.length ? "urgent" : "normal",
    topic: "medicines",
    ways: [SECOND_OPINION, DRUG_CHECK],
  };
}

const listIn = (text: string | undefined) => text?.split(", ").filter((name) => name.trim()) ?? [];

/** How other screens hand over what they show. */
const PRESCRIPTION = /diagnosed me with "(.+?)" and prescribed: (.+?)\. Can you/s;
const LIST = /medications: (.+?)\. Can you/s;

export function aboutHandedOver(text: string, listener: Listener): Answer | undefined {
  const [, diagnosis, prescribed] = PRESCRIPTION.exec(text) ?? [];
  if (diagnosis) return aboutPrescription(diagnosis, listIn(prescribed), listener);
  const list = listIn(LIST.exec(text)?.[1]);
  return list.length > 1 ? aboutSeveral(list, text, listener) : undefined;
}

/** What people call a medicine whose name they do not know. One of its kind stands for all. */
const KINDS: readonly [said: RegExp, thing: Thing][] = [
  [/\bblood ?thin\w*|khoon patla/i, { name: "Blood thinner", class: "vitaminKBlocker" }],
  [/\bpain ?killers?\b|\bdard ki (goli|dawa)/i, { name: "Painkiller", class: "painkiller" }],
  [/\bsleeping (pill|tablet)s?\b|\bneend ki (goli|dawa)/i, { name: "Sleeping tablet", class: "calmer" }],
  [/\b(bp|blood pressure) (tablet|medicine|pill)s?\b/i, { name: "Blood pressure tablet", class: "arb" }],
  [/\b(sugar|diabetes) (tablet|medicine|pill)s?\b/i, { name: "Sugar tablet", class: "sulfonylurea" }],
  [
    /\bthyroid (ki )?(tablet|medicine|pill|goli|da[vw]a)\w*\b/i,
    { name: "Thyroid tablet", class: "thyroidHormone" },
  ],
  [/\banti ?depressants?\b/i, { name: "Antidepressant", class: "ssri" }],
];

/** "A painkiller with my blood thinner": what two kinds do to each other. */
function aboutKinds(text: string, medicines: readonly Medicine[]): Answer | undefined {
  const kinds = KINDS.flatMap(([said, thing]) => (said.test(text) ? thing : []));
  const others: readonly Thing[] = [...kinds, ...medicines, ...foodsIn(text)];
  const effects = kinds.flatMap((kind, at) =>
    others.slice(at + 1).flatMap((other) => {
      const effect = effectOf(kind, other);
      return effect ? { ...effect, names: `${kind.name} and ${other.name.toLowerCase()}` } : [];
    }),
  );
  if (!effects.length) return undefined;
  return {
    text: [
      ...effects.map(
        ({ names, description, recommendation }) => `${names}: ${description} ${recommendation}`,
      ),
      ASK_FIRST,
    ].join("\n\n"),
    urgency: effects.some(({ severity }) => severity !== "mild") ? "urgent" : "normal",
    topic: "medicines",
    ways: [DRUG_CHECK],
  };
}

/** What is drunk there is hardly water. */
const OUT =
  /\b(drink\w*|peg|pe+na|pi (sakt\w*|lu)|piyu)\b(?=.*\b(party|wedding|shaa?di|bar|pub|friends|weekend|tonight)\b)/i;

/** A mother's, and nothing that is drunk with a tablet. */
const OWN_MILK = /\b(breast|my|more|stop|increase|for) (the )?milk\b/gi;

const AND = /\b(?:and|with|or|after|aur|ke saath|ke baad)\b|[,+&]/i;

const isDrinking =
  /\b(alcohol|beer|wine|whisk\w+|rum|vodka|booze|da+ru|shara+b|peg|drinks?)\b(?=.*\b(medicin\w*|medication|tablets?|pills?|antibiotics?|injection|course|capsules?|da[vw]a\w*|goli\w*|painkillers?)\b)|\b(medicin\w*|medication|tablets?|pills?|antibiotics?|injection|course|capsules?|da[vw]a\w*|goli\w*|painkillers?)\b.*\b(alcohol|beer|wine|whisk\w+|rum|vodka|booze|da+ru|shara+b|peg)\b/i;
const isQuitting = /\b(quit\w*|stop drinking|chh?[ou]d\w*|chhud\w*|lat|addict\w*|habit|a+dat)\b/i;

const isHarmless = /\b(water|pa+ni|tea|chai|coffee|milk|doodh|juice|lassi|curd|buttermilk|soup)\b/i;

/** "Can I drink while I take an antibiotic?" */
export const aboutDrinking = (text: string): Answer | undefined =>
  isDrinking.test(text) && !isQuitting.test(text) && !isHarmless.test(text) && !findMedicines(text).length
    ? {
        text: "Very sleepy, confused or hard to wake after both? Call 112.\n\nNo alcohol as long as you take a medicine. With some it is dangerous: those for sleep, fits, pain, sugar or thin blood, and antibiotics such as metronidazole.\n\nWhich one is it? Write its name as it stands on the packet, and I tell you more.",
        urgency: "attention",
        topic: "medicines",
        ways: [DRUG_CHECK],
      }
    : undefined;

/** The packets that are taken together: "Dolo and Crocin" are the same medicine twice. */
function takenIn(text: string) {
  const packets = packetsIn(text);
  const isTwice = packets.length === 1 && text.split(AND).filter((part) => packetsIn(part).length).length > 1;
  return [...packets, ...(isTwice ? packets : [])].map(medicineNames);
}

const isTaken =
  /\b(tak(e|es|en|ing)|took|give|tablets?|capsules?|syrup|injections?|sachets?|supplements?|dose|l[eu]|len[ai]|kha\w*|goli\w*|da[vw]a\w*|with|saath|together|side effects?|safe|stop|daily|weekly|60k|\d{4,}|drops?|\d+ ?(mg|iu|mcg)|how much)\b/i;

/** "What is the difference between Crocin and Dolo?" */
const isCompared = /\b(difference|fark|antar|same as|(which|kaun\w*) (\w+ )?(is )?better)\b/i;

/** What is worth knowing of the medicines in a text, also with food and drink. */
export function aboutMedicines(text: string, listener: Listener): Answer | undefined {
  // "Is my iron low?" speaks of the blood, and of no tablet.
  const packets = packetsIn(text).filter(
    (holds) =>
      isTaken.test(text) || holds.some(({ class: kind }) => kind !== "vitamin" && kind !== "mineral"),
  );
  const kinds = aboutKinds(text, packets.flat());
  if (kinds) return kinds;
  const [one, other] = takenIn(text);
  if (isCompared.test(text) && one && one === other)
    return {
      text: `Both hold the same medicine: ${one}. Take only one of them.`,
      urgency: "normal",
      topic: "medicines",
      ways: [DRUG_CHECK],
    };
  if (!packets[0]) return undefined;
  const names = takenIn(text).concat(
    foodsIn(text.replace(OWN_MILK, "").replace(OUT, "alcohol")).map(({ name }) => name),
  );
  return names.length > 1 ? aboutSeveral(names, text, listener) : aboutOne(packets[0], text, listener);
}

const isOwnList =
  /\b(my|mer[aei]) (medic\w+|tablets?|drugs?|dawa\w*)\b.*\b(interact\w*|together|safe|check)\b|\bcheck my medic/i;
const isTogether = /\b(medic\w+|tablets?|drugs?|dawa\w*)\b.*\b(interact\w*|together|saath)\b/i;
const isOpinion = /\bsecond opinion\b.*\b(prescription|medic\w+|treatment)\b/i;

/** "How often?", "kitni baar", "before or after food?" */
const ASKS_DOSE =
  /^\W*((and|aur|ok|so) )*(how (often|many( times)?|much)( (can|should|do) (i|he|she|we) (take|give)( it)?)?( (a|per|in a) day| daily)?|(din me )?kitni (baar|bar|goli\w*)( (leni|lena|khani|khana|de|du|lu|hai))*|kab (leni|lena|khani|khana|de|du|lu)( hai)?|(once|twice|thrice|\d times) (a|per) day|(before or )?after (food|eating|meals?)|khane se pehle ya baad( me)?|khali pet( leni hai)?|(any )?side ?effects?)\W*$/i;

/** Who asks how often means what was spoken of last, or what was advised. */
export function aboutDose(text: string, listener: Listener): Answer | undefined {
  if (!ASKS_DOSE.test(text)) return undefined;
  const { before, stageOf } = listener;
  const said = before.findLast((one) => packetsIn(one).length);
  const advised = openComplaint(before, stageOf)?.topic.advice.find((line) => /paracetamol/i.test(line));
  const [holds] = packetsIn(said ?? (advised ? "Paracetamol" : ""));
  return holds && aboutOne(holds, said ?? "", listener);
}

/** "Check my medication interactions", and what else is asked of them without naming one. */
export function aboutOwnMedicines(text: string, listener: Listener): Answer | undefined {
  const answer = { urgency: "normal", topic: "medicines" } as const;
  if (isOpinion.test(text))
    return {
      ...answer,
      text: "A second opinion is your right, and good doctors welcome it. Go on with your medicines until then.\n\nTell me the diagnosis and what was prescribed. I compare it with the usual treatment, and note what to ask your doctor.",
      ways: [SECOND_OPINION],
    };
  const { whom } = listener;
  if (!isOwnList.test(text) && !(whom.name && isTogether.test(text))) return undefined;
  const taken = listener.medicines();
  if (taken.length < 2)
    return {
      ...answer,
      text: "Write the names of all that you take in one message, also painkillers, vitamins and herbal ones. I check them against each other.",
      ways: [DRUG_CHECK],
    };
  const checked = aboutSeveral(taken, text, listener);
  const takes = whom.name ? `${capital(whom.name)} takes` : "You take";
  return { ...checked, text: `${takes} ${taken.join(", ")}.\n\n${checked.text}` };
}

/** What many take or give without a doctor, and some must not. PHYSICIAN: both. */
const NOT_FOR_ALL: readonly [said: RegExp, who: RegExp, text: string][] = [
  [
    /\b(pain ?killers?|dard ki (goli|dawa\w*))\b/i,
    isKidney,
    "With weak kidneys take no ibuprofen, diclofenac or other strong painkiller. Paracetamol, as the packet says, is mostly fine: ask your doctor first.",
  ],
  [
    /\b(cough|cold|kha+nsi|khasi)\b.*\b(syrups?|sirap|medicines?|dawa\w*)\b|\b(syrups?|dawa\w*)\b.*\b(cough|kha+nsi|khasi)\b/i,
    /\b(child|baby|toddler|infant|kid|son|daughter|bac+h\w+|bet[aei]|munn[aei])\b|\b[1-5][ -]?(years?|yrs?|sa+l|months?|mahin\w*)\b/i,
    "No cough or cold syrup for a child under 5 without a doctor: it can slow the breath. From 1 year on a spoon of honey helps, never before.",
  ],
];

/** "Can I stop my thyroid tablet?" */
const isStopping =
  /\b(stop|leave|skip|quit)\w*\b.*\b(tablets?|medic\w+|insulin|pills?)\b|\b(da[vw]a\w*|goli\w*|tablets?|medicines?|insulin)\b.*\b(band kar|chh?od|khatam)\w*|\b(ran|run) out of\b|\b(tablets?|medicines?|insulin|pills?) (is|are) (over|finished)\b/i;
/** "Is metformin bad for the kidneys?" asks about the medicine, and tells of no illness. */
const isHarm = /\b(bad|safe|harm\w*|good|damage\w*|affect\w*|nuksan\w*|kharab)\b/i;
/** "When do I take Ecosprin?" tells of none that was missed. */
const isWhen = /^\W*(when|what time) do i take (my )?(\S+ ?){1,3}$/i;
export const asksOfMedicine = (text: string) =>
  packetsIn(text).length > 0 &&
  /\b(is|are|does|do|can|kya)\b/i.test(text) &&
  (isHarm.test(text) || isWhen.test(text) || foodsIn(text).length > 0);

/** In a word or two, where an illness is asked about too. */
export function warnOf(text: string, listener: Listener): Pick<Answer, "text" | "urgency"> | undefined {
  const holds = findMedicines(text);
  if (isBorrowed.test(text) && /\b(tablets?|medicines?|pills?|insulin|syrup)\b/i.test(text))
    return {
      text: NOT_THEIRS,
      urgency: "attention",
    };
  if (isStopping.test(text) && !holds.length) return { text: ASK_FIRST, urgency: "normal" };
  const unfit = NOT_FOR_ALL.find(([said, who]) => said.test(text) && who.test(text));
  if (unfit) return { text: unfit[2], urgency: "attention" };
  if (isSideEffect(text) && !holds.length) return { text: SIDE_EFFECT, urgency: "attention" };
  const missed = isMissed(text) ? ({ text: missedOf(text), urgency: "normal" } as const) : undefined;
  if (!holds.length) return missed;
  // "I am allergic to penicillin, can I take Augmentin?" names no two medicines that are taken together.
  const told = allergiesIn(text);
  const forbidden = holds.filter((medicine) => allergyTo(medicine, told));
  if (forbidden.length) {
    const others = holds.filter((medicine) => !forbidden.includes(medicine));
    const lines = [
      `With this allergy, take nothing that holds ${forbidden.map(({ name }) => name).join(" or ")}, whatever the packet is called. Tell your doctor and chemist of it.`,
      ...(others.length ? dangersFor(others, text, listener).slice(0, 1) : []),
    ];
    return { text: lines.join("\n\n"), urgency: "urgent" };
  }
  const packets = takenIn(text);
  const danger = (packets.length > 1 && dangerOf(packets, [])) || dangersFor(holds, text, listener)[0];
  if (danger) return { text: danger, urgency: "urgent" };
  if (missed) return missed;
  return {
    text:
      objection(holds, toldIn(text), "worth_discussing") ??
      `${medicineNames(holds)}: ${first(medicineCard(holds).warnings)[0]}`,
    urgency: "normal",
  };
}

/** Somebody asks for a treatment, or tells what a doctor or a report has found. */
const isTreatment =
  /\b(treat\w*|cure|therapy|medicines?|tablets?|ilaaj|ilaj|dawa\w*)\b|\b(report|doctor|dr|scan|ultrasound) (says?|said|shows?|told|found)\b|\b(diagnosed|suffering)\b/i;

/** How an illness is usually treated. */
export function aboutTreatment(text: string, dangers: string): Answer | undefined {
  if (!isTreatment.test(text) || isSideEffect(text)) return undefined;
  const [condition] = findConditions(text);
  if (!condition) return undefined;
  const { name, approach, lifestyle, followUp } = condition;
  const stops = /\b(stop|leave|skip|band|chhod)\w*\b/i.test(text);
  return {
    text: [
      dangers,
      stops && ASK_FIRST,
      `${name}: ${approach}`,
      listed(lifestyle),
      `Next visit: ${followUp}`,
      !stops && ASK_FIRST,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: "normal",
    topic: "medicines",
    ways: [SECOND_OPINION],
  };
}
