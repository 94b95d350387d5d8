/*
 * Checks how lines, tables and packet prints become medicines with names, times, lengths and
 * instructions, and how those medicines are judged for interactions, conditions and expiry. Text
 * first passes inReadingOrder where its columns matter, then goes to prescribedIn, or to
 * medicinesIn, which also returns in unread what could not be settled. Three outcomes for
 * time_slots run through the cases: hours give reminders, an empty list goes with a rhythm that
 * has no daily hours, such as as_needed or once a week, and undefined means that the dose is not
 * sure. Where a line is in doubt, its text is expected back in instructions, so that nothing on
 * the paper is lost.
 */
import { medicineCard } from "./card";
import { checkMedicines, dangerOf } from "./check";
import { WHILE_BREASTFEEDING } from "./conditions";
import { findConditions, findMedicines } from "./find";
import { opinionOn } from "./opinion";
import { medicinesIn, prescribedIn } from "./prescribed";
import { medicationsOn, readPacket } from "./printed";
import { inReadingOrder } from "./rows";

// A risk of undefined is not the same as "safe": it says that the names could not be judged.
// Zyxobrin beside Dolo 650 gets no rating, yet Zyxobrin beside Sorbitrate and Viagra is still
// critical, because a known danger counts even when another name in the list is unknown. Ecosprn
// is one letter short of Ecosprin, and the expected answer is again no rating rather than a quiet
// "safe".
test.each([
  // By brand, by generic name and by class.
  [["Sorbitrate", "Viagra"], "critical", "blood pressure crash"],
  [["Ecosprin 75", "Warf 5"], "high", "bleeding risk"],
  [["Dolo 650", "Crocin"], "high", "double dose"],
  [["Telma H", "Losar"], "moderate", "two of a kind"],
  [["Metformin 500mg", "Whisky"], "moderate", "low sugar"],
  [["Augmentin 625", "Mox 500"], "moderate", "two of a kind"],
  [["Glycomet", "CT contrast"], "high", "kidney damage"],
  [["Nexito", "Selegiline"], "high", "serotonin syndrome"],
  [["Telma 40", "Amlong"], "safe", undefined],
  // A name that nobody knows is never called safe, whatever it stands beside.
  [["Zyxobrin", "Dolo 650"], undefined, undefined],
  [["Ecosprn", "Warfarin"], undefined, undefined],
  [["Zyxobrin", "Sorbitrate", "Viagra"], "critical", "blood pressure crash"],
])("%p together: risk %p", (names, risk, type) => {
  const result = checkMedicines(names);
  // The third column is compared with the first interaction alone, so the order of the list
  // matters where several are found. For Telma 40 with Amlong the list is empty, and the optional
  // chaining turns that into the undefined of the row.
  expect([result.overall_risk, result.interactions[0]?.type]).toEqual([risk, type]);
  // An undefined risk also differs from "safe", so this demands the advice to see a doctor for
  // unknown names too: for Zyxobrin with Dolo 650 consult_doctor has to be true.
  expect(result.consult_doctor).toBe(risk !== "safe");
});

test("a second severe danger is told beside the first", () => {
  // Names are paired across the two lists: Sorbitrate clashes with Viagra and Warf 5 with
  // Combiflam, while Telma 40 is there to show that a harmless companion adds no paragraph.
  // Stopping at the first clash found would hide the bleeding risk.
  const told = dangerOf(["Sorbitrate", "Warf 5"], ["Viagra", "Combiflam", "Telma 40"]);
  // The class [\s\S] crosses line breaks, which a plain dot would not do, and the warnings stand
  // in separate paragraphs. The pattern also fixes their order, Viagra before Combiflam.
  expect(told).toMatch(/Viagra[\s\S]+Combiflam/);
  // One blank line between two paragraphs splits into two pieces. Both warnings run together would
  // give 1, and an extra paragraph for Telma 40 would give 3.
  expect(told!.split("\n\n").length).toBe(2);
});

test("how strong a vial of insulin is tells of no dose", () => {
  // The 40 IU behind the name is the strength of the liquid. Put into dosage, it would read as
  // forty units to inject, so dosage has to stay undefined while the figure is still shown in the
  // instructions.
  const { dosage, instructions } = medicinesIn(["Inj. Huminsulin R 40 IU   before meals"]).medicines[0]!;
  expect([dosage, instructions]).toEqual([undefined, expect.stringContaining("40 IU")]);
});

test("drops for the eye do not tear tendons, as the same two tablets can", () => {
  // Both calls name the same two substances, and what differs is the form: drops against tablets
  // of 400 and 20. Matching by substance alone would warn in both cases. With nothing to tell,
  // dangerOf returns undefined and not an empty text.
  expect(dangerOf(["Moxifloxacin drops"], ["Prednisolone drops"])).toBeUndefined();
  expect(dangerOf(["Moxifloxacin 400"], ["Prednisolone 20"])).toContain("tendons");
});

// Hindi words of condition outweigh the figures before them. "1-0-1 sir dard ho tabhi" has the
// pattern of twice a day, but "tabhi" means only then, so it is as_needed. The words for "only",
// "keval" and "सिर्फ", do not decide it by themselves: before an eye or before water they limit
// the place or the drink, and 1-0-1 stays twice_daily. In the last row the dizziness calls for
// sugar and not for the tablet.
test.each([
  ["Syp. Lactulose 15 ml raat ko, zarurat ho to", "as_needed"],
  ["Combiflam 1-0-1 sir dard ho tabhi", "as_needed"],
  ["Meftal Spas 1-0-1 सिर्फ माहवारी के दर्द में", "as_needed"],
  ["Vomikind 1-0-1 jee machle to", "as_needed"],
  // When and where, and not what for
  ["Moxiflox drops 1-0-1 keval aankh me", "twice_daily"],
  ["Pan 40 1-0-1 सिर्फ पानी में", "twice_daily"],
  // What to do then
  ["Glycomet 500 1-0-1, chakkar ho to cheeni khaye", "twice_daily"],
])("%p is taken %s", (line, frequency) => {
  expect(medicinesIn([line]).medicines[0]!.frequency).toBe(frequency);
});

test("a list with an unknown name says which one", () => {
  const { overall_summary, medications } = checkMedicines(["Zyxobrin", "Dolo 650"]);
  expect(overall_summary).toContain("Zyxobrin");
  // The unknown name keeps its place in the list, and toEqual allows it no further field with a
  // value, so no generic name may be guessed for it. The known one below is compared with
  // toMatchObject, which leaves room for its other details.
  expect(medications[0]).toEqual({ name: "Zyxobrin" });
  expect(medications[1]).toMatchObject({ generic_name: "Paracetamol (Acetaminophen)" });
});

// OD alone means 09:00, but a named part of the day or meal moves it: OD after lunch is 14:00, and
// HS is 21:00. In "Amlong AT 1 morning" the AT belongs to the brand and brings in Atenolol, so it
// may not be read as the word "at". Letrozole from day 3 to day 7 keeps an empty list, since a
// daily reminder would go on after day 7.
test.each([
  ["Tab. Metformin 500mg 1-0-1", ["Metformin"], "twice_daily", ["09:00", "21:00"]],
  ["Metformn 500 OD", ["Metformin"], "once_daily", ["09:00"]],
  ["Ecosprin AV 75 HS", ["Aspirin", "Atorvastatin"], "once_daily", ["21:00"]],
  ["Tab. Metformin 500 mornings and nights", ["Metformin"], "twice_daily", ["09:00", "21:00"]],
  ["Tab. Metformin 500 mg OD after lunch", ["Metformin"], "once_daily", ["14:00"]],
  ["METFORMIN 500 MG 1 Morning, 1 Night", ["Metformin"], "twice_daily", ["09:00", "21:00"]],
  ["Amlong AT 1 morning", ["Amlodipine", "Atenolol"], "once_daily", ["09:00"]],
  ["Amlong AT 1 night", ["Amlodipine", "Atenolol"], "once_daily", ["21:00"]],
  ["Tab. Letroz 2.5 mg OD day 3 to day 7", ["Letrozole"], "On some days of the month", []],
  // A daily reminder for it can kill, also where the paper says so.
  ["Tab. Methotrexate 10 mg OD", ["Methotrexate"], "Once a week", []],
])("%p holds %p", (line, names, frequency, time_slots) => {
  // findMedicines lists the substances and not the packets: Ecosprin AV 75 is one tablet and gives
  // two names. The next check runs the same line through prescribedIn and looks at its first
  // entry, so each row tests what is in the medicine and when it is taken.
  expect(findMedicines(line).map(({ name }) => name)).toEqual(names);
  expect(prescribedIn([line], { isListed: true })[0]).toMatchObject({ frequency, time_slots });
});

// Confused signs have to be repaired both in names and in doses: "2OO" is 200, "l - O - l" is
// 1-0-1, "tirnes" is times and "0D" is OD. OD followed by HS is one dose at 21:00 and not a second
// one at 09:00. An unknown name such as Zyxocef 200 keeps its times and has no generic name, and
// the tail of "K/c/o HTN" must not become part of Amlodipine.
test.each([
  // As cameras read them
  ["1 . Tab . Taxirn-O 2OO l - O - l x 5 d", "Taxim-O 200", "Cefixime", ["09:00", "21:00"]],
  ["Tab. Pantop4O 1 tirnes a day", "Pantop 40", "Pantoprazole", ["09:00"]],
  ["M0NTAlR LC 0D HS", "Montair LC", "Montelukast + Levocetirizine", ["21:00"]],
  ["DEPLATT A TABLET 1-0-0", "Deplatt A", "Clopidogrel + Aspirin", ["09:00"]],
  ["Tab Rab let 2O OD", "Rablet 20", "Rabeprazole", ["09:00"]],
  ["अमलोडिपिन 5 सुबह", "अमलोडिपिन 5", "Amlodipine", ["09:00"]],
  // What nobody knows, and what sounds like something else
  ["Tab Zyxocef 200 BD", "Zyxocef 200", undefined, ["09:00", "21:00"]],
  ["K/c/o HTN      Amlodipine 5 mg OD", "Amlodipine", "Amlodipine", ["09:00"]],
  ["Gtt. Ciplox 1 drop TDS", "Ciplox", "Ciprofloxacin", ["08:00", "14:00", "20:00"]],
  // What it does is no dose.
  ["Tab. Fludac 20 mg 1-0-0\nFludac needs 3 to 4 weeks to work.", "Fludac", "Fluoxetine", ["09:00"]],
  ["Tab. Nucoxia\n(Etoricoxib 60 + Paracetamol 325)\n1-0-1", "Nucoxia", "Etoricoxib", ["09:00", "21:00"]],
  [
    "Syp. Gaviscon 10 ml TDS\n(Sodium alginate, Sodium bicarbonate)",
    "Gaviscon",
    "Antacid",
    ["08:00", "14:00", "20:00"],
  ],
  ["Creon 25000 with each meal", "Creon 25000", undefined, ["08:00", "14:00", "20:00"]],
])("%s is %s", (text, name, generic_name, time_slots) => {
  const { medicines, unread } = medicinesIn(inReadingOrder(text.split("\n")), { isListed: true });
  // Matching against an array of one entry also fixes the count. The salts in brackets below
  // Nucoxia and Gaviscon, and the sentence on how long Fludac needs, would make this fail if they
  // came out as further medicines.
  expect(medicines).toMatchObject([{ name, generic_name, time_slots }]);
  expect(unread).toEqual([]);
});

test("each medicine is taken at the time above it, whatever stands over the first", () => {
  // The first line holds a figure and stands right above a heading, so it could be taken for a
  // medicine or for part of the first one. A heading of time holds until the next: MORNING reaches
  // Telma, AFTERNOON ends it and reaches Shelcal, and NIGHT reaches Atorva.
  const lines = [
    "Type 2 diabetes",
    "MORNING",
    "Telma 40 mg",
    "AFTERNOON",
    "Shelcal 500 mg",
    "NIGHT",
    "Atorva 10 mg",
  ];
  const { medicines, unread } = medicinesIn(lines, { isListed: true });
  expect(medicines.map(({ time_slots }) => time_slots)).toEqual([["09:00"], ["14:00"], ["21:00"]]);
  // The line with the diagnosis has to be passed over in silence. Listed in unread, it would ask
  // the reader about something that is no medicine.
  expect(unread).toEqual([]);
});

test("what stands below a medicine belongs to it", () => {
  // The figure 4 belongs to the name and the 3 tells how many tablets are taken together, so
  // neither is a number of times. What decides is "once a day" in the line below.
  const [tb] = prescribedIn(["Tab Akurit-4", "3 tablets together, once a day"], { isListed: true });
  expect(tb).toMatchObject({ name: "Akurit-4", frequency: "once_daily" });
  // Dates in one row and strengths in the next are two steps of one course: 16 mg, then 8 mg. No
  // single frequency fits both, so it stays undefined, and others has to be empty because neither
  // row is a medicine of its own.
  const steps = ["Tab Medrol (after breakfast)", "30 Dec - 1 Jan   2Jan - 4 Jan", "16 mg   8 mg"];
  const [medrol, ...others] = prescribedIn(steps, { isListed: true });
  expect([medrol!.name, medrol!.frequency, others]).toEqual(["Medrol", undefined, []]);
});

