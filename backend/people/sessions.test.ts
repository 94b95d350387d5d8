import type { FastifyReply, FastifyRequest } from "fastify";
import { createClock } from "../clock";
import { createSockets } from "../http/sockets";
import { openRecords } from "../store/records";
import { createSessions, type SessionKind } from "./sessions";

test("a patient and a provider are signed in side by side, and neither opens the other's door", () => {
  const clock = createClock();
  const records = openRecords(":memory:");
  const sessions = createSessions(records, clock, createSockets());
  const browser = { cookies: {} as Record<string, string>, protocol: "http" } as unknown as FastifyRequest;
  const reply = {
    setCookie: (name: string, value: string) => {
      browser.cookies[name] = value;
    },
  } as unknown as FastifyReply;
  const user = (kind: SessionKind) => sessions.userOf(browser, reply, kind);

  sessions.start(browser, reply, "asha", true);
  expect([user("patient"), user("provider")]).toEqual(["asha", undefined]);
  browser.cookies.provider_session = browser.cookies.session;
  expect(user("provider")).toBeUndefined();
  delete browser.cookies.provider_session;

  sessions.start(browser, reply, "clinic", true, "provider");
  expect([user("patient"), user("provider")]).toEqual(["asha", "clinic"]);
  sessions.end(browser);
  expect([user("patient"), user("provider")]).toEqual([undefined, "clinic"]);
  records.close();
});
