/*
 * Holds the checklist of health tasks for four kinds of journey as constant tables, and works out
 * where one task stands on a given day. The rows are built once, when the module loads, and are
 * gathered in one record under their journey type. A caller takes a row from there and hands it to
 * taskState with three dates: the zero point of the journey, the day its user began, and today.
 * The dates become weeks or months, depending on the row, and are compared with its span. Nothing
 * here records which tasks are done, so the caller has to keep that.
 */
import { monthsSince, weeksSince } from "@/domain/journey";
import type { GuidelineSource, JourneyType, TaskCategory, TaskPriority } from "@/domain/motherBaby";
import { HELPLINES } from "./helplines";
import type { TaskTemplate } from "./taskTemplate";

/**
 * Builds one row from the four fields that every task needs, given by position, and the others by
 * name. Omit keeps those four out of rest, since the spread comes last and would overwrite them.
 * The types let a row pass with neither weeks nor months, or with both, so whoever adds one must
 * set exactly one. Several tests go into test_name with a comma and a space between them: "Newborn
 * Screening, Hearing Test" stands for two. Each must match a catalogue name to the letter, or the
 * booking test fails. Ids must differ within a table, because the tests look a row up by id.
 */
const task = (
  id: string,
  category: TaskCategory,
  priority: TaskPriority,
  guideline_source: GuidelineSource,
  rest: Omit<TaskTemplate, "id" | "category" | "priority" | "guideline_source">,
): TaskTemplate => ({ id, category, priority, guideline_source, ...rest });

/**
 * Ends the description of four tasks that hand out iron: anc-iron-calcium, post-iron-calcium,
 * baby-iron and child-school-iron. The warning about children belongs in the mother's tasks too,
 * because her tablets lie in the same home. Nothing adds it by itself, so a new task with iron has
 * to put it into its own template string. The sentence has no space at either end; the template
 * sets the one before it. It must stay above the tables: they read it while the module loads, and
 * a const that is declared further down would throw at that moment.
 */
const lockIron = "Lock the iron away: a handful can kill a child.";

/**
 * Shared by the vaccine tasks at 6, 10 and 14 weeks, so a change here reaches all three. The later
 * vaccine rows do not carry it. It names no medicine and no dose but sends the parents to the
 * nurse for both, and this should stay so, because the text cannot know the baby's weight. Each of
 * the three rows puts its own advice first and this last, so that the reader ends on the signs
 * that call for a hospital. Like the iron warning, it has to be declared before the tables that
 * use it.
 */
const afterVaccines =
  "Fever is common in the two days after: ask the nurse what to give and how much. A limp baby, poor feeding, or three hours of crying? Go to a hospital now.";

/** In the order in which they come up; the checklist keeps it. */
const PLANNING: readonly TaskTemplate[] = [
  task("pre-folic-acid", "medication", "critical", "FOGSI/ACOG", {
    months: [0, 1, 24],
    title: "Take folic acid every day",
    description:
      "It protects your baby's brain and spine from the first days. Ask a doctor which tablet: diabetes, epilepsy or an earlier baby with a spine problem may call for a stronger one.",
    medication_name: "Folic acid",
  }),
  task("pre-check-up", "consultation", "critical", "FOGSI/ACOG", {
    months: [0, 1, 24],
    title: "Have a check-up, both of you",
    description:
      "Bring all your medicines, herbal ones too: some harm a baby in the first weeks. Never stop one on your own. Use contraception until the doctor says that it is safe to try. Tell about illnesses in both families, and whether you are related by blood.",
    doctor_specialty: "Gynecologist",
  }),
  task("pre-tests", "test", "high", "FOGSI", {
    months: [0, 2, 24],
    title: "Have your blood tested, both of you",
    description:
      "It shows weak blood, diabetes, thyroid trouble, infections, and blood diseases that you can pass on. Sugar or thyroid out of order? Use contraception until your doctor says that it is under control.",
    test_name:
      "Complete Blood Count (CBC), HbA1c, TSH, HIV Test, Syphilis Test (VDRL), Hepatitis B (HBsAg), Haemoglobin HPLC (Thalassaemia Screen)",
  }),
  task("pre-vaccines", "vaccination", "high", "FOGSI/ACOG", {
    months: [0, 3, 24],
    title: "Catch up on rubella, chickenpox and hepatitis B",
    description:
      "Rubella and chickenpox can harm a baby, and their vaccines cannot be given in pregnancy. Wait one month after them before you try to conceive.",
    vaccine_name: "MMR, Varicella, Hepatitis B",
  }),
  task("pre-tobacco-alcohol", "lifestyle", "high", "WHO/ACOG", {
    months: [0, 6],
    title: "Stop tobacco and alcohol, both of you",
    description: `They harm a baby from the first day. Choose a day and stop together. ${HELPLINES.quit}`,
  }),
  task("pre-food-movement", "nutrition", "medium", "WHO/FOGSI", {
    months: [1, 6],
    title: "Eat fresh food and move every day",
    description: "Have vegetables, fruit and dal or egg each day. Walk fast for 30 minutes on most days.",
  }),
  task("pre-specialist", "consultation", "high", "FOGSI/ACOG", {
    months: [6, 13, 36],
    title: "Not pregnant yet? See a specialist together",
    description:
      "Go after a year of trying. Go now if you are 35 or older, or your periods are irregular. It is nobody's fault. Have the first tests of both of you at the same time.",
    doctor_specialty: "Gynecologist",
    test_name: "Semen Analysis",
  }),
];

