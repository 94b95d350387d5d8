import { createCache } from "@/domain/cache";
import { months } from "../papers/dates";
import { COURSE, SOON, START } from "./course";
import { findMedicines, foodsIn, plain } from "./find";
import { isOne } from "./groups";
import {
  COUNTS,
  doseIn,
  doseOf,
  formIn,
  inPlainWords,
  isTicked,
  ownTime,
  startsWithDose,
  startsWithTime,
  strength,
  takenApart,
  WEEKDAY,
} from "./howOften";
import { inEnglish } from "./languages";
import { tellsHours, tellsToEat } from "./ofNone";
import { isOrdinary, UNSURE } from "./words";

/** Begins what was put together of a table's row: all of it is about one medicine. */
export const ROW = "• ";

/** Stands between what was put together and the row as it was written. */
export const AS_WRITTEN = "\v";

/** Stands before what a row says besides how its medicine is taken. */
export const NOTE = " ‖ ";

/** What is written of one medicine: as it is understood, and in the doctor's own words. */
export interface Entry {
  text: string;
  written: string;
  /** Whether it is only taken for a part of the treatment: "Weeks 1 to 2". */
  isForLater?: boolean;
  /** Whether it stands below a time of day, where nothing else does. */
  isListed?: boolean;
  /** Whether a camera misread its name, which may mean one that is known here, or several. */
  misread?: "one" | "several";
  /** What other lines say of it, without a dose. */
  notes?: string[];
}

export function entryOf(line: string): Entry {
  const [text = "", written = text] = line.split(AS_WRITTEN);
  return { text, written };
}

/** A line as it was written, also where it was a row of a table */
export const inOneLine = (line: string) => entryOf(line).written.replace(/\s+/g, " ").trim();

export const FORMS =
  "tab(?:let)?s?|cap(?:sule)?s?|inj(?:ection)?|sy[pr](?:up)?|susp(?:ension)?|oint(?:ment)?|cream|gel|lotion|drops?|inh(?:aler)?(?! ?[1-3]00\\b)|rotacaps?|respules?|sachets?|liq(?:uid)?(?! paraffin)|gtts?|sus(?=\\.)|[tc](?=\\.)";

/** How the words begin that tell how often, and when. */
export const TIMES =
  "od|bd|bid|tds|tid|qid|qds|hs|sos|prn|stat|once|twice|thrice|daily|every|after|before|with";

/** The number of the line and the form, before the name, and "Nil", where nothing was taken before. */
export const lead = new RegExp(
  `^(?:(?![½¼¾\u0900-\u0963]|\\d-?(?:FDC|HP|ASA)\\b)[\\W\\d]){0,6}(?:nil +(?=[a-z]{5,} \\d))?(?:(?:(?:eye|ear|nasal) )?(${FORMS}|[tc](?= [a-z]{3}))\\b[.:\\s]*)?`,
  "i",
);

/** "1 tablet mixed in milk at night", "1 SACHET IN 1 LITRE WATER" */
const isWholeForm = (line: string) =>
  /^\W*(?:\d+|½|[Oo]ne|[Hh]alf an?) ?(?:tablet|capsule|sachet|drop) (?!of)[a-z]/.test(line) ||
  /^\W*(?:\d+|½|one|half an?) ?(?:tab(?:let)?|cap(?:sule)?|sachet|packet) (?:crushed|dissolved|chewed|mixed|powdered|swallowed|by|in|with|under|at|on|after|before|every|alternate|only|to|once|twice|thrice|two|three|four|daily|morning|night)\b/i.test(
    line,
  );

/** "1 tab, don't crush" */
const bareCount = /^\W*(?:\d|½|[Oo]ne|[Hh]alf) ?(?:tab|cap)(?:let|sule)?s?\s*[,;]/;

/** Whether a line begins as one on a prescription does: "2. Tab.", and not "4 tabs today". */
export const isMedicineLine = (line: string) =>
  !bareCount.test(line) &&
  !(isWholeForm(line) && !findMedicines(line).length) &&
  // "Inj ke 1 hafte baad"
  !/^\W*(?:tab|cap|inj|syp)\w*\.? (?:k[aei]|se|ko|lene|dene)\b/i.test(line) &&
  // "Tablets she buys herself"
  !/^\W*(?:tablets|capsules|injections|drops) (?:(?:s?he|you|they|i|we|that|which|from|to|are|were)\b)/i.test(
    line,
  ) &&
  !!lead.exec(line)?.[1] &&
  !/^\W*\d+ ?(?:tab(?:let)?s|cap(?:sule)?s|drops|sachets) (?!of)[a-z]/.test(line);

/** Words that tell how to take something, and name nothing. */
const howTo =
  /\b(?:sig|to|be|again|also|together|take[ns]?|apply|gargle|inhale|inhalation|instil|use|put|chew|give|for|then|and|stop|in|on|each|both|left|right|[lr]t|eyes?|ears?|nostrils?|side|face|scalp|hair|body|neck|hands?|feet|affected|areas?|parts?|wound|thin(?:ly)?|gently|slowly|lightly|sparingly|generously|swish|sniff|suck|smear|dab|paint|layer|over|the|an?|of|with|after|before|food|meals?|feeds?|milk|water|(?:luke)?warm|glass|empty|stomach|(?:or|nas|rect|vagin|topic)al(?:ly)?|sublingual(?:ly)?|route|p\.?[co]|[as]\.?c|[abr]\/[fe]|[rlb]e|by|mouth|local(?:ly)?|skin|only|times?|stat|x|continue|cont(?=\W+(?:x|for|\d))|month|dos(?:e|age)|when|frequency|duration|timings?|wash|sitz|bath|strength|half|whole|full|days?|weeks?|months?|(?<=\band )sleep)\b/gi;

/** The name of "Cap. A to Z" or "Tab. O2", which is as short as what tells how to take something. */
const shortName =
  /^\W*(?:\d+\W+)?(?:tab|cap|sy[pr]|inj)\w*\.?\s+(?!(?:od|bd|hs|ac|pc|at|to|in|x)\b)([a-z]\d?)\b(?![./])/i;

/** "1 tab thrice a day", and not "Tab. Telma" */
const ofForm = new RegExp(`(?<=[\\d½¼¾…] ?)(?:${FORMS})\\b|\\b(?:${FORMS})\\b(?! [a-z]{3})`, "gi");

/** "23/12/2026 08:00" */
const isDate = /^\W*\d{1,2}([-/.])\d{1,2}\1\d{2,4}[\s\d:/.-]*$/;

/** "1 महीने बाद आएं", "15 दिवसांनी दाखवा": when to come again, and not how long a medicine is taken. */
export const isNextVisit =
  /^[^\p{L}]*\p{N}+\s?[^a-z\p{N}]{2,40}\s(?:आएं|आएँ|आये|आयें|आना|आइए|दिखाएं|दिखाएँ|दिखायें|दिखाना|मिलें|(?<=(?:ने|नी|नंतर) )या|यावे|दाखवा|दाखवावे|भेटा|આવવું|આવો|આવજો|બતાવવું|બતાવો|બતાવજો|আসবেন|আসুন|দেখাবেন|ਆਉਣਾ|ਆਓ|ਦਿਖਾਓ|வரவும்|வாருங்கள்|రండి|రావాలి|ಬನ್ನಿ|ಬರಬೇಕು|വരണം|വരുക|വരിക)[^\p{L}\p{M}]*$/iu;

/** "R/v after 5 d" is no more about a medicine. */
export const isReview = new RegExp(
  `^\\W*(?:r/?v|review|repeat(?!.*\\d ?h(?:ou)?rs?\\b)|recheck|f/u|follow[- ]?up|next visit)\\b|${isNextVisit.source}`,
  "iu",
);

/** "1 tab at night", and not "1 Tab. Telma" */
const tabletsFirst = new RegExp(
  `^\\W*[\\d½]+ ?(?:tab|cap)\\w*\\.?[\\s·•,–-]+(?:${TIMES}|as needed|if|when|\\d|½|at|in the|by mouth|orally)\\b`,
  "i",
);

/** "Take one at night for sleep", and not "Take Telma at night" */
const takeIt =
  /^\W*(?:to be )?(?:take[ns]?|appl(?:y|ied)|use|give|inhale|instil|put|chew|dissolve|suck|swallow|insert|spray|rub|massage)\s+(?:\d|½|it|this|at|in|on|once|twice|thrice|before|after|with|every|daily|half)\b|^\W*nebuli[sz]e\s+(?:\d|once|twice|thrice|every)\b/i;

/** "A thin film on the rash", "Few dabs on the cut", "Neck to toe" */
const putOn =
  /^\W*(?:an? )?(?:very )?(?:(?:thin|thick|light|small|few|little|generous|liberal|gentle|pea|rice|coin|finger ?tips?|sparing)(?:ly)?[ -]?(?:sized?|grain)?\s+(?:film|layer|coat|amount|quantity|dabs?|drops?|smear|strip|massage|dot|bit)|(?:spread|lather|rub|massage|dab|smear|leave|cover)\b|(?:neck|chin|head|shoulders?|scalp) (?:to|down)\b)/i;

/** Begins with a name in Hindi: all words that tell how to take something are in English by then. */
const inHindi = new RegExp(
  `^[^\\p{L}]*(?:(?:${FORMS})\\b[.\\s]*|(?=(?:\\p{Script=Devanagari}\\p{M}*){3}))\\p{Script=Devanagari}`,
  "iu",
);

/** "Take one tablet of Velcoz 75 mcg" */
export const tabletOf = /\b(?:tab\w*|cap\w*|ml|spoon\w*|puffs?|drops?) of [A-Z][a-z]{3,}/;

/** "FML eye drops", and not "RE drops" */
const shortWithForm =
  /^\W*(?:\d{1,2}[.)]\s+)?(?!RE|LE|BE|OD|OS|OU|BD|HS|SOS|PRN|[TQB]I?DS?\b)[A-Z]{2,4} (?:(?:eye|ear|nasal) )?(?:drops|oint|gel|cream|spray)/;

/** "रोज सकाळी ३० मिनिटे चालणे": no medicine takes so long, and what is taken before food is in English by then. */
const minutes = /^[^a-z]*\p{Nd} ?(?:मिनिट|मिनट|મિનિટ|মিনিট|ਮਿੰਟ|நிமிட|నిమిష|ನಿಮಿಷ|മിനി)[^a-z]*$/iu;

/** "रोज सुबह टहलें", "दिन में 3 बार गरारे करें": to walk, rinse, exercise, brush or drink, and to take nothing */
const isDone =
  /टहल|पैदल|चालण|चालाय|गरार|कुल्ल|गुळण|सिकाई|सेंक|व्यायाम|कसरत|योग|ब्रश|(?:पानी|पाणी) (?:पि|पी|प्या)|কসরত|ব্যায়াম|হাঁট|ચાલવ|કસરત|ਸੈਰ|ਕਸਰਤ|நடக்க|நடை|உடற்பயிற்சி|నడవ|నడక|వ్యాయామ|ನಡೆಯ|ನಡಿಗೆ|ವ್ಯಾಯಾಮ|നടക്ക|നടത്ത|വ്യായാമ/u;

/** Churna, vati, guggul, kwath, arishta, asava, bhasma, ghrita, leha and taila name a medicine in any script. */
export const foreignRemedy =
  /[चछ][ूु]र्ण|वटी|गुग्गु[लळ]|काढ़?ा|क्वाथ|ारिष्ट|ासव|भस्म|घृत|अवलेह|च्यवनप्राश|ચૂર્ણ|વટી|ગુગ્ગુલ|ગુગળ|ઉકાળો|કાઢો|ારિષ્ટ|ાસવ|ભસ્મ|চূর্ণ|বটী|ক্বাথ|ারিষ্ট|াসব|சூரணம்|கஷாயம்|குடிநீர்|லேகியம்|தைலம்|செந்தூரம்|చూర్ణ|కషాయ|తైల|లేహ్య|ಚೂರ್ಣ|ಕಷಾಯ|ತೈಲ|ಲೇಹ್ಯ|ചൂർണ|കഷായ|തൈല|ലേഹ്യ|ാരിഷ്ട|ാസവ/u;

const poured = /^\W*[\d½]+ ?(?:(?:tea ?|table ?)?spoon(?:ful)?s?|tsp|tbsp|scoops?)\b/i;

/** "Never skip.", "No meal, no injection." behind a dose: said of it, and no line of its own */
export const isRule = (sentence: string) =>
  sentence.length < 70 &&
  /^\W*(?:please |but )?(?:no|not|never|do not|don['’]t|skip|omit|miss|leave)\b[^:]*$/i.test(sentence) &&
  !namesMedicine(sentence) &&
  !hasTimes(sentence);

function isOfAbove(line: string) {
  const plain = inPlainWords(line);
  if (
    // "B12 injection monthly", "V Wash OD"
    /^\W*(?:b ?12|d3|o2|oxygen|v[ -]?wash)\b/i.test(line) ||
    // "For acidity - Pan 40, before breakfast"
    firstIn(/^\W*for [a-z ]{3,30}\s*[-–:]\s+(.+)$/i.exec(line)?.[1] ?? "").length > 0 ||
    shortName.test(line) ||
    // "P 125 5 ml SOS", "T-98"
    /^\W*[PT][ -]\d{2,3}\b/.test(line) ||
    shortWithForm.test(line) ||
    // "Z&D drops 1 ml"
    /^\W*[A-Z] ?& ?[A-Z]\b/.test(line) ||
    /^\W*\d{1,2}[.)]\s+[A-Z][ -]?\d/.test(line) ||
    // "Z&D drops"
    /^\W*(?:\d{1,2}[.)]\s+)?[A-Z]&[A-Z]/.test(line) ||
    // "If breathless Lasix 40 and come", "2. दर्द होने पर Dolo 650"
    (/^\W*(?:\d{1,2}[.)]\s*)?(?:only )?(?:if|when|for|in case of)\b/i.test(plain) &&
      (findMedicines(line).length > 0 || /\d ?m[cg]g?\b(?! ?\/)/i.test(line))) ||
    tabletOf.test(line) ||
    foreignRemedy.test(line) ||
    isDate.test(line) ||
    isReview.test(line) ||
    tellsHours(line) ||
    tellsToEat(line)
  )
    return false;
  if (inHindi.test(plain)) return false;
  const said = plain.replace(ofForm, " ");
  const { rhythm, left, composition } = doseIn(takenApart(said));
  // "2 spoons protein powder" are of something else.
  const [, next = ""] =
    (poured.test(said) && /^\s*;\s*(?!\w+(?:ed|ly)\b|garam|gungun|thand)([a-z]{3,})/i.exec(left)) || [];
  if (next.replace(howTo, "")) return false;
  // Whatever else it advises: "2 puffs twice a day with the spacer, rinse your mouth"
  const isDose =
    (startsWithDose.test(said) ||
      [tabletsFirst, takeIt, putOn].some((words) => words.test(plain)) ||
      isWholeForm(line)) &&
    !!rhythm.frequency &&
    !findMedicines(line).length;
  if (!isDose && (minutes.test(line) || isDone.test(line))) return false;
  return !composition && (isDose || !/[a-z]{2}/i.test(left.replace(howTo, " ")));
}

