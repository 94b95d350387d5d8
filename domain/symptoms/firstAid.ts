import type { Scene } from "./scenes";

/*
 * First aid, for a doctor to read and correct. The medical guide, the chats and the questions of an emergency take
 * their words from here. One thing to do in each sentence, none longer than a frightened person can follow.
 *
 * "PHYSICIAN" marks what a physician must confirm before anybody relies on it.
 */

/** Whom it has happened to. A baby is under 1 year old, a child under 16. A mother has given birth in the last weeks. */
export type Who = "baby" | "child" | "pregnant" | "mother";

/**
 * One line, and how it is said: to everybody, or of somebody else and to who writes of themself. One of these two alone
 * is not said to the others. For a baby, a child or a mother something else may hold, or nothing.
 */
export interface Told extends Partial<Record<Who, string | Pick<Told, "them" | "you"> | null>> {
  say?: string;
  them?: string;
  you?: string;
  /** One of several things that may have happened: left out where only another one of its list is heard. */
  when?: Scene;
  /** Said only where one of these is heard. */
  only?: Scene | readonly Scene[];
  /** Left out where one of these is heard. */
  unless?: Scene | readonly Scene[];
  /** What it does, which something else may forbid. */
  does?: Deed;
}
/** A text alone is said to everybody. */
export type Line = string | Told;

/** Sugar or a medicine by mouth, something to drink, against clots, the body flat or upright, into a locked room. */
export type Deed = "feed" | "sip" | "aspirin" | "lay" | "sit" | "enter";

const PUSH = "Push hard and fast on the centre of the chest, 2 pushes a second, until help takes over.";
/** These poisons harm whoever gives breaths. PHYSICIAN: also for a child? */
const NO_BREATHS = "No breaths mouth to mouth: this poison can harm you too.";
const BREATHS =
  "No normal breathing? Tilt the head back and give 5 breaths, mouth to mouth. Then 30 pushes on the chest, 2 breaths, and so on.";
const BREATHS_BABY =
  "No normal breathing? Blow 5 small breaths into mouth and nose. Then 30 pushes with two thumbs on the breastbone, 2 breaths, and so on.";

/**
 * What several emergencies need. Where more than one thing has happened, what stands higher here is said first: who
 * helps must be safe, and what threatens life most comes before the rest.
 */
