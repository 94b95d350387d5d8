/*
 * Picks the texts that a journey shows at one point in time. They stand in tables whose keys say
 * from when a row holds, and `rowAt` finds the row in force. Lists that several rows share are put
 * together once, from `signs` and `advice`, before the tables use them. `milestoneFor` chooses the
 * table by the type of journey: two types get one row as it stands, while a pregnancy and a child
 * get rows of two tables joined, because their steps differ. The tables are built on loading, and
 * a call reads them without changing them.
 */
import type { JourneyMilestone, JourneyType } from "@/domain/motherBaby";
import { HELPLINES } from "./helplines";

/** Each row holds from its week or month on, until the next one. */
type Rows<Row> = Readonly<Record<number, Row>>;

/**
 * The last row whose key is not above `at`. JavaScript lists whole, non-negative number keys in
 * rising order, however they were written down, so the last entry that passes has the highest key;
 * a key such as 1.5 would lose that order. With keys 0, 4, 8 and 11, `at` 10 gives row 8 and 50
 * gives row 11. A negative `at` counts as 0. The `!` holds because each table has a row 0: without
 * one, an early `at` would find nothing and throw, and so does NaN in any table.
 */
const rowAt = <Row>(rows: Rows<Row>, at: number) =>
  Object.entries(rows)
    .filter(([from]) => Number(from) <= Math.max(0, at))
    .at(-1)![1];

/** Warning signs of more than one stage. */
const signs = {
  collapse: "Blood that soaks a pad in an hour, fits, fainting, chest pain or trouble breathing: call 112",
  harm: "Thoughts of harming yourself or your baby, or hearing voices: call 112, and let someone stay with you",
  movement: "Your baby moves less than usual, or not at all: go to a hospital now, day or night",
  early: "Any bleeding, a blow to the belly, regular pains, or water from the vagina: go to a hospital now",
  belly: "Strong belly pain, or a belly that stays hard: go to a hospital now",
  pressure:
    "A very bad headache, blurred sight, sudden swelling, or pain under the ribs: go to a hospital now",
  liver: "Yellow eyes, or vomiting so often that no water stays down: go to a hospital now",
  infection: "Fever, burning urine, strong itching, or a heart that races while you rest: see a doctor today",
  wound:
    "Fever, bad-smelling flow, strong belly pain, or a wound that is red, open or wet: go to a hospital now",
  breast: "A breast that is red, hot and painful: go on feeding and see a doctor today",
  sadness: "Sadness, fear or anger on most days for two weeks: see a doctor, or call 14416 at any hour",
  breathless: "Fits, blue lips, pauses or great trouble in breathing, or cannot be woken: call 112",
  bowel: "Green vomit, a swollen belly, or blood in the motions: go to a hospital now",
};

/** Advice of more than one stage. */
const advice = {
  folicAcid: "Take folic acid every day. It protects your baby's brain and spine. Ask a doctor which tablet.",
  medicines: "Ask a doctor about every medicine that you take, herbal ones too. Do not stop one on your own.",
  plate: "Each day have grain, dal or egg, milk or curd, vegetables and fruit. Use iodised salt.",
  coffee: "Keep tea and coffee to two small cups a day.",
  labour:
    "Pains every 5 minutes for an hour? Go to the hospital. Go with the first pains if you live far away, gave birth before or had a caesarean.",
  vaccineFever:
    "Vaccines: fever in the two days after is common. Do as the nurse told you. At any other time it is a warning sign.",
  crying:
    "Too much crying? Lay your baby safely in bed, leave the room for a minute, and call someone. Never shake a baby.",
  sleep:
    "Sleep: always on the back, on a firm, flat bed near yours, without pillow, quilt or toys. Nobody smokes in the room. Never fall asleep with your baby on a sofa, or in bed after smoking, alcohol or sleeping tablets.",
  early:
    "Born early? Count new skills from the date on which your baby was due, until the second birthday. Vaccines count from the birthday.",
  side: "Go to sleep on your side, left or right. If you wake up on your back, just turn over.",
  onlyMilk:
    "Give only breast milk: no water, honey, ghutti, gripe water or animal milk. If you need formula, let a doctor show you how.",
};

/**
 * The food rules of the whole pregnancy up to week 42: the first trimester spreads them directly,
 * later stages get them through `strongFood`. The coffee advice is joined to the one on alcohol,
 * so the two make one tip here, while `planning` shows the coffee sentence as a tip of its own. It
 * must therefore stay a full sentence that can stand alone.
 */
const safeFood = [
  advice.plate,
  "Drink 8 to 10 glasses of boiled or filtered water. Unclean water can give you a dangerous liver infection.",
  "Wash fruit and salad. Boil milk. Eat eggs, meat and fish only when fully cooked.",
  `No alcohol. ${advice.coffee}`,
];

/**
 * Six tips: the four of `safeFood` first, then two on eating more and on iron. They begin with
 * week 14, whose row says that iron, folic acid and calcium are now part of each day, and go on to
 * week 42. What is added here also reaches `atTerm`, which puts one more tip behind them.
 */
const strongFood = [
  ...safeFood,
  "Have one small extra meal, and dal, egg, fish, meat, soya or paneer twice a day.",
  "Take iron with water or lemon water, two hours apart from calcium, milk and tea.",
];

/**
 * Shared by the rows from 0 to 11, so it holds until week 13. The signs run from the most urgent
 * down: call 112, go to a hospital now, see a doctor today. "Any other bleeding" makes sense only
 * behind the two lines that name the bleeding for 112. `signs.early` is left out, because it sends
 * a woman with any bleeding to a hospital now, which would contradict the milder line here. `as
 * const` keeps the source as its exact text for the type checker, where a plain object would widen
 * it to `string`.
 */
