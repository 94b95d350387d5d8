import { plainly } from "@/domain/symptoms/person";
import { dangersOf, listed, TOPICS } from "@/domain/symptoms/topics";
import {
  A_CHILDS,
  DIETS,
  type Diet,
  EVERYDAY,
  type Food,
  foodsNamed,
  withoutFoods,
} from "../knowledge/diets";
import { dangerOf } from "../knowledge/medicines/check";
import { findMedicines, foodsIn } from "../knowledge/medicines/find";
import { type Answer, isMedicine, type Listener } from "./answer";
import { ageOf, topicsIn } from "./topics";

/** What is eaten says when something happened, or what somebody does not do. */
const BESIDE =
  /\b(?:without|bina) (?:any )?(?:medicines?|tablets?|da[vw]a\w*)\b|\b(?:after|before|with|during) (?:eating|food|meals?|lunch|dinner|breakfast)\b|\bkhan[ae] (?:khane )?(?:k[ei]?|se) (?:baad|bad|pehle|pahle)\b|\bfood poison\w*|(?<!\b(?:kya|what) )\b(?:not|dont|doesnt|wont|cant|cannot|nahi|kam) (?:\w+ )?(?:eat\w*|kha\w*)|\bkha\w* (?:hi )?nahi\b|\b(?:eat\w*|khat[aei]) (?:less|little|kam)\b/g;
const EATING =
  /\b(?:eat|eating|diets?|foods?|fruits?|avoid|parhe[jz]|khan[ae]|khay\w*|khae|khau|khaun|khao|kha (?:sak\w*|le|lu)|khila\w*|drink|pi (?:sak\w*|le|lu)|pee (?:sak\w*|le|lu)|pe+na|pina)\b/;
/** "How to lower cholesterol": with food, before all else. */
const CHANGE =
  /\b(?:how (?:to|can|do)|kaise|what)\b.*\b(?:lower|reduce|decrease|control|increase|raise|improve|badha\w*|ghata\w*|kam kar\w*)\b|\b(?:badha\w*|ghata\w*|kam kar\w*)\b.*\b(?:kaise|tarika)\b/;
const ASKS =
  /\b(?:what|which|wants? to|to avoid|can|may|should|is|are|best|good|list|plan|chart|kya|kaun\w*|sak\w*|chahiye|acch?h?[aei]|bata\w*)\b/;

/** Who wants to weigh less or more gets advice on that. */
const isWeight = /\b(?:weight|[vw]a[jz]an|mota\w*|patl[ae]|slim)\b/;

/** Whether a text names an illness for which we know what to eat. */
export const hasDiet = (text: string) => DIETS.some(({ said }) => said.test(plainly(text)));

/** "Alcohol and high bp" is short for a question. */
const isInShort = (plain: string) =>
  /\b(?:and|aur|with|me|in|for)\b/.test(plain) &&
  plain.trim().split(" ").length < 6 &&
  foodsNamed(plain).length > 0 &&
  hasDiet(plain);

/** Whether a text asks what to eat or drink. */
export function asksFood(text: string) {
  const plain = plainly(text).replace(BESIDE, " ");
  const isTaken = findMedicines(text).some(({ class: kind }) => !["vitamin", "mineral"].includes(kind));
  return (
    !isTaken &&
    !isMedicine.test(plain) &&
    !isWeight.test(plain) &&
    (CHANGE.test(plain) ||
      isInShort(plain) ||
      ((ASKS.test(plain) || /\?\s*$/.test(text)) && (EATING.test(plain) || foodsNamed(plain).length > 0)))
  );
}

const isOwn = /\b(?:i|my|mujhe|mer[aei]|mai|main|hu)\b/;

/** The illnesses that count: those that a text names, and those of whoever it is about. */
function dietsFor(text: string, { known, whom }: Listener) {
  const plain = plainly(text);
  const { has } = known();
  const isAboutSomebody = !!whom.name || isOwn.test(plain) || has("pregnant");
  const told = DIETS.find(({ said }) => said.test(plain));
  // Who tells of something else hears of that.
  if (!told && topicsIn(text).some((id) => id !== "other" && !TOPICS[id].isQuestion)) return [];
  const others = DIETS.filter(({ signs }) => signs && isAboutSomebody && has(...signs));
  return [...new Set([...(told ? [told] : []), ...others])];
}