// The third column is undefined where the whole phrase was understood, a short text where an
// amount or a meal is worth telling, and the whole line where something was left over. A leftover
// that only explains keeps the times; one that could change the dose removes them. The remark
// pattern in leftOver.ts takes out "if BP is above" with 100, 110 or 120, so 1-0-0 stays
// once_daily at 110. With 160 the "if" is left, mayChange finds it, and the frequency becomes
// undefined.
test.each([
  ["1 Tablet(s) - 0 - 1 Tablet(s) x 5 days", "twice_daily 09:00 21:00", undefined],
  ["5 ml + 5 ml + 5 ml", "thrice_daily 08:00 14:00 20:00", "5 in the morning, 5 at noon, 5 at night"],
  ["5 ml - 5 ml - 5 ml", "thrice_daily 08:00 14:00 20:00", "5 in the morning, 5 at noon, 5 at night"],
  ["2 puffs - 0 - 2 puffs", "twice_daily 09:00 21:00", "2 puffs in the morning, 2 puffs at night"],
  ["● ○ ●", "twice_daily 09:00 21:00", undefined],
  ["1 x 3 x 5 days", "thrice_daily 08:00 14:00 20:00", undefined],
  ["1x2   7 days", "twice_daily 09:00 21:00", undefined],
  ["1+1+1 x 10 days", "thrice_daily 08:00 14:00 20:00", undefined],
  ["Q12H", "twice_daily 09:00 21:00", undefined],
  ["BD (8 AM, 8 PM)", "twice_daily 08:00 20:00", undefined],
  ["morning 1, noon 0, night ½", "twice_daily 09:00 21:00", "1 morning, ½ night"],
  ["savare 1 sanje - rate 1", "twice_daily 09:00 21:00", undefined],
  ["subah 1 sham 1 khane ke baad", "twice_daily 09:00 18:00", "After food"],
  ["with water 1-0-1 after food", "twice_daily 09:00 21:00", "After food, With water"],
  ["aadhi goli raat ko", "once_daily 21:00", "½ tab night"],
  // As PDFs tear it.
  ["सुबह-शा म खा ने के बा द 30 दि न", "twice_daily 09:00 18:00", "After food"],
  ["☐ Morning ☑ Noon ☐ Night", "once_daily 14:00", undefined],
  ["Morning ✓ Noon ✗ Night ✓", "twice_daily 09:00 21:00", undefined],
  ["Morning: 1  Noon: -  Night: -", "once_daily 09:00", undefined],
  // The empty boxes of a form are no text.
  ["Morning ✓ Noon Night", "undefined ", "Tab. Pan 40 Morning ✓ Noon Night"],
  ["½ morning ½ 12 noon", "undefined ", "Tab. Pan 40 ½ morning ½ 12 noon"],
  ["jab khana ho jaye 1 goli", "undefined ", "Tab. Pan 40 jab khana ho jaye 1 goli"],
  // What a camera makes of boxes.
  ["[J Morning v Noon [I Night", "undefined ", "Tab. Pan 40 [J Morning v Noon [I Night"],
  ["1 tab morning 1½ tab morning", "undefined ", "Tab. Pan 40 1 tab morning 1½ tab morning"],
  ["सकाळी आणि रात्री", "twice_daily 09:00 21:00", undefined],
  ["दिन में तीन बार", "thrice_daily 08:00 14:00 20:00", undefined],
  ["हर 8 घंटे", "thrice_daily 08:00 14:00 20:00", undefined],
  ["once in 15 days", "Once in 15 days ", "Tab. Pan 40 once in 15 days"],
  ["once a week - only Sunday", "Once a week ", "Tab. Pan 40 once a week - only Sunday"],
  ["వారానికి ఒక రోజు", "Once a week ", "Tab. Pan 40 వారానికి ఒక రోజు"],
  ["1 TDS दर्द रहने पर", "as_needed ", "Tab. Pan 40 1 TDS दर्द रहने पर"],
  ["every other day at night", "Every other day ", "Tab. Pan 40 every other day at night"],
  ["if temp > 100", "as_needed ", "Tab. Pan 40 if temp > 100"],
  ["only if sugar is above 250", "as_needed ", "Tab. Pan 40 only if sugar is above 250"],
  ["BD, only in an attack", "as_needed ", "Tab. Pan 40 BD, only in an attack"],
  ["HS if no stools in 2 days", "as_needed ", "Tab. Pan 40 HS if no stools in 2 days"],
  ["SOS. Gap of 6 hours between doses", "as_needed ", "Tab. Pan 40 SOS. Gap of 6 hours between doses"],
  ["SOS, not more than 2 in a day", "as_needed ", "Tab. Pan 40 SOS, not more than 2 in a day"],
  ["BD on the left knee", "twice_daily 09:00 21:00", "Tab. Pan 40 BD on the left knee"],
  [
    "1 tablet in morning, half in evening",
    "twice_daily 09:00 18:00",
    "1 tablet in morning, ½ tab in evening",
  ],
  ["- 1 tab - 6 am", "once_daily 06:00", undefined],
  ["mg - 1 tab - 1 time - 30 days", "once_daily 09:00", undefined],
  ["1 / week", "Once a week ", "Tab. Pan 40 1 / week"],
  ["1tab 3times 3days", "thrice_daily 08:00 14:00 20:00", undefined],
  [
    "BD, if vomits within 30 min repeat dose",
    "twice_daily 09:00 21:00",
    "Tab. Pan 40 BD, if vomits within 30 min repeat dose",
  ],
  [
    "BD, if pain persists after 3 days, come back",
    "twice_daily 09:00 21:00",
    "Tab. Pan 40 BD, if pain persists after 3 days, come back",
  ],
  ["D1-D21", "On some days of the month ", "Tab. Pan 40 D1-D21"],
  ["OD AD", "undefined ", "Tab. Pan 40 OD AD"],
  ["subah shaam 1-1", "twice_daily 09:00 18:00", undefined],
  ["OD x 14 days, 30 min before breakfast", "once_daily 08:00", "Before breakfast"],
  ["1-0-0 x 30 days - NA", "once_daily 09:00", undefined],
  ["when you sit down for meals", "undefined ", "Tab. Pan 40 when you sit down for meals"],
  ["TDS, when fever off, stop", "thrice_daily 08:00 14:00 20:00", "Tab. Pan 40 TDS, when fever off, stop"],
  ["start 10-12 drops at night", "once_daily 21:00", "Tab. Pan 40 start 10-12 drops at night"],
  ["din mein 1 goli 3 baar", "thrice_daily 08:00 14:00 20:00", undefined],
  ["2 tab BD and SOS", "undefined ", "Tab. Pan 40 2 tab BD and SOS"],
  ["1 OD to be started after 7 days", "undefined ", "Tab. Pan 40 1 OD to be started after 7 days"],
  ["OD (N)", "once_daily 21:00", undefined],
  ["1-0-1 x 5 days, then 1-0-0 x 5 days", "undefined ", "Tab. Pan 40 1-0-1 x 5 days, then 1-0-0 x 5 days"],
  ["TDS (9)", "thrice_daily 08:00 14:00 20:00", "Tab. Pan 40 TDS (9)"],
  ["two BD", "twice_daily 09:00 21:00", "2 tab"],
  ["OD for pain, Dr. Nair", "once_daily 09:00", undefined],
  ["HS for itching", "once_daily 21:00", undefined],
  ["1 tab x 3 times x 5 days", "thrice_daily 08:00 14:00 20:00", undefined],
  ["5 mg - 0 - 10 mg", "twice_daily 09:00 21:00", "5 mg in the morning, 10 mg at night"],
  ["BD, day 1 to 14, then rest 7 days", "undefined ", "Tab. Pan 40 BD, day 1 to 14, then rest 7 days"],
  ["1---X---1", "twice_daily 09:00 21:00", undefined],
  ["OD from 20 January", "once_daily 09:00", "Tab. Pan 40 OD from 20 January"],
  ["once only", "undefined ", "Tab. Pan 40 once only"],
  // What is not to be, is never told as what is.
  ["BD, never on an empty stomach", "twice_daily 09:00 21:00", "Tab. Pan 40 BD, never on an empty stomach"],
  ["BD, not to be taken with milk", "twice_daily 09:00 21:00", "Tab. Pan 40 BD, not to be taken with milk"],
  [
    "BD, not to be taken with Combiflam",
    "twice_daily 09:00 21:00",
    "Tab. Pan 40 BD, not to be taken with Combiflam",
  ],
  ["BD khali pet na lein", "twice_daily 09:00 21:00", "Tab. Pan 40 BD khali pet na lein"],
  ["BD, not SOS", "twice_daily 09:00 21:00", "Tab. Pan 40 BD, not SOS"],
  ["OD, not at night", "undefined ", "Tab. Pan 40 OD, not at night"],
  ["not to be taken at night", "undefined ", "Tab. Pan 40 not to be taken at night"],
  ["OD, don't stop", "once_daily 09:00", "Tab. Pan 40 OD, don't stop"],
  ["HS, not more than 3 nights a week", "undefined ", "Tab. Pan 40 HS, not more than 3 nights a week"],
  ["1 tablet once", "undefined ", "Tab. Pan 40 1 tablet once"],
  // The dashes join them, and the 5 is no count.
  ["morning - noon - night   5 days", "thrice_daily 08:00 14:00 20:00", undefined],
  ["morning - noon - night 1", "undefined ", "Tab. Pan 40 morning - noon - night 1"],
  ["3-4 times a day", "undefined ", "Tab. Pan 40 3-4 times a day"],
  [
    "for fever (can be repeated every 6 hours)",
    "as_needed ",
    "Tab. Pan 40 for fever (can be repeated every 6 hours)",
  ],
  [
    "for chest pain, repeat after 5 min, max 3",
    "as_needed ",
    "Tab. Pan 40 for chest pain, repeat after 5 min, max 3",
  ],
  ["6-5-4-3-2-1 (weekly)", "undefined ", "Tab. Pan 40 6-5-4-3-2-1 (weekly)"],
  ["8-2-8", "undefined ", "Tab. Pan 40 8-2-8"],
  ["one and a half tab morning", "once_daily 09:00", "1½ tab morning"],
  [
    "TDS x 2 days, SOS thereafter",
    "thrice_daily 08:00 14:00 20:00",
    "Tab. Pan 40 TDS x 2 days, SOS thereafter",
  ],
  [
    "HS; if dizzy reduce to alternate days",
    "undefined ",
    "Tab. Pan 40 HS; if dizzy reduce to alternate days",
  ],
  ["one every morning, even if you feel well", "once_daily 09:00", undefined],
  ["every 4 hours, two at bedtime", "undefined ", "Tab. Pan 40 every 4 hours, two at bedtime"],
  ["at night, double dose on travel", "undefined ", "Tab. Pan 40 at night, double dose on travel"],
  ["½ ☀ 1", "undefined ", "Tab. Pan 40 ½ ☀ 1"],
  ["2 tab at 7 am and 7 pm", "twice_daily 07:00 19:00", "2 tab each time"],
  ["HALF TABLET AT 8 AM", "once_daily 08:00", "½ TABLET AT 8 AM"],
  ["half - nil - half", "twice_daily 09:00 21:00", "½ in the morning, ½ at night"],
  ["200 mg morning, 300 mg night", "twice_daily 09:00 21:00", "200 mg morning, 300 mg night"],
  [
    "0-0-1, start with half tablet for 4 days",
    "undefined ",
    "Tab. Pan 40 0-0-1, start with half tablet for 4 days",
  ],
  ["1 tab x 1 week, then 2 tab OD", "undefined ", "Tab. Pan 40 1 tab x 1 week, then 2 tab OD"],
  ["காலை 1 இரவு 1 சாப்பிட்ட பின்", "twice_daily 09:00 21:00", "After food"],
  ["સવારે અને રાત્રે ૧૦ દિવસ", "twice_daily 09:00 21:00", undefined],
  ["দিনে দুবার খাবার আগে", "twice_daily 08:00 20:30", "Before food"],
  ["সপ্তাহে ১ বার", "Once a week ", "Tab. Pan 40 সপ্তাহে ১ বার"],
  ["दिवसातून तीनदा", "thrice_daily 08:00 14:00 20:00", undefined],
  ["രാവിലെയും വൈകിട്ടും", "twice_daily 09:00 18:00", undefined],
  ["ஒரு நாளைக்கு மூன்று முறை", "thrice_daily 08:00 14:00 20:00", undefined],
  ["ઉલટી થાય તો જ", "as_needed ", "Tab. Pan 40 ઉલટી થાય તો જ"],
  ["দিনে কতবার", "undefined ", "Tab. Pan 40 দিনে কতবার"],
  [
    "2 गोली सुबह 5 दिन, फिर 1 गोली सुबह 5 दिन, फिर बंद",
    "once_daily 09:00",
    "Tab. Pan 40 2 गोली सुबह 5 दिन, फिर 1 गोली सुबह 5 दिन, फिर बंद",
  ],
  ["রাতে ১/২, ১০ দিন, তারপর বন্ধ", "undefined ", "Tab. Pan 40 রাতে ১/২, ১০ দিন, তারপর বন্ধ"],
  ["सोमवार, बुधवार सुबह", "On some days of the week ", "Tab. Pan 40 सोमवार, बुधवार सुबह"],
  ["for pain or fever, at most 4 a day", "as_needed ", "Tab. Pan 40 for pain or fever, at most 4 a day"],
  [
    "morning and night for the first 3 days of any fever",
    "undefined ",
    "Tab. Pan 40 morning and night for the first 3 days of any fever",
  ],
  ["sakali + zyxya", "undefined ", "Tab. Pan 40 sakali + zyxya"],
  ["empty stomach", "once_daily 08:00", "On an empty stomach"],
  [
    "½ tab before breakfast, check for low sugar ½ tab before dinner",
    "twice_daily 08:00 20:30",
    "Tab. Pan 40 ½ tab before breakfast, check for low sugar ½ tab before dinner",
  ],
  ["savar-sanj 3 divas", "twice_daily 09:00 18:00", undefined],
  // What only explains takes no times away, and is shown.
  ["BD till 6 months after birth", "twice_daily 09:00 21:00", "Tab. Pan 40 BD till 6 months after birth"],
  ["1-0-0 skip if BP < 110", "once_daily 09:00", "Tab. Pan 40 1-0-0 skip if BP < 110"],
  ["1-0-0 if BP is above 110", "once_daily 09:00", "Tab. Pan 40 1-0-0 if BP is above 110"],
  [
    "** Do NOT stop without asking ** 1 morning, 1 night",
    "twice_daily 09:00 21:00",
    "Tab. Pan 40 ** Do NOT stop without asking ** 1 morning, 1 night",
  ],
  ["BD, only while it hurts", "twice_daily 09:00 21:00", "Tab. Pan 40 BD, only while it hurts"],
  // Today's dose holds until it is raised.
  [
    "HS, may be raised to 80 mg after 2 weeks",
    "once_daily 21:00",
    "Tab. Pan 40 HS, may be raised to 80 mg after 2 weeks",
  ],
  // So does what is taken each day, where one more is for when it is needed.
  [
    "OD; one more at night when acidity",
    "once_daily 09:00",
    "Tab. Pan 40 OD; one more at night when acidity",
  ],
  ["BD (double if no relief)", "twice_daily 09:00 21:00", "Tab. Pan 40 BD (double if no relief)"],
  ["1-0-0 if BP > 160", "undefined ", "Tab. Pan 40 1-0-0 if BP > 160"],
  [
    "2 tablets daily up to 24 February 1 tablet daily",
    "undefined ",
    "Tab. Pan 40 2 tablets daily up to 24 February 1 tablet daily",
  ],
  ["1 - 1", "twice_daily 09:00 21:00", undefined],
  ["1 -- 1 -- 1", "thrice_daily 08:00 14:00 20:00", undefined],
  ["x ------ 1", "once_daily 21:00", undefined],
  ["after stool, and at bedtime", "undefined ", "Tab. Pan 40 after stool, and at bedtime"],
  ["after bath and at bedtime", "twice_daily 09:00 21:00", "After bath"],
  ["1 tab at 8 AM (6.30 am)", "undefined ", "Tab. Pan 40 1 tab at 8 AM (6.30 am)"],
  ["5 times a day", "5 times a day 07:00 11:00 15:00 19:00 23:00", undefined],
  ["2 hourly", "Every 2 hours ", "Tab. Pan 40 2 hourly"],
  ["after each loose stool", "as_needed ", "Tab. Pan 40 after each loose stool"],
  // What was not understood, or goes on elsewhere, may be another time or another dose.
  ["morning - zyxya - night", "undefined ", "Tab. Pan 40 morning - zyxya - night"],
  ["1 tab in the morning,", "undefined ", "Tab. Pan 40 1 tab in the morning,"],
  ["दोपहर छोड़ कर सुबह रात", "undefined ", "Tab. Pan 40 दोपहर छोड़ कर सुबह रात"],
  ["2 mg / 3 mg on alternate days", "undefined ", "Tab. Pan 40 2 mg / 3 mg on alternate days"],
  ["2 tab (80 mg) morning, 1 tab night", "undefined ", "Tab. Pan 40 2 tab (80 mg) morning, 1 tab night"],
  ["abhi ek baar", "undefined ", "Tab. Pan 40 abhi ek baar"],
  ["sakali, dupar, ratri", "thrice_daily 08:00 14:00 20:00", undefined],
  ["sakali 1, sandhyakali 1", "twice_daily 09:00 18:00", undefined],
  ["sakali 1 zyxkali 1", "undefined ", "Tab. Pan 40 sakali 1 zyxkali 1"],
  ["sakali 1, zyxkali 1", "undefined ", "Tab. Pan 40 sakali 1, zyxkali 1"],
  ["6 hourly", "four_times 00:00 06:00 12:00 18:00", undefined],
  ["1-0-1 (8 am, 3 pm)", "twice_daily 08:00 15:00", undefined],
])("%p is taken %p", (how, when, instructions) => {
  // The phrase follows directly behind a name that ends in a figure, so "1 - 1" arrives as "Pan 40
  // 1 - 1" and "5 times a day" as "Pan 40 5 times a day". The 40 has to stay with the name and out
  // of the count. The same prefix appears in the expected instructions where the whole line is
  // kept.
  const [found, ...others] = prescribedIn([`Tab. Pan 40 ${how}`], { isListed: true });
  // Frequency and hours are joined into one text with a space between. A missing frequency becomes
  // the word "undefined" and missing hours leave nothing, which is why "undefined " and "as_needed
  // " end in a space: without it the rows would not match. Whether time_slots was empty or
  // undefined cannot be seen in this text.
  expect(`${found!.frequency} ${(found!.time_slots ?? []).join(" ")}`).toBe(when);
  // An empty rest shows that a phrase of two parts, such as "1-0-1 x 5 days, then 1-0-0 x 5 days",
  // stays with one medicine and is not split at its comma.
  expect([found!.instructions, others]).toEqual([instructions, []]);
});

