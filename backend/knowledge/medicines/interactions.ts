import type { DrugInteraction } from "@/domain/drugCheck";
import type { ClassId } from "./classes";
import type { FOODS, Subject } from "./groups";

type Severity = DrugInteraction["severity"];

/** Five steps, mildest first, as the app shows them. */
export const SEVERITIES: readonly Severity[] = ["safe", "mild", "moderate", "severe", "critical"];

/** What can go wrong, what a person notices of it, and what is watched. */
export const HARMS = {
  bleeding: { type: "bleeding risk", effects: "Black stools, red urine, nosebleeds, many bruises." },
  stomach: { type: "stomach bleeding", effects: "Stomach pain, black stools, vomit like coffee grounds." },
  clot: { type: "clot risk", effects: "Swollen, painful leg, chest pain, sudden breathlessness." },
  lowPressure: { type: "low blood pressure", effects: "Dizziness, fainting when you stand up." },
  crash: { type: "blood pressure crash", effects: "Fainting, heart attack, death." },
  swelling: { type: "swollen throat", effects: "Swollen lips or tongue, trouble breathing." },
  vessels: { type: "blocked blood flow", effects: "Chest pain, cold, numb or blue fingers." },
  highPressure: { type: "higher blood pressure", monitoring: "Blood pressure." },
  slowHeart: { type: "slow heartbeat", effects: "Very slow pulse, fainting.", monitoring: "Pulse and ECG." },
  rhythm: { type: "heart rhythm trouble", effects: "Racing heart, fainting.", monitoring: "ECG, potassium." },
  potassium: {
    type: "high potassium",
    effects: "Weak muscles, strange heartbeat.",
    monitoring: "Kidneys and potassium.",
  },
  kidneys: { type: "kidney damage", effects: "Less urine, swollen feet.", monitoring: "Kidneys." },
  liver: { type: "liver damage", effects: "Yellow eyes, dark urine, vomiting.", monitoring: "Liver." },
  blood: { type: "damage to the blood", effects: "Fever, mouth sores, bruises.", monitoring: "Blood count." },
  muscles: { type: "muscle damage", effects: "Strong muscle pain, dark urine." },
  breathing: { type: "slow breathing", effects: "Deep sleep, slow breathing, blue lips." },
  sleep: { type: "more sleepiness", effects: "Sleepiness, falls, confusion." },
  serotonin: { type: "serotonin syndrome", effects: "Shaking, sweating, fever, stiff muscles, confusion." },
  movement: { type: "stiff muscles", effects: "A twisted neck, stiff muscles, legs that cannot rest." },
  tendon: { type: "torn tendon", effects: "Pain in a tendon, such as above the heel." },
  airways: { type: "tight airways", effects: "Wheezing, breathlessness." },
  lowSugar: { type: "low sugar", effects: "Shaking, sweating, confusion.", monitoring: "Blood sugar." },
  highSugar: { type: "high sugar", effects: "Thirst, passing much urine.", monitoring: "Blood sugar." },
  tooStrong: { type: "too strong" },
  tooWeak: { type: "too weak" },
  reaction: { type: "severe reaction" },
} as const satisfies Record<string, { type: string; effects?: string; monitoring?: string }>;

interface InteractionRule {
  pair: readonly [a: readonly Subject[], b: readonly (Subject | keyof typeof FOODS)[]];
  harm: keyof typeof HARMS;
  /** `{a}` and `{b}` stand for the names. */
  what: string;
  advice: string;
}

