import type { RecoveryDiet, RecoveryExercise, WoundCare } from "@/domain/recovery";
export interface RecoveryKind {
  id: string;
  name: string;
  /** How patients, discharge papers and the surgery catalogue write it. */
  words: RegExp;
  days: number;
  /** What matters most, in two or three sentences. */
  note: string;
  milestones: readonly [day: number, title: string, description: string][];
  /** Each with the day from which it may be done. */
  exercises: Partial<Record<keyof typeof exercises, number>>;
  diet: RecoveryDiet;
  restrictions: readonly string[];
  /** Minutes count. */
  call112: readonly string[];
  /** Hours count. */
  hospital: readonly string[];
  /** A doctor must hear of it today. */
  callDoctor: readonly string[];
  wound?: WoundCare;
}

const breath = "Chest pain or trouble breathing";

const faint = "Fainting or sudden confusion";

const bleeding = "Bleeding that does not stop while you press on it";

const stroke = "Face droops, an arm is weak or speech is unclear";

const noUrine = "You cannot pass urine";

const coldLimb = "Fingers or toes turn cold, pale, blue or numb";

const bellyPain = "Strong belly pain that gets worse, or a hard belly";

const calf = "One calf is swollen, hot or painful";

const fever = "Fever of 38 °C (100.4 °F) or more, or shivering";

const infected = "The wound is red, hot, opens or leaks pus";

const vomiting = "You keep vomiting or cannot drink";

const driving =
  "Do not drive or ride a two-wheeler until you can brake hard without pain and your surgeon agrees.";

const noMassage = "Let nobody massage the leg. It can loosen a blood clot.";

const healing: RecoveryDiet = {
  hydration: "Drink water through the day, about 8 glasses, unless your doctor has set a limit.",
  meal_plan: "Eat three meals and two small snacks. Put some protein in each: it helps you heal.",
  recommended: [
    "Dal, beans or sprouts",
    "Eggs, fish, chicken or paneer",
    "Curd or buttermilk",
    "Green vegetables",
    "Guava, orange, papaya or amla",
    "Roti, oats or brown rice",
  ],
  restrictions: ["Alcohol", "Tobacco in any form", "Very oily food", "Sweets and sugary drinks"],
};

const gentle: RecoveryDiet = {
  hydration: "Take small sips often, about 8 glasses a day, unless your doctor has set a limit.",
  meal_plan: "Begin with soft, light food. Eat little and often, and add normal food as your hunger returns.",
  recommended: ["Khichdi or soft rice with dal", "Curd", "Banana or stewed apple", "Soup", "Soft vegetables"],
  restrictions: ["Fried and very oily food", "Very spicy food", "Fizzy drinks", "Alcohol", "Tobacco"],
};

const heartFood: RecoveryDiet = {
  hydration: "Ask your doctor how much you may drink. With a weak heart, too much water does harm.",
  meal_plan: "Eat small meals with little salt and little oil. Fill half of your plate with vegetables.",
  recommended: [
    "Vegetables and fruit",
    "Dal, beans and sprouts",
    "Oats, roti or brown rice",
    "Fish or skinless chicken",
    "A small handful of unsalted nuts",
  ],
  restrictions: [
    "Pickle, papad, namkeen and extra salt",
    "Low-sodium salt, unless your doctor allows it",
    "Ghee, butter, vanaspati and fried food",
    "Sweets and sugary drinks",
    "Tobacco in any form",
    "Alcohol",
  ],
};

export const weakKidneys =
  /kidney (disease|fail|damage)|renal (disease|fail)|dialysis|\bckd\b|creatinine|(av|arteriovenous) fistula/i;

/** Weak kidneys cannot clear the potassium that other patients are told to eat. */
export const kidneyFood: RecoveryDiet = {
  hydration: "Drink only as much as your kidney doctor allows. Tea, soup, curd and ice count too.",
  meal_plan:
    "Eat fresh food with very little salt. Boil vegetables and throw the water away. Ask how much dal, egg and meat you may eat: it changes with dialysis.",
  recommended: [
    "Rice, or roti made without salt",
    "Lauki, tori or cabbage, boiled and drained",
    "Apple, pear or pineapple, one small piece a day",
    "Egg white or fish, as your doctor allows",
  ],
  restrictions: [
    "Low-sodium salt: it can stop the heart",
    "Coconut water and fruit juice",
    "Star fruit (kamrakh)",
    "Banana, orange, dry fruit, tomato and potato",
    "Pickle, papad, namkeen and packet food",
    "Cola and alcohol",
  ],
};

const motherFood: RecoveryDiet = {
  hydration:
    "Drink whenever you are thirsty, and a glass each time you feed the baby. Do not hold back water after birth, unless your doctor has set a limit.",
  meal_plan: "Eat three full meals and two snacks. Breastfeeding needs more food, not less.",
  recommended: [
    "Dal, beans, eggs, fish or chicken",
    "Green leaves, such as palak and methi",
    "Milk, curd or ragi",
    "Fruit at each meal",
    "Whole-wheat roti or oats, so that stool stays soft",
  ],
  restrictions: ["Alcohol", "Tobacco in any form", "More than two cups of tea or coffee a day"],
};

const wound: WoundCare = {
  instructions:
    "Wash your hands first. Keep the wound clean and dry. Put no powder, oil or turmeric on it. Ask when you may shower.",
  change_frequency: "As the hospital told you, and at once when the dressing is wet or dirty.",
  warning_signs: ["More redness, heat or swelling", "Pus or a bad smell", "Edges that open", "Fresh blood"],
};

