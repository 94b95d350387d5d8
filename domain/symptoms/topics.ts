import { MOTHER_AND_BABY } from "./motherAndBaby";

/** As the doctors are listed. */
export type Department =
  | "General"
  | "Cardiology"
  | "Neurology"
  | "Orthopedics"
  | "Pediatrics"
  | "Dermatology"
  | "Gynecology"
  | "ENT"
  | "Ophthalmology"
  | "General Surgery"
  | "Urology"
  | "Proctology"
  | "Vascular Surgery"
  | "Gastroenterology"
  | "Psychiatry";

export interface Topic {
  name: string;
  icon: string;
  /** Something to know, and nothing that hurts today. */
  isQuestion?: boolean;
  /** What people say. `understand` finds the words of a phrase in any order, in English and in Hindi. */
  said: string;
  department: Department;
  /** high: a doctor today. medium: within days. low: at leisure, or care at home. */
  urgency: "high" | "medium" | "low";
  /** Days after which a doctor has to see it at once. */
  tooLong?: number;
  /** One thing in each line, the visit to the doctor last. */
  advice: readonly string[];
  /** Each of them needs a hospital now. Short, since they are also answers to tap. */
  danger: readonly string[];
  /** A screen that helps further. */
  way?: { icon: string; label: string; route: string };
}

const LAB_TEST = { icon: "🔬", label: "Book a Lab Test", route: "/main/lab-tests" };
const WOMEN = { icon: "👩", label: "Women's Health", route: "/main/womens-health" };

