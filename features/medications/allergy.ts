import { ALLERGIC } from "@/domain/medication";
import type { AlertButton } from "@/platform/alert";
import { detailOf, RequestError } from "@/platform/request";

/** For `send`, after a refusal: whoever is allergic to a medicine is asked before they are reminded to take it. */
export const askIfAllergic = (error: unknown, addAnyway: () => void, leaveOut?: () => void) =>
  error instanceof RequestError && error.status === ALLERGIC
    ? ([
        "Not Added: Allergy",
        detailOf(error, ""),
        [
          { text: "Do Not Add", style: "cancel", onPress: leaveOut },
          { text: "Add Anyway", style: "destructive", onPress: addAnyway },
        ] as AlertButton[],
      ] as const)
    : undefined;
