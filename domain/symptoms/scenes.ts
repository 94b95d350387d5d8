import type { Fact } from "./facts";

/*
 * What decides which lines of first aid fit. What a message means is learnt from sentences: see facts.ts. Here stand
 * things that are only names, as a snake or a blood thinner: they are looked for in messages as `plainly` spells them.
 */

export const NAMES = {
  hanged:
    /\b(hang(ing|ed|s)?|hung|noose|ph?an?si|fan?si|ph?anda|fanda|latak\w*|latk\w*|pankhe|rope|rassi|ceiling fan)\b/,
  tight:
    /\b(dupatta|scarf|strap|rope|rassi|string|wire|chain|strangl\w*) (\w+ ){0,4}(neck|gal\w*|caught|chok\w*|wheel|phas\w*)\b/,
  locked:
    /\b(locked|bolted|latched|door wont open|kundi|taala|tala|(dar\w*a+[zj]a|door|gate|room|kamra) (\w+ ){0,3}(band|lock\w*|nahi khol\w*|nahi khul\w*))\b/,
  road: /\b(accident|road|sadak|highway|truck|car|bike|bus|auto|scooter|scooty|train|gaadi|gadi|wires?|ta+r|collapsed building)\b/,
  rape: /\b(rap(e|ed|ing)|forced (me|her|him)|molest\w*|balatkar|sex\w*|zabardasti)\b/,
  nose: /\b(nose|nosebleed|naak|nak|naka?s[ei]+r)\b/,
  gas: /\b(gas|lpg|cylinder|fumes?|smell|badb[ou]\w*|hiss\w*|geyser|carbon monoxide|generator|chlorine|ammonia|mix(ed|ing)?)\b/,
  /** It takes the breath, and nothing burns. */
  badAir:
    /^(?!.*\b(fire|aag|flames?|blast|explo\w*)\b).*\b(geyser|carbon monoxide|generator|heater|angee?thi|sigdi|coal|koyl[ae])\b/,
  pan: /\b(pan|kadh?ai|karahi|oil|tel)\b/,
  /** Something is stuck on its way to the stomach, and the air goes past it. */
  gullet:
    /^(?!.*\b((cant|cannot|not|isnt) (\w+ )?breath\w*|saans (\w+ )?nahi|gasp\w*|blue|neel[aei])\b).*\b(food ?pipe|gullet|oesophagus|esophagus|(can|able to) (still )?(breathe|talk|speak)|(bol|saans le) (pa|sak|to)\w*|saans (to )?(aa rahi|theek|thik|chal rahi)|(swallow|nigal)\w* (\w+ ){0,4}(saliva|spit|water|thook|paani|pani))\b|\b(drool\w*|(but|still) breathing|breathing (is )?(fine|ok|okay|well|normal\w*))\b|\b(saliva|thook|paani|pani) (\w+ ){0,2}(nahi )?(nigal\w*|andar nahi|swallow\w*)\b/,
  small:
    /\b(battery|batteries|cell|magnets?|coins?|sikk\w*|pins?|needle|screw|nail|marble|ring|earring|safety pin)\b/,
  sting: /\b(bees?|wasps?|hornets?|sting\w*|stung|madhumakkhi\w*|tatai?ya|dank)\b/,
  asthma: /\b(asthma\w*|dama|inhaler|pump|wheez\w*|copd|nebuli\w*)\b/,
  /** Stopped or missed. */
  steroid:
    /^(?=.*\b(steroids?|predniso\w*|wysolone|omnacortil|hydrocort\w*|dexameth\w*|deflazac\w*)\b)(?!.*\bsugar\b).*\b(stop\w*|miss\w*|left|quit|ran out|band|chho?d\w*|chhoot\w*|bh(oo|u)l\w*|khatam|nahi (li|kha)\w*)\b/,
  diabetes: /\b(diabet\w*|sh?ugar|insulin|madhumeh|glucose|glucometer|[rf]bs|ppbs|ketones?)\b/,
  overdosed: /\b(insulin|metformin|glime\w*|glicla\w*|sugar ki (goli|dawa)\w*)\b/,
  strongMedicine:
    /\b(insulin|warfarin|acitrom|thinners?|sleep\w*|neend|digoxin|heart|bp|epilep\w*|fits|methotrexate|chemo\w*|cancer|morphine|tramadol|lithium)\b/,
  missed:
    /^(?!.*\b(twice|do ba+r|again|dobara|phir se|too (much|many)|overdos\w*|zyada (kha|le)\w*)\b).*\b(miss(ed)?|forg[eo]t\w*|bh(oo|u)l(?! se)\w*|skip\w*|chh?(oo|u)t\w*|ran out|khatam|stopped|left it|band kar\w*|nahi (li|khayi|lagaya)\w*|(not|havent|didnt) (taken?|took))\b/,
  thinner: /\b(thinn?ers?|warfarin|acitrom|patla|clopi\w*|rivaroxaban|apixaban|dabigatran)\b/,
  highPressure: /\b(1[89]\d|2\d\d) (over |by )?1?\d\d\b|\b(bp|pressure) (\w+ )?(1[89]\d|2\d\d)\b/,
  lowPressure: /\b[4-8]\d (over |by )?[2-6]\d\b|\blow (bp|pressure)\b/,
  pulse: /\b(pulse|heart ?rate|heart ?beats?|dhadkan|nabz)\b/,
  testicle: /\b(testic\w*|balls?|scrotum|andkosh|goti\w*)\b/,
  /** Before the baby. */
  cord: /^(?!.*\b(cut|ka+t\w*|born|paida|delivered|wrapped|lapet\w*)\b).*\b(cord|naal|loop)\b/,
  born: /\b(born|bacc*h+a (\w+ )?ho ga\w*|ho ga\w* bacc*h+a|had (the|a|our|her|my) baby|gave birth|placenta|afterbirth|came out|come out|is out|delivered|paida|nikal (aay|ga)\w*|aa gay\w*|wrapped|lapet\w*|baby out|not cry\w*|ro nahi)\b/,
  coming:
    /\b(push\w*|head (is |has )?(out|com\w*|show\w*|visible)|crown\w*|coming|labou?r|contractions?|sir dikh\w*|dard uth\w*)\b/,
  /** Minutes old. */
  newborn:
    /^(?!.*\b(days?|din|weeks?|haft\w*|months?|mahin\w*)\b).*\b(just (been |now )?born|born (just |right )?(now|at home|on the way)|(baby|bac+ha) (is |has )?(come |came )?out|paida h(ua|ui|ote|oke|o ke|o kar)|abhi janm\w*|(delivery|prasav) (kar(wa|a)\w*|ghar))\b/,
  mouth: /\b(throat|gal[ae]|tonsil\w*|adenoid\w*|mouth|muh|tooth|teeth|da+nt|spit\w*|thook\w*)\b/,
  tonsils: /\b(tonsil\w*|adenoid\w*)\b/,
  tooth: /\b(tooth|teeth|da+nt|molar|da+d)\b/,
  plaster: /\b(plaster|cast|palast[ae]r)\b/,
  urine: /\b(urine|pee|peshab|catheter|swollen belly|belly|pet|motion|gas)\b/,
  sight: /\b(see|sight|vision|blind|dark|curtain|flash\w*|floating|dikh\w*|nazar|andhera)\b/,
  drunk: /\b(drunk|alcohol|daru|sharab|whisky|vodka|rum|beer|nash[ae]\w*|piya hua)\b/,
  venomous: /\b(snakes?|sa+[mn]p|cobra|krait|viper|naag|scorpion\w*|bich\w*h(u|oo)\w*)\b/,
  ear: /\b(from|through|out of|in) (\w+ )?ears?\b|\bears? (\w+ )?(bleed|leak)\w*|\bka+no?n? (\w+ ){0,2}se\b/,
  /** Said in so many words. */
  noBreath:
    /\b(not|isnt|stopped|no|wont|doesnt|without) (\w+ )?breath\w*(?! (properly|well|right|normal\w*))|\bbreath\w* (has |have )?stopped|\bsaa?ns? (\w+ ){0,2}(nahi(?! (aa?|mil|ho) )|band(?! ho rah)|ruk(?! (ruk|rah)))/,
  outOfWater: /\b(pulled|fished|dragged|rescued|taken|took|got|brought|nik[ao]l\w*)\b/,
  /** Any blood at all: nobody chews an aspirin then. */
  bloody: /\b(bloody?|bleed\w*|bled|khoo?n)\b(?! (pressure|sugar|test|group|thin\w*))/,
  garment:
    /\b((clothes|saree|sari|dupatta|lehenga|ghagra|kurta|salwar|pallu|jacket|nighty|kapd\w*|dress|shirt|hair) (\w+ ){0,3}(fire|burn\w*|aag|jal\w*)|(he|she|they|am|im) (is |are )?on fire|flames? (up|on|over) (her|his|my|me)|in flames|(us|un|mujh|khud|apne aap) ?ko aag|aag lag(a|i)? li)\b/,
  took: /\b(took|taken|swallowed|drank|drunk|ate|overdosed|(kha|pee?|nigal) (li|ga)y?\w*)\b/,
  dropped:
    /\b(shook|shaken|dropped|threw|thrown|slapped|hila diya|patak\w*|phe[n]?k diya|gir (ga|diya)\w*)\b/,
  mistake: /\b(accident\w*|mistake\w*|galti|thinking it was|samajh kar)\b/,
  /** Where somebody could jump. */
  ledge:
    /\b(roof|terrace|ledge|railing|bridge|tower|balcony|edge|track|cliff|chh?at|pul|kinar[ae]|patri|munder|jump\w*|kood\w*|kud (ja|ga)\w*)\b/,
  openBone: /\b(bone|had+i\w*)\b.*\b(out|stick\w*|visible|show\w*|see|bahar|dikh\w*|nik[ao]l\w*)\b/,
  scorpion: /\b(scorpion\w*|bich\w*h(u|oo)\w*)\b/,
  /** The inhaler does not help. */
  spent:
    /\b(inhaler|puffer|pump)\b.*\b(empty|finished|over|lost|khatam|khali|not work\w*|nahi mil\w*|no effect|asar nahi|bekaar)\b|\b(no|without|empty) (\w+ )?(inhaler|puffer|pump)\b/,
  /** A throat that swells shut. */
  drool:
    /^(?=.*\b(throat|gal[ae]|tonsil\w*)\b)(?=.*\b(sw[eo]ll\w*|soo?j\w*|fever|bukha+r)\b).*\b(drool\w*|laar|spit|saliva|thook)\b/,
  lockjaw:
    /\b(lock ?jaw|tetanus|titnes|titanus|dhanusht\w*)\b|\b(jaw|jabd[ae]) (\w+ ){0,2}(lock\w*|stiff|akad\w*|akd\w*|band|nahi khul\w*)\b/,
} as const;
export type Name = keyof typeof NAMES;
/** "done": they have hurt themselves already. */
export type Scene = Fact | Name | "done";
