import { detailOf, RequestError, request, requestOf } from "./request";

const answer = (status: number, text: string) =>
  jest.spyOn(globalThis, "fetch").mockResolvedValue({
    ok: status < 400,
    status,
    text: async () => text,
  } as Response);

afterEach(() => jest.restoreAllMocks());

test("ids cannot leave their place in a path", () => {
  const { address } = requestOf("GET /api/chat/:supportId/messages", { supportId: "../admin?x=1" });
  expect(address).toBe("/api/chat/..%2Fadmin%3Fx%3D1/messages");
});

test.each([
  [401, '{"detail":"Please sign in"}', "signedOut", "Please sign in"],
  [404, '{"detail":["not a sentence"]}', "missing", "own sentence"],
  [403, "<html>Sign in to the hotel's network</html>", "server", "own sentence"],
  [503, "", "server", "own sentence"],
])("status %i with %s is %s and tells the person: %4$s", async (status, text, kind, told) => {
  answer(status, text);
  const error = await request("/api/x").catch((failure: RequestError) => failure);
  expect(error).toBeInstanceOf(RequestError);
  expect(error).toMatchObject({ kind, status });
  expect(detailOf(error, "own sentence")).toBe(told);
});

test("what is gone already counts as removed", async () => {
  answer(404, '{"detail":"This journey was not found."}');
  await expect(request("/api/x", { method: "DELETE" })).resolves.toEqual({ success: true });
});

test("a request that takes too long ends as a time-out, one that was given up as aborted", async () => {
  jest
    .spyOn(globalThis, "fetch")
    .mockImplementation(
      (_, init) =>
        new Promise((_, fail) => init?.signal?.addEventListener("abort", () => fail(new Error("abort")))),
    );
  await expect(request("/api/x", { timeout: 5 })).rejects.toMatchObject({ kind: "timeout" });
  const stop = new AbortController();
  const pending = request("/api/x", { signal: stop.signal, timeout: 5000 });
  stop.abort();
  await expect(pending).rejects.toMatchObject({ kind: "aborted" });
});
