import { Stack } from "expo-router";
import { ComingScreen } from "./ComingScreen";
import { SignedIn } from "./SignedIn";

interface Props {
  /** Whether everybody may see a screen. Without it, the stack around this one decides. */
  isOpen?: (name: string) => boolean;
}

/** Screens on top of each other; each draws its own header. */
export const ScreenStack = ({ isOpen = () => true }: Props) => (
  <Stack
    screenOptions={{ headerShown: false }}
    screenLayout={({ children, route }) => (
      <ComingScreen>
        <SignedIn open={isOpen(route.name)}>{children}</SignedIn>
      </ComingScreen>
    )}
  />
);
