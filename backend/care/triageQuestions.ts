import type { TriageAnswer, TriageQuestion } from "@/domain/emergency";
import { AID, type Line } from "@/domain/symptoms/firstAid";
import { sayTo } from "@/domain/symptoms/person";
import type { StoredCase } from "./caseSteps";

interface Question {
  ask: string;
  /** What cannot wait until the questions are answered. */
  help?: Line[];
  /** "! " stands before those that mean danger to life: an ambulance comes, whatever the case was called. */
  options: string[];
}
const danger = "! ";

const awake: Question = {
  ask: "Is the person awake?",
  help: [AID.push, "These questions can wait.", AID.onSide],
  options: ["Awake and talking", "! Drowsy or confused", "! Not responding"],
};
const begun: Question = {
  ask: "When did it begin?",
  options: ["Less than 1 hour ago", "1 to 4 hours ago", "Earlier today", "Before today"],
};
const stroke: Question = {
  ask: "Does the face droop on one side, is one arm weak, or the speech unclear?",
  help: ["If so, give no food, drink or tablets. Look at the clock."],
  options: ["None of these", "! One or more of these", "! Not sure"],
};
const breathing: Question = {
  ask: "How is the breathing?",
  help: [
    AID.sit,
    `Something in the throat? ${AID.cough.them}`,
    AID.blows,
    "A baby, or pregnant? Push on the breastbone, never on the belly.",
  ],
  options: ["Normal", "Faster or harder than usual", "! Very hard to breathe"],
};

/**
 * What a paramedic wants to know before arriving, the most urgent first. Nobody is asked to try something that could
 * harm. Of several reasons the first of this list counts: a wound that pours comes before everything else.
 */
