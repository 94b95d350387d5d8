import { showAlert } from "@/platform/alert";
import { openCase } from "@/services/navigation";
import { useActiveCase } from "@/services/sos/activeCase";
import { useUserId } from "@/stores/auth";

/**
 * Before help is called: where some is on its way already, only the person knows whether somebody else needs it too.
 * `leave` closes what would lie over the case.
 */
export function useCallOnce(leave?: () => void) {
  const { confirmedCase } = useActiveCase(useUserId());
  return (callHelp: () => void) => {
    const running = confirmedCase();
    if (!running) return callHelp();
    showAlert("Help Is Already on Its Way", "Does somebody else need an ambulance too?", [
      {
        text: "View Case",
        onPress: () => {
          leave?.();
          openCase(running._id);
        },
      },
      { text: "Call Another Ambulance", style: "destructive", onPress: callHelp },
      { text: "Cancel", style: "cancel" },
    ]);
  };
}
