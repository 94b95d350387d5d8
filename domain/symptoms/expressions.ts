/*
 * What a topic is found by as a whole, before single words are looked at. The order counts: each line sees what the
 * ones before it have made of the text. What a word says by itself belongs to the vocabulary, and words that only have
 * to stand near each other to a phrase.
 */

/** What counts only where something else stands near it, before or after. */
const beside = (other: RegExp, said: RegExp) =>
  new RegExp(`(?:${said.source})(?:(?=.{0,80}?${other.source})|(?<=${other.source}.{0,80}))`, "g");

const MEANINGS: [said: RegExp, meaning: string][] = [
  // No complaint, though its words could be one
  [
    /\bhit a (six|milestone|target)|phone (fell|gir)( \w+){0,3}|\b(honth|pair|edi\w*) phat\w*|(button|link) is dead/g,
    ",",
  ],
  // A stroke that is over
  [
    /\b(physio|rehab|recover)\w*( (at home|after|for|from|of|an?|the|his|her|my))* (brain )?(stroke|paralysis)/g,
    ",",
  ],
  [
    /\b(admitted|treated|operated)( \w+)? (for|with)( an?| the)? \w+( pain| attack| failure| trouble| problem)?/g,
    ",",
  ],

  // One spelling for the lines below, above all of what comes from Hindi script
  [/\bbach(?=ch)/g, "bac"],
  [/\bsal\b/g, "saal"],
  [/\b(nahin|nhi|nai)\b/g, "nahi"],
  // "No, I have chest pain" only answers a question, and "no fever or chest pain" denies both.
  [/^(no|nahi)\b,? (?=(i|my|he|she|mujhe|mere)\b)/, ""],
  [/\b(no|not|without|cant|cannot|doesnt|didnt)((?: \w+){1,3}) or\b/g, "$1$2 no"],
  // "Dard nahi hai" denies the pain, "dard nahi ja raha" does not.
  [/\bnahi( (hai|hain|h|tha|thi|hua|hui|a+y[ai]|ho rah\w))*(?= *(,|$|hai|aur|bas|sirf))/g, "absent"],
  [/\b(theek|thik) (hai|h)\b/g, "."],
  // A loss, told by the doctor or by the mother: no heart that has to be pressed
  [
    beside(
      /\b(scan|sonogra\w+|ultrasound|womb|uterus|pregnancy|pet me\w*|do[ck]t[oa]rs? (says?|said|told|could|found|ne))\b/,
      /\b(no|not( \w+){1,2}|nahi|without) ((fetal|foetal|babys?) )?(heart ?beat|dhadkan)\b|\bdhadkan (\w+ )?(nahi|absent)\b/,
    ),
    "babyloss",
  ],
  [
    /\blost (my|our|the|her|a) (baby|pregnancy|twins?)\b|\b(baby|bac+ha) (died|is dead|mar gaya)( \w+)? (in|inside) (the |my |her )?(womb|uterus|stomach|belly)\b|\bpet (me|mein) (hi )?(baby|bac+ha) (mar|khatam)\w*( gaya| ho gaya)?|\bstill ?(birth|born)\w*|\bgarbh gir\w*|\bmolar pregnan\w*/g,
    "babyloss",
  ],
  [
    /(?<=\b(baby|toddler|infant|\d+[ -]?months?[ -]old|([1-5]|one|two|three|four|do|teen|cha+r)[ -]?(years?|yrs?|saal)[ -](old|ka|ki|ke))\b.{0,30})(\b(not|nahi|doesnt|dont|cant|cannot|isnt|wont) (speak|talk|walk|stand|sit|crawl|bol|chal)\w*|\b(bol|chal)t[aei] (nahi|absent))(?!.*\b(sudden\w*|achanak|since|any ?more|now|today|after|fell|fever|rah[aie]|ab|aaj)\b)/g,
    "child late",
  ],
  // Illness
  // "Mahina" is a month, and what comes every month.
  [
    /\bm\.? ?c\b\.?(?= (me|mein|ke|ka|aa|nahi|absent|late|band|dard)\b)|(?<!\b(\d+|ek|do|teen|cha+r|har|pichh?le|agle|is|kai) )\bmahina(?= (?!se\b|bhar\b|pehle\b)(\w+ ){0,4}(not|nahi|absent|ruk\w*|band|dard|late|a+t[ai]|khoon)\b)/g,
    "period",
  ],
  // An empty stomach, where it does not hurt
  [/\bkha+li pe+t\b(?!.*\b(dard|jal\w*|pain\w*|dukh\w*)\b)/g, ""],
  [
    /\bnose ?bleed\w*|\bnose (is|has been|keeps) bleeding\b|(?<!\b(aur|and) )\bnaak se khoon\b/g,
    "nosebleed littleblood",
  ],
  [/\bblood (pressure|test|report|group|bank|donat\w+)/g, "$1"],
  // "After the operation it hurts", unlike "an operation for the pain"
  [
    /\b(after|since|had) (the |my |his |her |an? )?(\w+ ){0,2}(surgery|operation|angioplasty|bypass)\b|\b(surgery|angioplasty|bypass|[ao]p[ae]?r[ae]\w*n) (ke ba+d|wal\w+|val\w+|hu[aei]|ho ga\w+|(was )?(yesterday|\d+ (days?|weeks?) ago|kal))\b/g,
    "$3 surgery aftercare",
  ],
  [/\b(khoon|khun|blood) (ko )?patla+ (kar\w* )?(wali |ki |vali )?|\bblood thin\w*/g, "thinner "],
  [/\bso (rah|gay)[aei]\b/g, "sleep"],
  [/(?<=\b(ka|mera|uska) )sir\b|\bsir(?= (me|men|mein|pe|se|dard|phat|bhari|dukh|ghum)\b)/g, "head"],
  [/\b(speak|talk)\w* (to|with)\b|\bbaat kar\w*\b(?! nahi)/g, ","],
  [
    /\b(a|had|having|got|in) fits?\b|\bfits? (aa|pad)\w*|\bfits\b|\b(second|another|first|epileptic) fit\b|\bfit (is |has )?(going on|lasting|not stopp\w+|for \d)/g,
    "seizure",
  ],
  // Who is not born yet kicks, and beats nobody.
  [
    /\b(kick\w*|la+t ma+r\w*)(?<=\b(baby|child|bac+h?a|twins) ((?!(ko|was|got|been|being) )\w+ ){0,3}(kick|la+t ma+r)\w*)/g,
    "pregnant move",
  ],
  [
    /\b(after|since) (the |my |her |a )?(normal )?(delivery|childbirth|birth|c-?section|caesarean)\b|\bd[ei]l[ie]v\w*r[iy] ke ba+d\b|\bsince (my|the|our) (baby|child|son|daughter) (was born|came)/g,
    "postpartum",
  ],
  [/\b[23]\d (weeks?|hafte)\b|\b[5-9] ?(th|[vw]a+n?) (month|mahin)\w*/g, "pregnant"],
  // "My 4 year old has", but not "my 4 year old wound has"
  [
    /\b(([3-9]|1[01])[ -]?months?|([1-9]|1[0-2])[ -]?(years?|yrs?))[ -]?old(?= (has|had|is|was|can\w*|does|do|did|not|wont|keeps|feels|got|with)\b)/g,
    "child",
  ],
  // A 3 month old child, but no 3 month old cough
  [
    /\b([3-9]|1\d|2[0-3])[ -]?months?[ -]?old\b(?! \w*(wound|cough|pain|ache|scar|injur|fracture|report|problem|stitch|cut|tablet|medicine|prescri|surger|operat|rash|swell|infection))/g,
    "child",
  ],
  // Under 3 months
  [/\b\d+[ -]?(day|week|din|haft\w)s?[ -]*(old|k[aei]|(?=baby|child))\b/g, "newborn "],
  [/\b([12]|one|two|ek|do)[ -]?(month|mahin\w)s?[ -]*(old|k[aei]|(?=baby|child))\b/g, "newborn "],
  [/\bmy newborn|\bnavjat|newborn\b(?!.*\b(child|baby|b[ae]\w+)\b)/g, "newborn baby "],
  [/\b(babys?|babies|infant|shishu)\b/g, "baby child"],

  // A tablet that was forgotten, and no memory that fails
  [
    /\b(goli\w*|dawa\w*|tablets?|medicines?|pills?|insulin|dose)\b( \w+){0,3} bh(oo|u)l ga\w*/g,
    "miss medicine",
  ],
  [/\bforgot (\w+ ){0,4}(tablets?|medicines?|pills?|insulin|dose)\b/g, "miss medicine"],
  [/\b(sleeps?|sleeping|lies|lying|lay) on (his |her |its |the )?(tummy|stomach|belly)\b/g, "sleep prone"],
  [/\bdown (there|below)\b/g, "vagina"],
  // Water in the body, and no fat
  [
    /\b(gain\w*|went up|put on|up by|increased)\b.{0,25}\b[2-9] ?(kg|kilos?)\b.{0,15}\b(week|[1-7] days)\b/g,
    "swell",
  ],

  [/\bc[ -]?sections?\b/g, "caesarean"],
  [/(?<!hep\w* )\b(rh|ab|a|b|o)[ -]*(negative|neg\b|-? ?ve\b)/g, "rhesus"],
  [/\bdue ?dates?\b/g, "duedate"],
  // What a scan or a test in pregnancy has found
  [
    /\b(cord (is )?(around|round|on) (the |his |her )?(baby )?(child )?neck|ulta baby|child is small (in|on|for)|small for dates|(low|less) amniotic fluid|(low|less|kam) (fluid|liquor|pani)(?=.*\b(scan|pregnan\w*|womb)\b))/g,
    "scanfinding",
  ],
  [
    /\bi( a)?m (only )?1[0-7]\b(?=.*\bpregnan)|\b1[0-7] (years?|yrs?|saal)( old| ki)?\b(?=.*\bpregnan)/g,
    "teen",
  ],
  [/\btry\w* (for|to have) a (baby|child)\b|\bbac+ha nahi ho raha\b/g, "conceiving"],

  // Daily life in pregnancy
  [/\bkar(va|wa) ?cha?uth|\bfasting (for|on|during|in)\b|\b(can i|to) fast\b|\bfast rakh/g, "fastday"],
  [/\b(have|having) sex\b/g, "havesex"],
  [/\b(colou?r|dye)\w* (my )?hair\b|\bhair (colou?r|dye)\w*/g, "haircolour"],
  [/\b(slept|sleep\w*|lay|lying) on (my |the )?back\b/g, "sleepback"],

  // Low in mind
  [
    /\b(cant|cannot) (do|take|handle|bear) (this|it) any ?more\b|\b(want to|feel like|going to) giv(e|ing) up\b(?! (smok|alcohol|drink|tobacco|sugar))|\bno way out\b|\bfeel\w* (so )?trapped\b(?! in (the )?(traffic|lift|meeting|office))|\bnothing matters\b|\b(no|lost( all)?|losing) hope\b|\bum+(e+|i)d (nahi|absent)/g,
    "hopeless",
  ],
  [
    /\bmujh ?se (ab )?(aur )?nahi hota|\b(aur|ab) nahi hota mujh ?se|\bkisi ko (meri|mera) (zarur\w*|zaroor\w*|parwah?) (nahi|absent)|\bdont want to (face|see|meet) any ?(one|body)/g,
    "hopeless",
  ],
  [/\bdrink\w* (\w+ ){0,3}to forget\b/g, "alcohol"],
  [/\b(keep|always|constantly) check\w* .*\b(breath\w*|alive)/g, "postpartum fear"],
  [/\b(bac+h?a|child) (acch?a|pasand) nahi (lagta|lagti|aata|hai)/g, "not love child"],
];

/** The text with each expression replaced by what it means. */
export const withoutExpressions = (text: string) =>
  MEANINGS.reduce((so, [said, meaning]) => so.replace(said, meaning), text.replace(/['’`]/g, ""));