/** The first rule that fits a pair speaks, the gravest first. */
export const INTERACTIONS: Partial<Record<Severity, readonly InteractionRule[]>> = {
  // Never together.
  critical: [
    {
      pair: [["nitrate"], ["erection"]],
      harm: "crash",
      what: "Together they can make blood pressure crash within minutes, and kill.",
      advice: "Never take both. Chest pain after {b}: call 112, say that you took it, and take no {a}.",
    },
    {
      pair: [["Sacubitril and valsartan"], ["aceInhibitor"]],
      harm: "swelling",
      what: "Together they can make face, tongue and throat swell until no air passes.",
      advice: "Never take both. Call your doctor before the next dose. Swelling: call 112.",
    },
    {
      pair: [["Methotrexate"], ["Co-trimoxazole"]],
      harm: "blood",
      what: "Together they can stop the body from making blood.",
      advice: "Do not take both. Call your doctor now for another antibiotic.",
    },
    {
      pair: [
        ["Azathioprine", "Mercaptopurine"],
        ["Allopurinol", "Febuxostat"],
      ],
      harm: "blood",
      what: "{b} makes {a} pile up until the body stops making blood.",
      advice: "Do not take both until your doctor has agreed. Call today.",
    },
    {
      pair: [["Colchicine", "Ergotamine", "Simvastatin"], ["slowsLiver"]],
      harm: "tooStrong",
      what: "{b} makes {a} pile up in the body until it is poisonous.",
      advice:
        "Do not take both. Call your doctor now. Vomiting, weak muscles, or cold, blue fingers: go to a hospital.",
    },
    {
      pair: [["Ergotamine"], ["Sumatriptan", "Rizatriptan"]],
      harm: "vessels",
      what: "Both narrow the blood vessels, of the heart too.",
      advice: "Never take both within 24 hours. Chest pain: call 112.",
    },
    {
      pair: [["Tizanidine"], ["Ciprofloxacin", "Fluvoxamine"]],
      harm: "crash",
      what: "{b} makes {a} many times stronger.",
      advice: "Do not take both. Ask your doctor for another muscle relaxant.",
    },
    {
      pair: [["opioid", "calmer"], ["Alcohol"]],
      harm: "breathing",
      what: "Together they can stop the breathing during sleep.",
      advice: "No alcohol at all. Hard to wake: call 112.",
    },
    {
      pair: [["MAO inhibitor"], ["raisesSerotonin", "opioid", "Dextromethorphan", "noseMedicine"]],
      harm: "serotonin",
      what: "Together they can bring on a fever with fits, or make blood pressure shoot up, and kill.",
      advice:
        "Never within 2 weeks of each other. Call your doctor now. Fever, stiff muscles or confusion: call 112.",
    },
    {
      pair: [["Disulfiram"], ["Alcohol"]],
      harm: "reaction",
      what: "Even a little alcohol, as in cough syrup, makes you violently sick and can stop the heart.",
      advice: "No alcohol until 2 weeks after the last tablet. Chest pain or fainting: call 112.",
    },
  ],
  // Only when the doctor knows and watches.
  severe: [
    {
      pair: [["bloodThinner"], ["painkiller"]],
      harm: "bleeding",
      what: "{b} hurts the stomach, and {a} keeps the wound bleeding.",
      advice: "Ask your doctor for paracetamol instead. Do not stop {a}. Black stools: call 112.",
    },
    {
      pair: [["anticoagulant"], ["anticoagulant"]],
      harm: "bleeding",
      what: "These two go together only for a few days, while one replaces the other.",
      advice: "Call your doctor today and ask whether you should still take both.",
    },
    {
      pair: [["anticoagulant"], ["antiplatelet"]],
      harm: "bleeding",
      what: "Both keep blood from clotting. Take both only if a doctor gave you both: some heart patients need them, for a limited time.",
      advice:
        "For pain or fever take paracetamol. Stop neither by yourself, and ask about a stomach protector.",
    },
    {
      pair: [
        ["Clopidogrel", "Ticagrelor", "Prasugrel"],
        ["Clopidogrel", "Ticagrelor", "Prasugrel"],
      ],
      harm: "bleeding",
      what: "These do the same work. Nobody needs two of them.",
      advice: "Call your heart doctor today and ask which one you keep. Do not stop both.",
    },
    {
      pair: [
        ["vitaminKBlocker"],
        [
          "Co-trimoxazole",
          "nitroimidazole",
          "Fluconazole",
          "Itraconazole",
          "Amiodarone",
          "Tamoxifen",
          "Gemfibrozil",
        ],
      ],
      harm: "bleeding",
      what: "{b} makes {a} much stronger.",
      advice:
        "Call the doctor who checks your INR before the first tablet. Have the INR tested within 5 days.",
    },
    {
      pair: [
        [
          "vitaminKBlocker",
          "directAnticoagulant",
          "Ticagrelor",
          "transplant",
          "Dolutegravir",
          "HIV medicine with ritonavir",
        ],
        ["drivesLiver"],
      ],
      harm: "tooWeak",
      what: "{b} makes {a} too weak to protect you.",
      advice: "Call your doctor before you start or stop {b}. The dose may have to change. Do not stop {a}.",
    },
    {
      pair: [["Phenytoin", "Lamotrigine", "Valproate", "Itraconazole"], ["Rifampicin"]],
      harm: "tooWeak",
      what: "{b} makes {a} too weak to protect you.",
      advice: "Call your doctor before you start or stop {b}. The dose may have to change. Do not stop {a}.",
    },
    {
      pair: [["Abortion pill"], ["bloodThinner"]],
      harm: "bleeding",
      what: "The abortion pill makes you bleed, and {b} keeps the blood from stopping.",
      advice: "Do not take it before your doctor has agreed. Two soaked pads in an hour: call 112.",
    },
    {
      pair: [["Abortion pill"], ["steroid"]],
      harm: "tooWeak",
      what: "The abortion pill blocks {b}. Whoever takes it for long cannot do without.",
      advice: "Do not take it before your doctor has agreed. Vomiting and fainting: call 112.",
    },
    {
      pair: [
        ["slowsLiver", "Fluconazole"],
        ["transplant", "Domperidone", "Phenytoin", "Carbamazepine"],
      ],
      harm: "tooStrong",
      what: "{a} makes {b} pile up in the body.",
      advice: "Call your doctor before the first dose, and ask for another medicine.",
    },
    {
      pair: [
        ["slowsLiver"],
        [
          "directAnticoagulant",
          "Ticagrelor",
          "Digoxin",
          "Amiodarone",
          "Ivabradine",
          "Ranolazine",
          "Atorvastatin",
          "Alprazolam",
          "Clonazepam",
          "Diazepam",
          "Zolpidem",
          "Quetiapine",
        ],
      ],
      harm: "tooStrong",
      what: "{a} makes {b} pile up in the body.",
      advice: "Call your doctor before you take both: one may have to be paused or changed.",
    },
    {
      pair: [
        ["rateCalciumBlocker", "Amiodarone"],
        ["Dabigatran", "Colchicine", "Ranolazine"],
      ],
      harm: "tooStrong",
      what: "{a} makes {b} pile up in the body.",
      advice: "Call your doctor before you take both: one may have to be paused or changed.",
    },
    {
      pair: [["Methotrexate", "Leflunomide", "tuberculosis"], ["Alcohol"]],
      harm: "liver",
      what: "Both harm the liver.",
      advice: "No alcohol until the whole treatment is over.",
    },
    {
      pair: [["Lithium"], ["painkiller", "waterTablet", "kidneyPressure"]],
      harm: "tooStrong",
      what: "{b} keeps {a} in the body until it is poisonous.",
      advice: "Call your doctor before you take both. Strong shaking or slurred speech: go to a hospital.",
    },
    {
      pair: [["Digoxin"], ["Amiodarone", "rateCalciumBlocker"]],
      harm: "slowHeart",
      what: "Both slow the heart, and {b} makes {a} pile up.",
      advice:
        "Ask your heart doctor whether your dose was changed. Vomiting or yellow sight: go to a hospital.",
    },
    {
      pair: [["rateCalciumBlocker"], ["betaBlocker", "Timolol", "Amiodarone", "Ivabradine"]],
      harm: "slowHeart",
      what: "Both slow the heart. Together they can almost stop it.",
      advice: "Take both only if one heart doctor gave you both. Fainting: call 112.",
    },
    {
      pair: [["Propranolol", "Timolol"], ["reliever"]],
      harm: "airways",
      what: "{a} can bring on an asthma attack that the reliever does not stop.",
      advice: "Asthma? Call your doctor today for another medicine. Do not stop {a} suddenly.",
    },
    {
      pair: [["aceInhibitor"], ["arb"]],
      harm: "potassium",
      what: "Both act at the same place. Together they harm the kidneys and raise potassium.",
      advice: "You usually need only one of them. Ask your doctor which.",
    },
    {
      pair: [
        ["kidneyPressure", "potassiumSaver"],
        ["Potassium", "Low-sodium salt", "Co-trimoxazole"],
      ],
      harm: "potassium",
      what: "Both raise potassium. Too much can stop the heart.",
      advice: "Do not take both unless your doctor knows and tests your blood. Strange heartbeat: call 112.",
    },
    {
      pair: [
        ["Theophylline", "Clozapine"],
        ["Ciprofloxacin", "Clarithromycin", "Erythromycin"],
      ],
      harm: "tooStrong",
      what: "{b} makes {a} pile up until it is poisonous.",
      advice: "Call your doctor before the first tablet. Vomiting, a racing heart or a fit: call 112.",
    },
    {
      pair: [["statin"], ["Gemfibrozil"]],
      harm: "muscles",
      what: "Together they can destroy muscles, and then the kidneys.",
      advice: "Call your doctor today and ask about fenofibrate instead. Dark urine: go to a hospital.",
    },
    {
      pair: [["metformin"], ["Contrast dye"]],
      harm: "kidneys",
      what: "The dye can strain the kidneys. Then metformin piles up and makes the blood sour.",
      advice:
        "Tell the scan centre that you take it, and have your creatinine tested before. Ask whether to pause it, and when to go on.",
    },
    {
      pair: [["injectedAntibiotic"], ["injectedAntibiotic", "waterTablet", "painkiller", "transplant"]],
      harm: "kidneys",
      what: "Together they can damage kidneys and hearing.",
      advice: "Tell the doctor who gives the injection. Less urine or ringing ears: the same day.",
    },
    {
      pair: [["Ketoconazole"], ["Simvastatin", "Domperidone", "Alprazolam", "Ergotamine", "Colchicine"]],
      harm: "tooStrong",
      what: "As a tablet, {a} makes {b} pile up in the body. As shampoo or cream it does no harm.",
      advice: "Ketoconazole tablets? Do not take both, and call your doctor.",
    },
    {
      pair: [["statin"], ["Ciclosporin"]],
      harm: "muscles",
      what: "{b} makes {a} pile up in the body.",
      advice: "Ask your transplant doctor before you take both.",
    },
    {
      pair: [["transplant"], ["painkiller"]],
      harm: "kidneys",
      what: "Both are hard on the kidneys.",
      advice: "Take paracetamol instead, and tell your transplant doctor.",
    },
    {
      pair: [["transplant", "Simvastatin"], ["Grapefruit"]],
      harm: "tooStrong",
      what: "Grapefruit makes {a} pile up in the body.",
      advice: "Eat and drink none at all.",
    },
    {
      pair: [
        ["birthControl"],
        ["drivesLiver", "Oxcarbazepine", "Topiramate", "Efavirenz", "HIV medicine with ritonavir"],
      ],
      harm: "tooWeak",
      what: "{b} makes the pill too weak, and you can become pregnant.",
      advice: "Use condoms as well, until 4 weeks after {b}. After an emergency pill, see a doctor today.",
    },
    {
      pair: [["Combined birth control pill"], ["Tranexamic acid"]],
      harm: "clot",
      what: "Both make clots more likely.",
      advice: "Ask your doctor before you take both. Swollen leg, chest pain or breathlessness: call 112.",
    },
    {
      pair: [["HIV medicine with ritonavir"], ["erection", "steroidSpray"]],
      harm: "tooStrong",
      what: "{a} makes {b} many times stronger.",
      advice: "Ask your ART doctor before you take both.",
    },
    {
      pair: [["opioid"], ["calmer", "nervePain"]],
      harm: "breathing",
      what: "Together they can stop the breathing during sleep.",
      advice: "Take both only if one doctor gave you both. Hard to wake: call 112.",
    },
    {
      pair: [["blocksMao"], ["raisesSerotonin", "opioid", "Dextromethorphan"]],
      harm: "serotonin",
      what: "Together they can flood the brain with serotonin.",
      advice:
        "Call your doctor before the next dose of either. Fever with stiff muscles or confusion: call 112.",
    },
    {
      pair: [["ssri", "antidepressant"], ["St. John's wort"]],
      harm: "serotonin",
      what: "Together they can flood the brain with serotonin.",
      advice: "Stop the herb and call your doctor today. Do not stop {a}. Fever with shaking: call 112.",
    },
    {
      pair: [["Tramadol"], ["Carbamazepine"]],
      harm: "tooWeak",
      what: "{b} makes {a} too weak, and {a} can bring back fits.",
      advice: "Ask your doctor for another painkiller. Do not stop {b}.",
    },
    {
      pair: [["Tramadol", "Tapentadol"], ["raisesSerotonin"]],
      harm: "serotonin",
      what: "Together they can bring on fits and flood the brain with serotonin.",
      advice: "Ask your doctor for another painkiller. Do not stop {b}.",
    },
    {
      pair: [["blocksMao"], ["noseMedicine"]],
      harm: "highPressure",
      what: "Together they can make blood pressure shoot up.",
      advice: "Take no cold tablets with {a}. Bad headache or chest pain: call 112.",
    },
    {
      pair: [["Tamoxifen"], ["Paroxetine", "Fluoxetine", "Bupropion"]],
      harm: "tooWeak",
      what: "{b} makes {a} weaker, and the cancer can come back.",
      advice: "Ask both doctors for another antidepressant. Do not stop either by yourself.",
    },
    {
      pair: [["Isotretinoin"], ["Vitamin A"]],
      harm: "liver",
      what: "Both act like vitamin A. Together they poison liver and brain.",
      advice: "Stop the vitamin. Headache with vomiting or blurred sight: go to a hospital.",
    },
    {
      pair: [["ssri"], ["ssri"]],
      harm: "serotonin",
      what: "Two antidepressants of the same kind add up.",
      advice: "Ask your doctor today which one you should take. Do not stop both.",
    },
    {
      pair: [["Valproate"], ["Lamotrigine"]],
      harm: "tooStrong",
      what: "{a} makes {b} pile up. Raised too fast, it causes a rash that peels the skin.",
      advice: "Keep exactly to the steps on your prescription. Any rash: go to a hospital the same day.",
    },
    {
      pair: [["Levodopa and carbidopa"], ["movementBlocker", "antipsychotic", "Cinnarizine", "Flunarizine"]],
      harm: "tooWeak",
      what: "The two work against each other. Stiffness comes back.",
      advice: "Call your nerve doctor and ask for another medicine. Do not stop {a}.",
    },
    {
      pair: [["Isotretinoin"], ["tetracycline"]],
      harm: "reaction",
      what: "Together they can raise the pressure around the brain.",
      advice: "Do not take both. Headache with blurred sight or vomiting: go to a hospital.",
    },
    {
      pair: [["nitroimidazole"], ["Alcohol", "Disulfiram"]],
      harm: "reaction",
      what: "Together they can make you very sick or confused.",
      advice: "Do not take both. No alcohol until 3 days after the last tablet.",
    },
    {
      pair: [["lowersSugar"], ["Alcohol"]],
      harm: "lowSugar",
      what: "Alcohol can push sugar dangerously low, even hours later in your sleep. It looks like being drunk.",
      advice: "Better none. If you drink, eat with it and check your sugar before you sleep.",
    },
    {
      pair: [["disturbsRhythmMost"], ["disturbsRhythm"]],
      harm: "rhythm",
      what: "Both can disturb the heartbeat. Together they can make it race until you faint.",
      advice: "Take both only if your doctor knows and has done an ECG. Fainting: call 112.",
    },
    {
      pair: [["painkiller"], ["painkiller"]],
      harm: "stomach",
      what: "Two painkillers of this kind do not ease pain better. They hurt stomach and kidneys twice.",
      advice: "Take only one of them. Still in pain? Ask about paracetamol.",
    },
    {
      pair: [["calmer"], ["calmer"]],
      harm: "breathing",
      what: "Two calming or sleeping medicines add up.",
      advice: "Ask your doctor which one you should keep. Do not stop suddenly.",
    },
    {
      pair: [["makesSleepy", "antiepileptic"], ["Alcohol"]],
      harm: "sleep",
      what: "Alcohol makes you much sleepier with {a}, and can bring on fits.",
      advice: "No alcohol. Hard to wake: call 112.",
    },
  ],
  // Often given together, with some care.
  moderate: [
    {
      pair: [["disturbsRhythm"], ["disturbsRhythm"]],
      harm: "rhythm",
      what: "Both can, rarely, disturb the heartbeat. Together the risk grows.",
      advice: "Heart disease, or over 65? Ask your doctor before you take both. Fainting: call 112.",
    },
    {
      pair: [["antiplatelet"], ["antiplatelet"]],
      harm: "bleeding",
      what: "Both keep blood from clotting. After a stent or heart attack, that is wanted.",
      advice:
        "If your heart doctor gave you both, keep taking both. Ask until when, and about a stomach protector.",
    },
    {
      pair: [
        ["HIV medicine with ritonavir", "Itraconazole"],
        ["acidBlocker", "acidReducer", "Antacid"],
      ],
      harm: "tooWeak",
      what: "Without stomach acid less {a} reaches the blood.",
      advice: "Ask the doctor who gave you {a} before you take {b}.",
    },
    {
      pair: [["glitazone"], ["insulin"]],
      harm: "lowSugar",
      what: "Together they hold water in the body, and sugar can fall too low.",
      advice: "Swollen feet, quick weight gain or breathlessness: see your doctor the same day.",
    },
    {
      pair: [["waterTablet"], ["Liquorice", "steroid"]],
      harm: "rhythm",
      what: "Both lower potassium.",
      advice: "Have your potassium tested. Weak muscles or a strange heartbeat: go to a hospital.",
    },
    {
      pair: [["Valproate"], ["Aspirin"]],
      harm: "tooStrong",
      what: "{b} makes {a} stronger, and bleeding easier.",
      advice: "Ask your nerve doctor. For pain or fever take paracetamol instead.",
    },
    {
      pair: [["Clopidogrel"], ["Omeprazole", "Esomeprazole"]],
      harm: "tooWeak",
      what: "{b} makes {a} weaker, so that it protects heart and stent less.",
      advice: "Stop neither by yourself. Ask your doctor to change {b} to pantoprazole.",
    },
    {
      pair: [
        ["vitaminKBlocker"],
        [
          "macrolide",
          "quinolone",
          "tetracycline",
          "penicillin",
          "cephalosporin",
          "Tramadol",
          "Fenofibrate",
          "Rosuvastatin",
          "Simvastatin",
          "Allopurinol",
          "Leflunomide",
          "thyroidHormone",
        ],
      ],
      harm: "bleeding",
      what: "{b} can make {a} stronger.",
      advice: "Tell the doctor who checks your INR. Have it tested within 5 days of any change.",
    },
    {
      pair: [["vitaminKBlocker"], ["Green leaves"]],
      harm: "clot",
      what: "Green leaves hold vitamin K, which works against {a}.",
      advice: "Eat about the same amount every week. No sudden change.",
    },
    {
      pair: [["Methotrexate"], ["painkiller", "Aspirin"]],
      harm: "blood",
      what: "{b} can keep {a} in the body. Joint doctors give both, with blood tests.",
      advice:
        "Take only the painkiller that your joint doctor has agreed to, and keep every blood test date.",
    },
    {
      pair: [
        ["Methotrexate", "Azathioprine"],
        ["penicillin", "Leflunomide", "Co-trimoxazole", "Isotretinoin"],
      ],
      harm: "blood",
      what: "Together they can harm blood and liver. Doctors sometimes give both, with blood tests.",
      advice: "Tell the doctor who gave you {a}. Fever or mouth sores: see a doctor the same day.",
    },
    {
      pair: [["Lithium"], ["nitroimidazole", "potassiumSaver", "raisesSerotonin", "antipsychotic"]],
      harm: "tooStrong",
      what: "{b} can make {a} act more strongly. Doctors often give both on purpose.",
      advice: "Keep every blood test date. Strong shaking, confusion or slurred speech: go to a hospital.",
    },
    {
      pair: [["bloodThinner"], ["Alcohol"]],
      harm: "bleeding",
      what: "Alcohol makes bleeding and falls more likely.",
      advice: "Better none.",
    },
    {
      pair: [
        ["bloodThinner"],
        ["raisesSerotonin", "steroid", "Turmeric capsules", "Garlic capsules", "Ginkgo"],
      ],
      harm: "bleeding",
      what: "{b} makes bleeding easier.",
      advice: "Tell your doctor, and ask about a stomach protector. Do not stop {a}. Spice in food is fine.",
    },
    {
      pair: [["painkiller"], ["steroid", "ssri", "Alcohol"]],
      harm: "stomach",
      what: "Together they often hurt the stomach.",
      advice: "Ask your doctor about paracetamol, or a stomach protector. Black stools: call 112.",
    },
    {
      pair: [["painkiller"], ["kidneyPressure", "waterTablet", "potassiumSaver", "Tenofovir"]],
      harm: "kidneys",
      what: "Together they strain the kidneys. With a third such medicine, or after loose motions, kidneys can fail.",
      advice: "Take paracetamol instead.",
    },
    {
      pair: [["pressureMedicine"], ["painkiller", "noseMedicine", "Liquorice"]],
      harm: "highPressure",
      what: "{b} can raise your blood pressure again.",
      advice: "Take {b} for a few days at most. Measure your blood pressure.",
    },
    {
      pair: [["kidneyPressure"], ["potassiumSaver"]],
      harm: "potassium",
      what: "Both raise potassium. In heart failure, doctors give both on purpose.",
      advice: "Keep every blood test date. Vomiting or loose motions: call your doctor the same day.",
    },
    {
      pair: [["Digoxin"], ["waterTablet", "Liquorice"]],
      harm: "rhythm",
      what: "{b} lowers potassium, and then {a} becomes too strong.",
      advice: "Keep every blood test date. Vomiting or yellow sight: go to a hospital.",
    },
    {
      pair: [["betaBlocker"], ["Amiodarone", "Digoxin"]],
      harm: "slowHeart",
      what: "Both slow the heart. Heart doctors give both on purpose.",
      advice: "Count your pulse each morning. Below 50: call your doctor. Fainting: call 112.",
    },
    {
      pair: [["betaBlocker"], ["Paroxetine", "Fluoxetine", "Donepezil", "Clonidine"]],
      harm: "slowHeart",
      what: "Together they can slow the heart too much.",
      advice: "Stop neither suddenly. Count your pulse each morning. Below 50: call your doctor.",
    },
    {
      pair: [["betaBlocker"], ["reliever"]],
      harm: "airways",
      what: "{a} can tighten the airways and weaken the reliever.",
      advice: "Tell your doctor that you use an inhaler. Do not stop {a} suddenly.",
    },
    {
      pair: [["betaBlocker"], ["lowersSugar"]],
      harm: "lowSugar",
      what: "You may not feel your heart race when your sugar falls. Sweating still warns you.",
      advice: "Check your sugar more often. Sweaty for no reason: check at once.",
    },
    {
      pair: [["erection"], ["alphaBlocker", "slowsLiver"]],
      harm: "lowPressure",
      what: "Together they can lower blood pressure too much.",
      advice: "Ask your doctor first. Sit down when you feel dizzy.",
    },
    {
      pair: [["calciumBlocker"], ["slowsLiver"]],
      harm: "lowPressure",
      what: "{b} makes {a} stronger.",
      advice: "Measure your blood pressure each day of the course. Dizzy: lie down and call your doctor.",
    },
    {
      pair: [["Simvastatin"], ["calciumBlocker", "Amiodarone", "Fluconazole", "Ranolazine"]],
      harm: "muscles",
      what: "{b} makes {a} stronger.",
      advice: "Ask your doctor whether another cholesterol medicine suits you better.",
    },
    {
      pair: [["statin"], ["rateCalciumBlocker", "Amiodarone", "Fenofibrate", "Colchicine"]],
      harm: "muscles",
      what: "Together they can harm muscles. Doctors sometimes give both on purpose.",
      advice: "Strong muscle pain or dark urine: see a doctor the same day.",
    },
    {
      pair: [
        ["drivesLiver"],
        ["pressureMedicine", "diabetesMedicine", "steroid", "thyroidHormone", "statin", "antipsychotic"],
      ],
      harm: "tooWeak",
      what: "{a} can make {b} weaker.",
      advice: "Tell your doctor before you start or stop {a}. The dose of {b} may have to change.",
    },
    {
      pair: [["Isoniazid"], ["Phenytoin", "Carbamazepine"]],
      harm: "tooStrong",
      what: "{a} makes {b} pile up in the body.",
      advice:
        "Tell your nerve doctor when TB treatment starts. Unsteady walk or double sight: call the same day.",
    },
    {
      pair: [["Valproate"], ["Phenytoin", "Carbamazepine", "Phenobarbital"]],
      harm: "tooStrong",
      what: "Each changes how much of the other is in the blood. Nerve doctors give both on purpose.",
      advice: "Keep every blood test date. Unsteady walk or much sleepiness: call the same day.",
    },
    {
      pair: [["Metformin"], ["Dolutegravir"]],
      harm: "tooStrong",
      what: "{b} makes {a} pile up in the body.",
      advice: "Tell both doctors: the dose of {a} may have to be lower.",
    },
    {
      pair: [["Rizatriptan"], ["Propranolol"]],
      harm: "tooStrong",
      what: "{b} makes {a} stronger.",
      advice: "Ask your doctor for the smaller tablet of {a}.",
    },
    {
      pair: [["movementBlocker"], ["antipsychotic"]],
      harm: "movement",
      what: "Together they can make muscles stiff or twist them.",
      advice: "Ask your doctor for another medicine in place of {a}. Fever with stiff muscles: call 112.",
    },
    {
      pair: [["gliflozin"], ["waterTablet"]],
      harm: "lowPressure",
      what: "Both drive water out of the body. Heart doctors give both on purpose.",
      advice: "Vomiting or loose motions? Ask your doctor the same day whether to pause them.",
    },
    {
      pair: [["Lamotrigine"], ["Combined birth control pill"]],
      harm: "tooWeak",
      what: "The pill makes {a} weaker, and fits can come back.",
      advice: "Tell your nerve doctor before you start or stop the pill.",
    },
    {
      pair: [
        ["quinolone", "tetracycline", "Dolutegravir"],
        ["binds", "Milk and curd"],
      ],
      harm: "tooWeak",
      what: "With {b} in the stomach, less {a} reaches the blood.",
      advice: "Take {a} first, with water. Wait at least 2 hours before the other.",
    },
    {
      pair: [["thyroidHormone", "boneMedicine", "Levodopa and carbidopa", "Mycophenolate"], ["binds"]],
      harm: "tooWeak",
      what: "With {b} in the stomach, less {a} reaches the blood.",
      advice: "Take {a} first. Wait at least 4 hours before the other.",
    },
    {
      pair: [["quinolone"], ["steroid"]],
      harm: "tendon",
      what: "Together they can make tendons tear, most of all after 60.",
      advice: "Pain in a tendon: stop the antibiotic, rest, and call your doctor.",
    },
    {
      pair: [
        ["lowersSugar"],
        ["lowersSugar", "quinolone", "Co-trimoxazole", "Fluconazole", "Clarithromycin", "Bitter gourd"],
      ],
      harm: "lowSugar",
      what: "Together they can push sugar too low.",
      advice: "Check your sugar more often. Carry sugar with you, and do not miss meals.",
    },
    {
      pair: [["steroid"], ["diabetesMedicine"]],
      harm: "highSugar",
      what: "Steroids raise sugar, most of all in the afternoon.",
      advice: "Check your sugar every day of the course. Above 300: call your doctor the same day.",
    },
    {
      pair: [["metformin"], ["Alcohol"]],
      harm: "lowSugar",
      what: "Much alcohol with metformin can make the blood sour, and sugar can fall.",
      advice: "Better none. Never drink on an empty stomach.",
    },
    {
      pair: [["paracetamol"], ["Alcohol"]],
      harm: "liver",
      what: "People who drink every day harm their liver with doses that others bear.",
      advice: "No alcohol on days with paracetamol. Daily drinker? Ask a doctor for your highest dose.",
    },
    {
      pair: [["raisesSerotonin"], ["raisesSerotonin", "Dextromethorphan", "Sumatriptan", "Rizatriptan"]],
      harm: "serotonin",
      what: "Together they can, rarely, raise serotonin too much. Doctors sometimes give both on purpose.",
      advice: "Make sure that one doctor knows of both. Shaking with fever: go to a hospital.",
    },
    {
      pair: [["makesSleepy"], ["makesSleepy", "Ashwagandha"]],
      harm: "sleep",
      what: "Both make sleepy, and together more so.",
      advice: "Do not drive. Over 60: ask your doctor whether you need both.",
    },
    {
      pair: [["immuneMedicine"], ["Giloy", "Ashwagandha"]],
      harm: "tooWeak",
      what: "{b} stirs up the defence system that {a} calms.",
      advice: "Stop {b} and tell your doctor.",
    },
    {
      pair: [["thyroidHormone"], ["Ashwagandha"]],
      harm: "tooStrong",
      what: "Ashwagandha can raise thyroid hormone further.",
      advice: "Stop the herb and have your TSH tested.",
    },
  ],
  // Good to know.
  mild: [
    {
      pair: [["Atorvastatin"], ["Amlodipine"]],
      harm: "muscles",
      what: "{b} makes {a} a little stronger. That is rarely a problem.",
      advice: "Keep taking your medicines. New muscle pain: tell your doctor.",
    },
    {
      pair: [["lowersSugar"], ["gliptin", "gliflozin", "slimInjection"]],
      harm: "lowSugar",
      what: "Doctors give both on purpose. Now and then sugar falls too low.",
      advice: "Carry sugar with you. Tell your doctor of every low: the dose of {a} may have to change.",
    },
    {
      pair: [["kidneyPressure"], ["waterTablet"]],
      harm: "lowPressure",
      what: "Doctors often give both on purpose. Together they can lower blood pressure much, most of all when you lose water.",
      advice: "Vomiting or loose motions? Ask your doctor the same day whether to pause them.",
    },
    {
      pair: [["erection"], ["pressureMedicine"]],
      harm: "lowPressure",
      what: "Together they lower blood pressure a little more.",
      advice: "Sit down when you feel dizzy.",
    },
    {
      pair: [["vitaminKBlocker"], ["paracetamol"]],
      harm: "bleeding",
      what: "Paracetamol is the safest painkiller with {a}. Taken daily, it makes it a little stronger.",
      advice: "A few tablets are fine. Needed for more than 3 days: have your INR checked.",
    },
    {
      pair: [["Iron"], ["Tea and coffee", "Milk and curd", "Calcium"]],
      harm: "tooWeak",
      what: "With {b}, less iron reaches the blood.",
      advice: "Wait at least 2 hours between them.",
    },
    {
      pair: [["thyroidHormone"], ["Tea and coffee", "Milk and curd", "acidBlocker"]],
      harm: "tooWeak",
      what: "With {b}, {a} can be a little weaker.",
      advice: "Take {a} first, with water. Wait at least half an hour before the other.",
    },
    {
      pair: [
        ["pressureMedicine", "waterTablet", "nitrate", "erection", "raisesSerotonin", "allergyTablet"],
        ["Alcohol"],
      ],
      harm: "sleep",
      what: "Alcohol makes you dizzy or sleepy with {a}.",
      advice: "Better none. Do not drive.",
    },
  ],
};

/** Of these kinds one medicine is enough. */
export const ONE_IS_ENOUGH: readonly ClassId[] = [
  "statin",
  "betaBlocker",
  "calciumBlocker",
  "aceInhibitor",
  "arb",
  "sulfonylurea",
  "gliptin",
  "gliflozin",
  "acidBlocker",
  "steroid",
  "allergyTablet",
  "antipsychotic",
  "penicillin",
  "quinolone",
  "cephalosporin",
  "nitroimidazole",
  "erection",
  "muscleRelaxant",
];

/** For everyone who takes more than one medicine. */
export const GENERAL_ADVICE: readonly string[] = [
  "Never stop or change a prescribed medicine by yourself. Call your doctor or chemist first.",
  "Show this list to every doctor, dentist and chemist, with herbal medicines and vitamins.",
  "Missed a dose? Never take two at once.",
  "Swollen face or trouble breathing after a medicine: call 112.",
];