const firstTrimester = {
  guideline_source: "WHO/FOGSI",
  warning_signs: [
    signs.collapse,
    "Bleeding with strong pain: call 112",
    "Sharp pain low in the belly or at the tip of the shoulder: go to a hospital now",
    signs.liver,
    "Any other bleeding, even a little: see a doctor today",
    signs.infection,
  ],
  nutrition_tips: [
    ...safeFood,
    "Feeling sick? Eat something dry before you get up, then a little every two to three hours.",
  ],
} as const;

/**
 * The signs that the stages from week 14 to week 36 have in common. The first four mean a hospital
 * now and the last a doctor today, so this list goes at the end of a longer one, and a new urgent
 * sign belongs before `signs.infection`. It does not fit `atTerm`: `signs.early` sends a woman to
 * the hospital with any regular pains, while `advice.labour` tells most women at term to wait
 * until they come every 5 minutes for an hour.
 */
const tooEarly = [signs.early, signs.belly, signs.pressure, signs.liver, signs.infection];

/**
 * For the rows 14, 18 and 21, so until week 23. `signs.movement` is missing on purpose of the
 * texts themselves: row 18 says that the first flutters can take until week 22, so "less than
 * usual" would have nothing to compare with. Row 21 has a tip instead, for a mother who has felt
 * no movement by week 24.
 */
const secondTrimester = {
  guideline_source: "WHO/FOGSI",
  warning_signs: [signs.collapse, ...tooEarly],
  nutrition_tips: strongFood,
} as const;

/**
 * For the rows 24, 28 and 32, so until week 36. Besides the source, it differs from
 * `secondTrimester` by `signs.movement`, which stands right behind the sign for 112 because it
 * cannot wait for morning. Row 28 explains the same rule in its tips, so the two have to agree:
 * fewer movements mean the hospital, by day or night.
 */
const beforeTerm = {
  guideline_source: "FOGSI/ACOG",
  warning_signs: [signs.collapse, signs.movement, ...tooEarly],
  nutrition_tips: strongFood,
} as const;

/**
 * For the rows 37 to 42. The three signs for 112 come first, and the rest mean a hospital now.
 * Fever and strong itching are more urgent here than before: `signs.infection` asks for a doctor
 * today, so that text is replaced and not added, or a mother would read two answers to one
 * question. Bleeding is also worded anew, since row 37 calls thick slime with a little blood a
 * mark that labour may be near.
 */
const atTerm = {
  guideline_source: "FOGSI/ACOG",
  warning_signs: [
    signs.collapse,
    "A cord in or outside the vagina: call 112, then kneel with your head low and your hips high",
    "You have to push and are not yet in the hospital: call 112",
    signs.movement,
    "Your water breaks, even without pain: go to a hospital now, above all if it is green or brown",
    "Bleeding like a period, or pain that does not stop between contractions: go to a hospital now",
    "Fever or strong itching: go to a hospital now",
    signs.pressure,
    signs.liver,
  ],
  nutrition_tips: [
    ...strongFood,
    "Take no oil, herb or tablet to start labour. Such things can harm you and your baby.",
  ],
} as const;

/**
 * Rows by week of the pregnancy; row 8, for example, holds for the weeks 8, 9 and 10. Tips to book
 * something stand one row ahead of it: row 8 books the scan of weeks 11 to 13, row 14 that of
 * weeks 18 to 20, row 21 the sugar test of weeks 24 to 28. Whoever moves a key has to check these
 * too. Row 43 holds for any later week and spreads no stage, as its words must suit a mother who
 * has given birth, is still pregnant or has lost her baby. `WOMB` stops at the same week, and the
 * two keys have to move together.
 */
