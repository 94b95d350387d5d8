/** How prescriptions write a form, as the app's form values. The first that fits counts. */
const WRITTEN_FORMS: readonly (readonly [written: RegExp, form: string])[] = [
  [/\b(inj|injection|vial|ampoule|penfill|flexpen|cartridge)\b/i, "injection"],
  [/\b(inhaler|rotacaps?|respules?|transhaler|puffs?|nebuli[sz]er?|neb)\b/i, "inhaler"],
  [/\b(drops?|e\/d|spray)\b/i, "drops"],
  [/\b(cream|ointment|oint|gel|lotion|shampoo|l\/a)\b/i, "cream"],
  [/\b(syp|syr|syrup|susp|suspension|liquid|linctus|expectorant|mouth ?wash|gargle)\b/i, "syrup"],
  [/\b(caps?|capsules?)\b/i, "capsule"],
  [/\b(tabs?|tablets?|vati)\b/i, "tablet"],
];

/** Hindi, in either script. */
const HINDI: readonly (readonly [written: RegExp, english: string])[] = [
  [/\bsubah?\b|सुबह/gi, "morning"],
  [/\bdopah\w*|दोपहर/gi, "noon"],
  [/\bsh?aa?m\b|शाम/gi, "evening"],
  [/\bsone se peh?le\b|सोने से पहले/gi, "at bedtime"],
  [/\braa?t\b|रात/gi, "night"],
  [/\bkhaa?li pet\b|खाली पेट/gi, "empty stomach"],
  [/\bkh?aa?n[ae] ke baa?d\b|(?:खाने|भोजन) के बाद/gi, "after food"],
  [/\bkh?aa?n[ae] se peh?le\b|(?:खाने|भोजन) से पहले/gi, "before food"],
  [
    /\b(?:din|roz) (?:mein|me|m) (\d|ek|do|teen|char) (?:baa?r|dafa)\b|दिन में ([१-४\d]) बार/gi,
    "$1$2 times a day",
  ],
  [/\bek(?= times)/gi, "1"],
  [/\bdo(?= times)/gi, "2"],
  [/\bteen(?= times)/gi, "3"],
  [/\bchar(?= times)/gi, "4"],
  [/\b(?:roz|rozana|har roz)\b|रोज़?/gi, "daily"],
  [/\bdard (?:hone|ho) (?:par|to)\b/gi, "if pain"],
  [/\bbukh?aa?r (?:hone|ho|aane) (?:par|to)\b/gi, "if fever"],
  [/\b(?:zaroorat|zarurat|jarurat) (?:padne|hone) par\b/gi, "if needed"],
  [/(?<=\d ?)(?:din\b|दिन)/gi, "days"],
  [/(?<=\d ?)(?:goli(?:yan)?\b|गोली)/gi, "tab"],
  [/(?<=\d ?)(?:chamm?ach\b|चम्मच)/gi, "spoon"],
  [/\b(?:ko|aur)\b/gi, "and"],
];

