import { type Href, router } from "expo-router";
import { useEffect, useRef, useState } from "react";
import { Modal, type Text as NativeText, StyleSheet, View } from "react-native";
import { displayName } from "@/domain/user";
import { useReducedMotion } from "@/platform/motion";
import { say } from "@/platform/speech";
import { color, radius, space } from "@/platform/theme";
import { markDailyCheckinShown, shouldShowDailyCheckin } from "@/services/dailyCheckin";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";
import { logMood } from "./calls";
import { greeting } from "./greeting";

const MOODS = [
  { mood: "Great", emoji: "😄", colour: "#2E7D32", good: true },
  { mood: "Good", emoji: "🙂", colour: "#4CAF50", good: true },
  { mood: "Okay", emoji: "😐", colour: "#FF9800", good: false },
  { mood: "Not Great", emoji: "😟", colour: "#F57C00", good: false },
  { mood: "Unwell", emoji: "🤒", colour: "#D32F2F", good: false },
] as const;

const APPEARS_AFTER = 2500;

interface Props {
  userId: string | undefined;
  /** Something more important is going on; the question waits. */
  wait: boolean;
}

/** Once a day: how are you? A good answer is logged, any other leads to the assistant. */
export function CheckinPrompt({ userId, wait }: Props) {
  const user = useAuthStore((state) => state.user);
  const reduced = useReducedMotion();
  const [due, setDue] = useState(false);
  const heading = useRef<NativeText>(null);
  const visible = due && !wait;

  useEffect(() => {
    if (!userId) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let gone = false;
    shouldShowDailyCheckin().then((show) => {
      if (show && !gone) timer = setTimeout(() => setDue(true), APPEARS_AFTER);
    });
    return () => {
      gone = true;
      clearTimeout(timer);
    };
  }, [userId]);

  useEffect(() => {
    if (visible) say(heading.current);
  }, [visible]);

  const dismiss = async () => {
    await markDailyCheckinShown();
    setDue(false);
  };

  const answer = async ({ mood, emoji, good }: (typeof MOODS)[number]) => {
    await dismiss();
    const feeling = mood.toLowerCase();
    if (good) logMood(userId!, feeling, emoji);
    else {
      const initialMessage = `I'm feeling ${feeling} today ${emoji}`;
      router.push({ pathname: "/main/dr-zivanta", params: { initialMessage } } as unknown as Href);
    }
  };

  const title = greeting(new Date().getHours(), displayName(user));
  return (
    <Modal visible={visible} transparent animationType={reduced ? "none" : "fade"} onRequestClose={dismiss}>
      <View style={styles.backdrop}>
        <View role="dialog" aria-label={title} style={styles.card}>
          <Text aria-hidden style={styles.icon}>
            🩺
          </Text>
          <Text ref={heading} kind="heading" center>
            {title}
          </Text>
          <Text tone="dim" center>
            How are you feeling today?
          </Text>
          <View style={styles.moods}>
            {MOODS.map((entry) => (
              <Press
                key={entry.mood}
                label={entry.mood}
                onPress={() => answer(entry)}
                style={[styles.mood, { borderColor: entry.colour }]}
              >
                <Text allowFontScaling={false} style={styles.face}>
                  {entry.emoji}
                </Text>
                <Text kind="tiny" center>
                  {entry.mood}
                </Text>
              </Press>
            ))}
          </View>
          <Button kind="plain" title="Maybe later" onPress={dismiss} />
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: space.l,
    backgroundColor: color.backdrop,
  },
  card: {
    width: "100%",
    maxWidth: 400,
    gap: space.s,
    padding: space.l,
    paddingTop: space.xxl,
    borderRadius: radius.sheet,
    backgroundColor: color.card,
  },
  icon: { fontSize: 40, lineHeight: 52, textAlign: "center" },
  moods: { flexDirection: "row", gap: space.xs + 2, marginTop: space.m },
  mood: {
    flex: 1,
    alignItems: "center",
    justifyContent: "flex-start",
    minHeight: 88,
    gap: 2,
    paddingTop: space.s,
    borderRadius: radius.small + 2,
    borderWidth: 1.5,
  },
  face: { fontSize: 28, lineHeight: 38 },
});
