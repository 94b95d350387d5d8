import { router } from "expo-router";
import { Fragment, type ReactNode } from "react";
import { useAuthStore } from "@/stores/auth";
import { Screen } from "../kit/Screen";
import { Empty } from "../kit/States";

interface Props {
  /** Everybody may see it. */
  open?: boolean;
  children: ReactNode;
}

/** A page that needs a signed-in person says so to others, and leads to the login. */
export function SignedIn({ open, children }: Props) {
  const userId = useAuthStore(({ user, isLoading }) => (isLoading ? undefined : (user?._id ?? null)));
  // A moment after the start; what a page loads for nobody would be loaded again for the person.
  if (userId === undefined) return null;
  if (open) return children;
  // What one person has begun to write is not there for the next, who may have signed in in another tab.
  if (userId) return <Fragment key={userId}>{children}</Fragment>;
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
