import { type AssessmentAnswers, type AssessmentRequest, isTooLight } from "@/domain/assessment";
import { wholeNumberIn } from "@/domain/number";
import { ageOf, type CustomerProfile } from "@/domain/profile";
import { cmToFeetInches, feetInchesToCm } from "./bodyMetrics";

/** Every answer as its control sets it. */
export interface QuestionnaireForm
  extends Omit<AssessmentAnswers, "age" | "height" | "weight" | "sleepHours" | "waterIntake"> {
  age: string;
  height: string;
  heightUnit: "cm" | "ft/in";
  heightFeet: string;
  heightInches: string;
  weight: string;
  waist: string;
  neck: string;
  hip: string;
  sleepHours: string;
  waterIntake: string;
}

export const initialForm: QuestionnaireForm = {
  age: "",
  gender: "",
  height: "",
  heightUnit: "cm",
  heightFeet: "",
  heightInches: "",
  weight: "",
  waist: "",
  neck: "",
  hip: "",
  sleepHours: "7",
  exerciseFrequency: "sometimes",
  dietQuality: "good",
  waterIntake: "6",
  smokingStatus: "never",
  alcoholConsumption: "rarely",
  existingConditions: [],
  medications: [],
  recentSymptoms: [],
  painAreas: [],
  stressLevel: 5,
  moodRating: 7,
  anxietyLevel: 4,
  sleepQuality: "good",
  familyConditions: [],
  healthGoals: [],
};

/** The number that a typed text begins with. */
export const decimalIn = (text: string) => {
  const number = Number.parseFloat(text.replace(",", "."));
  return Number.isNaN(number) ? null : number;
};

/** Whether a text is a number from `least` to `most`. 0 stands for an answer that nobody gave. */
export const isWithin = (text: string, least: number, most: number) => {
  const number = decimalIn(text);
  return number === 0 || (number !== null && number >= least && number <= most);
};

/** In centimetres; "5.7" was meant as feet. */
export const isHeight = (text: string) => isWithin(text, 30, 272);

/** In kilograms. A weight that no height goes with has lost a digit. */
export const isWeight = (text: string, height: string) => {
  const [weight, cm] = [decimalIn(text), decimalIn(height)];
  return isWithin(text, 0, 500) && !(weight && cm && isTooLight(weight, cm));
};

const feetInches = (cm: string) => {
  const height = decimalIn(cm);
  if (height === null) return {};
  const { feet, inches } = cmToFeetInches(height);
  return { heightFeet: `${feet}`, heightInches: `${inches}` };
};

/** What the profile tells already. */
export function answersIn({ basicInfo = {} }: CustomerProfile): Partial<QuestionnaireForm> {
  const { gender, height, weight } = basicInfo;
  const cm = `${height || ""}`;
  return {
    age: `${ageOf(basicInfo) ?? ""}`,
    gender: gender || "",
    height: cm,
    ...feetInches(cm),
    weight: `${weight || ""}`,
  };
}

const heights = ["height", "heightFeet", "heightInches"] as const;

/** The form as it stands: what the person has answered comes before what is known of them. */
export function questionnaireFormOf(
  known: Partial<QuestionnaireForm>,
  answered: Partial<QuestionnaireForm>,
): QuestionnaireForm {
  const form = { ...initialForm, ...known, ...answered };
  // The three say one thing.
  if (heights.some((part) => part in answered))
    for (const part of heights) form[part] = answered[part] ?? initialForm[part];
  return form;
}

/** Feet and inches as they are typed, with the centimetres that they come to. */
export function heightFrom(heightFeet: string, heightInches: string) {
  const [feet, inches] = [wholeNumberIn(heightFeet) ?? 0, wholeNumberIn(heightInches) ?? 0];
  const height = feet > 0 || inches > 0 ? `${feetInchesToCm(feet, inches)}` : "";
  return { heightFeet, heightInches, height };
}

/** The form after another unit was chosen for the height, with the same height in it. */
export function inUnit(
  { heightUnit: before, ...form }: QuestionnaireForm,
  heightUnit: QuestionnaireForm["heightUnit"],
): Partial<QuestionnaireForm> {
  const { height, heightFeet, heightInches } = form;
  if (heightUnit === before) return {};
  if (heightUnit === "ft/in") return height ? { heightUnit, height, ...feetInches(height) } : { heightUnit };
  if (!heightFeet || !heightInches) return { heightUnit };
  return { heightUnit, ...heightFrom(heightFeet, heightInches) };
}

/** "None" stands alone; anything else takes its place. */
export function toggled(list: readonly string[], item: string) {
  if (item === "None") return [item];
  const others = list.filter((one) => one !== "None");
  return others.includes(item) ? others.filter((one) => one !== item) : [...others, item];
}

const chosen = (list: readonly string[]) => list.filter((item) => item !== "None");

export function assessmentRequestOf(
  form: QuestionnaireForm,
  userId: string | undefined,
  member?: string,
): AssessmentRequest {
  const { heightUnit, heightFeet, heightInches } = form;
  const height = heightUnit === "cm" ? form.height : heightFrom(heightFeet, heightInches).height;
  return {
    userId,
    dependentId: member ?? null,
    assessmentFor: member ? "dependent" : "self",
    answers: {
      age: wholeNumberIn(form.age),
      gender: form.gender,
      height: decimalIn(height) || null,
      weight: decimalIn(form.weight) || null,
      sleepHours: wholeNumberIn(form.sleepHours)!,
      exerciseFrequency: form.exerciseFrequency,
      dietQuality: form.dietQuality,
      waterIntake: wholeNumberIn(form.waterIntake)!,
      smokingStatus: form.smokingStatus,
      alcoholConsumption: form.alcoholConsumption,
      existingConditions: chosen(form.existingConditions),
      medications: form.medications,
      recentSymptoms: chosen(form.recentSymptoms),
      painAreas: form.painAreas,
      stressLevel: form.stressLevel,
      moodRating: form.moodRating,
      anxietyLevel: form.anxietyLevel,
      sleepQuality: form.sleepQuality,
      familyConditions: chosen(form.familyConditions),
      healthGoals: form.healthGoals,
    },
  };
}

/** What the answers change in a profile. */
export function profileWith(
  { basicInfo = {} }: CustomerProfile,
  { age, gender, height, weight }: AssessmentAnswers,
): Pick<CustomerProfile, "basicInfo"> {
  const { age: before, dateOfBirth, ...others } = basicInfo;
  // An age that the date of birth tells is not stored: it would stand still.
  const stored = age && age === ageOf({ dateOfBirth }) ? undefined : age || before;
  return {
    basicInfo: {
      ...others,
      ...(dateOfBirth && { dateOfBirth }),
      ...(stored && { age: stored }),
      gender: gender || basicInfo.gender,
      height: height || basicInfo.height,
      weight: weight || basicInfo.weight,
    },
  };
}
