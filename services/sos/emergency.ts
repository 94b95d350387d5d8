import { AppState } from "react-native";
import { isActiveCase } from "@/domain/caseStatus";
import {
  caseIdOf,
  type EmergencyCase,
  type EmergencyCreateResult,
  type EmergencyRequest,
} from "@/domain/emergency";
import { type Fix, knownPoint, sentPoint } from "@/domain/geo";
import { newId } from "@/platform/id";
import { pause } from "@/platform/pause";
import { call, isRefusal, isSignedOut } from "@/platform/request";
import { signedInId, useAuthStore } from "@/stores/auth";
import { holdAnswer } from "../load";
import { getNetworkState, isOnline } from "../network/networkState";
import { dropFromQueue } from "../network/offlineQueue";
import { resilientCall } from "../network/resilientRequest";
import { LATER, MAX_TRIES, NEVER } from "../network/storedList";
import { signInForHelp } from "../signOut";
import { tellNotSent, tellSent } from "./emergencyAlerts";
import { saveLastKnownLocation } from "./emergencyContacts";
import { ageOf, keepSos, type PendingSOS, pendingSos, showWaitingSos, underWay } from "./pendingSos";
import { followUpSos } from "./sosFollowUp";
import { endReminder, remindOf } from "./sosReminder";

const CREATE = "POST /api/customer/emergency/create";
const HOUR = 3_600_000;
const TRY_AGAIN_AFTER = 20_000;
/** Later than this after the press, helpers must hear that the call is not new. */
const CALLED_JUST_NOW = 5 * 60_000;
/** On the return to the app, what hung is given up first. */
const BACK_AGAIN = 500;
/** The case screen's own first requests go before what can wait. */
const LET_CASE_OPEN = 300;

export interface SOSSendResult {
  success: boolean;
  caseId?: string;
  /** Nothing was sent: the request waits for the network. */
  offlineMode: boolean;
  /** It waits for the person to sign in. */
  signedOut?: boolean;
  message: string;
}

const newKey = () => `sos_${newId("_")}`;

type Created = EmergencyCreateResult | undefined;

/** The case screen shows at once what came with the answer, and then asks for news. */
const opened = (reply: Created, { customerId }: EmergencyRequest) => {
  const caseId = caseIdOf(reply);
  if (caseId && reply?.case?.status && customerId === signedInId())
    holdAnswer("GET /api/cases/:caseId", { caseId }, reply.case as EmergencyCase);
  return reply;
};

/** The one request that opens a case; the same key never opens a second one. */
export const createCase = async (request: EmergencyRequest, key = newKey(), timeout?: number) =>
  opened(await call(CREATE, { body: request, key, timeout }), request);

/** Helpers learn more about the patient, and relatives hear of it. */
const tellOthers = (caseId: string, request: EmergencyRequest, delayed = false) => {
  const { customerId, patientInfo, location } = request;
  const { user } = useAuthStore.getState();
  const point = knownPoint(location) ?? null;
  // Whoever has signed in since then has other relatives and other illnesses.
  if (user?._id === customerId) followUpSos({ caseId, user, patientInfo, point, delayed });
};

/**
 * Sends an SOS while the person waits, and never fails: the answer says what became of it. What has no case by then
 * stays on the device, and `processPendingSOS` takes over. The request waits for a better `position` where one is
 * still being looked for. Sent again with the same `id`, it is still the same emergency.
 */
export async function sendEmergencySOS(
  request: EmergencyRequest,
  position?: Promise<Fix | null>,
  id = newKey(),
): Promise<SOSSendResult> {
  underWay.add(id);
  remindOf(id);
  // Kept from the press on, as the app may be closed before an answer comes. Storing it holds nothing up.
  const sos: PendingSOS = {
    ...request,
    id,
    userId: request.customerId,
    timestamp: Date.now(),
    status: "pending",
    retryCount: 0,
  };
  let kept = keepSos(sos);
  const found = await position;
  const location = found ? sentPoint(found) : request.location;
  if (found) kept = keepSos({ ...sos, location });
  const point = knownPoint(location);
  if (point) saveLastKnownLocation(point);
  else console.log("Using default location for SOS");

  const result = isOnline() ? await sendNow({ ...request, location }, id) : await leaveForLater(kept);
  const { caseId } = result;
  if (caseId) {
    forgetSos(id);
    pause(LET_CASE_OPEN).then(() => tellOthers(caseId, { ...request, location }));
  } else
    kept.then(() => {
      underWay.delete(id);
      // Signing in sends it.
      if (!result.signedOut) processPendingSOS();
    });
  return result;
}

/** For an SOS that has arrived or is over: takes it out of both lists from which it could be sent again. */
const forgetSos = async (id: string) => {
  endReminder(id);
  await pendingSos
    .remove(id)
    .catch((error) => console.error("[Emergency] An SOS could not be forgotten:", error));
  await dropFromQueue(id);
  underWay.delete(id);
};

const unreachable: SOSSendResult = {
  success: false,
  offlineMode: false,
  message: "Unable to reach emergency services. Calling local emergency number...",
};

