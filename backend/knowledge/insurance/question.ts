import { SMALL_WORDS } from "@/domain/symptoms/meaning";
import { isGeneral } from "./headings";
import { isSlip } from "./words";

/** What a question can name, and how policies call it where they use other words. */
interface Thing {
  asked: RegExp;
  said: RegExp;
  /** A figure or a name on the paper, and nothing that a policy covers. */
  isDetail?: true;
  /** General waiting periods hold for it too. */
  isIllness?: true;
  /** An accident waits for nothing. */
  isHurt?: true;
}
const thing = (asked: RegExp, said = asked): Thing => ({ asked, said });
const illness = (asked: RegExp, said = asked): Thing => ({ asked, said, isIllness: true });
const hurt = (asked: RegExp, said = asked): Thing => ({ asked, said, isHurt: true });
const detail = (asked: RegExp, said = asked): Thing => ({ asked, said, isDetail: true });

const lasting =
  /diabet|\bsugar\b|blood pressure|hypertens|\bbp\b|thyroid|asthma|pre-?existing|\bped\b|\b(?:existing|old|earlier|previous) (?:\w+ )?(?:illness|disease|condition|ailment|problem)|\b(?:has|have|had)\b.{0,30}\bfor (?:\w+ )?years\b|\b(?:since|from|for (?:the )?(?:last|past|many)) (?:\w+ )?years\b|\b(?:since|for)(?: a| very)? long\b|\bsince (?:childhood|birth)\b|\b(?:is|was) old\b|\bold (?:heart|kidney|lung|liver|back)\b|\b(?:my|his|her) (?:\w+ )?(?:disease|illness|condition|ailment)\b/i;

/** What a line says of all accidents: "The first 30 days: only accidents" */
const ofAccidents =
  "\\b(?:only|except|unless|other than|excluding)\\b.*\\baccident|\\baccidents? (?:is|are)\\b";

/** "Dental treatment, unless due to an accident" refuses no broken leg. */
export const butAccidents = /\b(?:except|unless|other than|excluding)\b.*\baccident.*/i;

/** "For how many days after the stay are tests paid?" */
export const AROUND: Thing = {
  asked:
    /^(?!.*\b(?:submit|send|inform|intimat\w*|tell|notify|call|claim|by when|wait\w*|how long before|when)\b).*\b(?:before|prior to|pre|after|post|following|once)\b.{0,40}\b(?:hospital\w*|admission|admitted|discharged?|stay|home|operation|surgery)\b|\bdischarge after\b|\bdischarged?\b.*\bmedicines?\b/i,
  said: /\b(?:pre|post|before|after|prior to|following)\b[\w\s&/,-]{0,40}\b(?:hospital\w*|admission|discharge|stay)\b|\bdays? before\b.*\bafter\b|\bbefore \d+ ?d(?:ays)?\b.*\bafter\b/i,
  isDetail: true,
};