/** When it begins: "start after Pan 40 is over", "from next week", and neither "after food till it is over" nor "start today" */
const laterStart =
  /[\s,;(–-]+(?:(?:to|and|but|be|only)\s+)*(?:(?:start|begin)(?:s|ed|ing)?|begun|from (?:the )?next|(?:after|once|when)(?= (?!food\b|meals?\b|daily\b|an? )(?:(?!\b(?:till?|until|then)\b)[^,;])*\b(?:over|finish(?:ed|es)?|completed?|done|gone|stop(?:s|ped)|ends?)\b))\b(?! (?:with|today|now)\b).*$/i;

/** "Once daily, start after Pan 40 is over" below a medicine: how it is taken, though not yet. */
function beginsLater(line: string): boolean {
  const dose = line.replace(laterStart, "");
  const { frequency = "as_needed" } = dose === line ? {} : doseOf(dose).rhythm;
  return (
    frequency !== "as_needed" &&
    !namesMedicine(dose) &&
    !namesStart.test(line) &&
    isOfAbove(dose) &&
    !isOfAbove(line)
  );
}

const latest = createCache<boolean>(3000);

/** Whether a line only goes on about the medicine above it: "1-0-1 after food", "16 units". */
export const goesOn = (line: string) => latest(line, () => isOfAbove(line) || beginsLater(line));

const isNamed = (cell: string) =>
  findMedicines(cell).length > 0 || withForm.test(cell) || withStrength.test(cell);

/** What was found, or is known, left of the medicines */
const ofStory = /^\W*(?:(?:k\/?)?[ch]\/o|o\/e|p\/a|bp|pulse|wt|weight|temp|spo2|sugar|[rf]bs)\b/i;

/** Tells in a cell of its own that a medicine is over. */
const isStopped = /^\W*(?:stop(?:ped)?|never|discontinued?|withdrawn|not (?:now|any ?more)|no more)\W*$/i;

/** The row of a table from its medicine on. What stands before that is part of it, or a line of its own. */
function fromMedicine(row: string) {
  const all = row.replace(/^[^\p{L}\d]*\d+\W? {3,}/u, "").split(/ {3,}/);
  // Before "1-0-1" stands how many to buy.
  const cells = all.filter(
    (cell, at) =>
      // "Amlong 2.5   keep   night"
      !(
        at > 0 &&
        at < all.length - 1 &&
        /^(?:keep|same|new|cont(?:inued?)?|unchanged|as before)\W*$/i.test(cell)
      ) &&
      (!/^(?:[4-9]|\d{2,3})$/.test(cell) ||
        (all[at + 1] ?? "").search(COUNTS) < 0 ||
        // Behind a name without its strength, it is that.
        !/\d|(?:tablets?|capsules?)\W*$/i.test(all.slice(0, at).join("").replace(lead, ""))),
  );
  // "Pacitane   STOP   makes confused"
  const stop = cells.findIndex((cell, at) => at > 0 && isStopped.test(cell));
  // "Vigamox   6 times   4 times   stop" is taken in the first two weeks.
  const isLater = cells.slice(1, Math.max(1, stop)).filter(hasTimes).length > 1;
  if (stop > 0 && !isLater && firstIn(cells[0]!).length)
    return [`${cells.toSpliced(stop, 1).join(" ")} - STOP`];
  // "BP 150/90   Glimepiride 1 mg BD", "K/c/o HTN   Amlodipine 5 mg OD"
  if (
    cells.length > 1 &&
    ofStory.test(cells[0]!) &&
    !findMedicines(cells[0]!).length &&
    firstIn(cells[1]!).length
  )
    cells.shift();
  const marked = cells.findIndex((cell) => isMedicineLine(cell) && !goesOn(cell));
  // "2 puffs   Morning, night   Aerocort inhaler"
  const [first = "", ...others] = cells;
  // "8 AM" heads all that is taken then.
  const isClock = /^\W*\d?\d(?:[.:]\d\d)? ?[ap]\.?m\W*$/i.test(first);
  const isLast = marked < 0 && others.length > 0 && !isClock && isDose(first) && goesOn(first);
  const named = cells.findIndex(isNamed);
  const at = isLast ? named : marked;
  const before = cells.splice(0, Math.max(0, at)).join(" ");
  const own = cells.join(" ");
  if (isTicked(before) !== undefined) return [`${before} ${own}`];
  // "Morning:   Telma 40, Amlong 5"
  if (/:\s*$/.test(before) && timeHead.test(inPlainWords(before))) return [before, own];
  // "After the scan   Tab. Duphaston BD"
  if (/[a-z]/i.test(own) && laterHead.test(`${before}:`)) return [`${own}, start ${before.toLowerCase()}`];
  return goesOn(before) ? [`${own}${/\w/.test(before) ? " ;" : ""} ${before}`.trim()] : [before, own];
}

/** "2. Telma 40", "Tab. Telma 40", and not "2. 5 mg" */
export const begins = (line: string) =>
  (isMedicineLine(line) || /^\W*\d{1,2}(?:[.)]|\.\d{1,2})\s/.test(line)) && !goesOn(line);

/** Whether a cell begins a list of medicines of its own, beside what stands left of it. */
export const beginsColumn = (cell: string) =>
  /^\W*(?:rx|℞|medicines?|medications?|prescription)\W*$/i.test(cell) ||
  (begins(cell) && /[a-z]{3}/i.test(cell.replace(lead, "")));

/** What somebody must not take, or took once, stands behind one of these. */
export const denial =
  /allerg|\b(?:hyper-?)?sensitiv(?:e to|ity)\b|\bintoleran(?:t|ce)\b|\bstop(ped)?\b|\bavoid|discontinue|do not (take|use|restart)|\bh\/o\b|history of|previous(ly)?\b/i;

