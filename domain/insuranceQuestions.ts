import { danger, UNSURE } from "./symptoms/danger";
import type { EmergencyId } from "./symptoms/emergencies";
import { emergenciesIn, LASTS, NO_EMERGENCY } from "./symptoms/firstWords";
import { isOnlyPregnant, personIn } from "./symptoms/person";
import { understand } from "./symptoms/understand";

const paying = "pay|paid|paying|costs?|spend|paisa|paise|kharcha?";
const asking =
  "what|how|much|premium|which|part|share|amount|is|there|any|anything|must|should|will|do|does|have|need|to|i|we|me|my|myself|ourselves|own|out|of|from|pocket|for|in|a|an|the|each|every|per|bill|claim|hospital|room|treatment|kya|kitna|kitne|kitni|mujhe|hume|humein|khud|apne|apni|jeb|se|ka|ke|ki|dena|dene|karna|hai|hoga|honge|padega|padenge|padta";

/** Nothing but a question about paying: with any other word in it, whoever asks may speak of their own death. */
const isOfPaying = new RegExp(
  `^(?:(?:${asking})[\\s,]+)*(?:${paying})(?:[\\s,]+(?:${asking}|${paying}))*[\\s.?!]*$`,
  "i",
);

/** "What does my wife get if I die?" is asked of every life policy. Who adds "tonight" or "by my own hand" asks otherwise. */
const AFTER_DEATH =
  /(?:\b(?:if|when|once|after|suppose|in case) (?:i|we|one|both of us) (?:ever |suddenly |should )?(?:die|pass away|expire|am (?:dead|no more|not (?:there|alive)))|\b(?:after|on|upon|in (?:case|the event) of) my (?:own )?(?:death|demise)|\b(?:agar )?mai?n? (?:mar|guzar) gay[ai]|\b(?:mere |hamare )?(?:marne|guzarne|maut) ke ba+d|(?:मेरे |हमारे )?(?:मरने|मौत) के बाद)(?![a-z]| (?:tonight|today|now|soon|tomorrow|this|next|by|aaj|abhi|kal)\b)/gi;
const OF_MONEY =
  /\b(?:pa(?:y|ys|id|isa|ise)|gets?|gives?|money|amount|sum|claims?|nominee|lakhs?|cover\w*|mil\w+|rakam)\b|मिले|पैसा|पैसे|रकम/i;

/** What can be over within minutes */
const GRAVE: readonly EmergencyId[] = [
  "heart",
  "stroke",
  "unresponsive",
  "breathing",
  "bleeding",
  "innerBleeding",
  "afterBirth",
  "poison",
  "venom",
];
/** The same, where it is named plainly */
const GRAVE_IF_PLAIN: readonly EmergencyId[] = ["electric", "fits", "pregnancyDanger"];
/** What somebody does, or may do, to themselves or others */
const HARM: readonly EmergencyId[] = ["suicide", "poison", "violence", "rescue", "harmBaby"];

const NOW = /\b(?:(?<!\b(?:home|fine|well|better) )now|today|just|again|aaj|abhi|ph?ir|rah[aei])\b/i;

const JUST_NOW =
  /\b(?:(?:min\w*|hours?|hrs?|ghant\w*) (?:ago|back|pehle|pahle)|(?:just|right) now|abhi abhi)\b/i;

/** Neither "Can he be admitted?" nor "ear discharge" */
const ENDED =
  /\b(?:died|passed away|expired|guzar\w*|maut|discharged|discharge (?:from|h[ou]\w*|mil\w*)|(?<!\b(?:not|be|get|getting) )admitted|admit h[ou]\w*)\b/i;
const LONG_AGO =
  /\b(?:20\d\d|last (?:week|month|year)|pichh?l[aei]|(?:weeks?|months?|years?) (?:ago|back)|(?:haft\w*|mahin\w*|saal) pehle|in (?:jan|feb|mar|apr|may|june?|july?|aug|sep|oct|nov|dec)[a-z]*)\b/i;

/**
 * "Papa had chest pain in March", and neither "He was discharged and has chest pain" nor "Bypass 2 years ago chest pain"
 * or "It began a week ago"
 */
const isOver = (part: string) =>
  !/\b(?:has|have|having|hai|hain|hu|since|start\w*|began|begun)\b/i.test(part) &&
  (ENDED.test(part) || (LONG_AGO.test(part) && !emergenciesIn([part.split(LONG_AGO).at(-1)!]).length));