/**
 * All spans here are in weeks since the last period, not since conception. Some rows depend on
 * each other: anc-folic-acid ends with week 13 and anc-iron-calcium begins in week 14, so moving
 * one alone leaves a gap or an overlap, and the text names the week as well. The two Td rows begin
 * four weeks apart, in weeks 6 and 10, but the second comes due even if the first is still open.
 * Nothing filters by blood group either: an Rh-positive mother who does not mark anc-anti-d as
 * done sees it overdue from week 31 to week 42.
 */
const PREGNANCY: readonly TaskTemplate[] = [
  task("anc-folic-acid", "medication", "critical", "WHO/FOGSI", {
    weeks: [0, 13],
    title: "Take folic acid every day",
    description:
      "It protects your baby's brain and spine. Your doctor or health worker gives you the tablet. In week 14 the iron and folic acid tablet takes its place.",
    medication_name: "Folic acid",
  }),
  task("anc-first-visit", "consultation", "critical", "WHO/FOGSI", {
    weeks: [4, 12, 42],
    title: "Register your pregnancy and have the first check-up",
    description:
      "Go to your hospital, health centre or ASHA. Bring the card that you get to each visit. Not sure about this pregnancy? A doctor helps you in private. Never take pills from a shop to end it.",
    doctor_specialty: "Gynecologist",
  }),
  task("anc-danger-signs", "education", "critical", "WHO/FOGSI", {
    weeks: [4, 8, 42],
    title: "Learn the danger signs with your family",
    description: "Read the warning signs of this week together. Save 112 in all phones.",
  }),
  task("anc-medicines", "medication", "high", "FOGSI/ACOG", {
    weeks: [4, 8, 42],
    title: "Ask your doctor today about all your medicines",
    description:
      "Some can harm a baby, others must go on. Do not stop one on your own. Buy no painkiller yourself: ibuprofen and diclofenac can harm your baby.",
  }),
  task("anc-tobacco-alcohol", "lifestyle", "high", "WHO/ACOG", {
    weeks: [4, 20],
    title: "No tobacco, no alcohol, no smoke around you",
    description: `Ask those at home to smoke outside. Do you drink every day? Stop with a doctor, not alone. ${HELPLINES.quit}`,
  }),
  task("anc-first-tests", "test", "critical", "WHO/FOGSI", {
    weeks: [6, 12, 42],
    title: "Have your first blood and urine tests",
    description:
      "One visit is enough, free at government centres. Is a result out of order? See your doctor this week. With HIV, syphilis or hepatitis B give birth in a hospital: your baby needs protection in the first hours. Rh-negative? After any bleeding or a fall go to a hospital the same day. Diabetes? Do not drink the glucose water.",
    test_name: "First Pregnancy Tests",
  }),
  task("anc-thalassemia", "test", "high", "FOGSI", {
    weeks: [6, 12, 20],
    title: "Thalassemia and sickle cell test",
    description:
      "Healthy parents can pass on these blood diseases. If your test shows that you carry one, the father is tested in the same week.",
    test_name: "Haemoglobin HPLC (Thalassaemia Screen)",
  }),
  task("anc-first-td", "vaccination", "critical", "WHO/FOGSI", {
    weeks: [6, 14, 42],
    title: "First Td vaccine",
    description:
      "It protects you and your newborn from tetanus, and is free at every health centre. Two doses in a pregnancy of the last three years? Then one booster is enough.",
    vaccine_name: "Td-1 or Td booster",
  }),
  task("anc-early-scan", "test", "medium", "FOGSI/ACOG", {
    weeks: [7, 10],
    title: "Early scan",
    description:
      "It shows that the baby is in the womb, the heartbeat, and the due date. Pain or bleeding? Then do not wait for this date.",
    test_name: "Ultrasound Early Pregnancy",
  }),
  task("anc-pressure-risk", "consultation", "high", "FOGSI/ACOG", {
    weeks: [10, 15],
    title: "Ask about your risk of high blood pressure",
    description:
      "A small daily tablet can lower it, if it begins before week 16. Never start it on your own. Ask above all with a first baby, twins, diabetes, kidney trouble or high pressure before.",
    doctor_specialty: "Gynecologist",
  }),
  task("anc-second-td", "vaccination", "critical", "WHO/FOGSI", {
    weeks: [10, 20, 42],
    title: "Second Td vaccine",
    description: "Have it four weeks after the first. If you only needed a booster, mark this as done.",
    vaccine_name: "Td-2",
  }),
  task("anc-screening-scan", "test", "high", "FOGSI/ACOG", {
    weeks: [11, 13],
    title: "Scan and blood test of weeks 11 to 13",
    description:
      "They show your baby's age, twins, and the chance of some conditions. A raised chance is not a diagnosis: let a doctor explain it.",
    test_name: "Ultrasound NT Scan (Weeks 11 to 13), Double Marker Test",
  }),
  task("anc-iron-calcium", "medication", "critical", "WHO/FOGSI", {
    weeks: [14, 16, 42],
    title: "Start iron, folic acid and calcium tablets",
    description: `Health centres give them free. Take them every day as told, iron and calcium two hours apart. Ask for one deworming tablet too, never before week 14. ${lockIron}`,
    medication_name: "Iron and folic acid (IFA), calcium, albendazole",
  }),
  task("anc-extra-meal", "nutrition", "high", "WHO/FOGSI", {
    weeks: [14, 28],
    title: "Add one small meal a day",
    description: "Have dal and rice, curd and fruit, or egg and roti. The anganwadi gives extra food free.",
  }),
  task("anc-benefits", "education", "medium", "General", {
    weeks: [14, 30, 42],
    title: "Ask your ASHA for free care, money and leave",
    description:
      "On the 9th of each month doctors see pregnant women free in government hospitals. Many mothers also have a right to cash help, a free birth and up to 26 weeks of paid leave.",
  }),
  task("anc-flu", "vaccination", "medium", "FOGSI/ACOG", {
    weeks: [14, 28],
    title: "Flu vaccine",
    description:
      "Flu can be severe in pregnancy. The vaccine is safe in every month and also protects your newborn. It is not part of the free vaccines.",
    vaccine_name: "Influenza",
  }),
  task("anc-detailed-scan", "test", "critical", "FOGSI/ACOG", {
    weeks: [18, 20, 23],
    title: "Detailed scan of weeks 18 to 20",
    description:
      "It looks at your baby's heart, brain, spine and organs. Missed it? Call your doctor today. Nobody may ask for or tell the sex of the baby: the law forbids it.",
    test_name: "Ultrasound Anomaly Scan (Weeks 18 to 22)",
  }),
  task("anc-visit-20", "consultation", "high", "WHO/FOGSI", {
    weeks: [20, 21, 24],
    title: "Check-up in week 20",
    description: "Have your blood pressure, weight and womb checked. Bring the report of the scan.",
    doctor_specialty: "Gynecologist",
  }),
  task("anc-first-movements", "milestone", "medium", "FOGSI/ACOG", {
    weeks: [18, 24],
    title: "You feel your baby move",
    description:
      "It begins like bubbles or a flutter. Nothing felt by week 24? See your doctor the same day.",
  }),
  task("anc-visit-26", "test", "critical", "FOGSI", {
    weeks: [24, 28, 42],
    title: "Second sugar test, and a check-up",
    description:
      "Pregnancy diabetes mostly begins now, and you do not feel it. Go also if the first test was fine, four weeks after it or later. Do you already have diabetes? Then only have the check-up, with blood pressure and urine.",
    test_name: "Glucose Tolerance Test (75 g)",
    doctor_specialty: "Gynecologist",
  }),
  task("anc-anti-d", "test", "critical", "FOGSI/ACOG", {
    weeks: [26, 30, 42],
    title: "Rh-negative? Antibody test, then anti-D injection",
    description:
      "The injection of week 28 protects this baby and the next one. After any bleeding or a fall ask for it the same day. Rh-positive mothers mark this as done.",
    test_name: "Indirect Coombs Test (ICT)",
    medication_name: "Anti-D immunoglobulin",
  }),
  task("anc-tdap", "vaccination", "medium", "FOGSI/ACOG", {
    weeks: [27, 36],
    title: "Ask about the whooping cough vaccine",
    description:
      "Newborns can die of whooping cough, and are too young for their own vaccine. Yours is not part of the free vaccines.",
    vaccine_name: "Tdap",
  }),
  task("anc-daily-movements", "lifestyle", "critical", "FOGSI/ACOG", {
    weeks: [28, 30, 42],
    title: "Know how your baby moves each day",
    description:
      "A baby in trouble often moves less. Less than usual? Go to the hospital at once, also at night. You never disturb anyone.",
  }),
  task("anc-birth-plan", "hospital", "critical", "WHO/FOGSI", {
    weeks: [28, 34, 42],
    title: "Choose your hospital and plan the way there",
    description:
      "Ask: is there a doctor at night, blood, an operation room, and care for newborns? Twins, an earlier caesarean or high blood pressure need a big hospital. Write down: car and driver, 108 or 102 for a free ambulance, two blood donors, who stays with the children.",
  }),
  task("anc-visit-30", "consultation", "high", "WHO/FOGSI", {
    weeks: [30, 32, 42],
    title: "Check-up and blood count in week 30",
    description:
      "There is still time to make your blood strong before the birth. If iron tablets do not help, there are other ways.",
    doctor_specialty: "Gynecologist",
    test_name: "Complete Blood Count (CBC)",
  }),
  task("anc-visit-34", "consultation", "high", "WHO/FOGSI", {
    weeks: [34, 35],
    title: "Check-up in week 34",
    description:
      "High blood pressure is most common in these last weeks. Tell the doctor about headaches, swelling or itching. Ask whether you need a growth scan.",
    doctor_specialty: "Gynecologist",
    test_name: "Ultrasound Growth Scan",
  }),
  task("anc-labour-signs", "hospital", "critical", "FOGSI/ACOG", {
    weeks: [34, 36, 42],
    title: "Pack your bag and learn when to go",
    description:
      "Go with pains every 5 minutes for an hour, when the water breaks, with bleeding, or when your baby moves less. Before week 37, far away, or a caesarean before? Go with the first regular pains. Pack your card, reports, Aadhaar, clothes for both of you, pads and charger.",
  }),
  task("anc-visit-36", "consultation", "high", "WHO/FOGSI", {
    weeks: [36, 37],
    title: "Check-up in week 36",
    description:
      "The doctor feels how your baby lies and plans the birth with you. Had a caesarean before? Ask what is safest this time. Ask about contraception too: a copper-T can be put in right after the birth.",
    doctor_specialty: "Gynecologist",
  }),
  task("anc-visit-38", "consultation", "high", "WHO/FOGSI", {
    weeks: [38, 39],
    title: "Check-up in week 38",
    description: "Have your blood pressure and your baby's heartbeat checked, also if you feel well.",
    doctor_specialty: "Gynecologist",
  }),
  task("anc-visit-40", "consultation", "critical", "WHO/FOGSI", {
    weeks: [40, 40, 43],
    title: "Check-up in week 40",
    description:
      "Your baby needs a closer watch now. Agree on a day to start labour, should it not begin by itself. That is mostly in week 41.",
    doctor_specialty: "Gynecologist",
  }),
  task("anc-past-date", "hospital", "critical", "WHO/FOGSI", {
    weeks: [41, 41, 43],
    title: "One week past the date: go to your hospital",
    description:
      "Waiting longer is a risk for your baby. Go also without pains, and ask for a date for the birth.",
  }),
];

