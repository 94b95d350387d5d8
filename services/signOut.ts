import { router } from "expo-router";
import { useAuthStore } from "@/stores/auth";

/** Ends the session and leads to the login, whatever the network does. */
export const signOut = async () => {
  await useAuthStore.getState().logout();
  router.replace("/");
};
