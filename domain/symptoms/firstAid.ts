/*
 * First aid, for a doctor to read and correct. The medical guide, the chats and the questions of an emergency take
 * their words from here. One thing to do in each sentence, none longer than a frightened person can follow.
 */

/** Sentences that are needed in several places. */
export const AID = {
  call: "Call 112 now, or press SOS. Put the phone on speaker.",
  push: "Push hard and fast on the centre of the chest, 2 pushes a second, until help takes over.",
  onSide: "Not awake, but breathing normally? Lay them on their side. Nothing in the mouth.",
  drowsy:
    "Drowsy? Lay them on their side. Nothing in the mouth. No normal breathing? Push hard on the chest.",
  press: "Press hard on the wound with a clean cloth. Soaked? More cloth on top, and press harder.",
  tourniquet:
    "An arm or leg that pressing does not stop? Use a tourniquet, if there is one: 5 to 7 cm above the wound, not on a joint. Note the time. Never loosen it.",
  stuck: "Something is stuck in the wound? Do not pull it out. Press beside it.",
  spine: "Head, neck or back hurt? Do not move them, unless there is fire or traffic.",
  vomits: "They vomit? Roll head and body together onto the side.",
  bone: "Do not pull or straighten a broken bone.",
  roll: "Clothes burn? Drop to the ground and roll.",
  cool: "Cool a burn under running water for 20 minutes. No ice, toothpaste, ghee or turmeric.",
  acid: "Acid or a chemical? Take off the clothes at once. Rinse for 20 minutes, the eyes too.",
  brigade: "Call 101 or 112 for the fire brigade now: this SOS sends only an ambulance.",
  birth: "The baby is coming? Let it come. Do not pull it, and do not cut the cord.",
  newborn: "Dry the baby. Lay it on the mother's skin, under a cloth. It does not cry? Rub its back.",
  leftSide: "Heavy bleeding, or a fit before? Lay her on her left side.",
  fit: "A fit? Clear the space. Do not hold them down. Nothing in the mouth.",
  heat: "Hot and confused after heat or hard work? Pour water over the whole body and fan, now.",
  sugar: "Diabetes, awake and able to swallow? Give sugar or juice.",
  adrenaline: "An adrenaline pen at hand? Use it now, in the outer thigh.",
  inhaler: "Asthma? Use the reliever inhaler now, as the doctor showed.",
} as const;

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
    child: [
      "Push a third of the chest deep: a child with one hand, a baby with two thumbs.",
      "Give 2 breaths after each 30 pushes.",
    ],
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
    child: [
      "Baby under 1 year: never press the belly.",
      "Face down on your arm, head low: 5 firm slaps between the shoulders.",
      "Then face up: 5 pushes on the breastbone. Repeat.",
    ],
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
