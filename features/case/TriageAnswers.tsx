import { StyleSheet, View } from "react-native";
import { clockTime } from "@/domain/date";
import type { TriageAnswer } from "@/domain/emergency";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";
import { LiveBadge } from "./LiveBadge";

/** What the paramedic already knows from the patient. */
export function TriageAnswers({ answers = [] }: { answers?: TriageAnswer[] }) {
  if (!answers.length) return null;
  const sentAt = answers[0]?.answered_at;
  return (
    <Card
      title="📋 Patient Triage Responses"
      subtitle={`AI-generated assessment — ${answers.length} questions answered`}
      right={<LiveBadge />}
    >
      {answers.map(({ question_id, question, selected_option }, i) => (
        <View key={question_id} style={styles.answer}>
          <Badge text={`Q${i + 1}`} tone="action" />
          <View style={styles.words}>
            <Text kind="small" tone="dim">
              {question}
            </Text>
            <Text kind="strong">▸ {selected_option}</Text>
          </View>
        </View>
      ))}
      {sentAt ? (
        <Text kind="small" tone="dim">
          Submitted {clockTime(sentAt)}
        </Text>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  answer: { flexDirection: "row", alignItems: "flex-start", gap: space.m },
  words: { flex: 1, gap: 2 },
});