const PREGNANCY: Rows<JourneyMilestone> = {
  0: {
    ...firstTrimester,
    title: "The very beginning",
    description: "A pregnancy counts from the first day of your last period, before it begins in your body.",
    mother_changes: "You feel nothing special yet. That is normal.",
    tips: [advice.folicAcid],
  },
  4: {
    ...firstTrimester,
    title: "Your first weeks",
    description: "A home test can now tell you. A scan can often show a heartbeat from week 6 on.",
    mother_changes:
      "You may be tired and feel sick at any time of the day. It mostly gets better after week 12.",
    tips: [
      advice.folicAcid,
      advice.medicines,
      "Register your pregnancy with your ASHA, ANM or hospital, and book your first check-up.",
      `Stop alcohol and all tobacco now. ${HELPLINES.quit}`,
    ],
  },
  8: {
    ...firstTrimester,
    title: "Time for the first tests",
    description: "This is a good time for your first check-up, if you have not had it yet.",
    mother_changes:
      "You may be constipated. Eat fruit, vegetables and whole-wheat roti, and drink more water.",
    tips: [
      "Book the scan of weeks 11 to 13 now. It can only be done in that time.",
      "Does the sickness not ease? Ask your doctor: there are safe medicines.",
      HELPLINES.violence,
    ],
  },
  11: {
    ...firstTrimester,
    title: "The first scan",
    description: "The risk of losing the pregnancy becomes much smaller now.",
    mother_changes: "The sickness may ease. You may feel dizzy if you stand up fast.",
    tips: [
      "Have your scan before week 14.",
      "Check your card: first visit, tests and first Td vaccine. If one is missing, get it this week.",
      "Do you want to fast for a festival? Ask your doctor first. Most faiths excuse pregnant women.",
    ],
  },
  14: {
    ...secondTrimester,
    title: "The easier months begin",
    description: "Iron, folic acid and calcium are now part of each day.",
    mother_changes: "Your gums may bleed: use a soft brush. Black motions from iron tablets are harmless.",
    tips: [
      "Walk for 30 minutes on most days. Stop with pain, bleeding or dizziness.",
      "In a car, wear the seat belt: lap part under your belly, the other part between your breasts.",
      "Sleep under a mosquito net. Malaria and dengue are dangerous for you and your baby.",
      "Book the detailed scan of weeks 18 to 20.",
    ],
  },
  18: {
    ...secondTrimester,
    title: "From head to toe",
    description: "The detailed scan of these weeks looks at your whole baby.",
    mother_changes:
      "You may feel the first flutters, like bubbles. With a first baby it can take until week 22.",
    tips: ["Have the scan and your second check-up. Take someone with you.", "Talk or sing to your baby."],
  },
  21: {
    ...secondTrimester,
    title: "Little kicks",
    description: "By now most mothers have felt their baby move.",
    mother_changes: "Cramps in the calf at night? Pull your toes towards you. Put your feet up when you sit.",
    tips: [
      "No movement felt by week 24? See your doctor the same day. Often all is well, but it must be checked.",
      "Book the sugar test of weeks 24 to 28. Diabetes in pregnancy often gives no signs.",
    ],
  },
  24: {
    ...beforeTerm,
    title: "Sugar and blood pressure",
    description: "A baby born now needs a big hospital. Every further week in your womb helps.",
    mother_changes:
      "Your belly may harden for a moment: that is practice, if it is not regular or painful. You may be short of breath on stairs. Out of breath while you sit still? Call 112.",
    tips: [
      "Have your sugar and your blood pressure checked. Both can be high without any sign.",
      "Is your blood group Rh-negative? Then you need an anti-D injection in week 28.",
      "Save 112 and the number of your hospital in two phones.",
    ],
  },
  28: {
    ...beforeTerm,
    title: "Know your baby's pattern",
    description: "From now on your baby's movements tell you each day how things are.",
    mother_changes:
      "Your back may hurt. Lift nothing heavy. Get up from your side, not straight from your back.",
    tips: [
      "Learn how your baby moves on a normal day. If it becomes less, go to the hospital. Do not wait for morning.",
      advice.side,
      "Plan the birth with your family: which hospital, who drives, who gives blood, who stays with the children.",
      `Sad or afraid on most days? ${HELPLINES.talk}`,
    ],
  },
  32: {
    ...beforeTerm,
    title: "Getting ready",
    description: "Babies born now mostly do well, but still need special care.",
    mother_changes:
      "You may tire quickly. Your hands may tingle at night: shake them out and tell your doctor.",
    tips: [
      "Regular pains or water that breaks before week 37? Go to the hospital at the first sign.",
      "Pack your hospital bag, and visit the labour ward.",
      "Ask your nurse to show you how to hold a baby at the breast.",
      advice.side,
      "Ask your doctor how your baby lies, and where and how you will give birth. Twins, or a caesarean before? Ask also on which day: it is often earlier.",
    ],
  },
  37: {
    ...atTerm,
    title: "Any day from now",
    description: "Only few babies come on their date. Rest as much as you can.",
    mother_changes:
      "Thick slime with a little blood may come out: labour may be near. Real pains come at even times and do not stop when you rest.",
    tips: [
      advice.labour,
      "Have your weekly check-up, also if you feel well.",
      advice.side,
      "Keep your phone charged and your bag at the door. Do not travel far from your hospital.",
    ],
  },
  40: {
    ...atTerm,
    title: "The due date",
    description: "Your baby may take another week. That is normal.",
    mother_changes: "Each tightening makes you think: is it now? Call your hospital when you are not sure.",
    tips: ["See your doctor this week. Ask what happens if labour does not start.", advice.labour],
  },
  41: {
    ...atTerm,
    title: "A plan for the birth",
    description: "The placenta grows older now. Doctors mostly advise to start labour in this week.",
    mother_changes: "You may be tired of waiting and of questions. Let someone else answer the phone.",
    tips: ["Go to your hospital in the next day or two and agree on a date to start labour.", advice.labour],
  },
  42: {
    ...atTerm,
    title: "Go to the hospital today",
    description: "Two weeks after the date, waiting becomes risky for your baby. The birth should begin now.",
    mother_changes: "You have done nothing wrong: some babies just take longer.",
    tips: ["Go to your maternity hospital today, also if you feel well and your baby moves."],
  },
  43: {
    guideline_source: "FOGSI/ACOG",
    title: "Your due date has passed",
    description:
      "Is your baby here? Then start the journeys for you and for your baby. Are you still pregnant? Go to a hospital now. Have you lost your baby? We are very sorry. It was not your fault, and you need not go on with this journey.",
    tips: [HELPLINES.talk],
    warning_signs: [
      "Still pregnant: go to a hospital now, even if you feel well",
      signs.collapse,
      signs.harm,
      signs.pressure,
      signs.wound,
    ],
    nutrition_tips: ["Eat warm, simple meals and drink enough. Let others cook for you."],
  },
};