/** What many papers write in their own way, or cameras misread, as the rest of this file knows it. */
const WAYS: readonly (readonly [written: RegExp, plain: string])[] = [
  // What labels a cell says nothing itself: "Dose: 1 tab   Frequency: once a day".
  [
    /\b(?:(?:dos(?:e|age)|freq(?:uency)?|duration|route|timings?|when|how (?:often|long|to take)|schedule|period|instructions?|directions?|for)\s*[:=]+|sig(?:na)?\b[.:]*)\s*/gi,
    "",
  ],
  [/(?:\bhalf an?|½|\b1\/2) hour/gi, "30 min"],
  [/\bhalf an?(?= (?:tab|cap))/gi, "½"],
  [/\b(?:each|every) meals?\b/gi, "meals"],
  [/\.{3,}|_{3,}/g, " ; "],
  [/[–—−]|-{2,}/g, "-"],
  // "1 - 0 - 1 - 5 days" is three times of day.
  [/(?<=[\d½] ?- ?[\d½]|[a-z)])\s*-\s*(?=\d+ ?(?:days?|weeks?|months?)\b)/gi, " ; "],
  // "1 - - 1" is a dose for each time of day.
  [/(?<=[a-z\d] +)([\d½]) - - ([\d½])(?![\d.]| ?[-/])/gi, "$1-0-0-$2"],
  // "H.S." is "HS".
  [/(?<=\b[a-z])\.(?=[a-z]\b)/gi, ""],
  [
    /(?<![\d.,/+-] ?)\b([01]) ([01]) ([01])\b(?! ?[\d./+-](?!\d? ?(?:days?|weeks?|months?)\b))/gi,
    "$1-$2-$3 ",
  ],
  // "x15d"
  [/\bx ?(\d+) ?d\b/gi, "x $1 days"],
  [/\b([1-9]\d?) ?d(?=\W*$)/gi, "$1 days"],
  [/\bx ?(\d+) ?w\b/gi, "x $1 weeks"],
  [/\bx ?(\d+) ?m\b/gi, "x $1 months"],
  [/\balt\.? days?\b/gi, "alternate days"],
  [/(?<=\d ?)t\.?s\.?f\b/gi, "tsp"],
  // Without an "x" it may be five days of each week.
  [/(?<=\b(?:x|for) ?)(\d+)\/7\b/gi, "$1 days"],
  [/\b(\d+)\/52\b/g, "$1 weeks"],
  [/\b(\d+)\/12\b/g, "$1 months"],
  [/(?<=\d) ?m[li]\b/gi, " ml"],
  [/(?<=\d) ?u\b/gi, " units"],
  // "18 units - 0 - 12 units"
  [/([\d.]+) (units|ml)( ?- ?\d[\d.]*)(?: \2)?( ?- ?\d[\d.]*)(?: \2)?(?![\d.])/gi, "$1$3$4 $2"],
  [/\bx(?=\d)/gi, "x "],
  [/\baft\b(?=\W*(?:food|meal|breakfast|lunch|dinner))/gi, "after"],
  [/\bbef\b/gi, "before"],
  [/\bmorn?\b/gi, "morning"],
  [/\baft\b/gi, "afternoon"],
  [/\beve\b/gi, "evening"],
  [/\b(?:ngt|nite)\b/gi, "night"],
  // "Morning - 1"
  [
    /\b(morning|(?:after)?noon|evening|night)\s*(?:[-:=]\s*|(?=½|\d\b(?! ?[-/.]|\d)))(½|\d(?:\/\d)?)(?: ?tab(?:let)?s?)?(?=\s*(?:$|[,;(+&]|and\b|morning|(?:after)?noon|evening|night|\d+ days))/gi,
    "$2 $1",
  ],
  // A column for the dose before the one for the times: "500 mg 1 1-0-1".
  [/(?<=\d ?(?:m[cg]g?|g|ml|iu|units?) +)1 +(?=[01]( ?- ?)[01]\1[01]\b)/gi, ""],
];

const NUMBERS = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

/** "One in the morning", "for five days" */
const inLetters = new RegExp(
  `\\b(${NUMBERS.join("|")})(?= (?:in the|at|after|before|with|each|every|tab|cap|puff|drop|sachet|spoon|hour|day|week|month))`,
  "gi",
);

/** A line in the words that are understood here. */
export const inPlainWords = (line: string) =>
  [...HINDI, ...WAYS]
    .reduce(
      (text, [written, plain]) => text.replace(written, plain),
      line.replace(inLetters, (word) => String(NUMBERS.indexOf(word.toLowerCase()) + 1)),
    )
    // "1 - X - 1" leaves one out.
    .replace(/(?<![\w.])[\dx×½](?: ?- ?[\dx×½]){2,3}(?![\w-])/gi, (counts) => counts.replace(/[x×]/gi, "0"));

const WEEKDAY = "\\b(?:mon|tue|wed|thu|fri|sat|sun)(?:s|nes|rs|ur)?(?:days?)?\\b";

/** What is not taken every day has no times, so that nobody is reminded of it every day. */
const NOT_DAILY: readonly (readonly [written: RegExp, frequency: string])[] = [
  [
    /\b(?:twice|thrice|(?:two|three|[2-6]) times) (?:an? |per |in a |every )?week(?:ly)?\b/gi,
    "On some days of the week",
  ],
  [
    new RegExp(
      `${WEEKDAY}(?:\\W+(?:(?:and|to|till) )?${WEEKDAY})+|\\b\\d? ?days? (?:a|per|in a) week\\b`,
      "gi",
    ),
    "On some days of the week",
  ],
  [
    new RegExp(
      `\\b(?:once (?:an? |per |in a |every )?week(?:ly)?|weekly(?: once)?|(?:1|one) time a week|every week)\\b(?:\\W+(?:on |every )?${WEEKDAY})?|(?:\\b(?:every|on) )?${WEEKDAY}`,
      "gi",
    ),
    "Once a week",
  ],
  [/\bd(?:ay)? ?\d+ ?(?:to|-) ?(?:d(?:ay)? ?)?\d+\b/gi, "On some days of the month"],
  [
    /\b(?:(?:on )?alternat(?:e|ing) (?:day|night|morning)s?|every other (?:day|night)|every (?:2nd|second) day|eod)\b/gi,
    "Every other day",
  ],
  [/\b(?:once (?:a |per |in a |every )?month(?:ly)?|monthly|every month)\b/gi, "Once a month"],
];

