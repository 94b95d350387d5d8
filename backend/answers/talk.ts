import { IN_DANGER } from "@/domain/symptoms/firstWords";
import { isOnlyAge } from "@/domain/symptoms/person";
import { dangersOf, TOPICS } from "@/domain/symptoms/topics";
import { understand } from "@/domain/symptoms/understand";
import type { Answer } from "./answer";
import { complaintIn } from "./complaints";
import { isSmall } from "./illnesses";
import { ANIMAL, topicsOf } from "./topics";

const COMPLAINTS = ["I have a fever", "I have a headache", "My stomach hurts", "I feel low"];
const HELPS = [
  "I do not feel well",
  "A question about a medicine",
  "Explain my last report",
  "Find a doctor",
];

interface Talk {
  said: RegExp;
  text: string;
  replies?: readonly string[];
  ways?: Answer["ways"];
}

/** What people add to a greeting or to thanks without meaning more by it: "so much", "doctor", "ji". */
const more =
  /(?:[\s,!.]*(?:there|so much|very much|a lot|again|doctor|dr|zivanta|sir|madam|ji|bhai|for (?:your|the) (?:help|advice|answer)))*\W*$/u
    .source;
const whole = (said: string) => new RegExp(`^(?:${said})${more}`, "iu");

/** What they ask for besides: whoever also tells of a complaint hears of that. */
const ASKED_FOR: readonly Talk[] = [
  {
    // The one answer in Hindi: whoever asks for it may understand no other.
    said: /\bhindi (me|mein|men)\b|\b(speak|answer|reply|write|talk)\w* (to me )?in hindi\b|\b(english|angre[jz]i) (nahi|not|samajh)/i,
    text: "आप हिंदी में लिख सकते हैं। जवाब अभी केवल अंग्रेज़ी में आते हैं: घर में किसी से पढ़वा लें।\n\nजान का ख़तरा हो तो 112 पर कॉल करें। वहाँ हिंदी में बात होती है, और कॉल मुफ़्त है।\n\nI understand Hindi, and answer in English.",
  },
  {
    said: /\b(muft|free|sast[aei]|cheap\w*|affordable) (\w+ )?(ila+j|treatment|hospital|doctor|medicines?|dawa\w*)\b|\b(ila+j|treatment|dawa\w*|medicines?|doctor|hospital) (\w+ )?(muft|sast[aei]|cheap\w*|for free)\b|\bpais[ae] (nahi|kam)|\b(cant|can'?t|cannot) (afford|pay)|\bno money\b|\bayushman\b|\bjan ?aushadhi\b/i,
    text: "• In an emergency every hospital must treat you first, also without money. 112 and 108 cost nothing.\n• Government hospitals and health centres treat free, or for a few rupees. Bring your Aadhaar card.\n• An Ayushman card pays for a stay in hospital. Call 14555, free, to ask whether your family can have one.\n• Jan Aushadhi shops sell the same medicines much cheaper. Ask your doctor to write the name of the substance.",
  },
  {
    said: /\bhelp ?lines?\b/i,
    text: "Free, day and night, also in Hindi:\n• 112: any emergency\n• 181: women, also for violence at home\n• 1098: children\n• 14416: Tele-MANAS, for worry, sadness or sleep",
    ways: [{ icon: "📞", label: "Helplines", route: "/main/mental-wellness/helplines" }],
  },
];

const NO_HEALTH: Answer = {
  text: "I only know about people's health. What belongs to the app itself stands in the menu of the home screen. For a sick animal, ask a vet.",
  urgency: "normal",
  replies: HELPS,
};

/** What has nothing to do with health, so that nobody gets advice for something else. */
export const aboutOther = (text: string) =>
  topicsOf(text).isOther ? askingFirst(text, NO_HEALTH, true) : undefined;

/** What people say between their questions. */
const TALK: readonly Talk[] = [
  {
    said: /^(a question about a medicine|medication questions)$/i,
    text: "Which one? Write its name as it stands on the packet. I tell you what it is for, how it is taken, and whether it goes with what you take already.",
  },
  {
    said: /^(i (do not|don'?t) feel (well|good)|i'?m not (well|feeling (well|good))|(mai|main|mein|me) (theek|thik) nahi (hu|hun|hoon)|(meri )?tabiy?at (theek|thik|achh?i) nahi( hai)?|check my symptoms|i'?m feeling unwell today.*)$/i,
    text: `I am sorry. Tell me what bothers you most, and since when.\n\n${dangersOf(TOPICS.other)}`,
    replies: COMPLAINTS,
  },
  {
    said: /^i'?m feeling okay today/i,
    text: "Okay is good enough for a day. Is there something that bothers you all the same?",
    replies: ["I slept badly", "I am stressed", "Something hurts", "All is fine"],
  },
  {
    said: /^i'?m feeling not great today/i,
    text: "I am sorry that today is hard. What is it most?",
    replies: [...COMPLAINTS, "I am stressed"],
  },
  {
    said: whole(
      "all is (?:fine|good|well)|sab (?:theek|thik)(?: hai)?|(?:i'?m|i am) (?:fine|better|good|okay|ok)(?: now)?",
    ),
    text: "I am glad to hear it. I am here whenever you need me.",
  },
  {
    said: whole("hi+|hello+|hey+|namast\\w+|namaskar|salaam|good (?:morning|afternoon|evening|night)"),
    text: "Hello! What can I do for you?",
    replies: HELPS,
  },
  {
    said: whole("(?:ok(?:ay)? )?(?:many )?(?:thanks?|thank you|thanku|thx|dhan[iy]\\w*|shukriya)"),
    text: "You are welcome. If it gets worse or something new comes up, write to me or see a doctor.",
  },
  {
    said: whole("bye|good ?bye|alvida|see you"),
    text: "Take care of yourself. I am here day and night.",
  },
  {
    said: whole("ok(?:ay)?|hmm+|achh?a|theek hai|thik hai|yes|haan|no|nahi"),
    text: "Good. What else can I do for you?",
    replies: HELPS,
  },
  {
    said: /\b(talk|speak) (to|with) (some|any) ?(one|body)\b|\bkisi se ba+t kar/i,
    text: `I am here, and I listen: what is on your mind?\n\nIn danger now? Call 112. A person listens too: 14416, Tele-MANAS, free, day and night, in your language.`,
    replies: ["I feel low", "I am stressed", "I feel alone"],
    ways: [TOPICS.lowMood.way!],
  },
  {
    // Who has nobody to talk to asks for no other service.
    said: /^(?!.*\b(no ?(one|body)|not|cannot|can'?t|never|alone|lonely)\b).*\b(talk|speak|connect|baat)\b.*\b(human|person|agent|real doctor|insaan)\b/i,
    text: "I am a program, and can bring you to a real doctor: tell me which kind, and I look for free times. In an emergency, call 112.",
    replies: ["Find a General Physician", "Find a doctor"],
  },
  {
    said: /\b(donat\w*|give) (my )?blood\b|\bblood donat/i,
    text: "Thank you. Healthy people from 18 to 65 who weigh 45 kg or more can mostly give blood. Blood pressure or thyroid tablets that work well are no hindrance, insulin is. Eat and drink before. The government's e-RaktKosh lists blood banks and camps near you.",
  },
  {
    said: /\b(need|want|arrange|chahiye)( \d+)?( units?( of)?)?( [\w+-]+){0,2} blood\b(?! (test|report|pressure|sugar|thin|clot|group|count|in (my|his|her|the)? ?(urine|stool|sputum|vomit)))|\b(khoon|blood) chahiye\b/i,
    text: "Is somebody bleeding now? Call 112 or press SOS.\n\nAsk the hospital where the patient is: its blood bank arranges blood at any hour. The government's e-RaktKosh lists blood banks and what they have.",
  },
  {
    said: /\bwhat can you do\b|\bhow (do i|to) use (this|the|you)\b|\bkya kar sakt[ei]\b/i,
    text: "Write as you would speak, in English or Hindi. I explain symptoms, medicines and lab values, find and book doctors and lab tests, and say when something cannot wait.",
    replies: HELPS,
  },
  {
    said: /\b(who|what) are you\b|\bare you (a |an )?(real|human|doctor|robot|ai)\b|\b(kaun|kon) ho\b/i,
    text: "I am an AI assistant, not a doctor. I know what doctors usually advise, and say when you should see one.",
    replies: HELPS,
  },
];

export function aboutTalk(text: string): Answer | undefined {
  if (isOnlyAge(text))
    return { text: "Thank you. What is the trouble, and since when?", urgency: "normal", replies: HELPS };
  const found =
    TALK.find(({ said }) => said.test(text.trim())) ??
    (complaintIn(text) ? undefined : ASKED_FOR.find(({ said }) => said.test(text)));
  return found && { text: found.text, urgency: "normal", replies: found.replies, ways: found.ways };
}

const IN_OTHER_WORDS =
  "I did not understand that. Please say it in other words, also in Hindi: what bothers you, where, and since when?";

export const notUnderstood = (text: string): Answer => ({
  text: understand(text).perhaps ? IN_OTHER_WORDS : `Somebody is in danger? Call 112.\n\n${IN_OTHER_WORDS}`,
  urgency: "normal",
  replies: HELPS,
});

/** As many words as anybody writes behind a plain question. */
const longest = 40;

/** Beside a plain question danger is heard less, so the end of such a message is heard once more for itself. */
function endsInDanger(text: string) {
  const words = text.trim().split(/\s+/).slice(-longest);
  const ends = words.slice(1, -2).map((_, at) => words.slice(at + 1).join(" "));
  return (
    ends.some((end) => understand(end).emergencies.length > 0) ||
    // "Delete my data, nobody needs me"
    ends.slice(-2).some((end) => complaintIn(end)?.department === "Psychiatry")
  );
}

/**
 * No knowledge understands everything: whoever may be in danger is asked before any answer, and is one tap from first
 * aid. `isPlain` says that the answer is one to a plain question, whatever else was written.
 */
export const askingFirst = <Any extends Answer>(text: string, answer: Any, isPlain = false): Any =>
  !answer.text.startsWith(IN_DANGER) &&
  !ANIMAL.test(text) &&
  !isSmall(text) &&
  (understand(text).perhaps || (isPlain && endsInDanger(text)))
    ? { ...answer, text: `${IN_DANGER}\n\n${answer.text}` }
    : answer;
