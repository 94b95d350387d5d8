import type { ParamedicSubscription, VisitFrequency } from "@/domain/paramedic";

export const frequencyText = (frequency: VisitFrequency, days: string) =>
  frequency.id === "short_term" ? `${frequency.label} (${days} days)` : frequency.label;

const STATUSES = {
  pending: { label: "Awaiting Assignment", tone: "care", color: "#FFA726" },
  assigned: { label: "Paramedic Assigned", tone: "action", color: "#42A5F5" },
  in_progress: { label: "In Progress", tone: "good", color: "#66BB6A" },
  completed: { label: "Completed", tone: undefined, color: "#78909C" },
  cancelled: { label: "Cancelled", tone: "emergency", color: "#EF5350" },
} as const;

/** How a status is called and coloured; one that is not known says its own name. */
export const planStatusOf = ({ status }: Pick<ParamedicSubscription, "status">) =>
  Object.hasOwn(STATUSES, status)
    ? STATUSES[status]
    : ({ label: status as string, tone: undefined, color: "#90A4AE" } as const);
