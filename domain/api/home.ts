export interface HomeApi {
  "POST /api/health/daily-log": {
    body: { user_id: string; mood: "great" | "good"; emoji: string; timestamp: string };
  };
}
