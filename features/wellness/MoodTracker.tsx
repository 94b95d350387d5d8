/*
 * Keeps a mood journal: it loads the entries of the last 30 days, lets somebody write a new one
 * and sends it off. One switch decides between form and journal, and also which text is examined
 * for danger: the draft while the form is open, the latest entry otherwise. Saving passes the
 * check, turns the draft into an entry, posts it, clears the draft if it was not edited meanwhile,
 * and loads the journal anew. The draft comes from useDraft and so is kept apart from the open
 * state.
 */
import { useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { decimals } from "@/domain/number";
import { isHopeless } from "@/domain/symptoms/symptoms";
import { capital } from "@/domain/text";
import type { MoodStats } from "@/domain/wellness";
import { showAlert } from "@/platform/alert";
import { call } from "@/platform/request";
import { color, radius } from "@/platform/theme";
import { useDraft } from "@/services/draft";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Empty, Loaded } from "@/widgets/kit/States";
import { useCheck } from "@/widgets/kit/useCheck";
import { CannotWait, HelpAtHand, useDanger } from "@/widgets/sos/CannotWait";
import { NotAlone } from "@/widgets/sos/NotAlone";
import { MoodCard } from "./MoodCard";
import { MoodForm } from "./MoodForm";
import { emptyMood, entryOf } from "./mood";

/**
 * A trend that is not listed here gets the level arrow in Stats.
 */
const TREND_ICONS: Partial<Record<string, string>> = { improving: "📈", declining: "📉" };

/**
 * A missing average is shown as a dash, since a number would suggest that moods had been recorded.
 */
const Stats = ({ stats: { total_entries, avg_mood, mood_trend } }: { stats: MoodStats }) => (
  <Card>
    <Figures
      figures={[
        { value: total_entries, label: "Entries" },
        { value: avg_mood === undefined ? "–" : decimals(avg_mood, 1), label: "Avg Mood" },
        { value: TREND_ICONS[mood_trend] ?? "➡️", label: capital(mood_trend) },
      ]}
    />
  </Card>
);

/** A private journal of moods. */
export function MoodTracker() {
  const userId = useUserId();
  const load = useAnswer(
    "GET /api/wellness/mood/:userId",
    { userId, query: { days: 30 } },
    { doing: "fetching mood history" },
  );
  // The first entry is taken for the newest, so this relies on the order in which the server sends
  // them. With no entries or no answer it is undefined.
  const latest = load.data?.entries[0];
  const [isOpen, setOpen] = useState(false);
  const { draft = emptyMood, change, beginAnew } = useDraft("mood", emptyMood);
  const newest = useRef(draft);
  // Renewed on every render, so that a save still under way can see the present draft. Its own
  // variable keeps the one from the moment of the tap.
  newest.current = draft;
  const { busy, send, keyFor } = useWork();
  // With the form closed, the words of the latest entry still count, so the offer of help does not
  // vanish once an entry has been saved.
  const written = isOpen ? draft.journal_text : (latest?.journal_text ?? "");
  const danger = useDanger(written);
  // False means that nothing is amiss; the array carries the message for a mood not yet chosen.
  const check = useCheck({ mood: !draft.mood && ["Please select your mood", ""] });

  const save = () => {
    const { mood } = draft;
    // The check runs first so that a missing mood gets its message. The test of mood also assures
    // the compiler that entryOf receives one, and without a user there is nobody to save for.
    if (!check.passes() || !mood || !userId) return;
    return send(
      async () => {
        // Built once, so that the key is made from the very body that is sent.
        const body = entryOf({ ...draft, mood });
        // If this rejects, the lines below do not run: the form stays open and the draft is kept
        // for another try.
        await call("POST /api/wellness/mood", { query: { user_id: userId }, body, key: keyFor(body) });
        showAlert("Mood Logged!", "Your mood has been saved successfully.");
        // What was written while it was on its way is not saved yet.
        if (newest.current === draft) {
          // Each edit makes a new object, so being the same object means that nothing was changed.
          // If a word was added during sending, the form stays open with it.
          setOpen(false);
          beginAnew();
        }
        // Stands outside the condition because the entry was saved in either case, and the journal
        // and figures should show it.
        await load.refresh();
      },
      "Failed to save mood entry",
      "Error saving mood:",
    );
  };

  return (
    <Screen
      title="📓 Mood Tracker"
      subtitle="Track your daily wellbeing"
      part={isOpen ? "form" : "journal"}
      right={
        <IconButton
          icon={isOpen ? "✕" : "+"}
          label={isOpen ? "Close" : "New entry"}
          tone="action"
          onPress={() => setOpen(!isOpen)}
          style={styles.add}
        />
      }
      footer={isOpen && danger ? <HelpAtHand danger={danger} /> : null}
    >
      {isOpen ? null : danger ? (
        <CannotWait text={written} />
      ) : latest?.mood_score === 1 || isHopeless(written) ? (
        <NotAlone />
      ) : null}
      {load.data?.stats ? <Stats stats={load.data.stats} /> : null}
      {isOpen ? (
        <MoodForm
          draft={draft}
          onChange={(changes) => change((now) => ({ ...now, ...changes }))}
          check={check}
          busy={busy}
          onSave={save}
        />
      ) : null}
      <Section title="Recent Entries">
        <Loaded load={load} failed="Your entries could not be loaded.">
          {({ entries }) =>
            entries.length ? (
              entries.slice(0, 10).map((entry) => <MoodCard key={entry.id} entry={entry} />)
            ) : (
              <Empty icon="📝" title="No entries yet" text="Tap + to log your first mood" />
            )
          }
        </Loaded>
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({
  add: { borderRadius: radius.round, backgroundColor: color.actionTint },
});
