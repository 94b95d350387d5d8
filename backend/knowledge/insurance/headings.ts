import { inEnglish } from "./hindi";

/** What the lists of a policy are about. */
export type Section = "coverageDetails" | "waitingPeriods" | "exclusions" | "limits" | "claimSteps";

/** A row's number, or the clause of the policy where it stands. */
export const isReference = (text: string) =>
  !/[a-z]{3}|[\u0900-\u0D7F]{2}|\d{3}|[₹£€$]|%|…|\b(?:rs|inr)\b/i.test(
    text.replace(
      /\b(?:code|excl\d*|sec(?:tion)?|clause|annexure|part|page|table|policy schedule|schedule|[ivx]+)\b\.?-?/gi,
      "",
    ),
  ) && !/^up ?to\b|^(?:no?|na|n\.a\.?|nil|y(?:es)?|c-?section|[✓✔✗✘×-])$|^\d+ ?(?:l|cr)\b/i.test(text);

/** What a policy can pay for: such a word names one thing, and heads no list. */
export const BENEFIT =
  /in-?patient|hospitali[sz]|\bhospital (?:stay|cash|bill|expens|charg|room)|stay(?:s|ing)? in (?:a )?hospital|day-? ?care|ambulance|ayush|ayurved|homoeo|donor|transplant|home (?:care|treatment|health|visit|nurs)|domicil|matern|deliver|pregnan|child ?birth|new ?-?born|vaccin|check-? ?ups?\b|screening|\bopd\b|out-?patient|restor|refill|recharge|reinstat|no[- ]claim bonus|cumulative bonus|pre-?existing|critical illness|daily (?:cash|allowance)|\bcash (?:benefit|allowance|per|an?|each|every|for)\b|\bdeath\b|\bloss of\b|mental|psychiatr|counsel|second (?:medical )?opinion|tele-?(?:consult|medicine|health)|consultation|dental|surger|surgical|operation|procedure|treatment|therap|dialysis|chemo|cancer|cardiac|heart|kidney|cataract|hernia|joint|knee|robotic|\bicu\b|intensive care|room|boarding|nursing|doctor|physician|surgeon|medicines?\b|drugs|diagnostic|investigation|\btests?\b|implant|prosthe|oxygen|blood|anaesthe|operation theatre|medical|accident|illness|evacuation|air lift|attendant|companion|wellness|convalesc|recovery|rehabilitat|physio|bariatric|infertil|hiv|stem cell|modern|air ambulance|repatriation|worldwide|emergency|disab|personal accident|stroke|paraly|\bcoma\b|blindness|deafness|\bburns?\b/i;

/** Above the names of such things in a table. */
export const HEAD =
  /^(?:name of )?(?:benefits?|cover(?:age)?s?|treatments?|procedures?|particulars|items?|features?|services?|description|expenses?|heads?|events?|sections?)$/i;

/** What hardly any policy pays for. In a list without words of its own, it tells that nothing there is covered. */
export const RARELY_COVERED =
  /cosmetic|plastic surg|aesthetic|obesity|weight (?:loss|control|reduc)|gender|adventure|hazardous|breach of law|criminal|alcohol|drug abuse|substance abuse|intoxicat|rejuvenat|\bspas?\b|dietary|vitamins?|tonics?\b|refractive|spectacle|contact lens|hearing aid|unproven|experimental|steril|infertil|birth control|contracept|self[- ]?(?:inflicted|injur)|suicid|\bwar\b|nuclear|rest cure|respite|naturopath|circumcis|toiletr|diaper|excluded provider|\b(?:tests?|investigations?|evaluation|diagnos\w+) (?:alone|only)|\bonly for (?:tests?|investigation|evaluation)/i;

/** Words of which a heading of covers is made, and no other. */
const GIVING = new Set(
  `a after all am an and are as at base basic be benefit benefits brief by can care charges claim company
  cost costs count cover coverage coverages covered covering covers customer day description detail
  details diseases do does entitled entitlement entitlements everything facilities expense expenses extent family feature features first
  following for force from get gets give given gives glance health help helps highlights hospital hospitalisation
  hospitalization i illnesses in include included includes inclusion inclusions information insurance
  insured insurer insures is it items key list look looks main major medical my of offered on operations
  our paid part partial pay payable paying payment payments pays plan plans policy procedures product protect
  protected protection protects provided provides receive rely s salient schedule scheme scope section services
  shall standard society summary surgeries table take takes that the these things this to treatment treatments
  under us we what which will with yes you your
  antargat ismen men nimn nimnlikhit par tahat ye yojna`.split(/\s+/),
);

