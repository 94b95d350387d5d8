import { TALK_TO } from "./emergencies";
import { listenFor, understand } from "./understand";

/** What people feel, in the words of the vocabulary, as a doctor reads it. */
const SYMPTOMS = {
  "Chest pain": "chest pain",
  Breathlessness: "breathless, breath trouble, not breath",
  Fever: "fever, body hot",
  Chills: "chill",
  Headache: "headache, head pain, head heavy, head throb",
  Cough: "cough",
  Cold: "cold, nose water, sneeze",
  "Sore throat": "throat",
  Vomiting: "vomit, nausea",
  "Loose motions": "loose",
  "Stomach pain": "stomach pain",
  Acidity: "acidity, heartburn, stomach burn, indigestion",
  Constipation: "constipation, stool hard",
  "Blood in the stool": "stool blood",
  "Burning urine": "urine burn, urine pain",
  "Back pain": "back pain, back stiff",
  "Neck pain": "neck pain, neck stiff",
  "Joint pain": "joint pain, joint swell",
  "Leg pain": "leg pain",
  "Arm pain": "arm pain",
  "Body pain": "body pain",
  Weakness: "weak",
  Tiredness: "tired",
  Dizziness: "dizzy, lightheaded, head spin",
  "Skin problem": "skin",
  Rash: "rash",
  Itching: "itch",
  Pimples: "pimple, acne",
  "Hair loss": "hair",
  Swelling: "swell",
  Lump: "lump",
  Earache: "ear pain",
  "Red or painful eyes": "eye pain, eye red",
  "Blurred sight": "blur, see trouble",
  Toothache: "tooth",
  "Painful periods": "period pain",
  Discharge: "discharge, white water",
  "Fast heartbeat": "palpitation, heart fast, heartbeat fast",
  "Poor sleep": "not sleep, sleep trouble",
  "Low mood": "sad, depressed, low mood, feel low",
  Worry: "stress, anxious, worry, panic",
};

/** The symptoms that a text names, in English or Hindi; none that it denies. */
export const symptomsIn = listenFor(SYMPTOMS);

const hopelessIn = listenFor({
  hopeless:
    "hopeless, not future, worthless, feel empty, tired everything, nobody cares, nobody loves, depressed, bad mother, feel nothing child, babyloss",
});

/** Words of somebody who is very low, and speaks of no danger yet. */
export function isHopeless(text: string) {
  const { perhaps } = understand(text);
  return hopelessIn(text).length > 0 || (!!perhaps && !!TALK_TO[perhaps]);
}
