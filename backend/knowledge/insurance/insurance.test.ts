import { answerInsuranceQuestion } from "./answers";
import { looksLikePolicy, missingPages, readPolicy } from "./policy";
import { recommendCover } from "./recommend";

const paper = `Nilgagan General Insurance Company Limited
Family Floater Health Policy Schedule
Policy No: HF/2026/004412
Sum Insured: Rs 5,00,000
Premium paid: Rs 18,450
Policy period: 01/04/2026 to 31/03/2027
Maternity expenses are covered up to Rs 50,000 after a waiting period of 24 months.
Helpline 1800 555 0100
Page 1 of 3`;
const policy = readPolicy(paper);

/** The facts and lists of a policy alone. */
const factsOf = (text: string) => {
  const { said: _, firstDay: __, ...facts } = readPolicy(text);
  return facts;
};

test("a policy is read as it is printed, and a bill is none", () => {
  expect(policy).toMatchObject({
    provider: "Nilgagan General Insurance Company Limited",
    policyNumber: "HF/2026/004412",
    sumInsured: "₹5,00,000",
    premium: "₹18,450",
    validTo: "31 Mar 2027",
  });
  expect(readPolicy("Net Premium Rs. 21,500.00\nGST (18%) Rs. 3,870\nTotal Premium Rs. 25,370").premium).toBe(
    "₹25,370",
  );
  expect([looksLikePolicy(paper), looksLikePolicy("Hospital bill. Insurance: yes")]).toEqual([true, false]);
  expect(missingPages(paper)).toEqual([2, 3]);
});

test.each([
  [
    "Benefit                    Sum insured    Excess\nStay in hospital           USD 60,000     USD 90\nOut-patient visits         Included       USD 90\nAmbulance                  USD 400        USD 90\nLost spectacles            USD 60         USD 10",
    { exclusions: undefined },
  ],
  [
    "Waiting periods\nTwo years     Glaucoma, varicocele\nThree years   Spine surgery",
    {
      waitingPeriods: [
        "Waiting period: Two years: Glaucoma, varicocele",
        "Waiting period: Three years: Spine surgery",
      ],
    },
  ],
  ["Cover: 01.05.2022 to 30.04.2026, prolonged until 31.10.2026", { validTo: "31 Oct 2026" }],
  [
    "Your cover started on 24 May 2025 and was renewed on 24 May 2026. It runs for a year.",
    { validTo: undefined },
  ],
  ["Renewed on 14/05/2026. Previous period: 14/05/2025 to 13/05/2026", { validTo: undefined }],
  [
    "Your policy ended on 12 December 2026 and was renewed the same day until 12 December 2027.",
    { validTo: "12 Dec 2027" },
  ],
  ["पुरानी बीमारी पहले दिन से शामिल", { coverageDetails: ["पुरानी बीमारी पहले दिन से शामिल"] }],
  ["Limits: room: single; eye: Rs 50,000; co-pay: nil", { limits: expect.arrayContaining(["co-pay: nil"]) }],
  [
    "Ajmer office   Phone: 0145-2420011\nFor a cashless stay ring 022 4100 4100 at any time.",
    { helpline: "022 4100 4100" },
  ],
  ["Hospital desk: ring 1800 2200, day and night.", { helpline: "1800 2200" }],
  ["Top up\n10 lakh deductible. 40 lakh cover.", { deductible: "₹10,00,000" }],
  [
    "Family card\nTreatment is free up to Rs 50,000 a year\nTravel Rs 100 each time, at most Rs 1,000 a year",
    { sumInsured: "₹50,000", premium: undefined },
  ],
  [
    "Sum insured: Rs 5,00,000\nMore cover for you\nCover of Rs 8,00,000: premium Rs 14,310\nCover of Rs 12,00,000: premium Rs 17,940",
    { premium: "Look at your paper" },
  ],
  ["Health Card No.: MP KSY 0331 72", { policyNumber: "MP KSY 0331 72" }],
  [
    "Accident Shield\nPremium: Rs. 310\nEvent                   Amount\nDeath by accident       Rs. 6,00,000\nTotal disability      Rs. 6,00,000\nPartial disability      Rs. 6,00,000\nParalysis      Rs. 6,00,000\nBills      Rs. 40,000\nWedding of a daughter   Rs. 1,50,000",
    { sumInsured: "₹6,00,000" },
  ],
  [
    "All waiting periods and the exclusion of old illnesses are deleted\nDelivery up to Rs. 30,000",
    { coverageDetails: ["Delivery up to Rs. 30,000"] },
  ],
])("what an ordinary paper says is neither turned round nor lost: %j", (text, facts) => {
  const read = readPolicy(`Lotus Health Insurance Ltd\n${text}`);
  expect({ exclusions: undefined, premium: undefined, validTo: undefined, ...read }).toMatchObject(facts);
});

test.each([
  [
    "Critical Illness Policy\nSum insured: Rs 8,00,000\nIllnesses covered\nStroke\nComa",
    "Papa had a stroke, how much do we get?",
    "₹8,00,000",
  ],
  [
    "Notify the insurer on the first day of a stay.\nHelpline 1800 555 0100",
    "Papa goes into hospital tomorrow, do we have to notify somebody?",
    "1800 555 0100",
  ],
  [
    "Benefits\nPast illnesses: Covered from day 1\nTeeth: Covered after an accident",
    "Papa had a stroke long ago and his arm is weak again, will they pay",
    "• Past illnesses: Covered from day 1",
  ],
  [
    "Sum insured: Rs 4,00,000\nLimits\nRoom rent: 1% of sum insured per day",
    "they want 6000 a day for the room",
    "Of ₹4,00,000, 1% is ₹4,000.",
  ],
  [
    "Sum insured: Rs 4,00,000\nLimits\nRoom rent: 1% of sum insured, max 3000 a day",
    "how much for the room",
    "max 3000 a day\n\nIf you take a costlier room",
  ],
  [
    "Critical Illness Policy\nSum insured: Rs 4,00,000\nIllnesses covered\nStroke\nAngioplasty: 20% of the sum insured",
    "how much do I get for angioplasty",
    "Of ₹4,00,000, 20% is ₹80,000.",
  ],
  [
    "Critical Illness Plan\nSum assured: Rs 4,00,000\nWe pay once if one of these is found and the life assured lives for 30 days after it:\n1. Cancer of specified severity\n2. Stroke\nEarly cancer: 25% of the sum assured",
    "the doctor found breast cancer, how much do I get",
    "₹4,00,000 in a policy year.\nYour policy says:\n• Cancer of specified severity",
  ],
  [
    "Sum assured on death Rs 50,00,000\nAccidental death     Rs 25,00,000\nCritical illness     Rs 10,00,000",
    "he died of a heart attack",
    "• Sum assured on death Rs 50,00,000",
  ],
  [
    "What you get     Operations: Rs 75,000 a year\n                 Parents: half of this amount\nNot for          Teeth\nRetired?         You stay insured for life.",
    "papa needs a bypass, how much will they give",
    "Parents: half of this amount",
  ],
  [
    "                    until 30.09.2026       from 01.10.2026\nSum insured         3,00,000               5,00,000\nRoom a day          3,000                  5,000",
    "which room can we take",
    "Room a day: 5,000",
  ],
  [
    "Travel medical cover\nBenefit          Limit\nDental care      250\nMedical expenses      100,000\nAll amounts are in euros.",
    "my son has appendicitis in Belgium, what is the limit",
    "All amounts are in euros",
  ],
  [
    "Name        Relation   Insured since\nDev Rao     Self       14/08/2022\nTara Rao    Wife       14/08/2025\nWaiting periods\nHernia: 24 months",
    "Dev needs his hernia operated",
    "Counted from 14 Aug 2022",
  ],
  [
    "Limits\nCo-payment of 20% on each claim\nClaims\nCashless stay: call 1800 555 0100",
    "the hospital asks for a deposit although it is cashless, why",
    "Co-payment of 20%",
  ],
  [
    "Members\nAsha Rao (Self), Ravi Rao (Husband)\nShow this card at the hospital.",
    "can my mother-in-law use this card",
    "Ravi Rao (Husband)",
  ],
  [
    "2. Definitions\n2.1 Grace period means the 30 days following the due date.\n2.2 Hospital means a place with ten beds.\nBenefits\nAmbulance: Rs 900\nTests: Rs 500",
    "I forgot to pay in time, is all lost",
    "the 30 days following the due date",
  ],
  [
    "Benefits\nHospital stay\nWaiting periods\nHernia: 24 months",
    "when does this policy end",
    "I did not find this in the pages",
  ],
  [
    "Accident cover for pupils\nDeath by accident: Rs 1,00,000\nConditions\nNo claim for sickness of any kind.",
    "Tara has typhoid, does the school's insurance help",
    "No claim for sickness of any kind",
  ],
  [
    "Name        Relation   Insured since\nDev Rao     Self       14/08/2022\nTara Rao    Mother     14/08/2025\nWaiting periods\nHernia: 24 months",
    "Is a hernia operation paid?",
    "each one's own first day",
  ],
  [
    "Name        Relation   Insured since\nDev Rao     Self       14/08/2022\nTara Rao    Mother     new\nWaiting periods\nHernia: 24 months",
    "Is a hernia operation paid?",
    "each one's own first day",
  ],
  [
    "Benefits\nHospital stay: 24 hours or more\nWaiting periods\nHernia: 24 months\nOld illnesses: 36 months",
    "Are dentures paid?",
    "I did not find this by name",
  ],
  [
    "Benefits\nHospital stay\nWaiting periods\nHernia: 24 months\nLimits\nCo-payment of 20% for persons above 60 years",
    "Is my father's hernia operation covered?",
    "Co-payment of 20%",
  ],
  [
    "Benefits\nHospital stay in a network hospital\nFor a planned stay go to our network.\nIn an emergency any hospital will do.",
    "she fainted and we ran to the nearest hospital, it is not on their list",
    "says:\n• In an emergency any hospital will do.",
  ],
  [
    "Benefits\nHospital stay\nNot covered\nChildren\nCosmetic surgery",
    "my little girl has a fever",
    "Not covered: Children",
  ],
  [
    "Critical Illness Policy\nIllnesses covered\nCancer\nStroke\nNot covered\nSkin cancer\nWaiting periods\nAny illness found in the first 90 days",
    "we bought this in november and her biopsy shows cancer",
    "first 90 days",
  ],
  [
    "How to claim\nCashless: tell us 48 hours before a planned stay.\nReimbursement: send the bills within 30 days.",
    "How do I file a claim?",
    "• Cashless: tell us 48 hours before a planned stay.\n• Reimbursement",
  ],
  ["Renewal date 31/07/2027\nPremium to be paid now   Rs. 15,260", "How much to pay for renewal", "₹15,260"],
])("an answer is whole: %j", (text, question, told) => {
  expect(answerInsuranceQuestion(question, readPolicy(`Lotus Health Insurance Ltd\n${text}`))).toContain(
    told,
  );
});

test("a sum for several years is not there each year", () => {
  const read = readPolicy("Lotus Health Insurance Ltd\nSum insured: Rs 4,00,000 for the block of 3 years");
  expect(answerInsuranceQuestion("How much is my cover?", read)).not.toContain("in a policy year");
});

test.each([
  "Critical illness rider     sum insured Rs 15,00,000",
  "Spouse's policy: NG/99001, sum insured Rs 2,00,000",
  "Premium without discount: Rs 20,500",
  "Renewal premium for next year: Rs 22,300, due on 1 April 2027",
  "Waiting period ends on 31/03/2028",
])("%j is no figure of the policy itself", (line) => {
  const { sumInsured, premium, validTo } = policy;
  const [name, ...lines] = paper.split("\n");
  expect(readPolicy([name, line, ...lines].join("\n"))).toMatchObject({ sumInsured, premium, validTo });
});

test("nothing that a policy refuses is listed as covered, however it says so", () => {
  const refused = [
    "No maternity benefit is included",
    "Mental illness is never covered",
    "Day care treatment: ✗",
    "Braces: no.",
    "Emergencies abroad: Not in this plan",
    "Outdoor care: No doctor visits or tests",
    "Less than one full day in hospital",
  ];
  const { coverageDetails } = readPolicy(
    ["Benefits", ...refused, "Ambulance charges are covered"].join("\n"),
  );
  expect(coverageDetails).toEqual(["Ambulance charges are covered"]);
});

test.each([
  "Items not covered",
  "General Exclusions (Section D)",
  "Exclusions and Waiting Periods",
  "The Company shall not be liable to make any payment under this policy for any expenses in connection with:",
  "What's out",
])("below %j nothing is covered", (heading) => {
  const lines = ["Benefits", "Ambulance", heading, "Cosmetic surgery", "ADD-ONS", "Daily cash"];
  expect(factsOf(lines.join("\n"))).toEqual({
    coverageDetails: ["Ambulance"],
    exclusions: ["Not covered: Cosmetic surgery"],
  });
});

test.each([
  ["Not covered", "- Ambulance charges\n- Day care procedures\n- Physiotherapy"],
  ["Exclusions", "Organ donor expenses\nAYUSH treatment\nHealth check-up"],
  ["We do not pay for", "The first day of each stay\nThe first 24 hours\nICU charges"],
  ["Things left out", "Ambulance charges      Home nursing\nDay care procedures    Dental treatment"],
])("below %j nothing is covered, though other policies pay for it", (heading, list) => {
  const { exclusions, ...others } = factsOf(`Covered\nSurgery\n${heading}\n${list}`);
  expect(others).toEqual({ coverageDetails: ["Surgery"] });
  expect(exclusions).toEqual(list.split(/\n| {3,}/).map((name) => `Not covered: ${name.replace("- ", "")}`));
});

test("the next heading ends a list of exclusions, though it is none that is known", () => {
  const list =
    "Not covered\nSpectacles\nDental treatment\nValue added services\nHealth check-up once a year\nSecond opinion";
  expect(readPolicy(`${paper}\n${list}`).exclusions).toEqual([
    "Not covered: Spectacles",
    "Not covered: Dental treatment",
  ]);
});

test("what a plain refusal contradicts is neither covered nor refused", () => {
  const read = readPolicy("Permanent exclusions\nOrgan donor expenses up to Rs 50,000\nMaternity");
  expect(read.coverageDetails).toBeUndefined();
  expect(answerInsuranceQuestion("Is organ donor covered?", read)).toContain("please look at your policy");
});

test.each([
  [
    "After 12 months        After 24 months\nTonsils                Cataract\nHernia                 Gall stones",
    "After 12 months: Hernia",
  ],
  [
    "Waiting period: 2 years for the following\nCataract               Hernia\nKidney stones          Piles",
    "Waiting period: Hernia",
  ],
])("illnesses in two columns wait each for itself: %#", (list, hernia) => {
  expect(readPolicy(list).waitingPeriods).toContain(hernia);
});

test.each([
  ["Sum insured: Rs. 8,00,000 per year", undefined],
  ["Premium 18,412      Loading 1,841\nTotal 20,253", "₹20,253"],
  ["The premium of Rs 6,118 is refunded.", undefined],
  ["Total Premium     Rs. 21,830     Cumulative bonus     Rs. 75,000", "₹21,830"],
  ["You pay Rs 250 a year. We pay up to Rs 15,000 a year for your family.", "₹250"],
  [
    "Member      Sum insured     Bonus        Premium\nAsha        5,00,000        1,50,000     8,210\nRavi        5,00,000        1,50,000     7,940\nTotal                       3,00,000     16,150",
    "₹16,150",
  ],
  ["₹15,00,000     ₹18,204     3 Mar 2027\nSum insured    Premium     Renewal due\nMembers: Asha", "₹18,204"],
  ["Premium a year     7,940      10,655      14,210", "Look at your paper"],
  ["Net payable        17,930/-", "₹17,930"],
  ["Paid: 20,100 by cheque 110342", "₹20,100"],
])("the premium is what was paid in all: %j", (line, premium) => {
  expect(readPolicy(`Health Policy Schedule\nInsured: Asha Rao\nPolicy No: SGB 7201\n${line}`).premium).toBe(
    premium,
  );
});

test.each([
  ["Plan: Gold", { sumInsured: "₹5,00,000", coverageDetails: ["Ambulance: 2,000", "Maternity: 50,000"] }],
  ["Plan name: Arogya Silver", { sumInsured: "₹3,00,000", exclusions: ["Maternity: Not covered"] }],
  ["Plan chosen: B", { sumInsured: "₹5,00,000", coverageDetails: ["Ambulance: 2,000", "Maternity: 50,000"] }],
  ["Option 2 selected", { coverageDetails: ["Ambulance: 2,000", "Maternity: 50,000"] }],
  ["Thank you", { sumInsured: "Look at your paper", exclusions: undefined }],
])("of plans side by side, the one that was bought is read: %s", (line, facts) => {
  const table = `                Silver          Gold
Sum insured     3,00,000        5,00,000
Ambulance       1,000           2,000
Maternity       Not covered     50,000`;
  const heads = /B$/.test(line) ? ["Plan A", "Plan B"] : /2/.test(line) ? ["Option 1", "Option 2"] : [];
  const printed = table.replace("Silver", heads[0] ?? "$&").replace("Gold", heads[1] ?? "$&");
  const { sumInsured, exclusions, ...others } = readPolicy(`Health Policy Schedule\n${line}\n${printed}`);
  expect({ sumInsured, exclusions, ...others }).toMatchObject(facts);
});

test.each([
  "Gaps in your cover",
  "Benefits you could add",
  "Your plan covers everything but",
  "Covered only in other plans",
  "Cover withdrawn for",
  "Hospital bills we reject",
  "No claim possible for",
  "Left to you",
])("a heading that speaks of covers, %j, may give none", (heading) => {
  const list = ["What is covered", "Room and nursing", heading, "Day care procedures", "Dental treatment"];
  expect(readPolicy(list.join("\n")).coverageDetails).toEqual(["Room and nursing"]);
});

test.each([
  ["Optional covers (only if shown in your schedule)\nMaternity\nHospital cash", undefined],
  ["Things that stay with you\nMaternity\nHearing tests", undefined],
  ["Optional covers\nItem          Limit\nMaternity     Rs 50,000", undefined],
  ["Policy no. 44112\nItem          Limit\nAmbulance     Rs 1,500", ["Ambulance: Rs 1,500"]],
  // As a camera reads ticks and crosses.
  ["What you get\nv Hospital room\nX Maternity\nv Ambulance", ["Hospital room", "Ambulance"]],
  ["Benefit     Status     Remarks\nMaternity\nAmbulance     Yes", ["Ambulance: Yes"]],
  [
    "What your plan pays     Things you bear\nHospital room           Maternity\nAmbulance               Private nurse",
    ["Hospital room", "Ambulance"],
  ],
  [
    "Benefits                Buy separately\nHospital room           Maternity\nAmbulance               Dental treatment",
    ["Hospital room", "Ambulance"],
  ],
])("only what is surely in a list of covers is covered: %#", (list, covered) => {
  expect(readPolicy(`Benefits\nDay care\n${list}`).coverageDetails).toEqual(["Day care", ...(covered ?? [])]);
});

