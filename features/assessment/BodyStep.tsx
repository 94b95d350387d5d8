/*
 * Draws the questionnaire's first page and works out BMI and body fat from what has been typed so
 * far. The answers live with the caller: fields show the strings in `form`, and an edit goes back
 * through `change` as a patch. The calculations read the height in centimetres, so the feet and
 * inches fields write through `heightFrom`. Results are recomputed on rendering and not stored,
 * and age decides whether adult bands are shown at all. The body fat part opens once height,
 * weight and gender are filled in.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { wholeNumberIn } from "@/domain/number";
import { GENDERS } from "@/domain/profile";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Fold } from "@/widgets/kit/Fold";
import { Notice } from "@/widgets/kit/Notice";
import { Radios } from "@/widgets/kit/Radios";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import type { Check } from "@/widgets/kit/useCheck";
import { bmiScale, bodyFatScale, calculateBMI, calculateBodyFat } from "./bodyMetrics";
import { decimalIn, heightFrom, inUnit, isHeight, type QuestionnaireForm } from "./form";
import { MetricCard } from "./MetricCard";

/**
 * The ids are the very strings held in `heightUnit` and compared below, so renaming one here means
 * renaming it in those comparisons too.
 */
const UNITS = [
  { id: "cm", label: "Centimeters (cm)" },
  { id: "ft/in", label: "Feet & Inches (ft/in)" },
] as const;

export interface StepProps {
  form: QuestionnaireForm;
  change: (answers: Partial<QuestionnaireForm>) => void;
}

interface Props extends StepProps {
  /** Some of it stood in the profile. */
  isPrefilled: boolean;
  /**
   * Gender has no entry because its chips carry no message; an empty gender is stopped by the
   * questionnaire's disabled Next button instead.
   */
  check: Check<"age" | "height" | "weight">;
}

/** Age, gender, height and weight, with what they come to. */
export function BodyStep({ form, change, isPrefilled, check }: Props) {
  const { age, gender, height, heightUnit, heightFeet, heightInches, weight } = form;
  const [isChoosing, setChoosing] = useState(false);
  /** Nobody is called obese while the height is still being typed. */
  const bmi = isHeight(height) ? calculateBMI(decimalIn(height), decimalIn(weight)) : undefined;
  /** The bands are those of grown-ups. */
  const isChild = (wholeNumberIn(age) ?? 18) < 18;
  // Six characters leave room for "170.25", and `as const` keeps `inputMode` the literal "decimal"
  // rather than a plain string.
  const numeric = { inputMode: "decimal", maxLength: 6 } as const;
  // An empty age counts as 18 through the fallback above, so an adult result can appear before the
  // age is given. With a usable height and weight, "17" brings the growth chart notice and "18"
  // the BMI card. Typing centimetres clears feet and inches, which would otherwise go on
  // describing the previous height.
  return (
    <>
      {isPrefilled ? <Notice tone="good" icon="✓" text="Some fields auto-filled from your profile" /> : null}
      <Field
        {...check.at("age")}
        label="Age"
        placeholder="Enter your age"
        inputMode="numeric"
        maxLength={3}
        value={age}
        onChange={(age) => change({ age })}
      />
      <Chips label="Gender" options={GENDERS} value={gender} onChange={(gender) => change({ gender })} />
      <View style={styles.height}>
        <View style={styles.value}>
          {heightUnit === "cm" ? (
            <Field
              {...numeric}
              {...check.at("height")}
              label="Height (cm)"
              placeholder="170"
              value={height}
              onChange={(height) => change({ height, heightFeet: "", heightInches: "" })}
            />
          ) : (
            <View style={styles.feet}>
              <View style={styles.value}>
                <Field
                  {...check.at("height")}
                  label="Height (ft)"
                  placeholder="5"
                  inputMode="numeric"
                  maxLength={1}
                  value={heightFeet}
                  onChange={(feet) => change(heightFrom(feet, heightInches))}
                />
              </View>
              <View style={styles.value}>
                <Field
                  label="in"
                  placeholder="8"
                  inputMode="numeric"
                  maxLength={2}
                  value={heightInches}
                  onChange={(inches) => change(heightFrom(heightFeet, inches))}
                />
              </View>
            </View>
          )}
        </View>
        <Button
          kind="soft"
          title={`${heightUnit} ▼`}
          label={`${heightUnit} ▼, Select Height Unit`}
          onPress={() => setChoosing(true)}
        />
      </View>
      {heightUnit === "ft/in" && height ? <Text kind="small" tone="dim">{`≈ ${height} cm`}</Text> : null}
      <Field
        {...numeric}
        {...check.at("weight")}
        label="Weight (kg)"
        placeholder="70"
        value={weight}
        onChange={(weight) => change({ weight })}
      />
      {isChild && bmi ? (
        <Notice
          icon="📈"
          text="A child's weight is judged by a growth chart. Ask the doctor to look at it."
        />
      ) : null}
      {bmi && !isChild ? <MetricCard title="Your BMI" result={bmi} scale={bmiScale} /> : null}
      {height && weight && gender && !isChild ? <BodyFat form={form} change={change} /> : null}
      {isChoosing ? (
        <Sheet title="Select Height Unit" onClose={() => setChoosing(false)}>
          <Radios
            hideLabel
            label="Select Height Unit"
            options={UNITS}
            value={heightUnit}
            onChange={(unit) => {
              // `inUnit` is given the whole form, and its result is merged like the other patches.
              // Choosing a unit writes the answer and closes the sheet in one tap, whereas
              // `onClose` alone leaves the form as it was.
              change(inUnit(form, unit));
              setChoosing(false);
            }}
          />
        </Sheet>
      ) : null}
    </>
  );
}

/**
 * The tape measurements go through `change` like the other answers, so they are still there after
 * this block has been unmounted and shown again.
 */
function BodyFat({ form: { height, waist, neck, hip, gender }, change }: StepProps) {
  // Decides three things together: whether hip is asked for, whether it enters the calculation,
  // and whether the hint mentions it. A hip figure typed earlier stays in the form after a change
  // of gender but is then passed as null.
  const isFemale = gender === "Female";
  const result = calculateBodyFat(
    decimalIn(height),
    decimalIn(waist),
    decimalIn(neck),
    isFemale ? decimalIn(hip) : null,
    gender,
  );
  const numeric = { inputMode: "decimal", maxLength: 6 } as const;
  return (
    <Fold icon="📏" title="Body Fat % Calculator">
      <Text kind="small" tone="dim">
        Navy Body Fat Formula - more accurate than BMI alone
      </Text>
      <Field
        {...numeric}
        label="Waist (cm)"
        placeholder="80"
        value={waist}
        onChange={(waist) => change({ waist })}
      />
      <Field
        {...numeric}
        label="Neck (cm)"
        placeholder="38"
        value={neck}
        onChange={(neck) => change({ neck })}
      />
      {isFemale ? (
        <Field
          {...numeric}
          label="Hip (cm)"
          placeholder="95"
          value={hip}
          onChange={(hip) => change({ hip })}
        />
      ) : null}
      <Text kind="small" tone="dim">
        {`💡 Measure waist at navel level, neck below Adam's apple${isFemale ? ", hip at widest point" : ""}`}
      </Text>
      {result ? (
        <MetricCard title="Body Fat %" unit="%" result={result} scale={bodyFatScale(gender)} />
      ) : null}
    </Fold>
  );
}

const styles = StyleSheet.create({
  height: { flexDirection: "row", alignItems: "flex-end", gap: space.m },
  feet: { flexDirection: "row", gap: space.m },
  value: { flex: 1 },
});