/**
 * Time counts from the birth here. Most rows use weeks, but post-cervix and post-yearly-check use
 * months, which works because taskState picks the unit row by row. A week is the finest step, so
 * limits in hours or days can stand only in the text: post-anti-d with [0, 0, 1] is due throughout
 * week 0 and overdue in week 1, while its title says 72 hours. Rows with two values, such as
 * post-mood with [2, 26], stay due to their end and then drop out. Tasks for some mothers only,
 * such as post-glucose, ask the others to mark them as done.
 */
const RECOVERY: readonly TaskTemplate[] = [
  task("post-stay", "hospital", "critical", "WHO/FOGSI", {
    weeks: [0, 0],
    title: "Stay in the hospital for 48 hours",
    description:
      "Most dangerous bleeding happens in the first day, when help must be near. Born at home? Let a health worker see you both today.",
  }),
  task("post-danger-signs", "education", "critical", "WHO/FOGSI", {
    weeks: [0, 0, 6],
    title: "Learn the danger signs after a birth",
    description:
      "Read the warning signs with someone at home. Bleeding, high blood pressure and infection can still come weeks later.",
  }),
  task("post-anti-d", "medication", "critical", "FOGSI/ACOG", {
    weeks: [0, 0, 1],
    title: "Rh-negative? Anti-D within 72 hours",
    description:
      "If your baby is Rh-positive, you need the injection before you go home. It protects your next baby. Forgotten? Go back for it today. Rh-positive mothers mark this as done.",
    medication_name: "Anti-D immunoglobulin",
  }),
  task("post-pressure-check", "consultation", "critical", "FOGSI/ACOG", {
    weeks: [0, 1, 3],
    title: "Blood pressure check on day 3 and day 7",
    description:
      "It is often highest in these days. Let your ASHA, nurse or doctor measure it, and look at your stitches and your baby.",
    doctor_specialty: "Gynecologist",
  }),
  task("post-breastfeeding-help", "consultation", "high", "WHO", {
    weeks: [0, 6],
    title: "Let someone watch a feed",
    description:
      "Sore nipples and too little milk mostly come from how the baby holds the breast. A nurse or your ASHA can help in minutes, also to feed safely in another way.",
    doctor_specialty: "Pediatrician",
  }),
  task("post-iron-calcium", "medication", "high", "WHO/FOGSI", {
    weeks: [0, 2, 26],
    title: "Go on with iron and calcium for six months",
    description: `Take both daily as told, two hours apart. Health centres give them free. ${lockIron}`,
    medication_name: "Iron and folic acid, calcium",
  }),
  task("post-rest", "lifestyle", "high", "General", {
    weeks: [0, 6],
    title: "Hand over two jobs at home",
    description:
      "Ask for cooking and washing first. Get up and walk a little every day, so that no blood clots form.",
  }),
  task("post-mood", "consultation", "critical", "FOGSI/ACOG", {
    weeks: [2, 26],
    title: "How are you, really?",
    description: `Sad, empty, afraid or angry on most days for two weeks? See a doctor. One mother in five falls ill with depression. It is nobody's fault and can be treated. ${HELPLINES.talk}`,
    doctor_specialty: "Psychiatrist",
  }),
  task("post-contraception", "consultation", "high", "WHO/FOGSI", {
    weeks: [3, 16],
    title: "Choose a contraceptive",
    description:
      "You can get pregnant before your first period. Your body needs two years until the next pregnancy. Ask which methods are safe while you breastfeed. You choose.",
    doctor_specialty: "Gynecologist",
  }),
  task("post-six-week-check", "consultation", "critical", "WHO/FOGSI", {
    weeks: [5, 7, 26],
    title: "Check-up and blood count six weeks after the birth",
    description:
      "It shows whether womb, stitches, blood pressure, blood and mood are well again. Go with your baby: vaccines are due on the same day.",
    doctor_specialty: "Gynecologist",
    test_name: "Complete Blood Count (CBC)",
  }),
  task("post-glucose", "test", "high", "FOGSI/ACOG", {
    weeks: [6, 12, 52],
    title: "Diabetes in pregnancy? Test your sugar again",
    description:
      "For some mothers it stays, without any sign. Test once now, then every year. If you had no diabetes, mark this as done.",
    test_name: "Glucose Tolerance Test (75 g)",
  }),
  task("post-own-vaccines", "vaccination", "medium", "FOGSI/ACOG", {
    weeks: [6, 16],
    title: "Catch up on your own vaccines",
    description:
      "Rubella and chickenpox vaccines are safe while you breastfeed. Do not get pregnant in the month after them.",
    vaccine_name: "MMR, Varicella",
  }),
  task("post-cervix", "test", "medium", "WHO/FOGSI", {
    months: [3, 12],
    title: "Aged 30 or more? Cervical cancer test",
    description:
      "It finds changes years before they become cancer, and is free at many health centres. Tested in the last five years? Then mark it as done.",
    test_name: "HPV Test or Pap Smear",
  }),
  task("post-yearly-check", "consultation", "medium", "FOGSI/ACOG", {
    months: [11, 13, 24],
    title: "Your check-up after one year",
    description:
      "Have blood pressure, sugar and blood count checked, above all if one was out of order in pregnancy.",
    doctor_specialty: "General Physician",
  }),
];

