import { DEFAULT_EMERGENCY_CONTACTS, placeText } from "@/domain/emergency";
import type { Fix, GeoPoint } from "@/domain/geo";
import { contactsOf, type EmergencyContact, fullNameOf, medicalOf } from "@/domain/profile";
import { showAlert } from "@/platform/alert";
import { sendText } from "@/platform/links";
import { call } from "@/platform/request";
import { storage } from "@/platform/storage";
import { onUserChange, signedInId } from "@/stores/auth";
import { isOnline } from "../network/networkState";
import { EMERGENCY_STORAGE_KEYS } from "../network/storageKeys";

export interface CachedEmergencyProfile {
  userId: string;
  fullName: string;
  phone: string;
  bloodGroup?: string;
  allergies: string[];
  medicalConditions: string[];
  emergencyContacts: EmergencyContact[];
  cachedAt: number;
}

interface CachedContacts {
  userId: string;
  contacts: EmergencyContact[];
}

/**
 * Blood group, illnesses and relatives of who signs out do not stay behind on a device that others use. Another tab
 * may have stored those of the next person by then.
 */
const forgetThoseOf = async (userId: string) => {
  const { EMERGENCY_CONTACTS, CACHED_PROFILE } = EMERGENCY_STORAGE_KEYS;
  for (const key of [EMERGENCY_CONTACTS, CACHED_PROFILE])
    if (JSON.parse((await storage.get(key)) ?? "null")?.userId === userId) await storage.remove(key);
};
onUserChange((_, former) => {
  if (former)
    forgetThoseOf(former).catch((error) => console.error("[Emergency] Error forgetting the profile:", error));
});

/** A late answer about somebody who has signed out meanwhile is not stored. */
const save = async <T extends { userId: string }>(key: string, value: T) => {
  if (value.userId === signedInId()) await storage.set(key, JSON.stringify(value));
};

/** What the signed-in user has stored; somebody else's counts as nothing. */
const readOwn = async <T extends { userId: string }>(key: string, trouble: string): Promise<T | null> => {
  try {
    const text = await storage.get(key);
    const found: T | null = text ? JSON.parse(text) : null;
    return found?.userId && found.userId === signedInId() ? found : null;
  } catch (error) {
    console.log(trouble, error);
    return null;
  }
};

const keepContacts = (userId: string, contacts: EmergencyContact[]) =>
  save(EMERGENCY_STORAGE_KEYS.EMERGENCY_CONTACTS, { userId, contacts } satisfies CachedContacts);

export const fetchProfile = (userId: string, timeout: number) =>
  call("GET /api/customer/profile/:userId", { userId, timeout });

/** Stores what an emergency without network needs. Home calls it once a user is there. */
export async function preCacheEmergencyData(userId: string): Promise<void> {
  if (!isOnline()) return console.log("[Emergency] Offline - skipping pre-cache");
  console.log("[Emergency] Pre-caching emergency data...");
  try {
    const profile = await fetchProfile(userId, 10_000);
    if (profile) {
      const { bloodGroup, allergies, conditions } = medicalOf(profile);
      await save(EMERGENCY_STORAGE_KEYS.CACHED_PROFILE, {
        userId,
        fullName: fullNameOf(profile),
        phone: profile.phone ?? "",
        bloodGroup,
        allergies,
        medicalConditions: conditions,
        emergencyContacts: contactsOf(profile),
        cachedAt: Date.now(),
      } satisfies CachedEmergencyProfile);
      await keepContacts(userId, contactsOf(profile));
      console.log("[Emergency] Emergency data cached successfully");
    }
  } catch (error) {
    return console.error("[Emergency] Error pre-caching emergency data:", error);
  }
  try {
    const reply = await call("GET /api/emergency-contacts/:userId", { userId, timeout: 5_000 });
    if (reply?.contacts) await keepContacts(userId, reply.contacts);
  } catch {
    // The profile's own list is there already.
  }
}

/** The signed-in user's own contacts, then the official helplines. Never fails. */
export async function getEmergencyContacts(userId?: string): Promise<EmergencyContact[]> {
  const own = (
    await readOwn<CachedContacts>(EMERGENCY_STORAGE_KEYS.EMERGENCY_CONTACTS, "[Emergency] Cache read error:")
  )?.contacts;
  if (own?.length) {
    console.log("[Emergency] Using cached emergency contacts");
    return [...own, ...DEFAULT_EMERGENCY_CONTACTS];
  }
  if (userId && isOnline()) {
    try {
      const contacts = contactsOf(await fetchProfile(userId, 5_000));
      if (contacts.length) {
        await keepContacts(userId, contacts);
        return [...contacts, ...DEFAULT_EMERGENCY_CONTACTS];
      }
    } catch (error) {
      console.log("[Emergency] Fetch error, using fallback:", error);
    }
  }
  console.log("[Emergency] Using default emergency contacts");
  return [...DEFAULT_EMERGENCY_CONTACTS];
}

export const getCachedUserProfile = () =>
  readOwn<CachedEmergencyProfile>(
    EMERGENCY_STORAGE_KEYS.CACHED_PROFILE,
    "[Emergency] Profile cache read error:",
  );

/** Opens a message to the first own contact, with a map link where the place is known. */
export async function sendSMSToEmergencyContacts(message: string, location?: Fix | null) {
  const contact = (await getEmergencyContacts()).find(({ type }) => type !== "official");
  if (contact) {
    const text = message + (location ? `\n\nLocation: ${placeText({ location })}` : "");
    if (!(await sendText(contact.phone, text))) console.log("[Emergency] SMS open error: no app takes it");
    return;
  }
  console.log("[Emergency] No personal emergency contacts to SMS");
  showAlert("No Contacts", "No emergency contacts are saved on this phone. Please call 112.");
}

/** Where the last SOS was raised. */
export interface LastKnownLocation extends GeoPoint {
  savedAt: number;
}

export const saveLastKnownLocation = (location: GeoPoint) =>
  storage
    .set(EMERGENCY_STORAGE_KEYS.LAST_KNOWN_LOCATION, JSON.stringify({ ...location, savedAt: Date.now() }))
    .catch((error) => console.log("[Emergency] Location save error:", error));

export async function getLastKnownLocation(): Promise<LastKnownLocation | null> {
  try {
    return JSON.parse((await storage.get(EMERGENCY_STORAGE_KEYS.LAST_KNOWN_LOCATION)) ?? "null");
  } catch (error) {
    console.log("[Emergency] Location cache read error:", error);
    return null;
  }
}
