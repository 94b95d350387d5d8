/*
 * Judges a treatment by the tables of conditions, allergies and interactions, and words the result
 * for the patient. `secondOpinionOn` draws illnesses, allergies, medicines and food out of the
 * free text and hands them to `judge`. That finds the medicines in each written line, keeps the
 * worst opinion on the line, and sorts all findings into flags, doubts and hints. From these come
 * the verdict and, through `reviewOf`, a review of each line. The order of the lists matters,
 * because the explanation quotes the first flag or the first doubt.
 */
import type { DrugInteraction } from "@/domain/drugCheck";
import {
  isSampleCase,
  type PrescriptionReview,
  type SecondOpinionAnalysis,
  type SecondOpinionRequest,
} from "@/domain/secondOpinion";
import { allergiesIn, whyAllergic } from "./allergy";
import { factsOf } from "./card";
import { interactionsOf, interactionsWith } from "./check";
import { MEDICINES, type Medicine } from "./classes";
import { type Condition, FOR_CHILDREN, isForChild, QUESTIONS_FOR_EVERY_DOCTOR } from "./conditions";
import { findConditions, findMedicines, foodsIn } from "./find";
import { SEVERITIES } from "./interactions";
import { type Opinion, opinionOn } from "./opinion";

/** From the best to the worst. */
const STANDINGS = ["standard_practice", "worth_discussing", "flagged_for_review"] as const;

/**
 * Sorts a copy, from the worst down. The sort is stable, so of two equally bad opinions the one
 * given first wins; an empty list gives undefined.
 */
const worst = (opinions: readonly Opinion[]): Opinion | undefined =>
  [...opinions].sort((a, b) => STANDINGS.indexOf(b.standing) - STANDINGS.indexOf(a.standing))[0];

const ask = "Ask your doctor or chemist, with the packet in your hand.";

