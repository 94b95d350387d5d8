/*
 * Runs a real backend and checks it from outside: who is let in, whose data a request may touch,
 * and what the answers look like. The tests share one backend, started before the first of them,
 * so whatever one stores is there for the next. Those that sign in use different phone numbers,
 * which keeps their people apart.
 */
import { once } from "node:events";
import type { AddressInfo } from "node:net";
import { gunzipSync } from "node:zlib";
import { WebSocket } from "ws";
import { startTestBackend, type TestBackend } from "./testing";

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend();
});

test("a second backend keeps away from the data of the first", async () => {
  // Takes the directory that the shared backend is still using, which is why the start has to
  // fail.
  await expect(startTestBackend({ dataDir: backend.dataDir })).rejects.toThrow("locked");
});

// %61 is "a" and %2D is "-", so all three name the same route. A check on the raw address would
// miss the last two.
test.each(["/api/lab-tests/categories", "/%61pi/lab-tests/categories", "/api/lab%2Dtests/categories"])(
  "%s is locked, however it is written",
  async (address) => {
    expect((await backend.call("", "GET", address)).status).toBe(401);
  },
);

test("a page of another site can use nobody's session", async () => {
  const { cookie, id } = await backend.signIn("9800000001");
  // Port 0 lets the system choose a free one, so the origin is known only after listening.
  await backend.app.listen({ port: 0, host: "127.0.0.1" });
  const own = `127.0.0.1:${(backend.app.server.address() as AddressInfo).port}`;

  const logOutFrom = async (origin: string, site: string) =>
    (await backend.call(cookie, "POST", "/api/auth/logout", {}, { origin, "sec-fetch-site": site })).status;
  // Gives "open" or the status of the refusal, whichever comes first.
  const listenFrom = async (origin: string) => {
    const socket = new WebSocket(`ws://${own}/api/ws/${id}`, { origin, headers: { cookie } });
    const answer = await Promise.race([
      once(socket, "open").then(() => "open"),
      once(socket, "unexpected-response").then(([, reply]) => reply.statusCode),
    ]);
    socket.terminate();
    return answer;
  };
  expect(await listenFrom("http://127.0.0.1:1")).toBe(403);
  expect(await listenFrom(`http://${own}`)).toBe("open");
  expect(await logOutFrom("http://127.0.0.1:1", "same-site")).toBe(403);
  // Comes last because it ends the session that the steps before it use.
  expect(await logOutFrom(`http://${own}`, "same-origin")).toBe(200);
});

test("a page that is still open for one person does nothing in the name of the next", async () => {
  const before = await backend.signIn("9800000002");
  const next = await backend.signIn("9800000003");
  const plan = { plan_id: "plan-gold", billing_cycle: "monthly" };
  // Somebody else's id in the body, the own id wrapped in a list, another field name, and an id in
  // the query.
  const requests: [string, object][] = [
    ["/api/subscriptions/subscribe", { ...plan, user_id: before.id }],
    ["/api/subscriptions/subscribe", { ...plan, user_id: [next.id] }],
    ["/api/rewards/redeem", { userId: before.id, pointsToRedeem: 100, bookingId: "1", bookingAmount: 500 }],
    [`/api/mom-baby/link-patient?user_id=${before.id}`, { target_patient_id: "1", relationship: "child" }],
  ];
  // The address is compared along with the status so that a failure shows which request it was.
  for (const [url, body] of requests) expect([url, (await next.post(url, body)).status]).toEqual([url, 403]);
  expect((await next.post("/api/subscriptions/subscribe", { ...plan, user_id: next.id })).status).toBe(200);
});

test("who has typed too much is told where, in words for people", async () => {
  const person = await backend.signIn("9800000004");
  const { status, body } = await person.put(`/api/customer/profile/${person.id}`, {
    insuranceProvider: "Star",
    basicInfo: { fullName: "a".repeat(501) },
  });
  expect([status, body.detail]).toEqual([400, "Please keep the full name within 500 characters."]);
});

test("a long answer is sent packed to whoever can unpack it", async () => {
  const { cookie } = await backend.signIn("9876500077");
  const ask = (headers = {}) =>
    backend.app.inject({
      url: "/api/lab-tests/categories",
      headers: { cookie, ...headers },
    });
  const [plain, packed] = [await ask(), await ask({ "accept-encoding": "gzip, br" })];
  // inject leaves the body packed, so the sizes compare real bytes.
  expect(packed.headers["content-encoding"]).toBe("gzip");
  expect(packed.rawPayload.length * 3).toBeLessThan(plain.rawPayload.length);
  expect(gunzipSync(packed.rawPayload).toString()).toBe(plain.body);
});