/** The baby in the womb. Nothing after the last week: nobody knows how it went. */
const WOMB: Rows<readonly [size?: string, development?: string]> = {
  0: ["smaller than a grain of sugar", "When an egg meets a sperm, a new life begins."],
  4: ["a poppy seed (khus khus), 1 mm", "A tiny ball of cells settles in the wall of your womb."],
  5: ["a mustard seed (rai), 2 mm", "The heart, brain and spine begin to form."],
  6: ["a grain of masoor dal, 5 mm", "The heart beats. Small buds will be arms and legs."],
  7: ["a kabuli chana, 1 cm", "The brain grows fast, and the face begins to form."],
  8: ["a rajma bean, 1.6 cm", "Fingers and toes begin to show."],
  9: ["a grape (angoor), 2.3 cm", "The arms bend. Eyelids and ears take shape."],
  10: ["a date (khajoor), 3 cm", "All main organs have begun. Now they learn to work."],
  11: ["a lemon (nimbu), 4 cm", "Your baby opens and closes the fists."],
  12: ["a chikoo, 5.5 cm", "Your baby kicks and turns, too softly for you to feel."],
  13: ["a pea pod (matar), 7 cm", "The fine lines of the fingerprints begin to form."],
  14: ["a lady's finger (bhindi), 8.5 cm", "Your baby can frown, and may suck a thumb."],
  15: ["a small apple, 10 cm", "The eyes are closed, but they sense a bright light."],
  16: ["a long potato, 11.5 cm", "Your baby holds the head up and moves the eyes."],
  17: ["a small carrot (gajar), 13 cm", "The soft skeleton turns into bone."],
  18: ["a sweet potato (shakarkandi), 14 cm", "Your baby begins to hear your voice."],
  19: ["a large mango, 15 cm", "A white cream covers the skin and protects it."],
  20: ["a ridge gourd (turai), 25 cm with the legs", "Your baby sleeps, wakes and swallows."],
  21: ["a long red carrot, 27 cm", "The movements become smoother."],
  22: ["a small papaya, 28 cm", "Your baby grips the cord and touches the face."],
  23: ["a big brinjal for bharta, 500 g", "Loud sounds can make your baby jump."],
  24: ["a cob of corn (bhutta), 30 cm", "The lungs prepare for breathing air."],
  25: ["a cauliflower, 700 g", "Your baby moves when you speak or touch your belly."],
  26: ["a long white radish (mooli), 35 cm", "The eyelids begin to open."],
  27: ["a cabbage (patta gobhi), 900 g", "Small, even jumps? Your baby has hiccups."],
  28: ["two half-litre packets of milk, 1 kg", "Your baby opens and closes the eyes."],
  29: ["a small pumpkin (kaddu), 1.1 kg", "The kicks can be seen from outside."],
  30: ["a tender coconut (nariyal), 1.3 kg", "The brain grows fast and gets its folds."],
  31: ["a pineapple (ananas), 1.5 kg", "Fat fills the skin. All five senses work."],
  32: ["a bottle gourd (lauki), 42 cm", "Your baby practises breathing and sucking."],
  33: ["a muskmelon (kharbuja), 1.9 kg", "The skull stays soft for the birth."],
  34: ["two packs of sugar, 2.1 kg", "Most babies turn their head down about now."],
  35: ["a big papaya, 2.3 kg", "There is less room, but your baby moves as often as before."],
  36: ["an ash gourd (petha), 2.5 kg", "The lungs are nearly ready."],
  37: ["a small watermelon (tarbooj), 2.7 kg", "Brain and lungs use these last weeks well."],
  38: ["three packs of salt, nearly 3 kg", "Your baby has a firm grip and swallows well."],
  39: ["a pumpkin (kaddu), 3 kg", "Fat under the skin will keep your baby warm."],
  40: ["a watermelon (tarbooj), over 3 kg", "Your baby is ready, and moves as often as before."],
  43: [],
};

/**
 * For row 0 of `BABY`, so for the months 0 and 1. Its limits are those of the youngest: 60 breaths
 * in a minute, where `cannotWait` names 50 and, after the first birthday, 40; and any fever from
 * 37.5 °C under the arm means a hospital now, where later lists allow a doctor today for some
 * fevers. That is why it is written out and not built from `cannotWait`. The order is 112,
 * hospital now, doctor today.
 */
const underTwoMonths = [
  signs.breathless,
  "Feeds badly or not at all, or moves only when touched: go to a hospital now",
  "60 breaths or more in a minute, or the chest sinks in with each breath: go to a hospital now",
  "Fever of 37.5 °C or more under the arm, or cold to the touch: go to a hospital now",
  "Yellow skin on the first day, or yellow palms or soles on any day: go to a hospital now",
  signs.bowel,
  "Still yellow after two weeks, or motions as pale as chalk: see a doctor today",
  "Pus in the eyes, on the skin or around the cord, or red skin there: see a doctor today",
];

/** From two months on. */
const cannotWait = [
  signs.breathless,
  "Cannot drink, vomits everything, or is limp and very sleepy: go to a hospital now",
  "Loose motions with sunken eyes, dry mouth or little urine: give sips of ORS and go to a hospital now",
  "50 breaths or more in a minute (40 after the first birthday), or the chest sinks in: go to a hospital now",
  "Fever with a stiff neck, a bulging soft spot, or dark spots that do not fade when pressed: go to a hospital now",
  signs.bowel,
  "Swallowed a medicine, kerosene, cleaner, battery or magnet: do not make your child vomit, go to a hospital now",
];

/**
 * Less urgent than the other shared signs of a child, with "this week" where they say "now" or
 * "today". So it closes each list that has it, from month 2 on. `milestoneFor` then puts the
 * concern of the month behind it, with "this month", and the order by urgency still holds.
 */
const skillsLost =
  "Loses skills, takes no interest in people, is very stiff or floppy, or has a white pupil: see a pediatrician this week";

/** Of a child that moves about and puts things into the mouth. */
const onTheMove = [
  "Something in the throat, and no voice or breath: head down, five firm blows between the shoulder blades, and call 112",
  ...cannotWait,
  "A blow to the head, then vomiting, sleepiness or a fit: go to a hospital now",
  "A bite or scratch of a dog, cat or monkey: wash it with soap for 15 minutes and go to a hospital today for the rabies vaccine",
  "Any other fever for more than a day, or with a rash: see a doctor today",
];

/**
 * Twelve signs for the rows 6, 9, 12 and 18, so until month 23. Row 2 does not use it and spreads
 * `cannotWait` itself, because its fever rules are stricter: 38 °C under three months means a
 * hospital now, and any other fever a doctor today. In `onTheMove` such a fever may last for a day
 * first, unless there is a rash.
 */
const fromSixMonths = [...onTheMove, skillsLost];

/**
 * For the rows from 24 on. It starts from `onTheMove` and not from `fromSixMonths`, which already
 * ends with `skillsLost`: the sign of diabetes asks for a doctor today and has to come before the
 * one that gives a week. A sign for both ages belongs in `onTheMove`, where the two lists pick it
 * up.
 */
const fromTwoYears = [
  ...onTheMove,
  "Drinks and passes urine much more than before, and gets thin: see a doctor today, it can be diabetes",
  skillsLost,
];

