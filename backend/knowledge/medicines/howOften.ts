import { createCache } from "@/domain/cache";
import { capital } from "@/domain/text";
import { findMedicines } from "./find";
import { inEnglish } from "./languages";
import { isOrdinary, mended, UNSURE } from "./words";

/** How prescriptions write a form, as the app's form values. The first that fits counts. */
const WRITTEN_FORMS: readonly (readonly [written: RegExp, form: string])[] = [
  [/\b(inj|injection|penfill|flexpen|cartridge)\b/i, "injection"],
  [/\b(inhaler|rotacaps?|respules?|transhaler|puffs?|nebuli[sz]er?|neb|inh(?! ?[1-3]00\b))\b/i, "inhaler"],
  [/\b(drops?|e\/d|spray)\b/i, "drops"],
  [/\b(cream|ointment|oint|gel|lotion|shampoo|l\/a)\b/i, "cream"],
  [/\b(syp|syr|syrup|susp|suspension|liquid|linctus|expectorant|mouth ?wash|gargle)\b/i, "syrup"],
  [/\b(caps?|capsules?)\b/i, "capsule"],
  [/\b(tabs?|tablets?|vati)\b/i, "tablet"],
];

/**
 * How far apart two doses are at least: "gap of 6 hours", "not before 6 hours", "repeat after 8 hours". So is "repeat after
 * 5 minutes, up to 3 times", which is for one attack and not for each day.
 */
