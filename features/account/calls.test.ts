import { deleteAccount } from "./calls";

const request = (userId: string) => ({ userId, reason: "privacy", confirmation: "DELETE" }) as const;

test("a deletion whose answer was lost is known to be done when the session has ended with the account", async () => {
  const signedOut = async () => new Response('{"detail":"Please sign in to continue."}', { status: 401 });
  const fetch = jest.spyOn(globalThis, "fetch").mockImplementation(signedOut);
  await expect(deleteAccount(request("asha"))).rejects.toMatchObject({ status: 401 });

  fetch.mockRejectedValueOnce(new TypeError("Failed to fetch"));
  await expect(deleteAccount(request("asha"))).rejects.toMatchObject({ kind: "offline" });
  await expect(deleteAccount(request("ravi"))).rejects.toMatchObject({ status: 401 });
  expect(await deleteAccount(request("asha"))).toEqual({ success: true });
});
