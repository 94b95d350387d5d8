import { Platform } from "react-native";
import { create } from "zustand";
import type { AuthUser } from "@/domain/user";
import { answerStore } from "@/platform/answerStore";
import { loadStart, onStoredElsewhere } from "@/platform/otherTabs";
import { call } from "@/platform/request";
import { storage } from "@/platform/storage";
import { thisRun } from "@/platform/thisRun";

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

/** Held while somebody has signed out and the backend does not know it yet. */
const SESSION_LEFT = "session_left";

const endSession = async () => {
  await call("POST /api/auth/logout", {});
  await storage.remove(SESSION_LEFT);
};

const leaveSession = async () => {
  await storage.set(SESSION_LEFT, "true").catch(() => {});
  endSession().catch((error) => console.error("Error ending the session:", error));
};

/** Whoever signed out without a network is signed out on the backend too as soon as it can be reached. */
export const endLeftSession = async () => {
  if (await storage.get(SESSION_LEFT)) await endSession();
};

/** Before a new session begins: it takes the place of the one that was left, and must not be ended for it. */
export const keepNextSession = () => storage.remove(SESSION_LEFT).catch(() => {});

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
    await leaveSession();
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
      if (starting && !user && Platform.OS !== "web") await leaveSession();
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
    loadStart();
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