// A misread word is repaired when one reading fits, as "twlce" for twice and "nigt" for night.
// "thce" could be twice or thrice, so no number is chosen. mayChange has a branch for photos that
// supports this: a leftover word of more than two letters that could tell how often, and that
// belongs to no known packet, makes the dose unsure.
test.each([
  ["1 tab twlce a day", "twice_daily"],
  ["1 tab rnorning 1 tab nigt", "twice_daily"],
  ["l-O-1", "twice_daily"],
  ["1 tab thce daily", undefined],
  ["1 tab morning 1 tab nqt", undefined],
])("on a photo, %p is %p: a misread word never makes it once a day", (how, frequency) => {
  const [found] = prescribedIn([`Tab. Ciplox 500 ${how}`], { isPhoto: true });
  // The name survives although the dose does not. In "1 tab morning 1 tab nqt" the first half
  // alone would give a believable once_daily, and the patient would miss the second tablet, so the
  // whole frequency has to be undefined.
  expect([found?.name, found?.frequency]).toEqual(["Ciplox 500", frequency]);
});

// The questions in the last column take three forms: the words as read, the words beside a similar
// brand, or one name with two strengths. A question does not by itself take the times away, since
// "Myonl 4" is asked about and stays twice_daily. The reverse occurs too: "Telma 40 7-0-0" asks
// nothing, but seven tablets in the morning cannot be meant, so it has no frequency.
test.each([
  ["yp geeuisl 5 ml 2 times a day", undefined, ["whether it says “yp geeuisl”"]],
  ["Tab. Tolol 40 1-0-0", "once_daily", []],
  ["Tab. Myonl 4 1-0-1", "twice_daily", ["whether it says “Myonl 4” or “Myoril”"]],
  ["Tab. Nitvocontin 2.6 1-0-1", "twice_daily", ["whether it says “Nitvocontin 2.6” or “Nitrocontin”"]],
  ["Tab. Pantocid yo 1-0-0", "once_daily", ["whether it says “Pantocid yo”"]],
  ["Tab. Telma 40 7-0-0", undefined, []],
  // Both strengths are sold.
  ["Tab. Thyronorm 125 1-0-0", "once_daily", ["whether it says “Thyronorm 125” or “Thyronorm 12.5”"]],
  ["Tab. Thyronorm 25 1-0-0", "once_daily", []],
  ["Inj. Lantus 10 units at night", "once_daily", []],
  ["Syp. Alex 10 ml at night", "once_daily", []],
  // A brand that is not known here
  ["Tab. Asunra 400 1-0-0", "once_daily", []],
])("on a photo, %p has no reminders for what is torn or cannot be", (line, frequency, unread) => {
  const read = medicinesIn([line], { isPhoto: true });
  // Wrapping the frequency in a list demands exactly one medicine per line, also for "yp geeuisl".
  // There "2 times a day" is readable, yet the frequency is undefined, because nobody can be
  // reminded of a name that was torn.
  expect([read.medicines.map((medicine) => medicine.frequency), read.unread]).toEqual([[frequency], unread]);
});

/**
 * Puts the names and the open questions into one list, so a single comparison shows both what was
 * named and that nothing more was asked. A settled line gives one entry; a doubtful strength gives
 * the bare name, followed by its question.
 */
const nameAndQuestion = (line: string, isPhoto: boolean) => {
  const { medicines, unread } = medicinesIn([line], { isListed: true, isPhoto });
  return [...medicines.map((medicine) => medicine.name), ...unread];
};

// A strength in doubt drops out of the name, so "Concor 25" is listed as Concor until somebody
// answers. The other reading offered differs by a lost point or a lost or added digit: 25 against
// 2.5 is ten times as much, Lonazep 25 against 0.25 a hundred times, and 140 units against 14 has
// one digit too many.
test.each([
  ["Tab. Concor 25 1-0-0", "Concor", "“Concor 25” or “Concor 2.5”"],
  ["Tab. Lonazep 25 mg HS", "Lonazep", "“Lonazep 25 mg” or “Lonazep 0.25 mg”"],
  ["Tab. Metolar XR 125 OD", "Metolar XR", "“Metolar XR 125” or “Metolar XR 12.5”"],
  ["Tab. Alprax 05 HS", "Alprax", "“Alprax 05” or “Alprax 0.5”"],
  ["Tab. Telma 4 1-0-0", "Telma", "“Telma 4” or “Telma 40”"],
  ["Cap. Urimax 4 at night", "Urimax", "“Urimax 4” or “Urimax 0.4”"],
  ["डिगॉक्सिन 25 सुबह", "डिगॉक्सिन", "“डिगॉक्सिन 25” or “डिगॉक्सिन 0.25”"],
  ["Inj. Lantus 140 units at night", "Lantus", "“Lantus 140 units” or “Lantus 14 units”"],
])("%p is %p, and its strength is asked about", (line, name, either) => {
  // Typed text goes through the same check as a photo: a point can be missing there as well, so
  // isPhoto must make no difference to the question.
  for (const isPhoto of [true, false])
    expect(nameAndQuestion(line, isPhoto)).toEqual([name, `whether it says ${either}`]);
});

test.each([
  // Half a tablet, a course of several, grams, another medicine beside it, and what nobody has a list of
  ["Tab. Concor 1.25 OD", "Concor 1.25"],
  ["Tab. Wysolone 50 OD", "Wysolone 50"],
  ["Tab. Glycomet 1 g BD", "Glycomet"],
  ["Tab. Digoxin 250 mcg OD", "Digoxin"],
  ["Tab. Amlodipine 05 mg OD", "Amlodipine"],
  ["Tab. Amlokind XL 25 OD", "Amlokind XL 25"],
  ["Tab. Cilacar M 50 OD", "Cilacar M 50"],
  ["Tab. Telma 60 OD", "Telma 60"],
  ["Inj. Huminsulin R 40 8 units TDS", "Huminsulin R 40"],
  ["Tab. Eltroxin 12,5 OD", "Eltroxin 12.5"],
])("%p is %p: nobody knows all strengths that are sold", (line, name) => {
  for (const isPhoto of [true, false]) expect(nameAndQuestion(line, isPhoto)).toEqual([name]);
});