export const AID = {
  comfort: "I am glad that you told me. You do not have to carry this alone.",

  // Seconds count.
  roll: {
    say: "Clothes burn? Drop to the ground and roll, or cover the flames with a thick blanket.",
    only: "clothes",
  },

  // Who helps must be safe.
  out: "Everyone out now. Do not go back inside. Somebody is still in there? Tell the fire brigade where.",
  air: {
    say: "Fumes or gas? Into fresh air first. Never follow anybody into a tank, a pit or a well.",
    only: "fumes",
    unless: "pit",
  },
  airOut: {
    say: "Open doors and windows from outside, and bring everybody out to fresh air. Do not stay in there.",
    only: "badAir",
    unless: "pit",
  },
  pit: {
    say: "Somebody lies in a tank, a pit or a sewer? Do not climb in: the air kills at once. Tell 112: the fire brigade has masks.",
    only: "pit",
    unless: "outOfWater",
  },
  power: {
    them: "Do not touch them yet. Indoors: switch off the power at the main switch. A wire outdoors: stay 10 metres away until it is switched off.",
    you: "Keep away from the wire. Indoors: switch off the power at the main switch. Outdoors: stay 10 metres away.",
    unless: ["lightning", "cries", "well", "wired"],
  },
  wired: {
    them: "A wire on a car? Stay 10 metres away. Those inside stay in and touch no metal, until it is switched off.",
    you: "A wire on your car? Stay in, and touch no metal. It burns? Jump out with both feet together, and hop away.",
    only: "wired",
  },
  weapon: {
    them: "A weapon or threats? Keep away, bring everyone else out, and tell 112. Do not try to take it.",
    only: "armed",
    // "He is choking" sounds like one who strangles somebody.
    unless: "throat",
  },
  reach: {
    them: "Still in the water? Do not jump in after them. Throw a rope or something that floats, or reach out with a stick.",
    only: "inside",
    unless: "outOfWater",
  },
  safe: { them: "Is it safe to go near? Look out for traffic and wires first." },
  takeDown: {
    them: "Still hanging? Hold the body up, and cut or loosen the rope. Lay them on the floor.",
    when: "hanged",
    only: "hanged",
    unless: "cutDown",
  },

  callBoth: "Call 112 now, for the fire brigade and an ambulance: SOS sends only an ambulance.",
  trapped: {
    say: "Cannot get out? Close the door, stay low, and call for help from a window.",
    unless: ["gas", "clothes", "badAir"],
  },
  free: {
    them: "Trapped or buried? Tell 112, so that the fire brigade comes too. Switch off machines. Do not pull.",
    only: "inside",
  },
  call: "Call 112 now, or press SOS. Put the phone on speaker.",
  callQuietly: { say: "Call 112 now, or press SOS. Keep the phone silent, and stay hidden.", only: "hiding" },
  go: {
    them: "Take them to a hospital emergency now, day or night.",
    you: "Go to a hospital emergency now, day or night. Do not drive yourself.",
  },
  away: {
    them: "Not with you? Tell 112 where they are, and get somebody near to them now.",
    only: "away",
    unless: "locked",
  },
  getIn: {
    them: "Behind a locked door? Get in now: a neighbour, a key, or break it open. Tell 112 too.",
    only: "locked",
    does: "enter",
  },
  noSugar: {
    them: "Nothing in the mouth, not even sugar, unless they answer you and swallow well.",
    only: "drowsyDiabetic",
  },

  // Air
  loosen: { say: "Something tight around the neck? Cut or loosen it now.", only: "tight" },
  cough: {
    them: "Can they cough or speak? Let them cough. Do not search the mouth with your fingers.",
    you: "Cough as hard as you can.",
  },
  blows: {
    them: "They cannot? Hit hard between the shoulders, 5 times. Then a fist above the navel, from behind: pull in and up, 5 times. Go on in turns.",
    you: "You cannot? Let somebody hit you hard between the shoulders. Alone? Push your upper belly hard onto the back of a chair, again and again.",
    pregnant:
      "No cough comes? Hit hard between the shoulders, 5 times. Then a fist on the breastbone, from behind, never on the belly: pull in, 5 times. Go on in turns.",
    baby: "It cannot? Lay it face down on your arm: 5 firm slaps between the shoulders. Then face up: 5 pushes on the breastbone, never on the belly. Go on in turns.",
  },
  pushOnly: {
    them: `Not awake, and no normal breathing? ${PUSH} ${NO_BREATHS}`,
    baby: `No normal breathing? Push with two thumbs on the breastbone, 2 pushes a second. ${NO_BREATHS}`,
    only: "pesticide",
  },
  push: {
    them: `Not awake, and no normal breathing? ${PUSH}`,
    child: BREATHS,
    baby: BREATHS_BABY,
    unless: "pesticide",
  },
  // For who had no air: drowned, hanged, poisoned by a snake, or small.
  breaths: { them: BREATHS, baby: BREATHS_BABY, unless: "pesticide" },
  gasping: { them: "Gasping is not breathing. Not sure? Begin to push: it does no harm.", unless: "fit" },
  onSide: {
    them: "Not fully awake, but breathing normally? Roll head and body together onto the side. Nothing in the mouth.",
  },
  adrenaline:
    "An adrenaline pen at hand? Use it now, in the outer thigh. No better after 5 minutes? A second one.",
  sit: {
    them: "Awake? Help them sit up and lean forward a little. Do not lay them flat or let them walk.",
    you: "Sit up, lean forward a little, and rest your arms on something. Do not lie flat or walk.",
    baby: "Awake? Hold the baby upright against you. Nothing to drink while it breathes hard.",
    does: "sit",
  },
  rest: {
    them: "Let them sit, lean on something and stay still. No walking, stairs or driving.",
    you: "Sit down, lean on something and stay still. Do not walk, climb stairs or drive.",
    does: "sit",
  },
  inhaler: {
    them: "Asthma? Give the reliever inhaler now: one puff after the other, up to 10.",
    you: "Asthma? Take your reliever inhaler now: one puff after the other, up to 10.",
    baby: null,
  },

  // Blood
  rub: {
    them: "Rub her belly firmly below the navel until it feels hard. Go on until help takes over.",
    you: "Rub your belly firmly below the navel until it feels hard. Go on until help takes over.",
  },
  leaveIn: {
    say: "Something sticks in the wound, or a bone out of it? Leave it. Press beside it, with cloth around it.",
    only: "stuck",
    unless: "eye",
  },
  // Nobody presses on a womb, on a bone, or on an ear that bleeds from inside.
  press: {
    say: "It bleeds? Press hard on the wound with a cloth, and do not let go.",
    unless: ["lodged", "openBone", "ear", "nose", "womb", "rape", "bowel", "piles"],
  },
  bowel: {
    say: "Bowel in the wound? Cover it with a clean, wet cloth. Do not press on it or push it back.",
    only: "bowel",
  },
  ear: { say: "Blood or water from the ear? Let it run out: do not plug or press it.", only: "ear" },
  tourniquet: {
    say: "An arm or leg that pressing does not stop? Tie a wide band very tight, 5 to 7 cm above the wound. Note the time. Never loosen it.",
    unless: ["nose", "trunk", "ear", "womb", "rape", "bowel", "piles"],
  },
  // A finger or a toe is sewn on again within hours.
  cutOff: {
    say: "Cut off? Wrap the part in a clean cloth and a plastic bag, and lay the bag on ice. Take it along.",
    only: "severed",
  },
  nose: {
    say: "Sit up and lean forward. Pinch the soft part of the nose for 15 minutes without a break.",
    only: "nose",
    does: "sit",
  },
  flat: {
    them: "Lay them flat with the legs up, and keep them warm. Short of breath? Let them sit.",
    you: "Lie flat with your legs up, and keep warm. Short of breath? Sit up.",
    pregnant: {
      them: "Lay her on the left side, not on the back, and keep her warm.",
      you: "Lie on your left side, not on your back, and keep warm.",
    },
    baby: "Lay the baby flat, and keep it warm.",
    does: "lay",
  },

  // Poison, heat and sugar
  noVomit: {
    them: "Do not make them vomit. Nothing to drink: no salt water, milk or oil.",
    you: "Do not vomit. Drink nothing: no salt water, milk or oil.",
  },
  acid: {
    say: "Acid or a chemical? Rinse under running water now, for 20 minutes, the open eyes first. Take off the clothes, without touching it.",
    only: "caustic",
  },
  cool: {
    say: "Cool the burn under running water now, for 20 minutes. No ice, toothpaste, ghee or turmeric.",
    unless: "caustic",
  },
  heat: "Hot and confused after heat or hard work? Pour water over the whole body and fan, now.",
  sugar: {
    them: "Diabetes, awake and able to swallow? Give sugar or juice.",
    you: "Diabetes? Take sugar or juice now.",
    only: "diabetes",
    does: "feed",
  },

  // PHYSICIAN: also for one who is very drowsy?
  ors: {
    child: "Loose motions, and able to swallow? ORS now, a spoon at a time, also on the way.",
    baby: "Loose motions, and able to swallow? The breast and ORS now, a spoon at a time, also on the way.",
    only: "loose",
    unless: ["out", "airless", "fit", "blocked"],
  },

  // PHYSICIAN: whether, how much, and who must not.
  aspirin: {
    them: "Awake, no allergy, no bleeding, no weak arm or crooked face, and no doctor forbade it? Let them chew one aspirin of 300 mg.",
    you: "No allergy, no bleeding, no weak arm or crooked face, and no doctor forbade it? Chew one aspirin of 300 mg.",
    baby: null,
    child: null,
    pregnant: null,
    mother: null,
    unless: [
      "thinner",
      "tearing",
      "racing",
      "pulse",
      "dropped",
      "blood",
      "bloody",
      "spine",
      "bone",
      "weak",
      "highPressure",
    ],
    does: "aspirin",
  },
  door: {
    you: "Alone? Unlock the door now, and stay on the phone.",
    unless: ["road", "armed", "beaten"],
  },

  // Birth
  kneel: {
    them: "The cord comes first? Let her kneel with her head low and her hips high, until help takes over. Do not touch the cord.",
    you: "The cord comes first? Kneel with your head low and your hips high, until help takes over. Do not touch the cord.",
    only: "cord",
  },
  leftSide: {
    pregnant: {
      them: "Lay her on the left side, not on the back. Do not leave her alone.",
      you: "Lie on your left side, not on your back. Do not stay alone.",
    },
    mother: {
      them: "Lay her on the left side. Do not leave her alone.",
      you: "Lie on your left side. Do not stay alone.",
    },
    does: "lay",
  },
  birth: "The baby is coming? Let it come. Do not pull it, and do not cut the cord.",
  newborn: "Dry the baby. Lay it on the mother's skin, under a cloth. It does not cry? Rub its back.",

  fit: { them: "Clear the space. Do not hold them down. Nothing in the mouth: no water, spoon or shoe." },
  talk: "Call 14416, Tele-MANAS: free, day and night, in your language.",
  // All that one emergency alone needs stands here.
  spine: {
    them: "Awake, with head, neck or back hurt? Do not move them, unless there is fire or traffic.",
    you: "Head, neck or back hurt? Lie still, and do not turn your head.",
    unless: "out",
  },
  bone: { say: "Do not pull or straighten a broken bone. Keep it still as it lies.", only: "bone" },
  headUp: {
    them: "Awake? Let them lie with the head a little raised. Do not leave them alone.",
    you: "Lie down with your head a little raised. Do not walk or drive.",
    does: "lay",
  },
  noFood: "Nothing to eat or drink, and no tablets.",
  onPurpose: {
    them: "Done on purpose? Stay with them, without blame. Tele-MANAS, 14416, helps too.",
    you: "Done on purpose? You are not alone with it: call 14416, Tele-MANAS, too. Ask somebody to come.",
    baby: null,
    child: null,
    only: "self",
  },
} as const satisfies Record<string, Line>;

