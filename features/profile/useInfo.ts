import { useNavigation } from "expo-router";
import { showAlert } from "@/platform/alert";
import { withReason } from "@/platform/request";
import { useDependents } from "@/services/dependents";
import { goBack } from "@/services/navigation";
import { changeProfile } from "@/services/profile";
import { useSubscription } from "@/services/subscription";
import { useWork } from "@/services/work";
import { withEdits } from "./profileForm";
import { useProfileForm } from "./useProfileForm";

/** What the Info tab shows. Held by the screen, so that a look at another tab changes nothing. */
export function useInfo(userId: string) {
  const draft = useProfileForm(userId);
  const dependents = useDependents(userId);
  const subscription = useSubscription(userId);
  const navigation = useNavigation();
  const { busy: saving, send } = useWork();

  const save = () =>
    send(
      async () => {
        await changeProfile(userId, withEdits(draft.edits, draft.shown.current));
        console.log("Profile saved");
        showAlert("Success", "Profile saved successfully!");
        // Whoever has gone on meanwhile is not taken back from there.
        if (navigation.isFocused()) goBack();
      },
      (error) => withReason("Failed to save profile", error),
      "Save error:",
    );

  return { userId, draft, dependents, subscription, saving, save };
}

export type Info = ReturnType<typeof useInfo>;
