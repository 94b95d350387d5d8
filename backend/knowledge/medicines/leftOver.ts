import { packetsIn } from "./find";
import type { takenApart } from "./howOften";
import { couldTellHow, UNSURE, wordsIn } from "./words";

/** Words up to the next comma, where none of them is of a dose: "till 3 tablets daily" is two things. */
const words =
  "(?:(?!\\b(?:\\d+ ?(?:tab|cap|ml|m[cg]g?|units?|drops?|puffs?)|[½\\d] ?- ?[½\\d] ?-|(?:od|bd|tds|qid|hs|daily|once|twice|thrice|times|morning|noon|evening|night|then|there-?after|after that|take|give)\\b))[^;,()])*";

/** Words up to the next comma or dose: "check for low sugar ½ tab before dinner" tells of two things. */
const upToDose =
  "(?:(?!(?<![\\d½])(?:[\\d½]+ ?(?:tab|cap|units?|puffs?|drops?|(?:(?:in|at) (?:the )?)?(?:morning|noon|afternoon|evening|night|bed))|[½\\d] ?- ?[½\\d] ?-))[^,;.()])*";

const upToEnd = "(?:[^;.()]|\\.(?=\\d))*";

const more =
  "(?:increas|rais|doubl)(?:e|ed|ing)\\b|(?:step(?:ped)?|go|build|titrated?)\\s+up\\b|(?:up-?)?titrated?\\b|add\\s+(?=\\d)";

