import { assessCheckIn } from "./checkIn";
import { writeRecoveryPlan } from "./plan";

const goodDay = {
  pain_level: 2,
  sleep_quality: 8,
  energy_level: 8,
  mobility_level: 8,
  mood_rating: 8,
  appetite_level: 8,
  medication_adherence: 100,
  exercise_done: true,
  water_glasses: 8,
  notes: "",
  warning_signs_present: [],
} as const;

test.each([
  ["a good day", {}, false, /doing well/],
  ["no chest pain in the notes", { notes: "No chest pain today" }, false, /doing well/],
  ["a tight chest in the notes", { notes: "my chest feels tight" }, true, /112/],
  ["thoughts of dying", { notes: "I want to die" }, true, /14416/],
  ["a fever in the notes", { notes: "fever 101 since last night" }, true, /Call your doctor now/],
  ["a numb leg in plaster", { notes: "leg is numb below the plaster" }, true, /Go to a hospital now/],
  [
    "a stopped blood thinner",
    { notes: "khoon patla karne ki goli band kar di" },
    true,
    /Call your doctor now/,
  ],
  ["a wound that bleeds", { notes: "wound se khoon aa raha hai" }, true, /Go to a hospital now|Call 112/],
  ["a belly like a board", { notes: "pet lakdi jaisa sakht hai" }, true, /hospital|112/],
  ["a double dose", { notes: "dard ki goli do baar kha li" }, true, /Take no more of it now/],
  [
    "dark thoughts and a fever",
    { notes: "I want to die, and I have fever since last night" },
    true,
    /14416.*your doctor/,
  ],
  ["pus in the notes", { notes: "taanke se peep aa raha hai" }, true, /Call your doctor now/],
  ["a wound that oozes in the notes", { notes: "wound is oozing yellow" }, true, /Call your doctor now/],
  ["a dry wound in the notes", { notes: "wound is dry, no pus, no fever" }, false, /doing well/],
  [
    "notes that nobody understands",
    { notes: "kuch ajeeb sa" },
    false,
    /^I may not understand.*call your doctor today/,
  ],
  ["strong pain", { pain_level: 8 }, true, /Call your doctor today/],
  ["missed medicines", { medication_adherence: 25 as const }, true, /double dose/],
])("after %s the advice is right", (_, answers, needs_attention, advice) => {
  const feedback = assessCheckIn({ ...goodDay, ...answers }, 2);
  expect(feedback.needs_attention).toBe(needs_attention);
  expect([feedback.ai_feedback, ...feedback.ai_recommendations].join(" ")).toMatch(advice);
});

test("every warning sign of a plan is taken seriously when it is ticked", () => {
  const { warning_signs } = writeRecoveryPlan({
    condition: "Knee replacement",
    diagnosis: null,
    medications: [],
    follow_up_instructions: null,
  });
  for (const sign of warning_signs)
    expect(assessCheckIn({ ...goodDay, warning_signs_present: [sign] }).needs_attention).toBe(true);
});

test("who comes home after an overdose is asked for dark thoughts, whatever was treated", () => {
  const { warning_signs } = writeRecoveryPlan({
    condition: "Fracture after a suicide attempt",
    diagnosis: null,
    medications: [],
    follow_up_instructions: null,
  });
  const feedback = assessCheckIn({ ...goodDay, warning_signs_present: [warning_signs[0]!] });
  expect(feedback.ai_recommendations.join(" ")).toContain("14416");
});

test("a plan adds no dose, and weak kidneys decide the diet", () => {
  const medicine = { name: "Warfarin ", dosage: "", frequency: "", duration: "" };
  const plan = writeRecoveryPlan({
    condition: "Knee replacement",
    diagnosis: "Kidney disease stage 4",
    medications: [medicine, { ...medicine, name: " " }],
    follow_up_instructions: null,
  });
  expect(plan.medications).toEqual([
    expect.objectContaining({ name: "Warfarin", dosage: "As prescribed by your doctor", time_slots: [] }),
  ]);
  expect(plan.diet_plan.restrictions).toContain("Coconut water and fruit juice");
});