const topics = {
  ...MOTHER_AND_BABY,
  fever: {
    name: "Fever",
    icon: "🌡️",
    said: "fever, fever pain, body hot, chill",
    department: "General",
    urgency: "medium",
    tooLong: 3,
    advice: [
      "Most fevers are the body fighting an infection, and are over within 3 days.",
      "Rest, wear light clothes, and drink water, soup or ORS often.",
      "Take only paracetamol, as the packet says. No ibuprofen or aspirin until dengue is ruled out.",
      "See a doctor after 2 days, or today above 103 °F (39.4 °C). Ask for a dengue and malaria test.",
    ],
    danger: ["Stiff neck or confused", "Hard to breathe", "Rash or bleeding", "Vomits everything"],
  },
  dengue: {
    name: "Dengue, malaria or typhoid",
    icon: "🦟",
    said: "dengue, malaria, typhoid, chikungunya, platelet",
    department: "General",
    urgency: "high",
    advice: [
      "Most people get over dengue at home. Malaria and typhoid need the right medicine.",
      "Drink something every hour: ORS, coconut water or soup.",
      "Take only paracetamol, as the packet says. Ibuprofen, diclofenac and aspirin can cause bleeding.",
      "The dangerous days come when the fever falls, about day 3 to 7.",
      "See a doctor today for a blood test, and have it repeated as often as they say.",
    ],
    danger: ["Strong belly pain", "Vomits again and again", "Bleeding gums", "Cold and very sleepy"],
    way: LAB_TEST,
  },
  cold: {
    name: "Cough, cold or sore throat",
    icon: "🤧",
    said: "cough, cold, child cold, flu, throat, tonsil, phlegm, sneeze, nose water",
    department: "General",
    urgency: "low",
    advice: [
      "Most colds and coughs go by themselves in 7 to 10 days. An antibiotic does not help.",
      "Drink warm water, tea or soup, and gargle with warm salt water.",
      "Honey soothes a cough, but not for a baby under 1 year. Under 5 years, no cough syrup without a doctor.",
      "See a doctor after 3 days of fever, or 2 weeks of cough: then you need a TB test.",
    ],
    danger: ["Hard to breathe", "Coughing blood", "Cannot swallow water", "Chest pain"],
  },
  headache: {
    name: "Headache",
    icon: "🤕",
    said: "headache, head pain, head heavy, head throb",
    department: "Neurology",
    urgency: "low",
    advice: [
      "Most headaches come from stress, too little sleep, missed meals or too little water.",
      "Drink a glass of water, eat something, and rest in a dark, quiet room.",
      "Paracetamol as the packet says may help. More than 2 days a week, painkillers cause headaches themselves.",
      "See a doctor if headaches come every week or wake you at night.",
    ],
    danger: ["Worst headache ever", "Weak arm or unclear speech", "Fever with a stiff neck", "After a blow"],
  },
  dizziness: {
    name: "Dizziness",
    icon: "😵‍💫",
    said: "dizzy, lightheaded, head spin, room spin, pressure low",
    department: "General",
    urgency: "medium",
    advice: [
      "Sit or lie down at once, so that you do not fall. Mostly it passes.",
      "Drink some water, and eat something if you have not. Stand up slowly. Do not drive.",
      "Measure your blood pressure and sugar if you can. Do not stop your tablets by yourself.",
      "See a doctor if it comes again, or if you take tablets for pressure or sugar.",
    ],
    danger: ["Weak arm or unclear speech", "Chest pain", "Fainted", "Black stool"],
  },
  memory: {
    name: "Forgetting things",
    icon: "🧩",
    said: "forget, memory, dementia, alzheimer, bhool",
    department: "Neurology",
    urgency: "medium",
    advice: [
      "Everybody forgets names and keys. It is more when somebody gets lost, or cannot manage money, meals or medicines any more.",
      "Some causes can be healed: thyroid, too little vitamin B12, low mood, bad sleep, or a medicine.",
      "See a doctor in the next weeks. Take all medicines along, and somebody who knows the person well.",
      "Until then a fixed day, a box for the tablets and a number in the pocket help.",
    ],
    danger: ["Suddenly confused", "Confused after a fall", "Weak arm or unclear speech"],
  },
  tiredness: {
    name: "Weakness or body pain",
    icon: "🥱",
    said: "weak, tired, lost kg not try, lost weight not try, body pain, no energy, anaemia, anemia, hemoglobin, haemoglobin, vitamin",
    department: "General",
    urgency: "medium",
    advice: [
      "Often it is too little sleep, stress, or low iron, vitamin D or B12. A blood test shows most causes.",
      "Sleep 7 to 8 hours, walk in the morning sun, and eat dal, greens, eggs or fruit each day.",
      "No iron or strength injections without a blood test.",
      "See a doctor this week if it lasts more than 2 weeks, or if you lose weight.",
    ],
    danger: ["Weak on one side", "Breathless", "Fainted", "Black stool"],
    way: LAB_TEST,
  },
  looseMotions: {
    name: "Loose motions, vomiting or dehydration",
    icon: "🤢",
    said: "loose, vomit, nausea, food poison, stool water, dehydration, thirsty, dry mouth, water low",
    department: "General",
    urgency: "medium",
    tooLong: 3,
    advice: [
      "Water and salt are the real medicine. Mix one packet of ORS in 1 litre of clean water, and sip it all day.",
      "Signs of dehydration are thirst, a dry mouth, dizziness and little, dark urine. Then drink more.",
      "Go on eating khichdi, curd or banana. Mostly it is over in 2 to 3 days.",
      "No antibiotic without a doctor. With fever or blood, no tablet that stops the motions.",
      "Small children, old people and pregnant women should see a doctor today.",
    ],
    danger: ["Cannot keep water down", "No urine for 8 hours", "Very sleepy", "Blood in stool or vomit"],
  },
  stomachPain: {
    name: "Stomach pain",
    icon: "😖",
    said: "stomach, stomach pain, digestive, appendix, appendicitis, gallstone, gallbladder",
    department: "Gastroenterology",
    urgency: "medium",
    tooLong: 2,
    advice: [
      "Mostly it is gas, acidity or something you ate.",
      "Rest, sip water, and eat only light food such as rice, curd or banana.",
      "No ibuprofen or diclofenac: they hurt the stomach. No laxative and no hot water bag on strong pain.",
      "See a doctor today if it is strong, stays in one place, or lasts longer than a day.",
    ],
    danger: ["Very strong pain", "Pain low on the right", "Black stool", "Pain and a missed period"],
  },
  acidity: {
    name: "Acidity or gas",
    icon: "🔥",
    said: "acidity, acid reflux, gas, heartburn, chest burn, stomach burn, indigestion, burp, stomach ulcer, swallow trouble, food stuck",
    department: "Gastroenterology",
    urgency: "low",
    advice: [
      "Eat smaller meals, early in the evening, and wait 3 hours before you lie down.",
      "Cut down on chilli, fried food, tea and tobacco. Walk for 10 minutes after meals.",
      "No painkillers on an empty stomach, and no acidity tablet for more than 2 weeks without a doctor.",
      "See a doctor if it comes more than twice a week, food gets stuck, or you lose weight.",
    ],
    danger: ["Chest pressure or sweating", "Pain into the arm or jaw", "Breathless", "Black stool"],
  },
  piles: {
    name: "Piles, constipation or pain at the anus",
    icon: "🚽",
    said: "anus, piles, fissure, fistula, constipation, stool blood, stool pain, stool hard, not stool, stomach saaf",
    department: "Proctology",
    urgency: "medium",
    advice: [
      "Many people have this and few speak of it. Mostly it is hard stool, piles or a small tear.",
      "Drink 8 to 10 glasses of water, eat fruit, vegetables and isabgol, and walk each day.",
      "Sit in warm water for 10 minutes, 2 to 3 times a day. Do not press hard or sit long on the toilet.",
      "Blood? See a doctor this week. It is often harmless, but someone should look. No healer's thread.",
    ],
    danger: ["Bleeding a lot", "Fever with a painful lump", "Black stool", "Swollen belly with vomiting"],
  },
  jaundice: {
    name: "Jaundice or liver trouble",
    icon: "💛",
    said: "jaundice, yellow eye, yellow skin, liver, hepatitis",
    department: "Gastroenterology",
    urgency: "high",
    advice: [
      "Yellow eyes mean that the liver needs help. Most people get well with rest and light food.",
      "No alcohol, no herbal jaundice cure, and no tablets before you have asked: some harm the liver.",
      "Drink clean water, wash your hands, and use your own plate and towel.",
      "See a doctor today or tomorrow, and have a blood test.",
    ],
    danger: ["Confused or very sleepy", "Bleeding or black stool", "Yellow eyes and pregnant"],
    way: LAB_TEST,
  },
  fattyLiver: {
    name: "Fatty liver",
    icon: "🥗",
    said: "fatty liver, fat liver",
    department: "Gastroenterology",
    urgency: "low",
    advice: [
      "Fat in the liver is common, hurts nobody at first, and mostly goes back.",
      "Losing a tenth of your weight helps most, slowly: less sugar, sweet drinks and fried food, and no alcohol.",
      "Walk briskly for 30 minutes on most days.",
      "See a doctor in the next weeks. Have sugar, cholesterol and the liver values tested.",
    ],
    danger: ["Yellow eyes and very sleepy", "Black stool"],
    way: LAB_TEST,
  },
  urine: {
    name: "Burning urine, or kidney stones",
    icon: "💧",
    said: "urine, uti, prostate, kidney, creatinine",
    department: "Urology",
    urgency: "high",
    advice: [
      "Burning is mostly an infection that heals quickly. Waves of pain in the side are often a stone.",
      "Drink plenty of water, unless a doctor has limited it. Do not hold the urine.",
      "Take no leftover antibiotic. With weak kidneys, ask before each new medicine, also a painkiller.",
      "See a doctor today or tomorrow, and have the urine tested.",
    ],
    danger: ["Fever with shivering", "Cannot pass urine", "Vomits everything"],
  },
  genitals: {
    name: "Pain or itching in the private parts",
    icon: "🩲",
    said: "genital, testicle, hydrocele, circumcision",
    department: "Urology",
    urgency: "medium",
    advice: [
      "Doctors see this every day, so there is no need to be shy. Often it is an infection that heals quickly.",
      "Wash with water only, dry well and wear cotton. No cream from the shop, and no sex without a condom.",
      "See a doctor in the next days.",
    ],
    danger: ["Sudden pain in a testicle", "Swelling after a blow", "Fever with swelling"],
  },
  afterSex: {
    name: "After sex without protection, or a needle prick",
    icon: "⏱️",
    said: "condom broken, condom tear, condom slip, unprotected sex, sex not condom, hiv exposure, needle prick, needle injury, needle stick",
    department: "General",
    urgency: "high",
    advice: [
      "It happens to many, and two things can still be prevented if you are quick.",
      "Pregnancy: the emergency pill works within 3 days, the sooner the better. Chemists sell it without a prescription.",
      "HIV: medicine against it must begin within 3 days, best within hours. Go to a government hospital or ART centre today.",
      "A needle prick? Wash it with soap and water, do not squeeze it, and ask about hepatitis B too.",
      "Were you forced? It is not your fault. Any hospital must treat you free, and 181 helps women day and night.",
    ],
    danger: [],
    way: { icon: "🏥", label: "Find a Hospital", route: "/main/find-hospitals" },
  },
  erection: {
    name: "Trouble with sex or erection",
    icon: "💞",
    said: "sex, erection",
    department: "Urology",
    urgency: "low",
    advice: [
      "This is common, and doctors hear it every day. Mostly it can be treated.",
      "Stress, alcohol, tobacco, too little sleep or a medicine are often behind it. Do not stop the medicine by yourself.",
      "It can be the first sign of diabetes or narrow blood vessels. Have sugar, blood pressure and cholesterol tested.",
      "No tablets from the shop or the internet: with some heart medicines they kill.",
    ],
    danger: ["Erection for more than 4 hours", "Chest pain"],
    way: LAB_TEST,
  },
  periods: {
    name: "Periods, or pain in the uterus",
    icon: "🗓️",
    said: "period, not period, period pain, period stomach, period severe, child period, pcos, pcod, spotting, uterus, endometriosis, menopause, hot flush",
    department: "Gynecology",
    urgency: "medium",
    advice: [
      "Late, early, heavy or painful periods are common, and mostly easy to treat.",
      "Could you be pregnant? Do a home test first. With pain or bleeding, see a doctor today.",
      "A warm water bag, a short walk and paracetamol as the packet says ease the pain.",
      "Write down the days for 3 months, and see a gynecologist with them.",
      "Bleeding a year or more after the last period must be checked this week.",
    ],
    danger: ["A pad soaked every hour", "Pregnant and bleeding", "Sudden, very strong pain", "Fainted"],
    way: WOMEN,
  },
  discharge: {
    name: "White discharge",
    icon: "💮",
    said: "discharge, white water, vagina",
    department: "Gynecology",
    urgency: "medium",
    advice: [
      "Some clear or white discharge is normal. Wash with water only, outside only, and wear cotton.",
      "Itching, a bad smell, or a yellow, green or curd-like colour mean an infection.",
      "See a gynecologist this week. Pregnant? Go today.",
    ],
    danger: ["Fever with belly pain"],
    way: WOMEN,
  },
  lump: {
    name: "A lump, in the breast or elsewhere",
    icon: "🎗️",
    said: "lump, breast, nipple, lipoma, gynecomastia, tumour, cancer, mole, wound not heal, neck swell, physical change",
    department: "General Surgery",
    urgency: "medium",
    advice: [
      "Finding a lump frightens everyone, and most are harmless. 8 of 10 in the breast are not cancer.",
      "Do not press, cut or massage it. Do not wait for it to hurt.",
      "Show each new lump to a doctor within a week. Found early, even a serious one can be treated well.",
    ],
    danger: ["A hernia that hurts and stays out", "Red and hot, with fever"],
  },
  hernia: {
    name: "Hernia",
    icon: "🩺",
    said: "hernia",
    department: "General Surgery",
    urgency: "medium",
    advice: [
      "Part of the bowel or fat pushes out through a weak spot in the belly wall. It does not go away by itself.",
      "Lift nothing heavy, and do not strain on the toilet. A belt does not heal it.",
      "In men, a small one that does not hurt may be watched. In women, one in the groin should be repaired soon.",
      "Show it to a surgeon within a week.",
    ],
    danger: ["A hernia that hurts and stays out", "Vomits everything"],
  },
  heartbeat: {
    name: "Fast or uneven heartbeat",
    icon: "💓",
    said: "heartbeat, heart rate, heart fast, heart skip, palpitation, pulse",
    department: "Cardiology",
    urgency: "medium",
    advice: [
      "Often tea, coffee, stress or too little sleep is behind it.",
      "Sit down and breathe slowly: in for 4, out for 6. Count the pulse for a minute and write it down.",
      "See a doctor this week, and ask for an ECG. Above 120 or below 45 at rest, go today.",
    ],
    danger: ["Chest pain", "Breathless", "Fainted"],
  },
  bloodPressure: {
    name: "High blood pressure",
    icon: "🩺",
    isQuestion: true,
    said: "pressure, hypertension",
    department: "Cardiology",
    urgency: "medium",
    advice: [
      "High blood pressure means that the blood presses too hard on your vessels. Mostly you feel nothing.",
      "Measure after 5 minutes of rest. Below 120/80 is good. 140/90 or more on several days is high.",
      "Eat less salt, pickle and papad, and walk for 30 minutes on most days.",
      "Take your tablet at the same time each day, also when the reading is good. Never take an extra one.",
      "See a doctor in the next days, or today at 180/120 or more.",
      "Below 90/60? Many healthy people have that. If you are dizzy, lie down, drink water, and see a doctor today.",
    ],
    danger: ["Chest pain", "Breathless", "Weak arm or unclear speech", "Strong headache or blurred sight"],
    way: { icon: "📈", label: "Daily Tracker", route: "/main/daily-tracker" },
  },
  heartHealth: {
    name: "A healthy heart and brain",
    icon: "🫀",
    isQuestion: true,
    said: "heart, chest pain, stroke, paralysis, cholesterol, triglycerides",
    department: "Cardiology",
    urgency: "low",
    advice: [
      "A heart attack: pressure in the chest, sweat, pain in the arm or jaw. Call 112 at once.",
      "A stroke: the face droops, one arm is weak, the speech is unclear. Call 112 at once.",
      "No tobacco, less salt and fried food, and a brisk walk of 30 minutes each day protect both.",
      "After a heart attack or stroke, take the tablets and do the exercises every day.",
      "From the age of 30, have blood pressure, sugar and cholesterol checked once a year.",
    ],
    danger: ["Chest pressure", "Breathless when lying down", "Weak arm or unclear speech"],
    way: { icon: "🫀", label: "Heart Care", route: "/main/chronic/cardiac" },
  },
  diabetes: {
    name: "Diabetes",
    icon: "🩸",
    isQuestion: true,
    said: "diabetes, sugar, insulin, hba1c",
    department: "General",
    urgency: "medium",
    advice: [
      "Its signs are thirst, much urine, tiredness and weight loss. Many feel nothing: only a blood test shows it.",
      "Eat at fixed times: half the plate vegetables, a quarter dal or egg, a quarter roti or rice.",
      "Walk after meals. Take your medicine at the same time each day, also when you feel well.",
      "Carry sugar or toffees. Shaky and sweating, or below 70? Take them at once.",
      "Look at your feet every evening. A wound needs a doctor today.",
      "See your doctor every 3 months, with your readings.",
    ],
    danger: ["Sugar below 70", "High sugar with vomiting", "Confused or very sleepy"],
    way: { icon: "🩸", label: "Diabetes Care", route: "/main/chronic/diabetes" },
  },
  thyroid: {
    name: "Thyroid",
    icon: "🦋",
    isQuestion: true,
    said: "thyroid, tsh, goitre, pregnant thyroid, pregnant tsh",
    department: "General",
    urgency: "low",
    advice: [
      "Too little hormone makes you tired, cold and heavier. Too much makes you shaky, thin and restless.",
      "Take the tablet in the morning with water, half an hour before tea or food.",
      "Keep it 4 hours apart from iron or calcium. Do not change the dose by yourself.",
      "Have the TSH blood test when your doctor says so. Pregnant? Never stop the tablet: mostly you need more of it. Have the TSH tested this week.",
    ],
    danger: ["Heart racing, with fever", "Very sleepy and cold", "Hard to breathe"],
    way: LAB_TEST,
  },
  asthma: {
    name: "Asthma",
    icon: "🫁",
    said: "asthma, wheeze, inhaler, copd",
    department: "General",
    urgency: "medium",
    advice: [
      "With the right inhaler most people with asthma run, sleep and work like anyone else.",
      "Take the preventer every day, also when you feel well, and rinse your mouth. It does not make you dependent.",
      "Keep the reliever close. Stay away from smoke, incense and dust.",
      "See your doctor soon if you need the reliever more than twice a week.",
    ],
    danger: ["Too breathless to speak", "The inhaler does not help", "Blue lips"],
  },
  oxygen: {
    name: "Oxygen in the blood",
    icon: "🫁",
    said: "oxygen",
    department: "General",
    urgency: "high",
    advice: [
      "95 or more is good. Cold fingers, nail polish and a weak battery make the number too low.",
      "Warm your hands, sit still for a minute, and measure again.",
      "Still below 95? See a doctor today. Some people with a lung disease live with less: ask for your own limit.",
      "91 or less: call 112.",
    ],
    danger: ["Breathless", "Blue lips", "Confused or very sleepy"],
  },
  epilepsy: {
    name: "Epilepsy",
    icon: "🧠",
    isQuestion: true,
    said: "epilepsy, seizure, pregnant epilepsy, want child epilepsy",
    department: "Neurology",
    urgency: "medium",
    advice: [
      "7 of 10 people have no more fits with the right medicine. Take it every day, and never stop it suddenly.",
      "In a fit: clear the space, nothing in the mouth, do not hold them down. After 5 minutes call 112.",
      "Sleep enough. No driving, and no swimming alone.",
      "See your doctor after each new fit.",
      "You want a child, or are pregnant? Never stop the tablets: a fit harms you both. See your doctor this week. Some, valproate above all, have to be changed, and you need a stronger folic acid.",
    ],
    danger: ["A fit right now", "The first fit ever"],
  },
  swelling: {
    name: "Swollen feet",
    icon: "🦶",
    said: "swell",
    department: "General",
    urgency: "medium",
    advice: [
      "Feet often swell after long sitting, standing or heat. Put them up for 20 minutes, 3 times a day.",
      "Eat less salt, and walk each day. No water tablet without a doctor.",
      "See a doctor if both feet swell for more than a few days: heart, kidneys or a medicine may be behind it.",
    ],
    danger: ["One leg swollen and painful", "Breathless", "Pregnant, with headache"],
  },
  veins: {
    name: "Enlarged veins",
    icon: "🦵",
    said: "vein, leg heavy",
    department: "Vascular Surgery",
    urgency: "low",
    advice: [
      "Thick, winding veins in the legs are common and mostly harmless.",
      "Put your legs up in the evening, walk each day, and rise on your toes often.",
      "A vein bleeds? Lie down, leg up, and press on it.",
      "See a vein specialist in the next weeks if they ache or itch, or if the skin turns dark.",
    ],
    danger: ["One leg swollen and painful", "Bleeding does not stop"],
  },
  bones: {
    name: "Pain in the back, neck or joints",
    icon: "🦴",
    said: `
      back pain, back stiff, back surgery, neck, joint, leg pain, leg stiff, bone, arthritis, uric acid, gout, sciatica,
      slip disc, ligament, acl
    `,
    department: "Orthopedics",
    urgency: "low",
    advice: [
      "It hurts a lot and is mostly harmless: 9 of 10 backs are better within 6 weeks.",
      "Stay gently active. Warmth helps a stiff back, and ice in a cloth a swollen joint.",
      "Lift with bent knees, and change how you sit every half hour.",
      "No painkillers for weeks, and no healer who cracks the neck.",
      "See a doctor if it is no better in 2 weeks.",
    ],
    danger: ["Legs weak or numb", "Cannot pass urine", "Hot joint with fever", "Cannot stand after a fall"],
  },
  sprain: {
    name: "A sprain, or perhaps a broken bone",
    icon: "🩹",
    said: `
      sprain, joint swell fell, leg swell fell, arm swell fell, finger swell fell, joint pain fell, leg pain fell,
      arm pain fell, finger pain fell, leg not stand, leg not walk
    `,
    department: "Orthopedics",
    urgency: "high",
    advice: [
      "You cannot stand on it, hold anything, or it looks bent? It may be broken: go for an X-ray today.",
      "Until then rest it, raised and kept still with a stick and cloth. Do not pull, straighten or massage it.",
      "Ice in a cloth for 15 minutes, every 3 hours. Take off rings before it swells.",
      "Only a little swollen, and you can walk? Move it gently from the second day. See a doctor if it is no better in 5 days.",
    ],
    danger: ["Bone out of the skin", "Finger or foot cold, blue or numb", "Cannot stand after a fall"],
  },
  arm: {
    name: "Pain in the arm or shoulder",
    icon: "💪",
    said: "arm pain, arm numb",
    department: "Orthopedics",
    urgency: "medium",
    advice: [
      "With pressure in the chest, sweat or hard breathing it can be the heart. Suddenly weak or numb on one side, it can be a stroke. Do not wait: call 112.",
      "After lifting, sleeping badly or a fall it is mostly a strained muscle or joint.",
      "Rest it for a day or two, then move it gently. Ice in a cloth for 15 minutes eases it.",
      "See a doctor in the next days if you do not know where it comes from, or if you have heart trouble or diabetes.",
    ],
    danger: [
      "Chest pressure or sweating",
      "Breathless",
      "Weak arm or unclear speech",
      "After a fall, and bent",
    ],
  },
  numbness: {
    name: "Tingling or numb feet or hands",
    icon: "🦶",
    said: "numb, leg numb, finger numb, body numb, leg burn",
    department: "Neurology",
    urgency: "medium",
    advice: [
      "Suddenly, or on one side only? It can be a stroke: call 112.",
      "In both feet it often comes from high sugar or too little vitamin B12. Have both tested.",
      "Look at your feet every evening: you may not feel a wound. Never walk barefoot, and no hot water on them.",
      "See a doctor in the next days. Go on with your medicines until then.",
    ],
    danger: ["Suddenly on one side", "Legs weak", "Cannot pass urine", "A wound on the foot"],
    way: { icon: "🩸", label: "Diabetes Care", route: "/main/chronic/diabetes" },
  },
  lowMood: {
    name: "Low mood",
    icon: "💚",
    said: `
      suicide, sad, depressed, depression, lonely, akela, udaas, cry, hopeless, feel low, low mood,
      feel empty, not future, tired everything, heart broken, breakup, grief, need talk, someone talk, nobody cares, nobody loves, worthless
    `,
    department: "Psychiatry",
    urgency: "medium",
    advice: [
      "I am sorry that things are so heavy, and it is brave to say it.",
      "Call someone you like today, and go outside for 10 minutes. No alcohol.",
      "Tele-MANAS, 14416, is free, day and night. If you ever think of ending your life, tell me or call them at once.",
      "Low for more than 2 weeks? That is an illness, not a weakness, and it can be treated. See a doctor this week.",
    ],
    danger: ["Thoughts of ending my life", "Does not eat or drink", "Hears voices"],
    way: { icon: "📞", label: "Helplines", route: "/main/mental-wellness/helplines" },
  },
  stress: {
    name: "Stress, worry or panic",
    icon: "🧘",
    said: "stress, tension, anxious, worry, panic, fear, nervous, angry, mental, overthink, ghabrahat, chinta",
    department: "Psychiatry",
    urgency: "low",
    advice: [
      "That sounds like a lot to carry, and I am glad you say it. Panic passes, mostly within 20 minutes.",
      "Put both feet on the floor. Breathe in for 4 and out for 6, ten times.",
      "Choose one thing for today and leave the rest. A walk, a talk with a friend and a fixed bedtime help.",
      "Tele-MANAS, 14416, listens free, day and night.",
      "See a doctor if fear keeps you from things. Talking therapy helps most people.",
    ],
    danger: ["Chest pain", "Breathless", "Thoughts of ending my life"],
    way: { icon: "🧘", label: "Mental Wellness", route: "/main/mental-wellness" },
  },
  sleep: {
    name: "Sleep",
    icon: "😴",
    said: "sleep, not sleep, snore, nightmare",
    department: "General",
    urgency: "low",
    advice: [
      "Get up at the same time every day, also on Sundays, and go out into the light.",
      "No tea or coffee after 2 pm, a light dinner, and no phone in the last hour.",
      "Awake for long? Get up, read something dull, and go back when you are sleepy.",
      "No alcohol, and no sleeping tablets without a doctor.",
      "Dark thoughts keep you awake? Tele-MANAS, 14416, is free, day and night.",
      "See a doctor if it lasts more than a month. This week, if you snore loudly and the breath stops in between.",
    ],
    danger: ["Chest pain at night", "Too breathless to lie flat", "Thoughts of ending my life"],
  },
  food: {
    name: "Food and weight",
    icon: "🥗",
    isQuestion: true,
    said: "diet, nutrition, food, what eat, protein, hungry, vegetarian, weight, lost kg, obesity, liposuction, motapa",
    department: "General",
    urgency: "low",
    advice: [
      "Fill half your plate with vegetables, a quarter with dal, egg, fish or paneer, a quarter with roti or rice.",
      "Fruit instead of sweets, water instead of cola, less salt and oil.",
      "Half a kilo a week is a good pace, up or down. No crash diets, slimming tablets or powders.",
      "Ask your doctor for a plan with diabetes, weak kidneys or in pregnancy.",
      "Losing weight without trying? See a doctor this week.",
    ],
    danger: ["Cannot swallow food", "Does not eat for days"],
  },
  exercise: {
    name: "Exercise",
    icon: "🏃",
    isQuestion: true,
    said: "exercise, workout, gym, yoga, walk, running, fitness, steps",
    department: "General",
    urgency: "low",
    advice: [
      "Any movement counts. Start with 10 minutes of brisk walking, and add a little each week.",
      "Aim for 30 minutes on 5 days. On 2 days add sit-to-stands, wall push-ups or yoga.",
      "No hard training with a fever.",
      "See a doctor first with heart trouble, or over 40 and not used to it.",
    ],
    danger: ["Chest pain", "Fainted"],
  },
  quitting: {
    name: "Tobacco and alcohol",
    icon: "🚭",
    isQuestion: true,
    said: "husband drink, person drink many, drunk, smoke, cigarette, beedi, tobacco, gutkha, alcohol, quit, addiction, ganja",
    department: "Psychiatry",
    urgency: "low",
    advice: [
      "Wanting to stop is the hardest step, and you are taking it. Choose a day this week and tell your family.",
      "A craving passes in 5 minutes: drink water, chew saunf, walk. A slip is no defeat: go on.",
      "The tobacco quitline 1800-11-2356 helps free.",
      "Do you drink a lot every day? Stop only with a doctor: stopping suddenly can be dangerous.",
    ],
    danger: ["Shaking or seeing things", "A fit", "Vomiting blood"],
  },
  skin: {
    name: "Itching, rash or pimples",
    icon: "🧴",
    said: "skin, itch, rash, acne, pimple, ringworm, daad, eczema, allergy, boil, blister, prickly, spot face",
    department: "Dermatology",
    urgency: "low",
    advice: [
      "Most skin trouble heals well. Wash gently, dry well, and wear loose cotton. Do not scratch or squeeze.",
      "A ring with a red edge is mostly ringworm. It needs the right cream for weeks, also after it has faded.",
      "No fairness, steroid or mixed cream from the shop: it makes ringworm and pimples worse.",
      "See a skin doctor if it spreads, hurts or lasts more than a week. After a new medicine, go today.",
    ],
    danger: ["Swollen lips or tongue", "Fever with a rash", "Skin peels", "Purple spots"],
  },
  hair: {
    name: "Hair loss",
    icon: "💇",
    said: "hair, dandruff, ruusi",
    department: "Dermatology",
    urgency: "low",
    advice: [
      "Losing 50 to 100 hairs a day is normal. After a fever, a birth or stress more fall, and mostly grow back.",
      "Eat dal, eggs, nuts and greens. Use a mild shampoo, and no tight braids.",
      "See a skin doctor for bald patches, or after 3 months. Ask for a blood count and a thyroid test.",
    ],
    danger: ["Scalp with pus, and fever"],
    way: LAB_TEST,
  },
  animalBite: {
    name: "Animal bite",
    icon: "🐕",
    said: "dog bite, dog cut, dog scratch, cat bite, cat scratch, monkey bite, monkey scratch, rat bite, animal bite, rabies",
    department: "General",
    urgency: "high",
    advice: [
      "Wash the wound now with soap and running water, for 15 minutes. No chilli, oil or turmeric.",
      "Then go to a hospital today for the rabies vaccine, also after a small scratch, and also from a pet.",
      "Does it bleed? Then you need rabies serum as well. Ask for it.",
      "Rabies cannot be cured once it breaks out, but the vaccine prevents it. Take every dose on its day.",
    ],
    danger: ["Bite on the face, neck or hand", "Deep or bleeding bite", "A child was bitten"],
    way: { icon: "🏥", label: "Find a Hospital", route: "/main/find-hospitals" },
  },
  wound: {
    name: "Small wound or burn",
    icon: "🩹",
    said: "leg wound, leg wound not heal, cut, wound, burnt, bruise, tetanus, rusty, nosebleed, nose blood",
    department: "General",
    urgency: "medium",
    advice: [
      "A wound: press on it with a clean cloth for 10 minutes, wash it with clean water, and cover it.",
      "A burn: cool it under running water for 20 minutes. Do not burst blisters.",
      "A bleeding nose: lean forward and pinch the soft part for 10 minutes.",
      "No turmeric, toothpaste, ash or coffee.",
      "See a doctor for a tetanus injection if the last one was more than 5 years ago.",
    ],
    danger: ["Bleeding does not stop", "Deep or dirty wound", "Burn larger than the hand", "Hot and swollen"],
  },
  mouth: {
    name: "Toothache or sore mouth",
    icon: "🦷",
    said: "tooth, gum, mouth, jaw pain, bad breath",
    department: "General",
    urgency: "medium",
    advice: [
      "Rinse with warm salt water, and take paracetamol as the packet says. No aspirin or clove oil on the gum.",
      "Only a dentist can end a toothache for good. Try to see one within 2 days.",
      "A wound in the mouth that stays for more than 2 weeks must be looked at.",
    ],
    danger: ["Swollen face with fever", "Cannot open the mouth", "Jaw pain with sweat"],
  },
  eyes: {
    name: "Blurry vision or red eyes",
    icon: "👁️",
    said: "eye, vision, blur, see trouble, cataract, glasses, chashma, read text, conjunctivitis, stye",
    department: "Ophthalmology",
    urgency: "medium",
    advice: [
      "Blurry sight can mostly be put right with glasses or a small operation. With diabetes, test it every year.",
      "Red, sticky eyes are mostly better within a week. Clean them with boiled, cooled water, and share no towel.",
      "No steroid drops, rose water or honey in the eye. No contact lenses for now.",
      "See an eye doctor in the next weeks, or today if the eye hurts, light hurts, or you see less.",
    ],
    danger: ["Sudden loss of sight", "A dark curtain", "Something hit the eye", "Chemical in the eye"],
  },
  ears: {
    name: "Ear or nose trouble",
    icon: "👂",
    said: "ear, nose, septoplasty, smell lost",
    department: "ENT",
    urgency: "low",
    advice: [
      "Blocked noses and painful ears often follow a cold and mostly clear in a week or two.",
      "Steam and salt-water drops open the nose. Paracetamol as the packet says eases the ear. Keep it dry.",
      "No cotton buds, oil or pins in the ear. No unblocking nose spray for more than 5 days.",
      "See a doctor if the ear still hurts after 2 days.",
    ],
    danger: ["Sudden loss of hearing", "Swelling behind the ear", "Swollen around the eye"],
  },
  medicines: {
    name: "Medicines",
    icon: "💊",
    isQuestion: true,
    said: "medicine, miss medicine, tablet, thinner, dose, side effect, antibiotic, injection, interaction, precaution, paracetamol",
    department: "General",
    urgency: "low",
    advice: [
      "Take each medicine as your doctor wrote it. Do not stop one by yourself, and never take another person's.",
      "Missed one? Take it when you notice, but leave it out if the next is near. Never take two.",
      "Some do not go well together. Check all that you take, also painkillers, vitamins and herbal ones.",
      "With insulin, blood thinners or medicine for fits, ask your doctor first.",
    ],
    danger: ["Swollen lips after a medicine", "Hard to breathe", "Took too many tablets", "Black stool"],
    way: { icon: "💊", label: "Drug Check", route: "/main/drug-interaction" },
  },
  bloodThinner: {
    name: "A blood thinner or heart medicine that was stopped",
    icon: "🩸",
    said: `
      thinner stop, thinner miss, thinner forget, thinner skip, thinner end, thinner quit, thinner not took,
      thinner chhod, stop took thinner
    `,
    department: "Cardiology",
    urgency: "high",
    advice: [
      "Call the doctor who prescribed it today. Without it a clot can form, and cause a stroke or a heart attack.",
      "A stent, a new heart valve or a clot in the last months? Nobody answers? Go to a hospital today.",
      "Did a doctor stop it for an operation? Ask today on which day you begin again.",
      "Never take a double dose to make up for it.",
    ],
    danger: ["Chest pain", "Weak arm or unclear speech", "Hard to breathe", "One leg is swollen"],
  },
  reports: {
    name: "Test reports",
    icon: "🔬",
    isQuestion: true,
    said: "report, test, xray, scan, ecg, biopsy, cbc",
    department: "General",
    urgency: "low",
    advice: [
      "Take a clear photo of your report, or type the values, and I go through them in plain words.",
      "One value a little outside the range is often harmless. What counts is the whole picture.",
      "Then talk it over with your doctor. Do not start or stop a medicine because of one value.",
    ],
    danger: [],
    way: { icon: "🔬", label: "Read My Report", route: "/main/lab-report-analyzer" },
  },
  afterOperation: {
    name: "After an operation, or with a plaster",
    icon: "🩹",
    said: `
      aftercare pain, aftercare swell, aftercare weak, aftercare trouble, aftercare wound,
      aftercare vomit, aftercare dizzy, aftercare cough, aftercare loose, drain blood, drain stop, wound smell, stitch, plaster, stoma,
      catheter, pacemaker red, pacemaker swell, pacemaker pain
    `,
    department: "General Surgery",
    urgency: "high",
    advice: [
      "Call the hospital or the surgeon who treated you today. Say what is new, and since when.",
      "Keep wound and plaster clean and dry. Push nothing under a plaster, and open no bandage that you were told to leave.",
      "Go on with the medicines on your discharge paper. Take no other painkiller before you have asked.",
    ],
    danger: [
      "Fever or pus after surgery",
      "Swollen leg after surgery",
      "Stitches opened",
      "Numb or cold below the plaster",
    ],
  },
  surgery: {
    name: "An operation, or a second opinion",
    icon: "🏥",
    isQuestion: true,
    said: "surgery, operation, surgeon, second opinion",
    department: "General Surgery",
    urgency: "low",
    advice: [
      "A second opinion is your right, and good doctors welcome it. Go on with your medicines until then.",
      "Ask the surgeon what happens if you wait, what else could help, and how often they do this.",
      "Ask for the full price in writing, and what your insurance pays.",
    ],
    danger: ["Strong pain while you wait", "Fever or pus after surgery", "Swollen leg after surgery"],
    way: { icon: "🩺", label: "Second Opinion", route: "/main/second-opinion" },
  },
  hospital: {
    name: "A hospital near you",
    icon: "🏥",
    isQuestion: true,
    said: "hospital, clinic, aspatal",
    department: "General",
    urgency: "low",
    advice: [
      "The list shows hospitals around you, with distance and phone number. Call before you go, if there is time.",
      "Minutes count? Do not search: call 112 or press SOS.",
    ],
    danger: [],
    way: { icon: "🏥", label: "Find a Hospital", route: "/main/find-hospitals" },
  },
  doctor: {
    name: "Which doctor, and when",
    icon: "👨‍⚕️",
    isQuestion: true,
    said: "doctor, specialist, consultation, appointment, dentist, physician",
    department: "General",
    urgency: "low",
    advice: [
      "Call 112 for chest pain, hard breathing, a drooping face, a weak arm, a fit, heavy bleeding, or someone who does not wake up.",
      "See a doctor today for high fever, strong pain, or if you cannot keep water down.",
      "See one this week for anything that lasts more than 2 weeks, a new lump, or weight loss. Unsure? Go.",
      "Tell me what bothers you, and I name the kind of doctor. A general physician is always a good start.",
    ],
    danger: [],
    way: { icon: "👨‍⚕️", label: "Find a Doctor", route: "/main/find-doctors" },
  },
  other: {
    name: "Something else",
    icon: "💬",
    said: "unwell, ill, sick, trouble, symptom, pain, worse",
    department: "General",
    urgency: "medium",
    advice: [
      "Thank you for telling me. Let us find out together what it is.",
      "What bothers you most, and since when? Use your own words, also in Hindi.",
      "Until then rest, and drink something.",
    ],
    danger: ["Chest pain", "Hard to breathe", "Weak on one side", "Confused or fainting"],
  },
} satisfies Record<string, Topic>;

