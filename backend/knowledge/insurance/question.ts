import type { EmergencyId } from "@/domain/symptoms/emergencies";
import { heardIn, isOf, SUBJECTS, speaksOf, WANTS, type Want } from "../lines/subjects";
import { isGeneral } from "./headings";
import { inEnglish } from "./hindi";
import { stemsOf } from "./words";

/** "Dental treatment, unless due to an accident" refuses no broken leg. */
export const butAccidents = /\b(?:except|unless|other than|excluding)\b[^,;)]*\baccident[^,;)]*/gi;

/** General waits hold for these, and a stay in hospital is paid for them unless the policy says otherwise. */
const ILLNESSES = new Set(
  "cataract heart stroke cancer kidney joints spine hernia piles stones uterus ent prostate infection existing".split(
    " ",
  ),
);

/** What has a sum of its own, which is for nothing else */
export const SINGLE = [...ILLNESSES, "mental", "dental"].filter(
  (one) => one !== "existing" && one !== "infection",
);

/** What policies may cover or refuse, besides illnesses and accidents */
const OTHERS = new Set(
  `maternity newborn infertility dental glasses hearing cosmetic obesity ayush mental donor vaccine hiv birthdefect
  modern rehab devices alcohol selfharm sports crime opd home daycare ambulance checkup abroad blood`.split(
    /\s+/,
  ),
);

/** "Heart" and "dengue" name an illness by themselves. */
export const namesIllness = (word: string) =>
  isOf(word, ["infection", "heart", "stroke", "cancer", "kidney", "existing"]);

const isTreatment = (subject: string) =>
  ILLNESSES.has(subject) || OTHERS.has(subject) || subject === "accident";

/** What a line covers or refuses */
export const treatmentsIn = (line: string) =>
  SUBJECTS.filter((subject) => isTreatment(subject) && isOf(line, [subject]));

/** How policies call relatives. */
const PERSONS: readonly (readonly [asked: RegExp, said: RegExp])[] = [
  [/\b(?:father|dad|daddy)\b/i, /\bfather(?!\/)|\bparents?\b/i],
  [/\b(?:mother|mom|mum)\b/i, /\bmother|\bparents?\b/i],
  [/\bparents\b/i, /\bfather|\bmother|\bparents?\b/i],
  [/\bwife\b/i, /\bwife\b|\bspouse\b/i],
  [/\bhusband\b/i, /\bhusb(?:and)?\b|\bspouse\b/i],
  [/\bson\b/i, /\bsons?\b|\bchild(?:ren)?\b|\bkids?\b|\bdepend[ae]nts?\b/i],
  [/\bdaughter\b/i, /\bdaughters?\b|\bdau\b|\bchild(?:ren)?\b|\bkids?\b|\bdepend[ae]nts?\b/i],
  [
    /\bchild(?:ren)?\b|\bkids?\b|\bsons\b|\bdaughters\b|\b(?:little|small|baby) (?:girl|boy)\b/i,
    /\b(?:son|daughter)\b|\bchild(?:ren)?\b|\bkids?\b|\bdepend[ae]nts?\b/i,
  ],
  [/\bin[- ]?laws?\b/i, /\bin-?laws?\b|\bparents?\b/i],
  [/\bbrother\b/i, /\bbrother\b/i],
  [/\bsister\b/i, /\bsister\b/i],
];

/** "Before we bought this", "an injury of 5 years ago", and not "bought 2 years ago" */
const wasBefore =
  /\b(?:before|prior to) (?:\w+ ){0,2}(?:policy|insurance|cover|buying|bought|taking|took|start\w*|join\w*)\b|\b(?:injur\w+|fract\w+|broke\w*|accident|surgery|operat\w+|operation|attack|stroke|diagnos\w+|fell|hurt)\b[^,.?]*\b(?:years?|months?) (?:ago|back)\b/i;

/** What an emergency is to a policy, whatever words tell it */
const MEANS: Partial<Record<EmergencyId, string>> = {
  heart: "heart",
  stroke: "stroke",
  injury: "accident",
  burn: "accident",
  electric: "accident",
  drowning: "accident",
  bite: "accident",
  venom: "accident",
  birth: "maternity",
  afterBirth: "maternity",
  pregnancyDanger: "maternity",
  baby: "newborn",
};

/** What a question asks for. */
export interface Asked {
  /** In English */
  text: string;
  /** How likely it speaks of each of the `SUBJECTS`, and wants each of the `WANTS`. */
  speaks: Float64Array;
  wants: Float64Array;
  /** The likeliest of these */
  want: Want;
  stems: string[];
  persons: RegExp[];
  /** "Father" */
  relative?: string;
  /** What it speaks of, the likeliest first. */
  subjects: string[];
  /** Whether the first of these is sure. */
  isClear: boolean;
  /** Of these, what a policy covers or refuses. */
  treatments: string[];
  /** The words that name them by themselves, as "jaundice" does. */
  names: string[];
  isIllness: boolean;
  isHurt: boolean;
  /** Whether it happened before somebody was insured, or may have. */
  isEarlier: boolean;
  /** Whether each of its words speaks of these subjects, or of nothing. */
  isPlain: boolean;
}

