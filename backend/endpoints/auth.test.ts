import { day, minute } from "../clock";
import { startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
beforeEach(async () => {
  backend = await startTestBackend();
});

const phone = "9876543210";
const post = (url: string, body: object) => backend.call("", "POST", url, body);
const askForCode = async () => {
  await post("/api/auth/send-otp", { phone });
  return backend.sent.at(-1)!.match(/: (\d{6})/)![1]!;
};
const otherThan = (code: string) => (code === "123456" ? "654321" : "123456");

test("a code opens its own number once, for ten minutes", async () => {
  const code = await askForCode();
  const wrong = await post("/api/auth/verify-otp", { phone, otp: otherThan(code) });
  expect([wrong.status, wrong.body.detail]).toEqual([400, expect.stringContaining("not right")]);
  expect((await post("/api/auth/verify-otp", { phone: "9876543211", otp: code })).status).toBe(400);

  const right = await post("/api/auth/verify-otp", { phone, otp: code });
  expect(right.body).toMatchObject({ user: { phone, _id: expect.any(String) } });
  expect(right.body.customerProfile).toBeUndefined();
  expect((await post("/api/auth/verify-otp", { phone, otp: code })).status).toBe(400);

  const late = await askForCode();
  backend.pass(10 * minute + 1);
  expect((await post("/api/auth/verify-otp", { phone, otp: late })).status).toBe(400);
});

test("two hundred people behind one address, and then some, all get their codes", async () => {
  for (let person = 0; person < 300; person++) {
    const phone = `9${String(person).padStart(9, "0")}`;
    expect((await post("/api/auth/send-otp", { phone })).status).toBe(200);
    expect(backend.sent.at(-1)).toContain(phone);
  }
});

test("a stranger who asks for codes and guesses neither gets in nor keeps the owner out", async () => {
  const guess = async (otp: string, cookie = "") =>
    backend.call(cookie, "POST", "/api/auth/verify-otp", { phone, otp });
  for (let tries = 0; tries < 50; tries++) await guess(otherThan(await askForCode()));
  // The phone is not flooded, and what it got last is valid.
  expect(backend.sent).toHaveLength(5);
  const code = await askForCode();
  const first = await guess(code);
  expect([first.status, first.body.detail]).toEqual([400, expect.stringContaining("sent another one")]);

  const second = backend.sent.at(-1)!.match(/: (\d{6})/)![1]!;
  const step = `${first.reply.cookies[0]!.name}=${first.reply.cookies[0]!.value}`;
  for (const _ of [1, 2, 3]) expect((await guess(second)).status).toBe(400);
  expect((await guess(otherThan(second), step)).status).toBe(400);
  expect((await guess(second, step)).body.user.phone).toBe(phone);
  expect((await guess(second, step)).status).toBe(400);

  backend.pass(day);
  expect((await guess(await askForCode())).status).toBe(200);
});

test("the second code bears three guesses", async () => {
  const guess = async (otp: string, cookie = "") =>
    backend.call(cookie, "POST", "/api/auth/verify-otp", { phone, otp });
  const code = await askForCode();
  for (let tries = 0; tries < 10; tries++) await guess(otherThan(code));
  const { name, value } = (await guess(code)).reply.cookies[0]!;
  const second = backend.sent.at(-1)!.match(/: (\d{6})/)![1]!;
  for (const _ of [1, 2, 3]) await guess(otherThan(second), `${name}=${value}`);
  expect((await guess(second, `${name}=${value}`)).status).toBe(400);
});

test.each([
  ["true", expect.any(Number)],
  ["false", undefined],
])("a session asked for with keep=%s lasts accordingly, and ends with the logout", async (keep, maxAge) => {
  const otp = await askForCode();
  const { reply, body } = await post(`/api/auth/verify-otp?keep=${keep}`, { phone, otp });
  const cookie = reply.cookies[0]!;
  expect(cookie).toMatchObject({ httpOnly: true, path: "/" });
  expect(cookie.maxAge).toEqual(maxAge);

  const session = `${cookie.name}=${cookie.value}`;
  const own = `/api/corporate/check-admin/${body.user.phone}`;
  await backend.restart();
  expect((await backend.call(session, "GET", own)).status).toBe(200);

  // The first request of a day gives the cookie anew; a socket that opens before it cannot.
  backend.pass(day + 1);
  const { closed } = await backend.listen({ id: body.user._id, cookie: session });
  const renewed = (await backend.call(session, "GET", own)).reply.cookies[0]!;
  expect([renewed.value, renewed.maxAge]).toEqual([cookie.value, maxAge]);

  const elsewhere = await backend.signIn(phone);
  const other = await backend.listen(elsewhere);
  await backend.call(session, "POST", "/api/auth/logout");
  await closed;
  expect(await Promise.race([other.closed.then(() => "closed"), elsewhere.get(own).then(() => "open")])).toBe(
    "open",
  );
  expect((await backend.call(session, "GET", own)).status).toBe(401);
});
