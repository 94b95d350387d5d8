import { AppState } from "react-native";
import type { AnswerOf, Api, Endpoint, PathValues } from "@/domain/api";
import { IDEMPOTENCY_HEADER } from "@/domain/idempotency";
import { config } from "./config";
import { elapsed } from "./elapsed";

/** Why a request failed, for code that must act on it. People are shown `detail` or the screen's own sentence. */
export type RequestFailure =
  "offline" | "timeout" | "aborted" | "signedOut" | "refused" | "missing" | "unsuccessful" | "server";

export class RequestError extends Error {
  constructor(
    readonly kind: RequestFailure,
    message: string,
    readonly status?: number,
    readonly body?: unknown,
  ) {
    super(message);
    this.name = "RequestError";
  }

  /** The backend understood and refused: asking again changes nothing. */
  get isFinal() {
    return ["signedOut", "refused", "missing", "unsuccessful"].includes(this.kind);
  }

  /** The backend's own sentence about what went wrong. */
  get detail(): string | undefined {
    const detail = (this.body as { detail?: unknown } | undefined)?.detail;
    return typeof detail === "string" && detail ? detail : undefined;
  }
}

export interface RequestOptions {
  method?: "GET" | "POST" | "PUT" | "PATCH" | "DELETE";
  body?: unknown;
  query?: Record<string, string | number | boolean | null | undefined>;
  headers?: Record<string, string>;
  /** Sends the body as a form, for a file that goes as such. */
  asForm?: boolean;
  /** Sent again with the same key, after its answer was lost, a request is carried out once. */
  key?: string;
  /** Milliseconds until the request is given up; without it, some minutes. */
  timeout?: number;
  signal?: AbortSignal;
  /** Hears how much of a large body has been sent, from 0 to 1. */
  onSent?: (share: number) => void;
}

const kindOf = (status: number, body: unknown): RequestFailure => {
  if (status === 408) return "timeout";
  // 429 asks for patience only.
  if (status >= 500 || status === 429 || !isOurs(body)) return "server";
  if (status === 401) return "signedOut";
  return status === 404 ? "missing" : "refused";
};

/** Our backend says why it refuses. A proxy, or the sign-in page of a hotel's network, has not even asked it. */
const isOurs = (body: unknown) => typeof body === "object" && body !== null && "detail" in body;

export const urlOf = (address: string, query: RequestOptions["query"] = {}) => {
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== null);
  const text = new URLSearchParams(given.map(([name, value]) => [name, String(value)])).toString();
  const server = (address.startsWith("/api/rewards/") && config.rewardsUrl) || config.backendUrl;
  const url = address.startsWith("/") ? server + address : address;
  return text ? `${url}${url.includes("?") ? "&" : "?"}${text}` : url;
};

/** A phone waits for a lost answer for ever: two minutes will do, and more for what takes long to send. */
const patienceFor = (content?: FormData | string) =>
  120_000 + (typeof content === "string" ? content.length / 10 : 0);

/** Sends one JSON request with the session's cookie. An empty answer gives `undefined`. */
export async function request<T = unknown>(address: string, options: RequestOptions = {}): Promise<T> {
  const { method = "GET", body, query, headers, asForm, key, signal, onSent } = options;
  const content = body === undefined ? undefined : asForm ? formOf(body as object) : JSON.stringify(body);
  const stop = new AbortController();
  const giveUp = () => stop.abort();
  signal?.addEventListener("abort", giveUp);
  if (signal?.aborted) giveUp();
  let late = false;
  const expire = () => {
    late = true;
    stop.abort();
  };
  const timeout = options.timeout || patienceFor(content);
  const began = elapsed();
  const timer = setTimeout(expire, timeout);
  // A phone stops the timer while the app is left, and the line that the request went over may be gone.
  const returning = AppState.addEventListener("change", (state) => {
    if (state === "active" && elapsed() - began >= timeout) expire();
  });

  try {
    // The fetch of phones takes no file from its place.
    const send = onSent || asForm ? sendWatched(onSent) : fetch;
    const reply = await send(urlOf(address, query), {
      method,
      credentials: "include",
      headers: {
        // For a form the header names its boundary, which only the system knows.
        ...(body !== undefined && !asForm && { "Content-Type": "application/json" }),
        ...(key && { [IDEMPOTENCY_HEADER]: key }),
        ...headers,
      },
      body: content,
      signal: stop.signal,
    });
    const text = await reply.text();
    // A phone gives as much as had come.
    if (stop.signal.aborted) throw new Error("Given up");
    if (reply.ok) return parse(text) as T;
    const refusal = parseOrNothing(text);
    const kind = kindOf(reply.status, refusal);
    // What is gone was removed already, by a request whose answer was lost.
    if (method === "DELETE" && kind === "missing") return { success: true } as T;
    throw new RequestError(kind, `Status ${reply.status}`, reply.status, refusal);
  } catch (error) {
    if (error instanceof RequestError) throw error;
    if (late) throw new RequestError("timeout", "Request timed out");
    if (signal?.aborted) throw new RequestError("aborted", "Request aborted");
    throw new RequestError("offline", "Network Error");
  } finally {
    clearTimeout(timer);
    returning.remove();
    signal?.removeEventListener("abort", giveUp);
  }
}