export const exercises = {
  shortWalks: {
    name: "Short walks",
    description:
      "Walk slowly on even ground. Let someone be near you at first. Stop if your chest hurts or you feel dizzy.",
    difficulty: "easy",
    frequency: "4 times a day",
    duration: "5 minutes",
  },
  longerWalks: {
    name: "Longer walks",
    description: "Walk outside at an easy pace. You should be able to talk.",
    difficulty: "medium",
    frequency: "Once a day",
    duration: "15 to 20 minutes",
  },
  hourlyWalks: {
    name: "Hourly walks",
    description: "Walk on even ground with your stockings on.",
    difficulty: "easy",
    frequency: "Every hour while awake",
    duration: "10 minutes",
  },
  briskWalks: {
    name: "Brisk walks",
    description: "Go a little faster, if your doctor agrees. You should still be able to talk.",
    difficulty: "medium",
    frequency: "5 days a week",
    duration: "30 minutes",
  },
  jogging: {
    name: "Jogging",
    description: "Jog straight ahead on even ground, once your physiotherapist allows it.",
    difficulty: "hard",
    frequency: "3 times a week",
    duration: "10 minutes",
  },
  sports: {
    name: "Sports and yoga",
    description: "Begin again gently, once your doctor allows it.",
    difficulty: "hard",
    frequency: "3 times a week",
    duration: "20 minutes",
  },
  anklePumps: {
    name: "Ankle pumps",
    description: "Lie or sit. Pull your toes up, then push them down. This keeps the blood moving.",
    difficulty: "easy",
    frequency: "10 times every hour while awake",
    duration: "1 minute",
  },
  deepBreaths: {
    name: "Deep breaths",
    description: "Sit up. Breathe in slowly through the nose, hold for 3 seconds, and breathe out.",
    difficulty: "easy",
    frequency: "10 breaths every 2 hours while awake",
    duration: "2 minutes",
  },
  clearChest: {
    name: "Clear the chest",
    description:
      "After 5 deep breaths, breathe out fast with the mouth open, as if to mist a mirror. Then cough.",
    difficulty: "easy",
    frequency: "4 times a day",
    duration: "3 minutes",
  },
  thighSqueeze: {
    name: "Thigh squeeze",
    description: "Lie with the leg straight. Press the knee down and count to 5.",
    difficulty: "easy",
    frequency: "10 times, 3 times a day",
    duration: "3 minutes",
  },
  buttockSqueeze: {
    name: "Buttock squeeze",
    description: "Lie on your back. Squeeze both buttocks and count to 5.",
    difficulty: "easy",
    frequency: "10 times, 3 times a day",
    duration: "3 minutes",
  },
  heelSlides: {
    name: "Heel slides",
    description:
      "Lie down. Slide the heel towards you until it pulls, then slide it back. Keep to any limit your surgeon set.",
    difficulty: "medium",
    frequency: "10 times, 3 times a day",
    duration: "5 minutes",
  },
  legLift: {
    name: "Standing leg lift",
    description:
      "Hold a table. Lift the leg a little to the side, then lower it slowly. Ask your physiotherapist first.",
    difficulty: "medium",
    frequency: "10 times, twice a day",
    duration: "5 minutes",
  },
  smallBends: {
    name: "Small knee bends",
    description:
      "Hold a table. Bend both knees a little, then straighten them. Ask your physiotherapist first.",
    difficulty: "medium",
    frequency: "10 times, twice a day",
    duration: "5 minutes",
  },
  stepUp: {
    name: "Step up",
    description: "Hold a rail. Step up with the new knee, then down. Ask your physiotherapist first.",
    difficulty: "hard",
    frequency: "10 times, twice a day",
    duration: "5 minutes",
  },
  stairs: {
    name: "Stairs",
    description:
      "Practise as the hospital showed you. Hold the rail. Good leg first going up, new hip first going down.",
    difficulty: "hard",
    frequency: "Once a day, with someone near",
    duration: "5 minutes",
  },
  bellyTightening: {
    name: "Belly tightening",
    description: "Lie with knees bent. Pull the navel in gently, count to 5, and keep breathing.",
    difficulty: "easy",
    frequency: "10 times, twice a day",
    duration: "3 minutes",
  },
  bellyExercises: {
    name: "Belly exercises",
    description: "Begin gently, once your doctor allows it. Stop if it pulls.",
    difficulty: "hard",
    frequency: "3 times a week",
    duration: "10 minutes",
  },
  bridge: {
    name: "Bridge",
    description: "Lie with knees bent. Lift your hips a little, then lower them. Ask your surgeon first.",
    difficulty: "medium",
    frequency: "10 times, once a day",
    duration: "5 minutes",
  },
  pelvicFloor: {
    name: "Pelvic floor squeeze",
    description:
      "Squeeze as if you hold back urine and gas. Count to 5, then let go. Wait until any catheter is out. Stop if it hurts.",
    difficulty: "easy",
    frequency: "10 times, 3 times a day",
    duration: "2 minutes",
  },
  stretching: {
    name: "Gentle stretching",
    description: "Stretch slowly, as far as it feels good. Do not pull on the wound.",
    difficulty: "easy",
    frequency: "3 times a day",
    duration: "3 minutes",
  },
  shoulderRolls: {
    name: "Shoulder rolls",
    description: "Roll both shoulders slowly backwards, within comfort.",
    difficulty: "easy",
    frequency: "10 times, 3 times a day",
    duration: "2 minutes",
  },
  lightWeights: {
    name: "Light weights",
    description: "Begin with half a litre of water in each hand, if your doctor agrees.",
    difficulty: "hard",
    frequency: "3 times a week",
    duration: "10 minutes",
  },
  fingersOrToes: {
    name: "Fingers or toes",
    description: "Bend and stretch the fingers or toes of the injured side.",
    difficulty: "easy",
    frequency: "10 times every hour while awake",
    duration: "1 minute",
  },
  freeJoints: {
    name: "Free joints",
    description: "Move the joints above and below the plaster, if your doctor allows it.",
    difficulty: "easy",
    frequency: "10 times, 3 times a day",
    duration: "3 minutes",
  },
  slowBending: {
    name: "Slow bending",
    description:
      "When the plaster is off, bend and stretch the joint slowly. Warm water helps once the skin has closed.",
    difficulty: "medium",
    frequency: "10 times, 3 times a day",
    duration: "5 minutes",
  },
  strengthening: {
    name: "Making it strong",
    description: "Use a soft ball, a light bottle or steps, as your physiotherapist shows you.",
    difficulty: "hard",
    frequency: "10 times, once a day",
    duration: "10 minutes",
  },
  handOpening: {
    name: "Open and close the hand",
    description: "Help the weak hand with the good one.",
    difficulty: "easy",
    frequency: "10 times, 4 times a day",
    duration: "3 minutes",
  },
  speaking: {
    name: "Name and speak",
    description: "Name things in the room, sing or count aloud.",
    difficulty: "easy",
    frequency: "3 times a day",
    duration: "5 minutes",
  },
  sitToStand: {
    name: "Sit to stand",
    description: "Stand up from a firm chair, as your therapist showed you, with a helper at the weak side.",
    difficulty: "medium",
    frequency: "5 times, 3 times a day",
    duration: "5 minutes",
  },
  walkingPractice: {
    name: "Walking practice",
    description: "Walk with a helper or a frame, as your physiotherapist shows you.",
    difficulty: "hard",
    frequency: "Twice a day",
    duration: "10 minutes",
  },
  swallowing: {
    name: "Sip and swallow",
    description: "Take small sips even when it hurts.",
    difficulty: "easy",
    frequency: "Every hour while awake",
    duration: "1 minute",
  },
  chewing: {
    name: "Chewing",
    description: "Chew soft food well. It loosens the jaw.",
    difficulty: "easy",
    frequency: "At each meal",
    duration: "10 minutes",
  },
  sittingUp: {
    name: "Sit up and stretch",
    description:
      "Sit at the edge of the bed and stretch. Wait a minute before you stand, so that you do not fall.",
    difficulty: "easy",
    frequency: "Every 2 to 3 hours while awake",
    duration: "2 minutes",
  },
} satisfies Record<string, Omit<RecoveryExercise, "start_day">>;

const mother112 = [
  "You soak a pad within an hour",
  "A fit, or fainting",
  breath,
  "The baby is blue or limp, has a fit or struggles to breathe",
];

const motherHospital = [
  "A very bad headache or blurred sight",
  `${fever}, or a flow that smells bad`,
  "One leg is swollen and hurts, or you cannot pass urine",
  "The baby does not feed, is hot or cold, or has yellow palms or soles",
];

const motherToday = ["A hot, red, painful breast", "Sad or worried most of the day for two weeks"];

/** The check-in answers this sign in its own way. */
export const selfHarm = "Thoughts of harming yourself";

/** After these, whatever else was treated, the first weeks at home are the most dangerous. */
export const despair =
  /suicid|self.?harm|overdos|(?<!(food|blood) )poison|zah?a?har|phansi|depressi(on|ve)|bipolar|schizo|psycho(sis|tic)/i;