// Here the name, the strength and the pattern are each readable, and it is their product that
// cannot be right. Two tablets of Dolo 650 four times a day make 2 × 650 × 4 = 5200 mg, and Atorva
// 80 as 2-0-1 makes 3 × 80 = 240 mg. Thyronorm twice a day is doubted for its rhythm, whatever the
// strength.
test.each([
  "Tab. Warf 5 TDS",
  "Tab. Thyronorm 50 1-0-1",
  "Tab. Eliquis 5 QID",
  "Tab. Digoxin 0.25 1-1-1",
  "Tab. Atorva 80 2-0-1",
  "Tab. Amlong 10 2-0-2",
  "Tab. Dolo 650 2 tab QID",
])("nobody is reminded of %p: it can hardly be", (line) => {
  const [found] = prescribedIn([line]);
  // The medicine is kept with its line word for word as the instructions, so the reader can see
  // what was written and ask, while the undefined frequency prevents a reminder.
  expect([found?.frequency, found?.instructions]).toEqual([undefined, line]);
});

test("on a photo, a complaint is no medicine, also where a letter of it was misread", () => {
  // "Feyer" is one letter away from fever and might otherwise be offered as an unknown brand taken
  // for 2 days. Both lists have to be empty: the line is neither a medicine nor worth a question.
  expect(medicinesIn(["Feyer, cold 2 days"], { isPhoto: true })).toEqual({ medicines: [], unread: [] });
});

// A diagnosis can hold more than one condition: in "T2DM with HTN" it is enough that Metformin
// suits the diabetes. A diagnosis that is not recognised gives no opinion at all, which the
// optional chaining lets through as undefined, so silence is never shown as standard practice.
test.each([
  ["Isotretinoin", "Pregnancy", "flagged_for_review"],
  ["Ibuprofen", "Dengue fever", "flagged_for_review"],
  ["Azithromycin", "common cold", "worth_discussing"],
  ["Metformin", "T2DM with HTN", "standard_practice"],
  ["Metformin", "a diagnosis that nobody knows", undefined],
])("%s for %s is %s", (medicine, diagnosis, standing) => {
  expect(opinionOn(findMedicines(medicine)[0]!, findConditions(diagnosis))?.standing).toBe(standing);
});

test.each([
  ["Tramadol", "flagged_for_review"],
  ["Isotretinoin", "flagged_for_review"],
  ["Cetirizine", "standard_practice"],
  // Of several rows the dangerous one counts, and what a mother may take is not held against her.
  ["Ibuprofen", "standard_practice"],
  ["Alprazolam", "worth_discussing"],
])("%s while breastfeeding is %s", (medicine, standing) => {
  const opinion = opinionOn(findMedicines(medicine)[0]!, [WHILE_BREASTFEEDING]);
  // The && lets the standing count only where the opinion also names its condition. An opinion
  // without one would yield an empty value here and fail, even if its standing were the expected
  // word.
  expect(opinion?.condition && opinion.standing).toBe(standing);
});

test("a packet's card warns of everything that it holds", () => {
  // One packet, two substances: black stools belong to the aspirin and muscle pain to the
  // atorvastatin. A card made from the first substance alone would leave out the warnings of the
  // second.
  const card = medicineCard(findMedicines("Ecosprin AV 75"));
  expect(card.prescription_required).toBe(true);
  // The warnings are joined into one text, and the s flag lets the dot run across line breaks
  // within them. The pattern asks for the three in this order, with anything between them.
  expect(card.warnings!.join(" ")).toMatch(/Black stools.*muscle pain.*unborn baby/s);
});

// A printed composition often gives the weight of the salt before that of the medicine: of
// "Besylate 6.93 mg eq. to Amlodipine 5 mg" the 5 mg is the dosage. Two substances below one "Each
// capsule contains" are one medicine with "75 mg + 20 mg", whereas two such headings are two
// strips. A name in a warning, like Warfarin here, is not part of the packet.
test.each([
  [
    "a strip with its salt",
    [
      "Amlodipine Tablets IP",
      "AMLONG 5",
      "Each tablet contains:",
      "Amlodipine Besylate 6.93 mg eq. to Amlodipine 5 mg",
    ],
    [{ name: "Amlong 5", generic_name: "Amlodipine", dosage: "5 mg", form: "tablet" }],
  ],
  [
    "two medicines in one",
    [
      "ECOSPRIN-AV 75",
      "Each capsule contains:",
      "Aspirin IP 75 mg",
      "Atorvastatin 20 mg",
      "Do not take with Warfarin",
    ],
    [{ name: "Ecosprin-AV 75", generic_name: "Aspirin + Atorvastatin", dosage: "75 mg + 20 mg" }],
  ],
  [
    "two strips side by side",
    ["Each tablet contains: Metformin 500 mg", "Each tablet contains: Telmisartan 40 mg"],
    [{ name: "Metformin" }, { name: "Telmisartan" }],
  ],
  [
    "what is taken once a week",
    ["Methotrexate Tablets IP 10 mg"],
    [{ frequency: "Once a week", time_slots: [] }],
  ],
  ["a name that nobody knows", ["ZYXOBRIN 500", "Each tablet contains: Zyxobrine 500 mg"], []],
  [
    "a composition of two lines",
    ["Augmentin 625 Duo", "Amoxicillin 500 mg and", "Potassium Clavulanate 125 mg Tablets IP"],
    [{ name: "Augmentin 625 Duo" }],
  ],
])("%s is read as such", (_, lines, found) => {
  // Extra fields are allowed, extra medicines are not: an array has to match in length. The empty
  // list for ZYXOBRIN 500 therefore demands that nothing is found, although its composition is
  // printed in the usual form.
  expect(medicationsOn(lines.join("\n"))).toMatchObject(found);
});

// A month without a day lasts until its end, so 12/2026 is over on 1 January 2027 and JAN 2027 is
// not. The date of manufacture before "Exp. Date" must not be picked up. 27/2027 has no possible
// month, and then is_expired is undefined rather than false, since false would claim that the
// packet is still good.
test.each([
  ["EXP: 12/2026", "12/2026", true],
  ["Mfg. 01/2025 Exp. Date JAN 2027", "JAN 2027", false],
  ["Use by 31/12/26", "31/12/26", true],
  ["EXP 27/2027", undefined, undefined],
])("on 1 January 2027, a packet with %p is out of date: %p, %p", (printed, expiry_date, is_expired) => {
  // The present moment is passed in, fixed at midnight UTC as the year begins, so the outcome does
  // not depend on the day of the test run. It lies right behind the last moment of December, where
  // an error of one month would show.
  const packet = readPacket(`Dolo 650\n${printed}`, Date.parse("2027-01-01T00:00Z"));
  expect(packet).toMatchObject({ medicine_name: "Dolo 650", prescription_required: false });
  expect([packet!.expiry_date, packet!.is_expired]).toEqual([expiry_date, is_expired]);
});

// What is stopped or replaced must not come out as prescribed. How far the stop reaches depends on
// the next words: in "Stop Nicardia, start Amlong 5 OD" a new verb ends it, while in "Stop
// Nicardia and Amlong 5" it covers both names and nothing is left. A replacement can also stand in
// front, as Zyxodac 5 does before "in place of Nicardia".
test.each([
  ["Stop Nicardia, start Amlong 5 OD", ["Amlong 5"]],
  ["Replace Nicardia with Amlong 5 OD", ["Amlong 5"]],
  ["Instead of Nicardia take Tab. Amlong 5 OD", ["Amlong 5"]],
  ["Tab. Zyxodac 5 OD in place of Nicardia", ["Zyxodac 5"]],
  ["Stop Nicardia and Amlong 5", []],
  ["Night: no diabetes tablet (Gluconorm G2)", []],
])("%p asks for %p", (line, names) => {
  expect(prescribedIn([line], { isListed: true }).map(({ name }) => name)).toEqual(names);
});

// None of these lines yields a medicine, and the flag tells whether the line is handed back in
// unread. "Stop Nicardia 10, Amlong 5" reads as a list of two things to stop, so nothing is open.
// With OD behind Amlong 5 it could also be a new order, and dropping it silently could cost the
// patient a medicine.
test.each([
  ["Stop Nicardia 10, Amlong 5 OD", true],
  ["Do not take Combiflam, only Dolo 650 SOS", true],
  ["Stop Nicardia 10, Amlong 5", false],
  // It can mean either.
  ["Stop Nicardia 10 OD, Amlong 5 OD", true],
  ["History of hypertension, on Telma 40 OD", false],
  ["Nicardia 10, Amlong 5 OD - STOP", false],
])("%p is told as not read: %p", (line, isTold) => {
  expect(medicinesIn([line], { isListed: true })).toEqual({ medicines: [], unread: isTold ? [line] : [] });
});

// A sign gets its meaning from the rest of its table. A cross beside dashes marks what is taken,
// as for Esoz 40 at 7 am; a cross beside "1 tab" marks what is not, so Telma 40 is left with the
// morning. Rows that repeat a medicine at another hour are merged: Mycept S 360 at 9 am and at 9
// pm is one entry with two times. An unread cell, the "…" of Amlodipine, leaves that row without
// times and its neighbours as they are.
test.each([
  [
    "columns in a language that is not known, beside others",
    "Medicine           Qty    Zor   Bap   Rat\nTab Hifenac P      6      1     -     1     jamya pachhi\nCap Rabium 20      10     1     -     -",
    [["09:00", "21:00"], ["09:00"]],
  ],
  [
    "stars",
    "Drops              7 AM     1 PM     8 PM\nDorzox             *                 *\nCombigan           *        *        *",
    [
      ["07:00", "20:00"],
      ["07:00", "13:00", "20:00"],
    ],
  ],
  [
    "crosses for what is taken",
    "                 7 am      2 pm      9 pm      days\nEsoz 40          X         -         -         10\nUltracet         X         X         X         7",
    [["07:00"], ["07:00", "14:00", "21:00"]],
  ],
  [
    "crosses for what is not taken, beside tablets",
    "Medicine       Morning   Noon     Night\nTelma 40       1 tab     X        X\nAtorva 10      X         X        1 tab",
    [["09:00"], ["21:00"]],
  ],
  [
    "letters for the meals",
    "Medicine           BF     L     D     Days\nT. Zerodol MR      1      -     1     5\nT. Trajenta 5      0      1     0     30",
    [["09:00", "21:00"], ["14:00"]],
  ],
  [
    "a diagnosis in two columns above",
    "1. Uncontrolled diabetes with neuropathy  2. Microalbuminuria\nMedication orders\nNo   Medicine             Dosage   Route   Frequency     Duration\n1    FORXIGA 10MG TAB     1 Tab    Oral    Once daily    90 Days\n2    TELMIKIND 80MG TAB   1 Tab    Oral    Once daily    90 Days",
    [["09:00"], ["09:00"]],
  ],
  [
    "two injections side by side above",
    "Inj. TT 0.5 ml IM;   Inj. Tramadol 50 mg IM stat\nTake at home\nCefadroxil 500           1-0-1       5 days\nParacetamol 650          1-1-1       3 days",
    [
      ["09:00", "21:00"],
      ["08:00", "14:00", "20:00"],
    ],
  ],
  [
    "first letters in another language",
    "Tab / Cap            S     D     R      din\nZenflox 200          1     –     1      5\nFebutaz 40           1     –     –      30",
    [["09:00", "21:00"], ["09:00"]],
  ],
  [
    "a head in two languages, below a sentence with wide gaps",
    "Walked  with  walker  same  evening\nMedicine for home            ਸਵੇਰੇ       ਦੁਪਹਿਰ       ਰਾਤ\nTab  Ultracet                1             -             1         x  10 d",
    [["09:00", "21:00"]],
  ],
  [
    "what is in a medicine below its name",
    "Medicine              Dose          Frequency\nAUGMENTIN 625 TAB     1 Tablet(s)   Twice a day\nAMOXICILLIN 500 MG",
    [["09:00", "21:00"]],
  ],
  [
    "one medicine at two hours, in the same words",
    "Time     Medicine        Dose\n9 am     Mycept S 360    2 tablets\n         Amlodac 5       1 tablet\n9 pm     Mycept S 360    2 tablets",
    [["09:00", "21:00"], ["09:00"]],
  ],
  [
    "days that are all alike",
    "Medicine                 Dialysis days        Other days\nArkamin 100 mcg          night                night\nNicardia Retard 20       only at night        morning and night",
    [["21:00"], []],
  ],
  [
    "what was taken before beside an insulin",
    "Insulin           Before Breakfast        Before Lunch    Before Dinner\nInsugen 30/70     20 units (earlier 16)   -               12 units",
    [["08:00", "20:30"]],
  ],
  [
    "two amounts of an insulin, each with its time",
    "Medicine         Dose          When\nInj Ryzodeg      16 units      before breakfast\n                 8 units       before dinner",
    [["08:00", "20:30"]],
  ],
  [
    "an amount left of the ticks",
    "Rx                      subah      raat\nTab. Zifi 200                      ✓\nZyxohale inhaler   2 puff   ✓",
    [["21:00"], ["09:00"]],
  ],
  [
    "two steps in each cell",
    "Medicine          Morning     Noon     Night\nLevera syrup      1 ml        -        1 ml        1st week\n(100 mg / ml)     1.5 ml      -        1.5 ml      2nd week",
    [[]],
  ],
  [
    "'SOS' and an end below 'Till'",
    "Medicine              Dose      When        Till\nSyp. Cremaffin        10 ml     bed time    SOS\nTab. Augmentin 625    1 tab     1-0-1       when fever stops",
    [[], ["09:00", "21:00"]],
  ],
  [
    "hours whose halves of the day stand below them",
    "Tablet            6:30      9:30      12:30\n                  am        am        pm\nRasalect 1        -         1         -\nPramipex 0.5      1         -         1",
    [["09:30"], ["06:30", "12:30"]],
  ],
  [
    "results above, which are no dates",
    "Haemoglobin      6.4          7.1          8.8\niPTH 612         Calcium 7.6  Ferritin 180\nNodosis 500      2 ------ 0 ------ 2",
    [["09:00", "21:00"]],
  ],
  [
    "the unit of the figures in its own column",
    "Medicine                    Dose         M      N      E\nInj. Human Mixtard 30/70    units        18     -      12\nTab. Metformin 500 mg       1 tab        1      -      1",
    [
      ["09:00", "18:00"],
      ["09:00", "18:00"],
    ],
  ],
  [
    "one cross that the camera did not read",
    "Medicine                8 am     2 pm     9 pm\nTab. Pantoprazole 40    x\nTab. Amlodipine 5       …\nTab. Atorvastatin 20                      x",
    [["08:00"], [], ["21:00"]],
  ],
  [
    "words in place of figures",
    "Dawa                 Subah       Raat\nClobetasol cream     lagayen     lagayen\nAdapalene gel        -           apply thin layer\nMupirocin cream      apply if dry   -",
    [["09:00", "21:00"], ["21:00"], []],
  ],
])("a table with %s tells the times", (_, text, times) => {
  const found = prescribedIn(inReadingOrder(text.split("\n")), { isListed: true });
  // The filter drops names that come from the text around two of the tables, the injection TT and
  // the laboratory value of calcium, so that the comparison is about the tables alone. The default
  // makes an undefined time_slots look like an empty list, so an expected [] says that there are
  // no hours, and not why.
  expect(
    found.filter(({ name }) => !/calcium|^tt$/i.test(name)).map(({ time_slots = [] }) => time_slots),
  ).toEqual(times);
});

