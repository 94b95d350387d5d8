import type { FamilyHistoryMember } from "@/domain/familyHistory";
import { photoOf } from "../papers/photoOf";
import { healthyAnswers, type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
beforeEach(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9811122233");
  await asha.post("/api/customer/create-profile", { phone: asha.phone, fullName: "Asha Rao" });
});

const addRelative = async (fullName: string, relationship: string, conditions: string[] = []) => {
  const person = { fullName, relationship, relationshipId: relationship.toLowerCase(), conditions };
  const { body } = await asha.post("/api/dependents/add", {
    ...person,
    userId: asha.id,
    age: 62,
    gender: "Male",
    bloodGroup: "B+",
  });
  return body.dependent._id as string;
};
const relative = (id: string, relationship: string, ...conditions: string[]) =>
  ({
    id,
    name: "",
    dateOfBirth: "",
    relationship,
    conditions: conditions.map((condition) => ({
      id: condition,
      name: condition,
      icon: "",
      ageOfOnset: "",
    })),
  }) as FamilyHistoryMember;
const saveHistory = (...familyMembers: FamilyHistoryMember[]) =>
  asha.post("/api/health/family-history", { userId: asha.id, familyMembers });

test("a family history is kept as it was sent, tells what runs in the family, and counts once", async () => {
  const father = { ...relative("1", "father", "diabetes_type2", "malaria"), note: "from another version" };
  const family = [
    father,
    relative("2", "mother", "diabetes_type2"),
    { ...relative("3", "maternal_grandmother"), isAlive: false, causeOfDeath: "Brain stroke" },
  ];
  expect((await saveHistory(...family)).body).toEqual({
    success: true,
    geneticRiskFactors: [
      { condition: "diabetes_type2", familyOccurrences: 2, riskLevel: "high" },
      { condition: "Stroke", familyOccurrences: 1, riskLevel: "low" },
    ],
    healthScorePoints: 10,
  });
  expect((await saveHistory(...family)).body.healthScorePoints).toBe(0);
  expect((await asha.get(`/api/health/family-history/${asha.id}`)).body.familyMembers).toEqual(family);
});

test("a paper that is given to the father adds his illness to the family history; his mother-in-law's does not", async () => {
  const upload = async (patient: string, diagnosis: string) => {
    const lines = ["Amaltara Hospital", `Patient: ${patient}`, `Diagnosis: ${diagnosis}`];
    const { body } = await asha.post("/api/health/records/upload-base64", {
      userId: asha.id,
      documentType: "auto",
      documentName: "Note",
      fileType: "image",
      documentData: (await photoOf(lines)).toString("base64"),
      isPdf: false,
      pageCount: 1,
    });
    return body.record as { _id: string };
  };
  const record = await upload("Vikram Singh", "Type 2 diabetes");
  const giveTo = async (relation: string) =>
    (
      await asha.put(`/api/health/records/${record._id}/patient?user_id=${asha.id}`, {
        patientName: `${relation} Singh`,
        patientType: "dependent",
        dependentId: null,
        relation,
      })
    ).body.familyHealthUpdate;
  expect(await giveTo("Mother-in-law")).toBeUndefined();
  expect(await giveTo("Father")).toEqual({ conditions_found: ["Type 2 Diabetes"] });
  expect(await giveTo("Father")).toBeUndefined();
  const relatives = async () =>
    (await asha.get(`/api/health/family-history/${asha.id}`)).body.familyMembers as FamilyHistoryMember[];
  expect(await relatives()).toMatchObject([
    { relationship: "father", conditions: [{ id: "diabetes_type2" }] },
  ]);
  // The next paper bears his name, and nobody has to say whose it is.
  const next = await upload("Father Singh", "Hypertension");
  expect((await relatives())[0]?.conditions.map(({ id }) => id)).toEqual(["diabetes_type2", "hypertension"]);
  await asha.remove(`/api/health/records/${next._id}?user_id=${asha.id}`);
  // It was a slip of the finger: one paper tells of one relative.
  expect(await giveTo("Brother")).toEqual({ conditions_found: ["Type 2 Diabetes"] });
  expect((await relatives()).map(({ relationship }) => relationship)).toEqual(["brother"]);
  await giveTo("Mother-in-law");
  expect(await relatives()).toEqual([]);
});

