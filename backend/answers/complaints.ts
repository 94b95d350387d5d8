import { inLatin } from "@/domain/symptoms/latin";
import { MOTHER_AND_BABY } from "@/domain/symptoms/motherAndBaby";
import {
  answerOf,
  type Department,
  dangersOf,
  listed,
  NONE,
  questionsAbout,
  TOPICS,
  type Topic,
  type TopicId,
} from "@/domain/symptoms/topics";
import { understand } from "@/domain/symptoms/understand";
import { capital } from "@/domain/text";
import type { SignId } from "../knowledge/person/signs";
import { specialtyNamed } from "../places/doctors";
import type { Answer, Listener } from "./answer";
import { adviceFor } from "./fits";
import { aboutFood, fitFor } from "./food";
import { type StageOf, topicsIn } from "./topics";
import { whose } from "./whom";

/** "General Physician" for General. */
export const doctorTitleOf = (department: Department) =>
  specialtyNamed(department)?.title ?? "General Physician";
export const withArticle = (title: string) => `${/^[AEIO]/.test(title) ? "an" : "a"} ${title}`;

/** What hurts or is wrong, and no question about health. */
export const complaintIn = (text: string): Topic | undefined => {
  const id = topicsIn(text).find((one) => one !== "other" && !TOPICS[one].isQuestion);
  return id && TOPICS[id];
};

/** Asked of somebody who has not said what bothers them. */
export const WHERE = {
  question: "I understand. Where is it, and what does it feel like? Use your own words, also in Hindi.",
  options: ["Headache", "Stomach pain", "Pain in the back or joints", "Burning urine", "Skin rash", "Fever"],
};

const COUNTS = {
  a: 1,
  an: 1,
  one: 1,
  ek: 1,
  last: 1,
  pichhle: 1,
  two: 2,
  do: 2,
  few: 3,
  three: 3,
  teen: 3,
  four: 4,
  char: 4,
  five: 5,
};
const UNITS = {
  hour: 0,
  ghant: 0,
  day: 1,
  din: 1,
  week: 7,
  haft: 7,
  month: 30,
  mahin: 30,
  year: 365,
  saal: 365,
};

const PERSON =
  "baby|infant|boy|girl|child|kid|son|daughter|wife|husband|father|mother|man|woman|male|female|bac+h|bet[aei]|ladk";
/** How old somebody is, "my 2 year old has" or "5 saal ka beta". A "3 month old cough" is no age. */
const AGE = new RegExp(
  String.raw`\b\w+[ -](day|din|week|haft|month|mahin|year|saal)[se]?[ -]((old|ka|ki|ke)[ -])?(${PERSON})` +
    String.raw`|\b\w+[ -](month|year)s?[ -]old(?= (has|had|is|was|can\w*|does|did|not|keeps|feels|got|with|and|i)\b|\W*$|[,.])`,
  "g",
);

/** For how many days, "since 3 days" or "ek hafte se"; nothing where a text does not say it. */
export function lastingDays(text: string): number | undefined {
  const said = inLatin(text.toLowerCase()).replace(AGE, "");
  const counts = [
    ...said.matchAll(
      /(?:(\d+|[a-z]+) )?(?:of )?\b(hour|ghant|day|din|week|haft|month|mahin|year|saal)(?:s|e|on|ne)?\b/g,
    ),
  ].map(([, count = "", unit]) => (Number(count) || COUNTS[count as "a"] || 2) * UNITS[unit as "day"]);
  // What is new today does not make the rest of it new: "for 5 days, and since this morning also vomiting".
  if (/\b(yesterday|kal|last night)\b/.test(said)) counts.push(1);
  if (/\b(today|aaj|morning|subah|tonight|just now|abhi)\b/.test(said)) counts.push(0);
  return counts.length ? Math.max(...counts) : undefined;
}

const isNo = (text: string) =>
  text === NONE || /^(no|none|nope|nahi|nahin|not really|nothing)\b/i.test(inLatin(text));

export const isHowLong = (question = "") => question.startsWith("How long");

export const isYes = (text: string) => /^(yes|ha+n?|ji)( there is| hai| ji)?\W*$/i.test(inLatin(text));

/** Whether a text answers one of the questions about a complaint. */
const answers = (text: string, [question, ...options]: readonly string[] = []) =>
  options.includes(text) ||
  (options.includes(NONE) ? isNo(text) : isHowLong(question) && lastingDays(text) !== undefined);

