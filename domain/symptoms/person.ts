import type { Line, Who } from "./firstAid";
import { inLatin } from "./latin";

/** Whom somebody writes of. */
export interface Person {
  who?: Who | "adult";
  /** Whether it is the writer; nothing where nobody can tell. */
  isSelf?: boolean;
  /** Only "was doing" speaks for somebody else, and in Hindi that is also said of oneself: "kha raha tha". */
  isVague?: boolean;
  /** Speaks of what they want, fear or did themselves, and not for somebody else. */
  speaks?: boolean;
}

/**
 * A line as it is said of this person; nothing where it is not. Where nobody knows whether it is the writer, `isSeen`
 * says that it is hardly so.
 */
export function sayTo(line: Line, { who, isSelf }: Person, isSeen?: boolean): string | undefined {
  if (typeof line === "string") return line;
  const own = who && who !== "adult" ? line[who] : undefined;
  if (own !== undefined) return own ? sayTo(own, { isSelf }, isSeen) : undefined;
  const { say, them, you } = line;
  if (isSelf === undefined) return say ?? (isSeen ? them : (you ?? them));
  return say ?? (isSelf ? you : them);
}

const BODY =
  "chest|heart|arm|hand|wrist|thumb|finger|leg|foot|knee|thigh|head|face|mouth|jaw|lips?|tongue|throat|neck|nose|ears?|eyes?|skin|back|stomach|belly|tummy|testicles?|stitches|wound|body|breath\\w*|sugar|bp|pulse|period|waters?";
const BODY_HINDI =
  "seen[ae]|chh?ati|dil|ha+th|kalai|ungli|pair|paon|ghutn\\w*|sir|sar|chehr\\w*|muh|honth|jee?bh|gal[ae]|gardan|naak|ka+n|a+nkh\\w*|kamar|peeth|pet|sa+ns|sharir|badan|khoo?n|sugar|bp";

/** What somebody says of their own body, also where others are named. */
const OWN = new RegExp(
  [
    `\\bmer[aei] (da+y[ae]n?|ba+y[ae]n?|seedh[ae]|ult[ae]|pur[aei]|poor[aei])? ?(${BODY_HINDI})\\b`,
    "\\b(bit|bitten|stung|hit|hits|beats?|beating|stabbed|shot|raped|burnt|attacked|strangl\\w+|chok\\w+|slapped|kicked|pushed|forced|threatens?) me\\b",
    "\\bi (just |accidentally |have |also |only |keep |already )*(cut|took|taken|swallowed|drank|ate|fell|fallen|slipped|burn\\w*|faint\\w*|vomit\\w*|(feel|felt) (?!(my|he|she|that|his|her|like (he|she|my))\\b)\\w+|hurt|overdosed|gave birth|delivered|want to (die|end|sleep)|(can ?no?t|cant|couldnt) (breathe|move|see|feel|speak|swallow|stand|go on|do this))\\b",
    "\\b(i am|im) \\d+\\b(?! (weeks|months))",
    "\\b(i am|im) (\\w+ )?(bleeding|choking|pregnant|having|dizzy|diabetic|shaking|sweating|vomiting|burning|hurt|suicidal|\\d+ (weeks|months))\\b",
    "\\bi (want|might|will|could|am going|feel like|keep thinking|am afraid i|am scared i|hear)( to| of| may| will| could| might)? (\\w+ )?(throw|shak|hurt|harm|kill|die|hit|jump|end|hang|voices)\\w*",
    "\\b(mann|man|dil|ji) kar(ta|ti|raha|rahi)\\b",
    "\\bmujhe (\\w+ ){0,2}(sa+np|kutt\\w*|bich+h?u|dard|sa+ns|chakkar|ulti|current|khoo?n|daur\\w*|ma+r\\w*|pit\\w*)\\b",
    "\\b(maine|mene|mainne) (\\w+ ){0,6}(kha|pee|pi|ka+t|le|nigal) li\\w*",
    "(^|\\. ?)mai?n? (\\w+ ){0,4}(gir|jal|phas|kat|mar|akel)\\w*",
    "\\b(mai?n? hi na (ho|rah)\\w*|soc?ht[ai] h(u|un|oon))\\b",
  ].join("|"),
);

