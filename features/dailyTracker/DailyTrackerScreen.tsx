/*
 * Shows one day's log as a form, scores it while it is edited and saves it. The values come in
 * three layers: the start values, what the server has for the day, and the unsaved changes from
 * the draft. Every control writes only to the draft, so the score, the tips and the body to be
 * saved all follow from the same merged log. Saving puts the sent body in place of the loaded
 * answer, forgets the draft and leaves the screen if it is still shown.
 */
import { useEffect, useState } from "react";
import { AppState, View } from "react-native";
import { dateOf, dayOf } from "@/domain/date";
import { showAlert } from "@/platform/alert";
import { call } from "@/platform/request";
import { useDraft } from "@/services/draft";
import { useAnswer } from "@/services/load";
import { goBack } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Counter } from "@/widgets/kit/Counter";
import { Field } from "@/widgets/kit/Field";
import { Point } from "@/widgets/kit/Paragraphs";
import { Rating } from "@/widgets/kit/Rating";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { CannotWait } from "@/widgets/sos/CannotWait";
import { dayScore, type Measures, startValues, tipsFor } from "./score";

const SYMPTOMS = [
  "Headache",
  "Fatigue",
  "Nausea",
  "Dizziness",
  "Body ache",
  "Fever",
  "Cough",
  "Cold",
  "Anxiety",
  "Insomnia",
  "Allergies",
  "None",
];

const dayInWords = new Intl.DateTimeFormat("en-US", { weekday: "long", month: "long", day: "numeric" });

/**
 * Holds only the measures that were touched, with the day they belong to, so untouched ones can
 * still come from the server's log.
 */
interface Draft {
  day: string;
  changes: Partial<Measures>;
}

const nothing: Draft = { day: "", changes: {} };

/**
 * The day that is being filled in, with what was changed in it. Who left the app open overnight finds the new one,
 * unless they had begun; what was begun on an earlier day and left is not this day's.
 */
function useDayToLog() {
  const { draft = nothing, change, forget } = useDraft("daily log", nothing);
  // Fixed when the screen mounts, unlike today, which moves on with the clock.
  const [opened] = useState(() => dayOf(new Date()));
  const [today, setToday] = useState(opened);
  // Days are compared as text, so dayOf must give a form that sorts by date. Opened on the 9th, a
  // draft of the 9th stays valid after midnight, while one of the 8th is passed over.
  const begun = draft.day >= opened ? draft : undefined;
  // Any change of the app's state, such as coming back to the front, reads the date again. If the
  // day is the same, the state does not change.
  useEffect(() => {
    const listener = AppState.addEventListener("change", () => setToday(dayOf(new Date())));
    return () => listener.remove();
  }, []);
  const day = begun?.day ?? today;
  return {
    day,
    changes: begun?.changes ?? nothing.changes,
    // Earlier changes are kept only if they belong to the same day; otherwise the spread of false
    // adds nothing, and the new change starts a fresh draft.
    change: (next: Partial<Measures>) =>
      change((now) => ({ day, changes: { ...(now.day === day && now.changes), ...next } })),
    forget,
  };
}

