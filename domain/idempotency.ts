/** Names the one action that a request asks for: however often it arrives, it is carried out once. */
export const IDEMPOTENCY_HEADER = "Idempotency-Key";
