import { type PastInteraction, type PastInteractions, VISIT_KINDS } from "@/domain/teleconsultation";

export type Step =
  "triage" | "past-interactions" | "ai-chat" | "specialty-selection" | "doctor-selection" | "booking";

/** Names one visit of the screen to the backend. */
export const newSessionId = () =>
  `tc-${Date.now()}-${Array.from({ length: 9 }, () => Math.floor(Math.random() * 36).toString(36)).join("")}`;

/** All past visits, newest first. */
export const inOrder = (visits: PastInteractions): PastInteraction[] =>
  VISIT_KINDS.flatMap((kind) => visits[kind] ?? []).sort((a, b) => Date.parse(b.date) - Date.parse(a.date));

/** Where "←" leads from each step, whatever road led there; nothing leaves the screen. */
export const stepBefore = (step: Step, isFollowUp: boolean): Step | undefined =>
  ({
    triage: undefined,
    "past-interactions": "triage" as const,
    "ai-chat": isFollowUp ? ("past-interactions" as const) : ("triage" as const),
    "specialty-selection": "ai-chat" as const,
    "doctor-selection": "specialty-selection" as const,
    booking: "doctor-selection" as const,
  })[step];