/** Words that name no treatment, so that a line of them alone speaks of the list below it. */
const GENERAL = new Set([
  ...GIVING,
  ...`about account add addition additional admissible admitted ailments along also annexure any applicable
  applies apply attached available bear bearing been before below best beyond bills borne but cannot
  carried carry case ceased certain certificate circumstances claims clause common condition conditions
  could decline declined deleted during each eligible end ends events every except exceptions exclude
  excluded excludes exclusion exclusions extend extends extras few full further gap gaps general group
  happens have help here hospitals how if illustrative important inadmissible ineligible its kind know
  lapsed leave left liable like limitation limitations limits loss made make makes many matters may me
  member members missing money more most must name need neither never no non none nor not note nothing
  offer only or other out outside own package paid permanent permanently person please pocket point points
  policies refuse refused reimbursed reject rejected remain remaining remains remember respect respond
  responsibility responsible restricted restriction restrictions sections should situations some specific
  specifically stop stops such summarised summarized suspended taken terms their them there they thing
  those total type types uncovered waived when where while who whose withdrawn within without yourself
  yourselves inka inke inki lagu mamlon sthitiyon`.split(/\s+/),
]);

export const isGeneral = (word: string) => GENERAL.has(word);

/** What no heading of covers says. */
export const refuses =
  /\bexclu|\bexcept|\b(?:not|non|never|nothing|nobody|no|neither|cannot|without|outside|inadmissible|ineligible|declined?|reject(?:ed)?|refused?|yourself|own (?:pocket|cost|expense|money|account)|your responsibility|beyond|missing|barred|disallowed|borne|unable|removed|pending|previously|turned down|(?:at|to|by) (?:the )?patient|withdrawn|waived|deleted|lapsed|ceased|suspended|uncovered|gaps?|remain(?:s|ing)?|restrictions?|limitations?|stops?|ends?|costs? you)\b|\b(?:you|i)\b.*\b(?:pay|bear)\b|\b(?:paid|borne|payable) by you\b|n['’]t\b|\b(?:left|leaves?|keeps?|kept|fall|falls) out\b|out of (?:scope|cover|pocket)|^what(?:['’]?s| is) out$|\b(?:left to|stays? with) you\b/i;