export interface Guide {
  id: string;
  title: string;
  icon: string;
  /** What comes before everything else, where minutes count. */
  first?: readonly string[];
  /** Six, each short enough to be followed with the other hand busy. */
  steps: readonly string[];
  /** What helps further. */
  more: readonly string[];
  /** What is done otherwise for the smallest. */
  child?: readonly string[];
  never: readonly string[];
}

export const GUIDES: readonly Guide[] = [
  {
    id: "cpr",
    title: "CPR Steps",
    icon: "❤️",
    steps: [
      "No response, no normal breathing? Call\u00a0112",
      "Hands on centre of chest, one on top",
      "Push hard and fast, 100-120 a minute",
      "Do 30 compressions, 5-6 cm deep",
      "Give 2 rescue breaths, if trained",
      "Continue until help arrives",
    ],
    more: [
      "Put the phone on speaker.",
      "Send someone for a defibrillator (AED).",
      "Take turns every 2 minutes.",
      "Drowned? Begin with 5 breaths.",
    ],
    child: [`A baby: ${AID.breaths.baby}`, `A child: ${AID.breaths.them}`],
    never: [
      "Do not wait because they gasp: that is not breathing.",
      "Do not push on a soft bed: lay them on the floor. You cannot lift them? Push harder where they lie.",
      "An adult, and you are not trained? Do not stop pushing for breaths.",
      "Do not push on someone who breathes normally: lay them on their side.",
    ],
  },
  {
    id: "choking",
    title: "Choking Relief",
    icon: "🫁",
    steps: [
      'Ask: "Are you choking?"',
      "Stand behind them, lean them forward",
      "Hit hard between the shoulders 5 times",
      "Still stuck? Fist above navel, grasp it",
      "Pull in and up: 5 quick thrusts",
      "Repeat until the object comes out",
    ],
    more: ["Let someone call 112 at once.", "They faint? Start CPR.", "After thrusts, see a doctor."],
    child: ["A baby under 1 year that cannot cough or cry:", AID.blows.baby],
    never: [
      "Do not hit someone who can cough: let them cough.",
      "Do not search the mouth blindly.",
      "Do not press the belly of a pregnant woman: press on the breastbone.",
    ],
  },
  {
    id: "bleeding",
    title: "Stop Bleeding",
    icon: "🩸",
    first: ["Blood pours or spurts? Call 112 first, with the phone on speaker. Then press."],
    steps: [
      "Press hard, directly on the wound",
      "Use a clean cloth or bandage",
      "Keep pressing for 10-15 minutes",
      "Raise the limb, if no bone is broken",
      "Still bleeding? More cloth, press harder",
      "It does not stop? Call 112",
    ],
    more: [AID.tourniquet.say, "Lay them down and keep them warm."],
    never: [
      "Do not lift the cloth to look.",
      "Do not pull out what is stuck in the wound: press beside it.",
      "No string or wire as a tourniquet, and never one for a snake bite.",
      "No turmeric, coffee or ash on the wound.",
    ],
  },
  {
    id: "burn",
    title: "Burn Treatment",
    icon: "🔥",
    first: [AID.roll.say, AID.acid.say],
    steps: [
      "Move away from the heat",
      "Cool under running water, 10-20 min",
      "Take off jewellery and tight clothes",
      "Cover loosely with a sterile bandage",
      "No ice: it harms the skin",
      "Severe? Call 112 while the water runs",
    ],
    more: [
      "Severe is a burn that is larger than the person's hand, deep, or on face, hands or private parts.",
      "Severe is also one from electricity or a chemical, after smoke, or on a small child.",
    ],
    child: ["Cool only the burn, and keep the rest of the child warm."],
    never: [
      "No toothpaste, ghee, oil or turmeric.",
      "Do not burst blisters or pull off cloth that sticks.",
      "Do not touch someone who got a shock before the power is off.",
    ],
  },
];

