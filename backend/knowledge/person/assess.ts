import type { AssessmentAnswers, AssessmentResult } from "@/domain/assessment";
import { order } from "../labReports/judge";
import type { Issue, Known } from "./know";
import { risksOf } from "./risks";
import { type SignId, sleepNeed } from "./signs";

/**
 * By topic, most important first. Each topic gives only the first text that fits, so that no two contradict each
 * other.
 */
type Advice = Readonly<Record<string, (known: Known) => string | undefined>>;

const heart = ["heartDisease", "heartFailure"] as const;

const urgentAdvice: Advice = {
  medicines({ has }) {
    if (has("pregnant") && has("harmsBaby"))
      return "One of your medicines can harm an unborn baby. Call your doctor today and name all that you take. Do not stop it on your own.";
  },
  breath({ age, has }) {
    if (!has("breathless")) return;
    if (age < 6)
      return "See a doctor today about the breathing. Call 112 if the child breathes very fast, draws in the ribs, turns blue or cannot drink.";
    if (has(...heart, "pregnant", "birth") || (has("smoker") && age >= 40))
      return "See a doctor today about your shortness of breath. Call 112 if it comes suddenly, at rest or with chest pain.";
    if (has("asthma"))
      return "See your doctor this week: your asthma treatment may need a change. Call 112 if you cannot speak a full sentence.";
    return "See a doctor this week about your shortness of breath. Call 112 if it comes suddenly, at rest or with chest pain.";
  },
  mood({ has }) {
    if (has("veryLowMood"))
      return "You feel very low. Talk today to someone you trust, or call 14416 (Tele-MANAS): free, day and night. Call 112 if you might harm yourself.";
    if (has("lowMood") && has("pregnant", "birth"))
      return "Low mood is common around a birth or after a loss, and it can be treated. Talk to a doctor this week. You can call 14416 (Tele-MANAS) at any time, free.";
  },
  weight({ age, has }) {
    if (!has("thin")) return;
    if (age < 6)
      return "The weight seems low for the age. Take the child to a doctor or health centre this week. Go at once if it does not eat or is very sleepy.";
    if (age < 18)
      return "Your weight is low for your age. Do not try to lose weight. See a doctor this week, and tell an adult you trust if food worries you.";
    if (has("diabetes"))
      return "You have diabetes and a low weight. See your doctor this week, and never leave out insulin. Call 112 for vomiting, drowsiness or deep, fast breathing.";
    if (has("veryThin"))
      return "Your weight is very low. See a doctor this week to find the reason. Do not try to lose weight.";
  },
  headache({ has }) {
    if (has("headaches") && has("pregnant", "birth"))
      return "Have your blood pressure measured today. Go to a hospital at once if the headache is severe, your sight is blurred or your face swells.";
  },
};

const subjects: Record<string, SignId> = {
  medicines: "harmsBaby",
  breath: "breathless",
  mood: "lowMood",
  weight: "thin",
  headache: "headaches",
};

interface Need extends Issue {
  /** What somebody feels, weighs or takes, though no paper names it. Its action says all. */
  felt?: true;
}

const urgentSigns = (known: Known) =>
  Object.entries(urgentAdvice).flatMap(([topic, say]): Need | [] => {
    const action = say(known);
    if (!action) return [];
    const isForToday = /\b(today|now)\b/.test(action);
    return {
      issue: known.signs.get(subjects[topic]!)!,
      action,
      when: isForToday ? "today" : "this week",
      critical: isForToday,
      past: false,
      fresh: true,
      felt: true,
    };
  });

const rank = ({ when, critical }: Need) => 2 * order.indexOf(when) + (critical ? 0 : 1);

/** All that somebody should see to, the most urgent first. Every score, alert and advice begins with its beginning. */
export const needsOf = (known: Known): Need[] =>
  [...known.issues.filter(({ past }) => !past), ...urgentSigns(known)].sort((a, b) => rank(a) - rank(b));

/** What may need help within a day: 112 and the SOS stand beside it. "Show the report within 2 weeks" does not. */
export const cannotWait = ({ critical, fresh, action = "now" }: Need) =>
  critical && fresh && /\b(?:now|today|at once|112)\b/i.test(action);

/** Those that cannot wait for the next visit. */
export const pressingOf = (known: Known) =>
  needsOf(known).filter(({ fresh, critical, felt }) => felt || (fresh && critical));

