import { Platform } from "react-native";
import { create } from "zustand";
import type { AuthUser } from "@/domain/user";
import { answerStore } from "@/platform/answerStore";
import { isAtPortal, loadStart, onStoredElsewhere } from "@/platform/otherTabs";
import { storage } from "@/platform/storage";
import { runMemory } from "@/platform/thisRun";
import { patientSession } from "./sessionEnd";

interface AuthState {
  user: AuthUser | null;
  role: string | null;
  isAuthenticated: boolean;
  isLoading: boolean;
  keepLoggedIn: boolean;
  setUser(user: AuthUser | null, keepLoggedIn?: boolean): Promise<void>;
  setRole(role: string): void;
  logout(): Promise<void>;
  loadUser(): Promise<void>;
}

/** Who does not stay signed in. */
const thisRun = runMemory("user");

/** Answers that are still on their way are then not kept either. */
const forgetAnswers = () => {
  useAuthStore.setState({ keepLoggedIn: false });
  answerStore.clear().catch(() => {});
};

const forget = async () => {
  forgetAnswers();
  thisRun.forget();
  await storage.remove("user");
  await storage.remove("keepLoggedIn");
};

const remember = async (user: AuthUser, keepLoggedIn: boolean) => {
  if (!keepLoggedIn) {
    await forget();
    return thisRun.keep(JSON.stringify(user));
  }
  await storage.set("user", JSON.stringify(user));
  await storage.set("keepLoggedIn", "true");
};

/** The signed-in user, for every screen. The session itself is a cookie that nothing here can see. */
export const useAuthStore = create<AuthState>((set, get) => ({
  user: null,
  role: null,
  isAuthenticated: false,
  isLoading: true,
  keepLoggedIn: true,

  async setUser(user, keepLoggedIn = true) {
    try {
      await (user ? remember(user, keepLoggedIn) : forget());
    } catch (error) {
      // A full or locked storage must not keep anybody out; the sign-in then lasts for this run.
      console.error("Error saving user:", error);
      // Whoever was kept before must not come back in their place.
      await forget().catch(() => {});
    }
    if (user) set({ user, isAuthenticated: true, isLoading: false, keepLoggedIn });
    else set({ user: null, isAuthenticated: false, isLoading: false });
  },

  setRole: (role) => set({ role }),

  async logout() {
    await patientSession.leave();
    await forget().catch((error) => console.error("Error during logout:", error));
    set({ user: null, isAuthenticated: false, isLoading: false });
  },

  async loadUser() {
    const starting = get().isLoading;
    try {
      const kept = (await storage.get("keepLoggedIn")) === "true" && (await storage.get("user"));
      const user = kept || thisRun.read();
      if (user)
        set({ user: JSON.parse(user), isAuthenticated: true, isLoading: false, keepLoggedIn: !!kept });
      else set({ isLoading: false, keepLoggedIn: false });
      // A phone keeps even the cookie of a session that should have ended with the last run.
      if (starting && !user && Platform.OS !== "web") await patientSession.leave();
    } catch (error) {
      console.error("Error loading user:", error);
      set({ isLoading: false });
    }
  },
}));

// All tabs have one session: asking in the name of whoever had it before would be refused, an SOS too.
onStoredElsewhere("user", (kept) => {
  if (kept) useAuthStore.setState({ user: JSON.parse(kept), isAuthenticated: true, keepLoggedIn: true });
  else if (useAuthStore.getState().user) {
    thisRun.forget();
    forgetAnswers();
    // The provider portal has a sign-in of its own, which stays.
    if (isAtPortal()) useAuthStore.setState({ user: null, isAuthenticated: false });
    else loadStart();
  }
});

/** The signed-in user's id, or none. */
export const useUserId = () => useAuthStore((state) => state.user?._id);
/** The same outside of what is drawn. */
export const signedInId = () => useAuthStore.getState().user?._id;

/** Tells when somebody else is signed in, or nobody any more. */
export const onUserChange = (listener: (userId?: string, former?: string) => void) =>
  useAuthStore.subscribe(({ user }, { user: former }) => {
    if (user?._id !== former?._id) listener(user?._id, former?._id);
  });