/** "Combiflam 400 - do not take", "Wysolone mat lena", and neither "khali pet na le" nor "zyada na le" */
export const notToTake =
  /\b(?:(?:do not|don['’]t|never) (?:take|use)|(?<!\b(?:pet|saa?th|bina|z[iy]*ada|jy?ada) )(?:na|nahi+n?|mat) (?:le|kha|lagaa?)(?:na|ni|ne|in?|n|o|ye|yen)?(?: hai)?|nalinu|nakhanu|nako|vendam|vaddu|beda)\W*$/i;

/** Neither the end of a course nor food is denied: "10 OD x 5 days then stop", "Pan 40 OD, avoid cold drinks". */
const denies = (text: string) =>
  (notToTake.test(text) && !hasTimes(text)) ||
  denial.test(
    text
      .replace(/[,;.]\s*avoid (?:[a-z]+ ?(?:[/&,]|and)? ?){1,6}\W*$/i, "")
      .replace(/(?<=\d ?(?:d|days?|wks?|weeks?|months?))\W+(?:(?:and|then) )?stop\b/gi, ""),
  );

/** "Tab. Dolo 650 BD, Tab. Pan 40 OD" are two. */
const another = new RegExp(
  `(?:[,;&+]|\\band\\b|(?<!\\d|\\b(?:${FORMS}))\\.)\\s+(?=(?:\\d+[.)]\\s*)?(?:${FORMS}|neb)\\b[.\\s]+(?:[a-z]{3}|[a-z] [a-z]{3}))|(?<=[a-z]{4})(?<!\\b(?:${FORMS}))\\.\\s+(?=[a-z]{3})`,
  "i",
);

/** "Stop Amlong. Take Ascoril twice a day." */
const nextSentence = new RegExp(
  `,\\s+(?=[TC]\\.? [A-Z][a-z]{3})|(?<=[a-z]{4})(?<!\\b(?:${FORMS}))\\.\\s+(?=[A-Z][a-z]+ )|;\\s+(?=[A-Z][a-z]+ [a-z])`,
);

/** "Brand: Augmentin 625" below "Amoxycillin ..." */
export const otherName = /^\W*(?:brand|generic|composition|contains|contents?|salt)\b(?: name)?\s*[:=-]/i;

/** "MORNING (after breakfast)" above what is taken then. */
export const timeHead =
  /^\W*(?:in the |at |early )?(?:(?:before|after|with) (?:breakfast|lunch|dinner)|morning|(?:after)?noon|evening|night|bed ?time|empty stomach|(?:\d?\d(?:[.:]\d\d)? ?)?[ap]m)\b(?:[^\d½]|\d?\d(?:[:.]\d\d)? ?(?:[ap]\.?m\b|-))*$|^\W*(?:breakfast|lunch|dinner)\W*$/i;

/** The medicines with whose name a text begins. */
export function firstIn(text: string) {
  const [first = "", second = ""] = text
    .replace(lead, "")
    .replace(/^human\s+(?=[a-z])/i, "")
    .split(/\s+/);
  const isAlone = !findMedicines(first).length && findMedicines(second).length > 0;
  return isAlone ? [] : findMedicines(`${first} ${second}`);
}

/** "Zyxocef 200" */
export const withStrength =
  /^[^\p{L}\d]*(?:\d+[^\p{L}\d]+)?(?![Tt]ake |[Gg]ive )\p{L}[\p{L}\p{M}-]{3,}(?: \p{Lu}[\p{L}\d-]{0,3})? \d+(?:\.\d+)?(?![\w/]| \p{Script=Devanagari}|\.\d| ?m[cg]g?\b| ?(?:(?:per|an?) day|times?|min\w*|h(?:ou)?rs?|days?|weeks?|months?|years?|yrs?|glass\w*|lit\w*|steps|km|kg|ml|cm|units?|\/? ?[MFmf])\b)/u;

/** "Zyxocef 200 mg" */
export const withUnit = /^\W*[A-Z][\w-]+(?: [A-Z][\w-]*)? \d[\d.]* ?(?:m[cg]g?|g|ml|iu|%)/;

/** No kind of a cream or soap: "Keep this cream", "Ask for the gel" */
const noKind =
  "(?:of|or|and|with|the|this|that|these|your|any|on|to|for|same|other|each|every|one|two|more|after|before|in)\\b";

/** "Clindac A gel", "Cetaphil moisturising cream" */
export const withForm = new RegExp(
  `^\\W*(?:\\d+\\W+)?\\p{L}{4,}(?: \\p{Lu}[\\p{L}\\d]{0,3}| (?!${noKind})\\p{L}{3,}){0,2} (?:${FORMS})\\b`,
  "iu",
);

/** "Neosporin powder", "Cetaphil gentle cleanser": nobody takes them, and they are prescribed all the same. */
export const withProduct =
  /^\W*(?:\d+\W+)?\p{L}{4,}(?: (?!(?:of|or|and|with|the|this|your|any|on|to|for)\b)\p{L}+){0,2} (?:(?:dusting )?powder|oil|soap|shampoo|cleanser|(?:face ?|mouth ?)?wash|sunscreen|moisturi[sz]er|churna|paste|spray|solution|serum|foam|balm|granules|bar|gum|lozenges?|patch|pessar(?:y|ies)|suppositor(?:y|ies)|enema)\b/iu;

/** Whether a text names a medicine, also one that nobody knows here. */
export const namesMedicine = (text: string) =>
  begins(text) ||
  findMedicines(text).length > 0 ||
  [withStrength, withForm, shortWithForm].some((words) => words.test(text));

/** No names, though people hardly write them to each other */
const noUnknown =
  /^(?:needles?|note|roll|thinly|fill|inject|spacer|finish|site|nausea|extra|instil|insert|sprinkle|gargles?|lather|rinse|steam|physio\w*|dressings?|fomentation|exercises?|bandage|nebuli[sz]\w*|foods?|diet|reviews?|monitor\w*|continued?|restart|resume|tapering|intensive|continuation|initial|maintenance|sublingual(?:ly)?|orally|topical(?:ly)?|locally|(?:jan|febr)uary|march|april|june|july|august|(?:sept|nov|dec)ember|october)\b/i;

/** "Velcoz D after lunch": before how it is taken stands a word that is none of every day, a name that nobody knows here. */
export function asksForUnknown(text: string) {
  const [first = "", ...rest] = text
    .replace(ROW, "")
    .replace(lead, "")
    // "Velcoz . . . . . after lunch"
    .replace(/(?:\. ?){3,}/g, " ")
    .split(/\s+/);
  return (
    /^[A-Z][A-Za-z-]{3,}$/.test(first) &&
    !isOrdinary(first) &&
    !noUnknown.test(first) &&
    !findMedicines(text).length &&
    [0, 1, 2].some((at) => {
      const how = rest.slice(at).join(" ");
      return rest.slice(0, at + 1).every((word) => /^\w/.test(word)) && hasTimes(how) && goesOn(how);
    })
  );
}

/** "Amoxycillin" is "Amoxicillin". */
const spelt = (text: string) => plain(text).replace(/y/g, "i").replace(/ph/g, "f");

export const isGeneric = (text: string) =>
  firstIn(text).some(({ name }) => spelt(text.replace(lead, "")).startsWith(spelt(name).split(" ")[0]!));

/** "Diclofenac 50 mg + Paracetamol 325 mg", "Clarithromycin 500 + Amoxicillin 750": what is in a medicine */
const isComposition =
  /^\W*[a-z][a-z -]+\(?\d[\d.]*(?: ?(?:m[cg]g?|g|iu)\b|(?= *\+))\)?(?:\s*[+&,/]\s*[a-z][a-z -]+\(?\d[\d.]*(?: ?(?:m[cg]g?|g|iu)\b|(?= *\+|\W*$))\)?)+\W*$/i;

/** Whether a line only tells what is in the medicine above it: "(Silymarin 140 mg)" below "Livogrit Cap 0-1-0" */
export const isIn = (line: string, above: string) =>
  ((isComposition.test(line) && isGeneric(line)) ||
    /^\s*\([a-z][a-z -]+\d[\d.]* ?(?:m[cg]g?|g|iu)\)\W*$/i.test(line)) &&
  namesMedicine(above) &&
  hasTimes(above) &&
  !isGeneric(above);

/** "Paracetamol 325 mg + Tramadol 37.5 mg   (After Food)" below a brand: the second part is said of it, too. */
const withMeal = /^(.+?)\s+\(?((?:after|before|with) (?:food|meals?))\)?(?:\s+tot\w*\W*\d+(?: ?\w+)?)?\W*$/i;

function mealApart(line: string) {
  const [, contents = "", meal = ""] = withMeal.exec(line) ?? [];
  return isComposition.test(contents) && isGeneric(contents) ? [contents, meal] : line;
}

/** "Pantoprazole before food" below "Clarithromycin 500 + Pantoprazole 40", which are in a kit */
function isOfContents(line: string, contents: string) {
  const held = findMedicines(contents);
  const named = findMedicines(line);
  return (
    named.length > 0 &&
    named.every((medicine) => held.includes(medicine)) &&
    isComposition.test(contents.split("\n")[0]!) &&
    !begins(line) &&
    !hasTimes(line)
  );
}

/** "(Sodium alginate, Sodium bicarbonate)", and not "(not with Iron, Calcium)" */
export const areContents =
  /^(?!.*\b(?:not?|never|avoid|stop\w*|with|from|instead|if|when|or)\b)\W*\([a-z][^():]*[,+&] ?[a-z][^():]*\)\W*$/i;

/** "(Cefixime 200 mg)" */
const oneSalt = /^\W*[a-z][a-z -]+ (\d[\d.]*) ?(?:m[cg]g?|g|iu)\W*$/i;

/** "Morning   Night" stands above columns, and "Morning and night" above a list. */
function headsColumns(line: string) {
  const said = inPlainWords(line);
  const { time_slots = [] } = doseIn(takenApart(said)).rhythm;
  return ownTime.test(said) && time_slots.length > 1 && !/[&,/+-]|\band\b/i.test(said);
}

export const hasTimes = (text: string) => !!doseOf(text).rhythm.frequency;

/** "Pan HS", "Zyx D 1-0-1" */
const nameWithTimes =
  /^(?!(?:OD|BD|BID|TDS|TID|QID|HS|SOS|PRN|AC|PC|BF|AF|PO|MORNING|NIGHT|NOON|EVENING|HALF|ONE|TWO)\b)[A-Z][A-Za-z-]{2,}(?: [A-Z\d]{1,3})? (?:(?:morning|noon|evening|night|daily|od|bd|bid|tds|tid|qid|hs|sos|OD|BD|BID|TDS|TID|QID|HS|SOS|B?BF|A?B?AF)\b|[½\d] ?- ?[½\d] ?- ?[½\d])/;

/**
 * "Olmezest 20, Nebicard 5" and "Telma 40 OD Glycomet 500 BD" are two; "Paracetamol 325 mg + Tramadol 37.5 mg" and
 * "Telma AM (Telmisartan, Amlodipine)" are one.
 */
export function eachKnown(line: string) {
  if (!findMedicines(line).length) return [line];
  const starts = [0];
  for (const { index } of line.matchAll(/(?<=\s)[a-z]/gi)) {
    const before = line.slice(starts.at(-1), index);
    const known = findMedicines(before);
    const isWithin =
      before.lastIndexOf("(") > before.lastIndexOf(")") ||
      /\b(?:(?:not|never) (?:\w+ ){0,3}with|avoid|without|replac(?:es|ing)|jab tak|as long as|if|except(?: (?:on|the))*|(?:instead|in place) of)\s*$/i.test(
        before,
      ) ||
      // "Limcee 500   1 Dexorange के साथ"
      /^[a-z][\w-]*(?: \d+)? (?:के साथ|ke saa?th)/i.test(line.slice(index));
    const rest = line.slice(index);
    const next = firstIn(rest);
    // "Etoshine once a day and Myospaz twice a day", where nobody knows the second, and "Telma OD, Pan HS"
    const isUnknown =
      ((/\band\s*$/i.test(before) && /^[A-Z][a-z]{3}/.test(rest)) ||
        (/[,;+&]\s*$/.test(before) && nameWithTimes.test(rest))) &&
      !goesOn(rest) &&
      hasTimes(before) &&
      hasTimes(rest);
    // "Shelcal 0-1-0 and Vitamin D3 weekly": each is taken in its own way, though the first holds the second too.
    const isApart =
      /(?:[,;+&.]|\band)\s*$/i.test(before) &&
      !before.toLowerCase().includes(/^[a-z]+/i.exec(rest)![0].toLowerCase()) &&
      hasTimes(before) &&
      hasTimes(rest);
    const isOther = next.length
      ? isApart ||
        next.some(
          (medicine) => !known.includes(medicine) || (medicine.class === "insulin" && !isGeneric(rest)),
        )
      : isUnknown || // "Subah 1, raat 1" are two times.
        // "1-0-0, extra 1 tab if swollen" is about one.
        // and so is "sakali 1, xyzvar 1", where nobody knows the second.
        (withStrength.test(rest) &&
          !/^[a-z]+ [1-3](?![\d.])/.test(rest) &&
          !isOrdinary(/^\S+/.exec(inEnglish(rest))![0]) &&
          !noUnknown.test(rest) &&
          !goesOn(rest));
    // "Zyxocept 5 mg at bedtime and Admenta 5 mg in the morning"
    const isDosed = strength.test(before) && hasTimes(before) && hasTimes(rest);
    if (isWithin || !isOther || !(known.length || withStrength.test(before) || isDosed)) continue;
    const isNext =
      /[,;]\s*(?:and )?$/.test(before) ||
      (next.length > 0 &&
        !isGeneric(rest) &&
        ((/(?:[+&]|\band)\s*$/i.test(before) && !isGeneric(before)) || hasTimes(before))) ||
      isUnknown ||
      // "Methotrexate once a week with folic acid once a week"
      (next.length > 0 && hasTimes(before) && hasTimes(rest));
    // "Morning Telma 40, night Atorva 40": the second time is that of the second.
    const [, time = ""] = /[,;]\s*([^,;\d]{3,20})$/.exec(before) ?? [];
    const isOfNext = ownTime.test(inPlainWords(time)) && goesOn(time);
    // "Telma 40 1-0-0, if headache take Dolo 650": so is what it is taken for.
    const [, need = ""] =
      /[,;.]\s*((?:if|when(?:ever)?|in case of)\b[^,;\d]{3,50}\b(?:take|add|use|give)\s+)$/i.exec(before) ??
      [];
    if (isNext) starts.push(index - (need || (isOfNext ? time : "")).length);
  }
  return starts.map((start, at) =>
    line
      .slice(start, starts[at + 1])
      .replace(at + 1 < starts.length ? /(?:[\s,;+&]|\b(?:and|with))+$/i : /\s+$/, ""),
  );
}

/**
 * "When the swelling is gone, start on 20 January:" heads what is not taken yet, as do "2. When the course is finished", "After
 * that: Tab. Pan 40 OD" and "From day 5: Tab. Pan 40 OD".
 */
export const laterHead =
  /^\W*\d{1,2}[.)]\s*(?:after|once|when)\b(?!.*\b(?:food|meals?|breakfast|lunch|dinner|sleep|bath)\b)[^:;,\d]{3,40}\b(?:over|finished|completed?|done|gone|settled|healed)\W*$|^\W*(?:after|once|when) (?!.*\b(?:food|meals?|breakfast|lunch|dinner|sleep|bath)\b)[^:;,\d]{3,40}\b(?:over|finished|completed)\b(?:,? (?:start |begin )?(?:from|on) \d[^:;,]{2,20})?\W*$|^\W*from (?:the )?(?:day (?!1\b)\d{1,2}|(?!1st)\d{1,2}(?:st|nd|rd|th) day)\b[^:]{0,40}:|^\W*(?:after|once) (?:the |your )?(?:scan|tests?|reports?|biopsy|x-?ray|ultrasound|usg|mri|ct)\W*$|^\W*(?:after|once|when)\b(?!.*\b(?:food|meals?|breakfast|lunch|dinner|sleep|bath)\b).{5,80}\b(?:start|begin|add)\W*$|^(?!\W*start(?:ed)?\W*$)(?!.*\b(?:food|meals?|breakfast|lunch|dinner|sleep|bath|now|today|discharged?|(?:reaching|going|at) home|from (?:your|our|any|the))\b).*\b(?:start|begin|from|after|once|when|later)\b.*:\W*$|^\W*(?:in|for) (?:an? )?emergency\W*$|^\W*(?:rescue|emergency|stand-?by) (?:pack|kit|medicines?|antibiotics?|treatment|course)\b|^\W*(?:then|there-?after|after(?:wards| (?:that|this(?: [a-z]+)?|\d+ (?:days?|weeks?|months?)|(?:the )?(?:pain|fever|swelling|attack|bleeding|period|course|injections?|antibiotics?)\b[^:\d]{0,30})))\s*(?:\([^)]*\)\s*)?:(?!\s*(?:review|come|show|report|follow|see|meet|visit|repeat|tests?|check|scan|x-?ray|usg|cbc)\b)/i;

/** "To start after reports", "Hold till BP is checked", "Only if BP above 140" above a whole list */
export const conditionHead =
  /^\W*(?:(?:to be|to|all|these|medicines?|tablets)\s+)*(?:(?:start|begin)(?:ed)?\b(?: (?:it|them|all|these|medicines?|tablets|only))* (?:after|once|when|if|unless)|(?:tak|giv)(?:en|e)\b(?: (?:it|them|all|these|only))* (?:once|if|unless)|hold\b(?: (?:it|them|all|these|medicines?|tablets))* (?:till?|until|if)|only (?:if|when|after))\b(?!.*\b(?:food|meals?|breakfast|lunch|dinner|bath|discharge|home|daily|(?:a|every) day)\b)[^:;]{3,50}\W*$/i;

/** "OTHER MEDICINES - CONTINUE" ends what "After that:" or "For 5 days:" heads. */
export const headsRegular = (line: string) =>
  /^(?!.*(?:\d|\b(?:after|then|with|if|when|stop|not?|do)\b))(?=.*\b(?:medicines?|medications?|tablets|drugs|treatment)\b)(?=.*\b(?:others?|regular|usual|existing|continued?|same|rest)\b)\W*[a-z][^.;]{5,45}$|^\W*(?:to )?continue\W*:\W*$/i.test(
    line,
  ) &&
  !findMedicines(line).length &&
  !/^\W*(?:tab|cap|inj|syp)\b/i.test(line);

/** "Regular medicines", "To continue every day", "Long term" above the first: others below it are for some days, or when needed. */
export const ofEveryDay =
  /^\W*(?:(?:to|be|for|all|these|taken?|continued?|medicines?|medications?|tablets|drugs|on|as|before)\W+)*(?:regular(?:ly)?|daily|every ?day|long[ -]?term|life ?long|permanent|usual)\b(?:\W+(?:medicines?|medications?|tablets|drugs|use|basis|ones|to|continue))*\W*$/i;

/** "C. OTHER", and neither "C. Zyxocef 200" nor "T. ZYXOCEF" */
const isPartHead = (line: string) =>
  /^\W*[A-Z][.)]\s+[A-Z][A-Z ]+\W*$/.test(line) &&
  (!isMedicineLine(line) || isOrdinary(line.replace(lead, "")));

/** "CONTINUATION PHASE (HRE 3-FDC)" below "INTENSIVE PHASE (HRZE 4-FDC)" */
const ofFirstPhase = /\b(?:intensive|initial|loading)\b|\bphase (?:1|i|one)\b/i;
const ofNextPhase = /\b(?:continuation|maintenance)\b|\bphase (?:2|ii|two)\b/i;

/** "Pyridoxine 10 mg daily, for the whole treatment" is for now, also below the second phase. */
const ofWholeCourse = /\b(?:throughout|(?:whole|entire) (?:treatment|course)|both phases)\b/i;

const forEmergency = /\b(?:rescue|emergency|stand-?by)\b/i;

/** What begins the next step of a treatment */
const THEN =
  "(?:then|later(?: on)?|followed by|f/b|there-?after|afterwards|subsequently|after (?:that|this)|us ?ke ba+d)";

/** "Weeks 1 to 2", "Continuation phase", "Then", "Thursday 7" above what is taken then. */
const phaseHead = new RegExp(
  `^\\W*(?:(?:\\d+|[a-z])[.)]\\s*)?(?:[a-z ]*\\bphase\\b|(?:for |from )?(?:the )?(?:first|next|last(?! day\\b)) (?:\\S+ )?(?:days?|weeks?|months?)\\b|${THEN}\\b|(?:for |from )?(?:weeks?|months?|days?|step|cycle|stage) ?\\d|(?:on )?(?:mon|tue|wed|thu|fri|sat|sun)[a-z]*,? \\d{1,2}(?:st|nd|rd|th)?\\W*$)`,
  "i",
);

const date = `(?:\\d{1,2}/(?:0[1-9]|1[0-2])(?:/\\d{2,4})?|\\d{1,2}[.-]\\d{1,2}[.-]\\d{2,4}|\\d{1,2}(?:st|nd|rd|th)?[ -]?(?:${months})[a-z]*(?:[ -]\\d{4})?)`;

/** "10 Jan - 14 Jan   40 mg" below a medicine is a step of its course. */
const datedStep = new RegExp(
  `^\\W*(?:from |till |until |on )?${date}\\W*(?:(?:to|till|until)\\s+)?(?:${date}\\W*)?\\s`,
  "i",
);

/** "30 Dec - 1 Jan   2 Jan - 4 Jan" stands above the steps of the course of the medicine before it. */
const areDates = new RegExp(`^\\W*(?:${date}(?:\\W|to\\b)*){2,}$`, "i");

function isDose(text: string) {
  const { rhythm, doses, strengths } = doseOf(text);
  return !!rhythm.frequency || doses.length + strengths.length > 0;
}

/** "Glimy M1 - 1" */
const isCounted = /[a-z]{3}.*[-–:\s](?:½|[1-4]½?)(?: ?(?:tab|cap)\w*)?\W*$/i;

/** "Last day: 5 Jan" is that of the medicine above it. */
export const lastDay = /\b(?:last|end|final) (?:day|date|tablet|dose)\b[^;]*/gi;

const isLastDay = new RegExp(`^\\W*(?:${lastDay.source}|(?:${COURSE.source})\\W*$)`, "i");

const isDay = new RegExp(`^\\W*(?:[a-z]+day,? )?${date}\\W*$`, "i");

/** "From day 5: Tab. Pan 40 OD", "Day 2 to 10: Progynova 2 mg TDS" */
export const fromDay =
  /^\W*((?:from (?:the )?(?:day (?!1\b)\d{1,2}|(?!1st)\d{1,2}(?:st|nd|rd|th) day)|(?:days?|weeks?|cycle|step) ?\d{1,2})\b[^:]{0,40}):\s+(.+)$/i;

const inEmergency = /^\W*(?:\d+[.)]\s*)?(?:only )?(?:in|for) (?:an? )?emergency\s*(?::|\s[-–]\s)\s*(.+)$/i;

/**
 * "With breakfast: Telma 40, Pan 40" is a time, and what is taken then; "Diabetes: Tab. Istamet" tells what for. Where no
 * times head the medicines, "8 am Pan 40" is one.
 */
