/*
 * Shows the chat with the assistant and decides what stands around the messages: symptoms and a
 * warning above, progress and quick replies near the input, and the button that leads on to the
 * doctors. Words and findings come from `intake`, which the parent holds, so they remain when this
 * step goes away. The recorder belongs to the step itself. A finished recording goes to
 * `intake.hear`, which has it transcribed and says the text in the same talk.
 */
import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { useRecorder } from "@/services/recorder";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Press } from "@/widgets/kit/Press";
import { Progress } from "@/widgets/kit/Progress";
import { Replies } from "@/widgets/kit/Replies";
import { Strip } from "@/widgets/kit/Strip";
import { Text } from "@/widgets/kit/Text";
import type { Intake, Line } from "./useIntake";

interface Props {
  intake: Intake;
  /** The answers are being summed up. */
  summing: boolean;
  onBack: () => void;
  /**
   * Starts the summing up in the parent, which changes the step itself once that has ended.
   */
  onContinue: () => void;
}

/** From so many messages on, a patient may go on to a doctor without having answered all. */
const ENOUGH = 6;

/** The assistant asks what a doctor needs to know. */
export function ChatStep({ intake, summing, onBack, onContinue }: Props) {
  // `play` is taken out by itself so that `look` below depends on it alone and not on `intake`,
  // which is a new object at each render.
  const { known, play } = intake;
  // The chat also counts as busy while the answers are summed up. This disables the continue
  // button and hides the quick replies, so that neither starts anything during that time.
  const talk = { ...intake.talk, busy: intake.talk.busy || summing };
  // Before the first answer `known` holds only the quick replies of the opening. The defaults then
  // give no symptoms and question 0, which hides both the strip and the progress.
  const { symptomsExtracted = [], quickReplies = [], questionNumber = 0, totalQuestions = 5 } = known;
  const isUrgent = known.urgencyLevel === "high";

  // Held by this step, so that no microphone listens on once the patient has left the chat.
  const recorder = useRecorder({
    words: {
      refused: "Please grant microphone access to record voice notes.",
      notStarted: "Failed to start recording.",
      lost: "Failed to process voice note.",
    },
    // The recording is handed on as it is; `useIntake` keeps it for playback and forgets it when
    // the chat ends.
    keep: async (recorded) => recorded,
  });
  /** Begins a voice note, or sends the one that is being spoken. */
  const record = async () => {
    // `stop` is passed on uncalled: `hear` calls it within its own work, so the chat is already
    // busy while the recording is being finished. Otherwise permission is asked first, and
    // recording begins only if it is granted.
    if (recorder.recording) await intake.hear(recorder.stop);
    else if (await recorder.ask()) await recorder.start();
  };

  // Gives a message its looks: the patient's own lines get the "good" tone, and a voice line gets
  // a button that plays its sound. It is memoised, so it stays the same function from render to
  // render as long as `play` does.
  const look = useCallback(
    ({ isVoice, sound, own }: Line) => ({
      tone: own ? ("good" as const) : undefined,
      picture: isVoice ? (
        <Press label="Play Voice Note" onPress={() => sound && play(sound)} style={styles.sound}>
          <Text kind="label" tone={own ? "onColor" : "action"}>
            🎤 Voice Note
          </Text>
        </Press>
      ) : undefined,
    }),
    [play],
  );

  // The way on opens either when the assistant says it knows enough or once `ENOUGH` messages
  // stand in the talk. Progress shows strictly between the ends: question 3 of 5 fills 0.6 of the
  // bar, while question 5 of 5 shows no bar.
  return (
    <ChatScreen
      talk={talk}
      icon="🩺"
      typing="The assistant is writing..."
      look={look}
      title="AI Zidezu Assistant"
      onBack={onBack}
      bar={
        symptomsExtracted.length || isUrgent ? (
          <View style={styles.bar}>
            {symptomsExtracted.length ? (
              <Strip>
                <Text kind="small" tone="dim">
                  Detected symptoms:
                </Text>
                {symptomsExtracted.map((symptom) => (
                  <Badge key={symptom} tone="action" text={symptom} />
                ))}
              </Strip>
            ) : null}
            {isUrgent ? (
              <Notice icon="⚠️" tone="emergency" text="Your symptoms may require urgent attention" />
            ) : null}
          </View>
        ) : null
      }
      above={
        known.shouldSummarize || talk.messages.length >= ENOUGH ? (
          <Button title="Continue to Select Doctor →" onPress={onContinue} disabled={talk.busy} />
        ) : null
      }
      input={{ label: "Type your message...", waits: true, onRecord: record, recording: recorder.recording }}
    >
      {questionNumber > 0 && questionNumber < totalQuestions ? (
        <View style={styles.progress}>
          <Text kind="small" tone="dim">
            Question {questionNumber} of {totalQuestions}
          </Text>
          <Progress label="Questions" value={questionNumber / totalQuestions} fill={color.good} />
        </View>
      ) : null}
      {quickReplies.length && !talk.busy ? (
        <View>
          <Replies strip label="Quick options:" options={quickReplies} onPress={talk.say} />
          <Text kind="tiny" tone="dim">
            (or type your own answer)
          </Text>
        </View>
      ) : null}
    </ChatScreen>
  );
}

/**
 * `flex-start` keeps the voice button as wide as its words instead of stretching it across its
 * container.
 */
const styles = StyleSheet.create({
  bar: { gap: space.s },
  progress: { gap: space.xs },
  sound: { alignSelf: "flex-start" },
});
