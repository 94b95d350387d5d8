/*
 * Lists guided exercises, filtered by category, and opens the player over the list when one is
 * tapped. The category chip goes into the query, so the server does the filtering and a change of
 * chip is a new request. Whether the player shows depends solely on the exercise held in state: a
 * tap on a card sets it and closing clears it. The player is unmounted in between, and so each
 * exercise starts at its first step.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { capital } from "@/domain/text";
import type { ExerciseCategory, MindfulnessExercise } from "@/domain/wellness";
import { space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { ExercisePlayer } from "./ExercisePlayer";

/**
 * "all" exists for the chips alone. The other ids are sent to the server as they stand, so they
 * have to be values of ExerciseCategory, which the type enforces; the labels may be reworded
 * freely.
 */
const EXERCISE_CATEGORIES: readonly { id: "all" | ExerciseCategory; label: string; icon: string }[] = [
  { id: "all", label: "All", icon: "🎯" },
  { id: "Breathing", label: "Breathing", icon: "🌬️" },
  { id: "Meditation", label: "Meditation", icon: "🧘" },
  { id: "Body Scan", label: "Body Scan", icon: "🫁" },
  { id: "Gratitude", label: "Gratitude", icon: "🙏" },
];

/**
 * Icon and background are optional in the data and fall back to 🧘 and a pale grey. The tint is
 * transparent so that the icon stands on the exercise's own color.
 */
const ExerciseCard = ({ exercise, onStart }: { exercise: MindfulnessExercise; onStart: () => void }) => (
  <Card
    icon={exercise.icon ?? "🧘"}
    tint="transparent"
    title={exercise.title}
    subtitle={exercise.category}
    right={<Badge text={`${exercise.duration_minutes} min`} />}
    onPress={onStart}
    style={{ backgroundColor: exercise.background_color ?? "#f8fafc" }}
  >
    <Text>{exercise.description}</Text>
    <View style={styles.foot}>
      <Text kind="small">{capital(exercise.difficulty)}</Text>
      <Text kind="label" tone="action">
        Tap to start →
      </Text>
    </View>
  </Card>
);

/** Guided exercises for a few quiet minutes. */
export function MindfulnessExercises() {
  // The type is drawn from the ids in the list above, so a new category there is accepted here
  // without another change.
  const [category, setCategory] = useState<(typeof EXERCISE_CATEGORIES)[number]["id"]>("all");
  // "all" is turned into an empty query, because it is no category that an exercise could have.
  // "Breathing" gives { category: "Breathing" }.
  const load = useAnswer(
    "GET /api/wellness/exercises",
    { query: category === "all" ? {} : { category } },
    { take: "exercises", doing: "fetching exercises", steady: true },
  );
  // Holds the whole exercise and not its id, so the player does not need to find it again in a
  // list that may have been loaded anew.
  const [playing, setPlaying] = useState<MindfulnessExercise>();

  return (
    <>
      <Screen title="🧘 Mindfulness" subtitle="Breathe, relax, be present">
        <Chips
          strip
          label="Kind of exercise"
          options={EXERCISE_CATEGORIES}
          value={category}
          onChange={setCategory}
        />
        <Loaded load={load} failed="The exercises could not be loaded.">
          {(exercises) =>
            exercises.map((exercise) => (
              <ExerciseCard key={exercise.id} exercise={exercise} onStart={() => setPlaying(exercise)} />
            ))
          }
        </Loaded>
      </Screen>
      {playing ? <ExercisePlayer exercise={playing} onClose={() => setPlaying(undefined)} /> : null}
    </>
  );
}

/**
 * Difficulty and call to action stand at opposite ends of the line, and wrap when large type
 * leaves no room for both.
 */
const styles = StyleSheet.create({
  foot: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", gap: space.s },
});
