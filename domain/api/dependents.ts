import type { Dependent, NewDependent } from "../dependent";

export interface DependentsApi {
  "GET /api/dependents/:userId": { answer: { dependents: Dependent[] } };
  "POST /api/dependents/add": {
    body: NewDependent & { userId: string };
    answer: { dependent: Dependent };
  };
  "DELETE /api/dependents/:id": object;
}