test("an alert is told once, stays away when it was dismissed, and goes with its reason", async () => {
  const look = async () => {
    await asha.post(`/api/health/alerts/generate/${asha.id}`);
    return (await asha.get(`/api/health/alerts/${asha.id}`)).body;
  };
  const father = await addRelative("Vikram Singh", "Father", ["Dengue fever"]);
  const { alerts, unreadCount } = await look();
  expect(unreadCount).toBe(alerts.length);
  const dengue = { patientName: "Vikram Singh", alertType: "critical_issue", severity: "critical" };
  expect(alerts[0]).toMatchObject(dengue);
  // Of Asha herself nothing is known: that is no good news.
  expect(alerts).toContainEqual(expect.objectContaining({ alertType: "missing_data", patientType: "self" }));
  expect((await look()).alerts).toHaveLength(alerts.length);

  const { id } = alerts.find((alert: { alertType: string }) => alert.alertType === "critical_issue");
  const ravi = await backend.signIn("9811122244");
  expect((await ravi.put(`/api/health/alerts/${id}/dismiss?user_id=${ravi.id}`)).status).toBe(404);
  await asha.put(`/api/health/alerts/${id}/dismiss?user_id=${asha.id}`);
  expect((await look()).alerts).toHaveLength(alerts.length - 1);

  await asha.remove(`/api/dependents/${father}`);
  await asha.post("/api/health/assess", {
    dependentId: null,
    assessmentFor: "self",
    answers: healthyAnswers,
  });
  const left = (await look()).alerts as { patientName: string; alertType: string }[];
  expect(left.filter((one) => one.patientName !== "Asha Rao" || one.alertType === "missing_data")).toEqual(
    [],
  );
});

test("what was dismissed is told again when it comes back", async () => {
  const titlesWith = async (...conditions: string[]) => {
    await asha.put(`/api/customer/profile/${asha.id}`, { medicalInfo: { conditions } });
    await asha.post(`/api/health/alerts/generate/${asha.id}`);
    const { alerts } = (await asha.get(`/api/health/alerts/${asha.id}`)).body;
    for (const { id } of alerts) await asha.put(`/api/health/alerts/${id}/dismiss?user_id=${asha.id}`);
    return alerts.map(({ title }: { title: string }) => title);
  };
  expect(await titlesWith("Dengue fever", "Asthma")).toContain("Dengue fever");
  expect(await titlesWith("Dengue fever", "Asthma")).not.toContain("Dengue fever");
  await titlesWith("Asthma");
  expect(await titlesWith("Dengue fever", "Asthma")).toContain("Dengue fever");
});

test("a fallen score is told until it has risen again", async () => {
  await asha.post("/api/health/assess", {
    dependentId: null,
    assessmentFor: "self",
    answers: healthyAnswers,
  });
  const fallsWith = async (...conditions: string[]) => {
    await asha.put(`/api/customer/profile/${asha.id}`, { medicalInfo: { conditions } });
    await asha.post(`/api/health/alerts/generate/${asha.id}`);
    const { alerts } = (await asha.get(`/api/health/alerts/${asha.id}`)).body;
    return alerts.filter(({ alertType }: { alertType: string }) => alertType === "score_drop").length;
  };
  expect([await fallsWith(), await fallsWith("Dengue fever"), await fallsWith("Dengue fever")]).toEqual([
    0, 1, 1,
  ]);
  expect(await fallsWith()).toBe(0);
});

test("what a questionnaire tells of the father that cannot wait is an alert, and no talk for later", async () => {
  const father = await addRelative("Vikram Singh", "Father", ["Heart disease"]);
  const answers = { ...healthyAnswers, age: 62, recentSymptoms: ["Shortness of Breath"] };
  await asha.post("/api/health/assess", { dependentId: father, assessmentFor: "dependent", answers });
  await asha.post(`/api/health/alerts/generate/${asha.id}`);
  const { alerts } = (await asha.get(`/api/health/alerts/${asha.id}`)).body;
  const breath = { title: "Shortness of breath", severity: "critical", patientName: "Vikram Singh" };
  expect(alerts[0]).toMatchObject({ ...breath, message: expect.stringMatching(/today.*112/) });
  const { summary } = (await asha.get(`/api/health/patient-summary/${asha.id}?patient_id=${father}`)).body;
  expect(summary.currentIssues.critical).toContain("Shortness of breath");
  expect(summary.overallHealthScore.interpretation).toMatch(/today/);
  expect(summary.aiInsights).toMatch(/^Shortness of breath: /);
});

