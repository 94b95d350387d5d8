import type { CheckInFeedback, RecoveryCheckIn } from "@/domain/recovery";
import type { EmergencyId } from "@/domain/symptoms/emergencies";
import { planFor } from "@/domain/symptoms/plan";
import { listenFor, understand } from "@/domain/symptoms/understand";
import { selfHarm } from "./kinds";
import { CALL_112, GO_TO_HOSPITAL } from "./plan";

/** The answers that the patient really gives; the other fields of a check-in never steer advice. */
type CheckInAnswers = Pick<
  RecoveryCheckIn,
  | "pain_level"
  | "sleep_quality"
  | "energy_level"
  | "mobility_level"
  | "mood_rating"
  | "appetite_level"
  | "medication_adherence"
  | "exercise_done"
  | "water_glasses"
  | "notes"
  | "warning_signs_present"
>;

interface Alarm {
  when: (today: CheckInAnswers, painBefore: number) => boolean;
  feedback: string;
  advice: readonly string[];
}

/** No ambulance, as long as somebody can take them there. */
const NEED_A_HOSPITAL: readonly EmergencyId[] = [
  "afterSurgery",
  "bite",
  "eye",
  "infection",
  "labValue",
  "help",
  "maternity",
  "labour",
];

/** In somebody who recovers, a bleeding that is only likely counts too. */
function dangersOf(notes: string): readonly EmergencyId[] {
  const { emergencies, perhaps } = understand(notes);
  return perhaps === "bleeding" && !warningsIn(notes).length ? [perhaps] : emergencies;
}

/** Somebody to talk to comes before an ambulance. */
const NEED_TO_TALK: readonly EmergencyId[] = ["suicide", "harmBaby"];

const toTalk: Alarm = {
  when: ({ notes, warning_signs_present }) =>
    dangersOf(notes).some((id) => NEED_TO_TALK.includes(id)) ||
    warning_signs_present.some((sign) => sign.startsWith(selfHarm)),
  feedback: "Thank you for telling this. You do not have to carry it alone, and help is there right now.",
  advice: [
    "If you have hurt yourself or somebody else, or could act on these thoughts, call 112 now.",
    "Call 14416 (Tele-MANAS). It is free, day and night, in many languages.",
    "Ask someone you trust to stay with you.",
  ],
};

/** Hours count, so no other advice stands beside these. */
const emergencies: readonly Alarm[] = [
  {
    when: ({ notes, warning_signs_present }) =>
      dangersOf(notes).some((id) => ![...NEED_TO_TALK, ...NEED_A_HOSPITAL, "medicine"].includes(id)) ||
      warning_signs_present.some((sign) => sign.endsWith(CALL_112) && !sign.startsWith(selfHarm)),
    feedback: "What you report can be dangerous. Call 112 now. Do not wait to see if it gets better.",
    advice: [
      "Call 112 now, or press SOS in this app. Do not drive yourself.",
      "Unlock the door. Keep your phone and your discharge paper near you.",
    ],
  },
  toTalk,
  {
    when: ({ notes, warning_signs_present }) =>
      dangersOf(notes).some(
        (id) =>
          NEED_A_HOSPITAL.includes(id) && !(/afterSurgery|infection/.test(id) && warningsIn(notes).length),
      ) || warning_signs_present.some((sign) => sign.endsWith(GO_TO_HOSPITAL)),
    feedback: "What you report cannot wait until tomorrow. Go to a hospital now.",
    advice: [
      "Go to the hospital that treated you, or to the nearest one with an emergency department.",
      "Let someone take you, and bring your discharge paper. If nobody can, call 112.",
    ],
  },
];

/** What is harmless in other people may be an infection or a clot in somebody who recovers. */
const warningsIn = listenFor({
  warning: `
    fever, chill, pus, wound red, wound hot, wound smell, wound open, wound wet, wound ooze, wound yellow,
    wound swell, stitch red, leg swell pain, leg swell hot, leg swell red, leg hot, vomit, dizzy, yellow eye, yellow skin, stool blood,
    urine blood, urine burn, rash, pain worse, headache severe, not eat, not stool,
    not gas, thinner stop, thinner miss, thinner forget, thinner skip, thinner end, thinner quit, thinner not took,
    thinner chhod, plaster broken, plaster wet, plaster smell, eye pain, eye red, eye blur
  `,
});