export function askedIn(written: string, emergencies: readonly EmergencyId[] = []): Asked {
  // In Latin letters, "माँ" looks like a man.
  const text = inEnglish(written.replace(/(?<![\u0900-\u097F])मा[ँं](?![\u0900-\u097F])/g, "mother"));
  const { speaks, wants } = heardIn(written);
  const stems = stemsOf(text);
  // "Burns treatment for my baby" speaks of burns, though more of the baby; the "removal" of a womb is not cosmetic.
  for (const stem of stems.filter((stem) => !/^remov/.test(stem)))
    for (const [at, chance] of speaksOf(stem).entries())
      if (chance > 0.9 && isTreatment(SUBJECTS[at]!)) speaks[at] = Math.max(speaks[at]!, 0.5);
  const chanceOf = (subject: string) => speaks[SUBJECTS.indexOf(subject)]!;
  const atLeast = (subject: string, chance: number) => {
    speaks[SUBJECTS.indexOf(subject)] = Math.max(chanceOf(subject), chance);
  };
  for (const id of emergencies) atLeast(MEANS[id] ?? "stay", 0.8);
  // "Until when can I send the papers?" does not ask for the policy's last day.
  if (["deadline", "papers", "claimback"].some((one) => chanceOf(one) > 0.3))
    speaks[SUBJECTS.indexOf("end")] = 0;
  // "Is self covered?", "How much by self?"
  if (
    /\bself\b/i.test(text) &&
    !/\b(?:harm|hurt|injur|inflict|kill|suicid|cut|burn|poison|hang|di(?:e|ed|es|ing)\b|dead|death|destr|mutilat|wound)/i.test(
      text,
    )
  )
    speaks[SUBJECTS.indexOf("selfharm")] = 0;
  const isEarlier = wasBefore.test(text);
  if (isEarlier) atLeast("existing", 0.8);
  // "Cashless number", "a number to ring": who is in a hospital needs somebody who answers.
  if (
    chanceOf("number") > 0.3 &&
    !/\b(?:policy|certificate|card|member\w*|id)\b/i.test(text) &&
    (emergencies.length ||
      /\b(?:cashless|claims?|call|ring|phone|help\w*|toll|emergency|admi\w+)\b/i.test(text))
  ) {
    speaks[SUBJECTS.indexOf("number")] = 0;
    atLeast("contact", 0.9);
  }
  // That stays for old illnesses are paid tells nothing of monthly tablets for one.
  if (
    chanceOf("opd") > 0.5 &&
    chanceOf("stay") < 0.4 &&
    !/(?<!\b(?:without|no)(?: any)? )\badmi(?:t|ss)/i.test(text)
  )
    speaks[SUBJECTS.indexOf("existing")] = 0;
  // "Who are the members on this card?" does not ask for its number.
  if (chanceOf("insured") > 0.5 && !/\b(?:numbers?|no|id)\b/i.test(text))
    speaks[SUBJECTS.indexOf("card")] = 0;
  // "How much to pay for renewal?" asks for the price, and not for the last day.
  const want = WANTS[wants.indexOf(Math.max(...wants))]!;
  if (want === "amount" && chanceOf("end") > 0.3 && /\brenew/i.test(text) && !/\bcover/i.test(text)) {
    for (const other of /\b(?:when|until|date)\b/i.test(text) ? ["sum"] : ["end", "sum"])
      speaks[SUBJECTS.indexOf(other)] = 0;
    speaks[SUBJECTS.indexOf("premium")] = 1;
  }
  const least = 0.4 * Math.max(0.4, ...speaks);
  const subjects = SUBJECTS.filter((one) => chanceOf(one) > least).sort((a, b) => chanceOf(b) - chanceOf(a));
  const treatments = subjects.filter((one) => isTreatment(one) && chanceOf(one) > 0.35);
  const isHurt = treatments.includes("accident");
  const isIllness = treatments.some((one) => ILLNESSES.has(one));
  const also = (subject: string, chance: number) => {
    atLeast(subject, chance);
    if (chance > 0.4 && !subjects.includes(subject)) subjects.push(subject);
  };
  // Whoever is ill or hurt asks for a stay in hospital, too, and "must I pay for it?" for one's own share.
  if (isIllness || isHurt) also("stay", 0.5);
  if (treatments.length) also("copay", wants[WANTS.indexOf("share")]!);
  // A daughter-in-law is no daughter.
  const who = text.replace(/\b\w+[- ](?=in[- ]?laws?\b)/gi, "");
  const named = PERSONS.filter(([asked]) => asked.test(who));
  return {
    text,
    speaks,
    wants,
    want,
    stems,
    persons: named.map(([, said]) => said),
    relative: (/\b\w+[- ]in[- ]laws?\b/i.exec(text) ?? named[0]?.[0].exec(who))?.[0].toLowerCase(),
    subjects,
    isClear: Math.max(...speaks) > 0.6,
    treatments,
    names: treatments.length ? stems.filter((stem) => isOf(stem, treatments)) : [],
    isIllness,
    isHurt,
    isEarlier,
    isPlain:
      treatments.length > 0 &&
      stems.every(
        (stem) =>
          isGeneral(stem) ||
          isGeneral(`${stem}s`) ||
          /^(?:surger|operat|hospital)/.test(stem) ||
          isOf(stem, subjects),
      ),
  };
}
