/** Where the services for a poor network keep things on the device. */
export const STORAGE_KEYS = {
  OFFLINE_QUEUE: "@yorva_offline_queue",
  LAST_SYNC: "@yorva_last_sync",
  USER_PROFILE: "@yorva_user_profile",
  HEALTH_RECORDS: "@yorva_health_records",
  EMERGENCY_CONTACTS: "@yorva_emergency_contacts",
} as const;

/** What must be at hand when the network is not. Each entry belongs to the user who made it. */
export const EMERGENCY_STORAGE_KEYS = {
  EMERGENCY_CONTACTS: STORAGE_KEYS.EMERGENCY_CONTACTS,
  CACHED_PROFILE: "@yorva_cached_profile",
  PENDING_SOS: "@yorva_pending_sos",
  LAST_KNOWN_LOCATION: "@yorva_last_location",
} as const;
