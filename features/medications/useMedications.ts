import { useState } from "react";
import { dayOf } from "@/domain/date";
import { mayNotify } from "@/platform/notifications";
import { ask } from "@/platform/request";
import { allOf, keyOf, logged, useLoad } from "@/services/load";
import { scheduleMedicationReminders } from "@/services/notifications";
import { useUserId } from "@/stores/auth";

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
  // The day is no part of the keys: without a network, the page shows the last day that it saw, and names it.
  const schedule = useLoad(keyOf("GET /api/medications/:userId/schedule", { userId }), () =>
    ask("GET /api/medications/:userId/schedule", { userId: userId!, query: { date: dayOf(new Date()) } }),
  );
  const adherence = useLoad(keyOf("GET /api/medications/:userId/adherence", { userId }), () =>
    ask("GET /api/medications/:userId/adherence", {
      userId: userId!,
      query: { days: 7, date: dayOf(new Date()) },
    }),
  );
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
