export interface Guide {
  id: string;
  title: string;
  icon: string;
  /** Six, each short enough to be followed with the other hand busy. */
  steps: readonly string[];
  /** When to call, beyond what the steps say. */
  call: string;
  never: readonly string[];
}

/**
 * First aid for adults, as it is taught in India: hands-only CPR for whoever is not trained in breaths, back
 * blows before abdominal thrusts, running water and nothing else on a burn.
 */
export const GUIDES: readonly Guide[] = [
  {
    id: "cpr",
    title: "CPR Steps",
    icon: "❤️",
    steps: [
      "No response, no breathing? Call 112",
      "Put both hands on centre of chest",
      "Push hard and fast, 100-120 a minute",
      "Do 30 compressions, 5-6 cm deep",
      "Give 2 rescue breaths, if trained",
      "Continue until help arrives",
    ],
    call: "Put the phone on speaker. Send someone for a defibrillator (AED).",
    never: [
      "Do not wait because they gasp: that is not breathing.",
      "Do not push on someone who breathes normally.",
      "Do not stop pushing for breaths if you are not trained.",
    ],
  },
  {
    id: "choking",
    title: "Choking Relief",
    icon: "🫁",
    steps: [
      'Ask: "Are you choking?"',
      "Stand behind them: 5 hard back blows",
      "Still stuck? Put a fist above the navel",
      "Grasp it with your other hand",
      "Pull in and up: 5 quick thrusts",
      "Repeat until the object comes out",
    ],
    call: "Call 112 or 108 if it does not come out. If they faint, start CPR.",
    never: [
      "Do not hit someone who can cough: let them cough.",
      "Do not search the mouth blindly.",
      "Never press the belly of a baby or a pregnant woman: press on the breastbone.",
    ],
  },
  {
    id: "bleeding",
    title: "Stop Bleeding",
    icon: "🩸",
    steps: [
      "Press hard, directly on the wound",
      "Use a clean cloth or bandage",
      "Keep pressing for 10-15 minutes",
      "Raise the injured part, if possible",
      "Still bleeding? Add cloth on top",
      "Severe? Call 112 or 108",
    ],
    call: "Severe means: blood spurts, soaks through the cloth, or does not stop after 15 minutes.",
    never: [
      "Do not lift the cloth to look.",
      "Do not pull out an object that is stuck: press beside it.",
      "No turmeric, coffee or ash on the wound.",
    ],
  },
  {
    id: "burn",
    title: "Burn Treatment",
    icon: "🔥",
    steps: [
      "Move away from the heat",
      "Hold under running water, 10-20 min",
      "Take off jewellery and tight items",
      "Cover loosely with a sterile bandage",
      "No ice: it harms the skin",
      "Severe? Call 112 or 108",
    ],
    call: "Severe means: larger than the person's hand, deep, on face, hands or private parts, from electricity or chemicals, or on a small child.",
    never: [
      "No toothpaste, ghee, oil or turmeric.",
      "Do not burst blisters or pull off cloth that sticks.",
      "Do not touch someone who got a shock before the power is off.",
    ],
  },
];