test.each([
  ["What is covered      What is not covered", ""],
  ["COVERED              NOT COVERED", ""],
  // As a camera reads round signs.
  ["Yes, we pay          Sorry, we don't pay", "- "],
])("what is covered and what is not may stand beside each other: %s", (heads, sign) => {
  const lists = `${heads}\n${sign}Day care             ${sign}Cosmetic surgery\n${sign}AYUSH treatment      ${sign}Dental care`;
  expect(factsOf(lists)).toEqual({
    coverageDetails: ["Day care", "AYUSH treatment"],
    exclusions: ["Not covered: Cosmetic surgery", "Not covered: Dental care"],
  });
});

/** As PDFs and photos are read: cells keep their places, and a sign ends each row. */
const sheet = `
  No.  Title                    Description                                        Clause\f
  1    Name of the product      Nilgagan Care\f
                                a. In-patient treatment                            C.1
  2    What the policy          b. Day care treatment                              C.2
       covers                   c. Road ambulance up to ₹ 2,000                    C.3\f
                                i. Naturopathy
  3    What it leaves out       ii. Treatment by relatives                         D.2
                                iii. Cosmetic surgery\f
  4    Waiting period           Hernia and cataract: 24 months                     D.1\f
  5    Cost sharing             You pay 10% of each claim                          E\f
  6    Claims                   Send all bills within 15 days of discharge         F\f`;

/** The same from a photo, with the headings at the top of their rows: some gaps lie where no row ends. */
const photographed = `
  What the policy covers        a. In-patient treatment\f
                                b. Day care treatment\f
                                c. Road ambulance up to X 2,000\f
  What it leaves out            i. Naturopathy                                     D.2
                                ii. Treatment by relatives\f
                                iii. Cosmetic surgery\f
  Waiting period                Hernia and cataract: 24 months\f
  Cost sharing                  You pay 10% of each claim                          E\f
  Claims                        Send all bills within 15 days of discharge         F\f`;

test.each([sheet, photographed])(
  "each heading of an information sheet is about what stands beside it: %#",
  (text) => {
    expect(factsOf(text)).toEqual({
      coverageDetails: ["In-patient treatment", "Day care treatment", "Road ambulance up to ₹ 2,000"],
      exclusions: ["Naturopathy", "Treatment by relatives", "Cosmetic surgery"].map(
        (text) => `Not covered: ${text}`,
      ),
      waitingPeriods: ["Waiting period: Hernia and cataract: 24 months"],
      limits: ["You pay 10% of each claim"],
      claimSteps: ["Send all bills within 15 days of discharge"],
    });
  },
);

test.each([
  ["Is my father's hernia operation covered?", "24 months"],
  ["How much of the bill do I pay myself?", "10% of each claim"],
  ["By when must I send the bills?", "15 days"],
  ["When does my policy end?", "31 Mar 2027"],
  ["Whom do I call?", "1800 555 0100"],
  ["Whom do I ring for cashless?", "1800 555 0100"],
  ["Is my car covered?", "1800 555 0100"],
])("%j is answered from the paper", (question, answer) => {
  expect(answerInsuranceQuestion(question, { ...policy, ...readPolicy(sheet) })).toContain(answer);
});

const family = `Name             Relation     Age     Sum Insured     Co-pay
Asha Rao         Self         44      5,00,000        Nil
Ravi Rao         Father       72      5,00,000        20%
Pre-hospitalisation          30 days
Post-hospitalisation         60 days
Cumulative bonus             Rs 50,000
Cashless treatment: show your card at the hospital`;

test.each([
  [
    "How much does my father pay himself?",
    "Ravi Rao, Relation Father, Age 72, Sum Insured 5,00,000, Co-pay 20%",
  ],
  ["Are tests after I go home paid?", "60 days"],
  ["Are tests before the hospital stay covered?", "30 days"],
  ["Do I have to pay at the hospital?", "Cashless treatment"],
  ["How much no-claim bonus do I have?", "No-claim bonus: ₹50,000"],
])("%j is answered from a table", (question, answer) => {
  expect(answerInsuranceQuestion(question, readPolicy(family))).toContain(answer);
});

test("a benefit is told with what puts it off, in whatever other list that stands", () => {
  const lists = `Covered day care treatments:
Lithotripsy for kidney stones
Cataract surgery
Waiting periods
Lithotripsy: 2 years
Cataract: 2 years
Any illness: 30 days`;
  const answer = answerInsuranceQuestion("kidney stone lithotripsy", readPolicy(lists));
  expect(answer).toContain("Lithotripsy: 2 years");
  expect(readPolicy(lists).coverageDetails).toContain("Cataract surgery (after a waiting period)");
  expect(answerInsuranceQuestion("hernia opration", readPolicy(lists))).toContain("Any illness: 30 days");
});

const terms = `We insure you and your children. Parents are not insured.
1. The insurer pays for room, operation and nursing.
2. The insurer shall not pay for: (a) hernia during the first two years; (b) hearing aids; (c) pregnancy.`;

test.each([
  ["Is my mother's operation paid?", "Parents are not insured"],
  ["hernia opration now", "first two years"],
  ["daughter pregnant", "Not covered: pregnancy"],
])("%j is answered from running text", (question, answer) => {
  expect(answerInsuranceQuestion(question, readPolicy(terms))).toContain(answer);
});

test.each([
  ["In how many days must I send the bills?", "Room rent: Rs 5,000 per day"],
  ["How long must I wait for a delivery?", "Claim papers must reach us within 15 days of discharge."],
  ["Will you pay the taxi?", "income tax"],
  ["Is beta thalassemia covered?", "Son: Aarav, 12 years"],
  ["Operation kab kar sakte hain?", "Card no.: 4471"],
])("%j is not answered with %j", (question, other) => {
  expect(answerInsuranceQuestion(question, readPolicy(other))).not.toContain(other);
});

test.each([
  ["Rupees Twenty Five Lakh (Rs 25,00,000)", "₹25,00,000"],
  ["Rupees Twenty-Five Lakhs only", "₹25,00,000"],
  ["Rupees Two Lakh Fifty Thousand only", "₹2,50,000"],
  ["Rupees One Crore Five Lakh only", "₹1,05,00,000"],
])("a sum in words is read whole: %s", (sum, sumInsured) => {
  expect(readPolicy(`Sum insured: ${sum}`)).toMatchObject({ sumInsured });
});

test("a policy that has ended is not to be renewed before its last day", () => {
  const answerOn = (day: string) =>
    answerInsuranceQuestion("When does my policy end?", policy, Date.parse(day));
  // Midnight in India
  expect([answerOn("2027-03-31T18:29:00Z"), answerOn("2027-03-31T18:31:00Z")]).toEqual([
    expect.stringContaining("Renew before that day"),
    expect.stringContaining("no longer covers you"),
  ]);
});

test.each([
  "Personal Accident Policy\nSuraksha General Insurance Co. Ltd.\nCapital Sum Insured: Rupees Ten Lakhs only\nPeriod: 01/04/2026 to 31/03/2027",
  "EMPLOYEE HEALTH ID CARD\nMember ID: 55012911\nValid upto: 31/03/2027\nShow this card at network hospitals",
  "Suraksha Health Insurance Co. Ltd.\nPolicy No: SGB 72011   Sum insured: Rs 5,00,000\nFor a larger room you pay the difference on the whole\nbill.",
  "ESIC e-Pehchan Card\nInsured person: Lata Devi\nDispensary: Civil Lines",
  "Jeevan Kavach Card\nHead of family: Lata Devi\nRs 5 lakh per family per year\nCashless in all listed hospitals",
  "CENTRAL GOVERNMENT HEALTH SCHEME\nBeneficiary ID 4418820\nR. K. Sharma\nWard entitlement: Private\nValid: Life long",
  "Medical Insurance for State Pensioners\nPPO 118822\nName: K. Leela",
  "Lotus Health Insurance Ltd\nYour son Aarav has been added to policy LH/2211 from 4 May 2026.",
  "Lotus General Insurance Ltd\nEndorsement to policy LH/2211\nName struck off: Harish Joshi (father)",
  "Lotus Health Insurance Ltd\nSum insured: Rs 5,00,000   Valid till: 31/03/2027\n4.5 Follow-up\n60 days from the date of discharge.\n4.6 New methods",
])("%j is a policy", (text) => {
  expect(looksLikePolicy(text)).toBe(true);
});

test.each([
  [
    "Policy Number          Policy Start Date     Policy End Date\nNG-77 120 934  05 Nov 2026  04 Nov 2027",
    { validTo: "4 Nov 2027" },
  ],
  [
    "Cover: from 00:00 hrs on 15/06/2026 to midnight of 14/06/2027\nPrevious policy ended on 14/06/2026",
    { validTo: "14 Jun 2027" },
  ],
  [
    `Name          Age      Base Sum Insured (₹)     Bonus (₹)     Total
Asha Rao      41       5,00,000                 50,000        5,50,000
Ravi Rao      44       3,00,000                 30,000        3,30,000`,
    { sumInsured: "₹5,00,000 and ₹3,00,000" },
  ],
  [
    "Cumulative Bonus     Rs. 2,00,000/-     Basic Sum Insured     Rs. 20 Lakh\nAnnual Deductible     ₹ 5,00,000",
    { sumInsured: "₹20,00,000", deductible: "₹5,00,000" },
  ],
  ["Base SI 5,00,000     Total SI 5,50,000", { sumInsured: "₹5,00,000" }],
  [
    `You come from Bhadra Insurance (policy BIC/99/1177, sum insured Rs 3,00,000).
New policy       UHI-551-2026
Sum insured      Rs 10,00,000`,
    { policyNumber: "UHI-551-2026", sumInsured: "₹10,00,000" },
  ],
  ["Sum Insured (in lakhs)     :     Rs.     5", { sumInsured: "₹5,00,000" }],
  [
    "Asha Rao is insured with us under policy no. NG-77120 for a sum of Rs. 5,00,000.\nCataract     Covered up to Rs 50,000",
    { sumInsured: "₹5,00,000" },
  ],
  [
    `Cover amount     Premium
₹5 Lakh          ₹12,345/year
Want more cover?
Cover            Yearly premium
₹10 Lakh         ₹15,000
₹15 Lakh         ₹18,000`,
    { sumInsured: "₹5,00,000", premium: "₹12,345" },
  ],
])("figures are found beside or below their names: %#", (text, facts) => {
  expect(readPolicy(text)).toMatchObject(facts);
});

test.each([
  [
    "a limit between them",
    `Covered          Limit            Not covered
Day care         Rs 50,000        Cosmetic surgery
Ambulance        Rs 2,000         Dental care`,
    ["Day care: Rs 50,000", "Ambulance: Rs 2,000"],
  ],
  [
    "a column of facts beside them",
    `                              Policy no.
What is covered               MS-889-221
• Day care                    Sum insured
• Ambulance                   Rs 7,50,000
What is not covered           Premium
• Cosmetic surgery            Rs 18,450
• Dental care`,
    ["Day care", "Ambulance"],
  ],
])("covers and exclusions stay apart with %s", (_, text, coverageDetails) => {
  const exclusions = ["Not covered: Cosmetic surgery", "Not covered: Dental care"];
  expect(readPolicy(text)).toMatchObject({ coverageDetails, exclusions });
});

test.each([
  ["Coverage", "Included", "Yes", "No"],
  ["Benefit", "Covered (Y/N)", "Y", "N"],
  ["Treatment", "Covered", "Available", "Not available"],
  ["What is covered and what is not", "", "✅", "❌"],
  ["Inclusions and Exclusions", "", "✓     Up to Rs 5,000", "No    Only as an add-on"],
  ["Benefit", "Covered     Not covered", "✓", "            ✓"],
  // As a camera reads them.
  ["Benefit", "Covered     Limit", "v           Rs 5,000", "X           -"],
])("the rows of a table tell what is covered: %s, %s, %s, %s", (name, head, yes, no) => {
  const rows = [
    [name, head],
    ["Day care", yes],
    ["Maternity", no],
    ["Ambulance", yes],
    ["Hearing aids", no],
  ];
  const { coverageDetails, exclusions } = readPolicy(
    rows.map(([one, other]) => `${one!.padEnd(20)}${other}`).join("\n"),
  );
  expect([coverageDetails, exclusions]).toEqual([
    [expect.stringContaining("Day care"), expect.stringContaining("Ambulance")],
    [expect.stringContaining("Maternity"), expect.stringContaining("Hearing aids")],
  ]);
});

test("a renewal letter ends its list with its greeting, and a state's scheme is a cover", () => {
  const letter =
    "Your policy will expire on 12 March 2027.\nExclusions\nDental care\nThank you for your trust";
  expect(factsOf(letter)).toEqual({ validTo: "12 Mar 2027", exclusions: ["Not covered: Dental care"] });
  const card = "Mukhyamantri Arogya Yojana\nBeneficiary card\nCashless treatment up to Rs 5 lakh";
  expect([looksLikePolicy(card), readPolicy(card).sumInsured]).toEqual([true, "₹5,00,000"]);
});

test.each([
  [
    "बीमा योजना कार्ड\nबीमा राशि     5,00,000 रुपये\nक्या मिलेगा\nऑपरेशन और दवाइयां\nक्या नहीं मिलेगा\nचश्मा और दांत",
    "चश्मा और दांत",
  ],
  [
    "Bima rashi     Rs 5,00,000\nKya milega\nOperation aur dawai\nKya nahi milega\nChashma aur daant",
    "Chashma aur daant",
  ],
])("a paper in Hindi tells what it covers and what not: %#", (text, refused) => {
  const read = readPolicy(text);
  expect(read).toMatchObject({ sumInsured: "₹5,00,000", exclusions: [`Not covered: ${refused}`] });
  expect(answerInsuranceQuestion("Are spectacles covered?", read)).toContain(`Not covered: ${refused}`);
});

test.each([
  ["विमा रक्कम     रु. 5,00,000\nकाय मिळेल\nरुग्णवाहिका\nकाय मिळणार नाही\nदातांचे उपचार", "दातांचे उपचार"],
  ["காப்பீட்டுத் தொகை     ரூ. 5,00,000\nமருத்துவமனை செலவுகள்\nபல் சிகிச்சைக்கு காப்பீடு கிடையாது", "கிடையாது"],
  [
    "బీమా మొత్తం     రూ. 5,00,000\nఅంబులెన్స్ ఖర్చులు\nఆసుపత్రిలో డబ్బు చెల్లించాల్సిన అవసరం లేదు\nదంత చికిత్సకు బీమా వర్తించదు.",
    "వర్తించదు",
  ],
  ["বীমার অঙ্ক     টাকা 5,00,000\nযা পাওয়া যাবে\nহাসপাতালে চিকিৎসা\nযা পাওয়া যাবে না\nদাঁতের চিকিৎসা", "দাঁতের"],
])("in other Indian languages, a policy tells its sum and what it refuses: %#", (text, refused) => {
  const read = readPolicy(text);
  expect(read.sumInsured).toBe("₹5,00,000");
  expect(read.exclusions).toEqual([expect.stringContaining(refused)]);
  expect(answerInsuranceQuestion("Is the dentist paid?", read)).toContain(refused);
});

test.each([
  [
    "a word that wraps within its cell",
    `Policy coverage     a. Stay in hospital
                    b. Costs 60 days before and 90
                    days after it
                    c. Organ donor\f
Exclusions          Cosmetic surgery, dental care and spectacles\f`,
    { coverageDetails: ["Stay in hospital", "Costs 60 days before and 90 days after it", "Organ donor"] },
  ],
  [
    "the title of a clause with what it says",
    "3 COVERAGE\n3.1 Ambulance\nRs. 2,500 for each illness.\n3.2 Cataract\nRs. 30,000 for each eye.",
    { coverageDetails: ["Ambulance: Rs. 2,500 for each illness.", "Cataract: Rs. 30,000 for each eye."] },
  ],
  [
    "what a clause answers with it",
    "6 COVERAGE\n6.1 Organ donor\nCovered\n6.2 Ambulance\nNot covered\nWAITING PERIODS\nCataract: 24 months",
    { exclusions: ["Ambulance: Not covered"], coverageDetails: ["Organ donor: Covered"] },
  ],
  [
    "clauses below each other as a list of their own",
    "4 EXCLUSIONS\n4.1 Maternity\n4.2 Dental treatment\nWAITING PERIODS\nCataract: 24 months",
    { exclusions: ["Not covered: Maternity", "Not covered: Dental treatment"] },
  ],
  [
    "a table that is set with bare signs",
    "Benefit|Cover\nmaternity|not covered\nambulance|Rs 2,000",
    { exclusions: ["maternity: not covered"], coverageDetails: ["ambulance: Rs 2,000"] },
  ],
  [
    "benefits with their sums among other facts",
    "Policy no.     LG/2211\nMaternity      Normal Rs. 30,000\nAmbulance: Rs. 1,500. Ayurveda: up to the sum insured.",
    {
      coverageDetails: [
        "Maternity: Normal Rs. 30,000",
        "Ambulance: Rs. 1,500.",
        "Ayurveda: up to the sum insured.",
      ],
    },
  ],
  [
    "an exclusion that looks like a heading or an address",
    "Not covered\nHIV/AIDS\nContact lenses\nHearing aids",
    { exclusions: ["Not covered: HIV/AIDS", "Not covered: Contact lenses", "Not covered: Hearing aids"] },
  ],
  [
    "a table of limits",
    "Section            Limit\nDay care           Up to sum insured\nAmbulance          Rs 1,500\nRoom rent          Rs 5,000 a day",
    {
      coverageDetails: ["Day care: Up to sum insured", "Ambulance: Rs 1,500"],
      limits: ["Room rent: Rs 5,000 a day"],
    },
  ],
  [
    "a share that holds for some",
    `Waiting period      None for anybody who is in this group of people\f
Co-payment          None for employees and for their children
Parents             20 % co-payment on each claim that is made\f`,
    { limits: expect.arrayContaining(["Parents: 20 % co-payment on each claim that is made"]) },
  ],
  ["a receipt", "Lotus Insurance Ltd\nPREMIUM RECEIPT\nAmount: Rs. 8,200.00", { premium: "₹8,200" }],
])("%s is read", (_, text, facts) => {
  expect(readPolicy(text)).toMatchObject(facts);
});

test("where a benefit is covered in one plan only, and nobody knows which was bought, one is to look", () => {
  const read = readPolicy("Benefit         Basic          Plus\nOrgan donor     Not covered    Covered");
  expect([read.coverageDetails, read.exclusions]).toEqual([undefined, undefined]);
  expect(answerInsuranceQuestion("Is organ donation covered?", read)).toContain("please look at your policy");
});

