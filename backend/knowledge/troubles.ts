/**
 * Small things that many ask about, and no illness tells of: what may be done, what helps, and when a doctor should
 * look. PHYSICIAN: all of it.
 */
export const TROUBLES: readonly (readonly [said: RegExp, advice: readonly string[]])[] = [
  [
    /^(?=.*\b(?:periods?|mahwari|mahavari|menses)\b)(?=.*\b(?:can|may|should|ok|okay|safe|sak\w*|chahiye)\b).*\b(?:swim\w*|exercise|gym|yoga|run\w*|walk|bath\w*|naha\w*|hair|baal|temple|cook|pickle|acha+r|sex)\b/,
    [
      "Yes. Nothing of that harms during a period: swim with a tampon or a cup, wash your hair, cook, and move as you like. Sex is safe with a condom.",
      "Very strong pain, or a pad soaked every hour? See a doctor today.",
    ],
  ],
  [
    /^(?=.*\b(?:fly|flying|flight|plane)\b).*\b(?:cold|cough|blocked|sinus\w*|ears?|nose)\b/,
    [
      "With a light cold, yes. Chew, yawn or swallow while the plane sinks, and use a nose spray half an hour before.",
      "Ears still blocked afterwards? Hold the nose, close the mouth and blow gently. Mostly it opens within 3 days.",
      "Fever, strong ear pain or a new ear operation? Ask a doctor before you fly.",
    ],
  ],
  [
    /^(?=.*\b(?:sleep|so (?:sak\w*|ja\w*)|sone)\b).*\b(?:head (?:bump|injur\w*|hit)|(?:hit|bump\w*) (?:\w+ )?head|sa?ir (?:par|pe|me) (?:\w+ )?(?:chot|lag\w*))\b/,
    [
      "Vomiting, sleepy in the day, confused, a strong headache, or on a blood thinner? Go to a hospital at once.",
      "None of these, and awake as always? Sleep is fine. Somebody should look in, and wake them once in the first night.",
    ],
  ],
  [
    /\b(?:hic+(?:up|ough)s?|hichk?i\w*)\b/,
    [
      "Hold your breath for 10 seconds, sip cold water, or swallow a spoon of sugar. They mostly stop within minutes.",
      "Eat slowly, and leave out fizzy drinks and alcohol.",
      "Longer than 2 days, or with chest pain, weakness or hard swallowing? See a doctor at once.",
    ],
  ],
  [
    /\b(?:worms?|pet (?:me|mein|ke) (?:keed\w*|kid\w*)|pinworms?|deworm\w*)\b/,
    [
      "One tablet of albendazole treats most worms, for the whole family on the same day, and mostly once more after two weeks. Not in early pregnancy, and under 2 years only as a doctor says.",
      "Cut the nails, wash hands with soap before eating, and wash bedding hot.",
      "Blood in the stool, strong belly pain or weight loss? See a doctor.",
    ],
  ],
  [
    /\b(?:dandruff|rus+i|flaky scalp)\b/,
    [
      "A shampoo with ketoconazole or zinc pyrithione, twice a week: leave it on for 5 minutes. Mostly better in a month, then once a week.",
      "Less oil on the scalp: it feeds dandruff.",
      "Red, thick or bald patches? See a skin doctor.",
    ],
  ],
  [
    /\b(?:ear ?wax|wax (?:in|from) (?:my |the |his |her )?ears?|ka+n (?:ka|ki|me|mein) (?:mail|mael|mel|gandagi))\b/,
    [
      "Wax cleans the ear, and mostly comes out by itself. Two drops of olive oil, twice a day for a week, soften it. Not with a hole in the eardrum.",
      "No cotton buds, pins or ear candles: they push it in.",
      "Still blocked, painful or running? An ear doctor takes it out in minutes.",
    ],
  ],
  [
    /\b(?:(?:leg|calf|foot|night) cramps?|cramps? in (?:my |the |his |her )?(?:legs?|cal(?:f|ves)|feet|foot)|nas chadh\w*|pindli (?:me|mein) (?:\w+ )?(?:dard|khichav|akdan))\b/,
    [
      "Pull the toes towards you, stand up, and rub the calf. It passes in minutes.",
      "Stretch the calves before bed, and drink enough.",
      "Every night, or with water tablets or cholesterol tablets? Ask your doctor. One calf swollen, warm and painful? Go to a hospital today: it may be a clot.",
    ],
  ],
  [
    /\b(?:snor(?:e|es|ing)|kharrat\w*)\b/,
    [
      "Sleep on the side, with the head a little raised. No alcohol or sleeping tablets. Every kilo less helps.",
      "The breath stops at night, or they are sleepy all day? See a doctor about a sleep test: untreated, it harms the heart.",
    ],
  ],
  [
    /\b(?:(?:motion|travel|car|bus|sea) ?sick\w*|(?:bus|ga+di|car|safar|pahad\w*) (?:me|mein|par) (?:\w+ )?(?:ulti|chakkar|ji mich\w*)|(?:vomit\w*|nausea|sick) (?:in|on) (?:the )?(?:car|bus|hills?|ghats?|journey|trips?))\b/,
    [
      "Sit in front, look at the horizon, and get fresh air. No phone or book. A light snack before, nothing oily.",
      "A travel tablet, as avomine, half an hour to an hour before. It makes sleepy: not for whoever drives, and for a child or in pregnancy only as a doctor says.",
    ],
  ],
  [
    /\b(?:mouth (?:ulcers?|sores?)|(?:ulcers?|sores?|chh?al[ae]) (?:in|on) (?:my |the |his |her )?(?:mouth|tongue|lips?)|mu+n?h (?:me|mein|ke) (?:\w+ )?chh?al[ae])\b/,
    [
      "Rinse with warm salt water after meals. Nothing hot, sour or spicy. A numbing gel from the chemist helps before eating.",
      "They heal in 7 to 10 days. They keep coming? Have vitamin B12, iron and folic acid tested.",
      "One that stays for more than 2 weeks, above all with tobacco, must be seen by a doctor or dentist.",
    ],
  ],
  [
    /\b(?:(?:grind\w*|clench\w*) (?:his |her |my |the )?teeth|teeth grinding|bruxism|da+nt (?:pees|pis|kit)\w*)\b/,
    [
      "In children it is common and harmless, and mostly ends with the new teeth. It does not come from worms.",
      "Grown-ups: less tea, coffee and alcohol in the evening. A dentist can make a guard for the night.",
      "Sore jaw, worn teeth or morning headaches? See a dentist.",
    ],
  ],
  [
    /\b(?:eye ?(?:lid)? ?twitch\w*|twitch\w* (?:eye|eyelid)|a+nkh (?:phadak|fadak)\w*)\b/,
    [
      "It comes from tiredness, coffee or a screen, and passes within days. Sleep more, and rest the eyes.",
      "For more than 2 weeks, or the whole side of the face moves? See a doctor.",
    ],
  ],
  [
    /\b(?:stye|anjan(?:hari|i)|guheri|bilni)\b/,
    [
      "A clean, warm, wet cloth on the closed eye for 10 minutes, 4 times a day. Do not squeeze it.",
      "Mostly gone in a week. The whole lid swells, or sight gets worse? See an eye doctor today.",
    ],
  ],
  [
    /\b(?:(?:white|safed) (?:spots?|marks?|lines?|da+g|nisha+n)\w* (?:on|in) (?:my |the |his |her )?nails?|na+[kh]+u+n\w* (?:par|pe|me|mein) (?:\w+ )?(?:safed|white)\w*)\b/,
    [
      "Small white spots come from knocks and grow out with the nail. It is no lack of calcium.",
      "All nails white, thick or crumbling? Show them to a skin doctor.",
    ],
  ],
  [
    /\b(?:(?:crack|peel)\w* (?:heels?|lips?|feet|hands?)|(?:heels?|lips?) (?:are )?(?:crack|split|peel)\w*|(?:phat\w*|fat\w*) (?:\w+ )?(?:edi\w*|honth|hoth|lips)|(?:edi\w*|honth|hoth|lips) (?:phat|fat)\w*|chapped lips|dry lips)\b/,
    [
      "Petroleum jelly or coconut oil, thick, several times a day and before bed. On heels wear socks over it.",
      "Do not lick the lips, and no hot water.",
      "Bleeding, pus, or diabetes with cracked feet? See a doctor this week.",
    ],
  ],
  [
    /\b(?:prickly heat|heat rash|ghamori\w*|ghamauri\w*)\b/,
    [
      "Cool the skin, wear loose cotton, and bathe twice a day. Calamine lotion eases the itch. No thick cream.",
      "Better in 2 to 3 days. Pus or fever? See a doctor.",
    ],
  ],
  [
    /\b(?:lice|nits|joo+n?|juye?n|jue)\b/,
    [
      "A lotion with permethrin 1 %, as the packet says, and once more after a week. Comb wet hair with a fine comb every second day.",
      "Treat everybody in the house who has them. Wash pillow cases hot.",
    ],
  ],
  [
    /\b(?:bad breath|mouth smell\w*|breath smell\w*|mu+n?h (?:se|ki|me) (?:\w+ )?badb[ou]\w*)\b/,
    [
      "Brush twice a day, the tongue too, and clean between the teeth. Drink enough. No tobacco.",
      "Still there after 2 weeks? Mostly it is gums or a tooth: see a dentist.",
    ],
  ],
  [
    /\b(?:(?:too much|excess\w*|sweaty|a lot of) (?:sweat\w*|palms|hands|feet)|sweaty (?:palms|hands|feet)|haath\w* (?:me|mein|se) (?:\w+ )?pasina)\b/,
    [
      "Many people have this, and it is harmless. Cotton clothes, and an antiperspirant with aluminium on dry skin at night.",
      "New, at night, or with weight loss or a racing heart? See a doctor for a thyroid and sugar test.",
    ],
  ],
  [
    /\b(?:hoarse\w*|lost my voice|voice (?:is )?(?:gone|lost)|awa+[zj] bai?th\w*|gala bai?th\w*)\b/,
    [
      "Rest the voice for 2 or 3 days, and do not whisper: that strains it more. Warm drinks and steam.",
      "Longer than 3 weeks, or you smoke? An ear, nose and throat doctor should look at the vocal cords.",
    ],
  ],
  [
    /\b(?:sun ?burn\w*|sun ?tan\w*|tanning)\b/,
    [
      "Out of the sun, cool wet cloths, and aloe or a plain cream. Drink more.",
      "Next time: sun cream of 30 or more, a cap, and shade from 11 to 3. Blisters over a large part, or fever? See a doctor.",
    ],
  ],
  [
    /\b(?:bed ?wett\w*|wets? (?:the|his|her) bed|bistar (?:geela|gila)\w*|neend (?:me|mein) (?:su+su+|peshab))\b/,
    [
      "Up to 5 or 6 years it is normal, and nobody's fault. No blame, and no punishment.",
      "Less to drink in the 2 hours before bed, and the toilet last of all.",
      "Older than 6, dry before, very thirsty, or pain? See a children's doctor.",
    ],
  ],
  [
    /\b(?:jet ?lag)\b/,
    [
      "Live by the new clock from the first day: daylight in the morning, no long nap, no coffee after noon. Each hour of difference takes about a day.",
    ],
  ],
  [
    /\b(?:hang ?over)\b/,
    [
      "Water or ORS, something salty to eat, and sleep. No more alcohol, and no paracetamol after much of it.",
      "Cannot be woken, or vomits again and again? Call 112.",
    ],
  ],
  [
    /\b(?:dark circles?|a+nkh\w* ke ne+che (?:\w+ )?(?:kal[aei]|ghere))\b/,
    [
      "Mostly it runs in the family, or comes from little sleep and rubbing the eyes. Sleep, a cool cloth, and sun cream help a little.",
      "Tired and pale too? Have haemoglobin tested.",
    ],
  ],
  [
    /\b(?:corns|foot corn|corn on (?:my |the |his |her )?(?:toe|foot|sole)|(?:pair|paon|talw\w*) (?:me|mein) (?:gokhru|atthan|gatta|corn))\b/,
    [
      "Soft, wide shoes, a pad around it, and a pumice stone after a warm foot bath.",
      "With diabetes or numb feet cut nothing, and use no corn plaster: see a doctor.",
    ],
  ],
  [
    /\b(?:warts?|mass?[ae] (?:ho|hai|nikal|hata)\w*)\b/,
    [
      "Most go by themselves within two years. Salicylic acid from the chemist, daily for weeks, makes it quicker. Not on face or private parts.",
      "Do not cut or burn it. Changing colour, bleeding, or on private parts? See a skin doctor.",
    ],
  ],
  [
    /\b(?:splinters?|thorns?|pha+ns|ka+nta chubh\w*)\b/,
    [
      "Wash hands and skin. Pull it out with clean tweezers, the way it went in. Wash again with soap.",
      "Deep, under the nail, or not out? Let a doctor do it. No tetanus injection in the last 5 years? Have one today or tomorrow.",
    ],
  ],
  [
    /\b(?:blisters? (?:from|on) (?:my |the |new )?(?:shoes?|heels?|foot|feet)|shoe ?bites?|(?:joot\w*|chapp?al) (?:se |ne )?(?:ka+t|chh?al)\w*)\b/,
    [
      "Leave it closed, wash it, and cover it with a plaster. Open? Wash it with soap and water, then a clean plaster each day.",
      "With diabetes, or red and hot around it? See a doctor this week.",
    ],
  ],
  [
    /\b(?:gums? bleed\w*|bleed\w* gums?|masu+d\w* (?:se|me|mein) (?:\w+ )?khoon)\b/,
    [
      "Mostly it is tartar: brush softly twice a day, go on also where it bleeds, and have the teeth cleaned by a dentist.",
      "Bruises too, a blood thinner, or fever? See a doctor today.",
    ],
  ],
  [
    /\b(?:sensitive teeth|teeth (?:are )?sensitive|tooth sensitiv\w*|da+nt\w* (?:me|mein) (?:thanda|thand|jhunjhun)\w*)\b/,
    [
      "A paste for sensitive teeth, twice a day for a month, and a soft brush. Less cola and sour fruit.",
      "One tooth alone, or the pain stays? See a dentist: it may be a hole.",
    ],
  ],
  [
    /\b(?:(?:eye|eyes) (?:strain|burn\w*|tired|hurt\w*|dry) (?:\w+ )*(?:computer|screen|laptop|mobile|phone)\w*|(?:computer|screen|laptop|mobile|phone)\w* (?:\w+ )*(?:eye|eyes) (?:strain|burn\w*|tired|hurt\w*|dry)|dry eyes?|eye strain|a+nkh\w* (?:sookh|sukh)\w*)\b/,
    [
      "Every 20 minutes look at something far away for 20 seconds, and blink often. Tear drops without preservative help.",
      "Screen an arm's length away, a little below the eyes, no fan in the face.",
      "Still so after 2 weeks, or blurred? Have the eyes tested. Pain, or red with worse sight? Go today.",
    ],
  ],
  [
    /\b(?:athletes? foot|itch\w* (?:between|in) (?:my |the |his |her )?toes|toes (?:are )?itch\w*|(?:smelly|stinky) feet|feet (?:smell|stink)\w*|foot odou?r|pair\w* (?:se|me|mein|ki) badb[ou]\w*)\b/,
    [
      "Wash the feet each day and dry between the toes. Fresh cotton socks, and shoes that dry for a day.",
      "White, itchy skin between the toes? It is a fungus: a cream with clotrimazole for 4 weeks.",
    ],
  ],
  [
    /\b(?:heel (?:pain|hurt\w*)|pain in (?:my |the |his |her )?heels?|edi\w* (?:me|mein|ka|ki) (?:\w+ )?dard|plantar\w*)\b/,
    [
      "Worst with the first steps of the day? Mostly the band below the foot is strained. Before getting up, pull the toes towards you, 10 times.",
      "Soft soles, also at home, no bare feet on hard floor, and roll the foot over a cold bottle for 10 minutes a day.",
      "It takes weeks to months. Swollen, after a fall, or no better in 6 weeks? See a doctor.",
    ],
  ],
  [
    /\b(?:(?:gr[ae]y|white|safed) (?:hair|baal|bal)|(?:hair|baal|bal) (?:\w+ ){0,3}(?:gr[ae]y\w*|white|safed))\b/,
    [
      "Grey hair mostly runs in the family, and no oil or tablet turns it back. Pulling it out does not make more of it.",
      "Before 25, or very fast? Have vitamin B12, thyroid and iron tested.",
    ],
  ],
  [
    /\b(?:remov\w* (?:a |the )?ticks?|ticks? (?:bite|on|in|stuck)\w*|kilni|chichdi)\b/,
    [
      "Grip it with fine tweezers close to the skin, and pull straight out, slowly. No oil, flame or nail polish. Wash with soap.",
      "Fever, a headache or a rash in the next 4 weeks? See a doctor the same day, and tell of the tick.",
    ],
  ],
  [
    /\b(?:bit(?:e|es|ing) (?:my |his |her |the )?nails?|nail biting|na+[kh]+u+n (?:chab|kha|kaat)\w*)\b/,
    [
      "Keep the nails short and filed, paint them with bitter polish from the chemist, and give the hands something else: a ball, a rubber band.",
      "Watch when it happens: mostly it is boredom or worry. In a child no scolding: praise the day without it.",
    ],
  ],
  [
    /\b(?:(?:age|when|kab|kis umar|kitne saal) .*menopause|menopause (?:age|kab|kis umar))\b/,
    [
      "Mostly between 45 and 50 in India, and it is reached after 12 months without a period.",
      "Before 40, or bleeding again after a year without? See a gynecologist this week.",
    ],
  ],
  [
    /\b(?:how many|kitni|daily|kitna) calori\w*|\bcalori\w* (?:should|need|chahiye|a day|per day)\b/,
    [
      "About 1,800 to 2,000 a day for most women, and 2,200 to 2,500 for most men; more with hard work. To lose weight take 500 less.",
      "Ask your doctor first with diabetes, in pregnancy, or when you breastfeed.",
    ],
  ],
  [
    /\b(?:protein|calori\w*) (?:in|of) (?:\w+ ){0,2}(?:eggs?|milk|dal|paneer|chicken|chana|soya)|(?:and[ae]|doodh|dal|paneer) (?:me|mein) (?:kitna )?protein\b/,
    [
      "Protein: one egg 6 g, a glass of milk or a bowl of curd 7 g, a bowl of cooked dal 7 g, 50 g paneer 9 g, 100 g chicken 25 g, 50 g soya chunks 26 g.",
      "Most people need about 1 g for each kilo of their weight a day.",
    ],
  ],
  [
    /\b(?:antibiotic\w*)\b.*\b(?:milk|doodh|dudh|curd|dahi|paneer)\b|\b(?:milk|doodh|dudh|curd|dahi|paneer)\b.*\b(?:antibiotic\w*)\b/,
    [
      "Some do not go with milk: doxycycline, ciprofloxacin and others work less. Take them with water, and milk or curd 2 hours apart. Write me the name, and I tell you.",
      "Amoxicillin and azithromycin go with milk. Curd two hours later is good for the stomach.",
    ],
  ],
  [
    /\b(?:haldi|turmeric|honey|shahad|ginger|adrak|tulsi|kadha)\b.*\b(?:cough|cold|khansi|sardi|zukam|throat|gala)\b|\b(?:cough|cold|khansi|sardi|zukam|throat|gala)\b.*\b(?:haldi|turmeric|honey|shahad|ginger|adrak|tulsi|kadha)\b/,
    [
      "It soothes, and does no harm in a cup or two a day. A spoon of honey before bed eases a cough, but never for a baby under 1 year.",
      "It cures no infection. Fever for 3 days, hard breathing, or a cough for 2 weeks? See a doctor.",
    ],
  ],
  [
    /\b(?:exercis\w*|kasrat|vyayam|yoga)\b.*\b(?:knees?|ghutn\w*)\b|\b(?:knees?|ghutn\w*)\b.*\b(?:exercis\w*|kasrat|vyayam|yoga)\b/,
    [
      "Sit on a chair, stretch one leg and hold it for 5 seconds, 10 times each, twice a day. Lying down, press the back of the knee into the bed and hold.",
      "Walking on level ground, cycling and swimming are good. No deep squats, stairs for sport, or sitting on the floor.",
      "Swollen, hot, or it gives way? See a doctor before you go on.",
    ],
  ],
  [
    /\b(?:exercis\w*|kasrat|vyayam|yoga)\b.*\b(?:back|kamar|spine|slip ?disc|sciatica)\b|\b(?:back|kamar|spine|slip ?disc|sciatica)\b.*\b(?:exercis\w*|kasrat|vyayam|yoga)\b/,
    [
      "Legs weak or numb, or no feeling when you pass urine? Go to a hospital at once.",
      "Yes, moving heals. Lie on the back, pull one knee to the chest and hold for 20 seconds, each side 5 times. Then lift the hips, 10 times.",
      "Walk every day, and build it up slowly. Yoga is good, without deep forward bends at first. A little ache is fine, pain down the leg is not.",
    ],
  ],
  [
    /\bstress\b.*\b(?:bp|blood pressure|pressure)\b|\b(?:bp|blood pressure)\b.*\bstress\b/,
    [
      "Yes, for minutes to hours. It falls again when you are calm: measure after 5 minutes of sitting quietly.",
      "High on several calm days is no stress any more, and needs a doctor. Sleep, walking and less salt help both.",
    ],
  ],
  [
    /\b(?:multi ?vitamins?)\b.*\b(?:daily|every ?day|roz|needed|necessary|zaroori|sahi|good)\b|\b(?:daily|every ?day|roz|should i take)\b.*\bmulti ?vitamins?\b/,
    [
      "Who eats dal, vegetables, fruit and milk or egg mostly needs none. One a day does no harm.",
      "Vegetarians often lack vitamin B12, and many in India vitamin D: a blood test shows it, and then a tablet of that helps more.",
    ],
  ],
  [
    /\b(?:body odou?r|sweat smell\w*|underarm smell\w*|pasin\w* (?:se|ki|me) (?:\w+ )?badb[ou]\w*)\b/,
    [
      "Wash the armpits twice a day with soap, dry them well, and wear fresh cotton. A deodorant on clean skin.",
    ],
  ],
  [
    /\b(?:dark yellow urine|urine (?:is )?(?:dark )?yellow|yellow urine|peshab (?:\w+ )?peel[aei]|peel[aei] peshab)\b/,
    [
      "Mostly you drink too little: it is pale again after a few glasses of water. Vitamin B tablets colour it too.",
      "Brown like tea, with yellow eyes or pale stool? See a doctor today: it may be the liver.",
    ],
  ],
];
