import { dangersIn, emergenciesIn } from "./symptoms/firstWords";

/** Said of paying, with nothing else in it that speaks of harm. */
const isOfPaying =
  /^(?=.*\b(?:pay|paid|paying|cost|spend|paisa|paise|kharch\w*)\b)(?!.*\b(?:kill\w*|di(?:e|ed|es|ying)|dead|death|suicid\w*|end|ending|hurt\w*|harm\w*|li[fv]e|living|poison|hang|cut|jump|mar\w*|jaan|zeher|jeen\w*|can(?:no|['’])t|baby|child)\b).{0,60}$/i;

/** The emergencies that questions to a policy speak of: "What must I pay myself?" is no harm to oneself. */
export const emergenciesAsked = (questions: readonly string[]) =>
  emergenciesIn(
    questions.filter(
      (question) =>
        !isOfPaying.test(question) ||
        !dangersIn(question).every((id) => id === "suicide" || id === "harmBaby"),
    ),
  );
