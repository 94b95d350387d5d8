import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { InjectOptions } from "fastify";
import type { AssessmentAnswers } from "@/domain/assessment";
import type { NewCorporateEmployee } from "@/domain/corporate";
import type { Options } from "./context";
import { createBackend } from "./server";

const running: (() => Promise<void>)[] = [];
afterAll(() => Promise.all(running.map((stop) => stop())));

/** The questionnaire of somebody who has nothing to complain of. */
export const healthyAnswers: AssessmentAnswers = {
  age: 35,
  gender: "Male",
  height: 172,
  weight: 68,
  sleepHours: 8,
  exerciseFrequency: "daily",
  dietQuality: "excellent",
  waterIntake: 9,
  smokingStatus: "never",
  alcoholConsumption: "never",
  existingConditions: [],
  medications: [],
  recentSymptoms: [],
  painAreas: [],
  stressLevel: 2,
  moodRating: 9,
  anxietyLevel: 4,
  sleepQuality: "excellent",
  familyConditions: [],
  healthGoals: [],
};

/** Somebody on a company's list, of whom no more is known. */
export const employee = (changes: Partial<NewCorporateEmployee>): NewCorporateEmployee => ({
  name: "",
  phone: "",
  email: null,
  employee_id: null,
  department: null,
  designation: null,
  ...changes,
});

/**
 * A backend of a test's own, with a clock that the test moves and the messages it would send to phones.
 * It ends by itself after the last test of the file.
 */
export async function startTestBackend(options: Partial<Options> = {}) {
  const dataDir = options.dataDir ?? mkdtempSync(join(tmpdir(), "yorva-"));
  let ahead = 0;
  const sent: string[] = [];
  const start = () =>
    createBackend({
      now: () => Date.now() + ahead,
      show: (line) => void sent.push(line),
      ...options,
      dataDir,
    });
  let app = await start();
  running.push(async () => {
    await app.close();
    rmSync(dataDir, { recursive: true, force: true });
  });

  /** Sends a request with a session's cookie; the answer is its status and parsed body. */
  const call = async (
    cookie: string,
    method: InjectOptions["method"],
    url: string,
    body?: object,
    headers = {},
  ) => {
    const reply = await app.inject({ method, url, payload: body, headers: { cookie, ...headers } });
    const isJson = String(reply.headers["content-type"]).includes("json");
    // biome-ignore lint/suspicious/noExplicitAny: tests look into answers of every shape
    return { status: reply.statusCode, body: (isJson ? reply.json() : undefined) as any, reply };
  };

  /** As a patient, or at the portal of providers. */
  const signIn = async (phone: string, session?: "provider") => {
    await call("", "POST", "/api/auth/send-otp", { phone });
    const otp = sent.findLast((line) => line.includes(phone))!.match(/: (\d{6})/)![1];
    const { body, reply } = await call(
      "",
      "POST",
      `/api/auth/verify-otp${session ? `?session=${session}` : ""}`,
      { phone, otp },
    );
    const cookie = `${reply.cookies[0]!.name}=${reply.cookies[0]!.value}`;
    return {
      id: body.user._id as string,
      phone,
      cookie,
      get: (url: string) => call(cookie, "GET", url),
      post: (url: string, payload: object = {}, headers = {}) => call(cookie, "POST", url, payload, headers),
      put: (url: string, payload: object = {}) => call(cookie, "PUT", url, payload),
      remove: (url: string) => call(cookie, "DELETE", url),
    };
  };

  /** Opens a socket as this person and keeps all that it is told. */
  const listen = async ({ id, cookie }: { id: string; cookie: string }) => {
    if (!app.server.listening) await app.listen({ port: 0, host: "127.0.0.1" });
    const { port } = app.server.address() as AddressInfo;
    const socket = new (require("ws"))(`ws://127.0.0.1:${port}/api/ws/${id}`, { headers: { cookie } });
    // biome-ignore lint/suspicious/noExplicitAny: tests look into messages of every shape
    const heard: any[] = [];
    socket.on("message", (frame: Buffer) => heard.push(JSON.parse(String(frame))));
    const closed = once(socket, "close");
    await once(socket, "open");
    return { heard, closed, send: (message: object) => socket.send(JSON.stringify(message)) };
  };

  return {
    get app() {
      return app;
    },
    dataDir,
    sent,
    call,
    signIn,
    listen,
    /** Moves the clock on by real milliseconds. */
    pass: (ms: number) => {
      ahead += ms;
    },
    /** Ends the process's hold on the data and opens it again. */
    restart: async () => {
      await app.close();
      app = await start();
    },
  };
}

export type TestBackend = Awaited<ReturnType<typeof startTestBackend>>;
export type Person = Awaited<ReturnType<TestBackend["signIn"]>>;