const WHEN_NEEDED =
  /\b(?:sos|prn|(?:as|if|when|whenever) (?:and when )?(?:needed|required|necessary)|(?:if|for|when|in case of) (?:there is |you have |severe )?(?:fever|pain|vomiting|breathless\w*|wheez\w*|headache|loose motions?|acidity)\b[^.,;()]{0,30})/gi;

const COUNT = "(?:½|[1-9]½|(?:[1-3] )?[1-3]/[24]|0\\.\\d+|0|[1-9]\\d?(?:\\.\\d)?)";

/** What is counted: "2 tabs", "½ tsp", "12 units". */
const UNIT =
  "(?:units?|iu|packets?|tab(?:let)?s?|cap(?:sule)?s?|ml|drops?|puffs?|sachets?|(?:tea ?|table ?)?spoon(?:ful)?s?|tsp|tbsp|scoops?|sprays?|respules?|each)";

/** "1-0-1"; what a camera took for a sign may have been half a tablet. */
export const COUNTS = new RegExp(
  `(?<![\\d.,/%-])${COUNT}(\\s*[-–+]\\s*)${COUNT}(?:\\1${COUNT}){1,2}(?![\\d./-]*\\d)(?:\\s?(?:units?|ml)\\b)?`,
  "g",
);

const PARTS: readonly (readonly [part: RegExp, time: string])[] = [
  [/morning|breakfast|\b[ab]bf\b/i, "09:00"],
  [/noon|lunch/i, "14:00"],
  [/evening/i, "18:00"],
  [/dinner|supper|night|bed ?time|\bhs\b/i, "21:00"],
];

const PART =
  "(?:(?:in the|\\d* ?min(?:ute)?s? before|before|after|at|with|every|and) )*(?:morning|breakfast|[ab]bf|(?:after)?noon|lunch|evening|dinner|supper|(?:mid)?night|bed ?time|hs)\\b";

/** "20 units before breakfast" */
export const AT_TIME = new RegExp(
  // The 10 of "Jardiance 10 night" is no count.
  `(?<![\\d.,/-])(?!(?<=[a-z]\\s+)(?:[5-9]|\\d\\d|\\d\\.\\d+)\\s+(?!${UNIT}))${COUNT}\\s*(?:${UNIT}\\b)?[^\\w…]{0,2}${PART}`,
  "gi",
);

/** "1 tab at 8 AM" */
const CLOCK = new RegExp(
  `(?:(?<![\\d.,/-])${COUNT}\\s*(?:${UNIT}\\b)?\\s*at )?(?:\\bat )?\\b(?:(1[0-2]|0?[1-9])(?:[.:]([0-5]\\d))? ?([ap])\\.?m\\b\\.?|([01]?\\d|2[0-3]):([0-5]\\d)\\b(?: ?h(?:ou)?rs?\\b)?)`,
  "gi",
);

/** On which days something is not taken, or another dose is: "not on Sundays", "all other days". */
const OTHER_DAYS = new RegExp(
  `\\b(?:not?|never|except\\w*|excluding|without|omit\\w*|skip\\w*|but|other than|off|only)\\b[^.,;]{0,20}(?:${WEEKDAY}|\\bdays?\\b)|${WEEKDAY}\\W+(?:off|no|nil|omit|skip|holiday)\\b|\\b(?:other|remaining|rest of the|non\\S*) days?\\b`,
  "i",
);

/** How often in a day, by its words. */
const A_DAY: readonly RegExp[] = [
  /\b(?:od|qd|(?:once|1 time|one time)(?: (?:a|every|per|in a) day| daily)?|every (?:day|24 ?h(?:ou)?rs?)|daily|a day)\b/gi,
  /\b(?:bd|bid|(?:twice|(?:2|two) times)(?: (?:a|every|per|in a) day| daily)?|(?:every )?12 ?h(?:ou)?r(?:s|ly)?|q12h)\b/gi,
  /\b(?:tds|tid|(?:thrice|(?:3|three) times)(?: (?:a|every|per|in a) day| daily)?|(?:every )?8 ?h(?:ou)?r(?:s|ly)?|q8h)\b/gi,
  /\b(?:qid|qds|(?:4|four) times(?: (?:a|every|per|in a) day| daily)?|(?:every )?6 ?h(?:ou)?r(?:s|ly)?|q6h)\b/gi,
];