/** One day as the person observed it, with what it is worth. */
export function DailyTrackerScreen() {
  const userId = useUserId();
  const { day, changes, change, forget } = useDayToLog();
  const load = useAnswer(
    "GET /api/health/daily-logs/:userId",
    { userId, query: { days: 1 } },
    { take: "logs", doing: "loading today log" },
  );
  const { busy, send, isShown } = useWork();

  // mood and emoji are taken out so that they do not travel back in the saved body. With no log
  // for the day, today is an empty object, and its lack of a date makes the button say "Save Log".
  const { mood, emoji, ...today } = load.data?.find(({ date }) => date === day) ?? {};
  // The later layer wins: a start value of 7 hours, a saved 6 and a changed 8 give 8.
  const log = { ...startValues, ...today, ...changes };
  const counted = (name: "sleepHours" | "waterGlasses" | "exerciseMinutes") => ({
    value: log[name],
    onChange: (value: number) => change({ [name]: value }),
  });
  const rated = (name: "moodRating" | "energyLevel" | "stressLevel") => ({
    value: log[name],
    onChange: (value: number) => change({ [name]: value }),
  });
  // Builds the whole list from the merged log, since a changed list replaces the saved one instead
  // of adding to it.
  const toggle = (symptom: string) =>
    change({
      symptoms: log.symptoms.includes(symptom)
        ? log.symptoms.filter((one) => one !== symptom)
        : [...log.symptoms, symptom],
    });

  const save = () => {
    if (!userId) return;
    // "None" is an answer in the form only; chosen alone, it is saved as an empty list.
    const symptoms = log.symptoms.filter((symptom) => symptom !== "None");
    const body = { ...log, symptoms, userId, date: day };
    return send(
      async () => {
        await call("POST /api/health/daily-log", { body });
        // Set before the draft is forgotten, or the form would fall back to the values from before
        // the save. The body carries the date, so the log now counts as existing.
        load.set([body]);
        forget();
        // Not awaited, and its failure is swallowed: the log is already saved, and the person need
        // not wait for the analysis.
        call("POST /api/health/analyze-risks/:userId", { userId }).catch(() => {});
        showAlert("Success", "Daily log saved successfully!");
        if (isShown()) goBack();
      },
      "Failed to save log",
      "Error saving log:",
    );
  };

  const score = dayScore(log);
  const tips = tipsFor(log);
  // "None" must not count as a symptom, or it would hold back the praise below the tips.
  const isUnwell = log.symptoms.some((symptom) => symptom !== "None");
  return (
    <Screen
      title="Daily Zidezu Log"
      subtitle={dayInWords.format(dateOf(day))}
      right={
        load.data ? (
          <View accessible aria-label={`Today's score: ${score} points`}>
            <Text kind="large" tone="action" center>
              {score}
            </Text>
            <Text kind="tiny" tone="dim" center>
              pts
            </Text>
          </View>
        ) : null
      }
      footer={
        load.data ? (
          <Button title={"date" in today ? "Update Log" : "Save Log"} busy={busy} onPress={save} />
        ) : null
      }
    >
      <Loaded load={load}>
        {() => (
          <>
            <Card>
              <Counter label="💤 Hours of Sleep" unit="hrs" max={14} {...counted("sleepHours")} />
              <Counter label="💧 Glasses of Water" unit="glasses" {...counted("waterGlasses")} />
              <Counter label="🏃 Exercise Duration" unit="min" max={180} {...counted("exerciseMinutes")} />
            </Card>
            <Card>
              <Rating label="😊 Mood Rating" {...rated("moodRating")} />
              <Rating label="⚡ Energy Level" {...rated("energyLevel")} />
              <Rating label="😰 Stress Level" {...rated("stressLevel")} />
            </Card>
            <Card>
              <Chips
                label="🩺 Any symptoms today?"
                options={SYMPTOMS}
                value={log.symptoms}
                onChange={toggle}
              />
              <Field
                label="📝 Additional Notes"
                placeholder="How are you feeling today? Any observations?"
                multiline
                numberOfLines={4}
                value={log.notes}
                onChange={(notes) => change({ notes })}
              />
              <Text kind="small" tone="dim">
                Measured at home? Write it here: BP 130/80, sugar 110.
              </Text>
              <CannotWait text={log.notes} />
            </Card>
            <Card title="💡 Quick Tips">
              {tips.map((tip) => (
                <Point key={tip} text={tip} />
              ))}
              {score >= 80 && !tips.length && !isUnwell ? (
                <Point tone="good" text="Great job! You're doing well today! 🎉" />
              ) : null}
            </Card>
          </>
        )}
      </Loaded>
    </Screen>
  );
}