/** A doctor should hear of each of these. The first that is true speaks; the advice of all is given. */
const alarms: readonly Alarm[] = [
  {
    when: ({ warning_signs_present }) => warning_signs_present.length > 0,
    feedback: "You ticked a warning sign. Call your doctor now.",
    advice: [
      "Read the sign out to your doctor. If nobody answers, go to the hospital today.",
      "Rest, and leave out the exercises until you have spoken to your doctor.",
    ],
  },
  {
    when: ({ notes }) => dangersOf(notes).includes("medicine"),
    feedback: "A mistake with a medicine can be dangerous. Call your doctor now.",
    advice: planFor(["medicine"], ["I"]).slice(0, 3),
  },
  {
    when: ({ notes }) => warningsIn(notes).length > 0,
    feedback: "What you write can be a warning sign. Call your doctor now.",
    advice: [
      "Tell your doctor what you wrote. If nobody answers, go to the hospital today.",
      "Compare it with the warning signs in your plan.",
    ],
  },
  {
    when: ({ mood_rating }) => mood_rating <= 1,
    feedback: "Today feels very hard. Many people have such days in recovery, and there is help.",
    advice: [
      "Talk to someone today, or call 14416 (Tele-MANAS). It is free, day and night.",
      "Tell your doctor how you feel. It can be treated.",
    ],
  },
  {
    when: ({ pain_level }) => pain_level >= 7,
    feedback: "Your pain is strong today. Your doctor should know.",
    advice: [
      "Call your doctor today. Say where it hurts and since when.",
      "Take no extra tablets on your own.",
    ],
  },
  {
    when: ({ pain_level }, painBefore) => pain_level < 7 && pain_level - painBefore >= 3,
    feedback: "Your pain has grown since the last check-in. Your doctor should know.",
    advice: ["Call your doctor today. Say when the pain got worse.", "Rest more today than yesterday."],
  },
  {
    when: ({ medication_adherence }) => medication_adherence <= 50,
    feedback: "You missed some of your medicines today. That happens, and your doctor can help.",
    advice: [
      "Ask your doctor or pharmacist today what to do about the missed medicine.",
      "Do not take a double dose.",
    ],
  },
];

const low = (level: number) => (level <= 4 ? 10 - level : 0);

/** How bad each answer is, from 0 (fine) to 10, and what helps. */
const concerns: readonly [badness: (today: CheckInAnswers) => number, advice: string][] = [
  [
    ({ pain_level }) => (pain_level >= 4 ? pain_level : 0),
    "Rest between tasks. Take your pain medicine as prescribed, not more.",
  ],
  [
    ({ medication_adherence }) => (100 - medication_adherence) / 10,
    "Set an alarm for each medicine. Never take a double dose for one that you missed.",
  ],
  [
    ({ water_glasses }) => Math.max(0, 8 - water_glasses),
    "Has your doctor set a limit for drinking? Keep to it. If not, drink a little every hour.",
  ],
  [
    ({ appetite_level }) => low(appetite_level),
    "Eat little and often. Begin with something soft that you like.",
  ],
  [
    ({ sleep_quality }) => low(sleep_quality),
    "Go to bed at the same time each night. Put the phone away an hour before.",
  ],
  [({ mood_rating }) => low(mood_rating), "Call a friend, or sit outside for ten minutes. Low days pass."],
  [({ energy_level }) => low(energy_level), "Rest before you are tired. Do one thing at a time."],
  [({ mobility_level }) => low(mobility_level), "Walk a few steps each hour, if your plan allows it."],
  [
    ({ exercise_done }) => (exercise_done ? 0 : 3),
    "Do one easy exercise from your plan. Stop if it hurts more.",
  ],
];

/** Notes can say more than is understood: "something odd in my knee" must not begin with praise. */
const perhapsMissed =
  "I may not understand all that you wrote. If any of it is new or worries you, call your doctor today.";

/** `painBefore` is the pain of the last check-in, where there was one. */
export function assessCheckIn(today: CheckInAnswers, painBefore = today.pain_level): CheckInFeedback {
  const applies = ({ when }: Alarm) => when(today, painBefore);
  const urgent = emergencies.filter(applies);
  // Who is low may be ill besides: the body has its say, too.
  const raised = urgent.some((alarm) => alarm !== toTalk) ? urgent : [...urgent, ...alarms.filter(applies)];
  if (raised.length > 0)
    return {
      ai_feedback: raised[0]!.feedback,
      ai_recommendations: raised
        .flatMap(({ advice }) => (raised.length > 1 ? advice.slice(0, 2) : advice))
        .slice(0, 4),
      needs_attention: true,
    };

  const advice = concerns
    .map(([badness, text]) => ({ badness: badness(today), text }))
    .filter(({ badness }) => badness >= 2)
    .sort((a, b) => b.badness - a.badness)
    .map(({ text }) => text);
  const feedback = feedbackFor(painBefore - today.pain_level, advice.length);
  const shown = advice.length > 0 ? advice : ["Keep to your plan."];
  const hasNotes = !!today.notes.trim();
  return {
    ai_feedback: hasNotes ? perhapsMissed : feedback,
    ai_recommendations: (hasNotes ? [`Going by your ratings alone: ${feedback}`, ...shown] : shown).slice(
      0,
      4,
    ),
    needs_attention: false,
  };
}

function feedbackFor(painEased: number, worries: number): string {
  if (worries > 3)
    return "Today was a hard day. Such days belong to recovery. Begin with the first thing below.";
  if (painEased >= 2) return "Your pain is lower than at the last check-in. That is a good sign.";
  if (worries > 0) return "Today looks steady. A small change can make tomorrow easier.";
  return "You are doing well today.";
}
