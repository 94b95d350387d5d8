import { listed, TOPICS, type TopicId } from "@/domain/symptoms/topics";
import { understand } from "@/domain/symptoms/understand";
import type { Answer, Listener } from "./answer";

/** What a meter at home shows, and what is said of each: up to `to`, the first that fits. A doctor corrects the limits. */
interface Reading {
  said: RegExp;
  unit: string;
  levels: readonly { to: number; text: string; urgency?: Answer["urgency"] }[];
}

const READINGS: readonly Reading[] = [
  {
    said: /\b(?:spo2|oxygen|saturation|oximeter)\b\D{0,25}(\d{2,3})\b/i,
    unit: " %",
    levels: [
      {
        to: 94,
        text: "is a little low. Hard to breathe, or 91 and less? Call 112. Warm your hands, sit still for a minute, and measure again. Still below 95? See a doctor today.",
        urgency: "urgent",
      },
      { to: 100, text: "is good: 95 or more is normal." },
    ],
  },
  {
    said: /\b(?:pulse|heart ?rate|heart ?beats?|dhadkan|nabz)\b\D{0,25}(\d{2,3})\b/i,
    unit: " a minute",
    levels: [
      {
        to: 59,
        text: "is slow at rest. Many fit people have that. Dizzy, faint, or on heart tablets? See a doctor today.",
        urgency: "attention",
      },
      { to: 100, text: "is normal at rest." },
      {
        to: 140,
        text: "is fast at rest. Chest pain, breathless or fainting? Call 112. Sit quietly for 10 minutes and count again. Still above 100? See a doctor this week, above 120 today.",
        urgency: "attention",
      },
    ],
  },
  {
    said: /\b(?:fever|temperature|temp|bukha+r)\b\D{0,25}(9[6-9](?:\.\d)?|10[0-4](?:\.\d)?)\b|\b(9[6-9](?:\.\d)?)\b(?=\D{0,12}\b(?:fever|bukha+r)\b)/i,
    unit: " °F",
    levels: [{ to: 99.4, text: "is normal, and no fever." }],
  },
];

const GOOD = "Do you feel ill all the same? Tell me what bothers you.";

const answerWith = (text: string, urgency: Answer["urgency"] = "normal"): Answer => ({
  text: urgency === "normal" ? `${text}\n\n${GOOD}` : text,
  urgency,
});

/** Upper and lower. What is dangerous was heard before. */
function aboutPressure(text: string, isMother: boolean): Answer | undefined {
  const [, first = "", second = ""] = /\b(\d{2,3}) ?(?:\/|by|over) ?(\d{2,3})\b/i.exec(text) ?? [];
  const [upper, lower] = [Number(first), Number(second)];
  if (upper < 80 || upper > 200 || lower < 40 || lower >= upper) return undefined;
  const value = `${upper}/${lower}`;
  if (upper >= 140 || lower >= 90)
    return answerWith(
      [
        `${value} is high.${isMother ? " In pregnancy and after a birth go to a hospital today." : ""} Chest pain, breathless, a weak arm, unclear speech, a very bad headache or blurred sight? Call 112.`,
        listed([
          "Sit quietly for 5 minutes and measure again, on several days.",
          "Still 140/90 or more? See a doctor this week. 160/100 or more: in the next two days.",
          "Take your tablets as written, and never an extra one. Less salt, and a walk each day.",
        ]),
      ].join("\n\n"),
      isMother ? "urgent" : "attention",
    );
  if (upper < 90 || lower < 60)
    return answerWith(
      `${value} is low. Cold, sweaty or fainting? Call 112. Many healthy people have that. Dizzy? Lie down with the legs up, drink water, and see a doctor today.`,
      "attention",
    );
  return answerWith(
    upper > 129 || lower > 84
      ? `${value} is a little above the best, and no high pressure yet. Less salt and a daily walk help. Measure again in a few weeks.`
      : `${value} is good.`,
  );
}

/** What a reading alone sounds like. */
const ITS_OWN: readonly TopicId[] = ["oxygen", "heartbeat", "fever", "other"];

/** Whoever names a reading, and no complaint, wants to hear of that number and no lesson. */
export function aboutReading(text: string, { known }: Pick<Listener, "known">): Answer | undefined {
  if (understand(text).topics.some((id) => !TOPICS[id].isQuestion && !ITS_OWN.includes(id))) return undefined;
  const isMother = /pregnan|garbh|deliver/i.test(text) || known().has("pregnant", "newMother");
  const pressure = /\b(bp|pressure|b\.p)\b/i.test(text) ? aboutPressure(text, isMother) : undefined;
  if (pressure) return { ...pressure, topic: "bloodPressure" };
  for (const { said, unit, levels } of READINGS) {
    const number = said.exec(text)?.slice(1).find(Boolean);
    const level = number && levels.find(({ to }) => Number(number) <= to);
    if (level) return answerWith(`${number}${unit} ${level.text}`, level.urgency);
  }
  return undefined;
}
