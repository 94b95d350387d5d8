import { emergenciesIn } from "./symptoms/firstWords";

const paying = "pay|paid|paying|costs?|spend|paisa|paise|kharcha?";
const asking =
  "what|how|much|premium|which|part|share|amount|is|there|any|anything|must|should|will|do|does|have|need|to|i|we|me|my|myself|ourselves|own|out|of|from|pocket|for|in|a|an|the|each|every|per|bill|claim|hospital|room|treatment|kya|kitna|kitne|kitni|mujhe|hume|humein|khud|apne|apni|jeb|se|ka|ke|ki|dena|dene|karna|hai|hoga|honge|padega|padenge|padta";

/** Nothing but a question about paying: with any other word in it, whoever asks may speak of their own death. */
const isOfPaying = new RegExp(
  `^(?:(?:${asking})[\\s,]+)*(?:${paying})(?:[\\s,]+(?:${asking}|${paying}))*[\\s.?!]*$`,
  "i",
);

/** The emergencies that questions to a policy speak of: "What must I pay myself?" is no harm to oneself. */
export const emergenciesAsked = (questions: readonly string[]) =>
  emergenciesIn(questions.filter((question) => !isOfPaying.test(question.trim())));