/** How soon a doctor should see it, from all that was said of it. */
export function urgencyOf({ urgency, tooLong = 1000 }: Topic, said: readonly string[]): Topic["urgency"] {
  const days = Math.max(0, ...said.flatMap((text) => lastingDays(text) ?? []));
  const isSevere = /\bsevere\b|\b([89]|10) ?(\/|out of) ?10\b/i.test(said.join(" "));
  if (isSevere || days >= tooLong) return "high";
  return urgency === "low" && days >= 14 ? "medium" : urgency;
}

/** What is still to be asked of a complaint: whether there is danger, and for how long, where nobody has said it. */
export const questionsOn = (topic: Topic, said: readonly string[]) =>
  questionsAbout(topic)
    .slice(0, topic.danger.length ? 2 : 1)
    .filter(([question]) => !isHowLong(question) || !said.some((text) => lastingDays(text) !== undefined));

const WHEN = {
  high: "today",
  medium: "in the next days",
  low: "if it is no better in a week or two",
} as const;
export const URGENCIES = { high: "urgent", medium: "attention", low: "normal" } as const;

/** The complaint that a conversation is about, and what was said since. */
export function openComplaint(before: readonly string[], stageOf?: StageOf) {
  const found = before.flatMap((said, at) => {
    const id = topicsIn(said, stageOf).find((each) => !TOPICS[each].isQuestion);
    return id ? { id, topic: TOPICS[id], said, since: before.slice(at + 1) } : [];
  });
  return found.at(-1);
}

/** Nobody means a question that was asked so many messages ago. */
const forgotten = 4;

/** Keeps a complaint for the doctor, where the chat can. */
export const SAVE = "Save this for my doctor";

/** Goes on with the questions about a complaint where a message answers the last one, and ends with whom to see. */
export function aboutAnswer(text: string, listener: Listener): Answer | undefined {
  const open = openComplaint(listener.before, listener.stageOf);
  if (!open || open.since.length >= forgotten) return undefined;
  const { id, topic } = open;
  const questions = questionsOn(topic, [open.said]);
  const answered: string[] = [];
  for (const said of open.since) if (answers(said, questions[answered.length])) answered.push(said);
  const asked = questions[answered.length];
  if (asked?.includes(NONE) && isYes(text))
    return { text: `Which one?\n\n${dangersOf(topic)}`, urgency: "urgent", topic: id, replies: topic.danger };
  if (!answers(text, asked)) return undefined;
  answered.push(text);
  const next = questions[answered.length];
  if (next) {
    const [question, ...replies] = next;
    return { text: `Good. ${question}`, urgency: "normal", topic: id, replies };
  }
  const urgency = urgencyOf(topic, [open.said, ...answered]);
  const title = doctorTitleOf(topic.department);
  return {
    text: `Then see ${withArticle(title)} ${WHEN[urgency]}.${topic.danger.length ? " If one of those signs comes up, do not wait." : ""}`,
    urgency: URGENCIES[urgency],
    topic: id,
    replies: [
      `Find ${withArticle(title)}`,
      ...(topic.way?.route === "/main/lab-tests" ? ["Book a blood test"] : []),
      SAVE,
    ],
  };
}

interface Care {
  /** Said beside the complaint, or known of whoever writes. */
  with?: TopicId;
  said?: RegExp;
  sign?: SignId;
  /** All complaints, where it names none. */
  about?: readonly TopicId[];
  text: string;
  /** Good to know. The others need a doctor today. */
  canWait?: true;
}

