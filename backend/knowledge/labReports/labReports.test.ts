import { MISSED, PHOTO } from "../../papers/layout";
import { aboutReport } from "./about";
import { withNewest } from "./clean";
import { readPerson } from "./person";
import { readLabValues, readReport } from "./read";
import { withNamedSamples } from "./samples";
import { withLastVisit } from "./visits";

test.each([
  ["Haemoglobin 11.2 g/dL 13.0 - 17.0", "hemoglobin", "abnormal"],
  // Other units are converted, or the value is left out.
  ["Haemoglobin 112 g/L", "hemoglobin", "abnormal"],
  ["Fasting glucose 5.0 mmol/L", "glucoseFasting", "normal"],
  ["Platelet count 1.5 lakhs", "platelets", "normal"],
  ["Creatinine 88 µmol/L", "creatinine", "normal"],
  ["Uric acid 300 µmol/L", undefined, undefined],
  ["Trop T: Positive", "troponinCard", "critical"],
  ["Platelets 9000", "platelets", "critical"],
  ["Potassium 6.8 mmol/L", "potassium", "critical"],
  ["Random sugar   428 mg/dL", "glucoseRandom", "critical"],
  ["Haemoglobin concentration : 5.1 g/dL", "hemoglobin", "critical"],
  ["my platelets are 12000", "platelets", "critical"],
  ["Name: Mrs. Rao  Potassium 6.9", "potassium", "critical"],
  ["S.K+   6.9   3.5-5.0", "potassium", "critical"],
  ["Dengue. Day 4 platelets 62,000 and day 5 9,000. Hb 13.2", "platelets", "critical"],
  ["Day 1 platelets 1.4 lakh, Day 2 88,000, Day 3 9,000", "platelets", "critical"],
  ["HIV status: [ ] Reactive [x] Non reactive", "hiv", "normal"],
  ["Dengue NS1: Positive      Malaria: Not done", "dengue", "critical"],
  ["Malaria: Not detected      Dengue: Not applicable", "malaria", "normal"],
  // A part of the haemoglobin, and not how much of it there is.
  ["Hb A0   54.8   94.3 - 98.5", "hbA", "abnormal"],
  ["W.B.C.   7.6 th/cmm   4 - 11", "wbc", "normal"],
  ["Platelets   9 th/cmm   150 - 410", "platelets", "critical"],
  ["Comment: A positive Dengue IgG suggests an old infection.", undefined, undefined],
  ["Lactate 5.2 mmol/L", "lactate", "critical"],
  ["Platelets   Markedly reduced   9,000 /cumm", "platelets", "critical"],
  ["HH  Potassium 7.1 mmol/L (3.5 - 5.1)", "potassium", "critical"],
  ["Creatinine\nSerum, Jaffe   6.1   mg/dL   0.7 - 1.3", "creatinine", "critical"],
  // How much of a medicine is wanted in the blood is known, where the paper does not say.
  // A legend below marks nothing, and a range can have lost its last figure.
  ["Potassium   7.1 mmol/L   3.5 - 5.1\nL = Low   H = High", "potassium", "critical"],
  ["Haemoglobin   4.1 g/dL   13 - 17\n↑ High   ↓ Low", "hemoglobin", "critical"],
  ["Platelet Count   24,000   /cumm   1,50,000 -4,10,00", "platelets", "critical"],
  ["S. Electrolytes (Na/K/Cl)   112 / 4.1 / 98 mEq/L", "sodium", "critical"],
  ["OT/PT 1210/1840", "ast", "critical"],
  // The paper itself says from which titre on it counts.
  ["WIDAL\nS. Typhi O   1:80\nSignificant titre 1:160 and above", "widalO", "normal"],
  ["WIDAL\nS. Typhi O   1:80\nTitre of 1:80 or more is significant", "widalO", "abnormal"],
  ["pH (venous)   6.98   7.32 - 7.42", "bloodPh", "critical"],
  ["GRBS: HIGH (>500)", "glucoseRandom", "critical"],
  ["Tab Telma 40   1-0-0", undefined, undefined],
  ["Sugar normal, no diabetes", undefined, undefined],
  ["Blood sugar normal on 28/12", undefined, undefined],
  ["Serum Lithium   2.3 mmol/L", "serum lithium mmol/l", "critical"],
  ["Digoxin level   1.1 ng/mL", "digoxin level ng/ml", "normal"],
  ["Phenytoin   14   µg/mL   10 - 20", "phenytoin µg/ml", "normal"],
  ["Factor IX   120 %   50 - 150", "factor ix %", "normal"],
  // A unit that is in no table is told by the range beside it.
  ["Creatinine   0.31   zmol/L   0.06 - 0.11", "creatinine", "abnormal"],
  ["Troponin T   0.41 µg/L   < 0.014", "troponin t µg/l", "critical"],
  // So is a name that the camera garbled.
  ["P0tassjum   6.9   mmol/L   3.5 - 5.1", "p0tassjum mmol/l", "critical"],
  ["pH 7.12\npCO2 24 mmHg", "bloodPh", "critical"],
  ["Lactate Dehydrogenase 220 U/L", undefined, undefined],
  ["NT-proBNP 3500 pg/mL", "ntProBnp", "critical"],
  ["APTT (Patient) 92 seconds", "aptt", "critical"],
  // What a camera makes of "HbA1c".
  ["HbA1lc 7.9 %", "hba1c", "abnormal"],
  ["HbA1c\nResult: 8.1 %", "hba1c", "abnormal"],
  ["HbA1¢ 7.9 %", "hba1c", "abnormal"],
  // No living person has these: the camera lost the point.
  ["Haemoglobin 112 g/dL", "hemoglobin", "misread"],
  ["Potassium 68 mmol/L", "potassium", "misread"],
  ["HbA1c 56 %", "hba1c", "misread"],
  // A limit on one side tells nothing of the other.
  ["TSH   0.01   µIU/mL   < 5", "tsh", "abnormal"],
  ["Free T4   3.9   ng/dL   > 0.8", "freeT4", "abnormal"],
  ["Creatinine   0.6   mg/dL   < 1.2", "creatinine", "normal"],
  ["Potassium 3.55.1 mmol/L", "potassium", "misread"],
  // The range may come first, or in another unit; one more word leaves the test as urgent.
  ["SGPT up to 45 412 U/L", "alt", "critical"],
  ["Platelet Count 18,000 /cumm 1.5 - 4.5 lakhs", "platelets", "critical"],
  ["Platelet Count 18,000 1.5 - 4.5 lakhs", "platelets", "critical"],
  ["Troponin I, High Sensitive 1250 ng/L < 19", "troponin", "critical"],
  // A mark may stand before the result, and a titre is one.
  ["Potassium   ▲ 6.9   mmol/L   3.5 - 5.1", "potassium", "critical"],
  ["Salmonella typhi 'O'   1:160", "widalO", "abnormal"],
  ["Plasma Glucose - 2 hrs after lunch   268   mg/dL   < 140", "glucoseAfterMeal", "abnormal"],
  // A test that nobody knows is judged by what its paper expects.
  ["CA 19-9   19 U/mL   (0 - 37)", "ca 19-9 u/ml", "normal"],
  ["Leptospira IgM   Positive   Negative", "leptospira igm", "critical"],
  ["Leptospira IgM : Positive", "leptospira igm", "critical"],
  ["Vitamin A   > 90   µg/dL   30 - 80", "vitamin a µg/dl", "abnormal"],
  ["Methotrexate Level   12.5   µmol/L   < 0.1", "methotrexate level µmol/l", "critical"],
  ["Sodium   134   mmol/L   ISE, Indirect   136 - 145", "sodium", "borderline"],
  ["Haemoglobin   13.2   g/dL   13.5 - 17.5", "hemoglobin", "borderline"],
  ["S. Typhi O   less than 1:20", "widalO", "normal"],
  ["Anti TPO   more than 1000 IU/mL   less than 34", "anti tpo u/ml", "abnormal"],
  // It protects, whatever the paper calls positive.
  ["Rubella IgG   86.0   IU/mL   < 10 Negative, >= 10 Positive", "rubella igg u/ml", "normal"],
  ["Rubella IgG   Positive   Negative", "rubella igg", "normal"],
  ["Rubella IgM   Positive   Negative", "rubella igm", "abnormal"],
  // What was drunk, a day and an age are no results.
  ["1 hour after 75 g glucose   196   mg/dL", "glucoseFirstHour", "borderline"],
  ["OGTT with 75 g glucose\n1 hour   201   < 180", "glucoseFirstHour", "borderline"],
  ["Monday   12   8 - 20", undefined, undefined],
  ["Pt 45 yrs", undefined, undefined],
  // Results in words may stand below their names, too.
  ["Pus Cells .......... Plenty /hpf", "urinePusCells", "abnormal"],
  ["HBsAg\nReactive\nNormal: Non Reactive\nAnti HCV\nNon Reactive", "hepatitisB", "abnormal"],
  ["HBsAg    : REACTIVE\nHCV      : NON REACTIVE\nVDRL     : NON REACTIVE", "hepatitisB", "abnormal"],
  // A share beside it is of another test.
  ["Platelets 22,000 | Blasts 64 %", "platelets", "critical"],
  // Nobody can say which of several numbers counts, nor trust one that the paper itself contradicts.
  ["Potassium 4.9 5.2 6.1 mmol/L 3.5 - 5.1", "potassium", "misread"],
  ["Potassium 4.9 H mmol/L 3.5 - 5.1", "potassium", "misread"],
  ["Sodium 139 141 161 mmol/L 135 - 145", "sodium", "misread"],
  // What the next words tell is no range.
  ["Sodium 118, earlier 110 to 120.", "sodium", "critical"],
  ["Haemoglobin 6.1; was 11 to 12 before", "hemoglobin", "critical"],
  ["Potassium 6.9 (4.1 in March)", "potassium", "critical"],
  ["HbA1c 9.4. Fasting 180 to 220 at home.", "hba1c", "abnormal"],
  ["Platelets 18000. Dengue day 4 to 6.", "platelets", "critical"],
  ["AMH   6.1   ng/mL   45 - 49 y: 1.2 - 9.1", "amh ng/ml", "normal"],
  ["Hb A2   5.1 (High)   1.5 - 3.5", "hbA2", "abnormal"],
  ["After food (2 hours, PP)   251 mg/dL   below 140 mg/dL", "glucoseAfterMeal", "abnormal"],
  ["कुल बिलीरुबिन   12.4   mg/dL", "bilirubin", "critical"],
  ["G6PD activity   Normal range 4.6 - 13.5   Result 1.8", "g6pd activity ", "abnormal"],
  ["MP card   Pf -ve   Pv +ve", "malaria", "critical"],
  ["Malaria antigen (Pf/Pv)   Negative / Positive", "malaria", "critical"],
  ["Calcium   1.1   mmol/L   2.1 - 2.6", "calcium", "critical"],
  ["Sputum AFB   Negative   HIV   Positive", "tuberculosis", "normal"],
  ["ANA   1:320   up to 1:80", "ana ", "abnormal"],
  ["SARS CoV 2 IgG   Positive", "sars cov 2 igg", "normal"],
  ["Covid 19 Antibody (Total)   Reactive", "covid 19 antibody (total)", "normal"],
  ["Mantoux Test (5 TU)   18 mm", "mantoux test", "abnormal"],
  ["DENGUE NS1 ANTIGEN , SERUM   18.2   INDEX   <0.9", "dengue", "critical"],
  ["BRCA2: No variant detected", "brca2", "normal"],
  ["Glucometer   402", "glucoseRandom", "critical"],
  ["PLASMA GLUCOSE, 2 HOURS   211   High   Normal : < 140   mg/dL", "glucoseAfterMeal", "abnormal"],
  ["ANAEMIA SCREEN   Hb 12.6 g/dL", "hemoglobin", "borderline"],
  ["VLDL 33 (6 - 38)", "vldl", "normal"],
  // That is no day.
  ["Serum Folate: 3.1 (3.9-20)", "serum folate ", "abnormal"],
  ["Basophils 00\nLymphocytes 30 %\nMonocytes 3 %\nESR 8 mm/hr", "basophils", "normal"],
  ["BT 2'30\", CT 4'30\"", "bleedingTime", "normal"],
  ["C.T.   12 mts 10 secs   (4-9 mts)", "clottingTime", "abnormal"],
  ["Calprotectin 180 µg/g   <50 normal, 50-200 borderline, >200 inflamed", "calprotectin", "borderline"],
  // In a fluid, these are none of the blood.
  ["ASCITIC FLUID\nTotal cells 620, neutrophils 84 %", undefined, undefined],
  ["C.S.F. EXAMINATION\nTotal cells: 210 / cmm", "csfCells", "critical"],
  ["CSF: cells 450, sugar 62, protein 40", "csfCells", "critical"],
  ["Sputum ZN stain   AFB not seen, epithelial cells 1+", "tuberculosis", "normal"],
  ["Apollo Hospital and Dialysis Centre\nCreatinine   9.2   mg/dL   0.6 - 1.2", "creatinine", "critical"],
  ["Creatinine   9.2   mg/dL   0.6 - 1.2\nNot valid for patients on dialysis", "creatinine", "critical"],
  ["Risk group   LDL goal   Non-HDL goal\nLow   < 100   < 130", undefined, undefined],
  // No range makes a grave value normal, and one near to ours holds.
  ["Potassium   6.9   mmol/L   3.5 - 7.1", "potassium", "critical"],
  ["Fasting Sugar   106   mg/dL   70 - 110", "glucoseFasting", "normal"],
  ["HbA1c   6.7   %   Goal: under 7", "hba1c", "normal"],
  ["HbA1c   6.7   %   < 7", "hba1c", "abnormal"],
  ["Serum Ammonium   18.2   Critical   mg/L   2.2 - 4.1", "serum ammonium mg/l", "critical"],
  ["Platelets 1.4 lakh > 60k > 14k today", "platelets", "critical"],
  [
    "Leptospira IgM (ELISA)   REACTIVE   S/Co 7.1   Non reactive < 0.8",
    "leptospira igm (elisa) ",
    "critical",
  ],
  ["Smear   Few reactive lymphocytes", undefined, undefined],
  ["WBC: normal   Platelets: 14,000 /cumm", "platelets", "critical"],
  ["Platelets normal 1.5 - 4.5 lakh   18,000", "platelets", "critical"],
  ["Haemoglobin   6.1   Blood   13 - 17", "hemoglobin", "critical"],
  ["Right pleural fluid CBNAAT: MTB detected", "right pleural fluid cbnaat", "abnormal"],
  ["Free T4   14.5   12 - 22", "freeT4", "normal"],
  ["APTT (Test/Control)    88 / 30 sec", "aptt", "critical"],
  ["Baby Riya Rao   F / 12 weeks\nTSH   3.1 µIU/mL", "tsh", "normal"],
  ["Total Cholesterol / HDL   5.4   Ratio   < 4.5", "cholesterolRatio", "abnormal"],
])("%p is read as %p, %p", (line, id, level) => {
  const [value] = readLabValues(line, { age: 45, sex: "male" });
  expect([value?.id, value?.level]).toEqual([id, level]);
});