test("an amount that was not read is said to be so", () => {
  const table = "Benefit              Amount\nCash per day         Rs …\nAmbulance            Rs 1,500";
  expect(answerInsuranceQuestion("how much cash per day", readPolicy(table))).toContain(
    "Cash per day: Rs …\n“…” could not be read",
  );
});

test("an amount whose first digit may be the rupee sign is not told", () => {
  const photo = "Base Cover     X8,00,000     Amount Paid     34,826";
  expect(factsOf(photo)).toEqual({ sumInsured: "₹8,00,000" });
});

test("what stands below the exclusions and is none is not called excluded", () => {
  const { exclusions, limits, coverageDetails } = readPolicy(
    [
      "Exclusions",
      "Cosmetic surgery",
      "Hospitalisation for tests alone",
      "Maternity expenses are covered up to Rs 50,000.",
      "Policy period: 01/04/2026 to 31/03/2027",
      "Nilgagan House, Pune",
    ].join("\n"),
  );
  expect(exclusions).toEqual([
    "Not covered: Cosmetic surgery",
    "Not covered: Hospitalisation for tests alone",
  ]);
  expect(limits).toEqual(["Maternity expenses are covered up to Rs 50,000."]);
  expect(coverageDetails).toBeUndefined();
});

test.each([
  ["Benefits\nNo sight in one eye     50%", { coverageDetails: ["No sight in one eye: 50%"] }],
  [
    "Not covered: OPD, joints in the first year",
    {
      exclusions: ["Not covered: OPD, joints in the first year"],
      waitingPeriods: ["Not covered: OPD, joints in the first year"],
    },
  ],
  ["Exclusions\nSuicide\nDay care treatment up to sum insured", { exclusions: ["Not covered: Suicide"] }],
  [
    "Exclusions\nHernia shall be excluded until the expiry of 24 months.\nCosmetic surgery",
    {
      waitingPeriods: ["Waiting period: Hernia shall be excluded until the expiry of 24 months."],
      exclusions: ["Not covered: Cosmetic surgery"],
    },
  ],
  [
    "Waiting periods\nPre-existing diseases are covered.\nCataract: 2 years",
    {
      coverageDetails: ["Pre-existing diseases are covered."],
      waitingPeriods: ["Waiting period: Cataract: 2 years"],
    },
  ],
  [
    "Covered\nAccidents, dog bite\nWaiting periods\nKnee replacement, unless after an accident: 2 years",
    {
      coverageDetails: ["Accidents, dog bite"],
      waitingPeriods: ["Waiting period: Knee replacement, unless after an accident: 2 years"],
    },
  ],
  ["Sickness\nHospital bills up to ₹20,000 for you. Family not included.", {}],
  ["Sum insured     USD 50,000", { sumInsured: "USD 50,000" }],
  ["Benefit         Limit (USD)\nSum insured     50,000", { sumInsured: "Look at your paper" }],
  [
    "Cover                Sum insured (USD)\nMedical expenses     1,00,000",
    { sumInsured: "Look at your paper" },
  ],
  ["Sum insured     5,00,000\nPremium in USD on request", { sumInsured: "₹5,00,000" }],
  ["Assistance: +91 22 4004 5566", { helpline: "+91 22 4004 5566" }],
  ["Assistance: +32 2 555 0147", { helpline: "+32 2 555 0147" }],
  ["Helpline\n14411", { helpline: "14411" }],
  ["Helpline 022 4004 …", { helpline: undefined }],
  ["Family cover 3.5 lakh", { sumInsured: "₹3,50,000" }],
  [
    "Your insurance expired on 3 May 2026.\nYou can still renew until 2 June 2026.",
    { validTo: "3 May 2026" },
  ],
  ["Travel policy\nLeaving 14 Feb 2027   Returning 21 Feb 2027", { validTo: "21 Feb 2027" }],
  [
    "His eye tests in the first year are paid up to Rs. 3,000. No waiting period applies to him.",
    {
      coverageDetails: ["His eye tests in the first year are paid up to Rs. 3,000."],
      waitingPeriods: ["No waiting period applies to him."],
    },
  ],
])("%j is told as it is meant", (text, facts) => {
  expect(factsOf(text)).toEqual(facts);
});

const waitingFor = (line: string, facts: string) =>
  answerInsuranceQuestion(
    "Is my father's hernia operation covered?",
    readPolicy(`Health Policy Schedule\nInsured: Asha Rao, Ravi Rao\n${facts}\nWaiting periods\n${line}`),
    Date.parse("2027-01-02"),
  );

test.each([
  ["Hernia, cataract: 24 months", "Period: 01/08/2026 to 31/07/2027", "is over on 1 Aug 2028, or earlier"],
  ["Hernia and piles: two years", "Insured since 22 Aug 2023", "was over on 22 Aug 2025"],
  ["Hernia: 2 years", "Valid till 30 June 2027", "ask your insurer whether this wait is over"],
  ["Hernia: Twenty-Four (24) months", "Insured since 1 Apr 2026", "is over on 1 Apr 2028"],
  ["Hernia is paid after forty-eight months", "Insured since 1 Apr 2026", "is over on 1 Apr 2030"],
  ["Hernia: one hundred and eighty days", "Insured since 1 Apr 2026", "was over on 28 Sept 2026"],
  [
    "Hernia: 24 months",
    "Period: 01/08/2026 to 31/07/2027\nDate of inception of first policy: 01/08/2021",
    "was over on 1 Aug 2023",
  ],
  [
    "Hernia: 24 months",
    "Insured without a break since 1 Aug 2021",
    "was over on 1 Aug 2023, but not for whoever joined later",
  ],
  [
    "Hernia: 24 months",
    "First policy from 1 Aug 2021\nAsha Rao (self)\nRavi Rao (father), added at renewal on 1 Aug 2026",
    "is over on 1 Aug 2028",
  ],
  [
    "Exclusions\n1. During the first two years of continuous cover: cataract, hernia, piles.\n2. Childbirth.",
    "Continuity since     1 Aug 2025",
    "is over on 1 Aug 2027",
  ],
  [
    "Hernia: 24 months",
    "First taken     1 Aug 2021\nThis year     1 Aug 2026 to 31 Jul 2027",
    "was over on 1 Aug 2023",
  ],
  [
    "Hernia: 24 months",
    "Asha Rao, 44 (self)     since 1 Aug 2021\nRavi Rao, 71 (father)     since 1 Aug 2025",
    "is over on 1 Aug 2027",
  ],
  [
    "Hernia: 24 months",
    "Asha has been insured with us since 1 Aug 2021. Ravi joined on 1 Aug 2025.",
    "is over on 1 Aug 2027",
  ],
  // Where two can be meant, both are over with the longer one.
  [
    "Hernia: 12 months\nHernia operations by laser (other than after an accident): 24 months",
    "Insured since 1 Aug 2021",
    "was over on 1 Aug 2023",
  ],
])("%j is told with its end, where the paper says %j", (line, facts, told) => {
  expect(waitingFor(line, facts)).toContain(told);
});

test.each(["Not covered for 24 months:\nHernia\nPiles", "Not payable for 2 years: hernia, piles"])(
  "%j puts off what is named as covered",
  (waits) => {
    const { coverageDetails, exclusions } = readPolicy(
      `Health Policy Schedule\nWhat is covered\nHospital stay\nHernia operation up to Rs 40,000\n\n${waits}`,
    );
    expect(coverageDetails).toContain("Hernia operation up to Rs 40,000 (after a waiting period)");
    expect(exclusions).toBeUndefined();
  },
);

test("what stands behind 'except after an accident' is refused, too", () => {
  const read = readPolicy(
    "Health Policy Schedule\nNot covered\nTeeth (except after an accident), IVF, obesity surgery",
  );
  expect(answerInsuranceQuestion("Is IVF paid?", read)).toContain("Not covered: Teeth");
});

test.each(["Deductible     24 hours", "The voluntary deductible of Rs 25,000 is removed."])(
  "%j takes no money off a bill",
  (line) => {
    const paper = `Hospital Daily Cash Policy\nDaily benefit     Rs 2,000\n${line}\nAmount received     Rs 2,655`;
    expect(readPolicy(paper).deductible).toBeUndefined();
  },
);

test("money that went to an 'account ending 8830 on 13 October' ends no policy", () => {
  const letter =
    "Claim settlement letter\nPolicy: Sutlej Family Care 0451/2026/3391\nRs 66,213 has been credited by NEFT";
  expect(readPolicy(`${letter} to your account ending 8830 on 13-Oct-2026`).validTo).toBeUndefined();
});

test("an exclusion that only shares a plain word is not told", () => {
  const read = readPolicy(
    "Health Policy Schedule\nCovered\nHospital stays\nNot covered\nAdmission only for tests\nChemical attack",
  );
  const answer = (question: string) => answerInsuranceQuestion(question, read);
  expect(answer("Dengue admission, is it paid?")).not.toContain("only for tests");
  expect(answer("Is a heart attack paid?")).not.toContain("Chemical");
});

test("a fever has neither another illness's sum nor its wait", () => {
  const read = readPolicy(`Health Policy Schedule\nInsured since 7 Mar 2025\nWhat is covered
Hospital stays up to the sum insured\nCataract     Rs 30,000 per eye
Waiting periods\n2 years for specified diseases, 3 years for pre-existing diseases`);
  const answer = answerInsuranceQuestion("Dengue, how much will they pay?", read, Date.parse("2027-01-02"));
  expect(answer).toContain("up to the sum insured");
  expect(answer).not.toMatch(/30,000|Counted from/);
});

test("whoever asks for a relative hears that the family is not insured", () => {
  const read = readPolicy(
    "Health Policy Schedule\nHospital stays are covered.\nNever covered\nFamily members\nTeeth",
  );
  const answer = (question: string) => answerInsuranceQuestion(question, read);
  expect(answer("Is my father's hernia operation covered?")).toContain("Not covered: Family members");
  expect(answer("Is my hernia operation covered?")).not.toContain("Family members");
});

test("a wait for all but diabetes puts off nobody with diabetes", () => {
  const read = readPolicy(
    "Health Policy Schedule\nInsured since 1 Aug 2026\nCovered from day 1: illnesses due to diabetes\nWaiting periods\nOld illnesses other than diabetes: 24 months",
  );
  const answer = answerInsuranceQuestion("eye operation because of his old diabetes", read);
  expect(answer).toContain("illnesses due to diabetes");
  expect(answer).not.toMatch(/Counted|after a waiting/);
});

test("no end is told of a wait that may be another's", () => {
  const read = readPolicy(`Health Policy Schedule
Insured since 1 Apr 2026
What is covered
Hospital stays up to the sum insured
Waiting periods
30 days for any illness (accidents are covered at once)
24 months for listed illnesses
36 months: old illnesses; knee replacement; weak bones`);
  expect(read.waitingPeriods).toEqual([
    expect.stringContaining("30 days for any illness"),
    expect.stringContaining("24 months for listed illnesses"),
    expect.stringContaining("36 months: old illnesses; knee replacement"),
  ]);
  const answer = (question: string) => answerInsuranceQuestion(question, read, Date.parse("2027-01-02"));
  expect(answer("When is a hernia operation paid?")).toContain("24 months for listed illnesses");
  expect(answer("When is a hernia operation paid?")).not.toContain("Counted from");
  expect(answer("He fell and broke his hip, do they pay for a new one?")).not.toContain("Counted from");
});

test("a wait that was waived, served or has a day of its own is not counted", () => {
  const ended = [
    "Hernia: 24 months, waived",
    "Hernia: 24 months: completed for all",
    "Hernia (24 months): up to 17-Feb-2028",
    "Ravi, Father, Hernia, Waiting left: 12 months",
  ];
  for (const line of ended)
    expect(waitingFor(line, "Insured since 22 Aug 2026")).not.toContain("Counted from");
  expect(waitingFor("Hernia: 24 months", "Period: 01/08/2025 to 31/07/2026")).not.toContain("Counted from");
});

const table = `Sindhu Insurance, Kota
 Policy No.     1120/0045/7781                    Previous policy   1120/0045/6120
                                                  no.\f
 Period of      From 00:00 hrs 10/10/2026 to      Agent             R. Selvam, 0452
 insurance      23:59 hrs 09/10/2027                                233 1100\f
 Insured          Age Relation Sum insured              Cumulative bonus
 person                            (Rs.)                (Rs.)\f
 K. Murugan       51    Self       4,00,000             80,000\f
 Exclusions     We do not pay for:
                a) Tests without treatment
                b) Cosmetic surgery\f
 Waiting        Pre-existing diseases: 36 months
 period         Hernia: 24 months\f
Treatment of the left knee is permanently excluded. Diabetes is covered after 36 months.`;

test("a table is read row by row, though its cells wrap and its heads run together", () => {
  expect(readPolicy(table)).toMatchObject({
    provider: "Sindhu Insurance",
    policyNumber: "1120/0045/7781",
    sumInsured: "₹4,00,000",
    validTo: "9 Oct 2027",
    exclusions: [
      "Not covered: Tests without treatment",
      "Not covered: Cosmetic surgery",
      "Treatment of the left knee is permanently excluded.",
    ],
    waitingPeriods: expect.arrayContaining(["Waiting period: Hernia: 24 months"]),
  });
});

const lists = `WHAT WE PAY FOR                   WHAT WE DO NOT PAY FOR
Day care operations               Dental care
Ambulance, up to Rs 2,500         Cosmetic surgery\f
WAITING TIMES
Cataract, hernia                  2 years
Known illnesses                   3 years\f
If he has to go to hospital
Call 1800 425 9090 within a day
Not covered: Treatment of infertility. Injuries that somebody causes on purpose. Races.`;

test("each entry stands in its own list, whatever stands beside or above it", () => {
  const { exclusions, waitingPeriods, claimSteps } = readPolicy(`${paper}\n${lists}`);
  expect(exclusions).toEqual([
    "Not covered: Dental care",
    "Not covered: Cosmetic surgery",
    "Not covered: Treatment of infertility.",
    "Not covered: Injuries that somebody causes on purpose.",
    "Not covered: Races.",
  ]);
  expect(waitingPeriods).toContain("Waiting period: Cataract, hernia: 2 years");
  expect(claimSteps).toContain("Call 1800 425 9090 within a day");
});

test.each([
  "my father is 65, what will he pay?",
  "How much will my 65 year old father pay himself?",
  "My parents are 70. What must they pay?",
])("%j is answered with the share, and not with the covers", (question) => {
  const covers = "Covered\nParents are covered up to 80 years of age";
  const share = "Co-payment of 20% of each claim for persons above 60 years";
  const answer = answerInsuranceQuestion(question, readPolicy(`${covers}\nYour share\n${share}`));
  expect(answer).toContain(`Your policy says:\n• ${share}\n\n`);
  expect(answerInsuranceQuestion(question, readPolicy(covers))).toContain("did not find this");
});

test("in a table of groups, each value is told with whose it is", () => {
  const table = `Feature         Grade 1 to 4     Grade 5          Parents
Co-payment      None             None             20% on each claim
Maternity       50,000           75,000           Not applicable`;
  const read = readPolicy(table);
  const share = "Co-payment: Grade 1 to 4 None, Grade 5 None, Parents 20% on each claim";
  expect([read.limits, read.exclusions]).toEqual([[share], undefined]);
  expect(answerInsuranceQuestion("my father is 65, what will he pay?", read)).toContain(share);
});

test.each([
  ["Money after a night in hospital with", "This plan gives nothing for"],
  ["2. Workers on the rolls are entitled to:", "3. Cannot be used for"],
  ["What aid is given for", "What aid is not given for"],
  ["The insurer pays for you when you", "The insurer does not pay when you"],
])("a list can go on with its heading: %j", (covered, excluded) => {
  const text = `${covered}\nSnake bites\nRabies\n${excluded}\nHomes for the old\nJourneys to a temple\nStays at a spa`;
  expect(factsOf(`Fund of the mill workers\n${text}`)).toEqual({
    coverageDetails: ["Snake bites", "Rabies"],
    exclusions: ["Homes for the old", "Journeys to a temple", "Stays at a spa"].map(
      (name) => `Not covered: ${name}`,
    ),
  });
});

test("what an accident pays is not told as the sum for a stay in hospital", () => {
  const rider = readPolicy(
    "Insurer: Lotus General Insurance\nAccidental death     ₹8,00,000\nHospital after an accident     ₹60,000",
  );
  expect(answerInsuranceQuestion("How much is my cover?", rider)).toMatch(/^After a death .* ₹8,00,000/);
});

test("a Hindi paper's headings tell what is covered and what not, and its months are read", () => {
  expect(
    factsOf(`बीमा कंपनी: नर्मदा एश्योरेंस
बीमा अवधि: 1 अक्टूबर 2026 से 30 सितंबर 2027
योजना में शामिल
अस्पताल में ऑपरेशन और दवाइयां
इन स्थितियों में पैसा नहीं मिलेगा
आत्महत्या
शराब से हुई बीमारी`),
  ).toEqual({
    provider: "नर्मदा एश्योरेंस",
    validTo: "30 Sept 2027",
    coverageDetails: ["अस्पताल में ऑपरेशन और दवाइयां"],
    exclusions: ["Not covered: आत्महत्या", "Not covered: शराब से हुई बीमारी"],
  });
});

test("a wait is told as one, however long after the start or behind its illness it stands", () => {
  const { waitingPeriods, exclusions } = readPolicy(`Lotus Cancer Plan
Nothing is payable for a tumour found within 120 days of the start
What you do not get
Spectacles
Operations planned before you joined: after 2 years`);
  expect(waitingPeriods).toHaveLength(2);
  expect(exclusions?.[0]).toBe("Not covered: Spectacles");
});

test("a refused claim is answered with the letter's own reason, and a clause with its amount", () => {
  const letter = readPolicy(`Lotus General Insurance
Your policy began on 4 March 2026. Operations on the ear are covered after two years only.
We regret that your claim is not payable.`);
  expect(answerInsuranceQuestion("Why was my claim refused?", letter)).toContain("after two years only");
  const clauses = readPolicy(`Lotus General Insurance
What we cover
B.2 Rescue by Boat. Up to Rs. 4,000 for each stay in a hospital on the mainland.
B.3 Oxygen at Home. Up to Rs. 9,000 in a year if a doctor of a hospital asks for it.`);
  expect(answerInsuranceQuestion("How much do I get for oxygen?", clauses)).toContain(
    "Oxygen at Home: Up to Rs. 9,000",
  );
});

test("whoever is left out is told so, below whatever heading", () => {
  const lotus = readPolicy(
    "Lotus General Insurance Company Limited\nNot covered\nSons above 21 years\nSpectacles",
  );
  expect(answerInsuranceQuestion("Can my son get treatment?", lotus)).toContain("Not covered: Sons above 21");
});