function labelFirst(line: string, isByTime: boolean) {
  const [, day = "", own = ""] = fromDay.exec(line) ?? [];
  const isNamed = namesMedicine(own) || withUnit.test(own);
  if (own && isNamed && !goesOn(own))
    return eachKnown(own).map((one) => `${one}, start from ${day.toLowerCase().replace(/^from /, "")}`);
  // "In emergency: Tab. Sorbitrate 5" tells it of this one alone.
  const [, needed = ""] = inEmergency.exec(line) ?? [];
  if (needed && !goesOn(needed)) return [`${needed} ; in case of emergency`];
  const [, label = "", rest = ""] =
    /^((?:[^\d:]|(?<!\d)\d?\d(?:[.:]\d\d)? ?[ap]\.?m\b){3,40}:|\W*(?:\d?\d(?:[.:]\d\d)? ?[ap]\.?m\b\.?:?(?:\s*(?:[,&+/]|and)\s*(?=\d)|\s+(?=\d\S* ?[ap]\.?m\b))?)+)\s+(.+)$/i.exec(
      line,
    ) ?? [];
  const isTime =
    timeHead.test(inPlainWords(label)) &&
    (findMedicines(rest).length > 0 || beginsColumn(rest) || withStrength.test(rest));
  // "Antibiotic: Tab. Augmentin", and neither "For fever: Tab. Dolo" nor "Stop: Tab. Warf"
  const isKind =
    /^\D*:$/.test(label) &&
    isMedicineLine(rest) &&
    !startsWithDose.test(rest) &&
    !/^\W*(?:only|if|when(?:ever)?|in case|unless|during|before|after|on)\b/i.test(label) &&
    !goesOn(label) &&
    !denial.test(label) &&
    !denial.test(rest);
  if (isTime && !isByTime && eachKnown(rest).length < 2) return [`${rest} ; ${label.replace(/:$/, "")}`];
  return isTime || isKind ? [label, rest] : [line];
}

/** "Mon 3 mg, Tue 2 mg, Wed 3 mg": another dose on each day */
export const byWeekday = new RegExp(`(?:${WEEKDAY}[\\s:=-]*\\d[^;,]*?[;,\\s]+){2}${WEEKDAY}`, "i");

const besideSide =
  "(?:(?:(?:use|used|put|instil(?:led)?|apply|applied|given?|start|continue|drops?|ointments?|medicines?|medications?|treatment|eye|ear|nasal|to|be|is|are|for|in|into|the|these|following|all|only|operated|affected|side)\\b|[rlb]\\/e\\b)\\W*)*";
const sideIn = /\b(?:(?:left|right|both) (?:eye|ear|nostril|side)s?|[rlb]\/e)\b/i;
const ofSide = new RegExp(`^\\W*${besideSide}${sideIn.source}\\W*${besideSide}$`, "i");

/** "Drops for the left eye only": no medicine above it is meant. */
const headsSide = (line = "") =>
  /\b(?:drops|medicines?|medications?|treatment)\b.*\b(?:eye|ear|nostril)s?\b/i.test(line);

/** "LEFT EYE", "Drops for both eyes", "ડાબી આંખ (LEFT EYE)" above the drops for it */
export const isSide = (line: string) =>
  ofSide.test(line.replace(/^(?:(?!\p{Script=Latin})[\p{L}\p{M}\s])+[(/|-]/u, ""));

/** "ગોળી" (tablets) */
export const isForeignForm = (line: string) =>
  !/[a-z]/i.test(line) && /^\P{L}*(?:tab|cap|injection|syrup|cream|drops)\P{L}*$/iu.test(inEnglish(line));

/** "ORAL", "Tablets" */
const ofWay = /^\W*(?:oral|by mouth|tablets?|capsules?|syrups?|injections?)(?: medicines?)?\W*$/i;

/** "Skip if BP is low", "If above 160/100 take two": when the medicine above is left away, or another dose is taken. */
const leftAway =
  /^\W*(?:(?:skip|omit|hold|withhold|leave it|avoid|stop|(?:do not|don['’]t|never|not to be) (?:take|give|use|taken|given))\b[^.]{0,25} (?:if|when)\b|(?:if|when)\b.*\b(?:skip|omit|hold|withhold|stop|leave(?= (?:it|for|off|out|that)\b)|(?:do not|don['’]t) (?:take|give|use)|(?:take|give) (?:\d|one|two|half|only|another|extra))\b)/i;

/** "After 1 month increase to 10 mg", "After 2 weeks: 20 mg" below a medicine */
const laterDose =
  /^\W*(?:after|from) (\d+ (?:days?|weeks?|months?))[,:]? (?:(?:increase|reduce|decrease|change|raise|go up)\b(?: (?:it|the dose|dose))? to (?=\d)|(?=\d[\d.]* ?(?:m[cg]g?|units?|tab)))(.+)$/i;

/** "Reduce by 10 mg every week" below a medicine */
const otherDose =
  /^\W*(?:(?:gradually|slowly) )?(?:taper|(?:reduce|increase|decrease|halve|double)\b.*\b(?:dose|tab(?:let)?s?|m[cg]g?|units?))\b/i;

/** "Daily except Wednesday" below a medicine */
const exceptOn = new RegExp(`\\b(?:except|but not|other than|not) (?:on )?(?:the )?${WEEKDAY}`, "i");

/** "Hold today and tomorrow", "Start only if fever persists", "Not on dialysis days": when the medicine above is not taken */
const notAlways = new RegExp(
  `^\\W*(?:(?:please|but|then|and|to be|to|must be)\\s+)*(?:(?:(?:re-?)?start(?:ing)?|begin|resume|(?:hold|withh[eo]ld|skip|omit|stop(?:ped)?)(?: (?:today|tomorrow|tonight))?)\\b(?: it| this)?(?:\\W+(?:only|again))?(?:(?<=to(?:day|morrow|night))|\\W+(?:if|when|once|after|before|on|for|from|till?|until|(?:one|two|\\d+) (?:doses?|days?|weeks?))\\b|\\W+${WEEKDAY})|leave (?:it )?for (?:one|two|\\d+) (?:days?|weeks?)\\b.*\\b(?:re-?start|resume|again)\\b|(?:(?:take|give|use) )?only (?:if|when|on|in case)\\b|(?:not|never|avoid) on (?:(?:[a-z]+ ){0,2}(?:days?|mornings?|nights?)\\b|${WEEKDAY})|except\\b)`,
  "i",
);

/** Whether a line only tells that of the medicine above it. */
export const restricts = (line: string) =>
  [notAlways, laterDose, otherDose, exceptOn].some((words) => words.test(line)) &&
  !/:\s*$/.test(line) &&
  // "Except on MTX day"
  (!namesMedicine(line) || /^\W*(?:except|not on)\b/i.test(line)) &&
  !goesOn(line);

/** A day on which it begins is read, and needs no question. */
const namesStart = new RegExp(`${START.source}|${SOON.source}`, "i");

const isStart = new RegExp(`^\\W*(?:${START.source}|${SOON.source})[^\\w:]*$`, "i");

/** "Take Pantoprazole before breakfast", beside the line that asks for it */
export const advice =
  /^\W*(?:always |please )?(?:take )?(?!.*(?:\b(?:one|two|half|a|daily|once|twice|only|each|every|tabs?|tablets?|morning|(?:after)?noon|evening|night|[obt]ds?|[btq]id|hs|sos)\b|[\d½] *-+ *[\d½]))[a-z][\w .-]+? ((?:after|before|with) (?:food|meals?|breakfast|lunch|dinner|milk|water)|on an empty stomach)\W*$/i;

/** "1) Tab. A 1-0-1 2) Tab. B 1-0-0" in one line, as each of them. */
function numberedIn(line: string) {
  const starts: number[] = [];
  let next = 1;
  for (const { 0: number, index } of line.matchAll(/(?<!\S)(?<!\([^)]*)\d{1,2}(?=[.)] ?[a-z])/gi))
    if (!starts.length || Number(number) === next) {
      starts.push(index);
      next = Number(number) + 1;
    }
  if (starts.length < 2) return [line];
  return [0, ...starts.filter(Boolean)].map((start, at, all) => line.slice(start, all[at + 1]).trim());
}

/** "Stop Nicardia and start", "Replace Nicardia with", "Instead of Nicardia take" */
const inPlaceOf =
  /^\W*(?:\d{1,2}[.)]\s*)?(?:(?:stop|avoid|discontinue|do not take|instead of|in place of)\s+(?:(?! (?:after|in|on|for|from|when|if|once|till?|until|before)\b)[^,;]){3,40}?[,;]?\s+(?:and )?(?:start|begin|take|add|continue|give|use)|(?:(?:i|we) have )?(?:replaced?|changed?|(?:switch|shift)(?:ed)?(?: from)?)\s+[^,;]{3,40}?\s+(?:with|to|by))\s+/i;

/** "Increase Telma from 40 to 80 mg" */
const toNewDose =
  /^\W*(?:(?:i|we) have )?(?:increased?|reduced?|decreased?|changed?|raised?|lower(?:ed)?)\s+((?:(?:tab|cap|inj|syp)\b\.?\s*)?[A-Z][\w-]+)(?:\s+(?:from\s+)?\d[\d.]* ?(?:m[cg]g?|g|units?)?)?\s+to\s+(?=\d)/i;

/** "Reduce Amlong 10 to half a tablet": the tablet stays as strong. */
const toNewCount =
  /^\W*(?:increase|reduce|decrease|change|raise|lower|cut)\s+((?:(?:tab|cap)\b\.?\s*)?[A-Z][\w-]+(?: [\d.]+(?: ?m[cg]g?)?)?)\s+(?:down )?to\s+(?=(?:half|one|two|½|1\/2|\d ?(?:tab|cap))\b|½)/i;

/** "Telma 40 to Telma 80 OD" */
const toNewStrength = /\b([a-z][\w-]+) \d[\d.]*(?: ?m[cg]g?)?\s*(?:\bto\b|→|[-=–—]+>)\s*(?=\1 \d)/i;

/** What is to be taken now, where a line first names what it replaces. */
function withoutReplaced(whole: string) {
  const line = whole
    .replace(toNewCount, "$1 ")
    .replace(toNewDose, "$1 ")
    .replace(toNewStrength, (former) => (findMedicines(former).length ? "" : former));
  // "Telma 40 → Olmezest 20 OD"
  const [, former = "", next = ""] = /^(.*?)\s*(?:→|[-=–—]+>)\s*(?=[A-Z])(.+)$/.exec(line) ?? [];
  if (firstIn(next).length && firstIn(former).length && hasTimes(next) && !hasTimes(former)) return next;
  // "Telma stop, Olmezest 20 OD start", "Glycomet stop, start Actrapid 6-6-4"
  const [, ended = "", begun = ""] =
    /^(.*?)\s(?:stop(?:ped)?|off|band)\s*[,;&]\s*(?:(?:and|now|start|begin|take|add|give)\s+)*(?=[A-Z])(.+)$/i.exec(
      line,
    ) ?? [];
  const [, kept = "", over = ""] = /^(.*,)?(.*)$/.exec(ended)!;
  // In "Wysolone 10 OD x 5 days stop, Pan 40 OD" both are taken.
  if (firstIn(begun).length && firstIn(over).length && !hasLength(over) && hasTimes(begun))
    return `${kept} ${begun}`.trim();
  // "Telma 20 changed to Telma 40 OD"
  const [, changed = ""] =
    /\b(?:changed|increased|reduced|switched|replaced) (?:to|by)\s+(.*)$/i.exec(line) ?? [];
  if (firstIn(changed).length && firstIn(line).length && !/\b(?:if|when|be)\b/i.test(line)) return changed;
  const rest = line.replace(inPlaceOf, "");
  return begins(rest) || withStrength.test(rest) || firstIn(rest).length ? rest : line;
}

/** "Wash with Ahaglow", and not "Wash with Warm water" */
function washedWith(line: string) {
  const name = line.replace(
    /^(\W*(?:\d+[.)]\s*)?)(?:wash|clean|rinse|gargle|shampoo)\b(?: [a-z]+){0,3} with (?=[A-Z][a-z]{3})/i,
    "$1",
  );
  return isOrdinary(/[a-z]+/i.exec(name)?.[0] ?? "") ? line : name;
}

/** "If no relief, Tab. Augmentin BD" */
const isOnlyIf = /^\W*(?:only )?(?:if|unless|in case)\b[^.;\d]{3,40}, ?\S+ [^,]*$/i;

export const holdsInsulin = (line: string) =>
  findMedicines(line).some((medicine) => medicine.class === "insulin");

/** "Telma 40", "Ecosprin AV 75", "Cetzine 2.5 ml": a name with its strength */
const wholeName =
  /^[A-Z][\w-]+(?: [A-Z][\w-]*)*(?: \d[\d./]*(?! ?- ?[\d½])(?: ?(?:m[cg]g?|g|ml|%))?)?(?![\w./])/;

/** The name in "Please take Tab. Telma 40 once daily", with all before it, and what stands behind. */
function nameAndRest(part: string) {
  const [asked] = /^\W*(?:(?:please|take|continue|give|start|begin|add)\s+)*/i.exec(part)!;
  const start = asked + lead.exec(part.slice(asked.length))![0];
  const [name] = wholeName.exec(part.slice(start.length)) ?? [];
  return name && ([start + name, part.slice((start + name).length)] as const);
}

/** "Telma 40 and Amlong 5 once daily": what stands behind the last is said of each. */
function eachWithDose(parts: readonly string[]) {
  const all = parts.flatMap((part) => (denial.test(part) ? [part] : eachKnown(part)));
  const read = all.flatMap((part) => [nameAndRest(part) || []]);
  const said = (read.at(-1)?.[1] ?? "").replace(/^\W*(?:one|1) (?:of )?each\b/i, " ");
  const { rhythm, doses } = doseOf(said);
  const isOfEach =
    all.length > 1 &&
    !!rhythm.time_slots?.length &&
    // In "Ecosprin 75, Atorva 40, Glycomet 500 BD" it may be that of the last alone.
    (rhythm.time_slots.length < 2 ||
      /^\s*[-–:]/.test(read.at(-1)![1]) ||
      /&|\b(?:and|each|all|both)\b/i.test(parts.join(" ; "))) &&
    !rhythm.amounts &&
    !doses.length &&
    // "Tab. Livogen OD, Calcium 500 BD"
    read.every(
      ([name, rest = ""], at) => name && !hasTimes(name) && (at + 1 === read.length || !/\w/.test(rest)),
    ) &&
    all.every((part) => (findMedicines(part).length || isMedicineLine(part)) && !holdsInsulin(part));
  return isOfEach ? read.map(([name]) => name + said) : parts;
}

/** "Pan 40 OD, SOS Dolo 650" */
const neededFirst =
  /(?<=[,;+&] ?|\band )(SOS|sos|Sos) ((?:(?:[Tt]ab|[Cc]ap|[Ss]yp)\b\.? ?)?[A-Z][\w-]+(?: \d+)?)(?=\W*$)/;