test("few platelets beside a tired liver cannot wait in pregnancy", () => {
  const report = "Asha   30 F   G2P1 34 weeks\nPlatelets 92,000   SGPT 88   Urine protein 2+";
  expect(aboutReport(report)).toMatchObject({ urgency: "urgent" });
});

test("what is normal depends on whose report it is, and the paper says that better than the profile", () => {
  const levelFor = (report: string, person = {}) => readLabValues(report, person)[0]!.level;
  expect(levelFor("Haemoglobin 12.5 g/dL", { sex: "female", age: 30 })).toBe("normal");
  expect(levelFor("Age/Sex: 30 Y / M\nHaemoglobin 11.5 g/dL", { sex: "female", age: 30 })).toBe("abnormal");
  // A range for children is the paper's word on a child, and that of grown-ups is none.
  expect(levelFor("Haemoglobin   L   10.7   g/dL   11.0 - 14.0", { age: 4 })).toBe("borderline");
  expect(levelFor("Alkaline Phosphatase   390 H   U/L   142 - 335", { age: 9 })).toBe("borderline");
  expect(levelFor("Haemoglobin   L   12.0   g/dL   13.0 - 17.0", { age: 4 })).toBe("normal");
});

test.each([
  [6.2, "normal"],
  // Only in the middle of the cycle
  [18, "misread"],
  [48, "abnormal"],
])("of a range for each part of the cycle, that which fits counts: %p", (value, level) => {
  const report = `Age/Sex: 31 / F\nFSH   ${value}   mIU/mL   Follicular: 3.5 - 12.5\n                      Mid cycle: 4.7 - 21.5
                      Luteal: 1.7 - 7.7\n                      Postmenopausal: 25.8 - 134.8`;
  expect(readLabValues(report)).toMatchObject([{ level }]);
});

test.each([
  ["RBS 48, juice given, rechecked after 15 min 118", "118", "normal"],
  ["Random Sugar   48 mg/dL   70 - 140\nRechecked: 52 mg/dL", "52", "critical"],
  ["Potassium   6.4 mmol/L   3.5 - 5.1\nSample haemolysed, repeat sample 4.6", "4.6", "normal"],
  ["Potassium   6.4 mmol/L   3.5 - 5.1\nRepeat after 2 days", "6.4", "critical"],
  ["Hb 6.1, repeat CBC 30/12", "6.1", "critical"],
  // What else stands behind "repeat" is no result of it.
  ["Creatinine 6.2, advised repeat\n1. Tab Lasix", "6.2", "critical"],
  ["Hb 6.1, repeat after 10 d", "6.1", "critical"],
  ["Hb 5.1, repeat 15 Jan", "5.1", "critical"],
  ["Haemoglobin 5.1 g/dL\nRepeat: 15.01.2027", "5.1", "critical"],
  ["Potassium 6.9, repeat after 4 sittings", "6.9", "critical"],
  ["Hb 8.2\nRepeat Hb 4.9", "4.9", "critical"],
  ["Potassium   6.9 mmol/L\nRepeat test 1", "6.9", "critical"],
  ["Hb 11.2 (on 12/12), 7.0 today", "7.0", "critical"],
  ["Hb 7.0 now, 11.2 before", "7.0", "critical"],
  ["Hb 6.4 (28/7), 9.2 (4/8 after 3 bottles of blood), 8.8 (7/8)", "8.8", "abnormal"],
  ["Platelets dropped from 1.8 lakh to 22,000", "22,000", "critical"],
  ["Date   Fasting   After lunch\n28/12   142   211\n30/12   52   -", "52", "critical"],
  ["Potassium   7.1   Repeated   3.5 to 5.1", "7.1", "critical"],
  ["Repeat Hb 6.1 g/dL, earlier 9.2", "6.1", "critical"],
])("of what was measured again, the later result counts: %j", (report, value, level) => {
  expect(readLabValues(report)).toMatchObject([{ value, level }]);
});

test("tests that are named together have each their own result and range", () => {
  const read = (text: string) =>
    readLabValues(text).map(({ id, value, normal_range }) => [id, value, normal_range]);
  expect(read("Sr. Na/K   126/5.9   135-145/3.5-5.0")).toEqual([
    ["sodium", "126", "135 - 145"],
    ["potassium", "5.9", "3.5 - 5.0"],
  ]);
  expect(read("S. Bil (T/D) 14.2/8.8").map(([, value]) => value)).toEqual(["14.2", "8.8"]);
  const days = "Date          27/12     28/12     31/12\nSGOT / SGPT   88/64     -         92/80";
  expect(read(days).map(([, value]) => value)).toEqual(["92", "80"]);
  const hours =
    "Parameter   30/12   31/12   Normal\n            06:10   06:05\nPlatelets   98      171     150-400 x10^3";
  expect(read(hours).map(([, value]) => value)).toEqual(["171"]);
  expect(read("Platelets 41 x10^3").map(([, value]) => value)).toEqual(["41"]);
  expect(read("HIV 1 & 2, HBsAg, VDRL: Non reactive")).toHaveLength(3);
  expect(
    read("HBsAg   Non reactive\nNote: HBsAg is positive in acute hepatitis B").map(([, value]) => value),
  ).toEqual(["Non reactive"]);
  expect(read("HBsAg is positive in serum").map(([, value]) => value)).toEqual(["positive"]);
  expect(read("Malaria antigen is positive").map(([, value]) => value)).toEqual(["positive"]);
  expect(read("HIV / HBsAg   Non reactive / Reactive").map(([, value]) => value)).toEqual([
    "Non reactive",
    "Reactive",
  ]);
  expect(read("TLC 6400 (N 58 L 34 E 5 M 3)").map(([id]) => id)).toHaveLength(5);
  // That is the cholesterol of another test.
  expect(read("Cholesterol: High (LDL 171)")).toEqual([]);
  expect(read("HIGH RISK: Rh negative, severe anaemia")).toEqual([]);
  expect(read("Dialyser F6   Bath K 2.0, Ca 1.5")).toEqual([]);
});

test("a report with a dangerous value is urgent, however many others are normal", () => {
  const reportOf = (haemoglobin: number) =>
    aboutReport(`Sex: Female Age: 30\nHaemoglobin ${haemoglobin} g/dL\nPlatelets 250000 /uL\nTSH 2 uIU/mL`);
  const urgent = { overall_status: "concerning", urgency: "urgent" };
  expect(reportOf(7.4)).toMatchObject({ ...urgent, follow_up_in: "today" });
  expect(reportOf(5.8)).toMatchObject({ ...urgent, follow_up_in: "now" });
});

test("a value stands beside the range of its paper, where that finds the same", () => {
  const { values } = readReport("Haemoglobin 12.9 g/dL 12.0 - 15.0\nFasting glucose 118 mg/dL 70 - 100", {
    age: 34,
    sex: "female",
  });
  expect(values.map(({ normal_range }) => normal_range)).toEqual(["12.0 - 15.0", "70 - 100"]);
});

