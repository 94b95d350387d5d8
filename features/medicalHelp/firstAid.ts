export interface Guide {
  id: string;
  title: string;
  icon: string;
  /** Six, each short enough to be followed with the other hand busy. */
  steps: readonly string[];
  /** When to call, beyond what the steps say. */
  call: string;
  /** What is done otherwise for the smallest. */
  child?: string;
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
      "No response, no normal breathing? Call\u00a0112",
      "Hands on centre of chest, one on top",
      "Push hard and fast, 100-120 a minute",
      "Do 30 compressions, 5-6 cm deep",
      "Give 2 rescue breaths, if trained",
      "Continue until help arrives",
    ],
    call: "Put the phone on speaker. Send someone for a defibrillator (AED). Take turns every 2 minutes.",
    child: "Child or baby: push with one hand, a third of the chest deep. Give breaths if you can.",
    never: [
      "Do not wait because they gasp: that is not breathing.",
      "Do not push on a soft bed: lay them on the floor.",
      "Do not stop pushing for breaths if you are not trained.",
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
    call: "Let someone call 112 at once. If they faint, start CPR. After thrusts, see a doctor.",
    child:
      "Baby under 1 year: never press the belly. Face down on your arm, head low: 5 firm slaps between the shoulders. Then face up: 5 pushes on the breastbone. Repeat.",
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
    steps: [
      "Press hard, directly on the wound",
      "Use a clean cloth or bandage",
      "Keep pressing for 10-15 minutes",
      "Raise the injured part, if possible",
      "Still bleeding? Add cloth on top",
      "Severe? Call 112 or 108",
    ],
    call: "Call at once, while you press, if blood spurts, soaks through the cloth or does not stop. Lay them down and keep them warm.",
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
      "Cool under running water, 10-20 min",
      "Take off jewellery and hot, tight clothes",
      "Cover loosely with a sterile bandage",
      "No ice: it harms the skin",
      "Severe? Call 112 or 108",
    ],
    call: "Severe means: larger than the person's hand, deep, on face, hands or private parts, from electricity or chemicals, after breathing smoke, or on a small child.",
    never: [
      "No toothpaste, ghee, oil or turmeric.",
      "Do not burst blisters or pull off cloth that sticks.",
      "Do not touch someone who got a shock before the power is off.",
    ],
  },
];
