import { router } from "expo-router";
import { showAlert } from "@/platform/alert";
import { RequestError } from "@/platform/request";
import { signedInId, useAuthStore } from "@/stores/auth";

/** Ends the session and leads to the login, whatever the network does. */
export const signOut = async () => {
  await useAuthStore.getState().logout();
  router.replace("/");
};

/**
 * For an error in reading a person's own data. When the backend does not know their session any more they sign in
 * again, now rather than when they call for help.
 */
export const signInAgainAfter = async (error: unknown, userId: string) => {
  // Other networks' sign-in pages refuse as well, but without our backend's sentence.
  const refused = error instanceof RequestError && [401, 403].includes(error.status ?? 0) && error.detail;
  if (!refused) return;
  const { loadUser, setUser } = useAuthStore.getState();
  // Somebody else may have signed in on another page of this browser.
  await loadUser();
  if (signedInId() !== userId) return;
  await setUser(null);
  router.replace("/");
  showAlert("Please sign in again", "You have been signed out on this device.");
};