test("the head of a table says which number is the newest result", () => {
  const report = `
    Test         01/10/2026   12/12/2026   Unit      Range
    Potassium    4.9          6.9          mmol/L    3.5-5.1
    Creatinine   1.0                       mg/dL     0.5-1.1`;
  expect(readReport(report)).toMatchObject({
    values: [{ value: "6.9", level: "critical" }],
    unread: ["Creatinine"],
  });
});

test.each([
  "Test   Range   01-No…-2026   30-Dec-2026   Unit\nPotassium   3.5 - 5.1   4.6   6.9   mmol/L\nBicarbonate   22 - 29   24   pending   mmol/L",
  "Test   Range   Run A   Run B   Unit\nPotassium   3.5 - 5.1   6.9      mmol/L\nBicarbonate   22 - 29   24   pending   mmol/L",
  "Potassium   6.9   mmol/L   3.5 - 5.1\nBicarbonate   24   pending   mmol/L   22 - 29",
])("a result that is not there yet is none of an earlier day", (report) => {
  expect(readReport(report)).toMatchObject({ values: [{ value: "6.9" }], unread: ["Bicarbonate"] });
});

test("what looks like a second column of tests leaves each result beside its name", () => {
  const report = `
    Name: Lachhman Sabar     Age: 18   Sex: M
    Malaria Antigen                  POSITIVE
    Blood smear for MP               P. falciparum rings +++
    Haemoglobin                      8.8 g/dL (13 - 17)`;
  expect(readLabValues(report)).toMatchObject([{ id: "malaria", level: "critical" }, { value: "8.8" }]);
});

test.each([
  ["Name: Asha Rao w/o Ravi Rao                    28 yrs               CR No. 5520", 28],
  ["Aarav Shah, 4 yrs, 16 kg", 4],
  ["Ishaan, 9 years, boy", 9],
  ["Ravi, boy, 5 months, 6.2 kg", 0],
  ["Reyansh K   3 y 5 m   14 kg", 3],
  ["Mrs. Kamla Devi   58 Yr(s) Female", 58],
  // What a camera makes of a mobile number.
  ["M0b. 94310 00000", undefined],
  ["Asthma for 4 yrs", undefined],
  ["Dr  K. Sudhakar Rao      Review  2 wks      Jangaon", undefined],
  ["Next visit   3 months", undefined],
  ["Kasturi Hospital, Unit M4 Shivamogga\nRamappa 41 M", 41],
  ["Carcinoma, T3 N0 M0 stage III", undefined],
  ["Medrol 8   after b/f   5 d", undefined],
])("a letterhead's %p tells an age of %p", (line, age) => {
  const report = `City Lab, 22 MG Road, Pune      Since 25 years\nPh 020 2654 1180\n${line}
Date 28/12/2026\nTest    Result    Range\nALP    280 U/L    40 - 130\nCreatinine    0.4 mg/dL    0.7 - 1.3\nDr. Shah, Pathologist`;
  const { age: read } = readPerson(report);
  expect(read === undefined ? read : Math.floor(read)).toBe(age);
});

test("the age on a paper counts only where it can be that of whoever it names", () => {
  const reader = (head: string) => readPerson(`${head}\nHaemoglobin 12.5 g/dL`);
  expect(reader("Mrs. Asha Devi (47/F)")).toEqual({ age: 47, sex: "female" });
  expect(reader("Name : Mrs. Asha Devi\nAge : 7 Yrs")).toEqual({ sex: "female" });
});

test.each([
  ["Master Ravi Kumar, 6 yrs, 18 kg\nFever 102 F for 3 days", { age: 6, sex: "male" }],
  ["Ravi Kumar\nSyp Crocin 5 ml when fever is above 101 F", {}],
  ["Asha Rao\nAge/Sex: 97 F   Temp 99.4 F", { age: 97, sex: "female" }],
  ["Baby: Simran Kaur, 3 y 5 m   Wt: 13 kg", { age: 3 + 5 / 12 }],
  ["SRI SAI HOSPITAL\nName: Smt. Leela Bai   Age: 63", { age: 63, sex: "female" }],
  ["Fever   Asha Rao 45 F", { age: 45, sex: "female" }],
  ["Asha Rao   61\nTab. Zoryl M 2   before breakfast\nTab. Rosuvas F 10   0-0-1 x 3 m", {}],
  // A camera's 31 and 37
  ["Asha Rao   age 3l", { age: 31 }],
  ["Asha Rao   3+ / F", {}],
  ["DOB / Age / Gender   14/02/1991 / 35 Y / F", { age: 35, sex: "female" }],
  ["SRI SAI HOSPITAL\nLeela Bai   Age: 63", { age: 63 }],
  ["Dr. Anil Shah\nMS (Ortho)\nRavi Rao   Age :24 M", { age: 24, sex: "male" }],
  ["MS\nMulti Speciality Hospital\nRavi Rao   Age: 24", { age: 24 }],
  ["Asha Rao 28 F   G2P1, 26 weeks", { age: 28, sex: "female", pregnant: true }],
  [
    "Rao Clinic: Antenatal, infertility\nAsha Rao 28 F   G1P1 6 weeks postpartum\nPregnant women: 0.1 - 2.5",
    { age: 28, sex: "female" },
  ],
  ["Mrs Asha Rao   Age/Gender : 41 Y(s) 3 M(s)/Female", { age: 41, sex: "female" }],
  ["Mrs. Asha Rao, 29 years\nIf you become pregnant, call us.", { age: 29, sex: "female" }],
  [
    "Asha Rao 28 F\nProlactin 18 ng/mL   Non pregnant: 4 - 23; Pregnant: 34 - 386",
    { age: 28, sex: "female" },
  ],
  ["Asha Rao 21 yrs, 35+2 weeks", { pregnant: true }],
  ["NB of Asha, 14 hrs old", { age: 14 / (365 * 24) }],
  ["Star Lab   Baby Simran   2 days   Sugar 27", { age: 2 / 365 }],
  ["Baby Simran 2 days fever", {}],
  ["RURAL HEALTH CENTRE   Form M-2\nAsha Rao, 34/F, Wadgaon", { age: 34, sex: "female" }],
  ["Register F/3   Page 41\nRavi Rao", {}],
])(
  "neither a fever, a medicine, a day of birth nor a hospital's name tells who somebody is: %j",
  (head, person) => {
    expect(readPerson(head)).toEqual(person);
  },
);

test.each([
  ["Glucose   Nil\nNormal: pus cells 0 - 4 /hpf", ["Nil"]],
  ["Glucose   Nil   Normal values: Potassium 4 mmol/L", ["Nil"]],
  ["Sodium 140 mmol/L\nNormal range  TLC 4500 /cumm   Platelets 2.5 lakh", ["140"]],
  ["Sodium 140 mmol/L\nReference: Foozin 12 mg/dL  10 - 20", ["140"]],
  ["Sodium 140 mmol/L\nHaemoglobin   Normal: 13", ["140"]],
  // Beside or below a result it tells no more than its range.
  ["Haemoglobin   8.1   Normal: 13 - 17", ["8.1"]],
  ["Haemoglobin   8.1\nReference range: 13 - 17 g/dL", ["8.1"]],
])("what is normal is nobody's result: %j", (report, values) => {
  expect(readLabValues(report).map(({ value }) => value)).toEqual(values);
});

test("a donor's number is no count of red cells", () => {
  expect(readLabValues("BLOOD BANK\nDonor ID: RBC-20718\nHb 13.9 g/dL").map(({ id }) => id)).toEqual([
    "hemoglobin",
  ]);
});

test("the initial of a name is no potassium, and a table below it is read", () => {
  const { values } =
    readReport(` K. Sunita Joshi                                        44 / F                                     02-01-2027
Physical                                                 Microscopic
 Colour                         Yellow                     Pus cells                    30 - 35 /hpf
 Clarity                        Cloudy                     RBC                          1 - 2 /hpf
 Specific gravity               1.015                      Epithelial cells             6 - 8 /hpf
Chemical                                                   Yeast                        Nil
 Protein                       Trace                       Parasites                    Nil
 Glucose                       Nil                         Bacteria                     Seen (+)
 Ketones                       Absent                      Normal: pus cells 0 - 4 /hpf`);
  expect(values).toContainEqual(expect.objectContaining({ value: "30 - 35", level: "abnormal" }));
  expect(readLabValues("K. High 6.9 mmol/L")).toMatchObject([{ id: "potassium", level: "critical" }]);
});

test("what a camera may have lost of a photographed report is asked about", () => {
  const photo = (...rows: string[]) => readReport(`${PHOTO}Test   Result   Unit   Range\n${rows.join("\n")}`);
  const level = (row: string) => photo(row).values[0]!.level;
  // No living person has 41: only its point was lost.
  expect(photo("Potassium   41   mmol/L   3.5 - 5.1").values[0]).toMatchObject({
    value: "4.1",
    level: "normal",
  });
  expect(photo("Potassium   68   mmol/L   3.5 - 5.1").values[0]).toMatchObject({
    value: "6.8",
    level: "critical",
  });
  expect(photo("Creatinine   29 H   mg/dL   0.5 - 1.1").values[0]).toMatchObject({
    value: "2.9",
    level: "abnormal",
    explanation: expect.stringContaining("If your paper says 29: See a doctor today."),
  });
  // With a point it would be normal, and it may have none.
  expect(level("CRP   48   mg/L   0 - 6.0")).toBe("misread");
  expect(level("PCV   32   %   40.0 - 50.0")).toBe("misread");
  // With a lost figure 42 is as normal, and nobody has 4.2.
  expect(level("PCV   42   %   40.0 - 50.0")).toBe("normal");
  // Of "3,18,000", only the 3 was read.
  expect(readReport(`${PHOTO}Platelet Count 3 iB . 000 /cumm`).values[0]!.level).toBe("misread");
  expect(photo("Eosinophils   03   %   01 - 06").values[0]).toMatchObject({ value: "03", level: "normal" });
  expect(photo("TSH   0.9   µIU/mL   04 - 4.5").values[0]).toMatchObject({ level: "normal" });
  // Of a test that stands in no table, only the range tells.
  expect(level("Copper   2.1   mg/dL   1.6 - 2.6")).toBe("normal");
  expect(level("Copper   2.1   mg/dL   16 - 26")).toBe("misread");
  expect(level("Prolactin   64.2   ng/mL   48 - 233")).toBe("misread");
  expect(
    photo("Sodium   140   mmol/L   135 - 145", "Ur… …   92   mgldL", "Cr tin   48   gdL").unread,
  ).toEqual(["2 tests whose names are hard to see"]);
});

test("a camera takes the arrow beside each result for a 1", () => {
  const { values } = readReport(
    `${PHOTO}Platelets   12 1   10^3/µL   150 - 410\nBlood Urea   96 1   mg/dL   15 - 40\nSodium   139   mmol/L   135 - 145`,
  );
  expect(values).toMatchObject([{ value: "12", level: "critical" }, { value: "96", level: "abnormal" }, {}]);
});

test("a row that a photographed form leaves empty is not asked about, unless something on it was missed", () => {
  const form = "Haemoglobin   14.1   g/dL\nPotassium";
  expect(readReport(PHOTO + form).unread).toEqual([]);
  expect(readReport(PHOTO + MISSED + form).unread).toEqual(["Potassium"]);
});

