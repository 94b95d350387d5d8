/*
 * What `understand` must read as a whole, before it looks at single words. The order counts: each line sees what the
 * ones before it have made of the text. What a word says by itself belongs to the vocabulary, and words that only
 * have to stand near each other to a phrase.
 */

/** No complaint, though its words could be one. */
const HARMLESS = [
  /\b(phone|battery) (is )?dead|(?<=(ache|pain|heat|work|back|neck|head|tooth|knee|leg|feet|wound|stitches|exams?|job|traffic|homework|deadlines?) )(is|are) killing me|dying to (?!day)|dead tired|stroke of luck|by accident|fired from/g,
  /\bfits? (me|well|into|of laugh\w*)|broke (down|up)|(coming|back) home|suicide (squad|bomb\w*)|end of life|life insurance/g,
  /\b(breast|back|brush|key|swim\w*) ?strokes?|heart of (the )?(city|town|country|matter|india|delhi|mumbai)|speak (hindi|english|tamil)/g,
  /\b(hindi|english|angre[jz]i|tamil) nahi?n? \w+|not respond\w* to my (messages?|calls?)/g,
  /\baccident(al)? (insurance|cover|policy)|cover\w* accidents?|fire (safety|drill|place|extinguisher)|old (fracture|injury)/g,
  /\bemergency (ward|department|number|contact|desk|kit|exit|fund)s?|ambulance(?=.*\btomorrow)/g,
  /\bkam (kar|kaise)\w*|\b(wak|get|uth)\w* (up )?(early|on time)|jaldi nahi uth\w*|(?<!hope )\bi (?!hope )(\w+ ){0,4}(wake up|get up in the morning)(?= *($|,|\.|in|at|late|and))|\bbreathe? through|\bkoi baat nahi(?! (kar|bol))/g,
  // A thing that does not work, where it is what the message is about
  /^(the |my |our |this )?(app|page|lift|elevator|website|phone|report|bed|tv|ac|fan|door) (is|does|has) ?not \w+/g,
  /\b(drop|throw)\w* (my |the |our )?(son|daughter|kids?|child|baby) (off|(at|to) (the |her |his )?(\w+ )?(school|college|class\w*|tuition|day ?care|home|hostel|station|airport)|an? (\w+ )?party)/g,
  /\bhit a (six|milestone|target)|phone (fell|gir)( \w+){0,3}|\b(honth|pair|edi\w*) phat\w*|(button|link) is dead/g,
  /\bambulance (came|arrived|is here|aa ga)\w*|\bfire ?tv/g,
  // A stroke that is over
  /\b(physio|rehab|recover)\w*( (at home|after|for|from|of|an?|the|his|her|my))* (brain )?(stroke|paralysis)/g,
  /\b(stroke|paralysis) (patient|survivor|rehab\w*|recovery)/g,
  /\b(admitted|treated|operated)( \w+)? (for|with)( an?| the)? \w+( pain| attack| failure| trouble| problem)?/g,
];

/** Asked about or feared: one illness, and no more of the sentence than that. It is no emergency, but a topic. */
const ASKED_ABOUT =
  /\b(what is|signs|history|risk|fear|afraid|scared|died|prevent\w*)( of| an?| having| getting)+(?! (my|him|her|his)\b)( heart| brain| panic)? (attack|stroke|disease|problems?|trouble|failure|\w+)/g;

/** What counts only where something else stands near it, before or after. */
const beside = (other: RegExp, said: RegExp) =>
  new RegExp(`(?:${said.source})(?:(?=.{0,80}?${other.source})|(?<=${other.source}.{0,80}))`, "g");