/** Tries for a minute. The offline queue then has it too, so that the network's banner offers to send it. */
async function sendNow(request: EmergencyRequest, key: string): Promise<SOSSendResult> {
  console.log("[Emergency] 🚨 Sending SOS online...");
  try {
    const reply = await resilientCall(
      CREATE,
      { body: request, key },
      { maxRetries: 3, priority: "high", queueIfOffline: true, validFor: HOUR, tryFor: CALLED_JUST_NOW },
    );
    const caseId = caseIdOf(opened(reply, request));
    console.log("[Emergency] ✅ SOS sent successfully! Case ID:", caseId);
    return {
      success: true,
      caseId,
      offlineMode: false,
      message: "Emergency request sent successfully. Help is on the way!",
    };
  } catch (error) {
    console.error("[Emergency] ❌ SOS send failed:", error);
    return { ...unreachable, signedOut: isSignedOut(error) };
  }
}

/** What could not be saved must not be called saved. */
async function leaveForLater(kept: Promise<boolean>): Promise<SOSSendResult> {
  console.log("[Emergency] 📴 Offline - queuing SOS and triggering local alerts");
  if (!(await kept)) return unreachable;
  return {
    success: false,
    offlineMode: true,
    signedOut: !signedInId(),
    message: "No internet connection. Emergency request queued. Please call 112 directly.",
  };
}

let again: ReturnType<typeof setTimeout> | undefined;

const tryAgainIn = (time: number) => {
  clearTimeout(again);
  again = setTimeout(processPendingSOS, time);
};
AppState.addEventListener("change", (state) => state === "active" && tryAgainIn(BACK_AGAIN));

/**
 * Sends each SOS that waits for the signed-in user, and tells them. Answers how many were sent. Runs whenever the
 * network changes or somebody signs in, and every now and then while one waits.
 */
export async function processPendingSOS(): Promise<number> {
  try {
    const { length } = await pendingSos.own();
    await showWaitingSos();
    if (!length) return 0;
    tryAgainIn(TRY_AGAIN_AFTER);
    console.log(`[Emergency] Processing ${length} pending SOS requests`);
    const { success } = await pendingSos.flush(sendLate);
    await showWaitingSos();
    return success;
  } catch (error) {
    console.error("[Emergency] Error processing pending SOS:", error);
    tryAgainIn(TRY_AGAIN_AFTER);
    return 0;
  }
}

/** Decides what becomes of an SOS for which nobody waits at the sheet any more. */
async function sendLate(sos: PendingSOS) {
  const { id, type, priority, reasonId, patientInfo } = sos;
  const { user } = useAuthStore.getState();
  // An SOS that was raised before anybody had signed in belongs to the person who signs in next.
  const { customerId, customerPhone } = sos.customerId
    ? sos
    : { customerId: user?._id ?? "", customerPhone: user?.phone ?? "" };
  if (underWay.has(id)) return LATER;
  const age = ageOf(sos);
  const raisedAt = Date.now() - age;
  // After an hour the need is over or was met another way.
  if (age > HOUR) {
    console.log("[Emergency] Skipping old SOS:", id);
    await dropFromQueue(id);
    if (!sos.takenBack) tellNotSent(raisedAt);
    return NEVER;
  }
  if (!getNetworkState().isConnected) return LATER;
  if (sos.takenBack) return cancel(id);

  const originalTimestamp = new Date(raisedAt).toISOString();
  const request = {
    customerId,
    customerPhone,
    type,
    // The caller may have gone on. A patient whom they left behind has not.
    location:
      age > CALLED_JUST_NOW && !patientInfo
        ? { ...sos.location, seenAt: sos.location.seenAt ?? originalTimestamp }
        : sos.location,
    priority,
    reason: `[DELAYED] ${sos.reason}`,
    reasonId,
    patientInfo,
    originalTimestamp,
  };
  try {
    const reply = await createCase(request, id, 15_000);
    const caseId = caseIdOf(reply);
    // Who raised it has left the app meanwhile: they are told, and their relatives, when they are back.
    if (!caseId || signedInId() !== customerId) return LATER;
    if (takenBack.has(id)) return cancel(caseId);
    console.log("[Emergency] Synced pending SOS:", id);
    await dropFromQueue(id);
    if (!isActiveCase(reply?.case?.status ?? "")) return;
    tellSent(caseId);
    tellOthers(caseId, request, true);
  } catch (error) {
    if (isSignedOut(error)) signInForHelp();
    // A poor connection must not use up the tries: only what the backend refuses counts.
    if (!isRefusal(error)) return LATER;
    if (takenBack.has(id)) return NEVER;
    if (sos.retryCount + 1 >= MAX_TRIES) {
      await dropFromQueue(id);
      tellNotSent(raisedAt);
    }
    throw error;
  }
}

/** Also while they are on their way: what is stored of them may be written anew then. */
const takenBack = new Set<string>();

/** The person needs no help after all. Where an answer was lost, somebody may be on the way already. */
export async function takeBackSos(sos: PendingSOS) {
  takenBack.add(sos.id);
  await pendingSos.put({ ...sos, takenBack: true }).catch(() => {});
  await dropFromQueue(sos.id);
  await showWaitingSos();
  processPendingSOS();
}

/** Ends a case by its id, or by the key of the SOS that may have opened one. */
async function cancel(caseId: string) {
  try {
    await call("POST /api/customer/cancel-case/:caseId", { caseId, timeout: 15_000 });
    return NEVER;
  } catch (error) {
    return isRefusal(error) ? NEVER : LATER;
  }
}