test("a column whose head a camera missed may be newer than that of a day", () => {
  const report = `
    Test         …            01/10/2026   Unit      Range
    Potassium    6.9          4.9          mmol/L    3.5-5.1`;
  expect(readLabValues(report)).toMatchObject([{ id: "potassium", level: "misread" }]);
});

test.each([
  ["the limits before the result", "Test   Min   Max   Result   Unit\nPotassium   3.5   5.1   6.9   mmol/L"],
  [
    "times beside it",
    "Test        Collected        Result   Range\nPotassium   28/12/26 08:15   6.9      3.5 - 5.1",
  ],
  ["another table beside it", "Test   Result   Test   Result\nSodium   140   Potassium   6.9"],
  [
    "a line about the patient above its head",
    "Ref. By   Dr. A. Mehta   Reported   12-12-2026\nTest   Normal Range   Result   Unit\nPotassium   3.5 - 5.1   6.9   mmol/L",
  ],
  [
    "a line above it that tells when the sample was taken",
    "Tube        Serum        Date   02/12/2026   Reported   03/12/2026\nPotassium                6.9 mmol/L",
  ],
  ["a vitamin beside it", "Potassium     Vitamin B12\n6.9 mmol/L    148 pg/mL"],
  [
    "a row for each day",
    "Date         Sodium   Potassium\n02/06/2026   140      4.4\n28/12/2026   139      6.9",
  ],
  [
    "cards",
    "Sodium              Potassium\n140 mmol/L          6.9 mmol/L\nNormal: 135 - 145   Normal: 3.5 - 5.1",
  ],
  [
    "cards of different height",
    `Sodium                    CEA
     139 mmol/L                14.2 ng/mL
     Keeps water in balance.   Ideal 0 - 5
     Ideal 135 - 145           Potassium
     Creatinine                6.9 mmol/L
     1.0 mg/dL                 Ideal 3.5 - 5.1`.replace(/\n {5}/g, "\n"),
  ],
  ["words before it", "Potassium\nYour result: 6.9 mmol/L\nNormal range: 3.5 - 5.1"],
  ["its name around it", "Serum\n                6.9   mmol/L   3.5 - 5.1\nPotassium"],
  [
    "a range that goes on below",
    "Potassium   6.9      Range: 3.5   Sodium   139      Range:\n            mmol/L   - 5.1                 mmol/L   135 - 145",
  ],
  ["a mark that touches its name", "PotassiumH   6.9 mmol/L   3.5 - 5.1"],
  [
    "a scale below it, and a table with numbered rows above",
    "S.No   Test     Result   Range\n1      Sodium   139      135 - 145\n\nPotassium\n6.9\nmmol/L\n4             5",
  ],
  [
    "a head that nobody knows",
    "Test        Normal      Found\nSodium      135 - 145   139\nPotassium   3.5 - 5.1   6.9",
  ],
  [
    "figures that end right of their heads",
    "Test        02/12/2026      12/12/2026      Range\nSodium             138             139      135 - 145\nPotassium          4.4             6.9      3.5 - 5.1",
  ],
  [
    "a column for what is out of range",
    "Test        In Range   Out of Range   Reference\nSodium      139                       135 - 145\nPotassium              6.9 H          3.5 - 5.1",
  ],
  ["years above it", "Test        2025   2026   Range\nPotassium   4.4    6.9    3.5 - 5.1"],
  ["a machine's signs", "Na   139      [mmol/L]\nK    6.9   +  [mmol/L]"],
  ["the verdict beside its name", "Potassium      Critical high\n6.9 mmol/L     Ref 3.5-5.1"],
  ["a number before its name", "139         Sodium\n6.9         Potassium"],
  [
    "a range that is broken beside another table",
    "Test        Result   Normal   Test     Result   Normal\f\n                     3.5 -             139      135 -\nPotassium   6.9      5.1      Sodium   mmol/L   145\f",
  ],
  ["its name below it", "140 mmol/L\nSodium\nIdeal 135 - 145\n6.9 mmol/L\nPotassium\nIdeal 3.5 - 5.1"],
])("a result is found with %s", (_, report) => {
  expect(readLabValues(report).find(({ id }) => id === "potassium")).toMatchObject({
    value: "6.9",
    level: "critical",
  });
});

test.each([
  ["Ferritin   24 ng/mL   M: 30-400 F: 15-150", { sex: "male" }, "abnormal"],
  ["Ferritin   24 ng/mL   30-400 (M), 15-150 (F)", { sex: "female" }, "normal"],
  ["ALP   260 U/L   1 - 9 yrs: 142 - 335, Adults: 40 - 129", { age: 6 }, "normal"],
  ["Hb F   35.2 %   0 - 1.5", { age: 0.25 }, "normal"],
  ["TSH   3.4 µIU/mL   Non pregnant 0.4 - 5.5, first trimester 0.1 - 2.5", { pregnant: true }, "abnormal"],
  ["TSH   2.61 mIU/L   0.2 - 3.0 (2nd trimester)", { pregnant: true }, "normal"],
  ["FSH   18.9 mIU/mL   Follicular: 2.5 - 10.2  Mid cycle: 3.4 - 33.4", {}, "misread"],
  // What the laboratory finds too low is never quite normal.
  ["HbA1c   5.6 %   4.0 - 5.5", {}, "borderline"],
] as const)("of several ranges, that of the patient counts: %s, %p", (line, person, level) => {
  expect(readLabValues(line, { sex: "female", age: 30, ...person })).toMatchObject([{ level }]);
});

test("a titre of which a sign was not read is no negative one", () => {
  const rows = ["O   +     +     …", "H   +     -     -"].map((row) => `S. Typhi ${row}`);
  expect(readReport(["Test         1:40  1:80  1:160", ...rows].join("\n"))).toMatchObject({
    values: [{ id: "widalH", value: "1:40" }],
    unread: ["Typhoid O (Widal)"],
  });
});

test("what stops a germ is no value of the patient's", () => {
  const report = "Antibiotic   MIC      Result\nAmikacin     <= 2     S\nGentamicin   8        R";
  expect(readReport(report)).toMatchObject({ values: [], unread: [] });
});

test("a value stands in the unit of its paper", () => {
  const unitOf = (line: string) => readLabValues(line)[0]!.unit;
  expect(unitOf("Platelet Count   1.86 Lakhs/Cumm   1.5 - 4.0")).toBe("Lakhs/Cumm");
  expect(unitOf("TSH   2.8 mIU/L")).toBe("mIU/L");
});

test("whose report it is, beside the table, is no part of it, and cards below a table are read by themselves", () => {
  const report = `
    Asha Rao           Test            12/12/2026   02/08/2026   Range
    UHID 40021516      Potassium       6.9          4.4          3.5 - 5.1
                       Sodium          139          141          135 - 145
    Ref by Dr. Nair

    Creatinine                      Calcium
    1.0 mg/dL                       9.2 mg/dL
    0.7                      1.3    8.6                     10.3`;
  expect(readReport(report)).toMatchObject({
    values: [{ value: "6.9", level: "critical" }, { value: "139" }, { value: "1.0" }, { value: "9.2" }],
    unread: [],
  });
});

test("a result in the unit of another test is not taken, and the test is named", () => {
  const report = "Haemoglobin   14.1 g/dL\nIron\n60 - 170 µg/dL\n0.9 mg/dL";
  expect(readReport(report)).toMatchObject({ values: [{ id: "hemoglobin" }], unread: ["Iron"] });
});

test("a test that nobody knows is not lost where the paper marks it", () => {
  const report = "Test   Result   Flag\nPotassium   4.1\nAnti-Xa Level   9.1   H";
  expect(readReport(report).unread).toEqual(["Anti-Xa Level"]);
});

test("a test that nobody knows is judged by what its paper says", () => {
  expect(
    readLabValues("Parameter   Result   Lower reference limit\nSperm count   8 million/ml   16 million/ml"),
  ).toMatchObject([{ level: "abnormal" }]);
  const said = (line: string) => readReport(`Creatinine   0.9 mg/dL   0.7 - 1.3\n${line}`);
  expect(said("Copper   240 µg/dL   70 - 140").values).toMatchObject([{}, { level: "abnormal" }]);
  expect(said("Copper   240 µg/dL   70 - 140\nCall the doctor at once.").values).toMatchObject([
    {},
    { test_name: "Copper", soon: "today" },
  ]);
  expect(said("Valproic Acid   90 µg/mL   50 - 100, toxic > 150").values[1]).toMatchObject({
    level: "normal",
  });
  expect(said("Caffeine   210 mg/L")).toMatchObject({ unread: [], unjudged: ["Caffeine 210 mg/L"] });
});

test("what is found in stool or spinal fluid is none in urine or blood", () => {
  const report = `STOOL EXAMINATION\nOccult Blood   Positive   Negative\nPus Cells   2-4 /hpf
CSF ANALYSIS\nGlucose   22 mg/dL   40 - 70\nBLOOD\nGlucose   92 mg/dL   70 - 100`;
  expect(readReport(report)).toMatchObject({
    values: [
      { id: "stoolBlood", level: "abnormal" },
      { id: "stoolPusCells", level: "normal" },
      { id: "csfGlucose", level: "critical" },
      { id: "glucoseRandom", level: "normal" },
    ],
    unread: [],
  });
});