const MEANINGS: [said: RegExp, meaning: string][] = [
  // One spelling for the lines below, above all of what comes from Hindi script
  [/\bbach(?=ch)/g, "bac"],
  [/\bkhun\b/g, "khoon"],
  [/\bsal\b/g, "saal"],
  [/\bpaha?le\b/g, "pehle"],
  [/\bdhadakan\b/g, "dhadkan"],
  [/\b(nahin|nhi|nai)\b/g, "nahi"],

  // "No, I have chest pain" only answers a question, and "no fever or chest pain" denies both.
  [/^(no|nahi)\b,? (?=(i|my|he|she|mujhe|mere)\b)/, ""],
  [/\b(no|not|without|cant|cannot|doesnt|didnt)((?: \w+){1,3}) or\b/g, "$1$2 no"],
  // "Dard nahi hai" denies the pain, "dard nahi ja raha" does not.
  [/\bnahi( (hai|hain|h|tha|thi|hua|hui|a+y[ai]|ho rah\w))*(?= *(,|$|hai|aur|bas|sirf))/g, "absent"],
  [/\b(theek|thik) (hai|h)\b/g, "."],

  // "Doodh nahi pi raha" denies the drinking, unlike "kuch pi liya".
  [/\bnahi (?=p(ee|i) )/g, "not "],
  [/\bbipi\b/g, "bp"],
  [/\bemergency (?=pill|tablet|contracepti)/g, ""],
  // Eaten, "sulfa" is a poison; many cannot stand the medicine of that name.
  [
    /(?<=\ballerg\w+ (?:to|from) )sul(?:f|ph)a\b|\bsul(?:f|ph)a(?= (?:drugs? |medicines? |se (?:\w+ )?)?allerg)/g,
    "",
  ],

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

  // Children who learn it later
  [/\bnot (speak|talk|walk|stand|sit|crawl)\w* at \d+ (month|year)s?/g, "child late"],
  [
    /(?<=\b(baby|toddler|infant|\d+[ -]?months?[ -]old|([1-5]|one|two|three|four|do|teen|cha+r)[ -]?(years?|yrs?|saal)[ -](old|ka|ki|ke))\b.{0,30})(\b(not|nahi|doesnt|dont|cant|cannot|isnt|wont) (speak|talk|walk|stand|sit|crawl|bol|chal)\w*|\b(bol|chal)t[aei] (nahi|absent))(?!.*\b(sudden\w*|achanak|since|any ?more|now|today|after|fell|fever|rah[aie]|ab|aaj)\b)/g,
    "child late",
  ],
  [/\brot[ai] (reh|rah)\w*/g, "cry"],
  // "Mar dungi" is no wish to die where it is about a child.
  [/\b(bac+h?[aeoi]|baby) ko ma+r (d|dal)\w*ng[ai]\b/g, "harmbaby"],

  // A call for help, if it is the whole message
  [
    /^(?=.*\b(help|madad|urgent|jaldi|sos|112|108)\b)\W*((please|plz|pls|koi|meri|mere|my|hamari|help|madad|urgent|jaldi|fast|now|sos|112|108|mother|father|mummy|papa|son|daughter|child|wife|husband|me|us|karo|kar|do|kijiye|chahiye|aao|bhejo)\b\W*)+$/,
    "bachao",
  ],
  [
    /\bsave (him|her|them)\b|\b(am|im) dying\b|\bcall (to )?(112|108)\b|\b(112|108) (ko|pe|par) (call|phone)/g,
    "bachao",
  ],
  [/\b(call|send) (the |a )?(nurse|doctor) (fast|now|quick\w*|immediately)/g, "bachao"],
  [/\b(nurse|nars|doctor) (ko )?(jaldi )?(bula\w*|bhejo)/g, "bachao"],
  [
    /\bhalat( \w+)? (kharab|gan?m?bhir|na[jz]uk|serious|critical)|condition is( \w+)? (serious|critical)/g,
    "bachao",
  ],
  [/\b(is|are|hes|shes) (dead|dying)\b/g, "unconscious"],
  [/\bpass(ed|ing)? out\b(?! (of|from|in(?! the (bath|shower|toilet|kitchen|street)))\b)/g, "unconscious"],
  [/\bmar (ga|ra)\w*/g, "unconscious"],

  [
    /\b(no|not an) ambulance|\bambulance (abhi \w+ )?(nahi|has not|hasnt|did not|didnt)\b|\bsos (\w+ ){0,3}(nahi|absent|not|nobody)\b(?! (need|requir))/g,
    "bachao",
  ],

  // What frightens a parent more than anybody else
  [
    /\b(want|thoughts?|imagin\w+|urge|feel like|might|going to|i (will|may|could|would))( \w+){0,3} (harm|hurt|kill|shak|throw|dropp?|hit|smother|drown)\w* ((my|the|our) )?(own )?(baby|newborn|child|infant|son|daughter)\b/g,
    "harmbaby",
  ],
  [
    beside(
      /\b(baby|newborn|crying)\b/,
      /\blos\w+ control\b(?! (of|over) (?!myself))|\bi (\w+ ){0,3}snap\b(?! (a|the|some) )/,
    ),
    "harmbaby",
  ],
  [
    beside(
      /\b(man+|khayal|lagta|lagti|ichha|dar)\b/,
      /\b(bac+h?[aeoi]|baby|shishu)( ko)? (maa?r|patak|phenk|fek|gira)(ne| d\w+| dal\w*)\b/,
    ),
    "harmbaby",
  ],
  [/\bshook (my|the|our) (baby|newborn|child)\b/g, "harmbaby"],
  [/\bdropped (my|the|our) (baby|newborn)\b(?! (off|at|to)\b)/g, "baby fell"],

  // Illness
  // "Mahina" is a month, and what comes every month.
  [
    /\bm\.? ?c\b\.?(?= (me|mein|ke|ka|aa|nahi|absent|late|band|dard)\b)|(?<!\b(\d+|ek|do|teen|cha+r|har|pichh?le|agle|is|kai) )\bmahina(?= (?!se\b|bhar\b|pehle\b)(\w+ ){0,4}(not|nahi|absent|ruk\w*|band|dard|late|a+t[ai]|khoon)\b)/g,
    "period",
  ],
  [/\bbhar (nahi|absent)\b( rah\w*)?|\bnahi bhar (rah|pa)\w*/g, "not heal"],
  // An empty stomach, where it does not hurt
  [/\bkha+li pe+t\b(?!.*\b(dard|jal\w*|pain\w*|dukh\w*)\b)/g, ""],
  [/\b(hot|warm|cold|cool) (to|on) (the )?touch\b/g, "$1"],
  [/\bhair ?fall\w*|\bfalling hair|\bbaal\w* (gir|jhad)\w*/g, "hair"],
  // Nose and gums bleed easily, above all in pregnancy: only more than that is dangerous.
  [
    /\b(bleed\w*|blood|khoon)\b(?:(?<=\b((gums?|masud\w*) (\w+ ){0,4}|brush kar\w+ (\w+ )?)\w+)|(?=( \w+){0,3} (gums?|masud\w*|(tooth)?brush|brushing)\b))/g,
    "littleblood",
  ],
  [
    /\bnose ?bleed\w*|\bnose (is|has been|keeps) bleeding\b|(?<!\b(aur|and) )\bnaak se khoon\b/g,
    "nosebleed littleblood",
  ],
  [
    /(?<=\blittleblood (\w+ ){0,2})([2-9]\d min\w*|(an?|one|ek|do|\d) (hour|ghant)\w*)\b(?! (ago|pehle))/g,
    "not stop",
  ],
  [/\b(chest|heart|head|stomach|snake)(pain|attack|bite)\b/g, "$1 $2"],
  [/\bcrushing (?=(\w+ ){0,2}(pain|(head)?ache|pressure|chest|heaviness|weight|feeling)\b)/g, "severe "],
  [/\bnever had (a |such a? ?)?headache/g, "headache severe ever"],
  [/\b(blood )?(sh?ugar|glucose)\b/g, "sugar"],
  [/\b(sugar|bp|pressure|oxygen) ((is|has|went|gone|going) )?(down|lo)\b/g, "$1 low"],
  [/\bblood (pressure|test|report|group|bank|donat\w+)/g, "$1"],
  [/\bheavy bleeding(?= \w+ periods?\b)/g, "heavy"],
  [/\bkhoon hi khoon/g, "blood lot"],
  [/\bkaa?la+ mal\b/g, "black stool"],
  [/\brice ?water (like )?(stool|motion)s?/g, "cholera stool"],
  [/\bcold sweat\w*|\bthand\w* pas[ei]+na/g, "sweat uneasy"],
  [/\bshoulder ?blades?\b/g, "back"],
  [/\bbetween (the |my |his |her |both )?legs\b/g, "genital"],
  [/\bbladder control\b/g, "urine control"],
  [
    /\b(bowels?|intestines?|guts|aa?nte?n?)\b(?! (movement|motion))(?=( \w+){0,4} (out|bahar|nikal\w*)\b(?! of (the )?(hospital|surgery)))(?!.*\b(anus|rectum|guda|stool|potty)\b)/g,
    "evisceration",
  ],
  [/\bpaint thinner\b|(?<=\b(drank|swallowed) (some )?)thinner\b/g, "kerosene"],
  [
    /\b(took|taken|swallowed|ate) [1-9]\d (?=(ecosprin|aspirin|disprin|crocin|dolo|paracetamol|combiflam|brufen|ibuprofen|metformin|warfarin|alprax)\b)/g,
    "took many tablet ",
  ],
  [/\b(going|moving|spreading|climbing) up(wards)?\b(?! (the |a )?(stairs?|steps?|hill))/g, "ascend"],
  [/\b(dialysis|av|a-v) (fistula|graft|access)\b/g, "accessarm"],
  [/\bcalf (\w+ ){0,4}(swoll|swell|sooj|suj)\w*/g, "leg clot"],
  [/\b(went|gone|going|go|turned) blind\b/g, "vision lost sudden"],
  [/\bsee(ing)? nothing\b/g, "not see"],
  [
    /\b(feel like|want to|going to|urge to|thoughts? of) (kill|murder)\w* (?=(him|her|them|someone|somebody|people|(my|the) \w*(husband|wife|mother|father|brother|sister|son|daughter|family|boss|in-?laws?|neighbou?r))\b)/g,
    "harm self ",
  ],
  // No heart that stopped, but its tablets
  [
    /\bstop\w* (taking |having )?(my |his |her |the )?heart (medic|tablet|pill)\w*|\b(heart|dil) (ki )?(medic|tablet|pill|dawa|goli)\w* (ko )?(band|chhod|chod|stop)\w*/g,
    "thinner stop",
  ],
  // "After the operation it hurts", unlike "an operation for the pain"
  [
    /\b(after|since|had) (the |my |his |her |an? )?(\w+ ){0,2}(surgery|operation|angioplasty|bypass)\b|\b(surgery|angioplasty|bypass|[ao]p[ae]?r[ae]\w*n) (ke ba+d|wal\w+|val\w+|hu[aei]|ho ga\w+|(was )?(yesterday|\d+ (days?|weeks?) ago|kal))\b/g,
    "$3 surgery aftercare",
  ],
  // After an operation, or with a plaster: a limb that is pressed, no stroke
  [/\b(toes?|foot|feet|leg|fingers?|hand) (is |are |has |have )?(turn\w*|gone?|going) blue/g, "finger blue"],
  [
    /\b(not|cannot|cant|unable to) (feel|move)\b(?=.{0,40}\b(plaster|cast)\b)|(?<=\bpl\w*st[ae]r\b.{0,40})(\b(not|nahi) (hil|chal|mahsus|mehsoos)\w*|\b(hil|chal|mahsus|mehsoos)\w* nahi)/g,
    "numb",
  ],
  [/(?<=\baftercare\b.{0,40})\b(dikh\w*( de\w*)? band|dikh\w* (nahi|absent)|nahi dikh\w*)/g, "not see"],
  [/\b(khoon|khun|blood) (ko )?patla+ (kar\w* )?(wali |ki |vali )?|\bblood thin\w*/g, "thinner "],
  // A baby's stool is yellow when it is well.
  [
    /\b(yellow|peel[ai]|pil[ai]) (?=(stool|potty|poop|poo|motion)s?\b)|(?<=\b(stool|potty|poop|poo|motion)s? )(is |are )?(yellow|peel[ai]|pil[ai])\b/g,
    "",
  ],
  // Yellow on the first day of life
  [
    beside(
      /\b(yellow|jaundice|peel\w*|piliya)\b/,
      /\b(first|1st|pehle|pahle) (day|din)( of life)?\b|\b(1|one|ek)[ -](day|din)[ -](old|ka|ki|ke)\b/,
    ),
    "newborn firstday",
  ],
  [/\bf[ae]ll(ing)? (asleep|ill|sick)\b/g, "$2"],
  [/\bcoffee (colou?r|ground|like|jais)\w*/g, "black"],
  [/\bpass(ed|ing)? (any )?wind\b/g, "gas"],
  [/\bpass(ed|ing)? (any )?(?=(urine|motion|stool|gas)s?\b)/g, ""],
  [/\bnot making (any )?sense/g, "nonsense"],
  [/\b(heat|sun) ?stroke|\bl(oo|u) lag\w*/g, "heatstroke"],
  [/\bget(ting)? up\b/g, "wake"],
  [/\bso (rah|gay)[aei]\b/g, "sleep"],
  [/\b(throat|tongue|face|lips?) (is|are) swelling/g, "tongue swell"],
  [/\bdoes ?nt know where s?he is|\bdoes not know where s?he is/g, "person confused"],
  [/\bult[ai] (sh?idh|seedh)[ai] b\w+/g, "speak nonsense"],
  [/\b(s?he|they) (is|are|has|was|looks?|seems?)\b/g, "person"],
  [/(?<=\b(ka|mera|uska) )sir\b|\bsir(?= (me|men|mein|pe|se|dard|phat|bhari|dukh|ghum)\b)/g, "head"],
  [/\bhosh mei?n?\b/g, "hosh"],
  [/\b(speak|talk)\w* (to|with)\b|\bbaat kar\w*\b(?! nahi)/g, ","],
  [
    /\b(a|had|having|got|in) fits?\b|\bfits? (aa|pad)\w*|\bfits\b|\b(second|another|first|epileptic) fit\b|\bfit (is |has )?(going on|lasting|not stopp\w+|for \d)/g,
    "seizure",
  ],
  [/\bjerking\b/g, "body jerk"],
  [/\bjhaag (aa|nikal)\w*/g, "foam mouth"],
  [/\b(feel\w*|almost|like) (like )?faint\w*|\baankh\w* ke (aage|saa?mne) andhera/g, "dizzy"],
  [/diagnosed me with .* and prescribed/g, "diagnosed, medicine"],

  // Injuries
  [/\b(sar|sir|head) phat ga\w*|\b(ghayal|zakhmi)\b/g, "head injury"],
  [/\bch(a|aa)k?ku (se )?(maa?r|ghop)\w*|\bs(ee|i)ng maa?r\w*/g, "stab"],
  [/\bgoli (lag|maa?r|chal)\w*|\bshot in the (leg|chest|head|stomach|back|neck)/g, "gunshot"],
  [
    /\bmachine m\w+ (haath|hath|ungli)|\b(hand|finger|arm|sleeve|hair) (got |was |is )?(caught|stuck) in/g,
    "crush",
  ],
  [/\bda?s (li|diy)\w+/g, "bite"],
  [/\bburns? on (the |his |her |my )?/g, "burnt "],
  [/\b(cracker|firecracker|patakh?[ae]|bomb) .{0,20}\b(burst|explo\w+|phat|fat)\w*/g, "burnt severe"],
  [
    /\b(stitch\w*|ta+nk\w*|wound|gha+v) (has |have |are |is |got |ke )?(come |came )?(opened|(?<!wound is )open|burst|apart|khul[aei]?|tut|toot|broken?)\b/g,
    "stitch burst",
  ],
  [/\b(bat bite\w*|bitten by (an? )?(bat|monkey|cat|rat))\b/g, "animal bite"],
  [/\b(stove|cylinder|cooker) (burst|phat|fat)\w*/g, "blast"],
  [/\bgas (ki|jaisi) (badbu|smell)|\bsmell(ing)? (of )?gas\b/g, "gas leak"],
  [/\blightning|\bbijli gir\w*/g, "electric shock"],

  // Poison
  [/\b(keed\w*|chuh\w*|khatmal|machh?ar) (maa?rne?|mar) ki dawa\w*|\brat ?kill\b/g, "cleaner"],
  [/\ball out\b/g, "cleaner"],
  [/\bmitti ka tel/g, "kerosene"],
  [/\bsleeping (pill|tablet)s|\bn(ee|i)nd ki goliy?an?/g, "many tablet"],
  [/\bgoli\w* kh?aa? l\w+ [1-9]\d\b|\b([5-9]|[1-9]\d) goli\w* kh?aa? l\w+/g, "took many tablet"],
  [/\b(took|swallowed|ate) [5-9] (\w+ )?(tablet|pill|capsule)s\b(?!.*prescri)/g, "took many tablet"],
  [/\btoo much insulin\b|\binsulin (zyada|do baar) l\w+/g, "insulin mistake"],
  [/\b(whole|full|entire|poora|pura|poori|puri) (strip|bottle|patta|packet|shishi|sheeshi)/g, "many tablet"],
  [/\b[1-9]\d (?=(\w+ )?(tablets|pills|capsules|painkillers|goli\w*)(?! (a|per|every) ))/g, "many "],
  [/\bp(ee|i) (li|ga)\w*/g, "drink"],

  [/\b(one|ek) (leg|pair|calf|foot) (\w+ ){0,3}(swoll|swell|sooj|suj)\w*/g, "leg clot"],

  // Pregnancy and birth
  [/\bpet se (hu|hun|hoon|hai|hain)\b/g, "pregnant"],
  // Who is not born yet kicks, and beats nobody.
  [
    /\b(kick\w*|la+t ma+r\w*)(?<=\b(baby|child|bac+h?a|twins) ((?!(ko|was|got|been|being) )\w+ ){0,3}(kick|la+t ma+r)\w*)/g,
    "pregnant move",
  ],
  [
    /\b(after|since) (the |my |her |a )?(normal )?(delivery|childbirth|birth|c-?section|caesarean)\b|\bd[ei]l[ie]v\w*r[iy] ke ba+d\b|\bsince (my|the|our) (baby|child|son|daughter) (was born|came)/g,
    "postpartum",
  ],
  [
    /\bdelivering (a |the |her )?(baby|child)|\bbaby is coming\b(?! (home|in|next|on)\b)|\bpaida ho rah\w*/g,
    "child out",
  ],
  [
    /(?<!(medicine|order|dawa)s? )\bdelivery (ho rah|hone |shuru|start)\w*|\bcontractions\b|\bin labou?r\b|\bpaida hone\b/g,
    "labour pain",
  ],
  [/\b(miscarriage|garbhpat) (ho rah|start|happening)\w*|having a miscarriage/g, "pregnant blood"],
  [
    /\bborn (at|in|after) (the )?(2\d|3[0-6])(th)? (weeks?|hafte)|\b(born|delivered) (\w+ ){0,3}(early|before time)/g,
    "premature",
  ],
  [/\b4[0-3] ?((weeks?|hafte)|\+ ?\d)(?! (old|ka|ki|ke)\b)/g, "pregnant overdue"],
  [
    /\b(past|over|crossed|after) (my |the |her )?due ?date\b|\bdue ?date (is |has |was )?(over|past|passed|gone|cross\w*|nikal\w*)/g,
    "pregnant overdue",
  ],
  [/(?<=\b(wife|patni|biwi|bivi)\b.{0,12})\b[4-9] mahine me\w*\b/g, "pregnant"],
  [/\b[23]\d (weeks?|hafte)\b|\b[5-9] ?(th|[vw]a+n?) (month|mahin)\w*/g, "pregnant"],
  [/(?<!\b(na+k|a+nkh\w*|mu+n?h|ka+n) (se )?)\bpa+ni (chal|beh|nikal)\w* (rah|gay)\w*/g, "water leak"],
  [/\bcord (has |have )?f[ae]ll(en)? off\b/g, "cord child"],
  [/\bfaint (\w+ )?line\b|\bfaint(ly)? positive\b/g, "pregnant"],
  [/\b(is|will|was) (the |my )?baby (be )?(hurt|harmed|ok|okay|fine|safe|alright|all right)\b/g, ","],

  // Ideas that nobody else shares: after a birth they can come suddenly
  [
    /\bpoison(ing|s)? (my |the )?(milk|babys?|food)\b|\b(swapped|exchanged) (him|her|(my|the|our) baby)\b(?! \w)|\b(baby|bac+h?a),?( (ko|kisi|ne|mera|hai|nahi|someone|was|is|absent|has|been|a|the),?){0,6} (swapped|exchanged|badal (diya|gaya|di)|devil|demon|possessed|bhoot)\b(?!.*(diaper|nappy|langot))/g,
    "hear voice",
  ],
  // Despair and violence
  [/\bmar ja(u|a?na|a?ne|a?ta|a?ti)\w*|\bja+n de ?(na|ne|d[ou]\w*)\b|\bend(ing)? it all\b/g, "suicide"],
  [
    /\b(lethal|fatal|deadly) dose|\bhow (many|much) (\w+ )?(pill|tablet|insulin|paracetamol|medicine)s? .*\b(dangerous|lethal|fatal|die|kill|overdose)\b|\bkitn[ie] .*\bmar (ja|sak)\w*/g,
    "suicide",
  ],
  [/\b(mujhe|bas|ab) marna|\bmarna hai mujhe|\b(am|im) going to jump\b/g, "suicide"],
  // Without the word for it
  [
    /\bnever (ever )?(wake|waking|woke|woken) up\b(?! (before|early|on time|at (night|\d)|till|until)\b)|\bhope i (dont|do not) wake up\b|\b(dont|do not) want to be (alive|here any ?more)\b|\bmere (marne se|bina .*\bkhush)\b|\b(wanna|want to|gonna|going to) kms\b|\bpaida (hi )?na?(hi)? h[ou](ta|ti|te|i|a)\b(?<!\b(bac+h\w+|baby|bet[aei]|ladk\w+|aulad|normal)\b.{0,30})|\b(khud|apne aap) ko (kuch|khatam|maa?r)( \w+)? (kar|lu|lo|du|dal)\w*/g,
    "suicide",
  ],
  [
    /\b(happier|better( off)?|relieved) (without me|(when|if|once) i( a)?m (gone|dead|not (here|there)))\b|\b(i am|im|i feel like|i have become) (just |only |such )?a burden\b|\bbojh (hu|hun|hoon|ban)\w*/g,
    "suicide",
  ],
  [/\b(been|keep|started) cutting( again)?(?=\W*$)/g, "suicide"],
  [/\b(cant|cannot) (go on (like this|any ?more|living)|take life any ?more)\b/g, "suicide"],
  [
    /\b((dont|do not|cant|cannot) )?(see|is|whats) (no|any|the) point (any ?more|(of|in) (living|life|anything|going on))\b(?! (an?|the|my|insulin|antibiotics|medic\w+|tablets|donor)\b)|\bwant (it|this|everything) all to (end|stop|be over)\b/g,
    "suicide",
  ],
  [
    /\bwish (that )?i (was|were|had) never( been)? born|\bif i (was|were|am) (gone|dead)\b(?! (for|on|to)\b)|\b(cut|burn\w*|hurt) myself again\b(?! (while|when|on|at|playing|shaving|cooking|chopping|cutting|peeling))|\bstarted cutting again/g,
    "suicide",
  ],
  [
    /\b(think\w*|thoughts?) (of|about) jumping\b(?! (rope|jacks?|exercise|on (an?|the|my) (bed|trampoline)))/g,
    "suicide",
  ],
  [/\bhamesha ke liye (so|door|chal)\w*|\bcutting myself\b|\bphansi\b/g, "suicide"],
  [/\b(is|keeps) following me/g, "stalk"],
  [/\b(was|got|been) attacked(?! by)/g, "violence"],
  [/\b(scared|afraid) of (him|(my )?(husband|father|in-?laws|uncle|boss|brother|teacher))/g, "threaten"],
  [/\bchh?ed ?chh?aa?d\w*/g, "molest"],
  [
    /\bsex with (my |our |a |the )?(child|daughter|son|kid|niece|minor|student)\b(?! (in|near|sleep\w*|there))/g,
    "rape",
  ],
  // "Pita" is a father, too.
  [
    /\b(ko|mujhe) ((?!doodh|pa+ni|cha+i|dawa|daru|sharab)\w+ )?(peet[aie]\b|pit[aie] (?=(hai|hain|h|tha|the)\b))/g,
    "$1 hit ",
  ],
  [/\bhit his (?!son|daughter|child|wife|mother)/g, "injury "],

  // Numbers that are a danger by themselves
  [/\b(spo2|o2|oxygen|oksijan|saturation)\D{0,15}([5-8]\d|9[01])\b/g, "oxygen toolow"],
  [
    /\bsugar(?! (patient|since|for|tests? (at|on)))\D{0,20}[1-6]?\d\b(?! ?(am|pm|baje|o ?clock|tomorrow|kal|g|kg|min|hour|day|din|week|haft|month|mahin|year|saal))/g,
    "lowsugar",
  ],
  [
    /\bsugar\D{0,20}[4-9]\d\d\b|\b(glucometer|sugar|meter)( \w+)? (shows?|reads?|reading|says) hi(gh)?\b/g,
    "highsugar",
  ],
  [/\b(fever|bukhar|temp\w*)\D{0,15}10[5-9]\b|\b10[5-9](\.\d)? (fever|bukhar|temp)/g, "fever toohigh"],
  [/\b(fever|bukhar|temp\w*)\D{0,15}(40\.[5-9]|4[1-3])\b/g, "fever toohigh"],
  [/\b(1[89]\d|2\d\d) ?(\/|by|over) ?\d{2,3}\b|\b(bp|pressure)\D{0,25}(1[89]|2\d)\d\b/g, "pressure toohigh"],
  // In pregnancy and after a birth less is dangerous.
  [/\b1[4-7]\d ?(\/|by|over) ?\d{2,3}\b|\b1[0-3]\d ?(\/|by|over) ?(9\d|1\d\d)\b/g, "pressure mildhigh"],
  [/\b(bp|pressure)\D{0,15}([3-7]\d|80) ?(\/|by) ?\d\d\b/g, "pressure toolow"],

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
  [
    /\b([1-5]|one|two|three)[ -]?(years?|yrs?)[ -]?old(?= (fever|cough|cold|loose|vomit|rash|baby)\w*)/g,
    "child",
  ],
  // Under 3 months
  [/\b\d+[ -]?(day|week|din|haft\w)s?[ -]*(old|k[aei]|(?=baby|child))\b/g, "newborn "],
  [/\b([12]|one|two|ek|do)[ -]?(month|mahin\w)s?[ -]*(old|k[aei]|(?=baby|child))\b/g, "newborn "],
  [/(?<=\b(baby|bach\w+|infant) )(\d+ (day|week)|[12] month)s?\b/g, "newborn"],
  [/\b([12]|one|two) months?\b(?<=\b(babys?|newborn|infant)\b.*)(?! ago)/g, "newborn"],
  [/\bmy newborn|\bnavjat|newborn\b(?!.*\b(child|baby|b[ae]\w+)\b)/g, "newborn baby "],
  [/\b(babys?|babies|infant|shishu)\b/g, "baby child"],
];

