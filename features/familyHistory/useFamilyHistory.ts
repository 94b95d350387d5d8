import { useRef, useState } from "react";
import type { FamilyHistoryMember } from "@/domain/familyHistory";
import { showAlert } from "@/platform/alert";
import { ask, withReason } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";

/** The relatives of the person. Each change sends the whole list, one after the other: an older never undoes a newer. */
export function useFamilyHistory() {
  const userId = useUserId();
  const history = useAnswer(
    "GET /api/health/family-history/:userId",
    { userId },
    { doing: "loading family history" },
  );
  /** What is not stored yet. */
  const [unsaved, setUnsaved] = useState<FamilyHistoryMember[]>();
  const newest = useRef(unsaved);
  const sending = useRef(Promise.resolve());
  const [waiting, setWaiting] = useState(0);

  const send = async (familyMembers: FamilyHistoryMember[]) => {
    // A newer list says all that this one would.
    if (newest.current !== familyMembers) return;
    try {
      const { geneticRiskFactors, healthScorePoints } = await ask("POST /api/health/family-history", {
        body: { userId: userId!, familyMembers },
      });
      history.set({ familyMembers, geneticRiskFactors });
      if (newest.current !== familyMembers) return;
      newest.current = undefined;
      setUnsaved(undefined);
      const points = healthScorePoints > 0 ? `\n\n+${healthScorePoints} Zidezu Score points earned!` : "";
      showAlert("✅ Family History Saved", `Family history saved successfully!${points}`);
    } catch (error) {
      console.error("Error saving family history:", error);
      if (newest.current === familyMembers)
        showAlert("Error", withReason("Failed to save family history", error));
    }
  };

  const save = (familyMembers: FamilyHistoryMember[]) => {
    newest.current = familyMembers;
    setUnsaved(familyMembers);
    setWaiting((count) => count + 1);
    sending.current = sending.current
      .then(() => send(familyMembers))
      .finally(() => setWaiting((count) => count - 1));
  };

  return {
    history,
    members: unsaved ?? history.data?.familyMembers ?? [],
    save,
    saving: waiting > 0,
    /** The last change did not arrive. */
    isUnsaved: !!unsaved && !waiting,
  };
}