test.each([
  ["MP card   P.v +ve   Hb 8.6", ["malaria critical", "hemoglobin abnormal"]],
  ["Smear: P. vivax rings seen (+)", ["malaria critical"]],
  ["Malaria antigen   P. vivax not detected", ["malaria normal"]],
  ["HIV -ve\nHBsAg +ve", ["hiv normal", "hepatitisB abnormal"]],
  ["Ova   Absent\nCyst   Present", ["ova normal", "cyst abnormal"]],
  ["Scrub Typhus IgM   Positive", ["scrub typhus igm critical"]],
  ["TLC   9,3OO /cumm", ["wbc normal"]],
  ["Mantoux test   20 mm after 72 hours", ["mantoux test abnormal"]],
  ["STOOL EXAMINATION\nBlood   Present", ["stool blood abnormal"]],
  ["Stool R/M: Pus cells 15-20/hpf, RBC 8-10/hpf", ["stoolPusCells abnormal", "stoolRedCells abnormal"]],
  ["URINE\nPus cells 2-3\nSTOOL\nPus cells 20-25", ["urinePusCells normal", "stoolPusCells abnormal"]],
  ["ASCITIC FLUID\nTotal count 1250 cells, Polymorphs 85%", []],
  ["Parasites: Giardia trophozoites seen", ["parasites abnormal"]],
  ["Widal: TO 1:320, TH 1/40", ["widalO abnormal", "widalH normal"]],
  [
    "Dear Mrs. Rao, your reports are ready. Hb: 6.4, Platelets: 1.2 lakh",
    ["hemoglobin critical", "platelets borderline"],
  ],
  ["CD4 count   180 cells/µL   500 - 1500", ["cd4 abnormal"]],
  [
    "ADA   66 U/L   < 40\nCell count   900 /cumm   (Lymphocytes 80 %)\nAFB smear   Negative",
    ["ada u/l abnormal", "tuberculosis normal"],
  ],
  ["CEA   12 .1   0 - 5", ["cea  abnormal"]],
  ["WIDAL TEST\nT.O.   1:320\nT.H.   1:40\nBlood group : O Negative", ["widalO abnormal", "widalH normal"]],
  ["Hb   10.1   1 yr - 5 yr : 11 - 14", ["hemoglobin abnormal"]],
  ["PT / INR   14.0 sec / 1.1", ["inr normal"]],
  ["I. N. R.   8.2", ["inr critical"]],
  ["Hb 8.9 (21/12)   TSH 3.1", ["hemoglobin abnormal", "tsh normal"]],
  ["Low Risk : < 1.0 mg/L    High Risk : > 3.0 - 10.0 mg/L", []],
  [
    "WIDAL TEST\nS. Typhi  'O'          1 : 160\nS. Typhi  'H'          1 : 320\nSignificant titre: O - 1:80 and above, H - 1:160 and above",
    ["widalO abnormal", "widalH abnormal"],
  ],
  ["Pre K 6.1   Hb 9", ["potassium critical", "hemoglobin abnormal"]],
  ["Result : POSITIVE for HIV antibodies", ["hiv abnormal"]],
  ["Ca++   0.82 mmol/L   1.12 - 1.32", ["ionizedCalcium critical"]],
  ["Ca   9.4", ["calcium normal"]],
  ["T3 - 1.1   TSH - 12.6", ["t3 normal", "tsh abnormal"]],
  ["Serum Ammonia   210 µmol/L   11 - 51", ["serum ammonia µmol/l critical"]],
  ["Reaction : Acidic    Albumin : +++    Sugar : Nil", ["urineProtein abnormal", "urineGlucose normal"]],
  [
    "Colour      Yellow      Albumin     +++\nReaction    Acidic      Sugar       Nil",
    ["urineProtein abnormal", "urineGlucose normal"],
  ],
  [
    "Date                       02/07        20/08        19/11\nUrine albumin / sugar      Nil / Nil    Nil / Nil    Trace / Nil",
    ["urineProtein borderline", "urineGlucose normal"],
  ],
  [
    "Test      14/10     15/10     17/10     Reference\nHbA1c     8.9       -         -         < 5.7",
    ["hba1c abnormal"],
  ],
  ["HBsAg   Non  Reactive", ["hepatitisB normal"]],
  ["Pus cells / RBC   Nil / Plenty", ["urinePusCells normal", "urineBlood abnormal"]],
  ["MP by card    P. falciparum - Positive    P. vivax - Negative", ["malaria critical"]],
  ["Leptospira IgG / IgM   Negative / Positive", ["leptospira igg normal", "leptospira igm critical"]],
  [
    "Date     Fasting   Lantus   Night   Pulse   Weight\n28/12    142       12       190     64      58\n31/12    138       12       186     62      58",
    ["glucoseFasting abnormal", "glucoseRandom borderline"],
  ],
  [
    "Date        FBS    PPBS   HbA1c   K\n01/10/26    142    210    8.9     5.1\n01/01/27    188    310    -       6.6",
    ["glucoseFasting abnormal", "glucoseAfterMeal abnormal", "hba1c abnormal", "potassium critical"],
  ],
  ["Sugar (R)   HI", ["glucoseRandom critical"]],
  [
    "Check before each meal\nunder 80     eat first\n80 - 150     as above\n151 - 200    +2\n201 - 300    +4",
    [],
  ],
  ["Weeks      1-2      3-4      5-6      from 7", []],
  ["S.Cr 5.9  Urea 24", ["creatinine critical", "urea normal"]],
  ["G6PD   Deficient", ["g6pd abnormal"]],
  ["M-Band   Present", ["mBand abnormal"]],
  ["17-OH Progesterone   0.7   ng/mL   0.1 - 0.8", ["hydroxyprogesterone ng/ml normal"]],
  ["CA 19-9   842   U/mL   < 37", ["ca 19-9 u/ml abnormal"]],
  ["CA 15.3   88 U/mL   0 - 25", ["ca 15-3 u/ml abnormal"]],
  // The key of a grading, and what holds for another test
  ["Sputum AFB : Negative\nGrading: 3+ >10 AFB/field; 2+ 1-10 AFB/field", ["tuberculosis normal"]],
  [
    "Sputum AFB : Negative\nHow we grade: 1+ 10-99 AFB, 2+ 1-10 AFB per field, 3+ more",
    ["tuberculosis normal"],
  ],
  ["Sputum for AFB\nA: 3+ (>10/field), B: 2+ (1-10/field)", ["tuberculosis abnormal"]],
  ["Total IgE  60 kU/l  (0 - 90)\n\nRef: < 0.35 kUA/l negative", ["ige normal"]],
  ["Stool R/E\nPus cells : 2-4/hpf   RBC : 8-10/hpf", ["stoolPusCells normal", "stoolRedCells abnormal"]],
  ["Hb 13.5\nHIV positive? Tell us\nHBsAg positive", ["hemoglobin normal", "hepatitisB abnormal"]],
  [
    `Date          Pre-transfusion Hb        Units         Ferritin
30/11/2026    9.0                       2             95
28/12/2026    8.9                       2             88`,
    ["ferritin normal"],
  ],
  // A row with more cells than there are heads
  [
    "Test         Result   Unit     Normal\nPotassium    6.9      mmol/L   3.5 - 5.1   ISE",
    ["potassium critical"],
  ],
  // Rows that are wider than their heading
  [
    `Test               Value    Unit     Bio. Ref Interval     Method
HbA1c              5.3      %        Non-diabetic: <5.7    HPLC
Calcium                      10.4     mg/dL           8.5-10.1                                         ISE`,
    ["hba1c normal", "calcium abnormal"],
  ],
  [
    "            06:00   14:00   22:00\nSodium      151     148     139\nPotassium   3.1     3.4     3.8",
    ["sodium normal", "potassium normal"],
  ],
  [
    "Date    Fasting   After lunch\n29/12   104       171\n30/12   96        148",
    ["glucoseFasting normal", "glucoseAfterMeal borderline"],
  ],
  ["Pus cells   14 - 16 /hpf\nEpithelial cells   4 - 20 /hpf", ["urinePusCells abnormal"]],
  [
    "S. Typhi O   1:160\nS. Typhi H   1:40\nS. Paratyphi AH   1:20",
    ["widalO abnormal", "widalH normal", "widalAh normal"],
  ],
  [
    "            1:20   1:40   1:80   1:160\nS. Typhi O   +      +      +      +\nS. Typhi H   +      -      -      -\nPlatelets   98,000",
    ["widalO abnormal", "widalH normal", "platelets abnormal"],
  ],
  [
    "Date     Hb     Platelets\n26/12    14.1   91,000\n30/12    13.5   1,60,000",
    ["hemoglobin normal", "platelets normal"],
  ],
])("small laboratories say it in their own way: %j", (report, found) => {
  const values = readLabValues(report, { age: 40, sex: "male" });
  expect(values.map(({ id, level }) => `${id} ${level}`)).toEqual(found);
});

test.each([
  "Pre HD: Urea 168 Creat 9.8 K 5.9   Post HD: Urea 62 Creat 4.1 K 3.9",
  "Test         Pre HD     Post HD\nUrea         168        62\nCreatinine   9.8        4.1\nPotassium    5.9        3.9",
])("after a dialysis, what is left in the blood counts, and alarms nobody", (report) => {
  expect(aboutReport(report)).toMatchObject({
    urgency: "routine",
    values: [{ value: "62" }, { value: "4.1" }, { value: "3.9" }],
  });
});

test.each([
  ["50 hrs", "9.2 mg/dL   normal for age < 12", "normal"],
  ["30 hrs", "7.8 mg/dL   24 - 48 hrs: < 8", "normal"],
  ["30 hrs", "11.8 mg/dL   24 - 48 hrs: < 8", undefined],
  // Which of several limits counts, and what holds for another age, is for the baby's doctor.
  ["30 hrs", "9.2 mg/dL   24 - 48 hrs: < 8, 48 - 72 hrs: < 12", undefined],
  ["30 hrs", "9.2 mg/dL   48 - 72 hrs: < 12", undefined],
  ["50 hrs", "9.2 mg/dL   normal for age < 12\nCRP   12 mg/L   < 6", undefined],
])("a newborn's bilirubin is judged by what its paper says of its hours: %s, %s", (age, row, status) => {
  expect(aboutReport(`B/o Rekha   Age: ${age}\nTotal Bilirubin   ${row}`)).toMatchObject(
    status ? { overall_status: status } : { error: expect.stringContaining("baby's doctor today") },
  );
});

test("nobody is told to ask for what stands on the same report", () => {
  const adviceOn = (report: string) => JSON.stringify(aboutReport(report));
  expect(adviceOn("TSH   12.1 µIU/mL   0.4 - 4.2")).toContain("free T4");
  expect(adviceOn("TSH   12.1 µIU/mL   0.4 - 4.2\nFree T4   0.7 ng/dL   0.9 - 1.7")).not.toContain("free T4");
});

test("two columns of tests stand below the heading of both", () => {
  const report = `STOOL EXAMINATION
Colour          Yellow          Pus cells       2 - 3 /hpf
Occult blood    Negative        Cysts           Giardia seen`;
  expect(readLabValues(report).map(({ test_name }) => test_name)).toEqual([
    "Hidden Blood in Stool",
    "Pus Cells in Stool",
    "Cysts",
  ]);
});

test("what stands below the shares of an HPLC has results of its own", () => {
  const report = `Peak         Ret. time    Area %     Reference %
HbF          1.11         0.8        < 2.0
HbA2         3.65         5.2        1.5 - 3.5
BLOOD COUNT
Hb           9.2          12.0 - 15.0   g/dL
Platelets    1,74,000     1,50,000 - 4,10,000 /cumm`;
  expect(readLabValues(report).map(({ value }) => value)).toEqual(["0.8", "5.2", "9.2", "1,74,000"]);
});

test("the head of a table holds for all sections below it", () => {
  const report = `RESULT     UNIT       TEST              NORMAL RANGE
ELECTROLYTES
131        mmol/L     Sodium            135 - 145
IRON STUDIES
9.1        g/dL       Haemoglobin       12.0 - 15.0
6          ng/mL      Ferritin          13 - 150`;
  expect(readLabValues(report).map(({ value }) => value)).toEqual(["131", "9.1", "6"]);
});

test("a page whose head is on another page has results all the same", () => {
  const report = `TEST NAME              VALUE      UNITS      REF. INTERVAL
Haemoglobin            12.9       g/dL       12.0 - 15.0
Platelet Count         282        10^3/uL    150 - 410
KIDNEY
Creatinine             PHOTOMETRY            7.4        mg/dL      0.6 - 1.2
Potassium              I.S.E                 6.9        mmol/L`;
  expect(readLabValues(report).map(({ value }) => value)).toEqual(["12.9", "282", "7.4", "6.9"]);
});