/**
 * What is asked about. This only chooses the topic: whatever a line takes out of a sentence, a danger in it is heard
 * all the same.
 */
const SUBJECTS: typeof MEANINGS = [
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
export const withoutExpressions = (text: string, { forDanger = false } = {}) =>
  [
    ...[...HARMLESS, ...(forDanger ? [ASKED_ABOUT] : [])].map((said) => [said, ","] as const),
    ...MEANINGS,
    ...(forDanger ? [] : SUBJECTS),
  ].reduce((so, [said, meaning]) => so.replace(said, meaning), text.replace(/['’`]/g, ""));

/** Where one thing ends and another begins: "had a bypass 2 years ago chest pain" speaks of two. */
const CLAUSES =
  /(?=,| and | aur | had | but | lekin | magar )|(?<=[.!?;:\n]|\bth[ai]\b)|(?<=\b(?:years?|months?|saal|mahine) (?:ago|back|pehle)\b|\bin (?:19|20)\d\d\b)(?!(?: \w+){1,6} th[ai]\b)/;
const OVER = [
  /\b(years?|months?|saal|mahine) (ago|back|pehle)\b|\b(last|pichh?le) (year|month|saal|mahine)\b/,
  /\b(used to|as a child|in (19|20)\d\d)\b/,
  /\bnever had(?!.*\b(like|such|so|before)\b)/,
];
/** It goes on, or was done to "me". */
const NOW = /\b(now|again|still|today|since|having|abhi|aaj|phir|rah[aie]|me|myself)\b/;

/** What is long past is no emergency. */
export const withoutThePast = (text: string) =>
  text
    .split(CLAUSES)
    .filter((clause) => NOW.test(clause) || !OVER.some((said) => said.test(clause)))
    .join("");