/** "1 hour after Metformin Pan 40" asks for the second. */
function afterOther(line: string) {
  const [, after = "", name = "", rest = ""] =
    /^\W*((?:\d+|half an|an?|one|two) ?(?:min(?:ute)?|h(?:ou)?r?)s? (?:after|before) ([A-Z][a-z]+)),? ([A-Z].+)$/.exec(
      line,
    ) ?? [];
  return findMedicines(name).length && firstIn(rest).length ? `${rest}, ${after}` : line;
}

/**
 * "8.00 am   Pramipexole 0.25 mg, one tablet. Midodrine 2.5 mg, one tablet" and "PM: Cetaphil cleanser - Adapalene gel":
 * each is taken then.
 */
function eachAtHour(line: string) {
  const [, hour, part = "", rest = ""] =
    /^\W*(?:(\d?\d(?:[.:]\d\d)? ?[ap]\.?m)\b[\s.:–-]+|(am|pm|morning|night)\s*:\s*)(.+)$/i.exec(line) ?? [];
  const isOf = (one: string) =>
    withUnit.test(one) ||
    firstIn(one).length > 0 ||
    (!!part && (withForm.test(one) || withProduct.test(one)));
  const parts = rest.split(part ? /\s+[-–—>→]+\s+/ : /(?<=[a-z]{4}|\d ?m[lg])\.\s+(?=[A-Z][a-z]{2})/);
  const when = hour ?? (/^[am]/i.test(part) ? "in the morning" : "at night");
  const isOne = !!part && parts.length === 1 && !firstIn(rest).length;
  return isOf(parts[0]!) && (isOne || parts.filter(isOf).length > 1)
    ? parts.map((one) => (isOf(one) ? `${one} ; ${when}` : one))
    : [line];
}

export const SIDES = {
  r: "right eye",
  l: "left eye",
  b: "both eyes",
  os: "left eye",
  ou: "both eyes",
} as const;

/** "RE: Moxiflox 1 drop", "OU: Olopat": for which eye stands before the name. */
export const sideFirst = (line: string) =>
  line.replace(
    /^\W*(?:([RLB](?=\/?E)|O[SU])(?:\/?E)?|((?:right|left|both) (?:eye|ear)s?))\s*[:–-]+\s*(?=[A-Z][a-z]{2})(.+)$/i,
    (_, letter: string | undefined, side: string, rest: string) =>
      `${rest}, ${side || SIDES[letter!.toLowerCase() as keyof typeof SIDES]}`,
  );

/** "Pan 40 OD (if not available Omez 20)", "Telma 40 or equivalent" */
export const ifNotSold =
  /\s*(?:\(if not available\b[^)]*\)|\bif not available\b[^\d;,.]*(?:\d[\d.]*(?! ?-)(?: ?mg)?)?|\(?\bor (?:equivalent|similar|any other brand)\b\)?)/gi;

/** The lines that a line holds: one for each medicine, and for each sentence of its own. */
function linesIn(line: string, isByTime: boolean) {
  const spaced = afterOther(line)
    .replace(/\bw\.? ?e\.? ?f\b\.?(?= ?\d)/gi, "from")
    // "4 - FDC"
    .replace(/(?<=\b\d) - (?=FDC\b)/gi, "-")
    // "Pan - D", which holds more than Pan
    .replace(/\b([A-Z][a-z]{2,}) - ([A-Z]{1,3})(?=\s|$)/g, (all, name: string, kind: string) =>
      findMedicines(`${name} ${kind}`).length > findMedicines(name).length ? `${name}-${kind}` : all,
    )
    // "T - Bact", and not "T - Dolo 650"
    .replace(
      /(?<=^\W*(?:\d+[.)]\s*)?(?:[a-z]{2,5}\.?\s+)?[A-Z]) ?- ?(?=([A-Z][a-z]{2,}))/i,
      (dash, next: string) => (findMedicines(next).length ? dash : "-"),
    )
    .replace(neededFirst, "$2 $1")
    .replace(ifNotSold, "")
    // "T.Pan 40 OD,T.Dolo 650 SOS"
    .replace(/,(?=[a-z]{3}|[tc]\.)/gi, ", ")
    .replace(/(?<![\w.])([TC]\.)(?=[A-Z][a-z]{2})/g, "$1 ")
    // "H. pylori kit", "VSL#3"
    .replace(/\bH\. ?(?=pylori\b)/gi, "H ")
    .replace(/(?<=\b[a-z]{3,})#(?=\d)/gi, "-");
  const parts = numberedIn(spaced)
    .flatMap(eachAtHour)
    .flatMap(fromMedicine)
    .map(withoutReplaced)
    .map(washedWith)
    .flatMap((part) => part.split(nextSentence))
    .flatMap((part) => labelFirst(part, isByTime))
    .flatMap((part) => (denies(part) || isOnlyIf.test(part) ? part : part.split(another)));
  // "3-0-3. Day 1 to 14, then rest 7 days" is about one.
  const sentences: string[] = [];
  for (const part of parts) {
    // So is "At night. For a week only every third night."
    const isOfAbove =
      !/^\W*then\b/i.test(part) && hasTimes(part) && hasTimes(sentences.at(-1) ?? "") && goesOn(part);
    if (
      sentences.length &&
      (isOfAbove ||
        (phaseHead.test(part) && !findMedicines(part).length && !isDose(part.replace(phaseHead, ""))))
    )
      sentences.push(`${sentences.pop()}, ${part}`);
    else sentences.push(part);
  }
  return eachWithDose(sentences);
}

/** "ONLY FOR STRONG PAIN (not daily)", "In an attack (within 1 hour)" above what is only taken then */
const neededHead =
  /^\W*(?:only (?:for|in|during|with|at the time of)|(?:for|in|during|at the time of)(?=[^(]*\b(?:attacks?|only)\b)) (?:(?!(?:prevent\w*|after|before|not?)\b)[a-z]+ ){0,3}(?:attacks?|pains?|fever|migraines?|headaches?|breathlessness|wheez\w+|vomiting|nausea|acidity|gas|itching|giddiness|vertigo|dizziness|cramps?|spasms?|fits?|seizures?|panic|anxiety)(?: only)?\W*(?:\([^)]*\)\W*)?$/i;

/** "For 5 days", "New medicines for a month:", "If needed" above some medicines: what it tells of each of them. */
export function groupIn(line: string) {
  if (neededHead.test(line))
    return { said: " ; only if needed", written: ` ; ${line.trim()}`, isLength: false, isDaily: false };
  const said = inPlainWords(
    line.replace(
      /^\W*(?:(?:only )?(?:for )?(?:the )?(?:next|coming) (?=\d)|this (?:week|month)\b(?: only)?(?=\W*\d))/i,
      "for ",
    ),
  ).replace(
    /\b(?:take|continue|now|today|new|all|the|these|following|course|preventives?|prophyla\w+|maintenance|regular|antibiotics?|pain ?killers?|medicines?|medications?|tablets?|drugs)\b|:\W*$/gi,
    " ",
  );
  if (line.startsWith(ROW) || headsColumns(line) || startsWithDose.test(said) || !goesOn(said))
    return undefined;
  const { rhythm, lasts, doses, strengths, left } = doseIn(takenApart(said));
  // "Preventive (daily, 3 months):" tells how long, and each medicine when.
  const isBoth = !!rhythm.time_slots?.length && lasts.length === 1 && /:\W*$/.test(line);
  if (
    doses.length + strengths.length ||
    /\d/.test(left) ||
    (!isBoth && !!rhythm.frequency === !!lasts.length)
  )
    return undefined;
  const isDaily = !isBoth && !!rhythm.time_slots?.length;
  return {
    said: ` ; ${isBoth ? `for ${lasts[0]}` : said.trim()}`,
    written: ` ; ${line.replace(/:?\s*$/, "")}`,
    isLength: lasts.length > 0,
    isDaily,
  };
}

/** What a line tells of all below it, where that is how long they are taken. */
const groupOf = (length: string | undefined, line: string) => ({
  said: length ? ` ; for ${length}` : "",
  written: ` ; ${line.trim()}`,
  isLength: true,
  isDaily: false,
});

/**
 * "IF NEEDED" below "Telma 40 OD", without a colon: it heads the next medicine where that is not taken daily, or where it
 * is written as a heading.
 */
function headsNext(line: string, above: string, [next = "", below = ""]: readonly string[]) {
  const group = groupIn(line);
  const isTitle = (text: string) => !/[a-z]/.test(text);
  if (
    !group ||
    // "Take only when legs are swollen" is said of what stands above it.
    // and so is "Only if in pain", unless what follows tells nothing of its own.
    (/^\W*(?:take|use|give|repeat)\b/i.test(line) && !isTitle(line)) ||
    (/^\W*only\b/i.test(line) && !isTitle(line) && hasTimes(next)) ||
    group.isLength ||
    group.isDaily ||
    // "പനി ഉണ്ടെങ്കിൽ" below "only if fever" says it once more.
    (!/[a-z]/i.test(line) && doseOf(above).rhythm.frequency === "as_needed") ||
    !hasTimes(above) ||
    (!begins(next) && !findMedicines(next).length)
  )
    return false;
  const { rhythm } = doseOf(goesOn(below) ? `${next} ; ${below}` : next);
  return !rhythm.time_slots?.length || (isTitle(line) && !isTitle(above));
}

const hasLength = (text: string) => doseOf(text).lasts.length > 0;

/** "For 5 days", "5 days only", "For cough (5 days)" alone in a line */
const someDays =
  /^\W*(?:for (?:[a-z]+ ){0,3})?\W*((?:\d|1[0-4]) ?d(?:ays?)?|[12] ?w(?:ee)?ks?)(?: only)?\W*$/i;

const isForGood = (text: string) => findMedicines(text).some((one) => isOne(one, ["forGood"]));

/**
 * "For 5 days" between "Telma 40 OD" and "Azithral 500 OD": it heads what follows, as nobody takes the first for some days.
 * Where each has its length below it, that is its own.
 */
function headsCourse(line: string, entries: readonly Entry[], [next = "", ...rest]: readonly string[]) {
  const [, length] = someDays.exec(inPlainWords(line)) ?? [];
  const above = entries.at(-1)?.text ?? "";
  if (!length || !isForGood(above) || !hasTimes(above) || !namesMedicine(next) || isForGood(next))
    return undefined;
  const end = rest.findIndex((other) => !goesOn(other));
  const whole = [next, ...rest.slice(0, end < 0 ? undefined : end)].join(" ; ");
  const isHead =
    !hasLength(whole) &&
    !!doseOf(whole).rhythm.time_slots?.length &&
    (hasLength(above) || !entries.some(({ text }) => hasLength(text)));
  return isHead ? groupOf(length, line) : undefined;
}

const numberOf = (line: string) => Number(/^\W*(\d{1,2})[.)]\s/.exec(line)?.[1]);

/** The numbered medicine above a line that belongs to it, where the next number follows: the last one may end anywhere. */
export function itemOf(lines: readonly string[], at: number) {
  if (numberOf(lines[at]!) > 0) return undefined;
  const up = lines.findLastIndex((line, above) => above < at && numberOf(line) > 0);
  const next = lines.slice(at + 1).find((line) => numberOf(line) > 0) ?? "";
  const isItem =
    up >= 0 &&
    at - up < 6 &&
    numberOf(next) === numberOf(lines[up]!) + 1 &&
    [lines[up]!, next].every(begins) &&
    // "B) For the headache", "If needed:"
    !lines.slice(up + 1, at + 1).some((line) => /^\W*[a-z][.)]\s|:\W*$/i.test(line));
  return isItem ? up : undefined;
}

/** "} x 5 days", or ")" as others write it, stands beside the middle of the lines that it holds for. */
function braced(entries: readonly Entry[]) {
  const all = entries.map((entry) => ({ ...entry }));
  for (const [at, { text, written }] of entries.entries()) {
    const [brace, said = ""] = /\s*(?:}|(?<=^[^()[\]]*)[)\]])\s*(.*)$/.exec(text) ?? [];
    if (!brace || !goesOn(said)) continue;
    // Between two lines, it was added to the upper one.
    let reach = written.includes("; }") ? 0.5 : 0;
    const middle = at + reach;
    const isOpen = (one?: Entry) => one && begins(one.text) && !hasLength(one.text);
    const own = text.replace(brace, "");
    // "3-0-0 x 5 days )" above "2-0-0 x 3 days )" has its own length.
    const isOfAll = !said || isOpen({ ...all[at]!, text: own });
    // "Then stop" beside the second of three steps ends them all.
    const [end = ""] = /\bthen stop\b/i.exec(said) ?? [];
    const steps = `${said.replace(end, "").replace(/\s*[)\]}](?=\s|$)/g, " ;")}${end && ", then stop"}`;
    all[at]!.text = isOfAll ? own : `${own} ; ${steps}`;
    if (!said || !isOfAll) continue;
    for (; isOpen(all[middle - reach]) && isOpen(all[middle + reach]); reach++)
      for (const one of new Set([all[middle - reach]!, all[middle + reach]!])) one.text += ` ; ${said}`;
  }
  return all;
}

/** "Fludac needs 3 to 4 weeks to work", "Fludac takes 2 weeks to work" */
const tellsOf =
  /^\W*(?:[a-z][\w-]*\s+){1,3}?(?:needs|takes (?=[^.,;]*\b(?:days?|weeks?|months?) (?:to|for|before|until)\b)|works|helps|causes|makes|lowers|thins|protects|controls|(?:may|can|will) (?!be (?:taken|given|used|applied|repeated))[a-z]+|is (?:an? |for |not |the |enough))\b/i;

/** "Levipil: irritability can occur", and not "Levipil 500 - 1 BD, irritability can occur" */
function tellsEffect(line: string) {
  const [, said = ""] =
    /^\W*[a-z][\w-]*(?: \d+)?\s*[:–-]\s*([^:]{3,60})\b(?:can|may|might) (?:occur|happen|come|be (?:felt|seen|there))\b/i.exec(
      line,
    ) ?? [];
  return !!said && !hasTimes(said) && findMedicines(line).length > 0;
}

/** "All after food except Pan 40" asks for none. */
const ofAllButOne = /^\W*(?:take )?all\b[^\d;]*\b(?:food|meals?)\W+(?:except|but)\b/i;

/** "If the pain stays after Isordil, call 112" is no dose of it. */
const callsFor =
  /^\W*(?:if|when|in case)\b(?!.*\b(?:take|give|use|spray|repeat|chew|swallow|stop|skip|put|inject|\d ?(?:tab|puff|unit|mg))).*\b(?:call|come|go to|rush|see|consult|contact|visit|tell|inform|return)\b/i;

