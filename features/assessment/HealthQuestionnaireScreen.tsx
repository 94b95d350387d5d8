/*
 * Runs the five-step questionnaire for one person and hands the finished form to submission. What
 * is known beforehand, from the profile or the route, is kept apart from what the person has
 * touched; the two are merged into `form` on rendering, and edits go to the draft alone. The draft
 * also holds the step number, so moving between steps is just another draft change. The hooks have
 * to stay above the early return for a draft that is not there yet.
 */
import { type Text as NativeText, StyleSheet, View } from "react-native";
import { showAlert } from "@/platform/alert";
import { useBackButton } from "@/platform/backButton";
import { color, radius, space } from "@/platform/theme";
import { useDraft } from "@/services/draft";
import { useParams } from "@/services/navigation";
import { useProfile } from "@/services/profile";
import { useUserId } from "@/stores/auth";
import { HomeButton } from "@/widgets/frame/HomeButton";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Progress } from "@/widgets/kit/Progress";
import { Screen } from "@/widgets/kit/Screen";
import { Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { useCheck } from "@/widgets/kit/useCheck";
import { useStep } from "@/widgets/kit/useStep";
import { BodyStep } from "./BodyStep";
import { answersIn, isHeight, isWeight, isWithin, type QuestionnaireForm, questionnaireFormOf } from "./form";
import { HistoryStep, LifestyleStep, MentalStep, PhysicalStep } from "./HabitSteps";
import { useSubmission } from "./useSubmission";

/**
 * The draft stores a position in this list, and leaving position 0 runs the body checks, so that
 * entry must stay first. It has no `Step` because `BodyStep` needs extra props. Icons are used as
 * keys and must differ.
 */
const STEPS = [
  { icon: "👤", title: "Basic Information", subtitle: "Tell us about yourself" },
  { icon: "🏃", title: "Lifestyle Habits", subtitle: "Your daily routines matter", Step: LifestyleStep },
  { icon: "💊", title: "Physical Zidezu", subtitle: "Current health conditions", Step: PhysicalStep },
  { icon: "🧠", title: "Mental Wellness", subtitle: "How are you feeling?", Step: MentalStep },
  { icon: "🎯", title: "History & Goals", subtitle: "Final step!", Step: HistoryStep },
];

interface Draft {
  /** Counted from 0. */
  step: number;
  /** Only what the person has touched. */
  answered: Partial<QuestionnaireForm>;
}

const empty: Draft = { step: 0, answered: {} };

/** Five steps about somebody's health: the user's, or that of one of the family. */
export function HealthQuestionnaireScreen() {
  const params = useParams(
    "familyMemberId",
    "familyMemberName",
    "familyMemberRelation",
    "familyMemberAge",
    "familyMemberGender",
  );
  const { familyMemberId, familyMemberName: name = "Family Member" } = params;
  // A missing id and "self" both mean the user.
  const member = familyMemberId && familyMemberId !== "self" ? { id: familyMemberId, name } : undefined;
  const userId = useUserId();
  // A hook can't be skipped, so for a family member it is called with undefined instead of the
  // user's id; that person's age and gender come from the route.
  const profile = useProfile(member ? undefined : userId);
  // One draft per person: "questionnaire self" for the user, and the member's id in place of
  // "self" for a relative, so their answers don't mix.
  const { draft, change, forget, beginAnew, isOld } = useDraft(
    `questionnaire ${member?.id ?? "self"}`,
    empty,
  );
  const { busy, submit } = useSubmission(member, forget);

  const { step, answered } = draft ?? empty;
  // Until the user's profile arrives, this falls back to the route values or empty strings. It is
  // worked out afresh on rendering, so a late profile can still supply its answers.
  const known =
    !member && profile.data
      ? answersIn(profile.data)
      : { age: params.familyMemberAge ?? "", gender: params.familyMemberGender ?? "" };
  const form = questionnaireFormOf(known, answered);
  // Builds on the `now` it is handed, not on the draft of this render, so two quick edits don't
  // overwrite one another. The merge is shallow: a list is replaced whole.
  const answer = (answers: Partial<QuestionnaireForm>) =>
    change((now) => ({ ...now, answered: { ...now.answered, ...answers } }));
  const askToBeginAnew = () =>
    showAlert("Begin anew?", "Your answers from last time will be removed.", [
      { text: "Cancel", style: "cancel" },
      { text: "Begin anew", style: "destructive", onPress: beginAnew },
    ]);
  const go = (step: number) => change((now) => ({ ...now, step }));
  // The first step has nothing before it: the Back button is left out and `useBackButton` gets
  // undefined.
  const back = step ? () => go(step - 1) : undefined;
  useBackButton(back);
  const top = useStep<NativeText>(STEPS[step]!.title);

  // An entry is either false or the message to show. Weight is judged together with height, so a
  // new height can change the verdict on the weight.
  const check = useCheck({
    age: !isWithin(form.age, 0, 120) && "Please enter the age in years.",
    height:
      !isHeight(form.height) &&
      (form.heightUnit === "cm"
        ? "Please enter the height in centimetres, or choose feet and inches."
        : "Please check the height."),
    weight: !isWeight(form.weight, form.height) && "Please check the weight in kilograms.",
  });
  // Looks for presence, not sense: an age of "999" enables Next, and its value is weighed against
  // 0 and 120 on pressing.
  const canProceed = step > 0 || !!(form.age && form.gender && form.height && form.weight);
  // `||` skips the body check on later steps. Next is not drawn on the last step, so `step + 1`
  // stays inside `STEPS`.
  const next = () => (step > 0 || check.passes("Please check")) && go(step + 1);

  const title = member ? `${name}'s Assessment` : "Zidezu Assessment";
  if (!draft)
    return (
      <Screen title={title}>
        <Loading />
      </Screen>
    );
  const { icon, title: heading, subtitle, Step } = STEPS[step]!;
  const isLast = step === STEPS.length - 1;
  // With five steps, step 0 gives a progress of 0.2 and step 4 gives 1. `submit` gets the merged
  // form, known values included.
  return (
    <Screen
      title={title}
      right={<HomeButton />}
      part={`${step}`}
      bar={
        <View style={styles.bar}>
          <Progress label={`Step ${step + 1} of ${STEPS.length}`} value={(step + 1) / STEPS.length} />
          <View aria-hidden style={styles.strip}>
            {STEPS.map(({ icon }, i) => (
              <View key={icon} style={[styles.mark, i <= step && styles.reached]}>
                <Text allowFontScaling={false}>{icon}</Text>
              </View>
            ))}
          </View>
        </View>
      }
      footer={
        <View style={styles.buttons}>
          {back ? <Button kind="outline" title="← Back" onPress={back} /> : null}
          {isLast ? (
            <Button
              title="🔍 Analyze My Zidezu"
              busy={busy}
              onPress={() => submit(form)}
              style={styles.main}
            />
          ) : (
            <Button title="Next →" disabled={!canProceed} onPress={next} style={styles.main} />
          )}
        </View>
      }
    >
      {member ? (
        <Card icon="👨‍👩‍👧" title={name} subtitle={params.familyMemberRelation ?? "Family Member"} />
      ) : null}
      {isOld ? (
        <Notice
          icon="📝"
          text="Your answers from last time are still here."
          right={<Button small kind="outline" title="Begin anew" onPress={askToBeginAnew} disabled={busy} />}
        />
      ) : null}
      <View>
        <Text ref={top} kind="heading">{`${icon} ${heading}`}</Text>
        <Text kind="small" tone="dim">
          {subtitle}
        </Text>
      </View>
      {Step ? (
        <Step form={form} change={answer} />
      ) : (
        <BodyStep form={form} change={answer} check={check} isPrefilled={!member && !!known.age} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { gap: space.s },
  strip: { flexDirection: "row", justifyContent: "space-between" },
  mark: { paddingHorizontal: space.m, paddingVertical: 2, borderRadius: radius.round, opacity: 0.4 },
  reached: { opacity: 1, backgroundColor: color.actionTint },
  buttons: { flexDirection: "row", gap: space.m },
  main: { flex: 1 },
});