const VERDICTS = { never: "better not", little: "only a little", good: "fine" } as const;

/** The strictest illness decides. */
function verdictOn(food: Food, diets: readonly Diet[]) {
  for (const verdict of ["never", "little", "good"] as const) {
    const diet = diets.find((one) => one[verdict]?.includes(food));
    if (diet) return { verdict, name: diet.name, how: diet.how?.[food] };
  }
  return undefined;
}

/** What is asked about, and eaten by nobody. */
const NO_FOOD: readonly Food[] = ["Fasting", "Papaya leaf juice"];
const MEAT: readonly Food[] = ["Egg", "Fish", "Chicken", "Red meat"];
/** As many as one reads. */
const shown = 6;

const FROM_MILK: readonly Food[] = ["Milk", "Curd", "Paneer", "Ghee and butter"];
/** What an allergy forbids, told now or in the profile. */
function forbiddenBy(allergies: readonly string[]) {
  const foods = foodsNamed(allergies.join(", "));
  const isOfMilk = /\b(?:dairy|lactose)\b/i.test(allergies.join()) || foods.includes("Milk");
  return isOfMilk ? [...foods, ...FROM_MILK] : foods;
}

/** Advice in which nothing is praised that somebody is allergic to. */
export const fitFor = (advice: readonly string[], { allergies }: Listener) =>
  withoutFoods(advice, forbiddenBy(allergies()));

/** "Can kids drink tea?" is asked where nobody is ill. */
const isOfHealthy = (text: string) =>
  !CHANGE.test(plainly(text)) &&
  foodsNamed(text).length > 0 &&
  topicsIn(text).every((id) => id === "other" || TOPICS[id].isQuestion);

/**
 * "Is egg good for heart patients?", "what should papa eat?" With `isAnybody` also what is asked for no illness.
 */
export function aboutFood(text: string, listener: Listener, isAnybody = false): Answer | undefined {
  const age = ageOf(text, listener.whom) ?? listener.known().age;
  if (!asksFood(text) || age < 1) return undefined;
  const isChild = age < 12;
  const found = dietsFor(text, listener);
  const diets = found.length || !isAnybody || !isOfHealthy(text) ? found : [isChild ? A_CHILDS : EVERYDAY];
  const [first] = diets;
  if (!first) return undefined;
  const forbidden = forbiddenBy(listener.allergies());
  const asked = foodsNamed(text).flatMap((food) => {
    if (forbidden.includes(food)) return `${food}: never, because of the allergy.`;
    const found = verdictOn(food, diets);
    if (!found) return [];
    const { verdict, name, how } = found;
    return `${food}: ${VERDICTS[verdict]} with ${name}${how ? `, ${how}` : ""}.`;
  });
  const isVegetarian = /\b(?:veg|vegetarians?|vegan|shakahari)\b/.test(plainly(text));
  const foods = [
    ...new Set([
      ...forbidden,
      ...diets.flatMap(({ good, little = [], never = [] }) => [...good, ...little, ...never]),
    ]),
  ];
  const list = (wanted: keyof typeof VERDICTS) =>
    foods
      .filter(
        (food) =>
          !NO_FOOD.includes(food) &&
          !(isVegetarian && MEAT.includes(food)) &&
          (forbidden.includes(food) ? "never" : verdictOn(food, diets)?.verdict) === wanted,
      )
      .slice(0, shown)
      .join(", ")
      .toLowerCase();
  const lists = { Good: list("good"), "Only a little": list("little"), "Leave out": list("never") };
  const names = diets
    .map(({ name }) => name)
    .join(", ")
    .replace(/, (?=[^,]*$)/, " and ");
  return {
    text: [
      dangersOf(isChild ? TOPICS.childIll : first),
      dangerOf(
        foodsIn(text).map(({ name }) => name),
        listener.medicines(),
      ),
      asked.join("\n"),
      `With ${names}:\n${listed([
        ...Object.entries(lists).flatMap(([name, all]) => (all ? `${name}: ${all}.` : [])),
        ...diets.slice(0, 2).map(({ note }) => note),
      ])}`,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: "normal",
    topic: "food",
  };
}
