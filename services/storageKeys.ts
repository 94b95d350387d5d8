/** Where the services for a poor network keep things on the device. */
export const STORAGE_KEYS = {
  OFFLINE_QUEUE: "@yorva_offline_queue",
  /** The beginning of every cached answer's key. */
  CACHED_DATA: "@yorva_cached_data",
  LAST_SYNC: "@yorva_last_sync",
  USER_PROFILE: "@yorva_user_profile",
  HEALTH_RECORDS: "@yorva_health_records",
  EMERGENCY_CONTACTS: "@yorva_emergency_contacts",
} as const;

/** An SOS waits here until it is sent. */
export const PENDING_SOS = "@yorva_pending_sos";