// "1 SACHET IN 1 LITRE WATER" has an amount and a substance, much like a line of its own, but it
// tells how the ORS is prepared. In the second line "20 MG/5 ML" is how strong the syrup is, so
// the name has to be Zinc without a figure.
test("what a powder is mixed with is no second medicine", () => {
  const lines = [
    "1. ORS SACHET                  1 SACHET IN 1 LITRE WATER, SIP THROUGH THE DAY",
    "2. SYP. ZINC 20 MG/5 ML        5 ML ONCE DAILY X 14 DAYS",
  ];
  const { medicines, unread } = medicinesIn(inReadingOrder(lines), { isListed: true });
  expect([medicines.map(({ name }) => name), unread]).toEqual([["ORS", "Zinc"], []]);
});

// Week 34 counts from the start of the pregnancy, so a duration of "34 weeks" would run far too
// long. The two texts give the end in a column "Till" and within the line, and the second does not
// mention a pregnancy at all. The remark pattern for "until" in leftOver.ts makes a similar cut by
// size: 36 weeks is a point in time, 5 days a length.
test.each([
  "Asha Rao 28 F   12 weeks pregnant\nMedicine              Dose      When        Till\nTab. Aspirin 75 mg    1         9 pm        34 weeks",
  "Tab. Aspirin 75 mg 0-0-1 up to 34 weeks",
])("the week of a pregnancy is no length: %p", (text) => {
  const [medicine] = prescribedIn(inReadingOrder(text.split("\n")), { isListed: true });
  expect(medicine).toMatchObject({ time_slots: ["21:00"], duration: undefined });
  // With duration undefined, the instructions are where the reader still learns when to stop. The
  // row of the table is told with "until", the plain line keeps its own "up to".
  expect(medicine!.instructions).toMatch(/(?:until|up to) 34 weeks/);
});

// Twice a day before food is 08:00 and 20:30, after food 09:00 and 21:00, so Glimy comes one hour
// before Livogen in the morning and half an hour before it at night. The shift belongs to the
// single dose: of the Lantus, the one before breakfast moves to 08:00 and the one at bedtime stays
// at 21:00.
test("what is taken before food has its reminder before that of the others", () => {
  const lines = [
    "Tab. Glimy 1 1-0-1 before food",
    "Tab. Livogen 1-0-1 after food",
    "Inj. Lantus 10 units before breakfast and at bedtime",
  ];
  expect(prescribedIn(lines).map(({ time_slots }) => time_slots)).toEqual([
    ["08:00", "20:30"],
    ["09:00", "21:00"],
    ["08:00", "21:00"],
  ]);
});

// Filled and empty circles are choices on a form: "● Morning ○ Afternoon ● Night" has two times
// and not three. A figure may stand on either side of its part of the day, as in "night 1" and "14
// units morning 8 units night". In the Novomix line the 30 belongs to the name, and counting it as
// an amount would shift the others.
test.each([
  ["Tab. Zifi 200   ● Morning   ○ Afternoon   ● Night", ["09:00", "21:00"]],
  ["Tab. Zifi 200   ⚫ Morning   ⚪ Afternoon   ⚪ Night", ["09:00"]],
  ["Tab. Zifi 200   ( ) Morning   (•) Noon   ( ) Night", ["14:00"]],
  ["Metrogyl 400 - ONE, 3 TIMES A DAY", ["08:00", "14:00", "20:00"]],
  ["Betnovate cream at night, not on the face", ["21:00"]],
  ["Amlong 5 night 1", ["21:00"]],
  ["Loxof 500 morning 1 - night 1", ["09:00", "21:00"]],
  ["Novomix 30 14 units morning 8 units night", ["09:00", "21:00"]],
  ["Levoflox 500 one daily after lunch", ["14:00"]],
  ["Brilinta 90 B. D.", ["09:00", "21:00"]],
  ["Foracort 200 2 puffs with spacer daily", ["09:00"]],
  ["Levolin inhaler 2 puffs when he is short of breath", []],
  // These are hours, and this may be "twice" or "thrice".
  ["Nicardia Retard 20 mg morning 8 - evening 6", ["09:00", "18:00"]],
  ["Tab. Zyxocef 200 thce daily", undefined],
])("%s: %p", (line, time_slots) => {
  const [medicine, ...others] = prescribedIn(inReadingOrder([line]), { isListed: true });
  // No default is applied here, so two kinds of missing hours stay apart: the inhaler for
  // shortness of breath has an empty list, because it is taken when needed, and "thce daily" gives
  // undefined, because it could not be read.
  expect(medicine?.time_slots).toEqual(time_slots);
  expect(others).toEqual([]);
});

// A time may stand on either side of the colon and is shared by the names on the other side: Telma
// 40 and Pan 40 get the morning behind them, Atorva 10 and Ecosprin 75 the night before them. The
// second text shows circles that are ticks and not bullets, one to a line, and they belong to Zifi
// 200 until Pan 40 begins.
test.each([
  [
    "• Telma 40, Pan 40: morning\n• Night: Atorva 10, Ecosprin 75",
    ["Telma 40 09", "Pan 40 09", "Atorva 10 21", "Ecosprin 75 21"],
  ],
  ["Tab. Zifi 200\n● Morning\n○ Noon\n● Night\nTab. Pan 40 OD", ["Zifi 200 09 21", "Pan 40 09"]],
])("bullets and ticks: %p", (text, medicines) => {
  const found = prescribedIn(inReadingOrder(text.split("\n")), { isListed: true });
  // The hour is enough to compare here: "09:00" becomes "09", so a change of the minutes would not
  // be noticed by this test.
  const told = found.map(({ name, time_slots = [] }) => [
    name,
    ...time_slots.map((time) => time.slice(0, 2)),
  ]);
  expect(told.map((words) => words.join(" "))).toEqual(medicines);
});

// Each line contains something that looks like a daily dose and something that forbids it: a
// single date, weekdays, a taper, a start that depends on an event, or a time that was lost.
// Several of these are words that mayChange looks for. "repeat" and "taper" are in its list of
// changes, and "before the operation" matches its pattern for events, so "at night" is not taken
// as each night.
test.each([
  "Tab. Pan 40 one tablet today on an empty stomach",
  "Tab. Pan 40 1 tab at night on 5th Jan",
  "Inj. Tetvac 0.5 ml on 03/01/2027, 10 am",
  "Tab. Pan 40 1 tab HS repeat on 15/01/2027",
  "Tab. Pan 40 HS\nRepeat after 2 weeks",
  "Tab. Zyxoserin 250 mg   2 daily",
  "Tab. Wysolone 40 taper by 5 mg every 5 days",
  "MORNING\nTab. Pan 40. Again at 1 pm",
  "Tab. Pan 40 subah\npet jab gas ho",
  "Syp. Noworm 10 ml aj raate, abar 14 din pore",
  "Tab. Pan 40 दिन में 3 बार केवल खून के दिनों में, 5 दिन तक",
  "Tab. Lorazepam 1 mg at night before the operation",
  "If the wound swells: Tab. Augmentin 625 BD",
  "Rescue pack: Tab. Azithral 500 OD x 3 days",
  "Thursday 7\nTab. Pan 40 at 6 am",
  "Tab. Pan 40 1-0-0 x 3 doses",
  "If no relief, Tab. Augmentin 625 BD x 5 days",
  "Tab. Duphaston 10 BD 10 days after the period",
  "Permethrin 5% cream at night, bath in the morning",
  "Tab. Bandy 400 HS",
  "Cap. Uprise D3 60K 1 cap after lunch",
  "Tab. Lasix 40 1-0-0 (M W F)",
  "Tab. Lasix 40 1-0-0 Alternate",
  "Tab. Lasix 40 1 HS twice a wk",
  "Tab. Lasix 40 1 HS weekends",
  "Tab. Lasix 40 1 goli kal subah",
  "Tab. Alprax 0.25 mg 1 HS जरुरत पड़ने पर",
  "Tab. Dolo 650   1 TDS   दर्द होने   3 days\n      पर",
  "Deriva-MS gel at night. Mon/Wed/Fri for 2 weeks, after that every night",
  "Tab. Prednisolone 40-30-20-10 mg 5 days each",
  // One of two doses was lost, or one of two is the old one.
  "Tab. Pan 40 morning and   6 months",
  "Tab. Pan 40 after zyxing and at night",
  "Inj. Lantus 10 units 10 pm,   14 units",
  "Tab. Amlong 5 10 mg OD",
])("%p has no daily times", (text) => {
  const found = prescribedIn(inReadingOrder(text.split("\n")), { isListed: true });
  // The expected [[]] says two things: exactly one medicine is found, since none would give [],
  // and it has no hours. Because of the default, an undefined time_slots passes as well as an
  // empty one.
  expect(found.map(({ time_slots = [] }) => time_slots)).toEqual([[]]);
});