const formOf = (body: object) => {
  const form = new FormData();
  for (const [name, value] of Object.entries(body)) form.append(name, value);
  return form;
};

/** As `fetch`, which does not tell how far it is. */
const sendWatched =
  (onSent?: (share: number) => void) =>
  (url: string, { method, headers, body, signal }: RequestInit & { method: string }) =>
    new Promise<Pick<Response, "ok" | "status" | "text">>((resolve, reject) => {
      const sending = new XMLHttpRequest();
      sending.open(method, url);
      sending.withCredentials = true;
      for (const [name, value] of Object.entries(headers ?? {})) sending.setRequestHeader(name, value);
      if (onSent) sending.upload.onprogress = ({ loaded, total }) => onSent(total ? loaded / total : 1);
      sending.onload = () => {
        const { status, responseText } = sending;
        resolve({ ok: status >= 200 && status < 300, status, text: async () => responseText });
      };
      sending.onerror = reject;
      sending.onabort = reject;
      signal?.addEventListener("abort", () => sending.abort());
      sending.send(body as FormData | string);
    });

const parse = (text: string): unknown => {
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    throw new RequestError("server", "The server's answer could not be read");
  }
};

const parseOrNothing = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

/** What goes with a call: the values of the path's names, `query` and `body` as in the contract, and how to send it. */
export type Given<Name extends Endpoint> = PathValues<Name> &
  Omit<Api[Name], "answer" | "plain"> &
  Pick<RequestOptions, "asForm" | "key" | "timeout" | "signal" | "onSent">;

/** The request that a call makes. */
export const requestOf = <Name extends Endpoint>(name: Name, given: Given<Name>) => {
  const { query, body, asForm, key, timeout, signal, onSent, ...values } = given as RequestOptions &
    Record<string, string>;
  const [method, path] = name.split(" ") as [RequestOptions["method"], string];
  const address = path.replace(/:(\w+)/g, (_, value) => encodeURIComponent(values[value]!));
  return { address, method, query, body, asForm, key, timeout, signal, onSent };
};

/** Calls an endpoint: `call("GET /api/cases/:caseId", { caseId })`. Any answer will do that is no error. */
export const call = <Name extends Endpoint>(name: Name, given: Given<Name>) => {
  const { address, ...options } = requestOf(name, given);
  return request<AnswerOf<Name>>(address, options);
};

/** Whether it worked, and else why not. */
interface Outcome {
  success?: boolean;
  detail?: string;
  message?: string;
  error?: string;
}

type Plain = { [Name in Endpoint]: Api[Name] extends { plain: true } ? Name : never }[Endpoint];

const outcomeOf = (answer: unknown) => (answer ?? {}) as Outcome;

const hadNone = (name: Endpoint, { detail, message, error }: Outcome) =>
  new RequestError("unsuccessful", `${name} had no success`, 200, { detail: detail || message || error });

/** An answer that says `success`. */
type Success<Answer> = Exclude<Answer, { success: false }>;

/** The same where the answer must say `success`: without it the call fails, as by any other error. */
export const ask = async <Name extends Exclude<Endpoint, Plain>>(name: Name, given: Given<Name>) => {
  const answer = await call(name, given);
  const outcome = outcomeOf(answer);
  if (outcome.success !== true) throw hadNone(name, outcome);
  return answer as Success<typeof answer>;
};

/** For any endpoint: the call fails only where the answer says that it had no success. */
export const read = async <Name extends Endpoint>(name: Name, given: Given<Name>) => {
  const answer = await call(name, given);
  const outcome = outcomeOf(answer);
  if (outcome.success === false) throw hadNone(name, outcome);
  return answer;
};

export const isSignedOut = (error: unknown) => error instanceof RequestError && error.kind === "signedOut";

/** The request was given up for another one, or with its screen: nothing went wrong. */
export const isReplaced = (error: unknown) => error instanceof RequestError && error.kind === "aborted";

/** The backend answered, and what was asked for did not happen. */
export const isUnsuccessful = (error: unknown) =>
  error instanceof RequestError && error.kind === "unsuccessful";

/** The same, sent again, would be refused again. Whoever has to sign in first is not refused. */
export const isRefusal = (error: unknown) =>
  error instanceof RequestError && error.isFinal && !isSignedOut(error);

/** What to tell the person: the backend's sentence, else the screen's own. */
export const detailOf = (error: unknown, otherwise: string) =>
  (error instanceof RequestError && error.detail) || otherwise;

export const NO_NETWORK = "Network error. Please check your internet connection and try again.";

/** Only the backend can call what was sent wrong; else the network kept it from looking. */
export const reasonOf = (error: unknown, otherwise: string) =>
  detailOf(error, error instanceof RequestError && !error.isFinal ? NO_NETWORK : otherwise);

const whyNot = ({ kind, detail }: RequestError) =>
  kind === "offline"
    ? "There is no connection right now."
    : (kind === "refused" || kind === "signedOut") && detail;

/** A fixed sentence, and below it the reason, where that is what the person can change. */
export const withReason = (sentence: string, error: unknown) => {
  const reason = error instanceof RequestError && whyNot(error);
  return reason ? `${sentence}\n${reason}` : sentence;
};
