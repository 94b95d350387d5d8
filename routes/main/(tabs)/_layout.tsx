import { ScreenStack } from "@/widgets/frame/ScreenStack";

/** Home helps everybody; the profile says itself who must log in. */
const OPEN = ["home", "profile"];

/** A plain stack: home, Care Hub and profile draw the tab bar themselves. */
export default function TabsLayout() {
  return <ScreenStack isOpen={(name) => OPEN.includes(name)} />;
}