test("names and their results stay together, though one result looks like a name", () => {
  const report = `STOOL EXAMINATION
Colour            Brown
Pus cells         4 - 6 /hpf
Occult blood      Negative
Ova               Ova of Ascaris seen
Sugar             Nil`;
  expect(readReport(report)).toMatchObject({
    unread: [],
    values: expect.arrayContaining([expect.objectContaining({ test_name: "Ova", level: "abnormal" })]),
  });
});

test.each([
  ["Test   02/01 6am   02/01 2pm   01/01\nPotassium   7.2   5.0   6.1", "5.0", "normal"],
  ["Potassium   7.4   6.6", "7.4 / 6.6", "critical"],
  ["GRBS chart\n6 am   38\n11 am   124", "38", "critical"],
  ["GRBS chart\n6 am   LO\n11 am   124", "20", "critical"],
  ["Date        31/12/2026   01/01/2027\nPotassium   4.4          6.9", "6.9", "critical"],
  [
    "Visit   Date     Wt    BP        Hb\n1       12/08    48    110/70    10.9\n2       20/11    52    118/76    9.4\n3       05/01    55    120/80    6.2",
    "6.2",
    "critical",
  ],
])("of several results, none that is dangerous is lost: %j", (report, value, level) => {
  expect(readLabValues(report)).toMatchObject([{ value, level }]);
});

test("how something was measured can stand between its name and its result", () => {
  const report = `SERUM POTASSIUM
ISE DIRECT           6.9       mmol/L     3.5 - 5.1
PLATELET COUNT
IMPEDANCE            14,000    /cumm      1,50,000 - 4,10,000`;
  expect(readReport(report)).toMatchObject({
    values: [
      { id: "potassium", soon: "now" },
      { id: "platelets", soon: "now" },
    ],
    unread: [],
  });
});

test("what was not measured, or is to be measured later, is not asked about", () => {
  const report =
    "Sodium   139   mmol/L   135 - 145\nLactate   -   mmol/L   0.5 - 2.0\nRBC morphology   Hypochromia +\nPlatelets adequate";
  expect(readReport(report)).toMatchObject({ values: [{ value: "139" }], unread: [] });
});

test("a differential count in one row leaves the others where they are", () => {
  const report = `Test          Result
Hb            6.1 gm%
DLC           N 70  L 25  E 4  M 1
RBS           96 mg`;
  expect(readLabValues(report).map(({ value }) => value)).toEqual(["6.1", "70", "25", "4", "1", "96"]);
});

test("a single test without a range is told all the same", () => {
  expect(aboutReport("AMH   2.1 ng/mL")).toMatchObject({
    summary: "Your paper gives no range for: AMH 2.1 ng/mL. Ask your doctor about it.",
  });
});

test.each([
  ["Sputum for AFB\nSample A   2+\nSample B   Neg", "2+"],
  ["Specimen: Sputum\nSpot   Neg\nMorning   Neg", undefined],
  ["Sputum AFB   Scanty (4 bacilli / 100 fields)", "Positive"],
  ["MTB Detected (Medium)\nRifampicin resistance: Not detected", "Detected"],
  ["Sputum culture\nGram stain   Pus cells 2+", undefined],
])("tuberculosis is found in %j", (report, found) => {
  const values = readLabValues(report).filter(({ level }) => level === "abnormal");
  expect(values.map(({ value }) => value)).toEqual(found ? [found] : []);
});

test("a test's name can stand above all that is said of it", () => {
  const time = `
    PROTHROMBIN TIME        Result
    Patient                 48.2 seconds      11 - 13.5
    Control                 12 seconds`;
  expect(readReport(time)).toMatchObject({ values: [{ id: "prothrombinTime", value: "48.2" }], unread: [] });
  const diary = `
    Date              INR      Flag
    08-Dec-2026       3.9      H
    15-Dec-2026       6.2      HH`;
  expect(readReport(diary).values).toMatchObject([{ id: "inr", value: "6.2", level: "critical" }]);
  const lowBefore = "Insulin, sugar at home\nDate   subah   shaam\n4/1   49   150\n5/1   118   162";
  expect(readReport(lowBefore).values).toMatchObject([{ value: "49", soon: "today" }]);
  const inHindi = "Date   khali pet   raat\n6/1   142   190\n8/1   58 !!   -\nshaking, pasina";
  expect(readReport(inHindi).values).toMatchObject([
    { id: "glucoseFasting", value: "58", level: "abnormal" },
  ]);
  expect(readLabValues("URINE PREGNANCY TEST\nResult : POSITIVE")).toMatchObject([{ id: "pregnancy" }]);
});

test("two rows with a result each are two tests, though their names could be one", () => {
  expect(readLabValues("Urine\nBlood       Absent\nPus cells   2-3 /hpf")).toMatchObject([
    { value: "Absent" },
    { value: "2-3" },
  ]);
});

test("of several tests in a line, none is lost", () => {
  expect(readLabValues("Fasting sugar 92, after food 231")).toMatchObject([
    { value: "92" },
    { value: "231" },
  ]);
  expect(readLabValues("Hb 6.1, earlier 7.2, platelets 20000")).toMatchObject([
    { value: "6.1" },
    { value: "20000" },
  ]);
  const said = (line: string) => readLabValues(line).map(({ id, level }) => `${id} ${level}`);
  expect(said("HBsAg: Non Reactive, HIV: Non Reactive, VDRL: Reactive")).toHaveLength(3);
  expect(said("Dengue NS1: Negative  IgM: Positive")).toEqual(["dengue critical"]);
});

test("what could not be read is named, and then not all is normal", () => {
  expect(aboutReport("Haemoglobin 14.1 g/dL\nPotassium")).toMatchObject({
    overall_status: "attention_needed",
    summary: expect.stringMatching(/These are.*Not read: Potassium/),
    recommendations: expect.arrayContaining([
      expect.stringMatching(/^Potassium: .*If so: Go to a hospital now/),
    ]),
  });
});

test("a result that was not read and may not be able to wait comes first", () => {
  expect(aboutReport("Haemoglobin 10.9 g/dL\nTroponin I")).toMatchObject({
    summary: expect.stringMatching(
      /Not read: Troponin.*outside the normal range\? If so: Go to a hospital now/,
    ),
    follow_up_in: "",
  });
});

test("of a page of results that were not read, those that may not be able to wait are named", () => {
  const tests = ["HDL", "LDL", "Triglycerides", "SGOT", "SGPT", "Albumin", "Uric Acid", "Iron", "Potassium"];
  expect(aboutReport(["Haemoglobin 14.1 g/dL", ...tests].join("\n"))).toMatchObject({
    summary: expect.stringMatching(/Not read: Potassium, (?:[^,]+, ){4}[^,]+ and 3 more\./),
  });
});

test("the limit beside a result that was not read is none", () => {
  expect(aboutReport("SGOT   … U/L   Up to 40\nSGPT   20 U/L   Up to 45")).toMatchObject({
    values: [{ id: "alt" }],
    summary: expect.stringContaining("Not read: SGOT"),
  });
});

test("no man, and nobody who expects a baby, is asked about heavy periods", () => {
  const adviceFor = (pregnant: boolean, sex: "male" | "female" = "female") =>
    readLabValues("Haemoglobin 9.8 g/dL", { sex, age: 30, pregnant })[0]!.explanation;
  expect(adviceFor(false)).toMatch(/within 2 weeks.*periods/);
  expect(adviceFor(true)).toMatch(/this week\. Take your iron tablets/);
  expect(adviceFor(false, "male")).toMatch(/weeks\. Black stool or weight loss/);
});

test.each([
  ["what holds no values", "Dear doctor", "No lab values"],
  ["a newborn's report", "B/O Asha\nBilirubin 14 mg/dL", "baby's doctor today"],
  ["a newborn twin's report", "B/O Asha Twin 1 F\nBilirubin 14 mg/dL", "baby's doctor today"],
  [
    "that of a baby with its mother's name",
    "Mrs. Rao's baby, Day 1\nBilirubin 14 mg/dL",
    "baby's doctor today",
  ],
  ["a newborn's sodium of no danger", "B/O Asha\nSodium 133 mmol/L  135 - 145", "baby's doctor today"],
])("%s is not judged", (_, report, sentence) => {
  expect(aboutReport(report)).toEqual({ error: expect.stringContaining(sentence) });
});

test("results in a row without a head are one each, whatever stands around them", () => {
  const report = `Breathless on the stairs
CBC today      Hb 10.1      TLC 4,200      AFP 4      K 4.9
Tab Frusemide 40 mg                        1       0        0`;
  expect(readLabValues(report).map(({ value }) => value)).toEqual(["10.1", "4,200", "4.9"]);
});

test("TC beside LDL is cholesterol, and no dangerous count of cells", () => {
  const values = readLabValues("Lipid 22.12.26:  TC 158  LDL 86  HDL 41      Creat 1.1");
  expect(values.map(({ value, level }) => [value, level])).not.toContainEqual(["158", "critical"]);
  expect(values.length).toBe(4);
});

test("a telephone number is no result, and two counts of platelets are no telephone number", () => {
  const report = "TSH Diagnostics: 022-2654 1180\nPlatelets   98450 81223\nReception: 080-4567 8900 / 01";
  expect(readLabValues(report).map(({ id }) => id)).toEqual(["platelets"]);
});

test.each([
  ["2 Days", "16", "now"],
  ["5 Days", "16", "today"],
  ["5 Days", "9.5", undefined],
])("light is needed the earlier, the younger a baby is: %s, bilirubin %s", (age, amount, soon) => {
  expect(readLabValues(`Baby of Asha   Age: ${age}\nBilirubin   ${amount} mg/dL`)[0]?.soon).toBe(soon);
});

