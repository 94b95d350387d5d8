/*
 * What somebody tells of what has happened decides which lines of first aid fit: a rope for who hangs, and none for who
 * drank poison. They are looked for in messages as `plainly` spells them.
 */

export const SCENES = {
  hanged:
    /\b(hang(ing|ed|s)?|hung|noose|ph?an?si|fan?si|ph?anda|fanda|latak\w*|latk\w*|pankhe|rope|rassi|ceiling fan)\b/,
  swallowed:
    /\b(took|taken|swallow\w*|drank|ate|eaten|overdos\w*|consumed|(kha|pee|pi|nigal) (li|ga)y?\w*|khay\w*|piy?[ae])\b/,
  cut: /(?<!\b(to|will|could|might|gonna|of) )\b(cut|slashed|slit|stabbed|shot|goli (lag|maa?r)\w*|ka+t (li|di)\w*|ka+ti)\b/,
  tried: /\b(tried|attempt\w*|koshish ki)\b/,
  road: /\b(accident|road|sadak|highway|truck|car|bike|bus|auto|scooter|scooty|train|gaadi|gadi|wires?|ta+r|collapsed building)\b/,
  grave:
    /\b(lots?|bowl|cups?|glass|heavy|heavily|much|bahut|bohot|again|cold|pale|dizzy|faint\w*|chakkar|weak|thand\w*|peel[ai]|gush\w*|pour\w*|mouth|muh se|ruk nahi|wont stop|twice|(vomit|throw|threw|cough)\w*( up)? ((?!stool).)*blood|blood(y)? (vomit|cough)\w*|khoo?n k[ia] ulti|ulti (\w+ )?khoo?n)\b/,
  choked: /\b(strangl\w*|chok\w*|gala? (daba|ghot)\w*|neck|throat)\b/,
  rape: /\b(rap(e|ed|ing)|forced (me|her|him)|molest\w*|balatkar|sex\w*|zabardasti)\b/,
  plaster: /\b(plaster|cast|palast[ae]r)\b/,
  eyes: /\b(eyes?|aankh\w*|ankh\w*|skin|cream)\b/,
  urine: /\b(urine|pee|peshab|catheter|swollen belly|belly|pet|motion|gas)\b/,
  blood:
    /\b(bloody?|bleed\w*|bled|khoo?n|clots?|soak\w*|gush\w*|pads?)\b(?! (pressure|sugar|test|group|thin\w*))/,
  wound:
    /\b(cut|knife|chaku|chaaku|glass|blade|accident|fell|gir\w*|kat|wound|chot|finger|hand|arm|leg|head|knee|ungli|haath|pair|sir|nose|naak)\b/,
  nose: /\b(nose|nosebleed|naak|nak|naka?s[ei]+r)\b/,
  cutOff:
    /\b(cut|cuts|chopp?ed|torn|tore|ripped|sliced|came|bitten|blown|hacked|sawed|taken) (clean |right )?off\b(?! (his|her|my|the|a) )|\b(pair|ha+th|ungli\w*|taang|angutha) (\w+ )?ka?t ga\w*|\b(severed|amputat\w*|detached|alag)\b|\b(finger|thumb|hand|arm|leg|foot|toe) (is |was )?gone\b/,
  /** An arm or a leg that bleeds. */
  limb: /^(?=.*\b(arms?|legs?|hands?|wrists?|thighs?|feet|foot|fingers?|thumb|ha+th|pair|paon|jaangh|kalai|ungli\w*)\b).*\b(blood\w*|bleed\w*|khoo?n|cut|chopp?ed|torn|severed|gush\w*|ka+t (gay|li)\w*)\b/,
  stuckIn:
    /\b(knife|chaku|chaaku|blade|bullet|spear|thorn|wood|rod|saria|iron|glass|stick|nail|arrow|scissors?|screwdriver)\b.*\b(in|inside|stuck|through|still|ghus\w*|phas\w*|andar)\b|\bimpaled\b/,
  spine:
    /\b(fell|fallen|falls|gir (ga|pad)\w*|head|skull|sir|sar|neck|spine|back|accident|(cant|cannot|not) (move|feel)|hil nahi|sunn)\b/,
  sun: /\b(sun|heat|hot|dhoop|dhup|loo|lu|garmi|garam|working|factory|kitchen)\b/,
  beaten:
    /\b(beat\w*|hit|hits|slap\w*|kick\w*|punch\w*|ma+r\w*|pit\w*|rap(e|ed)|attack\w*|abus\w*|threat\w*|forced|violen\w*|dahej|dowry)\b/,
  shocked: /\b(current|electr\w*|shock|wires?|bijli|ta+r|socket|plug|switch)\b/,
  drunk: /\b(drunk|alcohol|daru|sharab|whisky|vodka|rum|beer|nash[ae]\w*|piya hua)\b/,
  acid: /\b(acid|te[zj]aa?b|chemicals?|bleach|lime|chuna|caustic|cement|cleaner|harpic|phenyl)\b/,
  burns: /\b(burn\w*|burnt|scald\w*|jal\w*|blisters?)\b/,
  clothes:
    /\b((clothes|saree|sari|dupatta|lehenga|ghagra|kurta|salwar|pallu|jacket|nighty|kapd\w*|dress|shirt|hair) (\w+ ){0,3}(fire|burn\w*|aag|jal\w*)|(he|she|they|am|im) (is |are )?on fire|flames? (up|on|over) (her|his|my|me))\b/,
  gas: /\b(gas|lpg|cylinder|fumes?|geyser|carbon monoxide|generator|chlorine|ammonia|mix(ed|ing)?)\b/,
  pan: /\b(pan|kadh?ai|karahi|oil|tel|stove|chulh\w*)\b/,
  snake: /\b(snakes?|sa+[mn]p|cobra|krait|viper|naag|scorpion\w*|bich+h?u\w*|bit|bitten|das (li|ga)\w*)\b/,
  vomit: /\b(vomit\w*|throw(s|ing)? up|ulti\w*|head|sir|sar)\b/,
  bone: /\b(bones?|broken|broke|fractur\w*|had+i\w*|toot\w*|tut\w*|bent|hip|(cant|cannot) (stand|walk)|khad[ae])\b/,
  strangled:
    /\b(dupatta|scarf|strap|rope|rassi|string|wire|chain|strangl\w*) (\w+ ){0,4}(neck|gal\w*|caught|chok\w*|wheel|phas\w*)\b/,
  mistake: /\b(accident\w*|mistake\w*|galti|spray\w*|wrong|thinking it was|samajh kar)\b/,
  strongMedicine:
    /\b(insulin|warfarin|acitrom|thinners?|sleep\w*|neend|digoxin|heart|bp|epilep\w*|fits|methotrexate|chemo\w*|cancer|morphine|tramadol|lithium)\b/,
  awakeAgain:
    /\b(awake|conscious|came round|hosh (me )?aa?) (now|again|ga\w*)\b|\bnow (\w+ ){0,2}(awake|conscious|ok|fine|talking)\b/,
  pole: /\b(pole|khamb[aeh]\w*|transformer|high (tension|voltage)|power line|bijli k[ai] ta+r|outdoors?|khet)\b/,
  outOfWater: /\b(pulled|fished|dragged|rescued|taken|took|got|brought|nik[ao]l\w*)\b/,
  small:
    /\b(battery|batteries|cell|magnets?|coins?|sikk\w*|pins?|needle|screw|nail|marble|ring|earring|safety pin)\b/,
  asthma: /\b(asthma\w*|dama|inhaler|pump|wheez\w*|copd|nebuli\w*)\b/,
  sting: /\b(bees?|wasps?|hornets?|sting\w*|stung|madhumakkhi\w*|tatai?ya|dank)\b/,
  pesticide:
    /\b(pesticides?|insecticides?|weed ?killer|keetnashak|kitnashak|spray\w*|organo\w*|kida maar|celphos|sulphas)\b/,
  cord: /\b(cord|naal|rope|rassi|loop)\b/,
  born: /\b(born|came out|come out|is out|delivered|paida|nikal (aay|ga)\w*|aa gay\w*|wrapped|lapet\w*|baby out|not cry\w*|ro nahi)\b/,
  coming: /\b(push\w*|head|crown\w*|coming|labou?r|contractions?|sir dikh\w*|dard uth\w*)\b/,
  fit: /\b(fits?|seiz\w*|convuls\w*|daur[ae]\w*|mirgi|jhatk\w*|jerk\w*|akad\w*|foam\w*|jha+g)\b/,
  diabetes: /\b(diabet\w*|sugar|insulin|madhumeh)\b/,
  testicle: /\b(testic\w*|balls?|scrotum|andkosh|goti\w*)\b/,
  stuckEye: /\b(stuck|lodged|splinter|sticking|in it|phas\w*|ghus\w*|metal|glass|thorn|kaanta|spark)\b/,
  sight: /\b(see|sight|vision|blind|dark|curtain|flash\w*|floating|dikh\w*|nazar|andhera)\b/,
  notBreathing:
    /\b(not|isnt|stopped|no|wont|doesnt|without) (\w+ )?breath\w*|\bbreath\w* (has |have )?stopped|\bsaa?ns? (\w+ ){0,2}(nahi|band|ruk)|\b(blue|neel[aei])\b/,
  notAwake:
    /\buth(te|ta|ti)? (\w+ )?nahi rah\w*|\bwont (\w+ )?get up\b|\b(unconscious|un ?responsive|behosh|passed out|no response)\b|\b(not|isnt|wont|cant|cannot|doesnt) (\w+ ){0,2}(wak\w*|awake|respond\w*|answer\w*)\b|\b(hosh|jawab|harkat|jag\w*|nigal) (\w+ ){0,2}nahi\b/,
  threat:
    /\b(threat\w*|dhamki|(says?|saying) (he|she|they)(ll)?\b|shell (jump|die|kill|do it)|on the (roof|ledge|railing|bridge)|(wants?|going|about|ready) to (jump|die|kill|hang|end|cut)|marna chah\w*|(mar|khatam|kood) (ja\w* |kar\w* )?(chah|denge|dega|degi|lunga|lungi|jaunga|jaungi|jaayega|jayega|jayegi)\w*|bol rah\w*|keh rah\w*)\b/,
  overdosed: /\b(insulin|metformin|glime\w*|glicla\w*|sugar ki (goli|dawa)\w*)\b/,
  chest:
    /\b(chest|heart|sin[ae]|seen[ae]|chh?a+ti|dil|cardiac|angina|jaw|jabd[ae]|left (arm|shoulder)|ba+y[ae]n? ha+th)\b/,
  breath:
    /\b(breath\w*|breathe\w*|sa+ns|dam|asthma\w*|wheez\w*|inhaler|gasp\w*|blue|neel[aei]|oxygen|spo2|suffocat\w*|haanf\w*|choking)\b/,
  oneSide:
    /\b(face|mouth|muh|munh|chehr\w*|speech|speak\w*|slur\w*|talk\w*|bol\w*|words|arm|side|taraf|numb\w*|droop\w*|crooked|tedh\w*|lakwa|paraly\w*|stroke|haath)\b/,
  collapsed:
    /\b(unconscious|un ?responsive|behosh|hosh|collaps\w*|faint\w*|passed out|wak\w*|awake|respond\w*|response|limp|pulse|dhadkan|jawab|motionless|still|hil)\b/,
  allergic:
    /\b(allerg\w*|swell\w*|swollen|soo?j\w*|hives|rash|sting\w*|stung|lips?|tongue|jee?bh|honth|peanuts?|prawns?|injection)\b/,
  suicidal:
    /\b(suicid\w*|die|dying|kill\w*|end (it|my|his|her)|jaan de\w*|jaan dena|mar(na|ne|jau\w*)?|khudkushi|jeena|jine|goodbye|hurt (my|him|her)sel\w*|on purpose)\b/,
  fever:
    /\b(fever\w*|bukha+r|tap|temperature|shiver\w*|chills?|kapkapi|pus|infect\w*|dengue|malaria|loose|dast|motions?|vomit\w*|ulti\w*|dehydrat\w*)\b/,
  head: /\b(head\w*|sir|sar|confus\w*|neck|gardan|memory|pehch\w*|nonsense|behki\w*|ulti seedhi|drowsy|sust)\b/,
  belly: /\b(stomach|belly|tummy|abdom\w*|pet|testic\w*|hernia|groin)\b/,
  cold: /\b(cold|thand\w*|pale|grey|weak|kamzor\w*|bp|pressure|faint\w*|sweat\w*|paseen\w*)\b/,
  motherhood:
    /\b(pregnan\w*|garbh\w*|pet se|birth|deliver\w*|dil[ie]ver\w*|labou?r|prasav|weeks|baby|bac+ha|pads?|period|placenta|womb|c ?section|caesarean|janm\w*)\b/,
  fire: /\b(fire|aag|smoke|dhu[ao]n?|gas|lpg|cylinder|burning|flames?|blast|explo\w*|leak\w*)\b/,
  water:
    /\b(drown\w*|doob\w*|pool|river|nadi|well|kuan|kue|lake|talab|sea|canal|nahar|tank|tanki|tub|bucket|balti|under ?water)\b/,
  inThroat: /\b(chok\w*|throat|gal[ae]|swallow\w*|nigal\w*|stuck|phas\w*|fas\w*|atak\w*|cough)\b/,
  thinner: /\b(thinn?ers?|warfarin|acitrom|patla|clopi\w*|rivaroxaban|apixaban|dabigatran)\b/,
  highPressure: /\b(1[89]\d|2\d\d) (over |by )?1?\d\d\b/,
  lowPressure: /\b[4-8]\d (over |by )?[2-6]\d\b|\blow (bp|pressure)\b/,
  pulse: /\b(pulse|heart ?rate|heart ?beats?|dhadkan|nabz)\b/,
  child:
    /\b(child|kid|toddler|infant|newborn|son|daughter|bac+h\w*|bet[aei]|munn[aei]|boy|girl|feeds?|feeding|breast|doodh)\b/,
  splash:
    /\b(splash\w*|spray\w*|spill\w*|acid|te[zj]aa?b|chemicals?|bleach|lime|chuna|cement|cleaner|harpic|phenyl|remover|fertili\w*|sanitizer|dettol|perfume|mirch\w*|chilli|colou?r|gulal|glue|fevi\w*|superglue|paint|petrol)\b/,
  missed:
    /\b(miss(ed)?|forg[eo]t\w*|bh(oo|u)l(?! se)\w*|skip\w*|chh?(oo|u)t\w*|ran out|khatam|stopped|left it|band kar\w*|nahi (li|khayi|lagaya)\w*|(not|havent|didnt) (taken?|took))\b/,
} as const;
export type Scene = keyof typeof SCENES;