/** What the complaint comes from, or comes in spite of: "after two Isordil", "if Telma", and not "chest pain: Isordil" */
const asCause =
  /\b(?:if|when|after|with|without|on|from|of|despite|by|needs?|taking|using|miss(?:ed)?|and|or)\s+(?:(?:taking|using|the|your|\d+|one|two|an?|first|second|third|dose|of|tab(?:let)?s?|cap(?:sule)?s?)\b\.?\s+)*[a-z][\w-]+/gi;

/** "Keep four hours between Eltroxin and Shelcal" */
const keepsApart =
  /^\W*(?:keep|leave|wait|space|separate|maintain|gap of)\b.*\b(?:hours?|hrs?|min(?:ute)?s?|apart|gap)\b|^\W*not (?:(?:to be )?taken )?(?:together )?with\b/i;

const apartFrom =
  /^\W*(?:at least )?(?:\d+|half an|an?|one|two|five|ten) ?(?:min(?:ute)?|h(?:ou)?r?)s?\b(?: gap)? (?:after|before|apart from|away from|between) (?:(?:taking|using|the|your) )*/i;

const nutrient =
  "(?:(?:s(?:erum|\\.) ?)?(?:vit(?:amin)?\\.? ?(?:d3?|b ?12)|b ?12|(?:25 ?-?oh ?)?d3|calcium|magnesium|iron|ferritin|fol(?:ate|ic acid)|potassium|sodium|chloride|phosph\\w+|zinc))\\b";

const level = "(?:low|high|normal|raised|ok|fine|poor|borderline|deficient|deficiency|insufficient)\\b";

const bareFigure = (figure: string) => `\\W+(?:(?:is|was|level) )?\\(?${figure}(?![.,]?\\d| ?[\\w/-])`;

/** "Vitamin B12 110", "Low Vitamin D 9", "Calcium normal": nobody takes 9 of it. */
const ofBlood = new RegExp(
  [
    `\\bb ?12${bareFigure("(?!500)\\d{3}")}`,
    `\\b${level}\\W+${nutrient}(?:${bareFigure("\\d[\\d.]*")})?`,
    `\\b${nutrient}(?:${bareFigure("\\d[\\d.]*")})?\\W+(?:is (?:[a-z]+ )?)?${level}`,
    // "Folic acid 5" and "Zinc 20" are tablets.
    `\\b(?!(?:folic acid [15]|zinc [125]0|iron [36]0)(?![.,]?\\d))${nutrient}${bareFigure("\\d{1,2}(?:\\.\\d+)?")}`,
  ].join("|"),
  "gi",
);

function tellsResults(line: string) {
  const rest = line.replace(ofBlood, " ");
  return rest !== line && !begins(line) && !findMedicines(rest).length && !hasTimes(line);
}

/** In a list that numbers its advice too, the number makes no medicine of it. */
const withoutNumber = (line: string) => line.replace(/^\W*\d{1,2}[.)]\s*/, "");

/** "Neck rotation 10 times each side", "Calf stretch, hold 20 seconds", "Heel raise 20 sec x 3" */
function isExercise(written: string) {
  const line = withoutNumber(written);
  return (
    /^\D*\b\d\d ?(?:sec(?:onds?)? ?[x×]|times|x|reps?|repetitions|counts|rounds)\b(?! (?:a|per|in|each|every) ?(?:day|daily|week)| daily)|\bhold\b.*\d ?sec|\b\d+ sets?\b/i.test(
      line,
    ) &&
    !/\d ?(?:ml|m[cg]g?|drops?|puffs?|tab|cap)/i.test(line) &&
    !namesMedicine(line) &&
    !withProduct.test(line)
  );
}

