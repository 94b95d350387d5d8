/*
 * Shows the daily check-in form and, once the check-in carries feedback, that feedback in its
 * place. The sheet keeps no state of its own: its controls read from `answers` and report through
 * `change` or `toggleWarningSign`. Submitting and closing are likewise left to the check-in it is
 * given. The footer holds the way to urgent help above the submit button.
 */
import { StyleSheet } from "react-native";
import type { RecoveryPlan } from "@/domain/recovery";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Choice } from "@/widgets/kit/Choice";
import { Field } from "@/widgets/kit/Field";
import { Rating } from "@/widgets/kit/Rating";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { Tick } from "@/widgets/kit/Tick";
import { CannotWait } from "@/widgets/sos/CannotWait";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { Feedback } from "./Feedback";
import { toneOfLevel } from "./rules";
import type { CheckIn } from "./useCheckIn";

/**
 * The first item is the name of the field in `answers` that the row reads and writes. `as const`
 * keeps these names literal, so that `answers[field]` can be typed.
 */
const SCALES = [
  ["pain_level", "😣", "Pain Level"],
  ["sleep_quality", "😴", "Sleep Quality"],
  ["energy_level", "⚡", "Energy Level"],
  ["mobility_level", "🚶", "Mobility"],
  ["mood_rating", "😊", "Mood"],
  ["appetite_level", "🍽️", "Appetite"],
] as const;

/**
 * Chips are given string ids, so each number is turned into a string and looked up again on
 * change. The `!` after `find` holds because the ids come from this same list; the glasses work
 * alike.
 */
const ADHERENCE = [100, 75, 50, 25, 0] as const;
const GLASSES = [2, 4, 6, 8, 10, 12] as const;

interface Props {
  /**
   * Only its warning signs are read here; without any, that question is left out.
   */
  plan: RecoveryPlan;
  checkIn: CheckIn;
}

/** How today was, and what to do about it. */
export function CheckInSheet({ plan, checkIn }: Props) {
  const { answers, change, feedback, busy, close, submitCheckIn } = checkIn;
  // Feedback takes the place of the whole form, so the same answers cannot be submitted again from
  // here.
  if (feedback)
    return (
      <Sheet title="📝 Daily Check-in" onClose={close} footer={<Button title="Done" onPress={close} />}>
        <Feedback {...feedback} />
      </Sheet>
    );
  // Goes by the wording of the ticked signs: one like "Chest pain: call 112" brings up the help
  // buttons at once. Otherwise the notes are handed to `CannotWait`. Rewording the signs of a plan
  // can therefore change what the footer shows.
  const isDanger = answers.warning_signs_present.some((sign) => sign.includes("112"));
  return (
    <Sheet
      firm
      title="📝 Daily Check-in"
      onClose={close}
      footer={
        <>
          {/* In sight, wherever in the long list it was told. */}
          {isDanger ? <HelpButtons /> : <CannotWait text={answers.notes} />}
          <Button title="Submit Check-in" working="Analyzing..." busy={busy} onPress={submitCheckIn} />
        </>
      }
    >
      <Text tone="dim">0 is the lowest, 10 the highest.</Text>
      {SCALES.map(([field, emoji, label]) => (
        <SliderRow
          key={field}
          emoji={emoji}
          label={label}
          worst={field === "pain_level" ? 10 : 0}
          value={answers[field]}
          onChange={(level) => change({ [field]: level })}
        />
      ))}
      <Chips
        label="💊 Medication Adherence"
        options={ADHERENCE.map((percent) => ({ id: String(percent), label: `${percent}%` }))}
        value={String(answers.medication_adherence)}
        onChange={(id) =>
          change({ medication_adherence: ADHERENCE.find((percent) => String(percent) === id)! })
        }
      />
      <Chips
        label="🏃 Exercise Today"
        options={["Yes", "No"]}
        value={answers.exercise_done ? "Yes" : "No"}
        onChange={(answer) => change({ exercise_done: answer === "Yes" })}
      />
      <Chips
        label={`💧 Water (glasses): ${answers.water_glasses}`}
        options={GLASSES.map(String)}
        value={String(answers.water_glasses)}
        onChange={(id) => change({ water_glasses: GLASSES.find((count) => String(count) === id)! })}
      />
      {plan.warning_signs?.length ? (
        <Choice several label="⚠️ Any Warning Signs?" style={styles.signs}>
          {plan.warning_signs.map((sign, i) => {
            // Signs are told apart by their text, so two with the same wording show the same tick.
            // The key is the position, which stays unique even then.
            const isPresent = answers.warning_signs_present.includes(sign);
            return (
              <Tick
                key={i}
                label={sign}
                value={isPresent}
                onChange={() => checkIn.toggleWarningSign(sign)}
                style={[styles.sign, isPresent && styles.present]}
              />
            );
          })}
        </Choice>
      ) : null}
      <Field
        multiline
        label="📝 Notes (optional)"
        placeholder="How are you feeling? Any concerns?"
        maxLength={2000}
        value={answers.notes}
        onChange={(notes) => change({ notes })}
      />
    </Sheet>
  );
}

interface SliderRowProps {
  label: string;
  emoji: string;
  value: number;
  /** The end of the scale that is bad: much pain is, and little sleep. */
  worst: 0 | 10;
  onChange: (value: number) => void;
}

/**
 * Colors only the chosen level. `toneOfLevel` is given how bad a level is, so scales whose bad end
 * is 0 are turned round: pain 8 is passed as 8, but sleep quality 8 as 10 - 8 = 2.
 */
const SliderRow = ({ label, emoji, value, worst, onChange }: SliderRowProps) => (
  <Rating
    label={`${emoji} ${label}`}
    min={0}
    value={value}
    onChange={onChange}
    toneOf={(level) => (level === value ? toneOfLevel(worst ? level : 10 - level) : undefined)}
  />
);

/**
 * The negative margin is as wide as the padding, so the text of a sign keeps its line while the
 * tint reaches out beyond it.
 */
const styles = StyleSheet.create({
  signs: { gap: space.xs },
  sign: { marginHorizontal: -space.s, padding: space.s, borderRadius: radius.small },
  present: { backgroundColor: color.emergencyTint },
});