export const APART =
  /\b(?:(?:with )?(?:an? )?(?:gap|interval)|at ?least|minimum|wait|(?:do )?(?:not|never)\b[^.,;()\d]{0,20}\b(?:before|within|sooner than|earlier than|less than))\b[^.,;()\d]{0,20}\d+(?: ?(?:-|to) ?\d+)? ?h(?:ou)?rs?\b(?: (?:apart|gap|between [a-z2 ]*doses|(?:from|with) [^,;.()\d]*))?|\b\d+ ?h(?:ou)?rs? (?:apart|gap|between)\b[^,;.()]*|\b(?:(?:can|may) (?:be )?)?(?:repeat(?:ed)?(?: (?:it|the|same|dose))* (?:after|every|in) \d+(?: ?(?:-|to) ?\d+)? ?(?:h(?:ou)?rs?|min(?:ute)?s?)|every \d+ ?min(?:ute)?s?|repeat(?:ed)?(?=,? up ?to [2-9] \w+\b(?! (?:daily|(?:an?|per|in a) day))))\b(?:[\s,;(x×-]*(?:(?:up ?to|for|max(?:imum)?|only) )*(?:[2-9] (?:times|doses)|twice|thrice)\b(?! (?:daily|(?:an?|per|in an?|every|each) (?:day|week))))?/gi;

/** A text without what is asked of it first: nothing was measured in "only if sugar > 250 mg/dl". */
export const withoutCondition = (text: string) => text.replace(/\b(?:if|when)\b.*/i, "");

/** How much of it at most: "max 4 a day" */
export const AT_MOST =
  /\b(?:max(?:imum)?(?! (?:\d ?[-+] ?\d|(?:1 )?(?:[obt]ds?|hs|sos)\b))|at (?:the )?most|(?:do )?not (?:[a-z]+ )?(?:more than|exceed|over)|up ?to(?= [\d½]+ (?:[a-z]+ )?(?:an?|per|in) day\b))\b[^.,;()]{3,40}/gi;

/** What is measured, and not taken, "weekly" */
const TESTED =
  "(?:(?:do|check|repeat|monitor|with)\\s+)?(?:cbc|lfts?|rfts?|kfts?|inr|tsh|(?:s\\.? ?)?creatinine|ecg|platelets?|hba1c|esr|crp|usg|x-?ray|electrolytes|bp|weight)\\b";

/** What many papers write in their own way, or cameras misread, as the rest of this file knows it. */
const WAYS: readonly (readonly [written: RegExp, plain: string])[] = [
  // What a baby takes from then on is not for now, and not for so long.
  [
    /\b(?:start(?:ing)?|begin(?:ning)?|from|after) (?:(?:it|at|from|when|after|baby|is|the|age|of) )*\d+ (?:days?|weeks?|months?) (?:of age|old)\b/gi,
    UNSURE,
  ],
  // "0-0-1, start with half a tablet for 4 days" goes on otherwise.
  [
    /\b(?:(?:start(?:ing)?|begin) with|initially(?: with)?) (?=(?:half|½|one|\d[\d.]*) ?(?:an? )?(?:tab\w*|cap\w*|m[cg]g?|ml|units?|drops?)\b.*\b(?:for|x)\b)/gi,
    `${UNSURE} `,
  ],
  // "ABF & AD", "after B/F and D"
  [/(?<=\ba[bf]f? ?(?:[&,+/]|and) ?)ad\b/gi, "after dinner"],
  [/(?<=\bb?bf ?(?:[&,+/]|and) ?)bd\b/gi, "before dinner"],
  [/(?<=\b(?:after|before) b\/?f ?(?:[&,+/]|and) ?)d\b(?![./-])/gi, "dinner"],
  // "Since 2 weeks", "started 3 days back": how long it was taken, and not for how long it will be
  [
    /\b(?:since|(?:for|x) (?:the )?(?:last|past)) \d+ ?(?:days?|weeks?|months?|years?|yrs?)\b|\b\d+ ?(?:days?|weeks?|months?|years?) (?:back|ago)\b/gi,
    "",
  ],
  // "If no stools in 2 days" is a need, and no length.
  [
    /(?<=\b(?:if|when) (?:[a-z]+ ){0,3}(?:no|not) (?:(?!take\b|give\b|[obt]ds?\b)[a-z]+ ){1,4})(?:in|for|since) \d+ days?\b/gi,
    "",
  ],
  // The 4 of "AKT 4 kit" is no number of kits.
  [/\bakt (?=[2-4]\b)/gi, "AKT-"],
  // "(1 strip = 1 day)", "(1 kit for one day)"
  [/\(?\b(?:1|one|each) (?:strip|kit|pack|box|sachet) ?(?:=|is|for) ?(?:1|one|an?) day\b\)?/gi, " "],
  // "It takes 2 weeks to work"
  [/\btakes (?:about |up to )?\d[\d –-]*(?:days?|weeks?|months?) (?:to|before|until)\b[^;,.]*/gi, ""],
  // "OD x 10 days, CBC weekly", "0-0-1 INR weekly", "Telma 40 (BP) 1-0-0"
  [
    new RegExp(
      `[,;(]\\s*${TESTED}(?![^,;()]*(?:[<>=]|\\b(?:if|when|till?|until|take|stop|hold|then|so|adjust|change|reduce|increase|skip|half|double|extra|alternate|\\d ?tabs?)\\b))[^,;()]*(?:(?<=\\([^()]*)\\))?`,
      "gi",
    ),
    " ",
  ],
  [
    new RegExp(
      `(?<=\\s)${TESTED} (?:(?:once )?(?:weekly|monthly|daily|fortnightly)|every [^,;()]*|(?:once|twice|thrice) (?:in )?(?:a|per) \\w+)`,
      "gi",
    ),
    " ",
  ],
  // Of "BD … 5 days" a camera missed the "x"; "BD …5 days" may be 15.
  [
    /(?<=(?:\b(?:od|bd|bid|tds|tid|qid|hs|daily|food|morning|noon|evening|night)|\d ?- ?\d) ?)…+ (?=\d+ ?(?:d|days?|weeks?|months?)\b)/gi,
    "x ",
  ],
  [
    /(?<=(?:\b(?:od|bd|bid|tds|tid|qid|hs|daily|food|morning|noon|evening|night)|\d ?- ?\d) ?)…+\d+ ?(?:d|days?|weeks?|months?)\b/gi,
    "",
  ],
  // "For 2 weeks, then come", "BD; review after 7 days"
  [
    /,?\s*\b(?:then|and) (?:come|review|show|see (?:me|us)|r\/v|follow[- ]?up)\b[^;]*|(?<=\w\W{0,2}[;,.] ?)(?:review|r\/v|f\/u|follow[- ]?up) (?:(?:after|in|on)\b|(?=\d))[^;]*/gi,
    "",
  ],
  // "Telma 40 not available, so Olmezest 20 OD"
  [/\bnot available\b/gi, UNSURE],
  // "HSx10d", "2tsf tdsx5d"
  [/(?<=(?<![a-z])(?:od|bd|bid|tds|tid|qid|hs|sos))x(?=\d)/gi, " x "],
  [/(?<=(?<![\w.])\d)(?=t\.?s\.?[fp]\b)/gi, " "],
  // "O.n." and "o.m." are Latin, and a camera takes the m for "rn".
  [/\bo\. ?n\./gi, "at night"],
  [/\bo\. ?(?:m|rn)\./gi, "in the morning"],
  [/(?<=\d(?: ?mg)? )on(?= (?:[ap]c|x|×)\b)/g, "at night"],
  [/(?<=\d(?: ?mg)? )om(?= (?:[ap]c|x|×)\b)/g, "in the morning"],
  [/(?<=\s)l(?=\/(?:7|12|52)\b)/g, "1"],
  // "Sat Isabgol" is its husk, on every day.
  [/\bsat(?=[ -]?isab)/gi, ""],
  [/\bspf ?\d+\b\+*/gi, ""],
  [/\bf\/ ?b\b(?= [a-z½\d])/gi, "followed by"],
  // "M & N", "1 no."
  [/(?<=\s)M ?(?:&|\+|\/|\band\b) ?N\b(?! [A-Z][a-z])/g, "morning and night"],
  [/(?<=\s[1-4]) nos?\b\.?(?=\s)/gi, " tab"],
  // "1 tab B/F breakfast & dinner"
  [/\bb\/?f (?=(?:breakfast|lunch|dinner|food|meals?)\b)/gi, "before "],
  [/\ba\/?f (?=(?:breakfast|lunch|dinner|food|meals?)\b)/gi, "after "],
  [/\bweekly (once|twice|thrice)\b/gi, "$1 a week"],
  // A camera takes the m of "at 10 pm" for "rn".
  [/(?<=\b(?:at|@) ?\d{1,2}(?:[.:]\d\d)? ?|\b\d{1,2}[.:]\d\d ?)(p|a)rn\b/gi, "$1m"],
  // "2 weeks, then nothing", and not "only water, then nothing for 45 min"
  [/(?<=\d ?(?:d|days?|wks?|weeks?|months?)\W+)then (?:nothing|no more)\b/gi, "then stop"],
  // "x 1 mon" is no Monday.
  [/(?<=\b(?:x|for) ?\d{1,2}) ?mon\b/gi, " months"],
  // "H.S." is "HS".
  [/(?<=\b[a-z])\.(?=[a-z]\b)/gi, ""],
  [/\bwk(s?)\b/gi, "week$1"],
  [/(?<!\d )\b(morning|(?:after)?noon|evening|night)s\b/gi, "$1"],
  [/\b(?:wkly|qw)\b/gi, "weekly"],
  [/\bbiw\b/gi, "2 times a week"],
  [/\btiw\b/gi, "3 times a week"],
  [/\bweek-?ends?\b/gi, "Sat, Sun"],
  [/\bweekdays?\b/gi, "Mon to Fri"],
  // "Telma tab 40 OD", where 10 and 30 may be how many to buy
  [
    /^(\W*(?:\d+[.)]\s*)?[a-z][a-z-]{3,}(?: [a-z]{1,3})?) (tab|cap)(?:let|sule)?s? (?!(?:10|15|30|60|90)\b)(\d\d+|\d+[./]\d+)(?= (?:[½\d]|[obt]ds?\b|hs\b))/i,
    "$1 $3 $2",
  ],
  // The "OD" of "Razo OD 20 mg twice daily" and "Nurokind OD 1-0-1" is of the name.
  [
    /(?<=^\W*(?:\d+[.)]\s*)?(?:[a-z]+\.? )?[a-z][a-z-]{3,}) od(?= \d[\d.]* ?(?:m[cg]g?|g)\b.*(?:\b(?:bd|bid|tds|twice|thrice|(?:2|3) times)\b|morning.*night|\d ?- ?\d ?- ?\d)| 1 ?- ?[01] ?- ?1\b)/i,
    "",
  ],
  // "Taxim -O 200"
  [/(?<=[a-z]{3}) -(?=[A-Z]{1,2} ?\d)/g, "-"],
  // "Before breakfast,14 units before dinner"
  [/(?<=[a-z)]),(?=\d)/gi, ", "],
  // "60,000 units"
  [/(?<=\b\d{1,3}),(?=\d{3}\b)/g, ""],
  // "Once daily (N)"
  [/(?<=\b(?:od|daily|a day) ?)\(([maen])\)/gi, "$1"],
  // What labels a cell says nothing itself: "Dose: 1 tab   Frequency: once a day".
  [
    /\b(?:duration|period|(?:for |no\.? of |number of )?days)\s*[:=]+\s*(\d+)(?:\s?d\b)?(?!\d|\s*(?:[-/]|to|d|w|m|y))/gi,
    "x $1 days",
  ],
  [
    /\b(?:(?:qty\.?|quantity|amount) per )?dos(?:e|age)\s*[:=]+\s*([1-9]|½)(?=\s*(?:$|[;|,/]|- [a-z]|[a-z]{3,}\s*[:=]))/gi,
    "$1 each",
  ],
  [/\b(?:times )?(?:per|a|in a|each) day\s*[:=]+\s*([1-4])(?![\d.])/gi, "$1 times a day"],
  [
    /\b(?:(?:(?:(?:qty\.?|quantity|amount) per )?dos(?:e|age)|freq(?:uency)?|duration|route|tim(?:e|ings?)|when|how (?:often|long|much|to take)|schedule|period|(?:dosage )?form|(?:special )?instructions?|directions?|remarks?|notes?|comments?|for)\s*[:=]+|(?:sig(?:na)?|dur)\b[.:]*)\s*/gi,
    "",
  ],
  [/\b(?:qty|quantity)\W*\d+(?: ?(?:tab|cap)\w*)?(?=\s|$)/gi, ""],
  // "Not more than five days"
  [
    /\b(?:(?:not|no|never) (?:(?:more|longer) than|beyond|exceeding)|at (?:the )?most|max(?:imum)?(?: of)?) (?=\d+ (?:days?|weeks?|months?)\b(?! (?:an?|per|in)\b))/gi,
    "for ",
  ],
  // "Till 5 days", and neither "till 12 weeks" of pregnancy nor "till 5 days after"
  [
    /\b(?:till?|until|up ?to) (?=(?:\d{1,2} days?|[1-5] weeks?)\b(?! (?:after|before|of|old|an?|per|in)\b))/gi,
    "for ",
  ],
  [/\bup ?to (?=[1-4]\d ?w(?:ee)?ks?\b)/gi, "until "],
  // "Subah 8 baje", "raat 10 baje"
  [/\bmorning (\d\d?) baje\b|\b(\d\d?) baje (?:in the )?morning\b/gi, "at $1$2 am"],
  [/\b(?:evening|night) (\d\d?) baje\b|\b(\d\d?) baje (?:in the )?(?:evening|night)\b/gi, "at $1$2 pm"],
  // Nobody takes 0.4 of a capsule.
  [/(?<![\d.])(\d*\.\d+)(?= ?cap)/gi, "$1 mg ;"],
  // "Stamlo 2:5", "Alprax 0,25", "Eltroxin 12,5 mcg", and not "Warf 2,5 days"
  [/(?<=[a-z] \d):(?=[2-9](?!\d))|(?<=[a-z] 0)(?:,|\. )(?=\d)/gi, "."],
  [/(?<=[a-z] (?:2|7|12|37|62))(?:, ?|\. )(?=5 ?(?:$|;|m[cg]g?\b|[obt]ds?\b|hs\b|1 ?-|0 ?-))/gi, "."],
  [/(?:\bhalf(?: an?)?|½|\b1\/2) h(?:ou)?r/gi, "30 min"],
  [/\ban hour\b/gi, "1 hour"],
  [/\bb4(?= (?:food|meals?|b\/f|breakfast|lunch|dinner|bed|sleep)\b)/gi, "before"],
  // "Thyrox 75 - 1 tab - 6 am"
  [
    /(?<=[a-z] \d[\d.]*) ?[-–—]+ ?([1-9½] ?(?:tab|cap)[a-z]*) ?[-–—]+ ?(?=\d?\d(?:[.:]\d\d)? ?[ap]\.?m\b)/gi,
    " $1 at ",
  ],
  // "Subah shaam 1-1", and not "morning and night 1-2 puffs"
  [
    /\bmorning\W{1,3}(?:and )?(evening|night)\W{1,3}([1-3½]) ?- ?([1-3½])(?! ?(?:[-\d/.]|tab|cap|puff|drop|spray|ml|units?\b|tsp|spoon))/gi,
    "$2 tab morning, $3 tab $1",
  ],
  // "1 and half tab", "1 1/2 tab"; the 1 of "Amaryl 1 1/2 tab" may be its strength.
  [/(?<![\d./])([1-9]) (?:and|&) (?:a )?half\b/gi, "$1½"],
  [/\(half\)/gi, "½ tab"],
  [/\b12 ?n(?:oon)?\b/gi, "12 pm"],
  [
    /\bb['’ /]?fast\b|\btiffin\b|(?<=(?<!\bnot )\bbefore )(?:(?:the |your )?(?:morning|bed) )?tea\b(?! (?:or|coffee))/gi,
    "breakfast",
  ],
  [/\b(?:night|evening) meal\b/gi, "dinner"],
  // "1 empty stomach, 2 at bedtime"
  [/(?<![\d./-] ?)\b([1-3½]) (?:on )?(?:an )?empty stomach(?=,? (?:and )?[\d½])/gi, "$1 before breakfast"],
  // "1 b d p c", as hands write it
  [/(?<=[\d½] )([obt]) d(?: (s))?\b/gi, "$1d$2"],
  // "T D S" and "B D", also behind a name or a unit
  [/(?<=[a-z\d)½] )([BT])\.? D(?:\.? ?(S))?(?![\w-])/g, "$1D$2"],
  [/(?<=[a-z\d] )h s\b/gi, "hs"],
  [/(?<=[a-z\d] )([ap]) c\b/gi, "$1c"],
  [/\btoday (?:and|&) tomorrow\b/gi, "for 2 days"],
  // What is taken today is taken once, and not what begins or was changed then.
  [
    /\b(?:start(?:ing)? )?fro(?:m|rn) (?:today|tonight|tomorrow|now)\b|(?<=\b(?:start(?:s|ed|ing)?|begin(?:s|ning)?|begun|since|changed|increased|reduced|decreased|added|seen|issued)) (?:today|tonight|tomorrow)\b|\b(?:today|tonight|tomorrow) onwards?\b/gi,
    "",
  ],
  [/\b(?:tonight|tonite|today (?:at )?night)\b/gi, "once only at night"],
  [/\b(?:today|tomorrow|(?:aaj|kal)(?! se\b)|(?:1|one) (?:day|night|evening|morning) only)\b/gi, "once only"],
  // "1-0-0 (M W F)"
  [/\bM([ ,/-]*)W\1F\b/g, "Mon, Wed, Fri"],
  [/\bT(?:ue?)?([ ,/-]*)Th\1S(?:at?)?\b/g, "Tue, Thu, Sat"],
  // On alternate days, after dinner, or as directed
  [/\bA\/D\b/gi, UNSURE],
  [/(?<=(?:\d ?- ?[\d½]|\b(?:OD|daily)) )AD\b/g, UNSURE],
  [/\b12 ?midnight\b/gi, "12 am"],
  [/(?<=\d) ?nights\b(?! (?:an?|per)\b)/gi, " days"],
  [/(?<=\d) ?(?:mos?|mn?ths?)\b/gi, " months"],
  [/\bhalf(?: an?)?(?= (?:tab|cap))/gi, "½"],
  [/\b(?:immediately|soon|just|right) (?=(?:after|before) (?:food|meals?|breakfast|lunch|dinner)\b)/gi, ""],
  // "At night x 10 days, later only if itching"
  [/[,;] later(?= (?:only )?(?:if|when|sos)\b)/gi, ", then"],
  [
    /\bhalf(?= (?:od|bd|bid|tds|tid|qid|hs|(?:after|before|with) (?:food|breakfast|lunch|dinner))\b)/gi,
    "½ tab",
  ],
  [
    /\bhalf(?= (?:at \d|(?:(?:in|at) )?(?:the )?(?:morning|(?:after)?noon|evening|(?:bed|night))))/gi,
    "½ tab",
  ],
  [/(?<![\d./])1\/2(?![\d./])/g, "½"],
  [/(?<![\d./])1\/4(?![\d./])/g, "¼"],
  // "Warf 3/4 mg" is 3 or 4.
  [/(?<![\d./])3\/4(?![\d./]| ?mg)/g, "¾"],
  // No syrup has a strength of 1.
  [
    /(?<=[a-z] )([1-9]) (?=[½¼¾] ?(?:t\.?s\.?[pf]|tbsp|tea|table|spoon|ml|cap ?ful|sachet|measure)\w*)/gi,
    "$1",
  ],
  [/(?<![\d.a-z]|\b(?!(?:m[cg]g?|g|ml|take)\b)[a-z]+ )([1-9]) (?=[½¼¾])/gi, "$1"],
  [
    /\b(?:(with|after|before) )?(?:(?:(?:each|every|all)(?: of)?(?: (?:the|her|his|your))?|the) (?:three|3) (?:main )?meals|(?:each|every) (?:main |major )?meals?)\b(?!.*\b(?:times|tds|tid|thrice)\b)/gi,
    "3 times a day $1 meals",
  ],
  [/\b(?:each|every) meals?\b/gi, "meals"],
  // Until when it is taken at least.
  [
    /\b(?:(?:and|then|to|till?|until) )*(?:be )?(?:continued? )?(?:(?:the )?next (?:visit|review|follow[- ]?up)|(?:then|till?|until|and) (?:the )?(?:review|follow[- ]?up|consult\w*))\b/gi,
    "",
  ],
  [APART, ""],
  // What the numbers of "1-0-1" stand for: "(M-A-N)"
  [
    /(?<=[\d½] ?- ?[\d½]\W*)\b(?:m|morning) ?[-/] ?(?:a|n|(?:after)?noon) ?[-/] ?(?:(?:e|evening) ?[-/] ?)?(?:n|night)\b/gi,
    "",
  ],
  [
    /\b(?:[qg]|every) ?(\d+) ?h(?:(?:ou)?rs?|ourly|rly)?\b|\b(\d+)(?:th)?[ -]?h(?:ou)?r?ly\b/gi,
    "every $1$2 hours",
  ],
  [/\b([1-4]) ?(?:(?:x|×|times) ?(?:\/ ?(?:day|d)|(?:a|per) day|daily)|\/ ?(?:day|d))\b/gi, "$1 times a day"],
  // "12H" below "Frequency"
  [
    /(?<!\b(?:x|for|after|in|within|gap|every|last|next|of|before) ?|\d\.|[\d-] ?)\b(6|8|12|24) ?h\b(?! ?[/-])/gi,
    "every $1 hours",
  ],
  [/\bper day\b/gi, "a day"],
  // "At 8 in the morning", "9 o'clock at night"
  [/\b(?:at )?(\d\d?) o['’]?clock\b/gi, "at $1"],
  // "Amlong AT 1 morning" is one, and nobody takes it at one.
  [/\bat (0?[4-9](?:[.:]\d\d)?|1[01](?:[.:]\d\d)?) (?:in the )?morning\b/gi, "at $1 am"],
  [
    /(?:\bat|(?<=\bat \d\d?(?:[.:]\d\d)? am),? (?:and|&)) (0?[4-9]|1[01]) (?:(?:at|in the) )?(?:evening|night)\b/gi,
    " at $1 pm",
  ],
  [/\b(\d\d)(\d\d) ?h(?:ou)?rs?\b/gi, "$1:$2"],
  [/(?<!\b\d )\bqd\b/gi, "OD"],
  [/\beach (?=day|morning|evening|night)/gi, "every "],
  [/(?<=\b(?:tab(?:let)?s?|caps?|days?|times|once|twice|thrice|\d)) ?\/ ?(?=(?:day|week)\b)/gi, " a "],
  // "1 x 3 x 5"
  [/(?<![\d./-])([1-9½]) ?[x×] ?([1-4]) ?[x×] ?(\d+)(?=\s*$)/gi, "$1 tab $2 times a day x $3 days"],
  [/(?<![\d-])1(?:-1){4}(?![-\d])/g, "5 times a day"],
  // "1 x 3 x 5 days"
  [
    /(?<![\d./-])([1-9½]) ?[x×] ?([1-4])(?= ?(?:$|[x×;,(]|(?:for|after|before|with|daily|in|at|morning|night|empty)\b)|\s+\d+ ?(?:d|days?|weeks?|months?)\b)/gi,
    "$1 tab $2 times a day",
  ],
  [/(?<=\d) ?[x×] ?(?=(?:od|bd|bid|tds|tid|qid|hs)\b)/gi, " "],
  // "BD x 7" may be how many to buy: it is no longer than that.
  [
    /(?<=(?:\b(?:od|bd|bid|tds|tid|qid|hs|daily|morning|noon|evening|night|food)|\d ?- ?\d) ?)[x×] ?(\d{1,2})(?=\W*$| (?:[ab]bf|[ap]c|[ab]\/f|(?:after|before|with) (?:food|meals?|breakfast))\W*$)/gi,
    " x $1 days",
  ],
  // So is the 5 of "Augmentin 625 BD 5", and not that of "Amlodipine OD 5" or "Syp. Ascoril BD 5".
  [
    /(?<=\d.* (?:od|bd|bid|tds|tid|qid|hs|[01]-[01]-[01]) )(?<!\b(?:sy[pr]|syrup|susp|drops?|inj)\b(?!.*\d ?(?:ml|drops?|units?)\b).*)([3-9]|[1-9]\d)(?=\W*$)/gi,
    "x $1 days",
  ],
  [/[☀🌞🌅]️?/gu, " morning "],
  [/[⛅🌤🌥]️?/gu, " noon "],
  [/[☾🌙]️?/gu, " night "],
  [/\bs[il]c\b/gi, "s/c"],
  [/\bat once\b/gi, ""],
  [/\b\d+ ?(?:iu|units?) ?\/ ?ml\b/gi, ""],
  // "X suspension (200 mg in 5 ml)"
  [/\((\d+ ?mg) (?:in|per) (?:each )?(\d+ ?ml)\)/gi, "$1/$2"],
  [/\b(?:till?|until|up ?to) (?:the age of )?\d+ (?:years?|months?|yrs?) (?:of age|old)\b/gi, ""],
  // When a clinic is open
  [/\b\d?\d(?:[:.]\d\d)? ?(?:[ap]\.?m\.?)? ?to ?\d?\d(?:[:.]\d\d)? ?[ap]\.?m\b/gi, ""],
  // "3-4 times a day"
  [/(?<![\d-])(?:1 ?(?:-|to|or) ?2|2 ?(?:-|to|or) ?3|3 ?(?:-|to|or) ?4)(?= times\b)/gi, UNSURE],
  [/\b(?:before ?\/ ?after|after ?\/ ?before) (food|meals?)\s*[:=]+\s*(before|after)\b/gi, "$2 $1"],
  // "Before / after" is with or without food.
  [/\b(?:before ?\/ ?after|after ?\/ ?before)(?: (?:food|meals?))?\b(?!\s*[:=])/gi, " "],
  // "8 am → 1"
  [/\b(\d?\d(?:[.:]\d\d)? ?[ap]\.?m)\s*[→=:-]\s*([1-9]|½)(?=\s*(?:$|[,;]|tab|cap))/gi, "$2 at $1"],
  [
    /\b(?:never|not) (?:daily|every day)\b|\b(?:even (?:if|when)|also (?:if|when) (?:(?:you|he|she) (?:are|is|feels?|do(?:es)?) )?(?:not|ill|sick|well|better|fine)|(?:also|even) on the (?:day|morning))\b[^,;.()]*/gi,
    "",
  ],
  // "Every day, Sunday also" excludes none.
  [
    /\b(?:also|even|including) (?:on )?(?:satur|sun)days?\b|\b(?:satur|sun)days? (?:also|too|included)\b/gi,
    "",
  ],
  // "20 mg: 3 tablets (60 mg)"
  [/(?<=\d ?m[cg]g?\b.*\b\d ?(?:tab(?:let)?s?|cap(?:sule)?s?)(?: together)?) ?\(\d[\d.]* ?m[cg]g?\)/gi, ""],
  // "One (1) tablet", "for 5 (five) days", "2 tsp (10 ml)"
  [/\b(?:one|two|three|four|five|six|seven|ten)\s*\((\d+)\)/gi, "$1"],
  [/(?<=\d ?(?:tsp|tsf|tbsp|(?:tea ?|table ?)?spoon(?:ful)?s?)) ?\(\d+ ?ml\)/gi, ""],
  [/(?<=\d ?)\((?:one|two|three|four|five|six|seven|eight|nine|ten|fifteen|thirty)\)/gi, ""],
  // "½ tab 2 pm"
  [
    /(?<=\b(?:tab(?:let)?s?|cap(?:sule)?s?|ml|units?|puffs?|drops?) )(?=\d?\d(?:[.:]\d\d)? ?[ap]\.?m\b)/gi,
    "at ",
  ],
  [/(?<=(?<![\d./])[1-9]?½ )(?=\d?\d(?:[.:]\d\d)? ?[ap]\.?m\b)/gi, "at "],
  // "10 ml in ½ glass of water", "20 ml + 60 ml hot water"
  [
    /(?:\b(?:in|with) |(?<=\d ?ml) ?\+ ?)(?:[\d½¼]+|an?|half(?: an?)?|one|some|plenty of)? ?(?:glass(?:es)?|cup|bowl|spoon(?:ful)?|little|lit(?:re|er)s?|ml)(?: of)?(?: [^\s\d,;]+){0,2} (?=water|milk|juice|saline)/gi,
    " with ",
  ],
  // "15 ml + 45 ml" is hardly two times a day.
  [/(?<![\d.])(\d+) ?ml ?\+ ?(?!\1 ?ml)\d+ ?ml\b(?! ?\+)/gi, `$1 ml ${UNSURE}`],
  // The 2 of "Glycomet GP 2 tablet: 1 tablet" belongs to the name.
  [/(?<=^[^;:,(]*[a-z] [2-9]\d*(?:[./]\d+)*) (?=(?:tablet|capsule) *(?:[:;,(]|-))/gi, " ; "],
  [
    /\b(?:(?:only|just) once|(?:single|one) dose(?: only)?)\b(?! (?:an?|per|in|every|daily)\b)/gi,
    "once only",
  ],
  [/(?<!\d ?)\bam ?(?:and|[&+/,]) ?pm\b/gi, "morning and night"],
  // "1 po q am", "OD (N)"
  [/\bpo\b/gi, ""],
  [/\bq ?hs\b|\bnocte\b|(?:\bonce )?\bnightly\b|(?<=\b(?:od|daily|a day) ?[-(]? ?)n\b(?![/.])/gi, "at night"],
  [
    /\bmane\b|(?<=\b(?:od|daily|a day) ?[-(]? ?)m\b(?![/.])|(?:\b(?:q|in) ?|(?<=\b(?:tabs?|caps?|puffs?|ml|m[cg]g?|drops?|stomach|od|daily) ))am\b/gi,
    "in the morning",
  ],
  // "Telma 40 om"
  [
    /(?<=(?:\d|\b(?:tabs?|caps?|m[cg]g?|ml)) )om\b(?=\W*(?:$|[,;(+×]|(?:x|and|for|before|after|empty)\b))/gi,
    "in the morning",
  ],
  [
    /(?:\b(?:q|in) ?|(?<=\b(?:tabs?|caps?|puffs?|ml|m[cg]g?|drops?|od|daily) ))pm\b|(?<=\b(?:od|daily|a day) ?[-(]? ?)e\b(?![/.])/gi,
    "in the evening",
  ],
  [/(?<=\b(?:od|daily|a day) ?[-(]? ?)a\b(?![/.])/gi, "in the afternoon"],
  // "ii BD"
  [/\bi(?= (?:od|bd|bid|tds|tid|qid|hs|tab|cap)s?\b)/g, "1"],
  [/\bii(?= (?:od|bd|bid|tds|tid|qid|hs|tab|cap)s?\b)/g, "2 tab"],
  [/\b([obt]ds?)(?=[ap][cf]\b)/gi, "$1 "],
  [
    /\b(?:before|while|at|when you) (?:(?:go(?:ing)? to|the) )?(?:sleep(?:ing)?(?: time)?|bed)\b|\b(?:on|before) retiring\b/gi,
    "at bedtime",
  ],
  [
    /\b(?:(?:when|as soon as) (?:he|she|you|i) (?:wakes?|gets?) up|(?:on|after) (?:waking|getting)(?: up)?|wake[- ]?up(?: time)?)\b/gi,
    "in the morning",
  ],
  [/\b[ep]\/?s\b(?=\W*$)/gi, "empty stomach"],
  // "Night after food 1"
  [/(?<=\b(?:food|meals?|breakfast|lunch|dinner) ?(?:[-–:=] ?)?)1(?=\s*(?:$|[,;]))/gi, "1 tab"],
  // "एक-एक गोली"
  [/(?<!\d ?-|- ?)(\d)-\1(?= ?tab)/g, "$1"],
  [/(?<=\b(?:before|after) )b\/?f\b/gi, "breakfast"],
  // "1 AF", "OD BF"
  [/(?<=(?:[\d½]|\b(?:od|bd|bid|tds|tid|qid|tabs?|caps?)) ?\(?)([ab])f\b/gi, "$1/f"],
  [/\bbbf\b/gi, "before breakfast"],
  [/\babf\b/gi, "after breakfast"],
  [/\bpre[- ]?(?=(?:food|meals?|breakfast|lunch|dinner)\b)/gi, "before "],
  [/\bpost[- ]?(?=(?:food|meals?|breakfast|lunch|dinner)\b)/gi, "after "],
  [
    /\b(?:(?:if|when(?:ever)?) )?(?:the )?(?:temp(?:erature)?|fever) (?:is )?(?:>|above|over|more than) ?/gi,
    "if fever > ",
  ],
  [/\b(if|when) t ?(?=[>≥])/gi, "$1 fever "],
  [/\bfor an? (?=(?:week|month)\b)/gi, "for 1 "],
  [/(?:\bfor|,) a fortnight\b/gi, " for 14 days"],
  [/(?:\. ?){3,}|_{3,}/g, " ; "],
  // "OD 1 - 5 days" is one each time.
  [/(?<![\d./-] ?)\b1\s*[-–—−]+\s*(?=(?:[3-9]|\d\d) ?(?:days?|weeks?|months?)\b)/gi, "1 ; "],
  [/[-–—−]{2,}|[–—−]/g, "-"],
  // "1 - 0 - 1 - 5 days" is three times of day.
  [/(?<=[\d½] ?- ?[\d½]|[a-z)])\s*-\s*(?=\d+ ?(?:days?|weeks?|months?)\b)/gi, " ; "],
  // "1 - - 1" is a dose for each time of day.
  [/(?<=[a-z\d] +)([\d½]) - - ([\d½])(?![\d.]| ?(?:[-/]|d\b|days?|weeks?|months?))/gi, "$1-0-0-$2"],
  [/(?<=[a-z\d] +)([\d½]) - -(?= \d+ ?(?:d|days?|weeks?|months?)\b)/gi, "$1-0-0"],
  // "10 ml + 10 ml + 10 ml"
  [/(\d+ ?(?:ml|puffs?|drops?|units?|tsp)) ?\+ ?(?=\d+ ?(?:ml|puffs?|drops?|units?|tsp)\b)/gi, "$1 - "],
  [/(?<=[a-z\d] +)- - ([\d½])(?![\d.]| ?(?:[-/]|d\b|days?|weeks?|months?))/gi, "0-0-$1 "],
  [/(?<=(?:[a-z)]|[a-z] \d\d[\d.]*) +)- ([\d½]) -(?=\W*$)/gi, "0-$1-0"],
  // "1 - 1" is two times, whether the dash joins them or is the noon; in "Glycomet GP 1 - 1" the first is its name.
  [
    /(?<![./+-] ?|\b[12] ?|\b(?!(?:tab|cap|m[cg]g?|ml|gm?) )[a-z]{1,3} (?=[12½] ?-))([12½]) ?([+-]) ?\1(?= *(?:$|[,;(]|x\b|\d+ *(?:$|[;,(]|days?|weeks?|months?|d\b)|(?:after|before|with|for|on|do not|don['’]?t|never|life)\b))/gi,
    "$1-0-$1 ",
  ],
  [
    /(?<![\d./+-] ?)\b(\d+) ?(ml|puffs?|drops?|tabs?|caps?|units?|u|tsp) ?- ?(\d+) ?\2(?! ?-| ?\d(?!\d? ?(?:d|days?|weeks?|months?)\b)| ?(?:morning|noon|evening|night))/gi,
    "$1-0-$3 $2 ",
  ],
  // "1 +0+ 0"
  [/(?<=(?<![\d.])[0-3½]) ?\+ ?(?=[0-3½](?![\d.]))/g, "-"],
  // "5 ml x 3 5 days", and not "5 ml x 10 days"
  [
    /(?<=\d ?(?:ml|tsp|drops?|puffs?|spoons?) ?)[x×] ?([1-4])(?!\d)(?= *(?:$|[,;]|(?:[x×] *)?\d+ *(?:d|days?|weeks?)\b))/gi,
    "$1 times a day ; ",
  ],
  // "250 mg   2 daily" is mostly one twice a day.
  [/(?<=(?:\d|m[cg]g?|gm?|ml|\)) +)[2-4] (?=daily\b)/gi, `${UNSURE} `],
  // "Daily 1"; "daily 2 after food" may be one after each meal.
  [/\bdaily ([1-3½])(?= *(?:$|[x×,;(]|(?<=[1½] *)(?:after|before|with)\b))/gi, "$1 tab daily"],
  // "1 0 1" and "1/0/1"; in "1 1 0 1" the first may be a strength.
  [
    /(?<![\d.,/+-]|[.,/+-] |(?<!\d)\d )([01])( ?[ ,./:|·] ?)([01])\2([01])\b(?! ?[\d./+-](?!\d? ?(?:days?|weeks?|months?)\b))/gi,
    "$1-$3-$4 ",
  ],
  [/\s\|\s/g, " ; "],
  // In "Urimax 0.4 - 0-0-1" the first is how strong it is.
  [/(?<=\d) - (?=([\d½]+-){2,3}[\d½]+(?![\d-]))/g, " "],
  // In "Telma 40-1 morning" the last is how many.
  [
    /(?<=[a-z]{3} \d{2,3}) ?- ?(?=[1-3½](?: ?tab\w*)?\W*(?:$|(?:od|bd|tds|hs|before|after|with|morning|(?:after)?noon|evening|night)\b))/gi,
    " ; ",
  ],
  // "1OD", where a camera may read "10D"
  [/\b([1-3½]) ?(?=(?:od|bd|bid|tds|tid|qid|hs|sos|tab|cap)s?\b)/gi, "$1 "],
  [/(?<!x ?|for )\b10D\b(?=.*\d ?d)/gi, "1 OD"],
  // "x15d"
  [/\bx ?(\d+) ?d\b/gi, "x $1 days"],
  [
    /\b([1-9]\d{0,2}) ?d(?=\W*$|\s*[;|,/()]|\s+(?:- )?(?:(?:after|before|with|empty|on|[ap]c)\b|[ab]\/f))/gi,
    "$1 days",
  ],
  [/\bx ?(\d+) ?w\b/gi, "x $1 weeks"],
  [
    /\bx ?(\d+) ?m\b|(?<=\b(?:od|bd|bid|tds|tid|qid|hs|ac|pc) |\d ?- ?\d )(\d) ?m\b(?=\W*$)/gi,
    "x $1$2 months",
  ],
  // "8-2-8" are hours, and never eight tablets.
  [/(?<![\d.-])[6-9]-[12]-(?:[6-9]|10)(?![\d-]| ?(?:u|iu|units?|ml)\b)/gi, UNSURE],
  // Drops that are taken less often each week
  [/(?<![\d-])(?:\d-)*4-3-2-1(?![\d-])/g, UNSURE],
  [
    /\b(?:on )?(?:alt(?:ernat(?:e|ing))?[ .]* (day|night|nite|morning)s?|every other (day|night)|every (?:2nd|second) (?:day|night)|(?:once )?(?:every|in) 2 days|eod|qod)\b|(?<=\d |\b(?:od|bd|hs|morning|night|m[cg]g?) )alt(?:ernat(?:e(?:ly)?|ing))?\b\.?(?=\W*$)/gi,
    "on alternate days",
  ],
  [/\b(?:every|each) (?:third|3rd) (?:day|night)\b/gi, "every 3 days"],
  [/\b(?:every|each) (\d+)th day\b/gi, "every $1 days"],
  [/(?<=(?:[\d½¼¾]|\b(?:one|two|half)) ?)t\.?s\.?f\b/gi, "tsp"],
  [/(?<=\d ?)dps?\b/gi, " drops"],
  [/\b(?:mrng|mng)\b/gi, "morning"],
  [/(?<=\b(?:morning|noon|evening) )n(?= [a-z]{4})/gi, "and"],
  // Digoxin is taken on five days of each week.
  [/(?<=\b(?:digox\w*|lanoxin|cardioxin)\b.*)(?<![\d/])([2-6])\/7\b(?![./]\d|\/)/gi, "$1 days a week"],
  [/(?<![\d/])(\d+)\/7\b(?![./]\d|\/)/gi, "$1 days"],
  [/(?<![\d/])(\d+)\/52\b(?![./]\d|\/)/g, "$1 weeks"],
  // "27/12" is a day, and so is the end of "05/12 - 10/12".
  [
    /(?<![\d/]|\d\/\d\d? ?[-–] ?|\b(?:till?|until|from|on|to|before|after|since|started|begun) )([1-9]|1\d|2[0-4])\/12\b(?![./]\d|\/| ?[-–] ?\d)/g,
    "$1 months",
  ],
  [/(?<=\d) ?m(?:l|i|il|1)\b/gi, " ml"],
  [/(?<=\d) ?u\b/gi, " units"],
  [/(?<=\b|\d)x(?=\d)/gi, " x "],
  [/\baft\b(?=\W*(?:food|meal|breakfast|lunch|dinner))/gi, "after"],
  [/\bbef\b/gi, "before"],
  [/\bmorn?\b/gi, "morning"],
  // "Aft di nner", where a word was torn
  [/\baft (?!(?:x|for|daily|with|and|on|to|in)\b)(?=[a-z]{2})/gi, "after "],
  [/\baft\b|(?<=\b(?:od|bd|tab|cap)s? )a\/n\b/gi, "afternoon"],
  [/\beve\b/gi, "evening"],
  [/\b(?:ngt|nite|nig)\b/gi, "night"],
  // A column for the dose before the one for the times: "500 mg 1 1-0-1".
  [/(?<=\d ?(?:m[cg]g?|g|ml|iu|units?) +)1 +(?=[01]( ?- ?)[01]\1[01]\b)/gi, ""],
];

/** What is counted: "2 tabs", "½ tsp", "12 units". */
export const UNIT =
  "(?:units?|iu|pills?|globules?|packets?|kits?|tab(?:let)?s?|cap(?:sule)?s?|ml|drops?|puffs?|inhalations?|sachets?|amp(?:oule)?s?|(?:tea ?|table ?)?spoon(?:ful)?s?|tsp|tbsp|scoops?|sprays?|pumps?|lozenges?|respules?|inj|vials?|each(?! (?:meal|morning|night|evening|day|time|nostril|side|eye|ear)))";

const countWithUnit = `[\\dx×½¼¾][\\d.½¼¾]*(?: ?(?:${UNIT}|m[cg]g?)(?:\\(s\\))?)?`;

const countsWithUnits = new RegExp(
  `(?<![\\w.])${countWithUnit}( ?- ?)${countWithUnit}(?:\\1${countWithUnit}){1,2}(?![\\w-]| ?(?:times?|days?|weeks?|months?|hours?|morning|noon|evening|night)\\b)`,
  "gi",
);

const NUMBERS = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

/** "One in the morning", "for five days" */
const inLetters = new RegExp(
  `\\b(${NUMBERS.join("|")})(?= (?:and (?:a )?half|morning|noon|evening|night|in the|at|after|before|with|each|every|times?|od|bd|bid|tds|tid|qid|hs|tab|cap|puff|drop|sachet|(?:tea |tea|table |table)?spoon|spray|scoop|hour|daily|day|week|month|a day)| ?(?:$|[,;.]))`,
  "gi",
);

/** "5 ml - X - 5 ml" is "5-0-5 ml". */
function unitLast(counts: string) {
  // "1 tab - 1 - 0 - 1" is one each time.
  const [each = "", rest = ""] = counts.split(/ ?- ?(.*)/);
  if (/[a-z]{2}/i.test(each) && /^[\d½](?: ?- ?[\d½]){2}$/.test(rest)) return `${each} ; ${rest}`;
  // So is "40 mg - 1 tab - 1 time".
  if (
    /\d ?m[cg]g?$/i.test(each) &&
    /^[0-2½](?: ?(?:tab|cap)[a-z]*)?(?: ?- ?[0-2½](?!\d| ?m[cg]))*$/i.test(rest)
  )
    return `${each} ; ${rest}`;
  const [unit = ""] = /(?<![a-z])(?!tab|cap)[a-z]{2,}/i.exec(counts) ?? [];
  const numbers = counts
    .split("-")
    .map((count) => (/^ ?[x×]/i.test(count) ? "0" : count.replace(/[a-z(].*/i, "").trim()));
  return `${numbers.join("-")} ${unit}`.trim();
}

const PART =
  "(?:(?:in(?: the)?|[\\d-]* ?min(?:ute)?s? before|before|after|at|with|every|and) )*(?:morning|breakfast|(?:after)?noon|lunch|evening|dinner|supper|(?:mid)?night|bed ?time|hs|(?<!sitz )bath(?:ing|time)?)\\b";

const besidePart = (sign: string) =>
  new RegExp(`\\s*(?:${sign})(?=\\W{0,3}${PART})\\s*|(?<=${PART}\\W{0,3})(?:${sign})\\s*`, "gi");

const EMPTY_BOX = "[☐□▢❏❑◻✗✘]|\\[\\s*[\\]J]|\\(\\s*\\)";
const TICKED_BOX = "[☑☒✓✔√✅]|\\[\\s?[xv✓✔√]\\s?\\]|\\(\\s?[✓✔√]\\s?\\)";
const anyBox = new RegExp(`${EMPTY_BOX}|${TICKED_BOX}`, "gi");
const boxFirst = new RegExp(`^[•\\d.)\\s]*(${anyBox.source})(?!\\W{0,3}${PART})`, "i");
const boxLast = new RegExp(`(?<!${PART}\\W{0,3})(${anyBox.source})\\W*$`, "i");

/** Whether the box beside a medicine is ticked, where it has one: those beside times of day tell when to take it. */
export function isTicked(text: string) {
  const isOnly = text.match(anyBox)?.length === 1;
  const [, box] = boxFirst.exec(text) ?? (isOnly ? boxLast.exec(text) : undefined) ?? [];
  return box === undefined ? undefined : new RegExp(TICKED_BOX, "i").test(box);
}

/** Whether a text names a time of day, or counts for each. */
export const ownTime = new RegExp(`\\b${PART}|\\d-[\\d½]+-[\\d½]|\\d ?[ap]\\.?m\\b`, "i");

const whenOrHow = `\\b(?:${PART}|(?:food|meals?|milk|empty stomach|sos|prn|(?:if|when|as) (?:needed|required))\\b)`;

/** When, or with what, it is not taken: "never at night", "not to be taken with Combiflam", "khali pet na lein", "dopahar chhod kar" */
export const NOT_THEN = new RegExp(
  `(?<!\\b(?:if|when) )\\b(?:not?|never|avoid|without|don['’]?t)\\b(?! (?:fail|miss|skip|stop|forget|driv|screen|tea|coffee|alcohol|cold|heavy))[^.,;()\\d]{0,20}${whenOrHow}|\\bnot to be (?:taken|given|used) (?:(?:(?:together|along) )?with [a-z]+|(?:while )?lying(?: down)?)|\\b(?:off|removed?) (?:at |in the |by )?${PART}|${whenOrHow}\\s*(?:(?:na|nahi+n?|mat|off|chh?od(?:kar|ke)?)\\b|(?:न|ना|नहीं|मत|छोडकर|छोडके|छोड)(?![\\u0900-\\u0963]))`,
  "gi",
);

export const startsWithTime = new RegExp(`^${PART}`, "i");

const countFirst = new RegExp(
  `(?<![\\d.])(?:(?:[1-9]?[½¼¾]|\\d)(?: ?${UNIT})?|\\d+ ?(?:units?|iu|ml)) ?$`,
  "i",
);

const countBehind = new RegExp(
  `(${PART})\\s*(?:[-:=→]\\s*)?((?:[1-9]?[½¼¾]|[1-4](?= ?- ?${PART})|\\d(?![\\d./]| ?-))(?: ?${UNIT})?|\\d+(?:\\.\\d+)? ?(?:units?|ml))(?=\\s*(?:$|[,;(+&]|- ?${PART}|(?:and|for|x|after|before|with|\\d+ (?:days|min))\\b|${PART}))`,
  "gi",
);

const noneThen = new RegExp(`(?<![\\d.,/-]|(?<!\\d)\\d )0 ?(?:${UNIT})? ?${PART}`, "gi");

const ticked = besidePart("[☑✓✔√●]|[[(] ?[x✓✔√] ?[\\])]");
const unticked = besidePart("[☐□✗✘○]|[[(] *[\\])]");

/** "Morning 1 Noon - Night x"; the 5 of "night   5 days" is no sign. */
const signsBehind = new RegExp(
  `(?<!(?<![\\d.])[1-4½]\\s*)(?:${PART}\\s*[:=]?\\s*(?:[-–—×v]|x(?! ?\\d)|\\d?½|\\d(?! ?(?:days?|weeks?|months?)\\b))(?![\\w-])\\s*){2,}`,
  "gi",
);

/** In "Morning - noon - night 1" the dashes may only join them: it can be one each time, or one at night. */
const joined = new RegExp(`^(?:${PART} ?[-–—] ?)+${PART}\\s*([\\d½]+)\\s*$`, "i");

function signsInFigures(signs: string, areTicks: boolean) {
  const [, count] = (!areTicks && joined.exec(signs)) || [];
  // Nobody takes five: they are days.
  if (count)
    return Number(count) > 4
      ? signs.replace(/ ?[-–—] ?/g, ", ").replace(count, "; $&")
      : `${signs} ${UNSURE}`;
  return /[1-9½]|\bv\b/.test(signs)
    ? signs.replace(/[-–—×]|\bx\b/gi, " 0 ").replace(/\bv\b/gi, " 1 ")
    : signs;
}

/** "☐ Morning ☑ Noon" as "0 Morning 1 Noon". Where not all have a sign, an empty box may not have been read. */
function ticksInFigures(written: string) {
  // "☑ after food" tells nothing of a time.
  const text = written
    .replace(/[☑✓✔√]\s*(?=(?:(?:after|before|with) (?:food|meals?)|only|if)\b)/gi, "")
    .replace(/[☐□]\s*(?:after|before|with) (?:food|meals?)\b/gi, "")
    // The edge of a box: "[]1Noon"
    .replace(/(\[\s*\]) ?1 ?(?=[A-Z])/g, "$1 ");
  const count = (said: string, written: RegExp) => said.match(written)?.length ?? 0;
  const ticks = count(text, ticked);
  const said = text
    .replace(ticked, " 1 ")
    .replace(unticked, " 0 ")
    .replace(signsBehind, (signs) => signsInFigures(signs, ticks > 0));
  // A camera can take "[ ]" for "1 1".
  const isWhole =
    !ticks ||
    (!/\b1 1\b/.test(text) && ticks + count(said, / 0 /g) >= count(text, new RegExp(`\\b${PART}`, "gi")));
  // "[J Morning" was a box.
  const isTorn = count(text, /\[/g) !== count(text, /\]/g) && ownTime.test(text);
  return isWhole && !isTorn ? said : `${said} ${UNSURE}`;
}

/** "Morning 1, noon 0, night ½" as "1 morning, ½ night". */
function countsBefore(text: string) {
  const at = text.search(new RegExp(PART, "i"));
  const parts = text.match(new RegExp(`\\b${PART}`, "gi")) ?? [];
  // The 5 of "Amlong 5 night 1" is how strong it is.
  const isStrength =
    /[a-z]{3} \d $/i.test(text.slice(0, at)) && text.match(countBehind)?.length === parts.length;
  const isBefore = at < 0 || (countFirst.test(text.slice(0, at)) && !isStrength);
  // The 3 of "Azithral 500   morning   3" may be its days.
  if (!isBefore && parts.length === 1 && new RegExp(`${PART}\\s+[3-9]\\s*$`, "i").test(text))
    return `${text} ${UNSURE}`;
  return (isBefore ? text : text.replace(countBehind, "$2 $1")).replace(noneThen, "");
}

const countInWords = "(?:nil|zero|none|half|one|two|[\\d½])(?![\\w½])";

/** "half - nil - half" */
const countsInWords = new RegExp(`(?<![\\w½-])${countInWords}(?: ?[-–—] ?${countInWords}){2,3}`, "gi");

const CIRCLED = "⓪①②③";

/** "● ○ ●" and, as cameras read it, "l-O-l" are "1-0-1". */
const inFigures = (text: string) =>
  text
    // "2 puff -- 0 -- 2 puff"
    .replace(
      /(?<=\d ?(?:puffs?|ml|drops?|units?|tsp|tabs?|caps?)? ?)[-–—]{2,}(?= ?\d+ ?(?:(?:puffs?|ml|drops?|units?|tsp|tabs?|caps?)\b|[-–—]{2,} ?\d+ ?(?:puff|ml|drop|unit|tsp|tab|cap)))/gi,
      "-",
    )
    // "Ultracet - 1 - 0-0-1" is one, at night, and the 2 of "Amaryl 2 - 1-0-1" is how strong it is.
    .replace(/(?<=\s)([-–—]\s+)?([1-3½])\s+[-–—]\s+(?=[0-3½]-[0-3½]-[0-3½](?![\d-]))/g, (_, dash, count) =>
      dash && /[1½]/.test(count) ? `${count} tab ; ` : `${count} `,
    )
    // "1—0— 1"
    .replace(
      /(?<![\w./–—-] ?)([0-3½])\s?[–—-]\s?([0-3½])\s?[–—-]\s?([0-3½])(?![\w./]| ?[–—-]| ?(?:d|days?|weeks?|months?)\b)/g,
      "$1-$2-$3",
    )
    .replace(/[⬤⚫◉⦿🔘]\uFE0F?|[([][•●*][)\]]/gu, "●")
    .replace(/[◯⚪⭘❍◌]\uFE0F?/gu, "○")
    .replace(/[⓪①②③](?= ?[-–—])|(?<=[-–—] ?)[⓪①②③]/g, (sign) => String(CIRCLED.indexOf(sign)))
    .replace(countsInWords, (counts) =>
      counts
        .replace(/nil|zero|none/gi, "0")
        .replace(/half/gi, "½")
        .replace(/one/gi, "1")
        .replace(/two/gi, "2"),
    )
    // "1 —— 1", "1 —— x", "1 —— ——": nothing is taken at the dash. "1 -- 1 -- 1" has none left over.
    .replace(
      /(?<=\s)(?<![\dOxX½] ?[-–—]+ )([1-3½xX]) [-–—]{2,} (?:([1-3½xX])(?!\S| ?(?:day|week|month|tab|cap)| [-–—]+ ?[\dOxX½])|[-–—]{2,}(?!\S))/g,
      (_, one: string, last = "0") => `${one}-0-${last}`.replace(/x/gi, "0"),
    )
    // "1---X---1", "(1) (0) (1)", and not "Concor 5 ... 0-0-1 ... x 30 days"
    .replace(
      /(?<=(?<![\w.])[\dXx½]) ?[-–—_.]{2,} ?(?!x ?\d|[\dXx½](?: ?[-–] ?[\dXx½]){2}(?![\d-]))(?=[\dXx½](?![\w.]*[a-z\d]| ?(?:day|week|month|tab|cap)))/g,
      "-",
    )
    .replace(/[([]([\d½])[)\]]\s*[([]([\d½])[)\]]\s*[([]([\d½])[)\]]/g, "$1-$2-$3")
    // "M ● A ○ N ●"
    .replace(
      /\bM[ :=-]{0,3}([●○☑☐✓✗\d½])\s+A[ :=-]{0,3}([●○☑☐✓✗\d½])\s+(?:E[ :=-]{0,3}([●○☑☐✓✗\d½])\s+)?N[ :=-]{0,3}([●○☑☐✓✗\d½])(?!\w)/g,
      (_, ...signs: string[]) =>
        signs
          .slice(0, 4)
          .flatMap((sign) => (/[●☑✓]/.test(sign) ? "1" : /[○☐✗]/.test(sign) ? "0" : (sign ?? [])))
          .join("-"),
    )
    // "1 — O — 1", "1 + O + 1", "l/O/O"
    .replace(
      /(?<![\w.,/+-]|[\d.] ?[+/–—-] ?)([01lO½2])( ?[+/–—-] ?)([01lO½2])\2([01lO½2])(?!\w| ?[+/–—-] ?[\dO]|\.\d)/g,
      (all, one: string, _, two: string, three: string) =>
        /[lO]/.test(all) ? [one, two, three].join("-").replace(/O/g, "0").replace(/l/g, "1") : all,
    )
    .replace(/[●○](?: ?-? ?[●○]){2,3}|(?<![\w.])[01ilo½](?: ?- ?[01ilo½]){2,3}(?![\w.])/gi, (signs) =>
      signs
        .replace(/[^\w●○½]/g, "")
        .replace(/[●il]/gi, "1")
        .replace(/[○o]/gi, "0")
        .replace(/(?<=.)(?=.)/g, "-"),
    )
    .replace(/(?<=\d )B[0O]\b/g, "BD")
    .replace(/(?<!\S)0D\b/g, "OD")
    .replace(/(?<=\b\d?\d:)…0(?= ?[ap]\.?m)/gi, "00")
    // "50 meg", and "S mg", which may be 5 or 8
    .replace(/(?<=\d ?)m[eo]g\b/gi, "mcg")
    .replace(/(?<= )[SOBlI](?:\.?[SOBlI]){0,3}(?= ?m[cg]g?\b)/g, "…");

const beforeDaily = new RegExp(
  `^(?:${UNIT}|${NUMBERS.join("|")}|tds|tid|qid|qds|bid|half|miss|skip|once|twice|thrice|times?|food|meals?|breakfast|lunch|dinner|morning|(?:after)?noon|evening|night|bedtime|per|and|day|each|both|eyes?|nostrils?|sides?|mouth|oral(?:ly)?|water|milk|spacer|apply|take|use|locally|stomach|skin|face|scalp|not|never|only|pkts?|lit(?:re|er)s?|glass(?:es)?)$`,
  "i",
);

/** In "Zyxocef 200 thce daily" the word before it was misread, and "2 feeds a day" are twice. */
const withoutBroken = (text: string) =>
  text.replace(
    /(?<=(?:[a-z].*\d|\b(?:cream|ointment|gel|lotion|drops)\b).*\s)[a-z]{3,}(?= (?:a day|daily)\b)/gi,
    (word) => (beforeDaily.test(word) || findMedicines(word).length ? word : UNSURE),
  );

/** "1capsule 3times", where a paper's gaps are too narrow */
const tightCount = /(?<=(?<![\w.])\d)(?=(?:tablets?|capsules?|times)\b)/gi;

const plainLines = createCache<string>(5000);

/** A line in the words that are understood here. */
export const inPlainWords = (line: string) =>
  plainLines(line, () =>
    countsBefore(
      WAYS.reduce(
        (text, [written, plain]) => text.replace(written, plain),
        withoutBroken(ticksInFigures(inEnglish(mended(inFigures(line.replace(tightCount, " "))))))
          // "Two BD" is how many, where the 2 of "Amaryl 2 BD" is how strong it is.
          .replace(/\b(one|two|three|four)(?= (?:od|bd|bid|tds|tid|qid|hs)\b)/gi, "$1 tab")
          .replace(inLetters, (word) => String(NUMBERS.indexOf(word.toLowerCase()) + 1)),
      ).replace(countsWithUnits, unitLast),
    ),
  );

export const WEEKDAY = "\\b(?:mon|tue|wed|thu|fri|sat|sun)(?:s|nes|rs|ur)?(?:days?)?\\b(?<!\\bthe sun)";

/** "If vomiting stop", "Sat, Sun off": only then it is left away. */
export const stopsThen = new RegExp(
  `\\b(?:if|when(?:ever)?|in case of)\\b[^.;]{1,40}?\\b(?:stop|hold|skip|omit|off)\\b(?:\\W+stop\\b)?|(?:${WEEKDAY}\\W+)+(?:stop|off)\\b`,
  "gi",
);

/** "(night dose stopped)" beside "1-0-0": one dose of the day is over, and not the medicine. */
export const doseOver =
  /\(?\b(?:morning|(?:after)?noon|evening|night|bed ?time|second|third|extra)['’]?s? (?:doses?|tab(?:let)?s?|cap(?:sule)?s?|one)\W{0,3}(?:(?:is|was|now|has been) )*(?:stop(?:ped)?|off|discontinued?|cancelled|omitted|withdrawn|removed|not needed)\b\)?/gi;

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
      `\\b(?:once (?:an? |per |in a |every )?week(?:ly)?|weekly(?: once)?|1 (?:times? |tab |cap )?a week|(?<!\\b(?:reduc|decreas|increas|taper|cut|less|lower|rais)\\w*\\b[^.]{0,25})every week)\\b(?:\\W+(?:on |every )?${WEEKDAY})?|(?:\\b(?:every|on) )?${WEEKDAY}`,
      "gi",
    ),
    "Once a week",
  ],
  [
    /(?<!\ba )\b(?:from )?d(?:ay)? ?\d+ ?(?:to|-) ?(?:d(?:ay)? ?)?\d+\b(?!-\d)/gi,
    "On some days of the month",
  ],
  // "On the 1st and 15th of each month", "only 1st of month"
  [
    /\b(?:(?:only|on|the) )*\d{1,2}(?:st|nd|rd|th)(?:(?:,|\s|and\b|&)+\d{1,2}(?:st|nd|rd|th))+ (?:day )?of (?:(?:each|every|the) )?month\b/gi,
    "On some days of the month",
  ],
  [
    /\b(?:(?:only|on|the) )*\d{1,2}(?:st|nd|rd|th) (?:day )?of (?:(?:each|every|the) )?month\b/gi,
    "Once a month",
  ],
  [/\bon alternate days\b/gi, "Every other day"],
  [/\b(?:once (?:a |per |in a |every )?month(?:ly)?|monthly(?: once)?|every month)\b/gi, "Once a month"],
  // In its own words
  [
    /\b(?:to be )?repeat(?:ed)? (?:it |the dose |once )?(?:after|in|every) (?:an?|one|\d+) (?:days?|weeks?|months?)\b/gi,
    "",
  ],
  [
    /\b(?:once )?(?<!\b(?:reduc|decreas|increas|taper|cut|less|lower|rais)\w*\b[^.]{0,25})(?:every|in) \d+ (?:days|weeks|months)\b|\b(?:once )?(?:fortnightly|(?:every|in a|a|per) fortnight)\b/gi,
    "",
  ],
];

const WHEN_NEEDED =
  /\b(?:sos(?: (?:for|during) [^.,;():\d]{3,30})?|prn|(?:as|if|when|whenever) (?:and when )?(?:needed|required|necessary)|at (?:the )?(?:start|onset|first sign) of\b[^.,;():]{3,30}|(?<!\bstart )only (?:if|when)\b(?:[^.,;():]|\.(?=\d)){3,60}|(?:only )?on (?:very )?(?:bad|painful) days\b|only (?:in|during) (?:[a-z]+ ){0,3}(?:attacks?|episodes?|flares?|spells?)\b|after (?:each|every|any) (?:loose |watery )?(?:stools?|motions?|vomit(?:ing)?)\b|(?:if|when) (?:there is )?(?:no|not passing|not passed) (?:motions?|stools?|sleep)\b|(?:if|when(?:ever)?|in case of) (?:(?!(?:no|not|without|after)\b)[a-z]+ ){0,3}(?:attacks?|aches?|hurts?|heart ?burn|burning|bleeds?|bleeding|swelling|swells?|swollen|anxi\w+|panic|discomfort|spasms?|blocked)\b|(?:if|(?:(?<!\b(?:that|this|then|afterwards),? )only )?for|when|in case of) (?:(?:there is|(?:you|he|she|child|baby|patient) (?:have|has|are|is|feels?)|short of|your|severe|chest|in|the|any|(?:knee|back|joint|body|tooth|stomach|ear|throat|neck|shoulder|leg|muscle|period)(?= pains?\b)) )*(?:(?<=\b(?:if|when) )(?!(?:no|not|without|after|less|more|on|with|under|taking|used?)\b)[a-z]+ )?(?:fever|pains?|(?:hard |loose )?stools?|fits?|seizures?|convulsions?|cramps?|hiccups?|sneez\w*|palpitations?|vomit(?:ing|s)?|nausea|gidd\w+|dizz\w+|breath\w*|wheez\w*|headache|migraine|cough|itching|loose motions?|constipat\w+|gas|acidity|craving|urges?)\b(?![^.,;:()]{0,30} (?:do not|don['’]?t|not to|never|skip|omit|leave)\b)(?:(?! (?:(?:take|use|apply|give|reduce|increase|change|skip|omit|stop|halve|double)\b|[x×] ?\d+ ?[dw]))(?:[^.,;:()]|\.(?=\d))){0,30})/gi;

/** "SOS", "if needed": not for what. */
const nothingMore = /^(?:sos|prn|\S+ (?:and when )?(?:needed|required|necessary))$/i;

/** "2 puffs BD and SOS", "OD, if acidity again at night" are both: daily, and more when needed. */
const ALSO_NEEDED = new RegExp(
  `(?:\\band|\\bplus|[&+]) (?:also )?${WHEN_NEEDED.source}|\\b(?:if|when)\\b[^.;]{3,40}\\b(?:again|extra|one more) (?:at|in|tab|dose|\\d)`,
  "i",
);

export const COUNT = "(?:[1-9]?[½¼¾]|0\\.\\d+|0|[1-9]\\d?(?:\\.\\d)?)";

/** "½ tab", and what stands behind it */
export const counted = new RegExp(`^(${COUNT}(?: ?${UNIT})?)(?![\\w.])\\.?(.*)$`, "i");

/** "1-0-1", "250-0-500 mg"; what a camera took for a sign may have been half a tablet. */
export const COUNTS = new RegExp(
  `(?<![\\d.,/%-])\\d{1,4}(?:-\\d{1,4}){2,3} ?m[cg]g?\\b|(?<![\\d.,/%-])${COUNT}(\\s*[-–+]\\s*)${COUNT}(?:\\1${COUNT}){1,2}(?![\\d./-]*\\d)(?:\\s?(?!tab|cap)(?:${UNIT}|m[cg]g?)\\b)?`,
  "gi",
);

/** "2 puffs", "1-0-1": begins to tell how to take what stands above. */
export const startsWithDose = new RegExp(`^\\W*(?:${COUNT} ?${UNIT}\\b|${COUNTS.source})`, "i");

const PARTS: readonly (readonly [part: RegExp, time: string])[] = [
  [/morning|breakfast|bath/i, "09:00"],
  [/noon|lunch/i, "14:00"],
  [/evening/i, "18:00"],
  [/dinner|supper|night|bed ?time|\bhs\b/i, "21:00"],
];

/** "20 units before breakfast" */
export const AT_TIME = new RegExp(
  // The 10 of "Jardiance 10, night" is no count, nor are 30 minutes.
  `(?<![\\d.,/-])(?![\\d-]+ ?min)(?!(?<=[a-z\\u0900-\\u097f]\\s+)(?:[5-9]|\\d\\d|\\d\\d?\\.\\d+)[,:]?\\s+(?!${UNIT}))${COUNT}\\s*(?:${UNIT}\\b)?[^\\w…${UNSURE}]{0,2}${PART}`,
  "gi",
);

const strongAtTime = `\\d+(?:\\.\\d+)? ?m[cg]g? ${PART}`;

/** "200 mg morning, 300 mg night"; in one alone it is how strong the tablet is. */
const STRONG_AT_TIMES = new RegExp(`${strongAtTime}(?:\\W+(?:and )?${strongAtTime})+`, "gi");

/** "1 tab at 8 AM" */
const CLOCK = new RegExp(
  `(?:(?<![\\d.,/-])${COUNT}\\s*(?:${UNIT}\\b)?\\s*at )?(?:\\bat )?\\b(?:(1[0-2]|0?[1-9])(?:[.:]([0-5]\\d))? ?([ap])\\.?m\\b\\.?|([01]?\\d|2[0-3]):([0-5]\\d)\\b(?: ?h(?:ou)?rs?\\b)?)`,
  "gi",
);

/** "Only on Sunday", with no other dose behind it */
const onlyThen = `(?:on |every )?(?:${WEEKDAY}[\\s,&]*(?:and )?)+(?![^.;()]{0,8}(?:[\\d½]|half|one|two|double|no\\b))`;

/** On which days something is not taken, or another dose is: "not on Sundays", "all other days". */
const OTHER_DAYS = new RegExp(
  `\\b(?:not?|never|except\\w*|excluding|without|omit\\w*|skip\\w*|but|other than|off|only(?! (?:(?:for |x ?)?\\d|if\\b|when\\b|on (?:very )?(?:bad|painful) days|first \\d|${onlyThen})))\\b[^.,;]{0,20}(?:${WEEKDAY}|\\bdays?\\b)|${WEEKDAY}\\W+(?:off|no|nil|omit|skip|holiday)\\b|\\b(?:other|remaining|rest of the|non\\S*) days?\\b`,
  "i",
);

/** How often in a day, by its words. */
const A_DAY: readonly RegExp[] = [
  /\b(?:od|qd|(?:once(?! only)|1 times?)(?: (?:a|every|per|in a) day| daily)?|every (?:day|24 hours)|daily|a day)\b/gi,
  /\b(?:bd|bid|(?:twice|2 times)(?: (?:a|every|per|in a) day| daily)?|every 12 hours)\b/gi,
  /\b(?:tds|tid|(?:thrice|3 times)(?: (?:a|every|per|in a) day| daily)?|every 8 hours)\b/gi,
  /\b(?:qid|qds|4 times(?: (?:a|every|per|in a) day| daily)?|every 6 hours)\b/gi,
  /\b5 times(?: (?:a|every|per|in a) day| daily)?\b/gi,
  /\b6 times(?: (?:a|every|per|in a) day| daily)?\b/gi,
];

const TIMES = [
  ["09:00"],
  ["09:00", "21:00"],
  ["08:00", "14:00", "20:00"],
  ["08:00", "12:00", "16:00", "20:00"],
  ["07:00", "11:00", "15:00", "19:00", "23:00"],
  ["07:00", "10:00", "13:00", "16:00", "19:00", "22:00"],
];

/** "Every 6 hours" is as far apart at night: every 4 hours would be too much of a child's syrup. */
const EVERY_SIX_HOURS = ["00:00", "06:00", "12:00", "18:00"];

export const FREQUENCIES = [
  "once_daily",
  "twice_daily",
  "thrice_daily",
  "four_times",
  "5 times a day",
  "6 times a day",
];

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
  /** Whether it is only taken for something, "if sugar is above 250", or so many hours apart. */
  isConditional?: boolean;
  /** Whether no time or count stands beside that: whatever else is said of it, nobody takes it daily. */
  isOnlyNeeded?: boolean;
  /** Where two things are said that cannot both be: "1-0-1 TDS". */
  isDoubtful: boolean;
}

const countsIn = (written: string) => written.replace(/\s?[a-z]+$/i, "").split(/\s*[-+]\s*/);

/** The times of "1-0-1", or of "1-0-0-1" with an evening. */
const timesOf = (counts: readonly string[]) =>
  PARTS.filter(([, time]) => counts.length > 3 || time !== "18:00").flatMap(([, time], at) =>
    counts[at] === "0" ? [] : time,
  );

function inWords(counts: readonly string[], unit: string) {
  const times = ["in the morning", "at noon", ...(counts.length > 3 ? ["in the evening"] : []), "at night"];
  return counts.flatMap((count, at) => (count === "0" ? [] : `${count} ${unit}${times[at]}`)).join(", ");
}

const isOne = (amount: string) => /^1(?![\d./½]| ?\d\/|\s*(?:u|iu|ml|drop|puff|ts|tb|sp|tea))/i.test(amount);

const clockTime = (written: string) => {
  const [, hour, minutes = "00", half, ofDay, after] = new RegExp(CLOCK.source, "i").exec(written)!;
  if (ofDay) return `${ofDay.padStart(2, "0")}:${after}`;
  return `${String((Number(hour) % 12) + (/p/i.test(half!) ? 12 : 0)).padStart(2, "0")}:${minutes}`;
};

/** "Morning and", where a camera or a column lost the rest */
const tornTimes = new RegExp(
  `(?:\\b${PART}|\\d ?[ap]\\.?m\\b)\\W*(?:\\band|[&+])(?:[^a-z]|\\b(?:x|for|days?|weeks?|months?|${UNIT})\\b)*$`,
  "i",
);

/** In "morning - xyz - night" a word that nobody knows stands for a third time. */
const betweenTimes = new RegExp(
  `${PART}\\s*([-–,/+])\\s*(?!${PART}|(?:and|then|x)\\b)[a-z]{3,12}\\s*\\1\\s*(?:and )?${PART}`,
  "i",
);

/** "Morning and again 1 pm", "½ tab morning, ½ tab 4 pm": the hour is one more time. */
const withHour = new RegExp(
  `${COUNT} ?(?:${UNIT}\\b)? *(?:at )?${CLOCK.source}|(?:\\b(?:and|again)|[&+]) *(?:at )?${CLOCK.source}(?=\\W*(?:$|(?:x|for|daily|and|after|before|with)\\b))(?![^a-z]*;)`,
  "i",
);

/** "After stool, and at bedtime" is twice: what stands before "and" was not understood. */
const firstTime = new RegExp(
  `\\d ?[ap]\\.?m\\b|\\d[:.]\\d\\d|(\\band |& ?)?(?:${COUNT} ?(?:${UNIT}\\b)? ?)?\\b${PART}`,
  "i",
);

/** "2 at night, 1 morning if vomiting": only the second is for when it is needed. */
const oneIfNeeded = new RegExp(
  `${AT_TIME.source}\\W*[,;][^,;]*?(?:${AT_TIME.source})[^,;]*\\b(?:if|when|sos)\\b`,
  "i",
);

/** "1-0-1 (after food if there is acidity)": only what stands in the brackets is for when it is needed. */
const asideIfNeeded = new RegExp(
  `\\((?:take |give |it )*(?:${PART}|(?:after|with|before) (?:food|meals?|milk)) (?:if|when)\\b`,
  "i",
);

/** How often a medicine is taken, and when: takes out of a text what tells it. */
function rhythmIn(text: Text): Rhythm {
  const isPartly = oneIfNeeded.test(text.left());
  const isAside = asideIfNeeded.test(text.left());
  const hasHour = withHour.test(text.left());
  const isTorn =
    [tornTimes, betweenTimes].some((words) => words.test(text.left())) || !!firstTime.exec(text.left())?.[1];
  const isRare = text.take(AT_MOST).some((said) => /\b(?:an?|per|every) (?:week|month)\b/i.test(said));
  const hasOtherDays = OTHER_DAYS.test(text.left());
  const rare = NOT_DAILY.flatMap(([written, frequency]) =>
    text.take(written).map((said) => ({ said, frequency: frequency || capital(said) })),
  );
  const notDaily = rare.map(({ frequency }) => frequency);
  // "Once a week, every Sunday. Only once a week!" says it twice.
  const weekdays = rare.flatMap(({ said }) => said.match(new RegExp(WEEKDAY, "gi")) ?? []);
  const isRepeated =
    notDaily.every((often) => often === "Once a week") &&
    new Set(weekdays.map((day) => day.slice(0, 3).toLowerCase())).size < 2;
  // A camera or a column can tell "1-0-0" twice.
  const patterns = text.take(COUNTS);
  const isOnePattern = new Set(patterns.map((said) => said.replace(/\s/g, ""))).size === 1;
  const [written, ...others] = isOnePattern ? patterns.slice(0, 1) : patterns;
  const strong = text.take(STRONG_AT_TIMES).flatMap((said) => said.match(new RegExp(strongAtTime, "gi"))!);
  const atTimes = [...strong, ...text.take(AT_TIME)];
  const clock = text.take(CLOCK);
  const isAlsoNeeded = ALSO_NEEDED.test(text.left());
  const needed = text.take(WHEN_NEEDED);
  const often = A_DAY.map((words) => text.take(words));
  const inHours = text.take(/\bevery \d+(?: ?(?:-|to|or) ?\d+)? h(?:ou)?rs?\b/gi);
  // In "½ morning 1" the second is for another time, and so it may be in "1 sub 1 night".
  const [, other, ofOther = ""] =
    (atTimes.length > 0 && /(?:^|[\s;])(1|[1-9]?[½¼¾])\s*([a-z]{2,10})?\s*(?:;|$)/i.exec(text.left())) || [];
  const parts = text.take(new RegExp(`\\b${PART}`, "gi"));
  // Behind a time of day, "xyzkali 1" is for one that nobody here knows.
  const [, unknown = ""] =
    (!written &&
      /;[\s,]*(?:[1-3½][\s,]+)?([a-z]{5,14}) (?:[1-3]|[1-9]?½)(?![\w.]| ?(?:[a-z]{3,}|[-/]))/.exec(
        text.left(),
      )) ||
    [];
  // "For itching   night" can be taken on every night.
  const isNightly = needed.some((said) => /^for\b(?!.*\bonly\b)/i.test(said) && ownTime.test(said));
  const said = [...atTimes, ...parts].join(" ");
  const named = PARTS.flatMap(([part, time]) => (part.test(said) ? time : []));

  // "Albendazole 400 once" is no daily one.
  const isOnce =
    !named.length &&
    often[0]!.some((word) => /^(?:once|1 time)$/i.test(word)) &&
    !new RegExp(lasting.source, "i").test(text.left());

  const given = [...atTimes, ...clock.filter((time) => / at /i.test(time))];
  const counts = written ? countsIn(written) : [];
  // Units and millilitres stand in the dose itself.
  const [counted = ""] = /(?!units?|ml)\b[a-z]+$/i.exec(written ?? "") ?? [];
  // "1 tab morning" and "1½ tab morning" are of different days.
  const isTwice = new Set(atTimes).size > 1 && atTimes.length > named.length;
  // "40-30-20-10 mg" may be the steps of a course.
  const isFalling =
    counts.length > 2 &&
    !/(?:units?|iu|ml)$/i.test(written ?? "") &&
    counts.every((count, at) => Number(count) > 0 && (!at || Number(count) < Number(counts[at - 1])));
  // In "½ morning, night 1 tab" the half is not for both.
  const isForAll = given.length === 1 && named.length + clock.length > 1;
  const [beside] = (isForAll && new RegExp(EACH.source, "i").exec(text.left())) || [];
  // "½ tab morning, ½ tab 4 pm" tells it twice.
  const isOther =
    !!beside && !(isOne(given[0]!) && isOne(beside.trim())) && !given[0]!.startsWith(beside.trim());
  const isSimple = written ? !counted && counts.every((count) => /^[01]$/.test(count)) : given.every(isOne);
  const unit = [written ?? "", ...atTimes].find((amount) => /(?:units?|ml)\b/i.test(amount));
  const amounts = isSimple
    ? undefined
    : written
      ? inWords(counts, counted && `${counted} `)
      : // "10 ml morning, noon, night" is as much each time.
        isForAll
        ? given[0]!.replace(new RegExp(`(?:\\W*${PART}| at ).*`, "i"), " each time")
        : given.join(", ");
  const units = atTimes.length < 2 ? unit?.replace(/(?<=(?:units?|ml)\b).*/i, "") : undefined;
  const rhythm = (frequency?: string, time_slots: string[] = [], isDoubtful = false) => ({
    frequency,
    time_slots: frequency ? time_slots : undefined,
    amounts,
    units,
    isDoubtful:
      isDoubtful ||
      isTwice ||
      isOther ||
      (!!other && !isOrdinary(ofOther)) ||
      (!!unknown && atTimes.length + parts.length > 0 && !isOrdinary(unknown)) ||
      isOnce ||
      isTorn ||
      isFalling ||
      hasOtherDays ||
      (inHours.length > 0 && time_slots.length > 0) ||
      (isRare && frequency !== "as_needed") ||
      others.length > 0,
  });
  // "1 on Monday and 1 on Tuesday"
  const count = new Set(weekdays.map((day) => day.slice(0, 3).toLowerCase())).size;
  const isOfDays = count > 1 && count < 6 && notDaily.length === weekdays.length && !often.flat().length;
  if (isOfDays) return { ...rhythm("On some days of the week"), isNotDaily: true };
  // "OD x 3 days every week"
  const isSeveral =
    // "3 times a week (Mon, Wed, Fri)" says it twice.
    (notDaily.length > 1 && !isRepeated && notDaily.some((said) => said !== "On some days of the week")) ||
    (/^Once/.test(notDaily[0] ?? "") && often.flat().length > 0);
  if (notDaily.length) return { ...rhythm(notDaily[0], [], isSeveral), isNotDaily: true };
  // "TDS for fever" tells why; "for fever" alone tells when.
  const isRegular = written || atTimes.length || clock.length || often.flat().length || parts.length;
  // "If dizzy બેસી જવું" tells what to do then, and not that it is only taken then.
  const isElse =
    !!isRegular && needed.some((said) => /^(?!only\b).*(?!\p{Script=Latin})\p{L}[\p{L}\p{M}]/iu.test(said));
  // "1-0-0 (at night if there is swelling)" is taken daily all the same.
  const isOtherTime =
    (isAside && (!!written || often.flat().length > 0)) ||
    (!!written && [...named, ...clock.map(clockTime)].some((time) => !timesOf(counts).includes(time)));
  if (needed.some((said) => !isRegular || !/^for\b(?!.*\bonly\b)/i.test(said)))
    return {
      ...rhythm(
        "as_needed",
        [],
        isPartly || isElse || isOtherTime || isNightly || (!!isRegular && isAlsoNeeded),
      ),
      isConditional:
        inHours.length > 0 || often.flat().length > 0 || needed.some((said) => !nothingMore.test(said)),
      isOnlyNeeded: !isRegular,
    };

  // "½ morning, ½ 12 noon" is twice.
  const isNear = (time: string, other: string) =>
    Math.abs(Number.parseInt(time, 10) - Number.parseInt(other, 10)) < 4 && time < "12" === other < "12";
  // "1-0-1 (8 am, 3 pm)" is taken at these hours.
  const ofCounts = written ? timesOf(counts) : undefined;
  const isByClock = clock.length > 0 && clock.length === (ofCounts ?? clock).length;
  const byClock = clock.map(clockTime);
  // "1 at noon, 1 at 5 pm"
  const areCounted =
    atTimes.length > 0 &&
    atTimes.length === named.length &&
    clock.every((time) => /^(?!at\b).* at /i.test(time));
  const isMore =
    !written &&
    clock.length > 0 &&
    named.length > 0 &&
    (areCounted || (hasHour && !byClock.some((time) => named.some((other) => isNear(other, time)))));
  const slots = isMore ? [...byClock, ...named].sort() : isByClock ? byClock : (ofCounts ?? named);
  // "3 times" and "daily" are one.
  const numbers = often.flatMap((words, at) =>
    words.some((word) => at || !/^(?:daily|a day|every day)$/i.test(word)) ? at + 1 : [],
  );
  const aDay = slots.length || numbers[0] || +!!often[0]!.length;
  const isSoon = (time: string, other: string) =>
    Math.abs(Number.parseInt(time, 10) - Number.parseInt(other, 10)) < 3;
  const isDoubtful =
    numbers.some((number) => number !== aDay) ||
    (clock.length > 0 && named.some((time) => !slots.some((slot) => isNear(time, slot)))) ||
    // "8 AM" above "6.30 am" is one time, told twice.
    (clock.length > 1 &&
      clock.length < 5 &&
      slots.some((time, at) => slots.some((one, other) => other > at && isSoon(time, one)))) ||
    named.some((time) => ofCounts && !ofCounts.includes(time));
  // An empty stomach is before breakfast.
  if (!aDay && /\bempty stomach\b/i.test(text.left())) return rhythm(FREQUENCIES[0], ["09:00"]);
  // "Every 2 hours", in its own words
  if (!aDay)
    return {
      ...rhythm(inHours[0] && capital(inHours[0]), [], inHours.length > 1),
      isNotDaily: inHours.length > 0,
    };
  if (!slots.length && /^every 6/i.test(often[3]![0] ?? ""))
    return rhythm(FREQUENCIES[3], EVERY_SIX_HOURS, isDoubtful);
  const isUsual = !clock.length && (!slots.length || aDay > 3 || (aDay > 2 && slots[1] === "14:00"));
  return rhythm(FREQUENCIES[aDay - 1], isUsual ? TIMES[aDay - 1] : slots, isDoubtful);
}

/** "8-0-20 units" is one: the last number alone would be a wrong dose in the morning. */
export const STRENGTH =
  "(?:(?<![a-z\\d./])(?:\\d+-){2,3})?(?<!…[\\d.]*)\\d+(?:[./]\\d+)*\\s?(?:mg|mcg|µg|gm?|ml|iu|units?|%|k)(?![a-z]|\\s?/\\s?d?l\\b)(?:\\s?/\\s?\\d*\\s?ml\\b)?";

export const strength = new RegExp(STRENGTH, "i");

const contained = `(?:${STRENGTH}|\\(${STRENGTH}\\))`;

/** What is in a packet: "Amoxycillin 500 mg + Clavulanic Acid 125 mg", and not "40 mg, reduce by 5 mg every week". */
const COMPOSITION = new RegExp(
  `${STRENGTH}(?:\\s*[/+]\\s*${STRENGTH})+|(?:[a-z][a-z ]{3,30} )?${contained}(?:\\s*(?:[+&/,]|\\b(?:and|plus) )\\s*(?!(?:then|reduc|decreas|increas|taper|less)[a-z]*\\b)[a-z][a-z ]{2,40}\\d{0,2} ${contained})+`,
  "gi",
);

/** "500 mg", however it is written. */
export const strengthIn = (line: string) =>
  strength
    .exec(line)?.[0]
    .replace(/\s?([a-z]+)$/i, (_, unit) => ` ${unit.length > 2 ? unit : unit.toLowerCase()}`);

/** What is taken each time. The "1/2 tab" of "1 1/2 tab" would be a third of the dose. */
export const EACH = new RegExp(
  `(?<![\\d./]|(?<!\\d)\\d |[a-wyz])(?:(?:[1-9]?[½¼¾]|\\d\\.\\d+|\\d\\d(?= ?drops)|\\d) ?(?!units|iu|ml)${UNIT}|\\d+(?:\\.\\d+)? ?ml)\\b|(?<![\\d./])[1-9]?[½¼¾](?=\\s*;)`,
  "gi",
);

/** For how long: "58 years" is somebody's age. */
export const lasting =
  /(?<!\b(?:every|in|on|after) )\b(?!\d\d+ ?y)(\d+)\s*(?:(?:-|to)\s*\d+\s*)?(?:more )?(day|week|wk|month|mth|year|yr)s?\b/gi;

/** Numbers that are no dose: minutes, "2 fingers around it", a dose by weight, a fever. */
const noDose =
  /\b\d+(?: ?- ?\d+)? ?(?:min\w*|h(?:ou)?rs?|finger(?: ?tip)?s?|cm|inch(?:es)?)\b|\b\d+ ?mg\/kg\S*|(?<!-)> ?\d+(?:\.\d+)?(?: ?°? ?[fc]\b)?/gi;

/** All that a text says of a dose, and what it says besides. */
export function doseIn(text: Text, salts: readonly string[] = []) {
  const [composition] = text.take(COMPOSITION);
  const contents = salts.flatMap((salt) =>
    text.take(new RegExp(`${salt.split(" ")[0]}[^\\w…½]*(?:${STRENGTH})?`, "gi")),
  );
  const rhythm = rhythmIn(text);
  const lasts = text.take(lasting);
  text.take(noDose);
  const doses = text.take(EACH);
  const strengths = text.take(new RegExp(STRENGTH, "gi"));
  // "Levipil (Levetiracetam) 500 mg"
  if (!strengths.length && salts.length === 1)
    strengths.push(...contents.flatMap((said) => strength.exec(said)?.[0] ?? []));
  // "1 OD" is one each time.
  const left = text.left().replace(/(?<!\d[.,/]? ?|\d ?- ?)\b1(?=\s*(?:[;,]|with\b))/, "");
  return { rhythm, composition, lasts, doses, strengths, left };
}

const latest = createCache<ReturnType<typeof doseIn>>(3000);

/** All that a line says of a dose. */
export const doseOf = (line: string) => latest(line, () => doseIn(takenApart(inPlainWords(line))));

/** The form that a line names, as the app's form values. */
export const formIn = (line: string) => WRITTEN_FORMS.find(([written]) => written.test(line))?.[1];