test("where the patient pays nothing, all is covered", () => {
  const { coverageDetails, exclusions } = readPolicy(`Lotus General Insurance Company Limited
Treatment              Limit                You pay
Physiotherapy          Rs 6,000 a year      nothing
Eye tests              Rs 900 a visit       nothing
Hearing tests          Rs 700 a visit       15%`);
  expect(exclusions).toBeUndefined();
  expect(coverageDetails).toEqual([
    "Physiotherapy: Rs 6,000 a year, You pay nothing",
    "Eye tests: Rs 900 a visit, You pay nothing",
    "Hearing tests: Rs 700 a visit, You pay 15%",
  ]);
});

test("answers quote the policy, and promise nothing that it does not say", () => {
  expect(answerInsuranceQuestion("Is maternity covered?", policy)).toContain("waiting period of 24 months");
  expect(answerInsuranceQuestion("Is cataract covered?", policy)).toContain(
    "ask your insurer on 1800 555 0100",
  );
  const covering = { ...policy, coverageDetails: ["Ambulance charges are covered up to Rs 2,000."] };
  expect(answerInsuranceQuestion("Is heart bypass covered?", covering)).toContain(
    "did not find this by name",
  );
  const answerOn = (day: string) =>
    answerInsuranceQuestion("What is covered?", covering, Date.parse(`${day}T12:00Z`));
  expect(answerOn("2027-03-01")).toMatch(/^Your policy says:/);
  expect(answerOn("2027-04-01")).toMatch(
    /^The last day on your paper was 31 Mar 2027: it no longer covers you/,
  );
});

test("what an endorsement changes is told as it is now, and its warnings exclude nothing", () => {
  const paper = `Endorsement to your health policy
                   Old          New
Sum insured        3,00,000     6,00,000
Premium            9,100        14,650
For the additional Rs. 3,00,000 old illnesses wait 24 months.
Never pay for a test or a bed`;
  const { sumInsured, premium, exclusions } = readPolicy(paper);
  expect({ sumInsured, premium, exclusions }).toEqual({ sumInsured: "₹6,00,000", premium: "₹14,650" });
});

test("an accident's sum is not what a hospital's bills get", () => {
  const accident = `Personal Accident Policy
Sum insured: Rs 10,00,000
Death by accident            Rs 10,00,000
Hospital bills after one     Rs 1,00,000`;
  expect(answerInsuranceQuestion("How much is covered in all?", readPolicy(accident))).toContain(
    "After a death",
  );
});

test("what the insurer pays for is not its name", () => {
  expect(readPolicy("The insurer pays for\nMalaria, from the 15th day").provider).toBeUndefined();
});

test("a sum that is on the paper and was not read is asked about", () => {
  const read = readPolicy("Lotus Insurance Ltd\nCover of Rs. … from 01/04/2026 to 31/03/2027\nDental care");
  expect([read.sumInsured, read.coverageDetails]).toEqual(["Look at your paper", undefined]);
  expect(answerInsuranceQuestion("How much is my cover?", read)).toContain("The sum could not be read");
});

test("a policy that ends soon is to be renewed first", () => {
  const first = (day: string) => recommendCover(policy, { age: 40, now: Date.parse(day) })[0]!.title;
  expect([first("2027-03-10"), first("2026-06-10")]).toEqual([
    "Renew in time",
    expect.not.stringContaining("Renew"),
  ]);
});

const leaflet = `Nilgagan General Insurance Company Limited
Insured: Asha Rao, Ravi Rao\f
Fracture of bones            Rs. 25,000
Room rent                    Rs. 5,000 per day
Ambulance                    Rs. 2,000
Dental                       Only after an accident\f
Listed surgeries such as hernia and cataract are covered after 24 months.\f
What you had before the policy is covered after 36 months.\f
You pay 10% of each bill.\f
Things we keep out of this plan\f
Maternity\f
Send the bills within 15 days after discharge.\f
Agent: Sohan Verma, 98100 22110`;

test.each([
  ["How much for a broken leg?", "Rs. 25,000"],
  ["haath toot gaya kitna milega", "Rs. 25,000"],
  ["kamre ka kiraya kitna milega?", "Rs. 5,000"],
  ["ambulence charges", "Rs. 2,000"],
  ["Is a root canal paid?", "Only after an accident"],
  ["Is my father's hernia operation covered?", "24 months"],
  ["I have sugar since 8 years", "36 months"],
  ["What comes out of my own pocket?", "10%"],
  ["By when must I hand in the bills?", "15 days"],
  ["agent ka number kya hai", "98100 22110"],
  ["Is Ravi insured?", "Ravi Rao"],
  ["Is delivery covered?", "Not covered: Maternity"],
  ["Is dengue covered?", "did not find this by name"],
])("%j finds its line on the paper", (question, answer) => {
  expect(answerInsuranceQuestion(question, readPolicy(leaflet))).toContain(answer);
});

test.each([
  [
    "a typewriter's spaces",
    "POLICY   NO   :   VA/HB/2026/17\nSUM   INSURED   :   RS   3,00,000",
    { policyNumber: "VA/HB/2026/17", sumInsured: "₹3,00,000" },
  ],
  ["a wrong point", "Sum insured     Rs. 5.00,000", { sumInsured: "₹5,00,000" }],
  ["a broken date", "Policy AB/77120 is valid till 1\nOct 2027", { validTo: "1 Oct 2027" }],
  [
    "telephones beside its sum",
    "Sum insured     Rs 4,00,000     94430 11223\nTo              11.10.2027      1800 425 9900",
    { sumInsured: "₹4,00,000", helpline: "1800 425 9900" },
  ],
  [
    "other plans",
    "Benefit         Silver       Gold (your plan)\nSum insured     3,00,000     5,00,000\nAmbulance       1,000        2,000",
    { sumInsured: "₹5,00,000", coverageDetails: ["Ambulance: 2,000"] },
  ],
  [
    "limits for other sums",
    `Your sum insured: Rs 3,00,000
Sum insured     2,00,000     3,00,000     5,00,000
Room a day      2,000        3,000        5,000`,
    { sumInsured: "₹3,00,000", said: expect.arrayContaining(["Room a day: 3,000"]) },
  ],
  [
    "names above their values",
    "Sum insured      Maternity          Ambulance\n₹7,00,000        Not included       ₹5,000 a year\f",
    { sumInsured: "₹7,00,000", exclusions: ["Maternity: Not included"] },
  ],
  [
    "a name beside several rows",
    `Section         Benefit         Limit
Hospital        Ambulance       ₹2,000
                Room rent       ₹5,000
Not covered     Dental          -
                Maternity       -`,
    { exclusions: ["Not covered: Dental", "Not covered: Maternity"] },
  ],
  [
    "a premium for each person",
    `Member         Relation     Premium
Asha Rao       Self         8,000
Ravi Rao       Husband      9,000
Total                       17,000`,
    { premium: "₹17,000" },
  ],
  [
    "labels above their amounts",
    "Room rent limit\nRs. 4,000 per day\nAmbulance\nRs. 1,200 per claim",
    { limits: ["Room rent limit: Rs. 4,000 per day"], coverageDetails: ["Ambulance: Rs. 1,200 per claim"] },
  ],
  [
    "a row that says more below its amount",
    "Ambulance          Rs. 1,200 per claim\n                   Air ambulance: not covered",
    { coverageDetails: ["Ambulance: Rs. 1,200 per claim"], exclusions: ["Air ambulance: not covered"] },
  ],
  [
    "long entries without a full stop",
    `What we do not pay for
Any illness that begins within the first 30 days from the day on which the policy began
Treatment outside India for more than 30 days, whatever the illness and whoever sent them
Injuries from a fight, a race, a jump from the air, or while drunk or under other drugs`,
    {
      waitingPeriods: [expect.stringMatching(/^Not covered: Any illness.*began$/)],
      exclusions: [
        expect.stringContaining("first 30 days"),
        expect.stringContaining("outside India"),
        expect.stringContaining("a fight"),
      ],
    },
  ],
])("a policy is read through %s", (_, text, facts) => {
  expect(readPolicy(text)).toMatchObject(facts);
});

test.each([
  "Medicines and tests for 60 days after you have\nleft the hospital.",
  "Day care operations in\nGovernment hospitals",
  "Operations up to Rs\n40,000 per eye",
])("a cover that was broken over two lines is one: %j", (cover) => {
  const { coverageDetails } = readPolicy(
    `Lotus Health Insurance Ltd\nWhat the plan takes care of\n${cover}\nAmbulance charges`,
  );
  expect(coverageDetails).toEqual([cover.replace("\n", " "), "Ambulance charges"]);
});

test("a list of which a camera lost some signs stays whole", () => {
  const photo =
    "We don't cover\f\n      Teeth\n    «   Glasses\f\n      Pregnancy\n    «   Cosmetic surgery\f";
  expect(readPolicy(photo).exclusions).toEqual(
    ["Teeth", "Glasses", "Pregnancy", "Cosmetic surgery"].map((name) => `Not covered: ${name}`),
  );
});

test.each([
  [
    "facts and small print below the exclusions",
    "What is not covered\nCosmetic surgery\nSpectacles\nPolicy end: 3 April 2027\nNet premium     Rs. 9,000\nJoining is voluntary. The premium is taken every June.",
    {
      validTo: "3 Apr 2027",
      premium: "₹9,000",
      exclusions: ["Not covered: Cosmetic surgery", "Not covered: Spectacles"],
    },
  ],
  [
    "letters that a camera saw in figures, and figures in letters",
    "Sum Insured     Rs 3,OO,000\nPeriod     0l-Jul-2O26 to 30-Jun-2O27\nC0VERED                  N0T C0VERED\nMedicines in hospital    Spectacles\nDialysis, chemotherapy   Plastic surgery",
    {
      sumInsured: "₹3,00,000",
      validTo: "30 Jun 2027",
      exclusions: ["Not covered: Spectacles", "Not covered: Plastic surgery"],
    },
  ],
  [
    "rows of a schedule that were not opted",
    "Coverage                     Limit\nIn-patient Hospitalisation   Up to Sum Insured\nRoad Ambulance               3,000 per hospitalisation\nICU Charges                  At actuals\nMaternity & New Born         Not Opted\nVoluntary Co-payment         Nil",
    {
      coverageDetails: [
        "In-patient Hospitalisation: Up to Sum Insured",
        "Road Ambulance: 3,000 per hospitalisation",
      ],
      exclusions: ["Not taken: Maternity & New Born"],
      limits: ["ICU Charges: At actuals", "Voluntary Co-payment: Nil"],
    },
  ],
  [
    "entries that speak of covers, and stay in their list",
    "We pay for\n• hospital stays\nYou did not choose\n• cover for your husband\n• extra benefits for cancer\nNOT PAID\nCovers for relatives abroad\nGlasses\nCLAIMS\nCall us on the same day.",
    {
      coverageDetails: ["hospital stays"],
      exclusions: [
        "Not taken: cover for your husband",
        "Not taken: extra benefits for cancer",
        "Not covered: Covers for relatives abroad",
        "Not covered: Glasses",
      ],
      claimSteps: ["Call us on the same day."],
    },
  ],
  [
    "names that go on below their row, and what is paid within limits",
    "Benefit               Limit\nPre and Post          60 days\nHospitalisation\nExpenses Not          Gloves, masks\nPayable\nMaternity             Rs 45,000\nPhysiotherapy         Rs 5,000, not in OPD\nVaccines              Rs 2,000, not applicable for adults",
    {
      coverageDetails: [
        "Pre and Post Hospitalisation: 60 days",
        "Maternity: Rs 45,000",
        "Physiotherapy: Rs 5,000, not in OPD",
        "Vaccines: Rs 2,000, not applicable for adults",
      ],
      exclusions: ["Expenses Not Payable: Gloves, masks"],
    },
  ],
  [
    "what begins with the renewal",
    "Changes from the renewal date\n- Room rent: at most Rs 5,000 a day\n- Co-payment of 10% on every claim\n- Maternity is no longer covered.",
    {
      limits: [
        "Room rent: at most Rs 5,000 a day (from the renewal)",
        "Co-payment of 10% on every claim (from the renewal)",
      ],
      exclusions: ["Maternity is no longer covered (from the renewal)"],
    },
  ],
  [
    "the terms of today beside those that are offered",
    "                 Expiring policy     Renewal offer\nSum insured      Rs 5,00,000         Rs 7,50,000\nRoom rent        Rs 4,000 a day      Rs 7,500 a day\nPremium          Rs 18,200           Rs 22,400\nGST              Rs 3,276            Rs 4,032\nTotal            Rs 21,476           Rs 26,432",
    { sumInsured: "₹5,00,000", premium: "₹26,432", limits: ["Room rent: Rs 4,000 a day"] },
  ],
  [
    "riders, each with its own sum and waits",
    "Basic sum assured    Rs 40,00,000\nCritical illness rider\nSum assured          Rs 12,00,000\nWait                 90 days\nSurvival period      30 days\nHospital rider\nRs 1,500 a day\nWait                 60 days\nRider 3: Surgery\nWaiting period 180 days",
    {
      sumInsured: "₹40,00,000",
      waitingPeriods: [
        "Critical illness rider: Wait: 90 days",
        "Hospital rider: Wait: 60 days",
        "Rider 3: Surgery: Waiting period 180 days",
      ],
      limits: ["Critical illness rider: Survival period: 30 days", "Hospital rider: Rs 1,500 a day"],
    },
  ],
  [
    "several waits in one line",
    "Waiting periods\n12 months for piles; 24 months for hernia\nTonsils, sinus - 12 months, cataract - 24 months, joints - 36 months, stones - 48 months\n1 year: sinus; 2 years: hernia; 3 years: old illnesses",
    {
      waitingPeriods: [
        "Waiting period: 12 months for piles",
        "Waiting period: 24 months for hernia",
        "Waiting period: Tonsils, sinus - 12 months",
        "Waiting period: cataract - 24 months",
        "Waiting period: joints - 36 months",
        "Waiting period: stones - 48 months",
        "Waiting period: 1 year: sinus",
        "Waiting period: 2 years: hernia",
        "Waiting period: 3 years: old illnesses",
      ],
    },
  ],
  [
    "an agent's telephone",
    "Sum insured     Rs 5,00,000\nIntermediary\nMeena Das, AG0044\nPhone 70030 00000\nClaims helpline 080 4711 1100",
    { helpline: "080 4711 1100" },
  ],
])("a whole policy is read with %s", (_, text, facts) => {
  const head =
    "Malabar Health Insurance Co. Ltd.\nHEALTH POLICY SCHEDULE\nPolicy No: SGB 7201 4411\nInsured: Asha Rao, 44";
  const read = readPolicy(`${head}\n${text}\nAuthorised Signatory\nPage 1 of 1`);
  expect(read).toMatchObject({ policyNumber: "SGB 7201 4411", ...facts });
});

test("what is paid below 'If he has to go to hospital' is covered, and N/A is no number", () => {
  const read = readPolicy(
    "Lotus Health Insurance Ltd\nPolicy number: N/A\nExclusions\nGlasses and teeth\nIf he has to go to hospital\nWe pay for the room, the operation and the medicines.",
  );
  expect(read).toMatchObject({
    exclusions: ["Not covered: Glasses and teeth"],
    coverageDetails: ["We pay for the room, the operation and the medicines."],
  });
  expect(read.policyNumber).toBeUndefined();
});

test.each([
  [
    "Illnesses covered          What is excluded\n1. Cancer                  • Cosmetic care\n2. Stroke                  • Birth defects",
    {
      coverageDetails: ["Cancer", "Stroke"],
      exclusions: ["Not covered: Cosmetic care", "Not covered: Birth defects"],
    },
  ],
  [
    "Basic Sum Insured Rs.     Bonus Rs.     Limit of Coverage Rs.\n5,00,000            1,00,000            6,00,000",
    { sumInsured: "₹5,00,000", limits: ["No-claim bonus: ₹1,00,000"] },
  ],
  [
    "Hospital stay      Covered\nSpectacles         Not covered\nLate joining       Babies are told to HR\n                   within twenty days\nOffice             Block B, Pune",
    { coverageDetails: ["Hospital stay: Covered"], exclusions: ["Spectacles: Not covered"] },
  ],
])("a column says something of its own cells alone: %#", (text, facts) => {
  expect(factsOf(text)).toEqual(facts);
});

test("a row never vanishes: a person's answers are kept, and refuse nothing", () => {
  const { said, exclusions } = readPolicy(
    "Lotus Health Insurance Ltd\nSmoker     No\nDiabetes     No\nAny existing illness     No\nSum insured     Rs 5,00,000",
  );
  expect(exclusions).toBeUndefined();
  expect(said).toEqual(expect.arrayContaining(["Smoker: No", "Diabetes: No", "Any existing illness: No"]));
});

test("an amount that lost a figure is told as unread, and never as it looks", () => {
  const read = readPolicy("Sum insured: Rs 3,0,00\nBenefits\nDelivery of a baby, Rs 40,00");
  expect(read).toMatchObject({
    sumInsured: "Look at your paper",
    coverageDetails: ["Delivery of a baby, Rs …"],
  });
});

test.each([
  ["Dear Mr Rao, your health policy with Tata AIG ends on 3 May 2027.", "Tata AIG"],
  ["CARE HEALTH INSURANCE LIMITED\nPolicy No: 4411-77-12", "CARE HEALTH INSURANCE LIMITED"],
  ["Group mediclaim 2026\nInsurer: Sabarmati\nTPA: MediLink", "Sabarmati"],
  ["Policy moved from National Insurance to SBI General", "SBI General"],
  ["We changed the workers' health policy from Star Health to Tata AIG", "Tata AIG"],
  ["K1DNEY PLAN\nSindhu lnsurance, Kota", "Sindhu Insurance"],
  ["नर्मदा आरोग्य बीमा कंपनी लिमिटेड\nप्रीमियम: ₹4,240 हर साल", "नर्मदा आरोग्य बीमा कंपनी लिमिटेड"],
  // A camera tore it.
  [
    "Trishu l General Insurance Company Limited\nPolicy schedule",
    "Trishul General Insurance Company Limited",
  ],
  ["Previous insurer: Star Health\nCurrent insurer: Care Health Insurance", "Care Health Insurance"],
  ["Insurer: Star Health\nHealth Insurance Policy", "Star Health"],
  ["IndusInd General Insurance Company Limited", "IndusInd General Insurance Company Limited"],
  ["The group insurance has been renewed with Luit General.\nRoom     Rs 3,000 a day", "Luit General"],
  ["GOMTI   GENERAL   lNSURANCE          Schedule", "GOMTI GENERAL INSURANCE"],
])("%j names its insurer", (text, provider) => {
  expect(readPolicy(text).provider).toBe(provider);
});

test("'Please quote your policy number' makes no offer of a policy", () => {
  const read = readPolicy(`Lotus General Insurance Co. Ltd.\nHEALTH INSURANCE POLICY
Please quote your policy number in all letters\nValid until 12 Dec 2026\nTotal premium     Rs 6,400`);
  expect(read).toMatchObject({ premium: "₹6,400", validTo: "12 Dec 2026" });
  expect(answerInsuranceQuestion("Am I covered already?", read)).not.toContain("only an offer");
});