/**
 * Rows count in weeks up to the vaccines at 14 weeks, and in months from the first food on. Many
 * third values end just before a birthday: 59 months is the last before the fifth, 83 before the
 * seventh, 131 before the eleventh. So baby-9-month-vaccines with [9, 11, 59] is due in months 9
 * to 11, overdue from 12 to 59 and gone at 60. Check-ups hand over without overlap:
 * baby-development-18 ends with month 23, baby-development-24 runs from 24 to 35, and
 * child-check-3 begins at 36. Spans stay fixed when a vaccine comes late, so the text must explain
 * the shift.
 */
const BABY: readonly TaskTemplate[] = [
  task("baby-first-feed", "nutrition", "critical", "WHO", {
    weeks: [0, 0],
    title: "Breastfeed within the first hour",
    description:
      "The first yellow milk protects against illness. Ask for your baby on your bare chest, also after a caesarean. Was it not possible? Begin as soon as you can.",
  }),
  task("baby-birth-vaccines", "vaccination", "critical", "IAP", {
    weeks: [0, 0, 51],
    title: "Vaccines at birth",
    description:
      "Hepatitis B must come within 24 hours, the polio drops within 15 days, BCG within a year. Do you have hepatitis B yourself? Then your baby also needs antibodies within 12 hours.",
    vaccine_name: "BCG, OPV-0, Hepatitis B birth dose",
  }),
  task("baby-newborn-check", "consultation", "critical", "IAP", {
    weeks: [0, 0, 12],
    title: "Full check and vitamin K before going home",
    description:
      "Without the vitamin K injection some newborns bleed into the brain. Ask whether your baby had it, above all after a birth at home. If not, see a doctor today.",
    doctor_specialty: "Pediatrician",
    medication_name: "Vitamin K",
  }),
  task("baby-first-tests", "test", "high", "IAP", {
    weeks: [0, 4, 25],
    title: "Blood test and hearing test",
    description:
      "They find a weak thyroid, rare illnesses and bad hearing in time to help. Have the blood test in the first week, the hearing test in the first month.",
    test_name: "Newborn Screening, Hearing Test",
  }),
  task("baby-jaundice-check", "consultation", "critical", "IAP", {
    weeks: [0, 0, 2],
    title: "Check for jaundice and weight on day 3 to 5",
    description:
      "Many babies turn yellow. A few need light treatment to protect the brain. Sunlight is no treatment. See a doctor, or your ASHA: she also comes to your home free of charge.",
    doctor_specialty: "Pediatrician",
  }),
  task("baby-vitamin-d", "medication", "high", "IAP", {
    weeks: [0, 2, 51],
    title: "Start vitamin D drops",
    description: "Give exactly as many as your doctor says, until the first birthday. Too much is harmful.",
    medication_name: "Vitamin D",
  }),
  task("baby-birth-certificate", "education", "high", "General", {
    weeks: [0, 2, 51],
    title: "Register the birth within 21 days",
    description: "Ask the hospital whether it has sent the form. A name can be added later.",
  }),
  task("baby-early-eyes", "consultation", "critical", "IAP", {
    weeks: [2, 4, 8],
    title: "Born early or under 2 kg? Eye check before day 30",
    description:
      "Babies born before week 34 or under 2 kg, and others whom the doctor names, can go blind within weeks. Treatment in time saves the sight. Very early babies need the check sooner. For all others mark it as done.",
    doctor_specialty: "Eye specialist",
  }),
  task("baby-6-week-vaccines", "vaccination", "critical", "IAP", {
    weeks: [6, 7, 51],
    title: "Vaccines and check-up at 6 weeks",
    description: `The vaccines are free at your health centre. A mild cold is no reason to wait. ${afterVaccines}`,
    vaccine_name: "OPV-1, Pentavalent-1, Rotavirus-1, fIPV-1, PCV-1",
    doctor_specialty: "Pediatrician",
  }),
  task("baby-10-week-vaccines", "vaccination", "critical", "IAP", {
    weeks: [10, 11, 51],
    title: "Vaccines at 10 weeks",
    description: `Four weeks must lie between the doses. If one came late, the next one moves too. ${afterVaccines}`,
    vaccine_name: "OPV-2, Pentavalent-2, Rotavirus-2",
  }),
  task("baby-14-week-vaccines", "vaccination", "critical", "IAP", {
    weeks: [14, 15, 51],
    title: "Vaccines at 14 weeks",
    description: `Let your baby be weighed and measured too. ${afterVaccines}`,
    vaccine_name: "OPV-3, Pentavalent-3, Rotavirus-3, fIPV-2, PCV-2",
  }),
  task("baby-first-food", "nutrition", "critical", "WHO", {
    months: [6, 6, 11],
    title: "Start food at six months",
    description: "Begin with 2 to 3 spoons of thick, mashed food, twice a day. Go on breastfeeding.",
  }),
  task("baby-iron", "medication", "high", "WHO", {
    months: [6, 7, 59],
    title: "Start iron syrup",
    description: `Your ASHA brings it free and shows you how much, twice a week. Ask a doctor first if your baby was born early or small, is very thin, or has thalassemia. ${lockIron}`,
    medication_name: "Iron and folic acid syrup",
  }),
  task("baby-ors-zinc", "medication", "critical", "WHO", {
    months: [6, 7, 59],
    title: "Keep ORS and zinc at home for loose motions",
    description:
      "Loose motions can dry out a small child within hours. Mix the whole packet with as much clean water as it says. Give sips after each loose motion, and go on feeding. Give the zinc for all 14 days.",
    medication_name: "ORS and zinc",
  }),
  task("baby-growth-6", "consultation", "high", "IAP", {
    months: [6, 7, 8],
    title: "Growth and health check at 6 months",
    description: "Growth often slows when food begins. It can be put right quickly.",
    doctor_specialty: "Pediatrician",
  }),
  task("baby-extra-vaccines-6", "vaccination", "low", "IAP", {
    months: [6, 11],
    title: "Ask about flu and typhoid vaccines",
    description: "Pediatricians advise them besides the free vaccines. The free ones come first.",
    vaccine_name: "Influenza, Typhoid (TCV)",
  }),
  task("baby-safe-home", "lifestyle", "high", "AAP", {
    months: [6, 10],
    title: "Make your home safe for a crawling baby",
    description:
      "Kneel down and look around. Lock away medicines, cleaners and kerosene. Cover sockets, empty buckets, keep hot pots at the back.",
  }),
  task("baby-9-month-vaccines", "vaccination", "critical", "IAP", {
    months: [9, 11, 59],
    title: "Vaccines, vitamin A and check-up at 9 months",
    description:
      "Measles can kill small children. Go as soon as your baby is nine months old. Too late? Go all the same, before the fifth birthday. Give no more vitamin A at home.",
    vaccine_name: "MR-1, fIPV-3, PCV booster, JE-1 (some districts)",
    medication_name: "Vitamin A",
    doctor_specialty: "Pediatrician",
  }),
  task("baby-vaccine-card-12", "vaccination", "high", "IAP", {
    months: [12, 14, 59],
    title: "Is every vaccine of the first year given?",
    description:
      "Show the card at your health centre. They plan what is missing. On polio days let your child have the drops each time, until the fifth birthday.",
  }),
  task("baby-blood-count", "test", "medium", "AAP", {
    months: [12, 15],
    title: "Test for weak blood at one year",
    description:
      "Too little iron slows down growth and learning. Let a dentist see the first teeth this year too.",
    test_name: "Complete Blood Count (CBC)",
  }),
  task("baby-deworming", "medication", "medium", "WHO", {
    months: [12, 17, 59],
    title: "Deworming in February and August",
    description:
      "The anganwadi gives it free, twice a year. The tablet must be crushed: never give it whole.",
    medication_name: "Albendazole",
  }),
  task("baby-extra-vaccines-12", "vaccination", "low", "IAP", {
    months: [12, 18],
    title: "Ask about hepatitis A and chickenpox vaccines",
    description: "Pediatricians advise them besides the free vaccines.",
    vaccine_name: "Hepatitis A, Varicella",
  }),
  task("baby-booster-vaccines", "vaccination", "critical", "IAP", {
    months: [16, 23, 59],
    title: "Vaccines and vitamin A at 16 to 24 months",
    description:
      "They renew the protection before it fades. Vitamin A comes again every six months until the age of five, the next vaccines at five years.",
    vaccine_name: "MR-2, DPT booster-1, OPV booster, JE-2 (some districts)",
    medication_name: "Vitamin A",
  }),
  task("baby-development-18", "consultation", "high", "AAP", {
    months: [18, 19, 23],
    title: "Development check at 18 months",
    description:
      "Autism and delays can be seen at this age. Early help works best. Say also what you are not sure of.",
    doctor_specialty: "Pediatrician",
  }),
  task("baby-development-24", "consultation", "high", "AAP", {
    months: [24, 25, 35],
    title: "Health and development check at two years",
    description: "Bring the vaccine card. Ask whether a vaccine, vitamin A or deworming is missing.",
    doctor_specialty: "Pediatrician",
  }),
  task("child-check-3", "consultation", "medium", "IAP", {
    months: [36, 38, 47],
    title: "Health check at three years",
    description:
      "Have growth, blood pressure, teeth and speech looked at. Vitamin A goes on every six months until five.",
    doctor_specialty: "Pediatrician",
  }),
  task("child-eyes-ears", "consultation", "high", "AAP", {
    months: [42, 48, 83],
    title: "Eye and hearing test before school",
    description:
      "A weak eye can only be trained while a child is small. Squint, or a white or dull pupil? Go this week.",
    doctor_specialty: "Eye specialist",
    test_name: "Hearing Test",
  }),
  task("child-vaccines-5", "vaccination", "critical", "IAP", {
    months: [60, 71, 83],
    title: "Vaccine at five to six years",
    description:
      "Free at your health centre. Pediatricians also advise a third dose against measles and mumps, and a second one against chickenpox.",
    vaccine_name: "DPT booster-2",
  }),
  task("child-school-iron", "medication", "medium", "WHO", {
    months: [60, 66, 119],
    title: "Iron each week, deworming twice a year",
    description: `Schools and anganwadis give both free. Ask a doctor first if your child has thalassemia. ${lockIron}`,
    medication_name: "Iron and folic acid, albendazole",
  }),
  task("child-check-7", "consultation", "medium", "IAP", {
    months: [84, 87, 107],
    title: "Health check at seven years",
    description: "Have growth, blood pressure, eyes and teeth looked at. Say how things go at school.",
    doctor_specialty: "Pediatrician",
  }),
  task("child-hpv", "vaccination", "medium", "IAP", {
    months: [108, 119, 131],
    title: "Ask about the HPV vaccine",
    description:
      "Given before the age of 15, two doses protect girls from cervical cancer. Boys can have it too.",
    vaccine_name: "HPV",
  }),
  task("child-td-10", "vaccination", "high", "IAP", {
    months: [120, 123, 131],
    title: "Td vaccine at ten years",
    description:
      "It renews the protection from tetanus and diphtheria. Schools and health centres give it free.",
    vaccine_name: "Td",
  }),
];