/** Their own body, unless much is said of somebody else: "she pushes my hand away when I give her sugar". */
const OWN_BODY = new RegExp(`\\bmy (left |right |own |whole |both )?(${BODY})\\b`);
const THEY = /\b(he|shes?|him|hers?|his)\b/g;

const OTHERS =
  /\b(he|shes?|him|her|his|they|them|their|everyone|wo|woh|vo|us(k[aeio]|ne|se)|un(k[aeio]|he|hone|se)|isk[aeio]|inko|\w+ji|\w+(mate|wala|wali)|i (found|saw|walked in)|in(ka|ki|ke|ko|hone)|ch+h?ot[ieu] (ne|ko|k[aei])|\w+ wal[ei] (ne|ko|k[aei])|(some(one|body)|mam+[iy]|ankal|a+nti|bapu|kak[ai]|malik|seth|sahab|memsa\w*|bu[zj]urg|mahila|saheli|band[ae]|roomie|constable|father|mother|dad|daddy|mom|mum|mummy|papa|pita|ma+|am+[ai]|appa|akka|abb?u|ba+ba|babu|husband|wife|pati|patni|biwi|brother|sister|bhai|bhaiya|bhabhi|behe?n|bahan|didi|son|daughter|bet[aei]|child|children|kid|toddler|baby|babie|newborn|infant|bac+h+\w+|munn[aei]|ladk[aei]|boy|girl|uncle|aunt|aunty|chach[aei]|mam[aei]|mausi|bua|ta+u|grand\w+|da+d[aei]|na+n[aei]|sasu?r?|saas|bahu|nephew|niece|bhanj[aei]|bhatij[aei]|pot[aei]|cousin|friend|batchmate|classmate|student|dost|neighbou?r|pados\w+|colleague|worker|maid|cook|guard|watchman|teacher|tenant|electrician|labourer|mazdoor|mistri|driver|passenger|yatri|ustad|boss|roommate|man|woman|lady|guy|person|people|patient|mari[jz]|aadmi|admi|aurat)s?)\b/;
/**
 * In Hindi the verb tells it, without any "he": "baithe hain", "uth nahi rahe", "bol nahi pa raha hai". What only a body
 * does, as a foot that swells, tells nothing. And who is unconscious writes nothing.
 */
const DOING =
  "gir|baith|let|so|pad|uth|bol|dekh|kha|pee?|khad|tadap|kaanp|kanp|haanf|hanf|ro|behosh|bhaag|kood|kud|latak|doob|phisal|fisal|chilla|pehcha+n|samajh|nigal|chipak|hil|jal|saans le|jawab de|ulti kar|dabaye|pakde";
const BY_ITSELF = `(?<!\\b(?:${BODY_HINDI}|pa+ni|tel|chai|ta+r|pressure|platelets?|hb) )`;
const TELLS_OF_OTHERS = new RegExp(
  [
    `${BY_ITSELF}\\b(${DOING})(t?[aei]|n[ae]|kar|ke)?( \\w+){0,2} (rahe|gaye|gae|pade|paye|baithe|lete|sakte)\\b`,
    `\\b(baithe|lete|pade|khade|dabaye|pakde) (\\w+ )?(hain|hai|h|hue)\\b`,
    `${BY_ITSELF}\\b(${DOING})(t?[aei]|n[ae]|kar|ke)?( \\w+){0,2} (rah[ai]|ga?y?[ai]|pad[ai]|pay[ai]|liya|li|sakt[ai]|hua|hui) (hai|hain|h|tha|thi)\\b`,
    "(?<!\\b(?:doctor|dr)(?: ne)? )\\b(bol[aei]|bolt[aei]|keht[aei]|bula|pehcha+n) ?(nahi|rah[aei]|hain?|h|ki|ke|k[au]ch)?\\b",
    "\\b(kar|bol|chal|uth|le|de) pa+ rahe\\b|\\bpa+ rah[aei] (hai|hain|h)\\b|\\bpadht[aei] (hai|h)\\b",
    "\\b(unconscious|un ?responsive|behosh|hosh (me )?nahi|hosh nahi|jawab nahi|not (responding|waking|breathing)|wont wake|no pulse|dead weight|collapsed and|saans (band hai|nahi (chal|le)))\\b",
    "\\b(muh|munh) se jha+g|\\bfoam\\w* (at|from)|\\b(convulsing|fitting)\\b",
  ].join("|"),
);

