import { useState } from "react";
import { mayNotify } from "@/platform/notifications";
import { ask } from "@/platform/request";
import { allOf, keyOf, logged, useAnswer, useLoad } from "@/services/load";
import { scheduleMedicationReminders } from "@/services/notifications";
import { useUserId } from "@/stores/auth";

const PERIOD = { days: 7 };

/** The person's medicines, today's doses, and how the last days went. Each list that arrives renews the reminders. */
export function useMedications() {
  const userId = useUserId();
  const [reminds, setReminds] = useState(true);
  const medications = useLoad(keyOf("GET /api/medications/:userId", { userId }, "medications"), async () => {
    const { medications } = await logged(
      "loading medications",
      ask("GET /api/medications/:userId", { userId: userId! }),
    );
    scheduleMedicationReminders(medications)
      .then(mayNotify)
      .then(setReminds, () => {});
    return medications;
  });
  const schedule = useAnswer("GET /api/medications/:userId/schedule", { userId });
  const adherence = useAnswer("GET /api/medications/:userId/adherence", { userId, query: PERIOD });
  return {
    medications,
    schedule,
    adherence,
    /** False where no reminder can come. */
    reminds,
    all: allOf({ medications, schedule, adherence }),
    /** After something has changed. */
    refresh: () => Promise.all([medications, schedule, adherence].map((load) => load.refresh())),
  };
}