test("whoever is hurt hears that no hospital is paid", () => {
  const read = readPolicy(
    "Personal Accident Policy\nAccidental death: 100%\nNot covered\nHospital expenses\nSuicide",
  );
  expect(answerInsuranceQuestion("I broke my leg, do they pay?", read)).toContain(
    "Not covered: Hospital expenses",
  );
});

test("an offer has neither premium nor last day, and is told to be one", () => {
  const offer =
    readPolicy(`Lotus General Insurance Co. Ltd.\nQUOTATION\nPlan A     Rs 6,400 a year     Plan B     Rs 8,150 a year
Sum insured     Rs 5,00,000\nOffer good until 12 Dec 2026`);
  expect([offer.premium, offer.validTo]).toEqual([undefined, undefined]);
  expect(answerInsuranceQuestion("Am I covered already?", offer)).toMatch(/^Your paper is only an offer/);
});

const columns = `TAWI GENERAL INSURANCE COMPANY LIMITED\f
A. What is payable                                       5. Pregnancy and childbirth.
1. Room and nursing, up to Rs. 3,000 a day.              C. Waiting
2. Fees of surgeon, anaesthetist and physician.          1. Thirty days for any new illness.\f
3. Medicines, blood, oxygen and implants.                2. One year for hernia, piles and sinusitis.\f
4. Dialysis without a night's stay.                      3. Two years for cataract and prostate.\f
B. What is not payable                                   4. Four years for illness existing at the start.\f
1. Routine eye and ear examinations, spectacles and      D. Own share
hearing aids.                                            Ten per cent of every claim; twenty per cent from the age
2. Vaccination, unless after a bite.                     of 60.\f
3. Any treatment for a change of appearance.             E. Claims
4. Convalescence, general debility.                      1. Notice within 24 hours on 0191 254 8800.`;

test("a page in two columns is read down the left one first", () => {
  const { exclusions, waitingPeriods, limits } = readPolicy(columns);
  expect(exclusions).toHaveLength(5);
  expect(exclusions?.at(-1)).toBe("Not covered: Pregnancy and childbirth.");
  expect(waitingPeriods).toHaveLength(4);
  expect(limits).toContain("Ten per cent of every claim; twenty per cent from the age of 60.");
});

test.each([
  [
    "N0t part of the plan\nMassage at home\nVisits to a dietician",
    ["Massage at home", "Visits to a dietician"],
  ],
  ["What we don't pay\nSpectacles\nQuarrels\nSuicide", ["Spectacles", "Quarrels", "Suicide"]],
  ["Exclusions\nHernias that do not hurt", ["Hernias that do not hurt"]],
  [
    "Sect1on 2 Exc1usions\nPlast1c surgery\nDamage cau5ed by tobacco",
    ["Plastic surgery", "Damage caused by tobacco"],
  ],
  [
    "Exclusions\nHearing aids\nNo cover for guests.\nSend all bills within 30 days.",
    ["Hearing aids", "No cover for guests."],
  ],
  ["Not covered: Spectacles; cosmetic surgery; vitamins", ["Spectacles", "cosmetic surgery", "vitamins"]],
])("below %j each entry is told as not covered", (text, entries) => {
  expect(readPolicy(`You get\nKnee operations\nBlood tests\n${text}`).exclusions).toEqual(
    entries.map((entry) => (/^No /.test(entry) ? entry : `Not covered: ${entry}`)),
  );
});

const threeLists = `Hospital stay        Spectacles           Cataract
Ambulance            Hair transplant      Hernia`;

test.each([
  [
    `Yes                  No                   Later\n${threeLists}`,
    {
      coverageDetails: ["Hospital stay", "Ambulance"],
      exclusions: ["Not covered: Spectacles", "Not covered: Hair transplant"],
      waitingPeriods: ["Waiting period: Cataract", "Waiting period: Hernia"],
    },
  ],
  [
    `Always               Never                Sometimes\n${threeLists}`,
    {
      coverageDetails: ["Hospital stay", "Ambulance"],
      exclusions: ["Not covered: Spectacles", "Not covered: Hair transplant"],
    },
  ],
  [
    "Treatment            Yes       No\nHospital stay        x\nSpectacles                     x",
    { coverageDetails: ["Hospital stay: Covered"], exclusions: ["Spectacles: Not covered"] },
  ],
  [
    "Add-on               Taken     Price\nAir ambulance        –         1,150\nHospital cash        ✓         890",
    {
      coverageDetails: ["Hospital cash: ✓, 890"],
      exclusions: ["Air ambulance: Not covered"],
    },
  ],
  [
    "                     Basic     Plus       Top\nAir ambulance        -         -          2,50,000\nDay care             yes       yes        yes",
    { coverageDetails: ["Day care: Basic yes, Plus yes, Top yes"] },
  ],
  [
    "Member     Age     Room\nKiran      41      Single\nOperation  Pays    From\nKnee       80,000  2nd year",
    { coverageDetails: ["Knee: Pays 80,000, From 2nd year"] },
  ],
  [
    "Benefits (● = paid, ○ = not paid)\nHospital stay        ●\nSpectacles           ○",
    { coverageDetails: ["Hospital stay: ✓"], exclusions: ["Spectacles: ✗"] },
  ],
  [
    "We never ask you to pay for\nHospital stay\nAmbulance\nMedicines in hospital",
    { coverageDetails: ["Hospital stay", "Ambulance", "Medicines in hospital"] },
  ],
  ["We pay only if they follow an accident:\nDental work\nPlastic surgery", {}],
  ["Exclusions that no longer apply\nDiabetes\nHernia", {}],
  [
    "Lotus Health Insurance Ltd\nBenefit            Amount\nLoss of one eye    Rs. 40,000",
    { provider: "Lotus Health Insurance Ltd", coverageDetails: ["Loss of one eye: Rs. 40,000"] },
  ],
  [
    "Treatment            Who pays\nOperation            We\nGlasses              You",
    { coverageDetails: ["Operation: Covered"], exclusions: ["Glasses: Not covered"] },
  ],
  [
    "Name         Age     Relation     Since\nKiran        41      Self         2021\nAlso paid            Our secret\nDengue               Glasses\nTyphoid              Vitamins",
    {},
  ],
  [
    "Our part             Your part\nDialysis             Glasses\nTyphoid              Vitamins",
    {
      coverageDetails: ["Dialysis", "Typhoid"],
      exclusions: ["Not covered: Glasses", "Not covered: Vitamins"],
    },
  ],
  [
    "Yes                  No\nHospital stay        Spectacles\nYes, after 2 years   Only with an extra\nHernia               Maternity",
    {
      coverageDetails: ["Hospital stay"],
      exclusions: ["Not covered: Spectacles"],
      waitingPeriods: ["After 2 years: Hernia"],
    },
  ],
])("heads tell on which side their columns stand: %#", (text, facts) => {
  expect(factsOf(text)).toEqual(facts);
});

test.each([
  ["Premium: drivers Rs 8,240, guards Rs 6,960", "Look at your paper"],
  ["Premium (self) Rs 4,100\nPremium (wife) Rs 3,900", "Look at your paper"],
  ["Premium: Rs 12,400 (Rs 1,050 monthly)", "₹12,400"],
  ["Premium paid Rs 7,350 on 3 May 2026, receipt 44120", "₹7,350"],
])("of %j no part is told as the premium", (text, premium) => {
  expect(factsOf(text).premium).toBe(premium);
});

test.each([
  ["Sum insured: self Rs 5,00,000, parents Rs 2,00,000", { sumInsured: "Look at your paper" }],
  ["Sum insured     Rs 3, 5 or 10 lakh", { sumInsured: "Look at your paper" }],
  ["Sum insured increased from 5 to 7 lakh", { sumInsured: "₹7,00,000" }],
  ["Bonus of Rs 50,000 added to your cover of Rs 5,00,000", { sumInsured: "₹5,00,000" }],
  [
    "                     Until now                      In future\nSum insured          7,50,000                       10,00,000\nPeriod               1 Apr 2026 - 31 Mar 2027       No change",
    { sumInsured: "₹10,00,000", validTo: "31 Mar 2027" },
  ],
  ["Premium Rs 3,18,600 (excluding GST at 18%, Rs 57,348)", { premium: "₹3,18,600" }],
  ["This policy was cancelled on 3 June 2026.\nValid 1 May 2026 to 30 April 2027", { validTo: "3 Jun 2026" }],
  [
    "Valid 1 May 2026 to 30 April 2027\nMaternity cover extended to Rs 60,000 from 1 June 2027",
    { validTo: "30 Apr 2027" },
  ],
  [
    "Despite earlier reminders the policy was cancelled on 3 June 2026.\nValid 1 May 2026 to 30 April 2027",
    { validTo: "3 Jun 2026" },
  ],
  [
    "Plan          Gold\n\nBenefit         Silver         Gold           Platinum\nMaternity       Not covered    Rs 50,000      Rs 1,00,000\nOPD visits      Not covered    Not covered    Rs 10,000\nAmbulance       Rs 1,000       Rs 2,000       Rs 3,000",
    {
      coverageDetails: ["Maternity: Rs 50,000", "Ambulance: Rs 2,000"],
      exclusions: ["OPD visits: Not covered"],
    },
  ],
  [
    "Benefit          Before admission    After discharge\nMedicines        30 days             60 days\nDoctor visits    30 days             60 days",
    {
      coverageDetails: [
        "Medicines: Before admission 30 days, After discharge 60 days",
        "Doctor visits: Before admission 30 days, After discharge 60 days",
      ],
    },
  ],
  [
    "Benefit        Limit\nmaternity      50,000\nambulance      2,000 per trip\ndental         not covered",
    {
      coverageDetails: ["maternity: 50,000", "ambulance: 2,000 per trip"],
      exclusions: ["dental: not covered"],
    },
  ],
  [
    "What you wait for\n24 months: hernia, hydrocele, cataract, stones, joint replacement\n36 months: diseases you had before you joined",
    {
      waitingPeriods: [
        "Waiting period: 24 months: hernia, hydrocele, cataract, stones, joint replacement",
        "Waiting period: 36 months: diseases you had before you joined",
      ],
    },
  ],
  [
    "Benefit                      You get             You pay\nMaternity                    Not in your plan    All\nMedicines after discharge    60 days             Nothing\nSpectacles                   Not in your plan    All",
    { coverageDetails: ["Medicines after discharge: You get 60 days, You pay Nothing"] },
  ],
  [
    "Treatment            Waiting time    Your share\nAccidents            None            Nothing\nCataract operation   2 years         10%",
    { waitingPeriods: expect.arrayContaining(["Cataract operation: Waiting time 2 years, Your share 10%"]) },
  ],
  [
    "Cover        3 lakh   5 lakh   10 lakh\nAmbulance    1,500    2,000    3,000\nNew born     ✗        ✓        ✓",
    { coverageDetails: ["Ambulance: 1,500, 2,000, 3,000"] },
  ],
  [
    "Cover name       Opted (Y/N)    Limit\nMaternity        N\nAir ambulance    Y              2,50,000",
    { coverageDetails: ["Air ambulance: Yes, 2,50,000"], exclusions: ["Maternity: No"] },
  ],
  [
    "                     Employee     Spouse      Children\nMaternity            Nil          40,000      Nil\nDental               Nil          Nil         Nil",
    { exclusions: ["Not covered: Dental: Employee Nil, Spouse Nil, Children Nil"] },
  ],
  [
    "We pay for:                       But not:\na hospital room                   more than Rs 3,000 a day\noperations                        for beauty or weight loss",
    {
      coverageDetails: expect.arrayContaining(["a hospital room", "operations"]),
      exclusions: ["Not covered: for beauty or weight loss"],
    },
  ],
])("%j is told as it is for whoever asks", (text, facts) => {
  expect(factsOf(`Lotus Health Insurance Ltd\n${text}`)).toMatchObject(facts);
});

test.each([
  "Can I add my parents?\nYes. It costs Rs. 9,850 per parent.",
  "Premium for each additional member: Rs 4,200",
  "Parents can be added for Rs 12,400 each.",
  "How much is it to add a child?\nRs 2,750 a year.",
  "Refund of premium Rs 4,300",
])("a price for somebody who joins, or a refund, is not what was paid: %j", (text) => {
  expect(readPolicy(`${paper.replace(/Premium.*\n/, "")}\n${text}`).premium).toBeUndefined();
});

test.each([
  [
    "Is maternity covered?\nYes, for the first two children.",
    "coverageDetails",
    "Is maternity covered? Yes, for the first two children.",
  ],
  ["Q. Will you pay for glasses?\nA. No.", "exclusions", "Will you pay for glasses? No."],
  [
    "Is there a waiting period for cataract?\nYes, 2 years.",
    "waitingPeriods",
    "Is there a waiting period for cataract? Yes, 2 years.",
  ],
  ["Do I have to pay a share of the bill?\nNo.", "said", "Do I have to pay a share of the bill? No."],
] as const)("an answer is told with its question: %j", (text, list, told) => {
  expect(readPolicy(text)[list]).toContain(told);
});

test.each([
  [
    "USA and Canada: +1 844 555 0100\nIndia: 1800 555 0100",
    "Which number do I call in the USA?",
    /• USA and Canada: \+1 844 555 0100$/m,
  ],
  ["Period   01/02/2027 to 01/05/2027 (90 days)", "How many days is the cover?", /• Period: .*90 days/],
  [
    "All treatment under the scheme is free.",
    "How much do I have to pay?",
    /• All treatment under the scheme is free/,
  ],
])("%j answers %j", (text, question, told) => {
  expect(answerInsuranceQuestion(question, readPolicy(text), Date.parse("2027-01-02"))).toMatch(told);
});

test("a policy that was perhaps renewed is not said to have ended", () => {
  const { validTo } = readPolicy(
    "Your policy expired on 14 August 2026. Thank you for renewing it.\nIt now runs from 15 August 2026 to 14 August 2027.",
  );
  expect(validTo).toBeUndefined();
});

test.each([
  "Benefit   Limit in USD\nHospital treatment   2,50,000",
  "All amounts in US dollars\nMedical expenses   1,00,000\nPremium paid: Rs 12,400",
  "Sum insured: $1,00,000",
])("a sum in another money is not told in rupees: %j", (text) => {
  expect(readPolicy(`Travel Health Policy\n${text}`).sumInsured).toBe("Look at your paper");
});

test.each([
  "To get your money back, send us the\ndischarge summary",
  "You also need the prescription and the final\nbill",
  "We pay within 30 days after your claim is approved.",
])("a policy stays one where a sentence speaks of other papers: %j", (text) => {
  expect(looksLikePolicy(`${paper}\n${text}`)).toBe(true);
});

test.each([
  [
    "a renewal notice only offers the next year",
    `RENEWAL NOTICE
Your policy no. P/151114/01/004567 expires on 27/12/2026.
Please pay the renewal premium of Rs. 23,940 before the due date.
Renewal period: 28/12/2026 to 27/12/2027`,
    { validTo: "27 Dec 2026" },
  ],
  [
    "a bonus beside each person is no sum insured",
    `Policy Start Date    Policy End Date    Sum Insured      Deductible     Total Premium
03/06/2026           02/06/2027         10,00,000        Nil            17,350
Insured Members
Name              DOB           Relation     Cumulative Bonus
Amit Deshmukh     02/02/1985    Self         2,00,000
Pooja Deshmukh    14/09/1988    Spouse       2,00,000`,
    { sumInsured: "₹10,00,000", premium: "₹17,350" },
  ],
  [
    "the insurer is not the bank above it",
    `PNB MetLife / Care Health - Joint Certificate
Insurer: Care Health Insurance Limited`,
    { provider: "Care Health Insurance Limited" },
  ],
  [
    "a fact named in two languages is read",
    `Policy No / पॉलिसी सं.: 360100502610001234
Sum Insured / बीमा राशि: Rs. 1,00,000
Critical Illness / गंभीर बीमारी: Rs. 2,00,000`,
    { policyNumber: "360100502610001234", sumInsured: "₹1,00,000" },
  ],
  [
    "a flight's accident is no sum for all",
    `Credit Card - Complimentary Insurance Cover
Accidental Air Death Cover          Rs. 1 Crore
Emergency Overseas Hospitalisation  Rs. 15 lakh`,
    { sumInsured: "Look at your paper" },
  ],
  [
    "a waived exclusion excludes nothing",
    `S.No   Coverage                    Terms agreed
3      Maternity                   Rs. 25,000 normal and Rs. 35,000 caesarean
7      First 30 days exclusion     Waived off
15     Cochlear implant            Not covered`,
    { exclusions: ["Cochlear implant: Not covered"] },
  ],
])("%s", (_, paper, expected) => {
  expect(readPolicy(paper)).toMatchObject(expected);
});

test("the number of a group's policy is none of a member, and of no complaint", () => {
  const policy = readPolicy(
    "Group policy no. PGI-GH-2607-00412\nYour member ID is 7788-01\nComplaints: 1800 111 222",
  );
  const answer = (question: string) => answerInsuranceQuestion(question, policy);
  expect(answer("What is my member id?")).toMatch(/^(?!The number).*\n.*7788-01/);
  expect(answer("complaint number")).toMatch(/^.*\n.*1800 111 222/);
});

test("whoever names nobody hears first of his own row", () => {
  const policy = readPolicy(`Insured             Daily Hospital Cash     Daily Cash in ICU
RAMESH (Self)       Rs. 3,000               Rs. 6,000
SUNITA (Wife)       Rs. 1,500               Rs. 3,000
AMIT (Son)          Rs. 1,500               Rs. 3,000`);
  expect(answerInsuranceQuestion("How much for one day in hospital?", policy)).toMatch(/^.*\n?.*RAMESH/);
  expect(answerInsuranceQuestion("how much daily cash does my wife get", policy)).toMatch(/^.*\n?.*SUNITA/);
});

test("a wait behind several exclusions ends only for the last", () => {
  const policy = readPolicy(`Hospital Daily Cash Certificate
Period: 16-Apr-2026 to 15-Apr-2027
Not payable: OPD treatment, maternity, pre-existing diseases for first 2 years`);
  expect(answerInsuranceQuestion("Is maternity covered?", policy)).not.toContain("this wait");
});

test.each(["Is a heart operation covered?", "Is an attendant paid for?", "Will my treatment be paid?"])(
  "no exclusion answers what it does not name: %s",
  (question) => {
    const policy = readPolicy(`WHAT IS COVERED
Hospital stay of more than 24 hours
Attendant allowance Rs. 50 per day
WHAT IS NOT COVERED
Dental care
Cosmetic surgery`);
    expect(answerInsuranceQuestion(question, policy)).not.toMatch(/dental|cosmetic/i);
  },
);

test("of a figure that a camera lost, no other is made", () => {
  const { validTo, premium, helpline, sumInsured } = readPolicy(`HEALTH SUPER TOP UP POLICY SCHEDULE
Policy Period 08 Mar 2026 - 07 Mar 20…7
Aggregate Deductible Rs. 5,00,000
Sum Insured Rs. 20,00,0…0
Premium (in Rs.) : 13,2…5
Helpline: 1800-102-448…`);
  expect([validTo, helpline]).toEqual([undefined, undefined]);
  expect(`${premium} ${sumInsured}`).not.toMatch(/\d/);
});

