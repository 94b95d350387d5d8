import { router } from "expo-router";
import { useEffect, useState } from "react";
import { Animated, ScrollView, StyleSheet, View } from "react-native";
import { displayName } from "@/domain/user";
import { useBackButton } from "@/platform/backButton";
import { useEntrance } from "@/platform/motion";
import { color, column, radius, space } from "@/platform/theme";
import { markDailyCheckinShown, shouldShowDailyCheckin } from "@/services/dailyCheckin";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Grid } from "@/widgets/kit/Grid";
import { Text } from "@/widgets/kit/Text";
import { Tile } from "@/widgets/kit/Tile";
import { useArmed } from "@/widgets/kit/useArmed";
import { logMood } from "./calls";
import { greeting } from "./greeting";

const MOODS = [
  { mood: "Great", emoji: "😄", colour: "#2E7D32", good: "great" },
  { mood: "Good", emoji: "🙂", colour: "#4CAF50", good: "good" },
  { mood: "Okay", emoji: "😐", colour: "#FF9800", good: undefined },
  { mood: "Not Great", emoji: "😟", colour: "#F57C00", good: undefined },
  { mood: "Unwell", emoji: "🤒", colour: "#D32F2F", good: undefined },
] as const;

const APPEARS_AFTER = 2500;

interface Props {
  userId: string | undefined;
  /** Something more important is going on; the question waits. */
  wait: boolean;
}

/**
 * Once a day: how are you? A good answer is logged, any other leads to the assistant. It stands below the page and
 * covers none of it, as somebody may be reaching for the SOS button.
 */
export function CheckinPrompt({ userId, wait }: Props) {
  const user = useAuthStore((state) => state.user);
  const [due, setDue] = useState(false);
  const visible = due && !wait;
  /** It comes unasked: a tap meant for what it covers must not answer it. */
  const asleep = useArmed(visible ? "asked" : "");
  const shown = useEntrance(visible, 220);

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

  const dismiss = async () => {
    await markDailyCheckinShown();
    setDue(false);
  };

  useBackButton(visible ? dismiss : undefined);

  const answer = async ({ mood, emoji, good }: (typeof MOODS)[number]) => {
    await dismiss();
    if (good) logMood(userId!, good, emoji);
    else {
      const initialMessage = `I'm feeling ${mood.toLowerCase()} today ${emoji}`;
      router.push({ pathname: "/main/dr-zivanta", params: { initialMessage } });
    }
  };

  const title = greeting(new Date().getHours(), displayName(user));
  if (!visible) return null;
  return (
    <Animated.View role="group" aria-label={title} style={[styles.panel, { opacity: shown }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <View aria-live="polite">
          <Text kind="heading" center>
            🩺 {title}
          </Text>
          <Text tone="dim" center>
            How are you feeling today?
          </Text>
        </View>
        <View style={asleep}>
          <Grid columns={5}>
            {MOODS.map((entry) => (
              <Tile
                key={entry.mood}
                icon={entry.emoji}
                title={entry.mood}
                kind="tiny"
                accent={entry.colour}
                onPress={() => answer(entry)}
              />
            ))}
          </Grid>
        </View>
        <Button kind="plain" title="Maybe later" onPress={dismiss} />
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    maxHeight: "45%",
    backgroundColor: color.card,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    boxShadow: "0 -4px 16px rgba(22, 32, 42, 0.12)",
  },
  content: { ...column, gap: space.s, paddingHorizontal: space.l, paddingTop: space.l },
});
