/*
 * Checks the path of the answers through the form: filled from a profile, changed by the person,
 * turned into a request and merged back into the profile. All of it runs on plain objects, without
 * a screen. Most comparisons use toMatchObject, which ignores the fields that a test does not
 * name.
 */
import {
  answersIn,
  assessmentRequestOf,
  heightFrom,
  initialForm,
  inUnit,
  isHeight,
  profileWith,
  questionnaireFormOf,
  toggled,
} from "./form";

const profile = { basicInfo: { fullName: "Asha Rao", age: 34, gender: "Female", height: 181, weight: 72 } };

// An emptied weight counts as touched, so "" beats the 72 of the profile. Height is replaced as a
// whole: once feet are typed, the known 181 cm and 11 inches go, and 5 feet alone come to 152 cm.
test("a late profile fills only what was not touched", () => {
  const form = questionnaireFormOf(answersIn(profile), { age: "35", weight: "" });
  expect(form).toMatchObject({ age: "35", gender: "Female", height: "181", heightFeet: "5", weight: "" });
  expect(questionnaireFormOf(answersIn(profile), heightFrom("5", ""))).toMatchObject({
    height: "152",
    heightInches: "",
  });
});

// 181 cm turn into 5 feet 11, and those come to 180 cm. The request therefore says 180 while feet
// are the chosen unit, although the height field still holds 181.
test("the height keeps what it says from unit to unit, and is sent as it was typed last", () => {
  const feet = { ...initialForm, height: "181", ...inUnit({ ...initialForm, height: "181" }, "ft/in") };
  expect(feet).toMatchObject({ height: "181", heightFeet: "5", heightInches: "11" });
  expect(assessmentRequestOf(feet, "1").answers.height).toBe(180);
  expect({ ...feet, ...inUnit(feet, "cm") }).toMatchObject({ heightUnit: "cm", height: "180" });
  expect(inUnit(initialForm, "ft/in")).toEqual({ heightUnit: "ft/in" });
  expect(assessmentRequestOf({ ...initialForm, height: "172.5" }, "1").answers.height).toBe(172.5);
});

// Only numbers from 30 to 272 pass here, and a decimal comma is read like a point.
test("feet are not taken for centimetres", () =>
  expect(["5.7", "", "49", "172,5", "300"].map(isHeight)).toEqual([false, false, true, true, false]));

// The reduce taps the three items one after another, so "None" clears the two before it.
test("None stands alone, and is not sent", () => {
  const list = ["Diabetes", "Asthma", "None"].reduce(toggled, [] as string[]);
  expect(list).toEqual(["None"]);
  expect(toggled(list, "Thyroid")).toEqual(["Thyroid"]);
  expect(assessmentRequestOf({ ...initialForm, existingConditions: list }, "1", "son")).toMatchObject({
    dependentId: "son",
    assessmentFor: "dependent",
    answers: { existingConditions: [], age: null, sleepHours: 7 },
  });
});

test("the profile keeps all that was not asked, and no age that the date of birth tells", () => {
  const { answers } = assessmentRequestOf({ ...initialForm, age: "36" }, "1");
  expect(profileWith(profile, answers).basicInfo).toMatchObject({
    fullName: "Asha Rao",
    age: 36,
    height: 181,
  });
  // Somebody born on 1 January is 36 on every day of the year that lies 36 years later, so this
  // holds whenever the test runs.
  const born = { basicInfo: { dateOfBirth: `01/01/${new Date().getFullYear() - 36}` } };
  expect(profileWith(born, answers).basicInfo).not.toHaveProperty("age");
});
