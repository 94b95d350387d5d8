import { showAlert } from "@/platform/alert";
import { recordConsents } from "./consents";

jest.mock("@/platform/alert");

const person = { phone: "9876543210", userId: "u1" };
const recorded = () => Promise.resolve(new Response(JSON.stringify({ success: true })));
const notRecorded = () => Promise.resolve(new Response(JSON.stringify({ success: false })));
const unlessLeft = async (_: unknown, init?: RequestInit) => {
  if (init?.signal?.aborted) throw new Error("Aborted");
  return recorded();
};
const noNetwork = () => Promise.reject(new TypeError("Network request failed"));

const fetched = jest.spyOn(global, "fetch");
const bodies = () => fetched.mock.calls.map(([, init]) => JSON.parse(String(init?.body)));
const answer = (...replies: (typeof fetch)[]) => {
  for (const reply of replies) fetched.mockImplementationOnce(reply);
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, "log").mockImplementation();
  jest.spyOn(console, "error").mockImplementation();
  fetched.mockReset();
  jest.mocked(showAlert).mockReset();
});
afterEach(() => jest.useRealTimers());

test("waits one and then two seconds after requests that failed", async () => {
  answer(noNetwork, noNetwork, recorded);
  const done = recordConsents(person, new AbortController().signal);
  await jest.advanceTimersByTimeAsync(999);
  expect(fetched).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(fetched).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(1999);
  expect(fetched).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(1);
  expect(await done).toBe(true);
  expect(showAlert).not.toHaveBeenCalled();

  const [first, , last] = bodies();
  expect(first).toMatchObject({
    ...person,
    consentVersion: "1.0",
    consents: [
      { consentType: "terms_of_service", consented: true },
      { consentType: "privacy_policy", consented: true },
    ],
  });
  expect(Date.parse(last.deviceInfo.timestamp) - Date.parse(first.deviceInfo.timestamp)).toBe(3000);
});

test("asks again at once when the answer is no, and gives up after three", async () => {
  answer(notRecorded, notRecorded, notRecorded);
  expect(await recordConsents(person, new AbortController().signal, true)).toBe(false);
  expect(bodies()).toHaveLength(3);
  expect(bodies()[0].consents).toContainEqual({ consentType: "corporate_data_processing", consented: true });
  expect(showAlert).toHaveBeenCalledWith("Consent Recording Failed", expect.any(String));
});

test("a sign-up that was left records and says nothing more", async () => {
  answer(noNetwork, unlessLeft);
  const left = new AbortController();
  const done = recordConsents(person, left.signal).catch((error) => error.kind);
  await jest.advanceTimersByTimeAsync(500);
  left.abort();
  await jest.advanceTimersByTimeAsync(5000);
  expect(await done).toBe("aborted");
  expect(showAlert).not.toHaveBeenCalled();
});