/** In Hindi "me" and "main" are "in" as well. */
const ME =
  /\b(i|im|ive|my|myself|mujh\w*|mer[aei]|mai|maine|mene|khud|hu)\b|(^|\. ?)main\b|\b\w+(ta|ti) h(u|un|oon)\b/;

const NUMBERS: Record<string, number> = Object.fromEntries(
  [
    "one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen",
    "ek do teen char panch che sat ath nau das gyarah barah terah chaudah pandrah",
  ].flatMap((words) => words.split(" ").map((word, at) => [word, at + 1])),
);
Object.assign(NUMBERS, {
  a: 1,
  an: 1,
  dedh: 1.5,
  dhai: 2.5,
  paanch: 5,
  chhe: 6,
  chhah: 6,
  chha: 6,
  saat: 7,
  aath: 8,
});
const NUMBER = `\\d+(?:\\.\\d+)?|${Object.keys(NUMBERS).join("|")}`;
/** "5 saal ka", "my 7 month baby", "9 days old", but neither "for 3 days" nor "9 days", "2 months ago" or "8 months pregnant". */
const AGE = new RegExp(
  `(?<!\\b(?:since|for|after|last|past|every|in|within|har|pichh?le|about|next|over|nearly|menopause|pe|par) )\\b(${NUMBER}) ?((?:days?|din|weeks?|hafte)(?= (?:old|baby|son|daughter|girl|boy|(?:k[aei] )?(?:bac\\w+|bet[aei]|lad\\w+|shishu)|k[aei]( hai|$)))|months?|mont|mahin[aei]|years?|yrs?|yr|saal|sal|yo|y o)\\b(?! (?:ago|back|se|pehle|pahle|baad|pregnan\\w*|garbh\\w*|since|later|after|before|tak|me|mein|ki pregnan\\w*|ki garbh\\w*|in labou?r|post\\w*)\\b)`,
);
const AGED = new RegExp(
  `\\b(?:(?:son|daughter|kid|child|boy|girl|mother|father|wife|husband|brother|sister)(?: is)?|papa|mummy|he|she|hes|shes|aged?|umr|umar|im|i am|hai) (?:is |only |just |sirf )?(?!\\d{3}|(?:a|an|ek|one|do)\\b)(${NUMBER})\\b(?! ?(?:bukha+r|fever|degrees?|days?|din|weeks?|hafte|months?|mahin\\w*|hours?|ghant\\w*|minutes?|min|times|ba+r|baje|goli\\w*|tablets?|pills?|km|kg|am|pm|st|nd|rd|th|of|people))`,
);

/** How old somebody is, in years. */
function ageIn(text: string) {
  const [, count = "", unit = "years"] = AGE.exec(text) ?? AGED.exec(text) ?? [];
  if (!count) return undefined;
  const number = Number(count) || NUMBERS[count]!;
  return number / (/^d/.test(unit) ? 365 : /^(w|h)/.test(unit) ? 52 : /^m/.test(unit) ? 12 : 1);
}

/** Whether it is about a baby under 3 months, for whom any fever is dangerous. */
export function isTiny(message: string) {
  const text = plainly(message);
  const age = ageIn(text);
  return age === undefined ? /\b(new ?borns?|just born|nav?ja+t\w*)\b/.test(text) : age < 0.25;
}

