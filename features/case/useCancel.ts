import { showAlert } from "@/platform/alert";
import { storage } from "@/platform/storage";
import { goHome } from "@/services/navigation";
import { useWork } from "@/services/work";
import { cancelCase } from "./calls";

/** Asks once more, cancels, and leads home. */
export function useCancel(id: string, onCancelled: () => void) {
  const { busy, send, isShown } = useWork();

  const cancel = () =>
    send(async () => {
      await cancelCase(id);
      // Home then forgets the case without waiting for the backend.
      await storage.set("case_cancelled", String(Date.now())).catch(() => {});
      onCancelled();
      const leave = () => isShown() && goHome();
      showAlert("Cancelled", "Your emergency request has been cancelled.", [{ text: "OK", onPress: leave }]);
    }, "Failed to cancel case");

  const ask = () =>
    showAlert("Cancel Emergency", "Are you sure you want to cancel this emergency request?", [
      { text: "No", style: "cancel" },
      { text: "Yes, Cancel", style: "destructive", onPress: cancel },
    ]);

  return { ask, busy };
}
