import type { SymptomDiagnosis } from "@/domain/assistant";
import { isListening } from "@/domain/symptoms/danger";
import { dangersIn, emergenciesIn, IN_DANGER } from "@/domain/symptoms/firstWords";
import { firstAidFor } from "@/domain/symptoms/plan";

const GENERAL_OPTIONS = [
  "I have pain or discomfort",
  "I noticed a physical change",
  "I have digestive issues",
  "I have vision or eye problems",
  "I have other symptoms",
];

const OPTIONS: Partial<Record<string, readonly string[]>> = {
  "Pain in Anal Region": [
    "Pain during bowel movement",
    "Bleeding while passing stool",
    "Itching or irritation",
    "Swelling or lump near anus",
    "Pain has been there for weeks",
  ],
  "Irregular Periods": [
    "Periods come early (before 21 days)",
    "Periods come late (after 35 days)",
    "Heavy bleeding during periods",
    "Spotting between periods",
    "No periods for months",
  ],
  "Blurry Vision": [
    "Difficulty seeing distant objects",
    "Difficulty reading close text",
    "Cloudy or foggy vision",
    "Double vision",
    "Eye pain with vision changes",
  ],
  "Pain while Urinating": [
    "Burning sensation while urinating",
    "Frequent urge to urinate",
    "Blood in urine",
    "Lower back pain",
    "Difficulty starting urination",
  ],
  Headache: [
    "Headache on one side",
    "Throbbing pain",
    "Pain with light sensitivity",
    "Pain with nausea",
    "Headache lasting days",
  ],
};

const ANY_SYMPTOM = [
  "It started recently (within a week)",
  "It's been going on for weeks",
  "It's been months",
  "The pain/discomfort is severe",
  "It affects my daily activities",
];

/** What the chat begins with, for a symptom, an operation, or neither. */
export function openingFor(symptom?: string, surgery?: string) {
  const tail = symptom
    ? `I see you're experiencing **${symptom}**. Let me ask you a few questions to better understand your condition.`
    : surgery
      ? `I understand you're interested in **${surgery}**. Let me help you determine if this procedure is right for you.`
      : "Please describe your symptoms or select from the options below:";
  return {
    text: `Hello! I'm Dr. Zivanta, your AI health assistant. I'll help you understand your symptoms and recommend the right specialist.\n\n${tail}`,
    options: symptom ? (OPTIONS[symptom] ?? ANY_SYMPTOM) : GENERAL_OPTIONS,
  };
}

const DIAGNOSES: Partial<Record<string, SymptomDiagnosis>> = {
  "Pain in Anal Region": {
    condition: "Possible Hemorrhoids (Piles)",
    specialist: "Proctologist",
    urgency: "medium",
    recommendations: [
      "Increase fiber intake",
      "Stay hydrated",
      "Avoid prolonged sitting",
      "Consult a proctologist for proper diagnosis",
    ],
  },
  "Blurry Vision": {
    condition: "Possible Refractive Error or Cataract",
    specialist: "Ophthalmologist",
    urgency: "medium",
    recommendations: [
      "Get a comprehensive eye exam",
      "Avoid straining your eyes",
      "Use proper lighting when reading",
      "Schedule an appointment with an eye specialist",
    ],
  },
  "Pain while Urinating": {
    condition: "Possible Urinary Tract Issue",
    specialist: "Urologist",
    urgency: "high",
    recommendations: [
      "Drink plenty of water",
      "Avoid holding urine for long",
      "Consult a urologist promptly",
      "Get a urine test done",
    ],
  },
};

const SPECIALISTS: Partial<Record<string, string>> = {
  Proctology: "Proctologist",
  Gynecology: "Gynecologist",
  Urology: "Urologist",
  Ophthalmology: "Ophthalmologist",
};

const diagnosisOf = (symptom = "", category = ""): SymptomDiagnosis =>
  DIAGNOSES[symptom] ?? {
    condition: "Requires Professional Evaluation",
    specialist: SPECIALISTS[category] ?? "General Physician",
    urgency: "medium",
    recommendations: [
      "Based on your symptoms, a professional consultation is recommended",
      "Keep a symptom diary to track patterns",
      "Don't delay seeking medical advice",
      "Book a consultation with a specialist",
    ],
  };

interface Reply {
  message: string;
  options?: readonly string[];
  diagnosis?: SymptomDiagnosis;
}

const FIRST: Reply = {
  message:
    "I understand. Can you tell me more about when this started and how severe it is on a scale of 1-10?",
  options: ["It's getting worse", "It comes and goes", "It's constant", "I also have other symptoms"],
};
const SECOND: Reply = {
  message:
    "Thank you for sharing. Have you noticed any other symptoms along with this? Also, do you have any pre-existing medical conditions?",
  options: [
    "Yes, I've tried some remedies",
    "No, I haven't tried anything",
    "I've seen a doctor before",
    "This is the first time",
  ],
};
const LAST: Reply = {
  message:
    "Based on what you've told me, I have a preliminary assessment ready. Let me share my findings with you.",
  options: ["I'd like to book a consultation", "Tell me more about treatment", "What specialist do I need?"],
};

/**
 * Goes on by itself where the backend does not answer. `said` are the person's own words, `count` is how many
 * messages stood there before the last one.
 */
export function scriptedReply(
  said: readonly string[],
  count: number,
  symptom?: string,
  category?: string,
): Reply {
  const now = emergenciesIn(said);
  const dangers = now.length ? now : dangersIn(symptom ?? "");
  if (dangers.length) return { message: firstAidFor(dangers, [symptom ?? "", ...said]) };
  const next = count < 3 ? FIRST : SECOND;
  // Before the phone can hear an emergency, nothing is told to be harmless.
  if (!isListening()) return { message: `${IN_DANGER}\n\n${next.message}` };
  return count < 5 ? next : { ...LAST, diagnosis: diagnosisOf(symptom, category) };
}
