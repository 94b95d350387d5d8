/*
 * Holds a fixed table of common illnesses, each with a pattern that recognises it in what people
 * write and three ready answers in plain words. An entry is tied to one symptom topic, and several
 * entries may share one: malaria and typhoid both point to "dengue". The patterns overlap, so the
 * order of the table carries meaning: "hepatitis b" fits both "Hepatitis B and C" and "Jaundice",
 * and "dengue fever" fits both "Dengue" and, at the very end, "Fever". They have no i flag, so
 * only lower-case text matches, Hindi words being spelt in Latin letters. They have no g flag
 * either, so testing one leaves no state behind for the next question. The import is of a type
 * alone, which lets the compiler check the topics and adds nothing at run time.
 */
import type { TopicId } from "@/domain/symptoms/topics";

/** What people ask of an illness besides what to do: whether it spreads, whether and when it is over, and why it comes. */
export interface Illness {
  /**
   * A label to show, not a key to match on: what people write is compared with the pattern in
   * `said`, and the two can differ widely, as "Weak blood" is found by "anaemia" or "khoon ki
   * kami". It starts with a capital and brings its article where it needs one ("A kidney stone",
   * "An infection of the urine"), so it fits a heading or the start of a sentence as it stands,
   * but not the middle of one. One label can stand for several illnesses that share their answers,
   * such as "Psoriasis or eczema".
   */
  name: string;
  /** How people speak of it, in English and Hindi. */
  said: RegExp;
  /** Its signs of danger stand there. */
  topic: TopicId;
  /**
   * Answers "can others catch it?", and is worded as a reply to that question: "What is behind it
   * often does", under "Fever", makes no sense without it. Where an illness does pass on, the text
   * also tells by which way, what to do against it and, if there is such a limit, how long it
   * lasts, as with mumps until 5 days after the swelling began. Where it does not, the text still
   * has to say so, because the field is required and an empty answer would leave the worry open.
   * An illness that runs in families can add that here, since people easily take the one for the
   * other.
   */
  spreads: string;
  /**
   * Answers "does it go away, and when?", often without a subject of its own: "With the right
   * antibiotic in a few days." For illnesses that stay, it tells what keeps them quiet instead of
   * naming a time. Advice that must not get lost stands here too. For a heart attack and a stroke,
   * the call to 112 comes before any word on recovery, because whoever asks may be having one at
   * that moment; keep it in front when the text changes. For diabetes, blood pressure and thyroid,
   * the warning never to stop the tablets by oneself belongs beside the news that the values can
   * be normal, which might otherwise sound like a reason to stop.
   */
  heals: string;
  /**
   * Answers "where does it come from?" with the cause, or with what makes it more likely where
   * there is no single one. Several texts also take away a common wrong belief or a feeling of
   * guilt: scabies is "no lack of washing", dirt does not cause pimples, and sweets alone do not
   * cause diabetes. A few hold a step that cannot wait, such as medicine within 3 days after a
   * risk of HIV, or a doctor this week for a pale, numb patch. So shortening a text to the bare
   * cause can remove advice that stands nowhere else in its entry.
   */
  why: string;
}

/**
 * The shared reply for what does not pass from one person to another. It is a whole sentence with
 * its full stop, so an entry can use it alone or go on after a space: `${NO} It runs in families.`
 * becomes "No, nobody can catch it. It runs in families." It has to stand above the table, because
 * the entries read it while the array is being built, and a `const` that is read before its own
 * line has run throws. A change here reaches only the entries that use the constant. The one for
 * thalassaemia spells out the same words itself, and sinus trouble and depression have a "No" of
 * their own, so those are edited in their place.
 */
const NO = "No, nobody can catch it.";