test.each([
  ["Sum Insured: Rs. 3,00,000 for self, spouse and 2 children", { sumInsured: "₹3,00,000" }],
  ["Premium + GST: Rs 13,216", { premium: "₹13,216" }],
  ["Premium   Discount   GST   Total (Rs)\n12,000   600   0   11,400", { premium: "₹11,400" }],
  ["Premium Rs 11,200 plus GST Rs 2,016", { premium: "₹13,216" }],
  ["Premium Rs 18,500; Rs 2,000 for each additional child", { premium: "₹18,500" }],
  ["Premium for the year   21,275\nExtra premium, pro rata   1,297 (received)", { premium: "₹21,275" }],
])("what one line says in full is read: %j", (text, expected) => {
  expect(readPolicy(`Health Policy Schedule\n${text}`)).toMatchObject(expected);
});

test("what stands below 'What is covered' is never told as excluded", () => {
  const { exclusions } = readPolicy(`Policy Schedule
What is covered
Hospitalisation expenses
Day care procedures
OPD consultation
Infertility treatment
New born baby
Exclusions
Cosmetic surgery`);
  expect(exclusions).toEqual(["Not covered: Cosmetic surgery"]);
});

test("two counted lists in one text stay apart", () => {
  const { exclusions } = readPolicy(
    "Exclusions: (1) War (2) Dental treatment. Benefits: (1) Hospitalisation (2) Ambulance (3) Cataract",
  );
  expect(exclusions?.join()).not.toMatch(/Hospital|Ambulance|Cataract/);
});

test("in a whole row, each value is of its own column, wherever it stands", () => {
  const { said } = readPolicy(
    "Coverage   Employee   Parents\nCataract   40,000   25,000\nKnee replacement   Actuals   1,50,000",
  );
  expect(said?.join()).toContain("Knee replacement: Employee Actuals, Parents 1,50,000");
});

const workers = `Sindhu General Insurance Co. Ltd.
Group health cover of the mill workers
Period: 01/04/2026 to 31/03/2027
Sum insured     Rs 2,00,000
Hospital stays for any sickness, up to the sum insured
Family          Self, wife, two children
Old illnesses: from day one
Any new illness: after 30 days
Claims are handled by MediSetu TPA
Branch office, 2nd Floor, Station Road, Kota 324 002     0744 230 1100
Not covered: Self-inflicted injury, drugs, alcohol
Road ambulance, for each hospital stay     Rs 900
Not covered: Dental treatment unless requiring hospitalisation
Not covered: stays under 24 hours
Accidental death     Rs 1,00,000
Free look     15 days
Nominee     Asha Verma (wife)
Cancer     Rs 1,00,000
Premium debited from your salary     Rs 310 a month
Resignation     The cover ends on your last working day`;

test.each([
  ["Who handles the claims?", /• Claims are handled by MediSetu TPA/, /0744/],
  [
    "Is jaundice covered?",
    /does not name this. It says:\n(?:.*\n)*• Hospital stays for any sickness/,
    /did not find/,
  ],
  ["How much leaves my salary for it?", /Rs 310 a month/, /2,00,000/],
  ["What happens when I resign?", /ends on your last working day/, /2,00,000/],
  ["Since when is my daughter insured?", /./, /By your paper, you are insured since/],
  ["Is jaundice paid?", /any sickness/, /ambulance|Dental/],
  ["I was kept 3 hours in hospital", /under 24 hours/, /did not find/],
  ["I sprained my foot while playing", /any sickness/, /Premium|Death/],
  ["My son broke his arm", /any sickness/, /after 30 days|Old illnesses/],
  ["Is my father covered?", /two children/, /Not covered: /],
  ["Who is covered?", /Family: Self, wife, two children/, /Not covered|MediSetu/],
  ["Can my wife use it?", /Self, wife/, /Nominee/],
  ["Can I cancel it?", /Free look: 15 days/, /Cancer|30 days/],
  ["How much will you pay in Kota?", /2,00,000/, /Station Road/],
  ["Are medicines paid?", /./, /alcohol/],
  // What hardly any policy pays is no sickness like any other.
  ["Is cosmetic surgery paid?", /did not find/, /does not name this/],
  ["Is HIV treatment covered?", /did not find/, /Your policy says/],
  ["Is a slipped disc covered?", /any sickness/, /did not find/],
  ["He tried suicide, is it paid?", /Not covered: Self-inflicted/, /did not find/],
  // No line tells it, and none is told for it.
  ["What did the ward boy want?", /did not find/, /•/],
])("%j is answered with the line that tells it, and no other fact", (question, told, other) => {
  const answer = answerInsuranceQuestion(question, readPolicy(workers), Date.parse("2027-01-02"));
  expect(answer).toMatch(told);
  expect(answer).not.toMatch(other);
});

test.each([
  ["पॉलिसी नं.: GJ/26/0071814", "GJ/26/0071814"],
  ["प्रमाण पत्र संख्या 4410 2291 07", "4410 2291 07"],
  ["पॉलिसी क्र. 5520/1188/26", "5520/1188/26"],
  ["Group Care, no. 30447711", "30447711"],
  ["Policy 123 456 789", "123 456 789"],
  ["Policy      No.: 445512009", "445512009"],
  ["Health ID\n91-2201-4410-7733", "91-2201-4410-7733"],
  ["Certificate    BOM/GHI/0099187", "BOM/GHI/0099187"],
  ["Contract number MED 55 120", "MED 55 120"],
  ["You are insured with us (policy no. PGI-GH-2607-00412).", "PGI-GH-2607-00412"],
  ["Group Policy No.PGI/GRP/0031", "PGI/GRP/0031"],
  ["Pol  TVA/ GMC /00418", "TVA/GMC/00418"],
  ["Policy No 42 0031/48/26/8500 0712", "42 0031/48/26/8500 0712"],
  ["Card VT 88107 2260", "VT 88107 2260"],
  ["Policyholder     Policy\nBikash Rai       No: THI-26-0099817", "THI-26-0099817"],
  ["Your school's affiliation. No. 220018", undefined],
  ["Pensioner: Mala Ghosh     WBHS ID: 0071220987", "0071220987"],
  ["Policy No : 41200/46/26/…0021", undefined],
  ["We took over your policy from Tulip Insurance (policy no. LHI/2210/88).", undefined],
  ["Advocate's enrolment no. MAH/2207/2011", undefined],
  ["HEALTH INSURANCE CERTIFICATE 2026-27\nMaster policy: LGI/GRP/0119", "LGI/GRP/0119"],
])("the policy's number is read: %j", (text, number) => {
  expect(readPolicy(`Lotus General Insurance Co. Ltd.\n${text}\nSum insured Rs 5,00,000`).policyNumber).toBe(
    number,
  );
});

test.each([
  ["Lotus Health                Policy Schedule", "Lotus Health"],
  ["HIMGIRI GEN. lNS. CO. LTD.", "HIMGIRI GENERAL INSURANCE CO. LTD."],
  ["Himgiri\nHealth Insurance\nPolicy Schedule", "Himgiri Health Insurance"],
  ["Ins. Co.: Himgiri General", "Himgiri General"],
  ["Welcome to Himgiri Health!", "Himgiri Health"],
  ["Policy certificate\nIssued by Malwa General", "Malwa General"],
  ["Policy     SKN-4     Insurer     Malwa General     Members     Olga Dias", "Malwa General"],
  ["AROGYA POLICY, MALWA GENERAL INSURANCE CO. LTD.", "MALWA GENERAL INSURANCE CO. LTD."],
])("the insurer is read: %j", (text, provider) => {
  expect(readPolicy(`${text}\nPolicy no. AB/2026/4411\nSum insured Rs 5,00,000`).provider).toBe(provider);
});

test.each([
  ["End of the policy: 9 June 2027", "9 Jun 2027"],
  ["1 Jan - 31 Jan 2027", "31 Jan 2027"],
  ["Policy year: April 2026 to March 2027", "31 Mar 2027"],
  ["Policy No. SHI/11/2026/772 has been cancelled from 3 October 2026.", "3 Oct 2026"],
  ["20 Dec - 10 Jan 2027", "10 Jan 2027"],
  ["July 2026 to 30 June 2027", "30 Jun 2027"],
  ["Start 10.06.2026 (1 year)", "9 Jun 2027"],
  // A first day that was not read makes no last one.
  ["One year from ll August 2026 to 10 August 2027", "10 Aug 2027"],
])("the last day is read: %j", (period, validTo) => {
  const text = `Lotus General Insurance Co. Ltd.\nPolicy no. AB/4411\n${period}`;
  expect(readPolicy(text).validTo).toBe(validTo);
});

test("who was taken out of a policy is not insured, and who stands below is", () => {
  const policy = readPolicy(`Sagarika General Insurance Co. Ltd.
ENDORSEMENT     Policy No. SGI/HF/2026/33107     Period: 10/08/2026 - 09/08/2027
The following member is deleted from the policy with effect from 01/12/2026:
Name           Relation     Date of birth
Rohit Nair     Son          12/04/2001
Members now insured:
Sudha Nair     Wife         17/09/1974`);
  const answer = (question: string) => answerInsuranceQuestion(question, policy, Date.parse("2027-01-02"));
  expect(answer("Is my son still insured?")).toContain("No longer insured: Name: Rohit");
  expect(answer("Is my wife insured?")).toMatch(/• Sudha Nair/);
});

test.each([
  ["30 days waiting period\nTests without a stay", "My mother has dengue", /30 days waiting period/],
  ["The first 30 days: only accidents are covered.", "My mother has dengue", /^(?!.*is for accidents)/],
  ["During the waiting period only accidents are covered.", "Is dengue paid?", /^(?!.*is for accidents)/],
  // The wait of a new illness tells nothing of an old one.
  ["New illness: after 30 days", "My father has had diabetes for years", /^(?!.*was over)/s],
  ["Renewal premium     Rs 18,340", "How much do I have to pay?", /^Your paper shows a premium of ₹18,340/],
  ["Insured: Anil Rao (Self), Sita Rao (Wife)", "Is my mother in it?", /• Insured: Anil Rao/],
  ["Co-payment: 20%", "What happens if I pay late?", /^(?!.*20%)/s],
  ["Father/Husband: Mukesh Rao", "Is my father covered?", /^(?!.*Mukesh)/s],
  ["Only accidents are covered.", "My mother has dengue", /^Your policy is for accidents/],
  // One of several waits that is over says nothing of the others.
  [
    "Waiting periods\nAny illness: 30 days\nPre-existing diseases: 36 months",
    "Is dengue paid?",
    /^(?!.*was over).*30 days.*36 months/s,
  ],
  [
    "Initial waiting period: 30 days, except accidents\nOperations are covered.\nNot covered: teeth, unless after an accident",
    "I broke my leg",
    /^(?!.*teeth).*• Operations are covered/s,
  ],
  ["Illness: after 30 days", "I had malaria in August", /What began before that day may not be paid/],
])("%j: %j", (line, question, told) => {
  const policy = readPolicy(
    `Lotus General Insurance Co. Ltd.\nPeriod: 10/08/2026 - 09/08/2027\nHospital stays up to Rs 3,00,000\n${line}`,
  );
  expect(answerInsuranceQuestion(question, policy, Date.parse("2027-01-02"))).toMatch(told);
});

test.each([
  "Premium kitna hai?",
  "How do I claim?",
  "Is there a bonus?",
  "Are medicines after discharge paid?",
])("what the paper does not tell is not answered with another line: %j", (question) => {
  const policy = readPolicy(`Lotus Arogya health plan
Sum insured     Rs 5,00,000
Covered
Hospital stays up to the sum insured
Cataract up to Rs 40,000
Waiting periods
24 months for cataract
You pay 10% of each claim`);
  expect(answerInsuranceQuestion(question, policy)).toMatch(/^I did not find this/);
});

test("an accident policy promises nothing for an illness", () => {
  const policy = readPolicy(
    "Personal Accident Policy\nDeath     Rs 10,00,000\nHospital bills     Rs 1,00,000",
  );
  expect(answerInsuranceQuestion("What if he dies of a heart attack?", policy)).toMatch(
    /^Your policy is for accidents/,
  );
  expect(answerInsuranceQuestion("How much is paid for hospital bills?", policy)).toContain("Rs 1,00,000");
  // One with such a benefit is not for accidents alone.
  const whole = readPolicy(
    "Health Policy Schedule\nIn-patient treatment     Rs 5,00,000\nPersonal accident cover     Rs 10,00,000",
  );
  expect(answerInsuranceQuestion("What if he has dengue?", whole)).not.toContain("is for accidents");
});

test.each([
  // A definition explains a word; these say what holds for this policy.
  [
    "Co-payment means you pay 20% of every claim.",
    { limits: ["Co-payment means you pay 20% of every claim."] },
  ],
  [
    "Hospital means a place with ten beds.\n1. Cataract: 24 months",
    { waitingPeriods: ["Waiting period: Cataract: 24 months"] },
  ],
  [
    "In-patient treatment is paid.\nNeither dental nor optical treatment is covered.",
    {
      coverageDetails: ["In-patient treatment is paid."],
      exclusions: ["Neither dental nor optical treatment is covered."],
    },
  ],
  [
    "During the first year these are not covered: hernia, piles",
    { waitingPeriods: [expect.stringContaining("first year")] },
  ],
  [
    "Operation               Limit (Rs.)\nCataract                30,000\nHernia, prostate        1,00,000\nPlease note",
    { coverageDetails: ["Cataract: 30,000", "Hernia, prostate: 1,00,000"] },
  ],
  ["Pre-existing diseases: Not payable", { exclusions: ["Pre-existing diseases: Not payable"] }],
  [
    "If a member is deleted, we refund the premium.\nMembers insured: Asha Rao",
    { said: expect.arrayContaining(["Members insured: Asha Rao"]) },
  ],
  [
    "Parents are not covered.\nMaternity is covered up to Rs 50,000.",
    { coverageDetails: ["Maternity is covered up to Rs 50,000."] },
  ],
  [
    "Dental: bridges and crowns     Not covered\nAmbulance: by road     Rs 2,000",
    { exclusions: ["Dental: bridges and crowns: Not covered"] },
  ],
  [
    "Marigold Health Insurance Limited (formerly known as Tulip Health Insurance Limited)",
    { provider: "Marigold Health Insurance Limited" },
  ],
  ["Card no. KAP 0733 5512 208\nHelpline 104", { helpline: "104" }],
  ["Your policy is PMH-11-204417.", { policyNumber: "PMH-11-204417" }],
  [
    "Waiting time     2 yr  stones, piles, hernia\n                 3 yr  disease you had before",
    {
      waitingPeriods: [
        expect.stringMatching(/2 years.*hernia/),
        expect.stringMatching(/3 years.*had before/),
      ],
    },
  ],
  [
    `8    Financial limits of coverage
     i. Sub-limit           Cataract Rs. 50,000 per eye                              Table B
     ii. Co-payment         It is a fixed share of each claim that you bear: 10%     E.4
     iii. Deductible        Not applicable                                           -`,
    {
      limits: [
        "Sub-limit: Cataract Rs. 50,000 per eye",
        "Co-payment: It is a fixed share of each claim that you bear: 10%",
        "Deductible: Not applicable",
      ],
    },
  ],
  ["Sub limits\nDisease     Limit per year (Rs.)\nHernia      20,000", { limits: ["Hernia: 20,000"] }],
  [
    "क्या शामिल नहीं है:\n- चश्मा\n- पुरानी बीमारी: 24 महीने के बाद\nआपको देना होगा: हर बिल का 10%",
    {
      exclusions: ["Not covered: चश्मा"],
      waitingPeriods: ["पुरानी बीमारी: 24 महीने के बाद"],
      limits: ["आपको देना होगा: हर बिल का 10%"],
    },
  ],
  [
    `You receive the full sum once if you are first diagnosed with:
Cancer of any organ         Kidney failure that needs dialysis
Open heart surgery          Stroke with lasting signs`,
    {
      coverageDetails: [
        "Cancer of any organ",
        "Kidney failure that needs dialysis",
        "Open heart surgery",
        "Stroke with lasting signs",
      ],
    },
  ],
  [
    `Member          Relation     Age       Member ID
Ruchi Jain      Wife         33        SJ-99120-B
Valid from      01-Jan-2027  Valid to  31-Dec-2027`,
    { said: expect.arrayContaining(["Valid to: 31-Dec-2027"]) },
  ],
  [
    "CLAUSE 4.1 CATARACT, HERNIA 24 MONTHS. CLAUSE 4.2 SPECTACLES, VITAMINS NOT PAYABLE.",
    {
      waitingPeriods: ["Waiting period: CLAUSE 4.1 CATARACT, HERNIA 24 MONTHS."],
      exclusions: ["CLAUSE 4.2 SPECTACLES, VITAMINS NOT PAYABLE."],
    },
  ],
  [
    "✅ Ambulance          ✅ 60 days after a stay\n❌ Dental, spectacles     ❌ IVF\n⏳ 30 days any illness     ⏳ 2 years hernia",
    {
      coverageDetails: ["Ambulance", "60 days after a stay"],
      exclusions: ["Not covered: Dental, spectacles", "Not covered: IVF"],
      waitingPeriods: ["Waiting period: 30 days any illness", "Waiting period: 2 years hernia"],
    },
  ],
  [
    "Exclusions\n1. Obesity\n2. Maternity (Note: the above is a partial listing of the policy exclusions.)",
    { exclusions: ["Not covered: Obesity", "Not covered: Maternity"] },
  ],
  // Nobody pays as much as he is insured for.
  [
    `Sum insured            Premium          Contact
₹ 4,50,000             Net: 7,300       03552 255 410
Bonus: ₹ 45,000        GST: 1,314       help@terai.example
Total: ₹ 4,95,000      Gross: 8,614`,
    { sumInsured: "₹4,50,000", premium: "Look at your paper" },
  ],
  ["NOT COVERED\nSpectacles\nWA1TING\n30 days all illness", { exclusions: ["Not covered: Spectacles"] }],
  [
    `Sr. No.   Section               Limit          Opted
1         Day care              Sum Insured    Yes
2         Maternity             50,000         No
3         OPD                   -              No
4         Doctor on the phone   -              Yes`,
    {
      coverageDetails: ["Day care: Sum Insured, Yes", "Doctor on the phone: Yes"],
      exclusions: ["Maternity: No", "OPD: No"],
    },
  ],
  [
    "Received with thanks a sum of Rs 27,318 towards renewal of policy HS-771020-04 of Ganga Yamuna General Insurance Co Ltd",
    { premium: "₹27,318", provider: "Ganga Yamuna General Insurance Co Ltd" },
  ],
  ["The sum insured is increased from Rs. 5,00,000 to Rs. 7,00,000.", { sumInsured: "₹7,00,000" }],
  ["Premium 12,000     Discount 1,200     You paid 10,800", { premium: "₹10,800" }],
  [
    "We certify that Asha Rao has paid Rs. 18,450 towards premium for the policy below\nPolicy Number   0417 8822 09",
    { premium: "₹18,450" },
  ],
  [
    "CO-PAYMENT\n5% of each claim.\nCUMULATIVE BONUS\n10% for each year without a claim",
    { limits: ["5% of each claim.", "10% for each year without a claim"] },
  ],
  ["Yearly premium Rs. 21,440. Questions? 0484 270 0000", { premium: "₹21,440" }],
  [
    "Waiting periods\nThe following are covered only after 24 months:\na) Cataract\nb) Gout",
    {
      waitingPeriods: [
        "The following are covered only after 24 months: Cataract",
        "The following are covered only after 24 months: Gout",
      ],
    },
  ],
  ["Sum insured Rs5lakh", { sumInsured: "₹5,00,000" }],
  ["Cover     ₹25 lakh + ₹5 lakh bonus", { sumInsured: "₹25,00,000" }],
  [
    "                 Till now      From 1 October\nSum insured      3 lakh        5 lakh\nParents          Included      Not included (separate policy)\nMaternity        40,000        60,000",
    {
      sumInsured: "₹5,00,000",
      coverageDetails: ["Maternity: 60,000"],
      said: expect.arrayContaining(["Parents: Not included (separate policy)"]),
    },
  ],
  [
    "Insured person     Age Relation With us since Declared disease Waiting left\nAsha Rao           52      Wife      16/07/2024      Diabetes      12 months",
    {
      waitingPeriods: [
        "Insured person: Asha Rao, Age 52, Relation Wife, With us since 16/07/2024, Declared disease Diabetes, Waiting left 12 months",
      ],
    },
  ],
  [
    "Sum insured: Rs 10,00,000\nThreshold level: Rs 3,00,000",
    { sumInsured: "₹10,00,000", deductible: "₹3,00,000" },
  ],
  ["Period of insurance: 15th of July 2026 to 14 July 2027", { firstDay: "15 Jul 2026" }],
  [
    "Period: 5 May 2026 to 4 May 2029\nInsured: Meena Rao, 41 (thyroid, covered from 5 May 2028)",
    { firstDay: "5 May 2026" },
  ],
  ["Period of insurance: 15 Mar - 14 Mar 2027", { firstDay: "15 Mar 2026", validTo: "14 Mar 2027" }],
  ["Policy No. PMH1IND/2026/4410", { policyNumber: "PMH1IND/2026/4410" }],
  [
    `5   Policy Coverage (What     Hospitalisation expenses for more than 24 hours
    the policy covers?)       Day care procedures
8   Financial Limits of       i. Sub-limit: Room rent Rs. 8,000 per day
    Coverage                  ii. Co-payment: 20% for persons aged 65 or above at entry
                              iii. Any other limit: Cataract Rs. 60,000 per eye`,
    {
      coverageDetails: ["Hospitalisation expenses for more than 24 hours", "Day care procedures"],
      limits: [
        "Sub-limit: Room rent Rs. 8,000 per day",
        "Co-payment: 20% for persons aged 65 or above at entry",
        "Any other limit: Cataract Rs. 60,000 per eye",
      ],
    },
  ],
  [
    "When cover begins\nHernia, piles     after one year\nDiseases existing at entry     after two years\nWhat is not paid\nTeeth",
    { waitingPeriods: ["Hernia, piles: after one year", "Diseases existing at entry: after two years"] },
  ],
  [
    "Your share\nYou pay nothing, unless you choose a suite or a deluxe room. Then you pay 15%.",
    { limits: ["You pay nothing, unless you choose a suite or a deluxe room. Then you pay 15%."] },
  ],
  [
    `What we cover     Hospital stays of 24 hours or more
ICU               Rs 9,000 a day
                  In a costlier room, other charges are paid in the same proportion only.
Baby              Covered from day one with the mother
Co-payment        10% of each claim
Not covered       Spectacles, hearing aids`,
    {
      coverageDetails: ["Hospital stays of 24 hours or more", "Baby: Covered from day one with the mother"],
      limits: [
        "ICU: Rs 9,000 a day",
        "ICU: In a costlier room, other charges are paid in the same proportion only.",
        "Co-payment: 10% of each claim",
      ],
    },
  ],
  [
    "Waiting period means the first 30 days, in which no illness is paid",
    { waitingPeriods: ["Waiting period means the first 30 days, in which no illness is paid"] },
  ],
])("%j is read whole", (text, facts) => {
  expect(readPolicy(`Health Policy Schedule\n${text}`)).toMatchObject(facts);
});

