import { useMemo, useState } from "react";
import { StyleSheet } from "react-native";
import type { CompanionMessage } from "@/domain/assistant";
import { ask } from "@/platform/request";
import { allOf, useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import { ANSWERS_WITHIN, type Message, saidNow, useTalk } from "@/widgets/chat/useTalk";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { IconButton } from "@/widgets/kit/IconButton";
import { Replies } from "@/widgets/kit/Replies";
import { Failed } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

const QUICK_TOPICS = [
  "🩺 Check my symptoms",
  "💊 Medication questions",
  "🫀 Heart health tips",
  "🧠 Mental wellness",
  "🥗 Diet & nutrition advice",
  "😴 Sleep improvement",
  "🏃 Exercise guidance",
  "⚠️ When to see a doctor",
];

const HELPS_WITH = [
  "🩺 Symptom analysis & guidance",
  "💊 Medication information",
  "🫀 Chronic disease management",
  "🧠 Mental health support",
  "🥗 Nutrition & lifestyle advice",
  "⚕️ Preventive care recommendations",
];

const SORRY =
  "I'm sorry, I couldn't process your message right now. Please try again. If you're having a medical emergency, please use the SOS button.";

interface Conversation {
  /** The backend's; none for one that nothing was said in. */
  id: string | null;
  held: readonly Message[];
}

const NEW: Conversation = { id: null, held: [] };

/** A chat about health in words alone, which goes on where it stopped. */
export function HealthCompanionScreen() {
  const userId = useUserId();
  const { stored, load } = useStored(userId);
  /** Set with the first message or by "+": what arrives later changes nothing then. */
  const [begun, setBegun] = useState<Conversation>();
  const { id, held } = begun ?? stored ?? NEW;

  const talk = useTalk(held, {
    sorry: SORRY,
    async answer(message, key) {
      setBegun({ id, held });
      const body = { userId: userId!, message, sessionId: id };
      const { response, sessionId } = await ask("POST /api/health/companion/chat", {
        body,
        key,
        timeout: ANSWERS_WITHIN,
      });
      setBegun({ id: sessionId, held });
      return [saidNow(`${key}-answer`, response)];
    },
  });

  const startNewChat = () => {
    setBegun(NEW);
    talk.clear();
  };

  return (
    <ChatScreen
      talk={talk}
      icon="🤖"
      typing="Dr. Zivanta is writing"
      title="Dr. Zivanta"
      subtitle="🟢 AI Medical Expert"
      right={
        <IconButton icon="+" label="New chat" onPress={startNewChat} disabled={talk.busy} flush="right" />
      }
      input={{ label: "Ask me anything about your health...", waits: true }}
    >
      {talk.messages.length ? null : (
        <>
          <Failed load={load} text="Your earlier messages could not be loaded." />
          <Hero
            icon="👨‍⚕️"
            title="Hello! I'm Dr. Zivanta"
            text="I'm your AI Medical Expert with advanced clinical knowledge. I can help you with:"
          />
          <Card>
            {HELPS_WITH.map((line) => (
              <Text key={line}>{line}</Text>
            ))}
          </Card>
          <Text tone="emergency" center style={styles.note}>
            ⚠️ For medical emergencies, please use the SOS button or call emergency services immediately.
          </Text>
          {begun || !stored ? (
            <Replies
              strip
              label="Quick topics:"
              options={QUICK_TOPICS}
              onPress={(topic) => talk.say(topic.replace(/^\S+ /, ""))}
            />
          ) : null}
        </>
      )}
    </ChatScreen>
  );
}

/** What was said in the conversation that was used last. */
function useStored(userId: string | undefined) {
  const doing = "loading chat history";
  const sessions = useAnswer("GET /api/health/companion/sessions/:userId", { userId }, { doing });
  const id = sessions.data?.sessions[0]?.sessionId;
  const history = useAnswer(
    "GET /api/health/companion/history/:userId",
    { userId, query: id ? { session_id: id } : undefined },
    { doing },
  );
  const messages = history.data?.histories[0]?.messages;
  const stored = useMemo(
    (): Conversation | undefined => (id && messages ? { id, held: messages.map(asLine) } : undefined),
    [id, messages],
  );
  return { stored, load: allOf({ sessions, ...(id && { history }) }) };
}

const asLine = ({ role, content, timestamp }: CompanionMessage, at: number): Message => ({
  ...saidNow(String(at), content),
  own: role === "user",
  ...(timestamp && { at: timestamp }),
});

const styles = StyleSheet.create({ note: { fontStyle: "italic" } });
