import { router } from "expo-router";
import type { ReactNode } from "react";
import { useAuthStore } from "@/stores/auth";
import { Screen } from "./kit/Screen";
import { Empty } from "./kit/States";

interface Props {
  /** Everybody may see it. */
  open?: boolean;
  children: ReactNode;
}

/** A page that needs a signed-in person says so to others, and leads to the login. */
export function SignedIn({ open, children }: Props) {
  const known = useAuthStore(({ user, isLoading }) => (isLoading ? undefined : !!user));
  // A moment after the start; what a page loads for nobody would be loaded again for the person.
  if (known === undefined) return null;
  if (known || open) return children;
  return (
    <Screen title="Please Log In">
      <Empty
        icon="🔒"
        title="This page is about you"
        text="Log in to see it."
        action={{ title: "Go to Login", onPress: () => router.replace("/") }}
      />
    </Screen>
  );
}