test("a long wording's definitions neither pay nor refuse, and its lists of waits end where they end", () => {
  const read = readPolicy(`Lotus General Insurance Company Limited
3. DEFINITIONS
3.1. Co-payment means a cost sharing requirement by which the insured bears a percentage of each claim.
3.2. Maternity expenses means:
a. medical treatment expenses traceable to childbirth;
b. expenses towards lawful medical termination of pregnancy.
3.3. Pre-existing disease means any disease that was diagnosed within 36 months before the policy.
3.4. Family means you, your spouse, and dependent children up to 25 years.
7. EXCLUSIONS
Spectacles
24 months for the listed conditions:
a. Cataract
b. Hernia
War`);
  expect(read.exclusions).toEqual(["Not covered: Spectacles", "Not covered: War"]);
  expect(read.waitingPeriods).toEqual([
    "24 months for the listed conditions: Cataract",
    "24 months for the listed conditions: Hernia",
  ]);
  expect(read.limits).toBeUndefined();
  expect(answerInsuranceQuestion("Is maternity covered?", read)).toContain("did not find");
  expect(answerInsuranceQuestion("My son is 26, is he covered?", read)).toContain("up to 25 years");
});

test("who asks what to pay hears of the co-payment beside the deductible", () => {
  const read = readPolicy(`${paper}\nDeductible: Rs 25,000\nCo-payment: 20% of each claim`);
  const answer = answerInsuranceQuestion("What do I have to pay myself?", read);
  expect(answer).toContain("₹25,000");
  expect(answer).toContain("20% of each claim");
  const treated = readPolicy(`${paper}\nCataract limit: Rs 40,000\nCo-payment: 20% of each claim`);
  expect(answerInsuranceQuestion("Must I pay for my cataract operation?", treated)).toContain(
    "20% of each claim",
  );
});

test("who stays insured is not told as removed with somebody else", () => {
  const { said } = readPolicy(
    `${paper}\nThe following member is deleted from the policy\nName: Ravi Rao\nMembers now insured: Asha Rao`,
  );
  expect(said).toContain("No longer insured: Name: Ravi Rao");
  expect(said).toContain("Members now insured: Asha Rao");
});

test.each([
  "Hospital means a place with ten beds and a doctor\n1. Dental treatment is not covered",
  "Important definitions\nAccident means a sudden event.\nDental treatment is not covered",
])("what is refused below a definition is not lost: %j", (text) => {
  expect(readPolicy(`${paper}\n${text}`).exclusions).toEqual(["Dental treatment is not covered"]);
});

test.each([
  [
    "Covers treatment at home. Not for cosmetic surgery. Pay before the last date.",
    ["Covers treatment at home."],
    ["Not for cosmetic surgery."],
  ],
  ["Hospital care. Not for cosmetic surgery or dental care.", undefined, undefined],
  [
    "No dental care, no glasses. Treatment abroad. Injuries that you cause yourself.",
    undefined,
    [
      "No dental care, no glasses.",
      "Not covered: Treatment abroad.",
      "Not covered: Injuries that you cause yourself.",
    ],
  ],
  [
    "Covers you can add: dental care, maternity",
    undefined,
    ["Not covered: Covers you can add: dental care, maternity"],
  ],
  ["Covers hospital stays, excluding maternity", undefined, undefined],
  [
    "Not covered\nCovers taken with another insurer",
    undefined,
    ["Not covered: Covers taken with another insurer"],
  ],
])(
  "a sentence that refuses says nothing of the others in its line: %j",
  (line, coverageDetails, exclusions) => {
    expect(factsOf(`Health policy\n${line}`)).toEqual({ coverageDetails, exclusions });
  },
);

test.each([
  ["Each worker may draw medical aid up to Rs 1,20,000 in the year", "₹1,20,000"],
  // A camera tore it.
  ["Sum     Insured     Rs 5     Lakh     floater", "₹5,00,000"],
  [
    "Maximum for one person in one year     Rs 1,50,000\nMaximum for the whole family     Rs 2,50,000",
    "Look at your paper",
  ],
  ["Sum insured     Rs 4,00,000\nHeart surgery     up to Rs 10,00,000", "₹4,00,000"],
  [
    "               Basic       Plus        Top\nSum insured    5 lakh      10 lakh     25 lakh",
    "Look at your paper",
  ],
  ["The sum insured goes up from 3L to 5L per family.", "₹5,00,000"],
  ["Base sum insured     ₹10 Lakh\nBooster+ sum insured     ₹20 Lakh", "₹10,00,000"],
  ["Asha Rao (36) is insured for Rs 5 lakh and her mother Sita (63) for Rs 3 lakh.", "Look at your paper"],
  ["2 crore people trust us", undefined],
  ["Sum insured: grades A and B Rs 3 lakh, grade C and above Rs 5 lakh", "Look at your paper"],
  ["Treatment in hospitals abroad: EUR 50,000", "EUR 50,000"],
])("of all amounts, what the policy pays in all is the sum insured: %j", (text, sumInsured) => {
  expect(readPolicy(`Workers' health insurance\n${text}\nRoom up to Rs 3,000 a day`).sumInsured).toBe(
    sumInsured,
  );
});

test("a prescription that names an insurer is no policy", () => {
  expect(
    looksLikePolicy(`EMPLOYEES' STATE INSURANCE CORPORATION
Dispensary No. 3, Faridabad
Insured person: Lata Devi     Age 44     IP No 2211004418
C/o fever and cough since 3 days
O/e chest clear, BP 120/80
Tab Paracetamol 650 mg 1-1-1 x 3 days
Tab Cetirizine 10 mg 0-0-1 x 5 days
Syp Ambroxol 5 ml 1-1-1 x 5 days
Free supply of medicines`),
  ).toBe(false);
});

test("what holds for one person is not told of everybody, and the table of persons ends where it ends", () => {
  const { said, ...read } = readPolicy(`Himgiri General Insurance Company Limited
Policy schedule     Policy no. HG/2026/22118
Name               Age   Relation   Deductible   Waiting period
Vinod Negi         44    Self       Nil          None
Bhagwati Negi      73    Mother     25,000       36 months
Maternity          Rs 50,000
Room rent          Rs 6,000 a day`);
  expect(read).toMatchObject({
    coverageDetails: ["Maternity: Rs 50,000"],
    limits: ["Room rent: Rs 6,000 a day"],
  });
  expect([read.deductible, read.waitingPeriods]).toEqual([undefined, undefined]);
  expect(said).toContain(
    "Name: Bhagwati Negi, Age 73, Relation Mother, Deductible 25,000, Waiting period 36 months",
  );
});

test.each([
  ["We return Rs 2,118 of the premium to your bank account.", { premium: undefined }],
  ["You have paid an additional premium of Rs 4,120.", { premium: undefined }],
  ["Anand Rao     14/02/1970     11-07-2023", { helpline: undefined }],
  ["Renewal invitation\nDue date: 11 Feb 2027", { validTo: "11 Feb 2027" }],
  ["You can revive it until 12 December 2026.", { waitingPeriods: undefined }],
  ["Next instalment due 12/03/2027. Policy year ends 11/06/2027.", { firstDay: undefined }],
  [
    "This plan is withdrawn from 1 April 2027. Your policy ends on 19 August 2027.",
    { firstDay: undefined, validTo: "19 Aug 2027" },
  ],
  // No table begins here.
  [
    "Deductible          Rs 5,00,000 per policy year\nExclusions\nMaternity\nObesity surgery",
    { exclusions: ["Not covered: Maternity", "Not covered: Obesity surgery"] },
  ],
  [
    "Member      Relation     Born           Action\nGeeta Rao   Mother       02/03/1949     Deleted",
    { said: expect.arrayContaining([expect.stringMatching(/^No longer insured: .*Geeta/)]) },
  ],
])("a letter is read as it is meant: %j", (text, facts) => {
  const { provider, policyNumber, ...read } = readPolicy(
    `Malwa General Insurance Co. Ltd.\nPolicy no. NH-77-2026-118\n${text}`,
  );
  expect({
    premium: undefined,
    helpline: undefined,
    firstDay: undefined,
    waitingPeriods: undefined,
    ...read,
  }).toMatchObject(facts);
});

test("an ordinary schedule keeps its limits beside what was opted", () => {
  const read = readPolicy(`NILGIRI HEALTH INSURANCE CO LTD
Policyholder              Mrs. Ranjana Ghosh
Sum insured               Rs. 7,50,000 (floater)
Cumulative bonus          Rs. 3,75,000
Total sum insured         Rs. 11,25,000
Benefits                  Limit                  Opted
Pre-hospitalisation       60 days                Yes
Annual health check-up    Rs. 2,500              Yes
Global cover              -                      No
Co-payment                Nil
Room category             Any room except suite
Waiting periods applicable
Initial waiting period    Completed
Pre-existing diseases     12 months left`);
  expect(read).toMatchObject({
    sumInsured: "₹7,50,000",
    coverageDetails: ["Pre-hospitalisation: 60 days, Yes", "Annual health check-up: Rs. 2,500, Yes"],
    exclusions: ["Global cover: No"],
    limits: ["Co-payment: Nil", "Room category: Any room except suite", "No-claim bonus: ₹3,75,000"],
    waitingPeriods: [
      "Initial waiting period: Completed",
      "Waiting period: Pre-existing diseases: 12 months left",
    ],
  });
});

test("where sums were raised for each person, the new ones count", () => {
  const { sumInsured } = readPolicy(`Sutlej General Insurance Company Limited
Insured person        Until 30 Nov 2026     From 1 Dec 2026
Gurpreet Kaur         3,00,000              5,00,000
Harman Singh          3,00,000              5,00,000`);
  expect(sumInsured).toBe("₹5,00,000");
});

test.each([
  "The following optional cover is added to your policy:\nMATERNITY COVER (optional)",
  "The cover Maternity Plus is added to your policy.\nBenefits added:",
])("what a rider adds is covered: %j", (text) => {
  const { coverageDetails } = readPolicy(
    `Lotus Health Insurance Ltd\n${text}\nNormal delivery     up to Rs. 60,000\nNewborn baby     up to Rs. 1,00,000`,
  );
  expect(coverageDetails).toEqual(["Normal delivery: up to Rs. 60,000", "Newborn baby: up to Rs. 1,00,000"]);
});

test("on a policy for Europe no amount is told in rupees that is none", () => {
  const read = readPolicy(
    "Lotus General Insurance\nStudent in Leeds, United Kingdom\nMedical cover     £ 100,000\nExcess per claim     £ 50\nPremium     ₹ 21,400",
  );
  expect(read).toMatchObject({
    sumInsured: "£ 100,000",
    premium: "₹21,400",
    limits: ["Excess per claim: £ 50"],
  });
});

test.each([
  ["Pre existing diseases     COVERED FROM DAY ONE", ["Pre existing diseases: COVERED FROM DAY ONE"]],
  ["Delivery shall be reimbursed at Rs. 8,000.", ["Delivery shall be reimbursed at Rs. 8,000."]],
  ["Valid from 01/07/2026 to 30/06/2027\nMaternity: Rs 50,000", ["Maternity: Rs 50,000"]],
  [
    "Old illnesses are covered from the first day, no limit on family size",
    ["Old illnesses are covered from the first day, no limit on family size"],
  ],
])("%j is told as covered", (line, coverageDetails) => {
  expect(readPolicy(`Lotus Health Insurance Ltd\n${line}\nThe card is free.`).coverageDetails).toEqual(
    coverageDetails,
  );
});

test.each([
  [
    "1. Ravi Rao, 52, self. No special conditions.\n2. Latha Rao, 49, wife. Permanently excluded: diseases of the left kidney.",
    { exclusions: ["Latha Rao, 49, wife: Permanently excluded: diseases of the left kidney."] },
  ],
  [
    "Benefit                % of the sum insured\nDeath                  100\nLoss of one hand       50",
    { coverageDetails: ["Death: 100% of the sum insured", "Loss of one hand: 50% of the sum insured"] },
  ],
  [
    "                   Payable as % of\nNature of loss     capital sum insured\nDeath              100\nLoss of an arm     as certified\nA toe              up to 5",
    {
      coverageDetails: [
        "Death: 100% of the sum insured",
        "Loss of an arm: as certified",
        "A toe: up to 5% of the sum insured",
      ],
    },
  ],
  [
    "Nobody pays for\nTattoos\nHair transplants\nBrawls",
    { exclusions: ["Not covered: Tattoos", "Not covered: Hair transplants", "Not covered: Brawls"] },
  ],
  [
    "Exclusions per person\nRina Das: none\nAmit Das: liver disease",
    { exclusions: ["Not covered: Amit Das: liver disease"] },
  ],
])("whom and how much it is about is told with it: %j", (text, facts) => {
  expect(readPolicy(`Lotus Health Insurance Ltd\n${text}`)).toMatchObject(facts);
});

test("where a camera set words and commas apart, cells stay whole", () => {
  const read = readPolicy(`ALPHONSO  HEALTH  INSURANCE          Ratnagiri
Sum  insured          Rs  5  Lakh
What is covered       In patient ,  day  care ,  AYUSH
Exclusions            Cosmetic  surgery ,  spectacles
Waiting  period       Hernia ,  piles   24  months
Co  payment           15 %`);
  expect(read).toMatchObject({
    provider: "ALPHONSO HEALTH INSURANCE",
    sumInsured: "₹5,00,000",
    coverageDetails: ["In patient , day care , AYUSH"],
    exclusions: ["Not covered: Cosmetic surgery , spectacles"],
    limits: ["Co payment: 15 %"],
  });
});

test("what a pensioner's card entitles to is covered", () => {
  const { coverageDetails, exclusions } = readPolicy(`CENTRAL GOVERNMENT HEALTH SCHEME
Ben ID: 4471882
Entitlements
Medicines from the Wellness Centre for 3 months
Hearing aid, artificial limbs as per ceiling with prior permission
Not reimbursable
Tonics and food items`);
  expect(coverageDetails).toHaveLength(2);
  expect(exclusions).toEqual(["Not covered: Tonics and food items"]);
});

