import type { TriageAnswer, TriageQuestion } from "../emergency";

export interface Triage {
  questions: TriageQuestion[];
  already_answered: boolean;
  answers: TriageAnswer[];
}

export interface TriageApi {
  "POST /api/emergency-triage/get-questions": {
    body: { case_id: string; reason: string };
    answer: Triage;
  };
  "POST /api/emergency-triage/save-answers": {
    body: { case_id: string; answers: TriageAnswer[] };
  };
}
