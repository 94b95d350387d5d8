import type { MOOD_SCALE, NewMoodEntry } from "@/domain/wellness";

/** A mood as it is filled in. */
export interface MoodDraft extends Pick<NewMoodEntry, "factors" | "activities" | "journal_text"> {
  mood?: (typeof MOOD_SCALE)[number];
  sleep: string;
}

export const emptyMood: MoodDraft = { factors: [], activities: [], journal_text: "", sleep: "" };

/** "7.5", "7,5" and "8 hrs" are hours; what does not begin with a number was not answered. */
const hoursIn = (text: string) => {
  const hours = Number.parseFloat(text.replace(",", "."));
  return Number.isNaN(hours) ? null : hours;
};

export const entryOf = ({
  mood,
  sleep,
  ...rest
}: MoodDraft & Required<Pick<MoodDraft, "mood">>): NewMoodEntry => ({
  ...rest,
  mood_score: mood.score,
  mood_label: mood.label,
  mood_emoji: mood.emoji,
  sleep_hours: hoursIn(sleep),
});

/** What was chosen last stands last. */
export const toggled = <T>(list: readonly T[], item: T) =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item];