/**
 * For the rows 6 and 9, so from the first food until month 11. The text is wider than the name: it
 * also rules out sugar, honey and food that can choke. Its limit is the first birthday, and row 12
 * changes to `familyFood`, so the key of that row and this sentence depend on each other. Before
 * month 6 `advice.onlyMilk` already excludes honey.
 */
const noSalt =
  "No salt, sugar or honey before the first birthday. Nothing hard or round, like whole nuts or grapes.";

/**
 * For the rows 12, 18, 24 and 36, so until month 59. Each row has to repeat it, since a parent
 * sees the tips of one row and not those of the rows before. Row 60 goes on with helmets, belts
 * and learning to swim.
 */
const roadsAndWater = "Hold hands near roads, and never leave your child alone near water.";

/**
 * For the rows 12 and 18, so until month 23. The amounts continue those of the earlier rows: 2 to
 * 3 spoons twice a day at 6 months, half a katori 2 to 3 times from month 7, half a katori 3 to 4
 * times at 9 months, and now 3/4 to 1 katori. A change of one step should keep the next from being
 * smaller. Both rows hold this very array, not a copy, so changing it in place would show in both.
 */
const familyFood = [
  "Give 3/4 to 1 katori of family food, 3 to 4 times a day, and one or two snacks. Breastfeed to two years or longer.",
  "Give one food rich in iron each day: egg, meat, fish, rajma, chana or green leaves with lemon.",
  "Other milk: no more than two small cups a day. More leaves no room for food with iron.",
  "Offer food, but never force it. Let your child sit: children choke more easily when they move.",
];

/**
 * For the rows from 24 on, without an upper end. The rows 60 and 96 show it too, so the tip on
 * nuts and grapes names its own limit, five years, and stays true for older children. A tip that
 * suits only the younger ones needs such an age in its words, or has to go into the `tips` of a
 * single row.
 */
const childrensFood = [
  "Three meals and two snacks, as the family eats, with vegetables, fruit and dal, egg, fish or meat each day.",
  "Milk or curd: two cups a day. Water when thirsty, no cola and few sweet drinks.",
  "No whole nuts, hard sweets or whole grapes before five years: they can block the breath.",
  "Let your child decide how much. Packets of chips and biscuits are for rare days.",
];

/**
 * Rows by month of the child's life; row 2 holds for the months 2 to 5, and row 96 for everything
 * from the eighth birthday on. Each row needs `warning_signs`, because `milestoneFor` spreads them
 * and would throw without a list. It also adds `baby_development` from `SKILLS`, so none is given
 * here. Some advice ends with an age: `advice.sleep` stands in the rows until month 11, and
 * `advice.early` in those from 2 to 18, because it tells parents to count from the due date until
 * the second birthday, where row 24 begins.
 */