/** PHYSICIAN: all of it. What is more special stands first. */
export const ILLNESSES: readonly Illness[] = [
  {
    name: "Dengue",
    said: /\bdeng\w+/,
    topic: "dengue",
    spreads:
      "Not from one person to another: a mosquito carries it that bites by day. Use a net and long sleeves, and leave no standing water.",
    heals: "Mostly over in a week. The dangerous days come when the fever falls, about day 3 to 7.",
    why: "A virus, carried by a mosquito that bites by day.",
  },
  {
    name: "Malaria",
    said: /\bmalaria\b/,
    topic: "dengue",
    spreads: "Not from one person to another: a mosquito carries it at night. Sleep under a net.",
    heals: "With the right tablets the fever mostly goes in 3 days. Take all of them, or it comes back.",
    why: "A parasite that a mosquito carries.",
  },
  {
    name: "Typhoid",
    said: /\bty(?:ph|f)oi?d\b/,
    topic: "dengue",
    spreads:
      "Yes, through food and water. Wash your hands with soap, and cook for nobody until you are well.",
    heals: "With the right antibiotic the fever mostly goes in a week. Weakness can stay for some weeks.",
    why: "A germ in unclean food or water.",
  },
  {
    name: "Tuberculosis",
    said: /\b(?:tb|tuberculosis|kshay)\b/,
    topic: "cold",
    spreads:
      "TB of the lungs spreads through coughing, mostly until two weeks after the treatment has begun. Everybody at home needs a test.",
    heals: "Yes, it can be cured. The tablets take 6 months or more, every day, and are free.",
    why: "A germ that others cough out. Diabetes, tobacco and too little food help it.",
  },
  {
    name: "Chickenpox",
    said: /\b(?:chick\w* ?pox|chhoti mata|varicella)\b/,
    topic: "skin",
    spreads:
      "Very easily, until all blisters are dry, about a week. Keep away from babies, pregnant women and whoever has weak defences.",
    heals: "Mostly over in 1 to 2 weeks. It hardly ever comes twice.",
    why: "A virus that spreads through the air. A vaccine prevents it.",
  },
  {
    name: "Measles",
    said: /\b(?:measles|khasra)\b/,
    topic: "skin",
    spreads:
      "Very easily, until 4 days after the rash began. Unvaccinated people and pregnant women stay away.",
    heals: "Mostly over in 2 weeks. See a doctor all the same: children need vitamin A.",
    why: "A virus that spreads through the air. A vaccine prevents it.",
  },
  {
    name: "Mumps",
    said: /\b(?:mumps|galsua|kanpeda)\b/,
    topic: "mouth",
    spreads: "Yes, until 5 days after the swelling began.",
    heals: "Mostly over in 10 days.",
    why: "A virus. A vaccine prevents it.",
  },
  {
    name: "Red, sticky eyes",
    said: /\b(?:conjunctivitis|eye flu|pink eyes?|aankh aa(?:na|yi)?)\b/,
    topic: "eyes",
    spreads:
      "Yes, through hands and towels. Stay at home while the eyes are red and run, and wash your hands.",
    heals: "Mostly over in 1 to 2 weeks.",
    why: "Mostly a virus, sometimes a germ or an allergy.",
  },
  {
    name: "Hepatitis B and C",
    said: /\bhep\w* ?[bc]\b/,
    topic: "jaundice",
    spreads: "Through blood, sex and birth. Not through touch, hugs or shared food. A vaccine prevents B.",
    heals: "C can be cured with tablets. B mostly stays, but medicine keeps it down.",
    why: "A virus in the blood.",
  },
  {
    name: "Jaundice",
    said: /\b(?:jaundice|pi+li?ya|hepatitis)\b/,
    topic: "jaundice",
    spreads:
      "Often, through food and water: wash your hands, and use your own plate. B and C spread only through blood and sex.",
    heals: "Mostly over in 2 to 6 weeks.",
    why: "Mostly a virus in food or water. Alcohol, a medicine or a gallstone can be behind it too: a blood test tells.",
  },
  {
    name: "HIV",
    said: /\b(?:hiv|aids)\b/,
    topic: "afterSex",
    spreads:
      "Through sex without a condom, blood and birth. Not through touch, food, coughing or mosquitoes.",
    heals: "It stays, but with a free tablet each day people live long, and no longer pass it on.",
    why: "A virus. After a risk, medicine within 3 days can still prevent it.",
  },
  {
    name: "Scabies",
    said: /\b(?:scabies|khaj)\b/,
    topic: "skin",
    spreads: "Yes, through skin and beds. All at home are treated on the same day, also without itching.",
    heals: "The cream works in days. The itching can stay for 2 to 4 weeks.",
    why: "A tiny mite in the skin, and no lack of washing.",
  },
  {
    name: "Ringworm",
    said: /\b(?:ring ?worm|daad|fungal|fungus|tinea)\b/,
    topic: "skin",
    spreads: "Yes, through skin, towels and clothes. Use your own, and wash them hot.",
    heals: "With the right cream in 2 to 4 weeks. Go on for a week or two after it has faded.",
    why: "A fungus that likes warm, damp skin.",
  },
  {
    name: "White patches",
    said: /\b(?:vitiligo|safed daag|white patch\w*|leucoderma)\b/,
    topic: "skin",
    spreads: NO,
    heals: "Creams and light bring back much of the colour, above all in the face. It takes months.",
    why: "The body's own defences attack the colour of the skin. No food causes it.",
  },
  {
    name: "Psoriasis or eczema",
    said: /\b(?:psoriasis|eczema|dermatitis)\b/,
    topic: "skin",
    spreads: NO,
    heals: "It comes and goes. Creams every day keep it quiet, and many have long times without it.",
    why: "It runs in families. Dry air, soap, stress and some medicines make it worse.",
  },
  {
    name: "Leprosy",
    said: /\b(?:leprosy|kusht?h?)\b/,
    topic: "skin",
    spreads: "Hardly, and no longer once the treatment has begun.",
    heals: "Yes, it can be cured: free tablets for 6 to 12 months.",
    why: "A slow germ. Whoever has a pale, numb patch should see a doctor this week.",
  },
  {
    name: "Pneumonia",
    said: /\b(?:pneumonia|nimoniya)\b/,
    topic: "cold",
    spreads: "Its germs can, through coughing. Most who catch them get no more than a cold.",
    heals: "With the right medicine the fever goes in a few days. Weakness and cough can stay for weeks.",
    why: "Germs in the lungs, often after a cold.",
  },
  {
    name: "Sinus trouble",
    said: /\bsinus\w*\b/,
    topic: "ears",
    spreads: "No, though the cold before it does.",
    heals:
      "Mostly over in 2 to 3 weeks. Does it come again and again? An ENT doctor looks for an allergy, a polyp or a bent wall in the nose.",
    why: "A cold or an allergy blocks the hollows beside the nose.",
  },
  {
    name: "Tonsillitis",
    said: /\b(?:tonsil\w*|strep)\b/,
    topic: "cold",
    spreads: "Yes, through coughing and shared glasses. After a day of antibiotics mostly no longer.",
    heals: "Mostly over in a week.",
    why: "A virus or a germ. Cold food does not cause it.",
  },
  {
    name: "A cold, flu or Covid",
    said: /\b(?:covid|corona|flu|influenza|cold|cough|viral|kha+nsi|khasi|[zj]ukh?a+m)\b/,
    topic: "cold",
    spreads:
      "Yes, through coughing, sneezing and hands. Stay at home with a fever, wear a mask and wash your hands.",
    heals: "Mostly over in 7 to 10 days. A cough can stay for 3 weeks; longer needs a doctor.",
    why: "A virus, and neither cold food nor wet hair.",
  },
  {
    name: "Loose motions",
    said: /\b(?:loose motions?|diarr?h\w*|dast|food poison\w*|gastroenteritis)\b/,
    topic: "looseMotions",
    spreads: "Often, through hands and food. Wash them with soap, and cook for nobody for now.",
    heals: "Mostly over in 2 to 3 days.",
    why: "Mostly a germ in food or water.",
  },
  {
    name: "Worms",
    said: /\b(?:worms|pet (?:me |ke? )?kee?de|kee?de)\b/,
    topic: "stomachPain",
    spreads: "Yes, through hands and food. All at home take the tablet on the same day.",
    heals: "One tablet mostly ends it, and a second one after two weeks.",
    why: "Eggs on hands, raw food or in the soil. Wash hands, and wear shoes.",
  },
  {
    name: "A kidney stone",
    said: /\b(?:kidney|urine) stones?\b|\bpathri\b/,
    topic: "urine",
    spreads: NO,
    heals:
      "Small ones mostly leave within weeks. From about 6 mm on a doctor may have to break or take them out.",
    why: "Too little water, much salt, and often the family.",
  },
  {
    name: "Gallstones",
    said: /\bgall ?(?:stones?|bladder)\b/,
    topic: "stomachPain",
    spreads: NO,
    heals: "They stay, and no powder melts them. Those that hurt are taken out with the gallbladder.",
    why: "Bile that hardens: more often in women, with weight, and in some families.",
  },
  {
    name: "An infection of the urine",
    said: /\b(?:uti|urine infection|cystitis|pesha+b me (?:jalan|infection))\b/,
    topic: "urine",
    spreads: NO,
    heals: "With the right antibiotic in a few days.",
    why: "Germs from the bowel. Little water, holding the urine and sex help them.",
  },
  {
    name: "Diabetes",
    said: /\b(?:diabet\w*|sugar ki bima+ri|sugar)\b/,
    topic: "diabetes",
    spreads: `${NO} It runs in families.`,
    heals:
      "Mostly it stays. With food, walking and medicine the sugar can be normal, and some who lose much weight need no tablet any more. Never stop one by yourself.",
    why: "The body makes too little insulin, or it works badly: family, weight and little movement. Sweets alone do not cause it.",
  },
  {
    name: "High blood pressure",
    said: /\b(?:bp|blood pressure|hypertension)\b/,
    topic: "bloodPressure",
    spreads: `${NO} It runs in families.`,
    heals:
      "Mostly it stays, and a tablet each day keeps it normal. Less salt and weight can make the tablet smaller. Never stop it by yourself.",
    why: "Mostly age, family, salt, weight, alcohol and little sleep. Stress and pain raise it for some hours.",
  },
  {
    name: "An underactive thyroid",
    said: /\bthyroid\b/,
    topic: "thyroid",
    spreads: `${NO} It runs in families.`,
    heals: "Mostly it stays, and with the tablet each day life is normal. Never stop it by yourself.",
    why: "Mostly the body's own defences slow the gland. Too little iodine can do it too.",
  },
  {
    name: "Asthma",
    said: /\b(?:asthma|dama)\b/,
    topic: "asthma",
    spreads: NO,
    heals: "It stays, but with the inhaler most people feel nothing of it. Many children grow out of it.",
    why: "The airways react to dust, smoke, pollen, cold air or a cold. It runs in families.",
  },
  {
    name: "Migraine",
    said: /\b(?:migraine|adhkapari)\b/,
    topic: "headache",
    spreads: NO,
    heals: "An attack lasts from some hours to 3 days. Regular sleep, meals and medicine make them rarer.",
    why: "Nerves and vessels in the head react to little sleep, missed meals, stress, light or hormones.",
  },
  {
    name: "Epilepsy",
    said: /\b(?:epilep\w*|mirgi|fits|seizures?)\b/,
    topic: "epilepsy",
    spreads: NO,
    heals:
      "7 of 10 people have no more fits with medicine, and some can stop it after years, with their doctor.",
    why: "Sudden currents in the brain: from birth, an injury, an infection, or for no reason that is found.",
  },
  {
    name: "Piles",
    said: /\b(?:piles|bawasi?e?r|haemorrhoids?|hemorrhoids?|fissure)\b/,
    topic: "piles",
    spreads: NO,
    heals: "Mostly better in some weeks, once the stool is soft. Large ones may need a small operation.",
    why: "Hard stool, pressing, long sitting and pregnancy.",
  },
  {
    name: "Acidity",
    said: /\b(?:acidity|gastri\w*|acid reflux|gerd|gas|ulcer)\b/,
    topic: "acidity",
    spreads: NO,
    heals: "Mostly better in days with smaller, earlier meals. It comes back with old habits.",
    why: "Large and late meals, chilli, fried food, tea, tobacco, alcohol and painkillers.",
  },
  {
    name: "PCOS",
    said: /\bpco[sd]\b/,
    topic: "periods",
    spreads: NO,
    heals:
      "It stays, but walking, food and medicine bring regular periods, and most women can have children.",
    why: "The hormones are out of balance, often with weight and in the family.",
  },
  {
    name: "Gout",
    said: /\b(?:gout|uric acid)\b/,
    topic: "bones",
    spreads: NO,
    heals: "An attack is over in 1 to 2 weeks. A tablet each day can prevent the next.",
    why: "Too much uric acid: red meat, alcohol, sweet drinks, weak kidneys, water tablets and the family.",
  },
  {
    name: "A sprain",
    said: /\b(?:sprain\w*|twist\w* (?:\w+ )?(?:ankle|foot|wrist|knee)|moch|much aa)\b/,
    topic: "sprain",
    spreads: NO,
    heals:
      "A light one in 1 to 2 weeks, a bad one in 6 or more. Walk on it as soon as it hurts little. No better after 5 days? See a doctor.",
    why: "A band of the joint was stretched or torn a little.",
  },
  {
    name: "A broken bone",
    said: /\b(?:fracture\w*|broken (?:bone|arm|leg|wrist|ankle|finger|toe)|had+i toot\w*)\b/,
    topic: "sprain",
    spreads: NO,
    heals: "Fingers and wrists mostly in 4 to 6 weeks, a leg in 3 to 4 months. Children heal faster.",
    why: "A fall or a blow. After a small one the bones may be thin: ask for a bone density test.",
  },
  {
    name: "A frozen shoulder",
    said: /\b(?:frozen shoulder|kandha jam)\b/,
    topic: "arm",
    spreads: NO,
    heals: "Slowly, in one to three years, faster with daily stretching and physiotherapy.",
    why: "The joint's cover gets thick and tight, oftener with diabetes or after a rest.",
  },
  {
    name: "Vertigo",
    said: /\b(?:vertigo|bppv)\b/,
    topic: "dizziness",
    spreads: NO,
    heals: "Mostly within weeks. A doctor can often end it in minutes by turning the head in a certain way.",
    why: "Mostly tiny crystals in the inner ear that have come loose.",
  },
  {
    name: "Worn joints or back pain",
    said: /\b(?:arthritis|gathiya|back ?(?:pain|ache)|kamar|ghutn\w*|knee pain|spondyl\w*|slip\w* disc|sciatica)\b/,
    topic: "bones",
    spreads: NO,
    heals:
      "9 of 10 backs are better within 6 weeks. Worn joints stay, but stronger muscles and less weight ease them.",
    why: "Mostly weak muscles, long sitting, lifting, weight and age.",
  },
  {
    name: "A fatty liver",
    said: /\bfatty liver\b/,
    topic: "fattyLiver",
    spreads: NO,
    heals: "Yes, mostly it goes back: with a tenth less weight, and no alcohol.",
    why: "Weight, sweet drinks, alcohol and diabetes.",
  },
  {
    name: "Thalassaemia or sickle cell disease",
    said: /\b(?:thalass?\w*|sickle\w*)\b/,
    topic: "tiredness",
    spreads: "No, nobody can catch it. It is inherited: with a child in mind, have both partners tested.",
    heals:
      "Who only carries it stays healthy. The illness itself needs a blood doctor for life. No iron tablets without a blood test.",
    why: "It is inherited from both parents. Who has it from one only carries it.",
  },
  {
    name: "Weak blood",
    said: /\b(?:ana?emi\w*|khoon ki kami|low (?:hb|ha?emoglobin))\b/,
    topic: "tiredness",
    spreads: NO,
    heals: "With iron tablets in 2 to 3 months. Go on for 3 more, to fill the stores.",
    why: "Mostly too little iron: from food, heavy periods, worms or a bleeding. A blood test tells.",
  },
  {
    name: "A heart attack",
    said: /\b(?:heart (?:attack|disease)|blockage)\b/,
    topic: "heartHealth",
    spreads: `${NO} It runs in families.`,
    heals:
      "Chest pain that may be one? Call 112 now. Afterwards most people live well for many years, with their tablets and a daily walk. Work again mostly after 4 to 8 weeks.",
    why: "A vessel of the heart closes: tobacco, high pressure, sugar, cholesterol, weight and the family.",
  },
  {
    name: "A stroke",
    said: /\b(?:stroke|paralysis|lakwa)\b/,
    topic: "heartHealth",
    spreads: NO,
    heals:
      "Signs of one now? Call 112. Afterwards much comes back in the first months, with exercises every day. Some of it takes a year or more.",
    why: "A vessel of the brain closes or bursts: mostly from high blood pressure.",
  },
  {
    name: "Cancer",
    said: /\bcancer\b/,
    topic: "lump",
    spreads: NO,
    heals: "Many cancers can be cured, and the earlier they are found, the more.",
    why: "Cells that grow without end: tobacco, age, alcohol, some viruses, and often nobody knows.",
  },
  {
    name: "Depression",
    said: /\bdepress\w*/,
    topic: "lowMood",
    spreads: "No. Nobody has to keep away, and company helps.",
    heals: "Yes, most people get well within months, with talks, medicine or both.",
    why: "Often several things together: loss, worry, illness, hormones and the family. It is no weakness.",
  },
  {
    name: "A panic attack",
    said: /\b(?:panic|anxiety) ?(?:attacks?)?\b/,
    topic: "stress",
    spreads: NO,
    heals: "One attack passes, mostly within 20 minutes. Talking therapy helps most people to have no more.",
    why: "The body sounds the alarm without a danger: the heart races, the breath is short, the hands tingle.",
  },
  {
    name: "A hernia",
    said: /\bhernia\b/,
    topic: "hernia",
    spreads: NO,
    heals: "Not by itself. An operation repairs it, and most people work again after 1 to 2 weeks.",
    why: "A weak spot in the belly wall, and lifting, coughing or pressing.",
  },
  {
    name: "A cataract",
    said: /\b(?:cataract|motiyabind|safed motia)\b/,
    topic: "eyes",
    spreads: NO,
    heals: "Only by an operation of about 20 minutes, mostly without pain. No drops clear it.",
    why: "Mostly age. Diabetes, steroids and strong sun bring it earlier.",
  },
  {
    name: "Dementia",
    said: /\b(?:alzheimer\w*|dementia)\b/,
    topic: "memory",
    spreads: NO,
    heals: "It stays, and grows slowly. Some other causes of forgetting can be healed, so have it looked at.",
    why: "Cells of the brain die: mostly age, sometimes many small strokes.",
  },
  {
    name: "Pimples",
    said: /\b(?:acne|pimples?|muha+s\w*)\b/,
    topic: "skin",
    spreads: NO,
    heals: "With the right cream mostly better in 2 to 3 months.",
    why: "Hormones and blocked pores. Dirt does not cause them.",
  },
  {
    name: "Fever",
    said: /\b(?:fever|bukha+r)\b/,
    topic: "fever",
    spreads: "What is behind it often does. Stay at home until a day after the fever has gone.",
    heals: "Mostly over within 3 days. See a doctor after 2 days, and today above 103 °F.",
    why: "The body fights an infection, mostly a virus. After 2 days a blood test tells which.",
  },
];
