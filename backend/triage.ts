import type { TriageQuestion } from "@/domain/emergency";

type Question = [question: string, ...options: string[]];

const awake: Question = [
  "Is the person awake? If there is no response and no normal breathing, start chest compressions now.",
  "Awake and talking",
  "Drowsy or confused",
  "Not responding",
];
const begun: Question = [
  "When did it begin?",
  "Less than 1 hour ago",
  "1 to 4 hours ago",
  "Earlier today",
  "Before today",
];
const stroke: Question = [
  "Does the face droop on one side, is one arm weak, or the speech unclear? If so, give no food, drink or tablets.",
  "None of these",
  "One or more of these",
  "Not sure",
];

/**
 * What a paramedic wants to know before arriving. Nobody is asked to try something that could harm, and a
 * question whose answer may call for help at once says what to do. The most dangerous reasons come first.
 */
const topics: [name: string, reason: RegExp, questions: Question[]][] = [
  [
    "unconscious",
    /unconscious/i,
    [
      [
        "Is the person breathing normally? If not, or only gasping, start chest compressions now. If breathing is normal, lay them on their side.",
        "Breathing normally",
        "Gasping or strange breaths",
        "Not breathing",
      ],
      ["How did it begin?", "Fainted", "A fit (seizure)", "After a fall or blow", "Found like this"],
      ["Is an illness known?", "Diabetes", "Epilepsy", "Heart disease", "None known"],
    ],
  ],
  [
    "chest",
    /chest|breath/i,
    [
      [
        "What does the pain feel like?",
        "Pressure or tightness",
        "Sharp or stabbing",
        "Burning",
        "No pain, only breathless",
      ],
      ["Does it spread to the arm, jaw, neck or back?", "Yes", "No", "Not sure"],
      [
        "How is the breathing now? Let them sit upright.",
        "Full sentences are possible",
        "Only a few words",
        "Too breathless to speak",
      ],
      [
        "How long has it lasted?",
        "Less than 15 minutes",
        "15 minutes to 2 hours",
        "More than 2 hours",
        "It comes and goes",
      ],
      [
        "Is one of these known?",
        "Heart disease",
        "Asthma or other lung disease",
        "Allergy, now with swelling or a rash",
        "None of these",
      ],
    ],
  ],
  [
    "bleeding",
    /bleeding/i,
    [
      ["Press firmly on the wound with a clean cloth. Does it slow down?", "Yes", "No", "Cannot reach it"],
      [
        "Where is the bleeding?",
        "Arm or leg",
        "Head or neck",
        "Chest or belly",
        "Nose, mouth or somewhere else",
      ],
      ["Is the person faint, cold or confused?", "None of these", "Faint or cold", "Drowsy or confused"],
      ["Do they take blood thinners?", "No", "Yes", "Not sure"],
    ],
  ],
  [
    "pregnancy",
    /pregnan/i,
    [
      ["How many weeks pregnant?", "Less than 20", "20 to 36", "37 or more", "Not sure"],
      ["Is there bleeding?", "No", "Light spotting", "Heavy bleeding"],
      [
        "How often do the pains come?",
        "No pains",
        "More than 5 minutes apart",
        "Less than 5 minutes apart",
        "No break, or she has to push",
      ],
      ["Have the waters broken?", "No", "Yes, clear", "Yes, green or brown", "Not sure"],
      [
        "Was there a severe headache, blurred sight or a fit?",
        "None of these",
        "Headache or blurred sight",
        "A fit (seizure)",
      ],
    ],
  ],
  [
    "fire",
    /\bfire\b/i,
    [
      [
        "Is everyone out of danger? Do not go back inside.",
        "Everyone is outside",
        "Someone is still inside",
        "Not sure",
      ],
      [
        "Is there a cough, a hoarse voice or trouble breathing?",
        "No",
        "Cough or hoarse voice",
        "Hard to breathe",
      ],
      [
        "Where are the burns? Cool them under running water.",
        "No burns",
        "Face, neck or hands",
        "Arms, legs or body",
        "Large parts of the body",
      ],
      awake,
    ],
  ],
  [
    "accident",
    /accident|injury/i,
    [
      awake,
      [
        "Is there heavy bleeding? Press firmly on it with a clean cloth.",
        "No",
        "Yes, pressing slows it down",
        "Yes, it does not stop",
      ],
      [
        "Where is the worst injury? Do not move a hurt head, neck or back.",
        "Head, neck or back",
        "Chest or belly",
        "Arm or leg",
        "Not sure",
      ],
      ["Are arms or legs numb or weak?", "No", "Yes", "Not sure"],
      ["How many people are hurt?", "One", "Two", "Three or more"],
    ],
  ],
  [
    "headache",
    /headache/i,
    [
      ["How did it begin?", "Suddenly, the worst ever", "Slowly, over hours", "Like earlier headaches"],
      stroke,
      ["Is there fever with a stiff neck?", "No", "Fever only", "Fever and stiff neck"],
      begun,
    ],
  ],
  [
    "stomach",
    /stomach/i,
    [
      ["Where is the pain?", "Upper belly", "Lower right", "Lower left", "Everywhere"],
      ["Is there blood in vomit or stool, or is the stool black?", "No", "Yes", "Not sure"],
      ["Could the person be pregnant?", "No", "Yes", "Not sure"],
      begun,
    ],
  ],
  [
    "pressure",
    /\bbp\b/i,
    [
      [
        "What was the last blood pressure reading?",
        "180/120 or higher",
        "Between 90/60 and 180/120",
        "Below 90/60",
        "Not measured",
      ],
      ["Is there chest pain, blurred sight or a severe headache?", "None of these", "One or more of these"],
      stroke,
      ["Was a blood pressure medicine missed? Take no extra one now.", "No", "Yes", "Takes none"],
    ],
  ],
  ["weakness", /weakness|fatigue/i, [stroke, awake, ["Is diabetes known?", "No", "Yes", "Not sure"], begun]],
  [
    "fever",
    /fever/i,
    [
      [
        "How high is the fever?",
        "Below 101 °F (38.5 °C)",
        "101 to 104 °F (38.5 to 40 °C)",
        "Above 104 °F (40 °C)",
        "Not measured",
      ],
      [
        "Is there a stiff neck, a new rash, confusion or a fit?",
        "None of these",
        "Stiff neck or rash",
        "Drowsy or confused",
        "A fit (seizure)",
      ],
      ["Can the person drink?", "Yes", "Only a little", "Vomits everything"],
      begun,
    ],
  ],
];

const general: Question[] = [
  awake,
  ["How is the breathing?", "Normal", "Faster or harder than usual", "Very hard to breathe"],
  ["How strong is the pain?", "No pain", "Mild", "Strong", "Unbearable"],
  begun,
];

/** The questions for a reason, which may carry a service, another person or an address after a dash. */
export function questionsFor(reason: string): TriageQuestion[] {
  const what = reason.split(" - ")[0]!;
  const [name, , questions] = topics.find(([, words]) => words.test(what)) ?? ["general", /./, general];
  return questions.map(([question, ...options], index) => ({
    id: `${name}-${index + 1}`,
    question,
    options,
  }));
}