/** What explains a medicine, and moves none of its times. */
const REMARKS: readonly RegExp[] = [
  // What was taken before: "(was 5 mg)", "up from 2.5", "increased (50 -> 100)", "in place of Telma"
  /\d+ ?(?:m[cg]g?|units?)?\s*(?:→|->)\s*(?=\d+ ?(?:m[cg]g?|units?))/gi,
  /\bfrom [\d.]+ ?(?:m[cg]g?|units?|ml)? to (?=[\d.]+ ?(?:m[cg]g?|units?|ml))/gi,
  /\(from [\d.]+ ?(?:m[cg]g?|units?|ml)?\)/gi,
  /\(?(?:\b(?:was|earlier|previously|(?:in place|instead) of|(?:increased|reduced|changed|decreased|up|down) from)\b|[↓↑] ?from\b)[^,;()]*\)?/gi,
  /\(?(?<!\b(?:be|is|if|when|until|till) )\b(?:dose )?(?:increased|reduced|decreased|changed)\b(?! (?:to|by|after|every|if|when|on|in|from)\b)(?:\s*\([^)]*\))?\)?/gi,
  // When it can be taken again, and when it is too late
  /\(?\b(?:can|may) (?:be )?(?:repeat(?:ed)?|taken again|given again)\b[^,;)]*\)?|\(?\brepeat (?:it |once )?(?:after|in|every) \d+(?: ?- ?\d+)? ?min\w*\)?|\(?\bnot (?:after|later than) \d?\d(?:[:.]\d\d)? ?[ap]\.?m\b\.?\)?/gi,
  // Of a mouthwash
  /\b(?:hold|keep|swish)\b(?: [a-z]+){0,4}? (?:\d+|an?|half an?|½) ?(?:sec|min)\w*|\b(?:for )?\d+ ?sec(?:ond)?s?\b(?:,? then spit\b(?: it)?(?: out)?)?/gi,
  // What to expect: "(bleeding will come 3-4 days after stopping)", "(stools may turn black)", and not "(can be halved)"
  /\((?![^()]*\b(?:dose|take|tab|tabs|tablets?|skip|stop|increase|reduce|repeat(?:ed)?)\b)[^()]*\b(?:will|may|can) (?:come(?! down)|turn|become|cause|feel|look|get|happen|occur|burn|sting|make(?! it))\b[^()]*\)/gi,
  /\(?\btotal course\b[^;,)]*\)?/gi,
  // "May peel for 2 weeks"
  /\b(?:may|can|will) (?:peel|burn|sting|itch|tingle)\b[^;,.]*/gi,
  // "Also 2 cm around"
  /\b(?:also|and|up ?to) \d+ ?cm\b(?=[^;,.()]*?\b(?:around|beyond|outside)\b)/gi,
  // When it is over: "till the stent is out", "until 36 weeks", and not "till 5 days"
  new RegExp(
    `\\b(?:till?|until|as long as)\\b(?! *\\d{1,2} ?(?:days?|weeks?)\\s*(?:$|[;,()])(?<!\\b(?:[6-9]|[1-4]\\d) weeks?\\s*[;,()]?))${words}`,
    "gi",
  ),
  // When it is left away, or changed: "skip if BP < 100", "then stop if pulse < 80", "if BP is below 100, skip the dose"
  new RegExp(
    `\\b(?:then )?(?:stop|skip|omit|hold|withhold|leave|reduce|increase|adjust)\\b(?: +[a-z]+| +1){0,5} +(?:if|when)\\b${words}|\\b(?:if|when)\\b${words},? ?(?:stop|skip|omit|hold|withhold|(?:do not|don['’]?t|never) (?:take|use|give)(?! more| over))\\b${words}`,
    "gi",
  ),
  // When it may be more: "increase by 2 units every 3 days if sugar is high", "(can be doubled)", and not "increase to 80 mg OD"
  new RegExp(
    `[-–,(]?\\s*\\b(?:(?:it|the|dose|and|but|then|slowly|gradually)\\s+)*(?:(?:may|can|could|(?:to|will|should) be)\\s+(?:(?:also|then|be|further|slowly)\\s+)*(?:${more})|(?:${more})(?=${upToEnd}\\b(?:if|when|every|each|unless|(?:after|in)\\s+(?:an?|one|two|\\d+)\\s+(?:days?|weeks?|months?))\\b))${upToEnd}\\)?`,
    "gi",
  ),
  // What comes on top now and then: "1 morning, another if feet swell", "OD; one more at night when acidity"
  new RegExp(
    `[,;.(]\\s*(?:(?:and|plus|take|add|give|use|an?)\\s+)*(?:second|another|additional|extra|(?:one|half|[½\\d])\\s+(?:[a-z]+\\s+)?(?:extra|more))\\b${upToEnd}\\b(?:if|when)\\b${upToEnd}\\)?`,
    "gi",
  ),
  // Which is the same: "if upper BP is above 110", and not "if BP > 160"
  /\(?\b(?:only )?if (?:the |your )?(?:upper |systolic )?bp (?:is )?(?:>|above|over|more than) ?1[012]0(?:\/\d\d)?\b\)?|\b(?:for life|life ?-?long)\b/gi,
  // "Not with iron"
  new RegExp(`\\b(?:not|never) (?:[a-z]+ ){0,3}with\\b${upToDose}`, "gi"),
  // How far it is from others: "gap of 2 hours from iron", "(keep away from milk)"
  /(?<!\bevery )\b(?:gap of )?\d+ ?h(?:ou)?rs? (?:(?:away|apart|gap) )?(?:from|with)\b[^,;.()]*|\bexactly \d+ ?h(?:ou)?rs?\b/gi,
  /\bor as (?:directed|advised|told|instructed)\b/gi,
  // "If forgotten, take when remembered"
  /\(?\bif (?:[a-z]+ ){0,3}(?:forg[eo]t\w*|missed)\b[^;.()]*\)?/gi,
  // "Inform if muscle pain", "come when itching"
  /\b(?:call|tell|consult|contact|come|report|inform|return|show|worry)\b(?: +[a-z]+){0,3} +(?:if|when|in case of)\b[^;,.()\d]{3,40}/gi,
  // "Come on Monday at 4 pm"
  /\b(?:come|visit|follow[- ]?up|review)\b(?: +[a-z]+){0,2} +on\b[^;,.()]*/gi,
  // "Repeat lipid profile after 3 months"
  /\b(?:then )?(?:repeat|redo) (?:[a-z\d]+ ){0,3}?(?:profile|panel|tests?|reports?|scan|x-?ray|usg|ecg|echo\w*|[lkr]ft|cbc|tsh|inr|hb\w*|lipids?|creatinine|urine|sugars?|levels?)\b[^,;.()]*/gi,
  // "If vomits within 30 min repeat the dose"
  /\b(?:repeat[^;.()]{0,20} )?if (?:[a-z]+ ){0,2}vomit\w* (?:within|(?:soon |just )?after (?:taking|the dose|it))\b[^;.()]*/gi,
  // "If headache, call"
  /\b(?:if|when|in case of)\b(?:[^;.()\d]|\d+(?= ?(?:days?|hours?|hrs)\b)){3,40}(?:,|\bthen|\bplease)? (?:(?:do not|don['’]?t) worry|call|see|tell|consult|contact|come|report|inform|ask|visit|go to|return|seek)\b[^;.()]*/gi,
  // "If dizzy, sit down", and not "if chest pain, under the tongue, sit down"
  /\b(?:if|when)\b[^;.()\d]{0,25}\b(?:dizz\w+|gidd\w+|faint\w*|light-?headed|unsteady)\b[^;.()\d]{0,25}\b(?:sit|lie|rest|drink|walk|get up)\b[^;.()]*/gi,
  // What else is to be done or left alone, or when it comes off the skin again
  new RegExp(
    `\\b(?:check|monitor|measure|test|review|revisit|watch|walk|drink|eat|sleep|avoid|call|aim|target|keep(?! (?:[a-z\\d]+ ){0,2}under)|adjust|titrate|never (?:stop|miss|skip|double|crush|chew|break)|do not|don['’]?t|(?:inr|tsh|cbc|lft|kft|rft|ecg)(?= (?:after|on|in|every|next)\\b))\\b${upToDose}`,
    "gi",
  ),
  /\b(?:wash|rinse|remove|take (?:it )?off|bath(?=,? (?:in the|in|next) morning))\b(?![^,;.()]*\b(?:once|twice|thrice|daily|times)\b)[^,;.()]*/gi,
];

/** Takes out of a text what only explains. */
export const remarksIn = (text: ReturnType<typeof takenApart>) =>
  REMARKS.flatMap((remark) => text.take(remark));

/** What begins on another day is not taken yet. */
const from =
  "from(?= *(?:$|[;\\d]|d ?\\d|(?:the |next |[a-z]+ )?(?:days?|weeks?|months?|periods?|next|then|when|now|tomorrow|birth|delivery|surgery)\\b))";

/** "OD or BD", and neither "with or without food" nor "for burning or urge" */
const or =
  "(?<![;,(]\\s*(?:for|with|before|after|in|on|to)\\b[^;,()\\d]*)or|(?<=[;\\d½] *)or|or(?= *(?:[;\\d½]|more|less|as)\\b)";

/** What holds more than one dose, or none yet: "OD except Sunday", "increase to 50 mg". */
const changes = new RegExp(
  `\\b(?:(?:(?:re-?)?start|begin)(?:s|ing|ed)?[\\s;]+(?:after|before|when|once|on|from|in)|(?:after|once) (?:[a-z]+ ){1,3}(?:is|are|has|have|becomes?|gets?|settles?|heals?|subsides?|stops?)|there-?after|afterwards|later|first(?= *(?:;|\\d)[^;,()]* of\\b)|during (?!(?:the |your |her )?(?:day|night|meals?|food|breakfast|lunch|dinner)\\b)|half|double|extra|additional|once only|except|then(?! stop| *$)|repeat|increas\\w*|reduc\\w*|decreas\\w*|taper\\w*|gradual\\w*|not (?:on(?! (?:(?:the|your|broken|open) )*(?:face|eye(?:lid)?s?|lips|skin|wounds?|scalp|neck|cuts?)\\b)|in|when|if|during|before|after)|until|till|given\\b.*\\bnext|hold|skip|omit|scale|every (?!(?:day|night|morning|evening|meal|hour)\\b)[a-z]+|followed|${from}|${or}|if|unless|when|also(?= *;)|(?<=; *)also|(?<!then |and |not )stop|days?|weeks?|months?|hours?|hrly|baje|times)\\b`,
  "i",
);

/** "At bedtime and after stool" is twice: one of two times was not understood. */
const anotherTime =
  /; *[+&] *[a-z]{3}|[a-z]{3} *[+&] *;|(?:[+&]|\band) *[ap]m\b|; *(?:and|&) (?:once|(?:on|at|after|before)\b(?! *(?:;|food|meals?|water|milk|the|an?)\b))/i;

/** What happens on one day, or on some: "at night before the operation" is no daily one. */
const ofEvent =
  /\b(?:before|prior to|of|(?<!(?:days?|weeks?|months?|hours?|hrs?) )(?:after|once))(?: (?:the|your|her|his|any|each|every))? (?:surgery|upt|(?:pregnancy )?tests?|reports?|results?|biopsy|iui|delivery|operation|procedure|an?esth\w+|tests?|scan|mri|ct|x-?ray|usg|ultrasound|\w+(?:scopy|graphy|gram)|admission|appointment|travel\w*|journey|trip|flight|exams?|dialysis|chemo\w*|extraction|vaccin\w+|sex|intercourse|exercise)\b|\bbefore (?:the|your|any|each) *;/i;

/** How much of something, in words that are not known here. */
const amounts = /spoon|\b(?:cap ?ful|dropper|measure)/i;

/** What mostly changes nothing: "same hour each day", "morning half, night half", "with milk or curd", "also at night" */
const mostlyNothing = /\b(?:hours?|times|half|also(?= *;)|(?<=[a-z] )or(?= [a-z]{3}))\b/gi;

/** Whether what is left of a line could change how much, how often, how long or when: then its dose is not sure. */
export const mayChange = (left: string, isPhoto?: boolean, isLikely?: boolean) =>
  /[½%¥…]/.test(left) ||
  left.includes(UNSURE) ||
  changes.test(isLikely && !/\d/.test(left) ? left.replace(mostlyNothing, " ") : left) ||
  anotherTime.test(left) ||
  ofEvent.test(left) ||
  amounts.test(left) ||
  // On a photo, a word that nobody knows can be "twice".
  (!!isPhoto &&
    wordsIn(left).some((word) => word.length > 2 && couldTellHow(word) && !packetsIn(word).length));
