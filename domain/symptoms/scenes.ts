import type { Fact } from "./facts";

/*
 * What decides which lines of first aid fit. What a message means is learnt from sentences: see facts.ts. Here stand
 * things that are only names, as a snake or a blood thinner, and words that leave no doubt, where a fact is too rare to
 * be learnt well. They are looked for in messages as `plainly` spells them.
 */

export const NAMES = {
  hanged:
    /\b(hang(ing|ed|s)?|hung|noose|ph?an?si|fan?si|ph?anda|fanda|latak\w*|latk\w*|pankhe|rope|rassi|ceiling fan)\b/,
  /** By the neck, from something high. */
  hangsThere:
    /\bhang(ing|ed|s)? (\w+ ){0,3}(tree|branch|fan|ceiling|beam|rope|hook)\b|\b(ped|pankhe|chhat|rassi) se latk\w*/,
  tight:
    /\b(dupatta|scarf|strap|rope|rassi|string|wire|chain|strangl\w*) (\w+ ){0,4}(neck|gal\w*|caught|chok\w*|wheel|phas\w*)\b/,
  locked:
    /\b((locked|bolted|latched)(?! (\w+ )?out\b)|door wont open|kundi|taala|tala|(dar\w*a+[zj]a|door|gate|room|kamr[ae]) (\w+ ){0,3}(band|lock\w*|nahi khol\w*|nahi khul\w*))\b/,
  /** Not where it happened a day ago: nobody lies in the traffic then. */
  road: /^(?!.*\b(yesterday|kal|parso\w*|next day|agle din|last (night|week)|(days?|din|hours?|ghant\w*|weeks?|haft\w*) (ago|back|later|pehle|pahle|baad)|(at|came|reached|back) home|ghar (aa|pe|par|pahu)\w*)\b).*\b(accident|road|sadak|highway|truck|car|bike|bus|auto|scooter|scooty|train|gaadi|gadi|wires?|ta+r|collapsed building)\b/,
  drugs:
    /\b(drugs|mdma|ecstasy|molly|cocaine|heroin|smack|meth|crystal|weed|ganja|bhang|charas|lsd|acid tabs?|nash[ae] ki)\b/,
  rape: /\b(rap(e|ed|ing|ist)|forced (me|her|him|himself|himselves)|molest\w*|bala+tka+r|sex\w*|[zj]abardasti|galat ka+m|i[zj]+at lu\w*|undressed|knickers)\b/,
  nose: /\b(nose|nosebleed|naak|nak|naka?s[ei]+r)\b/,
  gas: /\b(gas|lpg|cylinder|fumes?|smell|badb[ou]\w*|hiss\w*|geyser|carbon monoxide|generator|chlorine|ammonia|mix(ed|ing)?)\b/,
  /** It burns already: nobody looks for a smell of gas then. */
  ablaze:
    /\b((on|caught|a|big|kitchen|house) fire|fire (in|at|on|broke|next|outside)|a+g (lagi|laga|lag (ga|rah)\w*|pakad (li|ga)\w*)|flames?|smoke|dhu[ae]+n?)\b/,
  /** Who writes is still inside, whoever else is. */
  shutIn:
    /(^|\. ?)(were )?(\w+ )?(trapped|stuck|(cant|cannot) (get|go|come) out)\b|\b(we|i|im|hum|ham|mai?n?) (\w+ ){0,2}(trapped|stuck|phas\w*|(cant|cannot|can not|unable to) (get|go|come) out)\b|\bba+har nahi (nikal|ja|aa) (pa|sak)\w*|\b(door|dar\w*a+[zj]a) (\w+ ){0,2}(hot|garam)\b|\b(stairs|staircase|corridor|seedhi\w*) (\w+ ){0,4}(smoke|dhu\w*)|\bsmoke (\w+ ){0,3}(stairs|staircase|corridor)\b/,
  /** It takes the breath, and nothing burns. */
  badAir:
    /^(?!.*\b(fire (in|at)|caught fire|aag (lag|pakad)\w*|flames?|blast|explo\w*|phat\w*)\b).*\b(geyser|carbon monoxide|generator|heater|brazier|ange+thi|sigdi|coals?|charcoal|koyl[ae]|bukhari|borsi)\b/,
  pan: /\b(pan|kadh?ai|karahi|oil|tel)\b/,
  /** Something is stuck on its way to the stomach, and the air goes past it. */
  gullet:
    /^(?!.*\b((cant|cannot|not|isnt) (\w+ )?breath\w*|sa+ns (\w+ )?nahi|gasp\w*|blue|neel[aei]|(no|without) (voice|sound)|awa+[zj] (nahi|band))\b).*\b(food ?pipe|gullet|oesophagus|esophagus|(can|able to) (still )?(breathe|talk|speak)|(bol|sa+ns le) (pa|sak|to)\w*|sa+ns (to )?(aa rahi|theek|thik|chal rahi)|(but|still) breathing|breathing (is )?(fine|ok|okay|well|normal\w*))\b|\b(saliva|thook|pa+ni) (\w+ ){0,2}(nahi )?(nigal\w*|andar nahi|swallow\w*)\b/,
  small:
    /\b(buttons?|beads?|moti|stones?|toys?|keys?|battery|batteries|cell|magnets?|coins?|sikk\w*|pins?|needle|screw|nail|marble|ring|earring|safety pin)\b/,
  bee: /\b(bees?|wasps?|hornets?|madhu ?makk?h?i\w*|tatai?ya)\b/,
  asthma: /\b(asthma\w*|dama|inhaler|pump|wheez\w*|copd|nebuli\w*)\b/,
  /** Stopped or missed. */
  steroid:
    /^(?=.*\b(steroids?|predniso\w*|wysolone|omnacortil|hydrocort\w*|dexameth\w*|deflazac\w*)\b)(?!.*\bsugar\b).*\b(stop\w*|without|bina|vomit\w*|ulti\w*|finish\w*|miss\w*|left|quit|ran out|band|chho?d\w*|chhoot\w*|bh(oo|u)l\w*|khatam|nahi (li|kha)\w*)\b/,
  diabetes:
    /\b(diabet\w*|metformin|glime\w*|glicla\w*|sh?ugar|insulin|madhumeh|glucose|glucometer|[rf]bs|ppbs|ketones?)\b/,
  overdosed: /\b(insulin|metformin|glime\w*|glicla\w*|sugar ki (goli|dawa)\w*)\b/,
  strongMedicine:
    /\b(insulin|warfarin|acitrom|thinners?|patl[aei]|sleep\w*|neend|digoxin|heart|bp|epilep\w*|fits|methotrexate|chemo\w*|cancer|morphine|tramadol|lithium)\b/,
  missed:
    /^(?!.*\b(twice|thrice|(\d|do|teen|cha+r|pa+nch|three|four|five) (ba+r|times)(?! (a|per|every|daily)\b)|again|dobara|phir se|too (much|many)|overdos\w*|zyada (kha|le)\w*)\b).*\b(miss(ed)?|forg[eo]t\w*|bh(oo|u)l(?! ?(se|ke|kar)\b)\w*|skip\w*|chh?(oo|u)t\w*|ran out|khatam|stopped|left it|band kar\w*|nahi (li|khayi|lagaya)\w*|(not|havent|didnt) (taken?|took))\b/,
  thinner: /\b(thinn?ers?|warfarin|acitrom|patl[aei]|clopi\w*|rivaroxaban|apixaban|dabigatran)\b/,
  highPressure: /\b(1[89]\d|2\d\d) (over |by )?1?\d\d\b|\b(bp|pressure) (\w+ )?(1[89]\d|2\d\d)\b/,
  lowPressure: /\b[4-8]\d (over |by )?[2-6]\d\b|\blow (bp|pressure)\b/,
  pulse: /\b(pulse|heart ?rate|heart ?beats?|dhadkan|nabz)\b/,
  testicle: /\b(testic\w*|balls?|scrotum|andkosh|goti\w*)\b/,
  /** Before the baby. */
  cord: /^(?!.*\b(cut|ka+t\w*|born|paida|delivered|wrapped|lapet\w*)\b).*\b(cord|naal|loop)\b/,
  /** The baby, now. */
  coming:
    /\b(push\w*|head (\w+ ){0,3}(out|com\w*|show\w*|visible|felt|feel|touch)|(feel|see|touch) (\w+ ){0,2}head|crown\w*|sir (\w+ ){0,2}(dikh\w*|aa \w+|ba+har|atka)|[zj]or lag\w*|baby is coming|bac+ha (aa|ba+har|nikal) ra\w*)\b/,
  /** Minutes old. */
  newborn:
    /^(?!.*\b(days?|din|weeks?|haft\w*|months?|mahin\w*)\b).*\b(just (been |now )?born|born (just |right )?(now|at home|on the way)|(baby|bac+ha) (is |has )?(come |came )?out|paida h(ua|ui|ote|oke|o ke|o kar)|(delivery|prasav|bac+ha) ho ga\w*|abhi janm\w*|(delivery|prasav) (kar(wa|a)\w*|ghar))\b/,
  mouth: /\b(throat|gal[ae]|tonsil\w*|adenoid\w*|mouth|muh|tooth|teeth|da+nt|spit\w*|thook\w*)\b/,
  tonsils: /\b(tonsil\w*|adenoid\w*)\b/,
  /** Where blood runs into the throat of who lies. */
  inMouth:
    /\b((in|from|inside|through) (\w+ )?(mouth|tongue|lip)|mouth (\w+ ){0,2}(blood|bleed)\w*|muh (se|me|ke andar)|tongue|jee?bh|gums|gum bleed\w*|masu+[dr]\w*)\b/,
  tooth: /\b(tooth|teeth|da+nt|molar|da+dh)\b/,
  plaster: /\b(plaster|cast|palast[ae]r)\b/,
  urine: /\b(urine|pee|peshab|catheter|swollen belly|belly|pet|motion|gas)\b/,
  drunk: /\b(drunk|alcohol|daru|sharab|whisky|vodka|rum|beer|nash[ae]\w*|piya hua)\b/,
  venomous: /\b(snakes?|sa+[mn]p|cobra|krait|viper|naag|scorpion\w*|bich\w*h(u|oo)\w*)\b/,
  /** Bleeds from inside. */
  ear: /^(?=.*\b(blood\w*|bleed\w*|khoo?n|fluid|water|pa+ni)\b).*\b((from|out of) (\w+ )?ears?|ears? (\w+ )?(bleed|leak)\w*|ka+no?n? (\w+ ){0,2}se)\b/,
  /** Said in so many words. */
  noBreath:
    /\b(not|isnt|stopped|no|wont|doesnt|without) (?!(getting|catching|able) )(\w+ )?breath\w*(?! (properly|well|right|normal\w*))|\bbreath\w* (has |have )?stopped|\bsaa?ns? (\w+ ){0,2}(nahi(?! (aa?|mil|ho|le (pa|sak)\w*) )|band(?! ho rah)|ruk(?! (ruk|rah)))/,
  /** As many in India say that it is hard to breathe. */
  littleBreath:
    /^(?!.*\b(collaps\w*|faint\w*|gasp\w*|no pulse)\b).*\b(not|isnt|cant|cannot|unable to) (get|getting|catch|catching) (\w+ ){0,2}breath\w*/,
  outOfWater:
    /\bba+har (aa?|nik[ao]l) ?(ga|li|chuk)\w*|\b(pulled|fished|dragged|rescued|taken|took|got|brought|nik[ao]l\w*|(have|has) (him|her|it|them) out)\b/,
  /** Any blood at all: nobody chews an aspirin then. */
  bloody: /\b(bloody?|bleed\w*|bled|khoo?n)\b(?! (pressure|sugar|test|group|thin\w*))/,
  garment:
    /\b(clothes|sa+r[ie]e?|sa+di|dupatt[aei]|lehe?ng[aei]|ghagr[aei]|kurt[aei]|kame+[zj]|salwar|pall[ue]|jacket|sweater|sleeves?|nighty|kapd\w*|dress|frock|shirt|hair|lungi|dhoti|shawl|chunni) (\w+ ){0,4}(fire|aag|a+g|flames?|burning|alight|jal (rah|uth)\w*)\b|\b(fire|aag|a+g|flames?|burning|alight|jal (rah|uth)\w*) (\w+ ){0,3}(clothes|sa+r[ie]e?|sa+di|dupatt[aei]|lehe?ng[aei]|ghagr[aei]|kurt[aei]|kame+[zj]|salwar|pall[ue]|jacket|sweater|sleeves?|nighty|kapd\w*|dress|frock|shirt|hair|lungi|dhoti|shawl|chunni)\b|\b((he|she|they|am|im) (is |are )?on fire|in flames|(us|un|mujh|khud|apne aap) ?ko a+g)\b/,
  took: /\b(took|taken|swallowed|drank|drunk|ate|overdosed|(kha|pee?|nigal) (li|ga)y?\w*)\b/,
  dropped:
    /\b(shook|shaken|dropped|threw(?! up)|thrown|slapped|hila diya|patak\w*|phe[n]?k diya|gir (ga|diya)\w*)\b/,
  mistake: /\b(accident\w*|mistake\w*|galti|bh(oo|u)l ?(se|ke|kar)|thinking it was|samajh kar)\b/,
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
    /^(?=.*\b(throat|gal[ae]|tonsil\w*|voice|awa+[zj])\b)(?=.*\b(sw[eo]ll\w*|s(oo?|u)j\w*|fever|bukha+r|muffled|hot)\b).*\b(drool\w*|dribbl\w*|la+r|spit|saliva|thook)\b/,
  /** Swells below the jaw, up to where the air passes: no allergy, no blow, and nothing is stuck. */
  jaw: /^(?!.*\b(lips?|honth|hives|itch\w*|rash|allerg\w*|bees?|stung|f[ae]ll\w*|gir\w*|hit|punch\w*|accident)\b)(?=.*\b(jaw|jabd[ae]|chin|th[ou]+dd?i|under (\w+ )?tongue|jee?bh ke nee?che|floor of (\w+ )?mouth|mouth floor)\b)(?=.*\b(sw[eo]ll\w*|s(oo?|u)j\w*)\b).*\b(drool\w*|dribbl\w*|la+r|spit|saliva|thook)\b/,
  lockjaw:
    /\b(lock ?jaw|tetanus|titnes|titanus|dhanusht\w*)\b|\b(jaw|jabd[ae]) (\w+ ){0,2}(lock\w*|stiff|akad\w*|akd\w*|band|nahi khul\w*)\b/,
  /** Who climbs in after somebody is the next to fall. */
  pit: /^(?=.*\bgas\b).*\b(kuen?|kuan|(in|into|the|a|step) well|(?<!\bgas )tanki?|pit)\b|\b(septic|sewer\w*|sewage|manhole|gutter|silo|bio ?gas|gobar gas|(tank|tanki|tanker|pit|well|kuen?|kuan) (\w+ ){0,3}(clean\w*|saaf|utr\w*|fumes?|gas))\b/,
  lightning:
    /\b(lightn?ing|thunder\w*|aka+shiya bijli|vajrapa+t|ga+j gir\w*|(bijli|aka+shiya \w+) (gir\w*|kadk\w*|kadak\w*)|(asma+n\w*|aasma+n\w*) (se|ki) bijli)\b/,
  /** More than a mistake of one or two. */
  many: /\b(\d{2}|[6-9]|strips?|patt[ae]|bottle|shishi|whole|full|poor[aei]|pur[aei]|sa+r[aei]|za?ya+da|too (much|many)|overdos\w*|handful|mutthi)\b/,
  bowel: /\b(bowels?|intestin\w*|guts?|a+nt|a+ntdi\w*|a+nten)\b/,
  /** As where the great vessel of the chest tears. */
  tearing: /\b(tear(s|ing)|ripp?(s|ing|ed)|chi+r\w*|cheer\w*)\b/,
  racing:
    /\b(rac(es|ing)|palpit\w*|flutter\w*|dhadkan|skip\w* beats?|beat\w* (very |too |so )?(fast|hard)|dil (\w+ )?(te[zj]|bha+g\w*|dhak\w*))\b/,
  sun: /\b(sun|heat\w*|dhoop|dhup|loo|lu|garmi|summer|factory|kitchen|bhatt\w*|kiln|marathon|parade|march)\b/,
  water:
    /\b(drown\w*|doo?b\w*|swim\w*|pool|river|nadi|well|kuan|kuen?|lake|talab|pond|sea|canal|naha?r|tank|tanki|tub|bucket|balti|under ?water|pa+ni|waves?|beach|sam[ua]n?da?r\w*|leh[ae]?r\w*|lah[ae]?r\w*|dar[iy]+a+|jhee?l|jharn\w*|waterfall|flood\w*)\b/,
  /** From a rope. */
  cutDown:
    /\b(cut|took|taken|brought|got|let) (\w+ ){0,3}(down|off)\b|\b(u+ta+r|utaar)\w*\b|\brope (is )?off\b|\bcut the (rope|noose|cloth|dupatta|sari)\b|\b(rassi|phanda|fanda|dupatta) (\w+ )?ka+t\w*\b/,
  tied: /\b(tied|bandh\w*|ba+ndh\w*|tourniquet)\b/,
  /** Awake, and off the wire. */
  cries:
    /\b(thrown (off|away|back)|(?<!\b(cant|cannot|could ?nt|wont|not|unable to) )let go|cry|cries|crying|ro (rah|pad)\w*|rot[aei]|tingl\w*|jhanjhan\w*|jhunjhun\w*|talking|baat kar\w*)\b/,
  hot: /\b(very hot|so hot|burning (hot|up)|boiling|hot like|like (a )?(stove|tawa|oven)|tap(t[aei]|ti hui| rah\w*)|garam (badan|sharir)|(badan|sharir|body|skin) (\w+ ){0,2}(hot|garam|a+g|tap\w*|jal\w*)|te[zj] dhoop)\b/,
  pressurePill: /\b(bp|blood pressure|pressure|amlo\w*|telmi\w*|losar\w*|atenol\w*|metop\w*)\b/,
  loose: /\b(loose|dast|diarr\w*|motions?|cholera|hai[zj]a|latrine|potty)\b/,
  alone: /\b(alone|akel\w*|by myself|nobody (is )?(here|home|around)|koi nahi)\b/,
  seizure: /\b(fits?|seiz\w*|convuls\w*|daur[ae]\w*|mirgi|jhatk\w*|jerk\w*|akad\w*|foam\w*|jha+g)\b/,
  sport:
    /\b(play\w*|match|football\w*|cricket\w*|gym|running|ran|race|khel\w*|stadium|treadmill|kabaddi|bat(ting)?|bowl\w*|jog\w*|dance|dancing)\b/,
  piles: /\b(piles|bawa?si+r|anus|rectum|guda|stools?|motions?|latrine|potty|tatti)\b/,
  fieldPoison:
    /\b(pesticid\w*|insecticid\w*|weed ?kill\w*|kee?tna+sh\w*|kitna+sh\w*|celphos|sul(f|ph)[ao]s|salfas|monocro\w*|chlorpyr\w*|paraquat|organophos\w*|alumin\w* phos\w*|(rat|mouse|rodent) ?(poison|kill\w*|cake|pellets?)|chu+h\w* (\w+ ){0,2}(ma+r\w*|dawa\w*|zeh\w*))\b/,
  blade:
    /\b(shot|bullets?|goli (lag|ma+r)\w*|stab\w*|cha+ku|chhur[aei]|knife|talwar|sword|axe|kulha+di|sickle|hans?iya|dara+n?ti|chopper|machete|chain ?saw|grinder)\b/,
  lodged:
    /^(?!.*\b(came out|pulled out|nik[ao]l\w*)\b).*\b(knife|blade|rod|nail|glass|needle|hook|stick|splinter|arrow|scissors?|spike|bullet|cha+ku|keel|saria|ka+n?ch|sui|ka+nta) (is |are |still |abhi )*(stuck |lodged )?(in|inside|through) (my|his|her|their)\b/,
  /** Of what somebody wants to do. */
  speaks:
    /\b(talk\w*|speak\w*|mention\w*|thoughts?|threat\w*|dhamki|khaya+l|says?|saying|said|told|keh\w*|bol[aeit]\w*|ba+te?i?n? kar\w*)\b/,
  /** A weapon in a hand. Or a tool: who cuts themselves holds one too. */
  wields:
    /\b(holding|hold|waving|has|got|with|took out|taken out|grabbed|picked up|pulled|swinging|leke|lekar|uthaya|nikal\w*|paka?d\w*|haath me) (\w+ ){0,3}(knife|knives|blade|axe|sword|gun|pistol|rod|scissors|weapon|chaku|chaaku|kulhadi|talwar|bandook|hathiyar|danda)\b|\b(chaku|chaaku|kulhadi|talwar|bandook|hathiyar|danda|knife|gun) (\w+ )?(le|leke|lekar|uth\w*|nikal\w*|paka?d\w*|haath|in (his|her) hand|ghum\w*)\b/,
  allergic:
    /\b(allerg\w*|swell\w*|swollen|s(oo?|u)j\w*|hives|rash|sting\w*|stung|lips?|tongue|jee?bh|honth|peanuts?|prawns?|injection)\b/,
  /** On one side of the face. */
  crooked:
    /\b(mouth|face|smile|muh|chehra) (\w+ ){0,3}(crooked|droop\w*|twist\w*|fell|slid\w*|ted[dh]*[aei]|latk\w*|latak\w*)\b/,
  shocked: /\b(current|electr\w*|shock|wires?|bijli|ta+r|socket|plug|switch)\b/,
  surgery:
    /\b(operat\w*|oper\w*tion|surg\w*|stitch\w*|ta+nk[ae]\w*|plaster|cast|palast\w*|catheter|stent|bypass|replacement|transplant|tonsil\w*|\w+ectomy|discharg\w*|removed|removal|incision|drain|wound|hernia|cataract|motiyabind|c ?section|caesarean|implant|laser|extract\w*)\b/,
  cuts: /(?<!\b(to|will|could|might|gonna|of|about) )\b(cut(?! ((him|her|them|it) )?(down|off|loose|free)\b)|slit|slashed|ka+t (li|di)\w*|ka+ti)\b/,
  chemical:
    /\b(acid|te[zj]a+b|bleach|harpic|phenyl|quicklime|chun[ae]|wet cement|caustic|drain cleaner|toilet cleaner|cleaning (liquid|powder)|solvent|thinner)\b/,
  badSmoke:
    /\b(smoke|dhu[ae]+n?|fumes|chlorine|ammonia|gas leak\w*|(mixed|mila\w*) (\w+ ){0,4}(bleach|cleaners?|harpic|acid|phenyl))\b/,
  man: /\b(he|his|him|father|papa|dad|uncle|brother|husband|son|dada|nana|man|boy|male|bhai|pati|beta|chacha|aadmi)\b/,
  notAwake:
    /\b(unconscious|un ?responsive|behosh|besudh|achet|murch?hit\w*|senseless|comatose|out cold|out like a light|(dead|gone) to the world|sudh budh|lost (\w+ )?(senses|consciousness)|hosh (kho|ga[wv]a)\w*|passed out|(?<!\b(building|wall|roof|house|bridge) )collapsed(?! (building|wall|roof|house|bridge)|.*\b(awake|conscious|talk\w*|hosh)\b)|(cant|cannot|could ?nt|unable to|hard to|difficult to) (be )?(wake|woke|rouse)\w*|(not|wont|isnt|doesnt) (wak\w*|respond\w*)|hosh (me |hi )?nahi)\b/,
  /** The air gets little room. */
  closing: /\b(throat|gal[ae]) (\w+ ){0,2}(clos\w*|tighten\w*|band|ghut\w*)\b/,
  /** After a birth, the first sign of a fit. */
  badHead: /\b(head ?aches?|s[ia]r ?(me )?(\w+ )?dard|blurr\w*|spots|flashes|dhundhl\w*)\b/,
  farAway:
    /\b(another|other|different) (city|town|state|country)\b|\bfar (away )?from\b|\bon (the )?(phone|video call)\b|\bdu?sre she?har\b|\blives alone\b/,
  /** Gas that does not burn. */
  leak: /^(?!.*\b(fire|a+g|flames?|blast|explo\w*|phat\w*|smoke|dhu\w*)\b).*\b(gas|lpg)\b/,
  foul: /\b(smell\w*|badb[ou]\w*|stink\w*|foul|shiver\w*|kapkapi|thand lag\w*)\b/,
  /** No feeling in the legs after a fall or a blow. */
  legs: /^(?=.*\b(f[ae]ll\w*|gir\w*|hit|blow|kick\w*|beat\w*|accident|crash\w*|div(ed?|ing)|jump\w*|ma+r\w*|takk?ar)\b).*\b((feel\w*|move|sensation) (\w+ ){0,2}(legs|feet|toes)|(legs|feet|pair\w*|ta+ng\w*) (\w+ ){0,3}(numb|dead|sunn?|(not|nahi) (mov|hil|feel|mehsoos)\w*|(mehsoos|hil) nahi))\b/,
  /** From somebody violent. */
  hiding:
    /\b(hiding|hid (in|under|behind|from)|(locked|shut) myself|ch+[ui]p(i|a|e|kar|ke| kar| ke| ga\w*))\b/,
  /** Under something heavy. */
  buried:
    /\b(buried|pinned)\b|\b(under|beneath) (\w+ ){0,3}(walls?|slabs?|bricks?|rubble|debris|mud|beam|pillar|roof|tractor|truck|almirah|machine|bags)\b|\b(malb\w*|de+wa+r|diwa+r|slab|mitti|truck|tractor|khamb\w*|chh?at) (\w+ ){0,5}dab\w*/,
  /** Blown or struck into an eye. Lime and acid burst too, and are rinsed. */
  burst:
    /^(?!.*\b(chun[ae]|lime|cement|acid|te[zj]a+b|battery|chemical|cleaner|bleach)\b).*\b(fireworks?|(fire ?)?crackers?|ph?ata+kh\w*|ana+r|phuljh\w*|sparkler|rocket|bomb|blast|burst\w*|explo\w*|ball|stone|patthar|gulel|slingshot|punch\w*|stick|racket|gilli)\b/,
  /** A wire on a car. */
  wired:
    /^(?=.*\b(wires?|cables?|power ?lines?|ta+r)\b).*\b(car|auto|bus|truck|van|ga+d[iy]|taxi|jeep|tractor|bonnet)\b/,
  /** Cold, with little pulse or urine, after much was lost: no heart that wants to sit. */
  drained:
    /^(?!.*\b(chest|seen[ae]|chh?a+ti|jaw|jabd[ae]|breath\w*|sa+ns)\b)(?=.*\b(vomit\w*|ulti\w*|thr(ew|ow\w*) up|loose|dast|motions?|diarr\w*|stools?|dengue|cholera|hai[zj]a)\b)(?=.*\b(cold|icy?|clammy|cool|pale|grey|thand\w*|ba?ra?f)\b).*\b(pulse|nab[zj]|na+d?di|na+di|urine|pee|pesha+b)\b/,
  faints: /\b(faint\w*|pass(es|ed|ing) out|collaps\w*|black(s|ed|ing) out|behosh\w*)\b/,
  /** Rabies that has broken out. */
  rabid:
    /^(?=.*\b(bit|bites?|bitten|ka+t\w*|scratch\w*)\b).*\b(hydrophob\w*|(fear|afraid|scared|terrified|panics?) (\w+ ){0,4}(water|drink\w*)|(sees?|sight of|scream\w* at) (\w+ )?water|pa+ni (\w+ )?(se (\w+ )?dar\w*|dekh\w*))\b/,
  /** A belly like wood. */
  rigid:
    /\b(belly|tummy|stomach|abdomen|pet) (\w+ ){0,4}(hard|rigid|stiff|sakht|kada+|lakdi|patthar)\b(?! (stools?|motions?))|\b(hard|rigid|stiff) (belly|tummy|stomach|abdomen)\b/,
  /** A bowel that lets nothing through. */
  blocked:
    /\b((green|har[aei]) (vomit|ulti)\w*|(vomit|ulti)\w* ((?!aur|and)\w+ )?(green|har[aei])|(belly|tummy|stomach|pet) (\w+ ){0,3}(sw[eo]ll\w*|bloat\w*|hard|tight|ph(oo|u)l\w*|sakht)|(swollen|bloated|hard|tight) (belly|tummy|stomach)|jelly)\b/,
  blue: /\b(blue|gr[ea]y|purple|neel[aei])\b/,
  /** It has happened to the baby, and not to its mother. */
  toBaby: /\b(baby|shishu|newborn|nav?ja+t) ko\b(?! (jan|paida))/,
} as const;
export type Name = keyof typeof NAMES;
/** "done": they have hurt themselves already. "poisoned": and neither awake nor breathing, so nobody gives them breaths. */
export type Scene = Fact | Name | "done" | "poisoned" | "drowsyDiabetic";
