/*
 * Draws the questionnaire pages after the first: habits, conditions, mood, and history with goals.
 * The pages keep no state; they show `form` and send patches to `change`. Single choices replace
 * one key, while multiple choices go through `Several`, which puts a new list in its field.
 */
import { capital } from "@/domain/text";
import type { Tone } from "@/platform/theme";
import { Chips } from "@/widgets/kit/Chips";
import { Radios } from "@/widgets/kit/Radios";
import { Rating } from "@/widgets/kit/Rating";
import type { StepProps } from "./BodyStep";
import { type QuestionnaireForm, toggled } from "./form";

/**
 * Being generic in `Id` keeps "poor" and the like as literal types instead of widening them to
 * string. `map` also passes an index, which is ignored here.
 */
const option = <Id extends string>(id: Id) => ({ id, label: capital(id) });

const QUALITIES = (["poor", "fair", "good", "excellent"] as const).map(option);
const SMOKING = (["never", "former", "current"] as const).map(option);
const ALCOHOL = (["never", "rarely", "moderate"] as const).map(option);
/**
 * Written out rather than built with `option` because the labels differ from the ids: "🚫 Never" is
 * stored as "none".
 */
const EXERCISE = [
  { id: "none", label: "🚫 Never" },
  { id: "rarely", label: "😴 Rarely" },
  { id: "sometimes", label: "🚶 Sometimes" },
  { id: "regularly", label: "🏃 Regularly" },
  { id: "daily", label: "💪 Daily" },
] as const;

/**
 * Hours and glasses stay text, since "10+" and "12+" are not plain numbers.
 */
export const LifestyleStep = ({ form, change }: StepProps) => (
  <>
    <Chips
      label="Sleep (hours/night)"
      options={["4", "5", "6", "7", "8", "9", "10+"]}
      value={form.sleepHours}
      onChange={(sleepHours) => change({ sleepHours })}
    />
    <Radios
      label="Exercise Frequency"
      options={EXERCISE}
      value={form.exerciseFrequency}
      onChange={(exerciseFrequency) => change({ exerciseFrequency })}
    />
    <Chips
      label="Diet Quality"
      options={QUALITIES}
      value={form.dietQuality}
      onChange={(dietQuality) => change({ dietQuality })}
    />
    <Chips
      label="Water Intake (glasses/day)"
      options={["2", "4", "6", "8", "10", "12+"]}
      value={form.waterIntake}
      onChange={(waterIntake) => change({ waterIntake })}
    />
    <Chips
      label="Smoking"
      options={SMOKING}
      value={form.smokingStatus}
      onChange={(smokingStatus) => change({ smokingStatus })}
    />
    <Chips
      label="Alcohol"
      options={ALCOHOL}
      value={form.alcoholConsumption}
      onChange={(alcoholConsumption) => change({ alcoholConsumption })}
    />
  </>
);

interface SeveralProps extends StepProps {
  label: string;
  /**
   * Limited to the form's list fields, because `toggled` is handed the present value together with
   * one item.
   */
  field: "existingConditions" | "recentSymptoms" | "familyConditions" | "healthGoals";
  options: readonly string[];
}

/**
 * The cast is needed because TypeScript widens a computed key of a union type to a string key and
 * loses which field is meant. "None" gets no special treatment here; it reaches `toggled` like the
 * other items.
 */
const Several = ({ label, field, options, form, change }: SeveralProps) => (
  <Chips
    label={label}
    options={options}
    value={form[field]}
    onChange={(item) => change({ [field]: toggled(form[field], item) } as Partial<QuestionnaireForm>)}
  />
);

/**
 * These strings are both the label and the stored answer, so rewording one leaves a kept draft
 * with a value that no option matches.
 */
const CONDITIONS = [
  "Diabetes",
  "Hypertension",
  "Heart Disease",
  "Asthma",
  "Thyroid",
  "Arthritis",
  "Obesity",
  "PCOS/PCOD",
  "None",
];
const SYMPTOMS = [
  "Fatigue",
  "Headaches",
  "Back Pain",
  "Insomnia",
  "Anxiety",
  "Shortness of Breath",
  "Digestive Issues",
  "Joint Pain",
  "None",
];
const FAMILY_CONDITIONS = [
  "Diabetes",
  "Heart Disease",
  "Cancer",
  "Hypertension",
  "Stroke",
  "Alzheimer's",
  "Mental Zidezu Issues",
  "None",
];
const GOALS = [
  "Lose Weight",
  "Gain Muscle",
  "Better Sleep",
  "Reduce Stress",
  "Improve Diet",
  "More Exercise",
  "Quit Smoking",
  "Mental Wellness",
];

export const PhysicalStep = (step: StepProps) => (
  <>
    <Several
      {...step}
      label="Existing Conditions (select all that apply)"
      field="existingConditions"
      options={CONDITIONS}
    />
    <Several {...step} label="Recent Symptoms (past 30 days)" field="recentSymptoms" options={SYMPTOMS} />
  </>
);

/**
 * Whole ratings from 1 to 3 take `low`, 4 to 6 take "care", and 7 upwards take `high`.
 */
const toneOf = (number: number, low: Tone, high: Tone) => (number < 4 ? low : number < 7 ? "care" : high);

/**
 * High stress is bad and high mood is good, so the two calls swap the outer tones: an 8 is
 * "emergency" for stress and "good" for mood.
 */
export const MentalStep = ({ form, change }: StepProps) => (
  <>
    <Rating
      figure
      label="Stress Level (1-10)"
      value={form.stressLevel}
      onChange={(stressLevel) => change({ stressLevel })}
      toneOf={(number) => toneOf(number, "good", "emergency")}
    />
    <Rating
      figure
      label="Overall Mood (1-10)"
      value={form.moodRating}
      onChange={(moodRating) => change({ moodRating })}
      toneOf={(number) => toneOf(number, "emergency", "good")}
    />
    <Chips
      label="Sleep Quality"
      options={QUALITIES}
      value={form.sleepQuality}
      onChange={(sleepQuality) => change({ sleepQuality })}
    />
  </>
);

export const HistoryStep = (step: StepProps) => (
  <>
    <Several {...step} label="Family Medical History" field="familyConditions" options={FAMILY_CONDITIONS} />
    <Several {...step} label="Your Zidezu Goals" field="healthGoals" options={GOALS} />
  </>
);