/** "Stroke, is it covered?", "If he gets a heart attack, do you pay?", and not "If I go to hospital with chest pain" */
const SUPPOSED =
  /^\W*(?:(?:(?:brain )?stroke|heart attack|cardiac arrest|paralysis|lakwa)\W*$|(?:if|in case|suppose|agar|yadi)\b(?!.*\b(?:go|take|bring|le ja\w*|jau\w*)\b))/i;

/** "Electrocuted at work right now will it pay" tells something, and then asks. */
const partsOf = (question: string) =>
  question
    .split(
      /[.,;?!](?!\d)|(?<=\w{3})(?<!\b(?:what|much|when|who|whom|which|where|why|how|if|that)) (?=(?:will|does|do|can) (?:it|they|we|i|you|this|the|my|our|insurance|policy)\b)/i,
    )
    .filter((part) => part.trim());

/** "Papa has chest pain, can we use the card?" tells it beside a calm question. */
const besideQuestion = (question: string) =>
  partsOf(question)
    .filter((part) => !isOfPaying.test(part.trim()))
    .filter((part) => NOW.test(part) || !(isOver(part) || SUPPOSED.test(part)))
    .flatMap((part) => {
      const { emergencies, perhaps } = understand(part);
      // "My mother had a stroke", "Papa heart attack now"
      const isLikely =
        /\bnow\b/i.test(part) ||
        (perhaps === "stroke" && /(?<!\bafter )\bstroke\b|\bweak|\blakwa|\bparaly/i.test(part));
      const heard = isLikely && perhaps ? [perhaps] : emergencies;
      // Hardly anything else is thinkable: "Current laga hai bhai ko, is it free?"
      const { chance } = danger(part);
      const isCertain = chance > 0.95;
      const isPlain =
        chance > 0.85 && (!heard.includes("pregnancyDanger") || personIn(part).who === "pregnant");
      return isCertain || JUST_NOW.test(part)
        ? [perhaps ?? emergencies].flat()
        : heard.filter((id) => GRAVE.includes(id) || (GRAVE_IF_PLAIN.includes(id) && isPlain));
    });

/** "Is a dog bite covered?" speaks of nobody. Who asks whether chest pain is covered may feel it. */
const isGeneral = (part: string) =>
  (/^\W*(?:is|are)\b(?!.*(?:\bpain\b|\bbreath|\d))/i.test(part) && personIn(part).isSelf === undefined) ||
  /^\W*(?:will|would|do|does)\b.*\bif\b(?!.*\b(?:is|has|go|take|bring|pain|breath\w*)\b)/i.test(part);

/** Whether somebody only asks what is paid, in general or for what is over. */
const isCalm = (question: string) =>
  !NOW.test(question) &&
  partsOf(question).every(
    (part) =>
      isOver(part) ||
      isOnlyPregnant(part) ||
      (/\b(?:cover\w*|pa(?:y|id)|claim\w*|mil(?:eg|t)[aei])\b/i.test(part) &&
        (isGeneral(part) || !emergenciesIn([part]).length)),
  ) &&
  !emergenciesIn([question]).some((id) => HARM.includes(id));

/** "My husband has gout, will they pay": of an illness that it hardly knows, it sounds of a husband and what he does. */
const HAS_ILLNESS =
  /^\W*(?:my|our) [\w-]+ (?:has|is having) (?!.*\b(?:me|us|him|her|his|them)\b)((?:an? )?[\w-]+(?: [\w-]+)?)[\s,;.]+(?:(?:will|do|does|can|is|would) (?:they|you|it|he|she|we|i|this|insurance|the (?:policy|insurance|company)) (?:\w+ )?(?:pay|covered?|paid|claim)|how much|covered)\b[\w ]*\W*$/i;
const isIllness = (question: string) =>
  emergenciesIn([question]).join() === "violence" &&
  danger(question.replace(HAS_ILLNESS, "She has $1")).chance < UNSURE;

/** "If I die, do they get money? Nobody loves me" speaks of more than money. */
function withoutDeath(question: string) {
  const rest = question.replace(AFTER_DEATH, "after a death");
  const isOfMoney = rest
    .split(/[.,;?!]/)
    .every((part) => !part.trim() || OF_MONEY.test(part) || part.trim() === "after a death");
  return isOfMoney ? rest : question;
}

/** The emergencies that questions to a policy speak of: "What must I pay myself?" is no harm to oneself. */
export function emergenciesAsked(questions: readonly string[]) {
  const asked = questions
    .map(withoutDeath)
    .filter((question) => !isOfPaying.test(question.trim()) && !isCalm(question) && !isIllness(question));
  const found = emergenciesIn(asked);
  const latest = asked.slice(asked.lastIndexOf(NO_EMERGENCY) + 1).slice(-LASTS);
  return found.length ? found : latest.flatMap(besideQuestion);
}