/** What changes an answer, the first that fits. */
const CAREFUL: readonly Care[] = [
  {
    said: /^(?=.*\b(fever|bukha+r|temperature|tap)\b).*(\b(new ?born|nav?ja+t\w*)\b|\b(\d+ (days?|din)|[1-9] (weeks?|haft\w*)|[12] (months?|mahin\w*|mont))([ -]old| k[aei])? (\w+ )?(baby|bac+h\w*|infant|bet[aei])|\bbaby (is )?(\d+ days?|[1-9] weeks?|[12] months?)\b)/i,
    about: ["childIll", "babyTroubles", "babyCries", "childCare", "fever"],
    text: "A fever in the first 3 months needs a hospital now, also at night.",
  },
  {
    said: /\b(blood ?)?thinn?er|\bwarfarin|\bacitrom|\bkhoo?n patla|\b(clopi|rivaroxa|apixa|dabiga)\w+/i,
    about: ["headache", "fever", "cold", "bones", "arm", "sprain", "mouth", "ears", "periods", "stomachPain"],
    text: "With a blood thinner take only paracetamol against pain or fever: no aspirin, ibuprofen or diclofenac. After a blow to the head, with black stool, or bleeding that does not stop: call 112.",
    canWait: true,
  },
  {
    said: /^(?=.*\b(head|sir|sar)\b).*\b(hit|got hurt|hurt (his|her|my)|injur\w*|bump\w*|bang\w*|fell|fall|gir|chot)\b/i,
    about: ["sprain", "bones", "headache", "wound", "childIll", "childCare"],
    text: "A blow to the head: call 112 for vomiting, sleepiness, confusion, a fit or a growing headache, also in the next two days. Under 2 or over 65 years, or with a blood thinner, see a doctor today also if all seems well.",
  },
  {
    // The glands beside the thyroid may have stopped. PHYSICIAN: how soon.
    said: /^(?=.*\b(thyroid|parathyroid|goit\w+|neck)\b)(?=.*\b(operat\w+|oper\w*tion|surgery|thyroidectomy|removed|removal)\b).*\b(tingl\w*|numb\w*|cramps?|jhunjhun\w*|jhanjhan\w*|jhanjhanahat|sunn?|pins)\b/i,
    text: "Tingling or cramps after a thyroid operation mostly mean too little calcium. Go to a hospital today and have it measured. Cramps, a fit or hard breathing? Call 112.",
  },
  {
    said: /^(?!.*\b(want|how|to lose)\b)(?!(?!.*\d ?(kg|kilo)).*\b(diet|tips|plan|ke liye|kaise|karna)\b).*(\b(lost|losing|loss of|kam ho|ghat|gir|going down|dropp)\w*\b.*\b(weight|wa[zj]an|kg|kilos?)\b|\b(weight|wa[zj]an)\b.*\b(lost|loss|kam ho|ghat ra|gir ra|going down|dropp))/i,
    about: ["tiredness", "food", "other"],
    text: "Losing weight without trying needs a doctor this week, and blood tests: sugar, thyroid, TB or something else may be behind it.",
    canWait: true,
  },
  {
    said: /\b(stops?|paus\w*|ruk\w*|hold\w*|gasp\w*|chok\w*)\b.*\b(breath\w*|saa?ns|sleep\w*|night|air)\b|\b(breath\w*|saa?ns)\b.*\b(stops?|paus\w*|ruk\w*)\b/i,
    about: ["sleep", "childSleep"],
    text: "Pauses in breathing at night need a doctor this week: ask for a sleep test. Until then sleep on the side, without alcohol or sleeping tablets.",
    canWait: true,
  },
  {
    with: "pregnancy",
    sign: "pregnant",
    about: ["animalBite"],
    text: "The rabies vaccine and serum are safe in pregnancy and while you breastfeed. Do not wait.",
  },
  {
    with: "pregnancy",
    sign: "pregnant",
    about: [
      "headache",
      "dizziness",
      "swelling",
      "eyes",
      "acidity",
      "stomachPain",
      "heartbeat",
      "bloodPressure",
    ],
    text: "In pregnancy, have your blood pressure measured today: it can be high without any other sign. Ask a doctor before you take anything.",
  },
  {
    with: "pregnancy",
    sign: "pregnant",
    about: ["fever", "dengue", "urine", "discharge", "looseMotions", "jaundice"],
    text: "In pregnancy this needs a doctor today. Ask before you take anything.",
  },
  {
    with: "pregnancy",
    sign: "pregnant",
    about: ["lowMood", "stress", "sleep"],
    text: "Many women feel like this in pregnancy. It can be treated, and the treatment goes with a baby. Tell your doctor or your ASHA.",
    canWait: true,
  },
  {
    with: "pregnancy",
    sign: "pregnant",
    text: "In pregnancy, ask a doctor before you take any medicine, also a herbal one.",
    canWait: true,
  },
  {
    with: "babyLoss",
    about: ["lowMood", "stress", "sleep"],
    text: "I am so sorry for your loss. It was not your fault.",
    canWait: true,
  },
  {
    sign: "birth",
    about: ["headache", "fever", "dizziness", "swelling", "eyes", "acidity", "stomachPain", "bloodPressure"],
    text: "In the first six weeks after a birth or a loss this needs a doctor today: have your blood pressure and your temperature measured. A very bad headache or blurred sight? Go to a hospital now.",
  },
  {
    with: "conceiving",
    about: ["periods"],
    text: "You want a baby? With PCOS or irregular periods see a gynecologist now, both of you, and take folic acid every day.",
    canWait: true,
  },
  {
    with: "breastfeeding",
    about: ["fever", "cold", "looseMotions", "dengue"],
    text: "Go on breastfeeding: your milk protects your baby. Wash your hands often, and wear a mask when you cough.",
    canWait: true,
  },
  {
    with: "diabetes",
    sign: "diabetes",
    about: ["wound", "swelling"],
    text: "With diabetes a wound or a swollen foot needs a doctor today.",
  },
];