/** Who is spoken to is no patient: "bhai, mujhe saans nahi aa rahi". */
const SPOKEN_TO =
  /(^|[.!?,] *)((please|pls|plz|help|hello|hi|hey|arre|oh|my) )*(bhaiy?a?|bro|brother|didi|sir|madam|doctor|dr|yaar|uncle|aunty|beta|mummy|mom|papa|dad|dost)( ji| sahab| saab)?( *[,!.]+|(?= (i|im|my|mujhe|mera|meri|mere|maine|main|please|help|jaldi|batao|bachao)\b))/g;

const BABY =
  /\b(bab(y|ys|ies)|infant|new ?borns?|just born|paida h[ou]\w*|shishu|nav?ja+t\w*|nappy|diaper|cradle|crib|jhul[ae])\b/;
const CHILD =
  /\b(child|kid|toddler|bac+h+[aeiou]\w*|munn[aei]|pot[aei]|bhanj[aei]|bhatij[aei]|grand(son|daughter|child)|nephew|niece|toys?|playground|ch+h?ot[ieu] (ne|ko|k[aei])|class \d|nursery|kindergarten|(son|daughter|bet[aei]|boy|girl))\b(?! in law)/;
const MOTHER =
  /\b(gave|given|giving) birth\b|\b(after|since) (\w+ )?(delivery|birth|childbirth|c ?section|caesarean)\b|\b(she|wife|i|sister|bhabhi|bahu|daughter) (\w+ )?delivered\b|\b(delivery|prasav|dili?very) (ke|k|hui|huyi|ho)\b|\bpostpartum\b|\bjust had (a|the|our|my|her) baby\b/;
const PREGNANT =
  /(?<!\bnot )\bpregnan|\bgarbh[vw]|\bpet se h|\b[1-4]\d (weeks|hafte)\b(?! (ago|old|baby|k[aei] b))|\b([5-9]th|[5-9] ?[vw]a+n?|nau[vw]a+n?|a+th[vw]a+n?) (month|mahin)/;
/** Whose "8 months" are no age. */
const WOMAN =
  /\b(wife|patni|biwi|bhabhi|bahu|aurat|woman|lady|sister in law|daughter in law|(i am|im|mai|main) (only |abhi |now )?\d+)\b(?!.*\b(months?|mahin\w*|weeks?|days?) old\b)/;
/** The baby itself, beside its mother. */
const THE_BABY =
  /\b(baby|newborn|bac+ha|it) (is |has |was )?(not|isnt|wont|doesnt|hasnt|blue|limp|cold|grey|floppy|neela|ro |sa+ns|turn|stop|chok)/;

/** Who wants something, and who is said to: "I want to die", "my son says he wants to die". */
const SPEAKS =
  /\b(without me|mere bina|cant (go on|take (it|this))|(jeene|jine) ka (mann?|dil) nahi|(jeena|jina) nahi|bojh (hu|ban))\b|\b(i|im|ive|ill|mujhe|mai|maine|hu|\w+(unga|ungi|oonga|oongi)|\w+(ta|ti) h(u|un|oon))\b|(^|\. ?)main\b/;
const TELLS =
  /\b(says?|saying|said|told|telling|threat\w*|bola|boli|bol rah\w*|bolt[aei]|keh\w*|wants|chaht[ai] h(?:ai)?|tried|trying to|keeps|locked)\b|^(he|she|woh?|usne) /;
/** What somebody else says of themself is not the writer's. */
const QUOTED =
  /\b(says?|saying|said|told me|telling|bola|boli|bolt[aei]|bol rah\w*|keht[aei]|keh rah\w*)\b.*/;

