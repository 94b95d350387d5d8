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

test("nothing that a policy refuses is listed as covered, however it says so", () => {
  const refused = [
    "No maternity benefit is included",
    "Mental illness is never covered",
    "Day care treatment: ✗",
  ];
  const { coverageDetails } = readPolicy(
    ["Benefits", ...refused, "Ambulance charges are covered"].join("\n"),
  );
  expect(coverageDetails).toEqual(["Ambulance charges are covered"]);
});

test.each(["Items not covered", "General Exclusions (Section D)", "Exclusions and Waiting Periods"])(
  "below %j nothing is covered",
  (heading) => {
    const lines = ["Benefits", "Ambulance", heading, "Cosmetic surgery", "ADD-ONS", "Daily cash"];
    expect(readPolicy(lines.join("\n"))).toEqual({
      coverageDetails: ["Ambulance"],
      exclusions: ["Not covered: Cosmetic surgery"],
    });
  },
);

test("what is covered and what is not may stand beside each other", () => {
  const lists =
    "What is covered      What is not covered\nDay care             Cosmetic surgery\nAYUSH treatment      Dental care";
  expect(readPolicy(lists)).toEqual({
    coverageDetails: ["Day care", "AYUSH treatment"],
    exclusions: ["Not covered: Cosmetic surgery", "Not covered: Dental care"],
  });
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

test("answers quote the policy, and promise nothing that it does not say", () => {
  expect(answerInsuranceQuestion("Is maternity covered?", policy)).toContain("waiting period of 24 months");
  expect(answerInsuranceQuestion("Is cataract covered?", policy)).toContain(
    "ask your insurer on 1800 555 0100",
  );
  const covering = { ...policy, coverageDetails: ["Ambulance charges are covered up to Rs 2,000."] };
  expect(answerInsuranceQuestion("Is heart bypass covered?", covering)).toContain(
    "did not find this by name",
  );
  expect(answerInsuranceQuestion("What is covered?", covering)).toMatch(/^Your policy says:/);
});

test("a policy that ends soon is to be renewed first", () => {
  const first = (day: string) => recommendCover(policy, { age: 40, now: Date.parse(day) })[0]!.title;
  expect([first("2027-03-10"), first("2026-06-10")]).toEqual([
    "Renew in time",
    expect.not.stringContaining("Renew"),
  ]);
});
