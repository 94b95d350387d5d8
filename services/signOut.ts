import { router } from "expo-router";
import { RequestError } from "@/platform/request";
import { signedInId, useAuthStore } from "@/stores/auth";
import { tellToCall, tellToSignIn } from "./sos/emergencyAlerts";

/** Ends the session and leads to the login, whatever the network does. */
export const signOut = async () => {
  await useAuthStore.getState().logout();
  router.replace("/");
};

/** For a session that the backend does not know. Answers whether it was still this person's. */
export const leadToLogin = async (userId = signedInId()) => {
  const { loadUser, setUser } = useAuthStore.getState();
  // Somebody else may have signed in on another page of this browser.
  await loadUser();
  if (signedInId() !== userId) return false;
  await setUser(null);
  router.replace("/");
  return true;
};

/** An SOS waits for nothing but a sign-in. */
export const signInForHelp = () => {
  tellToSignIn();
  return leadToLogin();
};

/**
 * For an error in reading a person's own data. When the backend does not know their session any more they sign in
 * again, now rather than when they call for help.
 */
export const signInAgainAfter = async (error: unknown, userId: string) => {
  // Other networks' sign-in pages refuse as well, but without our backend's sentence.
  const refused = error instanceof RequestError && [401, 403].includes(error.status ?? 0) && error.detail;
  if (!refused) return;
  if (await leadToLogin(userId))
    tellToCall("Please sign in again", "You have been signed out on this device.");
};