/** Asked where one word could mean several things. */
export const whichOf = (ids: readonly TopicId[], text: string): Answer => {
  const alarm = CAREFUL.find(({ said }) => said?.test(text));
  const names = ids.map((id) => TOPICS[id].name);
  return {
    text: `${alarm ? `${alarm.text}\n\n` : ""}${dangersOf(TOPICS.other)}\n\nI am not sure what it is about. Which of these fits best?\n${listed(names)}`,
    urgency: "normal",
    replies: names,
  };
};

const isForToday = (care?: Care) => !!care && !care.canWait;

function carefulWith(id: TopicId, topics: readonly TopicId[], text: string, { known }: Listener) {
  // Those of mothers and babies know already of whom they speak.
  const isGeneral = !(id in MOTHER_AND_BABY) && !TOPICS[id].isQuestion;
  return CAREFUL.find(
    ({ with: other, said, sign, about }) =>
      (about ? about.includes(id) : isGeneral) &&
      ((other && topics.includes(other)) || said?.test(text) || (sign && known().has(sign))),
  );
}

const TIRING = /^(Haemoglobin|Ferritin|Iron|TSH|Vitamin|HbA1c|Fasting Blood Sugar)\b/;

/** Whoever asks why they are tired may have the reason in their records already. */
function reasonsFor(id: TopicId, { known, whom }: Listener) {
  if (id !== "tiredness") return undefined;
  const found = known().issues.filter(({ issue, past }) => !past && TIRING.test(issue));
  const lines = found.map(({ issue, action = "" }) => `${issue}. ${action.split(/(?<=\.) /)[0]}`);
  return lines.length ? `${capital(whose(whom))} own results may explain it:\n${listed(lines)}` : undefined;
}

const isTooLong = (topic: Topic, text: string) =>
  !topic.isQuestion && topic.urgency !== "high" && urgencyOf(topic, [text]) === "high";
const seeToday = ({ department }: Topic) =>
  `That should not wait: see ${withArticle(doctorTitleOf(department))} today.`;

/** Beside another answer: when a doctor has to see what is there now. */
export const whenToSee = (id: TopicId, text: string) => {
  const topic = TOPICS[id];
  // "A cough for 3 weeks, is it contagious?" only asks, and tells of one all the same.
  if (!understand(text).isNow && urgencyOf(topic, [text]) === topic.urgency) return undefined;
  return isTooLong(topic, text)
    ? seeToday(topic)
    : topic.advice.findLast((line) => /\bsee (a|an|your) (\w+ )?doctor\b/i.test(line));
};

/** Said where somebody asks for one thing of which the tables know nothing. */
const NOT_EXACT = "I know no exact answer to that. In general:";

