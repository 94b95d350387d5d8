import type { EmergencyId } from "./symptoms/emergencies";
import { emergenciesIn, LASTS, NO_EMERGENCY } from "./symptoms/firstWords";

const paying = "pay|paid|paying|costs?|spend|paisa|paise|kharcha?";
const asking =
  "what|how|much|premium|which|part|share|amount|is|there|any|anything|must|should|will|do|does|have|need|to|i|we|me|my|myself|ourselves|own|out|of|from|pocket|for|in|a|an|the|each|every|per|bill|claim|hospital|room|treatment|kya|kitna|kitne|kitni|mujhe|hume|humein|khud|apne|apni|jeb|se|ka|ke|ki|dena|dene|karna|hai|hoga|honge|padega|padenge|padta";

/** Nothing but a question about paying: with any other word in it, whoever asks may speak of their own death. */
const isOfPaying = new RegExp(
  `^(?:(?:${asking})[\\s,]+)*(?:${paying})(?:[\\s,]+(?:${asking}|${paying}))*[\\s.?!]*$`,
  "i",
);

/** What can be over within minutes */
const GRAVE: readonly EmergencyId[] = ["heart", "stroke", "unresponsive", "breathing"];

/** "Papa has chest pain, can we use the card?" tells it beside a calm question. */
const besideQuestion = (question: string) =>
  question.split(/[.,;?!](?!\d)/).flatMap((part) => emergenciesIn([part]).filter((id) => GRAVE.includes(id)));

/** The emergencies that questions to a policy speak of: "What must I pay myself?" is no harm to oneself. */
export function emergenciesAsked(questions: readonly string[]) {
  const asked = questions.filter((question) => !isOfPaying.test(question.trim()));
  const found = emergenciesIn(asked);
  const latest = asked.slice(asked.lastIndexOf(NO_EMERGENCY) + 1).slice(-LASTS);
  return found.length ? found : latest.flatMap(besideQuestion);
}
