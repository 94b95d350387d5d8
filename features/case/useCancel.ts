import type { EmergencyCase } from "@/domain/emergency";
import { showAlert } from "@/platform/alert";
import { storage } from "@/platform/storage";
import { goHome } from "@/services/navigation";
import { useWork } from "@/services/work";
import { cancelCase } from "./calls";
import { wordsFor } from "./words";

/** Asks once more, cancels, and leads home. */
export function useCancel(record: EmergencyCase, onCancelled: () => void) {
  const { title, question, done } = wordsFor(record).cancel;
  const { busy, send, isShown } = useWork();

  const cancel = () =>
    send(async () => {
      await cancelCase(record._id);
      // Home then forgets the case without waiting for the backend.
      await storage.set("case_cancelled", String(Date.now())).catch(() => {});
      onCancelled();
      const leave = () => isShown() && goHome();
      showAlert("Cancelled", done, [{ text: "OK", onPress: leave }]);
    }, "Failed to cancel case");

  const ask = () =>
    showAlert(title, question, [
      { text: "No", style: "cancel" },
      { text: "Yes, Cancel", style: "destructive", onPress: cancel },
    ]);

  return { title, ask, busy };
}