/** "Mother takes Thyronorm", and what a laboratory says to all: "For patients on Prograf" */
const ofOthers =
  /^\W*(?:notes?\W+)?(?:(?:for|in) )?(?:all |the )?(?:patients|persons|people|those|anybody|anyone)\b[^.;:]{0,20}\b(?:on|taking|takes?|using|receiving)\b|^\W*(?:his |her |your |my )?(?:mother|father|husband|wife|brother|sister|son|daughter)(?:['’]s)? (?:takes?|uses?|has|is on|was on|on)\b/i;

/** "Isha, 3 yr", "ईशा 1.5 साल 10 किलो" above the medicines is who takes them. */
const isPerson =
  /^\W*(?:\p{L}+\.? ){0,3}\p{L}+,? *\d{1,2}(?:\.\d)? ?(?:(?:yrs?|years?|y(?:\/o)?|months? old|m\/o)\b|साल|वर्ष)[^\d]*(?:\d[\d.]* ?(?:kg|किलो)\W*)?$/iu;

/** "Grapefruit juice is not good with Storvas" */
function tellsOfFood(line: string) {
  const [, before = ""] = /^(.*?)\b(?:with|while|when|if|along)\b/i.exec(line) ?? [];
  return foodsIn(before).length > 0 && !findMedicines(before).length && !hasTimes(line);
}

/** "HbA1c 9.1", "Grade 3 tear", "DCMP EF 28%", "Knee cap while walking" */
const isFound =
  /^\W*(?:hba[1il]c\W+(?:is |was )?\d|(?:grade|stage) (?:\d|I+V?\b))|\b(?:lv)?ef\W*\d+ ?%|\b(?:knee|ankle|elbow|wrist) caps?\b/i;

/** "Keep Sorbitrate 5 mg under the tongue for chest pain, repeat after 5 min": how much to take, and when */
function tellsDose(line: string) {
  const { rhythm, doses, strengths } = doseOf(line);
  return !!rhythm.frequency && doses.length + strengths.length > 0;
}

/** What people eat, wear, do and suffer from, though they hardly write of it: "Ragi malt", "Wrist splint", "Nocturia" */
const everyday = new RegExp(
  `^\\W*(?:\\d+[.)]\\s*)?(?:${[
    // Behind a name, "doodh ke saath" tells how it is taken.
    "(?:(?:warm|hot|cold|toned) )?(?:foods?|nutrition|ragi|oats|porridge|turmeric|haldi|(?:butter)?milk(?! (?:of|thistle))|doodh|curd|chaa?[cs]h|lassi|jaggery|(?:coriander|jeera|methi|ajwain|lemon|barley|coconut) water)",
    "(?:(?:dys|a)?menorrh\\w+|leu[ck]orrh\\w+|(?:noct|dys|poly|ha?emat)uria|(?:my|arthr)algia|dyspn\\w+|dysphagia)",
    "(?:(?!(?:with|in|after|before|and)\\b)[a-z-]+ ){0,2}(?:diet|pranayam\\w*|anulom|kapalbhati|surya namask\\w+|yog(?:a(?:sanas?)?|urt)|meditation|kegels?|exercises?|splints?|braces?|(?:eye )?shields?|goggles|crutch\\w*|stockings|collar|belt|sling|insoles?|elevation|knee cap|retainer|(?:mouth|night) ?guard|aligners?|floss\\w*|brushing|cleaning|spirome\\w+|moisturi[sz]e|dressings?|traction|bandages?|massages?|foot ?care|sugar ?free|pefr|peak flow)",
  ].join("|")})\\b`,
  "i",
);

const isEveryday = (line: string) =>
  everyday.test(line) &&
  !goesOn(line) &&
  !namesMedicine(withoutNumber(line)) &&
  !withProduct.test(line) &&
  !formIn(inPlainWords(line));

const remedy =
  /(?<!\b(?:after|before|during|in|by|with|from|for)\s+(?:(?:the|a|your|each|every|daily|morning|hot|warm)\s+)*)\b(?:(?:hot|cold|warm|luke ?warm|salt|saline|ice|steam|water|sitz)\s+)*(?:fomentations?|compress(?:es)?|steam|gargles?|baths?|ice ?packs?|(?:steam )?inhalations?)\b/gi;

/** "Hot fomentation BD", "Steam inhalation 3 times a day", and neither "Apply after bath" nor "Steam with Karvol" */
function isRemedy(line: string) {
  const rest = line.replace(remedy, " ");
  // "Gargle after each use" goes on about the inhaler above it.
  const isWhole = hasTimes(line) || !/[a-z]/i.test(rest);
  return rest !== line && !findMedicines(line).length && isWhole && goesOn(rest);
}

/** "Gargle twice a day" goes on about "Betadine" above it, and "Inhalation 2 puffs BD" about an inhaler. */
const tellsUse = (line: string, above: string) =>
  !hasTimes(above) &&
  (/^\W*gargles?\b/i.test(line)
    ? !/\d/.test(above) && !isMedicineLine(above)
    : /^\W*inhalations?\b/i.test(line) && formIn(inPlainWords(above)) === "inhaler");

/** "IOP OD 14 OS 16": beside the left eye, OD is the right one. */
const ofEyes =
  /^\W*(?:(?:bc)?va|vision|visual acuity|refraction|fundus|iop|nct|cornea|lens|pupils?|slit lamp|anterior (?:segment|chamber))\b|\bOD\b(?!.*\b(?:bd|bid|tds|tid|qid|hs|drops?)\b).*\bOS\b/i;

const tellsOfEyes = (line: string) =>
  ofEyes.test(line) && !findMedicines(line).length && !isMedicineLine(line) && !withForm.test(line);

const tellsOfMedicine = (line: string) =>
  tellsOf.test(line) && !begins(line) && firstIn(line).length > 0 && !tellsDose(line);

const isOfPacket = (line: string) =>
  isMedicineLine(line) || findMedicines(line).length > 0 || withForm.test(line);

/** What to eat and to do, as often as a medicine is taken: "Steam 3 times a day", "1 fruit daily" */
export const isOfDay = (line: string) =>
  isRemedy(line) ||
  isEveryday(line) ||
  isExercise(line) ||
  minutes.test(line) ||
  (tellsToEat(line) && !isOfPacket(line) && !withProduct.test(line));

/** Whether a line asks for no medicine, though it names one or looks as if it did. */
export const asksForNone = (line: string) =>
  tellsOfEyes(line) ||
  // "DEXA scan", "Vitamin D3 test"
  (/^(?!.*\b(?:after|before|once|when|if|till?|until|from|on|for)\b)[^,;:]{2,30}\b(?:scan|tests?|x-?ray)\W*$/i.test(
    line,
  ) &&
    !begins(line) &&
    !hasTimes(line)) ||
  tellsOfMedicine(line.replace(/^\W*(?:please )?(?:know|note|remember)(?: that)?\W+/i, "")) ||
  ofAllButOne.test(line) ||
  // "PCV vaccine after 2 weeks"
  (/^[^\d:]*\bvaccin\w*\b/i.test(line) && !isMedicineLine(line) && !tellsDose(line)) ||
  tellsEffect(line) ||
  // "IMPORTANT - ISOTRETINOIN CAUSES SEVERE BIRTH DEFECTS", and not "IMPORTANT - ECOSPRIN 75 TO CONTINUE"
  (/^(?!.*\b(?:continue|increased?|reduced?|changed?)\b)\W*(?:important|caution|warning)\b\W/i.test(line) &&
    !hasTimes(line)) ||
  // "Buy a strip of Dolo for home", "Substitute with Telma AM if that is not there"
  (/^\W*(?:buy|purchase|(?:can be )?substitut\w*)\b/i.test(line) && !hasTimes(line)) ||
  // "Syringe: U-40 for the Actrapid vial"
  /^\W*(?:syringes?|needles?|storage|store)\s*:|^\W*U-?(?:40|100) for\b/i.test(line) ||
  // "HIP RULES FOR 3 MONTHS"
  (/\b(?:rules|precautions|instructions)\b/i.test(line) &&
    !hasTimes(line) &&
    !findMedicines(line).length &&
    !begins(line)) ||
  // "Kulla karna har bar" (rinse the mouth each time)
  (/^\W*(?:kulla|gara+r[ae])\b/i.test(line) && !findMedicines(line).length) ||
  // "Methotrexate taken daily by mistake is dangerous", and not "Folitrax 10 on Sunday, daily use is dangerous"
  /^\D*\b(?:is|are|can be) (?:very |extremely )?(?:dangerous|harmful|fatal|poison\w*)\W*$/i.test(line) ||
  (isFound.test(line) && !findMedicines(line).length) ||
  // "ILD FVC 62% DLCO 45": only creams, drops and fluids have so many percent.
  (/^(?:[^a-z]*\b)?[A-Z][A-Z\d]{1,5}\W{0,3}\d\d ?%/.test(line) &&
    !findMedicines(line).length &&
    !hasTimes(line) &&
    !formIn(line)) ||
  ((keepsApart.test(line) || tellsOfFood(line)) && findMedicines(line).length > 0 && !tellsDose(line)) ||
  (callsFor.test(line) &&
    findMedicines(line).length > 0 &&
    !findMedicines(line.replace(asCause, " ")).length) ||
  ofOthers.test(line) ||
  (tellsHours(line) && !isOfPacket(line)) ||
  isOfDay(line) ||
  tellsResults(line);

const hasBegun = new RegExp(`^\\W*(?:started|begun|since)\\W*(?:on )?${date}\\W*$`, "i");

/** "(Glimepiride 1 + Metformin 500 +" above "Pioglitazone 15)" */
const isTornName = (above: string, line: string) =>
  above.lastIndexOf("(") > above.lastIndexOf(")") &&
  /^[^(]*[a-z][^(]*\)/i.test(line) &&
  !/^\W*\d+\)/.test(line) &&
  !isMedicineLine(line) &&
  !`${above}${line}`.includes(AS_WRITTEN);

/** The rest of a name stands before what the columns beside it hold: "+ 1-0-1   30 days". */
const withRest = (above: string, rest: string) =>
  above.replace(/(?<=\+)(\s+(?:[\d½]|[obt]ds?\b|hs\b)[^+(]*)?$|$/i, (beside) => ` ${rest}${beside}`);

/** "Repeat after 2 weeks", "Mon and Wed for 2 weeks, after that every night": how the medicine above it goes on */
const goesOnLater =
  /^\W*(?:repeat|next)(?: (?:it|the|same|once|again|dose))* (?:after|in|on|every)\b[^.]*(?:\b(?:days?|weeks?|wks?|months?)\b|\d[/.]\d)|(?:^|[,.;:])\W*(?:after (?:that|this)|there-?after|us ?ke ba+d)\b|^[^:;]{0,40}\b(?:once|one|1)(?: (?:tab|cap)[a-z]*| dose)? (?:more|again) (?:on|after|in) (?:\d|an?\b|one\b|two\b)|^\W*(?:start|begin) (?:with|on|once|half|alt\w*|every)\b/i;

const startsWithUnit = /^(?:ml|m[cg]g?|iu|units?|drops|puffs?|tsp|days|weeks|months)\b/;

/** "Then Tab. Cefixime 200 BD", "फिर Cefixime 200 BD" below another */
const startsWithThen = new RegExp(`^\\W*${THEN}[\\s,]`, "i");

const endsWithThen = new RegExp(`[\\s,;.]*\\b${THEN}\\W*$`, "i");

/** How many tablets a line asks for */
const tabletsIn = (line: string) =>
  /(?<![\d./-] ?)([1-9]?½|[1-9](?= ?(?:tab|cap|-(?! ))))/i.exec(inPlainWords(line))?.[1];

/** "30 OD x 1 week", or "half a tablet for 1 week", below "Wysolone 40 OD x 1 week" is the next step of its course. */
function isNextStep(line: string, above: string) {
  if (!hasLength(line) || !hasLength(above)) return false;
  const tablets = /[\d½] ?- ?[\d½]/.test(line) ? undefined : tabletsIn(line);
  if (tablets && hasTimes(above) && tablets !== (tabletsIn(above) ?? "1")) return true;
  const [, strength] = /^\W*([5-9]|\d{2,}) ?(?:[obt]ds?|[bt]id|hs|once|daily)\b/i.exec(line) ?? [];
  const doses = above.replace(/\d+ ?(?:d|days?|weeks?|months?)\b/gi, " ").split(/[^\d.]+/);
  return !!strength && !doses.includes(strength);
}

/** "Let one tablet dissolve on the tongue as needed for nausea" below "ONDANSETRON 4 MG TABLET" */
const isItsDose = (line: string, above: string) =>
  namesMedicine(above) &&
  !hasTimes(above) &&
  hasTimes(line) &&
  /\b(?:one|two|half an?|an?|½|\d) (?:tab(?:let)?|cap(?:sule)?|drop|puff|spray|sachet|spoon|patch|pessary|suppository|lozenge)s?\b/i.test(
    line,
  ) &&
  !namesMedicine(line) &&
  !asksForUnknown(line) &&
  !tabletOf.test(line) &&
  !foreignRemedy.test(line);

/** "151 - 200   4" and "> 350   11, call doctor": how many units at which sugar */
const scaleRow =
  /^\s*((?:[<>≤≥]=?|(?:less|more) than|below|above|over|under|up ?to|from)? ?\d{2,3}(?: ?(?:[-–]|to) ?\d{2,3})?(?: ?mg\S*)?(?: ?(?:and|or|&) (?:above|below|more|less|over))?)(?: {3,}|\s*[:=]\s*)(\d{1,2}\b(?![-/.\d]).*|(?:nil|none|no)\b.*)$/i;

const headsScale =
  /^\W*(?:(?:blood|sugar|glucose|g?rbs|[cs]m?bg|levels?|values?|mg|dl|if|units?|dose|insulin|extra|to|take|give)\b\W*)+$/i;

/** An insulin with the whole scale below it, which would else be read as columns of a table */
export function withScale(page: string) {
  const all: string[] = [];
  for (const line of page.split("\n")) {
    const [, sugar, dose = ""] = scaleRow.exec(line) ?? [];
    const at = sugar ? all.findLastIndex(namesMedicine) : -1;
    if (!sugar || at < 0 || all.length - at > 3 || !holdsInsulin(all[at]!) || / {3}/.test(dose.trim())) {
      all.push(line);
      continue;
    }
    if (headsScale.test(all.at(-1)!)) all.pop();
    const units = dose.trim().replace(/^(?!0)\d+(?!\d| ?(?:u|iu|units?)\b)/i, "$& units");
    all[at] = `${all[at]!.replace(/[\s:]+$/, "")}; ${sugar.trim().toLowerCase()}: ${units}`;
  }
  return all.join("\n");
}

/** "On alternate days", "Mon, Wed, Fri" */
const tellsDays = (line: string) =>
  !/:\s*$| {3}/.test(line.trim()) && !!doseOf(line).rhythm.isNotDaily && !namesMedicine(line) && goesOn(line);

/**
 * "On alternate days" below "Tab. Wysolone 20   1-0-0" is said of this one, and heads none of those that follow: it
 * stands further in, goes on in small letters, names weekdays, or such a line ends the list, where none heads it.
 */
export function withDaysBelow(page: string) {
  const lines = page.split("\n");
  const [first, ...others] = lines.flatMap((line, at) => (namesMedicine(line) ? at : []));
  if (!others.length) return page;
  const isHeaded = lines.slice(0, first).some((line) => hasTimes(line) && goesOn(line));
  const isLast = tellsDays(lines[others.at(-1)! + 1] ?? "");
  const isBelow = (line: string) =>
    !isHeaded &&
    (isLast || /^\W*[a-z]/.test(line) || new RegExp(`^\\W*${WEEKDAY}\\W+${WEEKDAY}`, "i").test(line));
  return lines
    .reduce<string[]>((all, line) => {
      const above = all.at(-1) ?? "";
      const isWithin =
        line.search(/\S/) > above.search(/\S/) + 1 && (/[a-z]/.test(line) || !/[a-z]/.test(above));
      const isOfAbove =
        (isWithin || isBelow(line)) && tellsDays(line) && namesMedicine(above) && hasTimes(above);
      if (isOfAbove) all.push(`${all.pop()!.trimEnd()}, ${line.trim()}`);
      else all.push(line);
      return all;
    }, [])
    .join("\n");
}

/** What is written of each medicine: its line, and those below that go on about it or tell what is in it. */
export function entriesIn(lines: readonly string[]) {
  const entries: Entry[] = [];
  // "1-0-" above "1 x 5 days"
  const whole = lines.reduce<string[]>((all, line) => {
    const above = all.at(-1) ?? "";
    if (/\d ?-$/.test(above) && /^\d/.test(line)) all.push(`${all.pop()}${line}`);
    // "Syp. Calpol 5" above "ml TDS"
    else if (/\d$/.test(above) && startsWithUnit.test(line)) all.push(`${all.pop()} ${line}`);
    else if (isTornName(above, line)) all.push(withRest(all.pop()!, line));
    else all.push(line);
    return all;
  }, []);
  // When a message was sent: "10:05 ✓✓"
  const isSent = /^\W*\d?\d:\d\d(?: ?[ap]m)?\s*[✓✔]/i;
  const inParts = (isByTime: boolean) =>
    whole
      .filter((line) => !isSent.test(line))
      .flatMap((line) => (line.startsWith(ROW) ? line : mealApart(line)))
      .flatMap((line) => (line.startsWith(ROW) ? line : linesIn(line, isByTime)));
  // "Timing: Morning" goes on about the medicine above it.
  const isTime = (part: string) =>
    timeHead.test(inPlainWords(part)) && !headsColumns(part) && !/^\W*[a-z ]+:\s*\S/i.test(part);
  const firstOf = (parts: readonly string[]) => {
    // Neither "Type 2 diabetes" nor "Ward 7" above them is one.
    const known = parts.findIndex(
      (part) => begins(part) || findMedicines(part).length > 0 || withForm.test(part),
    );
    return Math.max(0, known < 0 ? parts.findIndex(namesMedicine) : known);
  };
  const byTime = inParts(true);
  const isByTime = byTime.slice(0, firstOf(byTime)).some(isTime);
  const apart = isByTime ? byTime : inParts(false);
  const first = firstOf(apart);
  // Behind a medicine, "right eye" goes on about it.
  const firstSide = apart.findIndex((part) => isSide(part));
  // "LEFT EYE" above "Vigamox", and not below it
  const areSides =
    new Set(apart.filter(isSide)).size > 1 &&
    apart.every((part, at) => !isSide(part) || namesMedicine(apart[at + 1] ?? ""));
  const isBySide =
    areSides ||
    headsSide(apart[firstSide]) ||
    /^$|:\s*$|^\W*(?:rx|℞|[a-z ]*(?:medicines?|drops|treatment|advice))\W*$/i.test(
      /:\s*$/.test(apart[firstSide] ?? "") ? "" : (apart[firstSide - 1] ?? ""),
    );
  const firstHead = apart[first - 1] ?? "";
  const isInGroups = !isByTime && (!!groupIn(firstHead) || ofEveryDay.test(firstHead));
  let group: ReturnType<typeof groupIn>;
  let time = "";
  let side = "";
  let phase = "";
  for (const [at, line] of apart.entries()) {
    const last = entries.at(-1);
    const above = last?.text ?? "";
    // "Saslic DS again" at night is that of the morning.
    const [, word = ""] = /^\W*(?:\d+[.)]?\s+)?([a-z][\w-]{3,}).{0,15}\bagain\W*$/i.exec(line) ?? [];
    const former =
      word &&
      !findMedicines(line).length &&
      entries.find(({ text }) => text.toLowerCase().includes(word.toLowerCase()));
    if (former) {
      former.text += ` ; ${UNSURE}`;
      former.written += `; ${line.trim()}${time}`;
      continue;
    }
    // "10 min after Otrivin" below "Flomist" tells when that is used, and "30 min before breakfast Pantocid" asks for another.
    const other = apartFrom.test(line) ? line.replace(apartFrom, "") : "";
    if (last && firstIn(other).length && eachKnown(other).length < 2 && !hasTimes(other)) {
      last.notes = [...(last.notes ?? []), line.trim()];
      continue;
    }
    // "Tablets" heads the next ones, and "Inhalers   Tablets" two lists.
    if (
      /^(?:\W*\b(?:tablets|capsules|injections|syrups|inhalers|pumps|creams|ointments|medicines|internal|external|by mouth)\b)+\W*$/i.test(
        line,
      ) ||
      isForeignForm(line) ||
      // "INHALER" behind a whole dose
      (/^\W*(?:INHALER|NEBULI[SZ]ER|INJECTION|SYRUP|TABLET|CAPSULE|CREAM|OINTMENT)\W*$/.test(line) &&
        hasTimes(above) &&
        namesMedicine(apart[at + 1] ?? ""))
    ) {
      // What has its own times is taken at none of those above "TABLETS".
      if (hasTimes(apart[at + 1] ?? "")) time = "";
      continue;
    }
    // "Spray" below "Metaspray nasal spray" only says what it is.
    if (last && /^\W*[a-z]{3,9}\W*$/i.test(line) && new RegExp(`\\b(?:${FORMS}|spray)$`, "i").test(above)) {
      const kind = line.replace(/\W+/g, "").toLowerCase();
      if (above.toLowerCase().endsWith(kind)) continue;
    }
    const isNone = asksForNone(line) && !(last && tellsUse(line, above));
    if (isNone || ((!last || at < first) && isPerson.test(line) && !findMedicines(line).length)) continue;
    const isWithinAbove = findMedicines(line).every((medicine) => findMedicines(above).includes(medicine));
    // "(Sodium alginate, Sodium bicarbonate)" is in what stands above it.
    if (last && hasTimes(above) && areContents.test(line) && findMedicines(line).length && !hasTimes(line))
      continue;
    // Below a brand with its times, that asks for none, also where one of its salts is not known to be in it.
    if (
      last &&
      isComposition.test(line) &&
      isGeneric(line) &&
      !begins(line) &&
      hasTimes(above) &&
      !isGeneric(above) &&
      !isWithinAbove &&
      (!findMedicines(above).length ||
        findMedicines(line).some((medicine) => findMedicines(above).includes(medicine))) &&
      !(goesOn(apart[at + 1] ?? "next") && hasTimes(apart[at + 1]!))
    ) {
      // Below a name that nobody knows, it may be another medicine.
      if (!findMedicines(above).length) last.notes = [line];
      continue;
    }
    // "Pantoprazole before food" below what is in a kit
    if (last?.notes && isOfContents(line, last.notes.join("\n"))) {
      last.notes.push(line.trim());
      continue;
    }
    if (last && isRule(line) && whole.some((one) => one.indexOf(line) > 0 && one.startsWith(last.written))) {
      last.notes = [...(last.notes ?? []), line.trim().replace(/\.$/, "")];
      continue;
    }
    if (last && hasBegun.test(line)) {
      last.written += `; ${line}`;
      continue;
    }
    // "INSULIN PLAN" above some heads them, and "Insulin Regular as per scale" is one.
    const isOfInsulin =
      /\binsulins?\b/i.test(line) &&
      !/\d|\b(?:regular|plain|human|soluble|rapid|scale)\b/i.test(
        line.replace(/\b(?:from|since|till?|until)\b.*$/i, ""),
      ) &&
      !begins(line) &&
      !hasTimes(line) &&
      !findMedicines(line.replace(/\binsulins?\b/gi, " ")).length;
    const withFigures = apart.slice(at + 1, at + 4).find((other) => /\d/.test(other));
    if (isOfInsulin && withFigures && holdsInsulin(withFigures)) continue;
    // "Sugar 150-200: 4 units" below an insulin
    const isOfSugar =
      /^(?!•).*\d.*\d ?(?:u|units?)\W*$|^\W*(?:[<>≤≥]|(?:less|more) than|above|below|over|under|\d{2,3} ?(?:-|to)) ?\d{2,3}\b.*\b(?:\d ?(?:u|units?)|nil|none|no)\b/i.test(
        line,
      ) &&
      !begins(line) &&
      !findMedicines(line).length &&
      findMedicines(above).some((medicine) => medicine.class === "insulin");
    // Its date can stand below "Last day".
    if (last && isDay.test(line) && /\b(?:last|end|final) day\W*$/i.test(last.written)) {
      last.text = last.text.replace(/;$/, `${line} ;`);
      last.written += ` ${line}`;
      continue;
    }
    if (last && (isOfSugar || (isLastDay.test(line) && isWithinAbove) || areDates.test(line))) {
      last.text += ` ; ${line} ;`;
      last.written += `; ${line}`;
      continue;
    }
    if (isBySide && isSide(line)) {
      side = ` ; ${sideIn.exec(line)?.[0]}`;
      continue;
    }
    const [, until, later] = laterDose.exec(line) ?? [];
    if (last && until && later && !namesMedicine(line)) {
      const isBare = /^[\d.]+\W*$/.test(later);
      last.text += `${hasLength(above) ? "" : ` x ${until}`}, then ${later}${isBare ? " mg" : ""}`;
      last.written += `; ${line}`;
      continue;
    }
    if (last && (leftAway.test(line) || otherDose.test(line)) && !findMedicines(line).length) {
      last.text += leftAway.test(line) ? " ; hold if so ;" : ` ; ${line} ;`;
      last.written += `; ${line}`;
      continue;
    }
    // "From 10 January" below a medicine can be said of it, or of those that follow.
    if (last && isStart.test(line) && /^\W*[A-Z]/.test(line) && begins(apart[at + 1] ?? "")) {
      phase = line.trim();
      last.text += ` ; ${UNSURE}`;
      last.written += `; ${line}`;
      continue;
    }
    if (last && (isStart.test(line) || restricts(line) || beginsLater(line))) {
      last.text += isStart.test(line) ? ` ; ${line} ;` : " ; taper ;";
      last.written += `; ${line}`;
      continue;
    }
    // "ORAL" behind "NIGHT" heads what has its own times.
    if (ofWay.test(line) && namesMedicine(apart[at + 1] ?? "") && hasTimes(apart[at + 1] ?? "")) {
      time = "";
      continue;
    }
    if (isByTime && isTime(line)) {
      time = /\d ?[ap]\.?m|^\W*(?:breakfast|lunch|dinner)/i.test(line)
        ? ` ; ${line}`
        : ` ${line.replace(/\bam\b/i, "morning").replace(/\bpm\b/i, "night")}`;
      continue;
    }
    // "Only for strong pain" heads what is below it, but for "Dolo 650 BD" above another with its times.
    if (neededHead.test(line)) {
      const [following = "", below = ""] = apart.slice(at + 1);
      const { rhythm } = doseOf(goesOn(below) ? `${following} ; ${below}` : following);
      const isOfDaily =
        group?.isDaily ||
        (hasTimes(above) &&
          !(rhythm.frequency && findMedicines(above).some((one) => isOne(one, ["shortCourse"]))));
      const isHeading = namesMedicine(following) && itemOf(apart, at) === undefined;
      if (last && !/:\W*$/.test(line) && !(isHeading && isOfDaily)) {
        last.text += " ; only if needed ;";
        last.written += `; ${line}`;
        continue;
      }
      time = "";
      phase = rhythm.time_slots?.length ? line.trim() : "";
      group = phase ? undefined : groupIn(line);
      continue;
    }
    // "Tab. Montair 10 HS" is over when "If needed" heads the next.
    const isHead =
      /:\W*$|^\W*(?:[a-z]+ )*(?:medicines?|medications?|tablets|drugs)\W*$/i.test(line) ||
      // "Only once a week" between two numbers says again what stands above it.
      ((itemOf(apart, at) === undefined || !/[a-z]/.test(line)) &&
        headsNext(line, above, apart.slice(at + 1, at + 3)));
    if (headsRegular(line) && namesMedicine(apart[at + 1] ?? "")) {
      group = undefined;
      [time, phase] = ["", ""];
      continue;
    }
    // "Next 5 days" below "First 5 days" is later.
    const isNextPhase =
      /^\W*next\b/i.test(line) && (!!group?.isLength || whole.some((one) => /\bfirst \d/i.test(one)));
    const next =
      ((isInGroups || isHead) && !isNextPhase ? groupIn(line) : undefined) ??
      headsCourse(line, entries, apart.slice(at + 1));
    // Below "SOS" or "Alternate days", nobody is reminded daily of what has its own times.
    if (
      (!last || group?.isDaily || ofEveryDay.test(firstHead)) &&
      next &&
      !next.isLength &&
      !next.isDaily &&
      !/^\W*for\b/i.test(line) &&
      doseOf(apart[at + 1] ?? "").rhythm.time_slots?.length
    ) {
      group = undefined;
      phase = line.trim();
      continue;
    }
    if (next && (next.isLength || !last || hasTimes(above))) {
      group = next;
      // What is only taken when needed is taken at no time above it.
      if (!next.isLength && !next.isDaily) time = "";
      phase = "";
      continue;
    }
    // "Then 1 tablet daily" changes the medicine above it.
    const head = [phaseHead, datedStep].find((words) => words.test(line));
    const step = head ? line.replace(head, "") : "";
    // "20 Jan   STOP"
    const isEnd = /^\W*stop\W*$/i.test(step);
    // "First 2 weeks alternate nights" below "at night"
    const isStep =
      isEnd || /\d|\b(?:one|two|half|once|twice)\b/i.test(step) || (!/:\W*$/.test(line) && hasTimes(step));
    if (last && isStep && !findMedicines(line).length && (isEnd || isDose(step))) {
      const { text, written } = entryOf(line);
      last.text += isEnd ? ", then stop" : `, then ${text.replace(ROW, "")}`;
      last.written += `; ${written}`;
      continue;
    }
    if (
      last &&
      goesOnLater.test(line) &&
      !namesMedicine(line) &&
      (isDose(line) || /^\W*(?:repeat|next)|\b(?:more|again)\b/i.test(line))
    ) {
      last.text += " ; taper ;";
      last.written += `; ${line}`;
      continue;
    }
    // "Then Sat-Sun only" and "then stop" head nothing.
    if (
      last &&
      !forEmergency.test(phase) &&
      /^\W*(?:and )?then (?:stop\W*|[^:]+ [^:]+)$/i.test(line) &&
      !namesMedicine(line)
    ) {
      last.text += `, ${line}`;
      last.written += `; ${line}`;
      continue;
    }
    // "Change: stop Aquazide, start Losar 50 OD" is for now, whatever stands above it.
    const takesPlace = (one: string) =>
      one.includes(line) && /\b(?:stop|change|replace)\b/i.test(one.slice(0, one.indexOf(line)));
    if (phase && whole.some(takesPlace)) phase = "";
    // "2. When the course is finished" holds until the next number, and "B. After that" until "C. Other".
    if (/^\W*\d{1,2}[.)]/.test(phase) && /^\W*\d{1,2}[.)]\s/.test(line)) phase = "";
    const [part = 0, nextPart = 0] = [phase, line].map((text) =>
      /^\W*([a-z])[.)]\s/i.exec(text)?.[1]?.toLowerCase().charCodeAt(0),
    );
    if (part && nextPart === part + 1) phase = "";
    if (
      nextPart &&
      isPartHead(line) &&
      !findMedicines(line).length &&
      !laterHead.test(line) &&
      !phaseHead.test(line)
    )
      continue;
    if (
      (!begins(line) || laterHead.test(line)) &&
      !findMedicines(line).length &&
      // "Last two days   164   211   148" are sugars.
      !line.includes(UNSURE) &&
      (phaseHead.test(line) ||
        laterHead.test(line) ||
        (!last && conditionHead.test(line)) ||
        /^\W*(?:throughout|always|every day)\W*$/i.test(line) ||
        (!!phase && /^\W*(?:daily|regular(?:ly)?)\W*$/i.test(line)))
    ) {
      group = undefined;
      // "Then phone me" below "Rescue pack" heads nothing.
      if (forEmergency.test(phase) && /^\W*then\b/i.test(line)) continue;
      // "Intensive phase, 2 months" above all others is now, and so is "Initial phase".
      const [length] = /\d+ ?(?:days?|weeks?|wks?|months?)\b/i.exec(line) ?? [];
      const isFirst =
        /\b(?:phase|first)\b/i.test(line) && (length ?? /\b(?:initial|intensive)\b/i.test(line));
      if (!entries.length && isFirst) {
        // "INTENSIVE PHASE (24/12/2026 - 17/02/2027)", "Intensive phase, 56 doses"
        group = groupOf(length ?? (line.match(COURSE) ?? /\d+ doses\b/i.exec(line))?.[0], line);
        phase = "";
        continue;
      }
      // What was started is taken now.
      const isLater =
        conditionHead.test(line) ||
        ((phaseHead.test(line) || laterHead.test(line)) && !/\bstarted\b/i.test(line));
      phase = isLater ? line.trim().replace(/[.:]+$/, "") : "";
      continue;
    }
    // "Only when it hurts: Dolo 650"
    if (/^[^\d:]{3,60}:|^\W*(?:during|if|when|in case|for)\b[^:]{3,60}:/i.test(line)) {
      time = "";
      group = undefined;
    }
    // "Telma 40 OD" below "For 5 days" and "Azithral 500 OD" is no part of that course.
    if (
      group &&
      someDays.test(group.said) &&
      above.includes(group.said) &&
      isForGood(line) &&
      !isForGood(above)
    )
      group = undefined;
    // What tells its own time stands below that of others.
    const own = inPlainWords(line);
    const isOwn = group?.isLength ? hasLength(line) : hasTimes(own);
    const ofAll = namesMedicine(line) && group && !isOwn && !/ - STOP$/.test(line) ? group.said : "";
    const ownAll = ofAll && group!.written;
    // What follows the drops is for no eye.
    if (/tab|cap|inj|syr|inh/.test(formIn(own) ?? "")) side = "";
    const where = /\b(?:left|right|both)\b/i.test(line) ? "" : side;
    // "Again at 1 pm" below "MORNING" is taken then, too.
    const isToo = /\b(?:also|too|again|bhi)\b/i.test(own);
    const then =
      ([namesMedicine(line), withProduct.test(line), isCounted.test(line)].includes(true) &&
      (isToo || !ownTime.test(own))
        ? // "Wash your face" is no part of "NIGHT" above it.
          `${time && /\b(?:wash|rinse)\b/i.test(line) ? " ;" : ""}${time}`
        : "") + where;
    const when = then + ofAll;
    const knownAbove = findMedicines(above);
    // What is in it stands below it, with no times of its own.
    const isPart =
      !hasTimes(line + when) ||
      ((begins(above) || /^\W*(?:drink|sip|take|use|apply|give|put)\b/i.test(line)) && !hasTimes(above)) ||
      (!isGeneric(above) && isGeneric(line) && findMedicines(line).length === knownAbove.length);
    const holds = isPart && !begins(line) ? findMedicines(line) : [];
    // "(Diclofenac 50 + Paracetamol 325)" below "Tab. Enzoflam"
    const isInBrackets =
      /^\s*\([^)]{4,}\)/.test(line) && firstIn(line).length > 0 && begins(above) && !hasTimes(above);
    // "Cefixime 200 mg" below "Tab. Zyxocef 200 BD", which nobody here knows
    const [, strength] = oneSalt.exec(line) ?? [];
    // With a dose below it, beside that above, it is another medicine.
    const below = apart[at + 1] ?? "";
    const isOfStrength =
      !!strength &&
      !(hasTimes(above) && hasTimes(below) && goesOn(below)) &&
      !knownAbove.length &&
      isGeneric(line) &&
      !begins(line) &&
      (begins(above) || hasTimes(above)) &&
      above.split(/[^\d.]+/).includes(strength);
    // All insulins go by one name.
    const isSame =
      isInBrackets ||
      isOfStrength ||
      (holds.length > 0 &&
        // "Candid powder" below "Candid cream" is another, and so is "Ciplox - D ear drops" below "Tab. Ciplox".
        !(withProduct.test(line) && withForm.test(above)) &&
        !(formIn(line) && formIn(above) && formIn(line) !== formIn(above)) &&
        ((holds.every((medicine) => medicine.class !== "insulin" && knownAbove.includes(medicine)) &&
          // "Calcirol sachet, 1 per week" below "Calcimax P" is another, and so is "Uprise D3 60K   1 cap on the 10th".
          (isGeneric(line) ||
            !(withForm.test(line) || /\d ?(?:tab|cap|sachet)/i.test(line)) ||
            !/\d/.test(line))) ||
          // "Prasugrel 10 mg" below "1. Tab. Prax 10", which nobody here knows
          (!knownAbove.length &&
            (begins(above) ||
              ((withForm.test(above) || withProduct.test(above)) &&
                // "Ketoconazole" stands alone between "Ketoz cream" and "twice a day".
                (line.includes(",") ||
                  (/^[a-z ]+$/i.test(line) && !withForm.test(line) && goesOn(apart[at + 1] ?? ""))))) &&
            isGeneric(line) &&
            !hasTimes(`${above} ${line}`))));
    // "0-0-1 | After dinner | Losartan" below "Losar 50" names again what is in it.
    const named = startsWithDose.test(line) && !hasTimes(above) ? findMedicines(line) : [];
    const isNamedAgain = named.length > 0 && named.every((medicine) => knownAbove.includes(medicine));
    const isOfAbove = !line.startsWith(ROW) && (isNamedAgain || goesOn(line) || isItsDose(line, above));
    if (above && above.length < 600 && (isOfAbove || isSame || otherName.test(line))) {
      const { text, written } = entryOf(line);
      // "Akurit-4" above "3 tablets" is no "4 3".
      const isApart =
        isSame ||
        // "Wash face twice a day" below "Cetaphil cleanser" is no part of its name.
        /^(?:[-–—•*·]|[A-Z][a-z]{3})/.test(text) ||
        (/-\d$/.test(last!.text) && /^\W*\d/.test(text)) ||
        // Nor is "GP1" above "Morning-1" a "1 morning".
        (/\d$/.test(last!.text) && startsWithTime.test(inEnglish(text)));
      const said = advice.exec(text)?.[1] ?? text.replace(/^[-–—•*·\s]+/, "");
      // "Potassium citrate, vitamin B6" is in it.
      const isContents = isOfStrength || (isSame && /^[^()]+,[^()]+$/.test(said) && !isDose(said));
      // A dose below "Olmezest 20, Nebicard 5" is not that of the second alone.
      const isFirst = hasTimes(line) && !hasTimes(above);
      // "If breathless" below "Clexane 40 OD" may begin what to come back for.
      const isSign =
        /^\W*(?:if|when|in case of)\b/i.test(line) &&
        !!doseOf(line).rhythm.isConditional &&
        !!doseOf(above).rhythm.time_slots?.length;
      const together = entries.filter((one) => one !== last && isFirst && one.written === last!.written);
      for (const one of together) {
        one.text += ` ; ${UNSURE}`;
        one.written += `; ${written}`;
      }
      if (together.length || isSign || isNextStep(said, above)) last!.text += ` ; ${UNSURE}`;
      last!.text += isContents ? ` (${said})` : `${isApart ? " ;" : ""} ${said}`;
      last!.written += `; ${written}`;
    } else if (line.startsWith(ROW)) {
      const { text, written } = entryOf(line);
      const isForLater = forEmergency.test(phase) || laterHead.test(phase) || laterHead.test(`${phase}:`);
      const head = isForLater ? `${phase.replace(/[\s.]+$/, "")}: ` : "";
      // "1   -   42" says nothing without its heads.
      const said =
        isForLater && !text.includes(UNSURE)
          ? text.replace(ROW, "").replace(/ ; | ‖ /g, " ")
          : written.trim();
      entries.push({
        text: text + where + ofAll,
        written: head + said + where + ownAll,
        isForLater,
      });
    } else {
      const ownPhase = ofWholeCourse.test(line) ? "" : phase;
      entries.push(
        ...(denies(line) ? [line] : eachKnown(line)).map((text, part, all) => ({
          text: (part + 1 < all.length ? text.replace(endsWithThen, "") : text) + when,
          written: ownPhase ? `${ownPhase}: ${line.trim()}` : line + then + ownAll,
          // "Rescue pack: Tab. Azithral 500 OD", "Tab. Augmentin 625 BD x 5 days, then Tab. Cefixime 200 BD"
          isForLater:
            !!ownPhase ||
            (ofNextPhase.test(line) && entries.some((one) => ofFirstPhase.test(one.text))) ||
            laterHead.test(line) ||
            (part ? endsWithThen.test(all[part - 1]!) : !!last && startsWithThen.test(inPlainWords(line))),
          isListed: !!time,
        })),
      );
    }
  }
  return braced(entries);
}
