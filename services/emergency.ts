import { isActiveCase } from "@/domain/caseStatus";
import {
  caseIdOf,
  type EmergencyCreateResult,
  type EmergencyRequest,
  IDEMPOTENCY_HEADER,
} from "@/domain/emergency";
import { type GeoPoint, isFallback } from "@/domain/geo";
import { showAlert } from "@/platform/alert";
import { newId } from "@/platform/id";
import { dial } from "@/platform/links";
import { post, RequestError } from "@/platform/request";
import { useAuthStore } from "@/stores/auth";
import { EMERGENCY_STORAGE_KEYS, saveLastKnownLocation } from "./emergencyContacts";
import { queryClient } from "./load";
import { openCase } from "./navigation";
import { getNetworkState, isOnline, resilientRequest, subscribeToNetworkState } from "./network";
import { followUpSos } from "./sosFollowUp";
import { LATER, MAX_TRIES, storedList, type Waiting } from "./storedList";

const CREATE = "/api/customer/emergency/create";
const HOUR = 3_600_000;
const TRY_AGAIN_AFTER = 20_000;

/** An SOS that nobody has answered yet. Its id is the key by which the backend knows it when it comes twice. */
export interface PendingSOS extends EmergencyRequest, Waiting {
  timestamp: number;
  status: "pending";
}

export interface SOSSendResult {
  success: boolean;
  caseId?: string;
  /** Nothing was sent: the request waits for the network. */
  offlineMode: boolean;
  message: string;
}

const pending = storedList<PendingSOS>(EMERGENCY_STORAGE_KEYS.PENDING_SOS);
/** On their way by `sendEmergencySOS` right now; no replay sends them as well. */
const underWay = new Set<string>();

const newKey = () => `sos_${newId("_")}`;

type Created = EmergencyCreateResult | undefined;

/** The case screen shows at once what came with the answer, and then asks for news. */
const opened = (reply: Created, { customerId }: EmergencyRequest) => {
  const caseId = caseIdOf(reply);
  if (caseId && reply?.case?.status) queryClient.setQueryData([customerId, "case", caseId], reply.case);
  return reply;
};

/** The one request that opens a case; the same key never opens a second one. */
export const createCase = async (request: EmergencyRequest, key = newKey(), timeout?: number) => {
  const headers = { [IDEMPOTENCY_HEADER]: key };
  return opened(await post<Created>(CREATE, request, { headers, timeout }), request);
};

/**
 * Sends an SOS, whatever the network does. Never fails: the answer says what became of it. The request waits for a
 * better `position` where one is still being looked for.
 */
export async function sendEmergencySOS(
  request: EmergencyRequest,
  position?: Promise<GeoPoint | null>,
): Promise<SOSSendResult> {
  const id = newKey();
  underWay.add(id);
  // Kept from the press on, as the app may be closed before an answer comes. Storing it holds nothing up.
  const kept = keep({
    ...request,
    id,
    userId: request.customerId,
    timestamp: Date.now(),
    status: "pending",
    retryCount: 0,
  });
  const location = (await position) ?? request.location;
  const data = { ...request, location };
  const placed = position && keepPlace(id, location);
  if (!isFallback(location)) saveLastKnownLocation(location);

  const online = isOnline();
  if (online) {
    console.log("[Emergency] 🚨 Sending SOS online...");
    try {
      const reply = await resilientRequest<Created>(
        { url: CREATE, method: "POST", data, headers: { [IDEMPOTENCY_HEADER]: id } },
        { maxRetries: 3, priority: "high", queueIfOffline: true, validFor: HOUR },
      );
      const caseId = caseIdOf(opened(reply, request));
      kept.then(() => (caseId ? forget(id) : sendWhenPossible())).then(() => underWay.delete(id));
      console.log("[Emergency] ✅ SOS sent successfully! Case ID:", caseId);
      return {
        success: true,
        caseId,
        offlineMode: false,
        message: "Emergency request sent successfully. Help is on the way!",
      };
    } catch (error) {
      console.error("[Emergency] ❌ SOS send failed:", error);
    }
  } else console.log("[Emergency] 📴 Offline - queuing SOS and triggering local alerts");

  const saved = await kept;
  await placed;
  underWay.delete(id);
  if (saved) console.log("[Emergency] SOS queued for offline sync");
  if (online) sendWhenPossible();
  // "Offline" can be a guess from before: where there is any network, it is tried at once all the same.
  else processPendingSOS();
  // What could not be saved must not be called saved.
  if (saved && !online)
    return {
      success: false,
      offlineMode: true,
      message: "No internet connection. Emergency request queued. Please call 112 directly.",
    };
  return {
    success: false,
    offlineMode: false,
    message: "Unable to reach emergency services. Calling local emergency number...",
  };
}

/** Whether it will be sent when the app is opened again. That needs to know whose it is. */
const keep = async (entry: PendingSOS) => {
  if (!entry.userId) return false;
  try {
    await pending.change((list) => [...list, entry]);
    return true;
  } catch (error) {
    console.error("[Emergency] Failed to queue SOS:", error);
    return false;
  }
};

