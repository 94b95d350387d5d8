import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { TriageAnswer, TriageQuestion } from "@/domain/emergency";
import { showAlert } from "@/platform/alert";
import { color, radius, space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Radios } from "@/widgets/kit/Radios";
import { Row } from "@/widgets/kit/Row";
import { reveal } from "@/widgets/kit/Scroller";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import { useArmed } from "@/widgets/kit/useArmed";
import { useStep } from "@/widgets/kit/useStep";

interface Props {
  /** Nothing while they are being made for this emergency. */
  questions?: TriageQuestion[];
  onSend: (answers: TriageAnswer[]) => Promise<unknown>;
}

/** Asks one thing at a time, so that the paramedic arrives prepared. */
export function TriageQuestions({ questions, onSend }: Props) {
  const [chosen, setChosen] = useState<Record<string, string>>({});
  const [shown, setShown] = useState(0);
  const { busy: sending, send } = useWork();
  const question = questions?.[shown];
  const asked = useStep<View>(`${shown}`);
  // The screen opens under a finger that has just confirmed the SOS, perhaps more than once.
  const asleep = useArmed(question?.id ?? "");

  const turnTo = (index: number) => {
    setShown(index);
    // What to do at once stands above the options, and must not stay out of sight.
    reveal(asked.current);
  };

  if (!questions)
    return (
      <Card title="🧠 AI Preliminary Assessment">
        <View style={styles.row}>
          <Spinner />
          <Text kind="small" tone="dim" style={styles.grow}>
            Generating questions based on your emergency...
          </Text>
        </View>
      </Card>
    );
  if (!question) return null;

  const complete = questions.every(({ id }) => chosen[id]);
  const last = shown === questions.length - 1;

  const submit = () => {
    if (!complete)
      return showAlert(
        "Please Answer All Questions",
        "Select an option for each question to help the paramedic.",
      );
    const answers = questions.map(({ id, question }) => ({
      question_id: id,
      question,
      selected_option: chosen[id]!,
    }));
    send(
      () => onSend(answers),
      () => "Failed to submit answers. Please try again.",
    );
  };

  return (
    <Card>
      <View style={styles.row}>
        {questions.map(({ id }, i) => (
          <View key={id} style={[styles.dot, i < shown && styles.done, i === shown && styles.now]} />
        ))}
        <Text kind="tiny" tone="dim">
          Question {shown + 1} of {questions.length}
        </Text>
      </View>
      <Row
        kind="heading"
        title="🧠 AI Preliminary Assessment"
        subtitle="Help the paramedic prepare — tap to answer"
      />
      <View
        ref={asked}
        accessible
        role="group"
        aria-label={[question.question, ...(question.help ?? [])].join(" ")}
        style={styles.asked}
      >
        <Text kind="strong">
          Q{shown + 1} {question.question}
        </Text>
        {question.help ? <Notice tone="emergency" icon="❗" lines={question.help} /> : null}
      </View>
      <View style={asleep}>
        <Radios
          hideLabel
          label={question.question}
          options={question.options}
          value={chosen[question.id]}
          onChange={(option) => setChosen({ ...chosen, [question.id]: option })}
          disabled={sending}
        />
      </View>
      <View style={styles.row}>
        {shown > 0 ? (
          <Button kind="plain" title="← Previous" disabled={sending} onPress={() => turnTo(shown - 1)} />
        ) : null}
        <Button
          title={last ? "📤 Send to Paramedic" : "Next →"}
          disabled={last ? !complete : !chosen[question.id]}
          busy={sending}
          onPress={last ? submit : () => turnTo(shown + 1)}
          style={styles.forward}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  asked: { gap: space.m },
  grow: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: radius.round, backgroundColor: color.line },
  done: { backgroundColor: color.good },
  now: { width: 10, height: 10, backgroundColor: color.action },
  forward: { marginLeft: "auto" },
});