/** Whom one message is about. */
export function personIn(message: string): Person {
  const whole = plainly(message);
  const text = whole.replace(QUOTED, "") || whole;
  const age = ageIn(whole);
  const isExpecting =
    PREGNANT.test(text) ||
    (age !== undefined && age < 1 && WOMAN.test(text) && !BABY.test(text) && !CHILD.test(text));
  const woman = MOTHER.test(text) ? "mother" : isExpecting ? "pregnant" : undefined;
  // Whom she carries, or has just born, is nobody else who could be ill.
  const others = woman ? text.replace(/\b(baby|bac+ha|child)\b/g, "") : text;
  const isNamed = OTHERS.test(others) || (age !== undefined && age < 16 && !woman);
  const isOther = isNamed || (TELLS_OF_OTHERS.test(whole) && !ME.test(text));
  const isOwn = OWN.test(text) || (OWN_BODY.test(text) && (text.match(THEY)?.length ?? 0) < 2);
  const isSelf = isOwn || (isOther ? false : ME.test(text) || undefined);
  const whoItIs = () => {
    if (woman === "pregnant" || (woman && !THE_BABY.test(whole))) return woman;
    if (age !== undefined) return age < 1 ? "baby" : age < 16 ? "child" : "adult";
    if (isSelf) return undefined;
    if (BABY.test(whole)) return "baby";
    if (CHILD.test(whole)) return "child";
    // "He" is whoever was spoken of before.
    return isNamed && !/\b(hes?|shes?|its?|they)\b/.test(whole) ? "adult" : undefined;
  };
  const isVague =
    isSelf === false && !isNamed && !TELLS_OF_OTHERS.test(whole.replace(/\b(rah[ai]) th[ai]\b/g, "$1"));
  return { who: whoItIs(), isSelf, isVague, speaks: SPEAKS.test(whole) && !TELLS.test(whole) };
}

/** One spelling for words that many write otherwise, above all of what comes from Hindi script. */
const SPELLINGS: readonly (readonly [RegExp, string])[] = [
  [/\b(nah[ie]n|nhi|nai|nhin)\b/g, "nahi"],
  [/\bkh(u|oo|o)n\b/g, "khoon"],
  [/\bsa+ns\b/g, "saans"],
  [/\b(men|mein)\b/g, "me"],
  [/\bh(un|oon)\b/g, "hu"],
  [/\bmai?n+e\b/g, "maine"],
  [/\bgarbha/g, "garbh"],
  [/\bd[ei]l[ei]ve?r[iy]\b/g, "delivery"],
  [/\bkarant\b/g, "current"],
  [/\bba(c+h+)+(?=[aeiou])/g, "bacch"],
];

/** A message as the tables know it: in Latin letters, and without signs. */
export const plainly = (text: string) =>
  SPELLINGS.reduce(
    (so, [said, word]) => so.replace(said, word),
    inLatin(text.toLowerCase())
      .replace(/['’`]/g, "")
      .replace(SPOKEN_TO, "$1")
      .replace(/[^a-z0-9.]+/g, " "),
  );

const OF_AGE = new Set(
  "i im am he hes she shes is are wo my mere mera meri the a and now only just turned abhi ab years year yrs yr saal sal varsh old ka ke ki ko hai hain h hu age aged umar umr male female man woman m f".split(
    " ",
  ),
);

/** "She is 5 months pregnant" says no more. */
export const isOnlyPregnant = (text: string) =>
  isOnlyAge(plainly(text).replace(/\b(?:months?|weeks?|mahine|hafte)(?: ki| se)? pregnant\b/, ""));

/** "My father is 68" says who it is, and nothing of how they are. */
export function isOnlyAge(text: string) {
  const words = plainly(text).match(/[a-z]+|\d+/g) ?? [];
  const numbers = words.filter((word) => /^\d+$/.test(word));
  const isPerson = (word: string) => OF_AGE.has(word) || OTHERS.test(word);
  return (
    numbers.length === 1 &&
    words.length > 1 &&
    Number(numbers[0]) < 98 &&
    words.every((word) => word === numbers[0] || isPerson(word))
  );
}

/** "My 5 year old has a cough" is about a cough, at any age. */
export const withoutAge = (text: string) => {
  const plain = plainly(text);
  const age = ageIn(plain);
  return age === undefined
    ? text
    : plain.replace(AGE, age < 1 ? "baby" : age < 16 ? "child" : "").replace(/ old\b/, "");
};