const keepPlace = (id: string, location: GeoPoint) =>
  pending
    .change((list) => list.map((entry) => (entry.id === id ? { ...entry, location } : entry)))
    .catch((error) => console.error("[Emergency] The place of an SOS could not be kept:", error));

const forget = (id: string) =>
  pending
    .change((list) => list.filter((entry) => entry.id !== id))
    .catch((error) => console.error("[Emergency] An SOS could not be forgotten:", error));

let watching = false;
let again: ReturnType<typeof setTimeout> | undefined;

/** Tries as soon as the connection returns, and every now and then while only the backend does not answer. */
function sendWhenPossible() {
  clearTimeout(again);
  again = setTimeout(processPendingSOS, TRY_AGAIN_AFTER);
  if (watching) return;
  watching = true;
  let wasOnline = isOnline();
  subscribeToNetworkState(() => {
    const returned = isOnline() && !wasOnline;
    wasOnline = isOnline();
    if (returned) processPendingSOS();
  });
}

/** Sends what waits for the signed-in user, and tells them. Answers how many were sent. */
export async function processPendingSOS(): Promise<number> {
  try {
    const { length } = await pending.own();
    if (!length) return 0;
    sendWhenPossible();
    await dropOld();
    if (!getNetworkState().isConnected) return 0;
    console.log(`[Emergency] Processing ${length} pending SOS requests`);
    return (await pending.flush(sendDelayed)).success;
  } catch (error) {
    console.error("[Emergency] Error processing pending SOS:", error);
    sendWhenPossible();
    return 0;
  }
}

/** A phone whose battery was empty can begin in 1970, until the network that it lacked tells it the time. */
const CLOCK_WAS_SET = Date.UTC(2026, 0);

/** After an hour the need is over or was met another way; that nothing was sent must be known all the same. */
async function dropOld() {
  const isOld = ({ timestamp }: PendingSOS) => timestamp > CLOCK_WAS_SET && Date.now() - timestamp > HOUR;
  const old = (await pending.own()).filter(isOld);
  for (const { id, timestamp } of old) {
    console.log("[Emergency] Skipping old SOS:", id);
    await forget(id);
    tellNotSent(timestamp);
  }
}

async function sendDelayed(entry: PendingSOS) {
  const { id, timestamp, customerId, customerPhone, type, location, priority, patientInfo } = entry;
  if (underWay.has(id)) return LATER;
  const reason = `[DELAYED] ${entry.reason}`;
  const originalTimestamp = new Date(timestamp).toISOString();
  const request = {
    customerId,
    customerPhone,
    type,
    location,
    priority,
    reason,
    patientInfo,
    originalTimestamp,
  };
  try {
    const reply = await createCase(request, id, 15_000);
    const caseId = caseIdOf(reply);
    if (!caseId) return LATER;
    console.log("[Emergency] Synced pending SOS:", id);
    if (!isActiveCase(reply?.case?.status ?? "")) return;
    tellSent(caseId);
    const { user } = useAuthStore.getState();
    const point = isFallback(location) ? null : location;
    if (user) followUpSos({ caseId, user, patientInfo, point, delayed: true });
  } catch (error) {
    // A poor connection must not use up the tries: only what the backend refuses counts.
    if (!isRefusal(error)) return LATER;
    if (entry.retryCount + 1 >= MAX_TRIES) tellNotSent(timestamp);
    throw error;
  }
}

const isRefusal = (error: unknown) =>
  error instanceof RequestError &&
  (error.kind === "refused" || error.kind === "missing") &&
  ![408, 429].includes(error.status ?? 0);

/** For a person who is not waiting at the sheet any more. */
export const tellSent = (caseId: string) =>
  showAlert("Emergency Request Sent", "Your emergency request has been sent. Help is on the way!", [
    { text: "OK", style: "cancel" },
    { text: "View Case", onPress: () => openCase(caseId) },
  ]);

const tellNotSent = (timestamp: number) => {
  const time = new Date(timestamp).toLocaleTimeString("en-IN", { hour: "numeric", minute: "2-digit" });
  tellToCall(
    "Emergency Request Not Sent",
    `Your emergency request from ${time} could not be sent. If you still need help, please call 112.`,
  );
};

/** What went wrong, with the way that works without the app. */
export const tellToCall = (title: string, message: string) =>
  showAlert(title, message, [
    { text: "OK", style: "cancel" },
    { text: "Call 112", style: "destructive", onPress: () => triggerLocalEmergencyCall() },
  ]);

/** Opens the dialler; a device that cannot dial shows the number. */
export const triggerLocalEmergencyCall = (number = "112") => {
  dial(number, { title: "Emergency", message: `Please call ${number} for emergency services` });
};

export const getPendingSOSCount = () =>
  pending.own().then(
    (list) => list.length,
    () => 0,
  );
