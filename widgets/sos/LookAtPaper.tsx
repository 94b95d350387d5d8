import { Card } from "../kit/Card";
import { Text } from "../kit/Text";
import { HelpNow } from "./HelpNow";

/** Asks about values that may be grave, before what is surely normal. */
export function LookAtPaper({ questions }: { questions: readonly string[] }) {
  if (!questions.length) return null;
  const isForNow = questions.some((question) => question.includes("Go to a hospital now"));
  return isForNow ? (
    <HelpNow title="Check this now" steps={questions} />
  ) : (
    <Card title="❓ Check this today">
      {questions.map((question) => (
        <Text key={question}>{question}</Text>
      ))}
    </Card>
  );
}