// The same figures change their meaning with their surroundings. "BD x 7" on a tablet is 7 days,
// but "BD 5" on a syrup could be 5 ml, so no duration is given. "(5/7)" is five days of the week,
// and "started 5/12" is a date. "Giddiness on standing x 5 days" tells how long the complaint has
// lasted, while "for the heart attack x 30 days" gives the length of the treatment.
test.each([
  ["Tab. Pan 40 1 BD x 7", { duration: "7 days", instructions: "Tab. Pan 40 1 BD x 7" }],
  ["Tab. Telma 40 --> Telma 80 OD", { name: "Telma 80", time_slots: ["09:00"] }],
  ["Tab. Digoxin 0.25 mg OD (5/7)", { frequency: "On some days of the week" }],
  ["Inj. Lantus 14 units HS, sugar < 90 on 2 days: call", { duration: undefined }],
  ["Tab. Zyxoban 40 OD, 2 hours after Thyronorm", { name: "Zyxoban 40", generic_name: undefined }],
  ["Tab. Zyxoban 15 mg OD for constipation from Ultracet", { name: "Zyxoban", generic_name: undefined }],
  ["Tab. Pan 40 HS x 5 nights", { duration: "5 days", time_slots: ["21:00"] }],
  ["Tab. Pan 40 HS for acidity x 5 days", { duration: "5 days", time_slots: ["21:00"] }],
  ["Tab. Pan 40 OD started 5/12", { duration: undefined, time_slots: ["09:00"] }],
  [
    "Tab. Clopilet 75      0-1-0           Giddiness on standing x 5 days",
    { duration: undefined, time_slots: ["14:00"] },
  ],
  ["Tab. Clopilet 75      0-1-0           for the heart attack x 30 days", { duration: "30 days" }],
  ["Tab. Pan 40 BD 7", { duration: "7 days", instructions: "Tab. Pan 40 BD 7" }],
  // It may be how much.
  ["Syp. Ascoril LS BD 5", { duration: undefined }],
  ["Syp. Ascoril LS 5\nml BD", { name: "Ascoril LS", dosage: "5 ml" }],
  ["Tab. Telma 20 changed to Telma 40 OD", { name: "Telma 40", time_slots: ["09:00"] }],
  ["Syp. Cremaffin ½ tsf at night", { name: "Cremaffin", instructions: "½ tsp at night" }],
  ["Syp. Cremaffin 2 tsf (10 ml) twice daily", { time_slots: ["09:00", "21:00"], instructions: "2 tsp" }],
  ["Zyxohex mouthwash\n10 ml, twice a day, 30 seconds, then spit", { time_slots: ["09:00", "21:00"] }],
  ["Tab. Pan 40 1-0-0\nAll after food except Pan 40", { name: "Pan 40", time_slots: ["09:00"] }],
  [
    "Tab. Acitrom\n          Mon   Tue   Wed   Thu   Fri   Sat   Sun\nEvening   2     1     2     1     2     1     2     mg",
    { name: "Acitrom", instructions: expect.stringContaining("Tue 1 evening") },
  ],
  [
    "Cap. Doxy 100 1-0-1 x 7 days\nAfterwards Doxy 200 once a week",
    {
      time_slots: ["09:00", "21:00"],
      duration: "7 days",
      instructions: expect.stringContaining("once a week"),
    },
  ],
  ["Regimen: 2HRZE + 4HRE\nTab. 4-FDC 3 tab OD x 56 days", { name: "4-FDC", time_slots: ["09:00"] }],
  ["Tab. Augmentin 625   saka1, ratri", { name: "Augmentin 625", time_slots: ["09:00", "21:00"] }],
  ["Tab. Pan 40 BD; review after 7 days", { instructions: undefined }],
  ["Tab. Pan 40 BD. r/v 2 wk", { duration: undefined }],
  ["Tab. Rybelsus 7 mg 1-0-0 (Semaglutide 7 mg)", { name: "Rybelsus", time_slots: ["09:00"] }],
  ["Medicine   Morning   Noon   Night\nTelma 40   Yes       -      Yes", { time_slots: ["09:00", "21:00"] }],
  [
    "Tab. Zyxogli (Glimepiride 1 + Metformin 500 +   1-0-1   30 days\n     Pioglitazone 15)",
    { name: "Zyxogli", time_slots: ["09:00", "21:00"] },
  ],
])("%p is one medicine", (text, medicine) => {
  // Each row lists just the fields that matter to it, but the array of one is checked in full.
  // Another medicine mentioned in the line, as Thyronorm in "2 hours after Thyronorm", must
  // neither become an entry nor lend its generic name to the unknown Zyxoban 40.
  expect(prescribedIn(inReadingOrder(text.split("\n")), { isListed: true })).toMatchObject([medicine]);
});

test("a course by steps has no daily times, and its rows stay rows", () => {
  // Three rows below one name give three different doses, so they are told in words. The heads are
  // written to their cells: "1 1 2" becomes "1 morning, 1 noon, 2 night". A zero is told too, as
  // "0 noon", because leaving it out would hide that the noon dose ends on the 5th. The course
  // closes where the next medicine begins.
  const lines = [
    "Tab. Librium 10 mg",
    "Dates             Morning   Noon   Night",
    "2 Jan to 4 Jan    1         1      2",
    "5th               1         0      2",
    "from 6 Jan        stop",
    "Tab. Pan 40 before breakfast",
  ];
  expect(prescribedIn(inReadingOrder(lines), { isListed: true })).toMatchObject([
    {
      name: "Librium",
      instructions:
        "Tab. Librium 10 mg; 2 Jan to 4 Jan: 1 morning, 1 noon, 2 night; 5th: 1 morning, 0 noon, 2 night; from 6 Jan: stop",
    },
    { name: "Pan 40", time_slots: ["08:00"] },
  ]);
});

test.each(["OTHER TABLETS", "By mouth:", "Operated eye only"])(
  "the weeks of a table end with %p",
  (heading) => {
    // The heads with the weeks apply until a line that stands alone. If they went on, "1 if pain"
    // and "1 morning" would be read as the doses of a first week. Six, four and then two times a
    // day fit no single set of hours, so the rows above the heading have undefined, while Dolo 650
    // below it has an empty list and Pan 40 its 09:00.
    const lines = [
      "Medicine           1st week   2nd week   3rd week",
      "Pred Forte         6 times    4 times    2 times",
      "Zyxoflox           4 times    3 times    STOP",
      heading,
      "Dolo 650           1 if pain",
      "Pan 40             1 morning  5 days",
    ];
    const { medicines } = medicinesIn(inReadingOrder(lines), { isListed: true });
    expect(medicines.map(({ name, time_slots }) => [name, time_slots])).toEqual([
      ["Pred Forte", undefined],
      ["Zyxoflox", undefined],
      ["Dolo 650", []],
      ["Pan 40", ["09:00"]],
    ]);
  },
);

test("below a medicine that stands alone, each row is a step, whatever it begins with", () => {
  // No name stands in the first column of this table, and the medicine is found above its head.
  // "till the pack is gone" holds neither a date nor a number, yet it has to be a step like "day 1
  // to 5". The first cell of each row becomes the label before the colon, and the other cells
  // follow with commas.
  const lines = [
    "Tab. Methylprednisolone",
    "Period                  Dose     Take",
    "day 1 to 5              16 mg    morning after food",
    "till the pack is gone   4 mg     every other morning",
    "Tab. Pan 40 before breakfast",
  ];
  expect(prescribedIn(inReadingOrder(lines), { isListed: true })).toMatchObject([
    {
      instructions:
        "Tab. Methylprednisolone; day 1 to 5: 16 mg, morning after food; till the pack is gone: 4 mg, every other morning",
    },
    { name: "Pan 40", time_slots: ["08:00"] },
  ]);
});

// The first layout puts both halves into one cell, "12 U / -", and the second gives each half its
// own column; both have to lead to the same result. A figure in the left half counts as before the
// meal and one in the right half as after it, so a dash that is skipped would move the dose to the
// other side.
test.each([
  [
    "Medicine              Breakfast        Lunch            Dinner",
    "                      Before/After     Before/After     Before/After",
    "Tab Metformin 500     - / 1            - / -            - / 1",
    "Inj Actrapid 40 IU    12 U / -         8 U / -          10 U / -",
  ],
  [
    "Medicine              Breakfast         Lunch             Dinner            Bedtime",
    "                      Before   After    Before   After    Before   After",
    "Tab Metformin 500     -        1        -        -        -        1        -",
    "Inj Actrapid 40 IU    12 U     -        8 U      -        10 U     -        -",
  ],
])("each meal of a table can have two halves: %p", (...lines) => {
  // Actrapid before three meals is at 08:00, 13:00 and 20:00, whereas a pair before breakfast and
  // dinner gets 20:30 elsewhere in these tests: the hours depend on the whole set. Its dosage is
  // undefined, because 40 IU is a strength and the amounts differ, with 12, 8 and 10 units.
  expect(prescribedIn(inReadingOrder(lines), { isListed: true })).toMatchObject([
    { name: "Metformin 500", time_slots: ["09:00", "21:00"] },
    { name: "Actrapid", time_slots: ["08:00", "13:00", "20:00"], dosage: undefined },
  ]);
});

// In the last text the remark "stop after 5 days" repeats what the column Days already says. It
// may therefore neither remove the times nor change the duration, although "stop" and "days" can
// raise doubt in other lines.
test.each([
  // So much is in each ml.
  ["Medicine                     How\nInj Human Mixtard 40 IU      BD", { dosage: undefined }],
  ["Otrivin Breathe saline nasal spray 2 sprays BD", { generic_name: "Salt-water nose drops" }],
  [
    "Drug              M   A   N   Days   Instructions\nTab Norflox 400   1   0   1   5      stop after 5 days",
    { time_slots: ["09:00", "21:00"], duration: "5 days" },
  ],
])("%p is %p", (text, medicine) => {
  expect(prescribedIn(inReadingOrder(text.split("\n")), { isListed: true })).toMatchObject([medicine]);
});

// "with meals" has no head above it and could be pulled under Days or push the 30 to the left. The
// heads are tried with narrow gaps, with wide gaps and with letters for meals. In each case one
// dose in the morning, one at midday and one at night become 08:00, 14:00 and 20:00.
test.each([
  ["Medicine   M   A   E   N   Days", "Shelcal 500   1   1   -   1   30   with meals"],
  [
    "Medicine         M     A     E     N     Days",
    "Shelcal 500      1     1     -     1     30   with meals",
  ],
  ["Medicine         M     L     D     Days", "Shelcal 500      1     1     1     30   with meals"],
])("a remark behind the last head of a table moves nothing: %p", (head, row) => {
  // The slice keeps the last medicine, Shelcal, whose row carries the remark. The row of Pan 40
  // gives the table a neighbour without a remark and is not compared.
  const [found] = prescribedIn(inReadingOrder([head, "Pan 40   1   -   -   1   30", row]), {
    isListed: true,
  }).slice(-1);
  expect(found).toMatchObject({ time_slots: ["08:00", "14:00", "20:00"], duration: "30 days" });
});

test("the steps of a course need no head above them", () => {
  // The first line alone, "after breakfast", would be a complete dose at 09:00. The rows below
  // change the amount from 3 tablets to 1, so the times have to be undefined, and "Day 1 to 4"
  // must not be read as a name or a count.
  const lines = [
    "Tab Medrol 16 mg, after breakfast:",
    "Day 1 to 4   3 tablets",
    "Day 5 to 8   1 tablet",
    "Tab Pan 40 before breakfast",
  ];
  expect(
    prescribedIn(inReadingOrder(lines), { isListed: true }).map(({ name, time_slots }) => [name, time_slots]),
  ).toEqual([
    ["Medrol", undefined],
    ["Pan 40", ["08:00"]],
  ]);
});

/**
 * Builds a small table in which just the last head varies and the cell below it stays "5 Jan".
 * What the date means is thus decided by the head alone: below "Stop on" it is the last day of the
 * medicine, while below "Last dose    Next dose" it says when one was given.
 */
const table = (head: string) =>
  `Medicine                Times             ${head}\nTab. Wysolone 10 mg     Morning, night    5 Jan`;

// Dates are day first, so 05/12 becomes "12-05". A year appears in the result only where the paper
// has one, also for "30/12 to 05/01", which runs into the next year. "tomorrow" and "Monday" are
// returned as "+1" and "+mon", relative to a day that these calls do not pass in, so whoever uses
// them has to count from the right date.
test.each([
  ["Tab. Wysolone 10 mg BD till 5 Jan", undefined, "01-05"],
  ["Tab. Wysolone 10 mg 30/12 to 05/01 BD", "12-30", "01-05"],
  ["Tab. Wysolone 10 mg BD 05/12 – 10/12", "12-05", "12-10"],
  ["Tab. Wysolone 10 mg BD 2nd - 5th January 2027", "2027-01-02", "2027-01-05"],
  ["Tab. Wysolone 10 mg BD, last dose: Jan 5", undefined, "01-05"],
  ["Tab. Wysolone 10 mg BD\nStop on 5/1/27", undefined, "2027-01-05"],
  ["Tab. Wysolone 10 mg BD, no more after 5th Jan", undefined, "01-05"],
  ["Tab. Wysolone 10 mg BD 5 Jan tak", undefined, "01-05"],
  ["From 5th Jan: Tab. Wysolone 10 mg BD", "01-05", undefined],
  ["w.e.f. 05/01/2027 - Tab. Wysolone 10 mg BD", "2027-01-05", undefined],
  ["Tab. Wysolone 10 mg BD from tomorrow", "+1", undefined],
  ["Tab. Wysolone 10 mg BD starting Monday x 5 days", "+mon", undefined],
  [table("Stop on"), undefined, "01-05"],
  [table("Last dose"), undefined, "01-05"],
  // How much, for how long, and when one was given last
  ["Tab. Wysolone 10 mg BD x 5/7", undefined, undefined],
  [table("Last dose    Next dose"), undefined, undefined],
])("%p is taken from %p until %p", (text, from, until) => {
  const [found, ...others] = prescribedIn(inReadingOrder(text.split("\n")), { isListed: true });
  expect(found).toMatchObject({ name: "Wysolone", time_slots: ["09:00", "21:00"] });
  expect([found!.from, found!.until, others]).toEqual([from, until, []]);
  // A date such as 05/01 must not turn into a length in months. The empty text stands in for a
  // missing duration, because toContain needs a text or a list to search, and a real length like
  // "5 days" may still be present.
  expect(found!.duration ?? "").not.toContain("month");
});

test("a last day in a table is told as one, whatever stands before it", () => {
  // The word Lifelong comes first in the column Until, so the column cannot be judged by its first
  // cell alone. The date in the second row still has to be found: as 2027-01-21 in until, and as
  // the words of the paper in the instructions.
  const rows = `Medicine              Morning   Noon   Food     Until
Ecosprin 150 mg       -         1      After    Lifelong
Clopilet 75 mg        -         1      After    21 Jan 2027`;
  const [, clopilet] = prescribedIn(inReadingOrder(rows.split("\n")), { isListed: true });
  expect(clopilet).toMatchObject({
    until: "2027-01-21",
    instructions: expect.stringMatching(/until 21 Jan 2027/),
  });
});

