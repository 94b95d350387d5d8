/*
 * Draws the fields of a mood entry without keeping any state: each value comes from the draft, and
 * each edit goes back through onChange as the few fields that changed. A lowest mood brings up
 * NotAlone right below the tiles, while a hopeless journal text brings it up below the journal.
 * The second case excludes the first, so it appears once at most.
 */
import { isHopeless } from "@/domain/symptoms/symptoms";
import { MOOD_ACTIVITIES, MOOD_FACTORS, MOOD_SCALE } from "@/domain/wellness";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Tiles } from "@/widgets/kit/Tiles";
import type { Check } from "@/widgets/kit/useCheck";
import { NotAlone } from "@/widgets/sos/NotAlone";
import { type MoodDraft, toggled } from "./mood";

interface Props {
  draft: MoodDraft;
  /**
   * Gets just the changed fields, for example { sleep: "7.5" }. The owner has to merge them into
   * the draft, or the other answers would be lost.
   */
  onChange: (changes: Partial<MoodDraft>) => void;
  /**
   * Its result for "mood" is spread onto the tiles; the other fields have no check.
   */
  check: Check<"mood">;
  busy: boolean;
  /**
   * Called on each press of the button, even with no mood chosen. Refusing an incomplete draft is
   * up to the owner.
   */
  onSave: () => void;
}

/**
 * The label doubles as the id, because the draft's mood is matched by label both when the tiles
 * show the choice and when a tap is turned back into an entry of the scale. Two moods with the
 * same label could not be told apart.
 */
const MOODS = MOOD_SCALE.map(({ label, emoji, color }) => ({ id: label, label, icon: emoji, hue: color }));

/** How somebody feels, and what had to do with it. */
export const MoodForm = ({ draft, onChange, check, busy, onSave }: Props) => (
  <Card title="How are you feeling?">
    <Tiles
      {...check.at("mood")}
      hideLabel
      label="How are you feeling?"
      options={MOODS}
      columns={5}
      least={60}
      value={draft.mood?.label}
      onChange={(label) => onChange({ mood: MOOD_SCALE.find((mood) => mood.label === label) })}
    />
    {draft.mood?.score === 1 ? <NotAlone /> : null}
    <Chips
      label="What affected your mood?"
      options={MOOD_FACTORS}
      value={draft.factors}
      onChange={(factor) => onChange({ factors: toggled(draft.factors, factor) })}
    />
    <Chips
      label="Today's activities"
      options={MOOD_ACTIVITIES}
      value={draft.activities}
      onChange={(activity) => onChange({ activities: toggled(draft.activities, activity) })}
    />
    <Field
      label="Hours of sleep last night"
      placeholder="e.g. 7.5"
      inputMode="decimal"
      value={draft.sleep}
      onChange={(sleep) => onChange({ sleep })}
    />
    <Field
      label="Journal (optional)"
      placeholder="Write about your day..."
      maxLength={5000}
      multiline
      numberOfLines={4}
      value={draft.journal_text}
      onChange={(journal_text) => onChange({ journal_text })}
    />
    {draft.mood?.score !== 1 && isHopeless(draft.journal_text) ? <NotAlone /> : null}
    <Button title="Save Entry" working="Saving..." busy={busy} onPress={onSave} />
  </Card>
);