const TIMES = [
  ["09:00"],
  ["09:00", "21:00"],
  ["08:00", "14:00", "20:00"],
  ["08:00", "12:00", "16:00", "20:00"],
];
const FREQUENCIES = ["once_daily", "twice_daily", "thrice_daily", "four_times"];

/** A text out of which all is taken that is understood: what is left was not. */
export function takenApart(text: string) {
  let left = text;
  return {
    take(written: RegExp) {
      const found: string[] = [];
      left = left.replace(written, (part: string) => {
        found.push(part.trim());
        return " ; ";
      });
      return found;
    },
    left: () => left,
  };
}

type Text = ReturnType<typeof takenApart>;

interface Rhythm {
  frequency?: string;
  /** Where it is taken on some days only, of which no reminder knows. */
  isNotDaily?: boolean;
  time_slots?: string[];
  /** "½ in the morning, 1 at night", where it is not simply one each time: a whole tablet can be twice the dose. */
  amounts?: string;
  /** "8-0-20 units" */
  units?: string;
  /** Where two things are said that cannot both be: "1-0-1 TDS". */
  isDoubtful: boolean;
}

const countsIn = (written: string) => written.replace(/\s?(?:units?|ml)$/i, "").split(/\s*[-+]\s*/);

/** The times of "1-0-1", or of "1-0-0-1" with an evening. */
const timesOf = (counts: readonly string[]) =>
  PARTS.filter(([, time]) => counts.length > 3 || time !== "18:00").flatMap(([, time], at) =>
    counts[at] === "0" ? [] : time,
  );

function inWords(counts: readonly string[]) {
  const times = ["in the morning", "at noon", ...(counts.length > 3 ? ["in the evening"] : []), "at night"];
  return counts
    .flatMap((count, at) => (count === "0" ? [] : `${count.replace("1/2", "½")} ${times[at]}`))
    .join(", ");
}

const isOne = (amount: string) => /^1(?![\d./½]| ?\d\/|\s*(?:u|iu|ml|drop|puff|ts|tb|sp|tea))/i.test(amount);

const clockTime = (written: string) => {
  const [, hour, minutes = "00", half, ofDay, after] = new RegExp(CLOCK.source, "i").exec(written)!;
  if (ofDay) return `${ofDay.padStart(2, "0")}:${after}`;
  return `${String((Number(hour) % 12) + (/p/i.test(half!) ? 12 : 0)).padStart(2, "0")}:${minutes}`;
};

/** How often a medicine is taken, and when: takes out of a text what tells it. */
export function rhythmIn(text: Text): Rhythm {
  const hasOtherDays = OTHER_DAYS.test(text.left());
  const notDaily = NOT_DAILY.flatMap(([written, frequency]) => text.take(written).map(() => frequency));
  const [written, ...others] = text.take(COUNTS);
  const atTimes = text.take(AT_TIME);
  const clock = text.take(CLOCK);
  const needed = text.take(WHEN_NEEDED);
  const often = A_DAY.map((words) => text.take(words));
  const said = [...atTimes, ...text.take(new RegExp(`\\b${PART}`, "gi"))].join(" ");
  const named = PARTS.flatMap(([part, time]) => (part.test(said) ? time : []));

  const given = [...atTimes, ...clock.filter((time) => / at /.test(time))];
  const counts = written ? countsIn(written) : [];
  const isSimple = written ? counts.every((count) => /^[01]$/.test(count)) : given.every(isOne);
  const unit = [written ?? "", ...atTimes].find((amount) => /(?:units?|ml)\b/i.test(amount));
  const amounts = isSimple ? undefined : written ? inWords(counts) : given.join(", ");
  const units = atTimes.length < 2 ? unit?.replace(/(?<=(?:units?|ml)\b).*/i, "") : undefined;
  const rhythm = (frequency?: string, time_slots: string[] = [], isDoubtful = false) => ({
    frequency,
    time_slots: frequency ? time_slots : undefined,
    amounts,
    units,
    isDoubtful: isDoubtful || hasOtherDays || others.length > 0,
  });
  // "OD x 3 days every week"
  const isSeveral = /^Once/.test(notDaily[0] ?? "") && often.flat().length > 0;
  if (notDaily.length) return { ...rhythm(notDaily[0], [], isSeveral), isNotDaily: true };
  if (needed.length) return rhythm("as_needed");

  const slots = written ? timesOf(counts) : clock.length ? clock.map(clockTime) : named;
  // "3 times" and "daily" are one.
  const numbers = often.flatMap((words, at) =>
    words.some((word) => at || !/^(?:daily|a day|every day)$/i.test(word)) ? at + 1 : [],
  );
  const aDay = slots.length || numbers[0] || +!!often[0]!.length;
  const isDoubtful =
    numbers.some((number) => number !== aDay) || named.some((time) => !!written && !slots.includes(time));
  if (!aDay) return rhythm();
  const isUsual = !clock.length && (!slots.length || aDay > 3 || (aDay > 2 && slots[1] === "14:00"));
  return rhythm(FREQUENCIES[aDay - 1], isUsual ? TIMES[aDay - 1] : slots, isDoubtful);
}

