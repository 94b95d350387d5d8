import { type EmergencyId, TALK_TO } from "@/domain/symptoms/emergencies";
import { dangersIn, emergenciesIn, NO_EMERGENCY } from "@/domain/symptoms/firstWords";
import { CALLS, firstAidFor } from "@/domain/symptoms/plan";
import { TOPICS } from "@/domain/symptoms/topics";
import { isSign, understand } from "@/domain/symptoms/understand";
import { type Answer, type Listener, worseOf } from "./answer";
import { aboutResults, isHarmlessValue } from "./reports";
import { topicsIn } from "./topics";
import { saysOf } from "./whom";

const HELP_COMES = "Help is on the way";
const GOING = "I am going to a hospital";
const SAFE = "I am safe for now";
/** What is tapped below first aid. It says nothing of an illness. */
export const AFTER_AID: readonly string[] = [HELP_COMES, GOING, SAFE, NO_EMERGENCY];

const answerWith = (text: string, [id]: readonly EmergencyId[]): Answer => {
  // Who has taken or cut something needs an ambulance first.
  const needsAmbulance = CALLS.some((call) => text.includes(call));
  const needsToTalk = !!id && !!TALK_TO[id] && !needsAmbulance;
  return {
    text,
    urgency: "emergency",
    topic: "emergency",
    replies: [needsToTalk ? SAFE : needsAmbulance ? HELP_COMES : GOING, NO_EMERGENCY],
    ways: id && TALK_TO[id] ? [TOPICS.lowMood.way!] : undefined,
  };
};

/** What was not meant as an emergency may still have been one. */
const UNMEANT = `Good to hear, and better asked once too often. ${TOPICS.other.advice[1]}`;

const ASKS =
  /\b(can|may|could|should|shall) (i|we|he|she|my \w+) (\w+ )?(take|have|give|drink|use|mix|eat)\b|\b(le|de|pi|pee|kha|rakh|laga) (sakt\w*|lu|loo?n|du|doo?n|dein)\b|\b(how|where|kaise|kaha+n?|kitne din)\b.*\b(stor\w*|keep|kept|rakh\w*)\b|\b(safe|okay|ok|fine) (to|with|for)\b/i;
const HAPPENED =
  /\b(took|taken|had|drank|ate|gave|swallowed|injected|missed|forgot\w*|skipped|stopped|ran out|by mistake|started|tak(?:es|ing) since|since|pregnant|drows\w*|dizz\w*|sleepy|vomit\w*|ulti|chakkar|kaanp\w*|kal se|subah se|din se|twice|double|extra|zyada|too (?:much|many)|wrong|galat|do baar|expired|what (?:should|do|to) (?:i |we )?do|kya kar\w*|accident\w*|overdos\w*|already|feel\w*|galti|bh(oo|u)l\w*|chhoot\w*|khatam|khay\w*|(kha|pi|pee|le|laga|de|band kar|chhod) (li\w*|l[ia]ya|di\w*|d[ia]ya|ga\w*|chuk\w*))\b/i;
/** Who asks before they take a medicine has made no mistake with it yet: that has exact answers. */
const isOnlyAsked = (text: string, [id, other]: readonly EmergencyId[]) =>
  id === "medicine" && !other && ASKS.test(text) && !HAPPENED.test(text);

/** What a mother need not say again. */
const KNOWN = { pregnant: "I am pregnant.", postpartum: "I gave birth." } as const;

/** Said by the app itself about a report that it has judged. */
const isHandedOver = /^I just got my lab report analyzed\./;

/** What was learnt hears a lab value; how grave it is, its exact limits know. */
const isCalm = (text: string, listener: Listener) =>
  dangersIn(text).join() === "labValue" && (isHandedOver.test(text) || isHarmlessValue(text, listener));

const IF =
  /^\W*(?:what\b.*?\bdo|kya kar\w*)\b.*?\b(?:if|when|agar|jab)\b (.+)$|^\W*(?:if|when|agar|jab)\b (.+?)\b(?:what\b.*\bdo|kya kar\w*)\b/i;

/** "What should I do if someone faints?" */
export function aboutFirstAid(text: string): Answer | undefined {
  const [, first, second] = IF.exec(text) ?? [];
  const happens = (first ?? second)?.replace(/\bfaints\b/i, "fainted");
  const { emergencies = [], perhaps } = happens ? understand(happens) : {};
  const [id = perhaps] = emergencies;
  return id ? { text: firstAidFor([id], [happens!]), urgency: "normal", topic: "emergency" } : undefined;
}

/** First aid comes before any other answer, and stays until somebody says that it was none. */
export function aboutEmergency(text: string, listener: Listener): Answer | undefined {
  const { stageOf } = listener;
  const before = listener.before.filter((one) => !isCalm(one, listener));
  const stage = stageOf(text);
  const emergencies = isCalm(text, listener) ? [] : dangersIn(text, stage);
  const said = [...before, `${stage ? KNOWN[stage] : saysOf(listener.whom)} ${text}`.trim()];
  if (emergencies.length && !isOnlyAsked(text, emergencies)) {
    const sign = emergencies[0] === "help" && isSign(text);
    const aid = firstAidFor(emergencies, said);
    const result = emergencies[0] === "labValue" && aboutResults(text, listener);
    if (result) return { ...answerWith(`${result.text}\n\n${aid}`, emergencies), ways: result.ways };
    return answerWith(sign ? `${text}: that needs a hospital now.\n\n${aid}` : aid, emergencies);
  }
  const open = emergenciesIn(before, stageOf);
  if (!open.length) return undefined;
  if (text === NO_EMERGENCY) return { text: UNMEANT, urgency: "normal" };
  if (text === SAFE)
    return {
      text: "I am glad. Stay with somebody you trust. If it changes, call 112 at once, or 14416, Tele-MANAS, day and night.",
      urgency: "urgent",
      topic: "emergency",
      isComplaint: true,
    };
  if (text === HELP_COMES || text === GOING)
    return {
      ...answerWith(
        `Good. Until ${text === GOING ? "you are" : "it is"} there:\n\n${firstAidFor(open, said, { called: true })}`,
        open,
      ),
      replies: [NO_EMERGENCY],
    };
  // What somebody asks on purpose is answered, behind the help.
  if (topicsIn(text, stageOf).some((id) => TOPICS[id].isQuestion)) return undefined;
  return answerWith(`I stay with you. Help comes first:\n\n${firstAidFor(open, said)}`, open);
}

/** Says it once more where an emergency is still open. */
export const afterEmergency = <Any extends Answer>(answer: Any, listener: Listener): Any =>
  emergenciesIn(
    listener.before.filter((one) => !isCalm(one, listener)),
    listener.stageOf,
  ).length
    ? {
        ...answer,
        text: `First of all: if it is still an emergency, call 112 or press SOS.\n\n${answer.text}`,
        urgency: worseOf(answer.urgency, "urgent"),
      }
    : answer;
