import type { WhoseQuestion } from "../medication";
import type {
  JourneyCreateRequest,
  JourneyMilestone,
  JourneyPhase,
  JourneySummary,
  JourneyTask,
  MomBabyJourney,
  PrescriptionParseRequest,
  PrescriptionParseResult,
  TaskCompletionRequest,
} from "../motherBaby";

/** People whose link the mother approved get her journeys after their own. */
export interface MotherBabyApi {
  /** The newest first. */
  "GET /api/mom-baby/dashboard/:userId": { answer: { journeys: JourneySummary[] } };
  "POST /api/mom-baby/journey/create": {
    query: { user_id: string };
    body: JourneyCreateRequest;
    answer: { current_week: number | null };
  };
  "GET /api/mom-baby/journey/:userId": { answer: { journeys: MomBabyJourney[] } };
  /** For a loss, or where the dates were wrong: nothing of the journey stays. */
  "DELETE /api/mom-baby/journey/:journeyId": object;
  /** Asked with one of the three at most. The first milestone is the current one. */
  "GET /api/mom-baby/milestones/:journeyType": {
    query: { week?: number; month?: number; phase?: JourneyPhase };
    answer: { milestones: JourneyMilestone[] };
  };

  /** In the order shown. */
  "GET /api/mom-baby/tasks/:journeyId": { query: { user_id: string }; answer: { tasks: JourneyTask[] } };
  "POST /api/mom-baby/tasks/:taskId/complete": { plain: true; body: TaskCompletionRequest };
  /** Keeps the paper among the health records. */
  "POST /api/mom-baby/parse-prescription": {
    body: PrescriptionParseRequest;
    answer: PrescriptionParseResult | WhoseQuestion;
  };
}