const everydayAdvice: Advice = {
  baby({ age }) {
    if (age < 1)
      return "Go to a hospital at once if a baby drinks badly or is hard to wake, and below 3 months for any fever.";
  },
  pregnancy({ has }) {
    if (has("pregnant"))
      return "Keep every pregnancy check. Go to a hospital at once for bleeding, a severe headache, blurred sight or if the baby moves less.";
  },
  pressure({ has, issues }) {
    if (has("highBloodPressure", "pregnant") && has("pregnant", "newMother"))
      return "Have your blood pressure measured at every visit, and as often as your doctor says.";
    const isMeasured = issues.some(({ issue, fresh }) => fresh && issue.startsWith("Blood pressure"));
    if (has("highBloodPressure") && has("headaches") && !isMeasured)
      return "Measure your blood pressure today. With 180/120 or more, see a doctor at once. Call 112 if you also have chest pain, weakness or blurred sight.";
    if (has("highBloodPressure"))
      return "Measure your blood pressure once a week. If you have tablets for it, take them also on good days.";
  },
  mood({ has }) {
    if (has("lowMood") && !has("veryLowMood", "pregnant", "birth"))
      return "Your mood is low. If it lasts two weeks, talk to a doctor. You can call 14416 (Tele-MANAS) at any time, free.";
  },
  medicines({ has }) {
    if (has("manyMedicines"))
      return "You take many medicines. Show them all to one doctor and ask which you still need. Do not stop one on your own.";
  },
  tobacco({ has }) {
    if (has("smoker"))
      return "Stop smoking: nothing else helps you more. The free quitline 1800-11-2356 gives you a plan. A doctor can make it easier.";
  },
  alcohol({ age, has }) {
    if (!has("alcohol", "littleAlcohol")) return;
    if (has("pregnant"))
      return "Drink no alcohol in pregnancy, not even a little. If that is hard, tell your doctor: you will get help.";
    if (has("cirrhosis", "weakLiver"))
      return "Drink no alcohol: your liver needs the rest. If you drink every day, do not stop suddenly. Ask a doctor for help.";
    if (!has("alcohol")) return;
    if (age < 18)
      return "Alcohol harms a growing brain. Talk to an adult you trust, or call 1098 (Childline), free.";
    return "Keep several days a week free of alcohol. If that is hard, a doctor can help. Do not stop suddenly if you drink every day.";
  },
  water({ has }) {
    if (has(...heart, "kidneyDisease"))
      return "Ask your doctor how much you should drink. With a weak heart or weak kidneys too much can harm.";
  },
  weight({ age, gender, has }) {
    if (has("pregnant"))
      return "Do not try to lose weight in pregnancy. Ask your doctor how much you should gain.";
    if (has("thin") && !has("veryThin", "diabetes"))
      return "Your weight is low. Add one more meal a day with pulses, eggs, nuts or milk. If you lose weight without trying, see a doctor.";
    if (!has("heavy")) return;
    if (age < 18)
      return "Leave out sweet drinks and packed snacks, and move together as a family. Ask a doctor to look at the growth chart. Children should not diet.";
    if (has("obese"))
      return "Talk to a doctor about your weight. There are good treatments today, and losing a little already helps.";
    if (age >= 65)
      return "Do not eat less to lose weight: at your age the muscles go first. Move a little more, and have dal, egg, fish or curd every day.";
    if (gender === "Female" && age < 46)
      return "Fill half your plate with vegetables and leave out sweet drinks. In pregnancy, do not try to lose weight.";
    return "Fill half your plate with vegetables and leave out sweet drinks. Losing 1 kg in two weeks is fast enough.";
  },
  movement({ age, has, serious }) {
    if (age < 6) return;
    if (has("chestPain", "breathless", "veryThin"))
      return "Move gently, and start new exercise only after a doctor has examined you.";
    if (has(...heart))
      return "Ask your doctor which exercise suits your heart. Stop and rest when you feel pain or pressure in the chest.";
    if (serious)
      return "Move as much as feels good, and rest when you need to. Ask your doctor before you do more.";
    if (has("pregnant")) return "Walk for 20 to 30 minutes a day, unless your doctor told you to rest.";
    if (!has("littleExercise", "someExercise")) return;
    if (age < 18) return "Play, run or cycle every day. Start with 20 minutes and build up to an hour.";
    if (age >= 65)
      return "Walk for 10 minutes, twice a day. Stand up from a chair ten times, and hold on if you need to. It keeps you from falling.";
    if (has("littleExercise", "arthritis"))
      return "Walk for 10 minutes after a meal. Add 5 minutes each week until you reach 30.";
    return "Walk briskly for 30 minutes on five days a week. Twice a week, make your muscles work.";
  },
  food({ age, has }) {
    if (age < 1)
      return "Until 6 months a baby needs only milk, not even water. Then add soft food, and go on with milk. No honey before the first birthday.";
    if (!has("poorDiet")) return;
    if (has("kidneyDisease"))
      return "Ask your kidney doctor before you change your food. Some fruit and vegetables can harm weak kidneys.";
    if (has("diabetes") && !has("thin"))
      return "Eat less rice, roti and sweets at one time, and more vegetables and pulses. Ask your doctor before you skip meals.";
    if (age < 6) return "Offer small meals of soft dal, vegetables, egg and fruit five times a day.";
    return "Add one vegetable or fruit to every meal, and dal, egg or curd once a day.";
  },
  stress({ has }) {
    if (has("highStress", "anxious"))
      return "Take 5 minutes twice a day to breathe slowly. Tell someone what weighs on you. If it does not ease, talk to a counsellor.";
  },
  sleep({ has }) {
    if (has("shortSleep")) return "Go to bed half an hour earlier, and put the phone away an hour before.";
    if (has("poorSleep"))
      return "Keep the same bedtime every day, and no tea or coffee after 4 pm. If you snore and are tired by day, tell a doctor.";
  },
  checkup({ age, has }) {
    if (age < 18)
      return "Have height and weight measured at every doctor's visit, and keep the vaccination card up to date.";
    if (has("diabetes"))
      return "Have your long-term sugar (HbA1c) tested every three to six months, and your eyes, kidneys and feet checked once a year.";
    if (has("highBloodPressure")) return "From 30 on have your blood sugar checked once a year, too.";
    return "Have your blood pressure checked once a year, and from 30 on your blood sugar too.";
  },
  teeth({ age }) {
    if (age > 0) return "Brush teeth twice a day and see a dentist once a year.";
  },
  vaccines: () => "Look up which vaccines are due at your age.",
};