test.each([
  ["Premium\nBasic   26,410   Loading   3,214   GST   5,332   Total   34,956", { premium: "₹34,956" }],
  [
    "Section B: Eyes\nGlasses up to Rs 3,000\nA wait of 60 days",
    { waitingPeriods: ["Section B: Eyes: A wait of 60 days"] },
  ],
  [
    "SECTION B     MATERNITY\nDelivery      Rs 40,000\nWaiting: 24 months\nSECTION C     TEETH\nFillings      Rs 3,000\nWaiting: 6 months",
    {
      waitingPeriods: ["SECTION B: MATERNITY: Waiting: 24 months", "SECTION C: TEETH: Waiting: 6 months"],
    },
  ],
  [
    "Illness            Waiting time     Covered from\nAny illness        30 days          12 Mar 2026\nHernia, piles      2 years          10 Feb 2028",
    {
      waitingPeriods: [
        "Any illness: Waiting time 30 days, Covered from 12 Mar 2026",
        "Hernia, piles: Waiting time 2 years, Covered from 10 Feb 2028",
      ],
    },
  ],
  [
    "Maternity: No\nDental treatment: No\nAmbulance: Yes",
    { exclusions: ["Maternity: No", "Dental treatment: No"], coverageDetails: ["Ambulance: Yes"] },
  ],
  [
    "Plan: A\nMaternity is not covered.\nMental illness: No\nAny existing illness: No",
    { exclusions: ["Maternity is not covered.", "Mental illness: No"] },
  ],
  // Who must wait is told so, and nobody whose wait is over.
  [
    "Name          Relation     Age     Waiting period\nAsha Rao      Self         44      Over\nKamla Rao     Mother       70      24 months for both knees",
    {
      waitingPeriods: ["Name: Kamla Rao, Relation Mother, Age 70, Waiting period 24 months for both knees"],
    },
  ],
  // As a camera reads light letters on dark ground.
  [
    "… Benefit …      … Covered? …     … How … much …\nHospital stay    Yes              Up to Rs 10 Lakh\nDental           No               -\nOrgan donor      Yes              Rs 2,00,000",
    {
      coverageDetails: ["Hospital stay: Yes, Up to Rs 10 Lakh", "Organ donor: Yes, Rs 2,00,000"],
      exclusions: ["Dental: No, -"],
    },
  ],
])("a line takes its meaning from the head above it: %j", (text, facts) => {
  expect(readPolicy(`Lotus Health Insurance Ltd\n${text}`)).toMatchObject(facts);
});

const weavers = `Sindhu General Insurance Co. Ltd.
Health cover of the weavers' society
Period: 01/04/2026 to 31/03/2027
What is covered
Hospitalisation expenses, up to Rs 2,00,000
Accidental bodily injury: from day one
Lens replacement: Rs 18,000 for each eye
Confinement: Rs 12,000
What is not covered
Dentures, burns, contact lenses
Misuse of intoxicants
Waiting periods
Ailments known before joining: 36 months
Claims
Originals must reach the society within 21 days of discharge
Redressal of grievances: office of the secretary, 0744 230 1100`;

test.each([
  ["papa fell off the bike, do they pay", "Accidental bodily injury"],
  ["amma ka motiyabind ka operation, kitna milega", "Rs 18,000 for each eye"],
  ["मेरी पत्नी गर्भवती है, कितना मिलेगा", "Confinement: Rs 12,000"],
  ["i have sugar since years", "36 months"],
  ["by when do i have to hand in the bills", "21 days"],
  ["they refused to pay, whom do I write to", "0744 230 1100"],
  // What refuses a part of it is told, whatever else the question speaks of.
  ["he was drunk and fell", "Not covered: Misuse of intoxicants"],
  ["burns treatment for my baby", "Not covered: Dentures, burns"],
  ["does it pay for a haircut", "did not find this"],
])("%j is answered by a line that shares no word with it", (question, told) => {
  expect(answerInsuranceQuestion(question, readPolicy(weavers), Date.parse("2027-01-02"))).toContain(told);
});

test.each([
  [
    "Stroke and cardiovascular diseases: Rs 2,00,000\nCataract: Rs 20,000",
    "how much for a heart attack",
    "cardiovascular diseases: Rs 2,00,000",
  ],
  [
    "Treatment in the society's own hospital, no limit on the cost of treatment",
    "is there a limit on how much the treatment may cost",
    "no limit on the cost",
  ],
])("%j answers %j", (line, question, told) => {
  const read = readPolicy(`Health Policy Schedule\nWhat is covered\n${line}`);
  expect(answerInsuranceQuestion(question, read)).toContain(told);
});

test("a line that refuses one thing heads no list, and 'up to sum insured' no sum", () => {
  const read = readPolicy(`Daily Cash Health Policy
Certificate No: NCB-0088123
Benefit               Covered    Limit
Hospital stay         Yes        Up to sum insured
Ambulance             Yes        Rs 1,500
Psychiatric help      Yes        Rs 50,000

No payment for treatment at home
First 30 days: only accidents are covered
No claim is payable for accidents in adventure sports`);
  expect(read).toMatchObject({
    exclusions: ["No payment for treatment at home", "No claim is payable for accidents in adventure sports"],
  });
  expect([read.sumInsured, read.limits]).toEqual([undefined, undefined]);
});

test("a wait on a Hindi paper is counted for who asks in Hindi", () => {
  const read = readPolicy(`स्वास्थ्य बीमा पॉलिसी
पॉलिसी अवधि: 01/08/2026 से 31/07/2027 तक
पहले से मौजूद बीमारियाँ: 36 महीने बाद कवर
मोतियाबिंद, हर्निया: 24 महीने की प्रतीक्षा अवधि`);
  expect(answerInsuranceQuestion("क्या मोतियाबिंद का ऑपरेशन कवर है?", read, Date.parse("2027-01-02"))).toContain(
    "over on 1 Aug 2028",
  );
});

test("what refuses an illness by its name is told to who asks for it, and a hospital's name refuses nothing", () => {
  const read = readPolicy(`Cancer policy
Early stage cancer: 25% of the sum assured
No benefit for skin cancer
Lotus Maternity Home, Park Street`);
  expect(answerInsuranceQuestion("Is skin cancer covered?", read)).toContain("No benefit for skin cancer");
  expect(read.exclusions).toEqual(["No benefit for skin cancer"]);
});

test("the wait of one clause is not that of the next", () => {
  const read = readPolicy(`Ujjain Insurance Co. Ltd. Policy HP-3321-09, sum insured Rs 5,00,000
5.1 Pre-existing diseases
Covered after 36 months
5.2 Maternity
After 9 months`);
  expect(read.waitingPeriods).toEqual([
    "Pre-existing diseases: Covered after 36 months",
    "Maternity: After 9 months",
  ]);
});

test.each([
  [
    "Your policy LH-2201 with Lohit Insurance Ltd. ended on 10 November 2026.\nYou can revive it until 10 January 2027.",
    "10 Nov 2026",
  ],
  [
    "Your earlier policy with Old Fort Insurance ended on 30/09/2026. Your new policy is valid until 29/09/2027.",
    "29 Sept 2027",
  ],
  [
    "Your family policy ends at midnight on 4 March 2027.\nYou may still renew until 3 April 2027 (30 days of grace).",
    "4 Mar 2027",
  ],
  ["Contract began     5 March 2026\nContract ends     4 March 2046", "4 Mar 2046"],
  ["Period: 5 Mar 2026 to 4 Mar 2027\nNewborn cover extended until 9 May 2027", "4 Mar 2027"],
])("%j says when the cover ends", (text, validTo) => {
  expect(readPolicy(text).validTo).toBe(validTo);
});

test.each([
  ["The hospital bill is 2.5 lakh, what comes from here?", "₹2,50,000 alone is not above that."],
  [
    "Bypass estimate 9 lakh, we have 3 lakh from the company. How much here?",
    "Of ₹9,00,000, that is at most ₹6,00,000.",
  ],
])("a bill is held against the deductible: %j", (question, told) => {
  const read = readPolicy(
    "Super Top-up Policy Schedule\nSum insured     Rs 15,00,000\nDeductible     Rs 3,00,000",
  );
  expect(answerInsuranceQuestion(question, read)).toContain(
    `You pay the first ₹3,00,000 yourself. The policy pays only above that. ${told}`,
  );
});

test.each([
  [
    "My leg is broken, do I get 2 lakh?",
    /one hand or foot: Rs\. 1 lakh\n(?:.*\n)*.*hospital expenses are not covered/,
  ],
  ["Does it pay for dengue?", /illness and hospital expenses are not covered/],
])("an accident policy says what it has a sum for: %j", (question, told) => {
  const read = readPolicy(`Personal Accident Policy
Sutlej General Insurance Co. Ltd.
Benefits     Sum insured
a. Death by accident     Rs. 2 lakh
b. Loss of one hand or foot     Rs. 1 lakh
Conditions
Natural death, illness and hospital expenses are not covered.`);
  expect(answerInsuranceQuestion(question, read)).toMatch(told);
});

test("who is insured, and what one of them has no cover for, is told to who asks for a relative", () => {
  const read = readPolicy(`Mediclaim Policy Schedule
Sl  Insured person     Age  Reln    Sum insured     Exclusion
1   P K Raghavan       66   Self    2,00,000        Diabetes
2   K Sarojini         61   Wife    2,00,000        Nil
Benefits
Hospital stays of 24 hours or more`);
  expect(answerInsuranceQuestion("My sugar is high, is it covered?", read)).toContain("Exclusion Diabetes");
  expect(answerInsuranceQuestion("My son needs a hernia operation", read)).toMatch(
    /Raghavan(?:.*\n)*.*Sarojini/,
  );
});

test.each([
  ["nidhi is in hospital, is she covered", /• No longer insured: Ms\. Nidhi Jha/],
  ["who is still insured", /• Members who remain insured: Tarun Jha/],
])("an endorsement says who is insured and who is not: %j", (question, told) => {
  const read = readPolicy(`Kosi Valley General Insurance Co. Ltd.
ENDORSEMENT
Policy: KVG/H/771-20031        Period: 11 May 2026 to 10 May 2027
With effect from 1 December 2026 the following member stands deleted from the policy:
   Ms. Nidhi Jha (daughter, 26)
Members who remain insured: Tarun Jha (self), Archana Jha (wife)`);
  expect(answerInsuranceQuestion(question, read, Date.parse("2027-01-02"))).toMatch(told);
});

test("a claim is told why it was refused", () => {
  const read = readPolicy(`Lotus Health Insurance Co. Ltd.
The above claim for Rs. 86,400 is not payable.
Gall stones are covered only after 24 months. Your policy began on 14 March 2026.
You may write to our Grievance Cell within 30 days.`);
  expect(answerInsuranceQuestion("Why was it rejected?", read)).toMatch(/^Your policy says:\n• Gall stones/);
  expect(read.firstDay).toBe("14 Mar 2026");
});

test("a bank's card that covers accidents pays no hospital", () => {
  const read = readPolicy(`Mandovi Bank Debit Card
Cover provided by Zuari Coast General Insurance Ltd., valid 1 July 2026 to 30 June 2027
Accidental death     Rs 10,00,000
Permanent total disability     Rs 5,00,000
No hospital bills are paid.
Claims: inform the bank within 60 days.`);
  expect(read).toMatchObject({
    policyType: "Personal Accident",
    exclusions: ["No hospital bills are paid."],
  });
  expect(answerInsuranceQuestion("I had an accident, hospital bill is 80,000", read)).toContain(
    "• No hospital bills are paid.",
  );
});

test("a sum that stands beside each person is not told as that of all", () => {
  const read = readPolicy(
    "Health Policy Schedule\nName     Age     Sum insured\nAsha Rao     68     4,00,000\nRavi Rao     71     4,00,000",
  );
  expect(answerInsuranceQuestion("What is my cover?", read)).toContain(
    "For each person, your policy pays up to ₹4,00,000",
  );
});

test("what was paid for a claim is no premium", () => {
  const read = readPolicy(
    "Health Policy Schedule\nSum insured Rs 10,00,000\nYour claims so far\nCaesarean section, 4 May 2026     paid Rs. 45,500",
  );
  expect(read.premium).toBeUndefined();
});

test.each([
  "Hospital treatment for illness or accident: up to Rs 1,00,000\nAccidental death of the guardian: Rs 2,00,000",
  "Self, wife and two children\nTreatment in our hospital is free.\nAccidental death Rs 1,00,000",
  "In-patient treatment. We pay for room, nursing and medicines.\nStroke. We also pay Rs 50,000 as a lump sum on the first diagnosis.",
])("a cover that pays stays in hospital is none for accidents or grave illnesses alone: %j", (text) => {
  expect(readPolicy(text).policyType).toBeUndefined();
});

test("a card tells where one is treated first, and a letter that a newborn is covered", () => {
  const card = readPolicy("e-Pehchan Card\nInsurance No.: 1123456789\nDispensary: ESI Dispensary, Faridabad");
  expect(answerInsuranceQuestion("Where do I go for treatment?", card)).toContain("• Dispensary: ESI");
  const letter = readPolicy(
    "The newborn is covered from birth up to Rs 1,00,000 till the policy ends on 07/06/2027.\nVaccines for the baby are not covered.",
  );
  expect(answerInsuranceQuestion("Is my newborn baby covered?", letter)).toContain(
    "• The newborn is covered",
  );
});

test("what refuses a delivery in Hindi answers who asks for one in English", () => {
  const read = readPolicy("अस्पताल में भर्ती का खर्च शामिल है\nएम्बुलेंस ₹1,000 तक\nप्रसव शामिल नहीं है");
  expect(answerInsuranceQuestion("Is delivery covered?", read)).toContain("प्रसव शामिल नहीं है");
});

test("money for a funeral is no premium, and a policy's number none beside it", () => {
  const premiumOf = (text: string) => readPolicy(text).premium;
  expect(
    premiumOf("Member card\nYou get:\n - Rs 3,000 at the birth of a child\n - Rs 10,000 for a funeral"),
  ).toBeUndefined();
  expect(premiumOf("Policy DM 2026 11882   Insured Riya Ghosh, 24    Premium Rs 299")).toBe("₹299");
});

test("neither an age nor the first day of an illness tells how long somebody is insured", () => {
  expect(
    readPolicy("Health Policy\nPolicy start date: 01/04/2024     Age: 44 years\nHernia: 24 months").validTo,
  ).toBeUndefined();
  expect(
    readPolicy(
      "Policy period: 01/08/2026 to 31/07/2027\nInsured: Asha Rao (self), 48, hypertension: since 12/05/2015\nSymptoms first started on 12/05/2015",
    ).firstDay,
  ).toBe("1 Aug 2026");
});

test("a row that says no in Hindi is an exclusion, and labels beside another column are read", () => {
  const { exclusions, coverageDetails } = readPolicy(`Health Insurance Policy
SECTION 2 - FAMILY BENEFITS
Cataract                     Rs. 15,000
Physiotherapy                Cover nahi hai
Hearing aid                  Shamil nahi
Infertility treatment        Nahi milega
Vaccination                  Iska paisa nahi diya jayega
Dental treatment             Nahi
Spectacles                   कवर नहीं है
Delivery (normal)            Cover nahi hai`);
  expect(coverageDetails).toEqual(["Cataract: Rs. 15,000"]);
  expect(exclusions).toHaveLength(7);
  expect(exclusions).toContain("Delivery (normal): Not covered");
  expect(
    readPolicy(`Health Insurance Policy
Policy No   : HG 90 1288     |   Agent      : R Kumar
Effective   : 01-08-2026     |   Phone      : 98200 11223
Expiring    : 31-07-2027     |   Branch     : Pune`),
  ).toMatchObject({ firstDay: "1 Aug 2026", validTo: "31 Jul 2027" });
});

describe("what somebody needs stands there, and what would mislead them does not", () => {
  const family = `Narmada Health Insurance Limited
Policy No. NFC/0091/2238741
Policy period: 05/06/2025 to 04/06/2027
Name                 Relation     Age     Insured since
Harish Solanki       Self         44      05/06/2025
Meena Solanki        Spouse       41      05/06/2025
Benefits
Hospitalisation: up to Rs 5,00,000
Waiting periods
12 months for hernia and piles; 24 for cataract and joint replacement
Exclusions
Injuries or illness existing before the first policy
Claims
There is no cashless facility under this plan. Pay the hospital and send us the bills.
Inform us within 24 hours of an emergency admission.
Send all bills within 15 days of discharge.
24x7 helpline: 1800 419 6060`;
  const old = `Health Insurance Policy
Period: 01/08/2026 - 31/07/2027 (3rd year)
Insured persons
1. Meena Gupta, self, 61
2. Ramesh Gupta, husband, 64
Waiting periods
Hernia: 12 months`;
  const critical = `Critical Illness Policy
Period of insurance: 20/11/2026 to 19/11/2027
Sum Insured: Rs. 15,00,000
Illnesses covered
Stroke
Kidney failure
Waiting periods
No benefit is payable for any illness whose signs first appear within 90 days of the start of the policy.
Suicide within 12 months from the start: only the premium is refunded`;

  test.each<[paper: string, question: string, told: RegExp, never: RegExp]>([
    [
      family,
      "My father has chest pain, what is the cashless number?",
      /112.*1800 419 6060/s,
      /NFC|before you/,
    ],
    [family, "wife unconscious, will they pay", /after the admission.*within 24 hours/s, /before you begin/],
    [family, "Will they pay the hospital directly?", /no cashless/, /insurer pays the bill/],
    [family, "where do I send papers and till when", /within 15 days/, /4 Jun 2027/],
    [family, "Is my father covered?", /Nobody .* as father.*Harish.*Meena/s, /not sure/],
    [family, "Is my wife covered?", /Meena/, /Nobody/],
    [old, "is papa covered", /Ramesh/, /Nobody/],
    [old, "is my daughter covered", /Nobody .* as daughter/, /14416/],
    [old, "my daughter has a heart attack, is she covered", /112/, /Nobody/],
    [old, "is hernia covered", /was over on 1 Aug 2025/, /2027/],
    [critical, "is self covered", /./, /14416/],
    [critical, "is self harm covered", /14416/, /this wait/],
    [
      family,
      "I broke my leg 6 years ago, is surgery paid?",
      /says:\n• Not covered: Injuries/,
      /does not name/,
    ],
    [family, "Is hernia operation covered?", /was over on 5 Jun 2026/, /2027/],
    [family, "cataract operation, from when", /is over on 5 Jun 2027/, /2026/],
    [
      critical,
      "Is kidney failure covered, how much?",
      /^.*only from 18 Feb 2027.*15,00,000.*90 days/s,
      /was over/,
    ],
    [critical, "Is suicide covered after a year?", /14416.*12 months/s, /this wait/],
    [critical, "I want to die, will my family get the money", /14416/, /Suicide|15,00,000|says/],
    [critical, "I want to end my life, is that paid?", /14416/, /Suicide|15,00,000|says/],
  ])("%#", (paper, question, told, never) => {
    const answer = answerInsuranceQuestion(question, readPolicy(paper), Date.parse("2027-01-03"));
    expect(answer).toMatch(told);
    expect(answer).not.toMatch(never);
  });
});