/**
 * The Record type makes the compiler ask for a table as soon as JourneyType gains a member, and
 * refuse a key that is not one. The booking test walks over all values, so the test names of a new
 * table are checked without further work. Callers share these arrays and their rows. The arrays
 * are readonly to the compiler, but the fields of a row are not, so writing to one would change
 * the task for everyone in the same process; copy a row before you alter it. The zero date must
 * fit the key: the last period for pregnancy, the birth for postpartum and baby_tracking.
 */
export const TASKS: Record<JourneyType, readonly TaskTemplate[]> = {
  pregnancy: PREGNANCY,
  baby_tracking: BABY,
  pre_pregnancy: PLANNING,
  postpartum: RECOVERY,
};

/**
 * Where an open task stands; nothing once it no longer helps. Whoever starts a journey after the task's time
 * finds it due, not overdue.
 */
export function taskState(
  { weeks, months }: Pick<TaskTemplate, "weeks" | "months">,
  zero: string,
  started: string,
  today: string,
) {
  // Chosen once and used for both today and the start day, so the two counts share the unit of the
  // span. Weeks win over months here and must also win in the next line. If the two lines
  // disagreed, a span in months would be measured in weeks: baby-iron with [6, 7, 59] would come
  // due for a baby of six weeks instead of six months. Testing for truth is enough, because a span
  // is an array and even [0, 0] counts as present.
  const since = weeks ? weeksSince : monthsSince;
  // Without a third value the end of the due time is also the end of the task, so such a row can
  // never be overdue: anc-early-scan with [7, 10] is due up to week 10 and gone in week 11, while
  // anc-first-tests with [6, 12, 42] lives on until week 42. The default can use "to" because that
  // is bound earlier in the same pattern. The three values must not fall: a third one below the
  // second would end the task while it is still due. The last fallback serves a row with no span,
  // which is then due in month 0 alone.
  const [from, to, helpsUntil = to] = weeks ?? months ?? [0, 0];
  // The position in the journey itself, not the time since its user joined: whoever joins in week
  // 18 is in week 18, not in week 0. From 2026-10-01 to 2027-02-20 are 142 days, so 20 full weeks.
  // The start day plays no part until the last line. Today comes from the caller and no clock is
  // read here, so the tests can ask about any day, and a caller that goes through a whole
  // checklist should pass the same day for all its rows.
  const now = since(zero, today);
  // The end is inclusive: anc-first-tests is still open in week 42 and returns undefined from week
  // 43 on. Undefined is a normal answer, meaning that the task has no place among the open ones
  // any more, so callers must handle it beside the three states. This check has to come before the
  // last line, which looks at the second value but not at the third; without it a task that was
  // missed would stay overdue for good. It holds for tasks that were due as well as for overdue
  // ones.
  if (now > helpsUntil) return undefined;
  // The first week or month of the span already counts as due: anc-screening-scan with [11, 13] is
  // upcoming in week 10 and due in week 11. A row that begins at 0, such as post-stay, is
  // therefore due from the zero day on and skips this state. Past this line the count lies between
  // the first value and the last one, both included, so what remains to decide is whether the task
  // is late.
  if (now < from) return "upcoming";
  // Overdue needs two things: the due time has passed, and the user had joined before it ended.
  // Take anc-first-tests, due up to week 12, on a day in week 20. Someone who began on 2026-10-10,
  // in week 1, could have done it in time and sees it overdue. Someone who began on 2027-02-10,
  // 132 days or 18 full weeks in, sees it due, and this stays so through week 42. Joining in the
  // last due week counts as in time: a start in week 12 makes the task overdue from week 13. The
  // start is counted only when the due time is over.
  return now > to && since(zero, started) <= to ? "overdue" : "due";
}