/** What helps somebody, one text for each topic; what cannot wait comes first. */
export function adviceOn(known: Known) {
  const give = (advice: Advice, urgent: boolean) =>
    Object.entries(advice).flatMap(([topic, say]) => {
      const text = say(known);
      return text ? { topic, text, urgent } : [];
    });
  const urgent = give(urgentAdvice, true);
  return [
    ...urgent,
    ...give(everydayAdvice, false).filter(({ topic }) => !urgent.some((one) => one.topic === topic)),
  ];
}

/** Three grades, by how soon somebody has to act. */
export const severityOf = (need: Need): "critical" | "high" | "medium" =>
  cannotWait(need) ? "critical" : need.when === "at your next visit" ? "medium" : "high";

const exercise: Record<string, number> = { none: 20, rarely: 35, sometimes: 50, regularly: 88, daily: 100 };

const diet: Record<string, number> = { poor: 45, fair: 65, good: 80, excellent: 100 };

/** Out of 100 each. The questions about habits do not suit small children. */
function scoresOf({ age, has, issues }: Known, answers: Partial<AssessmentAnswers>) {
  // What changes soon is forgotten first.
  const { stressLevel = 4, moodRating = 8, dietQuality = "", exerciseFrequency = "" } = answers;
  const lost = (points: Partial<Record<SignId, number>>) =>
    Object.entries(points).reduce((sum, [id, each]) => sum + (has(id as SignId) ? each : 0), 0);
  const ill = issues.reduce((sum, { critical, past }) => sum + (past ? 0 : critical ? 20 : 8), 0);
  const grown = age > 5;
  const scores = {
    physical: 100 - Math.min(60, ill) - lost({ breathless: 15, tired: 4, thin: 10, veryThin: 20, heavy: 8 }),
    ...(grown && {
      mental: 100 - 4 * (stressLevel - 1) - 5 * (10 - moodRating) - lost({ anxious: 12, poorSleep: 8 }),
      lifestyle:
        100 - lost({ smoker: 45, exSmoker: 5, alcohol: 15, littleAlcohol: 3, shortSleep: 20, poorSleep: 12 }),
    }),
    nutrition: (diet[dietQuality] ?? 80) - lost({ littleWater: 15 }),
    ...(grown && { fitness: exercise[exerciseFrequency] ?? 50 }),
  };
  return Object.entries(scores).map(([category, score]) => ({ category, score: Math.max(0, score) }));
}