/** What a sentence says of something that is not covered. */
export const refused =
  /^not taken: |\b(?:cover(?:ed)?|kavar|shaa?mil) (?:nahin?|nhi)\b|(?:कवर|शामिल|देय) नहीं|\b(?:not|never|no longer) (?:be |been )?(?:covered|payable|included|opted|available|applicable|paid|reimbursed|admissible|allowed|given)\b|\b(?:does|do|will|shall|is|are|can) ?not (?:cover|pay|include)|\b(?:does|do|wo|is|are|ca)n['’]t (?:cover|pa(?:y|id)|include)|(?<!\b(?:not|no|never|without|without any) )\bexclu(?:ded|sions?|des)\b|\b(?:no cover|never pay|nothing is paid|(?<!\byou )(?:pay|send|give)(?: you)? nothing)\b|\bno (?:claims?|benefits?|compensation) (?:is|are|will be|shall be) (?:payable|paid|admissible|allowed)\b(?! (?:by|without|unless|until)\b)|\bno (?:\w+ )?(?:bills?|expenses?) (?:is|are|will be) (?:paid|covered|reimbursed)\b|\b(?:is|are|was|were|has been) (?:removed|deleted|withdrawn)\b|\b(?:covered|insured|included|payable|paid|(?:you|we|policy|plan|insurance|company|insurer) (?:pay|cover|include)\b[^?]*)\? (?:no|never|nothing|not(?! (?:in|for|during|until|before|within)))\b|: not (?:taken|chosen|selected|bought|in force|(?:in|part of) (?:this|your|the) (?:plan|policy|cover))\b|: no (?:doctor|visits?|bills?|medicines?|cover|benefits?|money)\b(?! (?:to|limit|cap|asked|charged|taken)\b|[^.,;]*\b(?:needed|required|necessary)\b)|^(?:stays? (?:of )?)?(?:less than|under|below) (?:one|a|24|\d+) (?:full )?(?:day|hour|night)s?\b(?!.*\b(?:covered|paid|payable|included)\b)|\b(?:we pay|payable(?: amount)?|approved):? (?:(?:₹|rs\.?) ?)?0(?![\d.,]*\d)|: .*\bnever\.?$|[:–-] ?(?:(?:₹|rs\.?) ?0|no?|nil|never|nothing|na|n\.a\.?|not (?:covered|applicable|opted)|[✗✘×x-])(?:, ?(?:nil|na|none|[✗✘×x–-]))*\.?$/i;

/** How long something must be waited for. */
export const waits =
  /\b(?:found|diagnosed|detected|begins?|began|contracted|arising)\b.{0,25}\bwithin (?:the (?:first )?)?\d+ days\b|\b\d+ (?:saa?l|years?|months?|mahin[ae]) (?:baa?d|later)\b|\bfirst \d+ days\b|\bafter (?:the )?\d+(?:st|nd|rd|th) day\b|\bfrom the (?:second|third|fourth|fifth|\d+\w\w) (?:policy )?year\b|\bwait(?:ing)?\b|\b(?:after|first|within|for|until|completion of) (?:the )?(?:first )?(?:\d+|one|two|three|four|nine|twelve|(?:twenty|thirty|forty)(?:[- ](?:four|six|eight))?)(?: \(?\w+\)?)? ?-?(?:continuous )?(?:months?|years?)\b/i;

/** Such a wait keeps nobody waiting. */
export const waited =
  /\b(?:waived|nil|none)\b|\bwait\w*(?: (?:periods?|times?))?:? (?:(?:is|are|has|been|already) )*(?:over|completed?|served|finished|credited|not applicable)\b|\b(?:no|without(?: any)?) wait/i;

/** What somebody pays themselves. */
export const shared =
  /co-?\s?pay|\bdeduct(?:ible)?\b|\b(?:your|own) (?:share|contribution)\b|\bbear\b|\bborne\b|\byou (?:must )?pay\b(?! (?:nothing|nil|(?:₹|rs\.?) ?0)\b)|\bexcess\b|paid by (?:you|the insured)|\b(?:must|do) i pay|\d ?(?:%|per ?cent) (?:of|on) (?:each|every|all|the|any|admissible|your)\b.*\b(?:claim|bill)|(?:₹|rs\.?|inr) ?[\d,]+ (?:of|from) (?:each|every|any) (?:claim|bill)|over and above|(?<!\bnotice )of (?:each|every) (?:claim|bill)\b/i;

const denied =
  /exclu|extend|responsible|protect|insured for|gaps?\b|restriction|limitation|cover|\bpa(?:y|id)|includ|liable|admi|eligib|claim|part of|(?:left|leaves?|kept|keeps?) out|outside (?:the |this |your )?(?:cover|polic|plan|scope)|\bbear|borne|cost|reimburs|entitled|declin|refus|help|compensat|count on|rely on/i;

const given =
  /^what (?:is|gets) paid$|^what(?:['’]?s| is) in\b|\bcan claim for$|\bcover|\bprotect|\binsured for\b|\bbenefits?\b|\binclu(?:ded|sions?|des)\b|\bpay(?:s|able)?\b|\b(?:gets?|receive|entitled|entitlements?)\b|\byou can (?:count|rely) on\b|^(?:we|(?:your|our|this) (?:plan|policy|cover)) (?:takes? care of|looks? after)\b|\btakes? care of$|\bfeatures\b|\bhighlights\b|\bprovides\b|\bhelps? (?:you )?with$/i;

const plain = (text: string) =>
  text
    // "S.No. Coverage"
    .replace(/^s[lr]?\.? ?no\b\.? /i, "")
    .replace(
      /^(?:[^\p{L}\d]+|(?:(?:section|part|annexure) )?\(?(?:[a-z]|[ivx]+|\d{1,2}(?:\.\d+)*)[.):](?!\d)\s*|\d{1,2}(?:\.\d{1,2})+ (?=[a-z]))+/iu,
      "",
    )
    .replace(/[^\p{L}\d)]+$/u, "");

/** Lists that tell how something goes on, or what somebody has to do. */
const OTHERS: readonly (readonly [words: RegExp, section?: Section])[] = [
  // Whoever bought a rider has it.
  [
    /(?:^|[–-] )(?:new |add[- ]?on |optional )?(?:benefits?|covers?|riders?|add-?ons?) (?:added|chosen|opted|taken|bought|selected)$/i,
    "coverageDetails",
  ],
  // Below "Co-payment", it begins something else.
  [/^(?:(?:cumulative|no[- ]claims?|loyalty|super|renewal) )+(?:bonus|discount)$|^bonus$/i, "limits"],
  // "Treated free", "Free treatment"
  [
    /^(?:(?:treated|given|done|covered) free|free (?:treatments?|care|services))(?: (?:of (?:charge|cost)|for you|for))?$/i,
    "coverageDetails",
  ],
  [
    /^(?:(?:covered|paid|payable) )?(?:from (?:the )?(?:first day|day (?:one|1))|without (?:any )?wait\w*)$/i,
    "coverageDetails",
  ],
  [
    /^(?:covered|paid|payable),? (?:except|but not|not) (?:in|for|during|within) (?:the )?first\b/i,
    "waitingPeriods",
  ],
  // "During the first two years these are not covered"
  [
    /^(?:during|in|for|within) (?:the )?first (?:\w+ ){0,2}(?:days?|months?|years?)\b.*\bnot (?:covered|paid|payable)$/i,
    "waitingPeriods",
  ],
  // "24 months waiting period"; "30 days waiting period" says all itself.
  [
    /^(?:\d+|twelve|twenty[- ]four|thirty[- ]six|forty[- ]eight|one|two|three|four) (?:months?|years?)(?:['’]s?)? (?:of )?waiting(?: (?:period|time)s?)?$/i,
    "waitingPeriods",
  ],
  // "After 24 months", "Covered after two years"
  [
    /^(?:(?:we )?(?:cover(?:ed)?|pa(?:id|y)|payable|starts?) )?(?:only )?after (?:the first )?(?:\d+|one|two|three|four) (?:days?|months?|years?)$/i,
    "waitingPeriods",
  ],
  [
    /^\D*\bwaiting (?:periods?|times?)\b\D*$|^(?:we (?:pay|cover) |covered |payable )?(?:later|not yet)$|^waiting$|^not (?:covered|payable) (?:in|for|during|within) (?:(?:the )?first\b|(?:\d+|one|two|three|four) (?:days|months|years?)\b)|\bwhen (?:does )?(?:\w+ )?cover (?:begins?|starts?|applies)|^(?:when|from when) you are covered|^(?!.*\b(?:no|without|can(?:not)?)\b)\D*\bwait\b\D*$|\b(?:time|wait|how long|when)\b.*\byou can claim/i,
    "waitingPeriods",
  ],
  [
    /^(?:financial |sub|other )?[- ]?limits?(?: (?:of|on) .{3,30})?$|\bsub[- ]?limits?\b|^co-?pay(?:ment)?s?$|^cost[- ]sharing$|^what (?:(?:do|must|will) )?(?:i|you) (?:have to )?(?:pay|bear|settle)(?: (?:yourself|myself|on your own))?$|^(?:you|i)(?: (?:must|have to|will))? (?:pay|bear|share)(?: a (?:part|share))?$|^deductibles?$|^(?:room rent|capping|caps)\b\D{0,20}$|\b(?:your|my) (?:own )?(?:share|part)\b|^own (?:share|part|payments?|contribution)$|\blimits? (?:of coverage|that apply|on)\b/i,
    "limits",
  ],
  [
    /^(?:how (?:do i|do you|can i|can you|to)|to|making|make|filing|file|lodging|raising|register(?:ing)?|steps? (?:to|for)|procedure for|process for|when you|if you)\b.*\bclaims?\b.{0,25}$|^claims?(?:\W+claims?)?(?: (?:procedures?|process|steps|intimation|settlement|service|assistance|notification|documents?|information))*$|^claiming\b.{0,20}$|^(?:notice|intimation|notification|settlement) of (?:an? )?claims?$|^(?:going to|at|in|treatment (?:at|in)) (?:an? |any )?(?:non-?)?(?:network|other|another|empanelled)\b.*\bhospitals?$|^in case of (?:a )?claim$|^(?:cashless|reimbursement)(?: (?:claims?|facility|process|procedure|treatment|hospitali[sz]ation))*$/i,
    "claimSteps",
  ],
];

/** "Exclusions that no longer apply", "Not covered under your old plan, covered now" */
export const isLifted = (heading: string) =>
  /\bexclu|\bnot?\b|\bwait/i.test(heading) &&
  /\b(?:no longer (?:appl\w+|exclu\w+|wait\w*)|already (?:over|served|done|completed|passed)|waived|lifted|(?:stands?|is|are) deleted|(?:covered|paid|included) now|now (?:covered|paid|included))\b/i.test(
    heading,
  );

/** What could have been bought besides, and was not */
export const notTaken =
  /^[^\d:]{0,60}(?:\bnot|n['’]t) (?:been )?(?:opted|chosen|selected|taken|bought|purchased|opt|choose|select|take|buy)\b/i;

const changes =
  /^(?=.*\b(?:chang\w+|revis\w+|amend\w+|modif\w+|new (?:terms|conditions|benefits|limits|rules)|following)\b).*\b(?:from|after|on|upon|at) (?:the |your |next )*(renewal(?: date)?|\d{1,2}[./-]\d{1,2}[./-]\d{2,4}|\d{1,2}(?:st|nd|rd|th)? [a-z]{3,9},? 20\d\d)(?![^:]*\d{3})[^.]*$/i;

/** "Changes from the renewal date" and "New terms with effect from 1 March 2027" head what does not hold before. */
export function fromWhen(heading: string) {
  const [, when] = changes.exec(heading) ?? [];
  return when && (/^renewal/i.test(when) ? "from the renewal" : `from ${when}`);
}

/** What a heading announces: a list of one kind, or nothing that is known. */
export function topicOf(written: string): Section | undefined {
  const heading = inEnglish(written);
  // "Optional (not taken)", "You did not choose"
  if (notTaken.test(heading)) return "exclusions";
  return topicOfWords(heading);
}

function topicOfWords(heading: string): Section | undefined {
  const text = plain(heading);
  // "Policy no." is a number, and refuses nothing.
  if (
    text.length < 3 ||
    text.length > 110 ||
    /₹|%|: |\b(?:rs|inr)\b|\w no\b\.? ?(?:\W|[a-z/-]*\d|$)/i.test(text)
  )
    return;
  if (
    /\b(?:members?|persons?|people|who|lives|dependants?|dependents?|family)\b.* (?:covered|included)\b|\bcovered (?:members?|persons?)|\boptional|\badd-?ons?\b|\briders?\b|\bif (?:shown|chosen|opted|bought|selected|mentioned|stated)|\bextra (?:premium|cost|charge)|^no[- ]claims?\b(?! (?:bonus|discount)$)|^(?:start|end|date|period|type|name)\b.* cover|^cover(?:age)? (?:amount|type|starts?|ends?|from|till|limit)\b/i.test(
      text,
    )
  )
    return;
  if (isLifted(text)) return;
  if (/\bexclusions?\b.*\bwaiting|\bwaiting.*\bexclusions?\b/i.test(text)) return "exclusions";
  // "No limit on room rent", "Y = covered, N = not covered"
  if (/\bno limit|=/i.test(text)) return;
  // "You need not pay for", "We never ask you to pay for"
  if (/\b(?:not|never)\b(?:(?!\bpay).)*\byou\b(?:(?!\bnot\b).)*\bpay\b/i.test(text)) return "coverageDetails";
  if (/\b(?:you|i|patients?)\b[^,;]*(?:\b(?:not|never|nothing)|n['’]t)\b[^,;]*\b(?:pay|bear)\b/i.test(text))
    return /\b(?:we|us|company|insurer|plan|policy|claim)\b/i.test(text) ? undefined : "coverageDetails";
  const other = OTHERS.find(([words]) => words.test(text.replace(/ ?\([^)]*\)?/g, "")));
  if (other) return other[1];
  const words = text.toLowerCase().match(/[a-z]+(?:['’][a-z]+)?/g) ?? [];
  const unknown = words.filter((word) => !GENERAL.has(word.replace(/['’].*$/, "")) && !/n['’]t$/.test(word));
  const isList =
    unknown.length <= (/exclusions?\b/i.test(text) ? 3 : 1) &&
    !unknown.some((word) => BENEFIT.test(word) || RARELY_COVERED.test(word));
  if (!isList) return;
  if (refuses.test(text)) return !unknown.length || denied.test(text) ? "exclusions" : undefined;
  // "Benefits under Gold" names a plan; any other word can mean that nothing is covered: "Benefits you could add".
  const names =
    text.match(/(?<=\b(?:under|of|with) (?:the |your )?)[A-Z][\w-]+|[A-Z][\w-]+(?= (?:plan|policy)\b)/g) ??
    [];
  const isClear = words.every(
    (word) => GIVING.has(word.replace(/['’]s$/, "")) || names.some((name) => name.toLowerCase() === word),
  );
  return isClear && given.test(text) ? "coverageDetails" : undefined;
}

/** "Nobody pays for", "You are entitled to:", "Money if you are in hospital with": what goes on as a list. */
export function topicOfLead(written: string): Section | undefined {
  const text = plain(written);
  if (
    isLifted(text) ||
    // "We pay once if one of these is found and you live for 30 days after it:"
    !/\b(?:for|with|entitled to|of|on|in|after|towards|(?:when|if|while) (?:you|he|she|they)):?$|\b(?:one|any) of (?:these|the following)\b.*:$/i.test(
      written,
    ) ||
    /^(?:how|who|when)\b|\b(?:premium|only|begins?|starts?|reduc\w+|delay\w*|laps\w+|los[et]|wait\w*|claims?|call|write|contact|send|return|apply|details?|list|free|needed|required|due|asked?|taken|charged?|to (?:pay|be paid))\b|₹|\b(?:rs|inr)\b|\byou\b.*\b(?:pay|bear)\b/i.test(
      text,
    )
  )
    return;
  if (plainly.test(text))
    return /\b(?:pay\w*|paid|money|gives?|given|used?|covers?|covered|entitled|benefits?|help|liable)\b/i.test(
      text,
    )
      ? "exclusions"
      : undefined;
  return /\b(?:pay(?:s|ment|out)?|paid|money|gives?|given|gets?|receives?|entitled)\b/i.test(text) &&
    !refuses.test(text)
    ? "coverageDetails"
    : undefined;
}

/** What stands below "Optional covers" was perhaps not bought. */
export const isUnsure = (heading: string) =>
  refuses.test(heading) ||
  /\b(?:option|add(?!ed\b)|extra(?!ct)|could|other plans|but|only)|\bif\b(?!.*\b(?:hospital|ill|sick|hurt|accident|happens?|needs?|admitted)\b)/i.test(
    heading,
  );

/** "Remaining benefits" and "What ends" refuse nothing for sure. */
const plainly =
  /\b(?:exclu\w*|except\w*|not|non|never|nothing|nobody|no|cannot|inadmissible|ineligible|declined?|reject(?:ed)?|refused?|withdrawn|deleted|removed|uncovered)\b|n['’]t\b|\b(?:left|leaves?|keeps?|kept|fall|falls) out\b|\bleft to you\b/i;

/** "Not covered", and neither "They look excluded but are covered" nor two headings that run into each other. */
export function isPlainRefusal(heading: string) {
  if (notTaken.test(heading)) return true;
  const [before = "", ...others] = heading.split(plainly);
  const rest = others.join(" ").replace(/^ (?:covered|payable|included)\b/i, "");
  return others.length > 0 && !/\b(?:covered|covers|pays|payable|included|but|except)\b/i.test(before + rest);
}