export type TopicId = keyof typeof topics;
/** `other` also answers when nothing was understood. */
export const TOPICS: Record<TopicId, Topic> = topics;

/** One below the other, as a chat shows them. */
export const listed = (lines: readonly string[]) => lines.map((line) => `• ${line}`).join("\n");

/** The signs that need a hospital now; nothing where there are none. */
export const dangersOf = ({ danger }: Pick<Topic, "danger">) =>
  danger.length
    ? `Call 112 or go to a hospital at once for ${danger.length > 1 ? "any of these" : "this"}: ${danger.map((sign) => sign[0]!.toLowerCase() + sign.slice(1).replace(" my ", " your ")).join(", ")}.`
    : "";

/** What calms. It is left out where something lasts too long, or is severe. */
const CALM = /^(Most|Mostly|Often|Many|It hurts a lot|Finding a lump)\b/;

/**
 * The whole answer in a chat. The signs of danger stand first: who is in danger may read no further. Only where
 * somebody is low, a kind word comes before them.
 */
export function answerOf(topic: Topic, isGrave = false) {
  const advice = topic.advice.filter((line) => !isGrave || !CALM.test(line));
  const kind = topic.department === "Psychiatry" && !topic.isQuestion ? advice[0] : "";
  return [kind, dangersOf(topic), listed(kind ? advice.slice(1) : advice)].filter(Boolean).join("\n\n");
}

/** What is tapped when no sign of danger is there. */
export const NONE = "None of these";

/** The teleconsultation asks all of them, the other chats the first two. */
export const questionsAbout = ({ danger }: Topic): [question: string, ...options: string[]][] => [
  ...(danger.length ? [["Any of these signs?", ...danger, NONE] as [string, ...string[]]] : []),
  ["How long have you had this?", "Since today", "2 to 3 days", "About a week", "More than a month"],
  ["How bad is it, from 1 to 10?", "1 to 3, mild", "4 to 6, medium", "7 to 10, severe"],
  ["Do you have an illness already?", "Diabetes", "High blood pressure", "Pregnant", "Another", "None"],
];
