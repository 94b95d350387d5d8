/*
 * Runs the chat with the companion on top of `useTalk`. The conversation comes from what
 * `useStored` finds until the person writes or presses "+"; from then on `begun` decides. Each
 * answer goes out with the session's id, takes over the id that comes back and is added by
 * `keepSaid` to what the device holds, from which the next opening starts.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { ask } from "@/platform/request";
import { useUserId } from "@/stores/auth";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import { ANSWERS_WITHIN, saidNow, useTalk } from "@/widgets/chat/useTalk";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { IconButton } from "@/widgets/kit/IconButton";
import { Replies } from "@/widgets/kit/Replies";
import { Failed } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { type Conversation, keepSaid, useStored } from "./stored";

/**
 * Every entry needs an icon and a space in front: a tap removes the first word, so "🩺 Check my
 * symptoms" is sent as "Check my symptoms".
 */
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

const NEW: Conversation = { id: null, held: [] };

/** A chat about health in words alone, which goes on where it stopped. */
export function HealthCompanionScreen() {
  const userId = useUserId();
  const { stored, load } = useStored(userId);
  /** Set with the first message or by "+": what arrives later changes nothing then. */
  const [begun, setBegun] = useState<Conversation>();
  // While neither is there, the chat is an empty one without an id.
  const { id, held } = begun ?? stored ?? NEW;

  const talk = useTalk(held, {
    name: "companion",
    sorry: SORRY,
    async answer(message, key) {
      // Comes before the request, so that a history arriving during the wait cannot replace the
      // conversation being written in.
      setBegun({ id, held });
      // For the first message of a new chat the id is null; the answer brings the one to go on
      // with.
      const body = { userId: userId!, message, sessionId: id };
      const { response, sessionId } = await ask("POST /api/health/companion/chat", {
        body,
        key,
        timeout: ANSWERS_WITHIN,
      });
      // Without this the next message would go out with the old id. If the request fails, this
      // line and the next are not reached and nothing is kept.
      setBegun({ id: sessionId, held });
      // `!id` is true for a chat that had no id until now: it is kept from an empty list, while an
      // older one is added to what is held.
      keepSaid(userId!, sessionId, !id, [
        { role: "user", content: message },
        { role: "assistant", content: response },
      ]);
      return [saidNow(`${key}-answer`, response)];
    },
  });

  const startNewChat = () => {
    // `NEW`, not undefined, which would bring the stored conversation back.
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

const styles = StyleSheet.create({ note: { fontStyle: "italic" } });
