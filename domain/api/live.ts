export interface LiveApi {
  "GET /api/health": { answer: { ok: boolean }; plain: true };
}