/** The first kind whose words fit is taken, so a narrow one stands before a wide one. */
export const RECOVERY_KINDS: readonly RecoveryKind[] = [
  {
    id: "kneeReplacement",
    name: "Knee Replacement",
    words: /knee (joint )?replac|total knee|\bt\.?k\.?[ra]\b|knee arthroplast|ghutn\w* (badal|replac)/i,
    days: 84,
    note: "Your exercises decide how well the knee bends, so do a little many times a day. Some pain and swelling are normal for weeks. Take the medicine against blood clots for as long as your doctor says.",
    milestones: [
      [1, "Safe at home", "Walk with your frame or crutches. Clear loose rugs and wires from the floor."],
      [
        7,
        "Bending a little more",
        "The knee bends and straightens a bit better each day. Ice in a cloth eases swelling.",
      ],
      [14, "Wound check", "Let your surgeon look at the wound and take out stitches or clips."],
      [42, "Walking outside", "Many people now need only a stick. Ask your surgeon before you drive."],
      [84, "Back to your day", "Most daily things are possible. Some swelling can stay for months."],
    ],
    exercises: { anklePumps: 1, thighSqueeze: 1, heelSlides: 1, shortWalks: 1, stepUp: 42 },
    diet: healing,
    restrictions: [
      "Do not sit on the floor, squat or kneel. Use a chair and a raised toilet seat.",
      "Do not rest with a pillow under the knee. It must learn to lie straight.",
      "Do not twist on the leg. Turn with small steps.",
      noMassage,
      driving,
    ],
    call112: [breath, faint],
    hospital: [coldLimb, "You fall and cannot stand on the leg"],
    callDoctor: [calf, infected, fever, "The knee gets hotter and hurts more each day"],
    wound,
  },
  {
    id: "hipReplacement",
    name: "Hip Replacement",
    words: /hip (joint )?replac|total hip|\bt\.?h\.?[ra]\b|hip arthroplast|hemiarthroplast/i,
    days: 84,
    note: "The new hip can slip out in the first three months, so mind how you sit and turn. Walk a little many times a day. Take the medicine against blood clots for as long as your doctor says.",
    milestones: [
      [1, "Safe at home", "Use your frame or crutches. Have a high chair and a raised toilet seat ready."],
      [14, "Wound check", "Let your surgeon look at the wound and take out stitches or clips."],
      [
        28,
        "Longer walks",
        "Walk a little farther each day. Hold the stick in the hand away from the new hip.",
      ],
      [42, "Surgeon's check", "Ask what you may do now: bend, drive, sleep on the side."],
      [84, "Back to your day", "Most daily things are possible. Ask before you sit on the floor."],
    ],
    exercises: { anklePumps: 1, buttockSqueeze: 1, shortWalks: 1, legLift: 14, stairs: 28 },
    diet: healing,
    restrictions: [
      "Do not cross your legs. Sleep with a pillow between them.",
      "Do not sit on the floor, on low chairs or on a squatting toilet.",
      "Do not bend down to your feet. Ask someone to help with shoes.",
      "Do not twist on the leg. Turn with small steps.",
      noMassage,
      driving,
    ],
    call112: [breath, faint, "Sudden strong hip pain, and the leg looks short or turned"],
    hospital: ["You fall, even if it does not hurt"],
    callDoctor: [calf, infected, fever],
    wound,
  },
  {
    id: "ligament",
    name: "Knee Ligament Surgery",
    words: /\b[ap]cl\b|cruciate|knee ligament/i,
    days: 270,
    note: "The new band needs about nine months to get strong. You will feel fine long before that, and this is when many tear it again. Go by your physiotherapist, not by how the knee feels.",
    milestones: [
      [1, "Home with crutches", "Keep the leg raised when you rest. Ice in a cloth eases swelling."],
      [14, "Wound check", "Stitches come out. The knee should lie straight."],
      [42, "Walking well", "Most people walk without crutches and without a limp."],
      [112, "First jogging", "Only when your physiotherapist has tested the knee."],
      [270, "Back to sports", "Only after your surgeon agrees. Warm up each time."],
    ],
    exercises: { anklePumps: 1, thighSqueeze: 1, heelSlides: 3, smallBends: 42, jogging: 112 },
    diet: healing,
    restrictions: [
      "Wear the brace and use the crutches for as long as your surgeon says.",
      "Do not twist, jump or run before you are told.",
      "Do not sit cross-legged or squat down until your surgeon allows it.",
      noMassage,
      driving,
    ],
    call112: [breath, faint],
    hospital: [coldLimb],
    callDoctor: [calf, infected, fever, "A new pop, or the knee gives way"],
    wound,
  },
  {
    id: "arthroscopy",
    name: "Knee Arthroscopy",
    words: /knee arthroscop|arthroscop.{0,12}knee|menisc/i,
    days: 42,
    note: "The cuts are small, but the knee inside needs weeks. If a torn part was stitched, you may have to keep weight off the leg: ask your surgeon.",
    milestones: [
      [1, "Home", "Rest, raise the leg and cool the knee through a cloth."],
      [7, "Less swelling", "The knee bends more easily."],
      [14, "Wound check", "Stitches come out. Many people are back at a desk."],
      [42, "Surgeon's check", "Ask before you run, squat or play."],
    ],
    exercises: { anklePumps: 1, thighSqueeze: 1, heelSlides: 3, smallBends: 42 },
    diet: healing,
    restrictions: [
      "Put only as much weight on the leg as your surgeon allows.",
      "Do not squat down, kneel or sit cross-legged until your surgeon allows it.",
      driving,
    ],
    call112: [breath, faint],
    hospital: [coldLimb],
    callDoctor: [calf, infected, fever, "The knee swells up again quickly"],
    wound,
  },
  {
    id: "spine",
    name: "Back or Neck Surgery",
    words:
      /\bspin(e|al)\b(?! an)|\bdis[ck]s?\b|discectom|laminectom|lumbar|cervical (fusion|spond)|sciatica|(back|neck) (surg|operat)/i,
    days: 90,
    note: "Walking is your best exercise. Keep your back straight when you lift, turn or get up. Nerves heal slowly, so some tingling can last for months.",
    milestones: [
      [1, "Home", "Roll onto your side before you get up. Push up with your arms."],
      [14, "Wound check", "Let your surgeon look at the wound."],
      [28, "Longer walks", "You can walk for 20 to 30 minutes."],
      [42, "Surgeon's check", "Ask about work, driving and physiotherapy."],
      [90, "Stronger back", "Most daily things are possible. Lift with your legs for life."],
    ],
    exercises: { anklePumps: 1, shortWalks: 1, bellyTightening: 14, bridge: 42 },
    diet: healing,
    restrictions: [
      "Do not bend, lift or twist. Carry nothing heavier than 2 kg.",
      "Do not sit for more than 30 minutes at a time.",
      driving,
      "Do not smoke: it stops bone from joining.",
    ],
    call112: [breath, faint],
    hospital: [
      "You cannot pass urine, or lose urine or stool without feeling it",
      "Numbness between the legs, or a leg or arm that gets weak",
      "Clear water leaks from the wound, or your head aches when you sit up",
    ],
    callDoctor: [infected, calf, fever],
    wound,
  },
  {
    id: "head",
    name: "Head Injury or Brain Surgery",
    words: /head injur|skull|concussion|craniot|subdural|brain (surg|operat|tumou?r|injur)/i,
    days: 84,
    note: "Headaches, tiredness and poor memory can last for weeks, and mostly get better. A fit can come without warning, so never stop a medicine against fits on your own.",
    milestones: [
      [1, "Home, not alone", "Rest in a quiet room. Let an adult stay with you day and night."],
      [14, "Doctor's check", "Ask about stitches, medicines and another scan."],
      [
        28,
        "A little more each day",
        "Read or watch for a short time, with breaks. If your head hurts, do less.",
      ],
      [84, "Back to your day", "Ask your doctor about work, driving and sports."],
    ],
    exercises: { shortWalks: 1, stretching: 7, longerWalks: 21 },
    diet: healing,
    restrictions: [
      "Do not drive or ride a two-wheeler until your doctor allows it.",
      "Do not swim, climb or lock the bathroom while you are alone.",
      "Take no aspirin, ibuprofen or diclofenac unless your doctor says so. They can cause bleeding.",
      "No sports in which your head can be hit.",
      "No alcohol.",
    ],
    call112: ["A fit, or the person cannot be woken", stroke, breath],
    hospital: [
      "A headache that gets worse and worse",
      "More sleepy, confused or unsteady than before",
      "You vomit again and again",
      "Clear water or blood from the nose, an ear or the wound",
      fever,
    ],
    callDoctor: [infected, calf],
    wound,
  },
  {
    id: "fracture",
    name: "Fracture",
    words: /(?<!rib )fractur|broken (bone|arm|leg|hip|wrist)|\borif\b|\bplaster\b|haddi/i,
    days: 84,
    note: "Bone needs six to twelve weeks, and longer if you smoke. Keep the part raised in the first days, and move what is not in plaster.",
    milestones: [
      [1, "Home", "Raise the arm or leg above your heart when you rest."],
      [10, "First check", "A new X-ray shows whether the bone has stayed in place."],
      [42, "Bone is joining", "Ask whether the plaster can come off."],
      [56, "Moving again", "The joint is stiff at first. Physiotherapy helps."],
      [84, "Getting strong", "Most people use the part almost as before."],
    ],
    exercises: { fingersOrToes: 1, freeJoints: 1, slowBending: 56, strengthening: 70 },
    diet: {
      ...healing,
      recommended: [
        "Milk, curd, paneer or ragi",
        "Dal, eggs, fish or chicken",
        "Green leaves and til (sesame)",
        "Fruit at each meal",
      ],
    },
    restrictions: [
      "Put no weight on the injured part until your doctor allows it.",
      "Keep the plaster dry. Cover it when you wash.",
      "Push nothing under the plaster to scratch.",
      "Let nobody massage or pull it. That can move the bone.",
    ],
    call112: [breath, faint],
    hospital: [coldLimb, "Pain under the plaster grows and grows"],
    callDoctor: ["The plaster is cracked, loose, tight or smells", calf, infected, fever],
    wound: {
      ...wound,
      instructions:
        "Keep plaster and dressing dry. Look at the skin along the edges each day. Raise the part when it swells.",
    },
  },
  {
    id: "weightLoss",
    name: "Weight Loss Surgery",
    words: /weight.?loss (surg|operat)|bariatric|gastric (sleeve|bypass|band)|sleeve gastr/i,
    days: 90,
    note: "Your new stomach is tiny. Go from liquid to mashed to soft food only when your team says so. You need vitamins and blood tests for life.",
    milestones: [
      [1, "Only liquids", "Take small sips all day. Stop when you feel full."],
      [14, "Mashed food", "Smooth dal, curd or blended food, if your team agrees."],
      [28, "Soft food", "Chew each bite 20 times. Eat for 20 to 30 minutes."],
      [42, "Normal food, small plates", "Protein first, then vegetables."],
      [90, "First blood tests", "They show whether vitamins and iron are enough."],
    ],
    exercises: { anklePumps: 1, deepBreaths: 1, shortWalks: 1, briskWalks: 42 },
    diet: {
      hydration: "Sip all day, at least 6 glasses. Do not drink with meals or for 30 minutes after.",
      meal_plan: "Days 1 to 14 liquids, then mashed food, then soft food. Your team's dates come first.",
      recommended: [
        "Clear soup and thin buttermilk at first",
        "Protein drink, as your team advises",
        "Smooth dal and curd",
        "Later eggs, paneer, fish",
      ],
      restrictions: ["Fizzy drinks", "Sugar and sweet drinks", "Fried food", "Alcohol", "Tobacco"],
    },
    restrictions: [
      "If you take medicine for diabetes or blood pressure, ask today how much you still need. The old dose can be too strong.",
      "Lift nothing heavier than 5 kg for six weeks.",
      "Take painkillers only if your surgeon allows them. Some cause ulcers.",
      "Avoid pregnancy for at least a year. Ask about contraception.",
    ],
    call112: [breath, faint, "You vomit blood"],
    hospital: ["Strong belly pain, or a fast heartbeat while you rest", fever, vomiting],
    callDoctor: [calf, infected],
    wound,
  },
  {
    id: "bypass",
    name: "Heart Surgery",
    words: /\bcabg\b|bypass|open.?heart|valve (replac|repair|surg)|\b[amd]vr\b|heart (surgery|operation)/i,
    days: 84,
    note: "Your breastbone needs about three months to heal, so be careful with your arms. Walk a little more each day. Never stop a heart medicine on your own.",
    milestones: [
      [1, "Home", "Rest between tasks. Hold a pillow to your chest when you cough."],
      [7, "Short walks", "Walk for 5 to 10 minutes, several times a day."],
      [14, "Wound check", "Let your doctor look at chest and leg."],
      [42, "Surgeon's check", "Ask about driving, work and a heart exercise class."],
      [84, "Breastbone healed", "You can lift and push again, a little at a time, if your surgeon agrees."],
    ],
    exercises: { deepBreaths: 1, shortWalks: 1, shoulderRolls: 1, longerWalks: 28, lightWeights: 84 },
    diet: {
      ...heartFood,
      meal_plan: `${heartFood.meal_plan} If you take warfarin, eat the same amount of green leaves each day.`,
    },
    restrictions: [
      "Do not lift more than 2 kg, push, pull or carry children for twelve weeks.",
      "Do not push yourself up with your arms. Use your legs.",
      "Do not stop or skip a heart medicine unless your heart doctor says so.",
      driving,
      "Do not smoke, and stay out of others' smoke.",
    ],
    call112: [
      "Chest pain or pressure that is new, or spreads to arm, jaw or back",
      "Trouble breathing while you rest",
      faint,
      stroke,
    ],
    hospital: ["The breastbone clicks or moves", "Black stool, or bleeding that keeps coming back"],
    callDoctor: [
      infected,
      fever,
      "Swollen feet, or 2 kg more weight in 3 days",
      "A fast or uneven heartbeat",
      calf,
    ],
    wound: {
      ...wound,
      instructions:
        "Look at the chest wound and the leg wound each day. Keep them clean and dry. Put no cream, oil or turmeric on them.",
    },
  },
  {
    id: "gallbladder",
    name: "Gallbladder Surgery",
    words: /\bgall|cholecyst|lap\.? chole|\bpitt/i,
    days: 28,
    note: "Pain in the shoulder for a day or two is normal: it comes from the gas used in the operation. Begin with light food and go back to normal food slowly.",
    milestones: [
      [1, "Home", "Rest, and walk around the house several times a day."],
      [7, "Wound check", "Let your surgeon look at the small cuts."],
      [14, "Back to light work", "Most people are back at a desk."],
      [28, "Back to normal", "Ask before you lift heavy things. After a large cut, wait longer."],
    ],
    exercises: { anklePumps: 1, deepBreaths: 1, shortWalks: 1, longerWalks: 14, bellyExercises: 28 },
    diet: gentle,
    restrictions: [
      "Lift nothing heavier than 5 kg for four weeks.",
      driving,
      "Do not sit in water (pool, tub, river) until the cuts have closed.",
    ],
    call112: [breath, faint],
    hospital: [bellyPain, "Yellow eyes or skin, dark urine or pale stool"],
    callDoctor: [fever, vomiting, infected, calf],
    wound,
  },
  {
    id: "appendix",
    name: "Appendix Surgery",
    words: /\bappend/i,
    days: 28,
    note: "Finish the antibiotics if you were given any. After a burst appendix, recovery takes longer and fever can come back: call your doctor then.",
    milestones: [
      [1, "Home", "Rest, and walk around the house several times a day."],
      [7, "Wound check", "Let your surgeon look at the wound."],
      [14, "Back to light work or school", "No sports yet."],
      [28, "Back to normal", "Ask your surgeon about sports and heavy work."],
    ],
    exercises: { anklePumps: 1, deepBreaths: 1, shortWalks: 1, longerWalks: 14 },
    diet: gentle,
    restrictions: [
      "Lift nothing heavier than 5 kg for four weeks.",
      "No sports until your surgeon allows it.",
      "Press a pillow on your belly when you cough or laugh.",
    ],
    call112: [breath, faint],
    hospital: [bellyPain, "Vomiting, with no stool and no gas"],
    callDoctor: [fever, vomiting, infected, calf],
    wound,
  },
  {
    id: "hernia",
    name: "Hernia Surgery",
    words: /hernia(?!ted)/i,
    days: 42,
    note: "The mesh needs about six weeks to grow in. Keep stool soft and treat a cough, because pressing strains the repair. Some swelling and bruising are normal.",
    milestones: [
      [1, "Home", "Walk a little. Press a hand on the wound when you cough."],
      [7, "Wound check", "Let your surgeon look at the wound."],
      [14, "Back to light work", "Desk work is fine for most people."],
      [42, "Lifting again", "Begin with light things, if your surgeon agrees."],
    ],
    exercises: { anklePumps: 1, deepBreaths: 1, shortWalks: 1, longerWalks: 14, bellyExercises: 42 },
    diet: {
      ...healing,
      meal_plan:
        "Eat plenty of fibre: dal, vegetables, fruit, whole-wheat roti. You should not have to press.",
    },
    restrictions: [
      "Lift nothing heavier than 5 kg for six weeks. That includes buckets and children.",
      "Do not strain on the toilet. Ask your doctor for help if stool is hard.",
      driving,
    ],
    call112: [breath, faint],
    hospital: ["A hard, painful lump, or belly pain with vomiting", noUrine],
    callDoctor: [infected, fever, "Swelling that grows quickly", calf],
    wound,
  },
  {
    id: "cataract",
    name: "Eye Surgery",
    words: /cataract|motiya|phaco|\biol\b|\beye (surg|operat)|glaucoma|retina|lasik/i,
    days: 42,
    note: "Use the eye drops exactly as written, even when the eye feels fine. After a cataract operation, sight gets clear over days, and new glasses come after about six weeks. If the eye hurts or you see less, go back to your eye hospital the same day.",
    milestones: [
      [1, "First check", "The surgeon looks at the eye. Slight itching and blur are normal."],
      [7, "Clearer sight", "Reading and television are fine."],
      [14, "Easier days", "Ask whether you may wash your hair normally and cook."],
      [42, "New glasses", "Have your eyes tested. Drops are mostly finished."],
    ],
    exercises: { shortWalks: 1, longerWalks: 14, sports: 42 },
    diet: healing,
    restrictions: [
      "Do not rub or press the eye.",
      "Keep water, soap and dust out of the eye for two weeks. Wash your hair leaning back.",
      "Do not lift heavy things or bend with your head low for two weeks.",
      "No kajal, no eye make-up and no swimming for four weeks.",
      "Do not drive or ride a two-wheeler until your surgeon allows it.",
      "If the surgeon put gas into the eye, do not fly until it has gone.",
    ],
    call112: [],
    hospital: [
      "You see less than the day before",
      "Strong pain in the eye",
      "Flashes, many new spots, or a shadow like a curtain",
      "A blow to the eye",
    ],
    callDoctor: ["The eye gets redder or sticky"],
    wound: {
      instructions:
        "Wash your hands. Look up, pull the lower lid down and let the drop fall in. Do not touch the eye with the bottle. Wait 5 minutes between two kinds of drops.",
      change_frequency: "Wear the eye shield while you sleep, for as long as your surgeon says.",
      warning_signs: ["More redness", "Thick discharge", "New pain"],
    },
  },
  {
    id: "kidneyStone",
    name: "Kidney Stone Treatment",
    words:
      /(kidney|renal|ureter\w*|bladder) (stone|calcul|stent)|\bd\.?j\.? ?stent|lithotrip|\b(pcnl|rirs|ursl?|eswl)\b|nephrolith|pathri/i,
    days: 14,
    note: "Pink urine for some days is normal. If a thin tube (stent) was left inside, write down the date when it must come out: a forgotten one harms the kidney.",
    milestones: [
      [1, "Home", "Drink enough to keep your urine pale."],
      [3, "Clearer urine", "Small pieces can still pass and hurt for a while."],
      [7, "Back to work", "Most people feel well again."],
      [14, "Doctor's check", "Ask about the stent, a scan and what your stone was made of."],
    ],
    exercises: { shortWalks: 1, longerWalks: 3, sports: 14 },
    diet: {
      hydration: "Drink 10 to 12 glasses a day, spread out, unless your doctor has set a limit.",
      meal_plan: "Eat normal meals with less salt and less meat. Keep milk and curd: they protect you.",
      recommended: ["Lemon water without sugar", "Fruit and vegetables", "Milk or curd with meals"],
      restrictions: [
        "Extra salt, pickle and papad",
        "Cola",
        "Large portions of meat",
        "Much palak, beetroot or nuts",
      ],
    },
    restrictions: [
      "Lift nothing heavy for two weeks.",
      "Do not hold back urine.",
      "Do not miss the date for taking out the stent.",
    ],
    call112: [faint],
    hospital: [fever, noUrine, "Urine is dark red or has clots"],
    callDoctor: [vomiting, "Pain that your medicine does not ease"],
  },
  {
    id: "kidney",
    name: "Kidney Disease",
    words: weakKidneys,
    days: 28,
    note: "Never miss a dialysis. Ask before you take any painkiller, antibiotic or herbal medicine, for many harm the kidneys. Your blood tests decide what you may eat and drink.",
    milestones: [
      [1, "Home", "Weigh yourself each morning and write it down."],
      [7, "Blood test", "Ask for your creatinine and your potassium."],
      [14, "Kidney doctor", "Ask how much you may drink, and which food to leave out."],
      [28, "Look back", "Ask about vaccines, blood pressure and the next steps."],
    ],
    exercises: { sittingUp: 1, shortWalks: 1, longerWalks: 14 },
    diet: kidneyFood,
    restrictions: [
      "Take no ibuprofen, diclofenac or herbal powder unless your kidney doctor allows it.",
      "An arm with a fistula is for dialysis only: no blood pressure cuff, no other needle, no tight bangles, no heavy bag.",
      "Do not stop a medicine on your own.",
    ],
    call112: [breath, faint, "Very weak muscles or an uneven heartbeat", bleeding],
    hospital: [
      "You missed a dialysis",
      "You pass much less urine than before",
      "The fistula no longer buzzes under your finger",
      fever,
    ],
    callDoctor: ["Swollen feet or face, or 2 kg more weight in 2 days", vomiting],
  },
  {
    id: "piles",
    name: "Piles, Fissure or Fistula Surgery",
    words: /\bpiles\b|h(a?)emorr?hoid|fissur|fistula|bawas[ei]+r|pilonidal|perianal/i,
    days: 28,
    note: "Soft stool and warm baths heal this wound. A little blood with stool is normal for one to two weeks. The first stools hurt, but do not hold them back.",
    milestones: [
      [1, "Home", "Begin with warm baths and food with plenty of fibre."],
      [3, "First stool", "Do not press. Wash with water and pat dry."],
      [7, "Less pain", "Many people are back at a desk."],
      [14, "Surgeon's check", "Let your surgeon look at the wound."],
      [28, "Mostly healed", "A fistula wound can need a few weeks more."],
    ],
    exercises: { shortWalks: 1, longerWalks: 14, pelvicFloor: 21 },
    diet: {
      hydration: "Drink 8 to 10 glasses of water a day, unless your doctor has set a limit.",
      meal_plan: "Put vegetables, fruit or dal in every meal. Add isabgol if your doctor agrees.",
      recommended: [
        "Whole-wheat roti, oats or daliya",
        "Dal, beans and sprouts",
        "Papaya, guava or pear",
        "Cooked vegetables",
        "Curd or buttermilk",
      ],
      restrictions: [
        "Chilli and very spicy food",
        "Fried food and maida",
        "Alcohol",
        "Too much tea or coffee",
      ],
    },
    restrictions: [
      "Do not press or sit long on the toilet. Leave the phone outside.",
      "Do not sit for hours. Stand up every 30 minutes.",
      "Lift nothing heavy for two weeks.",
      "No cycling until the wound has healed.",
    ],
    call112: ["Blood runs out or comes in clots", faint],
    hospital: [noUrine, "Fever, with pain that gets worse"],
    callDoctor: ["Pain gets worse after the third day", "Pus, or a new swelling", "No stool for three days"],
    wound: {
      instructions:
        "Sit in a tub of warm water for 10 to 15 minutes. Test it with your elbow: it must not be hot. Do this after each stool and before bed. Pat dry and put on a clean pad.",
      change_frequency: "Change the pad after each bath and whenever it is wet.",
      warning_signs: ["Pus or a bad smell", "More swelling or heat", "Blood that soaks a pad"],
    },
  },
  {
    id: "heart",
    name: "Heart",
    words:
      /heart(?! ?burn)|cardiac|\bangio(plast|gra)|\bptca\b|\bpci\b|(?<!(biliary|cbd|duct) )\bstent|myocardial|\b(n?stemi|m\.?i|acs)\b|coronary|dil ka daura/i,
    days: 84,
    note: "Your heart medicines keep the heart, and a stent if you have one, open. Missing even one day can be dangerous. Walk a little more each day, and ask for a heart exercise class.",
    milestones: [
      [1, "Home", "Rest between tasks. Keep your medicines where you see them."],
      [7, "Short walks", "Walk for 10 minutes, twice a day."],
      [14, "Doctor's check", "Ask about work, driving and blood tests."],
      [42, "Stronger", "You can walk for 30 minutes and still talk."],
      [84, "New habits", "No smoke, less salt, daily walks. These protect you for life."],
    ],
    exercises: { shortWalks: 1, deepBreaths: 1, longerWalks: 14, briskWalks: 42 },
    diet: heartFood,
    restrictions: [
      "Do not stop or skip a heart medicine unless your heart doctor says so.",
      "Do not smoke or chew tobacco. Ask for help: call 1800-11-2356, it is free.",
      "Lift nothing heavy for two weeks.",
      "Do not drive or ride a two-wheeler until your doctor allows it.",
      "Take no painkiller without asking. Some harm the heart.",
    ],
    call112: [
      "Chest pain or pressure, also in the arm, jaw or back",
      "Trouble breathing while you rest",
      faint,
      stroke,
      "The place where the tube went in bleeds and does not stop while you press",
    ],
    hospital: [
      "The arm or leg where the tube went in is swollen, cold or numb",
      "Black stool, or bleeding that keeps coming back",
    ],
    callDoctor: [
      "You ran out of a heart medicine",
      "Swollen feet, or 2 kg more weight in 3 days",
      "A fast or uneven heartbeat",
    ],
  },
  {
    id: "stroke",
    name: "Stroke",
    words: /(?<!(heat|sun) ?)stroke|paraly|lakwa|hemipleg|brain (clot|haemorr?hage|hemorr?hage|bleed)/i,
    days: 180,
    note: "The brain learns fastest in the first three months, so practise each day. Never stop the medicines that prevent a second stroke. Sadness is common and can be treated.",
    milestones: [
      [1, "Safe at home", "Clear the floor, add grab bars, and let someone stay near."],
      [7, "Daily practice", "Do a little exercise several times a day, with a helper."],
      [14, "Doctor's check", "Ask about blood pressure, physiotherapy and speech therapy."],
      [42, "Small wins", "Sitting, standing or a few clear words: each counts."],
      [90, "Look back", "See what has improved. Set the next goal with your therapist."],
      [180, "Still getting better", "Progress is slower now, but it goes on."],
    ],
    exercises: { handOpening: 1, speaking: 1, sitToStand: 7, walkingPractice: 14 },
    diet: {
      hydration: "Sit upright and take small sips. Use thickened drinks if the hospital told you to.",
      meal_plan:
        "Eat only when wide awake and sitting up. Take small bites on the strong side. Use little salt and little oil.",
      recommended: [
        "Soft khichdi or daliya",
        "Thick dal",
        "Curd",
        "Soft-cooked vegetables",
        "Mashed banana or stewed apple",
      ],
      restrictions: [
        "Nuts, dry biscuits and other food that crumbles, if swallowing is hard",
        ...heartFood.restrictions,
      ],
    },
    restrictions: [
      "Do not stop a medicine unless your doctor says so.",
      "Never pull on the weak arm. Support it with a pillow.",
      "Do not walk, bathe or climb stairs alone until your therapist agrees.",
      "Do not drive or ride a two-wheeler until your doctor allows it.",
      "Give nothing to eat or drink if swallowing makes the person cough. Call the doctor.",
    ],
    call112: [
      `${stroke}, new or worse`,
      "Sudden loss of sight or balance, or the worst headache of your life",
      "A fit, or the person cannot be woken",
      breath,
    ],
    hospital: ["The person cannot swallow, or chokes on food or drink", "A fall with a blow to the head"],
    callDoctor: [fever, calf, "Red or open skin on heels, hips or back", "Sad or hopeless for two weeks"],
  },
  {
    id: "caesarean",
    name: "Caesarean Birth",
    words: /c(a?)esa?r[ie]+an|\bc.?section|\blscs\b|deliver.{0,10}operat|operat.{0,10}deliver/i,
    days: 42,
    note: "You had a baby and an operation. Let others cook, clean and lift. Hold the baby at your side while you feed, so that nothing presses on the wound.",
    milestones: [
      [1, "Home with the baby", "Feed whenever the baby wants, 8 to 12 times a day."],
      [7, "First check", "Let a doctor or nurse look at you, the wound and the baby."],
      [14, "Less pain", "Bleeding gets lighter and paler."],
      [42, "Six-week check", "Ask about contraception, vaccines for the baby and exercise."],
    ],
    exercises: { anklePumps: 1, deepBreaths: 1, shortWalks: 1, pelvicFloor: 2, bellyTightening: 42 },
    diet: motherFood,
    restrictions: [
      "Lift nothing heavier than your baby for six weeks.",
      "No sex before the six-week check. You can get pregnant again before your period returns.",
      driving,
      "Take only medicines that your doctor allows while you breastfeed.",
    ],
    call112: [...mother112, `${selfHarm} or the baby`],
    hospital: [infected, ...motherHospital],
    callDoctor: motherToday,
    wound,
  },
  {
    id: "birth",
    name: "Birth",
    words: /\bdeliver|child ?birth|\bbirth\b|postpartum|post.?natal|\b(nvd|ftnd|svd)\b|prasav/i,
    days: 42,
    note: "Rest when the baby sleeps, and let others do the housework. Crying easily in the first two weeks is normal. If it lasts longer, tell your doctor: it can be treated.",
    milestones: [
      [1, "Home with the baby", "Feed whenever the baby wants, 8 to 12 times a day."],
      [3, "Milk comes in", "Breasts feel full. Frequent feeding eases them."],
      [7, "First check", "Let a doctor or nurse look at you and the baby."],
      [14, "Lighter bleeding", "It turns from red to brown to pale."],
      [42, "Six-week check", "Ask about contraception, vaccines for the baby and exercise."],
    ],
    exercises: { deepBreaths: 1, pelvicFloor: 2, shortWalks: 1, bellyTightening: 14, briskWalks: 42 },
    diet: motherFood,
    restrictions: [
      "Lift nothing heavier than your baby for two weeks.",
      "No sex until the bleeding has stopped and you feel ready. You can get pregnant again before your period returns.",
      "Use pads, not tampons, until the six-week check.",
      "Take only medicines that your doctor allows while you breastfeed.",
    ],
    call112: [...mother112, `${selfHarm} or the baby`],
    hospital: motherHospital,
    callDoctor: ["Stitches that open, swell or hurt more", ...motherToday],
    wound: {
      instructions:
        "Pour warm water over the stitches when you pass urine. Wipe from front to back and pat dry. Sit on a soft cushion.",
      change_frequency: "Change the pad every 4 hours, or sooner when it is full.",
      warning_signs: ["More pain or swelling", "A bad smell", "Stitches that open"],
    },
  },
  {
    id: "hysterectomy",
    name: "Uterus Removal",
    words: /hysterectom|(uterus|womb) (remov|operat|surg)|bachh?edani/i,
    days: 42,
    note: "Light spotting for a few weeks is normal. Hot flushes can begin if the ovaries were taken out: your doctor can help. Many women feel low for a while, so talk about it.",
    milestones: [
      [1, "Home", "Walk around the house several times a day."],
      [7, "Wound check", "Let your surgeon look at the wound. Ask for the result of the tissue test."],
      [14, "Light tasks", "Do light things at home. Rest when you are tired."],
      [28, "Back to desk work", "After a large cut, wait for six weeks."],
      [42, "Surgeon's check", "Ask about lifting, exercise and sex."],
    ],
    exercises: { anklePumps: 1, deepBreaths: 1, shortWalks: 1, pelvicFloor: 7, longerWalks: 28 },
    diet: healing,
    restrictions: [
      "Lift nothing heavier than 5 kg for six weeks.",
      "No sex and no tampons for at least six weeks.",
      "Do not strain on the toilet. Ask your doctor for help if stool is hard.",
      driving,
    ],
    call112: ["You soak a pad within an hour", breath, faint],
    hospital: [noUrine, bellyPain],
    callDoctor: ["Urine leaks all the time", "Discharge that smells bad", fever, infected, calf],
    wound,
  },
  {
    id: "ovary",
    name: "Ovary or Fibroid Surgery",
    words: /\bovar|fibroid|myomectom|ectopic|tubectom|\btubal/i,
    days: 28,
    note: "After a keyhole operation most women feel well in two weeks; after a large cut it takes six. Shoulder pain for a day or two is normal: it comes from the gas used.",
    milestones: [
      [1, "Home", "Walk around the house several times a day."],
      [7, "Wound check", "Let your surgeon look at the wound. Ask for the result of the tissue test."],
      [14, "Back to light work", "After a large cut, wait longer."],
      [28, "Surgeon's check", "Ask about exercise, sex and planning a pregnancy."],
    ],
    exercises: { anklePumps: 1, deepBreaths: 1, shortWalks: 1, longerWalks: 14 },
    diet: healing,
    restrictions: [
      "Lift nothing heavier than 5 kg for four weeks, and for six weeks after a large cut.",
      "No sex and no tampons until your surgeon allows it.",
      driving,
    ],
    call112: ["You soak a pad within an hour", breath, faint],
    hospital: [bellyPain, noUrine],
    callDoctor: [fever, infected, vomiting, calf],
    wound,
  },
  {
    id: "wombCheck",
    name: "Hysteroscopy or D&C",
    words: /hysteroscop|\bd ?(&|and|n) ?c\b|curettage|miscarriage|abortion|\bmtp\b/i,
    days: 14,
    note: "Cramps for a day or two and light bleeding for up to two weeks are normal. After the loss of a pregnancy, give yourself time, and talk to someone you trust.",
    milestones: [
      [
        1,
        "Home",
        "Rest today. A warm water bag eases cramps. Did a pregnancy end, and is your blood group negative? Ask today about the anti-D injection.",
      ],
      [2, "Back to your day", "Most women feel well again."],
      [7, "Test results", "Ask your doctor for the result of the tissue test."],
      [14, "Bleeding has stopped", "If it has not, tell your doctor."],
    ],
    exercises: { shortWalks: 1, stretching: 2, sports: 7 },
    diet: healing,
    restrictions: [
      "No sex, tampons or swimming for one week, or as long as your doctor says.",
      "Do not drive or ride a two-wheeler for 24 hours after anaesthesia.",
    ],
    call112: ["You soak a pad within an hour", faint],
    hospital: [bellyPain, fever, "Discharge that smells bad"],
    callDoctor: ["Bleeding for more than two weeks"],
  },
  {
    id: "throat",
    name: "Tonsil Surgery",
    words: /tonsil|adenoid/i,
    days: 14,
    note: "Pain is often worst between day 3 and day 7, also in the ears. White patches in the throat are normal. Eating and drinking help the throat to heal.",
    milestones: [
      [1, "Home", "Drink often. Eat soft, cool food."],
      [5, "The hard days", "Give pain medicine as prescribed, also before meals. Watch for blood."],
      [10, "White patches fall off", "Fresh blood can come now, even if all went well: call 112."],
      [14, "Back to school or work", "Normal food and play, if your doctor agrees."],
    ],
    exercises: { swallowing: 1, chewing: 3, sports: 14 },
    diet: {
      hydration: "Drink every hour. Dry lips or dark urine mean: drink more.",
      meal_plan: "Begin with cool, soft food. Add normal food as soon as it can be swallowed.",
      recommended: [
        "Cool milk or curd",
        "Khichdi or curd rice",
        "Banana",
        "Mashed potato",
        "Plain ice cream",
      ],
      restrictions: [
        "Chips, toast and other sharp food",
        "Chilli",
        "Lemon, orange and tomato",
        "Very hot food",
      ],
    },
    restrictions: [
      "No sports and no swimming for two weeks.",
      "Stay near a hospital for two weeks. Do not travel.",
      "Stay away from smoke and from people with a cold.",
      "Give no painkiller that the doctor did not allow. Some cause bleeding.",
    ],
    call112: ["Fresh red blood from the mouth or nose", "Vomiting blood", "Trouble breathing"],
    hospital: ["Nothing to drink for 8 hours, or no urine"],
    callDoctor: [fever],
  },
  {
    id: "nose",
    name: "Nose or Sinus Surgery",
    words: /septoplast|\bsinus|\bfess\b|rhinoplast|turbinat|\bnasal|\bnose\b/i,
    days: 28,
    note: "The nose feels blocked for one to two weeks, like a bad cold. A little pink or brown fluid is normal. Salt-water rinses, when your surgeon allows them, clear the crusts.",
    milestones: [
      [1, "Home", "Sleep with your head on two pillows."],
      [7, "Surgeon's check", "Splints or crusts are taken out. Breathing gets easier."],
      [14, "Back to normal days", "You may blow your nose gently, if your surgeon agrees."],
      [28, "Clear breathing", "Ask about sports and flying."],
    ],
    exercises: { shortWalks: 1, longerWalks: 14, sports: 28 },
    diet: healing,
    restrictions: [
      "Do not blow your nose until your surgeon allows it. Sneeze with your mouth open.",
      "Do not lift heavy things or bend low for two weeks.",
      "Stay away from smoke, dust and incense.",
      "Take no painkiller that your surgeon did not allow. Some cause bleeding.",
    ],
    call112: [faint],
    hospital: [
      "Bleeding that goes on after you press the nose for 20 minutes",
      "A swollen eye, double vision or loss of sight",
      "A bad headache with fever or a stiff neck",
      "Clear water drips from one side",
    ],
    callDoctor: [fever, "Thick green or smelly discharge"],
    wound: {
      instructions:
        "Rinse with salt water made from boiled, cooled water, once your surgeon allows it. Never use water straight from the tap. Leave crusts alone.",
      change_frequency: "Change the pad under the nose whenever it is wet.",
      warning_signs: ["Fresh red blood", "A bad smell", "More swelling"],
    },
  },
  {
    id: "groin",
    name: "Groin Surgery",
    words: /circumcis|hydrocele|varicocele|vasectom|phimosis|testic/i,
    days: 28,
    note: "Swelling and bruising are normal for one to two weeks. Snug underwear takes the weight off and eases the pain.",
    milestones: [
      [1, "Home", "Rest. Cool the area through a cloth for 10 minutes at a time."],
      [7, "Wound check", "Let your surgeon look at the wound."],
      [14, "Back to normal work", "Most swelling is gone."],
      [28, "Mostly healed", "Ask your surgeon about sports and sex."],
    ],
    exercises: { shortWalks: 1, longerWalks: 14, sports: 28 },
    diet: healing,
    restrictions: [
      "No sex for four weeks, or as long as your surgeon says.",
      "No cycling, sports or heavy lifting for two to four weeks.",
      "After a vasectomy, use contraception until a test shows no sperm.",
    ],
    call112: [bleeding, faint],
    hospital: [noUrine, "The tip turns blue or black", "Sudden strong pain in a testicle"],
    callDoctor: ["Swelling that grows quickly", infected, fever],
    wound,
  },
  {
    id: "lump",
    name: "Lump or Fat Removal",
    words:
      /lipoma|liposuct|gyn(a?)ecomast|breast (lump|surg)|lumpectom|(skin|sebaceous|dermoid) cyst|(skin|breast) abscess/i,
    days: 28,
    note: "Bruises and some swelling are normal. If tissue was sent to a laboratory, ask for the result: do not wait for a call.",
    milestones: [
      [1, "Home", "Rest, and wear the garment or bandage you were given."],
      [7, "Wound check", "Let your surgeon look at the wound. Ask for the test result."],
      [14, "Back to normal work", "Bruises fade."],
      [28, "Mostly healed", "Ask about sports."],
    ],
    exercises: { shortWalks: 1, stretching: 14, sports: 28 },
    diet: healing,
    restrictions: [
      "Lift nothing heavy for two weeks.",
      "After an operation on the chest or breast, ask when you may raise your arms above the shoulders.",
      "Wear the garment for as long as your surgeon says.",
      "Keep the scar out of the sun.",
    ],
    call112: [breath, bleeding, faint],
    hospital: ["Swelling that grows quickly on one side"],
    callDoctor: [infected, fever, calf],
    wound,
  },
  {
    id: "veins",
    name: "Varicose Vein Treatment",
    words: /varicose|spider vein/i,
    days: 14,
    note: "Walking is the best medicine: it keeps blood from clotting. Bruises and a tight feeling along the leg are normal.",
    milestones: [
      [1, "Walk at once", "Walk for 10 minutes every hour while you are awake."],
      [3, "Back to light work", "Stand up and move often."],
      [7, "Doctor's check", "A scan shows whether the vein has closed."],
      [14, "Back to sports", "Most people feel well."],
    ],
    exercises: { anklePumps: 1, hourlyWalks: 1, briskWalks: 14 },
    diet: healing,
    restrictions: [
      "Wear the stockings for as long as your doctor says.",
      "Do not stand or sit still for more than 30 minutes.",
      "No hot baths for two weeks. No long flights until your doctor allows them.",
    ],
    call112: [breath, bleeding],
    hospital: ["The foot is numb, pale or cold. Take the stocking off"],
    callDoctor: [calf, infected, fever],
    wound,
  },
  {
    id: "operation",
    name: "Surgery",
    words:
      /surg|operat|(ectomy|otomy|ostomy|plasty|oscopy)\b|\bremov|transplant|implant|amputat|prostat|\bturp\b|\bercp\b/i,
    days: 42,
    note: "Walk a little each day and rest in between. Ask your surgeon what you may lift, when the stitches come out and when you may work.",
    milestones: [
      [1, "Home", "Rest, and walk around the house several times a day."],
      [7, "Wound check", "Let your surgeon look at the wound."],
      [14, "Light tasks", "Do light things. Stop when it hurts."],
      [42, "Surgeon's check", "Ask about work, sports and lifting."],
    ],
    exercises: { anklePumps: 1, deepBreaths: 1, shortWalks: 1, longerWalks: 21 },
    diet: healing,
    restrictions: [
      "Lift nothing heavier than 5 kg until your surgeon allows it.",
      "After an operation on a foot or leg, walk only if your surgeon allows it.",
      driving,
      "Do not smoke: wounds heal slower.",
    ],
    call112: [breath, faint, bleeding],
    hospital: [noUrine, bellyPain],
    callDoctor: [infected, fever, calf, vomiting],
    wound,
  },
  {
    id: "dengue",
    name: "Dengue or Chikungunya",
    words: /dengue|chikung/i,
    days: 21,
    note: "The dangerous time is when the fever goes down, often 3 to 7 days after it began. Drink a lot and have the blood tests that your doctor orders. Tiredness, and sore joints after chikungunya, can last for weeks.",
    milestones: [
      [1, "Rest and drink", "Count your glasses. Urine should be pale."],
      [3, "Blood test", "Ask whether platelets are rising."],
      [7, "Eating again", "Most people have no fever now. If you do, call your doctor."],
      [14, "Getting stronger", "Do a little more each day."],
      [21, "Back to normal", "If you are still very tired, tell your doctor."],
    ],
    exercises: { sittingUp: 1, shortWalks: 5, longerWalks: 14 },
    diet: {
      ...gentle,
      hydration:
        "Drink 8 to 12 glasses a day: water, ORS or soup. Follow your doctor's limit if you have one.",
    },
    restrictions: [
      "Take no ibuprofen, aspirin or diclofenac unless your doctor says so. They can cause bleeding.",
      "No sports and no heavy work until your blood test is normal.",
      "Sleep under a net. A mosquito can carry the illness from you to your family.",
      "Papaya leaf juice does not replace drinking, blood tests or a doctor.",
    ],
    call112: ["Cold, damp hands and feet, or very sleepy or restless", "Blood in vomit", breath, faint],
    hospital: [
      "Strong belly pain, or you keep vomiting",
      "Bleeding from nose or gums, red spots on the skin, or black stool",
      "No urine for 6 hours",
    ],
    callDoctor: ["The fever comes back", "You cannot drink enough"],
  },
  {
    id: "typhoid",
    name: "Typhoid",
    words: /typhoid|enteric fever/i,
    days: 28,
    note: "Take the antibiotic until the last day, even when you feel well. Otherwise the fever can come back. Wash your hands with soap after each toilet visit.",
    milestones: [
      [1, "Rest at home", "Eat light food and drink often."],
      [5, "Fever goes down", "If it does not, call your doctor."],
      [14, "Medicine finished", "Ask your doctor whether you need a test."],
      [21, "Back to work or school", "Do a little more each day."],
      [28, "Strong again", "Ask about the typhoid vaccine for the family."],
    ],
    exercises: { sittingUp: 1, shortWalks: 7, longerWalks: 21 },
    diet: {
      ...gentle,
      hydration:
        "Drink only boiled, filtered or sealed water, about 8 to 10 glasses a day, unless your doctor has set a limit.",
      restrictions: ["Food from the street", "Raw salad and cut fruit", "Fried and very spicy food", "Ice"],
    },
    restrictions: [
      "Do not cook for others until your doctor allows it.",
      "Do not stop the antibiotic early.",
      "No sports or heavy work for three weeks.",
    ],
    call112: ["Confused, or hard to wake", faint],
    hospital: [bellyPain, "Black stool or blood in stool"],
    callDoctor: ["The fever lasts more than 5 days on medicine, or comes back", vomiting, "Yellow eyes"],
  },
  {
    id: "pneumonia",
    name: "Pneumonia",
    words: /pneumon|covid|bronchitis|bronchiolitis|(chest|lung) infection/i,
    days: 42,
    note: "Fever mostly goes in the first week, but cough and tiredness can last for six weeks or more. Take the whole course of your medicine. Stay out of all smoke.",
    milestones: [
      [1, "Home", "Rest propped up on pillows. Drink often."],
      [7, "No fever", "If it is still there, call your doctor."],
      [14, "Less cough", "Walk a little more each day."],
      [28, "Easier breathing", "Chest feels better. You may still tire fast."],
      [42, "Doctor's check", "Ask whether you need another X-ray, above all if you smoke or are over 50."],
    ],
    exercises: { deepBreaths: 1, clearChest: 1, shortWalks: 1, longerWalks: 21 },
    diet: gentle,
    restrictions: [
      "No smoking. Stay away from incense, mosquito coils and wood fires.",
      "Do not stop the antibiotic early.",
      "No sports or heavy work until your doctor allows it.",
      "Cover your cough and wash your hands.",
    ],
    call112: [
      "Trouble breathing while you rest, or too breathless to speak",
      "Blue or grey lips, or oxygen below 92 (or below the limit your doctor set)",
      "Confused, or hard to wake",
    ],
    hospital: ["You cough up blood"],
    callDoctor: ["The fever comes back", "Pain when you breathe in", vomiting, calf],
  },
  {
    id: "cancer",
    name: "Cancer Treatment",
    words: /chemo|radiation|radiother|leuk(a?)emi|lymphoma|myeloma|cancer/i,
    days: 28,
    note: "Treatment weakens your defence against infection, so a fever is never small. Keep a thermometer at home. Tiredness, sickness and mouth sores are common, and there is help for each: ask.",
    milestones: [
      [1, "Home", "Save the number of your cancer hospital in two phones."],
      [7, "The weak days", "From now until about day 14, infections come most easily. Avoid crowds."],
      [14, "Blood test", "Ask whether your blood cells are rising."],
      [28, "Next step", "Write down what troubled you, and take the list to your doctor."],
    ],
    exercises: { shortWalks: 1, stretching: 2, longerWalks: 14 },
    diet: {
      hydration: gentle.hydration,
      meal_plan: "Eat little and often. Eat food freshly cooked and hot, or fruit that you have just peeled.",
      recommended: ["Khichdi, dal or soup", "Well-cooked eggs, fish or chicken", "Boiled milk", "Banana"],
      restrictions: [
        "Raw salad, raw sprouts and cut fruit",
        "Food from the street",
        "Soft eggs and raw fish",
        "Alcohol",
        "Tobacco",
      ],
    },
    restrictions: [
      "Measure your temperature before you take paracetamol. It can hide a fever.",
      "Take no herbal medicine without asking. Some act against the treatment.",
      "Stay away from people with fever, cough or chickenpox.",
      "Avoid pregnancy during treatment. Ask about contraception.",
    ],
    call112: [breath, faint, bleeding],
    hospital: [fever, "New bruises, or bleeding from nose or gums", vomiting],
    callDoctor: ["Mouth sores that stop you from eating", "Loose stools more than 4 times a day", calf],
  },
  {
    id: "diabetes",
    name: "Diabetes",
    words: /diabet|\bdka\b|hypoglyc|(high|low|blood) sugar|\bsugar\b/i,
    days: 28,
    note: "Eat at regular times. Never stop insulin on your own: if you cannot eat, call your doctor first. Look at both feet every day, also between the toes.",
    milestones: [
      [1, "Home", "Keep sugar or glucose powder in your pocket and by the bed."],
      [7, "First check-up", "Show your doctor the sugar values that you wrote down."],
      [14, "Feet and eyes", "Ask for a foot check and an eye check."],
      [28, "Steady days", "Ask for an HbA1c test every three months."],
    ],
    exercises: { sittingUp: 1, shortWalks: 1, longerWalks: 14 },
    diet: {
      hydration: healing.hydration,
      meal_plan:
        "Eat three meals and small snacks at the same times each day. Fill half the plate with vegetables, a quarter with dal, egg or fish, and a quarter with roti or rice.",
      recommended: [
        "Vegetables of all kinds",
        "Dal, chana and beans",
        "Eggs, fish, chicken or paneer",
        "Whole-wheat or jowar roti",
        "Guava or apple, one at a time",
      ],
      restrictions: [
        "Sugar, sweets and juice, except when your sugar is low",
        "Large portions of rice or potato",
        "Maida and fried food",
        "Alcohol",
        "Tobacco",
      ],
    },
    restrictions: [
      "With a wound on the foot, keep your weight off it and leave out the walks.",
      "Never walk barefoot.",
      "Shaky, sweaty or very hungry? Take 3 teaspoons of sugar in water at once, and measure.",
    ],
    call112: ["A fit, or the person cannot be woken. Give nothing by mouth", "Deep, fast breathing", breath],
    hospital: [
      "Sugar above 300 with vomiting or belly pain",
      "Sugar stays below 70 although you took sugar twice",
      "A foot turns black, red, hot or smells",
    ],
    callDoctor: [fever, "A new wound on a foot"],
  },
];