// A medicine named again is merged with its first mention if nothing new is said: "Take Warf every
// day at the same time" leaves one dose. "Take two Warf daily" contradicts the line above, so the
// count becomes undefined. Two forms of one brand stay apart and carry the form in their names, as
// Tobrex drops and Tobrex cream do. Diets, exercises and splints have times too, but they may not
// become medicines, nor give their times to the medicine above them.
test.each([
  ["Tab. Xyzal 5 mg HS\nCetaphil moisturising cream: twice a day", ["Xyzal: 1", "Cetaphil: 2"]],
  ["Tab. Xyzal 5 mg HS\nZyxolin soothing lotion BD", ["Xyzal: 1", "Zyxolin: 2"]],
  ["MORNING\n1. Wash with Zyxoglow\n2. Tab. Doxy 100", ["Zyxoglow: 1", "Doxy 100: 1"]],
  [
    "Tab. Telma 40 OD\nTab. Xyzal 5 mg HS\nKeep two hours between Telma and Xyzal",
    ["Telma 40: 1", "Xyzal: 1"],
  ],
  ["INSULIN PLAN\nInj. Lantus 10 units at night", ["Lantus: 1"]],
  [
    "Insulin Regular as per scale\n150-200: 4 units\nLantus 10 units at night",
    ["Insulin Regular: undefined", "Lantus: 1"],
  ],
  ["Clopilet stays off until 12 December\nTab. Pan 40 OD", ["Pan 40: 1"]],
  // What is said beside a medicine takes none away.
  ["Inj. Lantus 10 units at night from today\nInj. Dynapar 75 mg IM stat", ["Lantus: 1"]],
  ["Tab. Nebicard 5 at night, start today", ["Nebicard 5: 1"]],
  ["Keep Sorbitrate 5 mg under the tongue for chest pain, repeat after 5 min", ["Sorbitrate: 0"]],
  ["If fever > 100 Tab. Dolo 650, if not better come back", ["Dolo 650: 0"]],
  ["Tab. Dolo 650 TDS till fever is off", ["Dolo 650: 3"]],
  ["If chest pain: Sorbitrate 5 under the tongue, go to the nearest hospital", ["Sorbitrate 5: 0"]],
  ["Knee cap, Zerodol P BD", ["Zerodol P: 2"]],
  ["Tab. Livogen OD, Calcium 500 BD", ["Livogen: 1", "Calcium 500: 2"]],
  ["Morning Telma 40, night Atorva 40", ["Telma 40: 1", "Atorva 40: 1"]],
  ["Tab. Thyronorm 50 mcg OD (was stopped, restart now)", ["Thyronorm: 1"]],
  ["Tobrex eye drops 4 times a day\nTobrex ointment HS x 7 days", ["Tobrex drops: 4", "Tobrex cream: 1"]],
  ["Tab. Voveran 50 BD\nVoveran gel TDS", ["Voveran 50: 2", "Voveran cream: 3"]],
  ["T. Paracetamol 500 TDS\nParacetamol drops 1 ml if fever", ["Paracetamol 500: 3", "Paracetamol drops: 0"]],
  ["Syp. Calcimax P 5 ml OD\nCalcirol sachet weekly x 6, in milk", ["Calcimax P: 1", "Calcirol: 0"]],
  ["Tab. Folvite 5 OD\nFolvite as above", ["Folvite 5: 1"]],
  // Whoever is told to take it daily is told of no second dose.
  ["Tab Warf 3 at 6 pm\nTake Warf every day at the same time.", ["Warf 3: 1"]],
  ["Tab. Ecosprin 75 0-1-0\nTake Ecosprin 75 daily, never stop it yourself", ["Ecosprin 75: 1"]],
  ["Tab. Eltroxin 50 mcg - 1 tablet at 6 am\nT. Eltroxin daily, also on holidays", ["Eltroxin: 1"]],
  ["Tab. Warf 3 at 6 pm\nWarf must be taken daily", ["Warf 3: 1"]],
  ["Tab. Levipil 500 1-0-1\nTake Levipil twice daily, do not skip", ["Levipil 500: 2"]],
  ["Tab. Thyronorm 25 daily\nTab. Thyronorm 50 at night", ["Thyronorm 25: 1", "Thyronorm 50: 1"]],
  ["Tab. Warf 3 at night\nTake two Warf daily", ["Warf 3: undefined"]],
  ["Tab. Telma 40: 1 every night, 30 tablets", ["Telma 40: 1"]],
  ["Timings 5 - 8 pm              Rx\nTab. Naxdom 500 SOS", ["Naxdom 500: 0"]],
  // An advice to all of them begins with no name.
  ["Adv Tab. Dolo 650 SOS\nAdvice Ecosprin 75 OD", ["Dolo 650: 0", "Ecosprin 75: 1"]],
  ["Tab. Terbicip 250 OD\nTablet and cream: 6 weeks.", ["Terbicip 250: 1"]],
  ["Cap. Doxy 100 BD\nAdv: Take capsule after food, not with milk or antacid.", ["Doxy 100: 2"]],
  // In one attack, and not each day
  [
    "Sorbitrate 5 mg under the tongue, may be repeated after 5 minutes, up to 3 times",
    ["Sorbitrate: undefined"],
  ],
  ["Tab. Telma 40 BD\nFolic acid 5\nonce daily", ["Telma 40: 2", "Folic acid 5: 1"]],
  ["Tab. Telma 40 OD\nTotal tablets: 30\nMissed tablet: take it as soon as you remember", ["Telma 40: 1"]],
  ["Tab. Pan 40 OD\nPacitane      STOP     makes confused", ["Pan 40: 1"]],
  ["Continue Telma 40 and Amlong 5 once daily", ["Telma 40: 1", "Amlong 5: 1"]],
  ["Tab. Pan 40, Cap. Becosules - BD x 5 days", ["Pan 40: 2", "Becosules: 2"]],
  ["Lantus and Novorapid 10 units at night", ["Lantus: undefined", "Novorapid: 1"]],
  ["Tab. Pan 40 BD, SOS Dolo 650", ["Pan 40: 2", "Dolo 650: 0"]],
  // The first holds the second too.
  ["Shelcal 0-1-0 and Vitamin D3 weekly", ["Shelcal: 1", "Vitamin D3: 0"]],
  ["Losar 50mg Tablet\n0-0-1 | After dinner | Losartan", ["Losar: 1"]],
  ["NIGHT\nTacroz ointment\nORAL\nTab. Zifi 200 twice a day", ["Tacroz: 1", "Zifi 200: 2"]],
  ["HbA1c 9.1. Dizzy 3/week before dinner\nGrade 3 tear\nTab. Pan 40 OD", ["Pan 40: 1"]],
  ["NIGHT\nTab. Eltroxin 50 mcg\nWait one hour between Eltroxin and milk.", ["Eltroxin: 1"]],
  ["Tab. Telma 40 OD\nIf you are dizzy after Telma, call us.", ["Telma 40: 1"]],
  // A strength is no count, and a salt no word.
  ["Urimax 0.4 night\nAmlokind AT 1 tab morning", ["Urimax 0.4: 1", "Amlokind AT: 1"]],
  ["Tab. Glycomet GP 2\nBefore breakfast and dinner\nTab. Dolo\n2 at night", ["Glycomet GP 2: 2", "Dolo: 1"]],
  ["Tab. Warf 2 evening\nZoryl M1   ½-0-½", ["Warf 2: 1", "Zoryl M1: 2"]],
  ["Syp. Zincovit 1 1/2 tsp BD\nHot fomentation BD", ["Zincovit: 2"]],
  ["Tab. Rosuvas 10 HS, inform if muscle pain", ["Rosuvas 10: 1"]],
  [
    "Glimisave M2   1 tab B/F breakfast & dinner\nPan 40   1 cap B/F",
    ["Glimisave M2: 2", "Pan 40: undefined"],
  ],
  ["Donecept 5 HS x 1 month f/b Donecept 10 HS", ["Donecept 5: undefined"]],
  ["Pylokit BD x 14 days\nAfter that: Tab. Pantodac 40 OD", ["Pylokit: 2", "Pantodac 40: undefined"]],
  ["Preventive (daily, 3 months):\nTab. Betacap TR 40 in the morning", ["Betacap TR 40: 1"]],
  ["T. Thyrox 50   1   before tea\nCrocin 650 one when knees pain", ["Thyrox 50: 1", "Crocin 650: 0"]],
  [
    "Moxiflox e/d   1 drop RE   3 times\nLubrex e/d   1 drop LE   4 times",
    ["Moxiflox e/d: 3", "Lubrex e/d: 4"],
  ],
  // Nor does what is gargled, painted or eaten name one.
  ["Amaryl 2 - 1-0-1\nWarf 2 - 0-0-1", ["Amaryl 2: 2", "Warf 2: 1"]],
  ["Hexidine mouthwash\nGargle 10 ml twice a day\nRagi malt daily", ["Hexidine mouthwash: 2"]],
  ["Foracort 200 inhaler\nInhalation 2 puffs twice a day\nWrist splint at night", ["Foracort 200: 2"]],
  ["Betadine solution\nPaint twice daily", ["Betadine solution: 2"]],
  ["Tab. Colchicine O.S mg BD", ["Colchicine: 2"]],
  [
    "Cap. Velcoz\nIron rich diet daily\nTab. Zyxoral raat doodh ke saath",
    ["Velcoz: undefined", "Zyxoral: 1"],
  ],
  ["T.Pan 40 1-0-0,T.Dolo 650 SOS,Cap.Becosules OD", ["Pan 40: 1", "Dolo 650: 0", "Becosules: 1"]],
  ["Tab. Thyronorm 50 OD (will start after 5 days)", ["Thyronorm 50: undefined"]],
  ["Tab. Pan 40 OD\nAfter 5 days: review\nTab. Dolo 650 SOS", ["Pan 40: 1", "Dolo 650: 0"]],
  ["T2 DM FBS 156   PP 228\nTab. Glycomet 500 BD", ["Glycomet 500: 2"]],
  ["Tab. Enzoflam BD\nDiclofenac 50 mg + Paracetamol 325 mg + Serratiopeptidase 15 mg", ["Enzoflam: 2"]],
  ["Tab. Razo 20   1 x 2   khali pet", ["Razo 20: 2"]],
  ["Meftal Spas दिन में 2 से ज्यादा न लें", ["Meftal Spas: 0"]],
  ["Defcort 6   2 tab after lunch 4 days, 1 tab 4 days, stop", ["Defcort 6: 1"]],
  ["Defcort 6   रात 2 गोली 4 दिन, 1 गोली 4 दिन", ["Defcort 6: undefined"]],
  [
    "Tab. Telma 40 OD\nOnce the rash has cleared, begin\nTab. Atarax 10 HS",
    ["Telma 40: 1", "Atarax 10: undefined"],
  ],
  [
    "Calcimax Forte after dinner\nUprise D3 60K 1 cap on the 10th",
    ["Calcimax Forte: 1", "Uprise D3: undefined"],
  ],
  ["1) Tab. Calpol 500 BD\n2) Neck rotation 10 times\n3) Knee exercises daily", ["Calpol 500: 2"]],
  // One of its times is over, and not the medicine.
  [
    "Tab. Glimy 2 1 morning (night dose stopped)\nTab. Telma 40 10 tab 1 morning",
    ["Glimy 2: 1", "Telma 40: 1"],
  ],
  ["Syp. Zyxocef   6 ml - 6 ml   5 days", ["Zyxocef: 2"]],
  // What forbids something else, or tells when to stop, moves no times.
  ["Tab. Eltroxin 75 1-0-0\nEltroxin on empty stomach, no tea for half an hour.", ["Eltroxin 75: 1"]],
  ["Tab. Acitrom 2 mg 6 pm daily\nAcitrom at the same time. Never double Acitrom.", ["Acitrom: 1"]],
  ["Tab. Primaquine 15 mg 1-0-0\nDark urine: stop Primaquine and come back", ["Primaquine: 1"]],
  ["Tab. Eltroxin 75 1-0-0\nNo Eltroxin on Sunday", ["Eltroxin 75: undefined"]],
  ["Tab. Ultracet SOS for pain 10 tabs", ["Ultracet: 0"]],
  ["Tab. Amlong 5 1 BD 3D 6 tabs", ["Amlong 5: 2"]],
  ["8 am Tab. Telma 40, Neb Budecort 0.5\n8 pm Neb Budecort 0.5", ["Telma 40: 1", "Budecort 0.5: 2"]],
  ["Nitroglycerin patch 12 hours on, 12 hours off", ["Nitroglycerin patch: undefined"]],
  // How strong it is, and not how many
  ["Tab. Myoril 4 HS x 5 days\nEliquis 5 1 - 1 do not miss", ["Myoril 4: 1", "Eliquis 5: 2"]],
  ["T. Calcium D3 0-1-0 x 1 mon", ["Calcium D3: 1"]],
  ["Cipro 500 savare - raate 5 divas\nPCM 500 tap asel tar 3 vela", ["Cipro 500: 2", "PCM 500: 0"]],
  ["Telma-AM 1 - 0 - 0 1 - 0 - 0\nMetrogyl 400 8 ghante par 5 din", ["Telma-AM: 1", "Metrogyl 400: 3"]],
  ["Adaferin gel at night, leave one night if burning", ["Adaferin: 1"]],
  ["Inj. Ryzodeg 14 u - 10 u\nForacort inhaler 2 puff -- 0 -- 2 puff", ["Ryzodeg: 2", "Foracort: 2"]],
  ["Ciplar 20   1 tab morning, 1 tab night, till pulse is below 90", ["Ciplar 20: 2"]],
  ["Tab. Pan 40 OD\nSharbat Zyxori 20 ml subah shaam", ["Pan 40: 1", "Sharbat Zyxori: 2"]],
  ["Liv 52 सुबह शाम\nगिलोय रस 20 मिली रात", ["Liv 52: 2"]],
  ["Pan-D સવારે 1 નરણા કોઠે\nકાયમ ચૂર્ણ રાત્રે 1 ચમચી", ["Pan-D: 1"]],
  ["Tab. Pan 40 सुबह\nगिलोय घनवटी 2 गोली सुबह शाम", ["Pan 40: 1", "गिलोय घनवटी: 2"]],
  ["Dolo 650 up to 3 a day", ["Dolo 650: undefined"]],
  // What else its line says takes no medicine away.
  [
    "Thermoseal paste twice daily for sensitivity\nTab. Lanoxin 250 OD",
    ["Thermoseal paste: 2", "Lanoxin 250: 1"],
  ],
  ["Zyxocef 200 BD as per instructions\nSugar tablet 1-0-1", ["Zyxocef 200: 2", "Sugar: 2"]],
  ["Folitrax 10 mg once a week on Sunday, daily use is dangerous", ["Folitrax: undefined"]],
  // One tablet of 5 mg, and not five; one kit, and not four
  [
    "Concor 5 tab OD\nTab. Risdone 2 tab at night x 10 days\nAKT 4 kit OD",
    ["Concor 5: 1", "Risdone 2: 1", "AKT-4 kit: 1"],
  ],
  [
    "Morning 7 am empty stomach: Thyronorm 75\nAfter breakfast: Telma AM, Glycomet 500\nNight 10 pm: Glycomet 500",
    ["Thyronorm 75: 1", "Telma AM: 1", "Glycomet 500: 2"],
  ],
  // What changes none of today's times
  [
    "Tab. Concor 5 OD, pulse < 55: skip\nTab. Goutnil 0.5 1-0-1 x 7 days, loose motions: stop it\nTab. Ecosprin 75 after lunch, 30 tabs",
    ["Concor 5: 1", "Goutnil 0.5: 2", "Ecosprin 75: 1"],
  ],
  [
    "Tab. Atorva 10 at night, repeat lipid profile after 3 months\nTab. Calcium 500 with lunch, gap of 2 hours from iron\nInj. Lantus 12 units at 10 pm, same hour each day",
    ["Atorva 10: 1", "Calcium 500: 1", "Lantus: 1"],
  ],
  [
    "Tab. Amlong 5 OD or BD\nTab. Wysolone 10 OD, reduce later",
    ["Amlong 5: undefined", "Wysolone 10: undefined"],
  ],
  // An hour beside a part of the day is one more time, and a check-up at 8 is none.
  [
    "Tab. Lasix 40 ½ tab morning, ½ tab 4 pm\nEconorm sachet one at 11 am and one at bedtime\nTab. Telma 40 1 at night, and at 8 am check sugar",
    ["Lasix 40: 2", "Econorm: 2", "Telma 40: undefined"],
  ],
  ["Candid cream\nदिन में दो बार लगाएं\nTab. Telma 40\nதினமும் இரவு சாப்பிடவும்", ["Candid: 2", "Telma 40: 1"]],
])("%p asks for %p", (text, medicines) => {
  // These texts go to prescribedIn without inReadingOrder, so lines are read as they stand. Order
  // matters for headings: NIGHT reaches the Tacroz below it, and ORAL ends it, so Zifi 200 has its
  // own two times.
  const found = prescribedIn(text.split("\n"), { isListed: true });
  // The number behind the name is how many times a day there are: 0 stands for an empty list, as
  // with SOS, and the word undefined for a dose that is not sure. The hours themselves are not
  // compared, so a shift from 09:00 to 08:00 would pass here.
  expect(found.map(({ name, time_slots }) => `${name}: ${time_slots?.length}`)).toEqual(medicines);
});

