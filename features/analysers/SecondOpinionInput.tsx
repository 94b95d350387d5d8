/*
 * Draws the form for a diagnosis and its prescription without keeping any state of its own. What
 * is typed comes in as one object, and edits go out through onChange as just the fields that
 * changed, which the parent merges into its copy. Medications are gathered one at a time from a
 * text field into a list. The analyse button stays disabled until the diagnosis is more than
 * spaces and the list holds at least one medication.
 */
import { StyleSheet, View } from "react-native";
import { SAMPLE_CASE } from "@/domain/secondOpinion";
import { showAlert } from "@/platform/alert";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Hero } from "@/widgets/kit/Hero";
import { Label } from "@/widgets/kit/Label";
import { Notice } from "@/widgets/kit/Notice";
import { Removables } from "@/widgets/kit/Removables";
import { Section } from "@/widgets/kit/Section";
import { CannotWait } from "@/widgets/sos/CannotWait";

/**
 * Holds the raw text as typed. Trimming is left to the moment a medication is added and to the
 * building of the request.
 */
export interface TypedCase {
  diagnosis: string;
  medications: readonly string[];
  /** The next one, while it is being typed. */
  medication: string;
  /**
   * Also passed on to CannotWait directly below the field, so that it follows the text while it is
   * typed.
   */
  symptoms: string;
  instructions: string;
  notes: string;
}

interface Props {
  typed: TypedCase;
  /**
   * The parent spreads the changes over the values of its last render. Two calls in one handler
   * would both start from the same old values and the second would undo the first, so fields that
   * change together belong in one call.
   */
  onChange: (changes: Partial<TypedCase>) => void;
  onAnalyze: () => void;
}

/** What a doctor has diagnosed and prescribed. */
export function SecondOpinionInput({ typed, onChange, onAnalyze }: Props) {
  const { diagnosis, medications, medication, symptoms, instructions, notes } = typed;
  // The trimmed name decides both whether the add button appears and what is added, so a field of
  // spaces counts as empty.
  const next = medication.trim();

  const addMedication = () => {
    // The keyboard's done key can also get here with an empty field, when no add button is shown.
    if (!next) return;
    // Compares the whole trimmed name, capitals included: with "Metformin" in the list, "
    // Metformin " is refused and "metformin" is not. After the alert the text stays in the field
    // to be changed.
    if (medications.includes(next))
      return showAlert("Already Added", "This medication is already in your list.");
    // Adds the name and empties the field in a single change, because a separate second call would
    // bring the old list back.
    onChange({ medications: [...medications, next], medication: "" });
  };
  // Replaces the list of medications instead of adding to it. The notes and a half-typed
  // medication are not among the changes, so they stay as they are.
  const fillIn = () =>
    onChange({
      diagnosis: SAMPLE_CASE.diagnosis,
      medications: SAMPLE_CASE.medications,
      symptoms: SAMPLE_CASE.symptoms,
      instructions: SAMPLE_CASE.instructions,
    });

  return (
    <>
      <Hero
        icon="🩺"
        title="AI Second Opinion"
        text="Enter your doctor's diagnosis and prescription. Our AI will check it against medical guidelines and help you understand your treatment better."
      />
      <Notice text="⚕️ This does NOT replace your doctor. It helps you have an informed conversation with them." />
      <Field
        required
        label="What did your doctor diagnose?"
        placeholder="e.g., Type 2 Diabetes, Hypertension, Migraine..."
        maxLength={500}
        value={diagnosis}
        onChange={(diagnosis) => onChange({ diagnosis })}
      />
      <View style={styles.prescribed}>
        <Label required text="What was prescribed?" />
        {medications.length ? (
          <Removables
            icon="💊"
            words={medications}
            onRemove={(index) => onChange({ medications: medications.filter((_, other) => other !== index) })}
          />
        ) : null}
        <View style={styles.line}>
          <View style={styles.field}>
            <Field
              hideLabel
              label="What was prescribed?"
              placeholder="Type medication name..."
              maxLength={200}
              value={medication}
              onChange={(medication) => onChange({ medication })}
              returnKeyType="done"
              submitBehavior="submit"
              onSubmitEditing={addMedication}
            />
          </View>
          {next ? <Button kind="soft" title="+ Add" onPress={addMedication} /> : null}
        </View>
      </View>
      <Field
        multiline
        label="What symptoms did you have? (optional)"
        placeholder="e.g., Frequent headaches, blurred vision, fatigue..."
        value={symptoms}
        onChange={(symptoms) => onChange({ symptoms })}
      />
      <CannotWait text={symptoms} />
      <Field
        multiline
        label="Doctor's instructions (optional)"
        placeholder="e.g., Take with food, avoid dairy, follow up in 2 weeks..."
        value={instructions}
        onChange={(instructions) => onChange({ instructions })}
      />
      <Field
        multiline
        numberOfLines={2}
        label="Anything else you want checked? (optional)"
        placeholder="e.g., I'm also taking Vitamin D, Is the dosage right?..."
        value={notes}
        onChange={(notes) => onChange({ notes })}
      />
      <Button
        title="🩺 Get AI Second Opinion"
        disabled={!diagnosis.trim() || !medications.length}
        onPress={onAnalyze}
      />
      <Section title="Try a Sample Case">
        <Card
          icon="🧪"
          title="Diabetes + BP Prescription"
          subtitle="Metformin + Amlodipine + Atorvastatin"
          onPress={fillIn}
        />
      </Section>
    </>
  );
}

/**
 * The field takes the width that the add button leaves, and the button lines up with the field's
 * lower edge.
 */
const styles = StyleSheet.create({
  prescribed: { gap: space.s },
  line: { flexDirection: "row", alignItems: "flex-end", gap: space.s },
  field: { flex: 1 },
});
