import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { InsurancePolicyAnalysis } from "@/domain/insurance";
import { emergenciesAsked } from "@/domain/insuranceQuestions";
import { IN_DANGER } from "@/domain/symptoms/firstWords";
import { newId } from "@/platform/id";
import { ask } from "@/platform/request";
import { space } from "@/platform/theme";
import { saidNow, useTalk } from "@/widgets/chat/useTalk";
import { Bubble, Typing } from "@/widgets/kit/Bubble";
import { Card } from "@/widgets/kit/Card";
import { ChatInput } from "@/widgets/kit/ChatInput";
import { Replies } from "@/widgets/kit/Replies";
import { Text } from "@/widgets/kit/Text";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { useListening } from "@/widgets/sos/useListening";

const SUGGESTIONS = [
  "What's my coverage limit?",
  "Is maternity covered?",
  "How do I file a claim?",
  "What are the exclusions?",
];

interface Props {
  userId: string;
  policy: InsurancePolicyAnalysis;
  documentUrl?: string;
}

const none: [] = [];

/** Questions about the stored policy, and what it says to them. */
export function AssistantSection({ userId, policy, documentUrl }: Props) {
  const isListening = useListening();
  const scroller = useRef<ScrollView>(null);
  const lastQuestion = useRef(0);
  const { messages, busy, text, setText, say, again } = useTalk(none, {
    sorry: "Sorry, I encountered an error processing your question. Please try again.",
    async answer(question, key) {
      const body = {
        userId,
        question,
        insuranceDetails: policy,
        policyDocumentUrl: documentUrl ?? null,
      };
      const { answer } = await ask("POST /api/insurance/ask-question", { body, key });
      return [saidNow(newId(), answer)];
    },
  });
  const asked = messages.flatMap(({ own, text }) => (own ? text : []));

  return (
    <Card title="🤖 AI Insurance Assistant" subtitle="Ask anything about your policy">
      {messages.length ? (
        <ScrollView
          ref={scroller}
          nestedScrollEnabled
          // A long answer is read from its beginning.
          onContentSizeChange={() => scroller.current?.scrollTo({ y: lastQuestion.current })}
          style={styles.talk}
          contentContainerStyle={styles.messages}
        >
          {messages.map((message) => (
            <View
              key={message.id}
              onLayout={({ nativeEvent: { layout } }) => {
                if (message.own) lastQuestion.current = Math.max(lastQuestion.current, layout.y);
              }}
            >
              <Bubble
                own={message.own}
                icon={message.own ? undefined : "🤖"}
                text={message.text}
                urgent={message.urgent}
                onRetry={message.failed ? () => again(message) : undefined}
              />
            </View>
          ))}
          {busy ? <Typing icon="🤖" label="Thinking..." /> : null}
        </ScrollView>
      ) : (
        <>
          <Text>💬 Ask me anything about your insurance policy!</Text>
          <Replies label="Try asking:" options={SUGGESTIONS} onPress={setText} />
        </>
      )}
      <ChatInput
        label="Ask about your policy..."
        value={text}
        onChange={setText}
        onSend={() => say(text.trim())}
        busy={busy}
      />
      {/* Above the input, the second tap of two on "Send" would fall on the SOS. */}
      {(isListening && emergenciesAsked(asked).length) || messages.at(-1)?.text === IN_DANGER ? (
        <HelpButtons />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  talk: { maxHeight: 400 },
  messages: { gap: space.m },
});