/** Only what somebody has answered is a strength. */
export function strengthsOf({ age, has }: Known, answers: Partial<AssessmentAnswers>) {
  if (age < 6) return [];
  const strengths = {
    "You do not smoke.": age > 12 && answers.smokingStatus === "never",
    "You gave up smoking. Your heart and lungs gain from it every year.": has("exSmoker"),
    "You move your body often.": /regularly|daily/.test(answers.exerciseFrequency ?? ""),
    "Your weight suits your height.": has("goodWeight"),
    "You eat well.": !!answers.dietQuality && !has("poorDiet"),
    "You sleep long enough, and well.": !!answers.sleepHours && !has("shortSleep", "poorSleep"),
    "You are in good spirits.": (answers.moodRating ?? 0) > 7 && !has("highStress"),
  };
  return Object.entries(strengths).flatMap(([text, isTrue]) => (isTrue ? text : []));
}

const weaknesses: readonly SignId[] = [
  "breathless",
  "lowMood",
  "smoker",
  "alcohol",
  "littleExercise",
  "poorDiet",
  "highStress",
  "shortSleep",
  "poorSleep",
  "thin",
  "heavy",
  "littleWater",
];

/** What to aim at each day. */
export function goalsOf({ age, has, serious }: Known) {
  const goals = (exerciseMinutes: number, steps: number) => ({
    waterGlasses: age < 13 || has(...heart, "kidneyDisease") ? 6 : 8,
    sleepHours: age < 65 ? sleepNeed(age) + 1 : 7,
    exerciseMinutes,
    steps,
  });
  if (age < 6) return undefined;
  if (has(...heart, "chestPain", "breathless", "veryThin")) return goals(10, 3000);
  if (serious || age >= 65 || has("pregnant", "arthritis", "obese", "veryLowMood")) return goals(20, 5000);
  if (has("littleExercise")) return goals(20, 6000);
  return age < 18 ? goals(60, 10000) : goals(30, 8000);
}

const say = (needs: readonly Need[]) =>
  needs.map(({ issue, action = "", felt }) => (felt ? action : `${issue}. ${action}`));

/** How somebody is by their answers, in the light of all that is known of them; and what cannot wait. */
export function rate(known: Known, answers: Partial<AssessmentAnswers>) {
  const scores = scoresOf(known, answers);
  const pressing = pressingOf(known);
  const isForToday = /now|today/.test(pressing[0]?.when ?? "");
  // A good average must not hide what cannot wait, nor a serious illness.
  const most = isForToday ? 39 : pressing.length ? 59 : known.serious ? 79 : 100;
  const mean = scores.reduce((sum, { score }) => sum + score, 0) / scores.length;
  return { scores, urgent: say(pressing.slice(0, 5)), overallScore: Math.min(most, Math.round(mean)) };
}

/** The report on a questionnaire. All pages give the same score, which more than the questionnaire can lower. */
export function assess(known: Known, answers: Partial<AssessmentAnswers>, score?: number): AssessmentResult {
  const risks = risksOf(known);
  const { scores, urgent, ...rated } = rate(known, answers);
  const overallScore = score ?? rated.overallScore;
  const others = needsOf(known).filter(({ felt }) => !felt);
  const recommendations = [
    ...urgent,
    ...say(others.filter(({ fresh, critical }) => fresh && !critical)).slice(0, 2),
    ...say(others.filter(({ fresh, critical }) => critical && !fresh)).slice(0, 1),
    ...(risks.find(({ soon }) => soon)?.preventionTips.slice(0, 1) ?? []),
    ...adviceOn(known).flatMap(({ text, urgent }) => (urgent ? [] : text)),
  ];
  const [lowest] = [...scores].sort((a, b) => a.score - b.score);
  return {
    overallScore,
    categoryScores: Object.fromEntries(scores.map(({ category, score }) => [category, score])),
    summary: urgent.length
      ? `${urgent[0]} This matters more than any score. Your score is ${overallScore} of 100.`
      : `Your score is ${overallScore} of 100. The category with most to gain is ${lowest!.category}.`,
    strengths: strengthsOf(known, answers).slice(0, 5),
    weaknesses: weaknesses.flatMap((id) => known.signs.get(id) ?? []).slice(0, 5),
    risks: risks.slice(0, 4).map(({ risk, basedOn }) => `${risk}. Based on: ${basedOn}`),
    recommendations: recommendations.slice(0, 6),
    dailyGoals: goalsOf(known),
  };
}