const BABY: Rows<JourneyMilestone> = {
  0: {
    title: "Getting to know each other",
    description:
      "Your baby needs milk, warmth and you. Crying often grows until week 6 and then becomes less.",
    guideline_source: "IAP",
    tips: [
      advice.sleep,
      "Warmth: no bath on the first day. Born small or early? Hold your baby skin to skin for as many hours a day as you can: it saves lives.",
      "Care: wash your hands first. Put nothing on the cord, no kajal in the eyes, no oil in nose or ears.",
      "Play: a few minutes on the tummy, several times a day, while your baby is awake and you watch.",
      advice.crying,
      advice.vaccineFever,
    ],
    nutrition_tips: [
      advice.onlyMilk,
      "Breastfeed 8 to 12 times in 24 hours. Wake your baby if three hours have passed.",
      "Six or more wet nappies a day from day 5 show that your baby gets enough.",
    ],
    warning_signs: underTwoMonths,
  },
  2: {
    title: "Smiles and sounds",
    description: "Your baby answers you and loves company. Whatever comes near goes into the mouth.",
    guideline_source: "IAP",
    tips: [
      advice.sleep,
      "Play: answer each sound as if it were a word. Lay your baby on the tummy, with toys just out of reach.",
      "Never leave your baby alone on a bed: rolling can begin any day.",
      advice.early,
      advice.crying,
      advice.vaccineFever,
    ],
    nutrition_tips: [
      advice.onlyMilk,
      "Back at work? Press out milk by hand and let someone give it from a cup. It keeps 4 hours in a cool room and one day in the fridge.",
    ],
    warning_signs: [
      ...cannotWait,
      "Fever of 38 °C or more under three months: go to a hospital now, even if your baby looks well",
      "Any other fever: see a doctor today",
      skillsLost,
    ],
  },
  6: {
    title: "The first food",
    description: "Breast milk alone is no longer enough. Food begins now, and breastfeeding goes on.",
    guideline_source: "WHO",
    tips: [
      advice.sleep,
      "Play: hide a toy under a cloth and find it together.",
      "Keep medicines, cleaners and lighters locked away. Leave no water in buckets.",
      advice.early,
    ],
    nutrition_tips: [
      "Start with 2 to 3 spoons of thick, mashed food, twice a day: khichdi, dal and rice, banana, potato.",
      "From month 7 on give half a katori, 2 to 3 times a day. Add a little ghee, and egg, fish or soft meat if you eat it.",
      "Food should stay on the spoon. Thin dal water does not help your baby grow.",
      noSalt,
    ],
    warning_signs: fromSixMonths,
  },
  9: {
    title: "On the move",
    description:
      "Your baby wants to see everything, and may cry when you leave the room. This is a sign of love.",
    guideline_source: "IAP",
    tips: [
      advice.sleep,
      "Play: roll a ball to and fro. Name things in the language that you speak at home.",
      "Block the stairs. Pick up coins, beads and batteries. Lower the mattress of the cot.",
      advice.early,
    ],
    nutrition_tips: [
      "Give half a katori, 3 to 4 times a day, with one or two snacks and breast milk. Mash less from week to week.",
      "Let your baby hold soft pieces: ripe banana, boiled carrot, idli. Always stay beside your baby.",
      noSalt,
    ],
    warning_signs: fromSixMonths,
  },
  12: {
    title: "First steps and words",
    description: "Some children walk now, others in three or four months. Both are normal.",
    guideline_source: "IAP",
    tips: [
      "Sleep: 11 to 14 hours with naps. Brush the teeth before, with fluoride paste as small as a grain of rice.",
      "Play: clap, sing and look at pictures together. IAP advises no screens before two.",
      "Leave out the baby walker: it causes falls. Keep hot tea, pressure cooker and wires out of reach.",
      roadsAndWater,
      advice.early,
      "Anger is normal: your child has feelings but no words for them. Stay near and calm. Never hit.",
    ],
    nutrition_tips: familyFood,
    warning_signs: fromSixMonths,
  },
  18: {
    title: "Little sentences",
    description: "A doctor should look at your child's development now, also when all seems well.",
    guideline_source: "AAP",
    tips: [
      "Sleep: 11 to 14 hours, mostly with one nap.",
      'Play: make a sentence of each word. "Ball?" "Yes, a red ball." No screens before two, then under one hour a day.',
      roadsAndWater,
      advice.early,
    ],
    nutrition_tips: familyFood,
    warning_signs: fromSixMonths,
  },
  24: {
    title: "I can do it alone",
    description: 'Your child runs, climbs and says "no". This is how children learn to decide.',
    guideline_source: "AAP",
    tips: [
      "Sleep: 11 to 14 hours with one nap. From three years on 10 to 13 hours.",
      "Play: draw, build and pretend to cook together. Screens: under one hour a day, and watch with your child.",
      "Toilet: begin when your child stays dry for two hours and shows interest. Never punish an accident.",
      "Brush the teeth twice a day, and see a dentist once a year.",
      "Keep medicines, matches, hot pots and pesticides locked away or out of reach.",
      roadsAndWater,
      "Anger is normal. Stay near and calm, and name the feeling. Never hit.",
    ],
    nutrition_tips: childrensFood,
    warning_signs: fromTwoYears,
  },
  36: {
    title: "Questions all day",
    description: "Your child talks, asks why, and begins to play with others.",
    guideline_source: "AAP",
    tips: [
      "Sleep: 10 to 13 hours, at the same time each evening.",
      "Play: read a story each day, and let your child tell it again. Three hours of moving, much of it outside.",
      "Teach your child: nobody may touch you where your underwear is, and such a secret is told at home. The child helpline 1098 helps at any hour.",
      "Have eyes and ears tested before school. A child does not know that others see better.",
      roadsAndWater,
    ],
    nutrition_tips: childrensFood,
    warning_signs: fromTwoYears,
  },
  60: {
    title: "Off to school",
    description: "New friends, new rules, and soon the first grown-up teeth.",
    guideline_source: "IAP",
    tips: [
      "Sleep: 9 to 12 hours. No phone or television in the hour before.",
      "One hour of running and playing every day. Screens: less than two hours, none at meals.",
      "Helmet on each bicycle and scooter, belt in each car. Teach your child to swim.",
      "Stomach aches on school mornings? Ask gently about lessons, teachers and other children.",
      "Your child may talk of being touched or hurt: believe it, and call 1098 at any hour.",
    ],
    nutrition_tips: childrensFood,
    warning_signs: fromTwoYears,
  },
  96: {
    title: "Growing up",
    description: "Your child thinks ahead, has close friends, and notices how the body changes.",
    guideline_source: "IAP",
    tips: [
      "Sleep: 9 to 12 hours. One hour of sport or play every day.",
      "Explain periods and other changes before they come. Breasts before eight, or hair and a deeper voice before nine? See a doctor.",
      "Agree on rules for phones: which hours, which games, and that you are told of strangers who write.",
      "Ask about the HPV vaccine from nine years on, and have the Td vaccine at ten.",
      `Sad, afraid or alone for more than two weeks? See a doctor. ${HELPLINES.talk}`,
    ],
    nutrition_tips: childrensFood,
    warning_signs: fromTwoYears,
  },
};

/** What many children do at this age, and what a doctor should hear about. */
const SKILLS: Rows<readonly [skills: string, concern: string]> = {
  0: ["look at a near face and grip your finger", "Does not start at a loud sound"],
  1: ["lift the head for a moment and watch a face", "Does not react to loud sounds or your face"],
  2: ["smile back at you and make sounds", "No smile, or eyes that do not follow you"],
  3: ["coo, and bring their hands to the mouth", "No smile, or hands that are always in fists"],
  4: ["hold the head steady, hold a toy and chuckle", "The head falls back, or there are no sounds"],
  5: ["reach for toys and begin to roll", "Does not reach, or one side moves less than the other"],
  6: ["roll, laugh, and lean on their hands to sit", "Does not laugh, reach or hold the head steady"],
  7: ["sit for a moment and change a toy from hand to hand", "Does not laugh or reach for toys"],
  8: ["say ba-ba or ma-ma and begin to creep", "Does not turn towards sounds or voices (hearing test)"],
  9: ["sit without help and know their name", "Does not sit with help, babble or know the name"],
  10: ["crawl, pull up, and pick up small things", "Puts no weight on the legs"],
  11: ["walk along the furniture and wave", "Does not crawl or move about in another way"],
  12: ["stand up, wave, and have a name for a parent", "Does not stand with help, point or wave"],
  13: ["stand alone for a moment and fill a box", "Does not look for a thing that you hid"],
  14: ["take first steps and say one word", "Has no sounds that seem to mean something"],
  15: ["point, clap, and eat with their fingers", "Does not point or try any word"],
  16: ["walk well, bend down and bring you things", "Falls much more often than other children"],
  17: ["climb, scribble and say a few words", "Does not point or try any word"],
  18: ["walk alone, say three words and point", "Does not walk, point or say any word"],
  19: ["learn new words each week and try to run", 'Does not understand "come" or "give"'],
  20: ["take off some clothes and kick a ball", "Always walks on the toes"],
  21: ["know parts of their body and look at books", "Does not copy what you do or say"],
  22: ["join two words and run without falling much", "Has fewer than about ten words (hearing test)"],
  23: ["turn pages and build a small tower", "Does not use a spoon or a cup"],
  24: ["join two words, run, and eat with a spoon", "Does not join two words, or look when called"],
  30: ["jump with both feet and do two things in a row", "Does not join two words, or copy others"],
  36: ["talk in sentences, draw a circle and ask why", "Strangers understand little of what your child says"],
  48: ["catch a large ball, know colours and tell what happened", "Does not play with others or pretend"],
  60: ["hop on one foot, count to ten and dress alone", "Often wet or soiled by day, or hard to understand"],
  72: [
    "read first words and ride a bicycle",
    "Holds books close to the face, or does not hear you (eye and ear test)",
  ],
  96: ["read a story and tell what it was about", "Reading stays very hard, or your child has no friend"],
};