test.each([
  ["Blood Sugar 31 mg/dL   70 - 140", /^Go to a hospital now: Random Blood Sugar 31 is dangerous/],
  ["Sodium 158 mmol/L   135 - 145", /^Go to a hospital now: Sodium 158/],
  ["Potassium 7.4 mEq/L   3.5 - 5.1", /^Go to a hospital now: Potassium 7.4/],
  ["Haemoglobin 7.9 g/dL   13 - 17", /^Go to a hospital now: Haemoglobin 7.9/],
  // The point was lost: nobody knows.
  ["Potassium 74 mEq/L   3.5 - 5.1", /does it say 7.4\? If so: Go to a hospital now.*baby's doctor today/],
])("a newborn's %s cannot wait", (line, sentence) => {
  expect(aboutReport(`City Lab\nBaby of Asha   Age: 3 days\n${line}`)).toEqual({
    error: expect.stringMatching(sentence),
  });
});

test.each([
  [
    "of this year",
    "             Yours     Should be   2025\nSGPT         71        below 45    49\nUric acid    7.9       3.5 - 7.2   7.1",
    ["71", "7.9"],
  ],
  [
    "of semen, and not of blood",
    "SEMEN ANALYSIS (WHO 2021)\nTotal count   17 million   39\nHORMONES\nTSH   2.1",
    ["2.1"],
  ],
  ["none that is asked for later", "Uric acid, sugar PP  15 din baad", []],
  ["the last of several", "Na 121 > 126 > 134", ["134"]],
])("a result is told for what it is: %s", (_, report, values) => {
  expect(readLabValues(report).map(({ value }) => value)).toEqual(values);
});

test.each([
  ["below the goal", "INR today   1.9\nINR wanted   2.5 - 3.5", "critical"],
  ["beside another field", "Target INR : 2.5 - 3.5          File No : 4411\nINR   1.6", "critical"],
  ["in running text", "AF, on Warfarin 3 mg. INR goal 2-3.\nINR 1.3", "critical"],
  ["within it", "INR   2.6\nTarget INR 2.0 - 3.0", "normal"],
  ["beside the result", "INR 6.2 (target 2 - 3)", "critical"],
  ["well above it", "INR today 4.2 (target 2-3)", "critical"],
  ["of several days", "INR target range: 2 - 3\n02/12/26   INR 2.6\n30/12/26   INR 1.5", "critical"],
  ["without its name", "PT/INR on 02/01/2027: 2.4\nTarget range 2 - 3", "normal"],
  ["against the range of others", "INR   3.1   0.8 - 1.2\nGoal INR 2.5 - 3.5", "normal"],
  ["without one", "INR   2.6\nIn patients on warfarin an INR of 2 to 3 is wanted", "abnormal"],
])("the goal of a blood thinner is its range: %s", (_, report, level) => {
  expect(readLabValues(report)).toMatchObject([{ id: "inr", level }]);
});

test.each([
  ["Random sugar   428 mg/dL", "428"],
  ["HbA1c by analyser : 9.1 %", "9.1"],
  ["Clotting time   12 min   4 - 9 min", "12"],
  ["NS1 Antigen   P0SITIVE\nPatient   Negative", "POSITIVE"],
])("a result is found whatever small words or signs stand around it: %s", (report, value) => {
  expect(readLabValues(report)[0]).toMatchObject({ value, status: "high" });
});

test("a result can stand above its name, and the range below it", () => {
  const report = `8.4 ▼               6,900              2.91 lakh
Haemoglobin, g%     Total WBC, /cmm    Platelets, /cmm
(11.5 to 15.0)      (4,000 to 11,000)  (1.5 to 4.1 lakh)
27.1 ▼              64.8 ▼             20.0 ▼
PCV, %              MCV, fl            MCH, pg
(36 to 46)          (80 to 100)        (27 to 32)`;
  const values = readLabValues(report).map(({ value }) => value);
  expect(values).toEqual(["8.4", "6,900", "2.91", "27.1", "64.8", "20.0"]);
});

test.each([
  ["HbA1c (Glycosylated Hb), HPLC   9.1 %   4.0 - 5.6\nHbA1c of 7% = eAG 154", [["hba1c", "9.1"]]],
  [
    "HbA1c-Glycated Haemoglobin   7.2 %\nEstimated Average Glucose   160 mg/dL\nNon-diabetic: < 5.7",
    [["hba1c", "7.2"]],
  ],
  [
    `Test Report Status  Final      Results                Biological Reference Interval   Units
SODIUM, SERUM                  128          Low       136 - 145                       mmol/L
CHLORIDE, SERUM                95           Low       98 - 107                        mmol/L`,
    [
      ["sodium", "128"],
      ["chloride", "95"],
    ],
  ],
  ["TSH, ultrasensitive, ECLIA   8.9 uIU/mL   0.4 - 4.2", [["tsh", "8.9"]]],
  [
    "T3 310 (80-200)   TSH <0.02   HR 118",
    [
      ["t3", "310"],
      ["tsh", "<0.02"],
    ],
  ],
  [
    "HCO3 = 8\nK+ 6.8 = HIGH",
    [
      ["bicarbonate", "8"],
      ["potassium", "6.8"],
    ],
  ],
  ["Sodium, sweat   90 mmol/L", []],
  ["Wt 61 kg   Malaria card negative", [["malaria", "negative"]]],
  [
    "HIV : N.R.   HCV : N.R.",
    [
      ["hiv", "NR"],
      ["hepatitisC", "NR"],
    ],
  ],
])("a name is that of the test, without its method or what stands beside it: %s", (report, found) => {
  expect(readLabValues(report).map(({ id, value }) => [id, value])).toEqual(found);
});

test.each([
  [
    "in Hindi, with a plus in brackets",
    `जाँच                     परिणाम          सामान्य सीमा
हीमोग्लोबिन              ७.८ ग्राम        11 से 14
शुगर (रैन्डम)            94 मि.ग्रा.      140 से कम
एच.बी.एस.ए.जी.          रिएक्टिव        नॉन रिएक्टिव
एल्ब्यूमिन                (+)             नहीं`,
    [
      ["7.8", "low"],
      ["94", "normal"],
      ["Reactive", "high"],
      ["+", "high"],
    ],
  ],
  [
    "with its names at the right",
    `NORMAL        FOUND     TEST
70 - 100      168 *     GLUCOSE FASTING  MG%
0.6 - 1.3     1.1       S. CREATININE  MG%`,
    [
      ["168", "high"],
      ["1.1", "normal"],
    ],
  ],
  [
    "with its names at the right, and not below their head",
    "Result    Normal value    Test\n4.8     12 - 15     Hb\n6.9   3.5 - 5.1    K\n118    135 - 145   Sodium",
    [
      ["4.8", "low"],
      ["6.9", "high"],
      ["118", "low"],
    ],
  ],
])("a report is read %s", (_, report, results) => {
  expect(readLabValues(report).map(({ value, status }) => [value, status])).toEqual(results);
});

test.each([
  ["Potassium 6.9 mmol/L (low below 3.5)", ["critical"]],
  ["Sodium 118 mmol/L   < 145", ["critical"]],
  ["Platelets 9000 /cumm (high above 450000)", ["critical"]],
  ["Estimated average glucose 298 mg/dL   HbA1c 12 %", ["abnormal"]],
  ["शुगर की दवा 500 मि.ग्रा.", []],
])("what stands beside a result neither hides it nor makes one: %s", (report, levels) => {
  expect(readLabValues(report).map(({ level }) => level)).toEqual(levels);
});

test.each([
  "Vitamin B12   145 pg/mL   (Low: below 200)",
  "Vitamin D   <20 deficient   14.2",
  "Vitamin D   Deficient <20   Insufficient 20-30   17.5",
  "Ferritin   low if <15   8",
  "Copper   41 µg/dL   < 70 deficient",
])("a limit for what is low is no normal range: %s", (report) => {
  expect(readLabValues(report)).toMatchObject([{ status: "low" }]);
});

test("a range below its row is that of this row, and never the result of the next", () => {
  const report = `Test Name                           Result        Unit
Sodium             138        mmol/L
Bio. Ref. Interval. :-
136 - 145
SGPT (ALT)    612    U/L
Bio. Ref. Interval. :-
< 41
A/G Ratio, CALCULATED   1.4
Bio. Ref. Interval. :-
1.0 - 2.1`;
  expect(readLabValues(report).map(({ value, normal_range }) => [value, normal_range])).toEqual([
    ["138", "136 - 145"],
    ["612", "< 41"],
    ["1.4", "1.0 - 2.1"],
  ]);
});

test.each([
  ["Allergen   IU/mL   Class\nPeanut   38.4   4\nMilk   0.12   0\nClass 0: < 0.35 Negative"],
  ["Allergen   Class   Result\n1   Peanut   4   38.4\n2   Milk   0   <0.10"],
  ["Specific IgE\nPeanut   38.4 kU/L\nMilk   <0.10 kU/L\nTotal IgE   40   IU/mL   < 100"],
])("the class tells how strongly somebody reacts: %j", (report) => {
  expect(readLabValues(report).slice(0, 2)).toMatchObject([
    { test_name: "Peanut", value: "class 4", status: "high" },
    { test_name: "Milk", value: "class 0", level: "normal" },
  ]);
});

test("a medicine below an allergy test that was advised is nothing to be allergic to", () => {
  expect(readLabValues("Allergy test advised\nCrocin   650   2\nMontair   10   1")).toEqual([]);
});

test.each([
  ["Occult blood: Positive", "stoolBlood"],
  ["URINE ROUTINE\nAlbumin   Nil\nOccult blood   Positive", "urineBlood"],
])("hidden blood is that of stool, unless urine was looked at: %j", (report, id) => {
  expect(readLabValues(report).at(-1)).toMatchObject({ id, status: "high" });
});

test.each([
  ["ANC 210", "low"],
  ["ANC 90", "low"],
  ["Platelets   18,000   > 1.5 lakh", "low"],
  ["WBC 300", "low"],
  ["Platelets 210", "normal"],
  ["WBC 12", "high"],
])("counts are told from thousands: %s", (line, side) => {
  expect(readLabValues(line)[0]?.status).toContain(side);
});

test("names stand at the left, whatever their head is called", () => {
  const report = `YOUR RESULT      FIGURE     SHOULD BE     COLOUR
Haemoglobin      4.9        12 - 15       red`;
  expect(readLabValues(report)).toMatchObject([{ id: "hemoglobin", value: "4.9", level: "critical" }]);
});

test("too much of a medicine in the blood cannot wait", () => {
  expect(readLabValues("Lithium   2.1 mmol/L   0.6 - 1.2")).toMatchObject([{ level: "critical" }]);
});

test.each([
  ["Bilirubin 18.2 on 30/12, 11.4 on 01/01", "11.4"],
  ["Hb 9.8 on 02/01, 7.2 on 28/12", "9.8"],
  ["Potassium 6.4 on 30.12.2026, 4.4 on 01.01.2027", "4.4"],
  ["CRP 96 on day 1, 12 on day 5", "12"],
  ["Bilirubin   30/12   18.2", "18.2"],
  ["TLC 12000 on 30/12, platelets 90000 on 01/01", "12000", "90000"],
  ["Beta HCG   06/04"],
  ["जाँच: FBS\n15 दिन बाद आएं"],
  ["Hb\n7 நாள்"],
])("a day is no result, and the newest counts: %j", (line, ...values) => {
  expect(readLabValues(line).map(({ value }) => value)).toEqual(values);
});

test("what stands in brackets has the result that stands there", () => {
  const [found] = readLabValues("Category   New case (smear positive)");
  expect(found).toMatchObject({ test_name: "smear", value: "positive" });
});

test.each([
  "DENGUE SEROLOGY (RAPID CARD)\nNS1 Ag : NEGATIVE\nIgG : NEGATIVE\nIgM : POSITIVE",
  "DENGUE\nNS1 - Neg   IgM - Pos   IgG - Neg",
])("an antibody is that of the illness which is named above it: %s", (report) => {
  expect(readLabValues(report).find(({ id }) => id === "dengue")).toMatchObject({
    status: "high",
    soon: "today",
  });
});

test.each([
  ["Bl. Sugar (F) - 98 mg%", "glucoseFasting"],
  ["eGFR by CKD EPI 2021   42", "egfr"],
  ["SERUM CREATININE\nMethod: Jaffe\nResult: 1.32 mg/dL", "creatinine"],
  ["Mr. Rao 45 M   PCV 41", "hematocrit"],
])("%s is read by its name", (report, id) => {
  expect(readLabValues(report)).toMatchObject([{ id, value: /[\d.]+(?=\D*$)/.exec(report)![0] }]);
});

test.each([
  [
    "VITAMIN D, 25 - HYDROXY, SERUM   18.20   nmol/L   75.00 - 250.00\nLEVEL   REFERENCE RANGE IN nmol/L\nDeficient   < 50",
    ["18.20"],
  ],
  [
    `Triglycerides          145.00   mg/dL   <150.00
NLA - 2014 RECOMMENDATIONS   TOTAL CHOLESTEROL in mg/dL   TRIGLYCERIDE in mg/dL
Optimal                      <200                         <150
Borderline High              200-239                      150-199`,
    ["145.00"],
  ],
])("the table of stages below a result holds no results: %s", (report, values) => {
  expect(readLabValues(report).map(({ value }) => value)).toEqual(values);
});

test.each([
  ["Dengue IgM (ELISA)   3.2   <0.9 Negative, >1.1 Positive", "high"],
  ["Anti HCV   5.6   S/CO   <1.0 Non reactive, >=1.0 Reactive", "high"],
  ["HIV Combo   0.12   S/CO   <1.0 Non Reactive; >=1.0 Reactive", "normal"],
])("limits can stand before the words for them: %s", (report, status) => {
  expect(readLabValues(report)).toMatchObject([{ status }]);
});

test.each([
  "Test   Result   Unit   Range\nHBsAg   Non reactive\nSodium   140   mmol/L   135 - 145",
  "Test                     Result  Unit      Range\nHBsAg                    0.2 (Non Reactive)  S/CO  < 1",
  "Dengue NS1   Not - detected",
  "HIV Ag + Ab   Non reactive",
  "VDRL / HIV / HBsAg      Non reactive",
])("what was not found is never told as found: %s", (report) => {
  expect(readLabValues(report)[0]).toMatchObject({ level: "normal" });
});

test.each([
  ["TROPONIN - T (Rapid Card)   :   P O S I T I V E", [/pos/i]],
  ["Troponin T card   N O N  R E A C T I V E", [/^non/i]],
  ["UPT   Negat ive", ["Negative"]],
  ["Serum Sodium & Potassium   113 & 6.9 mEq/L", ["113", "6.9"]],
])("wide words and two results in one row are read: %s", (report, values) => {
  expect(readLabValues(report).map(({ value }) => value)).toEqual(
    values.map((value) => (typeof value === "string" ? value : expect.stringMatching(value))),
  );
});

test.each([
  "Post-op Hb : 5.9",
  "Pre-op: Hb 12.2, TLC 7400\nPost-op Hb : 5.9 on 17/12",
  "Latest Hb 5.9",
  "Hb dropped to 5.9",
  "Hb 5.9 g/dl\nPrevious\n18/05   12.6        20/04   12.8",
])("when it was measured is no part of a name: %s", (report) => {
  expect(readLabValues(report).find(({ id }) => id === "hemoglobin")).toMatchObject({
    value: "5.9",
    soon: expect.stringMatching(/now|today/),
  });
});

test("sputum is no result of the HIV test above it", () => {
  const report =
    "HIV status: Non reactive\nSpecimen: Sputum\nRESULTS\nMicroscopy (ZN)\nSample A: 2+          Sample B: 3+";
  expect(readLabValues(report).filter(({ id, level }) => id === "hiv" && level !== "normal")).toEqual([]);
});

test.each([
  ["G6PD   2.1   U/g Hb   > 4.6   LOW", [["G6PD", "2.1"]]],
  ["Hb 14 g/dL\nNo abnormal haemoglobin detected", [["Haemoglobin", "14"]]],
  ["K 6.4 (haemolysed) repeat K 4.3", [["Potassium", "4.3"]]],
  [
    "        30/12   31/12   1/1\nHb      9.8     8.0     6.2\nK       4.1     3.8     2.6",
    [
      ["Haemoglobin", "6.2"],
      ["Potassium", "2.6"],
    ],
  ],
  [
    "Ravi Kumar   admitted 30/12/2026\nDate          Platelets\n31/12/26      82,000\n02/01/27      20,800",
    [["Platelet Count", "20,800"]],
  ],
  [
    "H   Potassium   7.1   mmol/L   3.5 - 5.1\nL   Sodium      112   mmol/L   135 - 145",
    [
      ["Potassium", "7.1"],
      ["Sodium", "112"],
    ],
  ],
  [
    "Date          28/12    29/12\nHb            5.1      -\nCreatinine    1.1      1.0",
    [
      ["Haemoglobin", "5.1"],
      ["Creatinine", "1.0"],
    ],
  ],
  ["Ascitic fluid: TLC 1,850/cumm, neutrophils 88 %, albumin 0.6", []],
])("each result is that of its own test, the newest of several: %j", (report, values) => {
  expect(readLabValues(report).map(({ test_name, value }) => [test_name, value])).toEqual(values);
});

test.each([
  ["INR 1.2 (target 2.5 - 3.5)", "today"],
  ["INR 1.02   Therapeutic range 2.0 - 3.0", undefined],
  ["Serum paracetamol (4 h)   212   µg/mL   toxic > 150", "now"],
  ["Serum lithium   1.0 mmol/L", undefined],
  ["Serum lithium   3.1 mmol/L   0.6 - 1.2", "now"],
  ["Lithium level   2.2", "now"],
  ["INR   5.4", "today"],
  ["INR   9.4", "now"],
])("too little or too much of a medicine cannot wait: %s", (report, soon) => {
  expect(readLabValues(report)[0]!.soon).toBe(soon);
});

test.each([
  "SERUM CREATININE\nResult   6.1   mg/dL   0.7 - 1.3\nPrevious results\nDate   Result\n12/10/2026   1.1\n10/08/2026   1.0",
  "Creatinine   6.1   mg/dL   0.7 - 1.3\nWeight record\nDate   Reading\n12/12/2026   62\n20/12/2026   61",
])("a table of days below the result of today does not replace it: %s", (report) => {
  expect(readLabValues(withNamedSamples(report))[0]).toMatchObject({ id: "creatinine", level: "critical" });
});

test.each([
  ["Sugar 45 then 100 ml DNS", "45"],
  ["Platelets 12,000 then 4 units given", "12,000"],
  ["Platelets 42,000 then 12,000", "12,000"],
])("what was given then is no later result: %s", (report, value) => {
  expect(readLabValues(report)[0]?.value).toBe(value);
});

test.each(["Lab - K 7.1   Na 130", "Inv 28/12: K 7.1, Cr 1.1"])(
  "behind its label no first value is lost: %s",
  (report) => {
    expect(readLabValues(report)[0]).toMatchObject({ value: "7.1", level: "critical" });
  },
);

test("nobody leaves out a dose against fits because there is too much of it", () => {
  const say = (name: string) => JSON.stringify(readLabValues(`${name}   25   µg/mL   10 - 20`));
  expect(say("Phenytoin")).toContain("Do not stop it on your own");
  expect(say("Theophylline")).toContain("before you take the next dose");
});

test("'Na Low' is no legend", () => {
  expect(readReport("K 4.1\nNa Low\nHb 12.9").unread).toEqual(["Sodium"]);
});

test.each([
  ["Hb 11.1 (Nov), platelets 12000 (Dec)", "Hb 11.1 (Nov), platelets 12000 (Dec)"],
  ["Hb decreased 5.9, fell and decreased 3.1", "Hb decreased 5.9, fell and decreased 3.1"],
  ["Creatinine 1.1 (June), 6.9 (Dec)", "Creatinine 6.9"],
  ["Ferritin: September 2026 - 1860, Mar 2026 - 2840", "Ferritin: 1860"],
  // The year is no value.
  ["Platelets normal (Dec 2026)", "Platelets normal (Dec)"],
])("only months of one test give its newest result: %s", (line, newest) => {
  expect(withNewest(line)).toBe(newest);
});

test("weight and pressure in one row below the columns of two visits are not two weights", () => {
  const row = "Weight 82 kg   (84)   BP 142/86 (150/90)";
  expect(withLastVisit(`Test     TODAY    LAST VISIT\nUrea     31       33\n${row}`)).toContain(row);
});

test("a result among the remarks of the last visit is kept", () => {
  const card =
    "Date         BP        Hb     Advice\n12/10/2026   110/70    10.1   IFA\n12/12/2026   120/80    -      Hb 5.9 outside, refer";
  expect(readLabValues(withLastVisit(card))[0]).toMatchObject({ value: "5.9", level: "critical" });
});

test("whoever is found to expect a baby on the same paper has the ranges of that", () => {
  const phases = "\n  Follicular 20 - 150\n  Luteal 40 - 250\n  First trimester 190 - 2500";
  const report = `Mrs. Rao 26 F\nEstradiol   90   pg/mL${phases}`;
  expect(readLabValues(report)).toMatchObject([{ status: "normal" }]);
  expect(readLabValues(`${report}\nBeta HCG   5,400   mIU/mL   < 5`)).toMatchObject([
    { status: "low" },
    { id: "hcg" },
  ]);
});

test.each([
  ["2/1   FBS 110   PPBS 180\n1/1   FBS 148   PPBS 290\n31/12 FBS 190  PPBS 310", ["110", "180"]],
  ["28.12.26 FBS 260\n30.12.26 FBS 190\n02.01.27 FBS 118", ["118"]],
  ["Sugar record\nSat 2 Jan: fasting 210, PP 330\nFri 1 Jan: fasting 120, PP 180", ["210", "330"]],
  [
    "Sugar\nDay     Fasting    After dinner\nMon     180        260\nTue     150        240\nWed     101        152",
    ["101", "152"],
  ],
  // One that was too low is told, whenever it was.
  ["28.12.26 FBS 260\n30.12.26 FBS 48\n02.01.27 FBS 118", ["48"]],
])("of a row for each day, the newest counts, wherever it stands: %j", (diary, values) => {
  expect(readLabValues(diary).map(({ value }) => value)).toEqual(values);
});

test.each(["HBsAg   Rcactivc", "Dengue NS1   Pocitive", "Anti HCV : Borderline"])(
  "a word that nobody knows is asked about where only words can tell: %s",
  (line) => {
    expect(readReport(`Hb   12.9 g/dL   12 - 15.5\n${line}\nPlatelets   2.4 lakh`).unread).toHaveLength(1);
    expect(readReport("HIV   Rapid card\nHb   12.9 g/dL").unread).toEqual([]);
  },
);

test("what a risk was reckoned from is not asked about", () => {
  const report = `PAPP-A          4.1 mIU/mL      1.21 MoM
Total HCG       41200 mIU/mL    1.88 MoM
Trisomy 21      1 in 180        High risk
Combined risk for trisomy 18    1 in 22000`;
  const { values, unread, unjudged } = readReport(report);
  expect(values.map(({ value }) => value)).toEqual(["1 in 180, high risk", "1 in 22000, low risk"]);
  expect([...unread, ...unjudged]).toEqual([]);
});

test("a risk that is 'not high' is none", () => {
  expect(readLabValues("Trisomy 21   1 : 1200   Not high risk")).toMatchObject([{ status: "normal" }]);
});
