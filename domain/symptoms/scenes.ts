/*
 * What somebody tells of what has happened decides which lines of first aid fit: a rope for who hangs, and none for who
 * drank poison. They are looked for in messages as `plainly` spells them.
 */

export const SCENES = {
  hanged:
    /\b(hang(ing|ed|s)?|hung|noose|ph?an?si|fan?si|ph?anda|fanda|latak\w*|latk\w*|pankhe|rope|rassi|ceiling fan)\b/,
  swallowed:
    /\bempty (\w+ )?(strips?|bottles?|packets?)\b|\bkha+li (patt\w*|shishi|bottle)\b|\b(took|taken|swallow\w*|drank|ate|eaten|overdos\w*|consumed|(kha|pee|pi|nigal) (li|ga)y?\w*|khay\w*|piy?[ae])\b/,
  cut: /\b(knife|stab|bullet) wounds?\b|\bcha+ku (\w+ )?(laga|maa?r\w*)\b|(?<!\b(to|will|could|might|gonna|of) )\b(cut|slashed|slit|stabbed|shot|goli (lag|maa?r)\w*|ka+t (li|di)\w*|ka+ti)\b/,
  tried: /\b(tried|attempt\w*|koshish ki)\b/,
  road: /\b(accident|road|sadak|highway|truck|car|bike|bus|auto|scooter|scooty|train|gaadi|gadi|wires?|ta+r|collapsed building)\b/,
  breathless: /\b(breath\w*|sa+ns|haanf\w*|dam (ghut|phool)\w*|suffocat\w*|gasp\w*)\b/,
  shaking:
    /\b(shak\w*|shook|kaanp\w*|kanp\w*|stiff|twitch\w*|thrash\w*|trembl\w*|froth\w*|drool\w*|palat\w*|hil\w*|phadak\w*|fadak\w*|jump\w*|beat\w*|pull\w*|flutter\w*|bit\w*|teeth|da+nt|eyes?|a+nkh\w*|urine|whole body|(pura|poora) (sharir|badan))\b/,
  crash: /\b(accident|takkar|crash\w*|collision|steering|hit by|kicked)\b/,
  /** A little blood, and nothing else. */
  little:
    /^(?!.*\b(andhera|gir\w*|sa+ns|breath\w*|clots?|thakk\w*|behosh\w*|ghu+m\w*|paseen\w*|sweat\w*|lots?|much|bahut|bohot|again|cold|pale|dizzy|faint\w*|chakkar|weak|kamzor\w*|thand\w*|wont stop|ruk nahi|cups?|bowl|vomit\w*|ulti\w*)\b).*\b(streaks?|little|thod[ai]|drops?|spots?|stools?|motions?|potty|latrine|tatti|ka+l[ai]|black)\b/,
  choked: /\b(strangl\w*|chok\w*|gala? (daba|ghot)\w*|neck|throat)\b/,
  rape: /\b(rap(e|ed|ing)|forced (me|her|him)|molest\w*|balatkar|sex\w*|zabardasti)\b/,
  plaster: /\b(plaster|cast|palast[ae]r)\b/,
  eyes: /\b(eyes?|aankh\w*|ankh\w*|skin|cream)\b/,
  urine: /\b(urine|pee|peshab|catheter|swollen belly|belly|pet|motion|gas)\b/,
  blood:
    /\b(bloody?|bleed\w*|bled|khoo?n|clots?|soak\w*|gush\w*|pads?(?! (ga|ra|ja|pa|h)\w*))\b(?! (pressure|sugar|test|group|thin\w*))/,
  wound:
    /\b(cut|knife|chaku|chaaku|glass|blade|accident|fell|gir\w*|kat|wound|chot|finger|hand|arm|leg|head|knee|ungli|haath|pair|sir|nose|naak)\b/,
  openWound:
    /^(?=.*\b(blood\w*|bleed\w*|khoo?n)\b).*\b(cut|kat|chot|knife|cha+ku|glass|ka+nch|blade|arm|hand|wrist|finger|ha+th|kalai|ungli|leg|foot|pair|head|sir|nose|na+k)\b/,
  womb: /\b(pads?|abortion|garbhpat|miscarr\w*|periods?|mahwari|vagina\w*|bacch?eda+ni)\b(?! (ga|ra|ja|pa|h)\w*)/,
  nose: /\b(nose|nosebleed|naak|nak|naka?s[ei]+r)\b/,
  cutOff:
    /\b(cut|cuts|chopp?ed|torn|tore|ripped|sliced|came|bitten|blown|hacked|sawed|taken) (clean |right )?off\b(?! (his|her|my|the|a) )|\b(pair|ha+th|ungli\w*|taang|angutha) (\w+ )?ka?t ga\w*|\b(severed|amputat\w*|detached|alag)\b|\b(finger|thumb|hand|arm|leg|foot|toe) (is |was )?gone\b/,
  /** Bleeds where nothing can be tied. */
  trunk:
    /^(?!.*\b(arms?|legs?|hands?|wrists?|thighs?|feet|foot|fingers?|thumb|ha+th|pair|paon|jaangh|kalai|ungli\w*)\b).*\b(head|sir|sar|forehead|ma+tha|face|chehr\w*|neck|gardan|throat|gal[ae]|mouth|muh|tooth|teeth|da+nt|gums?|ears?|ka+n|chest|seen[ae]|belly|stomach|pet|back|piles)\b/,
  stuckIn:
    /\b(knife|chaku|chaaku|blade|bullet|spear|thorn|wood|rod|saria|iron|glass|stick|nail|arrow|scissors?|screwdriver)\b.*\b(in|inside|stuck|through|still|ghus\w*|phas\w*|andar)\b|\bimpaled\b/,
  spine:
    /\b(fell|fallen|falls|gir (ga|pad)\w*|head|skull|sir|sar|neck|spine|back|accident|(cant|cannot|not) (move|feel)|hil nahi|sunn)\b/,
  sun: /\b(sun|heat|hot|dhoop|dhup|loo|lu|garmi|garam|working|factory|kitchen)\b/,
  beaten:
    /\b(beat\w*|hit|hits|slap\w*|kick\w*|punch\w*|ma+r(a|e|i|o|na|ta|te|ti|pi+t|peet|pitai)?|pi+t(a|e|i|ai|ta|te|ti|na)?|rap(e|ed)|(?<!(heart|panic|asthma|dil ka) )attack\w*|abus\w*|threat\w*|forced|violen\w*|dahej|dowry)\b/,
  shocked: /\b(current|electr\w*|shock|wires?|bijli|ta+r|socket|plug|switch)\b/,
  drunk: /\b(drunk|alcohol|daru|sharab|whisky|vodka|rum|beer|nash[ae]\w*|piya hua)\b/,
  acid: /\b(acid|te[zj]aa?b|chemicals?|bleach|lime|chuna|caustic|cement|cleaner|harpic|phenyl)\b/,
  /** Hot, without a flame. */
  scald:
    /\b(water|pa+ni|tea|chai|milk|doodh|oil|tel|steam|bha+p|soup|dal|cooker|iron|istri|silencer|current|electric\w*|spill\w*)\b/,
  burns: /\b(burn\w*|burnt|scald\w*|jal\w*|blisters?)\b/,
  clothes:
    /\b((clothes|saree|sari|dupatta|lehenga|ghagra|kurta|salwar|pallu|jacket|nighty|kapd\w*|dress|shirt|hair) (\w+ ){0,3}(fire|burn\w*|aag|jal\w*)|(he|she|they|am|im) (is |are )?on fire|flames? (up|on|over) (her|his|my|me)|in flames|(us|un|mujh|khud|apne aap) ?ko aag|aag lag(a|i)? li)\b/,
  gas: /\b(gas|lpg|cylinder|fumes?|geyser|carbon monoxide|generator|chlorine|ammonia|mix(ed|ing)?)\b/,
  /** It takes the breath, and nothing burns. */
  badAir:
    /^(?!.*\b(fire|aag|flames?|blast|burn\w*|jal\w*|explo\w*)\b).*\b(geyser|carbon monoxide|generator|heater|angee?thi|sigdi|coal|koyl[ae])\b/,
  pan: /\b(pan|kadh?ai|karahi|oil|tel|stove|chulh\w*)\b/,
  snake:
    /\b(snakes?|sa+[mn]p|cobra|krait|viper|naag|scorpion\w*|bich\w*h(u|oo)\w*|bit|bitten|das (li|ga)\w*)\b/,
  venomous: /\b(snakes?|sa+[mn]p|cobra|krait|viper|naag|scorpion\w*|bich\w*h(u|oo)\w*)\b/,
  vomit: /\b(vomit\w*|throw(s|ing)? up|ulti\w*|head|sir|sar)\b/,
  bone: /\b(bones?|broken|broke|fractur\w*|had+i\w*|toot\w*|tut\w*|bent|hip|kulh[aei]|(cant|cannot) (stand|walk)|khad[ae])\b/,
  strangled:
    /\b(dupatta|scarf|strap|rope|rassi|string|wire|chain|strangl\w*) (\w+ ){0,4}(neck|gal\w*|caught|chok\w*|wheel|phas\w*)\b/,
  mistake: /\b(accident\w*|mistake\w*|galti|spray\w*|wrong|thinking it was|samajh kar)\b/,
  strongMedicine:
    /\b(insulin|warfarin|acitrom|thinners?|sleep\w*|neend|digoxin|heart|bp|epilep\w*|fits|methotrexate|chemo\w*|cancer|morphine|tramadol|lithium)\b/,
  awakeAgain:
    /\b(awake|conscious|came round|hosh (me )?aa?) (now|again|ga\w*)\b|\bnow (\w+ ){0,2}(awake|conscious|ok|fine|talking)\b/,
  armed:
    /\b(holding|hold|waving|has|got|with|took out|taken out|grabbed|picked up|pulled|swinging|leke|lekar|uthaya|nikal\w*|paka?d\w*|haath me) (\w+ ){0,3}(knife|knives|blade|axe|sword|gun|pistol|rod|scissors|weapon|chaku|chaaku|kulhadi|talwar|bandook|hathiyar|danda)\b|\b(chaku|chaaku|kulhadi|talwar|bandook|hathiyar|danda|knife|gun) (\w+ )?(le|leke|lekar|uth\w*|nikal\w*|paka?d\w*|haath|in (his|her) hand|ghum\w*)\b/,
  locked:
    /\b(locked|bolted|latched|door wont open|kundi|taala|tala|(dar\w*a+[zj]a|door|gate) (\w+ ){0,3}(band|lock\w*|nahi khol\w*|nahi khul\w*))\b/,
  /** Something is stuck on its way to the stomach, and the air goes past it. */
  gullet:
    /^(?!.*\b((cant|cannot|not|isnt) (\w+ )?breath\w*|saans (\w+ )?nahi|gasp\w*|blue|neel[aei])\b).*\b(food ?pipe|gullet|oesophagus|esophagus|(can|able to) (still )?(breathe|talk|speak)|(bol|saans le) (pa|sak|to)\w*|saans (to )?(aa rahi|theek|thik|chal rahi)|(swallow|nigal)\w* (\w+ ){0,4}(saliva|spit|water|thook|paani|pani))\b|\b(drool\w*|(but|still) breathing|breathing (is )?(fine|ok|okay|well|normal\w*))\b|\b(saliva|thook|paani|pani) (\w+ ){0,2}(nahi )?(nigal\w*|andar nahi|swallow\w*)\b/,
  throat: /\b(throat|gal[ae]|tonsil\w*|adenoid\w*|mouth|muh|tooth|teeth|da+nt|spit\w*|thook\w*)\b/,
  surgery:
    /\b(operat\w*|oper\w*tion|surg\w*|stitch\w*|ta+nk[ae]\w*|plaster|cast|palast\w*|catheter|stent|bypass|replacement|transplant|tonsil\w*|\w+ectomy|discharg\w*|removed|removal|incision|drain|wound|hernia|cataract|motiyabind|c ?section|caesarean|implant|laser|extract\w*)\b/,
  /** Not only feared. */
  harmed:
    /\b(shook|shaken|dropped|threw|thrown|slapped|hit (him|her|it|the baby)|hila diya|patak\w*|phe[n]?k diya|ma+r diya|gir (ga|diya)\w*|limp|floppy|dhee?l[aei]|sust|behosh|unconscious|vomit\w*|ulti|(not|isnt|stopped) (crying|moving|waking|responding|breathing))\b/,
  drowsy:
    /\b(drows\w*|sleepy|neend aa\w*|(bahut|bohot|zyada) neend|sust|behosh\w*|unconscious|confus\w*|slurr\w*|hard to wake|(cant|not|wont) wak\w*|faint\w*|chakkar|unsteady|limp|behki\w*|hosh)\b/,
  confused:
    /\b(confus\w*|drows\w*|deliri\w*|nonsense|hard to wake|not (making sense|recogni\w*)|doesnt (know|recogni\w*)|ulti seedhi|ulta seedha|behki\w*|pehcha+n nahi|nahi pehcha+n\w*|bad?bad\w*|sust|hosh)\b/,
  /** Stopped or missed. */
  steroid:
    /^(?=.*\b(steroids?|predniso\w*|wysolone|omnacortil|hydrocort\w*|dexameth\w*|deflazac\w*)\b)(?!.*\bsugar\b).*\b(stop\w*|miss\w*|left|quit|ran out|band|chho?d\w*|chhoot\w*|bh(oo|u)l\w*|khatam|nahi (li|kha)\w*)\b/,
  /** Trouble after a birth that is no bleeding. */
  unwell:
    /\b(fever\w*|bukha+r|tap|smell\w*|badbu\w*|pus|peep|infect\w*|stitch\w*|ta+nk\w*|(leg|calf|pair|pindli|ta+ng|breast) (\w+ ){0,3}(sw[eo]ll\w*|soo?j\w*|pain\w*|dard|red|laal|hurt\w*)|sw[eo]ll\w* (\w+ )?(leg|calf|breast))\b/,
  weakSide:
    /\b(droop\w*|crooked|tedh\w*|slur\w*|lakwa|paraly\w*|one side|ek taraf|face|chehr\w*|(couldnt|could not|cant|unable to|nahi) (speak|talk|bol\w*)|bol nahi)\b/,
  outOfWater: /\b(pulled|fished|dragged|rescued|taken|took|got|brought|nik[ao]l\w*)\b/,
  small:
    /\b(battery|batteries|cell|magnets?|coins?|sikk\w*|pins?|needle|screw|nail|marble|ring|earring|safety pin)\b/,
  asthma: /\b(asthma\w*|dama|inhaler|pump|wheez\w*|copd|nebuli\w*)\b/,
  sting: /\b(bees?|wasps?|hornets?|sting\w*|stung|madhumakkhi\w*|tatai?ya|dank)\b/,
  pesticide:
    /\b(pesticides?|insecticides?|weed ?killer|keetnashak|kitnashak|spray\w*|organo\w*|kida maar|celphos|sulphas)\b/,
  /** Minutes old. */
  newborn:
    /^(?!.*\b(days?|din|weeks?|haft\w*|months?|mahin\w*)\b).*\b(just (been |now )?born|born (just |right )?(now|at home|on the way)|(baby|bac+ha) (is |has )?(come |came )?out|paida h(ua|ui|ote|oke|o ke|o kar)|abhi janm\w*|(delivery|prasav) (kar(wa|a)\w*|ghar))\b/,
  cord: /\b(cord|naal|rope|rassi|loop)\b/,
  born: /\b(born|bacc*h+a (\w+ )?ho ga\w*|ho ga\w* bacc*h+a|had (the|a|our|her|my) baby|gave birth|placenta|afterbirth|came out|come out|is out|delivered|paida|nikal (aay|ga)\w*|aa gay\w*|wrapped|lapet\w*|baby out|not cry\w*|ro nahi)\b/,
  coming:
    /\b(push\w*|head (is |has )?(out|com\w*|show\w*|visible)|crown\w*|coming|labou?r|contractions?|sir dikh\w*|dard uth\w*)\b/,
  fit: /\b(fits?|seiz\w*|convuls\w*|daur[ae]\w*|mirgi|jhatk\w*|jerk\w*|akad\w*|foam\w*|jha+g)\b/,
  diabetes: /\b(diabet\w*|sh?ugar|insulin|madhumeh|glucose|glucometer|[rf]bs|ppbs|ketones?)\b/,
  testicle: /\b(testic\w*|balls?|scrotum|andkosh|goti\w*)\b/,
  stuckEye: /\b(stuck|lodged|splinter|sticking|in it|phas\w*|ghus\w*|metal|glass|thorn|kaanta|spark)\b/,
  sight: /\b(see|sight|vision|blind|dark|curtain|flash\w*|floating|dikh\w*|nazar|andhera)\b/,
  notBreathing:
    /\b(not|isnt|stopped|no|wont|doesnt|without) (\w+ )?breath\w*|\bbreath\w* (has |have )?stopped|\bsaa?ns? (\w+ ){0,2}(nahi(?! (aa?|mil|ho) )|band(?! ho rah)|ruk(?! (ruk|rah)))/,
  notAwake:
    /(?<!\b(ha+th|pair|ba+zu|ta+ng) )\buth(te|ta|ti)? (\w+ )?nahi rah\w*|\bwont (\w+ )?get up\b|\b(unconscious|un ?responsive|behosh|bekhabar|besudh|achet|passed out|no response)\b|\b(collaps\w*|fell|gir|fainted)\b.*\b(gasp\w*|snor\w*|gurgl\w*|kharra\w*|(strange|odd|weird|abnormal|noisy) (\w+ )?breath\w*|sa+ns (\w+ )?(ajee?b|kharr\w*|ruk ruk|atak\w*))\b|\b(not|isnt|wont|cant|cannot|doesnt) (\w+ ){0,2}(wak\w*|awake|respond\w*|answer\w*|reply\w*)\b|\b(hosh|jawab|awa+[jz]|harkat|jag\w*|nigal) (\w+ ){0,2}nahi\b/,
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
    /\b(pregnan\w*|mahin\w*|mhin\w*|months?|mahwari|jac+h+a|a+n?wal|dai|trimester|due (date|next|in)|garbh\w*|pet se|birth|deliver\w*|dil[ie]ver\w*|labou?r|prasav|weeks|baby|bac+ha|pads?(?! (ga|ra|ja|pa|h)\w*)|period|placenta|womb|c ?section|c[ae]+sar\w*|si[jz]\w*rian|janm\w*)\b/,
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
    /^(?!.*\b(twice|do ba+r|again|dobara|phir se|too (much|many)|overdos\w*|zyada (kha|le)\w*)\b).*\b(miss(ed)?|forg[eo]t\w*|bh(oo|u)l(?! se)\w*|skip\w*|chh?(oo|u)t\w*|ran out|khatam|stopped|left it|band kar\w*|nahi (li|khayi|lagaya)\w*|(not|havent|didnt) (taken?|took))\b/,
} as const;
export type Scene = keyof typeof SCENES;