/**
 * The same for the four rows of `PLANNING`, which add title, description, changes and tips. Here
 * the signs go from 112 over a hospital now to a gynecologist without a day. The food tips take
 * single sentences of `advice` and not `safeFood`, whose line on alcohol is for a pregnancy;
 * alcohol and tobacco are dealt with in the tips of the rows, for both partners.
 */
const planning = {
  guideline_source: "FOGSI/ACOG",
  warning_signs: [
    "A late period with strong pain low in the belly, or fainting: call 112",
    "Bleeding that soaks a pad in an hour: go to a hospital now",
    "Periods that stay away for three months, or bleeding between them: see a gynecologist",
    "Pain when you make love, or very painful periods: see a gynecologist",
  ],
  nutrition_tips: [
    advice.plate,
    advice.coffee,
    "Take no powder or herb that promises a baby. Some hold lead or hormones.",
  ],
} as const;

/**
 * Rows by month of the journey: row 1 holds for the months 1 to 5, row 6 for 6 to 11, and row 12
 * from then on. The steps follow the advice on when to seek help: a look back after half a year, a
 * specialist after a year. In each row the spread comes first, so a field that a row sets itself
 * would win over the one of `planning`; behind the row's own fields it would be the other way
 * round.
 */
const PLANNING: Rows<JourneyMilestone> = {
  0: {
    ...planning,
    title: "A good start",
    description: "Two things matter most now: folic acid, and a check-up for both of you.",
    mother_changes: "Nothing has to change at once. Write down the first day of each period.",
    tips: [advice.folicAcid, advice.medicines, `Stop tobacco and alcohol, both of you. ${HELPLINES.quit}`],
  },
  1: {
    ...planning,
    title: "The fertile days",
    description: "You can conceive on about six days of each cycle. Most couples need several months.",
    mother_changes: "On these days the fluid from the vagina is clear and stretches like raw egg white.",
    tips: [
      "Make love every two or three days. Then you need not count anything.",
      "Had a rubella or chickenpox vaccine? Wait one month before you try.",
      "Walk fast for 30 minutes on five days a week. Go together.",
      "For him: no tobacco, little or no alcohol, no hot baths, no muscle-building hormones.",
      "Have your teeth checked. X-rays and treatment are simplest before a pregnancy.",
    ],
  },
  6: {
    ...planning,
    title: "A first look back",
    description: "Are you 35 or older, or are your periods irregular? Then see a specialist now.",
    mother_changes: 'Hope and sadness may come with every period. "Any good news?" You owe nobody an answer.',
    tips: [
      advice.folicAcid,
      "Go to the doctor as a couple. The cause lies with the man as often as with the woman.",
      HELPLINES.talk,
    ],
  },
  12: {
    ...planning,
    title: "Time for a specialist",
    description: "About one couple in seven needs help to conceive. Often the treatment is simple.",
    mother_changes: "It is nobody's fault. Let nobody blame you or your partner.",
    tips: [
      "See a gynecologist together, and take all reports along.",
      "The first tests are a blood test for you and a semen test for him.",
      advice.folicAcid,
    ],
  },
};

/**
 * For the rows 0 and 1 of `RECOVERY`, so for the first two months. It has no `guideline_source`,
 * because these two rows name different ones; a further row that spreads it has to bring its own.
 * The order is by urgency again: three signs for 112, three for a hospital now, then those for a
 * doctor. `signs.harm` and `signs.sadness` are two steps of one thing, so the first stands high up
 * and the second at the end.
 */
const afterBirth = {
  warning_signs: [
    signs.collapse,
    "Clots as big as a lemon: call 112",
    signs.harm,
    signs.pressure,
    signs.wound,
    "One leg that is swollen and hurts, or you cannot pass urine: go to a hospital now",
    signs.breast,
    "Urine or motions that leak all the time: see a doctor today",
    signs.sadness,
  ],
  nutrition_tips: [
    "Eat one or two extra meals a day and drink at each feed. No food is forbidden because of the birth.",
    "Feeding hurts? Ask a nurse or your ASHA to watch. The mouth should take in much of the dark skin, not only the nipple.",
  ],
};

/**
 * For the rows 2, 6 and 12. Of the nine signs in `afterBirth` four remain; those on clots, the
 * wound, a swollen leg, leaking and high pressure end with month 1. The source is the same for the
 * three rows and can therefore stand here. A sign that should go on after the second month has to
 * be added here as well, since neither list is built from the other.
 */
const later = {
  guideline_source: "FOGSI/ACOG",
  warning_signs: [signs.collapse, signs.harm, signs.breast, signs.sadness],
  nutrition_tips: [
    "Have a full plate three times a day, with dal, egg, fish, meat, paneer or soya. Do not diet while you breastfeed.",
    "Have green leaves with lemon often. They help to refill your iron.",
  ],
} as const;

