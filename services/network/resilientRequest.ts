import type { AnswerOf, Endpoint } from "@/domain/api";
import { elapsed } from "@/platform/elapsed";
import { pause } from "@/platform/pause";
import { type Given, RequestError, type RequestOptions, request, requestOf, urlOf } from "@/platform/request";
import { signedInId } from "@/stores/auth";
import { getNetworkState, isOnline } from "./networkState";
import { addToOfflineQueue, type Priority } from "./offlineQueue";

export interface ResilientRequest extends Pick<RequestOptions, "method" | "query" | "headers" | "key"> {
  url: string;
  data?: unknown;
}

export interface ResilientRequestOptions {
  /** Tries after the first. */
  maxRetries?: number;
  /** Milliseconds after which no further try begins: the phone may have slept in between. */
  tryFor?: number;
  /** Given instead of an error while offline. */
  offlineData?: unknown;
  /** Keeps a write that could not be delivered, to be sent when the network is back. */
  queueIfOffline?: boolean;
  /** Milliseconds from now after which a write that was kept is better not sent at all. */
  validFor?: number;
  priority?: Priority;
}

const RETRY_CONFIG = { maxRetries: 3, baseDelay: 1000, maxDelay: 30_000, backoffMultiplier: 2 };

/** A request that must survive a poor connection: tried again, and kept for later. */
export async function resilientRequest<T = unknown>(
  { url, method = "GET", data, query, headers, key }: ResilientRequest,
  {
    maxRetries = RETRY_CONFIG.maxRetries,
    tryFor = Number.POSITIVE_INFINITY,
    offlineData,
    queueIfOffline = false,
    validFor,
    priority = "medium",
  }: ResilientRequestOptions = {},
): Promise<T> {
  // Retries take a minute; by then somebody else may have signed in.
  const userId = signedInId();
  const began = elapsed();
  const validUntil = validFor && Date.now() + validFor;
  const keep = async (retryCount: number) => {
    if (!queueIfOffline || method === "GET" || !userId) return false;
    await addToOfflineQueue({
      endpoint: urlOf(url, query),
      method,
      data,
      key,
      retryCount,
      priority,
      userId,
      validUntil,
    });
    return true;
  };

  if (!isOnline()) {
    console.log("[Network] Offline - handling request:", url);
    if (await keep(0)) console.log("[Network] Request queued for later sync");
    if (offlineData !== undefined) return offlineData as T;
    throw new RequestError("offline", "No internet connection. Please try again when online.");
  }

  let lastError: unknown = new Error("Request failed after retries");
  for (let attempt = 0; attempt <= maxRetries; attempt++) {
    try {
      const timeout = getNetworkState().isSlowConnection ? 30_000 : 15_000;
      return await request<T>(url, { method, body: data, query, headers, key, timeout });
    } catch (error) {
      if (error instanceof RequestError && error.isFinal) throw error;
      lastError = error;
    }
    if (elapsed() - began > tryFor) break;
    if (attempt < maxRetries) {
      const delay = calculateRetryDelay(attempt);
      console.log(`[Network] Retry ${attempt + 1}/${maxRetries} for ${url} in ${delay}ms`);
      await pause(delay);
    }
  }

  await keep(maxRetries);
  throw lastError;
}

/** The same for an endpoint of the contract. */
export const resilientCall = <Name extends Endpoint>(
  name: Name,
  given: Given<Name>,
  options?: ResilientRequestOptions,
) => {
  const { address: url, body: data, ...others } = requestOf(name, given);
  return resilientRequest<AnswerOf<Name>>({ url, data, ...others }, options);
};

/** Doubling, and up to a quarter off to either side, so that many phones do not return at the same moment. */
const calculateRetryDelay = (attempt: number) => {
  const { baseDelay, backoffMultiplier, maxDelay } = RETRY_CONFIG;
  const delay = Math.min(baseDelay * backoffMultiplier ** attempt, maxDelay);
  return Math.round(delay * (0.75 + Math.random() * 0.5));
};
