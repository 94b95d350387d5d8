import type { DrugInteractionResult, MedicineScanResult } from "../drugCheck";

export interface DrugCheckApi {
  /** Names that hold the typed text. */
  "GET /api/drug-interaction/search": {
    query: { query: string; limit: number };
    answer: { medications: string[] };
  };
  "POST /api/drug-interaction/check": {
    /** 2 to 15 names, as the person put them on the list. */
    body: { user_id: string; medications: string[] };
    answer: { result: DrugInteractionResult | { error: string } };
  };
  "POST /api/drug-interaction/analyze-medicine-image": {
    body: {
      /** "anonymous" where nobody is signed in, which is refused. */
      user_id: string;
      /** Bare or as a data URL. */
      image_base64: string;
    };
    answer: { result: MedicineScanResult };
  };
}