const illness: RecoveryKind = {
  id: "other",
  name: "Your",
  words: /./,
  days: 28,
  note: "Rest, drink and do a little more each day. Take every medicine as your discharge paper says, and keep the date for your check-up.",
  milestones: [
    [1, "Home", "Rest. Put your medicines and your papers in one place."],
    [7, "First check-up", "Ask what each medicine is for."],
    [14, "Getting stronger", "Do a little more each day."],
    [28, "Look back", "If you are not much better, tell your doctor."],
  ],
  exercises: { deepBreaths: 1, shortWalks: 1, longerWalks: 14 },
  diet: gentle,
  restrictions: [
    "No heavy work or sports until your doctor allows it.",
    "Do not stop a medicine on your own.",
    "No alcohol and no tobacco.",
  ],
  call112: [breath, faint, stroke, "You vomit blood, or bleeding does not stop"],
  hospital: [noUrine, bellyPain, "Black stool"],
  callDoctor: [fever, vomiting, "You feel worse than on the day you came home"],
};

/** The condition decides. The diagnosis, which may name old illnesses too, helps where it says nothing. */
export function recoveryKind(condition: string, diagnosis = ""): RecoveryKind {
  const kindOf = (text: string) => RECOVERY_KINDS.find(({ words }) => words.test(text));
  return kindOf(condition) ?? kindOf(diagnosis) ?? illness;
}
