import { inLatin } from "@/domain/symptoms/latin";
import { meaning, SMALL_WORDS } from "@/domain/symptoms/meaning";
import { MOTHER_AND_BABY } from "@/domain/symptoms/motherAndBaby";
import { TOPICS, type TopicId } from "@/domain/symptoms/topics";
import { findMedicines } from "../knowledge/medicines/find";

/** What a question is made of, whatever it is about. */
const ASKING = new Set(
  "what which how why when where who can could should will would may might does do did kya kaise kyu kyun kyo kab kahan kaha kitna kitni kitne kaun kaunsa kaunsi need want know tell best good bad ok okay fine safe use using give take taking make much many often long normal mean really yes or me not person".split(
    " ",
  ),
);

/** What a text is about besides that it asks. */
export const wordsOf = (text: string) => [
  ...new Set(
    (inLatin(text.toLowerCase()).match(/[a-z][a-z0-9]+/g) ?? [])
      .filter((word) => !SMALL_WORDS.has(word) && !ASKING.has(word))
      .map(meaning)
      .filter((word) => !ASKING.has(word)),
  ),
];

/** It asks for one thing, and not for help. */
const isPrecise =
  /^\W*((and|so|doctor|hi|hello|aur)\W+)*(can|could|is|are|does|do|did|will|would|why|how (much|many|long|often|do|does|did|can)|when|which|kya|kyu\w*)\b|\b(kya|kyu\w*|kab|kitn[aei]|kaise hot\w*|sak(ta|ti|te)|chahiye)\b[^.]*$|\?\s*$/i;
const isForHelp =
  /\b(what (should|can|to|do|shall)|how to (treat|cure|stop|get rid|help)|kya (kar\w*|l(u|un|oo|oon|e)|d(u|un|oo|oon|e)|khau|lagau)|help|ila+j|treatment|remed\w+|upay|(which|kaunsi|koi) (tablet|medicine|da[vw]a\w*|goli)|is it (serious|normal|dangerous)|worr\w+)\b/i;

/** The advice of a topic, with what is asked for first. `isOpen` says that none of it speaks of that. */
export function adviceFor(id: TopicId, text: string): { advice: readonly string[]; isOpen?: boolean } {
  const { name, said, advice, danger, department } = TOPICS[id];
  const asksOne = isPrecise.test(text) && !isForHelp.test(text) && !findMedicines(text).length;
  // A kind word stands first, and what mothers read holds a whole stage of life.
  if (!asksOne || department === "Psychiatry" || id in MOTHER_AND_BABY) return { advice };
  const own = wordsOf(`${name} ${said}`);
  const asked = wordsOf(text).filter((word) => !own.includes(word));
  const matches = (line: string) => wordsOf(line).filter((word) => asked.includes(word)).length;
  return {
    advice: [...advice].sort((a, b) => matches(b) - matches(a)),
    isOpen: asked.length > 0 && !matches([...advice, ...danger].join(" ")),
  };
}
