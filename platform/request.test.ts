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

test("what a phone has of an answer that was given up is no answer", async () => {
  jest.spyOn(globalThis, "fetch").mockImplementation(async (_, init) => {
    const stopped = new Promise<string>((resolve) =>
      init?.signal?.addEventListener("abort", () => resolve("")),
    );
    return { ok: true, status: 200, text: () => stopped } as Response;
  });
  await expect(request("/api/x", { timeout: 5 })).rejects.toMatchObject({ kind: "timeout" });
});

test("a lost answer is not waited for for ever", async () => {
  jest.useFakeTimers();
  jest
    .spyOn(globalThis, "fetch")
    .mockImplementation(
      (_, init) =>
        new Promise((_, fail) => init?.signal?.addEventListener("abort", () => fail(new Error("abort")))),
    );
  const pending = expect(request("/api/x")).rejects.toMatchObject({ kind: "timeout" });
  jest.advanceTimersByTime(300_000);
  jest.useRealTimers();
  await pending;
});

test("a form takes the road on which a phone sends a file from its place", async () => {
  const sent = jest.fn();
  const phone = globalThis.XMLHttpRequest;
  globalThis.XMLHttpRequest = class {
    status = 200;
    responseText = '{"success":true}';
    onload?: () => void;
    open() {}
    setRequestHeader() {}
    send(form: FormData) {
      sent(form);
      this.onload?.();
    }
  } as unknown as typeof XMLHttpRequest;
  const body = { audio: { uri: "file:///note.m4a", type: "audio/m4a", name: "note.m4a" } };
  await expect(request("/api/x", { method: "POST", body, asForm: true })).resolves.toEqual({ success: true });
  expect(sent).toHaveBeenCalledWith(expect.any(FormData));
  globalThis.XMLHttpRequest = phone;
});
