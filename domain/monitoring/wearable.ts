/** What the user's watch tells; readings that it does not have are absent. */
export interface WearableDashboard {
  /** Beats per minute. */
  heart_rate: { current?: number; resting?: number; last_updated?: string };
  /** Percent. */
  blood_oxygen: { current?: number; last_updated?: string };
  steps: { today?: number; goal?: number };
  /** Kilocalories. */
  calories: { today?: number; goal?: number };
  sleep: {
    duration_minutes?: number;
    /** 0 to 100. */
    quality_score?: number;
    deep_sleep_minutes?: number;
    rem_sleep_minutes?: number;
    light_sleep_minutes?: number;
  };
  connected_devices: { device_name: string; source: string; status: string }[];
  /** Nothing reads it. */
  active_alerts?: unknown[];
  /** Date and time. */
  last_sync?: string;
}

/** One reading, or the total of one day. Which fields it has depends on the metric. */
export interface WearableHistoryPoint {
  /** Date and time of a reading. */
  timestamp?: string;
  /** YYYY-MM-DD, for a day's steps or sleep. */
  date?: string;
  /** Beats per minute. */
  bpm?: number;
  resting_heart_rate?: number;
  spo2_percent?: number;
  steps?: number;
  distance_km?: number | string;
  /** Slept, or spent on a workout. */
  duration_minutes?: number;
  /** Of the sleep, 0 to 100. */
  quality_score?: number;
  deep_sleep_minutes?: number;
  /** The kind of workout. */
  activity_type?: string;
  calories_burned?: number;
}