/** What is often done, and harms. */
export const NEVER: readonly { icon: string; when: string; what: readonly string[] }[] = [
  {
    icon: "😵",
    when: "Unconscious or drowsy",
    what: ["Nothing in the mouth: no water, no food, no tablet."],
  },
  {
    icon: "🫨",
    when: "A fit",
    what: [
      "Do not hold them down. Nothing in the mouth.",
      "Afterwards check the breathing. Normal? Onto the side. Not normal? CPR.",
      "Call 112 if it lasts 5 minutes, comes again, or is the first.",
    ],
  },
  {
    icon: "🐍",
    when: "A snake bite",
    what: [
      "Do not tie, cut, suck or ice it.",
      "Take off rings. Keep the arm or leg still.",
      "Carry them to a hospital with antivenom.",
    ],
  },
  {
    icon: "☠️",
    when: "Poison or acid swallowed",
    what: ["Do not make them vomit. No salt water.", "Call 112. Take the container along."],
  },
  { icon: "🦴", when: "A broken bone", what: ["Do not pull or straighten it."] },
  {
    icon: "🥵",
    when: "Hot and confused, after heat or hard work",
    what: ["Do not wait. Pour water over the whole body and fan, now.", "Call 112."],
  },
];

/** Any of them may be a stroke, a heart attack or another danger to life, also where it looks harmless. */
export const CALL_AT_ONCE: readonly string[] = [
  "A drooping face, or unclear speech",
  "A weak arm or leg",
  "A sudden headache, the worst ever",
  "Pressure in the chest, or cold sweat",
  "A fit, confusion, or hard to wake",
  "Fever with a stiff neck",
  "Strong belly pain in pregnancy",
  "Blood in vomit, or black stool",
];