export function aboutTopic(
  id: TopicId,
  topics: readonly TopicId[],
  text: string,
  listener: Listener,
): Answer {
  const topic = TOPICS[id];
  const { isQuestion, danger, way } = topic;
  // "Itching in pregnancy" is no itching besides.
  const second =
    isQuestion || id in MOTHER_AND_BABY
      ? undefined
      : topics.find((other) => other !== id && !TOPICS[other].isQuestion && !(other in MOTHER_AND_BABY));
  const careful = carefulWith(id, topics, text, listener);
  const [question, ...replies] = questionsOn(topic, [text])[0] ?? [];
  const isGrave = isTooLong(topic, text);
  const { advice, isOpen } = adviceFor(id, text);
  const answer = answerOf({ ...topic, advice: fitFor(advice, listener) }, isGrave || !!careful);
  return {
    text: [
      careful?.text,
      isGrave && seeToday(topic),
      isOpen ? answer.replace(/(^|\n\n)• /, `$1${NOT_EXACT}\n• `) : answer,
      reasonsFor(id, listener),
      second &&
        `You also spoke of something else (${TOPICS[second].name.toLowerCase()}). Ask me about it next.`,
      !isQuestion && question,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: isForToday(careful)
      ? "urgent"
      : isQuestion || !understand(text).isNow
        ? "normal"
        : URGENCIES[urgencyOf(topic, [text])],
    topic: id,
    replies: isQuestion ? undefined : replies,
    ways: way && [way],
    isComplaint: !isQuestion && danger.length > 0,
  };
}

/** "Which doctor for piles?" */
const ASKS_DOCTOR =
  /\b(?:which|what|kaun\w*|kon\w*|kis) (?:(?:kind|type|sort) of |sa |se |si |wale )?(?:doctor|specialist|dr)\b/i;

export function whichDoctor(id: TopicId, text: string): Answer | undefined {
  if (!ASKS_DOCTOR.test(text)) return undefined;
  const topic = TOPICS[id];
  const title = doctorTitleOf(topic.department);
  return {
    text: [dangersOf(topic), `See ${withArticle(title)} ${WHEN[urgencyOf(topic, [text])]}.`]
      .filter(Boolean)
      .join("\n\n"),
    urgency: "normal",
    topic: id,
    replies: [`Find ${withArticle(title)}`],
  };
}

/** Around a question that names nothing: "and what can I take for it?" */
const onIts = (question: string) =>
  new RegExp(
    `^(?:(?:and|so|then|ok(?:ay)?|but|doctor|dr)[ ,]+)*(?:${question})(?: (?:now|then|please|at home|about it|for (?:it|this|that|him|her)|him|her))*\\W*$`,
    "i",
  );

const ASKS_HELP = onIts(
  [
    "(?:what|which)(?: (?:medicines?|tablets?|food))? (?:can|should|do|shall|must|to)(?: (?:i|we|he|she|they))? (?:take|do|eat|drink|give)",
    "(?:kya|kaunsi?|koi)(?: (?:dawa\\w*|dawai|goli|tablet|medicine))? (?:lu|lun|loo|loon|le|lena|du|dun|karu|karun|karoon|kare|karen|karein|karna|khau|khaun|khana)(?: chahiye)?",
    "(?:any |koi |which )?(?:medicines?|tablets?|treatment|cure|(?:home )?remed(?:y|ies)|dawa\\w*|goli|ilaj)(?: (?:batao|bataiye|do|dijiye|chahiye))?",
    "how (?:long|many days) (?:will|does|can) (?:it|this) (?:last|take)|kitne din (?:rahega|rahegi|lagega|lagenge)",
  ].join("|"),
);

const ASKS_DANGER = onIts(
  "(?:is|can|could) (?:it|this|that) (?:be )?(?:very |something )?(?:serious|dangerous|bad|normal)|should (?:i|he|she|we) (?:worry|be worried|see a doctor|go to (?:a |the )?(?:doctor|hospital))|(?:kya )?(?:ye|yeh) (?:serious|dangerous|khatarnak|normal|theek|thik) hai(?: kya)?",
);

/** "Is it serious?" */
export const asksDanger = (text: string) => ASKS_DANGER.test(text);

/** "What can I take?" and "Is it serious?" are about what was told before. */
export function aboutIt(text: string, listener: Listener): Answer | undefined {
  const open = openComplaint(listener.before, listener.stageOf);
  if (!open || open.since.length >= forgotten) return undefined;
  const { id, topic, said, since } = open;
  const topics = topicsIn(said, listener.stageOf);
  const patient = listener.of(said);
  if (ASKS_HELP.test(text))
    return aboutFood(`${said}. ${text}`, patient) ?? aboutTopic(id, topics, said, patient);
  if (!asksDanger(text)) return undefined;
  const careful = carefulWith(id, topics, said, patient);
  const urgency = isForToday(careful) ? "high" : urgencyOf(topic, [said, ...since]);
  return {
    text: [
      careful?.text,
      dangersOf(topic),
      `${topic.danger.length ? "None of these? Then see" : "See"} ${withArticle(doctorTitleOf(topic.department))} ${WHEN[urgency]}.`,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: URGENCIES[urgency],
    topic: id,
    replies: topic.danger.length ? [...topic.danger, NONE] : undefined,
  };
}
