import { Platform } from "react-native";
import type { EmergencyRequest, SosData } from "@/domain/emergency";
import { doubtOf, type Fix, isBetterFix, sentPoint } from "@/domain/geo";
import { type CustomerProfile, fullNameOf, medicalOf } from "@/domain/profile";
import type { AuthUser } from "@/domain/user";
import { showAlert } from "@/platform/alert";
import { readBattery } from "@/platform/device";
import { wait } from "@/platform/pause";
import { addressOnDevice, findPosition } from "@/platform/position";
import { call } from "@/platform/request";
import { signedInId } from "@/stores/auth";
import { getNetworkState } from "../network/networkState";
import { resilientCall } from "../network/resilientRequest";
import { tellToCall } from "./emergencyAlerts";
import { fetchProfile, getCachedUserProfile } from "./emergencyContacts";

export interface RaisedSos {
  caseId: string;
  user: AuthUser;
  patientInfo: EmergencyRequest["patientInfo"];
  /** Where help is needed, when that is known. */
  point: Fix | null;
  /** Sent long after it was raised: the caller may have left the patient to find a network. */
  delayed: boolean;
}

/** Tells helpers and relatives more about a case that is open already. Nobody waits for it, nothing fails by it. */
export async function followUpSos(sos: RaisedSos) {
  await Promise.all([
    enrichCase(sos).catch((error) => console.log("Background SOS data update error:", error)),
    alertContacts(sos).catch((error) => console.log("Error sending auto-alerts:", error)),
  ]);
}

/** On a poor network, what the phone has kept for such a day will do. */
const readProfile = (userId: string): Promise<CustomerProfile | undefined> =>
  fetchProfile(userId, 15_000).catch(async (error) => {
    console.log("Medical profile fetch error:", error);
    const kept = await getCachedUserProfile();
    return kept?.userId === userId ? kept : undefined;
  });

async function enrichCase({ caseId, user, patientInfo, point, delayed }: RaisedSos) {
  const apart = patientInfo && (patientInfo.customAddress || (delayed && point));
  const [deviceInfo, place, medicalProfile] = await Promise.all([
    describeDevice(),
    // The caller's own position and illnesses say nothing about a patient who is somewhere, or someone, else.
    apart ? undefined : precisePlace(),
    patientInfo ? undefined : readProfile(user._id).then((known) => medicalProfileOf(user, known)),
  ]);
  const told = await tellCase(caseId, { deviceInfo, ...place, medicalProfile });
  if (told) console.log("✅ SOS data enrichment complete");
  if (!apart) await findPatient(caseId, user._id, (told && place?.enhancedLocation) || point);
}

const HOUR = 3_600_000;
const LOOK_EVERY = 10_000;
const LOOKS = 60;

/** Help was called without knowing well to where: the case hears it as soon as the phone finds out. */
async function findPatient(caseId: string, userId: string, known: Fix | null) {
  for (let looks = 0; doubtOf(known) && looks < LOOKS; looks++) {
    await wait(LOOK_EVERY);
    if (signedInId() !== userId) return;
    const place = await precisePlace();
    const isBetter = place && isBetterFix(place.enhancedLocation, sentPoint(known));
    if (isBetter && (await tellCase(caseId, place))) known = place.enhancedLocation;
  }
}

export const tellCase = async (caseId: string, sosData: SosData) => {
  try {
    const body = { sosData, updatedAt: new Date().toISOString() };
    await call("PATCH /api/cases/:caseId/enrich", { caseId, body });
    return true;
  } catch (error) {
    console.log("Case enrichment API not available:", error);
    return false;
  }
};

const describeDevice = async () => {
  const { connectionType: type, isConnected } = getNetworkState();
  return { platform: Platform.OS, battery: await readBattery(), network: { type, isConnected } };
};

const precisePlace = async () => {
  try {
    const enhancedLocation = await findPosition({ accuracy: "high", ask: false, timeout: 15_000 });
    if (!enhancedLocation) return undefined;
    // A street would sound sure.
    if (doubtOf(enhancedLocation)) return { enhancedLocation };
    const { street, city, region } = (await addressOnDevice(enhancedLocation).catch(() => undefined)) ?? {};
    const address = [street, city, region].filter(Boolean).join(" ");
    return { enhancedLocation, address: address || undefined };
  } catch (error) {
    console.log("Enhanced location capture error:", error);
    return undefined;
  }
};

const medicalProfileOf = (user: AuthUser, profile: CustomerProfile | undefined) => {
  if (!profile) return undefined;
  const { bloodGroup, allergies, conditions, medications } = medicalOf(profile);
  return {
    patientName: fullNameOf(profile) || user.phone,
    bloodGroup,
    allergies,
    medicalConditions: conditions,
    currentMedications: medications,
  };
};

const CONTACTS_NOTIFIED = "✅ Contacts Notified";

/** The backend tells them; this tells the caller that they know. */
async function alertContacts({ caseId, user, point }: RaisedSos) {
  // The network that carried the SOS may be gone a moment later.
  const { alertsSent: sent = 0, alertsFailed: failed = 0 } = await resilientCall(
    "POST /api/emergency/auto-alert",
    { body: { userId: user._id, caseId }, key: `alert_${caseId}` },
    { priority: "high", queueIfOffline: true, validFor: HOUR },
  );
  if (sent > 0) {
    const told = `${sent} emergency contact${sent === 1 ? " has" : "s have"} been alerted`;
    // It lies over the button to call 112, which matters most where helpers may not find the place.
    if (doubtOf(point)) tellToCall(CONTACTS_NOTIFIED, `${told}.`);
    else showAlert(CONTACTS_NOTIFIED, `${told} with your location.`);
  }
  console.log(
    sent + failed
      ? `Auto-alerts completed: ${sent} sent, ${failed} failed`
      : "No emergency contacts to alert",
  );
}