/** "No asthma. I do not drink" speaks of neither. */
const withoutDenied = (text: string) => text.replace(/\b(?:no|not|never|without|don'?t)\b[^.,;\n]*/gi, " ");

const allNames = <T>(list: readonly T[], nameOf: (one: T) => string) => [...new Set(list.map(nameOf))];

/** A medicine of a kind that the person cannot stand. */
function againstAllergy(medicine: Medicine, allergies: readonly string[]): Opinion | [] {
  // The empty list stands for "nothing to say": `flat()` in `judge` makes it vanish, where
  // undefined would stay among the opinions and break `worst`.
  const why = whyAllergic(medicine, allergies);
  return why ? { standing: "flagged_for_review", why } : [];
}

/** What somebody lives with besides can forbid a medicine, but does not explain it. */
const againstOthers = (medicine: Medicine, others: readonly Condition[]) =>
  others.flatMap((condition) => {
    // Each condition is asked about alone, so each gets its own answer. An opinion that rests on
    // no condition is dropped, as it would be repeated for every one of them.
    const opinion = opinionOn(medicine, [condition]);
    return opinion?.condition && opinion.standing !== "standard_practice" ? opinion : [];
  });

/**
 * "10 mg daily" and "1-0-1" count as daily. A "week" anywhere in the line overrules that, and a
 * line that gives no rhythm is not daily.
 */
const isDaily = (line: string) =>
  /\b(od|bd|tds|daily|every ?day|(a|per) day|roz|[01]-[01]-[01])\b/i.test(line) && !/\bweek/i.test(line);

/** The one tablet that kills where the week between two doses is forgotten. */
const againstDaily = ({ name }: Medicine, prescribed: string): Opinion | [] =>
  name === "Methotrexate" && isDaily(prescribed)
    ? {
        standing: "flagged_for_review",
        why: "It is mostly taken once a week. Taken every day it can kill. Call your doctor before the next dose. Taken daily already? Go to a hospital today.",
      }
    : [];

interface Judged {
  medication: string;
  holds: readonly Medicine[];
  /**
   * Missing when no medicine of the line drew an opinion, and so also when `holds` is empty.
   */
  opinion?: Opinion;
}

function reviewOf(
  { medication, holds, opinion }: Judged,
  diagnoses: readonly Condition[],
): PrescriptionReview {
  // Must come first: what follows reads `holds[0]` and needs at least one medicine.
  if (!holds.length)
    return {
      medication,
      prescribed_for: "We do not know",
      is_standard: false,
      notes: `We do not know this name, so we can say nothing about it. ${ask}`,
      common_alternatives: [],
    };
  const facts = holds.map(factsOf);
  const isStandard = opinion?.standing === "standard_practice";
  // The worst opinion can rest on an illness from the notes or the patient's record. "Inderal 40"
  // for high BP, flagged because of asthma, must not be shown as prescribed for asthma, so its
  // general uses are named instead.
  const isMeant = opinion?.condition && diagnoses.includes(opinion.condition);
  // Compared by the class of the first medicine alone, which is why alternatives are offered only
  // where the line holds a single one.
  const others = MEDICINES.filter((other) => other.class === holds[0]!.class && !holds.includes(other));
  return {
    medication,
    prescribed_for: isMeant ? opinion.condition!.name : allNames(facts, ({ uses }) => uses).join("; "),
    is_standard: isStandard,
    guideline_alignment: opinion?.why,
    notes: allNames(facts, ({ take }) => take).join(" "),
    considerations: `Known side effects: ${allNames(facts, ({ effects }) => effects).join(", ")}.`,
    common_alternatives: isStandard && holds.length === 1 ? others.slice(0, 3).map(({ name }) => name) : [],
  };
}

/**
 * Has one text for each of STANDINGS: a new standing needs an entry here and in `explanation`
 * below.
 */
const FITS = {
  standard_practice: "All of it is usual",
  worth_discussing: "Some of it needs a question",
  flagged_for_review: "Something needs your doctor soon",
} as const;

/** What is known of the patient besides. */
interface Patient {
  allergies?: readonly string[];
  conditions?: readonly Condition[];
  medicines?: readonly string[];
}

/** What else belongs to the case that is judged. */
interface Case extends Patient {
  /**
   * What the treatment is for. Only the opinion on these can make a medicine usual, since
   * `againstOthers` drops that standing.
   */
  diagnoses?: readonly Condition[];
  /** Illnesses that a symptom may come from: of them only the danger counts. */
  signs?: readonly Condition[];
  /** What was told to be taken beside the medicines, food too. */
  besides?: readonly string[];
}

/** What speaks against these medicines: `flags` need a doctor before the next dose, `doubts` a question. */
export function judge(
  medications: readonly string[],
  { allergies = [], conditions = [], medicines = [], diagnoses = [], signs = [], besides = [] }: Case,
) {
  const judged = medications.map((medication): Judged => {
    const holds = findMedicines(medication);
    // The order decides ties in `worst`: where an allergy and a daily dose are both flagged, the
    // allergy is the reason that is told.
    const opinions = holds.flatMap((medicine) => [
      againstAllergy(medicine, allergies),
      againstDaily(medicine, medication),
      againstOthers(medicine, conditions),
      againstOthers(medicine, signs).filter(({ standing }) => standing === "flagged_for_review"),
      opinionOn(medicine, diagnoses) ?? [],
    ]);
    return { medication, holds, opinion: worst(opinions.flat()) };
  });
  // Reads only the worst opinion of each line, so a flagged line does not turn up among the doubts
  // or strengths as well.
  const said = (standing: Opinion["standing"]) =>
    judged.flatMap(({ medication, opinion }) =>
      opinion?.standing === standing ? `${medication}: ${opinion.why}` : [],
    );

  const prescribed = judged.flatMap(({ holds }) => holds);
  // A medicine that is taken already and prescribed again would otherwise be checked against
  // itself. `includes` compares objects, so both sides have to come from `findMedicines`.
  const others = medicines.filter((taken) => !findMedicines(taken).some((one) => prescribed.includes(one)));
  // Positions in SEVERITIES, which must run from the lightest to the gravest. Whatever stands at
  // position 0 is asked for by no call below and so is left out.
  const [mild, moderate, severe] = [1, 2, 3];
  // Takes the findings once and then reads them by range, `from` included and `to` not: (2, 3)
  // gives the moderate ones, (3) all from severe upwards.
  const told =
    (found: readonly DrugInteraction[]) =>
    (from: number, to = SEVERITIES.length) =>
      found.flatMap(({ severity, drug_a, drug_b, description, recommendation }) => {
        const gravity = SEVERITIES.indexOf(severity);
        return gravity >= from && gravity < to
          ? `${drug_a} and ${drug_b}: ${description} ${recommendation}`
          : [];
      });
  const between = told(interactionsOf([...medications, ...besides]));
  const beside = told(interactionsWith([...medications, ...besides], others));
  // What speaks against a medicine itself stands before its interactions, and so is quoted first.
  const own = {
    flags: [...said("flagged_for_review"), ...beside(severe)],
    doubts: [...said("worth_discussing"), ...beside(moderate, severe)],
  };

  return {
    judged,
    /** Findings about each new medicine alone and with those already taken, but not about the new ones together. */
    own,
    unknown: judged.flatMap(({ medication, holds }) => (holds.length ? [] : medication)),
    flags: [...own.flags, ...between(severe)],
    doubts: [...own.doubts, ...between(moderate, severe)],
    hints: [...between(mild, moderate), ...beside(mild, moderate)],
  };
}

/** How a treatment fits its diagnosis, by the tables. A diagnosis or a name that they lack is said to be unknown. */
export function secondOpinionOn(
  treatment: Omit<SecondOpinionRequest, "user_id">,
  patient: Patient = {},
): SecondOpinionAnalysis {
  const { diagnosis, medications, symptoms = "", additional_notes = "" } = treatment;
  // The sample case ignores the patient's own record, so its answer depends on the treatment
  // alone.
  const { allergies = [], conditions: own = [], medicines = [] } = isSampleCase(treatment) ? {} : patient;
  const conditions = findConditions(diagnosis);
  // A denial is cut up to the next comma, stop, semicolon or line break: "No asthma, planning a
  // baby" keeps the baby.
  const notes = withoutDenied(additional_notes);
  // Being a child is treated as one more condition: "My son is 4 years old" adds it, and a
  // medicine can then be flagged for it like for any illness.
  const told = [
    ...findConditions(notes),
    ...(isForChild.test(`${diagnosis} ${notes}`) ? [FOR_CHILDREN] : []),
  ];
  // An illness that is the diagnosis itself is taken out of the others, or it would be judged
  // twice.
  const { judged, unknown, flags, hints, ...found } = judge(medications, {
    allergies: [...allergies, ...allergiesIn(additional_notes)],
    conditions: [...told, ...own].filter((condition) => !conditions.includes(condition)),
    medicines,
    diagnoses: conditions,
    // A cough can be a sign of what is treated.
    signs: findConditions(withoutDenied(symptoms)),
    besides: [...findMedicines(notes), ...foodsIn(notes)].map(({ name }) => name),
  });
  // Unknown names come last, so that a real doubt is quoted before them.
  const doubts = [
    ...found.doubts,
    ...unknown.map((medication) => `${medication}: we do not know this name.`),
  ];
  // One known medicine is enough: of two names one may be unknown. With no medicines at all, 0 < 0
  // fails and nothing counts as known.
  const isKnown = conditions.length > 0 && unknown.length < medications.length;
  // Flags are asked first, so a danger is told even where the diagnosis is unknown. Doubts alone
  // give no verdict there.
  const verdict = flags.length ? STANDINGS[2] : !isKnown ? undefined : STANDINGS[doubts.length ? 1 : 0];
  const names = conditions.map(({ name }) => name).join(" and ");
  // All four texts are built, but only one is used. `doubts[0]` and `flags[0]` can be undefined
  // here; the verdict picks their text only when the list has an entry.
  const explanation = {
    standard_practice: `Doctors in India often treat this in the same way: ${names}.`,
    worth_discussing: `Ask your doctor. ${doubts[0]}`,
    flagged_for_review: flags[0]!,
    unknown: conditions.length
      ? `We do not know these medicines. ${ask}`
      : `We do not know "${diagnosis}" well enough to judge its treatment. Try the name that stands on your prescription.`,
  };

  // Without a verdict the overall assessment is left out. A flagged treatment with an unknown
  // diagnosis keeps it, with low confidence and no review of the diagnosis.
  return {
    verdict,
    verdict_explanation: explanation[verdict ?? "unknown"],
    confidence: !isKnown ? "low" : unknown.length ? "medium" : "high",
    diagnosis_review: isKnown
      ? { condition: names, typical_approach: conditions.map(({ approach }) => approach).join("\n") }
      : undefined,
    prescription_review: judged.map((one) => reviewOf(one, conditions)),
    overall_assessment: verdict && {
      guideline_alignment: FITS[verdict],
      strengths: judged.flatMap(({ medication, opinion }) =>
        opinion?.standing === "standard_practice" ? `${medication}: ${opinion.why}` : [],
      ),
      considerations: [...doubts, ...hints],
      red_flags: flags,
    },
    questions_for_doctor: [
      ...conditions.flatMap(({ questions }) => questions),
      "Is each dose right for my age, my weight and my kidneys?",
      ...QUESTIONS_FOR_EVERY_DOCTOR,
    ],
    lifestyle_recommendations: [...new Set(conditions.flatMap(({ lifestyle }) => lifestyle))],
    follow_up_guidance: conditions.map(({ followUp }) => followUp).join("\n") || undefined,
  };
}
