import { once } from "node:events";
import type { AddressInfo } from "node:net";
import { WebSocket } from "ws";
import { startTestBackend } from "./testing";

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());

test.each([
  "/api/service-availability/110001",
  "/%61pi/service-availability/110001",
  "/api/service%2Davailability/110001",
])("%s is locked, however it is written", async (address) => {
  expect((await backend.call("", "GET", address)).status).toBe(401);
});

test("a page of another site can use nobody's session", async () => {
  const { cookie, id } = await backend.signIn("9800000001");
  await backend.app.listen({ port: 0, host: "127.0.0.1" });
  const own = `127.0.0.1:${(backend.app.server.address() as AddressInfo).port}`;

  const logOutFrom = async (origin: string, site: string) =>
    (await backend.call(cookie, "POST", "/api/auth/logout", {}, { origin, "sec-fetch-site": site })).status;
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
  expect(await logOutFrom(`http://${own}`, "same-origin")).toBe(200);
});
