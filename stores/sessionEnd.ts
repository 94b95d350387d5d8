import { call } from "@/platform/request";
import { storage } from "@/platform/storage";

/**
 * Ends a session on the backend: at once, or as soon as it can be reached. The device holds `mark` while somebody has
 * signed out and the backend does not know it yet.
 */
function createSessionEnd(
  logout: "POST /api/auth/logout" | "POST /api/wellness/portal/logout",
  mark: string,
) {
  const end = async () => {
    await call(logout, {});
    await storage.remove(mark);
  };
  return {
    async leave() {
      await storage.set(mark, "true").catch(() => {});
      end().catch((error) => console.error("Error ending the session:", error));
    },
    /** Whoever signed out without a network is signed out on the backend too. */
    async endLeft() {
      if (await storage.get(mark)) await end();
    },
    /** Before a new session begins: it takes the place of the one that was left, and must not be ended for it. */
    keepNext: () => storage.remove(mark).catch(() => {}),
  };
}

export const patientSession = createSessionEnd("POST /api/auth/logout", "session_left");
/** The provider portal's own: a patient may be signed in beside it, and neither knows of the other. */
export const portalSession = createSessionEnd("POST /api/wellness/portal/logout", "provider_session_left");