/** "8-0-20 units" is one: the last number alone would be a wrong dose in the morning. */
export const STRENGTH =
  "(?:(?<![a-z\\d./])\\d+\\s?[-–]\\s?)*\\d+(?:[./]\\d+)*\\s?(?:mg|mcg|µg|gm?|ml|iu|units?|%|k)(?![a-z]|\\s?/\\s?d?l\\b)(?:\\s?/\\s?\\d*\\s?ml\\b)?";

export const strength = new RegExp(STRENGTH, "i");

/** What is in a packet: "Amoxycillin 500 mg + Clavulanic Acid 125 mg". */
const COMPOSITION = new RegExp(
  `(?:[a-z][a-z ]{3,30} )?${STRENGTH}(?:\\s*[+&/,]\\s*[a-z][a-z ]{3,40} ${STRENGTH})+`,
  "gi",
);

/** "500 mg", however it is written. */
export const strengthIn = (line: string) =>
  strength
    .exec(line)?.[0]
    .replace(/\s?([a-z]+)$/i, (_, unit) => ` ${unit.length > 2 ? unit : unit.toLowerCase()}`);

/** What is taken each time. The "1/2 tab" of "1 1/2 tab" would be a third of the dose. */
export const EACH =
  /(?<![\d./] ?|[a-wyz])(?:(?:half|½|one|two|(?:\d )?\d\/\d|\d ?½|\d\.\d+|\d) ?(?:an? )?(?:tab(?:let)?|cap(?:sule)?|puff|drop|sachet|packet|(?:tea ?|table ?)?spoon(?:ful)?|tsp|tbsp|scoop|spray|respule|each)s?|\d+(?:\.\d+)? ?ml)\b|(?<![\d./])(?:½|1\/2)(?=\s*;)/gi;

export const lasting =
  /(?<!\b(?:every|in|after) )\b(\d+)\s*(?:(?:-|to)\s*\d+\s*)?(?:more )?(day|week|wk|month|mth|year|yr)s?\b/gi;

/** Numbers that are no dose: one tablet, minutes, a dose by weight, a fever. */
const noDose = /\b\d+(?: ?- ?\d+)? ?(?:min\w*|h(?:ou)?rs?)\b|\b\d+ ?mg\/kg\S*|> ?\d+(?: ?°? ?[fc]\b)?/gi;

/** All that a text says of a dose, and what it says besides. */
export function doseIn(text: Text, salts: readonly string[] = []) {
  const [composition] = text.take(COMPOSITION);
  for (const salt of salts) text.take(new RegExp(`${salt.split(" ")[0]}\\W*(?:${STRENGTH})?`, "gi"));
  const rhythm = rhythmIn(text);
  const lasts = text.take(lasting);
  text.take(noDose);
  const doses = text.take(EACH);
  const strengths = text.take(new RegExp(STRENGTH, "gi"));
  // "1 OD" is one each time.
  const left = text.left().replace(/(?<![\d.,/] ?|\d ?- ?)\b1(?=\s*(?:;|with\b))/, "");
  return { rhythm, composition, lasts, doses, strengths, left };
}

/** The form that a line names, as the app's form values. */
export const formIn = (line: string) => WRITTEN_FORMS.find(([written]) => written.test(line))?.[1];