/**
 * Rows by month after the birth; the six weeks of row 1 fall into its month, and row 12 has no
 * end. The tips of each row begin with "Healing", "Mood" and "Contraception", in this order, and
 * row 2 adds "Work". The third follows the calendar closely: row 2 says that breastfeeding
 * protects only in the first six months, and row 6 that a sure method is needed now. If the key 6
 * moved to a later month, mothers would go on reading the first text when it no longer holds.
 */
const RECOVERY: Rows<JourneyMilestone> = {
  0: {
    ...afterBirth,
    title: "Rest and heal",
    description: "Rest, eat and be with your baby. All else can be done by others.",
    guideline_source: "WHO/FOGSI",
    mother_changes:
      "You bleed for up to six weeks, less from week to week. Your belly cramps when you feed, because the womb shrinks.",
    tips: [
      "Healing: clean stitches with plain water and dry them softly. After a caesarean lift nothing heavier than your baby.",
      "Mood: crying easily in the first two weeks is common and passes. If it stays longer, it can be treated.",
      "Contraception: you can get pregnant again before your first period. Ask now which method suits you.",
    ],
  },
  1: {
    ...afterBirth,
    title: "The six-week check",
    description: "This check-up is as important as those before the birth.",
    guideline_source: "FOGSI/ACOG",
    mother_changes: "The bleeding ends. You may lose urine when you cough. Exercises help.",
    tips: [
      "Healing: tighten the muscles that hold back urine, count to five, let go. Ten times, three times a day.",
      "Mood: tell the doctor how you really feel. You will not be judged.",
      "Contraception: choose a method before you make love again. Condoms, copper-T, the injection and some pills are safe while you breastfeed.",
    ],
  },
  2: {
    ...later,
    title: "Finding a rhythm",
    description: "Nights are short. Sleep when your baby sleeps, and leave the dishes.",
    mother_changes: "Much hair may fall out. It grows again. If love-making hurts, a water-based gel helps.",
    tips: [
      "Healing: walk every day. If you still lose urine, or see a ridge on your belly when you sit up, ask a physiotherapist.",
      "Mood: cannot sleep even when your baby sleeps? Tell a doctor. It can be a sign of depression.",
      "Contraception: breastfeeding protects only in the first six months, without a period, and if your baby gets nothing but the breast, day and night.",
      "Work: press out milk every three to four hours. Many employers must give you breaks, and larger ones a crèche.",
    ],
  },
  6: {
    ...later,
    title: "Your own health",
    description: "Check-ups are for you too, not only for your baby.",
    mother_changes: "Your period may come back. To stop breastfeeding, leave out one feed more each week.",
    tips: [
      "Healing: still tired all the time? Have your blood and thyroid tested. Does love-making still hurt? See a gynecologist.",
      `Mood: low mood can also begin now. It is never too late for help. ${HELPLINES.violence}`,
      "Contraception: you need a sure method now, also without a period. Missed a pill or a date? Use condoms and ask within three days.",
    ],
  },
  12: {
    ...later,
    title: "A year as a mother",
    description: "You carried, bore and raised a child through the first year. Be proud of yourself.",
    mother_changes: "Most women feel like themselves again. If you do not, tell a doctor.",
    tips: [
      "Healing: have your blood pressure, blood count and sugar checked once a year.",
      "Mood: go on asking for help. It is a strength.",
      "Contraception: would you like another baby? Wait until this one is two. Start folic acid three months before.",
    ],
  },
};

/** What a journey shows in this week of the pregnancy or, in all others, in this month. */
export function milestoneFor(type: JourneyType, at = 0): JourneyMilestone {
  // Gives the object of the table itself, not a copy, so whoever changes the result changes it for
  // later calls too. Without `at` it is row 0; month 4 gives row 1.
  if (type === "pre_pregnancy") return rowAt(PLANNING, at);
  // Here, too, the row comes straight from the table. `at` is in months: a caller who passes weeks
  // would get row 6 in the sixth week, in place of row 1 with its check-up.
  if (type === "postpartum") return rowAt(RECOVERY, at);
  // The one type that counts in weeks. What concerns the mother changes every few weeks, but the
  // size of the baby nearly every week, so they stand in two tables and are joined here.
  if (type === "pregnancy") {
    // In the weeks 41 and 42 this is still row 40 of `WOMB`. From week 43 on the row is empty and
    // both names are undefined, so no size or growth is claimed for a baby who may be born or
    // lost. The order of the pair matters: size first, then development.
    const [baby_size_comparison, baby_development] = rowAt(WOMB, at);
    // In week 26 this joins row 24 of `PREGNANCY` with row 26 of `WOMB`. The spread makes a new
    // object, so the table keeps its rows as they are. From week 43 on both fields exist with the
    // value undefined: test the value, not whether the key is there.
    return { ...rowAt(PREGNANCY, at), baby_size_comparison, baby_development };
  }
  // Whatever type is none of the three above ends here and is treated as a child, with `at` in
  // months. A new type of journey needs its own branch before this line, because the compiler
  // would not complain and the journey would show advice for a baby.
  const [skills, concern] = rowAt(SKILLS, at);
  // The steps of the two tables differ: `SKILLS` has a row for each month up to 24 and longer
  // steps after that, `BABY` ten rows in all. Month 7 takes row 7 of the one and row 6 of the
  // other, and month 40 takes row 36 of both.
  const stage = rowAt(BABY, at);
  // The texts of `SKILLS` are parts of sentences: the first follows "many", so it begins small and
  // has no full stop, and the second stands before a colon. Month 10 gives "At this age many
  // crawl, pull up, and pick up small things." The signs go into a new array, because several rows
  // share one list and a push would make it longer with each call. In month 7 the twelve signs of
  // `fromSixMonths` become thirteen, with the mildest at the end.
  return {
    ...stage,
    baby_development: `At this age many ${skills}.`,
    warning_signs: [...stage.warning_signs, `${concern}: see your doctor this month, early help works best`],
  };
}