test("what is to be done at the next visit is no high priority, and whoever has to act sooner stands first", async () => {
  await addRelative("Vikram Singh", "Father", []);
  const upload = {
    documentType: "auto",
    documentName: "Blood",
    fileType: "image",
    isPdf: false,
    pageCount: 1,
  };
  for (const lines of [
    ["Patient: Vikram Singh", "Creatinine 2.1 mg/dL"],
    ["Patient: Asha Rao", "Potassium 6.9 mmol/L", "TSH 11.2 uIU/mL", "Vitamin D 12 ng/mL"],
  ]) {
    const documentData = (await photoOf(["Amaltara Laboratory", ...lines])).toString("base64");
    await asha.post("/api/health/records/upload-base64", { userId: asha.id, ...upload, documentData });
    await asha.post(`/api/health/alerts/generate/${asha.id}`);
  }
  const { alerts } = (await asha.get(`/api/health/alerts/${asha.id}`)).body;
  expect(alerts.map(({ title, severity }: Record<string, string>) => [title, severity])).toEqual([
    ["Potassium: high", "critical"],
    ["Creatinine: high", "high"],
    ["TSH (thyroid): high", "high"],
    ["Vitamin D: low", "medium"],
    ["Vaccine due: Influenza, Pneumococcal", "medium"],
  ]);
  const { summary } = (await asha.get(`/api/health/patient-summary/${asha.id}?patient_id=self`)).body;
  expect(summary).toMatchObject({
    riskLevel: "critical",
    overallHealthScore: { interpretation: expect.stringMatching(/^Go to a hospital now/) },
  });
});

test("no two screens say different things of a person, and nobody is judged of whom nothing is known", async () => {
  const read = async () => ({
    center: (await asha.get(`/api/health/center/${asha.id}`)).body,
    run: (await asha.post(`/api/health/analyze-comprehensive/${asha.id}`)).body.analysis,
    summary: (await asha.get(`/api/health/patient-summary/${asha.id}?patient_id=self`)).body.summary,
    risks: (await asha.get(`/api/health/command-centre/risks/${asha.id}`)).body.riskProfile,
  });
  const before = await read();
  expect(before.center).toEqual({ success: true, overallScore: 0 });
  expect(before.run).toMatchObject({ overallScore: 0, riskPredictions: {}, topConcerns: [] });
  expect(before.run.dataQuality).toMatchObject({ confidenceLevel: "low" });
  expect([before.summary, before.risks]).toEqual([undefined, undefined]);

  await asha.put(`/api/customer/profile/${asha.id}`, { medicalInfo: { conditions: ["Dengue fever"] } });
  const { insights } = (await asha.get(`/api/health/insights/${asha.id}`)).body;
  expect(insights.topConcerns[0]).toMatchObject({ title: "Dengue fever", severity: "critical" });
  const { center, run, summary, risks } = await read();
  expect(center.overallScore).toBe(summary.overallHealthScore.score);
  expect(run.overallScore).toBe(center.overallScore);
  const message = "What is my health score?";
  const { action_data } = (await asha.post("/api/dr-zivanta/chat", { user_id: asha.id, message })).body;
  expect(action_data[0].data.risk_score).toBe(center.overallScore);
  expect(risks.overallHealthScore).toEqual(summary.overallHealthScore);
  expect(run.topConcerns[0]).toMatchObject({
    title: summary.currentIssues.critical[0],
    severity: "critical",
  });
  expect(risks.riskCategories.immediate[0].issue).toBe(run.topConcerns[0].title);
  expect((await asha.get(`/api/health/insights/${asha.id}`)).body.insights).toEqual(run);
});
