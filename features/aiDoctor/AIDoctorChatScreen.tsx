import { useMemo, useRef } from "react";
import { ask } from "@/platform/request";
import { useParams } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import { ANSWERS_WITHIN, saidNow, useTalk } from "@/widgets/chat/useTalk";
import { Badge } from "@/widgets/kit/Badge";
import { Replies } from "@/widgets/kit/Replies";
import { Text } from "@/widgets/kit/Text";

const WELCOME = `Hello! I'm AI Doctor Yorva Zidezu, your health assistant. 🩺

I can help you with:
• Understanding health conditions
• Explaining medical terms
• General wellness advice
• Discussing your screening results
• Answering health-related questions

How can I assist you today?

⚠️ Remember: I'm an AI assistant and cannot replace professional medical advice.`;

const QUICK_QUESTIONS = [
  "What does high blood pressure mean?",
  "Tips for better sleep",
  "Signs of dehydration",
  "How to reduce stress?",
];

/** Questions and answers, also about one screening. */
export function AIDoctorChatScreen() {
  const { screening_id } = useParams("screening_id");
  // Another screening is another conversation.
  return <Questions key={screening_id} screening={screening_id} />;
}

function Questions({ screening }: { screening: string | undefined }) {
  const user_id = useUserId();
  /** Given with the first answer. */
  const session = useRef<string>(null);
  const opening = useMemo(
    () => [
      saidNow("welcome", WELCOME),
      ...(screening
        ? [
            saidNow(
              "context",
              `I can see you have a recent screening (ID: ${screening}). Feel free to ask me about the results or any concerns you might have!`,
            ),
          ]
        : []),
    ],
    [screening],
  );
  const talk = useTalk(opening, {
    name: `doctor ${screening ?? ""}`,
    sorry: "Sorry, I encountered an error. Please try again.",
    async answer(message, key) {
      const context = screening ? { screening_id: screening } : undefined;
      const body = { user_id: user_id!, message, session_id: session.current, context };
      const answer = await ask("POST /api/ai-doctor/chat", { body, key, timeout: ANSWERS_WITHIN });
      session.current ??= answer.session_id;
      return [{ ...saidNow(`${key}-ai`, answer.response), at: answer.timestamp }];
    },
  });

  return (
    <ChatScreen
      talk={talk}
      icon="🤖"
      typing="AI Doctor is typing..."
      mark={<Text kind="large">🩺</Text>}
      title="AI Doctor Chat"
      subtitle="Ask health questions"
      right={<Badge tone="good" text="🟢 Online" />}
      input={{ label: "Type your health question..." }}
      note={
        <Text kind="tiny" tone="dim" center>
          AI responses are for informational purposes only.
        </Text>
      }
    >
      {talk.messages.length > 2 ? null : (
        <Replies label="Quick Questions" options={QUICK_QUESTIONS} onPress={talk.setText} />
      )}
    </ChatScreen>
  );
}