test("headings between groups belong to what follows them", () => {
  // The numbers run on from 1 to 4 across the groups, so they give no sign of where a group ends;
  // the headings do. "Next 3 days" must not reach back to Rosuvas 10, and "As and when required"
  // gives Stemetil its frequency, because its own line has none.
  const found = prescribedIn(
    "To continue every day\n1. Amlong 5 1-0-0\n2. Rosuvas 10 0-0-1\nNext 3 days\n3. Azithral 500 1-0-0\nAs and when required\n4. Stemetil 5 mg".split(
      "\n",
    ),
    { isListed: true },
  );
  expect(found.map((one) => `${one.name}: ${one.frequency}, ${one.duration}`)).toEqual([
    "Amlong 5: once_daily, undefined",
    "Rosuvas 10: once_daily, undefined",
    "Azithral 500: once_daily, 3 days",
    "Stemetil: as_needed, undefined",
  ]);
});

// Each phrase opens with or contains a full daily dose, and a later word postpones it. The list of
// changes in leftOver.ts holds "start" and "begin" followed by words like "after" or "when", which
// covers the first two. "begin next week" is not such a pair and is caught by "week".
test.each([
  "once daily, start after Pan 40 is over",
  "once a day at night, to begin when the antibiotic is finished",
  "1-0-1, begin next week",
])("what begins later has its line, and no reminder yet: %p", (how) => {
  // The phrase stands in the line below the name, so the two are joined with a semicolon in the
  // instructions. Pan 40 is named a second time in the first phrase and must keep its single time,
  // without a further entry.
  const found = prescribedIn(["Tab. Pan 40 OD x 10 days", "Tab. Livogen", how], { isListed: true });
  expect(found.map(({ time_slots, instructions }) => [time_slots?.length, instructions])).toEqual([
    [1, undefined],
    [undefined, `Tab. Livogen; ${how}`],
  ]);
});

/**
 * Two medicines without a length of their own, used as the short treatment beside others that are
 * taken for long. The rows below put the line with the days before, between or behind them.
 */
const course = "Azithral 500 OD\nLevocet HS";

// A line like "For 5 days" can look up or down. Between Ecosprin 75 and the short course it
// belongs to the course below, and Telma 40 stays without an end. In "For 7 days, Azithral 500 OD,
// For 3 days" the second line closes the medicine above it, so Telma 40 has 7 days and Azithral 3.
// Where the heading says "Medicines for 7 days:", it covers Telma 40 as well.
test.each([
  [`Telma 40 OD\nEcosprin 75 0-1-0\nFor 5 days\n${course}`, [undefined, undefined, "5 days", "5 days"]],
  [`1. Thyronorm 25 OD\n५ दिवस\n2. Azithral 500 OD`, [undefined, "5 days"]],
  [`For 5 days\n${course}\nTelma 40 OD`, ["5 days", "5 days", undefined]],
  ["Telma 40 OD\nFor 7 days\nAzithral 500 OD\nFor 3 days", ["7 days", "3 days"]],
  ["Telma 40 OD\nFor 7 days\nEcosprin 75 0-1-0\nFor 7 days\nPan 40 OD", ["7 days", "7 days", undefined]],
  [`Medicines for 7 days:\nTelma 40 OD\n${course}`, ["7 days", "7 days", "7 days"]],
])("a few days between two lists are those of what is taken for some days: %s", (text, lengths) => {
  const found = prescribedIn(text.split("\n"), { isListed: true });
  expect(found.map(({ duration }) => duration)).toEqual(lengths);
});

test("what holds two salts is called by both", () => {
  // The plus sign makes one tablet of two salts, so one entry is expected and not two with the
  // same times. The strengths leave the name and are told in the instructions, each beside its own
  // salt. The 1-0-1 was understood and is not repeated there.
  expect(prescribedIn(["Tab. Metformin 500mg + Glimepiride 2mg 1-0-1"])).toMatchObject([
    {
      name: "Metformin + Glimepiride",
      generic_name: "Metformin + Glimepiride",
      instructions: "Metformin 500mg + Glimepiride 2mg",
    },
  ]);
});

test("water is no dose of its own", () => {
  // "20 ml + 60 ml" resembles "5 ml + 5 ml + 5 ml", where the plus signs separate the doses of a
  // day. Here the second amount belongs to the water, so the times come from the two hours, and
  // the instructions give 20 ml and leave out the 60.
  const [medicine] = prescribedIn(["Abhayarishtam   20 ml + 60 ml hot water, 7 am and 8 pm"], {
    isListed: true,
  });
  expect(medicine).toMatchObject({ time_slots: ["07:00", "20:00"], instructions: "20 ml, With water" });
});

test("a first row is no head, and a line in another script is no part of the last", () => {
  // The first row holds an amount and an hour and stands where a head would be. Taken for one, it
  // would cost Velcofort its entry and could put its 10 pm over the row below.
  const puffs = [
    "Velcofort         2 puffs        10 pm          to continue",
    "Zyxohale          1 puff         7 am, 7 pm     3 weeks",
  ];
  // The last line begins in the first column like a name but holds no cells, and it must neither
  // join Velcoz D nor change its times. Within this test the name table is a list of lines and
  // hides the function of that name above.
  const table = [
    "DRUG                   B     L     D",
    "Amlong 5               -     1     -",
    "Velcoz D               1     -     1",
    "ताजे दही खा",
  ];
  const slots = (lines: readonly string[]) =>
    prescribedIn(inReadingOrder(lines), { isListed: true }).map(({ name, time_slots }) => [name, time_slots]);
  // The opposite case: "1 tab morning" looks like a dose, yet this row is the head, since "Yes"
  // stands below it. The empty cell of Amlong 5 under the morning has to count as no dose, so the
  // position of its "Yes" decides.
  const heads = [
    "Drug                   1 tab morning     1 tab night",
    "Amlong 5                                 Yes",
    "Velcoz D               Yes               Yes",
  ];
  expect(slots(puffs)).toEqual([
    ["Velcofort", ["22:00"]],
    ["Zyxohale", ["07:00", "19:00"]],
  ]);
  expect(slots(heads)).toEqual([
    ["Amlong 5", ["21:00"]],
    ["Velcoz D", ["09:00", "21:00"]],
  ]);
  expect(slots(table)).toEqual([
    ["Amlong 5", ["14:00"]],
    ["Velcoz D", ["09:00", "21:00"]],
  ]);
});

test("a cell of a table without heads goes on below itself", () => {
  // Read straight across, the lines would say "not more than 10" and then "2 in a day tablets", a
  // fivefold limit. Joined by column they give "not more than 2 in a day" and "10 tablets".
  // Dropping the second line would be just as bad, because the limit would lose its number.
  const lines = [
    "Tab. Meftal Spas     when in pain, not more than     10",
    "                     2 in a day                      tablets",
  ];
  const [medicine] = prescribedIn(inReadingOrder(lines), { isListed: true });
  expect(medicine?.instructions).toContain("not more than 2 in a day");
});

test("beside how a medicine was taken counts how it is taken now", () => {
  // The column "From now" decides, and "Till now" serves as the source for "same", so Clopilet 75
  // keeps its 14:00. Dytor changes its strength: the 5 leaves the name and 10 mg becomes the
  // dosage. A dash could mean stopped or unchanged, so Amlong 5 stays in the list with its row
  // shown as it was written.
  const lines = [
    "Medicine        Till now     From now",
    "Dytor 5         1-0-0        10 mg 1-0-0",
    "Clopilet 75     0-1-0        same",
    "Telma 40        1-0-0        stop",
    "Amlong 5        1-0-0        -",
    "Pramipex 0.5    nil          9 pm",
  ];
  // Five rows give four entries, because Telma 40 is told to stop. Pramipex 0.5 shows the reverse:
  // nil before and 9 pm now make a new medicine at 21:00.
  expect(prescribedIn(inReadingOrder(lines), { isListed: true })).toMatchObject([
    { name: "Dytor", dosage: "10 mg", time_slots: ["09:00"] },
    { name: "Clopilet 75", time_slots: ["14:00"] },
    { name: "Amlong 5", instructions: "Amlong 5 1-0-0 -" },
    { name: "Pramipex 0.5", time_slots: ["21:00"] },
  ]);
});
