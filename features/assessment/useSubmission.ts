/*
 * Gives a screen a `submit` for the assessment form and a `busy` flag. The answers are posted
 * first, and a failure there is put into words by the second function given to `send`. A member's
 * submission then ends with an alert; the user's own goes on to the profile, the fresh report and
 * the results screen.
 */
import { router, useNavigation } from "expo-router";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful } from "@/platform/request";
import { holdAnswer } from "@/services/load";
import { changeProfile } from "@/services/profile";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { assessmentRequestOf, profileWith, type QuestionnaireForm } from "./form";

const FAMILY = "/main/health-command-center/family-health";

/** Sends the answers, of the user or of a `member` of the family, and leads to what they came to. */
export function useSubmission(member: { id: string; name: string } | undefined, onSent: () => void) {
  const userId = useUserId();
  const navigation = useNavigation();
  const { busy, send, keyFor, isShown } = useWork();
  // A function, not a stored value, because the person may leave while the requests run; a late
  // answer must not pull them off another screen.
  const isInFront = () => isShown() && navigation.isFocused();

  const submit = (form: QuestionnaireForm) => {
    const body = assessmentRequestOf(form, userId, member?.id);
    return send(
      async () => {
        // Everything below waits for this, so a failed post leaves onSent uncalled and the profile
        // unchanged.
        await ask("POST /api/health/assess", { body, key: keyFor(body) });
        onSent();
        // This branch has to return before changeProfile, or a relative's age and weight would end
        // up in the user's own profile.
        if (member) {
          const text = `Zidezu assessment for ${member.name} has been submitted successfully!`;
          return showAlert("Assessment Complete", text, [
            { text: "OK", onPress: () => isInFront() && router.replace(FAMILY) },
          ]);
        }
        // By now the answers are accepted, so a failure here is only logged and does not make the
        // submission look failed.
        await changeProfile(userId!, (now) => profileWith(now, body.answers)).catch((error) =>
          console.error("Profile update error (non-blocking):", error),
        );
        // The report opens with the new result, not with the one before.
        await ask("GET /api/health/assessment/:userId", { userId: userId! })
          .then((answer) => holdAnswer("GET /api/health/assessment/:userId", { userId }, answer))
          .catch(() => {});
        if (isInFront()) router.replace("/main/health-results");
      },
      (error) =>
        detailOf(
          error,
          isUnsuccessful(error) ? "Failed to process assessment" : "Failed to submit assessment",
        ),
      "Assessment error:",
    );
  };
  return { busy, submit };
}
