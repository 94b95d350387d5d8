import { useRef, useState } from "react";
import type { FamilyHistoryMember } from "@/domain/familyHistory";
import { showAlert } from "@/platform/alert";
import { ask, withReason } from "@/platform/request";
import { useDraft } from "@/services/draft";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { type Changes, changedBy } from "./changes";

const none: Changes = {};

/** The relatives of the person. The whole list is sent, one after the other: an older never undoes a newer. */
export function useFamilyHistory() {
  const userId = useUserId();
  const history = useAnswer(
    "GET /api/health/family-history/:userId",
    { userId },
    { doing: "loading family history" },
  );
  /** It is there again after the screen was left. */
  const { draft: unsaved = none, change, beginAnew } = useDraft("family history", none);
  const newest = useRef(unsaved);
  const sending = useRef(Promise.resolve());
  const [waiting, setWaiting] = useState(0);
  const { isShown } = useWork();

  const send = async (changes: Changes) => {
    // The newer ones hold all of these.
    if (newest.current !== changes) return;
    try {
      // Another phone, or the paper of a relative, may have added to the list since it was shown.
      const stored = await ask("GET /api/health/family-history/:userId", { userId: userId! });
      const familyMembers = changedBy(changes, stored.familyMembers);
      const { geneticRiskFactors, healthScorePoints } = await ask("POST /api/health/family-history", {
        body: { userId: userId!, familyMembers },
      });
      history.set({ familyMembers, geneticRiskFactors });
      if (newest.current !== changes) return;
      beginAnew();
      if (!isShown()) return;
      const points = healthScorePoints > 0 ? `\n\n+${healthScorePoints} Zidezu Score points earned!` : "";
      showAlert("✅ Family History Saved", `Family history saved successfully!${points}`);
    } catch (error) {
      console.error("Error saving family history:", error);
      if (newest.current === changes) showAlert("Error", withReason("Failed to save family history", error));
    }
  };

  const save = (changes: Changes = {}) => {
    const all = { ...unsaved, ...changes };
    newest.current = all;
    change(() => all);
    setWaiting((count) => count + 1);
    sending.current = sending.current.then(() => send(all)).finally(() => setWaiting((count) => count - 1));
  };

  const stored = history.data?.familyMembers ?? [];
  const members = changedBy(unsaved, stored);
  return {
    history,
    members,
    keep: (member: FamilyHistoryMember) => save({ [member.id]: member }),
    remove: (id: string) => save({ [id]: null }),
    saveAgain: () => save(),
    saving: waiting > 0,
    /** The last change did not arrive. One that was still on its way when the screen was left may have. */
    isUnsaved: !waiting && JSON.stringify(members) !== JSON.stringify(stored),
  };
}