/** All words of a row are one thing. */
const THINGS: readonly Thing[] = [
  thing(/blind|\bsight\b/i, /blind|\bsight\b|\b(?:both|one) eyes?\b/i),
  thing(/c[- ]?section|caesar|cesar/i),
  thing(/normal (?:deliver|birth)/i),
  thing(
    /matern|\bpreg|miscarr|\bexpecting\b|\bdeliver(?:y|ies)?\b|child ?birth|c[- ]?section|caesar|cesar/i,
    /matern|miscarr|\bpreg|\bexpecting\b|\bdeliver(?:y|ies)?\b|child ?birth|\bha(?:ve|ving) a (?:baby|child)|\b(?:baby|child) is born|(?<!\bof )\bbirths?\b|c[- ]?section|caesar|cesar/i,
  ),
  thing(
    /new ?-?born|\bbaby\b|\bbabies\b/i,
    /new ?-?born|\bbaby\b|matern|child ?birth|deliver(?:y|ies)\b|\bpreg/i,
  ),
  illness(/\b(?:knee|joint)s?\b/i),
  illness(/\bspin(?:e|al)\b|\bdis[ck]s?\b|\bback ?(?:pain|ache)|spondyl|sciatica/i),
  illness(/\bhips?\b/i, /\b(?:hip|joint)s?\b/i),
  illness(/cataract|\beyes?\b/i),
  illness(/\bheart|cardi(?:ac|o)|bypass|angioplast|\bstents?\b/i),
  illness(/stroke|brain attack|paralysis/i, /stroke|brain attack|cerebrovascular|paralysis/i),
  illness(/hernia|hydrocele/i),
  illness(/\bpiles\b|ha?emorrhoid|fissure|fistula/i),
  illness(/\bstones?\b|gall ?(?:bladder|stone)|calcul|lithotrip/i),
  illness(/uterus|hysterectom|fibroid/i),
  illness(/tonsil|adenoid|sinus|\bent\b/i),
  illness(/diabet|\bsugar\b/i),
  illness(/blood pressure|hypertens|\bbp\b/i),
  illness(/thyroid/i),
  illness(/asthma/i),
  illness(/cancer|chemo|tumou?r|oncolog/i),
  illness(/prostat|\bbph\b/i),
  illness(/dialysis|\bkidney failure|renal/i),
  thing(/dental|\bteeth|\btooth|root canal|dentist|dentur|\bbraces\b|\bfillings?\b|\brct\b|\bgums?\b/i),
  thing(
    /spectacle|(?<!sun)glasses|contact lens|\bspecs\b|lasik|eyesight/i,
    /spectacle|glasses|contact lens|lasik|refractive|\bvision\b|\boptical\b/i,
  ),
  thing(/hearing/i),
  thing(/infertil|\bivf\b|sterility|test tube/i, /fertil|\bivf\b|steril|assisted reproduct/i),
  thing(/obesity|bariatric|weight/i),
  thing(/cosmetic|plastic surg|aesthetic/i),
  thing(/ayush|ayurved|homoeo|homeo|unani|siddha|naturopath/i),
  thing(
    /mental|psychiatr|psycholog|depress|anxiety|\bsad\b|\bstress(?! test)|counsell?/i,
    /mental|psychiatr|psycholog|depress|anxiety|counsell?/i,
  ),
  thing(
    /\bopd\b|out-?patient|doctor'?s? (?:visits?|fees?)|visit(?:s|ing)? (?:to |a |the )*doctor|\bsee(?:ing)? (?:a|the|my) (?:\w+ )?doctor|doctor\b.*\bclinic|\bclinic\b.*\bdoctor|\bwithout (?:being |an )?admi|consultation/i,
    /\bopd\b|out-?patient|doctor'?s? (?:visits?|fees?)|visit(?:s|ing)? (?:to |a |the )*doctor|consultation/i,
  ),
  thing(/ambulance/i),
  thing(/vaccin|immuni[sz]|injection/i),
  thing(/check-? ?ups?\b|health check/i),
  thing(
    /day-? ?care|\b(?:stay\w*|admit\w*|hospital|kept)\b.*\b(?:[1-9]|1\d|few|some) (?:hours|hrs)\b|\b(?:[1-9]|1\d|few|some) (?:hours|hrs)\b.*\b(?:stay\w*|admitted|in hospital)\b/i,
    /day-? ?care|less than a day|\b(?:less than|under|over|more than|at least|minimum(?: of)?|above|exceeding) (?:24|twenty[- ]four) (?:hours|hrs)/i,
  ),
  thing(
    /organ|donor|donat|(?<!hair )transplant|\bgiv(?:e|ing) (?:\w+ )?(?:kidney|liver)|\b(?:kidney|liver) giving/i,
    /organ|donor|donat|(?<!hair )transplant/i,
  ),
  thing(
    /domicil|home (?:care|treatment|nurs|hospital)|(?<!\b(?:after|sick|back)\b.{0,30})\bat home/i,
    /domicil|home (?:care|treatment|nurs|hospital)|\bat home/i,
  ),
  hurt(/\bburn(?:t|s|ed)?\b/i, new RegExp(`\\bburn(?:t|s|ed)?\\b|${ofAccidents}`, "i")),
  hurt(
    /\b(?:dog|snake|monkey|cat|insect) ?bit(?:es?|ten)?\b|\bbitten\b/i,
    new RegExp(`\\bbit(?:es?|ten)\\b|${ofAccidents}`, "i"),
  ),
  hurt(
    /accident|\bcrash|(?<!\bself[- ](?:inflicted )?)\binjur|\bfell\b(?! (?:ill|sick))|\bfall(?:en)? (?:down|from|off)\b|\bgot (?:cut|hurt|hit)\b|\b(?:was|is) (?:hurt|hit)\b|\b(?:cut|hurt) (?:my|his|her|off)\b|\b(?:twist|sprain)(?:ed)?\b/i,
    /accident|(?<!\bself[- ]inflicted )\binjur|\bhurt\b/i,
  ),
  thing(
    /suicid|\bself[- ]?(?:inflicted|injur|harm)|\b(?:harm|hurt|kill)(?:ed)? (?:my|him|her)self/i,
    /suicid|self[- ]?(?:inflicted|injur|harm)|\bintentional/i,
  ),
  // Common illnesses, of which papers speak as of any other
  ...`dengue|malaria|typhoid|pneumonia|jaundice hepatitis|chikungunya|covid corona|fever|(?<!transmitted.)infection|diarrh|appendix
  appendic|ulcer|migraine|epilep seizure|tubercul tb\\b|flu(?!id)|chickenpox|cough|cold\\b|viral|vomit|headache|allerg|gout|arthrit
  rheumat|liver cirrhosis|lungs? copd|brain`
    .split("|")
    .map((words) => {
      const names = words.trim().split(/\s+/).join("|");
      return illness(new RegExp(`\\b(?:${names})`, "i"));
    }),
  hurt(
    /fractur|\bplaster\b|\bbones?\b|\bbro(?:ken?)\b.{0,20}\b(?:leg|arm|hand|finger|rib|foot|wrist|ankle)|\b(?:leg|arm|hand|foot|wrist)\b.{0,12}\bbro(?:ken?)\b/i,
    new RegExp(`fractur|\\bbones?\\b|\\bbroken\\b|\\bbreak an? |${ofAccidents}`, "i"),
  ),
  thing(
    /disab|paraly|amputat|(?:can ?not|can['’]?t|unable to|not able to) work|\blos(?:e|t|ing|s)\b.{0,15}\b(?:eyes?|legs?|arms?|hands?|limbs?|sight|fingers?)\b/i,
    /disab|\bloss of\b|paraly|amputat|\b(?:lost|loss of) (?:wages|income|pay)|sick leave|unable to|(?:can ?not|can['’]?t) work/i,
  ),
  thing(/\bdies?\b|\bdied\b|\bdeath|\bdead\b|pass(?:es|ed)? away/i, /\bdeath|\bdie[sd]?\b|demise|nominee/i),
  thing(
    /\bsports?\b|racing|adventure|trekk?ing|climbing|football|cricket|skiing|diving|bungee|rafting|paraglid/i,
    /\bsports?\b|racing|adventure|trekk?ing|climbing|mountaineer|hazardous activit|expedition|bungee|rafting|paraglid/i,
  ),
  thing(
    /alcohol|drunk|liquor|\b(?:beer|wine|whisky|rum|drinks?|drinking)\b/i,
    /alcohol|drunk|\bdrink|intoxicat|liquor/i,
  ),
  thing(/\bicu\b|intensive care/i),
  thing(
    /\brooms?\b|\bward\b|\bbed\b/i,
    /\brooms?\b|\bward\b(?! \d)|\bbed\b|\bcabin\b|\bsuite\b|accommodation/i,
  ),
  thing(
    /refill|restor|recharge|reinstat|(?:us(?:e|ed|es)|finish\w*|exhaust\w*)\b.{0,20}\b(?:cover|sum|money|limit)|(?:cover|sum|limit|money)\b.{0,20}\b(?:used|finished|exhausted|over)\b|\blakhs? (?:is|are|gets?) (?:used|finished|over)\b/i,
    /refill|restor|recharge|reinstat|\breset\b|\bcomes? back\b/i,
  ),
  thing(
    /abroad|foreign|overseas|outside india|another country|\b(?:dubai|usa|america|new york|london|uk|singapore|canada|nepal|thailand|bangkok|paris|france|germany|europe|australia|japan|china|sri lanka|saudi|haj)\b/i,
    /abroad|foreign|overseas|outside india|outside the country|international|world-?wide|\b(?:rest of the world|other countries)\b|geographical|(?<!allowed )\bin india\b/i,
  ),
  // A number to call can stand for each.
  ...[
    "usa|u\\.s\\.a?|america|united states|new york",
    "uae|dubai|gulf|emirates",
    "singapore",
    "canada",
    "nepal",
    "europe|schengen|uk|england|britain|london|germany|france",
  ].map((names) => thing(new RegExp(`\\b(?:${names})\\b`, "i"))),
  thing(/robot|stem cell|laser/i, /robot|stem cell|laser|modern treatment/i),
  thing(/gloves|\bmasks?\b|syringe|consumables?/i, /gloves|\bmasks?\b|syringe|consumable|non-?medical/i),
  illness(
    lasting,
    /pre-?existing|\bped\b|\b(?:existing|old|earlier|known) (?:illness|disease|condition|ailment)|\bwhat you (?:already )?ha(?:ve|d)\b|(?:illness|disease|condition|ailment)(?:e?s)?\b.{0,30}\b(?:already|had|before|existed|existing|know\w*|you have)\b/i,
  ),
  detail(
    /(?:per|a|each|every|one) day\b|\bdaily\b|allowance|\b(?:hospital|admitted|stay\w*)\b.*\b\d+ (?:days|nights)\b|\b\d+ (?:days|nights)\b.*\b(?:in (?:the )?hospital|admitted)\b/i,
    /daily|per day|(?:each|every)(?: \w+)? day\b|day in (?:the )?hospital|\/ ?day\b|hospital cash|allowance/i,
  ),
  detail(
    /\bdays\b.*\b(?:most|maximum|longest)\b|\b(?:most|maximum|longest)\b.*\bdays\b/i,
    /\b(?:longest|max\w*|at most|up ?to|no more than)\b.*\bdays\b|\bdays (?:in an?|per|an?|each) (?:policy )?year/i,
  ),
  detail(
    /\b(?:salary|wages?)\b|\bsick(?:ness)? (?:pay|leave)\b/i,
    /\b(?:salary|wages?|income)\b|\bsick(?:ness)? (?:pay|leave|benefit)\b/i,
  ),
  detail(
    /\bfirst (?:day|night)\b/i,
    /\bfirst (?:day|night|24 (?:hours|hrs))\b|\b(?:2nd|second|3rd|third) day\b|\bday (?:2|3|two|three)\b/i,
  ),
  AROUND,
  detail(/nominee|who gets (?:the )?money/i, /nominee/i),
  detail(/\bagent|broker|advis[oe]r/i, /\bagen(?:t|cy)|dev\w*\.? officer|broker|intermediary|advis[oe]r/i),
  detail(
    /\btpa\b|third party|\b(?:who|(?:which|what) company)\b.*\b(?:handles?|process\w*|settles?|manages?|looks? after|deals?)\b.*\bclaims?/i,
    /\btpa\b|third party|\bclaims? (?:desk|team|manager)/i,
  ),
  detail(/renew/i),
  detail(
    /last year|previous(?:ly)?\b|\b(?:the|my) old\b|\bold (?:policy|premium|number|cover|sum)\b/i,
    /\bprev(?:ious)?\b|expiring|last year/i,
  ),
  detail(
    /\blate\b|\bgrace\b|forg[eo]t|\bmiss(?:ed)? (?:the|an?|one|my|our|this)\b|(?:not|n['’]t) (?:renew|pay)\b.*\btime/i,
    /\bgrace\b|\blapse|\b(?:payment|instal\w+|emi) (?:fails?|is (?:missed|late))|do not renew|not renewed|\b(?:lose|keep)\b.*\b(?:credit|bonus|benefits)\b/i,
  ),
  detail(/discount|rebate/i),
  detail(/\bleft\b|remain|balance/i, /balance|remaining|\bleft\b/i),
  detail(/\b(?:have|has) (?:i|we|been) used\b|spent/i, /\bused\b|utili[sz]ed|claimed/i),
  detail(/e-?mail|web ?site/i, /\S@\S|www\.|https?:/i),
  detail(
    /\bnot\b.{0,12}\b(?:list(?:ed)?|network|panel)\b|non-?(?:network|listed)|\bother hospital/i,
    /\bother hospital|non-?(?:network|listed)|\bnot\b.{0,12}\b(?:list(?:ed)?|network|panel)\b|elsewhere/i,
  ),
  detail(
    /network|not on (?:the|your|their|our) list|\b(?:any|other|another|private|government|which|what|every|non-?network) hospitals?\b/i,
    /network|empanel|listed hosp|(?:any|other|another|private|government|cashless) hospital/i,
  ),
  detail(/date of birth|\bdob\b|birth ?da(?:y|te)/i, /date of birth|\bdob\b/i),
  detail(/second opinion/i),
  detail(
    /how (?:did|can|do|should) (?:i|we) pay|ways? to pay/i,
    /\bupi\b|net ?banking|cheque|debit|credit card|\bcash\b(?!less)|pay online|mode of payment/i,
  ),
  detail(
    /employer|\b(?:my|the) (?:company|office|job)\b|resign|lose my job/i,
    /employ(?:er|ee|ment)|corporate|working day|master policy|\bgroup\b|\bjob\b|resign/i,
  ),
  detail(
    /(?:get|receive|when is|where is|my) (?:the |my )?money\b|money back|\bmoney\b.{0,20}\bback\b|refund/i,
    /\bmoney\b|refund|reimburs|settle|bank account|paid (?:in)?to/i,
  ),
  detail(
    /\b(?:send|submit|hand in|give)\b.*\b(?:bills?|documents?|papers?)\b|\b(?:bills?|documents?|papers?)\b.*\b(?:sent?|submit\w*|reach|be there|need\w*)\b/i,
    /\b(?:submit|send|hand|reach|give|keep)\b.*\b(?:bills?|documents?|papers?|originals?)\b|\b(?:bills?|documents?|papers?)\b.*\b(?:days?|reach|submit\w*|sent)\b/i,
  ),
  detail(/cashless/i, /cashless|network|health card|pre-?auth/i),
];

/** How policies call relatives, and what else is only looked for where it helps. */
const PERSONS: readonly Thing[] = [
  thing(/\b(?:father|dad|daddy)\b/i, /\bfather|\bparents?\b/i),
  thing(/\b(?:mother|mom|mum)\b/i, /\bmother|\bparents?\b/i),
  thing(/\bparents\b/i, /\bfather|\bmother|\bparents?\b/i),
  thing(/\bwife\b/i, /\bwife\b|\bspouse\b/i),
  thing(/\bhusband\b/i, /\bhusb(?:and)?\b|\bspouse\b/i),
  thing(/\bson\b/i, /\bsons?\b|\bchild(?:ren)?\b|\bkids?\b|\bdepend[ae]nts?\b/i),
  thing(/\bdaughter\b/i, /\bdaughters?\b|\bdau\b|\bchild(?:ren)?\b|\bkids?\b|\bdepend[ae]nts?\b/i),
  thing(
    /\bchild(?:ren)?\b|\bkids?\b|\bsons\b|\bdaughters\b|\b(?:1?\d|2[0-5])[- ]years?[- ]old\b/i,
    /\b(?:son|daughter)\b|\bchild(?:ren)?\b|\bkids?\b|\bdepend[ae]nts?\b/i,
  ),
  thing(/\bin-?laws?\b/i, /\bin-?laws?\b|\bparents?\b/i),
  thing(/\b(?:brother|sister)\b/i),
  illness(/surger|operat(?:ion|ed)/i),
];

/** Words of which any question is made, beside the small ones of any sentence. */
const ASKING = new Set(
  `allowed already amount anything aren ask aunt away bata bataiye batao began begin begins bonus brother
  join joins added cant didnt doesnt dont isnt wont call called card child children comes completely dad date dates daughter daughters doesn don done early
  ever expire expired expires father find free friend fully giving goes going good half hamara hamare
  hamari hers herself himself home house humare husband ill immediately into isn job kare karein karo keep
  keeps kids kya lakh lakhs last late least let life liye long madam man maximum mean means mine mom
  mother much mum myself near needed needs new next normal number often old one operate operated ours parents
  period phone possible premium price put reach ready relative relatives renew renewal renewed replacement
  run runs rupees same say see send sent show sick sir sister something son sons soon starts still submit
  sum surgery surgical tell than themselves then till time times today tomorrow too treated two uncle unko
  until upto usko use used valid validity wait waiting want way whole why wife
  work yesterday yet`.split(/\s+/),
);

/** Words that people write wrong when they are worried. */
const SPELLED =
  "pregnant maternity delivery cataract diabetes accident ambulance operation hospital dialysis dengue typhoid spectacles ayurvedic vaccination premium policy covered included insurance".split(
    " ",
  );

export const spelled = (question: string) =>
  question
    .replace(/\b(what|who|where|when|how)['’]?s\b/gi, "$1 is")
    .replace(/[a-z]{6,}/gi, (word) => SPELLED.find((right) => isSlip(word.toLowerCase(), right)) ?? word)
    // "She is 71 now"
    .replace(/\b(?:is|am|turn(?:s|ed)?) (?:now |already )?[1-9]\d(?= now|\W*$| years old)/i, "$& (age)");

/** What a question asks for, as tests of the paper's lines. */
export interface Asked {
  /** Treatments and benefits. Where the paper names none of them, it does not answer. */
  treatments: RegExp[];
  details: RegExp[];
  persons: RegExp[];
  isIllness: boolean;
  isHurt: boolean;
  /** Each treatment is for an illness or an injury, and none is of a kind that policies leave out, as cosmetic surgery is. */
  isOrdinary: boolean;
  /** Whatever else it names, mostly something that is in no table. */
  words: string[];
}

export function askedIn(question: string): Asked {
  const named = THINGS.filter(({ asked }) => asked.test(question));
  const said = (things: readonly Thing[]) => things.map(({ said }) => said);
  return {
    treatments: said(named.filter(({ isDetail }) => !isDetail)),
    details: said(named.filter(({ isDetail }) => isDetail)),
    isIllness: [...named, ...PERSONS].some(({ asked, isIllness }) => isIllness && asked.test(question)),
    isHurt: named.some(({ isHurt }) => isHurt),
    isOrdinary: named.every(({ isDetail, isIllness, isHurt }) => isDetail || isIllness || isHurt),
    persons: said(PERSONS.filter(({ asked }) => asked.test(question))),
    words: (question.toLowerCase().match(/[a-z]{3,}/g) ?? []).filter(
      (word) =>
        !isGeneral(word) &&
        !isGeneral(`${word}s`) &&
        !ASKING.has(word) &&
        !SMALL_WORDS.has(word) &&
        !named.some(({ asked }) => asked.test(word)),
    ),
  };
}
