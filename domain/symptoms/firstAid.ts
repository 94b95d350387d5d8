/*
 * First aid, for a doctor to read and correct. The medical guide, the chats and the questions of an emergency take
 * their words from here. One thing to do in each sentence, none longer than a frightened person can follow.
 */

/**
 * What several emergencies need. Where more than one thing has happened, the first lines of their lists are said first;
 * of these, what stands higher here.
 */
export const AID = {
  comfort: "I am glad that you told me. You do not have to carry this alone.",

  // Who helps must be safe.
  safe: "Is it safe to go near? Look out for traffic and wires first.",
  out: "Fire, smoke or a smell of gas? Everyone out. Touch no switch. Do not go back inside.",
  trapped: "Cannot get out? Close the door, stay low, and call for help from a window.",
  power: "Electric shock? Switch off the power before you touch them.",
  reach: "Do not go in yourself if you cannot swim. Throw a rope, or reach out with a stick.",
  takeDown: "Still hanging? Hold the body up, and cut or loosen the rope. Lay them on the floor.",

  callBoth: "Call 112 now, for the fire brigade and an ambulance: SOS sends only an ambulance.",
  call: "Call 112 now, or press SOS. Put the phone on speaker.",
  callIfHurt: "In danger right now, hurt, or taken something? Call 112 or press SOS.",
  callForFit:
    "Hurt, pregnant, poisoned, the first fit ever, a second one, or no end after 5 minutes? Call 112 now, or press SOS.",

  // Air
  cough: "Can they cough or speak? Let them cough. Do not search the mouth with your fingers.",
  blows:
    "They cannot? Hit hard between the shoulders, 5 times. Then a fist above the navel, from behind: pull in and up, 5 times. Go on in turns.",
  blowsPregnant:
    "She cannot? Hit hard between the shoulders, 5 times. Then a fist on the breastbone, from behind, never on the belly: pull in, 5 times. Go on in turns.",
  blowsBaby:
    "It cannot? Lay it face down on your arm: 5 firm slaps between the shoulders. Then face up: 5 pushes on the breastbone, never on the belly. Go on in turns.",
  neverBelly: "A baby under 1 year, or pregnant? Never press the belly: push on the breastbone.",
  adrenaline:
    "An adrenaline pen at hand? Use it now, in the outer thigh. No better after 5 minutes? A second one.",
  push: "Not awake, and no normal breathing? Push hard and fast on the centre of the chest, 2 pushes a second, until help takes over.",
  breaths:
    "No normal breathing? Give 5 breaths, mouth to mouth. Then 30 pushes on the centre of the chest, 2 breaths, and so on.",
  breathsBaby:
    "No normal breathing? Blow 5 small breaths into mouth and nose. Then 30 pushes with two thumbs on the centre of the chest, 2 breaths, and so on.",
  sit: "Awake? Help them sit up and lean forward a little. Do not lay them flat or let them walk.",
  sitBaby: "Awake? Hold the baby upright against you. Nothing to drink while it breathes hard.",
  inhaler: "Asthma? Use the reliever inhaler now: one puff after the other, up to 10.",

  // Blood
  rub: "Rub her belly firmly below the navel until it feels hard. Go on until help takes over.",
  press:
    "Press hard on the wound, with more cloth on top if it soaks. Something is stuck in it? Leave it in, and press beside it.",
  tourniquet:
    "An arm or leg that pressing does not stop? Use a tourniquet, if there is one: 5 to 7 cm above the wound, not on a joint. Note the time. Never loosen it.",
  flat: "Lay them flat with the legs up, and keep them warm. Short of breath? Let them sit.",

  // Heat
  cool: "Cool a burn under running water for 20 minutes. No ice, toothpaste, ghee or turmeric.",
  acid: "Acid or a chemical? Take off the clothes at once. Rinse for 20 minutes, the eyes too.",
  roll: "Clothes burn? Drop to the ground and roll.",
  heat: "Hot and confused after heat or hard work? Pour water over the whole body and fan, now.",

  // Birth
  kneel: "Let her kneel with her head low and her hips high, until help takes over. Do not touch the cord.",
  leftSide: "Lie on the left side, not on the back. Do not stay alone.",
  birth: "The baby is coming? Let it come. Do not pull it, and do not cut the cord.",
  newborn: "Dry the baby. Lay it on the mother's skin, under a cloth. It does not cry? Rub its back.",

  fit: "A fit? Clear the space. Do not hold them down. Nothing in the mouth.",
  onSide: "Drowsy, or not awake but breathing normally? Lay them on their side. Nothing in the mouth.",
  spine: "Head, neck or back hurt? Do not move them, unless there is fire or traffic.",
  vomits: "They vomit? Roll head and body together onto the side.",
  bone: "Do not pull or straighten a broken bone, and push nothing back into a wound. Nothing to eat or drink.",
  // For a physician to decide: whether, how much, and who must not.
  aspirin:
    "Awake, no allergy to it, no bleeding, no weak arm or crooked face, and no doctor forbade it? Chew one aspirin of about 300 mg while you wait.",
  noPainkiller: "Lie on your side. Nothing to eat or drink, and no painkiller.",
  noFood: "No food, water or tablets, no aspirin either. Do not wait for it to pass.",
  sugar: "Diabetes, awake and able to swallow? Give sugar or juice.",
  onPurpose: "Done on purpose? Stay with them. Tele-MANAS, 14416, helps too.",
} as const;
export type Line = keyof typeof AID;

/** A line that takes the place of others: they speak against it, or are not needed any more. */
export const IN_PLACE_OF: Partial<Record<Line, readonly Line[]>> = {
  callBoth: ["call", "callIfHurt", "callForFit"],
  call: ["callIfHurt", "callForFit"],
  breaths: ["push"],
  sit: ["flat"],
  rub: ["leftSide"],
  kneel: ["leftSide", "birth", "newborn"],
  leftSide: ["flat"],
  press: ["aspirin"],
  adrenaline: ["aspirin"],
  noPainkiller: ["aspirin"],
  noFood: ["aspirin", "sugar"],
};

export type Who = "baby" | "child" | "pregnant" | "adult";
/** What is said to these in place of another line, or not at all. A baby is under 1 year old. */
export const OTHERWISE: Record<Who, Partial<Record<Line, Line | "nothing">>> = {
  baby: {
    blows: "blowsBaby",
    neverBelly: "nothing",
    breaths: "breathsBaby",
    push: "breathsBaby",
    sit: "sitBaby",
    inhaler: "nothing",
    aspirin: "nothing",
  },
  child: { push: "breaths", aspirin: "nothing" },
  pregnant: {
    blows: "blowsPregnant",
    neverBelly: "nothing",
    callForFit: "call",
    flat: "leftSide",
    aspirin: "nothing",
  },
  adult: {},
};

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
    child: [`A baby: ${AID.breathsBaby}`, `A child: ${AID.breaths}`],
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
    child: ["A baby under 1 year that cannot cough or cry:", AID.blowsBaby],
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
    more: [AID.tourniquet, "Lay them down and keep them warm."],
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
    first: [AID.roll, AID.acid],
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