const topics: [name: string, reason: RegExp, questions: Question[]][] = [
  [
    "bleeding",
    /bleeding/i,
    [
      {
        ask: "Does pressing slow the bleeding down?",
        help: [AID.press, AID.tourniquet],
        options: ["Yes", "! No", "! Cannot reach it"],
      },
      awake,
      {
        ask: "Is the person pale, cold or faint?",
        help: ["Lay them down and keep them warm."],
        options: ["None of these", "! One or more of these"],
      },
      {
        ask: "Where is the bleeding?",
        options: ["Arm or leg", "! Head or neck", "! Chest or belly", "Nose, mouth or somewhere else"],
      },
      { ask: "Do they take blood thinners?", options: ["No", "! Yes", "Not sure"] },
    ],
  ],
  [
    "unconscious",
    /unconscious/i,
    [
      {
        ask: "Is the person breathing normally?",
        help: [AID.push, AID.gasping, "These questions can wait.", AID.onSide],
        options: ["! Breathing normally", "! Gasping or strange breaths", "! Not breathing"],
      },
      {
        ask: "How did it begin?",
        help: [AID.fit],
        options: ["Fainted", "A fit (seizure)", "After a fall or blow", "Found like this"],
      },
      {
        ask: "Is an illness known?",
        options: ["Diabetes", "Epilepsy", "Heart disease", "None known"],
      },
    ],
  ],
  [
    "chest",
    /chest|breath/i,
    [
      awake,
      {
        ask: "How is the breathing now?",
        help: ["Let them sit and lean on something. No walking.", AID.inhaler],
        options: ["Full sentences are possible", "! Only a few words", "! Too breathless to speak"],
      },
      {
        ask: "What does the pain feel like?",
        help: [AID.aspirin],
        options: ["! Pressure or tightness", "Sharp or stabbing", "Burning", "No pain, only breathless"],
      },
      {
        ask: "Does it spread to the arm, jaw, neck or back?",
        options: ["! Yes", "No", "Not sure"],
      },
      {
        ask: "Is one of these known?",
        help: [`Allergy, with swelling or a rash? ${AID.adrenaline}`],
        options: [
          "! Heart disease",
          "Asthma or other lung disease",
          "! Allergy, now with swelling or a rash",
          "None of these",
        ],
      },
    ],
  ],
  [
    "pregnancy",
    /pregnan/i,
    [
      {
        ask: "How often do the pains come?",
        help: [AID.birth, AID.newborn],
        options: [
          "No pains",
          "More than 5 minutes apart",
          "! Less than 5 minutes apart",
          "! No break, or she has to push",
        ],
      },
      {
        ask: "Is there bleeding?",
        help: [`After the birth? ${AID.rub.them}`, `Before it? ${AID.leftSide.pregnant.them}`],
        options: ["No", "Light spotting", "! Heavy bleeding"],
      },
      {
        ask: "Was there a severe headache, blurred sight or a fit?",
        help: [AID.fit],
        options: ["None of these", "! Headache or blurred sight", "! A fit (seizure)"],
      },
      {
        ask: "Have the waters broken?",
        options: ["No", "Yes, clear", "! Yes, green or brown", "Not sure"],
      },
      { ask: "How many weeks pregnant?", options: ["Less than 20", "20 to 36", "37 or more", "Not sure"] },
    ],
  ],
  [
    "fire",
    /\bfire\b/i,
    [
      {
        ask: "Is everyone out?",
        help: [AID.callBoth, AID.out, AID.trapped],
        options: ["Everyone is outside", "! Someone is still inside", "! Not sure"],
      },
      awake,
      {
        ask: "Is there a cough, a hoarse voice or trouble breathing?",
        help: ["Bring them into fresh air. Awake? Let them sit upright."],
        options: ["No", "! Cough or hoarse voice", "! Hard to breathe"],
      },
      {
        ask: "Where are the burns?",
        help: [AID.roll, AID.cool],
        options: ["No burns", "! Face, neck or hands", "Arms, legs or body", "! Large parts of the body"],
      },
    ],
  ],
  [
    "accident",
    /accident|injury/i,
    [
      {
        ask: "Is there heavy bleeding?",
        help: [AID.press, AID.tourniquet],
        options: ["No", "! Yes, pressing slows it down", "! Yes, it does not stop"],
      },
      awake,
      {
        ask: "Where is the worst injury?",
        help: [AID.spine, AID.onSide, AID.bone],
        options: ["! Head, neck or back", "! Chest or belly", "Arm or leg", "Not sure"],
      },
      {
        ask: "Are arms or legs numb or weak?",
        options: ["No", "! Yes", "Not sure"],
      },
      { ask: "How many people are hurt?", options: ["One", "Two", "Three or more"] },
    ],
  ],
  [
    "headache",
    /headache/i,
    [
      stroke,
      {
        ask: "How did it begin?",
        options: ["! Suddenly, the worst ever", "Slowly, over hours", "Like earlier headaches"],
      },
      {
        ask: "Is there fever with a stiff neck, confusion or a fit?",
        options: ["None of these", "Fever only", "! One or more of these"],
      },
      {
        ask: "Was the head hit in the last days?",
        options: ["No", "! Yes", "Not sure"],
      },
      begun,
    ],
  ],
  [
    "stomach",
    /stomach/i,
    [
      {
        ask: "Is there blood in vomit or stool, or is the stool black?",
        help: ["Nothing to eat or drink until somebody has looked."],
        options: ["No", "! Yes", "Not sure"],
      },
      {
        ask: "Is the person pale, cold, sweating or faint?",
        options: ["None of these", "! One or more of these"],
      },
      {
        ask: "Could the person be pregnant?",
        options: ["No", "! Yes", "Not sure"],
      },
      { ask: "Where is the pain?", options: ["Upper belly", "Lower right", "Lower left", "Everywhere"] },
      begun,
    ],
  ],
  [
    "pressure",
    /\bbp\b/i,
    [
      stroke,
      {
        ask: "Is there chest pain, blurred sight, a severe headache or fainting?",
        options: ["None of these", "! One or more of these"],
      },
      {
        ask: "What was the last blood pressure reading?",
        options: ["180/120 or higher", "Between 90/60 and 180/120", "Below 90/60", "Not measured"],
      },
      {
        ask: "Was a blood pressure medicine missed?",
        help: ["Take no extra tablet now."],
        options: ["No", "Yes", "Takes none"],
      },
    ],
  ],
  [
    "weakness",
    /weakness|fatigue/i,
    [
      stroke,
      awake,
      {
        ask: "Is there chest pain, cold sweat or trouble breathing?",
        options: ["None of these", "! One or more of these"],
      },
      { ask: "Is diabetes known?", help: [AID.sugar], options: ["No", "Yes", "Not sure"] },
      begun,
    ],
  ],
  [
    "fever",
    /fever/i,
    [
      {
        ask: "Is there a stiff neck, a new rash, confusion or a fit?",
        help: [AID.heat],
        options: ["None of these", "! Stiff neck or rash", "! Drowsy or confused", "! A fit (seizure)"],
      },
      {
        ask: "How old is the patient?",
        options: ["! Under 3 months", "3 months to 5 years", "6 to 65 years", "Over 65 years"],
      },
      {
        ask: "How high is the fever?",
        options: [
          "Below 101 °F (38.5 °C)",
          "101 to 104 °F (38.5 to 40 °C)",
          "! Above 104 °F (40 °C)",
          "Not measured",
        ],
      },
      { ask: "Can the person drink?", options: ["Yes", "Only a little", "Vomits everything"] },
      begun,
    ],
  ],
];

const general: Question[] = [
  awake,
  breathing,
  stroke,
  {
    ask: "How strong is the pain?",
    options: ["No pain", "Mild", "Strong", "! Unbearable"],
  },
  begun,
];

type Emergency = Pick<StoredCase, "reason" | "reasonId">;

/** A reason in words may carry a service, another person or an address after a dash. */
function asked({ reason, reasonId }: Emergency) {
  const what = reason.split(" - ")[0]!;
  const isMeant = ([name, words]: (typeof topics)[0]) => (reasonId ? name === reasonId : words.test(what));
  const [name, , questions] = topics.find(isMeant) ?? ["general", /./, general];
  return questions.map((question, index) => ({ ...question, id: `${name}-${index + 1}` }));
}

export const questionsFor = (emergency: Emergency): TriageQuestion[] =>
  asked(emergency).map(({ id, ask, help, options }) => ({
    id,
    question: ask,
    // Whoever answers mostly stands beside the patient.
    help: help?.flatMap((line) => sayTo(line, { isSelf: false }) ?? []),
    options: options.map((option) => option.replace(danger, "")),
  }));

export const meanDanger = (emergency: Emergency, answers: TriageAnswer[]) =>
  asked(emergency).some(({ id, options }) =>
    answers.some((answer) => answer.question_id === id && options.includes(danger + answer.selected_option)),
  );
