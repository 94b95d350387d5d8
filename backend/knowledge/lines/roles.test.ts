/*
 * Holds the learnt JSON files to the written papers and questions, then checks the roles that come
 * out of them. Each sample paper goes in as a whole, one string a line, and the likeliest role of
 * each line is compared, so the order of the lines is part of the input.
 */
import { versionOf, writtenPapers, writtenQuestions } from "@/scripts/papers";
import asked from "./asked/learnt.json";
import learnt from "./learnt.json";
import { policyRolesOf, rolesOf } from "./roles";

test("all papers and questions were learnt from: if not, run `npm run learn:papers`", () => {
  expect(learnt.from).toBe(versionOf(writtenPapers()));
  expect(asked.from).toBe(versionOf(writtenQuestions()));
});

/**
 * On a tie the earlier entry stays, and a record without entries throws, as reduce has no start
 * value.
 */
const likeliest = (chances: Readonly<Record<string, number>>) =>
  Object.entries(chances).reduce((a, b) => (b[1] > a[1] ? b : a))[0];

test("a medicine is for home, given, or to be left alone by what stands around it", () => {
  const roles = rolesOf([
    "Sanjeevan Nursing Home      Ph 0253 245678",
    "Diagnosis: Acute pancreatitis",
    "Given in ward",
    "Inj. Meropenem 1 g IV 8 hourly",
    "Tab. Ultracet stat",
    "Medicines to take at home",
    "Tab. Pan 40     1-0-0     before breakfast     15 days",
    "Tab. Ultracet     1-0-1     5 days",
    "Avoid Combiflam and Brufen",
  ]).map(likeliest);
  expect([roles[1], ...roles.slice(3, 5), ...roles.slice(6)]).toEqual(
    "ill past past take take stop".split(" "),
  );
});

test("what a policy pays is told from what it does not pay, or only later", () => {
  const paper = [
    "What is covered",
    "Hospital room, nursing and doctors, up to the sum insured",
    "Ambulance, Rs 2,000 for each stay",
    "What we will not pay for",
    "Cosmetic surgery, unless after an accident",
    "Cataract, hernia and joint replacement in the first 24 months",
  ];
  expect(policyRolesOf(paper).map(likeliest)).toEqual(["head", "pays", "pays", "head", "not", "wait"]);
});
